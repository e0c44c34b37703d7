/*
 * Fills a popup that previews a change of cards, and fits its height to the page on show. SetData
 * hands over to Initialize, which writes the numbers and then sets up either one card with its
 * skills or a whole multiple selection. From OnStart on, the tabs and the before/after buttons
 * choose what is seen, and both end in SetScrollRectOnOff, which measures the content and resizes
 * the popup. That reads baseCardModel, so the data has to be there before OnStart.
 */
#include "game/view/deck/status/DeckStatusConfirmPopUpParts.h"

#include "engine/ui/layout/Layout.h"
#include "game/global/language/TextKey.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Deck {

using Card::ShowPart;

PREFAB("Prefab/Varek/CommonPopup/DeckStatusConfirmPopUpParts", DeckStatusConfirmPopUpParts);

namespace {

constexpr TextKey weaponHeading{21520}, protectorHeading{21521}, artHeading{21522};

std::string HeadingOf(CardType cardType) {
  switch (cardType) {
    case CardType::Weapon: return weaponHeading();
    case CardType::Protector: return protectorHeading();
    case CardType::Art: return artHeading();
    default: return {};
  }
}

int SkillCountOf(const Ptr<CardModel>& card) {
  // Each kind of skill the card has adds one, so a card with a quest skill and an auto skill gives
  // 2; no card gives 0.
  return card ? card->HasQuestSkill() + card->HasFrontSkill() + card->HasAutoSkill() + card->HasLimitBreakSkill() : 0;
}

}  // namespace

bool DeckStatusConfirmPopUpParts::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  // Data of another type leaves the popup untouched and makes SetData return false.
  if (given) Initialize(*given);
  return given;
}

void DeckStatusConfirmPopUpParts::Initialize(const InitialData& data) {
  baseCardModel = data.baseCardModel;
  newCardModel = data.newCardModel;
  DeckStatusConfirmView& page = StatusPage();
  page.deckStatus->SetDeckStatusConfirmViewType(*data.deckModel);
  DeckChangeStatusParts::Initialize(*page.deckStatus, *data.deckModel);
  page.cardSkillStatus->SetDeckStatusConfirmViewType(baseCardModel, newCardModel);
  // The last argument says that the limit is exceeded: true for a cost of 104 with a limit of 100,
  // false for a cost of exactly 100.
  page.cardCost->ViewDeckCost(data.deckCost, data.userDeckCost, data.userDeckCost < data.deckCost);
  deckCardSelectCompleteButton->Initialize(newCardModel);
  ShowPart(&SkillPage(), false);
  if (data.isMultiSelection)
    SetMultiSelectDeckStatusConfirmView(*data.deckModel, data.editType);
  else
    ShowSingleCard();
}

void DeckStatusConfirmPopUpParts::ShowSingleCard() {
  Transform& tile = cardParts->GetObject().GetTransform();
  // Kept and put back, so that the tile stays where the popup's layout has it whatever the
  // initialization does to its position.
  const Vector2 place = tile.AnchoredPosition();
  cardParts->InitializeDeckStatusConfirmPopUp(newCardModel);
  tile.SetAnchoredPosition(place);
  cardParts->SetEventTarget(&GetObject());  // the screen would take a tap for a new choice
  cardNameValueText->SetText(newCardModel ? newCardModel->Name() : "");
  const auto& card = baseCardModel ? baseCardModel : newCardModel;
  headingText->SetText(HeadingOf(card ? card->CardType() : CardType::Weapon));
  StatusPage().SetSingleCardView(baseCardModel, newCardModel);
  ShowPart(pageTabs, static_cast<bool>(newCardModel));
  // Without a new card the slot is only emptied. The skill page needs that card, so it stays
  // unfilled, and the tabs that lead to it are hidden above.
  if (!newCardModel) return;
  SkillPage().SetSkillDetailView(baseCardModel, *newCardModel);
  SkillPage().SetDeckCardSkillDetailChangeButtonView(static_cast<bool>(baseCardModel));
  SkillPage().OnSetSkillDetailView(true);
}

// The deck's name and the page take the room of the card.
void DeckStatusConfirmPopUpParts::SetMultiSelectDeckStatusConfirmView(const DeckModel& deck, DeckSlotType editType) {
  // None has no kind of card to look up, so its heading is empty.
  headingText->SetText(editType == DeckSlotType::None ? "" : HeadingOf(DeckSlotKind::Of(editType).cardType));
  ShowPart(cardParts, false);
  ShowPart(pageTabs, false);
  cardNameValueText->SetText(WithoutEffect(deck.DeckName()));
  cardNameValueText->SetAlign(AlignX::Center, AlignY::Middle);
  Transform& name = cardNameValueText->GetObject().GetTransform();
  name.SetAnchoredPosition({0, name.AnchoredPosition().y});
  Transform& window = scrollRect->GetObject().GetTransform();
  window.SetSizeDelta(window.SizeDelta() + Vector2{0, cardHeight});
  // Moving by the pivot's share keeps the lower edge in place, so the window grows upwards only:
  // with a pivot of 0.5 and 84 more height it moves up 42. Both steps add to the present values,
  // so a second call would grow the window again.
  window.SetAnchoredPosition(window.AnchoredPosition() + Vector2{0, cardHeight * window.Pivot().y});
  StatusPage().SetDeckStatusConfirmView(editType);
}

void DeckStatusConfirmPopUpParts::OnStart() {
  pageTabs->onChosen = [this](bool isSkills) { OnSetDeckStatusConfirmPopUpView(!isSkills); };
  SkillPage().onSideChosen = [this](bool isAfter) { OnClickDeckCardSkillChangeButton(isAfter); };
  Transform& popup = GetObject().GetTransform();
  // The first fitting would shift the popup to hold its upper edge. Putting the place back lets it
  // open where it was laid out; later changes of page do keep that edge.
  const Vector2 place = popup.AnchoredPosition();
  OnSetDeckStatusConfirmPopUpView(true);
  popup.SetAnchoredPosition(place);
}

void DeckStatusConfirmPopUpParts::OnSetDeckStatusConfirmPopUpView(bool isStatus) {
  pageTabs->ShowChosen(!isStatus);
  ShowPart(&StatusPage(), isStatus);
  ShowPart(&SkillPage(), !isStatus);
  const auto& card = SkillPage().isDisplayingNewCardModel ? newCardModel : baseCardModel;
  // The status page counts as 0 skills and is fitted to its content. On the skill page a card with
  // a limit break adds one: two skills and a limit break give 3, which already takes the fixed
  // height.
  SetScrollRectOnOff(isStatus || !card ? 0 : SkillCountOf(card) + (card->LimitBreakCount() > 0));
}

void DeckStatusConfirmPopUpParts::OnClickDeckCardSkillChangeButton(bool isAfter) {
  SetScrollRectOnOff(SkillCountOf(isAfter ? newCardModel : baseCardModel));
}

// The upper edge of the popup stays, so that its tabs don't move from under the finger.
void DeckStatusConfirmPopUpParts::SetScrollRectOnOff(int skillCount) {
  // The size read next is only right once the layout has caught up with the page or card just
  // switched.
  Layout::Update(GetObject());
  const float needed = scrollRect->Content()->GetTransform().Size().y;
  const float fixed = fixedPageHeight - (baseCardModel ? 0 : changeButtonsHeight.Get());
  // Below three skills the window fits its content, up to fixedPageHeight. From three on the
  // height is fixed, less the before/after buttons if there is no old card: 600 - 60 = 540. More
  // than three always scroll; fewer do so only if the content is higher than the window.
  const float height = skillCount < maxDispSkillNumWithoutScroll ? std::min(needed, fixedPageHeight.Get()) : fixed;
  Transform& popup = GetObject().GetTransform();
  // A popup placed by its middle grows half upwards, so 60 more height needs a move of 30 down.
  popup.SetAnchoredPosition(popup.AnchoredPosition() - Vector2{0, Resize(height) / 2});
  scrollRect->SetDirections(false, skillCount > maxDispSkillNumWithoutScroll || needed > height);
  // Movement left over from the last page would carry the new one away from its top.
  scrollRect->StopMovement();
  scrollRect->Content()->GetTransform().SetAnchoredPosition({});
}

float DeckStatusConfirmPopUpParts::Resize(float pageHeight) {
  // Only the popup's size is written. The window has to stretch along with it, or the same growth
  // would be added at each call.
  const float growth = pageHeight - scrollRect->GetObject().GetTransform().Size().y;
  Transform& popup = GetObject().GetTransform();
  popup.SetSizeDelta(popup.SizeDelta() + Vector2{0, growth});
  return growth;
}

}  // namespace Varek::View::Deck
