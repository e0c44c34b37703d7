/*
 * Lists missions, hands out their rewards and counts what players do outside the game. The four
 * outside handlers go through Count, which records the deed and answers with plain success. That
 * answer carries no progress, so the client sees the effect when it asks for a list again.
 */
#include <algorithm>

#include "game/model/ad/UserAdDataModel.h"
#include "standin/player/Deeds.h"
#include "standin/player/Missions.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Mission;
using Korvo::BriscEmptyReq;
using Varek::CommonRes;

static const Handler list(MissionApi::GetMissionDataList.url, [](const BriscEmptyReq&, Player& player) {
  using Varek::Data::Ad::UserAdDataRecord;
  GetMissionDataRes answer{MissionDataOf(player)};
  const auto& films = player.All<UserAdDataRecord>();
  // The player's advertisement records are searched by adType for the mission kind; the first
  // match is copied into the answer, and without one userAdData stays as it was.
  const auto film =
      std::ranges::find(films, static_cast<int>(Varek::Model::Ad::AdTypes::Mission), &UserAdDataRecord::adType);
  if (film != films.end()) answer.userAdData = *film;
  return answer;
});

static const Handler receive(MissionApi::GetMissionReward.url, [](const MissionDataListReq& request, Player& player) {
  return OrRefusal(&GetMissionRewardRes::message, [&] {
    // Rewards are received before the list is built, so the answer shows the missions as they
    // stand afterwards.
    ReceiveMissionRewards(player, request.distributeMstId);
    return GetMissionRewardRes{.success = true, .missionDataRecordList = MissionDataOf(player)};
  });
});

static const Handler guildList(MissionApi::GetGuildMissionDataList.url,
                               [](const BriscEmptyReq&, Player& player) { return GuildMissionsOf(player); });

// The client is believed that the player went there.
static CommonRes Count(Player& player, Deed deed, int objectId = 0) {
  // An objectId of 0 is passed for deeds that concern no particular object, such as following or
  // linking an account.
  CountDeed(player, deed, objectId);
  return {.success = true};
}

static const Handler follow(MissionApi::TwitterMission.url,
                            [](const BriscEmptyReq&, Player& player) { return Count(player, Deed::twitter); });
// The object comes from the request and is counted along with the deed, as it is for visits to a
// page; it is not compared with the mission table here.
static const Handler post(MissionApi::TwitterTweetMission.url, [](const OutsideMissionReq& request, Player& player) {
  return Count(player, Deed::twitterTweet, request.conditionsObjectId);
});
static const Handler visit(MissionApi::UrlTransitionMission.url, [](const OutsideMissionReq& request, Player& player) {
  return Count(player, Deed::urlTransition, request.conditionsObjectId);
});
static const Handler link(MissionApi::AccountLinkedMission.url,
                          [](const BriscEmptyReq&, Player& player) { return Count(player, Deed::setMigration); });

}  // namespace Standin
