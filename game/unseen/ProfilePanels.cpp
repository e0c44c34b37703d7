// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ProfilePanels.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Profile {

// Fills panels of a profile: the player's data, a job count, a guild's title and a header that
// counts chosen cards. Callers hand over finished values, which are formatted and written straight
// into the wired texts, and nothing is kept for later. Names and comments that players or guilds
// wrote pass through WithoutEffect first.
void ProfileDataParts::Initialize(const UserModel& user, const std::optional<GuildDataRecord>& guild,
                                  const std::string& jobName, int jobLevel) {
  userNameText->SetText(WithoutEffect(user.name));
  userLevelText->SetText("Lv." + std::to_string(user.level));
  commentText->SetText(WithoutEffect(user.comment));
  // Zeros fill the left side after the separators are in, so 1,234,567 with its 9 characters
  // becomes 001,234,567. A longer number is not cut.
  playerIdText->SetText(fmt::format("{:0>{}}", ToStringExtand::ToStringWithComma(user.playerId), PLAYER_ID_LENGTH));
  gvgTotalStatusText->SetText(ToStringExtand::ToStringWithComma(user.currentTotalPower));
  jobStatusText->SetText(jobName);
  jobLevelText->SetText("Lv." + std::to_string(jobLevel));
  guildStatusText->SetText(guild ? WithoutEffect(guild->guildName) : LocalizationManager::LocalizeScript("未所属"));
}

void JobCountParts::SetJobCountValueText(int count) {
  // Zero is refused like a negative count, and the earlier text stays.
  if (count < 1) return Log::Error("値が存在しない");
  jobCountValueText->SetText(ToStringExtand::ToStringWithComma(count));
}

void GuildTitle::OnStart() {
  SetGuildTitleView("GuildPosition002Icon", LocalizationManager::LocalizeScript("ギルド称号名"),
                    LocalizationManager::LocalizeScript("ギルド称号の説明"));
}

void GuildTitle::SetGuildTitleView(const std::string& iconName, const std::string& name, const std::string& detail) {
  // One empty value refuses the whole title, so icon, name and detail change together or not at
  // all.
  if (iconName.empty() || name.empty() || detail.empty()) return Log::Error("画像が存在しない");
  guildPositionIconImage->SetSprite(SpriteSource::Find("Image/Varek/Dummy/GuildTitle/" + iconName));
  guildTitleNameValueText->SetText(name);
  guildTitleDetailValueText->SetText(detail);
}

void AppealCardSelectionHeaderParts::SetAppealCardCountValueText(std::optional<int> count, std::optional<int> max) {
  // Just a missing value is refused; zero is valid and gives a text such as 0/5.
  if (!count || !max) return Log::Error("装備枚数値が存在いない");
  appealCardCountValueText->SetText(fmt::format("{}/{}", *count, *max));
}

}  // namespace Varek::View::Profile
