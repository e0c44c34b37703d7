/*
 * Times the changes of the novel's views and lays them on their side. A HoldableMotion counts up
 * the frame time and passes the elapsed share to a function until Complete gives it 1 and calls
 * back; the talk text uses one to show ever longer beginnings of its words. The helpers at the end
 * swap an object's width and height and turn it by a quarter.
 */
#include "game/view/novel/NovelTalkTextView.h"

#include "common/util/Typing.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/ui/Canvas.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Novel {

void HoldableMotion::Start(double seconds, std::function<void(float)> newShow, Callback<> newCallback) {
  show = std::move(newShow);
  callback = std::move(newCallback);
  duration = seconds;
  elapsed = 0;
  isHeld = false;
}

void HoldableMotion::Update() {
  if (!IsRunning() || isHeld) return;
  elapsed += Time::Delta();
  // A duration of 0 goes straight to Complete on the first update, so nothing is divided by zero.
  if (elapsed < duration)
    show(static_cast<float>(elapsed / duration));
  else
    Complete();
}

void HoldableMotion::Complete() {
  if (!IsRunning()) return;
  // Both functions are taken out before they are called. IsRunning is thus false inside the
  // callback, which may call Start without its new motion being wiped afterwards.
  std::exchange(show, nullptr)(1);
  if (const auto done = std::exchange(callback, nullptr)) done();
}

void NovelTalkTextView::SetView(const std::string& text, float orderDelayDuration, Callback<> callback) {
  words = LocalizationManager::ReplaceLinebreaker(text);
  talkText->SetText("");
  const auto type = [this, steps = TypingSteps(words)](float share) {
    // With 8 steps a share of 0.5 gives 4 and shows steps[3]; below 1/8 the count is 0 and the
    // text stays empty.
    const auto count = static_cast<size_t>(share * static_cast<float>(steps.size()));
    talkText->SetText(count ? steps[count - 1] : "");
  };
  textSequence.Start(static_cast<float>(Utf16Length(words)) * orderDelayDuration, type, std::move(callback));
}

void NovelTalkTextView::SetPause(bool value) {
  isPause = value;
  // Both flags count, so ending a pause doesn't release a text that still waits.
  textSequence.isHeld = isPause || isWait;
}

void NovelTalkTextView::SetWait(bool value) {
  isWait = value;
  textSequence.isHeld = isPause || isWait;
}

void NovelViewUtil::SpreadRectTransform(SceneObject& target) {
  const auto canvas = target.GetComponentInParent<Canvas>();
  if (!canvas) return;
  const Vector2 size = canvas->GetObject().GetTransform().Size();
  target.GetTransform().SetSize({size.y, size.x});
}

void NovelViewUtil::FitSideways(Transform& rt) {
  // Taking off SizeDelta removes the offsets of an earlier call, so this can be repeated. For a
  // room of 1080 by 1920 half is 420, the distance each edge has to move to make it 1920 by 1080.
  const Vector2 room = rt.Size() - rt.SizeDelta();
  const float half = (room.y - room.x) / 2;
  rt.Stretch(-half, -half, half, half);
}

void NovelViewUtil::HorizontalRotationRectTransform(Transform& rt) {
  FitSideways(rt);
  rt.SetRotation(rt.Rotation() - 90);
}

void NovelViewUtil::ReturnVerticalRectTransform(Transform& rt) {
  rt.Stretch();
  rt.SetRotation(rt.Rotation() + 90);
}

}  // namespace Varek::View::Novel
