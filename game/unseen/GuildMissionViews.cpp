// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GuildMissionViews.h"

#include "common/util/DateUtil.h"
#include "engine/data/Text.h"
#include "game/config/mission/MissionDefine.h"
#include "game/global/language/LocalizeUtils.h"

namespace Varek::View::Mission {

using Config::MissionDefine;
using Model::Mission::OptionType;

namespace {

// Builds the guild missions of the mission screen: a notice for those who have just changed
// guilds, and a row per mission with progress, lock and caution. Organize collects the lines with
// functions that fill them, and ShowLines then displays them. Each row keeps its mission, which
// the lock and the detail popup read later. Row heights come from one function, used both for the
// list and for the row itself.
std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }

// Either limit on the level is enough for the caution, and with it for the taller row.
bool HasCaution(const GuildMissionMstModel& mission) {
  return mission.Has(OptionType::lessThanLevel) || mission.Has(OptionType::moreThanLevel);
}

}  // namespace

void GuildMissionItemHeaderView::SetUI(MissionTabType tab, DateTime resetTime) {
  // Any other tab gets a warning in the log and leaves the text as it was.
  if (tab != MissionTabType::MissionGuild) return Log::Warning("{}：このタブはヘッダーはございません。", NameOf(tab));
  // Just the first character of the day's name, to stand in brackets between date and time.
  const std::string day = Substring(DateUtil::GetJapaneseLanguageShortDay(resetTime), 0, 1);
  missionDateText->SetText(Words("ギルド移動直後のため") + LocalizeUtils::WriteDay(resetTime, DateUtil::DateFormat) +
                           "(" + day + ")" + resetTime.ToString(DateUtil::TimeFormat) +
                           Words("までギルドミッション報酬を獲得することはできません。\n") + "<color=#B42F00>" +
                           Words("※ギルドミッションの達成度への貢献は可能です。") + "</color>");
}

void GuildMissionItemView::SetUI(const GuildMissionMstModel& mission, const MissionProgress& progress,
                                 const GuildMissionReader& reader) {
  // Stored first, because ShowLock takes the needed guild level from it.
  guildMissionMstModel = mission;
  Show(*mission, mission->guildMissionMstId, progress);
  // Comes after Show, so that the effect is off whatever Show did with it.
  clearEffect->GetObject().SetActive(false);
  LabelDetailButton(mission);
  ShowLock(reader);

  const bool hasCaution = HasCaution(mission);
  missionRewardCautionText->SetText(
      hasCaution ? MissionDefine::MissionItemViewRewardCautionText(mission->optionObjectId) : "");
  missionRewardCautionText->GetObject().SetActive(hasCaution);
  Transform& row = GetObject().GetTransform();
  row.SetSize({row.Size().x, HeightFor(mission)});
}

void GuildMissionItemView::SetUI(const GuildMissionMstModel& mission, const GuildMissionDataModel* data,
                                 bool isJoinGuild, int guildLevel) {
  // Without data the count is 0, so a mission that needs 5 shows as 0 of 5.
  SetUI(mission, MissionProgress::Of(data ? data->count : 0, mission->conditionsCount), {isJoinGuild, guildLevel});
}

void GuildMissionItemView::ShowLock(const GuildMissionReader& reader) {
  const int level = guildMissionMstModel->targetGuildLv;
  // With a needed level of 5, a guild at 4 is locked and one at 5 is open. Without a guild the
  // level does not matter, and the text asks the player to join one.
  notOpenMissionBg->GetObject().SetActive(!reader.isJoinGuild || reader.guildLevel < level);
  notOpenMissionText->SetText(reader.isJoinGuild
                                  ? Words("ギルドレベル") + std::to_string(level) + Words("以上で挑戦可能")
                                  : Words("ギルド加入で挑戦可能"));
  // The text is written even for an open mission, and so must follow the background to stay hidden
  // there.
  notOpenMissionText->GetObject().SetActive(notOpenMissionBg->GetObject().IsActiveSelf());
}

float GuildMissionItemView::HeightFor(const GuildMissionMstModel& mission) const {
  return HasCaution(mission) ? preferredHeightCaution : preferredHeightNormal;
}

void GuildMissionItemView::TellDetail(IMissionTopEventHandler& screen) {
  screen.OnGuildMissionDetailPopupButtonClick(guildMissionMstModel, RewardIconImage());
}

void GuildMissionScrollView::Init() {
  MissionScrollView::Init();
  // Set after the base's Init, so that this value is the one that stands.
  missionTabType = missionTabTypeValue;
}

bool GuildMissionScrollView::Organize(const GuildMissionReader& reader, bool isNowWeekJoin, DateTime resetTime) {
  // The list is built anew each time; without this the old rows would remain in front.
  lines.clear();
  missionTitleText->GetObject().SetActive(!IsNoGuildMission());
  // The notice needs a mission below it, so an empty list shows neither title nor notice.
  if (isNowWeekJoin && !IsNoGuildMission())
    AddLine<GuildMissionItemHeaderView>(guildMissionItemHeaderView,
                                        [=](auto& notice) { notice.SetUI(missionTabTypeValue, resetTime); });
  // Each function holds its own copy of the entry, so it can still fill a row once this loop is
  // over. The height is asked of the template, before any row exists.
  for (const auto* entry : Sorted(GuildMissionItemViewList()))
    AddLine<GuildMissionItemView>(
        guildMissionItemView, [=, entry = *entry](auto& row) { row.SetUI(entry.mission, entry.progress, reader); },
        guildMissionItemView->HeightFor(entry->mission));
  ShowLines();
  // False tells the caller that there is no guild mission to show.
  return !IsNoGuildMission();
}

}  // namespace Varek::View::Mission
