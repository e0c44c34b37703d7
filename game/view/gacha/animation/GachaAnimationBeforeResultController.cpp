#include "game/view/gacha/animation/GachaAnimationBeforeResultController.h"

#include <algorithm>

#include "common/core/SoundEventTrigger.h"
#include "engine/core/Time.h"
#include "engine/motion/AnimationEvents.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/util/ViewUtil.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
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

void Show::OnCreate() {
  constexpr Vector2 tallScreenScale{1.05f, 1.05f};
  const bool isTall = Util::ViewUtil::IsIphoneX();
  gchBgFloorUnder->SetActive(isTall);
  if (isTall) GetObject().GetTransform().SetScale(tallScreenScale);
}

// Whatever cuts the presentation short, the game goes on at its usual pace.
void Show::OnDisable() { SetTimeScale(1); }

void Show::InitGachaCharacterSpine() {
  using Factory = GachaAnimationPrefabFactory;
  obs1SkeletonAnimation =
      Factory::InitGachaCharacterSpine(GachaDefine::DuzaviCharacterObjectName, *duzaviParentTransform);
  obs2SkeletonAnimation = Factory::InitGachaCharacterSpine(GachaDefine::RezeCharacterObjectName, *rezeParentTransform);
  obs2HeadSkeletonAnimation =
      Factory::InitGachaCharacterSpine(GachaDefine::RezeHeadCharacterObjectName, *rezeHeadParentTransform);
  auto& figures = skeletonStateController->skeletonAnimationList;
  figures.assign({ropeSkeletonAnimation, curtainSkeletonAnimation, obs1SkeletonAnimation, obs2SkeletonAnimation,
                  obs2HeadSkeletonAnimation});
}

void Show::SetCostume(const Ref<Figure>& figure, const TexturePtr& texture) {
  GachaAnimationPrefabFactory::SetGachaCharacterSpineTexture(figure, texture);
}

// --- The course of a draw

void Show::StartAnimation() {
  Sound(CommonSeType::SeGachaLaunch);
  animator->SetBool(GachaDefine::IsCanStartAnimatorVariableName, false);
  animator->SetTrigger(GachaDefine::IsAnimationStartAnimatorVariableName);
}

void Show::Launch() { animator->SetBool(GachaDefine::IsCanStartAnimatorVariableName, true); }

void Show::ToGachaAnimation(const GachaExecRes& answer, const GachaMstContainer& masters) {
  gachaMstId = answer.gachaMstId;
  if (answer.repeatCount != repeatCount)
    Log::Warning("{} books were prepared for {} results", repeatCount, answer.repeatCount);
  const int lines =
      answer.repeatCount == 1 ? answer.singleGachaAnimationParam.serifType : answer.multiGachaAnimationParam.serifType;
  talks = lines != 0;
  gachaConversationView->SetUI(answer, masters);
  for (const auto& book : gachaAllBooksResultView) book->ResetTransform();
}

void Show::SetOneBookRarity(bool isRare) {
  gachaOneBookResultView->Reset();
  gachaOneBookResultView->SetBook(isRare, true);
}

void Show::LaunchTenGachaAnimation(bool isMultiGachaHeadFallAnimation, bool isMultiGachaNoAnimation,
                                   const GachaExecRes& answer, const GachaMstContainer& masters) {
  LeaveOutBooksWithoutResult(answer.gachaDetailLog.size());
  ResetAllBooks();
  SetAllBooksOpenable();
  SetAllBookEnable(false);  // they can't be reached yet
  isHeadFall = isMultiGachaHeadFallAnimation;
  SetAllBooksRarity(answer, masters);
  if (!isHeadFall) chanceUpValue = isMultiGachaNoAnimation ? 0 : answer.multiGachaAnimationParam.serifType;
}

void Show::SetCondition() {
  const auto single = gachaOneBookResultView ? gachaOneBookResultView->GachaOneCardResultView() : nullptr;
  animator->SetBool(GachaDefine::IsHeadFallAnimatorVariableName, isHeadFall);
  animator->SetInteger(GachaDefine::RepeatCountAnimatorVariableName, repeatCount);
  animator->SetInteger(GachaDefine::IsChanceUpAnimatorVariableName, chanceUpValue);
  animator->SetBool("Talks", talks);
  animator->SetBool("IsRare", single && single->IsRare());
}

void Show::SkipConversation() {
  SetTimeScale(1);
  animator->SetTrigger(GachaDefine::IsSkipConversation);
}

void Show::ResetOneBookResult() {
  EventMaskCanvas::Instance()->Show(MaskType::Scene);
  SetTimeScale(1);
  if (gachaOneBookResultView) gachaOneBookResultView->GachaOneCardResultView()->GetObject().SetActive(false);
  allBooksRoot->SetActive(false);
  animator->SetTrigger(GachaDefine::IsGachaEndAnimatorVariableName);
}

void Show::ResetAnimator() { animator->Play(GachaDefine::GachaStartState); }

// --- A single book

void Show::SetOneBookResultDetailButton(bool enable) {
  if (gachaOneBookResultView) gachaOneBookResultView->GachaOneCardResultView()->SetBookButton(enable);
}

void Show::SetOneBookResult(const Pictures& cardResultImageDictionnary, const CardMstModel& card) {
  const auto tile = gachaOneBookResultView->GachaOneCardResultView();
  tile->SetUI(cardResultImageDictionnary, card);
  tile->GetObject().SetActive(true);
}

// --- The book that turns rare

int Show::ChanceUpPlace() const {
  return repeatCount == static_cast<int>(GachaContext::GachaRepeatCount::Eleven) ? 7 : 2;
}

void Show::SetAllBooksRarity(const GachaExecRes& answer, const GachaMstContainer& masters) {
  currentChanceUpIndex = -1;
  const auto& results = answer.gachaDetailLog;
  const size_t shown = std::min(results.size(), gachaAllBooksResultView.size());
  for (size_t i = 0; i < shown; i++) {
    gachaAllBooksResultView[i]->SetBook(IsRare(results[i], masters), false);
    if (results[i].isChanceUp && currentChanceUpIndex < 0) currentChanceUpIndex = static_cast<int>(i);
  }
  if (currentChanceUpIndex < 0) return;
  const auto place = static_cast<size_t>(ChanceUpPlace());
  SwapForChanceUp(false);
  if (place < shown) gachaAllBooksResultView[place]->CheckSwapedBook(IsRare(results[place], masters));
  gachaAllBooksResultView[currentChanceUpIndex]->SetBook(false, false);
}

void Show::SwapForChanceUp(bool reset) {
  const auto from = static_cast<size_t>(currentChanceUpIndex), to = static_cast<size_t>(ChanceUpPlace());
  if (currentChanceUpIndex >= 0 && from != to && to < gachaAllBooksResultView.size()) {
    std::swap(gachaAllBooksResultView[from], gachaAllBooksResultView[to]);
    const auto one = gachaAllBooksResultView[from]->GachaCardResultView();
    const auto other = gachaAllBooksResultView[to]->GachaCardResultView();
    const auto order = one->CurrentBookOrder();
    one->SetCurrentBookOrder(other->CurrentBookOrder());
    other->SetCurrentBookOrder(order);
  }
  if (reset) currentChanceUpIndex = -1;
}

Ref<GachaBookResultView> Show::ChanceUpBook() const {
  return currentChanceUpIndex < 0 ? Ref<GachaBookResultView>() : gachaAllBooksResultView[currentChanceUpIndex];
}

void Show::ChangeLastBookToRare() {
  if (currentChanceUpIndex < 0)
    return Log::Warning("{}", GachaDefine::GachaAnimationChangeLastBookToRareExceptionWarningText);
  gachaAllBooksResultView[currentChanceUpIndex]->ChangeLastBookToRare();
}

// --- States

bool Show::IsAnimationWaitingState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaAnimationWaitingState);
}
bool Show::IsOneBookResultWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::OneBookResultWaiting);
}
bool Show::IsMultipleBookResultWaiting(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaFiveBooksResultWaiting, GachaDefine::GachaTenBooksResultWaiting);
}
bool Show::IsEndState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaOneEndState, GachaDefine::GachaAllEndState);
}
bool Show::IsOpenedBookState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::GachaCommonBookOpenedState, GachaDefine::GachaRareBookOpenedState);
}
bool Show::IsWaitingState(const AnimatorStateInfo& state) {
  return IsOneOf(state, GachaDefine::OneBookWaiting, GachaDefine::OneBookHeadFallWaiting, GachaDefine::FiveBookWaiting,
                 GachaDefine::FiveBookHeadFallWaiting, GachaDefine::TenBooksWaiting,
                 GachaDefine::TenBooksHeadFallWaiting);
}

// --- Events of the clips

void Show::Play(const Ref<Figure>& figure, const std::string& motion, bool loops) {
  figure->GetObject().SetActive(true);
  figure->Play(motion, loops);
}

void Show::PlayOpenBookSe() { Sound(CommonSeType::SeGachaBookOpen); }
void Show::PlayOneBookFallSe() { Sound(CommonSeType::SeGachaOneBookFall); }
void Show::PlayAllBooksFallSe() { Sound(CommonSeType::SeGachaAllBooksFall); }
void Show::PlayNormalCharactersFallSe() { Sound(CommonSeType::SeGachaCharacterFall); }
void Show::PlayTenBooksFlySe() { Sound(CommonSeType::SeGachaTenBooksFly); }
void Show::PlayBookSwapSe() { Sound(CommonSeType::SeGachaSceneBookSwap); }

void Show::PlayGachaSceneSe(int pattern) {
  using enum CommonSeType;
  static constexpr CommonSeType sounds[] = {SeGachaScene1, SeGachaScene2, SeGachaScene3, SeGachaScene4};
  if (pattern < 1 || pattern > std::ssize(sounds))
    return Log::Warning(GachaDefine::GachaAnimationPlayGachaSceneSeExceptionWarningText, pattern);
  Sound(sounds[pattern - 1]);
}

void Show::SetTimeScale(float timeScale) { Time::SetScale(std::clamp(timeScale, 0.0f, 1.0f)); }

void Show::BeginShake() { cameraShakeEffect->Shake(); }
void Show::StopShake() { cameraShakeEffect->Stop(); }

void Show::NextConversation() { gachaConversationView->Next(); }
void Show::EndConversation() { gachaConversationView->End(); }
void Show::OpenOneBook() { gachaOneBookResultView->GachaOneCardResultView()->Open(); }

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
