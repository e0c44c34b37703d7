#pragma once
#include "engine/data/DateTime.h"
#include "game/data/gvg_battle/GvgBattleTypes.h"
#include "game/event_handler/common/FirestoreInitialData.h"

namespace Varek::Data::GvgBattle {
struct GvgBattleGuildMemberRecord;
}
namespace Varek::Data::GvgReplay {
struct GvgReplayBattleContext;
}
namespace Varek::Net::Http::GvgBattleReplay {
struct GvgBattleHistoryDataListRes;
struct GvgBattleUserDataHistory;
struct ReplayGvgSituationHistoryRes;
}  // namespace Varek::Net::Http::GvgBattleReplay

namespace Varek::Controller::GvgBattle {

// What "GvgBattleControllerVer2" is opened with by who watches a battle; one who fights in it brings nothing.
//
//   SpectateInitialData data{.battleNum = battle.battleNum, .gvgDataId = battle.gvgDataId, .ownGuildId = guildId};
//   data.firestoreShardId = battle.replay.firestoreShardId - 1;
struct SpectateInitialData : EventHandler::Common::FirestoreInitialData {
  using DisplayChapterType = Data::GvgBattle::DisplayChapterType;

  TimeSpan elapsedTime;  // where in the battle to begin
  int battleNum{}, gvgDataId{};
  int ownGuildId{};  // whose side is the left one
  GvgPlayType gvgPlayType{};
  DisplayChapterType selectedDisplayChapterType{};

  // A seek in a replay opens the screen anew, with what has been read already.
  bool isMiddlePlay{};
  Ptr<std::vector<Net::Http::GvgBattleReplay::GvgBattleHistoryDataListRes>> historyDataList;
  Ptr<std::vector<Net::Http::GvgBattleReplay::ReplayGvgSituationHistoryRes>> situationHistoryList;
  Ptr<std::vector<Net::Http::GvgBattleReplay::GvgBattleUserDataHistory>> userDataHistoryList;
  Ptr<const Data::GvgReplay::GvgReplayBattleContext> gvgReplayBattleContext;
  std::vector<Ptr<Data::GvgBattle::GvgBattleGuildMemberRecord>> gvgBattleGuildMemberDefault;  // as the battle began

  bool isOnOwnTargetLine{}, isOnEnemyTargetLine{};
  bool isRealTimeParticipant{};  // fights in a battle that others watch
  bool isVOZTournament{};
  bool isGvgPlayer{};  // the one who watches belongs to one of the two guilds
};

}  // namespace Varek::Controller::GvgBattle

namespace Varek {
using Controller::GvgBattle::SpectateInitialData;
}
