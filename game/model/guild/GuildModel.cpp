/*
 * Builds guilds from their records and works out what depends on several of them together:
 * ranking, free role places, battle slots and bit masks. Members come later through
 * SetGuildUserModelList, and the ranking and role counts read that list, so it must be set first.
 * Slot times are in Japan's time: they are compared with JstNow() and converted by TimeOf for this
 * device. Each GetOwn() builds a new model from the stored rows, so an Update() doesn't reach one
 * made earlier.
 */
#include "game/model/guild/GuildModel.h"

#include <algorithm>

#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/OwnedRows.h"
#include "game/net/common/StoreAnswer.h"
#include "game/net/guild/GuildRecords.h"

namespace Varek::Model::Guild {

namespace {

// Update(answer) and DeleteAll() share this list, so a table added here takes part in both.
constexpr auto& ownGuildTables = tablesOf<GuildDataRecord, GuildOwnDataRecord, GuildUserConfigDataRecord,
                                          GuildShipDataRecord, GuildShipPickupRecord, GvgEventRankingDataRecord>;

const GuildUserDataModel& DataOf(const Ptr<GuildUserModel>& member) { return member->GuildUserDataModel(); }

// Null when the player isn't among them; GetOwnGuildUserModel() passes that on to its callers.
Ptr<GuildUserModel> FindPlayer(const GuildUserModels& members) {
  const auto found = std::ranges::find_if(members, &GuildUserDataModel::IsOwnData, DataOf);
  return found == members.end() ? nullptr : *found;
}

}  // namespace

GuildModel::GuildModel(Guild::GuildDataModel data) : roles(GuildRoleMstModelRepository::GetAll()) {
  SetGuildDataModel(std::move(data));
}

// The title is looked up only here. Changing the title id through the mutable GuildDataModel()
// leaves the old title in place.
void GuildModel::SetGuildDataModel(Guild::GuildDataModel value) {
  data = std::move(value);
  title = GuildTitleMstModelRepository::GetByGuildTitleMstId(data.currentGuildTitleMstId);
}

const Config::GuildConfigModel& GuildModel::GuildConfigModel() {
  return ConfigRepository::Get<Config::GuildConfigModel>();
}
const Config::GvgConfigModel& GuildModel::GvgConfigModel() { return ConfigRepository::Get<Config::GvgConfigModel>(); }

bool GuildModel::IsMaxJoinMember() const { return data.joinMember >= GuildConfigModel().maxGuildDataNum; }

std::vector<int> GuildModel::SubscriptionActionTypeList() const {
  return ConvertTypeBitToList(data.subscriptionActionType, std::ssize(GuildConfigModel().subscriptionActionType));
}

Ptr<CharacterModel> GuildModel::GetMasterCharacterModel() const {
  return CharacterModelFactory::CreateByData(data.guildMasterUserId, data.masterCharacterMstId, 0);
}

// GetGuildUserRanking takes a place in this list for the rank, so the order must hold. Equally
// strong members keep the order they came in.
void GuildModel::SetGuildUserModelList(GuildUserModels value) {
  members = std::move(value);
  std::ranges::stable_sort(members, std::greater(), [](const auto& member) { return DataOf(member).totalPower; });
}

Ptr<GuildUserModel> GuildModel::GetOwnGuildUserModel() const { return FindPlayer(members); }

int GuildModel::GetGuildUserRanking(const GuildUserModel& target) const {
  int ranking = 0;
  for (int place = 0; place < std::ssize(members); place++) {
    // A power of -1 earns no place of its own: 900, 500, -1 rank 1, 2, 2, and a list with nothing
    // but -1 gives 0. Unlike event points, equal powers get different ranks.
    if (DataOf(members[place]).totalPower != -1) ranking = place + 1;
    if (DataOf(members[place]).UserId() == target.GuildUserDataModel().UserId()) break;
  }
  return ranking;
}

GuildRoleMstModel GuildModel::GetGuildRoleMstModelByGuildRoleMstId(int roleMstId) const {
  const auto found = std::ranges::find(roles, roleMstId, [](const auto& role) { return role->guildRoleMstId; });
  return found == roles.end() ? GuildRoleMstModel() : *found;
}

int GuildModel::GetGuildRoleSumCount() const {
  int sum = 0;
  for (const auto& role : roles) sum += role->guildRoleNum;
  return sum;
}

int GuildModel::GetRoleRetentionUserSumCount() const {
  return std::ranges::count_if(members, [](const auto& member) { return DataOf(member).GuildRoleMstId() > 0; });
}

int GuildModel::GetRetentionUserCountByRoleMstId(int roleMstId) const {
  return std::ranges::count(members, roleMstId, [](const auto& member) { return DataOf(member).GuildRoleMstId(); });
}

// Ship builders have no fixed number: whoever is neither master nor submaster may be one. With 30
// joined, 1 master and 2 submasters that makes 27. The 30 comes from the guild's record but the
// others from the member list, so both should be of the same age.
int GuildModel::GetRoleMaxNum(int roleMstId) const {
  if (roleMstId != guildShipBuilderRole) return GetGuildRoleMstModelByGuildRoleMstId(roleMstId).OrBlank().guildRoleNum;
  return data.joinMember - GetRetentionUserCountByRoleMstId(guildMasterRole) -
         GetRetentionUserCountByRoleMstId(guildSubMasterRole);
}

bool GuildModel::CanAppointRoleCaseReachdNum(int roleMstId) const {
  // The master's role is exempt from the count, so it can be handed on while it is held.
  return roleMstId == guildMasterRole || GetRetentionUserCountByRoleMstId(roleMstId) < GetRoleMaxNum(roleMstId);
}

GuildModel::GvgTimetable GuildModel::SlotInForce(size_t place) const {
  // The former slots win as long as there are any. With former slots 1 and 3, place 1 gives slot
  // 3, whatever has been chosen since.
  const auto former = BeforeGvgTimeTypeList(), slots = former.empty() ? GvgTimeTypeList() : former;
  return GvgConfigModel().GetGvgTimetable(place < slots.size() ? slots[place] : 0);
}

std::vector<GuildModel::GvgTimetable> GuildModel::ComingTimetables() const {
  std::vector slots{GetGvgFirstTimetable(), GetGvgSecondTimetable()};
  // A guild whose only slot is 0 gets it for both places, so one of the two goes.
  if (slots[0].battleTerm == slots[1].battleTerm) slots.pop_back();
  // Sorts by the next end. At 13:00, a slot ending at 12:30 counts as tomorrow's and comes after
  // one ending today at 21:00. An end at this very moment is tomorrow's too.
  std::ranges::sort(slots, {}, [now = ServerTime::JstNow()](const GvgTimetable& slot) {
    const DateTime end = now.Date() + slot.battleEndTime.TimeOfDay();
    return end > now ? end : end.AddDays(1);
  });
  return slots;
}

GuildModel::GvgTimetable GuildModel::GetSettingGvgTimetable() const {
  const auto& config = GvgConfigModel();
  return config.GetGvgTimetable(ConvertGvgTimeTypeBit(data.gvgTimeType, std::ssize(config.timetable)));
}

bool GuildModel::IsRearguardFirstGvgTimeByUserId(int userId) const {
  const auto member = std::ranges::find(members, userId, [](const auto& each) { return DataOf(each).UserId(); });
  return member != members.end() && (*member)->ISRearguardGvgTimeByGvgTimetable(GetGvgFirstTimetable());
}

DateTime GuildModel::TimeOf(const GvgTimetable& slot, bool isStart) {
  return ServerTime::GetConvertTimeFromJst(isStart ? slot.battleStartTime : slot.battleEndTime);
}
DateTime GuildModel::GetBattleStartTimeOfGvgTimetable(const GvgTimetable& slot) { return TimeOf(slot, true); }
DateTime GuildModel::GetBattleEndTimeOfGvgTimetable(const GvgTimetable& slot) { return TimeOf(slot, false); }

// By Japan's clock, since on the player's a slot may run over midnight.
bool GuildModel::isInBattleForIsNotAffiliation() {
  const DateTime now = ServerTime::JstNow();
  return std::ranges::any_of(GvgConfigModel().timetable, [&](const GvgTimetable& slot) {
    DateTime start = now.Date() + slot.battleStartTime.TimeOfDay();
    // Takes the latest start before now. At 11:00 a slot from 12:00 to 13:00 is tried as
    // yesterday's, which ended long ago; at 12:30 it is today's and running. At exactly 12:00 it
    // doesn't count yet.
    if (start >= now) start = start.AddDays(-1);
    return now < start + (slot.battleEndTime - slot.battleStartTime);
  });
}

std::vector<int> GuildModel::ConvertGvgTimeTypeBitToList(int type, int listCount) {
  std::vector<int> bits;
  // The cap keeps the shift below the width of the type, beyond which it is undefined. Type 5 with
  // a count of 3 gives 0 and 2; a count of 0 or less gives nothing.
  for (int bit = 0; bit < std::min(listCount, std::numeric_limits<unsigned>::digits); bit++)
    if (static_cast<unsigned>(type) >> bit & 1) bits.push_back(bit);
  return bits;
}

int GuildModel::ConvertGvgTimeTypeBit(int type, int listCount) {
  const auto bits = ConvertGvgTimeTypeBitToList(type, listCount);
  return bits.empty() ? 0 : bits[0];
}

std::vector<int> GuildModel::SlotsOf(int type) {
  return ConvertGvgTimeTypeBitToList(type, std::ssize(GvgConfigModel().timetable));
}

std::vector<int> GuildModel::ConvertTypeBitToList(int type, int listCount) {
  auto numbers = ConvertGvgTimeTypeBitToList(type, listCount);
  for (int& number : numbers) number++;
  return numbers;
}

std::vector<std::string> GuildModel::GetTypeTextList(int type, const std::vector<std::string>& configList) {
  std::vector<std::string> texts;
  // One less than the size, since label 0 has no bit. With four labels, type 5 gives numbers 1 and
  // 3, and the highest bit read still has a label. An empty list makes the count -1 and yields no
  // texts.
  for (const int number : ConvertTypeBitToList(type, std::ssize(configList) - 1)) {
    const std::string& label = configList[number];
    texts.push_back(label.starts_with("Server") ? LocalizationManager::LocalizeServer(label) : label);
  }
  return texts;
}

GuildOwnGuildModel::GuildOwnGuildModel(Guild::GuildDataModel data, Guild::GuildOwnDataModel own,
                                       Guild::GuildUserConfigModel wishes)
    : GuildModel(std::move(data)), own(own), wishes(wishes) {
  // The base class starts out as the player's own guild, so a blank record has to take that back.
  SetIsOwnGuild(Exists());
}

// On Japan's calendar, as the battles go by it.
bool GuildOwnGuildModel::HasJoinedToday() const {
  // Uses the raw joinTime, because JoinTime() is already on this device's clock and may fall on
  // another date.
  return IsOwnGuild() && own.joinTime.Date() == ServerTime::JstNow().Date();
}

void GuildOwnGuildModel::SetGuildUserModelList(GuildUserModels value) {
  const auto player = FindPlayer(value);
  // Without the player there is no role to read, so the former list and role both stay. Otherwise
  // the role is taken before the list is moved away, and the authority methods follow it.
  if (!player) return;
  own.guildRoleMstId = DataOf(player).GuildRoleMstId();
  GuildModel::SetGuildUserModelList(std::move(value));
}

GuildOtherGuildModel::GuildOtherGuildModel(Guild::GuildDataModel data, Guild::ApplyingType applyingType)
    : GuildModel(std::move(data)) {
  SetIsOwnGuild(false);
  SetApplyingType(applyingType);
}

Ptr<GuildModel> GuildModelFactory::Create(GuildDataRecord data) {
  return MakePtr<GuildModel>(GuildDataModel{std::move(data)});
}

Ptr<GuildModel> GuildModelFactory::Create(GuildDataRecord data, GuildOwnDataRecord own,
                                          GuildUserConfigDataRecord wishes, std::optional<GuildShipDataRecord> ship,
                                          std::vector<GuildShipPickupRecord> pickups) {
  const auto guild = MakePtr<GuildOwnGuildModel>(GuildDataModel{std::move(data)}, GuildOwnDataModel{own},
                                                 GuildUserConfigModel{wishes});
  guild->SetGuildShipData(ship);
  guild->SetGuildShipPickup(std::move(pickups));
  return guild;
}

Ptr<GuildModel> GuildModelFactory::Create(GuildDataRecord data, ApplyingType applyingType,
                                          std::optional<GuildShipDataRecord> ship) {
  const auto guild = MakePtr<GuildOtherGuildModel>(GuildDataModel{std::move(data)}, applyingType);
  guild->SetGuildShipData(ship);
  return guild;
}

Ptr<GuildModel> GuildModelRepository::GetOwn() {
  const auto pickups = ReadSmallTable<GuildShipPickupRecord>();
  // Empty tables give blank records, so a player without a guild still gets a model; a missing
  // ship stays empty.
  return GuildModelFactory::Create(ReadFirstRow<GuildDataRecord>().value_or(GuildDataRecord()),
                                   ReadFirstRow<GuildOwnDataRecord>().value_or(GuildOwnDataRecord()),
                                   ReadFirstRow<GuildUserConfigDataRecord>().value_or(GuildUserConfigDataRecord()),
                                   ReadFirstRow<GuildShipDataRecord>(), {pickups.begin(), pickups.end()});
}

void GuildModelRepository::Update(const GuildDataRes& answer) { StoreAnswer(answer, ownGuildTables); }
void GuildModelRepository::Update(const GuildDataRecord& record) { StoreAnswer(record, tablesOf<GuildDataRecord>); }

void GuildModelRepository::DeleteAll() {
  for (const RecordType* table : ownGuildTables) Rdb::Instance().DeleteAll(*table);
}

}  // namespace Varek::Model::Guild
