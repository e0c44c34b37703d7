/*
 * Plays a talk line by line while the panel fades in, portraits move and taps advance it.
 * GuideTalkStart stores the lists and shows the first line; each accepted tap calls CharacterTalk,
 * which starts ShowNextComment or, after the last line, ends the talk. talkNum is the next line's
 * index, and canClick holds taps back while a line is on its way.
 */
#include "game/view/common/popup/TutorialConversationPopupView.h"

#include "engine/motion/Tween.h"

namespace Varek::View::Common {

namespace {
constexpr float stepForward = 25, stepBackTime = 0.1f;

float XOf(const Ref<Image>& portrait) { return portrait->GetObject().GetTransform().AnchoredPosition().x; }
}  // namespace

void TutorialConversationPopupView::OnCreate() {
  TextView({});
  guideGroup->group->SetAlpha(0);
  guideGroup->GetObject().SetActive(false);
  guideGroup->GetObject().GetTransform().SetAnchoredPosition({0, popupStartPosY});
  // Taken before any portrait moves, since later steps are measured from these places and
  // GuideTalkEnd returns to them.
  leftBaseX = XOf(guideGroup->leftCharacterImage);
  rightBaseX = XOf(guideGroup->rightCharacterImage);
  clickButton->onClick.Add({this, &TutorialConversationPopupView::CharacterTalk});
}

void TutorialConversationPopupView::GuideTalkStart(std::vector<TalkCharacter> talkerSideList,
                                                   std::vector<std::string> talkData) {
  talkerSide = std::move(talkerSideList);
  guideComment = std::move(talkData);
  if (talkerSide.empty()) return;
  talkNum = 0;
  TextView({});
  guideGroup->GetObject().SetActive(true);
  // The button appears when the panel has arrived, so taps can't skip the first line during the
  // fade.
  MovePanel(0, 1, [this] { clickButton->GetObject().SetActive(true); });
  CharacterTalk();
}

void TutorialConversationPopupView::CharacterTalk() {
  if (!canClick) return;
  // With three lines, the start shows the first, two taps bring the others and the third tap ends
  // the talk.
  if (talkNum < talkerSide.size()) {
    StartTask(ShowNextComment());
    return;
  }
  GuideTalkEnd();
  clickButton->GetObject().SetActive(false);
  // Runs at once, while the panel is still fading out.
  if (onGuideOut) onGuideOut();
}

Routine TutorialConversationPopupView::ShowNextComment() {
  canClick = false;
  MovePortraits(talkerSide[talkNum]);
  co_await Seconds(talkViewSpeed);
  // Needs at least as many comments as speakers, as at() throws past the end. The index moves on
  // here, after the portraits have used it.
  TextView(guideComment.at(talkNum++));
  canClick = true;
}

void TutorialConversationPopupView::GuideTalkEnd() {
  TextView({});
  Tween::MoveX(guideGroup->leftCharacterImage, leftBaseX, stepBackTime);
  Tween::MoveX(guideGroup->rightCharacterImage, rightBaseX, stepBackTime);
  // The panel is switched off after the fade, back at its starting height for the next talk.
  MovePanel(popupStartPosY, 0, [this] { guideGroup->GetObject().SetActive(false); });
}

// It takes over from the move before it, so a talk that begins while the last one fades stays to be seen.
void TutorialConversationPopupView::MovePanel(float y, float alpha, Callback<> arrived) {
  Tween::Kill(guideGroup->GetObject());
  Tween::MoveY(guideGroup, y, talkViewSpeed);
  Tween::Fade(guideGroup->group, alpha, talkViewSpeed).OnComplete(std::move(arrived));
}

void TutorialConversationPopupView::MovePortraits(TalkCharacter speaker) {
  const auto move = [&](const Ref<Image>& portrait, TalkCharacter side, float baseX, float step) {
    const bool speaks = speaker == side || speaker == TalkCharacter::Both;
    // With Left speaking, the left portrait goes to its base + 25 and shows, while the right
    // returns to its base and fades out. Null hides both.
    Tween::MoveX(portrait, baseX + (speaks ? step : 0), talkViewSpeed);
    Tween::Fade(portrait, speaks ? 1 : 0, talkViewSpeed);
  };
  move(guideGroup->leftCharacterImage, TalkCharacter::Left, leftBaseX, stepForward);
  move(guideGroup->rightCharacterImage, TalkCharacter::Right, rightBaseX, -stepForward);
}

}  // namespace Varek::View::Common
