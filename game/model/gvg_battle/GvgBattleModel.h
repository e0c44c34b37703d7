#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/model/quest_battle/BattleRecordModel.h"

namespace Varek::Model::GvgBattle {

using namespace Data::GvgBattle;

// The running battle as a whole. Pushes show in it at once, but a new situation brings a new state of the ultimate art:
// find the battle anew for that, and after GvgBattleApi::GetInfo.
class GvgBattleModel {
 public:
  GvgBattleModel() = default;
  GvgBattleModel(Ptr<const GvgBattleValue> gvg, Ptr<const GvgBattleGeneralValue> general,
                 Ptr<const GvgBattleUltimateArtValue> ultimateArt = {})
      : gvg(std::move(gvg)), general(std::move(general)), ultimateArt(std::move(ultimateArt)) {}
  explicit operator bool() const { return gvg && general; }

  int GvgDataId() const { return gvg->gvgDataId; }
  int BattleNum() const { return gvg->battleNum; }
  int GvgRule() const { return gvg->gvgRule; }
  int OwnGuildDataId() const { return gvg->ownGuildDataId; }
  int EnemyGuildDataId() const { return gvg->enemyGuildDataId; }
  bool IsGvgFinished() const { return gvg->isGvgFinished; }
  bool IsSideChanged() const { return gvg->isSideChanged; }
  bool IsSiegeMode() const;  // there is a siege, whoever attacks

  // By the battle's own clock, which moves with the pushes; the times themselves are on the device's clock.
  DateTime Time() const { return general ? general->Time() : DateTime(); }
  DateTime StartTime() const { return general ? general->StartLimit() : DateTime(); }
  DateTime TimeLimit() const { return general ? general->TimeLimit() : DateTime(); }
  bool IsGvgStarted() const { return general->startTime <= general->time; }
  bool IsLastSpurt() const { return general->timeLimit - general->time <= TimeSpan(0, 2, 0); }

  int Revision() const { return general->revision; }
  int SiegeTimeLength() const { return general->siegeTimeLength; }
  const std::string& ReflectorServerId() const { return general->reflectorServerId; }
  const std::string& RoomId() const { return general->roomId; }
  int BackgroundType() const { return general->backgroundType; }
  int RecoverySiegeBackgroundType() const { return general->recoverySiegeBackgroundType; }
  int SoundType() const { return general->soundType; }
  const ChatRoom& GvgChatRoom() const { return general->chatRoom; }

  int ChargeUsedSp() const { return general->chargeUsedSp; }
  int AttackUsedSp() const { return general->attackUsedSp; }
  int AttackMultiUsedSp() const { return general->attackMultiUsedSp; }
  int RecoveryUsedSp() const { return general->recoveryUsedSp; }
  int SequenceChangeUsedSp() const { return general->partySequenceChangeUsedSp; }
  int DeckChangeUsedSp() const { return general->deckChangeUsedSp; }

  bool IsNotificationSended() const { return general->isNotificationSended; }
  bool IsHideBattleLog() const { return general->isHideBattleLog; }
  bool IsStreaming() const { return general->isStreaming; }

  // The god that both guilds try to call, one step after another.
  bool IsPrepareUltimateArt() const;
  bool IsPlayUltimateMovie() const { return HasUltimateArt(GvgBattleUltimateArtStatusType::WaitExec); }
  bool IsPlayUltimateAttack() const { return HasUltimateArt(GvgBattleUltimateArtStatusType::AttackEff); }
  bool IsPlayUltimateArt() const;

 private:
  bool HasUltimateArt(GvgBattleUltimateArtStatusType status) const {
    return ultimateArt && ultimateArt->Status() == status;
  }

  Ptr<const GvgBattleValue> gvg;
  Ptr<const GvgBattleGeneralValue> general;
  Ptr<const GvgBattleUltimateArtValue> ultimateArt;
};

struct GvgBattleModelRepository {
  static GvgBattleModel FindCurrent();  // none until the first battle has been read
};

// One of the two guilds, with its art, its counter flag and its side of the siege. Times are on the device's clock, and
// of what the guild hasn't got they are DateTime(), as its numbers are 0.
class GvgBattleGuildModel : public QuestBattle::BattleRecordModel<GvgBattleGuildRecord> {
 public:
  struct Surroundings {
    Ptr<const GvgBattleArtRecord> art;
    Ptr<const GvgBattleCounterFlagRecord> counter;
    Ptr<const GvgBattleValue> gvg;
    Ptr<GvgBattleSiegeValue> siege;
    Ptr<const GvgBattleGuildShipRecord> guildShip;
  };

  GvgBattleGuildModel() = default;
  GvgBattleGuildModel(Ptr<GvgBattleGuildRecord> record, Surroundings around)
      : BattleRecordModel(std::move(record)), around(std::move(around)) {}

  GvgBattleGuildSide Side() const { return static_cast<GvgBattleGuildSide>((*this)->side); }
  int Rank() const { return (*this)->guildRank; }
  int MasterUserId() const { return (*this)->guildMasterUserId; }
  const std::vector<int>& SubmasterUserIdArray() const { return (*this)->guildSubmasterUserIdArray; }

  int ArtMstId() const { return around.art ? around.art->artMstId : 0; }
  int GetPlayingArtMstID() const { return ArtMstId(); }
  int ArtCallUserId() const { return around.art ? around.art->initiator : 0; }
  std::string ArtName() const { return around.art ? around.art->name : std::string(); }
  DateTime ArtStartTime() const;
  DateTime ArtEndTime() const;
  int ArtPrepareSecond() const;
  int ArtDurationSecond() const;
  bool IsPrepareArt() const;
  bool IsPlayArt() const;

  int CounterLevel() const { return around.counter ? around.counter->level : 0; }
  DateTime CounterStartTime() const;
  DateTime CounterEndTime() const;
  bool IsCounterFlag() const;  // the guild strikes back now

  // The guild attacks the other one's ship, recovers while its own is attacked, or neither.
  GvgBattleSiegeMode SiegeMode() const;
  bool IsSiege() const;
  bool IsRecovery() const;
  // Of the guild that recovers: it is its ship.
  int SiegeHp() const { return IsRecovery() ? around.siege->hp : 0; }
  void SetSiegeHp(int hp) const;
  int SiegeMaxHp() const { return IsRecovery() ? around.siege->maxHp : 0; }
  DateTime SiegeStartTime() const;
  DateTime SiegeEndTime() const;

  int ShipPartsBodyMstId() const { return around.guildShip ? around.guildShip->shipPartsBodyMstId : 0; }
  int ShipPartsRoofMstId() const { return around.guildShip ? around.guildShip->shipPartsRoofMstId : 0; }
  int ShipPartsAttachedMstId() const { return around.guildShip ? around.guildShip->shipPartsAttachedMstId : 0; }

 private:
  Surroundings around;
};

struct GvgBattleGuildModelRepository {
  // A guild that the battle lacks is none, with a line in the log.
  static GvgBattleGuildModel FindByGuildDataId(int id);
  static GvgBattleGuildModel FindOwn();
  static GvgBattleGuildModel FindEnemy();
  // Keeps the HP of the guild's ship when a new situation has replaced the siege meanwhile.
  static void Save(const GvgBattleGuildModel& model);
};

}  // namespace Varek::Model::GvgBattle
