#pragma once
#include "game/controller/guild/GuildChoiceController.h"
#include "game/model/guild/GuildSearchConditions.h"

namespace Varek::Controller::Guild {

// A screen with a search by conditions. It opens a GuildSearchFilterPopup and brings it the flag and the languages that
// the player chooses:
//
//   model->SetCountryCode(), model->SetLanguageUserCode();  // as they are stored
//   ShowSearchFilter(GuildDefine::popupNameGuildConditionsSearch);
class GuildSearchFilterController : public GuildChoiceController {
 protected:
  virtual Ptr<Model::Guild::GuildSearchFilter> SearchFilter() const = 0;
  void ShowSearchFilter(const char* popupName);

  FlagWish PresentFlag() const override { return {SearchFilter()->guildSearchDisplayCountryCode, true}; }
  void OnFlagChosen(int countryCode, const SpritePtr& flag) override;
  void PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const override;
  void OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) override;

 private:
  Routine LoadFlagAndShow(const char* popupName);

  TaskHandle opening;
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildSearchFilterController;
}
