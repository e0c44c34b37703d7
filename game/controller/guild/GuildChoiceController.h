#pragma once
#include "game/controller/guild/BaseGuildController.h"
#include "game/view/bbs/BbsLanguageSelectPopupParts.h"

namespace Varek::Controller::Guild {

// A guild's screen on which a flag or languages are chosen, for one of its popups or for the guild itself. It says what
// the choice begins with and takes the answer:
//
//   FlagWish PresentFlag() const override { return {guild->guildCountryCode}; }
//   void OnFlagChosen(int countryCode, const SpritePtr& flag) override {
//     if (const auto popup = GetCurrentPopupView<GuildCreatingPopupParts>()) popup->SetFlag(countryCode, flag);
//   }
class GuildChoiceController : public BaseGuildController, public IBbsLanguageSelectEventHandler {
 public:
  void OnClickSelectFlagButton() override;
  void OnClickSelectFlagOKButton() override;
  void OnClickLanguageSelectButton() override;
  void OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) override;

 protected:
  struct FlagWish {
    int countryCode = -1;      // below 0: none
    bool mayHaveNone = false;  // the player may take the choice back
  };
  virtual FlagWish PresentFlag() const { return {}; }
  // The picture is none when it can't be loaded.
  virtual void OnFlagChosen(int countryCode, const SpritePtr& flag) {}

  // The popup has its title, and the languages that were chosen last on this screen.
  virtual void PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const {}
  // Their codes, ascending. Where one may be chosen, it is the last; none is LanguageUserCode::UNKNOWN.
  virtual void OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) {}
  static LanguageUserCode OneOf(const std::vector<LanguageUserCode>& languages) {
    return languages.empty() ? LanguageUserCode::UNKNOWN : languages.back();
  }

  Data::Bbs::BbsLanguageSelectValue selectValue;
  FlagDictionary flagDictionary;  // fetched once

 private:
  Routine ShowFlags();
  Routine TakeFlag(int countryCode);

  TaskHandle fetchingFlags;
};

}  // namespace Varek::Controller::Guild

namespace Varek {
using Controller::Guild::GuildChoiceController;
}
