#pragma once
#include "game/controller/common/BaseController.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Controller::Common {

// The base of the screens on which something of the player's grows. All go the same way: they load, find what the
// player has chosen or lead him to that choice, ask what the growth will bring, and move in. A tap on the screen's
// button sends the growth, which is then presented, and the screen begins anew.
//
//   void OnExecute() override { Grow(); }        // the button
//   void OnEffectSkip() override { Skip(); }     // a touch meanwhile
class GrowthScreen : public BaseController {
 public:
  bool IsAutoTransition() const override { return false; }
  void OnPressAndroidBackKey() override;  // skips while something grows

 protected:
  struct Outcome {
    enum { Done, Refused, Failed } kind{};  // of a failure the player has been told
    std::string reason{};                   // of a refusal
  };
  static Outcome OutcomeOf(const auto& answer) {
    if (!answer) return {Outcome::Failed};
    return answer->success ? Outcome{Outcome::Done} : Outcome{Outcome::Refused, answer->message};
  }

  // --- What differs between the kinds of growth, in the order of the way. False: the player has been told why not, and
  // the screen moves in all the same.
  virtual RoutineOf<bool> Load() = 0;
  virtual bool FindBase() = 0;
  virtual void ChooseBase() = 0;
  virtual RoutineOf<bool> Preview() = 0;  // shows the base too
  // Covers the page, so that touches only skip, and greys the button; or gives both back.
  virtual void ShowGrowing(bool isGrowing) = 0;
  virtual RoutineOf<Outcome> Send() = 0;
  virtual Routine Present() = 0;  // up to the end of the result
  virtual void OnPresented() { Restart(); }
  virtual SceneType Menu() const { return SceneType::MergeMenu; }

  void OnStart() override { StartTask(Open()); }

  void Grow();  // once, however often it is asked
  bool IsGrowing() const { return growth.IsRunning(); }
  void Skip() { isSkipped = true; }
  // Each touch ends one wait. One that came before the wait counts, unless it has been forgotten.
  Routine UntilSkipped(std::function<bool()> orWhen = {});
  void ForgetSkip() { isSkipped = false; }
  // What is shown while the server works can be skipped: only who then still waits is kept from touching.
  Routine ShowMeanwhile(TaskHandle presentation);

  // Effects have the footer's layer. This puts them in front of it, each before the last one.
  static void CoverFooter(std::initializer_list<Ref<SceneObject>> effects);

  // The same screen without what it was opened with. The history stays as it is.
  void Restart();
  void Tell(const std::string& text, Callback<> okAct = {});
  // Behind a failed load there is nothing to do here; from the menu the player can try again.
  ApiErrors ShowErrorsAndLeave();

 private:
  Routine Open();
  Routine GrowOnce();

  TaskHandle growth;
  bool isSkipped = false;
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::GrowthScreen;
}
