/*
 * Moves the world's clock through championship weeks and checks what the client's own API wrappers
 * are told at each stop. The fixture logs in, keeps the week's moments in `dates` and leaves ann
 * with twenty ballots; tests then jump to those moments with GoTo. World state is read and changed
 * inside server.Run, while requests go through Answer, which holds no value when the server
 * refuses. Some tests also depend on what the client remembers between requests, namely the rows
 * of its local database and the animations it has marked as watched, so the order of requests
 * matters.
 */
#include <set>

#include "common/data/Rdb.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/firestore/FirestoreAgent.h"
#include "game/net/guild/GuildApi.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/my_page/MyPageApi.h"
#include "game/net/profile/ProfileApi.h"
#include "game/net/voz_mvp_award/VozMvpAwardApi.h"
#include "game/net/voz_one_time_token/VozOneTimeTokenApi.h"
#include "game/net/voz_tournament/VozTournamentApi.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieApi.h"
#include "game/net/voz_tournament_schedule/VozMainScheduleApi.h"
#include "standin/Ticker.h"
#include "standin/championship/ChampionshipPolls.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using namespace Config::VozTournamentBookie;
using namespace Net::Http::VozTournamentBookie;
using Data::VozTournament::VozTournamentTopDefine;
using Net::Http::VozTournamentSchedule::MatchList;
using Swap = VozTournamentTopDefine::TournamentSwapAnimationType;

// A week of the championship, as the client's screens are told of it.
class ChampionshipServer : public StandinFixture {
 protected:
  // The clock is set before the dates are read, since they depend on the week the world is in.
  // VotesOf is called for its side effect of handing out ten ballots; with the ten given after it,
  // tests start from twenty.
  ChampionshipServer() {
    LogIn();
    server.Run([&](World& world) {
      world.SetNow(DateTime(2026, 12, 26).AddHours(1));
      dates = DatesOfChampionship(world);
      VotesOf(*world.Find("ann"));  // brings the week's ten
      GiveObject(*world.Find("ann"), 1, championshipBallot, 10);
    });
  }
  // Jumps straight to the moment. `dates` isn't read again, so it keeps the first week's moments,
  // and later weeks are reached by adding days to them.
  void GoTo(DateTime time) {
    server.Run([&](World& world) { world.SetNow(time); });
  }
  // The count leaves the lambda through a reference to a local, which works because Run has
  // finished by the time it returns.
  int Items(int itemMstId) {
    int count = 0;
    server.Run([&](World& world) { count = CountOf(*world.Find("ann"), itemMstId); });
    return count;
  }

  BookieInfoRes Polls() { return Answer(VozTournamentBookieApi::GetBookieInfo({0})).value(); }
  // Builds a vote that the server should accept, so that a test can spoil a single thing in it.
  // Targets count from 1 and the polls from 0, hence the minus one. Event and period are copied
  // from the polls passed in, so after a jump in time a test has to fetch new ones.
  SetBookieReq VoteFor(const BookieInfoRes& polls, BetTarget target, int ballots = 2) {
    const auto& poll = polls.bookieData.bookieInfo.at(static_cast<int>(target) - 1);
    SetBookieReq vote{polls.bookieData.eventId, poll.bookieType, ballots, poll.timeListIdx, {}};
    // A champion vote names one guild, without class or node. Other votes name one guild for each
    // match, here the A side throughout.
    if (target == BetTarget::Champion)
      vote.targetData.push_back({polls.entryGuildDataList.at(0).guildDataId, 0, 0});
    else
      for (const auto& battle : polls.bookieBattleDataList)
        vote.targetData.push_back({battle.guildDataIdA, battle.classNo, battle.nodeNoA});
    return vote;
  }
  // True means accepted, as a refusal leaves the answer without a value.
  bool Vote(const SetBookieReq& vote) { return Answer(VozTournamentBookieApi::SetBookie(vote)).has_value(); }

  // Puts a row into the client's item table as a marker: if it is gone after a request, the client
  // has been made to drop its items.
  static void StoreAnItem() {
    Rdb::Instance().RegistrationDataAtLocalDB(Data::Item::ItemDataRecord{.itemDataId = 1, .itemMstId = 1, .num = 5});
  }
  static size_t StoredItems() { return Rdb::Instance().GetDataSync<Data::Item::ItemDataRecord>().size(); }

  // Signs the client in to Firestore with the project settings from the world's own configuration.
  // The settings are copied out first, because the coroutine starts after the lambda has ended.
  void SignIn() {
    FirestoreAgent::InitData project;
    server.Run([&](World& world) {
      const auto& config = world.config.One<Net::Http::Config::GetConfigRes>().vozFirestoreConfig.at(0);
      project = {{.android = config.appId.android}, config.apiKey, config.projectId};
    });
    bool hasSignedIn = false;
    // The callback writes to a local variable, so the function has to wait for it below. The user
    // id is padded to nine digits to form the account's name.
    KorvoCoroutine::Process(FirestoreAgent::Initialize(project,
                                                       fmt::format("user{:09}@test", Korvo::BriscUserInfo::userId),
                                                       "secret", [&] { hasSignedIn = true; }, {}));
    ASSERT_TRUE(StepUntil([&] { return hasSignedIn; }));
  }

  ChampionshipDates dates;
};

// Walks through the four results in order. Tables shrink from 16 to 8 to 4 guilds and then stay at
// 4, so the last two results change marks in the table and swap nothing.
TEST_F(ChampionshipServer, SixteenGuildsBecomeOne) {
  using enum Swap;
  const struct {
    int decided, table, guilds;
    Swap swap;
    // How many guilds of the latest table have state 2.
    int highlighted;
  } steps[] = {{0, 1, 16, NoAnimation, 0},
               {1, 2, 8, FromBest16ToBest8, 0},
               {2, 3, 4, FromBest8ToBest4, 0},
               {3, 3, 4, NoAnimation, 2},
               {4, 3, 4, NoAnimation, 2}};
  std::set<int> regions;
  for (const auto& step : steps) {
    SCOPED_TRACE(step.decided);
    // Before the first result there is no moment to go to, and the fixture's own start time
    // serves.
    if (step.decided) GoTo(dates.ResultTime(step.decided));
    const auto top = Answer(VozTournamentApi::GetTournamentTop())->vozTournamentData.tournamentData;
    const auto& latest = top.latestTournamentTableData;
    EXPECT_EQ(latest.tableType, step.table);
    EXPECT_EQ(std::ssize(latest.tournamentGuildDataList), step.guilds);
    EXPECT_EQ(top.swapAnimationType, static_cast<int>(step.swap));
    EXPECT_EQ(latest.isVictoryAnimation, step.decided == 4);
    const auto count = [&](const auto& table, int state) {
      return std::ranges::count(table.tournamentGuildDataList, state,
                                &Net::Http::VozTournament::VozTournamentTopGuildDataRecord::state);
    };
    EXPECT_EQ(count(latest, 2), step.highlighted);
    // A swap comes with the table before it, in which half of the guilds have state 2 and the rest
    // state 0. After the first result that is 8 and 8 of 16, after the second 4 and 4 of 8.
    if (step.swap != NoAnimation) {
      EXPECT_EQ(count(top.beforeTournamentTableData, 2), step.guilds);
      EXPECT_EQ(count(top.beforeTournamentTableData, 0), step.guilds);
      // Marks the swap as watched. Without this the second result would be told as a swap from 16
      // to 4, and the third would still bring an animation.
      VozTournamentTopAnimationSkipValue::SetVozTournamentTopSwapAnimationSkipValue(top.tournamentEventId, step.swap);
    }
  }
  // Without having seen the table of eight.
  VozTournamentTopAnimationSkipValue::DeleteVozTournamentTopSwapAnimationSkipValue();
  // With the mark deleted, the server goes back to the first table: one swap covers both steps and
  // starts from all sixteen guilds. One guild alone is marked as the victor.
  const auto late = Answer(VozTournamentApi::GetTournamentTop())->vozTournamentData.tournamentData;
  EXPECT_EQ(late.swapAnimationType, static_cast<int>(FromBest16ToBest4));
  EXPECT_EQ(late.beforeTournamentTableData.tournamentGuildDataList.size(), 16u);
  EXPECT_EQ(std::ranges::count_if(late.latestTournamentTableData.tournamentGuildDataList,
                                  [](const auto& guild) { return guild.isTournamentVictory; }),
            1);

  // Of the next championship nothing has been watched.
  VozTournamentTopAnimationSkipValue::SetVozTournamentTopVictoryAnimationSkipValue(late.tournamentEventId);
  // The mark is set for the old event's id. A week later the id is another one, so the new victory
  // must not count as watched.
  GoTo(dates.firstDay.AddDays(7));
  const int next = Answer(VozTournamentApi::GetTournamentTop())->vozTournamentData.tournamentData.tournamentEventId;
  EXPECT_NE(next, late.tournamentEventId);
  EXPECT_FALSE(VozTournamentTopAnimationSkipValue::IsTournamentVictoryAnimationSkip(next));
}

// A league's result serves two weeks, and the second one began with the matches of the first.
TEST_F(ChampionshipServer, NoWeekBeginsWithTheMatchesOfTheLast) {
  // Equal rounds collapse into one entry of the set, so four entries mean four different weeks.
  // The pairs are compared in their order; the same matches in another order would count as
  // different.
  std::set<std::vector<std::pair<int, int>>> rounds;
  for (int week = 0; week < 4; week++) {
    GoTo(dates.firstDay.AddDays(7 * week).AddHours(1));
    server.Run([&](World& world) {
      std::vector<std::pair<int, int>> round;
      for (const ChampionshipMatch& match : KnownMatches(world)) round.emplace_back(match.guildA, match.guildB);
      rounds.insert(round);
    });
  }
  EXPECT_EQ(rounds.size(), 4u);
}

// The largest won nearly each week; then the first of the other region, without healers, lost its first match in all.
TEST_F(ChampionshipServer, NoGuildOutnumbersAnotherInAnyJob) {
  // Outcomes are looked up once the first round has its results. Both sides of each match must
  // consist of exactly two members of each of the characters 1 to 3, so a seventh member or a
  // fourth character fails as well.
  GoTo(dates.ResultTime(1));
  server.Run([](World& world) {
    for (const ChampionshipMatch& match : ChampionshipOf(world).MatchesIn(1)) {
      const GuildBattleOutcome outcome = OutcomeOf(world, match.id);
      for (const GuildBattleSide& side : {outcome.sideA, outcome.sideB}) {
        std::map<int, int> jobs;
        for (const GuildBattleMember& member : side.members) jobs[member.characterMstId]++;
        EXPECT_EQ(jobs, (std::map<int, int>{{1, 2}, {2, 2}, {3, 2}})) << side.guildName;
      }
    }
  });
}

// Follows the ballots and medals through a whole round: refused votes, accepted votes, the closed
// poll, the next poll and the payment. The steps build on each other, as the later sums assume
// exactly two accepted votes, of two and of three ballots.
TEST_F(ChampionshipServer, VotesCostBallotsOnceAndWinningsArePaidOnce) {
  const BookieInfoRes polls = Polls();
  ASSERT_EQ(polls.bookieBattleDataList.size(), 8u);
  const SetBookieReq good = VoteFor(polls, BetTarget::Winner);
  const std::vector<std::pair<const char*, std::function<void(SetBookieReq&)>>> refused{
      {"no ballots", [](auto& vote) { vote.votes = 0; }},
      {"too many ballots", [](auto& vote) { vote.votes = ballotsPerVote + 1; }},
      {"a match is missing", [](auto& vote) { vote.targetData.pop_back(); }},
      {"a match is named twice", [](auto& vote) { vote.targetData[1] = vote.targetData[0]; }},
      {"another period", [](auto& vote) { vote.timeListIdx++; }},
      {"another week", [](auto& vote) { vote.eventId++; }},
      {"a strange guild", [](auto& vote) { vote.targetData[0].guildDataId = 45; }}};
  // Each case spoils its own copy of a good vote, so nothing else can be the reason for the
  // refusal. They run before the good vote is cast, because after it a second vote would be
  // refused anyway.
  for (const auto& [what, spoil] : refused) {
    SetBookieReq bad = good;
    spoil(bad);
    EXPECT_FALSE(Vote(bad)) << what;
  }
  // None of the refused votes has taken a ballot from the twenty.
  EXPECT_EQ(Items(championshipBallot), 20);
  StoreAnItem();
  EXPECT_TRUE(Vote(good));
  EXPECT_EQ(StoredItems(), 0u) << "the client reads them anew";
  // The same vote a second time is refused. With two ballots for the winners and three for the
  // champion, 20 - 2 - 3 = 15 are left.
  EXPECT_FALSE(Vote(good));
  EXPECT_TRUE(Vote(VoteFor(polls, BetTarget::Champion, 3)));
  EXPECT_EQ(Items(championshipBallot), 15);
  EXPECT_EQ(Polls().bookieBattleDataList[0].voteGuildDataId, good.targetData[0].guildDataId);

  const auto oddsOfChampion = [&] {
    return Answer(VozTournamentBookieApi::GetBookieRate({0}))->championPredictionRate.at(1);
  };
  const float earlyOdds = oddsOfChampion();
  // The polls are fetched again after the jump, so that the vote is refused for the hour and not
  // for an outdated period.
  GoTo(dates.RoundStart(1));
  EXPECT_FALSE(Vote(VoteFor(Polls(), BetTarget::Champion))) << "closed";
  GoTo(dates.ResultTime(1));
  // Halving a float loses no digits, which is why an exact comparison works here.
  EXPECT_EQ(oddsOfChampion(), earlyOdds / 2) << "half of the guilds are left";
  const BookieTopRes top = Answer(VozTournamentBookieApi::GetBookieTop({0})).value();
  EXPECT_TRUE(top.isReward);
  EXPECT_EQ(top.classNo, 2);
  // The champion's poll is open again after the result, so the beaten guild is what makes this
  // vote fail.
  const auto beaten = std::ranges::find(top.entryGuildDataList, true, &EntryGuildData::isLose);
  SetBookieReq second = VoteFor(Polls(), BetTarget::Champion);
  second.targetData[0].guildDataId = beaten->guildDataId;
  EXPECT_FALSE(Vote(second)) << "a beaten guild";

  // Reading the history is what pays the winnings, so the medals are counted before it. How many
  // guesses were right depends on the battles; the checks therefore tie film, payment and dropped
  // items to whether the reward is above zero, and hold for a lost bet too.
  StoreAnItem();
  const int medals = Items(medalOfBets);
  const auto history = Answer(VozTournamentBookieApi::GetBookieHistory({0})).value();
  const auto& result = history.winnerPredictionHistory.at(0);
  EXPECT_EQ(result.status, static_cast<int>(HistoryStatus::End));
  // Two ballots times the odds for that number of hits, with any fraction cut off by the cast.
  EXPECT_EQ(result.rewardNum, static_cast<int>(2 * OddsOf(BookieType::Winner, 1).at(result.hitCount)));
  EXPECT_EQ(history.movieResourceMstId != 0, result.rewardNum > 0);
  EXPECT_EQ(StoredItems() == 0, result.rewardNum > 0);
  EXPECT_EQ(history.championPredictionHistory.at(0).status, static_cast<int>(HistoryStatus::Open));
  EXPECT_EQ(Items(medalOfBets), medals + result.rewardNum);
  // A second reading shows no film and pays nothing more.
  EXPECT_EQ(Answer(VozTournamentBookieApi::GetBookieHistory({0}))->movieResourceMstId, 0);
  EXPECT_EQ(Items(medalOfBets), medals + result.rewardNum);
}

TEST_F(ChampionshipServer, WhoHasNoBallotsLeftIsNotCalledToThePolls) {
  // The first result is out and ann has not voted since, so a poll is open to her. What then
  // changes the answer is her ballots: none left means no call, and a single one is enough for it.
  GoTo(dates.ResultTime(1));
  server.Run([](World& world) {
    Player& ann = *world.Find("ann");
    EXPECT_TRUE(HasOpenPoll(ann));
    TakeItem(ann, championshipBallot, CountOf(ann, championshipBallot));
    EXPECT_FALSE(HasOpenPoll(ann));
    GiveObject(ann, 1, championshipBallot, 1);
    EXPECT_TRUE(HasOpenPoll(ann));
  });
}

TEST_F(ChampionshipServer, WhatNobodyHasCollectedLiesInThePresentsAWeekLater) {
  server.Run([&](World& world) {
    Player& ann = *world.Find("ann");
    // One vote for each guild guarantees exactly one right guess, whoever wins. The votes go
    // straight into the list and cost no ballots, which is why the twenty are still there below;
    // hasVotes is set by hand for the same reason.
    for (const ChampionshipGuild& guild : ChampionshipOf(world).guilds)
      VotesOf(ann).push_back({dates.eventId, static_cast<int>(BookieType::ChampionFirst), 1, 1, {guild.Id()}});
    ChampionshipOf(world).hasVotes = true;
    world.SetNow(dates.firstDay.AddDays(8));
    EXPECT_TRUE(VotesOf(ann).empty());
    int medals = 0;
    // The comment is checked too, so that medals given for other reasons don't count.
    for (const auto& present : PresentsOf(ann))
      if (present.objectId == medalOfBets && present.comment.starts_with("Won")) medals += present.num;
    EXPECT_EQ(medals, 20) << "one of them was right";
    EXPECT_EQ(CountOf(ann, championshipBallot), 20 + ballotsPerWeek);
    EXPECT_NE(DatesOfChampionship(world).eventId, dates.eventId);
  });
}

TEST_F(ChampionshipServer, AMatchIsWatchedAndItsWinnersAreCelebrated) {
  const auto schedule = [&] { return Answer(VozMainScheduleApi::GetVozTournamentScheduleInfoApi()).value(); };
  // A copy, since the answer it is taken from is gone after this statement. It keeps the state
  // before the start, and later checks ask for the schedule again.
  const auto row = schedule().vozTournamentList.at(0).matchList.at(0);
  EXPECT_FALSE(row.isEnable);
  const int guildA = row.tournamentGuildDataA.guildDataId;
  // FindGuild's result is used without a check, so the A side of the first match must be a guild
  // that the world keeps itself and not a foreign one.
  server.Run([&](World& world) { Admit(world, *FindGuild(world, guildA), world.Find("ann")->account.userId); });
  EXPECT_EQ(schedule().selfGuildDataId, guildA);

  // One minute into the round the row can be chosen, and the watching info names the battle by the
  // two numbers with which its recording and, later, its award are found.
  GoTo(dates.RoundStart(1).AddMinutes(1));
  EXPECT_TRUE(schedule().vozTournamentList.at(0).matchList.at(0).isEnable);
  const auto watching = Answer(VozMainScheduleApi::GetVozTournamentWatchingInfoApi({1, guildA})).value();
  EXPECT_TRUE(watching.isWatchingTime && watching.isGvgPlayer);
  const GuildBattleId id{watching.gvgDataId, watching.battleNum};
  server.Run([&](World& world) { EXPECT_TRUE(HasRecording(world, id)); });
  EXPECT_FALSE(Answer(MyPageApi::GetMyPageInfo())->vozMvpAwardInfo->isWinGuild);
  EXPECT_FALSE(Answer(VozMvpAwardApi::GetGvgMvpData({id.battleNum, id.gvgDataId}))) << "not over";

  // The result ends the watching and opens the award, which then stays until the round's AwardEnd.
  GoTo(dates.ResultTime(1));
  EXPECT_FALSE(Answer(VozMainScheduleApi::GetVozTournamentWatchingInfoApi({1, guildA}))->isWatchingTime);
  const auto status = schedule().vozTournamentList.at(0).matchList.at(0).GetWatchStatus();
  EXPECT_EQ(status, MatchList::WatchStatus::Status_Mvp);
  const auto award = Answer(VozMvpAwardApi::GetGvgMvpData({id.battleNum, id.gvgDataId})).value();
  EXPECT_FALSE(award.mvpUserData.userName.empty());
  EXPECT_EQ(award.endTime, dates.AwardEnd(1));
}

TEST_F(ChampionshipServer, TheWinnersAreCalledOnceAndTheirDeedsCanBeRead) {
  GoTo(dates.ResultTime(1));
  ChampionshipMatch match, another;
  server.Run([&](World& world) {
    const auto matches = ChampionshipOf(world).MatchesIn(1);
    // Foreign winners can't be found as guilds and ann couldn't join them, so a match is taken
    // whose winner the world knows.
    for (const ChampionshipMatch& each : matches)
      if (FindGuild(world, each.winner)) match = each;
    // Any other match will do: the second if the chosen one is the first, otherwise the first.
    another = matches.at(match.guildA == matches.at(0).guildA ? 1 : 0);
    Admit(world, *FindGuild(world, match.winner), world.Find("ann")->account.userId);
  });
  // The flag serves as the number of entries: true leaves one later opening in the list, false
  // empties it.
  const auto makeNewcomer = [&](bool isNewcomer) {
    server.Run([&](World& world) {
      world.Find("ann")->All<LaterOpening>().assign(isNewcomer, {.questStageMstId = 6, .opensChampionship = true});
    });
  };
  makeNewcomer(true);
  EXPECT_TRUE(Answer(MyPageApi::GetMyPageInfo())) << "called to what isn't open yet";
  makeNewcomer(false);
  // Clears the log so that its first entry is the request that follows. That one is refused with
  // the match's id in the problem, and the next one is answered, so the call comes once.
  server.requests.Clear();
  EXPECT_FALSE(Answer(MyPageApi::GetMyPageInfo()));
  EXPECT_EQ(server.requests.All("/api/my_page/*").at(0).problem, fmt::format("2004 2,{}", match.id.gvgDataId));
  const auto award = Answer(MyPageApi::GetMyPageInfo())->vozMvpAwardInfo.value();
  EXPECT_TRUE(award.isShowMvpButton && award.isWinGuild);
  EXPECT_EQ(award.watchingInfo->winVozGuildDataId, match.winner);
  // Looking at the award of a match that ann's guild didn't play must not make the server forget
  // that she has been called.
  EXPECT_FALSE(Answer(VozMvpAwardApi::GetGvgMvpData({another.id.battleNum, another.id.gvgDataId}))->isMvpGuildUser);
  EXPECT_TRUE(Answer(MyPageApi::GetMyPageInfo())) << "called again after another match's award";

  // Ranking and chat come through callbacks, for which the client signs in first.
  SignIn();
  std::optional<VozGvgPlayerContributionRes> deeds;
  VozMvpAwardApi::GetVozGvgPlayerContributionRanking(match.id.battleNum, match.id.gvgDataId, match.winner,
                                                     [&](const auto& read) { deeds = read; });
  ASSERT_TRUE(StepUntil([&] { return deeds.has_value(); }));
  const auto mvp = Answer(VozMvpAwardApi::GetGvgMvpData({match.id.battleNum, match.id.gvgDataId}))->mvpUserData;
  // The ranking and the award are separate answers and must agree on who was best.
  const auto best = std::ranges::find(deeds->guildPoint, 1, &VozGvgPlayerContribution::rank);
  ASSERT_NE(best, deeds->guildPoint.end());
  EXPECT_EQ(best->userId, mvp.userId);
  EXPECT_FALSE(deeds->combo.empty());

  // Others write as soon as somebody reads.
  std::string chat;
  const auto listening = GvgBattleApi::ListenFirestoreGvgSupporterChat(
      match.id.battleNum, match.id.gvgDataId, match.winner, 0, [&](const auto& message, auto) {
        chat += message.data.at(2);
        server.Run([&](World& world) { EXPECT_LE(world.Now() - message.createdTime, TimeSpan(0, 1, 0)); });
      });
  // Each try runs the world's tickers before it looks for a message, so that others get their turn
  // to write.
  ASSERT_TRUE(StepUntil([&] {
    server.Run([](World& world) { Ticker::RunAll(world); });
    return !chat.empty();
  }));
  listening[1]();

  GoTo(dates.AwardEnd(1));
  EXPECT_FALSE(Answer(MyPageApi::GetMyPageInfo())->vozMvpAwardInfo);
}

TEST_F(ChampionshipServer, ForeignGuildsAndPlayersAreShownAndStandInNoList) {
  const auto top = Answer(VozTournamentApi::GetTournamentTop())->vozTournamentData.tournamentData;
  int foreign = 0;
  server.Run([&](World& world) {
    // A guild in the table that FindGuild doesn't know is a foreign one. If there were none, the
    // id would stay 0 and the test would stop at the check below.
    for (const auto& guild : top.latestTournamentTableData.tournamentGuildDataList)
      if (!FindGuild(world, guild.guildDataId)) foreign = guild.guildDataId;
  });
  ASSERT_GT(foreign, 0);
  const auto guild = Answer(GuildApi::GetVozGuildData({foreign})).value();
  EXPECT_FALSE(guild.guildData->masterName.empty());
  EXPECT_GT(guild.guildShipData->shipPartsBodyMstId, 0);
  const auto members = Answer(GuildApi::VozGuildMemberList({foreign}))->guildMemberList;
  ASSERT_FALSE(members.empty());
  // The profile is asked for with the guild's and the member's ids together, and has to match what
  // the member list and the guild's page have said about them.
  const auto profile = Answer(ProfileApi::GetVozVarekTargetProfileData({foreign, members[0].userData.userId})).value();
  EXPECT_EQ(profile.userName, members[0].userData.name);
  EXPECT_EQ(profile.numericCountryCode, guild.guildData->guildCountryCode);
  EXPECT_GT(profile.appealWeaponCardMstId, 0);

  const auto code = Answer(VozOneTimeTokenApi::RequestGetCertificationCode())->certificationCode;
  EXPECT_EQ(code.size(), 14u);
  // Each request brings a new code.
  EXPECT_NE(code, Answer(VozOneTimeTokenApi::RequestGetCertificationCode())->certificationCode);
}

}  // namespace Standin
