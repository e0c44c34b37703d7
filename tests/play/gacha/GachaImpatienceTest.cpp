/*
 * Plays a hasty player, who taps twice, presses back during a move or hurries through a draw, and
 * checks where he ends up. WhatIsOpen puts what is on the screen into one word, and SeeOpen waits
 * for that word and checks that it stays. The first two tests go through tables of moves that
 * start at the banners and return there, so they can be repeated with other pauses. The last one
 * compares the announcements of several players and what each has paid.
 */
#include <fmt/ranges.h>
#include <gmock/gmock.h>

#include "engine/core/Time.h"
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/view/common/popup/PopupList.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/BannerButton.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;

const std::string swipe = "boardSwipeSurfaceManager";  // to the next card

// Who taps twice, or turns back on the way, still gets one page or popup and can go on from there.
struct GachaImpatience : PlayFixture {
  // The first press closes the announcement, the second leaves the page for the banners, where the
  // tables of moves begin.
  void Open() {
    Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = 1});
    SeePopup("GachaWebViewPopupParts");  // it announces itself once
    PressBack();
    PressBack();
    SeeOpen("banners");
  }
  // A number is a banner's.
  static std::string Button(const std::string& name) {
    // So "45" becomes the path of that banner's button, while "closeButton" stays as it is.
    return std::isdigit(name[0]) ? BannerButton(std::stoi(name)) : name;
  }
  // The top popup, the screen, or which of the gacha's pages; all of them, if it shows several.
  static std::string WhatIsOpen() {
    // Asks from top to bottom: a popup hides the screen's name, and the name of another screen
    // hides the pages. Two things open at once give a word that no test expects, such as
    // "bannerspage" or a popup's name with " on another", and so a page or popup opened twice is
    // noticed.
    if (const auto popup = BaseController::Instance()->GetCurrentPopupView()) {
      const int count = popup->GetComponentInParent<View::Common::PopupList>()->ActivePopupCount();
      return CurrentPopup() + (count > 1 ? " on another" : "");
    }
    if (CurrentScreen() != "GachaAnimation") return CurrentScreen();
    std::string pages;
    if (IsShown("gachaTopBannerScrollView/scrollRect")) pages += "banners";
    if (IsShown("gachaStepupBannerScrollView/scrollRect")) pages += "list";
    if (IsShown("gachaMainPageView")) pages += "page";
    return pages;
  }
  // The second look, a second later, is the real test: what a superfluous tap opens may come only
  // after the right page has already been seen.
  void SeeOpen(const std::string& what) {
    WaitUntil("there is " + what, [&] { return WhatIsOpen() == what; });
    Pass(1);
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(WhatIsOpen(), what);
  }
  // The second tap comes to the same place, whatever is there by then.
  void TapTwice(const std::string& path, double pause) {
    // The place is worked out once, before the first tap. Looking for the button again would miss
    // the point, since by the second tap it may be gone or covered.
    WaitUntil(path + " can be tapped", [&] { return CanTap(path); });
    std::string obstacle;
    const Vector2 at = Sight::Reach(path, obstacle).value();
    // The events go straight to the input, without the waiting of a usual tap. Their y is counted
    // from the other edge: on a screen 1000 high, 300 becomes 700.
    for (int taps = 0; taps < 2; taps++) {
      for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
        Input::Handle(PointerEvent{phase, 0, at.x, Screen::Size().y - at.y});
      Pass(pause);
    }
  }
};

// Each step starts where the one before has ended, so a step can't be moved or left out by itself.
// The last one ends at the banners, where the next round with a longer pause begins. A swipe turns
// to another card, which is why the same detailButton opens three different popups in a row.
TEST_F(GachaImpatience, ADoubleTapOpensOrClosesOnce) {
  const struct {
    std::string button, opens;
  } steps[] = {{"1", "page"},
               {"gachaDetailParts", "GachaWebViewPopupParts"},
               {"closeButton", "page"},
               {"gachaRateButton", "GachaRateDetailPopup"},
               {"closeButton", "page"},
               {"gachaPickupView/detailButton", "CardDetailPopup"},
               {"okBtn", "page"},
               {swipe, "page"},
               {"gachaPickupView/detailButton", "GachaArtDetailPopup"},
               {"okBtn", "page"},
               {swipe, "page"},
               {"gachaPickupView/detailButton", "GachaCardDetailPopup"},
               {"okBtn", "page"},
               {"gachaOneTimeButtonView/button", "GachaRefusePopup"},
               {"cancelBtn", "page"},
               {"gachaBonusDetailButton", "GachaBonusDetail"},
               {"backButton", "page"},
               {"shopButton", "GachaRefusePopup"},
               {"cancelBtn", "page"},
               {"shopButton", "GachaRefusePopup"},
               {"okButton", "ItemShopCrystal"},
               {"backButton", "page"},
               {"medalButton", "MedalTradeTop"},
               {"backButton", "page"},
               {"returnButton", "banners"},
               {"3", "page"},
               {"gachaStepupPickupView/detailButton", "CardDetailPopup"},
               {"okBtn", "page"},
               {"gachaBonusDetailButton", "GachaBonusDetail"},
               {"backButton", "page"},
               {"returnButton", "banners"},
               {"45", "list"},
               {"43", "page"},
               {"gachaRecycleButtonView/cardSelectButtons#0/cardSelectButton", "RecycleGachaMaterialSelection"},
               {"backButton", "page"},
               {"stepupReturnButton", "list"},
               {"stepupReturnButton", "banners"},
               {"46", "page"},
               {"limitBreakButtonView/cardSelectButtons#0/cardSelectButton", "LimitBreakGachaMaterialSelection"},
               {"backButton", "page"},
               {"returnButton", "banners"},
               {"49", "page"},
               {"christmasButton", "GachaWebViewPopupParts"},
               {"closeButton", "page"},
               {"returnButton", "banners"},
               {"legalParts", "GachaWebViewPopupParts"},
               {"closeButton", "banners"}};
  Open();
  for (const double pause : {0.0, frameLength, 0.15})
    for (const auto& [button, opens] : steps) {
      SCOPED_TRACE(fmt::format("{}, {:.2f} s apart", button, pause));
      // A swipe is made just once; it only prepares the next step.
      if (button == swipe)
        Drag(button, {-200, 0}, true);
      else
        TapTwice(Button(button), pause);
      SeeOpen(opens);
    }
}

// The move goes on to its end. A page that turns can be left at once.
TEST_F(GachaImpatience, TheBackKeyInTheMiddleOfAMoveLeavesOnePage) {
  // Not a button but a mark in the table: at this step the test waits until the page has turned
  // without a tap.
  const std::string turn = "by itself";
  const struct {
    std::vector<std::string> way;
    const char* end;
  } moves[] = {{{"4"}, "page"},
               {{"4", "returnButton"}, "banners"},
               {{"3"}, "page"},
               {{"3", "stepupToggleView#1"}, "banners"},
               {{"1", turn}, "banners"},
               {{"3", "returnButton"}, "banners"},
               {{"3", "gachaBonusDetailButton"}, "GachaBonusDetail"},
               {{"3", "gachaBonusDetailButton", "backButton"}, "page"},
               {{"45"}, "list"},
               {{"45", "stepupReturnButton"}, "banners"},
               {{"45", "43"}, "page"},
               {{"45", "43", "stepupReturnButton"}, "list"}};
  Open();
  for (const auto& [way, end] : moves)
    for (const double passed : {0.0, 0.1, 0.2}) {
      SCOPED_TRACE(fmt::format("{}, after {} s", fmt::join(way, ", "), passed));
      // Only the last button is the move in question, and the back key follows it after the given
      // time. The buttons before it just lead there.
      for (const auto& button : way) {
        if (button == turn)
          WaitUntil("the page turns", [] { return IsShown("gachaPickupNightmareView"); });
        else if (&button == &way.back())
          TapAndGoOn(Button(button));
        else
          Tap(Button(button));
      }
      Pass(passed);
      PressBack();
      SeeOpen(end);
      // The next move starts at the banners. Some ends lie deeper than others: from the page of
      // banner 43 it goes over the list, which takes two presses.
      for (int presses = 0; presses < 3 && WhatIsOpen() != "banners"; presses++) PressBack();
      SeeOpen("banners");
    }
}

// Eleven books, of which some are announced. Whoever taps twice and presses back all the time still reads each
// announcement, sees the whole list, and has paid once.
TEST_F(GachaImpatience, ADrawIsShownToItsEnd) {
  // A pause of -1 stands for a player who taps once. He comes first, because what he gets to read
  // is the measure for the others.
  const struct {
    double pause;
    bool pressesBack;
  } players[] = {{-1, false}, {0, false}, {frameLength, true}, {0.15, true}};
  const char* announcements[] = {"gachaResultJobReleaseView", "gachaResultSRareCardGetView",
                                 "gachaResultSSRareCardGetView"};
  const std::string end = "gachaAllBooksResultView/okButton";
  const std::vector<std::string> buttons{
      "GachaConfirmOKPopup/okButton",          "conversationSkipSurface",
      "gachaResultJobReleaseView/okButton",    "gachaResultSRareCardGetView/okButton",
      "gachaResultSSRareCardGetView/okButton", "openAllView"};
  const auto count = [&] {
    std::pair<int, size_t> crystalsAndCards;
    OnServer([&](Player& ann) { crystalsAndCards = {Standin::GemsOf(ann).Total(), Standin::CardsOf(ann).size()}; });
    return crystalsAndCards;
  };
  // Four players draw for 500 each, so 5000 crystals are enough for all of them.
  OnServer([](Player& ann) {
    Standin::ChangeGems(ann, 5'000, "a present");
    ann.All<Standin::GachaCount>() = {{.gachaMstId = 2, .total = 5}};  // the next four bring no bonus to choose
  });
  Open();
  Tap(BannerButton(1));
  std::string read;
  for (const auto& [pause, pressesBack] : players) {
    SCOPED_TRACE(fmt::format("{:.2f} s apart{}", pause, pressesBack ? ", and back" : ""));
    // Every player gets the same eleven cards, and the job is taken away again before each draw.
    // Otherwise it would be released only for the first, and the announcements couldn't be
    // compared.
    OnServer([](Player& ann) {
      std::erase_if(ann.All<Data::Character::CharacterDataRecord>(),
                    [](auto& each) { return each.characterMstId == 5; });
      ann.One<Standin::StackedDraw>() = {.cardMstIds = {305, 111, 108, 105, 105, 105, 105, 105, 105, 105, 106},
                                         .chanceUpPlace = 3};
    });
    // Counted anew for each player, since all of them draw from the same account.
    const auto [crystals, cards] = count();
    const auto tap = [&](const std::string& path) {
      if (pause < 0)
        TapAndGoOn(path);
      else
        TapTwice(path, pause);
    };
    tap("gachaTenTimesButtonView/button");
    SeePopup("GachaConfirmOKPopup");
    std::string announced, last;
    bool hasOpened = false;
    // One step of the draw, repeated until the last button can be tapped. An announcement is noted
    // when it differs from what the round before has seen, so one that stays for five rounds is
    // noted once.
    const auto goOn = [&] {
      Pass(0.1);
      // Not while a popup is open: back would be meant for the question there, and the draw might
      // never begin.
      if (pressesBack && CurrentPopup().empty()) PressBack();
      if (CanTap("ropeSwipeSurfaceManager")) Drag("ropeSwipeSurfaceManager", {0, -300}, true);
      std::string now;
      for (const char* each : announcements)
        if (IsShown(each)) now = each;
      if (now != last && !now.empty()) announced += now + " ";
      last = now;
      // The first book by hand, the others by themselves.
      if (!hasOpened && CanTap("openAllView")) {
        // Set before the tap, so the first book is opened by hand only once. The round ends here,
        // as openAllView can be tapped too and would otherwise be taken at once.
        hasOpened = true;
        tap("gch_book_A/detailButton");
        return false;
      }
      const auto next = std::ranges::find_if(buttons, [](const auto& button) { return CanTap(button); });
      if (next != buttons.end()) tap(*next);
      return CanTap(end);
    };
    // A draw that gets stuck ends the test after 200 seconds, with a description of the screen.
    for (const double start = Time::UnscaledNow(); !goOn();)
      ASSERT_LT(Time::UnscaledNow(), start + 200) << Sight::Describe();
    // Back on the finished list must not take it away: its okButton still has to be there for the
    // tap that follows.
    if (pressesBack) PressBack();
    tap(end);
    SeeOpen("page");
    // The first player's announcements are kept and compared with those of each later one. The
    // price of 500 and the eleven cards must be booked exactly once, even where the confirmation
    // was tapped twice.
    if (read.empty()) read = announced;
    EXPECT_EQ(announced, read);
    EXPECT_EQ(count(), std::pair(crystals - 500, cards + 11));
  }
}

}  // namespace
}  // namespace Play
