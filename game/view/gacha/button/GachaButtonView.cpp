/*
 * Shows the one kind of draw button that a series needs, and works out the words for its rate
 * label. Each set-up first hides all ten buttons, then switches on its own and hands it the models
 * and texts; only the plain set-up can show two at once. The rate words come from a fixed order of
 * tests that ends in a category, which is the index into a table of texts. The set-ups read the
 * series' single draw model without a check, so the series must have one. The page then calls the
 * after-transition methods when it has arrived, and SetDisable before it leaves.
 */
#include "game/view/gacha/button/GachaButtonView.h"

#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/view/gacha/step_up/GachaStepSelector.h"

namespace Varek::View::Gacha {

using RateCategory = GachaContext::RateCategory;

// A minRarityCount of 11 stands for a draw in which every card is sure to have the minimum rarity.
static constexpr int allCardsCount = 11;

// A draw of five needs both numbers to match: five sure cards out of five are all sure, but five
// out of eleven are not.
static bool AreAllSure(const GachaMstModel& master) {
  constexpr int five = static_cast<int>(GachaContext::GachaRepeatCount::Five);
  return master->minRarityCount == allCardsCount || (master->minRarityCount == five && master->repeatCount == five);
}

// The first test that matches decides and nothing falls through to a later one: a draw with the
// special cost and a count of 3 has no category, whatever its minimum rarity. The master must not
// be empty.
static std::optional<RateCategory> RateCategoryOf(const GachaSeriesModel& series, const GachaMstModel& master,
                                                  const Ptr<GachaDataModel>& data) {
  constexpr int specialCost = 18;
  const int count = master->minRarityCount;
  // Any count other than 1 or 2 has no wording of its own and so gives no category.
  const auto oneOrTwo = [&](RateCategory one, RateCategory two) {
    return count == 1 ? std::optional(one) : count == 2 ? std::optional(two) : std::nullopt;
  };
  // Only callers that pass the data model can get these texts. Ticket, recycle and limit break do;
  // the others leave the data out and go straight on to the next test.
  if (data && data->Record().minCost == specialCost)
    return oneOrTwo(RateCategory::SSRarity18CostOneCard, RateCategory::SSRarity18CostTwoCards);
  // A daily free draw gets its text whatever its minimum rarity and count are, so this has to
  // stand before the switch.
  if (master.IsDailyFree())
    return series.IsCollectionGacha() ? RateCategory::DailyFreeCollectionGacha : RateCategory::DailyFreeGacha;
  switch (static_cast<CardRarity>(master->minRarity)) {
    case CardRarity::SS: return oneOrTwo(RateCategory::SSRarityOneCard, RateCategory::SSRarityTwoCards);
    case CardRarity::S:
      // Without this a count of 11, or five of five, would reach oneOrTwo and end with no text.
      if (AreAllSure(master)) return RateCategory::SRarityTenCards;
      return oneOrTwo(RateCategory::SRarityOneCard, RateCategory::SRarityTwoCards);
    default: return std::nullopt;
  }
}

std::string GachaButtonView::GetRateText(const GachaSeriesModel& series, const GachaMstModel& master,
                                         const Ptr<GachaDataModel>& data) {
  // The category's number is used as the index without a check, so a new category needs its text
  // at the same place in this table.
  constexpr TextKey texts[] = {{232},   {234},   {231},   {233}, {22477}, {22480},
                               {22481}, {22476}, {22475}, {231}, {22476}};  // by RateCategory
  if (const auto category = RateCategoryOf(series, master, data)) return texts[static_cast<int>(*category)]();
  // Either number can be why no category was found, so both are logged. The empty text that
  // follows makes GachaRateLabel hide itself.
  Log::Warning(GachaDefine::GachaButtonViewMinRarityCountErrorWarningText, master->minRarityCount);
  Log::Warning(GachaDefine::GachaButtonViewMinRarityErrorWarningText, master->minRarity);
  return "";
}

// A new kind of button has to join this list, or it stays visible beside the one that a later
// set-up shows.
void GachaButtonView::ResetAllViews() {
  for (const Ref<GachaOneTimeButtonView>& view : std::initializer_list<Ref<GachaOneTimeButtonView>>{
           gachaOneTimeButtonView.Get(), gachaTenTimesButtonView.Get(), gachaLimitedButtonView.Get(),
           gachaStepupButtonView.Get(), gachaFreeButtonView.Get(), gachaRecycleButtonView.Get(),
           gachaLoopButtonView.Get(), limitBreakButtonView.Get(), gachaTicketButtonView.Get(),
           gachaPaidCollectionButtonView.Get()})
    view->GetObject().SetActive(false);
}

// Returns the view as its own class and not as the common base. SetUI isn't virtual, so this is
// what makes the chained call reach the SetUI of that kind of button.
template <class View>
View& GachaButtonView::ShowOnly(const Ref<View>& view) {
  ResetAllViews();
  view->GetObject().SetActive(true);
  return *view;
}

void GachaButtonView::SetUI(GachaMstModel one, GachaMstModel ten, const GachaSeriesModel& series, bool isAnniversary) {
  ResetAllViews();
  // A tutorial draw leaves every button hidden. OrBlank lets the flag be read when one of the two
  // models is missing.
  if (one.OrBlank().isTutorial || ten.OrBlank().isTutorial) return;
  // The names only hold after this swap: with 11 cards in the first and 1 in the second they
  // change places. It matters because the first view gets no rate text and the second does.
  if (one && ten && one->repeatCount > ten->repeatCount) std::swap(one, ten);
  if (one) {
    gachaOneTimeButtonView->SetUI(one);
    gachaOneTimeButtonView->GetObject().SetActive(true);
  }
  if (!ten) return;
  Transform& place = gachaTenTimesButtonView->GetObject().GetTransform();
  // Has to be read before the next line moves the button. It is kept from the first call on, since
  // a later call could otherwise take the lone button's position for the one the scene gave it.
  if (!besideAnother) besideAnother = place.AnchoredPosition();
  place.SetAnchoredPosition(one ? *besideAnother : normalGachaOnlyOneCasePosition.Get());
  gachaTenTimesButtonView->SetText(ten, GetRateText(series, ten), isAnniversary);
  gachaTenTimesButtonView->GetObject().SetActive(true);
}

// The flag for the all-cards layout is set for a count of 11 only. A draw of five sure S cards
// gets the all-sure text but keeps the ordinary layout.
void GachaButtonView::SetLimitedUI(const GachaSeriesModel& series, bool isAnniversary) {
  const auto master = series.UniqueGachaMstModel();
  ShowOnly(gachaLimitedButtonView)
      .SetUI(master, GetRateText(series, master), GachaOneTimeButtonView::GetCountText(master->repeatCount),
             series.UniqueGachaDataModel(), master->minRarityCount == allCardsCount, isAnniversary);
}

void GachaButtonView::SetFreeUI(const Ptr<GachaSeriesModel>& series, bool isAnniversary) {
  ShowOnly(gachaFreeButtonView).SetUI(series, GetRateText(*series, series->UniqueGachaMstModel()), isAnniversary);
}

void GachaButtonView::SetPaidCollection(const Ptr<GachaSeriesModel>& series, bool isAnniversary) {
  const auto master = series->UniqueGachaMstModel();
  ShowOnly(gachaPaidCollectionButtonView)
      .SetUI(series, GetRateText(*series, master), GachaOneTimeButtonView::GetCountText(master->repeatCount),
             series->UniqueGachaDataModel(), master->minRarityCount == allCardsCount, isAnniversary);
}

// The loop button is given no rate text, so this is a set-up that never looks for a category.
void GachaButtonView::SetLoopUI(bool isRoyal, const GachaSeriesModel& series) {
  const auto master = series.UniqueGachaMstModel();
  ShowOnly(gachaLoopButtonView)
      .SetUI(master, series.UniqueGachaDataModel(), GachaOneTimeButtonView::GetCountText(master->repeatCount), isRoyal);
}

// The data model goes along so that the special cost can choose the text. The item that pays is
// looked up by the master's payItemId.
void GachaButtonView::SetTicketUI(const GachaSeriesModel& series, const GachaMstContainer& container,
                                  bool isAnniversary) {
  const auto master = series.UniqueGachaMstModel();
  ShowOnly(gachaTicketButtonView)
      .SetUI(master, GetRateText(series, master, series.UniqueGachaDataModel()),
             GachaOneTimeButtonView::GetCountText(master->repeatCount),
             container.ItemMstModelList().Find(master->payItemId), series.TicketNum(), isAnniversary);
}

// The number of cards comes from the current step's record and not from the series' master, as it
// can differ from step to step.
void GachaButtonView::SetStepupUI(const GachaStepupDataRecord& step, const GachaSeriesModel& series) {
  ShowOnly(gachaStepupButtonView)
      .SetUI(step, GachaOneTimeButtonView::GetCountText(step.repeatCount),
             GachaPickupStepupToggleMainView::GetStepString(step.step), series);
}

void GachaButtonView::SetRecycleUI(const GachaSeriesModel& series, bool isAnniversary) {
  const auto rate = GetRateText(series, series.UniqueGachaMstModel(), series.UniqueGachaDataModel());
  ShowOnly(gachaRecycleButtonView).SetUI(series, rate, isAnniversary);
}

void GachaButtonView::SetLimitBreakUI(const GachaSeriesModel& series, bool isAnniversary) {
  const auto rate = GetRateText(series, series.UniqueGachaMstModel(), series.UniqueGachaDataModel());
  ShowOnly(limitBreakButtonView).SetUI(series, rate, isAnniversary);
}

// Called on all three without asking which is showing. On a hidden one it only switches off words
// that its next set-up decides on again.
void GachaButtonView::SetDisable() {
  gachaLimitedButtonView->SetDisable();
  gachaPaidCollectionButtonView->SetDisable();
  gachaFreeButtonView->SetDisable();
}

}  // namespace Varek::View::Gacha
