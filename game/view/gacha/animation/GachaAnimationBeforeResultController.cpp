/*
 * Runs the presentation of a draw, from the launch to the opened books, on an animator whose clips
 * call back for sounds, figures, talk, shaking and the pace of time. The answer of the draw is
 * first turned into fields such as talks, isHeadFall and chanceUpValue and into the rarity of each
 * book; SetCondition then copies these to the animator, so it has to come after them. With several
 * books, currentChanceUpIndex marks the one that looks common at first and turns rare later; -1
 * means none.
 */
#include "game/view/gacha/animation/GachaAnimationBeforeResultController.h"

#include <algorithm>

#include "common/core/SoundEventTrigger.h"
#include "engine/core/Time.h"
#include "engine/motion/AnimationEvents.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/util/ViewUtil.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"

namespace Varek::View::Gacha {

using Show = GachaAnimationBeforeResultController;

namespace {

void Sound(CommonSeType type) { SoundEventTrigger::Play(type); }

template <class... Names>
bool IsOneOf(const AnimatorStateInfo& state, Names... names) {
  return (state.IsName(names) || ...);
}

}  // namespace

// --- Set-up

void GachaAnimationBeforeResultController::OnCreate() {
  constexpr Vector2 tallScreenScale{1.05f, 1.05f};
  const bool isTall = Util::ViewUtil::IsIphoneX();
  // Only a tall screen shows the extra floor and enlarges the whole by 5 percent; elsewhere the
  // scale of the prefab stays.
  gchBgFloorUnder->SetActive(isTall);
  if (isTall) GetObject().GetTransform().SetScale(tallScreenScale);
}

// Whatever cuts the presentation short, the game goes on at its usual pace.
void GachaAnimationBeforeResultController::OnDisable() { SetTimeScale(1); }

void GachaAnimationBeforeResultController::InitGachaCharacterSpine() {
  using Factory = GachaAnimationPrefabFactory;
  // These figures are made at run time, each below its own parent. The head of the second is a
  // figure by itself, with its own motions.
  obs1SkeletonAnimation =
      Factory::InitGachaCharacterSpine(GachaDefine::DuzaviCharacterObjectName, *duzaviParentTransform);
  obs2SkeletonAnimation = Factory::InitGachaCharacterSpine(GachaDefine::RezeCharacterObjectName, *rezeParentTransform);
  obs2HeadSkeletonAnimation =
      Factory::InitGachaCharacterSpine(GachaDefine::RezeHeadCharacterObjectName, *rezeHeadParentTransform);
  auto& figures = skeletonStateController->skeletonAnimationList;
  // Filled after the figures are made, because the list takes the references as they are now.
  // Assigning replaces the whole list, so a second call doesn't add the rope and the curtain
  // twice.
  figures.assign({ropeSkeletonAnimation, curtainSkeletonAnimation, obs1SkeletonAnimation, obs2SkeletonAnimation,
                  obs2HeadSkeletonAnimation});
}

void GachaAnimationBeforeResultController::SetCostume(const Ref<Figure>& figure, const TexturePtr& texture) {
  GachaAnimationPrefabFactory::SetGachaCharacterSpineTexture(figure, texture);
}

// --- The course of a draw

void GachaAnimationBeforeResultController::StartAnimation() {
  Sound(CommonSeType::SeGachaLaunch);
  // Lowers the flag that Launch raises, so that it isn't still up when the animator comes back to
  // the start.
  animator->SetBool(GachaDefine::IsCanStartAnimatorVariableName, false);
  animator->SetTrigger(GachaDefine::IsAnimationStartAnimatorVariableName);
}

void GachaAnimationBeforeResultController::Launch() {
  animator->SetBool(GachaDefine::IsCanStartAnimatorVariableName, true);
}

void GachaAnimationBeforeResultController::ToGachaAnimation(const GachaExecRes& answer,
                                                            const GachaMstContainer& masters) {
  gachaMstId = answer.gachaMstId;
  // Different counts are only logged. The presentation goes on with the books prepared, and
  // LaunchTenGachaAnimation leaves out those without a result.
  if (answer.repeatCount != repeatCount)
    Log::Warning("{} books were prepared for {} results", repeatCount, answer.repeatCount);
  // A single draw carries its parameters in a field of its own. A serifType of 0 means that nobody
  // talks, and any other value sets Talks for the animator.
  const int lines =
      answer.repeatCount == 1 ? answer.singleGachaAnimationParam.serifType : answer.multiGachaAnimationParam.serifType;
  talks = lines != 0;
  gachaConversationView->SetUI(answer, masters);
  // Puts the books back where they stood before an earlier presentation moved them.
  for (const auto& book : gachaAllBooksResultView) book->ResetTransform();
}

void GachaAnimationBeforeResultController::SetOneBookRarity(bool isRare) {
  // Reset goes first, so that it can't undo the rarity set after it.
  gachaOneBookResultView->Reset();
  gachaOneBookResultView->SetBook(isRare, true);
}

void GachaAnimationBeforeResultController::LaunchTenGachaAnimation(bool isMultiGachaHeadFallAnimation,
                                                                   bool isMultiGachaNoAnimation,
                                                                   const GachaExecRes& answer,
                                                                   const GachaMstContainer& masters) {
  // Comes first, so that the calls below deal only with books that have a result.
  LeaveOutBooksWithoutResult(answer.gachaDetailLog.size());
  ResetAllBooks();
  SetAllBooksOpenable();
  SetAllBookEnable(false);  // they can't be reached yet
  isHeadFall = isMultiGachaHeadFallAnimation;
  SetAllBooksRarity(answer, masters);
  // Becomes the integer IsChanceUp in SetCondition: a serifType of 2 gives 2, but 0 when no
  // animation is wanted. It is written only without a head fall.
  if (!isHeadFall) chanceUpValue = isMultiGachaNoAnimation ? 0 : answer.multiGachaAnimationParam.serifType;
}

void GachaAnimationBeforeResultController::SetCondition() {
  // A draw of several books may have no single book; IsRare is then false.
  const auto single = gachaOneBookResultView ? gachaOneBookResultView->GachaOneCardResultView() : nullptr;
  animator->SetBool(GachaDefine::IsHeadFallAnimatorVariableName, isHeadFall);
  animator->SetInteger(GachaDefine::RepeatCountAnimatorVariableName, repeatCount);
  animator->SetInteger(GachaDefine::IsChanceUpAnimatorVariableName, chanceUpValue);
  animator->SetBool("Talks", talks);
  animator->SetBool("IsRare", single && single->IsRare());
}

void GachaAnimationBeforeResultController::SkipConversation() {
  // The talk may be cut off while a clip has slowed time, and the clip that would restore the pace
  // may not be reached any more.
  SetTimeScale(1);
  animator->SetTrigger(GachaDefine::IsSkipConversation);
}

void GachaAnimationBeforeResultController::ResetOneBookResult() {
  // The mask is still up when this returns. GachaTransitionView hides the same mask when its move
  // back to the pickups ends.
  IEventMask::Instance()->Show(MaskType::Scene);
  SetTimeScale(1);
  if (gachaOneBookResultView) gachaOneBookResultView->GachaOneCardResultView()->GetObject().SetActive(false);
  allBooksRoot->SetActive(false);
  animator->SetTrigger(GachaDefine::IsGachaEndAnimatorVariableName);
}

// Jumps to the start state without a transition; the bools and integers keep their values until
// SetCondition writes them again.
void GachaAnimationBeforeResultController::ResetAnimator() { animator->Play(GachaDefine::GachaStartState); }

// --- A single book

void GachaAnimationBeforeResultController::SetOneBookResultDetailButton(bool enable) {
  // Does nothing in a draw without a single book.
  if (gachaOneBookResultView) gachaOneBookResultView->GachaOneCardResultView()->SetBookButton(enable);
}

void GachaAnimationBeforeResultController::SetOneBookResult(const Pictures& cardResultImageDictionnary,
                                                            const CardMstModel& card) {
  const auto tile = gachaOneBookResultView->GachaOneCardResultView();
  // The card is filled in while its tile may still be hidden, so that the previous card isn't seen
  // for a moment.
  tile->SetUI(cardResultImageDictionnary, card);
  tile->GetObject().SetActive(true);
}

// --- The book that turns rare

int GachaAnimationBeforeResultController::ChanceUpPlace() const {
  // Counted from zero: with eleven books the one that turns rare is the eighth, otherwise the
  // third. The place depends on the prepared count and not on where the answer has the result.
  return repeatCount == static_cast<int>(GachaContext::GachaRepeatCount::Eleven) ? 7 : 2;
}

// Gives each book its rarity and moves the first chance-up result to the book that the
// presentation turns. With eleven results and a chance-up at 3, the books at 3 and 7 trade places
// in the list. The book that was at 7 now stands for result 3 and starts out common; the one that
// was at 3 stands for result 7 and gets its rarity.
void GachaAnimationBeforeResultController::SetAllBooksRarity(const GachaExecRes& answer,
                                                             const GachaMstContainer& masters) {
  currentChanceUpIndex = -1;
  const auto& results = answer.gachaDetailLog;
  // The smaller count keeps the loop within both lists.
  const size_t shown = std::min(results.size(), gachaAllBooksResultView.size());
  for (size_t i = 0; i < shown; i++) {
    gachaAllBooksResultView[i]->SetBook(IsRare(results[i], masters), false);
    // Only the first chance-up counts; later ones keep the rarity just set.
    if (results[i].isChanceUp && currentChanceUpIndex < 0) currentChanceUpIndex = static_cast<int>(i);
  }
  if (currentChanceUpIndex < 0) return;
  const auto place = static_cast<size_t>(ChanceUpPlace());
  SwapForChanceUp(false);
  // After the swap the list again goes by result, so this index holds the other book of the pair,
  // which still has the rarity of the wrong result.
  if (place < shown) gachaAllBooksResultView[place]->CheckSwapedBook(IsRare(results[place], masters));
  // Looks common whatever its result is, until ChangeLastBookToRare is called by a clip.
  gachaAllBooksResultView[currentChanceUpIndex]->SetBook(false, false);
}

// Swapping twice restores the list and the orders, so a call with reset undoes the swap and then
// forgets the index. The count must not change in between, or ChanceUpPlace would name another
// book.
void GachaAnimationBeforeResultController::SwapForChanceUp(bool reset) {
  const auto from = static_cast<size_t>(currentChanceUpIndex), to = static_cast<size_t>(ChanceUpPlace());
  // The index is tested before the cast value is used, since -1 would become a huge number.
  // Nothing is swapped when the book already stands at its place or that place doesn't exist.
  if (currentChanceUpIndex >= 0 && from != to && to < gachaAllBooksResultView.size()) {
    std::swap(gachaAllBooksResultView[from], gachaAllBooksResultView[to]);
    const auto one = gachaAllBooksResultView[from]->GachaCardResultView();
    const auto other = gachaAllBooksResultView[to]->GachaCardResultView();
    // The books carry their order themselves, so it is exchanged along with their places in the
    // list.
    const auto order = one->CurrentBookOrder();
    one->SetCurrentBookOrder(other->CurrentBookOrder());
    other->SetCurrentBookOrder(order);
  }
  if (reset) currentChanceUpIndex = -1;
}

Ref<GachaBookResultView> GachaAnimationBeforeResultController::ChanceUpBook() const {
  // An empty reference means that no book turns rare.
  return currentChanceUpIndex < 0 ? Ref<GachaBookResultView>() : gachaAllBooksResultView[currentChanceUpIndex];
}

void GachaAnimationBeforeResultController::ChangeLastBookToRare() {
  // A clip may ask for this in a draw without a chance-up, where -1 must not be used as an index.
  if (currentChanceUpIndex < 0)
    return Log::Warning("{}", GachaDefine::GachaAnimationChangeLastBookToRareExceptionWarningText);
  gachaAllBooksResultView[currentChanceUpIndex]->ChangeLastBookToRare();
}

// --- States

bool GachaAnimationBeforeResultController::IsAnimationWaitingState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaAnimationWaitingState);
}
bool GachaAnimationBeforeResultController::IsOneBookResultWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::OneBookResultWaiting);
}
// One question for both sizes of draw, as each has a waiting state of its own.
bool GachaAnimationBeforeResultController::IsMultipleBookResultWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaFiveBooksResultWaiting, GachaDefine::GachaTenBooksResultWaiting);
}
bool GachaAnimationBeforeResultController::IsEndState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaOneEndState, GachaDefine::GachaAllEndState);
}
bool GachaAnimationBeforeResultController::IsOpenedBookState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaCommonBookOpenedState, GachaDefine::GachaRareBookOpenedState);
}
// Each of the three sizes has a state with and one without a head fall; a new variant has to be
// added here to be recognized.
bool GachaAnimationBeforeResultController::IsWaitingState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::OneBookWaiting, GachaDefine::OneBookHeadFallWaiting, GachaDefine::FiveBookWaiting,
                 GachaDefine::FiveBookHeadFallWaiting, GachaDefine::TenBooksWaiting,
                 GachaDefine::TenBooksHeadFallWaiting);
}

// --- Events of the clips

void GachaAnimationBeforeResultController::Play(const Ref<Figure>& figure, const std::string& motion, bool loops) {
  // The figure may still be hidden when a clip starts its motion.
  figure->GetObject().SetActive(true);
  figure->Play(motion, loops);
}

void GachaAnimationBeforeResultController::PlayOpenBookSe() { Sound(CommonSeType::SeGachaBookOpen); }
void GachaAnimationBeforeResultController::PlayOneBookFallSe() { Sound(CommonSeType::SeGachaOneBookFall); }
void GachaAnimationBeforeResultController::PlayAllBooksFallSe() { Sound(CommonSeType::SeGachaAllBooksFall); }
void GachaAnimationBeforeResultController::PlayNormalCharactersFallSe() { Sound(CommonSeType::SeGachaCharacterFall); }
void GachaAnimationBeforeResultController::PlayTenBooksFlySe() { Sound(CommonSeType::SeGachaTenBooksFly); }
void GachaAnimationBeforeResultController::PlayBookSwapSe() { Sound(CommonSeType::SeGachaSceneBookSwap); }

void GachaAnimationBeforeResultController::PlayGachaSceneSe(int pattern) {
  using enum CommonSeType;
  // The patterns of the clips count from 1: pattern 1 plays the first sound and 4 the last, while
  // 0 and 5 are only logged.
  static constexpr CommonSeType sounds[] = {SeGachaScene1, SeGachaScene2, SeGachaScene3, SeGachaScene4};
  if (pattern < 1 || pattern > std::ssize(sounds))
    return Log::Warning(GachaDefine::GachaAnimationPlayGachaSceneSeExceptionWarningText, pattern);
  Sound(sounds[pattern - 1]);
}

void GachaAnimationBeforeResultController::SetTimeScale(float timeScale) {
  // A clip can slow time or stop it but not speed it up: 1.5 becomes 1 and -0.5 becomes 0. The
  // scale holds for the whole game, which is why skipping, ending and disabling set it back to 1.
  Time::SetScale(std::clamp(timeScale, 0.0f, 1.0f));
}

void GachaAnimationBeforeResultController::BeginShake() { cameraShakeEffect->Shake(); }
void GachaAnimationBeforeResultController::StopShake() { cameraShakeEffect->Stop(); }

void GachaAnimationBeforeResultController::NextConversation() { gachaConversationView->Next(); }
void GachaAnimationBeforeResultController::EndConversation() { gachaConversationView->End(); }
// Belongs to the clips of a single draw, as it needs the single book.
void GachaAnimationBeforeResultController::OpenOneBook() { gachaOneBookResultView->GachaOneCardResultView()->Open(); }

// The events that the clips can raise on this component; a method that a clip is to call needs an
// entry here.
ANIMATION_EVENT(Show, RopeSpineEvent);
ANIMATION_EVENT(Show, RopeSpineLoopEvent);
ANIMATION_EVENT(Show, Obs1SpineEvent);
ANIMATION_EVENT(Show, Obs1SpineLoopEvent);
ANIMATION_EVENT(Show, Obs2SpineEvent);
ANIMATION_EVENT(Show, Obs2SpineLoopEvent);
ANIMATION_EVENT(Show, Obs2HeadSpineEvent);
ANIMATION_EVENT(Show, Obs2HeadSpineLoopEvent);
ANIMATION_EVENT(Show, CurtainSpineEvent);
ANIMATION_EVENT(Show, CurtainSpineLoopEvent);
ANIMATION_EVENT(Show, PlayOpenBookSe);
ANIMATION_EVENT(Show, PlayOneBookFallSe);
ANIMATION_EVENT(Show, PlayAllBooksFallSe);
ANIMATION_EVENT(Show, PlayNormalCharactersFallSe);
ANIMATION_EVENT(Show, PlayTenBooksFlySe);
ANIMATION_EVENT(Show, PlayBookSwapSe);
ANIMATION_EVENT(Show, PlayGachaSceneSe);
ANIMATION_EVENT(Show, ChangeLastBookToRare);
ANIMATION_EVENT(Show, SetTimeScale);
ANIMATION_EVENT(Show, BeginShake);
ANIMATION_EVENT(Show, StopShake);
ANIMATION_EVENT(Show, NextConversation);
ANIMATION_EVENT(Show, EndConversation);
ANIMATION_EVENT(Show, OpenOneBook);

}  // namespace Varek::View::Gacha
