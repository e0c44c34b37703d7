// What players read, watch and replay again.
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/net/museum/MuseumApi.h"
#include "standin/guild/GuildBattleResults.h"
#include "standin/player/Deeds.h"
#include "standin/quest/Quests.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Varek::Net::Http::Museum;
using Korvo::BriscEmptyReq;
using Varek::Data::Mst::MovieResourceMstRecord;
using Varek::Model::Mst::MuseumTermType;

// Collects the progress on one map, area by area: the ids of the stages the player has cleared,
// and whatever NoiseOf gives for the area. The second list is filled even for an area without a
// cleared stage.
const Handler stories(MuseumApi::GetMainScenarioProgress.url, [](const GetMainScenarioProgressReq& request,
                                                                 Player& player) {
  World& world = player.world;
  // The areas are compared with the id of the map that MapOf finds, not with the number in the
  // request.
  const int map = MapOf(world, request.questMapMstId).questMapMstId;
  GetMainScenarioProgressRes answer;
  for (const auto& area : world.Master().All<VarekQuestAreaMstRecord>()) {
    if (area.questMapMstId != map) continue;
    for (const auto& stage : StagesOf(world, area.questAreaMstId))
      if (IsStageCleared(player, stage.questStageMstId)) answer.questStageMstIds.push_back(stage.questStageMstId);
    std::ranges::copy(NoiseOf(player, area.questAreaMstId), std::back_inserter(answer.impossibleQuestAreaList));
  }
  return answer;
});

// Counts the records that carry the deed, not the amounts inside them: three records give 3,
// however often the deed was done in each.
int DaysWith(Player& player, Deed deed) {
  return static_cast<int>(std::ranges::count(player.All<DeedCount>(), static_cast<int>(deed), &DeedCount::deed));
}

// Films that only the server can give have not been given to anybody yet.
bool IsUnlocked(Player& player, const MovieResourceMstRecord& movie) {
  // The meaning of museumTermId depends on the type: a stage for Quest and QuestVisible, a number
  // of days for GvgWin and LoginBonus. A LoginBonus film with 7 stays locked at six login records
  // and opens at the seventh.
  switch (static_cast<MuseumTermType>(movie.museumTermType)) {
    case MuseumTermType::None: return true;
    case MuseumTermType::Quest: return IsStageCleared(player, movie.museumTermId);
    case MuseumTermType::GvgWin: return DaysWith(player, Deed::gvgWinWhenMypageAccess) >= movie.museumTermId;
    case MuseumTermType::LoginBonus: return DaysWith(player, Deed::login) >= movie.museumTermId;
    // Weaker than Quest: the stage has to be open to the player but need not be cleared.
    case MuseumTermType::QuestVisible: return !IsStageLocked(player, movie.museumTermId);
    case MuseumTermType::ServerDirect: return false;
  }
  // Reached when the table holds a number that is none of the cases above; such a film stays
  // locked.
  return false;
}

const Handler movies(MuseumApi::GetAvailableMovies.url, [](const BriscEmptyReq&, Player& player) {
  GetAvailableMoviesRes answer;
  for (const auto& movie : player.world.Master().All<MovieResourceMstRecord>())
    if (movie.isMuseum && IsUnlocked(player, movie)) answer.movieResourceMstIds.push_back(movie.movieResourceMstId);
  return answer;
});

// The limit goes out with the battles, so the client learns from the server how many may be kept.
const Handler battles(MuseumApi::GetAvailableFavoriteReplayData.url, [](const BriscEmptyReq&, Player& player) {
  return GetFavoriteReplayRes{FavouriteBattlesOf(player), static_cast<int>(mostFavouriteBattles)};
});

// A kept battle is found by an id made of gvgDataId and battleNum together, since the request
// names it by both. What RenameBattle returns becomes the answer.
const Handler rename(MuseumApi::SetFavoriteReplayDataLabel.url,
                     [](const SetFavriteReplayDataLabelReq& request, Player& player) {
                       return SetFavoriteDataLabelRes{
                           RenameBattle(player, KeptBattleId(request.gvgDataId, request.battleNum), request.labelStr)};
                     });

}  // namespace
}  // namespace Standin
