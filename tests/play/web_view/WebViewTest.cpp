/*
 * Opens the game's web pages and follows their links into scenes of the game, out to the browser,
 * or nowhere. The walks wait for words in the page view, then tap links or hand one to the view
 * directly; faults set on the server make a page go missing or never arrive. The plain tests at
 * the end need no running game and check how a link's text becomes a scene with its data, or a
 * list of pairs.
 */
#include <gmock/gmock.h>

#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "game/controller/common/BaseController.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/web_view/PageCommands.h"
#include "game/view/web_view/WebViewParts.h"
#include "standin/guild/Guilds.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/main_menu/MenuFixture.h"

namespace Play {
namespace {

using namespace testing;

struct WebViewWalk : MenuFixture {
  // Finds the view at each try, because neither it nor its words need be there yet. The default
  // place is taken where the call stands, so a failure can point to the test.
  void SeePage(const std::string& words, Place place = Place::current()) {
    WaitUntil(
        "a page with " + words,
        [&] {
          const auto view = SceneObject::FindFirst<PageView>();
          return view && view->Words().find(words) != std::string::npos;
        },
        place);
    Shot("page");
  }
};

TEST_F(WebViewWalk, ALinkInAnAnnouncementOpensTheQuestMenu) {
  OnServer([](Player& ann) { Standin::UserDataOf(ann).name = "Ann"; });
  StartAtMenu("announceButton");
  SeePage("Welcome, Ann.");
  Tap("announcement2");
  SeePage("Eleven cards");
  // No scene opens under this name. The message must leave the page usable, as the links tapped
  // next are on it.
  SceneObject::FindFirst<PageView>()->Follow("app://transition?scene=NextYearsFair");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  for (const char* link : {"listLink", "announcement1", "questLink"}) Tap(link);
  SeeScreen("QuestMenu");
}

TEST_F(WebViewWalk, ProfileCardsShowThePlayerAndTheGuild) {
  OnServer([](Player& ann) { Standin::FoundGuild(ann, "Finches"); });
  Start("GuildTop");
  Tap("guildProfileMakerButton");
  SeePage("Guild: Finches");
  PressBack();
  PressBack();
  Tap("statusParts");
  Tap("profileMakerButton");
  SeePage("Guild: Finches");
}

TEST_F(WebViewWalk, OtherSitesGoToTheBrowserAndAMovieThatNobodyPlaysChangesNothing) {
  std::vector<std::string> opened;
  Device::SetUrlOpener([&](const std::string& url) { opened.push_back(url); });
  StartAtMenu("announceButton");
  for (const char* link :
       {"announcement3", "movieLink", "announceMovieLink", "cacheLink", "outsideLink", "moveLink", "moveParamLink"})
    Tap(link);
  for (const char* link : {"app://moveHttps?web=example.com/fair", "app://moveParamHttps?web=example.com/vote&for=all"})
    SceneObject::FindFirst<PageView>()->Follow(link);
  // The same server under its other host name, which makes it another site to the game.
  const std::string site = Replace(server.Deployment().us.gameServer, "127.0.0.1", "localhost");
  // Seven links are tapped and two followed, yet five addresses are expected: the other four must
  // not reach the browser. In the last one, web gives the address and the remaining parameter
  // becomes its query.
  EXPECT_THAT(opened, ElementsAre(site + "/web/social/maker", site + "/web/social/game?from=the-game",
                                  site + "/web/store?from=the%2Dgame", "https://example.com/fair",
                                  "https://example.com/vote?for=all"));
  PressBack();
  SeeNoPopup();
}

TEST_F(WebViewWalk, TheTermsAreAcceptedOnlyAfterThePageHasSaidSo) {
  Start("Tips");
  Tap("legalDocumentButton");
  SeePage("Fair play");
  Tap("closeButton");
  bool isAccepted = false;
  BaseController::Instance()->OnShowWebView(
      BaseController::webViewPopupName, {.url = "/web/terms",
                                         .yesAction = [&] { isAccepted = true; },
                                         .buttonType = EventHandler::WebView::eWebViewFooterButtonType::yesNoButton});
  SeePage("I have read");
  // Yes stays locked until the agree link on the page is tapped.
  EXPECT_FALSE(CanTap("yesButton"));
  Tap("agreeLink");
  Tap("yesButton");
  SeeNoPopup();
  EXPECT_TRUE(isAccepted);
}

TEST_F(WebViewWalk, TheBackKeyClosesAPageAsItsButtonDoes) {
  Start();
  int closed = 0;
  BaseController::Instance()->OnShowWebView(BaseController::webViewPopupName,
                                            {.url = "/web/announce", .closeAction = [&] { closed++; }});
  Pass(1);
  PressBack();
  SeeNoPopup();
  EXPECT_EQ(closed, 1);
  // A page that never comes keeps the loading circle up, and back has to work there too.
  server.faults.Add({.path = "/web/announce/index", .delivery = Delivery::Never});
  OpenFromMenu("announceButton");
  See("loadingCircleObj");
  PressBack();
  SeeNoPopup();
}

TEST_F(WebViewWalk, APageThatIsMissingOrNeverComesLeadsHome) {
  Start();
  for (const Fault& fault : {Fault{.path = "/web/announce/index", .httpStatus = 404},
                             Fault{.path = "/web/announce/index", .delivery = Delivery::Never}}) {
    server.faults.Add(fault);
    OpenFromMenu("announceButton");
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeScreen("Mypage");
    SeeThatPlayerCanGoOn();
  }
}

TEST_F(WebViewWalk, OnTheTitleAnErrorOnlyClosesThePageAndAnExpectedOneIsNotTold) {
  Return();
  StartAtTitle();
  See("topStartParts");
  // ignErr names the status to pass over, so this 404 is not told; the same page without it is.
  BaseController::Instance()->OnShowWebView(BaseController::webViewPopupName, {.url = "/web/nothing?ignErr=404"});
  Pass(2);
  Tap("closeButton");
  BaseController::Instance()->OnShowWebView(BaseController::webViewPopupName, {.url = "/web/nothing"});
  SeeWords("The connection failed.");
  Tap("okBtn");
  SeeNoPopup();
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

struct WebViewIn : WebViewWalk, WithParamInterface<std::pair<LanguageType, const char*>> {};
// The names follow the order of the values: index 0 is Korean, 1 is Thai.
INSTANTIATE_TEST_SUITE_P(Languages, WebViewIn,
                         Values(std::pair(LanguageType::KR, "참여 방법"), std::pair(LanguageType::TH, "วิธีเข้าร่วม")),
                         [](const auto& info) { return info.index ? "Thai" : "Korean"; });

TEST_P(WebViewIn, APageIsInThePlayersLanguage) {
  Start();
  LocalizationManager::SetLanguage(GetParam().first);
  BaseController::Instance()->OnShowAnnounce(1);
  SeePage(GetParam().second);
  SeeNo("listLink");
}

TEST(PageCommands, ATransitionNeedsAScreenAndWholeNumbers) {
  // questAreaMstId=3 gives the scene with data and leaving it out gives the scene alone, but a
  // lastTime that is no number voids the whole link. ShootingGachaTop differs: a bad id is dropped
  // and the scene opens without data.
  const std::pair<const char*, const char*> cases[] = {
      {"scene=ItemShopMain", "ItemShopMain with data"},
      {"scene=QuestStageMenu&questAreaMstId=3", "QuestStageMenu with data"},
      {"scene=QuestStageMenu", "QuestStageMenu"},
      {"scene=QuestStageMenu&questAreaMstId=3&lastTime=x", ""},
      {"scene=GachaAnimation&gachaSeriesMstId=2", "GachaAnimation with data"},
      {"scene=MissionTop&missionMstId=x", ""},
      {"scene=QuestEventMap2D", ""},
      {"scene=ShootingGachaTop&shootingGachaSeriesId=x", "ShootingGachaTop"},
      {"scene=TestAsset", "None"},
      {"", ""}};
  for (const auto& [query, expected] : cases) {
    const auto link = View::WebView::DestinationOf(Url::Query::Parse(query));
    // An empty text stands for no destination at all, which differs from the scene None.
    EXPECT_EQ(link ? std::string(NameOf(link->scene)) + (link->data ? " with data" : "") : "", expected) << query;
  }
}

TEST(PageCommands, ARawMessageIsReadAsTheSiteExpects) {
  // The later a replaces the first but keeps its place. The signs :// are cut out of a value, bare
  // has no value and is dropped, b ends at its second equals sign, and what follows the second
  // question mark is left out. Escapes stay as they are.
  EXPECT_THAT(View::WebView::ParseRawMessage("app://moveParam?a=1&to=http://x&bare&b=2=3&a=%20?c=4").Pairs(),
              ElementsAre(Pair("a", "%20"), Pair("to", "httpx"), Pair("b", "2")));
}

}  // namespace
}  // namespace Play
