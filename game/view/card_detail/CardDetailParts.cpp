/*
 * Shows one card in full and switches between its areas. Init fills every area, visible or not, so
 * the change buttons need only flip isCardStory or isSeries and let ShowAreas work out what is
 * seen. cardType, set by Init, decides which areas a card can have at all. Locking and opening the
 * story are left to the current screen, which is told through Tell.
 */
#include "game/view/card_detail/CardDetailParts.h"

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/event_handler/card/ICardDetailEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::CardDetail {

using Card::ShowPart;

// Sends a call to the current screen as an ICardDetailEventHandler, so the view needs no pointer
// to it.
static void Tell(const auto& call) { CurrentScreen::Send<ICardDetailEventHandler>(call); }

void CardDetailIcon::SetCardDetailIconView(CardDetailType cardDetailType) {
  const int number = static_cast<int>(cardDetailType);
  // A number that Accepts turns down leaves the present sprite as it is.
  if (!Card::ValueText::Accepts({number})) return;
  cardDetailIconImage->SetSprite(LocalImageAssetProvider::GetCardDetailTypeSmallImage(number));
}

void CardDetailParts::OnCreate() {
  // The buttons show the state but ask for its opposite: the closed lock is visible on a locked
  // card, and a tap on it asks to unlock.
  lockIconButtonParts->lockIconCloseButton->onClick.Add([this] { OnSetLockIconButton(false); });
  lockIconButtonParts->lockIconOpenButton->onClick.Add([this] { OnSetLockIconButton(true); });
  storyChangeButtonParts->storyChangeButton->onClick.Add([this] { OnSetCardStoryParts(true); });
  storyChangeButtonParts->statusChangeButton->onClick.Add([this] { OnSetCardStoryParts(false); });
  protecterSetChangeButton->onClick.Add([this] { OnSetSeriesParts(true); });
  skillChangeButton->onClick.Add([this] { OnSetSeriesParts(false); });
}

void CardDetailParts::Init(const CardModel& cardModel, const CardStory& story,
                           const std::optional<EffectSeries>& effectSeries, bool existData) {
  // Must come first, since the picture, the numbers and the areas all depend on the type.
  cardType = cardModel.CardType();
  ShowPicture(cardModel);
  ShowRarity(cardModel.Rarity());
  cardName->SetCardNameValueView(cardModel.Name());
  // For a card that doesn't exist as data, existData is false and the level and total power are
  // shown as at their maximum.
  ShowNumbers(cardModel, !existData);
  ShowEvolution(cardModel);
  limitBreakIcon->SetLimitBreakIconTypeViewWithOutAnimator(cardModel.LimitBreakCount());
  cardDetailTypeIcon->SetCardDetailIconView(cardModel.CardDetailType());
  OnSetLockIcon(cardModel.IsProtect());
  cardSkillParts->Show(cardModel);
  artParts->Show(cardModel);
  seriesParts->Show(effectSeries);
  cardStoryParts->Init(story);
  // Comes last and settles which areas are visible, starting with the skills and not the set.
  // isCardStory isn't reset here.
  OnSetSeriesParts(false);
}

// The running load is stopped first, or a late picture of the earlier card could land on this one.
// The old animation and image are then cleared. An art card is shown by the spine view alone and
// returns before any sprite is loaded; other cards get their picture when the load is done.
void CardDetailParts::ShowPicture(const CardModel& card) {
  pictureLoad.Stop();
  enemySpineShaderView->DestroySpineAndStopCoroutine();
  baseCardImage->Clear();
  ShowPart(baseCardImage, cardType != CardType::Art);
  if (cardType == CardType::Art) return enemySpineShaderView->SetCardDetailUI(card.Master(), Layer::FrontSprite);
  baseCardImage->Init(card.ShaderType());
  pictureLoad.Start(this, CardAssetLoader::LoadCardLSprite(card.Master(), true),
                    [this](const SpritePtr& picture) { baseCardImage->SetBaseCardImage(picture); });
}

void CardDetailParts::ShowRarity(int rarity) {
  cardRarityImage->SetSprite(LocalImageAssetProvider::GetRarityImage(rarity));
  // The effects are wired from rarity S upwards, so the first belongs to S and the second to the
  // value after it. A rarity below S matches none, and all stay hidden.
  for (int each = static_cast<int>(CardRarity::S); const auto& effect : rarityEffectList)
    ShowPart(effect, each++ == rarity);
}

// Stops what moves on the card. Init brings it back, through ShowPicture and ShowRarity.
void CardDetailParts::HideEffects() {
  for (const auto& effect : rarityEffectList) ShowPart(effect, false);
  enemySpineShaderView->DestroySpineAndStopCoroutine();
}

void CardDetailParts::ShowNumbers(const CardModel& card, bool isMax) {
  LevelParts->levelValue->SetLevelValueView(card.Level(), isMax);
  LevelParts->levelMaxValue->SetLevelMaxValueView(card.MaxLevel());
  totalPowerValue->SetTotalPowerValueView(card, isMax);
  cardStatusParts->SetStatusValueView(card.Attack(), card.Defence(), card.MagicAttack(), card.MagicDefence(),
                                      cardType == CardType::Protector, false);
  attributeIcon->SetAttributeIconTypeView(card.Attribute());
  costValue->SetCostValueView(card.DeckCost());
  // Only weapons show an attribute or a cost, and the attribute needs a value other than None as
  // well.
  ShowPart(attributeIcon, cardType == CardType::Weapon && card.Attribute() != CardAttribute::None);
  ShowPart(costValue, cardType == CardType::Weapon);
}

// Shows either a count or an icon, never both. The count needs a card with infinite evolution
// whose maximum lies above infiniteEvolutionCount; at exactly that number the icon is still used.
void CardDetailParts::ShowEvolution(const CardModel& card) {
  const int most = card.GetEvolutionMaxCount();
  const bool isCounted = most > infiniteEvolutionCount && card.IsInfiniteEvolution();
  ShowPart(evolutionCount, isCounted);
  ShowPart(evolutionIcon, !isCounted);
  if (isCounted)
    evolutionCount->SetEvolutionCountView(card.EvolutionLevel(), most);
  else
    evolutionIcon->SetCardDetailEvolutionIconTypeView(card.EvolutionLevel(), most);
}

// An arrow is hidden if the pages have no card on that side of the shown one.
void CardDetailParts::SetLeftRightButtonView(const CardPages& pages, const CardModel& shown) {
  ShowPart(leftButton, static_cast<bool>(pages.Before(shown)));
  ShowPart(rightButton, static_cast<bool>(pages.After(shown)));
}

void CardDetailParts::OnSetLockIcon(bool isLock) {
  ShowPart(lockIconButtonParts->lockIconCloseButton, isLock);
  ShowPart(lockIconButtonParts->lockIconOpenButton, !isLock);
}

// Only asks the screen. The icon doesn't change until OnSetLockIcon is called with the new state,
// so it doesn't run ahead of the outcome.
void CardDetailParts::OnSetLockIconButton(bool isLock) {
  Tell([&](ICardDetailEventHandler& screen) { screen.OnSetlockIcon(isLock); });
}

void CardDetailParts::OnSetCardStoryParts(bool isStory) {
  isCardStory = isStory;
  ShowAreas();
  // Hidden in both directions, and before the screen is told: done afterwards, it would undo a
  // screen that shows the story at once. For the story the screen is handed the object itself, as
  // nothing here makes it visible.
  ShowPart(cardStoryParts, false);
  if (isStory) Tell([this](ICardDetailEventHandler& screen) { screen.OnCheckStoryOpen(&cardStoryParts->GetObject()); });
}

void CardDetailParts::OnSetSeriesParts(bool isShown) {
  isSeries = isShown;
  ShowAreas();
}

// Works out each area from the two flags and the type, whichever button was tapped. A protector
// starts with its skills and the button to the set; with isSeries on, the set and the button back
// replace them. An art card shows its arts where others have skills. In story mode all of these
// go, but isSeries is kept, so leaving the story returns to the set if that was open.
void CardDetailParts::ShowAreas() {
  const bool isStatus = !isCardStory;
  ShowPart(storyChangeButtonParts->storyChangeButton, isStatus);
  ShowPart(storyChangeButtonParts->statusChangeButton, isCardStory);
  ShowPart(LevelParts, isStatus);
  ShowPart(totalPowerValue, isStatus);
  ShowPart(cardStatusParts, isStatus);
  ShowPart(artParts, isStatus && cardType == CardType::Art);
  ShowPart(cardSkillParts, isStatus && !isSeries && cardType != CardType::Art);
  ShowPart(protecterSetChangeButton, isStatus && !isSeries && cardType == CardType::Protector);
  ShowPart(seriesParts, isStatus && isSeries);
  ShowPart(skillChangeButton, isStatus && isSeries);
}

}  // namespace Varek::View::CardDetail
