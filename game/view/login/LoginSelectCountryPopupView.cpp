/*
 * Builds a scrolling list of countries under area headings and keeps the one that is selected. The
 * rows are made once at the start, and the list then asks for their number, height and cells by
 * index. A click on a country comes back through Select, which renews the action of OK and redraws
 * the cells. The choice reaches the caller only through that action.
 */
#include "game/view/login/LoginSelectCountryPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "framework/common/DefaultContainer.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Login {

using Config::CountryData;
using Config::eCountryArea;
using enum SelectCountryCellView::DataType;

PREFAB("Popup/Login/LoginSelectCountryPopup", LoginSelectCountryPopupView);

namespace {

constexpr int selectCountryText = 50895;
// Indexed by DataType, so the order must stay description, head, button.
constexpr float rowHeights[] = {55, 80, 100};

}  // namespace

void SelectCountryCellView::Show(const ScrollData& data, Ref<LoginSelectCountryPopupView> popup) {
  description->GetObject().SetActive(data.type == DESCRIPTION);
  head->GetObject().SetActive(data.type == HEAD);
  if (data.type != BUTTON)
    (data.type == HEAD ? head : description)->SetText(LocalizationManager::Localize(data.textKey));
  for (size_t i = 0; i < buttons.size(); i++) {
    // Cells are used again for other rows, so each button is switched on or off every time. Rows
    // without countries hide all of them.
    const bool hasCountry = i < data.countries.size();
    buttons[i]->GetObject().SetActive(hasCountry);
    if (hasCountry) buttons[i]->Show(popup, data.countries[i], data.countries[i] == popup->SelectingData());
  }
}

bool LoginSelectCountryPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial) return false;
  // Must be stored before Select, which copies it into the action of OK.
  okAct = initial->okAct;
  isAndroidBackEnable = true;  // the former choice stays
  Select(initial->countryCode);
  return true;
}

void LoginSelectCountryPopupView::OnStart() {
  scrollDatas = MakeRows(DefaultContainer::Resolve<Config::IDeliveryCountryConfig>()->DeliveryCountryDatas());
  scroller->SetSource(this);
}

std::vector<LoginSelectCountryPopupView::ScrollData> LoginSelectCountryPopupView::MakeRows(
    const std::vector<CountryData>& countries) {
  std::vector<ScrollData> rows{{DESCRIPTION, selectCountryText}};
  auto area = eCountryArea::UNKNOWN;
  for (const CountryData& country : countries) {
    if (country.Area != area) rows.push_back({HEAD, Config::TextKeyOf(area = country.Area)});
    // A heading or a full row starts a new row of buttons. Four countries of one area and one of
    // the next give: description, head, three buttons, one button, head, one button.
    if (rows.back().type != BUTTON || rows.back().countries.size() == SelectCountryCellView::countriesInRow)
      rows.push_back({BUTTON});
    rows.back().countries.push_back(country.Code);
  }
  return rows;
}

void LoginSelectCountryPopupView::Select(CountryCode country) {
  selected = country;
  // The action holds its own copy of the country, so it has to be set again with each choice.
  OkButton->SetAction([okAct = okAct, country] { okAct(country); });
  scroller->Refresh();
}

float LoginSelectCountryPopupView::CellSize(ListView& list, int index) {
  return rowHeights[static_cast<int>(scrollDatas[static_cast<size_t>(index)].type)];
}

Ref<SceneObject> LoginSelectCountryPopupView::CellAt(ListView& list, int index) {
  const auto cell = list.TakeCell(cellTemplate);
  cell->Show(scrollDatas[static_cast<size_t>(index)], this);
  return &cell->GetObject();
}

}  // namespace Varek::View::Login
