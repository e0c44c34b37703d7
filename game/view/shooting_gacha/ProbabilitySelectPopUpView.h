#pragma once
#include "game/net/shooting_gacha/ShootingGachaApi.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::ShootingGacha {

// Chances of a hit to choose from, with their prices. The gallery has one at present, and no button that asks.
class ProbabilitySelectPopUpView : public PopupView {
 public:
  struct InitialData {
    std::vector<Data::ShootingGacha::ShootingGachaProbabilityDataRecord> shootingGachaProbabilityList;
    int lastProbabilityIndice{};

    InitialData(const GetShootingGachaTopRes& res, int lastProbabilityIndice)
        : shootingGachaProbabilityList(res.shootingGachaProbabilityList),
          lastProbabilityIndice(lastProbabilityIndice) {}
  };

  bool SetData(const BaseInitialData& data) override;
  // One that there isn't is the first one.
  void SetGachaProbabilitySelectView(int probabilityLevel);
  int SelectedIndice() const { return selectedIndice; }

 protected:
  void OnCreate() override;

 private:
  WIRED(Text, titleText);
  WIRED(ChoiceRow, gachaProbabilitySelectButtonViewList);
  WIRED(HidePagePopupButton, closeButton);
  int selectedIndice{};
};

}  // namespace Varek::View::ShootingGacha

namespace Varek {
using View::ShootingGacha::ProbabilitySelectPopUpView;
}  // namespace Varek
