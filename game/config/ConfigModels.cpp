/*
 * Turns the raw fields of the server's configuration sections into answers for the screens:
 * translated texts, times by the device's clock, and entries found by id. The methods are const
 * and work on the fields inherited from the data records, keeping no results, so each call
 * computes afresh. An id, place or band that is not found mostly gives an empty or default value
 * instead of an error. The guild battle methods build on GvgConvertStartTimeList, and the map
 * window methods on GetIcon and EntryFor.
 */
#include "game/config/ConfigModels.h"

#include "common/util/CollectionUtil.h"
#include "common/util/DateUtil.h"
#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/EnvironmentDefine.h"

namespace Varek::Config {

using namespace Data::QuestOutBattle;

// The server sends plain texts and the keys of its texts side by side.
std::vector<std::string> GuildConfigModel::Localized(std::vector<std::string> texts) {
  // The list came by value, so replacing texts in place leaves the section's own fields untouched.
  // Only a text that begins with "Server" is taken for a key; others pass through as they are.
  for (std::string& text : texts)
    if (text.starts_with("Server")) text = LocalizationManager::LocalizeServer(text);
  return texts;
}

std::vector<InvitationTotalPowerTypeModel> GuildConfigModel::InvitationTotalPowerTypeModelList() const {
  std::vector<InvitationTotalPowerTypeModel> bands;
  // The index is the size before the band is added, so the bands are numbered 0, 1, 2 in the
  // server's order. Each text is treated as a key here, without the test for "Server".
  for (const auto& band : invitationTotalPowerTypeList)
    bands.push_back({static_cast<int>(bands.size()), LocalizationManager::LocalizeServer(band.text)});
  return bands;
}

std::map<int, std::string> GuildConfigModel::RankDictionary() const {
  std::map<int, std::string> names;
  // With no ranks HighestRank() is -1, the loop does not run and the map stays empty.
  for (int rank = LowestRank; rank <= HighestRank(); rank++) names[rank] = guildRank[rank];
  return names;
}

int GuildConfigModel::ReverseRankIndex(int source) const {
  const int count = static_cast<int>(guildRank.size());
  // With five ranks, 4 becomes 0 and 0 becomes 4, while -1 and 5 both become 5. Sorting by the
  // result thus puts the highest rank first and unknown ones last.
  return source >= 0 && source < count ? count - 1 - source : count;
}

std::vector<std::vector<DateTime>> GuildConfigModel::RecommendGuildBattleTimeDblList() const {
  std::vector<std::vector<DateTime>> groups;
  for (const auto& group : recommendGuildBattleTime) {
    // The group is added before its times are read, so one without a readable time stays as an
    // empty list and the later groups keep their places.
    auto& times = groups.emplace_back();
    for (const std::string& text : group.time) {
      // Tried from the narrowest form to the widest: "21:00", then "21:00:00", then whatever the
      // general parser accepts. A text that fails all three is left out.
      auto time = DateTime::Parse(text, "H:mm");
      if (!time) time = DateTime::Parse(text, "H:mm:ss");
      if (!time) time = DateTime::Parse(text);
      if (time) times.push_back(*time);
    }
  }
  return groups;
}

std::vector<DateTime> GvgConfigModel::GvgConvertStartTimeList() const {
  std::vector<DateTime> times;
  // One time for each slot, in the order of timetable. GetGvgTimeType relies on this to turn a
  // place into a bit.
  for (const auto& slot : timetable) times.push_back(ServerTime::GetConvertTimeFromJst(slot.battleStartTime));
  return times;
}

std::vector<std::string> GvgConfigModel::GvgTimeTableStringList() const {
  std::vector<std::string> labels;
  for (const DateTime time : GvgConvertStartTimeList()) labels.push_back(time.ToString(DateUtil::TimeFormat));
  return labels;
}

Data::Gvg::GvgTimetable GvgConfigModel::GetGvgTimetable(int index) const {
  return index >= 0 && index < static_cast<int>(timetable.size()) ? timetable[index] : Data::Gvg::GvgTimetable();
}

// The time must equal a converted start exactly, date included, so pass one that
// GvgConvertStartTimeList gave.
int GvgConfigModel::GetGvgTimeType(DateTime time) const {
  const auto times = GvgConvertStartTimeList();
  const auto found = std::ranges::find(times, time);
  // The place of the slot is the number of its bit: the first gives 1, the second 2, the third 4.
  // Reordering the timetable therefore changes what remembered bits mean. Of two slots with the
  // same start, the first is found.
  return found == times.end() ? 0 : 1 << (found - times.begin());
}

std::string QuestEnemyConfigModel::GetKindNameByKindId(int kindId) const {
  const QuestEnemyKind* found = FindBy(kind, &QuestEnemyKind::kindId, kindId);
  return found ? LocalizationManager::LocalizeServer(found->kindName) : "";
}

// Finds a character's entry for a group of maps in either of its lists, text or icon. It returns a
// copy, or a default entry when there is none, so callers need no null check.
template <class Entry>
static Entry EntryFor(QuestAreaWindowTextConfigModel::MapGroup mapGroup, const std::vector<Entry>& entries) {
  const Entry* found = FindBy(entries, &Entry::mapGroupType, static_cast<int>(mapGroup));
  return found ? *found : Entry();
}

std::string QuestAreaWindowTextConfigModel::GetText(int characterUniqueId, MapGroup mapGroup) const {
  using Character = QuestAreaWindowCharacterValue;
  const auto* character = FindBy(questAreaWindowTextList, &Character::characterUniqueId, characterUniqueId);
  return character ? EntryFor(mapGroup, character->textList).text : "";
}

// Two lookups, first the character and then the group of maps; a miss in either gives the same
// default record.
QuestAreaIconAssetName QuestAreaWindowTextConfigModel::GetIcon(int characterUniqueId, MapGroup mapGroup) const {
  using Character = QuestAreaWindowCharacterValue;
  const auto* character = FindBy(questAreaWindowTextList, &Character::characterUniqueId, characterUniqueId);
  return character ? EntryFor(mapGroup, character->iconAssetNameList) : QuestAreaIconAssetName();
}

void QuestAreaWindowTextConfigModel::GetIconAssetBundleName(int characterUniqueId, MapGroup mapGroup,
                                                            std::string& assetName, std::string& resourceName) const {
  // Both outputs are written even when nothing is found, so no value of an earlier call is left in
  // them.
  const auto icon = GetIcon(characterUniqueId, mapGroup);
  assetName = icon.iconAssetName;
  resourceName = icon.iconResourceName;
}

void QuestAreaWindowTextConfigModel::GetSelectionLoseEffectParam(int characterUniqueId, MapGroup mapGroup,
                                                                 int& firstLoseId, int& firstLoseAreaId,
                                                                 int& secondLoseAreaId,
                                                                 std::string& loseCharacterName) const {
  const auto icon = GetIcon(characterUniqueId, mapGroup);
  firstLoseId = icon.firstLose;
  firstLoseAreaId = icon.firstLoseAreaMstId;
  secondLoseAreaId = icon.secondLoseAreaMstId;
  loseCharacterName = icon.loseCharacterName;
}

std::vector<Data::NavigatorTalk::EffectNavigatorTalkStory> NavigatorTalkConfigModel::GetEffectNavigatorTalkStoryList(
    int talkMstId) const {
  // Works on a copy, because the section is shared through ConfigRepository. The remaining stories
  // keep their order.
  auto effects = effectNavigatorTalkStoryList;
  std::erase_if(effects, [&](const auto& effect) { return effect.navigatorTalkMstId != talkMstId; });
  return effects;
}

bool SpaceStarwispsConfigModel::IsTargetStage(int questStageMstId) const {
  return Contains(targetQuestStageMstIdList, questStageMstId);
}
bool SpaceStarwispsConfigModel::IsInfiniteShootingStage(int questStageMstId) const {
  return Contains(infiniteShootingQuestStageMstIdList, questStageMstId);
}

// The server counts the tunes from 0, the files from 1.
int ResourceFileConfigModel::GetGvgBgmUniqueIdByDayOfWeek(DayOfWeek dayOfWeek) const {
  // Sunday is looked up in place 7, so the list must have at least eight entries to give it a tune
  // of its own.
  const size_t place = dayOfWeek == DayOfWeek::Sunday ? 7 : static_cast<size_t>(dayOfWeek);
  // A stored 4 gives file 5. A day beyond the end of the list gives 1, the same as a stored 0.
  return place < gvgBgmUniqueIdForDayOfWeek.size() ? gvgBgmUniqueIdForDayOfWeek[place] + 1 : 1;
}

bool AprilFoolConfigModel::IsAprilFoolValid() const {
  // Only when both times are unset does the section count as missing; with one of them set, the
  // comparison below decides.
  if (startTime == DateTime() && endTime == DateTime()) {
    Log::Debug("AprilFoolConfigValue Not Found");
    return false;
  }
  const DateTime now = ServerTime::Now();
  // Both times are converted from Japanese time before they meet the present one. The limits
  // themselves are outside: at exactly startTime the answer is still false.
  return ServerTime::GetConvertTimeFromJst(startTime) < now && now < ServerTime::GetConvertTimeFromJst(endTime);
}

// The client has a text of its own for the server's usual one.
static std::string WarningFor(const std::string& key, const char* usualKey, int ownText) {
  // Only the exact usual key leads to the client's text; another key from the server is looked up
  // among the server's texts.
  return key == usualKey ? LocalizationManager::Localize(ownText) : LocalizationManager::LocalizeServer(key);
}

std::string ClientResourceManagementConfigModel::PopupMessage() const {
  return WarningFor(attentionResourceDownload.popupMessage,  //
                    "Server/config.clientResourceManagement.popupMessage", 23089);
}
std::string ClientResourceManagementConfigModel::PopupMessageWhenReleaseGuild() const {
  return WarningFor(attentionResourceDownload.popupMessageWhenReleaseGuild,
                    "Server/config.clientResourceManagement.popupMessageWhenReleaseGuild", 23092);
}

std::string StoreUrlConfigModel::Url() const {
  // The server's address wins, and the environment's store page stands in when it is empty.
  return android.empty() ? EnvironmentDefine::Instance().storePage : android;
}

}  // namespace Varek::Config
