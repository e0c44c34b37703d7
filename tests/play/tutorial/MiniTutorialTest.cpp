/*
 * Walks through the short guided explanations: which kinds are due, what each says on its screen,
 * and when a finished one is reported to the server. Tests that need an unseen kind clear its flag
 * on the server's player with HasNotSeen before the game starts, then visit the screen that brings
 * it up. ReadStrip and HurryThrough tap the lines away, the first at a steady pace and the second
 * as fast as taps are taken. Reports then counts the finish requests the server has received.
 */
#include "engine/ui/Input.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/view/common/popup/PopupView.h"
#include "standin/player/Guides.h"
#include "tests/play/PlayFixture.h"

namespace Play {

using Guides = MiniTutorialControllerExtension;
using enum MiniTutorialType;

namespace {

class AskingScreen : public BaseController, public IMiniTutorialAButtonEventHandler {
 public:
  void OnMiniTutorialAButtonClicked() override { yesCount++; }
  // Static because the test never holds the screen itself. It isn't reset between tests, so the
  // exact count of 1 below relies on a single test tapping yes.
  static inline int yesCount = 0;
};
SCENE("AskingScreen", AskingScreen);

}  // namespace

struct MiniTutorials : PlayFixture {
  MiniTutorials() { frameLength = 0.1; }

  // And wouldn't have to win anything first.
  void HasNotSeen(std::vector<MiniTutorialType> kinds) {
    server.Run([](World& world) { world.config.One<Standin::GuideSettings>().laterTalks.clear(); });
    OnServer([&](Player& ann) {
      // FlagOf yields a pointer to the member that belongs to a kind, so one loop can clear any of
      // them. Kinds that aren't listed keep the value they had.
      for (const auto kind : kinds) MiniTutorialsOf(ann).*FlagOf(kind) = false;
    });
  }
  void Open(MiniTutorialType kind) {
    // The kind must be due here, because for one already seen the setup yields nothing and value()
    // has nothing to give.
    BaseController::Instance()->OnShowPopup(BaseController::MiniTutorialPopupName,
                                            Guides::SetupMiniTutorial(kind).value());
  }
  // The last line has its own wait, and then needs a further tap.
  void ReadStrip(int lines) {
    // Runs one round more than there are lines: ReadStrip(2) taps three times.
    for (int i = 0; i <= lines; i++) {
      TapAndGoOn("tapArea");
      Pass(0.2);
    }
  }
  // With a tap in every frame.
  void HurryThrough(const std::string& words) {
    SeePopup("MiniTutorialPopupParts");
    SeeWords(words);
    Shot("guides");
    // Held from before the first tap, as the handle turns false once this very popup is gone.
    // Searching by name again could find the next explanation, which may follow at once under the
    // same name.
    const auto popup = ObjectAt("MiniTutorialPopupParts");
    WaitUntil("the end of the explanation", [&] {
      // The condition does the work as well as the check: each time it is asked, it taps if the
      // area can be tapped at that moment.
      if (popup && CanTap("tapArea")) Input::Tap("tapArea");
      return !popup;
    });
  }
  size_t Reports() { return server.requests.All(MiniTutorialApi::FinishMiniTutorialUrl).size(); }
};

TEST_F(MiniTutorials, ANewPlayerIsShownTheHomeScreenOnce) {
  // Must come before HasNotSeen, which empties laterTalks in these same settings. The other way
  // round, this would overwrite that.
  server.Run([](World& world) { world.config.One<Standin::GuideSettings>() = {}; });
  HasNotSeen({MypageTutorial});  // the sample game leaves it out, as its finger points at the guilds
  // The explanation is read to its end in an earlier run, so the start after it shows that the
  // kind stays seen across a restart.
  EarlierRun([&] {
    Start("Mypage");
    SeeWords("This is home.");
    ReadStrip(2);
    SeeNo("conversationText");
  });
  Start();
  EXPECT_FALSE(Guides::SetupMiniTutorial(MypageTutorial));
}

TEST_F(MiniTutorials, TheQuestMenuExplainsAndOpensBothEntriesInTurn) {
  HasNotSeen({QuestEventReleaseTutorial, QuestUnitReleaseTutorial});
  Start("QuestMenu");
  SeeWords("The mar");
  TapAndGoOn("tapArea");  // completes the line and stays there
  // A long wait after which the whole text must still stand: this line doesn't move on by itself,
  // while a later one does.
  Pass(8);
  SeeText("speechBallonParent#0/conversationText",
          "The market has come! See its banner at home. It is only here for a while.");
  // Back works like a tap here and leads to the next line.
  PressBack();
  SeeWords("As are we all.");
  Pass(1);
  Tap("tapArea");
  SeeWords("Somebody has to walk at the back.");  // comes by itself
  Pass(1);
  Tap("tapArea");
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
  // Both explanations run on in one popup, yet each kind is reported on its own.
  EXPECT_EQ(Reports(), 2u);
}

TEST_F(MiniTutorials, DeckNightmareAndStorageAreExplainedOnce) {
  HasNotSeen(
      {DeckEditTutorial, SubEquipmentTutorial, NightmareDetailTutorial, StorageReleaseTutorial, DeckEditTutorialSec});
  // The same route is walked twice. The first time each stop must explain itself, the second time
  // each must leave the player free to go on, so both runs check the same places.
  const auto walk = [&](bool isNew) {
    const auto hear = [&](const char* words) {
      if (isNew)
        HurryThrough(words);
      else
        SeeThatPlayerCanGoOn();
      SeeNoPopup();
    };
    Start();
    Tap("footerButtonViewList2");
    Tap("deckEditButton");
    hear("This is your deck.");
    if (isNew) See("mainRecommendAnimator");
    Tap("subDeckChangeButton");
    hear("This is the sub deck");
    SeeNo("mainRecommendAnimator");
    Tap("mainDeckChangeButton");
    Tap("mainDeckCardTabMenuParts/tabs2/offButton");
    // Holding a card leads to its own page, while the plain tap on the same card further down
    // brings up a different explanation.
    Hold("grids2#0");
    SeeScreen("CardDetail");
    hear("A nightmare!");
    PressBack();
    SeeScreen("DeckDetail");
    Tap("grids2#0");
    hear("Every card has a cost.");
    PressBack();
    Tap("footerButtonViewList3");
    hear("Cards that you don't need");
  };
  EarlierRun([&] { walk(true); });
  walk(false);
}

TEST_F(MiniTutorials, TheChoicesOfAJobAndOfABaseCardAreExplained) {
  HasNotSeen({CharacterSelectTutorial, CardMergeTutorial, CardLimitBreakRefineTutorial});
  Start("DeckTop");
  Tap("createNewDeckButton");
  HurryThrough("Choose who carries");
  for (const auto [button, words] :
       {std::pair{"cardMergeButton", "Choose a card"}, {"limitBreakButton", "The filter finds"}}) {
    Tap("footerButtonViewList3");
    Tap(button);
    HurryThrough(words);
  }
  SeeThatPlayerCanGoOn();
}

TEST_F(MiniTutorials, AStrongerDeckReleasesSupportJobsOtherCharactersAndSubSets) {
  HasNotSeen({GvgDeckSubSet, MultipleCharacterEnable, SupportJobRelease});
  // The limits have to lie between the power of the starting deck and that of the strongest one:
  // nothing may pop up before the recommendation is taken, and all three explanations must come
  // after it.
  server.Run([](World& world) {
    auto& powers = *world.config.One<Net::Http::Config::GetConfigRes>().deckConfig;
    powers.supportJobReleaseTotalPower = powers.multipleCharacterReleaseTotalPower = 9000;
    powers.gvgSubSetReleaseTotalPower = 10'000;
  });
  Start("DeckTop");
  SeeThatPlayerCanGoOn();
  Tap("deckEditButton");
  SeeNoPopup();
  Tap("mainRecommendButton");
  Tap("deckRecommendStrongestView/buttons0");
  Tap("okButton");
  Tap("okBtn");
  PressBack();
  HurryThrough("This set is for the Colosseum.");
  Tap("deckEditButton");
  // Two explanations are due on this page and come one after the other, so each needs its own
  // call.
  HurryThrough("A support job");
  HurryThrough("You are strong enough");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Reports(), 3u);
}

TEST_F(MiniTutorials, WhatIsDueAndWhatIsReported) {
  HasNotSeen({CardMergeTutorial, ExtraMission, BgmChangeTutorial, GvgTutorial});
  Start();
  // Drops the requests made while starting, so that the zero at the end speaks only of the setups
  // below.
  server.requests.Clear();
  EXPECT_FALSE(Guides::SetupMiniTutorial(BgmChangeTutorial));  // not released
  EXPECT_FALSE(Guides::SetupMiniTutorial(GvgTutorial));        // no lines
  // Asking twice shows that a setup alone doesn't use up a kind. The variant without the user's
  // data differs: it gives DeckEditTutorial on visit 0 and nothing on visit 1.
  for (int visit = 0; visit < 2; visit++) {
    EXPECT_TRUE(Guides::SetupMiniTutorial(CardMergeTutorial));
    EXPECT_TRUE(Guides::SetupMiniTutorial(EnergeSavingTutorial));
    EXPECT_EQ(Guides::SetupMiniTutorialWithOutUserMiniTutorialData(DeckEditTutorial).has_value(), visit == 0);
  }
  Pass(1);
  EXPECT_EQ(Reports(), 0u);
}

TEST_F(MiniTutorials, AKindIsDueAgainOnlyWhenItsReportHasFailed) {
  HasNotSeen({DeckEditTutorial});
  Start("AskingScreen");
  server.faults.Add({.path = MiniTutorialApi::FinishMiniTutorialUrl, .errorCode = 10'001});
  Open(DeckEditTutorial);
  // Opening is enough to make the kind count as seen, even before the refused report has been
  // dealt with. Only after the error is confirmed and home is reached is it due again.
  EXPECT_FALSE(Guides::SetupMiniTutorial(DeckEditTutorial));
  Tap("okBtn");
  SeeScreen("Mypage");
  EXPECT_TRUE(Guides::SetupMiniTutorial(DeckEditTutorial));
}

TEST_F(MiniTutorials, TheQuestionAboutEnergyInterruptsItsConversation) {
  Start("AskingScreen");
  Open(EnergeSavingTutorial);
  SeeWords("Switch to the energy-saving mode?");
  PressBack();  // must not skip the line behind the question
  TapAndGoOn("AButton");
  Pass(1);
  SeeWords("You can change your mind");
  ReadStrip(1);
  SeeNoPopup();
  EXPECT_EQ(AskingScreen::yesCount, 1);
}

TEST_F(MiniTutorials, TheMaskLetsOnlyWhatItHoldsBeTappedAndGivesThatBack) {
  Start("QuestMenu");
  Pass(1);
  const auto guide = BaseController::Instance()->GetComponent<TutorialControllerExtension>();
  const auto entry = ObjectAt("storyQuestButton");
  const auto placeOf = [&] {
    // The height is rounded because moving an object to another parent and back can leave a tiny
    // difference in a float.
    return std::tuple(entry->Parent(), entry->SiblingIndex(), std::round(entry->GetTransform().WorldPosition().y));
  };
  const auto before = placeOf();
  guide->SetTutorialMaskPartsWithTargetObjs({entry});
  Pass(0.2);
  EXPECT_TRUE(CanTap("storyQuestButton"));
  // Joined with "or" inside EXPECT_FALSE, so a single one of the three that can be tapped fails
  // the test.
  EXPECT_FALSE(CanTap("libraryButton") || CanTap("footerButtonViewList#0") || CanTap("headerGuildButton"));
  // The mask is taken down by the callback at the end of the conversation, so the line has to be
  // read through before the places are compared.
  guide->SetTutorialConversation({{1, "The story begins here."}}, [&] { guide->DestoryTutorialMaskParts(); }, -380);
  SeeWords("The story begins here.");
  Shot("mask");
  ReadStrip(1);
  EXPECT_EQ(placeOf(), before);
  EXPECT_TRUE(CanTap("libraryButton"));
}

}  // namespace Play
