/*
 * Walks through the three ways a card grows, merge, limit break and evolution, from the choice of
 * materials to the result, against a server that runs with the test. A typical test sets the
 * player's cards on the server with Own, opens a growth screen on card 101, chooses materials,
 * executes and then compares the server's records with those from before. Own has to come before
 * the client starts, and the base has to be stored before a growth screen opens. Later tests add
 * lost answers, refusals, double taps and cards that vanish midway.
 */
#include "engine/motion/Animator.h"
#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardGrowthInitialData.h"
#include "game/model/card/CardDataModel.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/user/UserModel.h"
#include "standin/card/Growth.h"
#include "standin/player/Guides.h"
#include "standin/player/PlayerRecords.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Data::Card::CardDataRecord;

// These are ids of card masters, not of owned cards, though both count from 101. The whistle is
// master 101, while owned card 101 is whatever card a test lists first.
constexpr int whistle = 101, fiddle = 102, knife = 109, crossbow = 113, helm = 205, wolf = 302, endlessBlade = 117;
constexpr int silverMedal = 4, moonstone = 301, cinderGlass = 302, whetstone = 401, fencingManual = 404;

// Helpers shared by the growth tests. They act on two sides: OnServer reaches the player's records
// directly, while the rest taps through the client, which knows of a change on the server only
// after it has asked.
struct CardGrowthWalk : PlayFixture {
  // The player's only cards, with ids from 101 on. The first is the base of each growth.
  void Own(std::vector<CardDataRecord> cards) {
    // The cards are captured by value and the lambda is mutable, because each entry is overwritten
    // with the full record made from it.
    OnServer([=](Player& ann) mutable {
      for (int id = 101; auto& card : cards) {
        // A level that a test leaves out is 0 and becomes 1 here. GiveCard fills in the rest of
        // the record, such as the level caps.
        card = Standin::GiveCard(ann, card.cardMstId, std::max(card.level, 1), card.limitBreakCount);
        // Replaces the id from GiveCard, so that the third card of a list is 103 whatever the
        // player owned before.
        card.cardDataId = id++;
      }
      // Must follow the loop: it throws away the player's former cards and the ones GiveCard has
      // just added, leaving exactly this list.
      Standin::CardsOf(ann) = cards;
      Standin::UserDataOf(ann).money = 100'000;
      std::erase_if(Standin::ItemsOf(ann), [](const auto& item) { return item.itemMstId == fencingManual; });
      for (const int item : {moonstone, cinderGlass, whetstone})
        Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, 50);
    });
  }
  CardDataRecord OnServerCard(int id) {
    CardDataRecord card;
    OnServer([&](Player& ann) { card = Standin::CardOf(ann, id); });
    return card;
  }
  std::array<int64_t, 3> Purse() {  // gold, medals and whetstones
    std::array<int64_t, 3> purse{};
    OnServer([&](Player& ann) {
      purse = {Standin::UserDataOf(ann).money, Standin::CountOf(ann, silverMedal), Standin::CountOf(ann, whetstone)};
    });
    return purse;
  }
  // Sets the base of all three growths at once, so that a test can move between the screens
  // without passing the choice of a base.
  static void StoreBase(int id = 101, CardType type = CardType::Weapon) {
    CardDataModelRepository::SetCardMergeBaseCardData(id, type);
    CardDataModelRepository::SetLimitBreakBaseCardData(id, type);
    CardDataModelRepository::SetEvolutionBaseCardData(id, type);
  }
  // The base is stored after the start and before the transition, since the screen opens on the
  // stored card. The type must fit the card: a helm needs Protector.
  void Open(const char* scene, CardType type = CardType::Weapon) {
    Start();
    StoreBase(101, type);
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
  }
  // Goes from a growth screen to the selection and back. The first slot is tapped, choose picks
  // the cards, and the confirmation may raise several popups or none, which are closed one by one.
  void ChooseMaterials(const std::function<void()>& choose) {
    Tap("material/materialPartsViewList#0/cardView");
    SeeScreen("CardMaterialSelection");
    choose();
    Tap("cardMergeButton");
    while (!CurrentPopup().empty()) Tap("okBtn");
  }
  // The list has five tiles to a row. Index 7 gives row 7 / 5 = 1 and tile 7 % 5 = 2, so
  // "scroller#1/materialPartsViewList#2/cardView".
  static std::string Material(int index, const char* kind = "cardView") {
    return fmt::format("scroller#{}/materialPartsViewList#{}/{}", index / 5, index % 5, kind);
  }
  // Expects the result to be there or on its way. The pause lets it settle before the tap that
  // closes it, and the missing headline proves that the tap was taken.
  void CloseResult() {
    See("headline");
    Pass(0.8);
    Shot("the result");
    Tap("effectMaskImage");
    SeeNo("headline");
    SeeThatPlayerCanGoOn();
  }
};

TEST_F(CardGrowthWalk, AWeaponIsMergedUpToANewLevel) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}, {.cardMstId = fiddle}});
  const auto before = Purse();
  // The merge takes place in a run of its own, so that the checks after the next Start see what
  // was saved and not what the first client still held.
  EarlierRun([&] {
    Start();
    Tap("footerButtonViewList#3");
    Tap("cardMergeButton");
    SeeScreen("CardBaseSelection");
    Tap("scroller#0/cardPartsTileList#2");
    SeeScreen("CardMerge");
    Shot("no materials yet");
    EXPECT_FALSE(CanTap("executeButton"));
    ChooseMaterials([&] {
      Tap("recommendButton");
      // As long as no card is lost, index n is owned card 101 + n. This is the fiddle, card 103,
      // which must be used up at the end.
      Tap(Material(2));
    });
    SeeScreen("CardMerge");
    Shot("with a preview");
    Tap("detailButton");
    SeePopup("CardMergePopup");
    Shot("details");
    Tap("closeButton");
    TapAndGoOn("executeButton");
    // A second tap right after the first, if the button still allows it. It must not lead to a
    // second merge, and the gain of exactly 2 medals below would show one.
    if (CanTap("executeButton")) TapAndGoOn("executeButton");
    Pass(0.4);
    Shot("materials burn");
    Pass(2);
    Shot("light");
    Pass(1.2);
    Shot("a great success");
    CloseResult();
    SeeScreen("CardMerge");
    Shot("grown");
  });
  Start();
  // No base is stored in this run, so the screen has to open on the one chosen in the earlier run.
  BaseController::Instance()->OnTransitionSceneStart("CardMerge");
  SeeText("cardStatus/levelValue/levelValueText", "20");
  EXPECT_EQ(OnServerCard(101).level, 20);
  const auto after = Purse();
  EXPECT_LT(after[0], before[0]);
  // The client's own copy of the money must agree with the server after the restart.
  EXPECT_EQ(UserModelRepository::GetOwn()->money, after[0]);
  EXPECT_EQ(after[1], before[1] + 2);
  EXPECT_LT(after[2], before[2]);
  EXPECT_FALSE(CardDataModelRepository::GetByCardDataId(103));
}

TEST_F(CardGrowthWalk, ATouchSkipsTheAnimationWhileTheServerWorks) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}});
  Open("CardMerge");
  ChooseMaterials([&] { Tap("recommendButton"); });
  // The merge answers 2 seconds late, so the animation runs while the answer is still out. The
  // taps and checks below fall at about 0.5 and 1 second, well before it.
  server.faults.Add({.path = "*card_merge/merge", .delay = std::chrono::seconds(2)});
  TapAndGoOn("executeButton");
  Pass(0.5);
  EXPECT_TRUE(CanTap("effectMaskImage"));
  TapAndGoOn("effectMaskImage");
  Pass(0.5);
  EXPECT_FALSE(CanTap("effectMaskImage"));  // now there is only the answer to wait for
  CloseResult();
}

TEST_F(CardGrowthWalk, AFourthLimitBreakEndsOnTheChoiceOfABase) {
  // The base has 2 of its 4 limit breaks, and the two other fiddles supply the rest.
  Own({{.cardMstId = fiddle, .level = 20, .limitBreakCount = 2}, {.cardMstId = fiddle}, {.cardMstId = fiddle}});
  // Read before anything grows, to compare with the caps afterwards.
  const int cap = OnServerCard(101).maxLevel, skillCap = OnServerCard(101).questSkillMaxLevel;
  Open("LimitBreak");
  // Only two breaks are left, 4 - 2, so there are slots #0 and #1 and no third.
  SeeNo("material/materialPartsViewList#2");
  ChooseMaterials([&] {
    Tap(Material(1));
    Tap(Material(2));
  });
  SeeScreen("LimitBreak");
  Shot("with a preview");
  // A look at a material's details must not cost the choice: the preview is still expected after
  // the way back.
  Hold("material/materialPartsViewList#0/cardView");
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("LimitBreak");
  // The first two gems stand for the breaks already made, the last two for those the preview
  // promises.
  for (int gem = 0; const char* state : {"Reached", "Reached", "Coming", "Coming"})
    EXPECT_TRUE(ObjectAt(fmt::format("limitBreakIconPartsList#{}", gem++))
                    ->GetComponent<Animator>()
                    ->CurrentState()
                    .IsName(state));
  Tap("detailButton");
  SeePopup("LimitBreakPopup");
  Shot("details");
  Tap("closeButton");
  TapAndGoOn("executeButton");
  Pass(0.5);
  TapAndGoOn("effectMaskImage");  // too early to close anything
  Pass(2.7);
  Shot("gems shine");
  CloseResult();
  SeeScreen("CardBaseSelection");
  // Two materials, two breaks: 2 + 2 = 4, and the cap of the quest skill rises by one for each.
  EXPECT_EQ(OnServerCard(101).limitBreakCount, 4);
  EXPECT_GT(OnServerCard(101).maxLevel, cap);
  EXPECT_EQ(OnServerCard(101).questSkillMaxLevel, skillCap + 2);
}

TEST_F(CardGrowthWalk, AWeaponEvolvesAndItsDetailsOpen) {
  Own({{.cardMstId = crossbow, .level = 70}});
  Open("Evolution");
  Shot("the preview");
  Tap("baseCardButton");
  Shot("large");
  Tap("baseCardButton");
  Tap("detailButton");
  SeePopup("EvolutionPopup");
  Shot("after");
  Tap("evolutionValueChangeBeforeButton");
  Shot("before");
  Tap("closeButton");
  TapAndGoOn("executeButton");
  // Pictures of the animation at 0.6, 1.4, 2.4, 3.3, 3.6, 4.3 and 5.2 seconds, the running sums of
  // these steps. A change in the timing of the effect shifts what they show.
  for (const double time : {0.6, 0.8, 1.0, 0.9, 0.3, 0.7, 0.9}) {
    Pass(time);
    Shot("evolution");
  }
  SeeScreen("CardDetail");
  // The card keeps its own id and changes its master: 113 becomes 1113.
  EXPECT_EQ(OnServerCard(101).cardMstId, crossbow + 1000);
  PressBack();
  // The evolved crossbow has no further step, so the way back leads to the choice of a base and
  // not to the evolution screen.
  SeeScreen("CardBaseSelection");
  SeeThatPlayerCanGoOn();
}

// A refusal would come again without end.
TEST_F(CardGrowthWalk, AfterAFailedPreviewAnEvolutionBeginsAnewOnce) {
  const auto refuse = [&](int times) {
    server.faults.Add({.path = "/api/card_evo/pre_evolution", .times = times, .errorCode = 10'001});
  };
  Own({{.cardMstId = crossbow, .level = 70}});
  // One refusal: after its popup the screen asks again by itself, and the details open as if
  // nothing had happened.
  refuse(1);
  Open("Evolution");
  Tap("okBtn");
  Tap("detailButton");
  SeePopup("EvolutionPopup");
  Tap("closeButton");
  // Two refusals: the new beginning fails as well. Each brings its own popup, and then the screen
  // must give up and lead to the choice of a base.
  refuse(2);
  BaseController::Instance()->OnTransitionSceneStart("Evolution");
  Tap("okBtn");
  Tap("okBtn");
  SeeScreen("CardBaseSelection");
  SeeThatPlayerCanGoOn();
}

TEST_F(CardGrowthWalk, TheBaseOfAnEvolutionCanBeLockedWhereItsDetailsAreShown) {
  Own({{.cardMstId = crossbow, .level = 70}});
  Start();
  StoreBase();
  for (const auto& [scene, hasLock] : {std::pair{"Evolution", true}, {"CardMerge", false}, {"LimitBreak", false}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
    // Opens the details as a press on the base would. The lock button is expected only when they
    // are opened from the evolution screen.
    BaseController::Instance()->OnPressCard(crossbow, 101, {});
    SeeScreen("CardDetail");
    EXPECT_EQ(IsShown("lockIconButtonParts"), hasLock) << scene;
    PressBack();
    SeeScreen(scene);
  }
}

TEST_F(CardGrowthWalk, ArmourAndNightmaresGrowToo) {
  Own({{.cardMstId = helm, .level = 60}});
  Open("Evolution", CardType::Protector);
  Shot("a piece of armour evolves");
  See("questSupportSkillParts/resultValue");
  Tap("detailButton");
  SeeWords("Kindled");
  Shot("its skills");
  Tap("closeButton");
  for (const char* scene : {"CardMerge", "LimitBreak"}) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
    SeeNo("attackPowerValueText");
    Tap("detailButton");
    Shot("armour");
    Tap("closeButton");
  }
  // The wolf joins the helm as owned card 102, the id that is stored as the base below.
  OnServer([](Player& ann) { Standin::GiveCard(ann, wolf, 50, 1); });
  // The client fetched its cards before the wolf was given. Dropping its records makes it fetch
  // them anew, so that card 102 can be found.
  CardDataModelRepository::DebugDeleteCardDataRecord();
  StoreBase(102, CardType::Art);
  for (const char* scene : {"CardMerge", "LimitBreak", "Evolution"}) {
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
    See("artSkillParts");
    Shot("a nightmare");
    Tap("detailButton");
    Shot("its details");
    Tap("closeButton");
  }
}

TEST_F(CardGrowthWalk, TheFirstMergeIsPointedOutOnce) {
  Own({{.cardMstId = knife}});
  // Marks the hint as not yet seen, so the first opening has to show it.
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t07 = false; });
  Open("CardMerge");
  See("tutorialButtonAnimation");
  Shot("the hint");
  // The server knows of it as soon as the hint is shown, before any tap, which is why the second
  // opening has none.
  OnServer([](Player& ann) { EXPECT_TRUE(Standin::MiniTutorialsOf(ann).t07); });
  BaseController::Instance()->OnTransitionSceneStart("CardMerge");
  SeeNo("tutorialButtonAnimation");
}

// Each step of an endless weapon leads to the next.
TEST_F(CardGrowthWalk, AnEndlessWeaponCountsItsSteps) {
  Own({{.cardMstId = endlessBlade, .level = 70}});
  Open("Evolution");
  // The count names the step that would come next. After one evolution it reads 2 of 3, and the
  // way back from the details leads here again, unlike for the crossbow.
  SeeText("evolutionCount", "1 | /3");
  Tap("executeButton");
  SeeScreen("CardDetail");
  PressBack();
  SeeScreen("Evolution");
  SeeText("evolutionCount", "2 | /3");
}

TEST_F(CardGrowthWalk, WhatIsGoneMeanwhileIsRefused) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}, {.cardMstId = fiddle}});
  Open("CardMerge");
  // Takes the card away on the server alone, so the client goes on offering it.
  const auto lose = [&](int id) {
    OnServer([=](Player& ann) {
      std::erase_if(Standin::CardsOf(ann), [=](const auto& card) { return card.cardDataId == id; });
    });
  };
  Tap("material/materialPartsViewList#0/cardView");
  Tap(Material(1));
  // Lost between the tap and the confirmation, so the refusal comes before there is a preview and
  // nothing can be executed.
  lose(102);
  Tap("cardMergeButton");
  SeeWords("You have no such card.");
  Tap("okBtn");
  SeeNoPopup();
  EXPECT_FALSE(CanTap("executeButton"));

  ChooseMaterials([&] { Tap(Material(2)); });
  const auto before = Purse();
  // Lost after a good preview, so only the merge itself is refused. Nothing may be paid, and the
  // button must be free again.
  lose(103);
  Tap("executeButton");
  SeeWords("You have no such card.");
  Tap("okBtn");
  SeeNo("headline");
  EXPECT_TRUE(CanTap("executeButton"));
  EXPECT_EQ(Purse(), before);
  SeeThatPlayerCanGoOn();
}

TEST_F(CardGrowthWalk, OnTheWayBackOnlyMaterialsThatAreLeftAreChosen) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}, {.cardMstId = whistle}});
  // A protected card can't be used as material, so card 103 has to drop out of the choice handed
  // over below.
  OnServer([](Player& ann) { Standin::CardOf(ann, 103).isProtect = true; });
  const auto before = Purse();
  Open("LimitBreak");
  MaterialModels materials;
  for (const int id : {102, 103})
    materials.push_back(MakePtr<MaterialModel>(
        CardModelRepository::GetCardModel(CardDataModelRepository::GetByCardDataId(id)), nullptr));
  materials.push_back(MakePtr<MaterialModel>(nullptr, ItemModelRepository::GetByItemMstId(whetstone)));
  // One more than the player holds.
  materials.back()->SetSelectedItemCount(static_cast<int>(before[2]) + 1);
  // Of the three materials handed over only card 102 is still valid. The merge must go through
  // with it alone and without a popup.
  BaseController::Instance()->OnTransitionSceneStart("CardMerge", CardGrowthInitialData{materials, 101});
  SeeScreen("CardMerge");
  SeeNoPopup();
  TapAndGoOn("executeButton");
  CloseResult();
  // Not one whetstone is spent: a count that is too high drops the item altogether instead of
  // being cut to what is there.
  EXPECT_EQ(Purse()[2], before[2]);
  EXPECT_LT(Purse()[0], before[0]);
}

TEST_F(CardGrowthWalk, MaterialsBelongToTheBaseThatTheyWereChosenFor) {
  Own({{.cardMstId = knife}, {.cardMstId = whistle}, {.cardMstId = helm}});
  Open("CardMerge");
  ChooseMaterials([&] { Tap(Material(1)); });
  SeeScreen("CardMerge");
  const auto goBack = [&](const char* scene) {
    Tap("backButton");
    SeeScreen(scene);
  };
  // Leaving for the choice of a base and coming back without choosing keeps both the base and its
  // material.
  Tap("baseChangeButton");
  SeeScreen("CardBaseSelection");
  goBack("CardMerge");
  EXPECT_TRUE(CanTap("executeButton"));
  Tap("baseChangeButton");
  // The second tab leads to the helm, card 103. With another base chosen, the whistle picked for
  // the knife must be forgotten, even after going back.
  Tap("toggleButtonList1/selectButton");
  Tap("scroller#0/cardPartsTileList#0");
  SeeScreen("CardMerge");
  goBack("CardBaseSelection");
  goBack("CardMerge");
  SeeNoPopup();
  EXPECT_FALSE(CanTap("executeButton"));
}

// The server has carried it out; only its answer was lost.
TEST_F(CardGrowthWalk, AGrowthWhoseAnswerIsLostIsPaidOnce) {
  Own({{.cardMstId = fiddle}, {.cardMstId = whistle}, {.cardMstId = fiddle}, {.cardMstId = fiddle}});
  for (const char* path : {"/api/card_merge/merge", "/api/card_limit_break/limit_break"})
    server.faults.Add({.path = path, .delivery = Delivery::CutInTheMiddle});
  // Material(1) is card 102, the whistle. It is used up here, so in the limit break further down
  // the same index means card 103, a fiddle.
  Open("CardMerge");
  ChooseMaterials([&] { Tap(Material(1)); });
  const auto before = Purse();
  TapAndGoOn("executeButton");
  Tap("okBtn");  // asks again
  CloseResult();
  // A merge with one whistle costs 100. Paid again on the second request, it would be 200.
  EXPECT_EQ(before[0] - Purse()[0], 100);
  BaseController::Instance()->OnTransitionSceneStart("LimitBreak");
  SeeScreen("LimitBreak");
  ChooseMaterials([&] { Tap(Material(1)); });
  TapAndGoOn("executeButton");
  Tap("okBtn");  // asks again
  CloseResult();
  // One break, though a second fiddle is left that a repeated growth could have used.
  EXPECT_EQ(OnServerCard(101).limitBreakCount, 1);
}

TEST_F(CardGrowthWalk, EachCallOfAMergeMayFail) {
  // The cards are set outside the walk, which holds all the client does from the start to the
  // closed result.
  Own({{.cardMstId = knife}, {.cardMstId = whistle}});
  FailEachCall(
      [&] {
        Open("CardMerge");
        ChooseMaterials([&] { Tap("recommendButton"); });
        SeeScreen("CardMerge");
        TapAndGoOn("executeButton");
        CloseResult();
      },
      "/api/card_merge/*");
}

TEST_F(CardGrowthWalk, EachCallOfALimitBreakMayFail) {
  Own({{.cardMstId = fiddle}, {.cardMstId = fiddle}});
  FailEachCall(
      [&] {
        Open("LimitBreak");
        ChooseMaterials([&] { Tap(Material(1)); });
        SeeScreen("LimitBreak");
        TapAndGoOn("executeButton");
        CloseResult();
      },
      "/api/card_limit_break/*");
}

TEST_F(CardGrowthWalk, EachCallOfAnEvolutionMayFail) {
  Own({{.cardMstId = crossbow, .level = 70}});
  FailEachCall(
      [&] {
        Open("Evolution");
        Tap("executeButton");
        // An evolution ends on the details of the card, so there is no result to close as in the
        // two walks above.
        SeeScreen("CardDetail");
      },
      "/api/card_evo/*");
}

}  // namespace
}  // namespace Play
