#pragma once
#include "game/controller/common/BaseController.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/view/museum/MuseumMenus.h"

namespace Varek::Controller::Museum {

// The base of the museum's screens. They play its music, and appear once they have loaded what they show.
class MuseumScreen : public BaseController {
 public:
  bool IsAutoTransition() const override { return false; }
  bool IsPlayBgmCommon() const override { return false; }
  BackType ViewBackType() const override { return BackType::Museum; }
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;

 protected:
  // False: the screen has nothing to show, and its player has been told.
  virtual RoutineOf<bool> Load() = 0;
  virtual void OnAppeared() {}

  // For a call without which there is nothing to show. OK leads back.
  ApiErrors ShowErrorsAndLeave();

  WIRED(MuseumPageSubjectView, museumPageSubjectView);

 private:
  void OnStart() override { StartTask(Open()); }
  Routine Open();
};

}  // namespace Varek::Controller::Museum
