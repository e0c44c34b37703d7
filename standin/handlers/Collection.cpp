#include "game/net/collection/CollectionApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Handler.h"

namespace Standin {

using Korvo::BriscEmptyReq;

static const Handler collection("/api/collection/get_varek_collection_data", [](const BriscEmptyReq&, Player& player) {
  // What a new player begins with belongs in it too.
  CardsOf(player);
  JobsOf(player);
  return Varek::Net::Http::Collection::GetCollectionDataRes{
      player.All<Varek::Data::Collection::CollectionDataRecord>()};
});

}  // namespace Standin
