/*
 * Shows flags in a scrolling list under the names of their areas and keeps the chosen code in
 * FlagChoice. SetData turns the codes into rows once; the list then asks for the count, height and
 * cell of the rows. A click changes only the shared code and refreshes the list, and cells compare
 * their flags with that code whenever they are shown.
 */
#include "game/view/common/language/SelectFlagPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/mst/CountryCodeMstModel.h"
#include "game/view/common/language/FlagView.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/SelectFlagPopup", SelectFlagPopup);

using Config::CountryData;
using Config::eCountryArea;

static constexpr int noCountry = 0;

void SelectFlagSelectButton::Show(int newCode, const SpritePtr& flag, bool isSelected) {
  code = newCode;
  GetObject().SetName("flag" + std::to_string(code));  // lists use buttons again for others
  flagImage->SetSprite(flag);
  flagImage->GetObject().SetActive(flag != nullptr);
  nameText->SetText(flag ? "" : FlagView::NameOf(code));
  onButton->SetActive(isSelected);
}

void SelectFlagCellView::OnCreate() {
  for (const auto& button : buttons)
    button->onClick.Add([this, button] { GetComponentInParent<SelectFlagPopup>()->Select(button->Code()); });
}

void SelectFlagCellView::Show(const ScrollData& row, const FlagDictionary& flags) {
  head->GetObject().SetActive(row.codes.empty());
  if (row.codes.empty()) head->SetText(LocalizationManager::Localize(row.textKey));
  // Cells are used again, so spare buttons must be switched off: a row of 4 codes hides the last 2
  // of the 6 buttons, even if the cell held a full row before.
  for (size_t i = 0; i < buttons.size(); i++) {
    const bool hasFlag = i < row.codes.size();
    buttons[i]->GetObject().SetActive(hasFlag);
    if (!hasFlag) continue;
    const auto flag = flags.find(row.codes[i]);
    buttons[i]->Show(row.codes[i], flag == flags.end() ? nullptr : flag->second,
                     row.codes[i] == FlagChoice::SelectCountryCode);
  }
}

void SelectFlagPopup::OnCreate() {
  resetButton->onClick.Add([this] { Select(-1); });
  okButton->SetAction(
      [] { CurrentScreen::Send<ISelectFlagEventHandler>([](auto& screen) { screen.OnClickSelectFlagOKButton(); }); });
  cancelButton->SetAction([] {
    CurrentScreen::Send<ISelectFlagEventHandler>([](auto& screen) { screen.OnClickSelectFlagCancelButton(); });
  });
  androidBackKeyAction = [this] { cancelButton->OnPointerClick({}); };
}

bool SelectFlagPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  flags = initial->CountryFlagDict;
  resetButton->GetObject().SetActive(initial->IsActiveResetButton);
  // Players get only the flag of no country. For a guild the table's list replaces it, less the
  // codes that have no picture; 0 may stay without one, since it is shown as words.
  std::vector<int> ownFlags{noCountry};
  if (initial->IsGuild && ContentsBlocker::Instance().IsContentAvailable("GuildOriginalFlag")) {
    ownFlags = Model::Mst::CountryCodeMstModelRepository::GetOriginalNumericCodeList();
    std::erase_if(ownFlags, [this](int code) { return code != noCountry && !flags.contains(code); });
  }
  const auto config = DefaultContainer::Resolve<Config::IDeliveryCountryFlagConfig>();
  scrollDatas = MakeRows(ownFlags, config->DeliveryCountryFlagDatas());
  // Comes last because it refreshes the list, which reads scrollDatas and flags.
  Select(initial->CountryCode);
  return true;
}

// With own flag 0 and seven countries of one area the rows are: the text of UNKNOWN, {0}, the name
// of the area, six flags, one flag. Countries must come grouped by area, since each change of area
// adds a heading and an area that came back would get a second one.
std::vector<SelectFlagPopup::ScrollData> SelectFlagPopup::MakeRows(const std::vector<int>& ownFlags,
                                                                   const std::vector<CountryData>& countries) {
  auto area = eCountryArea::UNKNOWN;
  std::vector<ScrollData> rows{{.textKey = Config::TextKeyOf(area)}};
  const auto add = [&rows](int code) {
    // A row without codes is a heading, so the first flag after it opens a new row, as does the
    // flag after a sixth.
    if (rows.back().codes.empty() || rows.back().codes.size() == SelectFlagCellView::ColumnNum) rows.emplace_back();
    rows.back().codes.push_back(code);
  };
  for (const int code : ownFlags) add(code);
  for (const CountryData& country : countries) {
    if (country.Area != area) rows.push_back({.textKey = Config::TextKeyOf(area = country.Area)});
    add(static_cast<int>(country.Code));
  }
  return rows;
}

void SelectFlagPopup::Select(int code) {
  // Reset passes -1, which takes the mark from whichever flag had it.
  FlagChoice::SelectCountryCode = code;
  scroller->Refresh();
}

float SelectFlagPopup::CellSize(ListView& list, int index) {
  constexpr float headHeight = 80, flagsHeight = 100;
  // Uses the same test as the cell's Show, so that the height fits what the row holds.
  return scrollDatas[static_cast<size_t>(index)].codes.empty() ? headHeight : flagsHeight;
}

Ref<SceneObject> SelectFlagPopup::CellAt(ListView& list, int index) {
  const auto cell = list.TakeCell(cellTemplate);
  cell->Show(scrollDatas[static_cast<size_t>(index)], flags);
  return &cell->GetObject();
}

}  // namespace Varek::View::Common
