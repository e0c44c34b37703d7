/*
 * Fills a card tile from a card model and keeps its parts in step. Hold takes a card, clears the
 * marks of the one before and asks for the picture, which arrives later and ends in ShowPicture.
 * The numbers are first stored in the status plate by SetCardStatusValueText and then picked by
 * SwitchCardStatus. Whatever changes the plate or the cost here also calls PlaceCost, as the cost
 * moves with the plate. Clicks and presses go out to a handler with the ids of the card.
 */
#include "game/view/card/CardView.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/card/material/MaterialDissolve.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Card {

namespace {

using Card = Model::Card::CardModel;
using Kind = CardNumberViewType;

// Ties a kind of number to the getter that reads it. With isLevel the text gets the level prefix,
// so a skill level of 7 reads "Lv.7" and not "7".
struct Number {
  Kind kind;
  int (Card::*value)() const;
  bool isLevel = false;
};
// Level has no row, since its text is built from two numbers by LevelText.
constexpr Number numbers[] = {{Kind::PhysicalAttack, &Card::Attack},
                              {Kind::MagicalAttack, &Card::MagicAttack},
                              {Kind::Cost, &Card::DeckCost},
                              {Kind::PhysicalDefence, &Card::Defence},
                              {Kind::MagicalDefence, &Card::MagicDefence},
                              {Kind::QuestSkillLevel, &Card::QuestSkillLevel, true},
                              {Kind::QuestSupportSkillLevel, &Card::ProtectorSkillLevel, true},
                              {Kind::GvgSkillLevel, &Card::FrontSkillLevel, true},
                              {Kind::GvgSupportSkillLevel, &Card::AutoSkillLevel, true},
                              {Kind::TotalPower, &Card::TotalPower},
                              {Kind::TotalAttack, &Card::TotalAttack},
                              {Kind::TotalDefence, &Card::TotalDefence},
                              {Kind::AttackDefence, &Card::AttackDefence},
                              {Kind::MagicAttacksMagicDefence, &Card::MagicAttackMagicDefence},
                              {Kind::AttackMagicDefence, &Card::AttackMagicDefence},
                              {Kind::MagicAttackDefence, &Card::MagicAttackDefence}};

// A level below 1 or a single negative stat or cost makes the whole card unfit to show. The blank
// card in Reset is given level 1 to meet the first test.
bool HasSoundNumbers(const Card& card) {
  return card.Level() >= 1 &&
         std::min({card.Attack(), card.Defence(), card.MagicAttack(), card.MagicDefence(), card.DeckCost()}) >= 0;
}

std::string LevelText(const CardView& tile, const Card& card) {
  // The master is tested first, because the blank card in Reset comes without one. A card that is
  // no material reads like "Lv.40/80".
  if (card.Master() && card.Master().IsMaterial()) return tile.materialLevelDisplayStr();
  return Format(tile.levelDisplayStr(), card.Level(), card.MaxLevel());
}

// A skill counts from its first level, and an art from the first limit break.
bool HasSkillMark(const Card& card) {
  return (card.HasLimitBreakSkill() && card.LimitBreakSkillLevel() > 0) ||
         (card.HasLimitBreakArt() && card.LimitBreakCount() > 0);
}

}  // namespace

bool CardView::IsInUse(const Card& card) { return card.IsDeck() || card.IsProtect() || card.IsNightmareSearch(); }

bool CardView::IsAmong(const Ids& cardDataIds) const {
  return cardModel && std::ranges::count(cardDataIds, cardModel->CardDataId()) > 0;
}

bool CardView::Hold(const CardPtr& card) {
  if (!card) return false;
  // Only a different card clears the tile; holding the same one again keeps its marks.
  if (cardModel && cardModel != card) ForgetCard();
  // Must come before SetCardImage, which makes a blank card of its own when the tile holds none.
  cardModel = card;
  SetCardImage(card->Master());
  return true;
}

// Leaves the picture alone, so that a following card of the same master can keep it without a new
// load.
void CardView::ForgetCard() {
  cardModel = {};
  for (const auto& part : std::initializer_list<Ref<Component>>{
           cardCostText, cardLimitBreakSimpleIcon, cardLimitBreakMaxIcon, cardLimitBreakSkillIcon, countText,
           cardGrayoutImage, cardSetIcon, cardSetSubIcon, nightmareSearchIcon, cardProtectedIconImage, newIcon,
           cardRemoveBackground, recycleGachaCardRemoveBackground, mergeEffect, limitBreakEffect})
    ShowPart(part, false);
  SetCardLimitBreakSkillIconParticle(LimitBreakSkillIconParticleType::None);
  if (cardStatusBackground) cardStatusBackground->Clear();
}

void CardView::Reset() {
  ForgetCard();
  ShowPicture({});
  // Overwrites the numbers with those of a blank card and leaves the plate visible.
  SetCardStatusValueText(Card(CardDataModel(Data::Card::CardDataRecord{.level = 1, .maxLevel = 1}), {}), true);
}

std::string CardView::levelDisplayStr() const { return LocalizationManager::Localize(50577, "Lv.{0}/{1}"); }
std::string CardView::LevelPrefix() const { return LocalizationManager::Localize(50576, "Lv."); }
std::string CardView::CostCaption() const { return LocalizationManager::Localize(50544, "Cost"); }

void CardView::SetCardStatusValueText(const Card& card, bool isCardStatus) {
  // A refused card leaves the plate with the numbers it had.
  if (!HasSoundNumbers(card)) return Log::Error("{}", noSuchValue);
  if (!cardStatusBackground) return;
  const std::string levelPrefix = LevelPrefix();
  for (const auto& [kind, value, isLevel] : numbers)
    cardStatusBackground->SetValue(kind, (isLevel ? levelPrefix : "") + std::to_string((card.*value)()));
  cardStatusBackground->SetValue(Kind::Level, LevelText(*this, card));
  ShowPart(cardStatusBackground, isCardStatus);
  // Comes last, because the plate reads the stored text and PlaceCost looks at whether the plate
  // is shown.
  ShowNumber(Kind::PhysicalAttack);
}

// The tile must hold a card. Only the level text is renewed; the other stored numbers stay.
void CardView::ShowLevelAlone() {
  if (cardStatusBackground) cardStatusBackground->SetValue(Kind::Level, LevelText(*this, *cardModel));
  SwitchCardStatus(Kind::Level);
}

void CardView::SwitchCardStatus(CardNumberViewType cardNumberViewType) {
  ShowPart(cardStatusBackground, cardNumberViewType != Kind::None);
  // Needed for None too, as it empties the plate and lets the cost sink back onto it.
  ShowNumber(cardNumberViewType);
}

void CardView::ShowNumber(CardNumberViewType kind) {
  if (cardStatusBackground) cardStatusBackground->ShowValue(kind);
  PlaceCost();
}

void CardView::SetCardStatusBackground(bool isCardStatus) {
  ShowPart(cardStatusBackground, isCardStatus);
  PlaceCost();
}

void CardView::SetCardCost(int cost) {
  if (!cardCostText) return;
  cardCostText->valueText->SetText(CostCaption() + Format(":{0}", cost));
  // Shown before it is placed, since PlaceCost passes over a hidden cost.
  ShowPart(cardCostText, true);
  PlaceCost();
}

void CardView::ShowCostOfWeapon() {
  // Needs a held card. For other types the cost is left as it is, not hidden.
  if (cardModel->CardType() == CardType::Weapon) SetCardCost(cardModel->DeckCost());
}

// The cost lies on the plate, and stands above it while a number does.
void CardView::PlaceCost() {
  if (!IsPartShown(cardCostText) || !cardStatusBackground) return;
  const Transform& plate = cardStatusBackground->GetObject().GetTransform();
  const bool isTaken = IsPartShown(cardStatusBackground) && cardStatusBackground->ShowsValue();
  // Worked out from the plate each time, so repeated calls do not add up. With the plate at height
  // 10 and 24 tall, the cost stands at 34 over a number and at 10 otherwise.
  cardCostText->GetObject().GetTransform().SetAnchoredPosition(plate.AnchoredPosition() +
                                                               Vector2{0, isTaken ? plate.Size().y : 0});
}

void CardView::SetCardSetIcon(bool isSet) {
  if (!cardSetIcon) return;
  using enum Card::EquipDeckType;
  // A card that lies in a deck decides by itself: Main lights the first icon and Sub the second,
  // whatever isSet says. Without a second icon, a card or a deck, isSet decides.
  const auto side = cardSetSubIcon && cardModel ? cardModel->DeckType() : None;
  ShowPart(cardSetIcon, side == None ? isSet : side == Main);
  ShowPart(cardSetSubIcon, side == Sub);
}

void CardView::SetCardLimitBreakSimpleIcon(bool isCardLimitBreak, int cardLimitBreakValueNum) {
  if (!cardLimitBreakSimpleIcon) return;
  if (!cardLimitBreakMaxIcon && !DoesWithoutMaxIcon()) return;
  // Only here does isCardLimitBreak count; for valid counts the number alone decides.
  if (cardLimitBreakValueNum < 0) {
    ShowPart(cardLimitBreakSimpleIcon, isCardLimitBreak);
    return Log::Error("{}", noSuchValue);
  }
  // A tile without a max icon goes on showing the number at the highest count. A count of 0 hides
  // both icons.
  const bool isMax = cardLimitBreakMaxIcon && cardLimitBreakValueNum == Card::MaxLimitBreakCount;
  ShowPart(cardLimitBreakSimpleIcon, cardLimitBreakValueNum != 0 && !isMax);
  ShowPart(cardLimitBreakMaxIcon, isMax);
  cardLimitBreakSimpleIcon->valueText->SetText(std::to_string(cardLimitBreakValueNum));
  if (cardModel) ShowPart(cardLimitBreakSkillIcon, HasSkillMark(*cardModel));
}

void CardView::SetSelfGrayout(const Ids& selectedCardDataIdList, const GrowthCaps& caps) {
  if (!cardModel) return;
  const bool isUseless = caps.MakeUseless(cardModel->CardType(), cardModel->CardDetailType());
  // A card in use is grey even when chosen. One that is merely useless for the growth stays lit
  // while it is chosen, so only the unchosen ones go grey.
  SetCardGrayout(IsInUse(*cardModel) || (isUseless && !IsAmong(selectedCardDataIdList)));
}

void CardView::SetGrayoutWithoutSelecting(const Ids& selectedCardDataIdList) {
  // Being in use plays no part here: whatever is not chosen goes grey.
  if (cardModel) SetCardGrayout(!IsAmong(selectedCardDataIdList));
}

void CardView::GrayoutOff() {
  // A card in use keeps its grey.
  if (cardModel && !IsInUse(*cardModel)) SetCardGrayout(false);
}

void CardView::ShowSelectedNumber(int cardSelectCountValueNum) {
  if (cardSelectFrame) cardSelectFrame->ShowNumber(cardSelectCountValueNum);
}
void CardView::HideSelectedNumber() {
  if (cardSelectFrame) cardSelectFrame->Hide();
}
void CardView::ShowSelectedProtectorIcon(CardDetailType cardDetailType) {
  if (cardSelectFrame) cardSelectFrame->ShowProtectorPart(cardDetailType);
}
void CardView::ShowSelectedCard() {
  if (cardSelectFrame) cardSelectFrame->ShowLabel();
}

void CardView::SetCardLimitBreakSkillIconParticle(LimitBreakSkillIconParticleType particleType) {
  using enum LimitBreakSkillIconParticleType;
  const auto& glow = limitBreakSkillIconParticle;
  if (!glow) return;
  ShowPart(glow->limitBreakSkillIconParticleNormal, particleType == Normal);
  // The flare comes on top of the strong glow, which therefore stays on under it.
  ShowPart(glow->limitBreakSkillIconParticleStrong, particleType == Strong || particleType == StrongAndFlare);
  ShowPart(glow->limitBreakSkillIconParticleAddFlare, particleType == StrongAndFlare);
  // Played only after ShowPart has switched it on.
  if (particleType == StrongAndFlare) glow->limitBreakSkillIconParticleAddFlare->Play();
}

void CardView::InitializeCardLimitBreakSkillIconParticle(const Ids& selectedLimitBreakSkillCardDataIdList) {
  using enum LimitBreakSkillIconParticleType;
  SetCardLimitBreakSkillIconParticle(IsAmong(selectedLimitBreakSkillCardDataIdList) ? Strong : None);
}

void CardView::SetCardLimitBreakSkillIconParticleAfterSubmit(const Ids& selectedLimitBreakSkillCardDataIdList) {
  using enum LimitBreakSkillIconParticleType;
  SetCardLimitBreakSkillIconParticle(IsAmong(selectedLimitBreakSkillCardDataIdList) ? StrongAndFlare : None);
}

void CardView::SetCardLimitBreakSkillIconParticleAfterOpenPopup() {
  using enum LimitBreakSkillIconParticleType;
  // Looks at the skill only, so a card marked for its art alone gets no glow.
  const bool isOffered = cardModel && cardModel->HasLimitBreakSkill() && cardModel->LimitBreakSkillLevel() > 0;
  SetCardLimitBreakSkillIconParticle(isOffered ? Normal : None);
}

void CardView::ChangeTransformByVertical() {
  constexpr float shift = 20;
  // The flag makes the shift happen once, however often this is called. It is not set while the
  // glow is missing, as the first test ends the condition.
  if (!limitBreakSkillIconParticle || std::exchange(isChangeTransformByVertical, true)) return;
  auto& anchor = limitBreakSkillIconParticle->GetObject().GetTransform();
  anchor.SetAnchoredPosition(anchor.AnchoredPosition() - Vector2{0, shift});
}

// The load is no task of the tile, which a list switches off and on while it waits.
void CardView::SetCardImage(const CardMstModel& cardMstModel, const SpritePtr& emptyIconSprite) {
  if (!cardMstModel) {
    // The icon of an empty tile changes only if a new one is given; otherwise the last one stays.
    if (emptyIconImage && emptyIconSprite) emptyIconImage->SetSprite(emptyIconSprite);
    return ShowPicture({});
  }
  // Gives a tile that shows only a master a card to report on clicks, and one that the finished
  // load will find.
  if (!cardModel) cardModel = MakePtr<Card>(CardDataModel(), cardMstModel);
  const int cardMstId = cardMstModel->cardMstId;
  // True also while that picture is still loading, so asking again does not start the load anew.
  if (cardMstId == pictureCardMstId) return;
  ShowPicture({});
  // Set after ShowPicture, which sets it to 0 when given no sprite. Set any earlier, it would be
  // lost and the rarity would stay hidden.
  pictureCardMstId = cardMstId;
  if (rarityImage) rarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(cardMstModel->rarity));
  pictureLoad = KorvoCoroutine::Process(CardAssetLoader::LoadCardSSprite(cardMstModel),
                                        Guarded(this, [this](const SpritePtr& sprite) {
                                          // Let go first, or ShowPicture would stop the very load
                                          // that is calling it.
                                          pictureLoad = {};
                                          // A null sprite sets the remembered master back to 0, so
                                          // the next SetCardImage for it loads again.
                                          ShowPicture(cardModel ? sprite : nullptr);
                                        }));
}

// Whatever was on its way comes too late from now on.
void CardView::ShowPicture(const SpritePtr& sprite) {
  std::exchange(pictureLoad, {}).Stop();
  if (!sprite) pictureCardMstId = 0;
  cardImage->SetSprite(sprite);
  cardImage->SetEnabled(true);
  ShowPart(cardImage, sprite != nullptr);
  // The rarity belongs to a master, so it waits for the loaded picture and is hidden for one set
  // from outside.
  ShowPart(rarityImage, pictureCardMstId != 0);
  ShowPart(emptyIconImage, !sprite);
}

void CardView::SetImageSprite(const SpritePtr& sprite) {
  cardImage->SetEnabled(true);
  // A null sprite keeps the present picture, and any load under way goes on.
  if (!sprite) return;
  // The picture now belongs to no master, so a later SetCardImage will load even the master shown
  // before.
  pictureCardMstId = 0;
  ShowPicture(sprite);
}

Ref<Animator> CardView::GetImageAnimator() { return MaterialDissolve::Of(*cardImage)->animator; }

void CardView::StartMaterialAnimation() {
  SetCardLimitBreakSimpleIcon(false, 0);
  // Has to follow SetCardLimitBreakSimpleIcon, which may switch this icon on again for a held
  // card.
  ShowPart(cardLimitBreakSkillIcon, false);
  ShowPart(rarityImage, false);
  GetImageAnimator()->SetEnabled(true);
}

void CardView::SetSize(int size) {
  const auto side = static_cast<float>(size);
  GetObject().GetTransform().SetSize({side, side});
}

// Sets the card directly, without the picture or the clearing that Hold brings, and hides no other
// panel.
void CardView::Init(const CardPtr& card, View view) {
  cardModel = card;
  ShowPanel(nowView = view, true);
}

void CardView::ChangeView(View view) {
  // The old panel is hidden only when the view really changes; the same view is just shown again.
  if (view != nowView) ShowPanel(nowView, false);
  ShowPanel(nowView = view, true);
}

void CardView::ShowPanel(View view, bool isShown) {
  const auto index = static_cast<size_t>(view);
  // A view beyond the list has no panel, and choosing it leaves none of them shown after
  // ChangeView.
  if (index < cardInformationParts.size()) cardInformationParts[index]->SetActive(isShown);
}

// An empty slot tells which one it is.
void CardView::ExecuteClick(ICardViewClickEventHandler& controller) {
  if (IsPartShown(disableIconImage)) return;
  controller.OnClickCard(cardModel ? cardModel->CardMstId() : GetObject().SiblingIndex(), CardDataId(), this);
}

void CardView::ExecutePress(ICardViewPressEventHandler& controller) {
  // A press needs a card and a tile that is not chosen, whereas a click is also taken from a
  // chosen tile or an empty slot.
  if (!cardModel || IsPartShown(disableIconImage) || IsPartShown(cardSelectFrame)) return;
  controller.OnPressCard(cardModel->CardMstId(), CardDataId(), this);
}

}  // namespace Varek::View::Card
