/*
 * Checks the answers that config models derive from their raw fields. The first tests go through
 * ConfigRepository, which builds a model from the section in the store or falls back to defaults.
 * The others fill a model by hand and ask it directly, mostly with missing or unknown values too.
 */
#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"

namespace Varek::Config {

using testing::ElementsAre;

// The highest rank is the last index of guildRank, so three names give 2 and an empty list gives
// -1. Each Get sees the store as it is at that moment, also after the section is deleted.
TEST(ConfigRepository, AModelFollowsTheStoredSection) {
  EXPECT_EQ(ConfigRepository::Get<GuildConfigModel>().HighestRank(), -1);
  Data::Guild::GuildConfigValue section;
  section.guildRank = {"C", "B", "A"};
  StoredValueBase::SetValue(section);
  EXPECT_EQ(ConfigRepository::Get<GuildConfigModel>().HighestRank(), 2);
  Kvs::Instance().Delete<Data::Guild::GuildConfigValue>();
  EXPECT_EQ(ConfigRepository::Get<GuildConfigModel>().HighestRank(), -1);
}

TEST(ConfigRepository, ASectionThatIsntStoredIsNamedInTheLog) {
  // Static, so that the lambda reaches it without a capture and it still exists if the listener is
  // called after this test.
  static std::string log;
  Log::SetOn(true);
  Log::SetListener([](LogLevel, std::string_view line) { log += line; });
  EXPECT_FALSE(ConfigRepository::Get<AprilFoolConfigModel>().IsAprilFoolValid());
  EXPECT_NE(log.find("AprilFoolConfigValue Not Found"), std::string::npos) << log;
}

TEST(ConfigModels, Guild) {
  GuildConfigModel guild;
  guild.guildRank = {"C", "B", "A"};
  // Counts from the other end: with three names, rank 0 gives 2 and rank 2 gives 0. Ranks outside
  // the list, here 3 and -1, give its size.
  for (const auto& [rank, fromTheHighest] : std::map<int, int>{{0, 2}, {2, 0}, {3, 3}, {-1, 3}})
    EXPECT_EQ(guild.ReverseRankIndex(rank), fromTheHighest) << rank;

  // There is no login here that would have brought the server's texts.
  guild.invitationActionType = {"Server/config.guild.attack", "server", "攻撃"};
  EXPECT_THAT(guild.InvitationActionTypeList(), ElementsAre("", "server", "攻撃"));

  // Four texts give three times: "soon" cannot be read and is left out, and a date before the time
  // does no harm.
  guild.recommendGuildBattleTime = {{{}, {"8:00", "2020/01/01 21:30", "soon", "21:00:00"}}};
  const auto times = guild.RecommendGuildBattleTimeDblList().at(0);
  ASSERT_EQ(times.size(), 3u);
  EXPECT_EQ(times[0].TimeOfDay(), TimeSpan(8, 0, 0));
  EXPECT_EQ(times[1].TimeOfDay(), TimeSpan(21, 30, 0));
  EXPECT_EQ(times[2].TimeOfDay(), TimeSpan(21, 0, 0));
}

TEST(ConfigModels, GuildBattlesStartByThePlayersClock) {
  setenv("TZ", "Europe/Berlin", 1);
  // The C library takes over the changed TZ here.
  tzset();
  GvgConfigModel gvg;
  // The timetable is in a zone nine hours ahead of UTC. Berlin is one hour ahead in January, so
  // 8:00 becomes 00:00 and 21:00 becomes 13:00.
  gvg.timetable = {{1, DateTime(2024, 1, 15, 8)}, {2, DateTime(2024, 1, 15, 21)}};
  EXPECT_THAT(gvg.GvgTimeTableStringList(), ElementsAre("00:00", "13:00"));
  EXPECT_EQ(gvg.GetGvgTimeType(DateTime(2024, 1, 15, 13)), 2);
  // One second after the start the time no longer matches an entry, and the answer is 0.
  EXPECT_EQ(gvg.GetGvgTimeType(DateTime(2024, 1, 15, 13, 0, 1)), 0);
  EXPECT_EQ(gvg.GetGvgTimetable(2).battleTerm, 0);
}

TEST(ConfigModels, SundaysTuneStandsLast) {
  ResourceFileConfigModel files;
  EXPECT_EQ(files.GetGvgBgmUniqueIdByDayOfWeek(DayOfWeek::Sunday), 1);
  // The results are the entry plus one: Monday reads index 1 and gives 2, Sunday reads index 7 and
  // gives 8. Without a list the entry counts as 0, hence the 1 above.
  files.gvgBgmUniqueIdForDayOfWeek = {90, 1, 2, 3, 4, 5, 6, 7};
  EXPECT_EQ(files.GetGvgBgmUniqueIdByDayOfWeek(DayOfWeek::Monday), 2);
  EXPECT_EQ(files.GetGvgBgmUniqueIdByDayOfWeek(DayOfWeek::Sunday), 8);
}

TEST(ConfigModels, CharactersHaveTextsAndIconsForTheirMaps) {
  using MapGroup = QuestAreaWindowTextConfigModel::MapGroup;
  QuestAreaWindowTextConfigModel window;
  window.questAreaWindowTextList = {{4, {{2, "hello"}}, {{.mapGroupType = 2, .iconAssetName = "icon"}}}};
  EXPECT_EQ(window.GetText(4, MapGroup::Hatred), "hello");
  EXPECT_EQ(window.GetText(4, MapGroup::Real), "");
  EXPECT_EQ(window.GetText(5, MapGroup::Hatred), "");
  EXPECT_EQ(window.GetIcon(4, MapGroup::Hatred).iconAssetName, "icon");
  EXPECT_EQ(window.GetIcon(4, MapGroup::Real).iconAssetName, "");
}

}  // namespace Varek::Config
