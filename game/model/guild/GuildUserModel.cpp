/*
 * Turns the member entries of a guild into models and answers questions about their wishes and
 * times. GuildUserModelFactory first has GuildUserDataModelFactory mark the player's own entry,
 * then wraps each result in a GuildUserModel, whose constructor looks up the role. Wishes are kept
 * as bits and handed out as lists; times are kept in Japan's clock and converted when
 * LastAccessTime and JoinTime give them out.
 */
#include "game/model/guild/GuildUserModel.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/common/StoreAnswer.h"

namespace Varek::Model::Guild {

std::vector<int> GuildUserConfigModel::RearguardGvgTimeTypeList() const {
  return GuildModel::SlotsOf(rearguardGvgTimeType);
}

std::vector<int> GuildUserConfigModel::InvitationActionTypeList() const {
  return GuildModel::ConvertTypeBitToList(invitationActionType,
                                          std::ssize(GuildModel::GuildConfigModel().invitationActionType));
}

std::vector<int> GuildUserConfigModel::ConvertIsRearguardHopeToGvgTimeTypeArray(bool isRearguardHope) {
  // ~0 has every bit set, so no slot is left out, however many there are; 0 gives none.
  return GuildModel::SlotsOf(isRearguardHope ? ~0 : 0);
}

GuildUserConfigDataModel GuildUserConfigDataModelRepository::GetByUserId(int userId) {
  const auto rows =
      Rdb::Instance().GetDataSync<GuildUserConfigDataRecord>(Where(&GuildUserConfigDataRecord::userId) == userId);
  return rows.empty() ? GuildUserConfigDataModel() : rows[0];
}

void GuildUserConfigDataModelRepository::Update(const GuildUserConfigDataRecord& record) {
  StoreAnswer(record, tablesOf<GuildUserConfigDataRecord>);
}

GuildUserDataModel::GuildUserDataModel(GuildMemberInfo entry, bool isOwnData)
    : GuildMemberInfo(std::move(entry)), isOwnData(isOwnData) {}

DateTime GuildUserDataModel::LastAccessTime() const {
  return ServerTime::GetConvertTimeFromJst(userData.lastAccessTime);
}
DateTime GuildUserDataModel::JoinTime() const { return ServerTime::GetConvertTimeFromJst(guildUserData.joinTime); }

bool GuildUserModel::ISRearguardGvgTimeByGvgTimetable(const Data::Gvg::GvgTimetable& slot) const {
  // battleTerm counts from 1 and the list from 0: term 3 is looked for as slot 2.
  return std::ranges::count(RearguardGvgTimeTypeList(), slot.battleTerm - 1) > 0;
}

Ptr<CharacterModel> GuildUserModel::GetCharacterModel() const {
  return CharacterModelFactory::CreateByData(member.UserId(), member.CharacterMstId(), 0);
}

bool GuildUserModel::HasJoinedToday() const {
  // Both dates are of Japan's clock. JoinTime() would not do here, as it is converted to the
  // device's clock and may fall on another day. A member with guild id 0 doesn't count.
  return member.GuildDataId() > 0 && member.guildUserData.joinTime.Date() == ServerTime::JstNow().Date();
}

std::vector<GuildUserDataModel> GuildUserDataModelFactory::CreateList(const std::vector<GuildMemberInfo>& entries) {
  // Is fetched once for the whole list; while there is no own user, no entry is marked.
  const auto player = UserModelRepository::GetOwn();
  std::vector<GuildUserDataModel> members;
  for (const auto& entry : entries) members.emplace_back(entry, player && player->userId == entry.userData.userId);
  return members;
}

GuildUserModels GuildUserModelFactory::CreateList(const std::vector<GuildMemberInfo>& entries) {
  GuildUserModels members;
  for (auto& member : GuildUserDataModelFactory::CreateList(entries))
    members.push_back(MakePtr<GuildUserModel>(std::move(member)));
  return members;
}

}  // namespace Varek::Model::Guild
