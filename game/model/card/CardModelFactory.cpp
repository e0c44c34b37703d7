#include "engine/core/Log.h"
#include "game/model/card/CardModelRepository.h"

namespace Varek::Model::Card {

static RoutineOf<Ptr<CardModel>> CreateAvatarWeaponCardModelByUseFlag(bool isGvg) {
  PENDING("finds the first weapon of the deck in use (DeckModelRepository)");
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
