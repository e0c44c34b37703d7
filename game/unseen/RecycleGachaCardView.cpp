// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/RecycleGachaCardView.h"

#include "engine/core/Log.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Card {

// Draws a plainer card tile on top of CardView. Most methods let the base class do its work first
// and then change what differs, and skip that second step when there is no card.
void RecycleGachaCardView::Initialize(const CardPtr& card, bool isShowCardStatus) {
  if (!Hold(card)) return;
  ShowCostOfWeapon();
  SetCardStatusBackground(isShowCardStatus);
}

void RecycleGachaCardView::InitializeDeckDetail(const CardPtr& card, bool isDisable) {
  CardView::InitializeDeckDetail(card, {}, isDisable);
  if (card) ShowLevelAlone();
}

void RecycleGachaCardView::InitializeMergeMaterial(const CardPtr& card) {
  CardView::InitializeMergeMaterial(card);
  // IsInUse takes the card itself and not the pointer, so the null check has to come first.
  if (card) SetCardGrayout(IsInUse(*card));
}

void RecycleGachaCardView::InitializeCardSale(const CardPtr& card) {
  CardView::InitializeCardSale(card);
  if (card) SetCardGrayout(IsInUse(*card));
}

// The plate is always there, and knows no sums.
void RecycleGachaCardView::SwitchCardStatus(CardNumberViewType cardNumberViewType) {
  using enum CardNumberViewType;
  // Relies on the order of the enum: whatever lies from Level to GvgSupportSkillLevel is accepted,
  // and the rest becomes All. A value added between those two would be accepted as well.
  const bool isKnown = cardNumberViewType >= Level && cardNumberViewType <= GvgSupportSkillLevel;
  CardView::SwitchCardStatus(isKnown ? cardNumberViewType : All);
}

void RecycleGachaCardView::SetImageSprite(const SpritePtr& sprite) {
  // A null sprite does not reach the base method; the card image is set to an empty value instead.
  if (sprite) return CardView::SetImageSprite(sprite);
  SetCardImage({});
}

std::string RecycleGachaCardView::levelDisplayStr() const { return LocalizationManager::LocalizeScript("Lv.{0}/{1}"); }
std::string RecycleGachaCardView::LevelPrefix() const { return LocalizationManager::LocalizeScript("Lv."); }

bool RecycleGachaCardView::DoesWithoutMaxIcon() const {
  Log::Warning("MAXアイコンがアタッチされてない");
  return true;
}

}  // namespace Varek::View::Card
