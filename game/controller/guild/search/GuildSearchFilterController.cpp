/*
 * Opens the popup with search conditions and passes the country and languages chosen on to both
 * the model from SearchFilter() and the popup that is open.
 */
#include "game/controller/guild/search/GuildSearchFilterController.h"

#include "game/asset_bundle/flag/FlagAssetLoader.h"
#include "game/view/guild/search/GuildSearchFilterPopup.h"

namespace Varek::Controller::Guild {

using View::Guild::GuildSearchFilterPopup;

void GuildSearchFilterController::ShowSearchFilter(const char* popupName) {
  // A second click while the flag still loads is ignored, so the popup isn't opened twice.
  if (!opening.IsRunning()) opening = StartTask(LoadFlagAndShow(popupName));
}

Routine GuildSearchFilterController::LoadFlagAndShow(const char* popupName) {
  const auto filter = SearchFilter();
  const int code = filter->guildSearchCountryCode;
  // A code below zero means that no country is chosen, so nothing is loaded. Otherwise the popup
  // waits for the flag, which it finds in the filter.
  filter->guildSearchFlagImage = code < 0 ? nullptr : co_await FlagAssetLoader::LoadFlagData(code);
  OnShowPopup(popupName, GuildSearchFilterPopup::InitialData{filter});
}

void GuildSearchFilterController::OnFlagChosen(int countryCode, const SpritePtr& flag) {
  const auto popup = GetCurrentPopupView<GuildSearchFilterPopup>();
  // With the popup gone, the choice is dropped and the model stays as it was.
  if (!popup) return;
  SearchFilter()->SetSearchDisplayCountryCode(countryCode);
  popup->OnSetGvgFlagOnButton(countryCode, flag);
}

void GuildSearchFilterController::PrepareLanguages(BbsLanguageSelectPopupParts::InitData& popup) const {
  popup.canMultiSelect = true;
  popup.selectValue = SearchFilter()->selectValue;
}

void GuildSearchFilterController::OnLanguagesChosen(const std::vector<LanguageUserCode>& languages) {
  // The model is updated even when the popup has been closed, unlike with the flag.
  SearchFilter()->SetFilterTypeList(selectValue.FiilterTypeList);
  if (const auto popup = GetCurrentPopupView<GuildSearchFilterPopup>()) popup->OnSetGvgLanguageOnButton(languages);
}

}  // namespace Varek::Controller::Guild
