#pragma once
#include "game/model/guild/GuildSearchConditions.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"
#include "game/view/common/language/FlagView.h"
#include "game/view/common/language/SelectFlagPopup.h"
#include "game/view/guild/configuration/GuildTimeGrid.h"

namespace Varek::View::Guild {

using Model::Guild::GuildSearchFilter;

// What the popups for the conditions of both searches have in common, of guilds and of players: a flag, languages, the
// battle's hour, and the way back to what was stored. GuildSearchFilterController answers its buttons.
class GuildSearchFilterPopup : public PopupView {
 public:
  struct InitialData {
    Ptr<GuildSearchFilter> filter;  // as it opens, with the flag's picture
  };

  bool SetData(const BaseInitialData& data) override;

  void OnSetGvgFlagOnButton(int code, const SpritePtr& sprite);  // -1: any country
  void OnSetGvgLanguageOnButton(const std::vector<LanguageUserCode>& languages);
  void OnResetButton();

 protected:
  void OnCreate() override;
  // Shows what the last search was for.
  virtual void ShowStoredConditions() = 0;

  // A button for each label, of which one is chosen. The others are hidden; an unknown value chooses none.
  static void Offer(ChoiceRow& row, const std::vector<std::string>& labels, int chosen);
  static int ChosenOf(const ChoiceRow& row);  // 0 when there is none

  std::vector<int> GuildLanguageUserCodeList, GuildCountryCodeList;  // the latter has one at most

  WIRED(GuildTimeGrid, timeGrid);
  WIRED(Common::FlagView, gvgFlag);
  WIRED(SelectFlagButton, flagSelectButton);
  WIRED(Text, gvgLanguageText);
  WIRED(Bbs::BbsThreadListRefineButton, languageSelectButton);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);

 private:
  void ShowFilter();

  Ptr<GuildSearchFilter> filter;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildSearchFilterPopup;
}
