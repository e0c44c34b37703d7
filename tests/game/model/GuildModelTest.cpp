/*
 * Checks a guild's battle slots, the day of joining, its members with their roles, and the ranks
 * in a guild event. Slots are chosen by bits, bit 0 for the first row of the timetable, and are
 * compared with the time of day in Japan. The fixture supplies that timetable, the player as user
 * 7 and two roles. The member list writes into the shared guild model, so the order of the updates
 * matters.
 */
#include "game/model/guild/GuildEventRewardDataModel.h"
#include "game/model/guild/GuildMemberListModel.h"
#include "game/model/guild/GuildModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek {

using testing::ElementsAre;

struct GuildModelTest : TablesFixture {
  GuildModelTest() {
    Data::Gvg::GvgConfigValue battles;
    // Four slots of one hour from 8:50, 12:50, 21:50 and 23:50, with battleTerm 1 to 4. The last
    // one runs over midnight until 0:50.
    for (const int start : {8, 12, 21, 23})
      battles.timetable.push_back({static_cast<int>(battles.timetable.size()) + 1, DateTime(2000, 1, 1, start, 50),
                                   DateTime(2000, 1, 1, start, 50) + hour});
    StoredValueBase::SetValue(battles);
    Store<Data::User::UserDataRecord>({{.userId = 7}});
    Store<Data::Mst::GuildRoleMstRecord>(
        {{.guildRoleMstId = 1, .guildRoleNum = 1}, {.guildRoleMstId = 2, .guildRoleNum = 2}});
  }
  static GuildMemberInfo Member(int userId, int role, int power) {
    return {.userData = {.userId = userId}, .guildUserData = {.guildRoleMstId = role}, .totalPower = power};
  }
};

TEST_F(GuildModelTest, TheFormerSlotsHoldAndAMissingOneIsTheFirstOfTheDay) {
  // The bits 0b1010 mean terms 2 and 4. With former bits 0b100 the battles follow those instead,
  // term 3 and the fallback 1, while the setting still shows the new choice, 2. In the last case
  // bit 4 has no slot in the timetable, so the former bits count for nothing and 0b10100 gives 3
  // and the fallback 1.
  const struct {
    int chosen, before, first, second, setting;
  } cases[] = {{0b1010, 0, 2, 4, 2}, {0b1010, 0b100, 3, 1, 2}, {0, 0, 1, 1, 1}, {0b10100, 0b10000, 3, 1, 3}};
  for (const auto& [chosen, before, first, second, setting] : cases) {
    const auto guild = GuildModelFactory::Create({.gvgTimeType = chosen, .beforeGvgTimeType = before});
    EXPECT_EQ(guild->GetGvgFirstTimetable().battleTerm, first) << chosen;
    EXPECT_EQ(guild->GetGvgSecondTimetable().battleTerm, second) << chosen;
    EXPECT_EQ(guild->GetSettingGvgTimetable().battleTerm, setting) << chosen;
  }
}

TEST_F(GuildModelTest, TheBattleThatIsOnOrComesNextIsFirst) {
  const auto guild = GuildModelFactory::Create({.gvgTimeType = 0b1010});
  constexpr int byDay = 2, atMidnight = 4;
  // Slot 2 is still on at 13:00 and over at 14:00. 24:10 is ten past midnight, when slot 4 of the
  // evening before is still running; at 1:00 it has ended and slot 2 is next.
  for (const auto& [inJapan, next] : {std::pair(TimeSpan(13, 0, 0), byDay),
                                      {TimeSpan(14, 0, 0), atMidnight},
                                      {TimeSpan(24, 10, 0), atMidnight},
                                      {TimeSpan(25, 0, 0), byDay}}) {
    // The server's clock is UTC, so Japan's time is taken back by nine hours.
    ServerTime::SetNow(noon.Date() + inJapan - TimeSpan(9, 0, 0));
    EXPECT_EQ(guild->ComingTimetables()[0].battleTerm, next) << inJapan.TotalHours();
  }
  // With one bit set the list has one entry and isn't filled up with the fallback.
  EXPECT_EQ(GuildModelFactory::Create({.gvgTimeType = 1})->ComingTimetables().size(), 1u);
}

TEST_F(GuildModelTest, ASlotRunsOnEveryDayAndOverMidnight) {
  // Times after noon in Japan: 0:51 is 12:51, one minute into slot 2, and 12:10 is 0:10 of the
  // next day, inside slot 4. The slots carry a date in 2000, which must play no part.
  const std::pair<TimeSpan, bool> cases[] = {
      {{0, 49, 0}, false}, {{0, 51, 0}, true}, {{1, 51, 0}, false}, {{12, 10, 0}, true}, {{13, 0, 0}, false}};
  for (const auto& [afterNoon, runs] : cases) {
    ServerTime::SetNow(noon + afterNoon - TimeSpan(9, 0, 0));
    EXPECT_EQ(GuildModel::isInBattleForIsNotAffiliation(), runs) << afterNoon.TotalSeconds();
  }
}

TEST_F(GuildModelTest, TheDayOfJoiningEndsAtMidnightInJapan) {
  GuildModelRepository::Update(GuildDataRes{GuildDataRecord{.guildDataId = 1}, GuildOwnDataRecord{.joinTime = noon}});
  // 11 hours after noon is 23:00 of the same day; 13 hours after is 1:00 of the next, though less
  // than a day has passed.
  for (const int hours : {11, 13}) {
    ServerTime::SetNow(noon.AddHours(hours - 9));
    EXPECT_EQ(GuildModelRepository::GetOwn()->HasJoinedToday(), hours < 12);
  }
}

TEST_F(GuildModelTest, LabelZeroAndABitPastTheLastLabelShowNothing) {
  // Bit n stands for label n + 1, so 0b1101 asks for labels 1, 3 and 4, and there is no label 4.
  EXPECT_THAT(GuildModel::GetTypeTextList(0b1101, {"any", "a", "b", "c"}), ElementsAre("a", "c"));
}

TEST_F(GuildModelTest, MembersAreRankedAndGiveThePlayerTheirRole) {
  GuildModelRepository::Update(
      GuildDataRes{GuildDataRecord{.guildDataId = 1, .joinMember = 20}, GuildOwnDataRecord{.guildRoleMstId = 3}});
  const auto guild = GuildModelRepository::GetOwn();
  // The player, user 7, is not among these members, and the guild still says that it has none.
  GuildMemberListModel list(guild, std::vector{Member(1, 1, 900)});
  EXPECT_FALSE(guild->ExistsGuildMember());

  list.UpdateGuildMemberList({Member(3, 3, -1), Member(7, 2, 500), Member(1, 1, 900)});
  std::vector<int> ranks;
  for (const auto& member : guild->GuildUserModelList()) ranks.push_back(guild->GetGuildUserRanking(*member));
  EXPECT_THAT(ranks, ElementsAre(1, 2, 2));
  // The player's role now comes from their entry in the list, 2, and no longer from the 3 in the
  // guild's own record.
  EXPECT_TRUE(guild->HaveSubMasterAuthority());
  EXPECT_EQ(guild->GetRoleMaxNum(guildShipBuilderRole), 18);
  EXPECT_TRUE(guild->CanAppointRoleCaseReachdNum(guildSubMasterRole));

  // Users 7 and 3 both hold role 2 now, which uses up its places; with one holder there was still
  // room.
  list.UpdateGuildMemberList({Member(7, 2, 1), Member(3, 2, 1)});
  EXPECT_FALSE(guild->CanAppointRoleCaseReachdNum(guildSubMasterRole));
}

TEST(GuildEventTest, EqualPointsShareARank) {
  GuildEventRewardDataModel event;
  for (const int points : {300, 100, 500, 300})
    event.guildUserDataList.push_back({.userId = static_cast<int>(event.guildUserDataList.size()), .pointRaw = points});
  std::vector<int> ranks;
  // A rank is one more than the number of members with more points: 500 is first, both 300s are
  // second and 100 is fourth. User 4 isn't in the list and gets 4, the same as the last one.
  for (int userId = 0; userId < 5; userId++) ranks.push_back(event.GetGuildEventUserRanking({.userId = userId}));
  EXPECT_THAT(ranks, ElementsAre(2, 4, 1, 2, 4));
}

}  // namespace Varek
