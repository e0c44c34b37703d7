/*
 * Joins what the running battle says about an art with the art's master row. Name, range, cost and
 * duration come from the master, the card and the guild's use from the battle's record.
 */
#pragma once
#include "game/model/art/ArtMstModel.h"
#include "game/model/quest_battle/BattleRecordModel.h"

namespace Varek::Model::QuestBattle {

// An art that the player may summon in the running battle. Times are seconds.
class QuestBattleUserArtModel : public BattleRecordModel<QuestBattleUserArtRecord> {
 public:
  QuestBattleUserArtModel() = default;
  explicit QuestBattleUserArtModel(Ptr<QuestBattleUserArtRecord> art);

  int artMstId() const { return artMst->artMstId; }
  const std::string& name() const { return artMst->name; }
  const std::string& description() const { return artMst->description; }
  const std::string& resourceName() const { return artMst->resourceName; }
  // The battle's own value wins if it is above 0: with 5 there and 8 in the master this gives 5,
  // with 0 it gives 8.
  int leadTime() const { return (*this)->leadTime > 0 ? (*this)->leadTime : artMst->leadTime; }
  int duration() const { return artMst->duration; }
  int rangeType() const { return artMst->rangeType; }
  int useSp() const { return artMst->sp; }
  int cardMstId() const { return (*this)->cardMstId; }
  // False also for a model without a record.
  bool isGuildAlreadyUsed() const { return *this && (*this)->isGuildAlreadyUsed; }

 private:
  Art::ArtMstModel artMst;
};

struct QuestBattleUserArtModelRepository {
  static std::vector<QuestBattleUserArtModel> FindAll();
  static QuestBattleUserArtModel FindById(int artMstId);
};

}  // namespace Varek::Model::QuestBattle
