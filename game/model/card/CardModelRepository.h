#pragma once
#include "game/model/card/CardModel.h"
#include "game/model/common/OwnedRows.h"

namespace Varek::Model::Card {

class CardMstContainer;

struct CardModelFactory {
  static Ptr<CardModel> Create(CardDataModel cardDataModel, CardMstModel cardMstModel, CardSlots slots);
  static Ptr<CardModel> CreateMakeData(const CardMstModel& cardMstModel, CardSlots slots);
  static Ptr<CardModel> CreateByDataAndMst(CardDataModel cardDataModel, CardMstModel cardMstModel);

  // The weapon that the player's avatar holds: none without such a deck, with an empty first place, or after a failure.
  static RoutineOf<Ptr<CardModel>> CreateQuestAvatarWeaponCardModel();
  static RoutineOf<Ptr<CardModel>> CreateGvgAvatarWeaponCardModel();
};

// Joins cards with their masters. Every call makes new models; a card whose master is missing has only its record.
//
//   const auto cards = co_await CardModelRepository::GetCardModelList(onError);
//   if (!cards) co_return;
struct CardModelRepository {
  // All cards at hand, and all in the warehouse. They are fetched when the device knows none.
  static RoutineOf<Loaded<Ptr<CardModel>>> GetCardModelList(ApiErrors onError = {});
  static RoutineOf<Loaded<Ptr<CardModel>>> GetCardModelListByStorageData(ApiErrors onError = {});

  static CardModels GetCardModelItrByCardData(const std::vector<CardDataModel>& cardDataModelItr);
  // An id that the local table lacks gives no card.
  static CardModels GetCardModelItrByCardDataIdList(const std::vector<int>& cardDataIdList);
  // These have no skills or arts.
  static CardModels GetCardModelList(const std::vector<CardDataModel>& cardDataModelList,
                                     const std::vector<CardMstModel>& cardMstModelList);

  // One card with its skills and arts: one that the player needn't have, or one of the player's.
  static Ptr<CardModel> GetCardModel(int cardMstId);
  static Ptr<CardModel> GetCardModel(const CardDataModel& cardDataModel);
  // The preview: at its highest level before any limit break, with every skill at its best.
  static Ptr<CardModel> MakeCardModel(int cardMstId);
  // No preview, but what GetCardModel gives, for screens that make many.
  static Ptr<CardModel> MakeCardModel(int cardMstId, const CardMstContainer& cardMstContainer);
  // The bare master, without skills or arts.
  static Ptr<CardModel> GetCardModelByCardMstId(int cardMstId);
  static Ptr<CardModel> GetCardModelByCardMstId(int cardMstId, const CardMstContainer& cardMstContainer);

  // CardType::None keeps all.
  static CardModels FilterModelByCardType(CardModels cardModelList, CardType cardType);
  // Marks the cards that raise the drops of an area which is open now, and gives the same cards.
  static CardModels AddSpecialEffectInfoToCardModelList(CardModels cardModelList);
};

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardModelFactory;
using Model::Card::CardModelRepository;
}  // namespace Varek
