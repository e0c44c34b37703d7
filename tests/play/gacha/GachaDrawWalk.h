/*
 * A play fixture that leads from a draw button of the gacha to the results and back to the page.
 * Draw, ConfirmDraw and PullRope form a chain, each calling the next; DrawThrough adds SkipTo and
 * SeePage to it, for when only the finished draw matters. Stack prepares cards and gems on the
 * server and has to run before the draw it is meant for. Open starts the game on a page, while
 * MoveTo goes there from a screen that is already open.
 */
#pragma once
#include "engine/device/DataFolders.h"
#include "framework/iron_source/KorvoIronSource.h"
#include "game/controller/gacha/GachaAnimationController.h"
#include "standin/gacha/Gachas.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/gacha/BannerButton.h"

namespace Play {

using Controller::Gacha::GachaAnimationController;
using Standin::StackedDraw;

constexpr int watch = 105, longestNight = 305, staff = 108, missingPiece = 114;

// From a draw button to the cards, and back to the page.
struct GachaDrawWalk : PlayFixture {
  // The cast is to a reference, so it throws std::bad_cast when another kind of screen is open,
  // instead of giving null.
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  void Open(int gachaSeriesMstId) {
    Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = gachaSeriesMstId});
    if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
    SeeThatPlayerCanGoOn();
  }
  // From another screen, or another of its pages.
  void MoveTo(const GachaAnimationController::InitialData& page) {
    // The old screen may be a GachaAnimation too, so its name can't tell when the new one is
    // there. The handle can: it turns false once the old screen is gone.
    const auto before = BaseController::Instance();
    before->OnTransitionSceneStart("GachaAnimation", page);
    WaitUntil("it opens", [&] { return !before; });
    SeeThatPlayerCanGoOn();
    if (CurrentPopup() == "GachaWebViewPopupParts") PressBack();
    SeeThatPlayerCanGoOn();
  }
  void Stack(StackedDraw draw) {
    OnServer([&](Player& ann) {
      ann.One<StackedDraw>() = draw;
      Standin::ChangeGems(ann, 1'000, "a present");
    });
  }
  // Shows a moment of the presentation, which doesn't wait for anybody.
  void Watch(const std::string& name, double seconds) {
    Pass(seconds);
    Shot(name);
  }
  void Draw(const std::string& button) {
    Tap(button + "/button");
    ConfirmDraw();
  }
  void ConfirmDraw() {
    SeePopup("GachaConfirmOKPopup");
    Tap("okButton");
    PullRope();
  }
  // The part of a banner with that name.
  static std::string OnBanner(int bannerMstId, const std::string& part) {
    // Keeps the path up to its last slash and puts the part behind it: "a/b/button" with "label"
    // gives "a/b/label". Without a slash, rfind gives npos, which plus one is 0, and only the part
    // remains.
    const std::string button = BannerButton(bannerMstId);
    return button.substr(0, button.rfind('/') + 1) + part;
  }
  void PullRope() {
    See("ropeSwipeSurfaceManager");
    Watch("rope", 1);
    Drag("ropeSwipeSurfaceManager", {0, -300}, true);
  }
  // Reads announcements until something else is there.
  void ConfirmUntil(const std::string& path) {
    // At most 30 rounds of half a second. If the path hasn't come by then, the See below reports
    // it.
    for (int taps = 0; taps < 30 && !IsShown(path); taps++) {
      for (const char* each :
           {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView", "gachaResultJobReleaseView"})
        if (CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  // The whole of a draw, as fast as it can be.
  void DrawThrough(const std::string& button) {
    Draw(button);
    SkipTo("footerButtonViewList#4");
    SeePage();
  }
  void SkipTo(const std::string& path) {
    WaitUntil("the results", [this] {
      if (CanTap("conversationSkipSurface")) Tap("conversationSkipSurface");
      return IsShown("openAllView") || IsShown("gachaOneBookResultView") || IsShown("gachaResultSRareCardGetView") ||
             IsShown("gachaResultSSRareCardGetView") || IsShown("gachaResultJobReleaseView");
    });
    if (CanTap("openAllView")) Tap("openAllView");
    // The path is looked for again before each tap, not just once a round. Otherwise a result view
    // that is itself the goal, such as gachaAllBooksResultView, could be closed by its own
    // okButton as soon as it appeared.
    for (int taps = 0; taps < 120 && !IsShown(path); taps++) {
      for (const char* each : {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView",
                               "gachaResultJobReleaseView", "gachaAllBooksResultView", "gachaOneBookResultView"})
        if (!IsShown(path) && CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  // For another draw at the Cat Door. The network that is to thank for it can't be reached, or can't answer.
  void WatchVideoWithoutThanks(Fault fault = {.delivery = Delivery::CutInTheMiddle}) {
    constexpr int catDoor = 5;
    patience = 20;
    OnServer([](Player& ann) { Standin::CountDraw(ann, GachaContext::freeBaseGachaMstId); });
    // The fault is in place before the page opens, and it never runs out, so a report that is sent
    // again fails as well.
    fault.path = "*/ads/watched";
    fault.times = Fault::Always;
    server.faults.Add(fault);
    Open(catDoor);
    WaitUntil("a video is ready", [] { return Korvo::KorvoIronSource::Instance().IsRewardedVideoAvailable(); });
    Tap("gachaLoopButtonView/button");
    TapAndGoOn("showButton");
    WaitUntil("the film is over", [] { return std::filesystem::exists(DataFolders::WatchedVideoFile()); });
    Tap("RewardedVideo/closeButton");
    Tap("returnButton");
  }
  void SeePage() {
    SeeThatPlayerCanGoOn();
    See("gachaMainPageView");
    EXPECT_TRUE(IsShown("footerButtonViewList#4"));
  }
};

}  // namespace Play
