/*
 * Keeps the flag and languages of a search popup in step with the filter it was opened with.
 * SetData stores the filter, has the derived popup show its stored conditions and then draws the
 * flag and the languages; a reset takes the same path after putting the stored choices back into
 * the filter. Offer and ChosenOf help derived popups to fill a row of buttons and to read it.
 */
#include "game/view/guild/search/GuildSearchFilterPopup.h"

#include "engine/data/Text.h"

namespace Varek::View::Guild {

void GuildSearchFilterPopup::OnCreate() {
  resetButton->onClick.Add([this] { OnResetButton(); });
}

bool GuildSearchFilterPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Refused before anything is changed. The other methods use the filter without a check and rely
  // on this.
  if (!initial || !initial->filter) return false;
  filter = initial->filter;
  ShowStoredConditions();
  ShowFilter();
  return true;
}

void GuildSearchFilterPopup::ShowFilter() {
  OnSetGvgFlagOnButton(filter->guildSearchCountryCode, filter->guildSearchFlagImage);
  std::vector<LanguageUserCode> languages;
  for (const auto& [language, isChosen] : filter->guildSearchLanguageUserCodeDict)
    if (isChosen) languages.push_back(language);
  OnSetGvgLanguageOnButton(languages);
}

void GuildSearchFilterPopup::OnResetButton() {
  ShowStoredConditions();
  // This choice is static and outlives the popup, so it has to be set back along with the filter.
  FlagChoice::SelectCountryCode = filter->guildSearchCountryCode;
  filter->SetSearchDisplayCountryCode(filter->guildSearchCountryCode);
  filter->SetFilterTypeList(filter->guildSearchLanguageUserCodeDict);
  // Reads the filter, so it comes after the setters.
  ShowFilter();
}

void GuildSearchFilterPopup::OnSetGvgFlagOnButton(int code, const SpritePtr& sprite) {
  // A negative code leaves the list empty; 0 would be kept as a code.
  GuildCountryCodeList = code < 0 ? std::vector<int>() : std::vector{code};
  gvgFlag->Show(code, sprite);
}

void GuildSearchFilterPopup::OnSetGvgLanguageOnButton(const std::vector<LanguageUserCode>& languages) {
  GuildLanguageUserCodeList.clear();
  std::vector<std::string> names;
  for (const LanguageUserCode language : languages) {
    GuildLanguageUserCodeList.push_back(static_cast<int>(language));
    names.push_back(LanguageUserCodeData::GetLanguageUserCodeName(language, true));
  }
  // Only the text falls back to the name for UNKNOWN; the list of codes stays empty.
  if (names.empty()) names = {LanguageUserCodeData::GetLanguageUserCodeName(LanguageUserCode::UNKNOWN, true)};
  gvgLanguageText->SetText(Join(names, " "));
}

void GuildSearchFilterPopup::Offer(ChoiceRow& row, const std::vector<std::string>& labels, int chosen) {
  std::vector<int> values;
  for (size_t i = 0; i < row.buttons.size(); i++) {
    // The value of a button is its index. With 5 buttons and 3 labels, the buttons 3 and 4 get
    // values too but are hidden.
    values.push_back(static_cast<int>(i));
    row.buttons[i]->GetObject().SetActive(i < labels.size());
    row.buttons[i]->labelText->SetText(i < labels.size() ? labels[i] : "");
  }
  row.SetValues(values);
  // With 3 labels, 2 is the highest choice; 3 turns into -1, which is the value of no button.
  row.ShowOnly(chosen < std::ssize(labels) ? chosen : -1);
}

// Takes the first button that is on. Under Offer's numbering, no choice and the first button both
// give 0.
int GuildSearchFilterPopup::ChosenOf(const ChoiceRow& row) {
  for (const int value : row.Values())
    if (row.IsOn(value)) return value;
  return 0;
}

}  // namespace Varek::View::Guild
