#pragma once
#include "game/model/quest_battle/BattleRecordModel.h"

namespace Varek::Model::QuestBattle {

// A player, a support member or an enemy in the running battle.
//
//   const auto own = QuestBattleMemberModelRepository::FindOwn();
//   if (own && !own.IsDead() && own->questSp >= card.Sp()) own.UseSp(card.Sp());
class QuestBattleMemberModel : public BattleRecordModel<QuestBattleMemberRecord> {
 public:
  QuestBattleMemberModel() = default;
  explicit QuestBattleMemberModel(Ptr<QuestBattleMemberRecord> member);

  SideType Side() const { return (*this)->Side(); }
  bool IsOurSide() const { return Side() == SideType::Lhs; }
  bool IsEnemySide() const { return Side() == SideType::Rhs; }
  bool IsOwn() const;  // by the user id alone
  bool IsBoss() const { return (*this)->isBoss > 0; }
  // At 0 HP one that has another form to take lives on.
  bool IsDead() const;
  // The deck's own job, also when the member appears as another character.
  int BaseCharacterMstId() const;
  // The chests that an enemy drops.
  const std::vector<QuestRewardType>& RewardTypeList() const { return reward; }

  bool IsAi() const { return (*this)->isAi > 0; }
  void SetIsAi(bool value) const { (*this)->isAi = value; }
  bool IsAuto() const { return (*this)->isAuto > 0; }
  void SetIsAuto(bool value) const { (*this)->isAuto = value; }

  void Retire() const { (*this)->isRetire = true; }
  void JoinChangedMember() const { (*this)->isRetire = (*this)->isChangedMember = true; }  // a joiner takes the rank
  void UseSp(int amount) const;

 private:
  std::vector<QuestRewardType> reward;
};

// Where several members fit, the first one counts, in the server's order; those who joined later stand last.
struct QuestBattleMemberModelRepository {
  using Members = std::vector<QuestBattleMemberModel>;

  static QuestBattleMemberModel FindByUserId(int userId);
  static QuestBattleMemberModel FindByUserIdAndSide(int userId, SideType side);
  static QuestBattleMemberModel FindBySideAndMemberRank(int memberRank, SideType side);  // never a replaced one
  static QuestBattleMemberModel FindOwn();
  static QuestBattleMemberModel FindBoss();  // whose isBoss is 1, no more

  static Members FindBySide(SideType side);  // with those who have retired or were replaced
  static Members FindBySideIsAlive(SideType side);
  static Members FindOwnByInBattle();  // the party without those who were replaced

  static QuestBattleMemberModel MakeByRecord(Ptr<QuestBattleMemberRecord> record) {
    return QuestBattleMemberModel(std::move(record));
  }
  // Adds the member to the battle, or refreshes the one with this user id.
  static void Regist(const QuestBattleMemberModel& newModel);
};

}  // namespace Varek::Model::QuestBattle
