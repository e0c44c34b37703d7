/*
 * Fills and folds the panel under a list that shows what a choice does to a deck. ShowStatus of
 * either view writes the figures, then tells ShowBlock how high its block is; the buttons reach
 * ShowUI through the tween in Fold. ShowUI compares the new height with takenHeight and moves the
 * bar and the list's lower end by the difference alone, so a change of height has to go through
 * it.
 */
#include "game/view/deck/status/DeckMultiStatusViews.h"

#include "engine/motion/Tween.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/layout/Placement.h"
#include "game/global/ToStringExtand.h"
#include "game/view/card/CardTileParts.h"
#include "game/view/deck/DeckLabels.h"

namespace Varek::View::Deck {

using Card::ShowPart;

namespace {
constexpr double foldTime = 0.15;
}  // namespace

void FoldOutHeader::Show(const DeckModel& deck) {
  // TotalPower already holds the change, so the power before it comes from taking the difference
  // off: 1200 with a difference of 200 gives 1000.
  totalValueBeforeText->SetText(ToStringExtand::ToStringWithComma(deck.TotalPower() - deck.DiffTotalPower()));
  totalValueAfterText->SetText(ToStringExtand::ToStringWithComma(deck.TotalPower()));
  totalOffset->ShowOffset(deck.DiffTotalPower());
}

void FoldOutStatusView::OnCreate() {
  header->openButton->onClick.Add({this, &FoldOutStatusView::OnOpenButtonClick});
  header->closeButton->onClick.Add({this, &FoldOutStatusView::OnCloseButtonClick});
  // Until the first ShowBlock statusDefaultH is 0, so this flattens and hides the block without
  // moving the bar.
  ShowUI(0);
}

void FoldOutStatusView::ShowBlock(const DeckModel& deck, int height) {
  header->Show(deck);
  statusDefaultH = height;
  Transform& block = Block().GetTransform();
  block.SetSizeDelta({block.SizeDelta().x, static_cast<float>(height)});
  ShowUI(isOpened ? 1 : 0);
}

void FoldOutStatusView::ShowUI(float animationValue) {
  Block().GetTransform().SetScale({1, animationValue});
  Block().NeedComponent<CanvasGroup>()->SetAlpha(animationValue);
  const float height = static_cast<float>(statusDefaultH) * animationValue;
  // Only the change since the last call counts: when an open block goes from 145 to 50, growth is
  // -95 and the bar moves back by 95.
  const float growth = height - std::exchange(takenHeight, height);
  Transform& bar = header->GetObject().GetTransform();
  bar.SetAnchoredPosition(bar.AnchoredPosition() + Vector2{0, growth});
  if (scrollView) ShortenAtBottom(scrollView->GetTransform(), growth);
}

void FoldOutStatusView::Fold(bool opens) {
  const Ref<Button> next = opens ? header->closeButton : header->openButton;
  // The button that comes next takes no taps until the tween is done, so that two tweens can't
  // drive ShowUI at once.
  next->SetInteractable(false);
  ShowPart(header->openButton, !opens);
  Tween::Value<float>(opens ? 0 : 1, opens ? 1 : 0, foldTime, [this](float value) { ShowUI(value); })
      .SetTarget(this)
      .OnComplete([this, opens, next] {
        isOpened = opens;
        next->SetInteractable(true);
      });
}

void DeckMultiSupportJobStatusView::ShowStatus(const InitialData& data) {
  const DeckModel& deck = *data.deckModel;
  mainSupportStatus->maxHp->Show(deck.MaxHp(), deck.DiffHp());
  mainSupportStatus->stats->ShowValues(deck);
  mainSupportStatus->stats->ShowOffsets(deck);
  ShowBlock(deck, DeckMultiMainSupportJobStatusValue::Height);
}

void DeckMultiCardStatusView::ShowStatus(const InitialData& data) {
  // An edit type outside this range keeps the layout of the last call, or that of the weapons if
  // there was none.
  if (data.editType >= DeckSlotType::MainWeapon && data.editType <= DeckSlotType::SubArt) layout = data.editType;
  const bool isWeapons = layout == DeckSlotType::MainWeapon, isProtectors = layout == DeckSlotType::MainProtector;
  const DeckModel& deck = *data.deckModel;
  status->stats->ShowValues(deck);
  status->stats->ShowOffsets(deck);
  status->attributes->ShowValues(deck);
  status->cardCountText->SetText(
      CountOfLimit(data.selectCount, data.selectCountMax, data.selectCount >= data.selectCountMax));
  status->equipEffectText->SetText(data.equipEffectText);

  ShowPart(status->stats->attack, !isProtectors);
  ShowPart(status->stats->magicAttack, !isProtectors);
  ShowPart(status->attributes, isWeapons);
  ShowPart(status->cardCountText, isWeapons);
  ShowPart(status->equipEffectText, isProtectors);
  ShowBlock(deck, isWeapons ? Status1H : isProtectors ? Status2H : Status3H);
}

}  // namespace Varek::View::Deck
