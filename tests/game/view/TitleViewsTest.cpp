/*
 * Checks two pieces of the title screen: how countries are laid out in rows, and which text the
 * version line shows. The first works on plain data, while the second sets the stored preferences
 * and then has a real view write its text from them.
 */
#include <gtest/gtest.h>

#include "engine/device/Preferences.h"
#include "game/view/login/LoginMenuMainView.h"
#include "game/view/login/LoginSelectCountryPopupView.h"

namespace Varek::View::Login {

using Config::CountryData;
using enum Config::eCountryArea;
using enum SelectCountryCellView::DataType;

TEST(LoginSelectCountryPopupView, NoRowHasMoreThanThreeCountriesNorThoseOfTwoAreas) {
  std::vector<CountryData> countries(4, {ASIA, CountryCode::JAPAN});
  // Growing from four to six keeps the four of Asia and appends two of Europe.
  countries.resize(6, {EUROPE, CountryCode::FRANCE});
  std::vector<std::pair<SelectCountryCellView::DataType, size_t>> rows;
  for (const auto& row : LoginSelectCountryPopupView::MakeRows(countries))
    rows.emplace_back(row.type, row.countries.size());
  // Four countries of one area fill a row of three and a row of one. Europe still begins below a
  // head of its own, though that last row has room left.
  EXPECT_EQ(rows, (decltype(rows){{DESCRIPTION, 0}, {HEAD, 0}, {BUTTON, 3}, {BUTTON, 1}, {HEAD, 0}, {BUTTON, 2}}));
}

TEST(LoginMenuMainView, TheVersionLineNamesTheRegionOrThePlayerWhoMoved) {
  struct Case {
    int migrationStatus, region;
    const char *migrationId, *line;
  };
  // The player's number appears only with status 1, region 1 and an id together. With region 0 the
  // same id changes nothing, and a region without a name becomes UNKNOWN.
  const Case cases[] = {{1, 1, "", "【G】Version.1.0.0"},
                        {1, 1, "a7", "Version.1.0.0\nPlayerId:12"},
                        {1, 0, "a7", "【Asia Server】Version.1.0.0"},
                        {0, 0, "", "【Asia Server】Version.1.0.0"},
                        {0, 1, "", "【America Server】Version.1.0.0"},
                        {0, 5, "", "【UNKNOWN Server】Version.1.0.0"}};
  // One view serves all cases, so SetVersionText must read the preferences anew each time and
  // leave nothing of the former line.
  const auto view = SceneObject::Create("view")->AddComponent<LoginMenuMainView>();
  Preferences::SetInt("PlayerId", 12);
  for (const auto& [migrationStatus, region, migrationId, line] : cases) {
    Preferences::SetInt("Server#Migration#Status", migrationStatus);
    Preferences::SetText("Server#Migration#Id", migrationId);
    Preferences::SetInt("AccessServerType", region);
    view->SetVersionText();
    EXPECT_EQ(view->GetObject().Child("versionText")->GetComponent<Text>()->GetText(), line);
  }
}

}  // namespace Varek::View::Login
