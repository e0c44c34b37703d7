#pragma once
#include "game/model/guild/GuildDataModel.h"
#include "game/model/guild/GuildUserModel.h"

namespace Varek::Config {
class GuildConfigModel;
struct GvgConfigModel;
}  // namespace Varek::Config
namespace Varek::Net::Http::Guild {
struct GuildDataRes;
}

namespace Varek::Model::Guild {

// What the player has asked of another guild.
enum class ApplyingType { None, Join, Union };

// A guild with its members, slots and ship, in a Ptr. It is as old as the rows that it was made of. This class itself
// is for guilds in rankings and battles; the two below are the player's own and one that the player looks at.
//
//   const auto guild = GuildModelRepository::GetOwn();
//   if (guild->IsAffiliation()) nameText->SetText(guild->GuildDataModel().GuildName());
class GuildModel {
 public:
  using GvgTimetable = Data::Gvg::GvgTimetable;

  explicit GuildModel(Guild::GuildDataModel data);
  virtual ~GuildModel() = default;

  const Guild::GuildDataModel& GuildDataModel() const { return data; }
  Guild::GuildDataModel& GuildDataModel() { return data; }
  void SetGuildDataModel(Guild::GuildDataModel value);
  const Guild::GuildTitleMstModel& GuildTitleMstModel() const { return title; }
  static const Config::GuildConfigModel& GuildConfigModel();
  static const Config::GvgConfigModel& GvgConfigModel();

  bool Exists() const { return data.Exists(); }
  bool IsSetTitle() const { return title->guildTitleMstId > 0; }
  bool IsMaxJoinMember() const;
  std::vector<int> SubscriptionActionTypeList() const;
  Ptr<Character::CharacterModel> GetMasterCharacterModel() const;

  // --- What the player is to it

  bool IsOwnGuild() const { return isOwnGuild; }
  void SetIsOwnGuild(bool value) { isOwnGuild = value; }
  bool IsAffiliation() const { return IsOwnGuild() && Exists(); }
  Guild::ApplyingType ApplyingType() const { return applyingType; }
  void SetApplyingType(Guild::ApplyingType value) { applyingType = value; }
  virtual bool HasJoinedToday() const { return false; }
  bool HaveAuthority() const { return HaveMasterAuthority() || HaveSubMasterAuthority(); }
  virtual bool HaveMasterAuthority() const { return false; }
  virtual bool HaveSubMasterAuthority() const { return false; }
  virtual bool HaveGuildShipCustomizeAuthority() const { return false; }

  // --- Members; there are none until a list is set

  virtual void SetGuildUserModelList(GuildUserModels value);
  const GuildUserModels& GuildUserModelList() const { return members; }  // the strongest first
  bool ExistsGuildMember() const { return !members.empty(); }
  Ptr<GuildUserModel> GetOwnGuildUserModel() const;
  int GetGuildUserRanking(const GuildUserModel& target) const;  // by power, from 1

  const std::vector<GuildRoleMstModel>& GuildRoleMstList() const { return roles; }
  GuildRoleMstModel GetGuildRoleMstModelByGuildRoleMstId(int roleMstId) const;
  int GetGuildRoleSumCount() const;
  int GetRoleRetentionUserSumCount() const;
  int GetRetentionUserCountByRoleMstId(int roleMstId) const;
  int GetRoleMaxNum(int roleMstId) const;
  bool CanAppointRoleCaseReachdNum(int roleMstId) const;

  // --- The daily battles. Slots count from 0, and one that the guild lacks is slot 0.

  std::vector<int> GvgTimeTypeList() const { return SlotsOf(data.gvgTimeType); }
  std::vector<int> BeforeGvgTimeTypeList() const { return SlotsOf(data.beforeGvgTimeType); }
  // After a change the former slots hold until the next battle is over; the third is the one that has been chosen.
  GvgTimetable GetGvgFirstTimetable() const { return SlotInForce(0); }
  GvgTimetable GetGvgSecondTimetable() const { return SlotInForce(1); }
  GvgTimetable GetSettingGvgTimetable() const;
  std::vector<GvgTimetable> ComingTimetables() const;  // both that hold, the one that ends next first
  bool IsRearguardFirstGvgTimeByUserId(int userId) const;

  // On this device's clock. Only the time of day counts.
  static DateTime GetBattleStartTimeOfGvgTimetable(const GvgTimetable& slot);
  static DateTime GetBattleEndTimeOfGvgTimetable(const GvgTimetable& slot);
  DateTime GetBattleTimeOfGvgFirstTimetable(bool isStart) const { return TimeOf(GetGvgFirstTimetable(), isStart); }
  DateTime GetBattleTimeOfGvgSecondTimetable(bool isStart) const { return TimeOf(GetGvgSecondTimetable(), isStart); }
  static bool isInBattleForIsNotAffiliation();  // any slot of the day is running

  // --- The ship; without one all its numbers are 0

  const std::optional<GuildShipDataRecord>& GuildShipData() const { return ship; }
  void SetGuildShipData(std::optional<GuildShipDataRecord> value) { ship = value; }
  const std::vector<GuildShipPickupRecord>& GuildShipPickup() const { return pickups; }
  void SetGuildShipPickup(std::vector<GuildShipPickupRecord> value) { pickups = std::move(value); }
  int GuildShipDataId() const { return ship ? ship->guildShipDataId : 0; }
  int ShipPartsBodyMstId() const { return ship ? ship->shipPartsBodyMstId : 0; }
  int ShipPartsRoofMstId() const { return ship ? ship->shipPartsRoofMstId : 0; }
  int ShipPartsAttachedMstId() const { return ship ? ship->shipPartsAttachedMstId : 0; }
  int GuildShipPt() const { return ship ? ship->guildShipPt : 0; }

  // --- Bit masks, of which the lowest listCount bits count

  static std::vector<int> ConvertGvgTimeTypeBitToList(int type, int listCount);  // bit i gives i
  static int ConvertGvgTimeTypeBit(int type, int listCount);                     // the first of these, or 0
  static std::vector<int> SlotsOf(int type);                                     // the same over the day's slots
  static std::vector<int> ConvertTypeBitToList(int type, int listCount);         // bit i gives i + 1
  // The labels with those numbers, in the player's language; label 0 belongs to no bit.
  static std::vector<std::string> GetTypeTextList(int type, const std::vector<std::string>& configList);

 private:
  GvgTimetable SlotInForce(size_t place) const;
  static DateTime TimeOf(const GvgTimetable& slot, bool isStart);

  Guild::GuildDataModel data;
  Guild::GuildTitleMstModel title;
  std::vector<GuildRoleMstModel> roles;
  GuildUserModels members;
  bool isOwnGuild = true;
  Guild::ApplyingType applyingType{};
  std::optional<GuildShipDataRecord> ship;
  std::vector<GuildShipPickupRecord> pickups;
};

class GuildOwnGuildModel : public GuildModel {
 public:
  GuildOwnGuildModel(Guild::GuildDataModel data, Guild::GuildOwnDataModel own, Guild::GuildUserConfigModel wishes);

  const Guild::GuildOwnDataModel& GuildOwnDataModel() const { return own; }
  const Guild::GuildUserConfigModel& GuildUserConfigModel() const { return wishes; }

  bool HasJoinedToday() const override;
  bool HaveMasterAuthority() const override { return own.guildRoleMstId == guildMasterRole; }
  bool HaveSubMasterAuthority() const override { return own.guildRoleMstId == guildSubMasterRole; }
  bool HaveGuildShipCustomizeAuthority() const override { return own.isGuildShipCustomize; }
  // The player's role follows the list; a list without the player is passed over.
  void SetGuildUserModelList(GuildUserModels value) override;

 private:
  Guild::GuildOwnDataModel own;
  Guild::GuildUserConfigModel wishes;
};

class GuildOtherGuildModel : public GuildModel {
 public:
  GuildOtherGuildModel(Guild::GuildDataModel data, Guild::ApplyingType applyingType);
};

struct GuildModelFactory {
  static Ptr<GuildModel> Create(GuildDataRecord data);
  // The player's own.
  static Ptr<GuildModel> Create(GuildDataRecord data, GuildOwnDataRecord own, GuildUserConfigDataRecord wishes,
                                std::optional<GuildShipDataRecord> ship, std::vector<GuildShipPickupRecord> pickups);
  // Another one.
  static Ptr<GuildModel> Create(GuildDataRecord data, ApplyingType applyingType,
                                std::optional<GuildShipDataRecord> ship = {});
};

// The player's own guild, as GuildApi::GetGuildData has left it.
struct GuildModelRepository {
  // Never none: without a guild it is a model that isn't IsAffiliation.
  static Ptr<GuildModel> GetOwn();
  static void Update(const Net::Http::Guild::GuildDataRes& answer);
  static void Update(const GuildDataRecord& record);  // that row alone
  static void DeleteAll();
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::ApplyingType;
using Model::Guild::GuildModel;
using Model::Guild::GuildModelFactory;
using Model::Guild::GuildModelRepository;
using Model::Guild::GuildOtherGuildModel;
using Model::Guild::GuildOwnGuildModel;
}  // namespace Varek
