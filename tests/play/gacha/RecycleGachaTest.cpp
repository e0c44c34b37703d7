/*
 * Plays the machine that takes one weapon and gives several cards as books. SetUp hands out two
 * weapons and notes the number of cards, from which the tests work out what a draw has taken and
 * given. A full draw runs through Open, Choose, the button with its question, PullUntil and
 * OpenAll, in this order, as each helper expects the screen that the one before it leaves. The
 * other tests break off on the way: by a lock, a lost answer, the end of the gacha or a refusal.
 */
#include "game/controller/gacha/GachaAnimationController.h"
#include "game/model/item/ItemDataModel.h"
#include "standin/gacha/Gachas.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Controller::Gacha::GachaAnimationController;
using Standin::StackedDraw;

constexpr int fiddle = 102, watch = 105, crossbow = 106, longestNight = 305, staff = 108, hammerWithJob = 111, job = 5;
constexpr int fiveForOne = 8, twentyTwoForOne = 9, fiveBanner = 43, twentyTwoBanner = 44, secondChances = 45;
constexpr int silverMedal = 4;

// A weapon goes into the machine, and books come out.
struct RecycleGacha : PlayFixture {
  // These are the ids of the player's own copies, not master ids, and are known after SetUp.
  // Choose needs one of them.
  int weapon = 0, lesserWeapon = 0;
  size_t before = 0;

  // The cast throws when another screen is current, so this may be called on the gacha page alone.
  static GachaAnimationController& Screen() {
    return dynamic_cast<GachaAnimationController&>(*BaseController::Instance());
  }
  void SetUp() override {
    OnServer([&](Player& ann) {
      weapon = Standin::GiveCard(ann, fiddle).cardDataId;
      lesserWeapon = Standin::GiveCard(ann, crossbow).cardDataId;
      Standin::ChangeGems(ann, 1'000, "a present");
      // Counted after both gifts, so a draw of n cards must leave before - 1 + n.
      before = Standin::CardsOf(ann).size();
    });
  }
  void Open(int gachaSeriesMstId, int bannerMstId) {
    Start("GachaAnimation",
          GachaAnimationController::InitialData{
              .gachaSeriesMstId = gachaSeriesMstId, .bannerMstId = bannerMstId, .reservedBannerMstId = secondChances});
    SeeThatPlayerCanGoOn();
  }
  void Choose(int cardDataId) {
    Tap("gachaRecycleButtonView/cardSelectButtons#0/cardSelectButton");
    SeeScreen("RecycleGachaMaterialSelection");
    // The click names the weapon by its own id and goes to the controller, so the tile need not be
    // found in the list.
    BaseController::Instance()->OnClickCard(0, cardDataId, {});
    SeePopup("RecycleGachaSelectCardConfirmPopup");
    Tap("okButton");
    SeeScreen("GachaAnimation");
  }
  void Watch(const std::string& name, double seconds) {
    Pass(seconds);
    Shot(name);
  }
  // A miss brings the rope back, and the next round pulls again. After each pull the test watches
  // for at most 12 steps of 0.6 seconds, 7.2 in all, and stops early when the rope or the wanted
  // view appears. The counter holds finished pulls, so 2 or 3 means one or two misses before the
  // hit.
  void PullUntil(const std::string& path) {
    int pulls = 0;
    for (; pulls < 5 && !IsShown(path); pulls++) {
      See("ropeSwipeSurfaceManager");
      Watch("handle " + std::to_string(pulls), 2.5);
      Drag("ropeSwipeSurfaceManager", {0, -300});
      for (int i = 1; i <= 12 && !IsShown(path) && !IsShown("ropeSwipeSurfaceManager"); i++)
        Watch(fmt::format("pull {} {}", pulls, i), 0.6);
    }
    EXPECT_TRUE(pulls == 2 || pulls == 3) << "it misses once or twice";
    See(path);
  }
  // Reads announcements until something else is there.
  void ConfirmUntil(const std::string& path) {
    // Which announcements come, and in what order, depends on the cards, so each round tries all
    // three kinds and then waits half a second. CanTap skips buttons that are absent or not ready
    // yet. After 60 rounds the loop gives up, and See reports the missing view.
    for (int taps = 0; taps < 60 && !IsShown(path); taps++) {
      for (const char* each :
           {"gachaResultSRareCardGetView", "gachaResultSSRareCardGetView", "gachaResultJobReleaseView"})
        if (CanTap(std::string(each) + "/okButton")) Tap(std::string(each) + "/okButton");
      Pass(0.5);
    }
    See(path);
  }
  void OpenAll() {
    Tap("recycleOpenAllView");
    ConfirmUntil("gachaRecycleAllBooksResultView/okButton");
  }
};

TEST_F(RecycleGacha, TwentyTwoCardsComeInTwoRounds) {
  OnServer([](Player& ann) {
    // Fixes cards that the draw must contain. The player loses the job first, so that the hammer
    // can release it anew.
    ann.One<StackedDraw>() = {.cardMstIds = {watch, staff, hammerWithJob}};
    std::erase_if(Standin::JobsOf(ann), [](const auto& each) { return each.characterMstId == job; });
  });
  Open(twentyTwoForOne, twentyTwoBanner);
  Shot("page");
  // Without a weapon the button leads to a notice instead of the question.
  Tap("gachaRecycleButtonView/button");
  SeePopup("GachaCommonPopup");
  Tap("okBtn");
  Choose(weapon);
  Shot("chosen");
  Tap("gachaRecycleButtonView/button");
  SeePopup("RecycleGachaConfirmOKPopup");
  Tap("okButton");
  PullUntil("recycleOpenAllView");
  Shot("books");
  OpenAll();
  Shot("first round");
  Tap("gachaRecycleAllBooksResultView/okButton");
  for (int i = 1; i <= 8; i++) Watch("second " + std::to_string(i), 0.5);
  See("recycleOpenAllView");
  // Before the round is opened, this button opens a single book, perhaps with announcements. On
  // the result further down the same button shows the card's details.
  Tap("gch_book_I/detailButton");
  ConfirmUntil("recycleOpenAllView");
  OpenAll();
  Shot("second round");
  Tap("gch_book_I/detailButton");
  SeePopup("GachaResultCardDetailPopup");
  PressBack();
  SeeNoPopup();
  Tap("gachaRecycleAllBooksResultView/okButton");
  SeeThatPlayerCanGoOn();
  See("gachaMainPageView");
  Watch("back", 1);
  EXPECT_FALSE(Screen().models->currentGachaSeriesModel->IsRecycleGachaCardDataModelSet());
  // The released job must be in the client's list exactly once, neither missing nor doubled.
  EXPECT_EQ(std::ranges::count(Screen().models->characterModelList, job, &CharacterModel::CharacterMstId), 1);
  OnServer([&](Player& ann) {
    // One weapon is gone and 22 cards have come, both rounds together.
    EXPECT_EQ(Standin::CardsOf(ann).size(), before - 1 + 22);
    // The weapon has brought some.
    EXPECT_EQ(ItemDataModelRepository::GetByItemMstId(silverMedal)->num, Standin::CountOf(ann, silverMedal));
  });
}

TEST_F(RecycleGacha, AWeaponLockedAfterItWasChosenIsKept) {
  Open(fiveForOne, fiveBanner);
  Choose(lesserWeapon);
  Tap("gachaRateButton");
  SeePopup("GachaRateDetailPopup");
  // The lock is set on the way through the rates: popup, weapon, its details. Going back must
  // restore the popup over the page with the choice still made.
  Tap("recycleGachaSelectView/selectCardParts");
  SeeScreen("CardDetail");
  Tap("lockIconOpenButton");
  See("lockIconCloseButton");
  PressBack();
  SeePopup("GachaRateDetailPopup");
  Tap("closeButton");
  SeeNoPopup();
  Rdb::Instance().DeleteAll<Data::Card::CardDataRecord>();  // as a draw on another page does
  Tap("gachaRecycleButtonView/button");
  // The locked weapon must be noticed before the question appears, even though the card records
  // are gone from the client's database.
  SeePopup("GachaCommonPopup");
  Tap("okBtn");
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
}

TEST_F(RecycleGacha, ALostAnswerCostsOneWeapon) {
  OnServer([](Player& ann) { ann.One<StackedDraw>() = {.cardMstIds = {longestNight}}; });
  Open(fiveForOne, fiveBanner);
  Choose(lesserWeapon);
  Tap("gachaRecycleButtonView/button");
  // The fault is set before the tap that sends the request. The answer gets lost, and the player
  // is asked whether to try again.
  server.faults.Add({.path = "/api/gacha/recycle_gacha_exec", .delivery = Delivery::Never});
  Tap("okButton");
  SeePopup("CommonQuestionPopup");
  Tap("okBtn");
  PullUntil("recycleOpenAllView");
  Shot("five books");
  // The back key must not leave the page while books are still closed.
  PressBack();
  See("recycleOpenAllView");
  // Had the repeated request counted as a second draw, two weapons would be gone and ten cards
  // added.
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before - 1 + 5); });
}

TEST_F(RecycleGacha, ItMayBeOverBeforeThePlayerSaysYes) {
  Open(fiveForOne, fiveBanner);
  Choose(lesserWeapon);
  Tap("gachaRecycleButtonView/button");
  SeePopup("RecycleGachaConfirmOKPopup");
  // The clock moves on while the question is open, so the end is noticed at the tap on OK. The
  // number of cards then shows that nothing was taken.
  SetClock({2027, 6, 1, 12, 0});
  Tap("okButton");
  SeePopup("GachaOverPopup");
  Tap("okButton");
  SeeNoPopup();
  SeeThatPlayerCanGoOn();
  OnServer([&](Player& ann) { EXPECT_EQ(Standin::CardsOf(ann).size(), before); });
}

TEST_F(RecycleGacha, ARefusedDrawLeadsToTheTitle) {
  Open(fiveForOne, fiveBanner);
  Choose(lesserWeapon);
  Tap("gachaRecycleButtonView/button");
  // Unlike a lost answer, a refusal with an error code offers no second try: its popup leads to
  // the title.
  server.faults.Add({.path = "/api/gacha/recycle_gacha_exec", .errorCode = 10'001});
  Tap("okButton");
  SeePopup("CommonOKPopup");
  Tap("okBtn");
  SeeScreen("Login");
  SeeThatPlayerCanGoOn();
}

}  // namespace
}  // namespace Play
