/*
 * Joins the master rows with the rows the player owns, so that callers get one model whether or
 * not the player has the entry. Single lookups find the master first and pass it through the
 * factory to Joined; whole lists go through AllJoinedWith, which reuses one set of owned rows. The
 * server is asked only by the coroutines, and only when no owned rows are stored.
 */
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/net/character/CharacterApi.h"

namespace Varek::Model::BattleCharacterMultiple {
namespace {

using Factory = BattleCharacterMultipleModelFactory;
using Masters = BattleCharacterMultipleMstModelRepository;
using Owned = BattleCharacterMultipleDataModel;
using OwnedRows = BattleCharacterMultipleDataModelRepository;

// The master must not be empty, since it is dereferenced at once; the factory's Create checks that
// first.
Ptr<BattleCharacterMultipleModel> Joined(const BattleCharacterMultipleMstModel& master, const OwnedRows::Models& rows) {
  const auto row = std::ranges::find(rows, master->battleCharacterMultipleMstId, &Owned::battleCharacterMultipleMstId);
  return row == rows.end() ? Factory::CreateFromMst(master) : Factory::CreateFromData(*row, master);
}

// Gives one model for each master, in the masters' order. An owned row without a master does not
// appear.
BattleCharacterMultipleModelRepository::Models AllJoinedWith(const OwnedRows::Models& rows) {
  BattleCharacterMultipleModelRepository::Models models;
  for (const auto& master : Masters::GetAll()) models.push_back(Joined(master, rows));
  return models;
}

}  // namespace

auto BattleCharacterMultipleDataModelRepository::GetAll() -> Models {
  const auto rows = Rdb::Instance().GetDataSync<Owned>();
  return {rows.begin(), rows.end()};
}

auto BattleCharacterMultipleDataModelRepository::GetBattleCharacterMultipleDataModelList(ApiErrors onError)
    -> RoutineOf<std::optional<Models>> {
  // No stored rows counts as not downloaded yet, so an empty store leads to a request. Afterwards
  // nullopt means that the request failed, while an empty list is a valid answer.
  if (auto rows = GetAll(); !rows.empty()) co_return rows;
  const auto answer = co_await Net::Http::Character::CharacterApi::GetBattleCharacterMultipleDataList({}, onError);
  if (!answer) co_return std::nullopt;
  co_return answer->battleCharacterMultipleDataList;
}

// Compared in Japan's time, which DisplayStartTime must therefore use as well; the starting moment
// itself counts.
bool BattleCharacterMultipleModel::CanDisplay() const { return ServerTime::JstNow() >= DisplayStartTime(); }

Ptr<BattleCharacterMultipleModel> BattleCharacterMultipleModelFactory::Create(const Owned& owned) {
  return CreateFromData(owned, Masters::GetByBattleCharacterMultipleMstId(owned.battleCharacterMultipleMstId));
}

Ptr<BattleCharacterMultipleModel> BattleCharacterMultipleModelFactory::Create(
    const BattleCharacterMultipleMstModel& master) {
  // Reads the owned rows anew on each call, so the model reflects what is stored at that moment.
  return master ? Joined(master, OwnedRows::GetAll()) : nullptr;
}

auto BattleCharacterMultipleModelRepository::GetAll() -> Models { return AllJoinedWith(OwnedRows::GetAll()); }

auto BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(ApiErrors onError)
    -> RoutineOf<std::optional<Models>> {
  const auto rows = co_await OwnedRows::GetBattleCharacterMultipleDataModelList(std::move(onError));
  if (!rows) co_return std::nullopt;
  co_return AllJoinedWith(*rows);
}

Ptr<BattleCharacterMultipleModel> BattleCharacterMultipleModelRepository::GetByBattleCharacterMultipleMstId(
    int battleCharacterMultipleMstId) {
  // Ids below 1 stand for no entry and give an empty pointer without a lookup.
  if (battleCharacterMultipleMstId < 1) return {};
  return Factory::Create(Masters::GetByBattleCharacterMultipleMstId(battleCharacterMultipleMstId));
}

Ptr<BattleCharacterMultipleModel> BattleCharacterMultipleModelRepository::GetByCharacterMstId(int characterMstId) {
  if (characterMstId < 1) return {};
  return Factory::Create(Masters::GetBy(&Masters::Record::characterMstId, characterMstId));
}

auto BattleCharacterMultipleModelRepository::GetListByItemMstIds(const std::set<int>& battleCharacterMultipleMstIds)
    -> Models {
  Models models;
  // The set yields ascending ids without duplicates. Those without a master are skipped, so {0, 3,
  // 5} gives a single model if only 3 is known, and positions cannot be matched to the ids.
  for (const int id : battleCharacterMultipleMstIds)
    if (auto model = GetByBattleCharacterMultipleMstId(id)) models.push_back(std::move(model));
  return models;
}

}  // namespace Varek::Model::BattleCharacterMultiple
