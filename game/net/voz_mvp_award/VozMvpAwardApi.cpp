/*
 * Reads the players' contributions to one battle from Firestore instead of the game's server.
 */
#include "game/net/voz_mvp_award/VozMvpAwardApi.h"

#include "game/net/firestore/FirestoreAgent.h"

namespace Varek::Net::Http::VozMvpAward {

void VozMvpAwardApi::GetVozGvgPlayerContributionRanking(
    int battleNum, int gvgDataId, int guildDataId, std::function<void(const VozGvgPlayerContributionRes&)> callback,
    ApiErrors onError) {
  // Battle 2, gvgDataId 15 and guildDataId 7 give the collection VozGvgPlayerContribution_2_15_7.
  // The order of the parts is fixed by the stored names.
  Firestore::FirestoreAgent::GetCollection<VozGvgPlayerContributionRes>(
      fmt::format("{}_{}_{}_{}", VozGvgPlayerContributionPrefix, battleNum, gvgDataId, guildDataId),
      std::move(callback), std::move(onError));
}

}  // namespace Varek::Net::Http::VozMvpAward
