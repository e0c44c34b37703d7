/*
 * Plays a tutorial hand that taps three places in turn, leaves a fading mark at each, and then
 * ends the overlay.
 */
#include "game/view/clean/TutorialClean.h"

#include "game/view/common/Copies.h"

namespace Varek::View::Clean {

void TutorialOverlay::End() {
  animator->SetBool("ViewEnd", true);
  guideText->EndTalk();
}

void TutorialClean01::HandMoveStart(Vector2 p1, Vector2 p2, Vector2 p3) {
  guideText->GetObject().SetActive(true);
  // The places are stored before the task starts, because it reads them over several frames.
  pos = {p1, p2, p3};
  pointHand->GetObject().GetTransform().SetAnchoredPosition(p1);
  StartTask(MainTask());
}

Routine TutorialClean01::MainTask() {
  constexpr double delay = 0.5, moveTime = 0.5;
  co_await Seconds(delay);
  // The hand already stands on the first place, so that move is simply a wait. With the pauses,
  // End comes after about 0.5 + 3 × 0.5 + 0.5 = 2.5 seconds.
  for (const Vector2 place : pos) {
    co_await Tween::Move(pointHand, place, moveTime).SetEase(Ease::OutSine);
    LeaveMark();
  }
  co_await Seconds(delay);
  End();
}

void TutorialClean01::LeaveMark() {
  constexpr double delay = 0.1, fadeTime = 0.2;
  const auto mark = AddCopy(targetMark);
  mark->GetObject().GetTransform().SetAnchoredPosition(pointHand->GetObject().GetTransform().AnchoredPosition());
  // A mark is gone after 0.3 seconds, before the next tap.
  Tween::Fade(mark, 0, fadeTime).SetDelay(delay).OnComplete([mark] { mark->GetObject().Destroy(); });
}

}  // namespace Varek::View::Clean
