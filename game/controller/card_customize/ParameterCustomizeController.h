#pragma once
#include "game/controller/card/CardGrowthScreen.h"
#include "game/event_handler/card_customize/CardCustomizeInitialData.h"
#include "game/view/card_customize/ParameterCustomizeViews.h"

namespace Varek::Controller::CardCustomize {

// The screen on which materials raise the stats of a weapon.
class ParameterCustomizeController : public CardGrowthScreen,
                                     public ICardCustomizeEventHandler,
                                     public ICardMergeExecuteEventHandler {
 public:
  using InitialData = ParameterCustomizeInitialData;

  ParameterCustomizeController() : CardGrowthScreen(PageType::ParameterCustomize) {}

  void Initialize(const BaseInitialData& data) override;
  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnPressAndroidBackKey() override;
  void OnClickAddMaterialButton() override;
  void OnClickMaterialPopupOkButton(const ParameterAllotment& allotment) override;
  void OnClickParameterCustomizeExcuteButton() override { Grow(); }
  void OnExecute() override {}
  void OnEffectSkip() override { Skip(); }

 private:
  RoutineOf<bool> Load() override;
  bool FindBase() override;
  bool IsBase(const CardModel& card) const override;
  RoutineOf<bool> Preview() override;
  void ShowGrowing(bool isGrowing) override;
  RoutineOf<Outcome> Send() override;
  Routine Present() override;

  WIRED(View::Common::TransitionSceneBackButton, backButton);
  WIRED(Text, titleText);
  WIRED(View::CardCustomize::ParameterCustomizeView, parameterCustomizeView);
  WIRED_TEMPLATE(View::CardCustomize::CardCustomizeEffectView, parameterCustomizeEffect);
  WIRED(SceneObject, parameterCustomizeEffectConteiner);
  WIRED(View::CardCustomize::ParameterCustomizeSkipButton, effectMaskImage);

  int baseCardDataId = 0;
  std::vector<ParameterAllotment::Material> materials;
  ParameterAllotment allotment;
  Data::Card::CardDataRecord customizedCard;
  bool isResultShown = false;
};

}  // namespace Varek::Controller::CardCustomize
