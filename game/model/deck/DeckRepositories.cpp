/*
 * Hands out decks, their slots and support jobs from the local tables, and asks the server when
 * these have nothing. Loads of decks read the table, await the request and read the table again,
 * so they rely on the request having filled it; slots are built from the answer instead. The ids
 * of the last chosen and last edited deck live in the key-value store. The remaining functions
 * write a job or a weapon effect into decks that the caller already holds.
 */
#include "game/model/deck/DeckRepositories.h"

#include "common/data/Kvs.h"
#include "game/data/deck/DeckStoredValues.h"
#include "game/net/deck/DeckApi.h"

namespace Varek::Model::Deck {

using namespace Data::Deck;

namespace {

// Gives one model for each row, in the same order, so slots from an answer have the same form as
// those read from the tables.
template <class Model>
std::vector<Model> HandlesOf(const std::vector<typename Model::RecordClass>& rows) {
  std::vector<Model> models;
  for (const auto& row : rows) models.emplace_back(MakePtr<typename Model::RecordClass>(row));
  return models;
}

template <class Value>
int StoredDeckDataId() {
  // With nothing stored, a default Value supplies the id, so callers never meet an empty optional.
  return Kvs::Instance().GetDataSync<Value>().value_or(Value()).deckDataId;
}

}  // namespace

DeckModelRepository::Decks DeckModelRepository::GetAll() {
  Decks decks;
  for (const DeckDataRecord& row : Rdb::Instance().GetDataSync<DeckDataRecord>())
    decks.push_back(MakePtr<DeckModel>(row));
  return decks;
}

Ptr<DeckModel> DeckModelRepository::GetByDeckDataId(int deckDataId) {
  const auto row = ReadModelBy<Mst::MstModel<DeckDataRecord>>(&DeckDataRecord::deckDataId, deckDataId);
  return row ? MakePtr<DeckModel>(*row) : MakePtr<DeckModel>();
}

RoutineOf<Loaded<Ptr<DeckModel>>> DeckModelRepository::GetDeckModelList(ApiErrors onError) {
  // Any deck in the table ends the search here, without a request. An empty list after a request
  // means that the player has no decks; nullopt means that the request failed.
  if (Decks known = GetAll(); !known.empty()) co_return known;
  if (!co_await DeckApi::GetDeckDataList({}, onError)) co_return std::nullopt;
  co_return GetAll();
}

// Callers have two cases to tell apart: nullptr after a failed request, and a model without a
// record when the request went through but brought no such deck.
RoutineOf<Ptr<DeckModel>> DeckModelRepository::GetDeckModel(int deckId, ApiErrors onError) {
  // The pointer itself is never null here, so only HasRecord tells whether the table had the deck.
  if (const auto known = GetByDeckDataId(deckId); known->HasRecord()) co_return known;
  if (!co_await DeckApi::GetDeckDataList({}, onError)) co_return nullptr;
  co_return GetByDeckDataId(deckId);
}

int DeckModelRepository::GetLastSelectDeckDataId() { return StoredDeckDataId<DeckLastSelectValue>(); }
int DeckModelRepository::GetLastEditDeckDataId() { return StoredDeckDataId<DeckLastEditValue>(); }

void DeckModelRepository::SetLastSelectDeckDataId(int deckDataId) {
  Kvs::Instance().SetData(DeckLastSelectValue{.deckDataId = deckDataId});
}
void DeckModelRepository::SetLastEditDeckDataId(int deckDataId) {
  Kvs::Instance().SetData(DeckLastEditValue{.deckDataId = deckDataId});
}

Ptr<DeckModel> DeckModelRepository::SetCharacterToDeck(Ptr<DeckModel> deckModel, const Jobs& characterModelList) {
  const auto job = std::ranges::find(characterModelList, deckModel->CharacterDataId(),
                                     [](const auto& job) { return job->CharacterDataId(); });
  // Passing nullptr clears a job from an earlier call, which would otherwise stay on the deck. The
  // deck itself must not be null.
  deckModel->SetDeckCharacter(job == characterModelList.end() ? nullptr : *job);
  return deckModel;
}

DeckModelRepository::Decks DeckModelRepository::SetCharacterToDeckList(Decks deckModelList,
                                                                       const Jobs& characterModelList) {
  // The result can be dropped, as the job is set through the pointer, on the very deck that is in
  // the list.
  for (const auto& deck : deckModelList) SetCharacterToDeck(deck, characterModelList);
  return deckModelList;
}

DeckModelRepository::Decks DeckModelRepository::SetWeaponSpecialEffectToDeckList(
    Decks deckModelList, const std::vector<int>& bonusDeckList) {
  for (const auto& deck : deckModelList)
    deck->SetSpecialWeaponEffect(std::ranges::count(bonusDeckList, deck->DeckDataId()) > 0);
  return deckModelList;
}

std::vector<DeckDetailModel> DeckDetailModelRepository::GetByDeckDataId(int deckDataId) {
  return ReadModels<DeckDetailModel>(Where(&DeckDetailDataRecord::deckDataId) == deckDataId);
}

// From the answer itself: by the time this goes on, that for another deck may have taken the tables.
RoutineOf<std::optional<DeckSlots>> DeckDetailModelRepository::GetDeckSlots(int deckId, ApiErrors onError) {
  // The cards alone decide: a deck without any in the table is asked for again. Nothing is awaited
  // between the two reads, so cards and support jobs belong to the same state of the tables.
  if (auto known = GetByDeckDataId(deckId); !known.empty())
    co_return DeckSlots{std::move(known), SupportJobModelRepository::GetByDeckDataId(deckId)};
  const auto answer = co_await DeckApi::GetDeckDetailDataList({.deckDataId = deckId}, {}, onError);
  if (!answer) co_return std::nullopt;
  co_return DeckSlots{HandlesOf<DeckDetailModel>(answer->deckDetailDataList),
                      HandlesOf<SupportJobModel>(answer->supportJobList)};
}

// Goes the way of GetDeckSlots and drops the support jobs. An empty list is a deck without cards,
// nullopt a failed request.
RoutineOf<Loaded<DeckDetailModel>> DeckDetailModelRepository::GetDeckDetailModelList(int deckId, ApiErrors onError) {
  auto slots = co_await GetDeckSlots(deckId, std::move(onError));
  if (!slots) co_return std::nullopt;
  co_return std::move(slots->cards);
}

std::vector<SupportJobModel> SupportJobModelRepository::GetByDeckDataId(int deckDataId) {
  return ReadModels<SupportJobModel>(Where(&SupportJobDataRecord::deckDataId) == deckDataId);
}

}  // namespace Varek::Model::Deck
