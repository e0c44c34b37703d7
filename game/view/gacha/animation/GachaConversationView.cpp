/*
 * Steps a talk through its lines: Next stops the voice of the line before, shows the following
 * line in a balloon and plays its voice, until the lines run out and End closes the talk. SetUI
 * has to come first, since it picks the lines for the answer at hand. The base class keeps the
 * lines, the index and the current voice, while the derived ones choose the balloon and the
 * position. The extra lines of recycling leave the index of the main talk alone.
 */
#include "game/view/gacha/animation/GachaConversationView.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/net/gacha/GachaExecRes.h"

namespace Varek::View::Gacha {

using enum BalloonPosition;

std::vector<GachaConversation::Serif> GachaConversation::SerifsOf(const GachaMstContainer& gachaMstContainer,
                                                                  int serifType) {
  auto serifs = gachaMstContainer.GachaSerifMstModelList().FindAll(serifType);
  // Stable, so lines with an equal serifOrder stay as FindAll gave them.
  std::ranges::stable_sort(serifs, {}, [](const Serif& serif) { return serif->serifOrder; });
  return serifs;
}

void GachaConversation::Init(const GachaMstContainer& gachaMstContainer, int serifType) {
  serifList = SerifsOf(gachaMstContainer, serifType);
  currentIndex = 0;
  currentVoice.reset();
  const auto all = gachaMstContainer.GachaSerifMstModelList().All();  // their voices share a sheet
  if (!all.empty()) SoundManager::Instance()->LoadCueSheet(all[0]->cueSeat);
}

// With three lines, the first three calls say indexes 0, 1 and 2, and the fourth ends the talk.
// The index then stays at 3, so further calls end it again.
void GachaConversation::Next() {
  StopCurrentVoice();
  if (currentIndex >= serifList.size()) return End();
  Say(serifList[currentIndex++]);
}

void GachaConversation::StopCurrentVoice() {
  // Emptied as it is read, so a second call finds nothing to stop.
  if (const auto voice = std::exchange(currentVoice, {})) SoundManager::Instance()->Stop(*voice);
}

void GachaConversation::SayIn(GachaBalloonView& balloon, const Serif& serif) {
  balloon.SetUI(serif->serif, GetPosition(serif));
  balloon.GetObject().SetActive(true);
  currentVoice = {serif->cueSeat, serif->cueName};
  SoundManager::Instance()->Play(*currentVoice);
}

void GachaConversation::Close(GachaBalloonView& balloon) {
  balloon.SetUI("", None);
  balloon.GetObject().SetActive(false);
}

void GachaConversationView::SetUI(const GachaExecRes& answer, const GachaMstContainer& gachaMstContainer) {
  // With a serifType of 0 Init is left out, and the lines of an earlier draw must not remain. The
  // index needs no reset then: in an empty list Next ends at once.
  serifList.clear();
  const int serifType =
      answer.repeatCount == 1 ? answer.singleGachaAnimationParam.serifType : answer.multiGachaAnimationParam.serifType;
  if (serifType != 0) Init(gachaMstContainer, serifType);
}

void GachaConversationView::End() {
  StopCurrentVoice();
  Close(*view);
}

void GachaConversationView::OnGachaConversationEnd() {
  SetConversationSkipSurface(false);
  End();
}

BalloonPosition GachaConversationView::GetPosition(const Serif& serif) const {
  const bool isUp = serif->serifPosition == upSerifCode;
  if (serif->naviCharacter == leftCharacterCode) return isUp ? UpLeft : DownLeft;
  return isUp ? UpRight : DownRight;
}

void RecycleGachaConversationView::SetUI(const RecycleGachaExecRes& answer,
                                         const GachaMstContainer& gachaMstContainer) {
  Init(gachaMstContainer, answer.serifType);
  currentOneMoreTimeIndex = 0;
  waitPullActionSerif = gachaMstContainer.GachaSerifMstModelList().Find(waitingPullActionSerifType);
  oneMoreTimeSerifList = SerifsOf(gachaMstContainer, oneMoreTimeSerifType);
}

void RecycleGachaConversationView::End() {
  StopCurrentVoice();
  Close(*upperBalloonView);
  Close(*downBalloonView);
}

void RecycleGachaConversationView::PlayWaitingPullActionSerif() {
  StopCurrentVoice();
  if (waitPullActionSerif)
    Say(waitPullActionSerif);
  else
    End();
}

void RecycleGachaConversationView::NextOneMoreTimeSerif() {
  StopCurrentVoice();
  if (oneMoreTimeSerifList.empty()) return End();
  Say(oneMoreTimeSerifList[currentOneMoreTimeIndex]);
  // With three lines the index goes 0, 1, 2, 0. The empty list has to be ruled out above, since a
  // remainder by 0 is undefined.
  currentOneMoreTimeIndex = (currentOneMoreTimeIndex + 1) % oneMoreTimeSerifList.size();
}

BalloonPosition RecycleGachaConversationView::GetPosition(const Serif& serif) const {
  const bool isLeft = serif->naviCharacter == leftCharacterCode;
  // Below there is no middle: whoever is not on the left gets the right.
  if (serif->serifPosition != upSerifCode) return isLeft ? RecycleDownLeft : RecycleDownRight;
  if (isLeft) return RecycleUpperLeft;
  return serif->naviCharacter == rightCharacterCode ? RecycleUpperRight : RecycleUpperMiddle;
}

void RecycleGachaConversationView::Say(const Serif& serif) {
  // The line before may have used the other balloon, so both are hidden before SayIn shows one.
  upperBalloonView->GetObject().SetActive(false);
  downBalloonView->GetObject().SetActive(false);
  SayIn(serif->serifPosition == upSerifCode ? *upperBalloonView : *downBalloonView, serif);
}

}  // namespace Varek::View::Gacha
