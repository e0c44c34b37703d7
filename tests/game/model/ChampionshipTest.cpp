/*
 * Checks what the device remembers about tournaments, polls and awards, and how ranks, rounds and
 * poll periods are turned into texts and times. The stored values are written, read back and asked
 * again, so that a celebration seen once is not shown twice for the same event. The rank texts
 * depend on localized rows, which LoadTexts has to load before any of them is asked for.
 */
#include "engine/core/Frame.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/config/voz_tournament/VozTournamentBookieConfig.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/voz_mvp_award/VozMvpAwardStoredValue.h"
#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"
#include "game/data/voz_tournament_bookie/VozTournamentBookieStoredValue.h"
#include "game/net/voz_tournament_bookie/VozTournamentBookieRecords.h"
#include "tests/game/model/TablesFixture.h"
#include "tests/support/Frames.h"

namespace Varek {

namespace {

struct Championship : TablesFixture {
  // Stores three texts and then steps frames until the loading coroutine has ended, since a text
  // read earlier could miss them. A second call puts another rank pattern in place of the first,
  // as if the language had changed.
  static void LoadTexts(const char* rank) {
    const auto text = [](int key, const char* words) {
      Data::Mst::LocalizeScriptMstRecord row;
      row.id = row.TLM = key;
      // Both columns get the same words, so the result is the same in English and in Japanese.
      row.EN = row.JP = words;
      return row;
    };
    Store(std::vector{text(51167, rank), text(52282, "BEST {0}"), text(52082, "Final")});
    const auto loading = KorvoCoroutine::Process(LocalizationManager::LoadTranslateAllDB());
    EXPECT_TRUE(StepUntil([&] { return !loading.IsRunning(); }));
  }
};

}  // namespace

TEST_F(Championship, WhatWasWatchedIsForgottenWithTheNextEvent) {
  using Watched = VozTournamentTopAnimationSkipValue;
  using enum Watched::TournamentType;
  using enum Watched::TournamentSwapAnimationType;
  Watched::SetVozTournamentTopLineAnimationSkipValue(7, Best8);
  Watched::SetVozTournamentTopSwapAnimationSkipValue(7, FromBest8ToBest4);
  // The event is the one the marks were set for, so they must survive this call; with 8 further
  // down they are dropped.
  Watched::CheckIfNewTournament(7);
  EXPECT_TRUE(Watched::IsTournamentLineAnimationSkip(7, Best8));
  EXPECT_FALSE(Watched::IsTournamentLineAnimationSkip(7, Best4));
  EXPECT_TRUE(Watched::IsTournamentSwapAnimationSkip(7, FromBest8ToBest4));
  // 9 is cast into the enum to show that a kind nobody has marked, or that has no name, counts as
  // not watched.
  EXPECT_FALSE(Watched::IsTournamentSwapAnimationSkip(7, static_cast<Watched::TournamentSwapAnimationType>(9)));
  EXPECT_FALSE(Watched::IsTournamentVictoryAnimationSkip(7));

  Watched::CheckIfNewTournament(8);
  EXPECT_FALSE(Watched::IsTournamentLineAnimationSkip(8, Best8));
  EXPECT_EQ(Watched::GetVozTournamentTopSwapAnimationSkipValue(0).tournamentEventId, 0);
}

TEST_F(Championship, EachCelebrationIsKeptByItsEvent) {
  VozMvpAwardStoredValue awards;
  // The question also records the answer: the first call says true and notes the effect, so the
  // same three numbers give false from then on, even after the value has been stored and read
  // back.
  EXPECT_TRUE(awards.CheckPlayEffect(1, 2, 3));
  VozTournamentBookieStoredValue polls;
  polls.SavePlayedEffect(5);
  StoredValueBase::SetValue(awards);
  StoredValueBase::SetValue(polls);

  awards = StoredValueBase::GetValue<VozMvpAwardStoredValue>();
  EXPECT_FALSE(awards.CheckPlayEffect(1, 2, 3));
  EXPECT_TRUE(awards.CheckPlayEffect(1, 2, 4));
  EXPECT_TRUE(awards.CheckPlayEffect(2, 2, 3));
  polls = StoredValueBase::GetValue<VozTournamentBookieStoredValue>();
  EXPECT_TRUE(polls.IsPlayedEffect(5));
  EXPECT_FALSE(polls.IsPlayedEffect(6));
}

TEST_F(Championship, RanksAreNamedAsTheLanguageDoes) {
  LoadTexts("No. {0}");
  // Rank 0 means that there is none and shows a dash. From 3 on a rank is named by the next power
  // of two: 3 and 4 become BEST 4, 5 to 8 become BEST 8, and 9 becomes BEST 16.
  const std::pair<int, const char*> ranks[] = {{0, "No. -"},  {2, "No. 2"},  {3, "BEST 4"}, {4, "BEST 4"},
                                               {5, "BEST 8"}, {8, "BEST 8"}, {9, "BEST 16"}};
  for (const auto& [rank, text] : ranks) EXPECT_EQ(VozTournamentBookieConfig::GetRankText(rank), text);

  using Schedule = VozTournamentScheduleConfig;
  EXPECT_EQ(Schedule::GetRoundNameFromClassNum(2), "BEST 8");
  EXPECT_EQ(Schedule::GetRoundNameFromClassNum(4), "Final");
  EXPECT_EQ(Schedule::GetQualifierRankText(7, 2), "No. G 7");
  // The rank is set in size 34 and the words around it in size 26.
  EXPECT_EQ(Schedule::GetQualifierRankScheduleText(12, 1),
            "<size=26>No. </size><size=34><color=#a54410>J 12</color></size>");
  LoadTexts("{0}位");
  // With the words behind the number, nothing stands in front of it, and no empty size tag may be
  // written there.
  EXPECT_EQ(Schedule::GetQualifierRankScheduleText(12, 0),
            "<size=34><color=#a54410>J 12</color></size><size=26>位</size>");
}

TEST_F(Championship, APeriodThatThereIsntStaysSo) {
  const Net::Http::VozTournamentBookie::BookieData::BookieInfo info{.bookieType = 2, .predictionStartDate1 = noon};
  using enum Config::VozTournamentBookie::BetTarget;
  EXPECT_TRUE(info.IsBetTarget(Champion));
  EXPECT_FALSE(info.IsBetTarget(Winner));
  // The dates are Japan's, nine hours ahead of UTC, so noon becomes 3:00.
  EXPECT_EQ(info.ConvertPredictionStartDate1(), noon - TimeSpan(9, 0, 0));
  // The second date was never set. It must stay the default DateTime and not be moved by nine
  // hours, or it would look like a real time.
  EXPECT_EQ(info.ConvertPredictionStartDate2(), DateTime());
}

}  // namespace Varek
