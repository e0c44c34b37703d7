#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaTopButtons.h"

namespace Varek::View::DrellShootingGacha {

// A way to draw that can be chosen, if the player has the tickets.
class DrellShootingGachaProbabilitySelectButtonView : public Button {
 public:
  void SetUI(const Data::DrellShootingGacha::DrellShootingGachaTopButtonDataRecord& draw, int specialMinimumNum);
  void Select(bool isSelected);
  int ProbabilityId() const { return probabilityId; }

 private:
  WIRED(DrellShootingGachaTopExecButtonView, execButtonView);
  WIRED(Text, descriptionText);
  WIRED(Image, selectFrameImage);
  WIRED(Image, selectIconImage);
  WIRED(SceneObject, cannotDrawView);
  int probabilityId{};
};

// Lets the player choose how to draw. The choice takes effect when the popup has been closed with its button; the back
// key doesn't close it.
class DrellShootingGachaProbabilitySelectPopUpView : public PopupView {
 public:
  struct InitialData {
    GetDrellShootingGachaTopRes res;
    int probabilityId{};  // the present choice
    Callback<int> setProbabiltyAction;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  void SelectProbability(int probabilityId);

  WIRED(Text, headerText);
  WIRED(Text, descriptionCommonText);
  WIRED(SceneObject, probabilitySelectButtonViewParent);
  WIRED_TEMPLATE(DrellShootingGachaProbabilitySelectButtonView, probabilitySelectButtonView);
  WIRED(Text, descriptionProbabilityText);
  WIRED(HidePagePopupButton, hideButton);

  std::vector<Ref<DrellShootingGachaProbabilitySelectButtonView>> probabilitySelectButtonViewList;
  Callback<int> setProbabiltyAction;
};

}  // namespace Varek::View::DrellShootingGacha
