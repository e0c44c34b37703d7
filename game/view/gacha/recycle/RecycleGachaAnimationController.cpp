/*
 * Runs the recycling show by setting parameters on the animator, whose clips call back through the
 * events registered at the end. LaunchTenRecycleGachaAnimation reduces the answer to one rare flag
 * per result in rareResults; the first round reads that list from the front, the second from
 * MaxBooksPerScreen on. SetCondition measures the same list and passes on the animation type, so
 * both must be there before it runs. The handle is a pair of animator flags, raised by
 * WaitForRelease and Launch and lowered together after a miss. The static state checks tell a
 * caller from the animator's state how far the show has come.
 */
#include "game/view/gacha/recycle/RecycleGachaAnimationController.h"

#include <algorithm>

#include "common/core/SoundEventTrigger.h"
#include "engine/core/Random.h"
#include "engine/motion/AnimationEvents.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/util/ViewUtil.h"

namespace Varek::View::Gacha {

using Show = RecycleGachaAnimationController;
using Manager::Bgm::BgmManager;
using Manager::Se::SeManager;

PREFAB("Prefab/Varek/Gacha/GachaAnimation/RecycleGachaAnimationParentObject", RecycleGachaAnimationController);

// True if the state bears one of the names. The fold stops at the first match, so a state that
// comes in several variants needs one call only.
template <class... Names>
static bool IsOneOf(const AnimatorStateInfo& state, Names... names) {
  return (state.IsName(names) || ...);
}

// --- Set-up

void RecycleGachaAnimationController::OnCreate() {
  // Music and cue sheet are requested here because the sound events below only start or stop
  // something and load nothing themselves.
  BgmManager::LoadRecycleGacha();
  SeManager::LoadRecycleGachaCueSheet();
  room->FitScreen();
}

// Works on tall screens only. Elsewhere the black texture is shown and the authored layout stays
// as it is.
void RecycleGachaAnimationController::Room::FitScreen() {
  const bool isTall = Util::ViewUtil::IsIphoneX();
  blackTextureObject->GetObject().SetActive(!isTall);
  if (!isTall) return;
  const auto scale = [](const auto& part, float value) { part->GetObject().GetTransform().SetScale({value, value}); };
  const auto place = [](const auto& part, const Vector3& at) {
    part->GetObject().GetTransform().SetLocalStagePosition(at);
  };
  for (const auto& shelf : bookshelfObjects) scale(shelf, 1.3f);
  for (const auto& wall : museumBgObjects) {
    constexpr float floor = -8.55f, larger = 1.2f;  // all things stand on it, so it stays where it is
    // Scaling works from the wall's own origin, so the origin has to rise by the same factor for
    // the foot to stay on the floor. A wall at y 1.45 is 10 above the floor; times 1.2 that is 12,
    // which puts it at 3.45. The height is read from the present position, so a second run would
    // raise the wall again; OnCreate calls this once.
    const float height = wall->GetObject().GetTransform().LocalStagePosition().y - floor;
    scale(wall, larger);
    place(wall, {0, floor + height * larger, 0});
  }
  scale(ceilingObject, 1);
  scale(tubes->tubeLeftObject, 1.3f);
  scale(tubes->tubeLeft02Object, 1.7f);
  place(tubes->tubeLeftObject, {-2.21f, -2.75f, 0});
  place(tubes->tubeRightObject, {2.94f, 2.9f, 0});
}

// Without a sprite the machine keeps the weapon picture it already has.
void RecycleGachaAnimationController::SetWeapon(const SpritePtr& kind) {
  if (kind) machine->weapon->SetSprite(kind);
}

// --- The answer

void RecycleGachaAnimationController::ToGachaAnimation(const RecycleGachaExecRes& answer,
                                                       const GachaMstContainer& masters) {
  gachaMstId = answer.gachaMstId;
  // The conversation view is used unchecked, here and in the clip events, so
  // SetRecycleGachaConversationView has to come first.
  recycleGachaConversationView->SetUI(answer, masters);
}

void RecycleGachaAnimationController::LaunchTenRecycleGachaAnimation(const RecycleGachaExecRes& answer,
                                                                     const GachaMstContainer& masters) {
  // Emptied first, so that a second call does not put its results behind the old ones, where the
  // books would not read them.
  rareResults.clear();
  for (const auto& result : answer.gachaDetailLog) rareResults.push_back(IsRare(result, masters));
  // The loop below takes its bounds from the row of books, not from the results, so the row must
  // not be longer than rareResults. With 22 results and eleven books it reads flags 0 to 10; flags
  // 11 to 21 wait for ResetAllBooksRarity.
  LeaveOutBooksWithoutResult(rareResults.size());
  ResetAllBooks();
  SetAllBooksOpenable();
  SetAllBookEnable(false);  // they can't be reached yet
  for (size_t i = 0; i < gachaAllBooksResultView.size(); i++)
    gachaAllBooksResultView[i]->SetBook(rareResults[i], false);
}

// Of two ways to go, either is as likely.
bool RecycleGachaAnimationController::TossCoin() { return Random::Range(0, 2) == 0; }

void RecycleGachaAnimationController::SetCondition() {
  const auto type = static_cast<GachaContext::GachaRecycleAnimationType>(recycleAnimationType);
  // Only this type has two variants to choose from, 1 and 2. For other types the variable is left
  // alone.
  if (type == GachaContext::GachaRecycleAnimationType::Ume)
    animator->SetInteger(GachaDefine::RecyclePullReleaseCommonAnimatorVariableName, TossCoin() ? 1 : 2);
  // A second round needs results beyond the first screen: 22 against eleven gives true, while a 22
  // draw that brought eleven or fewer ends after one round.
  mustGachaAnimationContinue = is22Gacha && std::ssize(rareResults) > GachaContext::MaxBooksPerScreen;
  animator->SetBool(GachaDefine::IsRecycle20AnimationContinueAnimatorVariableName, mustGachaAnimationContinue);
  // A 22 draw is announced by its own constant; any other draw passes on its repeat count.
  animator->SetInteger(GachaDefine::RepeatCountAnimatorVariableName,
                       is22Gacha ? static_cast<int>(GachaContext::GachaRepeatCount::TwentyTwo) : repeatCount);
  animator->SetInteger(GachaDefine::RecycleAnimationTypeAnimatorVariableName, recycleAnimationType);
  // Set last, so that InitComplete() does not report true while animator parameters are still to
  // be set.
  initComplete = true;
}

// --- The handle

void RecycleGachaAnimationController::StartAnimation() {
  // Lowered before the trigger, so that the show does not start with the handle already counted as
  // pulled.
  animator->SetBool(GachaDefine::IsRecyclePullActionAnimatorVariableName, false);
  animator->SetTrigger(GachaDefine::IsRecycleAnimationStartAnimatorVariableName);
}
void RecycleGachaAnimationController::WaitForRelease() {
  animator->SetBool(GachaDefine::IsRecyclePullActionAnimatorVariableName, true);
}
void RecycleGachaAnimationController::Launch() {
  // The pull flag stays up beside this one; ResetForMultiLoop lowers both.
  animator->SetBool(GachaDefine::IsRecycleReleaseActionAnimatorVariableName, true);
}

// Lowers both handle flags, so that the next try needs a new pull and a new release, then decides
// whether the misses are over. After the first miss the count is 1, below the limit of 2, and a
// coin decides. After the second it is 2 and the loop ends without a toss. The count is not set
// back anywhere, which fits a controller that serves one draw.
void RecycleGachaAnimationController::ResetForMultiLoop() {
  animator->SetBool(GachaDefine::IsRecyclePullActionAnimatorVariableName, false);
  animator->SetBool(GachaDefine::IsRecycleReleaseActionAnimatorVariableName, false);
  multiLoopMissCount++;
  animator->SetBool(GachaDefine::IsRecycleAnimatorMultiLoopOverVariableName,
                    multiLoopMissCount >= multiLoopMissMaxPossibleCount || TossCoin());
}

// --- The rounds

void RecycleGachaAnimationController::HideAllBooksView() {
  // The card view is switched off separately from closing the book, so both steps are needed to
  // clear the row.
  for (const auto& book : gachaAllBooksResultView) {
    book->GachaCardResultView()->GetObject().SetActive(false);
    book->ForceClose();
  }
}

void RecycleGachaAnimationController::Reset20Gacha() {
  // The same end trigger as in ResetOneBookResult, but here the books stay visible and no mask is
  // raised.
  animator->SetTrigger(GachaDefine::IsRecycleAnimatorEndVariableName);
}

// The field and the animator's copy change together, so that MustGachaAnimationContinue() and the
// clips agree that no further round follows.
void RecycleGachaAnimationController::SetRecycle20Loop() {
  mustGachaAnimationContinue = false;
  animator->SetBool(GachaDefine::IsRecycle20AnimationContinueAnimatorVariableName, false);
}

void RecycleGachaAnimationController::ResetAllBooksRarity() {
  constexpr size_t firstRound = GachaContext::MaxBooksPerScreen;
  // Passes on how many results are left for this round: 22 less eleven is eleven. The min keeps
  // the unsigned subtraction from wrapping when there are fewer results than one screen holds; 8
  // less 8 gives 0.
  LeaveOutBooksWithoutResult(rareResults.size() - std::min(rareResults.size(), firstRound));
  ResetAllBooks();
  SetAllBooksOpenable();
  // Book 0 takes flag 11 and book 10 takes flag 21. This relies on the row having been cut to the
  // results that are left, as the index is not checked.
  for (size_t i = 0; i < gachaAllBooksResultView.size(); i++)
    gachaAllBooksResultView[i]->ResetRarity(rareResults[firstRound + i]);
  SetAllBookEnable(false);
}

void RecycleGachaAnimationController::ResetAllBooksTransform() {
  for (const auto& book : gachaAllBooksResultView) book->ResetTransform();
}

void RecycleGachaAnimationController::ResetOneBookResult() {
  // The mask goes up and the books vanish before the end trigger, so that the scene is covered
  // while the animator moves on. Nothing in this class takes the mask down again.
  IEventMask::Instance()->Show(MaskType::Scene);
  allBooksRoot->SetActive(false);
  animator->SetTrigger(GachaDefine::IsRecycleAnimatorEndVariableName);
}

// Jumps straight to the start state. The fields are untouched, so the miss count and the mark for
// a second round keep their values.
void RecycleGachaAnimationController::ResetAnimator() { animator->Play(GachaDefine::RecycleGachaStartState); }

// --- States

bool RecycleGachaAnimationController::IsRecycleActionWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::RecycleActionWaiting);
}
bool RecycleGachaAnimationController::IsRecyclePullActionWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::RecyclePullActionWaiting);
}
// The waiting state differs with the size of the draw, so all three count as the same moment.
bool RecycleGachaAnimationController::IsRecycleGachaMultipleBooksResultWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::RecycleGachaFiveBooksResultWaiting, GachaDefine::RecycleGachaTenBooksResultWaiting,
                 GachaDefine::RecycleGachaTwentyBooksResultWaiting);
}
bool RecycleGachaAnimationController::IsEndState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::RecycleGachaAllEndState);
}
bool RecycleGachaAnimationController::IsRecycleGachaTwentyBooksContinue(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::RecycleGachaTwentyBooksContinue);
}

// --- Sounds

void RecycleGachaAnimationController::PlayRecycleGachaOpeningSe() { SeManager::PlayRecycleGachaOpening(); }
void RecycleGachaAnimationController::PlayRecycleGachaClickSe() { SeManager::PlayRecycleGachaClick(); }

// The pattern goes to the sound manager before it is checked. Then 1 to 3 leave the music running,
// 4 to 6 stop it, and anything else, such as 0 or 7, logs a warning and leaves the music alone.
void RecycleGachaAnimationController::PlayRecycleGachaReleaseSe(int pattern) {
  constexpr int firstSilent = 4, last = 6;
  SeManager::PlayRecycleGachaRelease(pattern);
  if (pattern < 1 || pattern > last)
    return Log::Warning(GachaDefine::RecycleGachaAnimationPlayRecycleGachaReleaseSeExceptionWarningText, pattern);
  if (pattern >= firstSilent) BgmManager::StopBgmAll();
}

// Pattern 2 starts the same music as PlayGachaBgmStart, after a release of 4 or more may have
// stopped it. Pattern 1 plays only its sound, and other values add a warning.
void RecycleGachaAnimationController::PlayRecycleGachaResultAnimation(int pattern) {
  constexpr int plain = 1, withMusic = 2;
  SeManager::PlayRecycleGachaResult(pattern);
  if (pattern == withMusic) return BgmManager::PlayGachaAnimation();
  if (pattern != plain)
    Log::Warning(GachaDefine::RecycleGachaAnimationPlayRecycleGachaResultAnimationExceptionWarningText, pattern);
}

void RecycleGachaAnimationController::PlayTenBooksFlySe() { SoundEventTrigger::Play(CommonSeType::SeGachaTenBooksFly); }
void RecycleGachaAnimationController::PlayAllBooksFallSe() {
  SoundEventTrigger::Play(CommonSeType::SeGachaAllBooksFall);
}
void RecycleGachaAnimationController::PlayGachaBgmStart() { BgmManager::PlayGachaAnimation(); }
void RecycleGachaAnimationController::PlayRecycleGachaBgmStart() { BgmManager::PlayRecycleGachaAnimation(); }
void RecycleGachaAnimationController::PlayGachaBgmStop() { BgmManager::StopBgmAll(); }

// One event moves both guides, so they begin the same motion together.
void RecycleGachaAnimationController::LetGuides(const std::string& motion) {
  snuff->Play(motion, true);
  wick->Play(motion, true);
}

// Each clip event declared in the header is registered here by its method name; a new one needs
// its own entry.
ANIMATION_EVENT(Show, NextUpperConversation);
ANIMATION_EVENT(Show, NextBottomConversation);
ANIMATION_EVENT(Show, EndUpperConversation);
ANIMATION_EVENT(Show, EndBottomConversation);
ANIMATION_EVENT(Show, NextOneMoreTimeConversation);
ANIMATION_EVENT(Show, PlayWaitingPullActionConversation);
ANIMATION_EVENT(Show, PlayRecycleGachaOpeningSe);
ANIMATION_EVENT(Show, PlayRecycleGachaClickSe);
ANIMATION_EVENT(Show, PlayRecycleGachaReleaseSe);
ANIMATION_EVENT(Show, PlayRecycleGachaResultAnimation);
ANIMATION_EVENT(Show, PlayTenBooksFlySe);
ANIMATION_EVENT(Show, PlayAllBooksFallSe);
ANIMATION_EVENT(Show, PlayGachaBgmStart);
ANIMATION_EVENT(Show, PlayRecycleGachaBgmStart);
ANIMATION_EVENT(Show, PlayGachaBgmStop);
ANIMATION_EVENT(Show, BeginShake);
ANIMATION_EVENT(Show, LetGuides);
ANIMATION_EVENT(Show, ResetAllBooksRarity);
ANIMATION_EVENT(Show, ResetAllBooksTransform);

}  // namespace Varek::View::Gacha
