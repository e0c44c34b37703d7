/*
 * Shows the pickups of one series as pages on the normal board or the board of steps. Set-up
 * stores the series and fills the first page, and flicks and timers later ask for another index.
 * On the normal board a card page goes through SetPickupUI, which finds card and job, records the
 * current kind and ids, and lets FillPage fill the matching page. The board of steps goes through
 * CheckStepupPickupUI, which records the same fields. Page turns read the stored series unchecked,
 * so one of the set-up methods has to run first.
 */
#include "game/view/gacha/GachaMainView.h"

#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/view/card/CardTileParts.h"

// The pages of the boards. What lies below them stands in GachaMainViewBelow.cpp.
namespace Varek::View::Gacha {

using Card::ShowPart;

namespace {

// Looks up by cardUniqueId, while the other lookups here go by cardMstId or objectId. A card
// without a story of step 1 gives an empty model.
CardStoryMstModel FirstStoryOf(const CardMstModel& card, const GachaMstContainer& container) {
  for (const auto& story : container.CardStoryMstModelList().FindAll(card->cardUniqueId))
    if (story->step == 1) return story;
  return {};
}

// What the card brings, or 0.
int JobMstIdOf(const CardMstModel& card, const GachaMstContainer& container) {
  // OrBlank stands in for a card without a reward row, so the field can be read without a check.
  return container.GachaSpecialRewardMstModelList().Find(card->cardMstId).OrBlank().firstObjectId;
}

// Null means that no job is to be shown. It comes back for id 0 and for an id that the character
// list lacks, and TypeOf then makes a plain weapon page of the card.
Ptr<CharacterModel> JobOf(int characterMstId, const GachaMstContainer& container) {
  const auto& jobs = container.CharacterModelList();
  const auto job = std::ranges::find(jobs, characterMstId, [](const auto& job) { return job->CharacterMstId(); });
  return characterMstId != 0 && job != jobs.end() ? *job : nullptr;
}

}  // namespace

// Gives the buttons the way back to this page. The period view is optional, so the christmas
// button may be handed an empty reference.
void GachaMainView::OnCreate() {
  if (const auto button = gachaPickupView->DetailButton()) button->gachaMainView = this;
  if (gachaStepupPickupView) gachaStepupPickupView->DetailButton()->gachaMainView = this;
  if (christmasButton) christmasButton->gachaPeriodView = gachaPeriodView;
}

// Common start of Initialize and InitializeRecycle. InitializeStepup doesn't use it, so pickups
// isn't refilled for a series of steps.
void GachaMainView::BeginSetup(const Ptr<GachaSeriesModel>& series, const GachaModel& gachaModel,
                               const GachaMstContainer& container) {
  // Has to be set before PickupsThatExist, which walks the list of the stored series.
  gachaSeriesModel = series;
  pickups = PickupsThatExist(gachaModel, container);
  // Together with the None below, this tells the first SetPickupUI that there is no earlier page
  // to come from.
  isFirstPickupAppear = true;
  currentGachaPickupType = GachaPickupType::None;
  gachaPickupView->AllViewReset();
  // Stands until SetPickupUI knows the kind of the first card and sets the background again.
  gachaPickupView->InitBackground(GachaPickupType::Weapon);
}

// Switches both boards in one step, so that one is turned off as the other comes up. Initialize
// and InitializeRecycle may hide the normal board again afterwards when there are no pickups.
void GachaMainView::ShowBoard(bool isStepup) {
  ShowPart(gachaStepupPickupView, isStepup);
  ShowPart(gachaPickupView, !isStepup);
}

// Gives the kind of the first page. A limit-break series starts with its chosen card, a collection
// with its words, and the others with pickup 0. In the tutorial the whole lower part is skipped,
// so no button view is made here, and a limit-break series is treated like the rest.
GachaMainView::GachaPickupType GachaMainView::Initialize(const Ptr<GachaSeriesModel>& series,
                                                         const GachaModel& gachaModel,
                                                         const GachaMstContainer& container, bool isTutorial) {
  BeginSetup(series, gachaModel, container);
  if (!isTutorial) {
    // Comes before SetUnderPickupUI, which writes into the new button view and moves it.
    CreateButtonView();
    SetUnderPickupUI(gachaModel, container);
    PlacePeriod(timeAndRateViewGroupVector);
    // Clears a warning left from an earlier series. UpdateRecycleWarning decides anew once a card
    // page is filled, but the pages without a card don't reach it.
    gachaPickupView->GachaPickupWeaponView()->ShowRecycleWarning(false);
    const bool isCampaign = series->IsCampaignGachaPopupShow();
    // The campaign button takes the place of the medal button: with isCampaign true the medal
    // stays hidden, whatever its own flag says.
    SetGachaRelatedButtons({.medal = !isCampaign && series->gachaSeriesDataRecord.isShowMedalButton,
                            .bonus = series->IsBonusGacha(),
                            .shop = !series->IsTicketGacha() && !series->IsCollectionGacha(),
                            .campaign = isCampaign});
  }
  ShowBoard(false);
  // The pages are counted by the chosen cards here, not by pickups, because SetLimitBreakPickupUI
  // takes its index into that list.
  if (!isTutorial && series->IsLimitBreakGacha()) {
    gachaPickupView->InitLimitBreak(series->LimitBreakGachaCardMstModelListCount());
    return SetLimitBreakPickupUI(0, gachaModel, container);
  }
  const int count = static_cast<int>(pickups.size());
  if (!HasWordsFirst()) {
    gachaPickupView->Init(count, 0);
    ShowPart(gachaPickupView, count > 0);  // without any the hall is to be seen
    return SetPickupUI(GetNormalPickupMstModel(0), container);
  }
  // The count is that of the pickups alone. The words stand at index 0 in front of them, which
  // SetNextPickupUI allows for.
  gachaPickupView->InitCollection(count);
  return SetCollectionPickupUI(gachaModel);
}

// Decides whether indices are shifted by one. Initialize and SetNextPickupUI both ask here, so
// that they agree on what index 0 shows.
bool GachaMainView::HasWordsFirst() const {
  return !gachaSeriesModel->IsTutorialGacha() &&
         (gachaSeriesModel->IsCollectionGacha() || gachaSeriesModel->IsPaidCollectionGacha());
}

// Like Initialize, but without the branches for tutorial, limit break and words. An empty list
// hides the normal board and gives None.
GachaMainView::GachaPickupType GachaMainView::InitializeRecycle(const Ptr<GachaSeriesModel>& series,
                                                                const GachaModel& gachaModel,
                                                                const GachaMstContainer& container) {
  CreateButtonView();
  BeginSetup(series, gachaModel, container);
  gachaPickupView->Init(static_cast<int>(pickups.size()), 0);
  ShowBoard(false);
  ShowPart(gachaPickupView, !pickups.empty());
  SetUnderPickupUI(gachaModel, container);
  // Overrides the place that SetUnderPickupUI has just chosen by the kind of series, so it must
  // come after that call.
  gachaButtonView->GetObject().GetTransform().SetAnchoredPosition(detailButtonCaseButtonViewGroupVector);
  PlacePeriod(timeAndRateViewGroupVector);
  // The members that are not named, bonus and campaign, become false.
  SetGachaRelatedButtons({.medal = series->gachaSeriesDataRecord.isShowMedalButton, .shop = true});
  return SetPickupUI(GetNormalPickupMstModel(0), container);
}

// Swaps in the series and goes back to the page without a chosen card. The list of pickups and the
// ids of the last card stay as they were.
GachaMainView::GachaPickupType GachaMainView::ResetLimitBreakPickupView(const Ptr<GachaSeriesModel>& series) {
  gachaSeriesModel = series;
  gachaPickupView->InitLimitBreak(0);
  return ShowUnsetLimitBreakPage();
}

// Stops the automatic page turns and takes away swiping on both boards.
void GachaMainView::SetUnsetLimitBreakGachaBoard() {
  StopAllPickupTimer();
  SetAllSwipeSurface(false);
}

// A flick to the left goes back to the previous index, and one to the right goes on to the next.
GachaMainView::GachaPickupType GachaMainView::RefreshPickup(bool isLeftFlick, const GachaModel& gachaModel,
                                                            const GachaMstContainer& container) {
  const int index = isLeftFlick ? gachaPickupView->GetPreviousPickupIndex() : gachaPickupView->GetNextPickupIndex();
  gachaPickupView->GachaPickupTransitionIconsView()->SetUI(isLeftFlick);
  return SetNextPickupUI(index, gachaModel, container);
}

// Fills the page at the present index anew, so that the card, the detail button and the recycle
// warning follow the present state of the series.
GachaMainView::GachaPickupType GachaMainView::ReloadCurrentPickup(const GachaModel& gachaModel,
                                                                  const GachaMstContainer& container) {
  return SetNextPickupUI(gachaPickupView->CurrentPickupIndex(), gachaModel, container);
}

// Turns a page index into what is shown there. The index means a chosen card for limit break, and
// a pickup, shifted by one after a page of words, for the rest.
GachaMainView::GachaPickupType GachaMainView::SetNextPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                                              const GachaMstContainer& container) {
  // Switched on before the page is chosen, because SetPickupUI switches it off again when there is
  // no card.
  gachaPickupView->SetDetailButton(true);
  if (gachaSeriesModel->IsLimitBreakGacha()) return SetLimitBreakPickupUI(pickupIndex, gachaModel, container);
  if (!HasWordsFirst()) return SetPickupUI(GetNormalPickupMstModel(pickupIndex), container);
  if (pickupIndex == 0) return SetCollectionPickupUI(gachaModel);
  // With words first and three pickups, index 1 shows pickups[0] and index 3 shows pickups[2].
  return SetPickupUI(GetNormalPickupMstModel(pickupIndex - 1), container);
}

// Gives an empty model for an unknown id, which callers test before they read a field.
GachaPickupMstModel GachaMainView::GetPickupMstModel(int gachaPickupMstId, const GachaModel& gachaModel) {
  const auto& all = gachaModel.gachaPickupMstModelList;
  const auto found = std::ranges::find(all, gachaPickupMstId, [](const auto& row) { return row->gachaPickupMstId; });
  return found == all.end() ? GachaPickupMstModel() : *found;
}

// Keeps the order of the series and closes the gaps, so that page count and index fit together. If
// the series lists 11, 12 and 13 and the card of 12 is missing, there are two pages and index 1
// shows 13.
GachaMainView::Pickups GachaMainView::PickupsThatExist(const GachaModel& gachaModel,
                                                       const GachaMstContainer& container) const {
  Pickups found;
  for (const auto& entry : gachaSeriesModel->gachaPickupMstModelList) {
    const auto pickup = GetPickupMstModel(entry.gachaPickupMstId, gachaModel);
    // The pickup is tested first because the second half reads its objectId.
    if (pickup && container.CardMstModelList().Find(pickup->objectId)) {
      found.push_back(pickup);
    } else {
      Log::Warning(GachaDefine::InvalidPickupMstIdWarningText, entry.gachaPickupMstId,
                   gachaSeriesModel->GachaSeriesMstId());
    }
  }
  return found;
}

// An index past the end gives an empty model, as index 0 does for an empty list, and SetPickupUI
// turns that into None. The index must not be negative.
GachaPickupMstModel GachaMainView::GetNormalPickupMstModel(int pickupIndex) const {
  return pickupIndex < static_cast<int>(pickups.size()) ? pickups[pickupIndex] : GachaPickupMstModel();
}

// Fills one card page and records what it shows. The order matters: the background change needs
// the old kind, while UpdateRecycleWarning and FillPage read the new one.
GachaMainView::GachaPickupType GachaMainView::SetPickupUI(const GachaPickupMstModel& pickup,
                                                          const GachaMstContainer& container) {
  gachaPickupView->AllViewReset();
  const CardMstModel card = pickup ? container.CardMstModelList().Find(pickup->objectId) : CardMstModel();
  // Without a card the board stays empty. The ids and the kind of the last card are kept.
  if (!card) {
    gachaPickupView->SetDetailButton(false);
    return GachaPickupType::None;
  }
  const auto job = JobOf(JobMstIdOf(card, container), container);
  const auto type = TypeOf(pickup->objectType, job != nullptr);
  // Has to run while currentGachaPickupType still holds the kind of the page before.
  gachaPickupView->SwitchBackground(currentGachaPickupType, type);
  currentCardMstId = card->cardMstId;
  // TypeOf gives SpecialWeapon just when a job was found, so the pointer is not null here.
  currentJobMstId = type == GachaPickupType::SpecialWeapon ? job->CharacterMstId() : 0;
  currentGachaPickupType = type;
  UpdateRecycleWarning(card, container);
  if (isFirstPickupAppear) gachaPickupView->InitBackground(type);
  FillPage(*pickup, card, job, container);
  // Cleared after FillPage, which passes the flag on to the special weapon page.
  isFirstPickupAppear = false;
  return type;
}

// A job matters for weapons alone; a nightmare that brings one stays a nightmare. Other values
// give None, which FillPage logs.
GachaMainView::GachaPickupType GachaMainView::TypeOf(int objectType, bool bringsJob) {
  switch (static_cast<GachaContext::GachaPickupObjectType>(objectType)) {
    case GachaContext::GachaPickupObjectType::Weapon:
      return bringsJob ? GachaPickupType::SpecialWeapon : GachaPickupType::Weapon;
    case GachaContext::GachaPickupObjectType::Nightmare: return GachaPickupType::Nightmare;
  }
  return GachaPickupType::None;
}

// Picks the page by currentGachaPickupType, so SetPickupUI must have set that first. The offset
// goes to the nightmare and special weapon pages, while the plain weapon page gets the first story
// instead.
void GachaMainView::FillPage(const GachaPickupMstModel::RecordClass& pickup, const CardMstModel& card,
                             const Ptr<CharacterModel>& job, const GachaMstContainer& container) {
  const auto cardModel = CardModelRepository::GetCardModel(card->cardMstId);
  const std::string skillName = cardModel->GetPickupSkillName(pickup.pickupSkillType);
  const SpritePtr skillIcon = cardModel->GetPickupSkillImage(pickup.pickupSkillType);
  const Vector2 offset(pickup.positionX, pickup.positionY);
  // Fills a page and then makes it the one on the board. The data must stand in the order that the
  // SetUI of that page takes.
  const auto fill = [&](const auto& page, const auto&... data) {
    page->SetUI(data...);
    gachaPickupView->SetPage(page->GetObject());
  };
  switch (currentGachaPickupType) {
    case GachaPickupType::Nightmare:
      return fill(gachaPickupView->GachaPickupNightmareView(), card, skillName, skillIcon, offset);
    case GachaPickupType::SpecialWeapon:
      return fill(gachaPickupView->GachaPickupSpecialWeaponView(), job, card, skillName, skillIcon, isFirstPickupAppear,
                  offset);
    case GachaPickupType::Weapon:
      return fill(gachaPickupView->GachaPickupWeaponView(), card, FirstStoryOf(card, container), skillName, skillIcon);
    default: Log::Warning(GachaDefine::InvalidPickupTypeWarningText, pickup.objectType);
  }
}

// The weapon that is given away and the one on the page are of one kind.
void GachaMainView::UpdateRecycleWarning(const CardMstModel& card, const GachaMstContainer& container) {
  // The id is read when a card has been set for recycling. Otherwise the empty model makes the
  // test below false and hides the warning.
  const auto chosen = gachaSeriesModel->IsRecycleGachaCardDataModelSet()
                          ? container.CardMstModelList().Find(gachaSeriesModel->RecycleGachaCardDataMstId())
                          : CardMstModel();
  gachaPickupView->GachaPickupWeaponView()->ShowRecycleWarning(
      currentGachaPickupType == GachaPickupType::Weapon && chosen && chosen->cardDetailType == card->cardDetailType);
}

// Gets from the chosen card back to its pickup row, because the skill type and the object type
// stand there. An index without a chosen card leads to the unset page.
GachaMainView::GachaPickupType GachaMainView::SetLimitBreakPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                                                    const GachaMstContainer& container) {
  const auto chosen = gachaSeriesModel->GetLimitBreakGachaCardMstModelElement(pickupIndex);
  if (!chosen) return ShowUnsetLimitBreakPage();
  for (const auto& pickup : gachaModel.gachaPickupMstModelList)
    if (pickup->gachaSeriesMstId == gachaSeriesModel->GachaSeriesMstId() && pickup->objectId == chosen->cardMstId)
      return SetPickupUI(pickup, container);
  // A chosen card without a row in this series gives an empty board without a detail button.
  return SetPickupUI({}, container);
}

// LimitBreak is returned but not stored, so currentGachaPickupType goes on naming the last card
// page.
GachaMainView::GachaPickupType GachaMainView::ShowUnsetLimitBreakPage() {
  gachaPickupView->AllViewReset();
  gachaPickupView->InitUnsetLimitBreakPickupView(*gachaSeriesModel);
  return GachaPickupType::LimitBreak;
}

// Collection, too, is returned without being stored in currentGachaPickupType.
GachaMainView::GachaPickupType GachaMainView::SetCollectionPickupUI(const GachaModel& gachaModel) {
  gachaPickupView->AllViewReset();
  gachaPickupView->SetCollectionPickupUI(gachaModel, gachaSeriesModel->GachaSeriesMstId(),
                                         gachaSeriesModel->IsPaidCollectionGacha());
  return GachaPickupType::Collection;
}

// Goes by the last card page that was recorded. For None nothing happens.
void GachaMainView::FadeoutCurrentPickup() {
  switch (currentGachaPickupType) {
    case GachaPickupType::Weapon: return gachaPickupView->GachaPickupWeaponView()->FadeoutCurrentPickup();
    case GachaPickupType::SpecialWeapon: return gachaPickupView->GachaPickupSpecialWeaponView()->FadeoutCurrentPickup();
    case GachaPickupType::Nightmare: return gachaPickupView->GachaPickupNightmareView()->FadeoutCurrentPickup();
    default: return;
  }
}

// Sets up the board of steps, which has to be wired in the scene. Button view and series come
// first, since ShowCurrentStep uses both.
void GachaMainView::InitializeStepup(const Ptr<GachaSeriesModel>& series, const GachaModel& gachaModel,
                                     const GachaMstContainer& container) {
  CreateButtonView();
  gachaSeriesModel = series;
  isFirstPickupAppear = true;
  ShowBoard(true);
  ShowCurrentStep();
  gachaPeriodView->SetUI(gachaModel, series->UniqueGachaMstModel(), {}, series);

  const auto first = CheckStepupPickupUI(0, gachaModel, container);
  gachaStepupPickupView->ResetIconView();
  gachaStepupPickupView->Init(series, first.weapon, first.job, first.nightmare, first.offset);
  // Replaces the kind that CheckStepupPickupUI recorded by the one that follows from what the
  // board was really given.
  currentGachaPickupType = GachaStepupPickupView::GetGachaPickupType(first.weapon, first.job, first.nightmare);

  SetGachaRelatedButtons({.medal = true, .bonus = series->IsBonusGacha(), .shop = true});
  PlacePeriod(stepupTimeAndRateViewGroupVector);
  gachaButtonView->GetObject().GetTransform().SetAnchoredPosition(stepupGachaButtonViewGroupVector);
}

// At most one of the three is there. Whatever the masters lack leaves an empty place on the board.
GachaMainView::StepupPickup GachaMainView::CheckStepupPickupUI(int pickupIndex, const GachaModel& gachaModel,
                                                               const GachaMstContainer& container) {
  // Indexes the series' own list, without leaving out faulty entries as PickupsThatExist does, so
  // a faulty entry keeps its page and is logged when it is reached.
  const int seriesMstId = gachaSeriesModel->GachaSeriesMstId();
  const auto& entries = gachaSeriesModel->gachaPickupMstModelList;
  const int pickupMstId = pickupIndex < static_cast<int>(entries.size()) ? entries[pickupIndex].gachaPickupMstId : 0;
  const auto pickup = GetPickupMstModel(pickupMstId, gachaModel);
  if (!pickup) {
    Log::Warning(GachaDefine::InvalidPickupMstIdWarningText, pickupMstId, seriesMstId);
    return {};
  }

  // The card may be missing. OrBlank lets the type be read all the same, and the warning further
  // down reports the objectId.
  const CardMstModel card = container.CardMstModelList().Find(pickup->objectId);
  const auto type = static_cast<CardType>(card.OrBlank().cardType);
  const Vector2 offset(pickup->positionX, pickup->positionY);
  // Keeps kind, card and job in step with each other. It reads the card, so it is for branches
  // that have one.
  const auto remember = [&](GachaPickupType shown, int jobMstId) {
    currentGachaPickupType = shown;
    currentCardMstId = card->cardMstId;
    currentJobMstId = jobMstId;
  };
  // Tested before the job, so an art card is shown as a nightmare even if it has a reward row.
  if (type == CardType::Art) {
    remember(GachaPickupType::Nightmare, 0);
    return {.nightmare = card, .offset = offset};
  }
  // For a card that brings a job the board gets the job alone, and weapon stays empty. The ids are
  // recorded before the character is looked up, so they are set even if that fails.
  if (const int jobMstId = card ? JobMstIdOf(card, container) : 0) {
    remember(GachaPickupType::SpecialWeapon, jobMstId);
    const auto job = JobOf(jobMstId, container);
    if (job) return {.job = job, .offset = offset};
    Log::Warning(GachaDefine::InvalidCharacterMstIdWarningText, jobMstId, seriesMstId);
    return {};
  }
  if (type != CardType::Weapon) {
    Log::Warning(GachaDefine::InvalidCardMstIdWarningText, pickup->objectId, seriesMstId);
    return {};
  }
  remember(GachaPickupType::Weapon, 0);
  return {.weapon = card, .offset = offset};
}

void GachaMainView::RefreshStepupPickup(bool isLeftFlick, const GachaModel& gachaModel,
                                        const GachaMstContainer& container) {
  ShowStepupPickup(
      isLeftFlick ? gachaStepupPickupView->GetPreviousPickupIndex() : gachaStepupPickupView->GetNextPickupIndex(),
      gachaModel, container);
  gachaStepupPickupView->StepupPickupTransitionIconsView()->SetUI(isLeftFlick);
}

void GachaMainView::RefreshCurrentStepupPickup(const GachaModel& gachaModel, const GachaMstContainer& container) {
  ShowStepupPickup(gachaStepupPickupView->CurrentPickupIndex(), gachaModel, container);
}

// CheckStepupPickupUI has already changed the current card and kind by the time the task starts.
void GachaMainView::ShowStepupPickup(int pickupIndex, const GachaModel& gachaModel,
                                     const GachaMstContainer& container) {
  const auto next = CheckStepupPickupUI(pickupIndex, gachaModel, container);
  StartTask(gachaStepupPickupView->RefreshPickup(next.weapon, next.job, next.nightmare, next.offset));
}

// Each board has its own timer and callback. Without a board of steps the second callback is
// dropped.
void GachaMainView::InitializeAllTimer(std::function<void()> flick, std::function<void()> stepupFlick) {
  gachaPickupView->GachaPickupTimerManager()->Initialize(std::move(flick));
  if (gachaStepupPickupView) gachaStepupPickupView->PickupTimerManager()->Initialize(std::move(stepupFlick));
}

void GachaMainView::ResetAllPickupTimer() {
  gachaPickupView->GachaPickupTimerManager()->ResetTimer();
  if (gachaStepupPickupView) gachaStepupPickupView->PickupTimerManager()->ResetTimer();
}

void GachaMainView::StopAllPickupTimer() {
  gachaPickupView->GachaPickupTimerManager()->StopTimer();
  if (gachaStepupPickupView) gachaStepupPickupView->PickupTimerManager()->StopTimer();
}

// Pass false for a single page, since there is nothing to swipe to.
void GachaMainView::SetAllSwipeSurface(bool hasMoreThanOnePickupData) {
  ShowPart(gachaPickupView->BoardSwipeSurfaceManager(), hasMoreThanOnePickupData);
  if (gachaStepupPickupView) ShowPart(gachaStepupPickupView->BoardSwipeSurfaceManager(), hasMoreThanOnePickupData);
}

// The button view is tested because the tutorial makes none.
void GachaMainView::DisableButtonAndRarityEffect() {
  DisableRarityEffect();
  if (gachaButtonView) gachaButtonView->SetDisable();
}

// The normal board is told even while hidden, the board of steps just while it is shown.
void GachaMainView::DisableRarityEffect() {
  gachaPickupView->DisableRarityEffect();
  if (Card::IsPartShown(gachaStepupPickupView)) gachaStepupPickupView->DisableWeaponPickup();
}

// Unlike DisableRarityEffect, this reaches the board of steps even while it is hidden.
void GachaMainView::DisableSpine() {
  gachaPickupView->DisableSpine();
  if (gachaStepupPickupView) gachaStepupPickupView->DisableAllPickups();
}

void GachaMainView::FadeoutSpine() {
  if (Card::IsPartShown(gachaPickupView)) gachaPickupView->FadeoutSpine();
}

// Asks for both fades without looking at which pickup is on the board.
void GachaMainView::FadeoutStepupSpine() {
  if (!Card::IsPartShown(gachaStepupPickupView)) return;
  gachaStepupPickupView->FadeoutJobSpine();
  gachaStepupPickupView->FadeoutNightmareSpine();
}

}  // namespace Varek::View::Gacha
