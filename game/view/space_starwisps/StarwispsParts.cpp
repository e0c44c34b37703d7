/*
 * Runs what lies over the shooting stage: digit pictures, joystick, speech bubbles and points.
 * Drags go straight to the current screen, while Lean only shows a direction that it is given.
 * Speech runs as one task that makes a bubble for each line, and a point text removes itself when
 * its rise is over.
 */
#include "game/view/space_starwisps/StarwispsParts.h"

#include "engine/data/Text.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/space_starwisps/SpaceStarwispsEvents.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::SpaceStarwisps {

// The nearest one, where there are not so many.
static SpritePtr SpriteAt(const std::vector<std::string>& names, int index) {
  // With three names, index 7 gives the third and -1 the first; without names there is no picture.
  if (names.empty()) return nullptr;
  return SpriteSource::Find(names[static_cast<size_t>(std::clamp(index, 0, static_cast<int>(names.size()) - 1))]);
}

void ScoreSpriteController::InitPoint(int point) {
  constexpr size_t mostDigits = 9;
  // Kept for OnStart, which draws the row again and would otherwise put back 0.
  shown = point;
  std::string digits = std::to_string(std::max(point, 0));
  // 1234567890 shows as 234567890, and a number below zero as 0.
  if (digits.size() > mostDigits) digits = digits.substr(digits.size() - mostDigits);
  for (auto* child : GetObject().Children()) {
    // The template is a child of this row too and has to outlive the clearing, as the new digits
    // are copied from it.
    if (child == &numPrefab->GetObject()) continue;
    child->SetActive(false);  // the row closes up at once
    child->Destroy();
  }
  for (const char digit : digits) {
    const auto num = Instantiate(numPrefab, &GetObject());
    num->GetObject().SetName("Num");
    num->SetSprite(SpriteAt(nums, digit - '0'));
    num->GetObject().SetActive(true);
  }
}

void CreditSpriteController::InitCredit(int credit) { numTarget->SetSprite(SpriteAt(nums, credit)); }

void JoystickController::OnDrag(const Pointer& pointer) {
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([&](auto& screen) { screen.OnPointerDrag(pointer); });
}
void JoystickController::OnEndDrag(const Pointer& pointer) {
  CurrentScreen::Send<ISpaceStarwispsEventHandler>([&](auto& screen) { screen.OnPointerDragUp(pointer); });
}

void JoystickController::Lean(float direction) {
  // Only the sign counts: 0.2 and 5 lean equally far.
  const float side = direction > 0 ? 1 : direction < 0 ? -1 : 0;
  joyStickPart->GetTransform().SetRotation(-20 * side);
  joyStickShadow->GetTransform().SetAnchoredPosition({40 * side, joyStickShadow->GetTransform().AnchoredPosition().y});
}

void TalkViewPopupController::SetCharacter(int charNum) { characterPic->SetSprite(SpriteAt(characterImage, charNum)); }

void StarwispsTalk::Begin(std::vector<StoryInfo> lines, float startDelay, std::function<bool()> canBegin) {
  storyInfo = std::move(lines);
  isPlayTime = std::move(canBegin);
  if (!talk.IsRunning()) talk = StartTask(Speak(startDelay));
}

Routine StarwispsTalk::Speak(float startDelay) {
  Ref<TalkViewPopupController> bubble;
  for (const StoryInfo& line : storyInfo) {
    co_await Seconds(startDelay);
    // The former bubble stays until the play allows the next line, so a pause in the talk doesn't
    // leave the place empty. The last bubble is closed but not destroyed here.
    co_await Until(isPlayTime);
    if (bubble) bubble->GetObject().Destroy();
    bubble = Instantiate(talkPrefab, &GetObject());
    bubble->GetObject().SetActive(true);
    // Characters count from 1, their pictures from 0.
    bubble->SetCharacter(line.charaNo - 1);
    std::string said;
    // Goes by code points, since a cut between bytes would break letters outside ASCII. Ten
    // letters take a second.
    for (const char32_t character : ToCodePoints(LocalizationManager::LocalizeServer(line.storyText))) {
      co_await Seconds(talkContinueTime);
      AppendUtf8(said, character);
      bubble->SetText(said);
    }
    bubble->Close();
    startDelay = pauseBetweenLines;
  }
}

void PointText::Show(int points, Vector2 screenPlace) {
  constexpr float rise = 10;
  text->SetText(std::to_string(points));
  Transform& transform = GetObject().GetTransform();
  // Placed first, because the end of the rise is reckoned from the anchored position that results.
  transform.SetWorldPosition(screenPlace);
  Tween::Punch(this, {1.1f, 1.1f}, 0.3);
  Tween::MoveY(this, transform.AnchoredPosition().y + rise, 0.7).OnComplete(Guarded(this, [this] {
    GetObject().Destroy();
  }));
}

}  // namespace Varek::View::SpaceStarwisps
