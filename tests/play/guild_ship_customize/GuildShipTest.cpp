/*
 * Plays the guild's ship: the shop where parts and whole series are bought with the guild's
 * points, and the page where they are fitted. The fixture founds a guild with given points and
 * parts on the server, then taps rows by paths built from tab and place. A ship begins with parts
 * 1, 2 and 3 as roof, body and fitting. Choosing a part changes the drawn ship first, and leaving
 * the customize page stores it. Because all members share one ship, several tests change it on the
 * server while the client has a page open.
 */
#include "engine/ui/Input.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/guild_ship_customize/GuildShipPartsTradeInitialData.h"
#include "game/model/guild/GuildModel.h"
#include "game/net/guild_ship_customize/GuildShipCustomizeApi.h"
#include "game/util/guildship/GuildshipSpineUtil.h"
#include "game/view/guild_ship_customize/GuildShipCustomizeView.h"
#include "game/view/guild_ship_customize/GuildShipScrollView.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/CallsFixture.h"

namespace Play {

using Featured = Controller::GuildShipCustomize::GuildShipPartsTradeInitialData;
using testing::ElementsAre;

struct GuildShip : CallsFixture {
  // The order matters: the values become the numbers in the names of lists and tab buttons, so
  // roofs is guildShipScrollView0 and series is tabOffButtons3.
  enum Tab { roofs, bodies, fittings, series };
  static constexpr const char *trade = "GuildShipPartsTrade", *customize = "GuildShipCustomize";

  // The given parts are appended to what a new ship owns, so the ones it starts with stay in front
  // of them in the list. Points and parts belong to the guild's ship, not to Ann.
  void Found(int points, std::vector<int> parts = {}) {
    OnServer([&](Player& ann) {
      auto& ship = FoundGuild(ann, "Finches").ship;
      ship.fitted.guildShipPt = points;
      ship.ownedParts.insert(ship.ownedParts.end(), parts.begin(), parts.end());
    });
  }
  // Cell(roofs, 0, "priceText") gives guildShipScrollView0/scroller#0/cells0/priceText. Without a
  // part it names the button that chooses the row.
  static std::string Cell(Tab tab, int place, const char* part = "selectButton") {
    return fmt::format("guildShipScrollView{}/scroller#0/cells{}/{}", static_cast<int>(tab), place, part);
  }
  void Open(Tab tab) { Tap(fmt::format("tabOffButtons{}", static_cast<int>(tab))); }
  // Holding a row opens its details, where the name is read. They are closed again so that the
  // list can be tapped afterwards.
  void SeeNamed(Tab tab, int place, const std::string& name) {
    Hold(Cell(tab, place));
    SeeText("itemName", name);
    Tap("closeButton");
  }
  Figure& Ship() { return *ObjectAt("skeleton")->GetComponent<Figure>(); }
  // Reads the client's own guild model in the order roof, body, fitting. Tests that care about
  // what was stored for the others look at the server instead.
  static std::vector<int> Fitted() {
    const auto guild = GuildModelRepository::GetOwn();
    return {guild->ShipPartsRoofMstId(), guild->ShipPartsBodyMstId(), guild->ShipPartsAttachedMstId()};
  }
};

TEST_F(GuildShip, TheRestOfASeriesCostsLessAndAllOutlastsARestart) {
  Found(2500);
  EarlierRun([&] {
    Start(trade);
    // Choosing the roof tries it on: the picture changes and an add-on appears, though nothing is
    // bought yet.
    EXPECT_EQ(Ship().Attachment("Roof_Floater_L-Add-on-"), "");
    const auto awning = Ship().Page(0);
    Tap(Cell(roofs, 0));
    EXPECT_NE(Ship().Page(0), awning);
    EXPECT_EQ(Ship().Attachment("Roof_Floater_L-Add-on-"), "Roof_Floater_L-Add-on-");
    SeeText(Cell(roofs, 0, "priceText"), "800");
    Tap(Cell(roofs, 0, "actionButton"));
    Tap("okButton");
    SeeWords("You bought Chapel Roof");
    PressBack();
    SeeText("guildShipPtText", "1,700");
    // 2,500 points less 800 leave 1,700. Going back from the message leaves the bought roof
    // unfitted, while okButton after the series below puts on its parts, which is why the restart
    // finds 4, 5 and 6.
    EXPECT_THAT(Fitted(), ElementsAre(1, 2, 3));

    Open(series);  // its whole price is beyond the points, what is left of it just within them
    Tap(Cell(series, 0, "actionButton"));
    SeeText("afterPointValueText", "0");
    SeeText("afterHpValueText", "11,000");
    Tap("okButton");
    SeeWords("You bought The Flying Feast");
    Tap("okButton");
    SeeText("guildShipPtText", "0");
    // Chapel Roof stood in this row at 800 points. It belongs to the guild now, and another roof
    // has taken its place.
    Tap(Cell(roofs, 0, "actionButton"));
    SeeText("itemNumText", "Price: 400 points");
  });
  Start(customize);
  EXPECT_THAT(Fitted(), ElementsAre(4, 5, 6));
  SeeText("guildShipPtText", "0");
}

TEST_F(GuildShip, ARowRunsTheTasksThatAreSentToItUntilTheyAreStopped) {
  Found(0);
  Start(trade);
  const auto cell = ObjectAt(Cell(roofs, 0))->GetComponentInParent<View::GuildShipCustomize::CustomizeParts>();
  const auto row = cell->GetComponentInParent<View::GuildShipCustomize::CustomizePartsList>();
  // It never ends by itself, so a task that isn't running was either refused or stopped.
  const auto endless = []() -> Routine { co_await Until([] { return false; }); };
  // Neither an empty target nor a cell inside a row may carry a task. The row itself may, and
  // resetting one of its cells must not end what runs on it.
  EXPECT_FALSE(LuskoCommon::StartCoroutineFromTargetObject({}, endless()).IsRunning());
  EXPECT_FALSE(LuskoCommon::StartCoroutineFromTargetObject(cell, endless()).IsRunning());

  const TaskHandle task = LuskoCommon::StartCoroutineFromTargetObject(row, endless());
  cell->Reset();
  Pass(0.1);
  EXPECT_TRUE(task.IsRunning());
  LuskoCommon::StopCoroutineFromTargetObject(row, task);
  EXPECT_FALSE(task.IsRunning());
}

TEST_F(GuildShip, LeavingSavesTheShipAndTheListKeepsItsOrder) {
  Found(0, {13, 10, 4, 14});
  EarlierRun([&] {
    Start(customize);
    SeeNamed(roofs, 1, "Ember Sails");
    Tap("sortButton");
    Tap("orderButtons/buttons1");
    Tap("sortTypeButtons/buttons2");
    Tap("okButton");
    SeeNamed(roofs, 0, "Laurel Sails");
    // The first refinement is left by closeButton, the second is confirmed. The roof list then has
    // at most two rows, where it had shown more of the guild's roofs.
    Tap("refineButton");
    Tap("gainTypeButtons/buttons1");
    Tap("closeButton");
    Tap("refineButton");
    Tap("gainTypeButtons/buttons0");
    Tap("okButton");
    SeeNo(Cell(roofs, 2));
    Open(series);
    // The series has no fitting that the guild owns, so the ship keeps fitting 3 and the result
    // after the restart is 13, 14, 3.
    Tap(Cell(series, 0));  // the Ember Kite, of which the guild has roof and body
    Open(fittings);
    SeeWords("The part list is empty.");
    PressBack();
    SeeScreen("Mypage");
  });
  Start(customize);
  EXPECT_THAT(Fitted(), ElementsAre(13, 14, 3));
  SeeText("sortLabelText", "HP Bonus | Descending");
  // Laurel Sails came first by order alone. Chapel Roof in its place shows that the refinement was
  // kept along with the order.
  SeeNamed(roofs, 0, "Chapel Roof");
}

TEST_F(GuildShip, ANewRoofIsSeenOnTheGuildsPage) {
  Found(0, {4});
  Start("GuildTop");
  WaitUntil("the ship", [&] { return Ship().Page(0) != nullptr; });
  const auto awning = Ship().Page(0);
  Tap("customizeButton");
  SeeScreen(customize);
  SeeNamed(roofs, 1, "Chapel Roof");
  Tap(Cell(roofs, 1));
  PressBack();
  SeeScreen("GuildTop");
  // The picture may be missing for a while as the page loads, and a null would also differ from
  // the old one, so both conditions are needed.
  WaitUntil("the new roof", [&] { return Ship().Page(0) && Ship().Page(0) != awning; });
  Pass(1);
  Shot("roof");
}

TEST_F(GuildShip, WhoOnlyLooksLeavesTheRoofThatAnotherMemberHasFitted) {
  Found(0, {4, 13});
  const auto fit = [this](int roof) {
    OnServer([=](Player& ann) { GuildOf(ann)->ship.fitted.shipPartsRoofMstId = roof; });
  };
  Start();
  // Set after the client has started, so the customize page has to fetch the ship anew to show
  // roof 4. The second change comes while the page is open, and leaving without a choice must not
  // write 4 over it.
  fit(4);
  BaseController::Instance()->OnTransitionSceneStart(customize);
  SeeScreen(customize);
  EXPECT_THAT(Fitted(), ElementsAre(4, 2, 3));
  fit(13);
  PressBack();
  SeeScreen("Mypage");
  OnServer([](Player& ann) { EXPECT_EQ(GuildOf(ann)->ship.fitted.shipPartsRoofMstId, 13); });
}

TEST_F(GuildShip, WhoFitsARoofLeavesTheHullThatAnotherMemberHasFittedMeanwhile) {
  Found(0, {4, 14});
  Start(customize);
  Tap(Cell(roofs, 1));
  // Sending the game to the background doesn't store the chosen roof, as the unchanged 1, 2, 3
  // shows. The hull changes after that, and leaving must then send the roof without the old body.
  Input::Handle(PauseEvent{true});
  Pass(1);
  Input::Handle(PauseEvent{false});
  EXPECT_THAT(Fitted(), ElementsAre(1, 2, 3));
  OnServer([](Player& ann) { GuildOf(ann)->ship.fitted.shipPartsBodyMstId = 14; });
  PressBack();
  SeeScreen("Mypage");
  EXPECT_THAT(Fitted(), ElementsAre(4, 14, 3));
}

TEST_F(GuildShip, AMemberWithoutTheRightOnlyGetsDetails) {
  OnServer([](Player& ann) { Admit(ann.world, *FindGuild(ann.world, 2), ann.account.userId); });
  Start(trade, Featured{.guildShipSeriesMstId = 3, .pickupSeriesType = 1});
  SeeText(Cell(series, 0, "actionButton"), "Details");
  Tap(Cell(series, 0, "actionButton"));
  SeeText("itemName", "The Night Whale");
  SeeWords("on sale until");
  SeeNo("itemNumText");
  Tap("closeButton");
  Tap("switchLimitedButtons1");
  SeeNamed(series, 0, "The Flying Feast");
  // Hiding the price isn't enough: the server itself has to refuse a purchase from a member
  // without the right.
  EXPECT_FALSE(Answer(GuildShipCustomizeApi::TradeParts({2, 2, 1})));
}

// Its banner stayed for good, and led to a shop without it.
TEST_F(GuildShip, AShipThatTheGuildOwnsIsNoLongerAdvertised) {
  Found(9000);
  Start("GuildTop");
  const int before = CountRows("guildPickupShipBannerParts/content");
  // The series is handed over behind the client's back. The way to the other page and back makes
  // the guild's page count its banners again.
  OnServer([](Player& ann) { GiveShipSeries(ann.world, GuildOf(ann)->ship, 2); });
  BaseController::Instance()->OnTransitionSceneStart(customize);
  SeeScreen(customize);
  PressBack();
  SeeScreen("GuildTop");
  EXPECT_EQ(CountRows("guildPickupShipBannerParts/content"), before - 1);
}

// The end was in 2099, and its page names no year.
TEST_F(GuildShip, WhatIsLimitedHasAnEndThatIsNear) {
  int guildId = 0;
  Found(0);
  OnServer([&](Player& ann) { guildId = GuildOf(ann)->Id(); });
  Start(trade);
  // Takes the end of the first limited series in the list. If there were none, the empty date
  // would fail the check that the end lies ahead.
  const auto end = [&] {
    for (const auto& row : Result(GuildShipCustomizeApi::GetTradeList({guildId, 1})).guildShipPartsSeriesTradeList)
      if (row.guildShipPartsTrade->isLimitedTime) return row.guildShipPartsTrade->endTime;
    return DateTime();
  };
  const auto first = end();
  OnServer([&](Player& ann) {
    EXPECT_GT(first, ann.world.Now());
    EXPECT_LT(first, ann.world.Now().AddDays(21));
    // One minute past the end a new period must be running. An end on day 20 is followed by one on
    // day 40.
    ann.world.SetNow(first.AddMinutes(1));
  });
  EXPECT_EQ(end(), first.AddDays(20));
}

TEST_F(GuildShip, RewardsAreOnlyShown) {
  Found(9000);
  Start(trade, Featured{.guildShipSeriesMstId = 4, .pickupSeriesType = 2});
  SeeNo("sortButton");
  Tap(Cell(series, 0, "actionButton"));
  SeeWords("wins the league");
  // The points would be there, 9,000 of them, so the refusal comes from the series being a reward
  // and not from its price.
  EXPECT_FALSE(Answer(GuildShipCustomizeApi::ExchangeGuildShip({46, 46, 11, 10, 12})));
}

TEST_F(GuildShip, WhatAMemberWinsForItGoesToTheGuild) {
  constexpr int points = 202, wholeSeries = 204;
  OnServer([](Player& ann) {
    // Without a guild there is nobody to credit, so the whole amount is kept back. The page later
    // shows 100 and not 200: only the points given after the founding have reached the ship.
    EXPECT_EQ(GiveObject(ann, points, 0, 100).keptBack, 100);
    FoundGuild(ann, "Finches");
    GiveObject(ann, points, 0, 100);
    GiveObject(ann, wholeSeries, 4, 1);
  });
  Start(customize);
  SeeText("guildShipPtText", "100");
  SeeNamed(roofs, 1, "Laurel Sails");

  // A list that is filled anew, as by a new order, keeps the icons that it has.
  See(Cell(roofs, 1, "itemImage"));
  ObjectAt("guildShipScrollView0/scroller")->GetComponent<ListView>()->Refresh();
  // Checked at once, without any time passing, so icons that were dropped and loaded again would
  // be noticed.
  EXPECT_TRUE(IsShown(Cell(roofs, 1, "itemImage")));
}

TEST_F(GuildShip, ItGrowsInFrontOfThePageAndASecondTapTakesThatBack) {
  Found(0);
  Start(customize);
  const auto ship = ObjectAt("shipObject")->GetComponent<GuildShipObjectShowParts>();
  // Puts the sort button among the things that give way to the grown ship, so that the test can
  // tell by it which state the page is in.
  ship->targetCanvas.emplace_back(ObjectAt("sortButton")->AddComponent<CanvasGroup>());
  ship->OnClickShipButton();
  Pass(1);
  EXPECT_FALSE(CanTap("sortButton"));
  ship->OnClickShipButton();
  Pass(0.2);
  // The third and fourth tap come in one frame, 0.2 seconds into the way back. Four taps make two
  // pairs, so the page must end up usable.
  ship->OnClickShipButton();
  ship->OnClickShipButton();
  Pass(1);
  EXPECT_TRUE(CanTap("sortButton"));
}

TEST_F(GuildShip, AMissingTextureLeavesThePageAsItIs) {
  Found(0);
  Start(customize);
  const auto page = Ship().Page(1);
  const GuildShipPartsMstModel undrawn(
      MakePtr<Data::Mst::GuildShipPartsMstRecord>(Data::Mst::GuildShipPartsMstRecord{.guildShipPartsMstId = 777}));
  const auto view =
      ObjectAt("guildShipCustomizeView")->GetComponent<View::GuildShipCustomize::GuildShipCustomizeView>();
  // No picture exists for this part. The routine must still run to its end, and the page that was
  // drawn before has to stay.
  Finish(view->SetGuildShipTexture(GuildShipPartsType::Body, undrawn));
  EXPECT_EQ(Ship().Page(1), page);
  PressBack();
  SeeScreen("Mypage");
}

// Or the older picture could come last.
TEST_F(GuildShip, NothingElseIsChosenUntilAWholeSeriesIsThere) {
  Found(0);
  Start(trade);
  // Holds back the pictures of one part for 5 seconds. One second after the tap the series is
  // therefore incomplete, and the tabs must be locked until it is there.
  server.faults.Add({.path = "*guild_ship_parts/0005*", .delay = std::chrono::seconds(5)});
  Open(series);
  TapAndGoOn(Cell(series, 0));
  Pass(1);
  EXPECT_FALSE(CanTap("tabOffButtons1"));
  SeeThatPlayerCanGoOn();
}

TEST_F(GuildShip, TwoQuickTapsBuyOnce) {
  Found(9000);
  Start(trade);
  Tap(Cell(roofs, 0, "actionButton"));
  TapAndGoOn("okButton");
  // Goes straight to the input, with no wait for the button to be free. A second purchase would
  // leave less than the 8,200 of 9,000 points expected below.
  Input::Tap("okButton");
  SeeWords("You bought");
  Tap("closeButton");
  SeeText("guildShipPtText", "8,200");
  SeeNoPopup();
}

TEST_F(GuildShip, WithoutAGuildThePlayerIsLedToTheGuilds) {
  Start();
  BaseController::Instance()->OnTransitionSceneStart(customize);
  SeeScreen(customize);
  SeeScreen("NotAffiliationGuild");
  SeeThatPlayerCanGoOn();
}

TEST_F(GuildShip, APartWithoutAMasterIsDrawnAsTheDefault) {
  Found(0);
  OnServer([](Player& ann) { GuildOf(ann)->ship.fitted.shipPartsBodyMstId = 777; });
  Start(trade);
  EXPECT_TRUE(Ship().Page(1));
  EXPECT_EQ(Ship().Attachment("Body_Chain-Modiy-"), "Body_Chain-Modiy-");

  // The code and the rig each list the slots; with every bit set, all of them must show something.
  const GuildShipPartsMstModel all(MakePtr<Data::Mst::GuildShipPartsMstRecord>(
      Data::Mst::GuildShipPartsMstRecord{.fltParam = -1, .pdlmParam = -1, .rttParam = -1}));
  // Every kind has to be set before the check, because that walks the whole rig and not the slots
  // of one kind.
  for (const auto type : kindsOfShipParts) GuildshipSpineUtil::SetPartSlots(Ship(), type, all);
  for (const auto& slot : Ship().GetRig()->slots) EXPECT_NE(Ship().Attachment(slot.name), "") << slot.name;
}

TEST_F(GuildShip, EachCallMayFail) {
  Found(9000);
  // The walk buys for 800 and expects 8,200 each time, so it relies on every run beginning from
  // the 9,000 points set above.
  FailEachCall(
      [&] {
        Start(trade);
        Tap(Cell(roofs, 0, "actionButton"));
        Tap("okButton");
        SeeWords("You bought");
        Tap("okButton");
        SeeText("guildShipPtText", "8,200");
        BaseController::Instance()->OnTransitionSceneStart(customize);
        SeeScreen(customize);
        Tap(Cell(roofs, 0));
        PressBack();
        SeeScreen(trade);
      },
      "/api/guild_ship/*");
}

}  // namespace Play
