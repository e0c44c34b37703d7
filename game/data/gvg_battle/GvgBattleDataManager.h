#pragma once
#include "engine/core/Ptr.h"
#include "framework/common/KorvoSingleton.h"
#include "game/data/gvg_battle/GvgBattleRecords.h"

namespace Varek::Data::GvgOutBattle {
struct GvgUltimateArtInfo;
}
namespace Varek::Data::GvgReplay {
struct GvgReplayBattleContext;
}
namespace Varek::Data::User {
struct UserDataRecord;
}

namespace Varek::Data::GvgBattle {

// The one guild battle that is fought or watched, or was last. GvgBattleApi and recordings replace what is here, pushes
// change it in place, and everybody else reads it through the models of game/model/gvg_battle/, which share its
// records. Main thread only.
class GvgBattleDataManager : public KorvoSingleton<GvgBattleDataManager> {
 public:
  template <class Record>
  using Shared = std::vector<Ptr<Record>>;  // DeepCopyUtil::Share makes one of an answer's records

  Shared<GvgBattleCardRecord> gvgBattleCard;  // the player's
  Shared<GvgBattleCounterFlagRecord> gvgBattleCounterFlag;
  std::vector<GvgBattleDeckRecord> gvgBattleDeck;
  Shared<GvgBattleGuildMemberRecord> gvgBattleGuildMember;  // of both guilds
  Shared<GvgBattleGuildRecord> gvgBattleGuild;
  std::vector<GvgBattleHistoryRecord> gvgBattleHistory;  // the page of the log that was read last
  Shared<GvgBattleUserArtRecord> gvgBattleUserArt;
  std::vector<GvgBattleUltimateArtInfo> gvgBattleUltimateArtInfo;
  Shared<GvgBattleArtRecord> gvgBattleArt;
  Shared<GvgBattleGuildShipRecord> gvgBattleGuildShip;
  Ptr<GvgBattleGeneralValue> gvgBattleGeneral;
  Ptr<GvgBattleSiegeValue> gvgBattleSiege;
  Ptr<GvgBattleUltimateArtValue> gvgBattleUltimateArt;  // from the first situation on
  Ptr<GvgBattleValue> gvgBattle;
  std::optional<GvgBattleChangeDeckInfoData> deckChangeInfo;
  Ptr<User::UserDataRecord> user;  // who plays; of one who watches, the id is 0
  Ptr<GvgOutBattle::GvgUltimateArtInfo> gvgUltimateArtInfo;
  Shared<GvgBattleGuildMemberRecord> gvgBattleGuildMemberDefault;  // as they were when the replay began

  // Forgets the battle, but neither the cost of a deck change nor the members of a replay's beginning.
  void Clear();

  // Watching, in this order; one of the two in the middle.
  void SetGvgBattleDataForReplay(const GvgReplay::GvgReplayBattleContext& gvgReplayBattleContext);
  void SetUserData(const User::UserDataRecord& userDataRecord);
  void SetDefaultMemberDeepCopy();
  void SetDefaultMemberForReplay(Shared<GvgBattleGuildMemberRecord> members);  // from before a seek
  // Shows this guild as the own one, on the left; the siege changes sides with it from the next situation on.
  void SetOwnGuildFixedSide(int ownGuildDataId);

  // The members appear with the decks that they have changed to.
  void ReplaceCharacterState(const std::vector<DeckCharacterStateRecord>& records);
};

}  // namespace Varek::Data::GvgBattle

namespace Varek {
using Data::GvgBattle::GvgBattleDataManager;
}
