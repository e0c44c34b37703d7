#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/shooting_gacha/ShootingGachaInitialData.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::ShootingGacha {

// What the shooting gallery's page and its two lists have in common. Each moves in by itself, once it is filled.
class ShootingGachaCommonController : public BaseController {
 public:
  using InitialData = ShootingGachaInitialData;

  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::ShootingGacha; }
  void Initialize(const BaseInitialData& data) override;
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override { ShowCardDetail(cardMstId); }
  void ShowCardDetail(int cardMstId);

 protected:
  // The player comes back from a list: the chance of a hit that was chosen before still counts.
  static inline bool isMustUseProbabilitySettings = false;

  Ptr<const GetShootingGachaTopRes> getShootingGachaTopRes;  // none until it has been loaded
};

// A list that the page hands its data to.
class ShootingGachaListController : public ShootingGachaCommonController {
 public:
  using BaseController::OnTransitionSceneBackStart;
  void OnTransitionSceneBackStart() override;

 protected:
  void OnStart() override { StartTask(Open()); }
  virtual void Fill() = 0;

 private:
  Routine Open();

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, transitionSceneBackButton);
};

}  // namespace Varek::Controller::ShootingGacha
