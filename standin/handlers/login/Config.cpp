#include "game/data/mst/MissionMstRecords.h"
#include "game/net/config/ConfigApi.h"
#include "standin/SampleTexts.h"
#include "standin/Sentences.h"
#include "standin/guild/GuildEvents.h"
#include "standin/player/Deeds.h"
#include "standin/player/WorldChatPlace.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Config;
using Engine::DateTime;
using Korvo::BriscEmptyReq;

// The finals, the rounds in the slot of the player's guild, and the colosseum event. An operator's tournament stays.
static void FollowSeason(Player& player, GetConfigRes& answer) {
  World& world = player.world;
  const auto finals = SlotsOn(world, SeasonDay(world, finalDay));
  if (finals.empty()) return;
  const SlotTimes final = finals[MainSlotOf(world)];
  answer.gvgUltimateConfig = {{}, final.start, final.end};
  if (answer.gvgColosseumSpecialEventConfig) {
    answer.gvgColosseumSpecialEventConfig->startTime = SeasonDay(world, firstColosseumDay);
    answer.gvgColosseumSpecialEventConfig->endTime = SeasonDay(world, daysPerSeason + 1) - Engine::TimeSpan(0, 0, 1);
  }
  if (!answer.tournamentConfig || answer.tournamentConfig->tournamentEventId) return;
  GuildTournament& tournament = SeasonsOf(world).Tournament();
  const StoredGuild* guild = GuildOf(player);
  const TournamentEntry* entry = guild ? tournament.Find(guild->Id()) : nullptr;
  answer.tournamentConfig = {{}, tournament.eventId, {}};
  for (int round = 1; round <= roundCount; round++) {
    const auto slots = SlotsOn(world, tournament.DayOfRound(round));
    const int slot = entry ? entry->slot : MainSlotOf(world);
    if (slot < std::ssize(slots))
      answer.tournamentConfig->gvgTournamentTimeTable.push_back({round, slots[slot].start, slots[slot].end});
  }
}

// Their details say when the missions of the colosseum days can be done.
static void NameColosseumDays(Player& player, GetConfigRes& answer) {
  const auto day = [&](int number) { return SeasonDay(player.world, number).ToString("d", CultureOf(player)); };
  for (const auto& mission : player.world.Master().All<Varek::Data::Mst::MissionMstRecord>())
    if (mission.triggerType == static_cast<int>(Deed::gvgParticipating) && mission.conditionsObjectId)
      answer.missionAdditionalColumnList.push_back(
          {.missionMstId = mission.missionMstId,
           .explanationText =
               Sentence("This season: {0} and {1} (Japan time).", day(firstColosseumDay), day(daysPerSeason))});
}

// Each login draws one of the rooms with a star.
static void RecommendLastRoom(Player& player, GetConfigRes& answer) {
  const int last = player.One<WorldChatPlace>().roomNumber;
  if (answer.worldChat && last >= 0 && last < std::ssize(answer.worldChat->roomList))
    answer.worldChat->roomList[static_cast<size_t>(last)].flag = 1;
}

static const Handler getConfig("/api/config/get_config", [](const BriscEmptyReq&, Player& player) {
  GetConfigRes answer = player.world.config.One<GetConfigRes>();
  const DateTime today = player.world.Now().Date();
  if (auto& april = answer.aprilFoolConfig)  // comes each year
    for (DateTime* time : {&april->startTime, &april->endTime}) *time = time->AddYears(today.Year() - time->Year());
  NameColosseumDays(player, answer);
  RecommendLastRoom(player, answer);
  if (!answer.gvgConfig) return answer;
  for (auto& slot : answer.gvgConfig->timetable)
    for (DateTime* time : {&slot.battleStartTime, &slot.battleEndTime}) *time = today + time->TimeOfDay();
  FollowSeason(player, answer);
  return answer;
});

static const Handler getResourceConfig("/api/config/get_client_resource_management_config",
                                       [](const BriscEmptyReq&, Player& player) {
                                         return player.world.config.One<GetClientResourceManagementConfigRes>();
                                       });

static const Handler getUserConfig("/api/user_config/get_user_config", [](const BriscEmptyReq&, Player& player) {
  return player.One<GetPushNotificationConfigRes>();
});

static const Handler updateUserConfig("/api/user_config/update_user_config",
                                      [](const UpdatePushNotificationConfigReq& request, Player& player) {
                                        ColumnNameList& held = player.One<GetPushNotificationConfigRes>();
                                        held = request.columnNameList;
                                        return Varek::CommonRes{.success = true};
                                      });

}  // namespace Standin
