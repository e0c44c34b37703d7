#pragma once
#include "game/controller/common/BaseController.h"
#include "game/event_handler/bookie/BookieInitialData.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Bookie {

// The base of the screens with bets on a guild event. All but the first show the model that they were given, also after
// a bet.
class BookieScreen : public BaseController {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Bookie; }

 protected:
  static constexpr float moveTime = 0.3f;

  void OnStart() override { StartTask(Start()); }
  // Makes the screen ready, covered by the mask. False: the player is being led back.
  virtual RoutineOf<bool> Fill() = 0;

  void GoTo(SceneType scene, const BaseInitialData& data, Callback<> callback = {}) {
    OnTransitionSceneStart(std::string(NameOf(scene)), data, std::move(callback), moveTime);
  }
  void Tell(const std::string& text, Callback<> okAct = {});
  void GoToTop();
  ApiErrors LeaveAfterError();

  Ptr<BookieModel> bookieModel;

 private:
  Routine Start();
};

}  // namespace Varek::Controller::Bookie
