/*
 * Fills and places what lies under the boards: the draw buttons, the period and the row of related
 * buttons. During set-up a new button view is made first, then the master of the series decides
 * which buttons it shows and where it lies, and last the related buttons are switched and spread.
 * After a draw the Update methods refresh the existing button view, each testing the master first
 * so that a caller can try several without knowing the kind. They need the button view that set-up
 * has made.
 */
#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/gacha/GachaMainView.h"

// What lies below the boards: the ways to draw, the time that is left, and the ways to other pages.
namespace Varek::View::Gacha {

using Card::ShowPart;

// Starts from a clean button view, so nothing of an earlier series is left on it. The old one is
// destroyed at once, so the two don't stand under the parent together.
void GachaMainView::CreateButtonView() {
  if (gachaButtonView) gachaButtonView->GetObject().DestroyNow();
  gachaButtonView = Instantiate<GachaButtonView>(gachaButtonViewPrefab, gachaButtonViewParent.Get());
  gachaButtonView->GetObject().SetName(GachaDefine::GachaButtonViewName);
  gachaButtonView->GetObject().SetActive(true);
}

void GachaMainView::PlacePeriod(Vector2 place) {
  if (gachaPeriodView) gachaPeriodView->GetObject().GetTransform().SetAnchoredPosition(place);
}

// Chooses the buttons, their place and the period from the master of the series. The row in
// gachaModel is preferred, and the one that the series holds is used if the list lacks it.
void GachaMainView::SetUnderPickupUI(const GachaModel& gachaModel, const GachaMstContainer& container) {
  const GachaSeriesModel& series = *gachaSeriesModel;
  const auto& masters = gachaModel.gachaMstModelList;
  const auto found = std::ranges::find(masters, series.UniqueGachaDataModel()->Record().gachaMstId,
                                       [](const auto& master) { return master->gachaMstId; });
  const GachaMstModel one = found == masters.end() ? series.UniqueGachaMstModel() : *found;
  // Empty for the special kinds. For a normal series with one draw it is the same master as the
  // first.
  const GachaMstModel ten = SetGachaButtonViewUI(one, gachaModel, container);
  gachaPickupView->SetBoardText(one);

  const bool hasDetails = !series.gachaSeriesMstModel->announceUrl.empty();
  // The first condition that holds wins. A limited series with details that is no limit break lies
  // at y -310; without an announceUrl the same series lies at -285.
  gachaButtonView->GetObject().GetTransform().SetAnchoredPosition(
      series.IsSSDrawCollectionGacha()                      ? collectionFreeGachaButtonViewGroupVector
      : !hasDetails                                         ? noDetailButtonCaseButtonViewGroupVector
      : one.IsLimitBreak() || !series.IsLimitedGachaGroup() ? detailButtonCaseButtonViewGroupVector
                                                            : detailButtonCaseLimitedButtonViewGroupVector);
  // The period comes last because this return skips whatever follows when the scene has no period
  // view.
  if (!gachaPeriodView) return;
  if (GachaContext::IsLoopBanner(series.Group())) {
    gachaPeriodView->SetLoopUI(gachaModel, gachaSeriesModel);
  } else {
    gachaPeriodView->SetUI(gachaModel, one, ten, gachaSeriesModel);
  }
}

// Gives the second way to draw, or none.
GachaMstModel GachaMainView::SetGachaButtonViewUI(const GachaMstModel& one, const GachaModel& gachaModel,
                                                  const GachaMstContainer& container) {
  const auto& series = gachaSeriesModel;
  const bool isAnniversary = gachaModel.isThirdAnniversary;
  // The order settles masters that fit several kinds. A free one that is also limited gets the
  // free buttons, because IsFree is asked before the limited group.
  if (one.IsTicket()) {
    gachaButtonView->SetTicketUI(*series, container, isAnniversary);
  } else if (one.IsLimitBreak()) {
    gachaButtonView->SetLimitBreakUI(*series, isAnniversary);
  } else if (one.IsLoop()) {
    gachaButtonView->SetLoopUI(gachaModel.isRoyalUser, *series);
  } else if (one.IsRecycle()) {
    gachaButtonView->SetRecycleUI(*series, isAnniversary);
  } else if (one.IsFree() || one.IsCollection()) {
    gachaButtonView->SetFreeUI(series, isAnniversary);
  } else if (one.IsPaidCollection()) {
    gachaButtonView->SetPaidCollection(series, isAnniversary);
  } else if (one.IsLimitedGachaGroup() && !series->IsCampaignGacha()) {
    gachaButtonView->SetLimitedUI(*series, isAnniversary);
  } else {
    // A limited series of a campaign also ends here and gets the normal buttons.
    return SetNormalGachaUI(one, isAnniversary);
  }
  return {};
}

// Goes by the number of draws in the series and gives the master of the last one.
GachaMstModel GachaMainView::SetNormalGachaUI(const GachaMstModel& one, bool isAnniversary) {
  const size_t count = gachaSeriesModel->gachaDataModelList.size();
  // A single draw takes the second place on the button view, and the first stays empty.
  if (count == 1) {
    gachaButtonView->SetUI({}, one, *gachaSeriesModel, isAnniversary);
    return one;
  }
  if (count == 2) {
    // The count comes from the data list but this master from the list of masters, so both need to
    // hold the draws in the same order.
    const GachaMstModel& second = gachaSeriesModel->gachaMstModelList.back();
    gachaButtonView->SetUI(one, second, *gachaSeriesModel, isAnniversary);
    return second;
  }
  // With no draw or more than two the buttons are not filled, and the empty result tells the
  // period view that there is no second draw.
  Log::Warning(GachaDefine::InvalidButtonCountWarningText, count);
  return {};
}

// Switches the buttons on or off and then lays them out. SpreadRelatedButtons has to come last,
// because it counts those that are active.
void GachaMainView::SetGachaRelatedButtons(RelatedButtons shown) {
  const GachaSeriesModel& series = *gachaSeriesModel;
  // Skips buttons that the scene doesn't have.
  const auto place = [](const auto& button, Vector2 position) {
    if (button) button->GetObject().GetTransform().SetAnchoredPosition(position);
  };
  ShowPart(medalButton, shown.medal);
  place(medalButton, series.IsTicketGacha() ? medalExchangeButtonCenteredPosition : medalExchangeButtonPosition);
  ShowPart(shopButton, shown.shop);
  ShowPart(christmasButton, shown.campaign);
  place(christmasButton, series.IsCollectionGacha() ? christmasButtonCenteredPosition : christmasButtonDefaultPosition);
  if (christmasButton)
    christmasButton->SetLabel(series.IsCollectionGacha() ? GachaDefine::ChristmasCollectionButtonText()
                                                         : GachaDefine::ChristmasButtonText());
  ShowPart(lawButton, false);  // the list of banners has it
  ShowPart(gachaBonusDetailButton, shown.bonus);
  place(gachaBonusDetailButton,
        series.IsStepupGacha() ? stepupGachaBonusDetailPosition : normalGachaBonusDetailPosition);
  SpreadRelatedButtons();
}

// Those that are shown stand side by side, in the middle of the screen.
void GachaMainView::SpreadRelatedButtons() const {
  std::vector<Transform*> row;
  const auto add = [&](const auto& button) {
    // Asks for the button's own switch, so the row comes out right even while a parent is
    // inactive.
    if (button && button->GetObject().IsActiveSelf()) row.push_back(&button->GetObject().GetTransform());
  };
  // The order of these calls is the order on the screen, from left to right.
  add(gachaRateButton);
  add(medalButton);
  add(christmasButton);
  add(shopButton);
  add(gachaBonusDetailButton);
  // The row is centred on 0. With a distance of 180, two buttons stand at -90 and 90, three at
  // -180, 0 and 180. The signed size keeps the subtraction right for an empty row.
  float x = -relatedButtonDistance * static_cast<float>(std::ssize(row) - 1) / 2;
  for (Transform* place : row) {
    // Just x is changed; y stays as SetGachaRelatedButtons or the scene has set it.
    place->SetAnchoredPosition({x, place->AnchoredPosition().y});
    x += relatedButtonDistance;
  }
}

// Without a current step the buttons keep what they show.
void GachaMainView::ShowCurrentStep() {
  if (const auto* step = gachaSeriesModel->CurrentStepupDataModel())
    gachaButtonView->SetStepupUI(*step, *gachaSeriesModel);
}

void GachaMainView::RefreshUnderPickupStepupUI(const Ptr<GachaSeriesModel>& series, const GachaModel&) {
  // Stored first, because ShowCurrentStep reads the step from the stored series and not from an
  // argument.
  gachaSeriesModel = series;
  ShowCurrentStep();
  gachaStepupPickupView->Refresh(series->CurrentStep(), series->CurrentLap(), !series->CanDrawToday(),
                                 series->IsLapBonusStepupGacha());
}

void GachaMainView::UpdateSSGachaButtonViewUI(const GachaSeriesModel& series, const GachaMstContainer&,
                                              bool isAnniversary) {
  const auto master = series.UniqueGachaMstModel();
  // Limit break is left out here although it may belong to the limited group; it has an update of
  // its own.
  if (!master || !series.IsLimitedGachaGroup() || master.IsLimitBreak()) return;
  if (master.IsPaidCollection()) return gachaButtonView->SetPaidCollection(gachaSeriesModel, isAnniversary);
  gachaButtonView->SetLimitedUI(series, isAnniversary);
}

// Passes the shared pointer on, since SetFreeUI takes that and not a reference.
void GachaMainView::UpdateFreeGachaButtonViewUI(const Ptr<GachaSeriesModel>& series, bool isAnniversary) {
  const auto master = series->UniqueGachaMstModel();
  if (master && master.IsFree()) gachaButtonView->SetFreeUI(series, isAnniversary);
}

void GachaMainView::UpdateRecycleGachaButtonViewUI(const GachaSeriesModel& series, bool isAnniversary) {
  const auto master = series.UniqueGachaMstModel();
  if (master && master.IsRecycle()) gachaButtonView->SetRecycleUI(series, isAnniversary);
}

// The button view is asked last, so for another kind the answer is false and nothing is drawn
// anew.
bool GachaMainView::UpdateLimitBreakGachaButtonViewUI(const GachaSeriesModel& series) {
  const auto master = series.UniqueGachaMstModel();
  return master && master.IsLimitBreak() && gachaButtonView->UpdateLimitBreakGachaButtonViewUI(series);
}

// Needs gachaModel for isRoyalUser, which the loop buttons depend on.
void GachaMainView::UpdateLoopGachaButtonViewUI(const GachaModel& gachaModel, const GachaSeriesModel& series) {
  const auto master = series.UniqueGachaMstModel();
  if (master && master.IsLoop()) gachaButtonView->SetLoopUI(gachaModel.isRoyalUser, series);
}

void GachaMainView::UpdateTicketGachaButtonViewUI(const GachaSeriesModel& series) {
  const auto master = series.UniqueGachaMstModel();
  if (master && master.IsTicket()) gachaButtonView->UpdateTicketGachaButtonViewUI(series);
}

// The card is cleared from the buttons for a recycle series alone, but the warning is hidden for
// any kind.
void GachaMainView::ClearRecycleGachaButtonCardViewUI(const GachaSeriesModel& series) {
  const auto master = series.UniqueGachaMstModel();
  if (master && master.IsRecycle()) gachaButtonView->ClearRecycleCardUI();
  gachaPickupView->GachaPickupWeaponView()->ShowRecycleWarning(false);
}

// Accepts a null series and then does nothing. Paid collections are asked first and free ones
// before limited ones, so that a series of two kinds gets the more special buttons.
void GachaMainView::SetLimitedGachaButtonViewUIAfterTransition(const Ptr<GachaSeriesModel>& series) {
  const auto master = series ? series->UniqueGachaMstModel() : GachaMstModel();
  if (!master) return;
  if (series->IsPaidCollectionGacha()) {
    gachaButtonView->SetPaidCollectionUIAfterTransition();
  } else if (master.IsFree()) {  // which may be limited, too
    gachaButtonView->SetFreeUIAfterTransition();
  } else if (series->IsLimitedGachaGroup()) {
    gachaButtonView->SetLimitedUIAfterTransition();
  }
}

}  // namespace Varek::View::Gacha
