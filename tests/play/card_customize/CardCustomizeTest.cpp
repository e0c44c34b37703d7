/*
 * Takes the player's one weapon through customising, where materials raise its stats and its
 * skills are exchanged, and compares the screens with what the server then holds. Own sets up the
 * weapon with the id 101 and its materials, and Open marks it as the base for both screens before
 * going to one of them. OnServerCard, Held and Crystals read the server's side, so a test can tell
 * what was really paid. The later tests take away the materials, the base, the card or the
 * server's answer.
 */
#include "game/config/ObjectType.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card_customize/CardCustomizeInitialData.h"
#include "game/model/card/CardDataModel.h"
#include "standin/card/Growth.h"
#include "standin/shop/Purse.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Data::Card::CardDataRecord;

// The two master ids belong to one weapon before and after its evolution; it has to evolve before
// it can be customised.
constexpr int clapper = 112, kindledClapper = 1112;
constexpr int moonstone = 301, cinderGlass = 302, bellBronze = 303, dawnThread = 304;
constexpr int token = 811, filings = 821, goldLeaf = 822;

struct CardCustomizeWalk : PlayFixture {
  // The player's only card, with the id 101.
  void Own(int cardMstId, std::initializer_list<std::pair<int, int>> items) {
    // An initializer_list does not own its elements, so the function takes a vector of its own.
    // The cards are replaced and the gold is set, while the items come on top of those already
    // held.
    OnServer([=, items = std::vector(items)](Player& ann) {
      CardDataRecord card = Standin::GiveCard(ann, cardMstId, 100);
      card.cardDataId = 101;
      Standin::CardsOf(ann) = {card};
      Standin::UserDataOf(ann).money = 10'000;
      for (const auto& [item, num] : items) Standin::GiveObject(ann, static_cast<int>(ObjectType::Item), item, num);
    });
  }
  CardDataRecord OnServerCard() {
    CardDataRecord card;
    OnServer([&](Player& ann) { card = Standin::CardOf(ann, 101); });
    return card;
  }
  int64_t Held(int item) {
    int64_t count = 0;
    OnServer([&](Player& ann) { count = Standin::CountOf(ann, item); });
    return count;
  }
  int Crystals() {
    int count = 0;
    // Both kinds of gems are added up, so a price shows no matter which of them paid it.
    OnServer([&](Player& ann) { count = Standin::GemsOf(ann).charge + Standin::GemsOf(ann).free; });
    return count;
  }
  void Open(const char* scene) {
    Start();
    // With both bases set, a test can go on from one screen to the other without another choice.
    CardDataModelRepository::SetParameterCustomizeBaseCardDataId(101);
    CardDataModelRepository::SetSkillCustomizeBaseCardDataId(101);
    BaseController::Instance()->OnTransitionSceneStart(scene);
    SeeScreen(scene);
  }
  void AddLeaves(int tab) {
    Tap(fmt::format("categoryViewList#{}", tab));
    Tap("plusButton");
  }
  void CloseResult() {
    See("headline");
    Pass(0.8);
    Shot("the result");
    Tap("effectMaskImage");
    SeeNo("headline");
    SeeThatPlayerCanGoOn();
  }
};

TEST_F(CardCustomizeWalk, TheGreatClapperEvolvesAndIsCustomised) {
  Own(clapper,
      {{token, 1}, {moonstone, 60}, {cinderGlass, 20}, {bellBronze, 9}, {dawnThread, 2}, {filings, 12}, {goldLeaf, 4}});
  OnServer([](Player& ann) { Standin::ChangeGems(ann, 250, "A gift"); });
  Start("MergeMenu");
  CardDataModelRepository::SetEvolutionBaseCardData(101, CardType::Weapon);
  BaseController::Instance()->OnTransitionSceneStart("Evolution");
  Tap("executeButton");
  SeeScreen("CardDetail");

  Tap("footerButtonViewList#3");
  Tap("cardCustomizeMenu/button");
  SeeScreen("CustomizeMenu");
  TapAndGoOn("parameterButton");
  Tap("tutorialMovieTransparencyImage");
  SeeScreen("CustomizeCardSelection");
  Tap("scroller#0/cardPartsTileList#0");
  SeeScreen("ParameterCustomize");
  EXPECT_FALSE(CanTap("executeButton"));
  // Read after the evolution and before any customising, so the differences in stats below come
  // from the materials alone. Its skills serve again when those are exchanged.
  const CardDataRecord before = OnServerCard();
  Tap("addMaterialButton");
  SeePopup("MaterialAddPopup");
  Tap("materialScrollView#1");
  Tap("plusButton");
  AddLeaves(3);
  Tap("materialScrollView#0");
  Tap("allButton");
  Shot("materials shared out");
  Tap("okButton");
  SeeNoPopup();
  Shot("a preview");
  Tap("detailButton");
  SeePopup("CardMergePopup");
  Tap("closeButton");
  TapAndGoOn("executeButton");
  if (CanTap("executeButton")) TapAndGoOn("executeButton");
  // The times add up, which puts the pictures at 0.5, 1.0, 2.2 and 3.5 seconds.
  for (const double time : {0.5, 0.5, 1.2, 1.3}) {
    Pass(time);
    Shot("stats rise");
  }
  CloseResult();
  SeeScreen("ParameterCustomize");
  CardDataRecord after = OnServerCard();
  // One of the two leaves went to attack and gave 10. The other went to the tab with index 3 along
  // with all twelve filings: 10 and 12 make the 22 of magic defence.
  EXPECT_EQ(after.attack, before.attack + 10);
  EXPECT_EQ(after.magicDefence, before.magicDefence + 22);
  EXPECT_EQ(Held(goldLeaf), 2);
  EXPECT_EQ(Held(filings), 0);
  PressBack();
  SeeScreen("CustomizeMenu");

  TapAndGoOn("skillButton");
  Tap("tutorialMovieTransparencyImage");
  Tap("scroller#0/cardPartsTileList#0");
  SeeScreen("SkillCustomize");
  const int crystals = Crystals();
  Tap("keepButton");
  SeePopup("KeepSkillSelectionPopup");
  Tap("skillButtonList#0");
  Tap("skillButtonList#1");
  Shot("two are kept");
  Tap("okButton");
  SeeNoPopup();
  Shot("two are kept, on the screen");
  Tap("detailButton");
  SeePopup("SkillCustomizePopup");
  Tap("closeButton");
  Tap("skillListButton");
  SeeScreen("CustomizeSkillList");
  Tap("skillTypeTabs/buttons#2");
  Tap("scroller#0");
  SeePopup("CustomizeSkillPopUp");
  Tap("closeButton");
  PressBack();
  SeeScreen("SkillCustomize");
  Shot("two are still kept");
  // The first request is refused with an error. The counts at the end, one dawnThread and 100
  // crystals less, show that only the second attempt was paid for.
  server.faults.Add({.path = "/api/cardCustom/customSkill", .errorCode = 10'001});
  Tap("executeButton");
  Tap("SkillCustomizeConfirmPopup/executeButton");
  Tap("okBtn");
  SeeScreen("SkillCustomize");
  Tap("executeButton");
  SeePopup("SkillCustomizeConfirmPopup");
  TapAndGoOn("SkillCustomizeConfirmPopup/executeButton");
  for (const double time : {0.8, 0.6, 0.5}) {
    Pass(time);
    Shot("skills change");
  }
  CloseResult();
  after = OnServerCard();
  // The two kept skills are these; the auto skill was not kept and has to change.
  EXPECT_EQ(after.questSkillMstId, before.questSkillMstId);
  EXPECT_EQ(after.frontSkillMstId, before.frontSkillMstId);
  EXPECT_NE(after.autoSkillMstId, before.autoSkillMstId);
  EXPECT_EQ(Held(token), 0);
  EXPECT_EQ(Held(dawnThread), 1);
  EXPECT_EQ(Crystals(), crystals - 100);
}

TEST_F(CardCustomizeWalk, WhatIsMissingIsSaid) {
  Own(kindledClapper, {});
  // Takes away both kinds of gems, so that keeping a skill fails for want of crystals and
  // customising for want of materials.
  OnServer(
      [](Player& ann) { Standin::ChangeGems(ann, -Standin::GemsOf(ann).charge - Standin::GemsOf(ann).free, "Spent"); });
  Open("ParameterCustomize");
  SeeWords("You have no materials for this");
  EXPECT_FALSE(CanTap("addMaterialButton"));
  Shot("without materials");
  BaseController::Instance()->OnTransitionSceneStart("SkillCustomize");
  SeeScreen("SkillCustomize");
  Tap("keepButton");
  SeePopup("KeepSkillSelectionErrorPopup");
  Tap("closeButton");
  Tap("executeButton");
  SeePopup("CustomizeMaterialErrorPopUp");
  Tap("closeButton");
  SeeThatPlayerCanGoOn();
}

TEST_F(CardCustomizeWalk, AWeaponWithoutItsMaterialsIsNoBase) {
  Own(kindledClapper, {});
  Start("CustomizeMenu");
  TapAndGoOn("skillButton");
  Tap("tutorialMovieTransparencyImage");
  SeeScreen("CustomizeCardSelection");
  Tap("scroller#0/cardPartsTileList#0");
  SeePopup("CustomizeMaterialErrorPopUp");
  See("itemViewParts0");
  Shot("what it takes");
  Tap("closeButton");
  SeeScreen("CustomizeCardSelection");
  SeeThatPlayerCanGoOn();
}

TEST_F(CardCustomizeWalk, WithoutABaseAnotherIsChosen) {
  Own(clapper, {});  // which has to evolve first
  Start();
  for (const auto& [scene, choice] :
       {std::pair{"ParameterCustomize", "CustomizeCardSelection"}, std::pair{"SkillCustomize", "CardBaseSelection"}}) {
    BaseController::Instance()->OnTransitionSceneStart(scene, ParameterCustomizeInitialData{101});
    Tap("tutorialMovieTransparencyImage");
    SeeScreen(choice);
    // Back must not lead to the screen just refused, which without a base would send the player
    // straight to the choice again.
    EXPECT_NE(BaseController::GetBackScene(), scene);
  }
  Tap("toggleButtonList1/selectButton");
  SeeText("noDataText", "You have nothing to customize.");
  Tap("refineButton");
  SeePopup("CardRefinePopupParts");
}

TEST_F(CardCustomizeWalk, AWeaponThatIsGoneMeanwhileCostsNothing) {
  Own(kindledClapper, {{moonstone, 10}, {dawnThread, 2}, {goldLeaf, 4}});
  Open("ParameterCustomize");
  Tap("addMaterialButton");
  Tap("plusButton");
  Tap("okButton");
  // The client still holds the card, so both requests go out and it is the server that refuses
  // them. Neither leaves nor threads may be gone afterwards.
  OnServer([](Player& ann) { Standin::CardsOf(ann).clear(); });
  Tap("executeButton");
  SeeWords("You have no such card.");
  Tap("okBtn");
  SeeScreen("ParameterCustomize");
  SeeThatPlayerCanGoOn();
  BaseController::Instance()->OnTransitionSceneStart("SkillCustomize");
  SeeScreen("SkillCustomize");
  Tap("executeButton");
  Tap("SkillCustomizeConfirmPopup/executeButton");
  SeeWords("You have no such card.");
  Tap("okBtn");
  SeeThatPlayerCanGoOn();
  EXPECT_EQ(Held(goldLeaf), 4);
  EXPECT_EQ(Held(dawnThread), 2);
}

// The server has carried it out; only its answer was lost.
TEST_F(CardCustomizeWalk, WhatLostItsAnswerIsPaidOnce) {
  Own(kindledClapper, {{moonstone, 10}, {dawnThread, 2}, {goldLeaf, 4}});
  for (const char* path : {"/api/card_custom/custom_parameter", "/api/cardCustom/customSkill"})
    server.faults.Add({.path = path, .delivery = Delivery::CutInTheMiddle});
  Open("ParameterCustomize");
  Tap("addMaterialButton");
  Tap("plusButton");
  Tap("okButton");
  TapAndGoOn("executeButton");
  Tap("okBtn");  // asks again
  See("headline");
  // Back is pressed while the result still shows and leads straight to the menu.
  PressBack();
  SeeScreen("CustomizeMenu");
  // Two requests were sent but one leaf is gone: the repeated one must not be carried out again. A
  // second payment would leave 2.
  EXPECT_EQ(Held(goldLeaf), 3);
  BaseController::Instance()->OnTransitionSceneStart("SkillCustomize");
  SeeScreen("SkillCustomize");
  Tap("executeButton");
  TapAndGoOn("SkillCustomizeConfirmPopup/executeButton");
  Tap("okBtn");  // asks again
  CloseResult();
  EXPECT_EQ(Held(dawnThread), 1);
}

TEST_F(CardCustomizeWalk, EachCallOfCustomisingMayFail) {
  Own(kindledClapper, {{moonstone, 10}, {dawnThread, 2}, {goldLeaf, 4}});
  // The paths are spelt in two ways, card_custom and cardCustom, and the star before "ustom"
  // covers both. The walk goes through both customising screens and the skill list, since a call
  // that is not made cannot fail.
  FailEachCall(
      [&] {
        Open("ParameterCustomize");
        Tap("addMaterialButton");
        Tap("plusButton");
        Tap("okButton");
        TapAndGoOn("executeButton");
        CloseResult();
        BaseController::Instance()->OnTransitionSceneStart("SkillCustomize");
        SeeScreen("SkillCustomize");
        Tap("skillListButton");
        SeeScreen("CustomizeSkillList");
        PressBack();
        SeeScreen("SkillCustomize");
        Tap("executeButton");
        TapAndGoOn("SkillCustomizeConfirmPopup/executeButton");
        CloseResult();
      },
      "/api/card*ustom/*");
}

}  // namespace
}  // namespace Play
