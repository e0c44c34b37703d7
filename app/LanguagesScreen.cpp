/*
 * Parses the packaged text table once and shows it on eight cards, one for each language. A card
 * gets the language's code as the column to read and looks up its three texts by row key.
 */
#include "app/LanguagesScreen.h"

#include "engine/core/SceneManager.h"
#include "engine/device/Resources.h"

namespace Sample {

using Engine::Json;

SCENE("Languages", LanguagesScreen);

static constexpr int ChangeLanguageKey = 90003, SelectCountryKey = 50895, OkKey = 15696;
static constexpr const char* Languages[][2] = {
    {"JP", "日本語"},   {"EN", "English"}, {"KR", "한국어"}, {"DE", "Deutsch"},
    {"FR", "Français"}, {"ES", "Español"}, {"TH", "ไทย"},    {"VN", "Tiếng Việt"},
};

void LanguageCard::Show(const std::string& name, const std::string& column, const Json& texts) {
  // The first row whose TLM equals the key wins; without one the text is empty.
  const auto textOf = [&](int key) {
    for (const Json& row : texts.Items())
      if (row["TLM"].Int() == key) return row[column].Text();
    return std::string();
  };
  nameText->SetText(name);
  messageText->SetText(textOf(ChangeLanguageKey));
  noteText->SetText(textOf(SelectCountryKey));
  okButton->GetComponentInChildren<Engine::Text>()->SetText(textOf(OkKey));
}

void LanguagesScreen::OnStart() {
  const Json texts = Json::Parse(Engine::LoadTextResource("LocalizeBootData").value_or("")).value_or(Json());
  // Languages needs a row for every card: there are eight of each.
  for (size_t i = 0; i < cards.size(); ++i) cards[i]->Show(Languages[i][1], Languages[i][0], texts);
}

}  // namespace Sample
