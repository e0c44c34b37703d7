/*
 * Asks the server directly, without a screen, what it offers a player who wants to clean. One test
 * gives up an open run and looks at the points kept on the device and at the next offer; the other
 * moves rank and clock to see when cleaning is free.
 */
#include "game/data/clean/CleanValues.h"
#include "game/net/clean/CleanApi.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Cleaning.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using CleanCalls = CallsFixture;

TEST_F(CleanCalls, RetiringClosesTheRunAndForgetsItsPoints) {
  Start();
  OnServer([](Player& ann) { ann.One<Standin::CleaningRun>().isOpen = true; });
  // Points of an unfinished run, kept on the device; retiring has to set them to 0 as well as
  // close the run on the server.
  StoredValueBase::SetValue(CleanTempValue{.currentSpecialPoint = 37});
  EXPECT_EQ(CleaningType(Answer(CleanApi::CleanCheck())->cleaningType), CleaningType::playing);

  Answer(CleanApi::CleanRetire());
  EXPECT_EQ(StoredValueBase::GetValue<CleanTempValue>().currentSpecialPoint, 0);
  const auto offer = Answer(CleanApi::CleanCheck());
  EXPECT_EQ(CleaningType(offer->cleaningType), CleaningType::level);
  EXPECT_EQ(offer->itemDataList.at(0).num, 1);  // the key; the three dustpans come after it
}

// As the banner over such a run says.
TEST_F(CleanCalls, CleaningIsFreeForThreeDaysWhateverTheRank) {
  Start();
  // Sets the rank on the server before it asks. A high rank comes within the free days and a low
  // one exactly three days later, so the change in the answer can only come from the time.
  const auto offerAt = [&](int rank) {
    OnServer([rank](Player& ann) { UserDataOf(ann).level = rank; });
    return CleaningType(Answer(CleanApi::CleanCheck())->cleaningType);
  };
  EXPECT_EQ(offerAt(30), CleaningType::level);
  MoveClock(TimeSpan::FromDays(3));
  EXPECT_EQ(offerAt(5), CleaningType::remainingTime);
}

}  // namespace Play
