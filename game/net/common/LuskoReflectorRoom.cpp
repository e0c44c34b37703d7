/*
 * Turns joining, leaving and battle commands into URLs and passes them to the relay connection.
 * Joining first has the battle on the current screen check that it is still being played; leaving
 * goes straight to the connection. The commands meet in Send, which puts their parameters into the
 * query and emits them with an empty body.
 */
#include "game/net/common/LuskoReflectorRoom.h"

#include <fmt/ranges.h>

#include "common/util/StringUtil.h"
#include "engine/core/Log.h"
#include "game/config/AppUrl.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/net/common/BattleRelay.h"

namespace Varek::Net::Common {

// For the namespace "gvg" and room "12", "join_room" gives the path
// "/json/gvg/join_room?room_id=12", which AppUrl then completes.
std::string LuskoReflectorRoom::UrlOf(const char* command) const {
  return Config::AppUrl::GetApiUrlForReflector("/json/" + Namespae + "/" + command + "?room_id=" + RoomId);
}

void LuskoReflectorRoom::Join() {
  CurrentScreen::Send<EventHandler::Battle::IBattleEventHandler>([this](auto& battle) {
    // The answer may come after the room is gone, and `this` is a bare pointer. The weak pointer
    // to `alive` must therefore be tested before any member is touched.
    battle.OnCheckBattlePlaying([this, room = std::weak_ptr(alive)] {
      if (room.expired()) return;
      Log::Debug("##LuskoReflectorRoom_Join()");
      const std::string url = UrlOf("join_room");
      // Or-ed in, so that a flag set earlier survives a join made while the connection is closed.
      joinsAgain |= Connection->IsOpen();  // else it is sent as soon as the connection opens
      JoinThrough(url);
      Log::Debug("##LuskoReflectorRoom_Join() room_id:{} url:{}", RoomId, url);
    });
  });
}

void LuskoReflectorRoom::Leave(std::function<void()> ackCallback) {
  Log::Debug("##LuskoReflectorRoom_Leave()");
  const std::string url = UrlOf("leave_room");
  Connection->LeaveRoom(RoomId, url, std::move(ackCallback));
  Log::Debug("##LuskoReflectorRoom_Leave() room_id:{} url:{}", RoomId, url);
}

void LuskoReflectorRoom::AttackPlayerMulti(const std::vector<int>& enemyTargetMemberRankList) {
  // No targets, no command. Otherwise the ranks travel as one parameter: {3, 5} becomes "3,5".
  if (enemyTargetMemberRankList.empty()) return;
  const auto ranks = fmt::format("{}", fmt::join(enemyTargetMemberRankList, ","));
  Send("AttackPlayerMulti", {"enemyTargetMemberRanks", ranks});
}

void LuskoReflectorRoom::SkillExecPlayer(int cardDataId, int ownTargetMemberRank, int enemyTargetMemberRank) {
  Send("SkillExecPlayer", {"cardDataId", cardDataId, "ownTargetMemberRank", ownTargetMemberRank,
                           "enemyTargetMemberRank", enemyTargetMemberRank});
}

void LuskoReflectorRoom::ArtPreparePlayer(int artMstId) { Send("ArtPreparePlayer", {"artId", artMstId}); }

void LuskoReflectorRoom::Send(std::string_view command, std::initializer_list<FormatArgument> parameters) {
  // A command without parameters gets no question mark, so its URL ends as CommandUrl made it.
  const std::string query = parameters.size() > 0 ? "?" + StringUtil::GetUrlParam(parameters) : "";
  EmitServer(BattleRelay::CommandUrl(Namespae, command) + query, "");
}

}  // namespace Varek::Net::Common
