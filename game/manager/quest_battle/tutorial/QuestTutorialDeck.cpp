/*
 * Deals the tutorial's lent cards, adds the art's button and closes up the row when a card is
 * used. LoadCardSprite fetches the pictures first and then starts CreateDeck without waiting for
 * it, so skillCardList still grows afterwards. The controller has to be set before that, because
 * each card is given it while being dealt. The order of skillCardList is the order on screen, and
 * the calls that lock, cool or move the cards work through that list.
 */
#include "game/manager/quest_battle/tutorial/QuestTutorialDeck.h"

#include "engine/motion/Tween.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/common/Copies.h"

namespace Varek::Manager::QuestBattle {

namespace {
constexpr float dealPause = 0.1f, moveTime = 0.2f, leaveTime = 1;
constexpr Vector2 rise{0, 50};
}  // namespace

Vector2 QuestTutorialDeck::SlotPosition(size_t slot) const {
  return deckCardGroup->deckCardPosition.at(slot)->GetObject().GetTransform().AnchoredPosition();
}

Routine QuestTutorialDeck::LoadCardSprite() {
  co_await deckCardAssets->Load(cardMstId.Get());
  StartTask(CreateDeck(dealPause));
}

Routine QuestTutorialDeck::CreateDeck(float delay) {
  for (size_t slot = 0; slot < cardMstId->size(); slot++) {
    const auto master = CardMstModelRepository::GetByCardMstId(cardMstId->at(slot));
    const Card card = skillCardList.emplace_back(AddCopy(Card(deckCardGroup->deckCardPrefab)));
    card->GetObject().SetName(fmt::format("card{}", slot));
    card->controller = controller;
    card->Init(static_cast<int>(slot), master->cardMstId, master->rarity, master->attribute,
               Model::Skill::SkillMstModelRepository::GetBySkillId(master->questSkillMstId),
               deckCardAssets->Find(master->cardMstId));
    card->SetInteractable(false);
    // The card starts 50 units below its slot and rises to it in 0.2 seconds; with a pause of 0.1
    // the next one starts while it is still moving.
    card->GetObject().GetTransform().SetAnchoredPosition(SlotPosition(slot) - rise);
    Tween::Move(card, SlotPosition(slot), moveTime);
    co_await Seconds(delay);
  }
}

Routine QuestTutorialDeck::LoadArtSprite() {
  co_await deckCardAssets->Load({artCardMstId.Get()});
  CreateArt();
}

void QuestTutorialDeck::CreateArt() {
  const auto card = CardMstModelRepository::GetByCardMstId(artCardMstId);
  artButton = AddCopy(decltype(artButton)(artCardPrefab), &artCardGroup->GetObject());
  artButton->GetObject().SetName("artButton");
  artButton->artMstId = card->questArtMstId;
  artButton->cardMstId = card->cardMstId;
  if (const auto picture = deckCardAssets->Find(card->cardMstId)) artButton->ArtImage()->SetSprite(picture);
  artButton->ArtButtonText()->SetText(
      std::to_string(Model::Art::ArtMstModelRepository::GetByArtId(card->questArtMstId)->sp));
  artButton->SetInteractable(false);
}

void QuestTutorialDeck::CardDeckEnableChange(bool enable) {
  for (const Card& card : skillCardList) card->SetInteractable(enable);
}

void QuestTutorialDeck::CardCoolTimeEffect(float actionDelayTime) {
  for (const Card& card : skillCardList) {
    card->SetCoolTime(actionDelayTime);
    // An earlier cool time may still be emptying the mask, and two tweens would then write the
    // fill at once.
    Tween::Kill(card->coolTimeMask);
    card->coolTimeMask->SetFillAmount(1);
    Tween::Property(card->coolTimeMask, &Image::FillAmount, &Image::SetFillAmount, 0.0f, actionDelayTime);
  }
}

Routine QuestTutorialDeck::DeckRefreshByUseSkill(int cardDataId, float actionDelayTime) {
  const auto found = std::ranges::find(skillCardList, cardDataId, [](const Card& card) { return card->cardDataId; });
  if (found == skillCardList.end()) co_return;
  const Card used = *found;
  used->Lift(rise.y);
  CardCoolTimeEffect(actionDelayTime);
  co_await Seconds(leaveTime);
  // Searched again by value, since the list may have changed during the wait, which would leave
  // the iterator from before it unusable.
  std::erase(skillCardList, used);
  used->GetObject().Destroy();
  // With five cards and the second one used, the third moves to slot 1, the fourth to 2 and the
  // fifth to 3.
  for (size_t slot = 0; const Card& card : skillCardList)
    Tween::Move(card, SlotPosition(slot++), moveTime).SetEase(Ease::InQuad);
}

}  // namespace Varek::Manager::QuestBattle
