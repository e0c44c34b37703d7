// Pages and popups about guild battles that no button leads to.
#include "game/event_handler/common/CurrentScreen.h"
#include "game/unseen/GvgOutBattleViews.h"
#include "game/unseen/GvgResultSamples.h"
#include "tests/play/gvg_out_battle/GvgLobbyWalk.h"

namespace Play {

using namespace View::GvgOutBattle;

TEST_F(GvgLobbyWalk, TheOlderLobbyLeadsToABattleWithItsLog) {
  // The battle comes first, since the badge of an ended match and the pages of the log depend on
  // it.
  Fight();
  GoTo(600);
  Start("GvgOutBattleTop");
  SeeText("detailPartsViews#1/matchDetailTimeText", "12:00〜12:02");
  See("detailPartsViews#1/endMatchBadge");
  Tap("detailPartsViews#1/matchDetailButton");
  SeeScreen("GvgOutBattleResult");
  Tap("battleLogButton");
  SeePopup("GvgBattleLogPopup");
  SeeText("pagerValueText", "1/3");
  Tap("nextButton");
  SeeText("pagerValueText", "2/3");
  Tap("lastButton");
  SeeText("pagerValueText", "3/3");
  // On page 3 of 3 there is nothing further, so the button must not take a tap.
  EXPECT_FALSE(CanTap("nextButton"));
  Tap("sortButton");
  SeePopup("GvgLogSortPopup");
  Tap("extractButtons/buttons#3");
  Tap("gvgExtractButton");
  SeePopup("GvgBattleLogPopup");
  SeeText("refineSortText", "Art");
  // The filter leaves few enough entries for one page, and the pager starts again at 1 instead of
  // staying on page 3.
  SeeText("pagerValueText", "1/1");
}

TEST_F(GvgLobbyWalk, OlderPopupsShowRanksAndSamples) {
  Start("GvgOutBattleResult", Controller::GvgOutBattle::GvgOutBattleResultInitialData{1, 1});
  GvgOutBattleDetailPopupView::InitialData best{.selfRankUserName = "Ann"};
  // Two ranks are filled in for a list that always has rankTotal rows. The first leaves out its
  // second name, which the row shows as "Nobody".
  best.gvgMvpRank.guildPoint = {{.rank = 1, .valueA = 1200, .valueB = 0, .nameA = "Ann"}, {.rank = 2, .nameA = "Ben"}};
  best.selfRank.guildPoint = {.rank = 1, .point = 1200, .total = 3};
  CurrentScreen::ShowPopup("GvgOutBattleDetailPopup", best);
  SeePopup("GvgOutBattleDetailPopup");
  EXPECT_EQ(CountRows("rankings#0/rankingInstance/content"), GvgOutBattleDetailPopupView::rankTotal);
  SeeText("rankings#0/rankingInstance/content#0", "1 | Ann | 1,200 | Nobody");
  // The row at index 4 has no entry behind it and still carries its number, 5.
  SeeText("rankings#0/rankingInstance/content#4/rankValueText", "5");
  Tap("closeButton");
  // The rank made above is used again: rank 1 of a total of 3 reads "No. 1/3", and 1500 is written
  // with a comma.
  CurrentScreen::ShowPopup("GvgOutBattleRankPopup",
                           GvgOutBattleRankPopupView::InitialData{"Battle Festival ", 2, 1500, best.selfRank});
  SeeWords("Ring EXP gained: 1,500.");
  SeeWords("No. 1/3");
}

TEST_F(GvgLobbyWalk, SamplesOfAResultFillThemselves) {
  Start("GvgResult");
  const std::pair<const char*, const char*> samples[]{{"GvgResultRankPopup", "No. 10/19"},
                                                      {"GvgResultDetailPopup", "Lantern Guild"},
                                                      {"GvgBattleLogPopup", "1/999"},
                                                      {"GvgLogSortPopup", "The Enemy"}};
  for (const auto& [name, words] : samples) {
    // Shown without any data, so the words looked for can only be the popup's own sample. Each is
    // closed before the next one opens.
    CurrentScreen::ShowPopup(name);
    SeePopup(name);
    SeeWords(words);
    Tap("closeButton");
  }
}

// What a setter refuses stands in the log and leaves the text. The samples take no zero, the older parts do.
TEST(OlderBattleParts, ZeroIsAValueForTheOlderOnesAlone) {
  // No game is started here: each part sits on an object of its own, and its texts are read
  // straight from the child objects.
  const auto older = SceneObject::Create("older")->AddComponent<GvgOutBattleResultPartsView>();
  const auto sample = SceneObject::Create("sample")->AddComponent<View::GvgResult::GvgResultPartsView>();
  const auto header = SceneObject::Create("header")->AddComponent<View::GvgResult::GvgResultHeaderParts>();
  const auto textOf = [](Component& parts, const char* name) {
    return parts.GetObject().Child(name)->GetComponent<Text>()->GetText();
  };
  older->SetMyGuildYell(5);
  older->SetMyGuildYell(0);
  // The three calls tell two rules apart: 0 replaces the 5, and -1 is refused, so "0" stays.
  older->SetMyGuildYell(-1);
  EXPECT_EQ(textOf(*older, "myGuildYellText"), "0");
  sample->SetMyGuildYell(5);
  // Here 0 is refused as well, so the 5 from before remains.
  sample->SetMyGuildYell(0);
  EXPECT_EQ(textOf(*sample, "myGuildYellText"), "5");
  header->SetGvgResultView("Larks", "Owls", 1, 2);
  // One empty name refuses the call as a whole: "Crows" is a good name and still isn't written.
  header->SetGvgResultView("Crows", "", 3, 4);
  EXPECT_EQ(textOf(*header, "selfGuildNameValueText"), "Larks");
}

}  // namespace Play
