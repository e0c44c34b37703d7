/*
 * Drives the screens where an item makes a job grow, from the sorted tiles to the result of the
 * growth. heldItems links the steps: LoadJobs fills it, NextItemOf searches it for both the tiles
 * and the taps, and GrowOnce renews it before the list is refilled. A tap leads to Ask or an
 * explanation, and a confirmed popup calls Grow, which sends the request, plays the stage and
 * shows the result.
 */
#include "game/controller/job/JobGrowthSelection.h"

#include "common/config/ICommonSeConfig.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/BriscResContainer.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/CommonUITools.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/character/CharacterApi.h"
#include "game/net/item/ItemApi.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/navigator_talk/UntilOrAfter.h"

namespace Varek::Controller::Job {

RoutineOf<std::optional<CharacterModels>> JobGrowthSelection::LoadJobs() {
  constexpr auto showError = CommonUITools::ShowErrorPopup;
  if (!co_await CharacterApi::GetCharacterDataList({}, showError)) co_return std::nullopt;
  if (!co_await ItemApi::GetItemDataList({}, showError)) co_return std::nullopt;
  // Read after both requests and before the return, since ShowTiles already depends on it.
  heldItems = ItemModelRepository::GetHoldAll();
  co_return Choosable(CharacterModelRepository::GetAll());
}

Ptr<ItemModel> JobGrowthSelection::NextItemOf(const CharacterModel& job) const {
  const auto found =
      std::ranges::find_if(heldItems, [&](const auto& item) { return IsNextItem(*item->Master(), job); });
  return found == heldItems.end() ? nullptr : *found;
}

void JobGrowthSelection::ShowTiles(const CharacterModels& shown) {
  CharacterModels ordered = shown;
  // The returned range is the tail of jobs that can't grow now. Stability keeps the incoming order
  // within both groups.
  const auto others =
      std::ranges::stable_partition(ordered, [this](const auto& job) { return ComesFirst(*job) && NextItemOf(*job); });
  // With five jobs and three in the tail, ready is 2: tiles 0 and 1 keep their colour, 2 to 4 turn
  // grey.
  const size_t ready = ordered.size() - others.size();
  scrollView->jobPartsList->Initialize(
      ordered, Model::Character::CharacterAbilitySpecialEffectMstModelRepository::GetValid(), false);
  const auto& tiles = scrollView->jobPartsList->Tiles();
  // Tiles and ordered are paired by index, so the list must keep the order it was given.
  for (size_t i = 0; i < tiles.size(); i++) {
    if (i >= ready) tiles[i]->SetDisableColor();
    FinishTile(*tiles[i], *ordered[i]);
  }
}

void JobGrowthSelection::OnClickCharacter(CharacterModelPtr job) {
  const auto held = NextItemOf(*job);
  // From best to worst: item held and job ready, item held but job not ready, item known but not
  // held (count 0), and no item for a further step at all.
  if (held && IsReady(*job)) return Ask(job, held);
  if (held) return Explain(job, held->Master(), held->Count());
  const auto items = ItemMstModelRepository::GetWhere([&](const auto& item) { return IsNextItem(item, *job); });
  if (!items.empty()) return Explain(job, items.front(), 0);
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = NoFurtherStep()});
}

void JobGrowthSelection::Grow(Ref<PopupView> popup, Ref<Animator> animator, Ptr<CharacterModel> job) {
  // A second confirmation during a running growth is dropped, so one item isn't sent twice.
  if (!growth.IsRunning()) growth = StartTask(GrowOnce(std::move(popup), std::move(animator), std::move(job)));
}

// The popup plays its end before the job's turn comes. After a failure it just closes.
Routine JobGrowthSelection::GrowOnce(Ref<PopupView> popup, Ref<Animator> animator, Ptr<CharacterModel> job) {
  constexpr double longestEnd = 3;
  CharacterModels jobs;
  {
    // The block limits the mask to the request and the popup's ending. It is lifted on the failure
    // path too, as the scope ends with the co_return.
    const EventMaskCanvasScope mask(MaskType::Scene);
    // Otherwise a message from an earlier attempt could be shown for this one.
    failure.clear();
    const auto grown =
        co_await Send(job->CharacterMstId(), Guarded(this, [this](const std::vector<BriscResError>& errors) {
                        if (!errors.empty()) failure = errors.front().Message();
                      }));
    // The message waits for the popup to be hidden. If no error text was recorded, TellFailure
    // shows nothing.
    if (!grown) co_return OnHidePopup(popup, Guarded(this, [this] { TellFailure(); }));
    jobs = Choosable(CharacterModelRepository::UpdateGetAll(grown->characterDataId, grown->level, grown->maxLevel,
                                                            grown->limitBreakCount, grown->exp, grown->isJobAwakening));
    // The growth has changed what is held, and Refill sorts the tiles by this list.
    heldItems = ItemModelRepository::GetHoldAll();
    IEventMask::Instance()->HideLoadingCircle();
    // Who was asked to retry may have closed the popup meanwhile.
    if (animator) animator->SetBool("isStart", true);
    // Goes on at whichever comes first: the state "End", the loss of the animator, or three
    // seconds.
    co_await View::NavigatorTalk::UntilOrAfter(longestEnd,
                                               [&] { return !animator || animator->CurrentState().IsName("End"); });
  }
  OnHidePopup(popup);
  try {
    co_await Present(job->CharacterMstId(), job->MaxLevel(), std::move(jobs));
  } catch (...) {
    // The stage has to be uncovered on this path as well, or a failed presentation would leave it
    // covered; the exception is then passed on.
    stage->Cover(false);
    throw;
  }
  stage->Cover(false);
}

Routine JobGrowthSelection::Present(int characterMstId, int beforeMaxLevel, CharacterModels jobs) {
  const auto job = FindJob(jobs, &CharacterModel::CharacterMstId, characterMstId);
  // Choosable may have dropped the job after its last step. The animation and result are then
  // skipped, but the list is still refilled.
  if (job) {
    co_await stage->Play(job, DefaultContainer::Resolve<ICommonSeConfig>()->SeJobLimitBreakAnimation());
    ShowResult(job, beforeMaxLevel);
  }
  Refill(std::move(jobs));
  // growth counts as running during this second too, so Grow and the back key stay without effect.
  co_await Seconds(1);
}

void JobGrowthSelection::TellFailure() {
  if (failure.empty()) return;
  OnShowPopup(CommonOKPopupName,
              GeneralPopupView::InitData{.description = failure, .okAct = Guarded(this, [this] { OnFailureRead(); })});
}

void JobGrowthSelection::OnPressAndroidBackKey() {
  // During a growth the key is swallowed. Otherwise an open effect is closed first, and only when
  // there was none to close does the base handle the key.
  if (growth.IsRunning() || stage->jobMergeEffectParts->Close()) return;
  JobListScreen::OnPressAndroidBackKey();
}

}  // namespace Varek::Controller::Job
