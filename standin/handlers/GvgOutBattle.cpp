/*
 * Works out when the player's guild fights next and which phase that battle is in. NextBattleOf
 * derives it from the guild's chosen slots, the configured timetable and the world's clock, and
 * stores nothing. Both handlers and IsInGuildBattle build on it, so they agree about the same
 * moment.
 */
#include "game/model/gvg_out_battle/CurrentGvgScheduleModel.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "standin/Guilds.h"
#include "standin/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::GvgOutBattle;
using Korvo::BriscEmptyReq;
using Varek::Model::GvgOutBattle::CurrentGvgScheduleRecord;
using Varek::Model::GvgOutBattle::gvgType;

// The battle of the player's guild that is on or comes next; of the type None without a guild.
static CurrentGvgScheduleRecord NextBattleOf(Player& player) {
  const StoredGuild* guild = GuildOf(player);
  const auto& config = player.world.config.One<Varek::Net::Http::Config::GetConfigRes>().gvgConfig;
  if (!guild || !config) return {};
  const Engine::DateTime now = player.world.Now();
  // Tomorrow is needed once the last chosen slot of today has ended.
  for (const auto day : {now.Date(), now.Date().AddDays(1)}) {
    for (size_t i = 0; i < config->timetable.size(); i++) {
      const auto start = day + config->timetable[i].battleStartTime.TimeOfDay();
      const auto end = day + config->timetable[i].battleEndTime.TimeOfDay();
      // Bit i of gvgTimeType stands for row i of the timetable: 5, binary 101, chooses rows 0 and
      // 2. A battle under way has not reached its end and is still returned. The first hit wins,
      // so the rows have to be in order of time.
      if (!(guild->data.gvgTimeType >> i & 1) || end <= now) continue;
      return {.type = static_cast<int>(gvgType::BaseGvg),
              .eveTime = start.AddSeconds(-config->battleWaitTime),
              .startTime = start,
              .endTime = end};
    }
  }
  return {};
}

bool IsInGuildBattle(Player& player) {
  const CurrentGvgScheduleRecord battle = NextBattleOf(player);
  // The end needs no check, as NextBattleOf passes over battles that have ended.
  return battle.type != 0 && battle.startTime <= player.world.Now();
}

static const Handler schedule(GvgOutBattleApi::GetCurrentGvgScheduleUrl, [](const BriscEmptyReq&, Player& player) {
  return GetCurrentGvgScheduleRes{NextBattleOf(player)};
});

// Which events run stands in world.shared; the status follows the clock.
static const Handler viewParams(GvgOutBattleApi::GetGvgViewParamsUrl, [](const BriscEmptyReq&, Player& player) {
  constexpr int notOpen = 1, matching = 2, open = 3;
  const CurrentGvgScheduleRecord battle = NextBattleOf(player);
  const Engine::DateTime now = player.world.Now();
  const bool isNear = battle.type != 0 && battle.eveTime <= now;
  GetGvgViewParamsRes answer = player.world.shared.One<GetGvgViewParamsRes>();
  // With a start at 21:00 and a battleWaitTime of 600 seconds, the status is 1 before 20:50, 2
  // from then on, and 3 from 21:00 until the battle ends.
  answer.status = !isNear ? notOpen : now < battle.startTime ? matching : open;
  answer.isBattleWaitTime = answer.status == matching;
  if (!answer.gve) answer.gve.emplace();
  return answer;
});

}  // namespace Standin
