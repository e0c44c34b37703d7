/*
 * Fetches what is shown about a match's best player: the award itself from the game's server, and
 * one guild's contribution ranking from Firestore. The ranking is asked for by battle, match and
 * guild.
 */
#pragma once
#include "game/data/voz_player_contribution/VozGvgPlayerContribution.h"
#include "game/net/common/PlainCall.h"
#include "game/net/voz_mvp_award/VozMvpAwardRecords.h"

namespace Varek::Net::Http::VozMvpAward {

struct VozMvpAwardApi {
  static constexpr PlainCall<GetGvgMvpDataRes, GetGvgMvpDataReq> GetGvgMvpData{
      "/api/voz_final_tournament_received/get_gvg_mvp_data"};

  // The first part of each collection's name. It has to equal what the documents were stored
  // under, or the ranking won't be found.
  static constexpr const char* VozGvgPlayerContributionPrefix = "VozGvgPlayerContribution";
  // From the cloud's documents: BaseController::CheckFirestoreForVoz comes first. One of the callbacks runs.
  static void GetVozGvgPlayerContributionRanking(int battleNum, int gvgDataId, int guildDataId,
                                                 std::function<void(const VozGvgPlayerContributionRes&)> callback,
                                                 ApiErrors onError = {});
};

}  // namespace Varek::Net::Http::VozMvpAward

namespace Varek {
using Net::Http::VozMvpAward::VozMvpAwardApi;
}  // namespace Varek
