/*
 * Runs the choice of a flag and of languages for the screens that derive from it. They give the
 * starting values through PresentFlag and PrepareLanguages and receive the result in OnFlagChosen
 * and OnLanguagesChosen. The flags and the last languages stay in the object between choices.
 */
#include "game/controller/guild/GuildChoiceController.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/config/bbs/BbsConfig.h"

namespace Varek::Controller::Guild {

void GuildChoiceController::OnClickSelectFlagButton() {
  // A second tap during the fetch starts nothing, or two popups would open.
  if (!fetchingFlags.IsRunning()) fetchingFlags = StartTask(ShowFlags());
}

Routine GuildChoiceController::ShowFlags() {
  const auto asking = GetCurrentPopupView();
  if (flagDictionary.empty()) flagDictionary = co_await GetFlagDictionary();
  if (GetCurrentPopupView() != asking) co_return;  // who asked has gone
  const auto [countryCode, mayHaveNone] = PresentFlag();
  ShowSelectFlagPopup(countryCode, mayHaveNone, flagDictionary, true);
}

void GuildChoiceController::OnClickSelectFlagOKButton() { StartTask(TakeFlag(SelectCountryCode)); }

Routine GuildChoiceController::TakeFlag(int countryCode) {
  const auto found = flagDictionary.find(countryCode);
  // A code below 0, such as -1, means no flag and passes no picture. A known code takes its
  // picture from the dictionary, and one that is missing there is loaded first.
  if (countryCode < 0 || found != flagDictionary.end()) {
    OnFlagChosen(countryCode, countryCode < 0 ? nullptr : found->second);
  } else {
    OnFlagChosen(countryCode, co_await FlagAssetLoader::LoadFlagData(countryCode));
  }
}

void GuildChoiceController::OnClickLanguageSelectButton() {
  BbsLanguageSelectPopupParts::InitData popup{.title = Config::BbsConfig::NewThreadLanguageSelectTitle(),
                                              .groupTitle = Config::BbsConfig::NewThreadLanguageSelectGroupTitle(),
                                              .selectValue = selectValue,
                                              .isShowGroupTitle = false};
  PrepareLanguages(popup);
  OnShowPopup(Config::BbsConfig::LanguageSelectPopupName, popup);
}

void GuildChoiceController::OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) {
  selectValue.FiilterTypeList = filterTypeList;
  std::vector<LanguageUserCode> languages;
  for (const auto& [language, isChosen] : filterTypeList)
    if (isChosen) languages.push_back(language);
  OnLanguagesChosen(languages);
}

}  // namespace Varek::Controller::Guild
