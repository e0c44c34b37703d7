/*
 * Plays a guild's shared card box from the player's side: opening movie, draws, results, the
 * keep-or-return choice, and calls that fail. The fixture's helpers write straight into the
 * server's state and then drive the client by taps, so a test sets up guild, Blood and next card
 * first and checks what the screens say afterwards. Balances are read back from the server, not
 * from the screen. A draw needs a guild and 5 Blood. A rare card stays undecided until the player
 * takes it or returns it for 100 crystals.
 */
#include "game/data/guild_box_gacha/GuildGachaConfigValue2.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/data/mst/UnfilledMstRecords.h"
#include "game/event_handler/guild_box_gacha/GuildBoxGachaInitialData.h"
#include "game/model/mst/MovieResourceMstModel.h"
#include "game/view/guild/GuildBannerParts.h"
#include "standin/gacha/Gachas.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/MasterRows.h"
#include "tests/play/my_page/BannerStrip.h"
#include "tests/play/whole_game/RoadWalk.h"

namespace Play {
namespace {

using Net::Http::GuildBoxGacha::GetGuildBoxGachaExecReq;
using Standin::StackedDraw;

constexpr int blood = 843, rareWeapon = 112, plainHelm = 205;

struct GuildsBox : PlayFixture {
  void Join() {
    OnServer([](Player& ann) { Standin::FoundGuild(ann, "Larks"); });
  }
  // Grants the Blood, then starts the client on the box's page, so whatever the page shall show
  // must be on the server before this call. Pass 0 when Blood was given already or none is wanted.
  void Enter(int num = 50) {
    OnServer([=](Player& ann) { GiveObject(ann, 1, blood, num); });
    // With the flag still at its first value the page would send the player to the opening movie,
    // and the taps that follow would miss their buttons. It has to be set before the start.
    GuildGachaConfigValue2::SetGuildGachaConfigValue({.isFirstTransition = false});
    Start("GuildBoxGachaTop");
  }
  // Fixes the outcome of the coming draw, which would otherwise be left to chance. The tests stack
  // a card anew before every draw they make.
  void Stack(int card) {
    OnServer([=](Player& ann) { ann.One<StackedDraw>() = {.cardMstIds = {card}}; });
  }
  // Walks a whole draw: confirmation, movie, skip, and back on the page. It ends with the result
  // of the draw still open, so the caller has to close it, or decide about a rare card, before
  // tapping anything on the page. It can't be used where no movie comes.
  void Draw(int card) {
    Stack(card);
    Tap("gachaButton");
    SeePopup("GuildBoxGachaConfirmOKPopup");
    TapAndGoOn("okButton");
    SeeScreen("TutorialMovie");
    TapAndGoOn("skipButton");
    SeeScreen("GuildBoxGachaTop");
  }
  // Asks the server, so a client that merely displays a wrong or stale number doesn't disturb the
  // balance checks.
  int Blood() {
    int count = 0;
    OnServer([&](Player& ann) { count = Standin::CountOf(ann, blood); });
    return count;
  }
  int Crystals() {
    int count = 0;
    OnServer([&](Player& ann) { count = Standin::GemsOf(ann).Total(); });
    return count;
  }
};

TEST_F(GuildsBox, TheOpeningPlaysOnceAndBackLeadsHome) {
  Join();
  Start();
  Tap(BannerPath(*ObjectAt(bannerStrip), "guild_box"));
  SeeScreen("TutorialMovie");
  Tap("skipButton");
  SeeScreen("GuildBoxGachaTop");
  Tap("openingMovieButton");
  SeeScreen("TutorialMovie");
  Tap("skipButton");
  SeeScreen("GuildBoxGachaTop");
  Tap("howToPlayButton");
  SeePopup("HowToPlayGvgPopUp");
  PressBack();
  Tap("detailButton");
  SeePopup("GuildBoxGachaCardDetailPopup");
  PressBack();
  Tap("contentListButton");
  SeeScreen("RewardItemList");
  // Rows 0 and 8 hold different kinds of content: the first opens the popup for cards, the other
  // the one for common objects.
  Tap("scrollView#0/detailButton");
  SeePopup("CardDetailPopup");
  PressBack();
  Tap("scrollView#8/detailButton");
  SeePopup("CommonObjectDetailPopup");
  // Two steps back are needed here: the first closes the popup, the second leaves the list.
  PressBack();
  PressBack();
  SeeScreen("GuildBoxGachaTop");
  Tap("countRewardButton");
  SeeScreen("GachaCountRewardList");
  EXPECT_EQ(CountRows("gachaRewardContent"), 10);
  Tap("transitionSceneBackButton");
  SeeScreen("GuildBoxGachaTop");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(GuildsBox, TheOpeningHasAScreenOfItsOwn) {
  Start("GuildBoxGachaOP");
  SeeScreen("TutorialMovie");
  Tap("skipButton");
  SeeScreen("GuildBoxGachaTop");  // without a second movie
  PressBack();
  SeeScreen("Mypage");
}

// The guild has one box for all: what one member takes is gone for the other.
TEST_F(GuildsBox, MembersDrawFromOneBox) {
  Join();
  const int bob = AddPlayer("bob");
  OnServer([=](Player& ann) { Standin::Admit(ann.world, *Standin::GuildOf(ann), bob); });
  OnServer("bob", [](Player& bob) {
    GiveObject(bob, 1, blood, 50);
    UserDataOf(bob).name = "Bob";
  });
  // Bob's 4 draws and Ann's single one below make the 5 for which the guild gets its reward, so
  // the count is the guild's and not a member's. He draws by bare calls, without a client, and
  // before Ann enters, so that her page loads with his draws in its log.
  for (int draw = 1; draw <= 4; draw++) {
    OnServer("bob", [](Player& bob) { bob.One<StackedDraw>() = {.cardMstIds = {plainHelm}}; });
    CallAs<GetGuildBoxGachaExecRes>("bob", GuildBoxGachaApi::GetGuildBoxGachaExec.url, GetGuildBoxGachaExecReq{2});
  }
  Enter();
  SeeWords("Bob</color> got <color=#B42F00FF>Empty Helm");
  Draw(206);
  SeeWords("Reward for 5 draws: Whetstone ×10");
  Pass(1);
  Shot("plain");
  PressBack();
  SeeScreen("GuildBoxGachaTop");
  SeeWords("got <color=#B42F00FF>Gate Plate");
  EXPECT_EQ(Blood(), 45);
  Tap("contentListButton");
  SeeWords("<color=#B42F00FF>0</color> left");  // Bob has taken all of these
}

TEST_F(GuildsBox, AGuildsPageLeadsHereAndNobodyWaitsForAMissingMovie) {
  Join();
  GuildGachaConfigValue2::SetGuildGachaConfigValue({.isFirstTransition = false});
  OnServer([](Player& ann) { GiveObject(ann, 1, blood, 5); });
  Start();
  Tap("headerGuildButton");
  SeeScreen("GuildTop");
  Pass(1);
  const auto banners = View::Guild::GuildGvgBannerParts::BannersOfNow();
  const auto banner = std::ranges::find(banners, BannerType::GuildBoxGacha, &BannerDataModel::Type);
  // The strip holds the banners in reverse order, so the place is counted from the end: the first
  // of 3 banners is content#2. The banner must be among them, or the place would come out as -1.
  Tap("bannerScrollSnapSelector/content#" + std::to_string(banners.end() - banner - 1));
  SeeScreen("GuildBoxGachaTop");

  // Without movie records there is nothing to play, so both the movie button and the draw must go
  // on by themselves. The draw is tapped by hand here because Draw() insists on seeing the movie's
  // screen.
  Rdb::Instance().DeleteAll<Data::Mst::MovieResourceMstRecord>();
  Tap("openingMovieButton");
  SeeThatPlayerCanGoOn();
  Stack(plainHelm);
  Tap("gachaButton");
  Tap("okButton");
  SeeWords("You got Empty Helm");
  Tap("guildBoxGachaItemResultView/oKButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(GuildsBox, EachDrawHasItsMovie) {
  Join();
  Enter();
  // The record is copied before the table is emptied, then put back as the sole movie, marked to
  // play once. Draw() expects the movie both times, so that mark must not keep the second draw
  // from showing it.
  auto movie = *Model::Mst::MovieResourceMstModelRepository::GetByMstId(38);
  movie.condition = static_cast<int>(Model::Mst::MovieResourceCondition::once);
  Rdb::Instance().DeleteAll<Data::Mst::MovieResourceMstRecord>();
  Rdb::Instance().RegistrationDataAtLocalDB(movie);
  for (int draw = 0; draw < 2; draw++) {
    Draw(plainHelm);
    Tap("guildBoxGachaItemResultView/oKButton");
  }
}

TEST_F(GuildsBox, NobodyDrawsAgainBeforeTheMovie) {
  Join();
  Enter();
  Stack(plainHelm);
  Tap("gachaButton");
  TapAndGoOn("okButton");
  bool couldDraw = false;
  WaitUntil("the movie's screen is there", [&] {
    // The result is gathered over every check while waiting, so a single moment in which the
    // button can be tapped is enough to fail the test.
    couldDraw |= CanTap("gachaButton");
    return CurrentScreen() == "TutorialMovie";
  });
  EXPECT_FALSE(couldDraw);
}

TEST_F(GuildsBox, ARareCardWaitsForADecision) {
  Join();
  OnServer([](Player& ann) { GiveObject(ann, 1, blood, 50); });
  // The first run ends with the card undecided, after a step back has failed to dismiss the
  // choice. The second run must open with the same choice, or the card would be lost by quitting.
  EarlierRun([&] {
    Enter(0);
    Draw(rareWeapon);
    See("returnButton");
    PressBack();
    See("returnButton");
  });
  GuildGachaConfigValue2::SetGuildGachaConfigValue({.isFirstTransition = false});
  Start("GuildBoxGachaTop");
  See("returnButton");
  Shot("undecided");
  EXPECT_FALSE(CanTap("gachaButton") || CanTap("footerButtonViewList0"));  // behind the card
  const int crystals = Crystals();
  Tap("returnButton");
  SeePopup("GuildBoxGachaSSConfirmPopUp");
  // Cancelling leaves the choice open, which is why the return button can be tapped again at once.
  Tap("cancelBtn");
  Tap("returnButton");
  Tap("okBtn");
  SeePopup("GuildBoxGachaSSCompletePopUp");
  PressBack();
  SeeWords("You returned the card");
  Pass(1);
  Shot("returned");
  EXPECT_EQ(Crystals(), crystals + 100);
  PressBack();
  SeeWords("returned <color=#B42F00FF>The Great Clapper");

  Draw(rareWeapon);
  Tap("getButton");
  Tap("okBtn");
  Tap("okBtn");
  SeeWords("You got The Great Clapper");
  Tap("guildBoxGachaSSResultView/oKButton");
  // Two draws at 5 Blood, one in the earlier run and one here, leave 40 of 50. Returning the first
  // card gave crystals, not the Blood.
  EXPECT_EQ(Blood(), 40);
  SeeThatPlayerCanGoOn();
}

TEST_F(GuildsBox, ACardThatWasDecidedElsewhereHoldsNobody) {
  using Net::Http::GuildBoxGacha::GetGuildBoxUpdateTempPresentReq;
  using Net::Http::GuildBoxGacha::GetGuildBoxUpdateTempPresentRes;
  Join();
  Enter();
  Draw(rareWeapon);
  // Takes the card on the server while Ann's client still shows the choice. Her own decision is
  // then refused, and after closing that message she must be able to open the next draw.
  CallAs<GetGuildBoxUpdateTempPresentRes>("ann", GuildBoxGachaApi::GetGuildBoxUpdateTempPresent.url,
                                          GetGuildBoxUpdateTempPresentReq{static_cast<int>(GetCardType::GetCard), 1});
  Tap("getButton");
  Tap("okBtn");
  SeeWords("isn't yours");
  Tap("okBtn");
  Tap("gachaButton");
  SeePopup("GuildBoxGachaConfirmOKPopup");
}

TEST_F(GuildsBox, CardsTurnByThemselvesAndBySwipes) {
  Join();
  Enter();
  SeeWords("Until Dawn");
  Pass(6);
  SeeWords("The Fortieth Lamp");
  Pass(1);  // swipes don't count right after a turn
  Drag("boardSwipeSurfaceManager", {200, 0}, true);
  Pass(1);
  SeeWords("Until Dawn");
  Shot("board");
  Tap("gachaButton");
  SeeText("ticketAmount", "50 | 45");
  // The popup stays open for as long as it took the board to turn before. The same card afterwards
  // shows that the board stands still behind it.
  Pass(6);
  Tap("cancelButton");
  SeeWords("Until Dawn");
}

TEST_F(GuildsBox, ACardThatIsNoLongerFeaturedLeavesNoEmptyBoard) {
  Join();
  Enter();
  Pass(6);
  SeeWords("The Fortieth Lamp");
  // The board stands on the second card when the server drops all but the first. After the draw
  // the page must not stay on a place that no longer exists, and the details must open.
  OnServer([](Player& ann) { MasterRows<Data::Mst::GuildGachaPickupMstRecord>(ann).resize(1); });
  Draw(plainHelm);
  Pass(1);
  PressBack();
  EXPECT_TRUE(CanTap("detailButton"));
}

TEST_F(GuildsBox, WhoHasNoGuildOrNoBloodOnlyLooks) {
  Enter(0);
  EXPECT_FALSE(CanTap("gachaButton"));
  See("notJoinGuildParts");
  Shot("alone");
  Tap("contentListButton");
  Tap("transitionSceneBackButton");
  SeeScreen("GuildBoxGachaTop");
  // She joins while the page is open, so the visit to the reward list is what brings the new state
  // in. With a guild but no Blood the button can be tapped, and answers with a message.
  Join();
  Tap("countRewardButton");
  Tap("transitionSceneBackButton");
  Tap("gachaButton");
  SeeWords("enough Blood");
  Tap("errorButton");
  SeeNoPopup();
}

TEST_F(GuildsBox, WhoIsTooLateLosesNothing) {
  Join();
  Enter();
  Tap("gachaButton");
  // The time runs out between the question and its answer, so the server has to refuse a draw that
  // the client still offers.
  MoveClock(TimeSpan::FromDays(30));
  Tap("okButton");
  Tap("okBtn");
  SeeScreen("Mypage");
  EXPECT_EQ(Blood(), 50);
}

TEST_F(GuildsBox, LostAnswersCostOneDrawAndBringTheCrystalsOnce) {
  Join();
  Enter();
  Stack(rareWeapon);
  const int crystals = Crystals();
  Tap("gachaButton");
  // The answer to the draw doesn't arrive, and the client asks whether to try again. One stacked
  // card, and 45 Blood after the repeat, show that the draw was charged once.
  server.faults.Add({.path = GuildBoxGachaApi::GetGuildBoxGachaExec.url, .delivery = Delivery::Never});
  Tap("okButton");
  SeePopup("CommonQuestionPopup");
  TapAndGoOn("okBtn");
  SeeScreen("TutorialMovie");
  TapAndGoOn("skipButton");
  SeeScreen("GuildBoxGachaTop");
  EXPECT_EQ(Blood(), 45);

  Tap("returnButton");
  server.faults.Add({.path = GuildBoxGachaApi::GetGuildBoxUpdateTempPresent.url, .delivery = Delivery::Never});
  Tap("okBtn");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  SeePopup("GuildBoxGachaSSCompletePopUp");
  EXPECT_EQ(Crystals(), crystals + 100);
}

TEST_F(GuildsBox, TheCrystalsShowThoughThePageDoesNotLoadAgain) {
  Join();
  Enter();
  Draw(rareWeapon);
  Tap("returnButton");
  // Added after the draw, so that it hits the loading of the page that follows the return. The
  // player lands at home, where the crystals must still agree with the server.
  server.faults.Add({.path = GuildBoxGachaApi::GetGuildBoxGachaTop.url, .errorCode = 10'001});
  Tap("okBtn");
  Tap("okBtn");
  SeeScreen("Mypage");
  OnServer(ExpectClientsPurse);
}

TEST_F(GuildsBox, NoFailedCallLeavesThePlayerStuck) {
  Join();
  // Blood is given once, outside the walk, and the walk enters with 0, so running it repeatedly
  // doesn't pile up more.
  OnServer([](Player& ann) { GiveObject(ann, 1, blood, 50); });
  FailEachCall(
      [&] {
        Enter(0);
        Draw(rareWeapon);
        Tap("returnButton");
        Tap("okBtn");
        SeePopup("GuildBoxGachaSSCompletePopUp");
        Tap("okBtn");
        Tap("guildBoxGachaSSResultView/oKButton");
        Tap("contentListButton");
        PressBack();
        SeeScreen("GuildBoxGachaTop");
      },
      "/api/gacha/*");
}

}  // namespace
}  // namespace Play
