/*
 * Turns guild fields into what the player reads. Text that starts with the given prefix is looked
 * up as a server key, other text passes unchanged, and a record without a guild gets the fixed "no
 * affiliation" name.
 */
#include "game/model/guild/GuildDataModel.h"

#include "framework/http/util/ServerTime.h"
#include "game/config/guild/GuildDefine.h"

namespace Varek::Model::Guild {

static std::string Shown(const std::string& text, std::string_view startOfKeys) {
  return text.starts_with(startOfKeys) ? LocalizationManager::LocalizeServer(text) : text;
}

std::string GuildDataModel::GuildName() const {
  return Exists() ? std::string(guildName) : GuildDefine::guildNameAsNotAffiliation();
}
std::string GuildDataModel::GvgPushCallComment() const { return Shown(gvgPushCallComment, "Server"); }
std::string GuildDataModel::SubscriptionComment() const { return Shown(subscriptionComment, "Server/"); }

DateTime GuildOwnDataModel::JoinTime() const { return ServerTime::GetConvertTimeFromJst(joinTime); }

}  // namespace Varek::Model::Guild
