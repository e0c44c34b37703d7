#pragma once
#include "engine/ui/control/ListView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/login/SelectButtons.h"

namespace Varek::View::Login {

// A row of the country list: what it is about, the name of an area, or up to three countries.
class SelectCountryCellView : public Component {
 public:
  enum class DataType { DESCRIPTION, HEAD, BUTTON };
  static constexpr int countriesInRow = 3;

  struct ScrollData {
    DataType type{};
    int textKey = 0;
    std::vector<CountryCode> countries;

    bool operator==(const ScrollData&) const = default;
  };
  void Show(const ScrollData& data, Ref<LoginSelectCountryPopupView> popup);

 private:
  WIRED(Text, description);
  WIRED(Text, head);
  WIRED_LIST(CountrySelectButton, buttons, countriesInRow);
};

// Asks in which country the player lives ("LoginSelectCountryPopup").
class LoginSelectCountryPopupView : public PopupView, public IListSource {
 public:
  static constexpr CountryCode none{-1};
  struct InitData {
    CountryCode countryCode = none;  // the present choice
    Callback<CountryCode> okAct;     // hears the new one, which may still be none
  };
  using ScrollData = SelectCountryCellView::ScrollData;

  bool SetData(const BaseInitialData& data) override;

  CountryCode SelectingData() const { return selected; }
  void Select(CountryCode country);

  // The rows of a list that is ordered by area. No row has countries of two areas.
  static std::vector<ScrollData> MakeRows(const std::vector<Config::CountryData>& countries);

 protected:
  void OnStart() override;

 private:
  int CellCount(ListView& list) override { return static_cast<int>(scrollDatas.size()); }
  float CellSize(ListView& list, int index) override;
  Ref<SceneObject> CellAt(ListView& list, int index) override;

  WIRED(ListView, scroller);
  WIRED_TEMPLATE(SelectCountryCellView, cellTemplate);
  WIRED(HidePagePopupButton, OkButton);

  std::vector<ScrollData> scrollDatas;
  CountryCode selected = none;
  Callback<CountryCode> okAct;
};

}  // namespace Varek::View::Login
