/*
 * Builds card models from parts that the caller already has, and finds the weapon of the avatar
 * for either use of a deck. The search awaits the decks, the places of the chosen deck and the
 * player's cards in turn, then lets CardModelRepository join the weapon with its masters. A step
 * that fails or finds nothing ends it with a null pointer.
 */
#include "game/model/card/CardModelRepository.h"
#include "game/model/deck/DeckRepositories.h"

namespace Varek::Model::Card {

static RoutineOf<Ptr<CardModel>> CreateAvatarWeaponCardModelByUseFlag(bool isGvg) {
  const auto decks = co_await DeckModelRepository::GetDeckModelList();
  if (!decks) co_return nullptr;
  const auto deck =
      std::ranges::find_if(*decks, [&](const auto& each) { return isGvg ? each->IsGvg() : each->IsQuest(); });
  if (deck == decks->end()) co_return nullptr;
  const auto slots = co_await DeckDetailModelRepository::GetDeckDetailModelList((*deck)->DeckDataId());
  // The list itself isn't used here. Awaiting it lets the card records load before GetByCardDataId
  // looks one up without waiting.
  if (!slots || !co_await CardDataModelRepository::GetCardModelList()) co_return nullptr;
  for (const DeckDetailModel& slot : *slots) {
    if (slot->position != 0 || slot->isSubDeck || slot->cardDataId == 0) continue;
    const CardDataModel weapon = CardDataModelRepository::GetByCardDataId(slot->cardDataId);
    // The first filled place 0 outside the sub deck decides: if its record isn't found, no later
    // place is tried.
    co_return weapon ? CardModelRepository::GetCardModel(weapon) : nullptr;
  }
  co_return nullptr;
}

Ptr<CardModel> CardModelFactory::Create(CardDataModel cardDataModel, CardMstModel cardMstModel, CardSlots slots) {
  return MakePtr<CardModel>(std::move(cardDataModel), std::move(cardMstModel), std::move(slots));
}

Ptr<CardModel> CardModelFactory::CreateMakeData(const CardMstModel& cardMstModel, CardSlots slots) {
  return CardModel::Preview(cardMstModel, std::move(slots));
}

Ptr<CardModel> CardModelFactory::CreateByDataAndMst(CardDataModel cardDataModel, CardMstModel cardMstModel) {
  return Create(std::move(cardDataModel), std::move(cardMstModel), {});
}

RoutineOf<Ptr<CardModel>> CardModelFactory::CreateQuestAvatarWeaponCardModel() {
  return CreateAvatarWeaponCardModelByUseFlag(false);
}

RoutineOf<Ptr<CardModel>> CardModelFactory::CreateGvgAvatarWeaponCardModel() {
  return CreateAvatarWeaponCardModelByUseFlag(true);
}

}  // namespace Varek::Model::Card
