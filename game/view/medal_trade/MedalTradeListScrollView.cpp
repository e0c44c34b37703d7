/*
 * Turns exchange offers into scrolling rows and shows the medals held above them. PrepareUI has to
 * store the common style first; ShowOffers then stores the offers and the medal count, which the
 * scroll view reads back through CellCount, CellSize and CellAt. The offers keep their given
 * order, and a separate list of positions picks those that pass the filter. That list has to be
 * rebuilt after a change to offers or filter, before the scroll view reads again.
 */
#include "game/view/medal_trade/MedalTradeListScrollView.h"

#include <algorithm>

#include "game/config/ViewDefine.h"
#include "game/config/medal_trade/MedalTradeDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"

namespace Varek::View::MedalTrade {

using EventHandler::Common::CurrentScreen;

void MedalTradeExchangeDetailPopupButton::Execute(IMedalTradeMainEventHandler& controller) {
  const auto row = GetComponentInParent<MedalExchangePartView>();
  controller.OnMedalTradeExchangeDetailPopupButtonClick(row->MedalTradeMstId(),
                                                        row->ObjectPartView()->GetImageSprite());
}

int MedalExchangeStyle::Shown(int medals) const {
  // The inner max keeps the upper bound from falling below 0, since std::clamp needs ordered
  // bounds. With a maxNum of 9999, 12000 becomes 9999 and -5 becomes 0; without a medal the number
  // passes unchanged.
  return medal ? std::clamp(medals, 0, std::max(medal->maxNum, 0)) : medals;
}

// --- A row

static bool Show(Text& label, const std::string& text) {
  label.SetText(text);
  label.GetObject().SetActive(!text.empty());
  return !text.empty();
}

void MedalExchangeLines::SetUI(const MedalExchangeOffer& offer) {
  Show(*infoDescriptionPeriodText, offer.period);
  Show(*infoDescriptionTimesText, offer.times);
  Show(*infoPossessionNumberText, offer.possession);
  Show(*infoPossessionLimitBreakText, offer.limitBreak);
  Show(*infoWarningText, offer.warning);
}

void MedalExchangePartView::SetUI(const MedalExchangeOffer& offer, int medalNum, const MedalExchangeStyle& style) {
  const int price = offer.entry->medalNum;
  medalTradeMstId = offer.entry->medalTradeMstId;
  medalNameText->SetText(offer.name);
  infoLines->SetUI(offer);
  medalNumText->SetText(ToStringExtand::ToStringWithComma(style.Shown(price)));
  if (style.medalImage) medalImage->SetSprite(style.medalImage);
  // Compares the real numbers, not the capped ones on the labels. With 250 medals and a price of
  // 300 the button is off, yet the row is not grey.
  exchangeButtonView->SetState(offer.StillExchangeable() && medalNum >= price, false);
  greyoutForeground->GetObject().SetActive(!offer.StillExchangeable());
  lockMask->GetObject().SetActive(Show(*maskText, offer.lock));
  ShowIcon(offer, style);
}

// A row that is only brought up to date keeps its picture.
void MedalExchangePartView::ShowIcon(const MedalExchangeOffer& offer, const MedalExchangeStyle& style) {
  const int type = offer.objectType, id = offer.objectId, count = offer.entry->num;
  Common::ObjectPartView& icon = *objectPartView;
  if (icon.ObjectType() == type && icon.ObjectId() == id && icon.ObjectCount() == count) return;
  icon.SetData(type, id, count);
  icon.Instantiate(Common::ObjectPartView::ObjectImageSize::M, false, style.specialEffects,
                   style.cardMstContainer.Get());
}

// Runs on the template, so it reads the offer's texts and no labels. A warning counts as two
// lines, other texts as one plus their line breaks. A two-line period and a warning give 62 + 26 *
// 4 = 166; the times alone give 88, raised to 154.
float MedalExchangePartView::HeightFor(const MedalExchangeOffer& offer) const {
  constexpr int linesOfWarning = 2;
  int count = offer.warning.empty() ? 0 : linesOfWarning;
  for (const auto* line : {&offer.period, &offer.times, &offer.possession, &offer.limitBreak})
    if (!line->empty()) count += 1 + static_cast<int>(std::ranges::count(*line, '\n'));
  return std::max(leastHeight.Get(), heightWithoutLines + lineHeight * static_cast<float>(count));
}

// --- The list

void MedalTradeListScrollView::OnCreate() {
  baseSortingButtonView->GetComponentInChildren<Button>()->onClick.Add([] {
    CurrentScreen::Send<IMedalTradeMainEventHandler>([](auto& screen) { screen.OnMedalTradeRefineButtonClick(); });
  });
}

void MedalTradeListScrollView::PrepareUI(MedalExchangeStyle newStyle) {
  style = std::move(newStyle);
  emptyMedalListText->SetText(MedalTradeDefine::EmptyMedalListStr());
  if (style.medalImage) medalImage->SetSprite(style.medalImage);
}

void MedalTradeListScrollView::ShowOffers(Offers newOffers, int heldMedals) {
  // Has to be read before the move, which replaces the old offers.
  const bool isFirst = offers.empty();
  offers = std::move(newOffers);
  medalNum = heldMedals;
  SetMedalNumView();
  FindShown();
  if (isFirst)
    scrollView->SetSource(this);
  else
    scrollView->Resize();
}

void MedalTradeListScrollView::SetMedalNumView() {
  medalNumText->SetText(ToStringExtand::ToStringWithComma(style.Shown(medalNum)));
  medalNumText->SetColor(medalNum == 0 ? ViewDefine::labelRedColor : ViewDefine::labelDarkBrownColor);
}

// Keeps positions, not copies: with ids 11, 12, 13 and a filter of 11 and 13, shown holds 0 and 2,
// and At(1) reads offers[2].
void MedalTradeListScrollView::FindShown() {
  shown.clear();
  for (size_t i = 0; i < offers.size(); i++)
    if (!filteredIds || filteredIds->contains(offers[i].entry->medalTradeMstId)) shown.push_back(i);
  emptyMedalListText->GetObject().SetActive(shown.empty());
}

void MedalTradeListScrollView::ShowFromTop() {
  FindShown();
  scrollView->Reload();
}

Ref<SceneObject> MedalTradeListScrollView::CellAt(ListView& list, int index) {
  const auto row = list.TakeCell<MedalExchangePartView>(rowTemplate);
  row->SetUI(At(index), medalNum, style);
  return &row->GetObject();
}

void MedalTradeListScrollView::ShowAll() {
  filteredIds.reset();
  ShowFromTop();
}

void MedalTradeListScrollView::EnableSort(bool enable) {
  baseSortingButtonView->EnableSort(enable);
  if (!enable && filteredIds) ShowAll();
}

void MedalTradeListScrollView::ExecuteRefine(const std::function<bool(const MedalExchangeOffer&)>& isShown) {
  // An empty set differs from no set: if nothing matches, the list is empty rather than complete.
  // Ids outlast a new order of offers, but an id not in the set stays hidden until the next
  // refinement.
  filteredIds.emplace();
  for (const auto& offer : offers)
    if (isShown(offer)) filteredIds->insert(offer.entry->medalTradeMstId);
  ShowFromTop();
}

void MedalTradeListScrollView::Filter(const Kinds& kinds, const CardMstContainer& cardMstContainer,
                                      std::span<const ItemMstModel> items) {
  if (kinds.empty()) return ShowAll();
  ExecuteRefine([&](const MedalExchangeOffer& offer) {
    // An offer has one kind and passes if that is among the chosen ones.
    const auto kind = MedalTradeMstModel::ObjectTypeMatching(offer.objectType, offer.objectId, cardMstContainer, items);
    return std::ranges::count(kinds, kind) > 0;
  });
}

}  // namespace Varek::View::MedalTrade
