#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"
#include "game/model/quest_battle/BattleRecordModel.h"

namespace Varek::Model::User {
class UserModel;
}

namespace Varek::Model::GvgBattle {

using namespace Data::GvgBattle;

// A member of either guild in the running battle.
//
//   if (const auto own = GvgBattleGuildMemberModelRepository::FindOwn(); own && own->hp > 0) own.UseSp(card.Sp());
//
// Which guild is the player's and which one stands on the left are two things.
class GvgBattleGuildMemberModel : public QuestBattle::BattleRecordModel<GvgBattleGuildMemberRecord> {
 public:
  GvgBattleGuildMemberModel() = default;
  GvgBattleGuildMemberModel(Ptr<GvgBattleGuildMemberRecord> member, Ptr<const GvgBattleGuildRecord> guild)
      : BattleRecordModel(std::move(member)), guild(std::move(guild)) {}

  bool IsOwn() const;  // the player
  bool IsOurSide() const;
  bool IsEnemySide() const;

  GvgBattleGuildSide Side() const { return static_cast<GvgBattleGuildSide>(guild->side); }
  bool IsLhs() const { return Side() == GvgBattleGuildSide::Lhs; }
  bool IsRhs() const { return Side() == GvgBattleGuildSide::Rhs; }

  PartySequenceType PartySequence() const { return static_cast<PartySequenceType>((*this)->partySequence); }
  void SetPartySequence(PartySequenceType row) const { (*this)->partySequence = static_cast<int>(row); }
  bool IsFront() const { return PartySequence() == PartySequenceType::Front; }
  bool IsBack() const { return PartySequence() == PartySequenceType::Back; }

  // The deck's own job, also when the member appears as another character.
  int BaseCharacterMstId() const;
  int UseJobArtMstId() const { return (*this)->jobMstId; }
  DateTime DeckChangeAvailableTime() const;  // on the device's clock

  // The server plays for the member: away, or by choice.
  bool IsAi() const { return (*this)->isAi == 1; }
  void SetIsAi(bool value) const { (*this)->isAi = value; }
  void ChangeAi(bool value) const { SetIsAi(value); }
  void JoinRoom() const { SetIsAi(false); }
  void ExitRoom() const { SetIsAi(true); }
  bool AiModeStatus() const { return (*this)->aiModeStatus == 1; }
  void SetAiModeStatus(bool value) const { (*this)->aiModeStatus = value; }
  bool IsParticipating() const { return (*this)->isParticipating == 1; }
  void SetIsParticipating(bool value) const { (*this)->isParticipating = value; }

  // What has changed since these marks were last reset.
  bool IsSequenceChanged() const { return (*this)->isSequenceChanged; }
  void ResetSequenceChanged() const { (*this)->isSequenceChanged = false; }
  bool IsDeckChanged() const { return (*this)->isDeckChanged; }
  void ResetDeckChanged() const { (*this)->isDeckChanged = false; }
  bool IsCharacterOrWeaponChanged() const { return (*this)->isCharacterOrWeaponChanged; }

  float GvgSpRate() const;  // 0 to 1
  // SP stay between 0 and the member's maximum.
  void UseSp(int amount) const { SetSpWithin(int64_t{(*this)->gvgSp} - amount); }
  void RecoverySp(int amount) const { SetSpWithin(int64_t{(*this)->gvgSp} + amount); }
  void SetSp(int sp) const { SetSpWithin(sp); }

 private:
  void SetSpWithin(int64_t sp) const;

  Ptr<const GvgBattleGuildRecord> guild;
};

// In the server's order. Where several members fit, the first one counts; one whose guild the battle lacks is left out.
struct GvgBattleGuildMemberModelRepository {
  using Members = std::vector<GvgBattleGuildMemberModel>;

  static GvgBattleGuildMemberModel MakeByRecord(const Ptr<GvgBattleGuildMemberRecord>& record);

  static Members FindAll();
  static GvgBattleGuildMemberModel FindOwn();  // none for who watches
  static GvgBattleGuildMemberModel FindOwn(const User::UserModel& userModel);
  static GvgBattleGuildMemberModel FindByUserId(int userId);
  static GvgBattleGuildMemberModel FindByMemberRank(int rank, int guildDataId);
  static Members FindBySequence(PartySequenceType type);  // of both guilds
  static Members FindByGuildDataId(int guildDataId);
  static Members AliveFrontMemberByGuildDataId(int guildDataId);
  static int CountAliveFrontMemberByGuildDataId(int guildDataId);
};

}  // namespace Varek::Model::GvgBattle
