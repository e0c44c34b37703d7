/*
 * Plays the shooting gallery as a player does, from the confirmation over the movie and the result
 * to the belt that moves on, and looks at its lists, its guild gauge and its failing calls. Enter
 * gives the tickets before the screen opens, Shoot goes through the confirmation, and Belt reads
 * which prizes stand on the belt, in order. ShootAs shoots at the server directly, so a test can
 * bring the server to a wanted state without playing every shot on the screen.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/net/shooting_gacha/ShootingGachaApi.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/shooting_gacha/GachaMainView.h"
#include "game/view/shooting_gacha/ProbabilitySelectPopUpView.h"
#include "game/view/shooting_gacha/ShootingGachaRewardLineUpView.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

constexpr int galleryTicket = 841;

struct ShootingGallery : PlayFixture {
  void Enter(int tickets = 40) {
    // The tickets have to be there before the start, for the screen reads their number when it
    // opens.
    OnServer([=](Player& ann) { GiveObject(ann, 1, galleryTicket, tickets); });
    Start("ShootingGachaTop");
  }
  // What the buttons on the belt explain, with the stock at the end.
  static std::vector<int> Belt() {
    std::vector<int> ids;
    // Looked up anew at each call, since tests leave the scene and come back to it.
    const auto lineUp = SceneObject::FindFirst<View::ShootingGacha::ShootingGachaRewardLineUpView>();
    for (const auto& button : lineUp->GetObject().GetComponentsInChildren<InteractiveObjectButton>())
      ids.push_back(button->ObjectId());
    return ids;
  }
  // Goes past the screen: a gallery that is open shows nothing of such a shot until it asks the
  // server again.
  GetShootingGachaExecRes ShootAs(const std::string& who) {
    return CallAs<GetShootingGachaExecRes>(who, ShootingGachaApi::ShootingGachaExec.url,
                                           Net::Http::ShootingApi::GetShootingGachaExecReq{11});
  }
  void Shoot(const char* button) {
    Tap(button);
    SeePopup("ShootingGachaConfirmPopup");
    // Goes on right after the tap, so that the caller can look at what follows at once, such as
    // the movie.
    TapAndGoOn("okButton");
  }
  size_t Presents() {
    size_t count = 0;
    OnServer([&](Player& ann) { count = PresentsOf(ann).size(); });
    return count;
  }
};

TEST_F(ShootingGallery, TheFairsCounterLeadsHere) {
  Start("QuestStageMenu", QuestStageMenuInitialData{.questAreaMstId = 71, .isEventQuest = true});
  Tap("collectItemCounterParts/transitionButton");
  SeeScreen("ShootingGachaTop");
  Tap("gachaSingleButtonView");
  SeeText("ticketAmount", "0");
  // Without tickets the button leads to a refusal that is closed here, and not to the
  // confirmation.
  Tap("errorButton");
}

TEST_F(ShootingGallery, TheBeltMovesOnAfterAShot) {
  Enter();
  SeeText("itemCountText", "Owned: 40");
  Pass(1);
  Shot("belt");
  const auto before = Belt();
  const size_t presents = Presents();
  Shoot("gachaSingleButtonView");
  WaitUntil("the movie plays", [] { return !CanTap("historyButton") && IsShown("movieImage"); });
  Shot("fade");
  See("movieSkipButton");
  Shot("movie");
  // Back does nothing while the movie plays; the skip button is still there to be tapped.
  PressBack();
  TapAndGoOn("movieSkipButton");
  See("shootingGachaCardResultView");
  Pass(1);
  Shot("result");
  // The shot is already counted, but behind the result the belt still stands as before. It moves
  // when the result is closed.
  EXPECT_EQ(Belt(), before);
  EXPECT_FALSE(IsShown("shootingGachaCardResultView/execButton"));
  TapAndGoOn("shootingGachaCardResultView/oKButton");
  Pass(0.4);
  Shot("moving");
  // No shot can be started while the belt moves.
  EXPECT_FALSE(CanTap("gachaSingleButtonView"));
  Pass(0.6);
  Shot("stock");
  WaitUntil("the belt has settled", [] { return CanTap("gachaSingleButtonView"); });
  const auto after = Belt();
  // The belt moves by one place. If it was a, b, c with s in stock, it must now begin b, c, s, and
  // only the new stock at its end is free to be anything.
  EXPECT_TRUE(std::equal(before.begin() + 1, before.end(), after.begin()));
  SeeText("itemCountText", "Owned: 39");
  EXPECT_EQ(Presents(), presents + 1);
}

TEST_F(ShootingGallery, FiveShotsWithoutAMovieShowTheirResultAtOnce) {
  Enter();
  Tap("movieSkipToggle");
  Shoot("gachaMultiButtonView");
  See("shootingGachaMultiResultView");
  EXPECT_FALSE(IsShown("movieSkipButton"));
  // The next shots can't be bought before the five results have come up; two seconds later the
  // same button can be tapped.
  EXPECT_FALSE(CanTap("shootingGachaMultiResultView/execButton"));
  Pass(2);
  Shot("five");
  EXPECT_NE(TextOf("gachaResultViewList#1").find("x3"), std::string::npos) << "three whetstones";
  Tap("shootingGachaMultiResultView/execButton");
  // Five of the 40 tickets are spent, and five more would leave 30. The popup shows both numbers
  // before anything is paid, and cancelling keeps the 35.
  SeeText("ticketAmount", "35 | 30");
  Tap("cancelButton");
  See("rewardViews0/objectParts/cardImage");
  Shot("afterwards");
  Shoot("gachaSingleButtonView");
  See("shootingGachaCardResultView");
  PressBack();
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(ShootingGallery, AfterALookAtAWonCardThePlayerCanShootAgain) {
  Enter();
  const ShootingGachaResultDataRecord weapon{.resultType = 3, .objectType = 2, .objectId = 113, .num = 1};
  // The result is put into the view by hand, since what a real shot wins isn't up to the test and
  // a weapon is needed to open CardDetail.
  SceneObject::FindFirst<View::ShootingGacha::GachaMainView>()->SetCardMultiResultView(
      {.gainObjectList = std::vector(5, weapon)}, true);
  Tap("gachaResultViewList0/objectPartView/cardView");
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("ShootingGachaTop");
  Pass(2);
  // The way to the card and back must not leave the result waiting for an animation that no longer
  // runs.
  EXPECT_TRUE(CanTap("shootingGachaMultiResultView/execButton"));
}

// The belt is filled anew when a special prize has run out.
TEST_F(ShootingGallery, TheLastSpecialPrizeIsTaken) {
  AddPlayer("bob");  // whose belt and luck are the same
  OnServer("bob", [](Player& bob) { GiveObject(bob, 1, galleryTicket, 500); });
  // Finds out which shot takes the last prize. If bob's sixth does, five shots have raised the
  // count from 1 to 6. The loop for ann then shoots five times, and her sixth is the one on the
  // screen.
  int shots = 1;
  while (!ShootAs("bob").IsAnyGone()) shots++;
  OnServer([](Player& ann) { GiveObject(ann, 1, galleryTicket, 500); });
  for (int shot = 1; shot < shots; shot++) ShootAs(uuid);

  Start("ShootingGachaTop");
  Shoot("gachaSingleButtonView");
  TapAndGoOn("movieSkipButton");
  See("shootingGachaCardResultView/badgeImage");
  Pass(1.5);
  Shot("special");
  // The belt has been filled anew already while the result is shown. Closing the result must not
  // move it on by another place, so it has to be the same at the end.
  const auto after = Belt();
  TapAndGoOn("shootingGachaCardResultView/oKButton");
  Pass(0.5);
  Shot("new");
  WaitUntil("the belt has settled", [] { return CanTap("gachaSingleButtonView"); });
  EXPECT_EQ(Belt(), after);
}

TEST_F(ShootingGallery, ListsShowPrizesAndWhatWasWon) {
  OnServer([](Player& ann) { GiveObject(ann, 1, galleryTicket, 40); });
  // The shots fill the history; 40 tickets are enough for all 25.
  for (int shot = 0; shot < 25; shot++) ShootAs(uuid);
  Start("ShootingGachaTop");
  Tap("rewardListButton");
  SeeScreen("ShootingGachaRewardList");
  Pass(1);
  Shot("prizes");
  Tap("gachaRewardTabViews/buttons1");
  Pass(1);
  Shot("guild");
  Tap("transitionSceneBackButton");
  SeeScreen("ShootingGachaTop");
  Tap("historyButton");
  SeeScreen("ShootingGachaHistoryList");
  Pass(1);
  Shot("history");
  PressBack();
  SeeScreen("ShootingGachaTop");
  Tap("historyButton");
  SeeScreen("ShootingGachaHistoryList");
  BaseController::Instance()->OnClickItem(galleryTicket);
  SeePopup("CommonObjectDetailPopup");
  // One press closes the popup and leaves the history as well.
  PressBack();
  SeeScreen("ShootingGachaTop");
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
}

TEST_F(ShootingGallery, AGuildsPointsFillItsGauge) {
  // The guild has to exist before the shots, for their points go to its gauge.
  OnServer([](Player& ann) { FoundGuild(ann, "Larks"); });
  Enter(500);
  // How many points a shot brings is up to the draw, so the loop runs until there are 20 or more:
  // from 19, a shot worth 3 would end it at 22. For that reason the gauge below is checked for a
  // least width and not for an exact one.
  for (int points = 0; points < 20;)
    for (const auto& shot : ShootAs(uuid).gainObjectList) points += shot.specialtyGetNum;
  Tap("movieSkipToggle");
  Shoot("gachaMultiButtonView");
  Pass(2);
  Tap("shootingGachaMultiResultView/oKButton");
  SeeWords("/30pt");
  EXPECT_FALSE(IsShown("notJoinSharePtFrameImage"));
  EXPECT_GE(ObjectAt("sharePtImage")->GetTransform().Size().x, 94);
  Tap("rewardListButton");
  Tap("gachaRewardTabViews/buttons1");
  See("guildSharePtRewardListScrollView/scrollView#1/completeStampImage");
  EXPECT_FALSE(IsShown("blackCover"));
  Shot("member");
}

TEST_F(ShootingGallery, PrizesExplainThemselvesAndTheBeltStaysAsItIs) {
  Enter();
  // The server's belt moves on with this shot while the screen keeps the old one. If the way back
  // from the card loaded the belt anew, the two readings would differ.
  ShootAs(uuid);
  const auto before = Belt();
  Tap("rewardViews3/detailButton");  // a weapon
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("ShootingGachaTop");
  EXPECT_EQ(Belt(), before);
  // An item opens as a popup over the gallery and not as a screen, so the first press of back
  // closes only that and the second leaves.
  Tap("rewardViews0/detailButton");  // an item
  SeePopup("CommonObjectDetailPopup");
  PressBack();
  SeeNoPopup();
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(ShootingGallery, WhoIsTooLateLosesNothing) {
  Enter();
  Tap("gachaSingleButtonView");
  // The time runs out between the confirmation and its button. The shot comes too late, and all 40
  // tickets must remain.
  MoveClock(TimeSpan::FromDays(30));
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Mypage");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, galleryTicket), 40); });
}

TEST_F(ShootingGallery, ALostAnswerCostsTheTicketsOnce) {
  Enter();
  Tap("movieSkipToggle");
  Tap("gachaMultiButtonView");
  // The answer to the shot never comes, and the player agrees to try again. One round of five
  // leaves 35 tickets; 30 would mean that both attempts were paid.
  server.faults.Add({.path = ShootingGachaApi::ShootingGachaExec.url, .delivery = Delivery::Never});
  Tap("okButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  See("shootingGachaMultiResultView");
  OnServer([](Player& ann) { EXPECT_EQ(Standin::CountOf(ann, galleryTicket), 35); });
}

TEST_F(ShootingGallery, NoFailedCallLeavesThePlayerStuck) {
  // Just enough for one round of five. The refusal at the end of the steps shows that none are
  // left, whichever call has failed on the way.
  OnServer([](Player& ann) { GiveObject(ann, 1, galleryTicket, 5); });
  FailEachCall(
      [&] {
        Start("ShootingGachaTop");
        Tap("movieSkipToggle");
        Shoot("gachaMultiButtonView");
        Pass(2);
        TapAndGoOn("shootingGachaMultiResultView/oKButton");
        Tap("gachaMultiButtonView");
        Tap("errorButton");
        SeeNoPopup();
      },
      "/api/gacha/*");
}

TEST_F(ShootingGallery, ABeltWithOnePrizeOrNoneStands) {
  Enter();
  using LineUp = View::ShootingGacha::ShootingGachaRewardLineUpView;
  const auto lineUp = SceneObject::FindFirst<LineUp>();
  const LineUp::Prizes one{{.priority = 1, .objectType = 1, .objectId = 1, .num = 2, .boxColor = 3}};
  // The empty list stands between two full ones, so the belt has to get along with losing its last
  // prize and with getting one again.
  for (const auto& prizes : {one, LineUp::Prizes{}, one}) {
    lineUp->SetMultiView(prizes);
    lineUp->SetView(prizes, true);
    lineUp->RefreshPickupAfterAnimation(prizes);
    lineUp->SetView(prizes, false);
    // One prize gives two buttons, one on the belt and one in stock; no prize gives none.
    EXPECT_EQ(Belt().size(), prizes.size() * 2);  // the stock is the same prize
  }
  SeeText("rewardViews0/objectParts/countText", "X2");
  EXPECT_FALSE(IsShown("rewardViews1/objectParts/bronzeBase"));
}

TEST_F(ShootingGallery, AChanceOfAHitCanBeChosen) {
  Enter();
  GetShootingGachaTopRes offer;
  // Two choices made by hand. The 2'000 has to appear with its separator, and the third button of
  // the list must stay hidden.
  offer.shootingGachaProbabilityList = {{1, 10, 5}, {2, 2'000, 50}};
  BaseController::Instance()->OnShowPopup(ShootingGachaDefine::shootingGachaProbabilitySelectPopup,
                                          ProbabilitySelectPopUpView::InitialData(offer, 7));
  SeePopup("ProbabilitySelectPopUp");
  const auto popup = BaseController::Instance()->GetCurrentPopupView<ProbabilitySelectPopUpView>();
  // The index counts from 0, so the first choice is taken at the beginning and buttons1 is the
  // second.
  EXPECT_EQ(popup->SelectedIndice(), 0);
  SeeWords("2,000");
  EXPECT_FALSE(IsShown("gachaProbabilitySelectButtonViewList/buttons2"));
  Tap("gachaProbabilitySelectButtonViewList/buttons1");
  EXPECT_EQ(popup->SelectedIndice(), 1);
  Tap("closeButton");
  SeeNoPopup();
}

}  // namespace
}  // namespace Play
