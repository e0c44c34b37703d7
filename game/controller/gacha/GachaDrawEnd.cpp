/*
 * Closes a draw: brings the stored counters in line with the server's answer, returns to the
 * pickup page and shows what the draw gave besides its cards. OnGachaEnd sets the order, and
 * whatever depends on the answer is worked out before the presentation is reset. After that comes
 * one of several endings: a reload of the scene, the popup for a bonus, or the campaign page where
 * one is due. If a bonus also releases a job, that is shown first, and the bonus popup waits in a
 * stored callback until the player confirms.
 */
#include "game/controller/gacha/GachaDrawEnd.h"

#include <algorithm>

#include "common/core/SoundEventTrigger.h"
#include "game/asset_bundle/item/LoadRewardSpriteManager.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/view/gacha/result/GachaOneBookResultView.h"

namespace Varek::Controller::Gacha {

using Manager::Bgm::BgmManager;

namespace {

// What tells that a draw has been counted.
bool IsMustUpdatePayLimitedGacha(const GachaDataRecord& stored, const GachaExecRes& answer) {
  return stored.drawTotalCount != answer.drawTotalCount;
}
// A free draw also compares the daily count. With a stored total of 5 and 1 for the day, an answer
// of 5 and 0 still counts as a change.
bool IsMustUpdateFreeGacha(const GachaDataRecord& stored, const GachaExecRes& answer) {
  return stored.drawTotalCount != answer.drawTotalCount || stored.drawDailyCount != answer.drawDailyCount;
}
// Loops go by the draws that remain and by the day's count; the total isn't compared.
bool IsMustUpdateLoopGacha(const GachaDataRecord& stored, const GachaExecRes& answer) {
  return stored.loopRemainCount != answer.loopRemainCount || stored.drawDailyCount != answer.drawDailyCount;
}

// An unknown id yields an empty master, which tests as false; callers must check it before asking
// for its kind.
GachaMstModel MasterOf(const GachaModel& gachaModel, int gachaMstId) {
  const auto& masters = gachaModel.gachaMstModelList;
  const auto found = std::ranges::find(masters, gachaMstId, [](const auto& each) { return each->gachaMstId; });
  return found == masters.end() ? GachaMstModel() : *found;
}
Ptr<GachaDataModel> DataOf(const Ptr<GachaSeriesModel>& series, int gachaMstId) {
  if (!series) return nullptr;
  const auto& all = series->gachaDataModelList;
  const auto found = std::ranges::find(all, gachaMstId, [](const auto& each) { return each->Record().gachaMstId; });
  return found == all.end() ? nullptr : *found;
}

}  // namespace

GachaAnimationController& GachaDrawEnd::Screen() const { return *GetComponent<GachaAnimationController>(); }
// Dereferences without a check, so it may be called only while the presentation holds an answer.
const GachaExecRes& GachaDrawEnd::Answer() const { return *Screen().presentation->Answer(); }

void GachaDrawEnd::OnGachaEnd() {
  const auto& series = Screen().models->currentGachaSeriesModel;
  // Without a series this is false and the bonus stays null, so the series isn't dereferenced for
  // the two lines that follow.
  const bool isBonusShown = series && series->IsShowBonusSelectionPopupBeforeDraw();
  const auto drawn = series ? series->GetBonusFromResult(Answer()) : GachaSeriesModel::DrawnBonus();
  const Bonus bonus = isBonusShown ? series->GetSelectedGachaBonusMstModel(drawn.gachaResultBonusMstId) : nullptr;
  const auto contents =
      bonus ? series->GetGachaBonusDetailCommonMstModelList(bonus->BonusMstId(), *Screen().models->gachaMstContainer)
            : BonusDetails();
  // The counters, and the question whether to reload, both read the answer and therefore come
  // before ResetGachaSceneAfterResult.
  UpdateIsCollectionGachaComplete();
  UpdateTotalCount();
  const bool mustReload = IsReloadSceneGachaOnGachaEnd();
  ReturnToPickup();
  Screen().gachaTransitionView->SetFirstPickup();
  Screen().presentation->ResetGachaSceneAfterResult();
  // If the scene can't be reloaded, the page goes on as after any other draw.
  if (mustReload && ReloadScene()) return;
  BgmManager::PlayCommon();
  Screen().UpdateCrystalAndGold();
  // The bonus popup takes the place of the campaign page: the return keeps the two from opening
  // over each other. A bonus without contents falls through to the campaign check.
  if (bonus && !contents.empty())
    return void(StartTask(
        DisplaySelectedBonusAsResultPopup(bonus, drawn.gachaBonusReleaseCharacterMstId, std::move(contents))));
  if (Screen().models->CheckIfGachaPeriodIsValid(series) && series->IsCampaignGachaPopupShow())
    Screen().sidePages->OnGachaDetailButtonClick(series->CampaignUrl());
}

// --- Counters

void GachaDrawEnd::UpdateIsCollectionGachaComplete() {
  const auto data = DataOf(Screen().models->currentGachaSeriesModel, Answer().gachaMstId);
  const auto master = MasterOf(*Screen().models->gachaModel, Answer().gachaMstId);
  if (data && master && (master.IsCollection() || master.IsPaidCollection()) &&
      data->Record().isCollectionComplete != Answer().isCollectionGachaComplete)
    data->UpdateIsCollectionGachaComplete(Answer());
}

// Returns true only if the counts were really rewritten, and callers redraw their buttons on that.
// A stored total of 10 against an answer of 11 updates and returns true; 11 against 11 leaves
// everything alone.
bool GachaDrawEnd::UpdateGachaCount(IsChanged isChanged) {
  const auto data = DataOf(Screen().models->currentGachaSeriesModel, Answer().gachaMstId);
  if (!data || !isChanged(data->Record(), Answer())) return false;
  data->UpdateCount(Answer());
  return true;
}

void GachaDrawEnd::UpdateTicketGachaCount() {
  const auto& series = Screen().models->currentGachaSeriesModel;
  series->SetTicketNum(Answer().ItemData());
  UpdateGachaCount(IsMustUpdatePayLimitedGacha);
  // Redrawn even when the counter hasn't changed, because the ticket number has just been set.
  Screen().gachaTransitionView->GachaMainPageView()->UpdateTicketGachaButtonViewUI(*series);
}

// The kind of series is asked before the kind of draw, and the first match wins: a draw that is
// both a loop and free is counted as a loop. The order of the branches therefore matters.
void GachaDrawEnd::UpdateTotalCount() {
  const auto& models = *Screen().models;
  const auto& series = models.currentGachaSeriesModel;
  if (!series) return;
  const auto page = Screen().gachaTransitionView->GachaMainPageView();
  const bool isAnniversary = models.gachaModel->isThirdAnniversary;
  if (series->IsTicketGacha()) return UpdateTicketGachaCount();
  if (series->IsStepupGacha()) {
    if (UpdateGachaCount(IsMustUpdatePayLimitedGacha)) page->RefreshUnderPickupStepupUI(series, *models.gachaModel);
    return;
  }
  const auto master = MasterOf(*models.gachaModel, Answer().gachaMstId);
  if (!master) return;
  if (master.IsLimitedLimitBreak()) {
    // When the page's update returns false after a counted draw, the series' limit break data is
    // cleared.
    if (UpdateGachaCount(IsMustUpdatePayLimitedGacha) && !page->UpdateLimitBreakGachaButtonViewUI(*series))
      Screen().limitBreak->ClearCurrentGachaSeriesAllLimitBreakData();
  } else if (master.IsLoop()) {
    if (UpdateGachaCount(IsMustUpdateLoopGacha)) page->UpdateLoopGachaButtonViewUI(*models.gachaModel, *series);
  } else if (master.IsFree()) {
    if (UpdateGachaCount(IsMustUpdateFreeGacha)) page->UpdateFreeGachaButtonViewUI(series, isAnniversary);
  } else if (master.IsLimitedGachaGroup() && !series->IsCampaignGacha()) {
    if (UpdateGachaCount(IsMustUpdatePayLimitedGacha))
      page->UpdateSSGachaButtonViewUI(*series, *models.gachaMstContainer, isAnniversary);
  } else if (master.IsNormal()) {
    // A normal draw only has its count stored; no button is redrawn for it.
    UpdateGachaCount(IsMustUpdatePayLimitedGacha);
  }
}

// --- Back to the page

void GachaDrawEnd::ReturnToPickup() {
  Screen().gachaTransitionView->ReturnToPickup();
  Screen().pages->ResetAllPickupTimer();  // a single pickup doesn't turn
  Screen().presentation->DestroyGachaResultView();
  SetSwipeModeAfterResult();
  SoundEventTrigger::Play(CommonSeType::SeGachaEnd);
  Screen().presentation->SetHeaderFooter(true);
}

void GachaDrawEnd::SetSwipeModeAfterResult() {
  // A limit break series without chosen cards gets the board for that state instead of the usual
  // swipe mode. The counters have to be updated earlier, since that step may clear the data this
  // one looks at.
  const auto& series = Screen().models->currentGachaSeriesModel;
  if (series && series->IsLimitBreakGacha() && !series->IsLimitBreakGachaCardMstModelListSet())
    return Screen().pages->SetUnsetLimitBreakGachaBoard();
  GachaContext::Instance().SetSwipeModeAfterResult();
}

// The next pickups of a paid collection depend on what has been drawn.
bool GachaDrawEnd::IsReloadSceneGachaOnGachaEnd() const {
  const auto master = MasterOf(*Screen().models->gachaModel, Answer().gachaMstId);
  return master && master.IsPaidCollection();
}
bool GachaDrawEnd::ReloadScene() {
  // The scene is entered again with the data it was opened with. If that is of another type,
  // nothing is started and the caller learns it from the false.
  const BaseInitialData entry = BaseController::GetCurrentSceneInitialData();
  if (!entry.As<GachaAnimationInitialData>()) return false;
  Screen().OnTransitionSceneStart(std::string(NameOf(SceneType::GachaAnimation)), entry);
  return true;
}

// Runs when the bonus popup is done and restarts the timers that were stopped for it.
void GachaDrawEnd::GoOnWithPage() {
  Screen().CheckIfGachaPeriodIsValid();
  Screen().pages->ResetAllPickupTimer();
}

// --- A bonus

// Its picture may have to be downloaded first. Until then nobody turns back or draws again.
Routine GachaDrawEnd::DisplaySelectedBonusAsResultPopup(Bonus bonus, int releasedJob, BonusDetails resultDetailList) {
  const EventMaskCanvasScope mask(MaskType::Api);
  Screen().pages->StopAllPickupTimer();
  // Above the limit a single chest stands for all the contents, and the text names only the bonus.
  // At or below it, the first entry supplies the picture. The list must not be empty, or at(0)
  // throws; OnGachaEnd checks that.
  if (resultDetailList.size() > GachaContext::GachaBonusMaximumDetailCountBeforeBecomingATreasureChest) {
    const auto chest = co_await LoadRewardSpriteManager::GetSetBonusImage();
    co_return DisplayLapBonusPopupCallback(releasedJob, GachaDefine::GachaGetLapBonusText(bonus->Name()), chest);
  }
  const auto& models = *Screen().models;
  const auto& detail = *resultDetailList.at(0);
  // Number and name come from the bonus as a whole, type and id from its first entry; the text
  // needs both.
  const auto words =
      models.currentGachaSeriesModel->GetBonusDetailMstModelCommonData(*models.gachaMstContainer, bonus, true);
  const std::string text =
      View::Gacha::GachaItemResultView::ItemResultView(words.num, detail.ObjectType(), detail.ObjectId(), words.name);
  const auto picture =
      co_await LoadRewardSpriteManager::LoadSpriteByObjectTypeAndObjectId(detail.ObjectType(), detail.ObjectId());
  DisplayLapBonusPopupCallback(releasedJob, text, picture);
}

void GachaDrawEnd::DisplayLapBonusPopupCallback(int releasedJob, const std::string& lapBonusText,
                                                const SpritePtr& sprite) {
  const auto& general = Screen().gachaGeneralView;
  // Text and picture are captured by value, as the function may run only after this call has
  // ended, when the player has confirmed the released job.
  const Callback<> showBonus = Guarded(this, [this, lapBonusText, sprite] {
    Screen().gachaGeneralView->DisplayLapBonusPopup(lapBonusText, sprite, *Screen().orthographicPopupParts,
                                                    {this, &GachaDrawEnd::GoOnWithPage});
  });
  Screen().pages->StopAllPickupTimer();
  const auto& jobs = Screen().models->gachaMstContainer->CharacterModelList();
  const auto job = std::ranges::find(jobs, releasedJob, [](const auto& each) { return each->CharacterMstId(); });
  // An id of 0 means that no job was released. That case and a job not among the masters go
  // straight to the bonus.
  if (releasedJob == 0 || job == jobs.end()) return showBonus();
  stepupGachaLapBonusReleaseCharacterCallback = showBonus;
  general->SetStepupGachaBonusResultJobReleaseView(*job, *Screen().popupParts);
}

void GachaDrawEnd::OnJobReleaseConfirmButtonClick() {
  Screen().gachaGeneralView->CloseStepupGachaBonusResultJobReleaseView();
  // The callback is taken out of the member before it runs, so a second tap finds none and is
  // merely logged instead of showing the bonus twice.
  const auto next = std::exchange(stepupGachaLapBonusReleaseCharacterCallback, {});
  if (next)
    next();
  else
    Log::Warning("{}", GachaDefine::InvalidStepupGachaLapBonusReleaseCharacterNoCallbackWarningText);
}

}  // namespace Varek::Controller::Gacha
