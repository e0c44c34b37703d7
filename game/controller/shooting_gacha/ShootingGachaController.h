#pragma once
#include "engine/ui/control/Toggle.h"
#include "game/controller/shooting_gacha/ShootingGachaCommonController.h"
#include "game/data/shooting_gacha/ShootingGachaStoredValues.h"
#include "game/view/shooting_gacha/GachaMainView.h"

namespace Varek::Controller::ShootingGacha {

// The shooting gallery. A draw is booked first; the state after it is loaded, and the belt laid out for that. Then
// comes the movie, unless the player has switched movies off, and the result. When that is closed after a movie, the
// belt moves on.
class ShootingGachaController : public ShootingGachaCommonController,
                                public IShootingGachaEventHandler,
                                public EventHandler::Common::IInteractiveObjectClickEventHandler,
                                public EventHandler::Common::IInteractiveObjectPressEventHandler {
 public:
  using InitialDataForNotice = ShootingGachaInitialDataForNotice;

  void Initialize(const BaseInitialData& data) override;
  void OnPressAndroidBackKey() override;
  void OnExitState(Animator& animator, const AnimatorStateInfo& state, int layer) override;

  void OnShootingGachaHistoryButtonClick() override;
  void OnShootingGachaItemAppearanceListButtonClick() override;
  void OnShowShootingGachaConfirmPopup(ShootingGachaType type, ShootingGachaExecTypEnum execType) override;
  void OnShootingGachaExecConfirmButtonClick(ShootingGachaType type) override;
  void OnGachaResultOkButtonClick() override;
  void OnGachaMultiResultOkButtonClick() override;

  void OnClick(int objectType, int objectId) override;
  void OnPress(int objectType, int objectId) override { OnClick(objectType, objectId); }

 protected:
  void OnCreate() override;
  void OnStart() override { StartTask(Open()); }
  void OnEnable() override;
  void OnUpdate() override;

 private:
  static constexpr int probabilityId = 1;

  Routine Open();
  RoutineOf<bool> LoadTop();
  Routine Draw(int shootingGachaMstId);
  void OnError(const std::vector<BriscResError>& errors);
  void LayOutAfterDraw();
  void ShowResult();
  void CloseResult(bool isBeltNew);
  void OnToggleMovieSkipChanged(bool isOn);
  const Data::ShootingGacha::ShootingGachaButtonDataRecord& ButtonOf(ShootingGachaType type) const;

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::ShootingGacha::ShootingGachaItemAppearanceListButton, rewardListButton);
  WIRED(View::ShootingGacha::ShootingGachaHistoryButton, historyButton);
  WIRED(Toggle, movieSkipToggle);
  WIRED(View::ShootingGacha::GachaMainView, mainView);

  GetShootingGachaExecRes shootingGachaExecRes;
  ShootingGachaType shootingGachaType = ShootingGachaType::Single;  // of the last draw
  ShootingGachaMovieSkipValue movieSkipValue;
  int shootingGachaSeriesId = 0;
  TaskHandle drawing;
};

}  // namespace Varek::Controller::ShootingGacha
