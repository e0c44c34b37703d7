/*
 * Declares the scene that shows a draw's movie on a black background without header or footer, and
 * keeps the response for the result scene that follows.
 */
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/drell_shooting_gacha/DrellShootingGachaInitialData.h"
#include "game/view/common/MovieView.h"

namespace Varek::Controller::DrellShootingGacha {

// The movie of a draw in the back alley, which leads on to the box.
class DrellShootingGachaAnimationController : public BaseController {
 public:
  using InitialData = DrellShootingGachaAnimationInitialData;

  bool IsAutoTransition() const override { return true; }
  BackType ViewBackType() const override { return BackType::Black; }
  bool IsViewHeader() const override { return false; }
  bool IsViewFooter() const override { return false; }
  // The common music must not play over the movie; OnUpdate starts it once the movie has ended.
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  WIRED(MovieView, view);
  GetDrellShootingGachaExecRes res;
  // Makes sure that the end of the movie is acted on once.
  bool movieEndChecked = false;
};

}  // namespace Varek::Controller::DrellShootingGacha
