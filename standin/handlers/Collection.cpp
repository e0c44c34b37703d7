/*
 * Answers with the player's stored collection entries plus one entry for each battle character
 * they hold, made afresh from the character records at every request.
 */
#include "game/data/battle_character_multiple/BattleCharacterMultipleDataRecord.h"
#include "game/model/card/CardTypes.h"
#include "game/net/collection/CollectionApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using Korvo::BriscEmptyReq;

static const Handler collection("/api/collection/get_varek_collection_data", [](const BriscEmptyReq&, Player& player) {
  // What a new player begins with belongs in it too.
  CardsOf(player);
  // The results of both calls are dropped; they have to run before the entries are read, or what
  // they add would be missing from this answer.
  JobsOf(player);
  // A copy, so the characters pushed below reach the answer but not the player's stored list,
  // where they would pile up with each request.
  auto entries = player.All<Varek::Data::Collection::CollectionDataRecord>();
  for (const auto& hero : player.All<Varek::Data::BattleCharacterMultiple::BattleCharacterMultipleDataRecord>())
    entries.push_back({.objectType = static_cast<int>(Varek::CollectionObjectType::BattleCharacterMultiple),
                       .objectId = hero.battleCharacterMultipleMstId,
                       .createdTime = hero.createdTime.ToString("yyyy-MM-dd HH:mm:ss")});
  return Varek::Net::Http::Collection::GetCollectionDataRes{std::move(entries)};
});

}  // namespace Standin
