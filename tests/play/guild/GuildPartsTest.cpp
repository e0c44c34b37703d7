/*
 * Puts the guild page, the title list, the time slots and a ranking row on one bare screen and
 * checks them there. The parts start hidden; a test starts the screen, switches on the part it
 * needs, fills it through Initialize and taps it. Clicks on the guild page come back to the
 * screen's handlers, which leave a short text in told for the test to read. The login bonus popup
 * is opened over the same screen, with day counts taken from the server's world.
 */
#include "engine/ui/layout/PlainColumn.h"
#include "game/controller/guild/BaseGuildController.h"
#include "game/controller/gvg_out_battle/GvgLoginBonusExtension.h"
#include "game/event_handler/guild/GuildTopEvents.h"
#include "game/event_handler/login_bonus/ILoginBonusEventHandler.h"
#include "game/view/guild/GuildInformation.h"
#include "game/view/guild/configuration/GuildTimeGrid.h"
#include "game/view/guild_ranking/GvgEventGuildRankingListView.h"
#include "game/view/guild_title/GuildTitleListParts.h"
#include "standin/guild/GuildBattleDays.h"
#include "standin/guild/Guilds.h"
#include "tests/play/PlayFixture.h"

// The parts that the guilds' screens are made of, each on a page of its own.
namespace Play {
namespace {

// The click handlers send nothing; they write down what arrived, and each click overwrites the one
// before it in told.
struct GuildPartsScreen : BaseGuildController,
                          IGuildJoinRequestEventHandler,
                          IGuildInformationhEventHandler,
                          ILoginBonusEventHandler {
  void OnClickJoinRequestButton(int id, const std::string& name, bool, bool) override { told = "ask " + name; }
  void OnClickJoinRequestCancelButton(int id, const std::string& name) override { told = "withdraw " + name; }
  void OnClickGuildInformationButton(int id) override { told = "guild " + std::to_string(id); }
  void OnChangeAnimation(Ref<Animator>, const std::vector<Ref<Animator>>&) override {}
  void OnHideLoginBonusPopup(Ref<PopupView> popup, Callback<>) override { OnHidePopup(popup); }

  WIRED(GuildInformation, guildInformation);
  WIRED(GuildTitleListParts, guildTitleListParts);
  WIRED(GuildTimeGrid, guildTimeGrid);
  WIRED(GvgEventGuildRankingListView, rankingRow);
  std::string told;

 private:
  void OnStart() override {
    for (Component* const part : std::initializer_list<Component*>{guildInformation.Get(), guildTitleListParts.Get(),
                                                                   guildTimeGrid.Get(), rankingRow.Get()})
      part->GetObject().SetActive(false);
    // Turned off before the parts are placed, as a working layout could move them from the
    // positions given below.
    pageParts->GetComponent<PlainColumn>()->SetEnabled(false);
    for (Component* const part : std::initializer_list<Component*>{guildTimeGrid.Get(), rankingRow.Get()})
      part->GetObject().GetTransform().SetAnchoredPosition({0, 0});
    guildTitleListParts->GetObject().GetTransform().Stretch(16, 16, 180, 156);
    guildInformation->GetObject().GetTransform().Stretch(0, 0, 180, 156);
  }
};
SCENE("GuildPartsScreen", GuildPartsScreen);

struct GuildPartsTest : PlayFixture {
  // The cast to a reference throws std::bad_cast when another controller is current, so
  // Start("GuildPartsScreen") has to come first.
  GuildPartsScreen& Screen() { return dynamic_cast<GuildPartsScreen&>(*BaseController::Instance()); }
  // Of a guild as the server tells it, seen by its member or by a stranger.
  void ShowPage(int guildDataId, ApplyingType asked) {
    auto& page = *Screen().guildInformation;
    page.GetObject().SetActive(true);
    GuildTopModel model{.guildModel = GuildModelRepository::GetOwn(), .ownUserModel = UserModelRepository::GetOwn()};
    // For the visitor's own guild the repository's model is used as it is, and asked has no
    // effect. For another guild the record is copied out of the server's world and asked goes into
    // the new model: ShowPage(3, ApplyingType::Join) shows a stranger whose request is pending.
    if (model.guildModel->GuildDataModel().guildDataId != guildDataId) {
      GuildDataRecord data;
      server.Run([&](World& world) { data = Standin::GuildDataOf(world, Standin::RequireGuild(world, guildDataId)); });
      model.guildModel = GuildModelFactory::Create(data, asked);
    }
    page.Initialize(model);
    page.SetBannerView(GuildGvgBannerParts::BannersOfNow());
    page.SetPickupShipBannerView();
    Pass(1);
  }
};

}  // namespace

TEST_F(GuildPartsTest, APageShowsWhatItsVisitorMayDo) {
  OnServer([](Player& ann) { Standin::Admit(ann.world, *Standin::FindGuild(ann.world, 2), ann.account.userId); });
  Start("GuildPartsScreen");
  ShowPage(2, {});
  Shot("own");
  EXPECT_EQ(ObjectAt("medalBanner/banner")->GetComponent<Image>()->Sprite()->name, "GvgTopMedalBanner002Image");
  See("guildMemberListButton");
  See("tacticsDescriptionButton");
  SeeNo("joinRequestButtonParts");
  SeeNo("guildShipButtons");  // for who builds the ship

  // The same page object is filled again, so Initialize also has to take away what the member saw:
  // tacticsDescriptionButton was visible a moment ago.
  ShowPage(3, {});
  SeeNo("tacticsDescriptionButton");
  SeeNo("guildShipPtObj");
  Tap("joinRequestButtonParts");
  EXPECT_TRUE(Screen().told.starts_with("ask ")) << Screen().told;
  ShowPage(3, ApplyingType::Join);
  Tap("joinRequestCancelButtonParts");
  EXPECT_TRUE(Screen().told.starts_with("withdraw ")) << Screen().told;
}

TEST_F(GuildPartsTest, AnotherDayIsStampedOnceAndTheNextRewardFollows) {
  OnServer([](Player& ann) { Standin::CountBattleDay(ann, ann.world.Now()); });
  SetClock(DateTime(2026, 12, 27, 12, 0));
  OnServer([](Player& ann) {
    // Counted twice on one date: together with the day counted before the clock moved, that makes
    // 2 and not 3.
    Standin::CountBattleDay(ann, ann.world.Now());
    Standin::CountBattleDay(ann, ann.world.Now());
  });
  Start("GuildPartsScreen");
  GvgLoginBonusDataRecord days;
  int64_t next = 0;
  OnServer([&](Player& ann) {
    days = Standin::BattleDaysOf(ann);
    next = Standin::NextBattleDayReward(ann);
  });
  EXPECT_EQ(days.dayCount, 2);
  EXPECT_TRUE(GvgLoginBonusExtension::ShowNewDay(days, next));
  SeePopup("GvgLoginBonusPopup");
  SeeText("gvgCurrentRewardParts/rewardText", "Day 2 reward: <color=#FF4F00FF>Ember Cake x 1</color>");
  Pass(1);
  // Places count from 0, so day 2 is stamped at #1 while #2 is still bare.
  See("gvgRewardListRectTrans#1/stampImageObj");
  SeeNo("gvgRewardListRectTrans#2/stampImageObj");
  Pass(2);
  See("gvgNextRewardPartsView");
  Tap("closeButton");
  SeeNoPopup();
  EXPECT_FALSE(GvgLoginBonusExtension::ShowNewDay(days, next));

  GvgLoginBonusExtension::ShowProgress();
  SeePopup("GvgLoginBonusPopup");
  SeeNo("gvgCurrentRewardParts");
  See("gvgNextRewardParts");
  days.dayCount = 32;  // more than the card has places
  Tap("closeButton");
  EXPECT_TRUE(GvgLoginBonusExtension::ShowNewDay(days, 0));
  SeePopup("GvgLoginBonusPopup");
  Tap("closeButton");
  SeeNoPopup();
  // The count stays at 32, so the year and month alone make this a new day; a comparison of counts
  // would take it for the one already shown.
  days.year++;
  days.month = 1;  // with as many days as the month before
  EXPECT_TRUE(GvgLoginBonusExtension::ShowNewDay(days, 0));
  SeePopup("GvgLoginBonusPopup");
}

TEST_F(GuildPartsTest, TitlesSlotsAndARankedGuildAreShown) {
  Start("GuildPartsScreen");
  auto& screen = Screen();
  screen.guildTimeGrid->GetObject().SetActive(true);
  screen.guildTimeGrid->Initialize(99);  // no such slot
  EXPECT_EQ(screen.guildTimeGrid->GvgTimeType(), 0);
  // The second tap on the same slot leaves it chosen. Slots are found by an index from 0 but their
  // types start at 1, with 0 for none, so #1 gives 2.
  Tap("guildTimeGrid/timeGridLayout#1");
  Tap("guildTimeGrid/timeGridLayout#1");
  EXPECT_EQ(screen.guildTimeGrid->GvgTimeType(), 2);
  Tap("resetTimeOffButton");
  EXPECT_EQ(screen.guildTimeGrid->GvgTimeType(), 0);
  screen.guildTimeGrid->GetObject().SetActive(false);

  screen.guildTitleListParts->GetObject().SetActive(true);
  GuildTitleModels titles;
  for (const int id : {1, 2, 3})
    titles.push_back({.guildTitleMstModel = GuildTitleMstModelRepository::GetByGuildTitleMstId(id), .isSet = id == 2});
  screen.guildTitleListParts->Initialize(titles);
  Pass(0.5);
  // Filled again with the same list, the rows must be replaced and not added to: 3, not 6.
  screen.guildTitleListParts->Initialize(titles);
  EXPECT_EQ(CountRows("guildTitleListParts/viewList"), 3);
  EXPECT_TRUE(IsShown("viewList#2/guildTitleImage"));  // at once
  See("guildTitleResetButton");
  Shot("titles");
  screen.guildTitleListParts->Initialize({});
  See("nothingText");
  screen.guildTitleListParts->GetObject().SetActive(false);

  screen.rankingRow->GetObject().SetActive(true);
  Data::GvgEvent::GvgEventRankingDataListRecord row;
  screen.rankingRow->Initialize(GuildGvgEventRankingGuildModel(row, 1));
  SeeNo("guildDetailButton");  // it has been dissolved
  // The two sides of a limit: place 9 has a number image of its own, at index 8, and place 10 gets
  // the ribbon.
  for (const auto& [place, shown] : {std::pair(9, "rankingTextImageList#8"), std::pair(10, "rankingRibbon002Image")}) {
    // Three thousand million is beyond a 32-bit int (2,147,483,647), so the total has to stay
    // wider than that up to its text. The size tags must be gone from the name when it is shown.
    screen.rankingRow->SetGuildRankingListView(true, place, "<size=90>Larks</size>", 12, 5, "Tilda", 3'000'000'000, 42);
    See(shown);
  }
  SeeText("guildNameValueText", "Larks");
  SeeText("totalPointValueText", "3,000,000,000");
}

}  // namespace Play
