/*
 * Chooses which result panel to show and which bonuses it lists. The helpers pick the bonuses from
 * the series, by step for a step-up and by gachaMstId otherwise, and work out a bonus that
 * repeats; the panels are filled first and then activated. Rare cards go the same way through one
 * of two views. The offers to open everything depend on one shared flag, automaticModeOn, which
 * keeps both hidden while it is set.
 */
#include "game/view/gacha/result/GachaResultView.h"

#include "game/model/gacha/GachaMstContainer.h"
#include "game/model/gacha/GachaSeriesModel.h"

namespace Varek::View::Gacha {

namespace {

using namespace Model::Gacha;
using Panel = GachaOneBookResultView;

// What a series gives again and again once its other bonuses are through: a set by its name, or the one thing in it.
struct RepeatedBonus {
  // At most one of the two is filled; with neither, nothing repeats.
  std::string treasureBoxName;
  Ptr<const IGachaBonusDetailCommonMstModel> detail;
};

// Three details give the bonus's name and no detail, one detail gives just that detail, and an
// empty list gives neither.
RepeatedBonus ContentOf(const IGachaBonusCommonMstModel& bonus, const GachaSeriesModel& series,
                        const GachaMstContainer& masters) {
  const auto details = series.GetGachaBonusDetailCommonMstModelList(bonus.BonusMstId(), masters);
  if (details.size() > 1) return {bonus.Name(), {}};
  return {{}, details.empty() ? nullptr : details[0]};
}

// The other draws of the series bring none.
RepeatedBonus CheckCountBonusRepeatLimit(const GachaSeriesModel& series, int gachaMstId,
                                         const GachaMstContainer& masters) {
  if (gachaMstId != series.BonusCountTargetGachaMstId() || !series.IsCountBonusRepeatLimitReached()) return {};
  // Only the first current bonus counts, and the empty list is caught before it is indexed.
  const auto current = series.GachaBonusCurrentCommonMstModelList();
  return current.empty() ? RepeatedBonus{} : ContentOf(*current[0], series, masters);
}

RepeatedBonus CheckStepupLapBonusRepeatLimit(const GachaSeriesModel& series, const GachaMstContainer& masters) {
  // Reaching the limit is not enough: there must also be a bonus to repeat, because ContentOf
  // reads from it.
  if (!series.IsStepupLapBonusRepeatLimitReached() || !series.LimitRepeatStepupLapBonus()) return {};
  return ContentOf(series.LimitRepeatStepupLapBonus(), series, masters);
}

// The lookup brings the bonuses of all steps of the series, so the others are removed from the
// local list: for step 3, only those with step 3 remain.
Panel::StepupBonuses StepBonuses(const GachaSeriesModel& series, const GachaMstContainer& masters, int step) {
  auto bonuses = masters.GachaStepupBonusMstModelList().FindAll(series.GachaSeriesMstId());
  std::erase_if(bonuses, [step](const GachaStepupBonusMstModel& bonus) { return bonus->step != step; });
  return bonuses;
}

// Wraps each bonus as the common detail type that the panel takes, which also lets a repeated
// bonus join the same list.
Panel::Bonuses DrawBonuses(const GachaSeriesModel& series, int gachaMstId) {
  Panel::Bonuses bonuses;
  for (const auto& bonus : series.GachaBonusMstModelList())
    if (bonus->gachaMstId == gachaMstId) bonuses.push_back(MakePtr<const GachaBonusMstModel>(bonus));
  return bonuses;
}

void Show(const auto& view, bool isShown) { view->GetObject().SetActive(isShown); }

}  // namespace

void GachaResultView::OnCreate() {
  // The two panels for all books need their own events. The one for a single book is left with the
  // button's default.
  gachaAllBooksResultView->OnConfirm(&IGachaEventHandler::OnGachaAllBooksResultConfirmClick);
  gachaRecycleAllBooksResultView->OnConfirm(&IGachaEventHandler::OnRecycleGachaAllBooksResultConfirmClick);
}

// Done at the start and not in OnCreate, because isTutorial is set after the view has been
// created.
void GachaResultView::OnStart() { gachaAllBooksResultView->ShowRerollButton(isTutorial); }

void GachaResultView::ShowOneBookResult(int gachaMstId, const CardMstModel& cardMstModel,
                                        const GachaMstContainer& gachaMstContainer, int step,
                                        const GachaSeriesModel& gachaSeriesModel) {
  // A repeated bonus is not mentioned under a single book, hence the empty name and detail;
  // ShowAllBooksResult adds it.
  if (gachaSeriesModel.IsStepupGacha())
    gachaOneBookResultView->SetStepupUI(StepBonuses(gachaSeriesModel, gachaMstContainer, step), {}, {}, true);
  else
    gachaOneBookResultView->SetUI(DrawBonuses(gachaSeriesModel, gachaMstId), {}, true);
  gachaOneBookResultView->SetOneBookResultUI(cardMstModel->name);
  Show(gachaOneBookResultView, true);
}

// The campaign picture is the last choice: it needs a series that is no step-up and has no bonuses
// for any of its draws. Whichever case applies, even none, the panel comes up with its OK button.
void GachaResultView::ShowAllBooksResult(int gachaMstId, const GachaMstContainer& gachaMstContainer, int step,
                                         const GachaSeriesModel& gachaSeriesModel) {
  auto& panel = *gachaAllBooksResultView;
  if (gachaSeriesModel.IsStepupGacha()) {
    const auto bonuses = StepBonuses(gachaSeriesModel, gachaMstContainer, step);
    const auto [treasureBoxName, detail] = CheckStepupLapBonusRepeatLimit(gachaSeriesModel, gachaMstContainer);
    // The repeated lap bonus is shown only along with bonuses of the step itself. Its detail goes
    // separately, since this list holds step-up bonuses and not common details.
    if (!bonuses.empty()) panel.SetStepupUIWithBorder(bonuses, treasureBoxName, detail);
  } else if (!gachaSeriesModel.GachaBonusMstModelList().empty()) {
    auto bonuses = DrawBonuses(gachaSeriesModel, gachaMstId);
    const auto [treasureBoxName, detail] = CheckCountBonusRepeatLimit(gachaSeriesModel, gachaMstId, gachaMstContainer);
    // A single repeated thing becomes one more line of the list, while a set is passed by its
    // name. Only one of them can be present.
    if (detail) bonuses.push_back(detail);
    panel.SetUIWithBorder(bonuses, treasureBoxName);
  } else if (gachaSeriesModel.IsCampaignGachaPopupShow()) {
    panel.SetCampaignUI();
  }
  panel.EnableOkButton();
  Show(gachaAllBooksResultView, true);
}

void GachaResultView::ShowRecycleAllBooksResult(int gachaMstId, const GachaMstContainer&,
                                                const GachaSeriesModel& gachaSeriesModel) {
  // No repeated bonus is worked out for recycling, so the name stays empty.
  gachaRecycleAllBooksResultView->SetUIWithBorder(DrawBonuses(gachaSeriesModel, gachaMstId), {});
  UpdateRecycleAllBooksResult();
}

// Ends ShowRecycleAllBooksResult, and called alone it brings the panel up without adding bonuses.
void GachaResultView::UpdateRecycleAllBooksResult() {
  gachaRecycleAllBooksResultView->EnableOkButton();
  Show(gachaRecycleAllBooksResultView, true);
}

void GachaResultView::HideRecycleAllBooksResult() {
  // Leaving automatic mode lets the offers to open all books appear again.
  automaticModeOn = false;
  gachaRecycleAllBooksResultView->DisableOkButton();
  // The panel itself stays on; only its button is taken away.
  Show(gachaRecycleAllBooksResultView, true);
}

void GachaResultView::ShowSRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite,
                                          const GachaDetailLogRecord& record) {
  ShowRareCardResult(card, cardSprite, record, *gachaResultSRareCardGetView);
}
void GachaResultView::ShowSSRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite,
                                           const GachaDetailLogRecord& record) {
  ShowRareCardResult(card, cardSprite, record, *gachaResultSSRareCardGetView);
}
void GachaResultView::ShowRareCardResult(const CardMstModel& card, const SpritePtr& cardSprite,
                                         const GachaDetailLogRecord& record, GachaResultRareCardGetView& view) {
  // Filled before it is activated, because the view picks its sound from the stored card as it is
  // enabled.
  view.SetUI(card, cardSprite, record);
  view.GetObject().SetActive(true);
}
// Switches off both views, so the caller need not know which one was up.
void GachaResultView::HideRareCardResult() {
  Show(gachaResultSRareCardGetView, false);
  Show(gachaResultSSRareCardGetView, false);
}

void GachaResultView::ShowJobReleaseResult(const CardMstModel& card, CharacterModelPtr job,
                                           const GachaDetailLogRecord& record) {
  gachaResultJobReleaseView->ShowJobReleaseResult(card, std::move(job), record);
}
void GachaResultView::HideJobReleaseResult() { Show(gachaResultJobReleaseView, false); }

// A request to show the offer has no effect in automatic mode: with enable true and the flag set,
// the button is still hidden.
void GachaResultView::EnableOpenAllButton(bool enable) { Show(openAllView, enable && !automaticModeOn); }
void GachaResultView::EnableRecycleOpenAllButton(bool enable) { Show(recycleOpenAllView, enable && !automaticModeOn); }
void GachaResultView::OpenAll() {
  // From here on the offers stay hidden, for recycling too, until SetAutomaticModeOn(false) or
  // HideRecycleAllBooksResult clears the flag.
  automaticModeOn = true;
  EnableOpenAllButton(false);
}
void GachaResultView::RecycleOpenAll() {
  // Sets the same flag as OpenAll but takes away only the recycling offer at once; the other is
  // hidden when it is next updated.
  automaticModeOn = true;
  EnableRecycleOpenAllButton(false);
}

}  // namespace Varek::View::Gacha
