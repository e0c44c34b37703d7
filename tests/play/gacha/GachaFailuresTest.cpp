/*
 * Plays short roads through the gacha while its calls fail, and compares what the player has
 * afterwards with an undisturbed play. FailOnceEach plays a road once to learn its calls and its
 * usual result, then plays it again for each chosen call and each kind of failure. Each Play
 * starts from the state that BeginAnew restores, so the results can be compared. Walk does the
 * tapping and looks only at what is on the screen, as a player would. Open has to come first,
 * since it records the cards that BeginAnew gives back.
 */
#include <fmt/format.h>

#include <array>

#include "common/data/Rdb.h"
#include "engine/core/Time.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/data/ad/UserAdDataRecord.h"
#include "game/data/gacha/LimitBreakGachaSelectedCardValue.h"
#include "game/data/storage/CardStorageDataRecord.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/Reports.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Page = GachaAnimationController::InitialData;
using Taps = std::vector<std::string>;

constexpr int fiddle = 102, hammerWithJob = 111, job = 5, catDoor = GachaContext::freeBaseGachaMstId;

// Each call of the gacha fails in each way: the server refuses it, the connection is cut, the answer is lost. Whoever
// goes on tapping gets what he came for, and in the end has paid and got the same as without the fault.
struct GachaFailures : PlayFixture {
  // The taps are an order of preference, not a script: in each round Walk takes the first that can
  // be made. That is how one list serves both the undisturbed play and those where popups or
  // repeated steps come in between.
  struct Road {
    const char* name;
    Page page;
    Taps taps;          // to its end; of those that can be made, the first
    std::string end;    // what the player wants to see, before he goes back to the page
    Taps outside = {};  // calls to other services on this road, which the server doesn't log
  };

  int weapon = 0;
  std::vector<Data::Card::CardDataRecord> cards;  // that he has had from the beginning
  std::map<std::string, int> tried;               // how often each path has failed already

  void Open() {
    // Roads are played many times over, so frames are long and the gems plenty. The daily cap on
    // videos is raised too, because BeginAnew doesn't move on to another day.
    frameLength = 0.2;
    OnServer([this](Player& ann) {
      cards = Standin::CardsOf(ann);
      Standin::ChangeGems(ann, 100'000, "a present");
      ann.world.config.One<Standin::AdNetworkRules>().dailyCap = 500;
    });
    Start("DeckTop");
  }

  // The same day again, for a client that knows nothing of what the player has.
  void BeginAnew() {
    OnServer([this](Player& ann) {
      // The cards are put back before the weapon is given, as the assignment would take it away
      // again. The weapon gets its id here, and Enter has to use the one from this play.
      Standin::CardsOf(ann) = cards;
      weapon = Standin::GiveCard(ann, fiddle).cardDataId;
      std::erase_if(ann.All<Data::Character::CharacterDataRecord>(),
                    [](const auto& each) { return each.characterMstId == job; });
      ann.All<Standin::GachaCount>().clear();
      ann.All<Data::Ad::UserAdDataRecord>().clear();
      // Stands after the clears, so that they can't wipe what it records.
      Standin::CountDraw(ann, catDoor);
      ann.One<Standin::StackedDraw>() = {.cardMstIds = {hammerWithJob}};
    });
    using Chosen = Data::Gacha::LimitBreakGachaSelectedCardValue;
    // This choice is kept on the client, so the server's reset doesn't touch it. It is filled in
    // here because the road of three pickups has no tap for choosing.
    Chosen chosen = Chosen::GetValue();
    Chosen::AddOrUpdateValue(chosen, 10, {fiddle, 108, 114});
    // What the last play has left in the client's tables would no longer agree with the server,
    // which has just been set back.
    Rdb& tables = Rdb::Instance();
    tables.DeleteAll<Data::Card::CardDataRecord>();
    tables.DeleteAll<Data::Storage::CardStorageDataRecord>();
    tables.DeleteAll<Data::Character::CharacterDataRecord>();
    tables.DeleteAll<Data::Item::ItemDataRecord>();
    WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
  }
  // Plays the road. The result is what it has changed: crystals, cards, and the number of draws.
  std::array<int, 3> Play(const Road& road) {
    // The order matters: holdings are counted after the reset, and the log is cleared last, so
    // that it contains only the requests of the road. Holdings of {1000, 20, 1} before and {500,
    // 31, 2} after give {-500, 11, 1}.
    BeginAnew();
    const std::array<int, 3> before = Holdings();
    server.requests.Clear();
    Walk(road);
    std::array<int, 3> change = Holdings();
    for (size_t i = 0; i < change.size(); i++) change[i] -= before[i];
    return change;
  }
  std::array<int, 3> Holdings() {
    std::array<int, 3> all{};
    OnServer([&](Player& ann) {
      // Only two of the three values are given here. The third becomes 0, and the loop adds up the
      // draws of all gachas in it.
      all = {Standin::GemsOf(ann).Total(), static_cast<int>(Standin::CardsOf(ann).size())};
      for (const auto& count : ann.All<Standin::GachaCount>()) all[2] += count.total;
    });
    return all;
  }

  // Walk calls this again when the player was sent away, so it must work from any screen. A page
  // with a banner also needs the weapon to recycle, built from the id that BeginAnew has stored.
  void Enter(const Road& road) {
    Page page = road.page;
    if (page.bannerMstId)
      page.recycleCardDataModel =
          CardDataModel(Data::Card::CardDataRecord{.cardDataId = weapon, .cardMstId = fiddle, .limitBreakCount = 4});
    BaseController::Instance()->OnTransitionSceneStart("GachaAnimation", page);
    Pass(0.5);
  }
  // Makes one tap at most, and tells whether it did. The rope needs a drag upwards instead of a
  // tap.
  bool TapFirstOf(const Taps& taps) {
    for (const auto& path : taps) {
      if (!CanTap(path)) continue;
      if (path == "ropeSwipeSurfaceManager")
        Drag(path, {0, -300});
      else
        TapAndGoOn(path);
      return true;
    }
    return false;
  }
  // The page counts as reached only when nothing lies over it: no popup, no mask, and its footer
  // is there.
  static bool IsOnPage() {
    return CurrentScreen() == "GachaAnimation" && CurrentPopup().empty() && IsShown("gachaMainPageView") &&
           IsShown("footerButtonViewList#4") && !Sight::IsMasked();
  }
  // Looks at the screen every 0.2 seconds and makes the next tap. The page is shown at the start
  // as well, so reaching it ends the walk only after the road's end has been seen. From then on
  // hasCome stays true, and the buttons that lead back replace those of the road.
  void Walk(const Road& road) {
    static const Taps back{"okBtn",
                           "gachaOneBookResultView/okButton",
                           "gachaAllBooksResultView/okButton",
                           "gachaRecycleAllBooksResultView/okButton",
                           "closeButton",
                           "backButton"};
    // A limit for the whole road, including all detours after a failure. The assertion leaves only
    // Walk; Play still counts what has changed.
    const double end = Time::UnscaledNow() + 400;
    Enter(road);
    for (bool hasCome = false; !hasCome || !IsOnPage(); Pass(0.2)) {
      ASSERT_LT(Time::UnscaledNow(), end) << "the player gets no further\n" << Sight::Describe();
      hasCome |= CurrentPopup() == road.end || CurrentScreen() == road.end || IsShown(road.end);
      // After a tap, or under a mask, this round is over: the screen may be about to change, and
      // the detours below would judge it too early.
      if (TapFirstOf(hasCome ? back : road.taps) || Sight::IsMasked()) continue;
      // The remaining cases are those a failure can lead to: back at the title, where the game has
      // to be started again, or in front of a video that couldn't be shown.
      if (CurrentScreen() == "Login") TapFirstOf({"topStartParts"});
      if (IsShown("RewardedVideo/failureText")) TapAndGoOn("RewardedVideo/closeButton");
      // He was sent away, to home or to the first banners.
      if (CurrentScreen() == "Mypage" || IsShown("gachaTopBannerScrollView/scrollRect")) Enter(road);
    }
  }

  // Picks the calls that haven't failed yet on an earlier road. If a path was asked for twice and
  // tried is 0, both requests are chosen, with after 0 and 1, and tried becomes 2. A later road
  // with three such requests passes over the first two and takes only the third.
  void FailOnceEach(const Road& road) {
    SCOPED_TRACE(road.name);
    const auto usual = Play(road);
    std::map<std::string, int> made;
    std::vector<Fault> calls;
    for (const auto& request : server.requests.All()) {
      if (!request.path.starts_with("/api/") && !request.path.starts_with("/partner/")) continue;
      const int before = made[request.path]++;
      if (before < tried[request.path]) continue;
      // Its answer is kept for a second: whether it is asked for once more depends on the course.
      if (before > 0 && request.path == "/api/gvg_out_battle/get_gvg_view_params") continue;
      calls.push_back({.path = request.path, .after = before});
      tried[request.path]++;
    }
    // These aren't in the server's log, so they can't be picked from it and are simply listed.
    // Their after stays at its default.
    for (const auto& path : road.outside) calls.push_back({.path = path});
    for (const Fault& call : calls) {
      // Three copies of one call, which differ only in how it fails. A refusal by the game's own
      // interface is an error code; elsewhere it is the HTTP status 500.
      Fault refused = call, cut = call, lost = call;
      if (call.path.starts_with("/api/"))
        refused.errorCode = 10'001;
      else
        refused.httpStatus = 500;
      cut.delivery = Delivery::CutInTheMiddle;
      lost.delivery = Delivery::Never;
      for (const auto& [kind, fault] : {std::pair("a server's error", refused), {"cut", cut}, {"lost", lost}}) {
        SCOPED_TRACE(fmt::format("{} {}: {}", call.path, call.after + 1, kind));
        server.faults.Add(fault);
        EXPECT_EQ(Play(road), usual);
        // Makes sure that the play got as far as the fault: for after = 1 there must be at least
        // two requests in the log. Paths with a leading star belong to other services and aren't
        // logged here.
        if (call.path[0] == '/') EXPECT_GT(std::ssize(server.requests.All(call.path)), call.after) << "it never failed";
        server.faults.Clear();
      }
    }
  }
};

// From the button through the question and all books.
Taps Draw(const char* button, const char* question = "AdMovieShowConfirmPopupForGacha/showButton") {
  // The order is that of TapFirstOf. The draw button stands last and the question right before it,
  // so whatever has opened on the way is dealt with before another draw is begun.
  return {"okBtn",
          "GachaWebViewPopupParts/closeButton",
          "ropeSwipeSurfaceManager",
          "conversationSkipSurface",
          "gachaResultJobReleaseView/okButton",
          "gachaResultSRareCardGetView/okButton",
          "gachaResultSSRareCardGetView/okButton",
          "openAllView",
          "recycleOpenAllView",
          "GachaConfirmOKPopup/okButton",
          question,
          button};
}

// Each road ends with a draw, so the comparison covers payment, cards and counts. Setting tried to
// 1 passes over the first request of the calls that open a page; a second one, such as of
// get_gacha_top, would still be made to fail. This has to happen before the first FailOnceEach,
// which reads tried.
TEST_F(GachaFailures, OfADrawCostNothing) {
  const Road roads[] = {
      {"one book", {.gachaSeriesMstId = 1}, Draw("gachaOneTimeButtonView/button"), "gachaOneBookResultView"},
      {"three pickups",
       {.gachaSeriesMstId = 10},
       Draw("limitBreakButtonView/button", "LimitBreakGachaConfirmOKPopup/okButton"),
       "gachaAllBooksResultView"},
      {"recycling",
       {.gachaSeriesMstId = 8, .bannerMstId = 43, .reservedBannerMstId = 45},
       Draw("gachaRecycleButtonView/button", "RecycleGachaConfirmOKPopup/okButton"),
       "gachaRecycleAllBooksResultView"},
      {"a film",
       {.gachaSeriesMstId = 5, .transitionFromAdMovie = true},
       Draw("gachaLoopButtonView/button"),
       "gachaOneBookResultView"},
      {"a video",
       {.gachaSeriesMstId = 5},
       Draw("gachaLoopButtonView/button"),
       "gachaOneBookResultView",
       {"*/ads/offer", "*/RewardedVideo.zid", "*/ads/watched"}},
  };
  // The other pages try what opens one.
  for (const char* call : {"character/get_character_data_list", "gacha/get_gacha_top", "item/get_item_data_list",
                           "gvg_out_battle/get_gvg_view_params", "card_info/get_card_data_by_user_id",
                           "card_storage/get_card_storage_data_list"})
    tried["/api/" + std::string(call)] = 1;
  Open();
  for (const Road& road : roads) FailOnceEach(road);
}

// These roads end at a popup or a list to choose from, without a draw. They share tried, so after
// the first road has failed the common calls of opening a page, the later ones add only what they
// ask for beyond that.
TEST_F(GachaFailures, OfItsOtherPagesAreOverWithTheNextTap) {
  const Page recycling{.gachaSeriesMstId = 8, .bannerMstId = 43, .reservedBannerMstId = 45};
  // The roads to the rates differ only in their page, so taps and end are written once.
  const auto rates = [](const char* name, const Page& page) {
    return Road{name, page, {"okBtn", "GachaWebViewPopupParts/closeButton", "gachaRateButton"}, "GachaRateDetailPopup"};
  };
  const Road roads[] = {rates("rates", {.gachaSeriesMstId = 1}),
                        rates("those of three pickups", {.gachaSeriesMstId = 10}),
                        rates("those of a collection", {.gachaSeriesMstId = 11}),
                        rates("those of a paid one", {.gachaSeriesMstId = 12}),
                        rates("those of recycling", recycling),
                        {"bonuses",
                         {.gachaSeriesMstId = 1},
                         {"okBtn", "GachaWebViewPopupParts/closeButton", "gachaBonusDetailButton"},
                         "GachaBonusDetail"},
                        {"a choice of pickups",
                         {.gachaSeriesMstId = 10},
                         {"okBtn", "limitBreakButtonView/cardSelectButtons#0/cardSelectButton"},
                         "cardPartsTileList#0"},
                        {"a choice of weapons",
                         recycling,
                         {"okBtn", "gachaRecycleButtonView/cardSelectButtons#0/cardSelectButton"},
                         "cardPartsTileList#0"}};
  Open();
  for (const Road& road : roads) FailOnceEach(road);
}

}  // namespace
}  // namespace Play
