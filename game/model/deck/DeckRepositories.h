#pragma once
#include "game/model/common/OwnedRows.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/model/deck/DeckModel.h"

// Decks are fetched when their table has nothing for the question. Every load ends; after a failure it gives none, and
// onError has had the reason. Plain reads never fetch.
//
//   const auto decks = co_await DeckModelRepository::GetDeckModelList(onError);
//   if (!decks) co_return;
namespace Varek::Model::Deck {

struct DeckModelRepository {
  using Decks = std::vector<Ptr<DeckModel>>;
  using Jobs = std::vector<Ptr<CharacterModel>>;

  static Decks GetAll();
  // Never none: one without a record when the table doesn't have it.
  static Ptr<DeckModel> GetByDeckDataId(int deckDataId);
  static RoutineOf<Loaded<Ptr<DeckModel>>> GetDeckModelList(ApiErrors onError = {});
  // One without a record when the player has no such deck.
  static RoutineOf<Ptr<DeckModel>> GetDeckModel(int deckId, ApiErrors onError = {});

  // 0 until one has been stored.
  static int GetLastSelectDeckDataId();
  static void SetLastSelectDeckDataId(int deckDataId);
  static int GetLastEditDeckDataId();
  static void SetLastEditDeckDataId(int deckDataId);

  // These give back the decks that they were given. A deck whose job is not in the list has none afterwards.
  static Ptr<DeckModel> SetCharacterToDeck(Ptr<DeckModel> deckModel, const Jobs& characterModelList);
  static Decks SetCharacterToDeckList(Decks deckModelList, const Jobs& characterModelList);
  static Decks SetWeaponSpecialEffectToDeckList(Decks deckModelList, const std::vector<int>& bonusDeckList);
};

// The slots of one deck that hold something.
struct DeckSlots {
  std::vector<DeckDetailModel> cards;
  std::vector<SupportJobModel> supportJobs;
};

// The tables hold one deck at a time: who needs its support jobs as well asks for both in one step.
struct DeckDetailModelRepository {
  static std::vector<DeckDetailModel> GetByDeckDataId(int deckDataId);
  static RoutineOf<std::optional<DeckSlots>> GetDeckSlots(int deckId, ApiErrors onError = {});
  static RoutineOf<Loaded<DeckDetailModel>> GetDeckDetailModelList(int deckId, ApiErrors onError = {});
};

struct SupportJobModelRepository {
  static std::vector<SupportJobModel> GetByDeckDataId(int deckDataId);
};

}  // namespace Varek::Model::Deck

namespace Varek {
using Model::Deck::DeckDetailModelRepository;
using Model::Deck::DeckModelRepository;
using Model::Deck::SupportJobModelRepository;
}  // namespace Varek
