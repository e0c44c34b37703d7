/*
 * Gives read-only views of the running battle and of its two sides. QuestBattleModel pairs the
 * quest's value, which holds the wave, the status and the result, with the general value, which
 * holds the clock, the room and the treasure counts, and turns raw numbers into enums. A caller
 * gets it from FindCurrent and tests it before reading on. The sides come from a repository of
 * their own, which hands out a record even when it finds no match.
 */
#pragma once
#include "game/model/quest_battle/BattleRecordModel.h"

namespace Varek::Model::QuestBattle {

// The running battle as a whole. Pushes show in it at once; after QuestBattleApi::GetInfo it has to be found anew.
class QuestBattleModel {
 public:
  QuestBattleModel() = default;
  QuestBattleModel(Ptr<const QuestBattleValue> quest, Ptr<const QuestBattleGeneralValue> general)
      : quest(std::move(quest)), general(std::move(general)) {}
  // Has to be true before a getter is called: they go straight through the two pointers, and both
  // are null in a default-made model.
  explicit operator bool() const { return quest && general; }

  int QuestDataId() const { return quest->questDataId; }
  int QuestStageMstId() const { return quest->questStageMstId; }
  int ContinueCount() const { return quest->continueCount; }  // those that are left
  Data::QuestBattle::CameraZoomType CameraZoomType() const {
    return static_cast<Data::QuestBattle::CameraZoomType>(quest->cameraZoomType);
  }

  int CurrentWaveNum() const { return quest->currentWaveNum; }
  int TotalWaveNum() const { return quest->totalWaveNum; }
  int CurrentWaveMstId() const { return quest->currentQuestWaveMstId; }
  bool IsLastWave() const { return CurrentWaveNum() == TotalWaveNum(); }
  // Gives the kind of the wave, not a yes or no, so compare it with a QuestBattleWaveType.
  QuestBattleWaveType HasBoss() const { return static_cast<QuestBattleWaveType>(quest->hasBoss); }
  bool IsShowBossStory() const {
    return quest->enableBossScenario == static_cast<int>(QuestBattleShowBossStoryType::Enable);
  }

  QuestBattleStatus BattleStatus() const { return static_cast<QuestBattleStatus>(quest->battleStatus); }
  QuestBattleResultType Result() const { return static_cast<QuestBattleResultType>(quest->result); }
  bool IsWaveClear() const { return BattleStatus() == QuestBattleStatus::WaveClear; }
  bool IsStageFinished() const { return BattleStatus() == QuestBattleStatus::StageFinished; }
  // A result counts only together with the status StageFinished. While the battle goes on, IsWin,
  // IsLose and IsOuttime are all false, whatever the result field holds; afterwards at most one of
  // them is true.
  bool IsWin() const { return IsStageFinished() && Result() == QuestBattleResultType::Win; }
  bool IsLose() const { return IsStageFinished() && Result() == QuestBattleResultType::Lose; }
  bool IsOuttime() const { return IsStageFinished() && Result() == QuestBattleResultType::Outtime; }
  int Clear() const { return general->clear; }

  // By the battle's own clock, which shows Japan's time and moves with the pushes.
  DateTime Time() const { return general->time; }
  DateTime StartTime() const { return general->startTime; }
  DateTime EndTime() const { return general->endTime; }
  TimeSpan RemainTime() const;
  TimeSpan PastTime() const;
  bool IsBeforeStart() const { return Time() < StartTime(); }

  const std::string& ReflectorServerId() const { return general->reflectorServerId; }
  const std::string& RoomId() const { return general->roomId; }
  const ChatRoom& QuestChatRoom() const { return general->chatRoom; }

  int GainGoldTreasureNum() const { return general->gainGoldTreasureNum; }
  int GainSilverTreasureNum() const { return general->gainSilverTreasureNum; }
  int GainBronzeTreasureNum() const { return general->gainBronzeTreasureNum; }
  int AttackMultiUsedSp() const { return general->attackMultiUsedSp; }
  int ChargeUsedSp() const { return general->chargeUsedSp; }

 private:
  // Pointers to const: the model can read the battle's values but not change them.
  Ptr<const QuestBattleValue> quest;
  Ptr<const QuestBattleGeneralValue> general;
};

struct QuestBattleModelRepository {
  static QuestBattleModel FindCurrent();  // none until the first battle has been read
};

// One side, with its combo.
class QuestBattleGuildModel : public BattleRecordModel<QuestBattleGuildRecord> {
 public:
  using BattleRecordModel::BattleRecordModel;
  SideType Side() const { return static_cast<SideType>((*this)->side); }
};

struct QuestBattleGuildModelRepository {
  // A side that the battle lacks reads as empty, with a line in the log.
  static QuestBattleGuildModel FindBySide(SideType side);
  // The player's side is Lhs, as in QuestBattleMemberModel::IsOurSide.
  static QuestBattleGuildModel FindOwn() { return FindBySide(SideType::Lhs); }
  static QuestBattleGuildModel FindEnemy() { return FindBySide(SideType::Rhs); }
};

}  // namespace Varek::Model::QuestBattle
