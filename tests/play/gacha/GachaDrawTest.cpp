#include "game/controller/gacha/GachaAnimationController.h"
#include "standin/Gachas.h"
#include "standin/PlayerRecords.h"
#include "standin/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Data::Character::CharacterDataRecord;
using Standin::StackedDraw;

constexpr int watch = 105, hammerWithJob = 111, longestNight = 305, staff = 108, job = 5;

// From a draw button to the cards, and back to the page.
struct GachaDrawWalk : PlayFixture {
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  void Open(int gachaSeriesMstId) {
    Start("GachaAnimation", GachaAnimationController::InitialData{.gachaSeriesMstId = gachaSeriesMstId});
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
    SeePopup("GachaConfirmOKPopup");
    Tap("okButton");
    See("ropeSwipeSurfaceManager");
    Watch("rope", 1);
    Drag("ropeSwipeSurfaceManager", {0, -300}, true);
  }
  // Reads announcements until something else is there.
  void ConfirmUntil(const std::string& path) {
    for (int taps = 0; taps < 30 && !IsShown(path); taps++) {
      for (const char* each : {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView", "gachaResultJobReleaseView"})
        if (CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  void SeePage() {
    SeeThatPlayerCanGoOn();
    See("gachaMainPageView");
    EXPECT_TRUE(IsShown("footerButtonViewList#4"));
  }
};

TEST_F(GachaDrawWalk, ElevenBooksOneByOneAndThenAllAtOnce) {
  Stack({.cardMstIds = {watch, hammerWithJob, longestNight, staff}, .chanceUpPlace = 4});
  size_t before = 0;
  OnServer([&](Player& ann) {
    std::erase_if(ann.All<CharacterDataRecord>(), [](const auto& each) { return each.characterMstId == job; });
    before = Standin::CardsOf(ann).size();
  });
  Open(1);
  Draw("gachaTenTimesButtonView");
  for (int i = 1; i <= 4; i++) Watch("curtain " + std::to_string(i), 0.35);
  Tap("conversationSkipSurface");
  for (int i = 1; i <= 9; i++) Watch("books " + std::to_string(i), 0.4);
  See("openAllView");
  Tap("gch_book_A/detailButton");
  See("gch_book_A/attributeImage");
  Shot("a plain card");
  Tap("gch_book_B/detailButton");
  See("gachaResultJobReleaseView");
  Watch("a job", 1.5);
  ConfirmUntil("openAllView");
  Tap("openAllView");
  ConfirmUntil("gachaAllBooksResultView/okButton");
  Shot("all books");
  Tap("gch_book_A/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  PressBack();
  SeeNoPopup();
  Tap("gachaAllBooksResultView/okButton");
  SeePage();
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before + 11); });
}

TEST_F(GachaDrawWalk, ASingleBookThatIsRare) {
  Stack({.cardMstIds = {longestNight}});
  Open(1);
  Draw("gachaOneTimeButtonView");
  for (int i = 1; i <= 8; i++) Watch("one " + std::to_string(i), 0.4);
  if (CanTap("conversationSkipSurface")) Tap("conversationSkipSurface");
  See("gachaResultSSRareCardGetView");
  Watch("rare", 1.5);
  ConfirmUntil("gachaOneBookResultView/okButton");
  Shot("its card");
  Tap("gch_book_K/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  PressBack();
  Tap("gachaOneBookResultView/okButton");
  SeePage();
}

}  // namespace
}  // namespace Play
