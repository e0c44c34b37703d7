/*
 * Fills the shooting gallery from the responses it is given and hands the work to its parts.
 * InitView sets prices, points, tickets, date and prizes from one response, and afterwards the
 * belt is moved by animator triggers. PlayMovie picks the film for a draw, and one of the two
 * result setters shows the outcome until CloseCardResultView. Draws of several shots hide the
 * belt's objects on the way, and closing the results brings them back.
 */
#include "game/view/shooting_gacha/GachaMainView.h"

#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::View::ShootingGacha {

using CommonCanvas::FooterCanvas;
using CommonCanvas::HeaderCanvas;
using Define = ShootingGachaDefine;

void GachaMainView::InitView(const GetShootingGachaTopRes& res, bool isAfterExec, ShootingGachaType type) {
  const auto& info = res.shootingGachaInfo;
  const auto& draws = res.shootingGachaButtonList;
  const auto show = [&](ShootingGachaExecButton& button, ShootingGachaType draw) {
    // The number of the draw type is its position in the list of the response, so the order of
    // both has to agree. A draw that the list does not reach has its button hidden, and nothing is
    // read past the end.
    const auto index = static_cast<size_t>(draw);
    button.GetObject().SetActive(index < draws.size());
    if (index < draws.size()) button.SetView(draws[index].price);
  };
  show(*gachaSingleButtonView, ShootingGachaType::Single);
  show(*gachaMultiButtonView, ShootingGachaType::Multi);
  guildSharePtView->Init(info.isJoinGuild, info.specialtyPoint, info.maxSpecialtyPoint);
  SetItemCountView(info.ticketNum);
  SetEventDateTextView(info.EndTime());
  SetLineupView(res, isAfterExec, type);
}

void GachaMainView::SetItemCountView(int itemCountInt) {
  itemCountText->SetText(Define::GetTicketPossessionString(itemCountInt));
}
void GachaMainView::SetEventDateTextView(DateTime time) { eventDateText->SetText(Define::GetEventDateString(time)); }

void GachaMainView::SetLineupView(const GetShootingGachaTopRes& res, bool isAfterExec, ShootingGachaType type) {
  // For several shots isAfterExec plays no part; only the view for a single one takes it.
  if (type == ShootingGachaType::Multi)
    rewardLineUpView->SetMultiView(res.shootingGachaPickupList);
  else
    rewardLineUpView->SetView(res.shootingGachaPickupList, isAfterExec);
}

void GachaMainView::RefreshPickupAfterAnimation(const GetShootingGachaTopRes& res) {
  rewardLineUpView->RefreshPickupAfterAnimation(res.shootingGachaPickupList);
}

void GachaMainView::SetBeltConveyorAnimationView() {
  rewardLineUpView->SetTrigger(Define::AnimatorSetAnimationTriggerName);
}
void GachaMainView::SetBeltConveyorMultiAnimationIdleView() {
  rewardLineUpView->SetTrigger(Define::AnimatorSetMultiAnimationIdleTriggerName);
}
void GachaMainView::SetBeltConveyorMultiAnimationView() {
  rewardLineUpView->SetTrigger(Define::AnimatorSetMultiAnimationTriggerName);
}

void GachaMainView::SetMask(bool enable) {
  maskView->GetObject().SetActive(enable);
  HeaderCanvas::Instance()->SetActive(!enable);
  FooterCanvas::Instance()->SetActive(!enable);
  // Lifting the mask also brings back the glow behind the prizes. Setting the mask leaves the glow
  // as it is, so that has to be turned off separately.
  if (!enable) SetPickupEffRewardView(true);
}

// --- Movie and results

void GachaMainView::PlayMovie(const GetShootingGachaExecRes& res, ShootingGachaType type) {
  FadeBeforeMovie();
  // The first object gained decides the movie, even for several shots. An empty list counts as
  // result type 0, which keeps the access to the first element valid.
  const int result = res.gainObjectList.empty() ? 0 : res.gainObjectList[0].resultType;
  // Without a movie for it, the result comes at once.
  const char* path = Define::MoviePathOf(type, result);
  gachaMovieImage->PlayMovie(path ? path : "");
  if (type == ShootingGachaType::Multi) SetObjectPartsView(false);
}

void GachaMainView::FadeBeforeMovie() { sceneFadeAnimator->SetTrigger(Define::AnimatorStateFadeAnimationName); }

void GachaMainView::SetCardSingleResultView(const GetShootingGachaExecRes& res, bool isMovieSkip) {
  shootingGachaCardResultView->GetObject().SetActive(true);
  shootingGachaCardResultView->Initialize(res);
  shootingGachaCardResultView->SetExecButton(isMovieSkip);
}

void GachaMainView::SetCardMultiResultView(const GetShootingGachaExecRes& res, bool isMovieSkip) {
  shootingGachaMultiResultView->GetObject().SetActive(true);
  shootingGachaMultiResultView->Initialize(res);
  shootingGachaMultiResultView->SetExecButton(isMovieSkip);
  // PlayMovie does this too for several shots. Repeated here, it holds as well for results that
  // are shown without that call.
  SetObjectPartsView(false);
}

// Behind the results of several shots the belt is empty.
void GachaMainView::CloseCardResultView() {
  // Both panels are closed, so the caller need not know which one was open. The belt's objects are
  // turned on after a single shot too, where these methods had not hidden them.
  shootingGachaCardResultView->GetObject().SetActive(false);
  shootingGachaMultiResultView->GetObject().SetActive(false);
  SetObjectPartsView(true);
}

}  // namespace Varek::View::ShootingGacha
