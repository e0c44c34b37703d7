#pragma once
#include "game/data/guild/GuildMemberInfo.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/model/guild/GuildMstModels.h"

namespace Varek::Model::Character {
class CharacterModel;
}

namespace Varek::Model::Guild {

using GuildUserConfigDataModel = GuildUserConfigDataRecord;

// A player's wishes, read by the server's configuration: GuildUserConfigModel{record}.
struct GuildUserConfigModel : GuildUserConfigDataModel {
  bool IsRearguardHope() const { return rearguardGvgTimeType > 0; }
  std::vector<int> RearguardGvgTimeTypeList() const;  // slots, from 0
  std::vector<int> InvitationActionTypeList() const;  // activities, from 1
  // The wish is for all slots or for none.
  static std::vector<int> ConvertIsRearguardHopeToGvgTimeTypeArray(bool isRearguardHope);
};

struct GuildUserConfigDataModelRepository {
  static GuildUserConfigDataModel GetByUserId(int userId);  // an empty one when it isn't stored
  static void Update(const GuildUserConfigDataRecord& record);
};

// A member. The three rows are as the server wrote them; the times that functions give are on this device's clock.
class GuildUserDataModel : public GuildMemberInfo {
 public:
  GuildUserDataModel(GuildMemberInfo entry, bool isOwnData);

  bool IsOwnData() const { return isOwnData; }
  void SetIsOwnData(bool value) { isOwnData = value; }
  int UserId() const { return userData.userId; }
  const std::string& Name() const { return userData.name; }
  int Level() const { return userData.level; }
  int CharacterMstId() const { return userData.gvgCharacterMstId; }
  DateTime LastAccessTime() const;
  const std::string& RecentLoginTime() const { return userData.recentLoginTime; }
  int TotalPower() const { return totalPower; }
  int MaxHp() const { return maxHp; }

  int GuildDataId() const { return guildUserData.guildDataId; }
  int GuildPoint() const { return guildUserData.guildPoint; }
  int GuildRoleMstId() const { return guildUserData.guildRoleMstId; }
  const std::string& Language() const { return guildUserData.language; }
  DateTime JoinTime() const;
  int RemoveReservationStatus() const { return guildUserData.isRemoveReservation; }
  GuildUserConfigModel Config() const { return {guildUserConfigData.value_or(GuildUserConfigDataRecord())}; }

  bool HaveAuthority() const { return HaveMasterAuthority() || HaveSubMasterAuthority(); }
  bool HaveMasterAuthority() const { return GuildRoleMstId() == guildMasterRole; }
  bool HaveSubMasterAuthority() const { return GuildRoleMstId() == guildSubMasterRole; }

 private:
  bool isOwnData;
};

// A member with the row of their role.
class GuildUserModel {
 public:
  explicit GuildUserModel(Guild::GuildUserDataModel member)
      : member(std::move(member)),
        role(GuildRoleMstModelRepository::GetByGuildRoleMstId(this->member.GuildRoleMstId())) {}

  const Guild::GuildUserDataModel& GuildUserDataModel() const { return member; }
  const Guild::GuildRoleMstModel& GuildRoleMstModel() const { return role; }

  std::vector<int> RearguardGvgTimeTypeList() const { return member.Config().RearguardGvgTimeTypeList(); }
  bool ISRearguardGvgTimeByGvgTimetable(const Data::Gvg::GvgTimetable& slot) const;
  Ptr<Character::CharacterModel> GetCharacterModel() const;  // their job in guild battles
  bool HasJoinedToday() const;

 private:
  Guild::GuildUserDataModel member;
  Guild::GuildRoleMstModel role;
};

using GuildUserModels = std::vector<Ptr<GuildUserModel>>;

// Both keep the order, and mark the player's own entry.
struct GuildUserDataModelFactory {
  static std::vector<GuildUserDataModel> CreateList(const std::vector<GuildMemberInfo>& entries);
};
struct GuildUserModelFactory {
  static GuildUserModels CreateList(const std::vector<GuildMemberInfo>& entries);
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildUserConfigDataModel;
using Model::Guild::GuildUserConfigDataModelRepository;
using Model::Guild::GuildUserConfigModel;
using Model::Guild::GuildUserDataModel;
using Model::Guild::GuildUserDataModelFactory;
using Model::Guild::GuildUserModel;
using Model::Guild::GuildUserModelFactory;
using Model::Guild::GuildUserModels;
}  // namespace Varek
