/*
 * Plays through the deck editing screens by tapping, holding and pressing back, and checks what is
 * shown, what the unsaved work holds and what reaches the server. The screen and the test share
 * one EquipmentEditWork, so a test can read or prepare changes before they are saved. Taps go to
 * named objects on the present screen, which makes the order of the steps part of each test.
 * Leaving the deck normally saves it, asks a question or discards the changes, and Saves counts
 * the requests that this causes. EarlierRun plays steps before a restart, and server.faults makes
 * chosen calls fail.
 */
#include "common/data/Kvs.h"
#include "engine/ui/Input.h"
#include "framework/http/util/ServerTime.h"
#include "game/controller/deck/DeckDetailController.h"
#include "game/data/card/CardStoredValues.h"
#include "game/data/deck/DeckStoredValues.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/model/user/UserModel.h"
#include "game/unseen/DeckSetConfirmController.h"
#include "game/view/card/CardViewList.h"
#include "game/view/deck/status/DeckStatusConfirmInitialData.h"
#include "standin/card/CharacterBoards.h"
#include "standin/card/Growth.h"
#include "standin/player/Guides.h"
#include "tests/play/BackKeys.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Ids = std::vector<int>;

struct DeckDetailWalk : DeckFixture {
  // The id 0 is a new deck. Slots are filled several at a time.
  void Open(int deckDataId = 1) {
    // WorkOf also keeps the work in the fixture, so the test looks at the same object that the
    // screen edits.
    Start("DeckDetail",
          DeckDetailInitialData{.deckDataId = deckDataId, .characterDataId = 1, .Work = WorkOf(deckDataId)});
    // With mode 2 a tapped slot opens DeckMultiCardSelection, which ChooseFor waits for. It has to
    // be set before the first slot is tapped. Tests that want the single selection overwrite it
    // after Open.
    Kvs::Instance().SetData(Data::Card::CardSelectModeValue{.mode = 2});
  }
  // Replaces the fixture's work. After a second call, Held and the other checks look at the new
  // object and no longer at the one used before.
  Ptr<EquipmentEditWork> WorkOf(int deckDataId) {
    work = MakePtr<EquipmentEditWork>();
    work->SetDeckDataId(deckDataId);
    work->SetCharacterDataId(1);
    return work;
  }
  // The grids count from 0 and the types from 1. A type with the value 7 at index 0 gives
  // "grids6#0".
  static std::string Slot(DeckSlotType type, int index) {
    return fmt::format("grids{}#{}", static_cast<int>(type) - 1, index);
  }
  void ChooseFor(DeckSlotType type) {
    Tap(Slot(type, 0));
    SeeScreen("DeckMultiCardSelection");
  }
  // Wherever it stands in the list.
  void Choose(int cardDataId) {
    // Calls the controller directly, because a tap would need the card's row to be scrolled into
    // view. Choosing a card that is already chosen takes it off again.
    BaseController::Instance()->OnClickCard(0, cardDataId, {});
    Pass(0.5);
  }
  // Goes through the whole confirmation, from the selection over the status popup back to the
  // deck. It fits only where the selection has an okButton and raises no message.
  void Confirm() {
    Tap("okButton");
    SeePopup("DeckStatusConfirmPopUpParts");
    Tap("deckCardSelectCompleteButton");
    SeeScreen("DeckDetail");
  }
  void SeeMessage(const std::string& words) {
    SeeWords(words);
    Tap("okBtn");
  }
  // Leaves out the empty slots, so {5, 0, 7} becomes {5, 7} and positions are lost. Tests that
  // care about a certain slot read the list of the work itself.
  Ids Held(DeckSlotType type) {
    Ids ids = work->GetDeckCardDataIdsOf(type);
    std::erase(ids, 0);
    return ids;
  }
  // Needed when the deck was opened through the menus, because the screen then has a work that the
  // fixture did not make.
  void TakeTheScreensWork() { work = BaseController::GetCurrentSceneInitialData().As<DeckDetailInitialData>()->Work; }
  void MakeANewDeck();
  // Counts requests and not successes, so a save that the server refuses is included.
  size_t Saves() { return server.requests.All("*update_deck_card_data").size(); }

  Ptr<EquipmentEditWork> work;
};

using enum DeckSlotType;

// Builds a deck from nothing, one tab after the other, and leaves it with the back button. It runs
// as an earlier run, so what it leaves on the server can be compared after a restart.
void DeckDetailWalk::MakeANewDeck() {
  Start();
  Tap("footerButtonViewList2");
  Tap("createNewDeckButton");
  Tap("scrollView#0");
  SeeText("mainWeaponCostParts/deckCostText", "0/62");
  // From here on Held has to read the work that the new screen made.
  TakeTheScreensWork();

  Tap(Slot(MainWeapon, 0));
  SeeScreen("CardSelection");
  Choose(Owned(crossbow));
  Tap("deckCardSelectCompleteButton");
  Tap(Slot(MainWeapon, 1));
  // Switches from the single to the multiple selection. The crossbow chosen before must be counted
  // there, so the spear makes it "2/20".
  Tap("multiButton");
  Tap("openButton");
  Choose(Owned(spear));
  SeeText("cardCountText", "2/20");
  Confirm();

  Tap("tabs1/offButton");
  SeeText("setEffectSeriesTitleText", "-");
  ChooseFor(MainProtector);
  Tap("openButton");
  // The protectors are chosen in a mixed order, yet each lands in the slot of its own kind: the
  // check finds the hood first and 203, the first one chosen, last.
  for (const int protector : {203, 204, 202, hood}) Choose(Owned(protector));
  Confirm();
  EXPECT_THAT(Held(MainProtector), ElementsAre(Owned(hood), Owned(202), Owned(204), Owned(203)));
  EXPECT_NE(TextOf("setEffectSeriesTitleText"), "-");

  Tap("tabs3/offButton");
  Tap(Slot(MainSupport, 0));
  Tap("openButton");
  Tap("scrollView#1");
  Tap("okButton");
  Tap("okBtn");
  SeeText("tabs3/countParts", "1/2");

  Tap("tabs0/offButton");
  // Puts the screen into the choice of limit-break skills, where a tap on a weapon marks its skill
  // and does not open the card selection.
  Tap("selectLimitBreakSkillButtonNormal");
  Tap(Slot(MainWeapon, 0));
  SeeText("selectedCountNum", "1/2");
  Tap("submitButton");
  Tap("mainWeaponPowerDataPopupButton");
  // Closes the popup and not the screen, which is why the cursor of the deck can be tapped next.
  PressBack();
  Tap("nextCursor");
  SeeText("questSp/valueText", "Lv.1");
  // The spaces at both ends are meant to go. The saved name is checked as "Two words".
  Type("titleInput", " Two words ");

  // Taken before leaving, to compare the power shown for the unsaved deck with the one listed
  // after the save.
  const std::string power = TextOf("totalPower/valueText");
  Tap("backButton");
  SeeScreen("DeckTop");
  SeeWords(power);
  EXPECT_EQ(Saves(), 1u);
}

TEST_F(DeckDetailWalk, ANewDeckIsFilledNamedSavedOnceAndThereAfterARestart) {
  constexpr int lessSpInQuests = 1110;  // on the board of its character
  OnServer([](Player& ann) { ann.All<Standin::OpenedNode>().push_back({lessSpInQuests}); });
  EarlierRun([&] { MakeANewDeck(); });
  const auto saved = Stored(2);
  EXPECT_EQ(saved.deckName, "Two words");
  EXPECT_THAT(saved.activateLimitBreakSkillCardDataIds, ElementsAre(Owned(crossbow)));
  Start("DeckTop");
  const std::string power = TextOf("deckListScrollView#1/deckTotalPowerValueText");
  // Rows count from 0, so #1 is the second deck, the one made in the earlier run.
  Tap("deckListScrollView#1/deckEditButton");
  SeeText("totalPower/valueText", power);
  SeeWords("Two words");
  TakeTheScreensWork();
  EXPECT_THAT(Held(MainWeapon), ElementsAre(Owned(crossbow), Owned(spear)));
  // Compared with the zeros left in, unlike Held, so that an item that comes back in another slot
  // is noticed.
  EXPECT_EQ(work->MainProtectorCardDataIds(), saved.protectorCardDataIds);
  EXPECT_EQ(work->DeckSupportJobMstIds(), saved.supportJobCharacterMstIds);
  EXPECT_EQ(work->MainWeaponLimitBreakCardIds(), saved.activateLimitBreakSkillCardDataIds);
}

TEST_F(DeckDetailWalk, TheDetailsOfCardsAndJobsLeadBackToTheUnsavedDeck) {
  Open();
  Type("titleInput", "Unsaved");
  Hold(Slot(MainWeapon, 1));
  // Keeps the model itself. The lock is changed on the details screen and read from this same
  // object after the return, so the deck must not need a new load to know of it.
  const auto card = work->MainWeaponCardModelsCache()[1];
  const bool wasLocked = card->IsProtect();
  Tap(wasLocked ? "lockIconCloseButton" : "lockIconOpenButton");
  PressBack();
  SeeScreen("DeckDetail");
  EXPECT_NE(card->IsProtect(), wasLocked);
  Tap("jobDetailButton");
  SeeScreen("CharacterDetail");
  PressBack();
  SeeWords("Unsaved");
  Hold(Slot(MainWeapon, 0));
  // The app is paused and resumed while the details lie over the deck. Neither this nor the visits
  // to the details may save, and the one save comes with the leave through the footer.
  Input::Handle(PauseEvent{true});
  Pass(1);
  Input::Handle(PauseEvent{false});
  EXPECT_EQ(Saves(), 0u);
  Tap("footerButtonViewList0");
  SeeScreen("Mypage");
  EXPECT_EQ(Stored(1).deckName, "Unsaved");
  EXPECT_EQ(Saves(), 1u);
}

TEST_F(DeckDetailWalk, AChoiceOutlastsALockInTheDetailsAndIsNotLeftUnasked) {
  OnServer([](Player& ann) {
    // Makes the list long enough to be scrolled to the offset of 600 that is compared later.
    for (int copy = 0; copy < 50; copy++) Standin::GiveCard(ann, knife, 1);
  });
  Open();
  ChooseFor(MainWeapon);
  // The spear is already in the first slot, so this takes it off. That it is still stored there at
  // the end shows that the choice was discarded.
  Choose(Owned(spear));
  const Ref<ListView> list = ObjectAt("cardViewList")->GetComponent<CardViewList>()->scroller;
  list->SetOffset(600);
  const auto card = work->FindCard(Owned(knife, false));
  BaseController::Instance()->OnPressCard(card->CardMstId(), card->CardDataId(), {});
  Tap("lockIconOpenButton");
  // The question has to come from the details as well as from the selection below them. Cancelling
  // must leave the player on the same screen, and only after the first round is there a details
  // screen to go back from.
  for (const char* screen : {"CardDetail", "DeckMultiCardSelection"}) {
    Tap("footerButtonViewList0");
    SeeWords("discard your changes");
    Tap("cancelBtn");
    SeeScreen(screen);
    if (!list->GetObject().IsActive()) PressBack();
  }
  EXPECT_TRUE(card->IsProtect());
  EXPECT_FLOAT_EQ(list->Offset(), 600);
  Tap("footerButtonViewList0");
  SeeMessage("discard your changes");
  SeeScreen("Mypage");
  EXPECT_EQ(Stored(1).weaponCardDataIds[0], Owned(spear));
}

// It once went on with the cards and slots that it had loaded at first.
TEST_F(DeckDetailWalk, ADeckThatIsReachedThroughTheHistoryKnowsWhatHappenedMeanwhile) {
  Open();
  const int spare = Owned(clapper);
  Type("titleInput", "Saved");
  Tap("footerButtonViewList3");
  SeeScreen("MergeMenu");
  // Changes the deck, the cards and the support slots on the server while the player is on another
  // screen.
  OnServer([&](Player& ann) {
    std::erase_if(Standin::CardsOf(ann), [&](const auto& card) { return card.cardDataId == spare; });
    ann.One<UserDataRecord>().maxSupportJob = 3;
    Standin::DeckOf(ann, 1).deckName = "Edited elsewhere";
    Standin::DeckOf(ann, 1).weaponCardDataIds[1] = 0;
  });
  // Drops the client's copies, so that the return has to fetch the player and the cards again.
  Rdb::Instance().DeleteAll<UserDataRecord>();
  Rdb::Instance().DeleteAll<Data::Card::CardDataRecord>();
  BaseController::Instance()->OnTransitionSceneBackStart();
  SeePopup("SupportJobMaxReleasePopup");
  EXPECT_FALSE(work->FindCard(spare));
  // The list of support jobs grows with the new maximum of 3, as the work is brought up to date
  // and not just shown again.
  EXPECT_EQ(work->DeckSupportJobMstIds().size(), 3u);
  EXPECT_EQ(work->DeckName(), "Edited elsewhere");
  EXPECT_EQ(work->MainWeaponCardDataIds()[1], 0);
}

TEST_F(DeckDetailWalk, DiscardedChangesDontComeBackThroughTheHistory) {
  // Leaves from the selection, accepts the loss of the changes and returns. The history must lead
  // to the deck itself, with the stored state.
  const auto discardAndComeBack = [&] {
    Tap("footerButtonViewList3");
    SeeMessage("No weapon is set");
    SeeScreen("MergeMenu");
    BaseController::Instance()->OnTransitionSceneBackStart();
    SeeScreen("DeckDetail");
  };
  Open();
  const Ids weapons = Held(MainWeapon);
  Tap("resetButton");
  Tap("okBtn");
  EXPECT_THAT(Held(MainWeapon), IsEmpty());
  ChooseFor(MainWeapon);
  discardAndComeBack();
  EXPECT_EQ(Held(MainWeapon), weapons);

  // The same for a deck that was never saved, where coming back must give an empty one.
  BaseController::Instance()->OnTransitionSceneStart("DeckDetail",
                                                     DeckDetailInitialData{.characterDataId = 1, .Work = WorkOf(0)});
  SeeText("mainWeaponCostParts/deckCostText", "0/62");
  work->MainProtectorCardDataIds()[0] = Owned(hood);
  // The hood was written into the work past the screen, so the start of the editing has to be told
  // to the work as well.
  work->StartEditing();
  discardAndComeBack();
  EXPECT_THAT(Held(MainProtector), IsEmpty());
}

// It was lost when the player had been elsewhere in between, which had saved the deck as it was.
TEST_F(DeckDetailWalk, AChoiceThatIsGoneOnWithAfterAVisitElsewhereIsSaved) {
  Open();
  // Leaves an open selection for the merge menu and comes back through the history, which has to
  // reopen the same selection.
  const auto visitElsewhere = [&](const char* selection) {
    SeeScreen(selection);
    Tap("footerButtonViewList3");
    SeeScreen("MergeMenu");
    BaseController::Instance()->OnTransitionSceneBackStart();
    SeeScreen(selection);
  };
  // Read before the selection opens, to have a card that is certainly in the deck and can be taken
  // off.
  const int last = Held(MainWeapon).back();
  ChooseFor(MainWeapon);
  visitElsewhere("DeckMultiCardSelection");
  Choose(last);  // takes it off
  Confirm();
  PressBack();
  SeeScreen("Mypage");
  EXPECT_THAT(Stored(1).weaponCardDataIds, testing::Not(testing::Contains(last)));

  // Repeats the visit with the single selection. There, choosing the card that the slot already
  // holds empties the slot and returns without a confirmation, so 0 is stored at index 1.
  Kvs::Instance().SetData(Data::Card::CardSelectModeValue{.mode = 1});
  BaseController::Instance()->OnTransitionSceneStart(
      "DeckDetail", DeckDetailInitialData{.deckDataId = 1, .characterDataId = 1, .Work = WorkOf(1)});
  Tap(Slot(MainWeapon, 1));
  visitElsewhere("CardSelection");
  Choose(work->MainWeaponCardDataIds()[1]);
  SeeScreen("DeckDetail");
  Tap("backButton");
  SeeScreen("Mypage");
  EXPECT_EQ(Stored(1).weaponCardDataIds[1], 0);
}

TEST_F(DeckDetailWalk, AFilterThatHidesAllWeaponsIsNoLackOfThemHereNorInTheMerge) {
  Open();
  ChooseFor(MainWeapon);
  Tap("refineButton");
  // The word matches no weapon. The filter is still in force in the merge, where the list must
  // also say that there is nothing to show, not that the player lacks gear.
  Type("freeWord/inputField", "Qqq");
  Tap("okButton");
  SeeText("noDataText", "There is nothing to show.");
  BaseController::Instance()->OnTransitionSceneStart(
      "CardBaseSelection", CardBaseSelectionInitialData{CardBaseSelectionInitialData::PageType::Merge});
  SeeScreen("CardBaseSelection");
  SeeText("noDataText", "There is nothing to show.");
}

TEST_F(DeckDetailWalk, ADeckWithoutSlotsOpensEmpty) {
  // Only job and name are given, so the lists of slots start without entries. The screen has to
  // cope with that, and leaving must raise no question as nothing was changed.
  OnServer([](Player& ann) { Standin::AddDeck(ann, {.characterDataId = 1, .deckName = "Bare"}); });
  Open(2);
  SeeText("tabs0/countParts", "0/20");
  PressBack();
  SeeScreen("Mypage");
}

TEST_F(DeckDetailWalk, ACardOfTheOtherSideGoesBackWhenItIsLetGo) {
  Open();
  const Ids main = Held(MainWeapon);
  Tap("subDeckChangeButton");
  ChooseFor(SubWeapon);
  Tap("openButton");
  // Both ways of letting go have to return the borrowed cards. If one stayed on the sub side, the
  // total would still show a difference.
  for (const std::string way : {"selectResetButton", "selectUndoButton"}) {
    Choose(main[1]);
    Choose(main[0]);
    Tap(way);
    SeeNo("totalOffset/offsetValueText");
  }
  Choose(main[1]);
  Confirm();
  See("subDeckCardTabMenuParts");
  EXPECT_THAT(Held(SubWeapon), ElementsAre(main[1]));
  // The moved card is gone from the main side and the others keep their order. Held leaves out the
  // gap, so this does not tell whether they moved up.
  EXPECT_THAT(Held(MainWeapon), ElementsAre(main[0], main[2], main[3], main[4]));
}

TEST_F(DeckDetailWalk, AChoiceIsRefusedWithItsReasonAndNotLostUnasked) {
  OnServer([](Player& ann) { ann.One<UserDataRecord>().maxDeckCardNum = 6; });
  Open();
  const Ids main = Held(MainWeapon);
  ChooseFor(MainWeapon);
  Choose(Owned(knife, false));
  // The other copy of a knife already worn is refused as soon as it is chosen, while the cost is
  // only looked at when the choice is confirmed.
  SeeMessage("The same gear");
  Choose(Owned(clapper));
  // Lowers the limit only in the player model that the work keeps. The server's limit stays the
  // same, so it is the client that refuses.
  work->UserModelCache()->deckCost = 1;
  Tap("okButton");
  SeeMessage("cost limit");

  Tap("singleButton");
  SeeWords("discard your changes");
  // Back answers the question with a no, and the multiple selection is still there. The second
  // press asks again, this time as a leave, and the OK then drops the choice.
  PressBack();
  See("multiOffButton");
  PressBack();
  SeeMessage("discard your changes");
  SeeScreen("DeckDetail");
  EXPECT_EQ(Held(MainWeapon), main);
}

TEST_F(DeckDetailWalk, AnEmptiedDeckIsAskedAboutOnceAndNotSaved) {
  Open();
  ChooseFor(MainWeapon);
  Tap("selectResetButton");
  Tap("scroller#0/cardPartsTileList0");
  SeeText("scroller#0/cardPartsTileList0/cardSelectFrame", "1");
  // Shows the chosen cards in a popup. Tapping the only one and confirming takes it off again, so
  // the next OK is for an empty choice.
  Tap("deckDetailButton");
  Tap("SelectedCardPopup/scrollView#0");
  Tap("executeButton");
  Tap("okButton");
  SeeMessage("will be taken off");
  Tap("deckCardSelectCompleteButton");
  SeeScreen("DeckDetail");
  Tap("resetButton");
  Tap("okBtn");
  EXPECT_THAT(Held(MainProtector), IsEmpty());
  PressBack();
  // Cancelling must keep the changes and the state of editing, or the next press would leave
  // without asking.
  Tap("cancelBtn");
  EXPECT_TRUE(work->IsStartEditing());
  PressBack();
  SeeMessage("No weapon is set");
  SeeScreen("Mypage");
  // A deck without a weapon is left only at the price of its changes, so no request may go out.
  EXPECT_EQ(Saves(), 0u);
}

TEST_F(DeckDetailWalk, ARecommendationFillsASideAndARefusedOneChangesNothing) {
  Open(0);
  Tap("mainRecommendButton");
  // Nothing has been wished for yet, so the recommendation cannot be started.
  EXPECT_FALSE(CanTap("okButton"));
  Tap("deckRecommendAttributeView/buttons0");
  Tap("deckRecommendStrongestView/buttons0");
  // The wish for the strongest takes the place of the attribute, so the first mark must be gone.
  SeeNo("deckRecommendAttributeView/buttons0/chosenImage");
  Tap("okButton");
  SeeMessage("The best weapons");
  SeeNoPopup();
  const Ids main = Held(MainWeapon);
  ASSERT_FALSE(main.empty());

  Tap("subDeckChangeButton");
  Tap("subRecommendButton");
  SeeMessage("The best sub weapons");
  EXPECT_FALSE(Held(SubWeapon).empty());
  // No job has this id, so the server refuses. The main side filled before has to stay as it was.
  work->SetCharacterDataId(999);
  Tap("subRecommendButton");
  SeePopup("CommonOKPopup");
  EXPECT_EQ(Held(MainWeapon), main);
}

TEST_F(DeckDetailWalk, ACancelledChoiceOfLimitBreakSkillsLeavesNothing) {
  Open();
  Tap("selectLimitBreakSkillButtonNormal");
  Tap(Slot(MainWeapon, 1));
  SeeText("selectedCountNum", "1/2");
  // The other tabs are closed while skills are being chosen, so this choice has to be ended first.
  EXPECT_FALSE(CanTap("tabs1/offButton"));
  BaseController::Instance()->OnShowErrorPopup({{.reason = "Not now."}});
  SeePopup("CommonOKPopup");
  SeeWords("Not now.");
  Pass(1);
  // The first press closes only the error, and the count is still "1/2". The second ends the
  // choice of skills, which must leave neither a skill nor a started edit behind.
  PressBack();
  SeeNoPopup();
  SeeText("selectedCountNum", "1/2");
  PressBack();
  SeeNo("selectedCountNum");
  EXPECT_THAT(work->MainWeaponLimitBreakCardIds(), IsEmpty());
  EXPECT_FALSE(work->IsStartEditing());
  Tap("subDeckChangeButton");
  Tap("selectLimitBreakSkillButtonGrayedOut");
  SeePopup("CommonOKPopup");
}

TEST_F(DeckDetailWalk, TheChangeOfOneCardShowsTheRowsOfItsKind) {
  Open();
  // Opens the popup with differences given by hand, so that the texts do not depend on real
  // totals. A before of 0 stands for an empty slot and passes no card.
  const auto show = [&](int before, int after) {
    const auto deck = Await(DeckModelRepository::GetDeckModel(1));
    deck->SetDifference({.attack = 1500, .defence = -20, .totalPower = 1480, .fireCount = 1, .windCount = -1});
    BaseController::Instance()->OnShowPopup(
        "DeckStatusConfirmPopUpParts",
        DeckStatusConfirmInitialData{deck, before ? work->FindCard(Owned(before)) : nullptr,
                                     work->FindCard(Owned(after)), 60, 61});
    Pass(1);
    Shot("the change");
  };
  show(spear, crossbow);
  SeeText("after/questSkill/levelText", "1");
  // Gains and losses differ in sign and colour, and thousands are separated, so 1500 reads
  // "+1,500". A value without a difference, such as magicAttack here, shows no offset.
  SeeText("deckStatus/attack/offsetValueText", "<color=#B42F00>+1,500</color>");
  SeeText("deckStatus/defence/offsetValueText", "<color=#1E8A7A>-20</color>");
  SeeNo("deckStatus/magicAttack/offsetValueText");
  See("after/limitBreakSkill");
  Tap("pageTabs/secondButton");
  See("after/gvgSkill/skillAttackRangeValue");
  Tap("deckCardSkillDetailChangeButtonParts/firstButton");
  See("before/questSkill/skillLevelValue");
  PressBack();

  show(hood, 202);
  SeeNo("deckStatus/attack");
  See("before/questSupportSkill");
  PressBack();

  // With no card before, there is nothing to compare: the arrow and the buttons that switch
  // between the skills are missing.
  show(0, 302);
  SeeNo("cardSkillStatus/arrow");
  Tap("pageTabs/secondButton");
  See("after/gvgSkill/skillLeadTimeValue");
  SeeNo("deckCardSkillDetailChangeButtonParts");
}

TEST_F(DeckDetailWalk, AnotherProtectorChangesNoCountOfElements) {
  constexpr int strawHat = 209;  // of the wind, as the hood is of fire
  OnServer([](Player& ann) { Standin::GiveCard(ann, strawHat); });
  Open();
  // Puts back the default in place of the mode set by Open, so the slot leads to the single
  // selection.
  Kvs::Instance().SetData(Data::Card::CardSelectModeValue{});
  Tap("tabs1/offButton");
  Tap(Slot(MainProtector, 0));
  SeeScreen("CardSelection");
  Choose(Owned(strawHat));
  // The total must show a difference while fire and wind show none, although the two protectors
  // differ in element.
  See("deckStatus/totalPower/offsetValueText");
  SeeNo("attributes/fire/offsetValueText");
  SeeNo("attributes/wind/offsetValueText");
}

TEST_F(DeckDetailWalk, MoreSupportSlotsAreAnnouncedOnce) {
  // The first visit is made with the old maximum, so that the second one finds more slots than the
  // player last saw.
  EarlierRun([&] { Open(); });
  OnServer([](Player& ann) { ann.One<UserDataRecord>().maxSupportJob = 3; });
  Open();
  SeePopup("SupportJobMaxReleasePopup");
  Tap("okBtn");
  Tap("tabs3/offButton");
  EXPECT_EQ(CountRows("grids6"), 3);
  EXPECT_FALSE(CanTap("subDeckChangeButton"));
  Tap("tabs2/offButton");
  ChooseFor(MainArt);
  PressBack();
  SeeScreen("DeckDetail");
  // Coming back from a selection loads the deck screen again and must not repeat the announcement.
  SeeNoPopup();
}

TEST_F(DeckDetailWalk, ABoostOfTheJobIsExplainedUntilItHasEnded) {
  Start("DeckTop");
  Data::Mst::CharacterAbilitySpecialEffectMstRecord boost;  // no download brings these
  boost.characterMstId = 1;
  boost.endTime = ServerTime::JstNow() + TimeSpan::FromMinutes(5);
  // Written before the deck is opened, so that the button is there when the screen looks for a
  // boost.
  Rdb::Instance().RegistrationDataAtLocalDB(boost);
  Tap("deckListScrollView#0/deckEditButton");
  Tap("confirmGvgSpecialEffectButton");
  SeePopup("JobConfirmGvgSpecialEffectPopupParts");
  Tap("closeButton");
  // Six minutes take the clock past the end, which was five minutes away. The button is still
  // shown until it is tapped, then a message comes and it disappears.
  MoveClock(TimeSpan::FromMinutes(6));
  Tap("confirmGvgSpecialEffectButton");
  Tap("okBtn");
  SeeNo("confirmGvgSpecialEffectButton");
}

TEST_F(DeckDetailWalk, AStoredDeckIsLookedAtAndMadeTheMainSet) {
  Start();
  Await(DeckApi::CopyDeck({.deckDataId = 1}));
  BaseController::Instance()->OnTransitionSceneStart("DeckSetConfirm", DeckSetConfirmInitialData{2});
  const std::string power = TextOf("totalPower/valueText");
  Tap("deckSetCardParts/grids0#7");  // is empty
  SeeNoPopup();
  Tap("deckSetButton");
  // Two messages in a row: the first asks for consent, the second tells that it is done. Only then
  // does the button go.
  SeeMessage("use it in the Colosseum");
  SeeMessage("your main set now");
  SeeNo("deckSetButton");
  Tap("editButton");
  SeeScreen("DeckDetail");
  See("deckGvgUsedIconImage");
  SeeText("totalPower/valueText", power);
}

TEST_F(DeckDetailWalk, TheGuidesReleaseTheSupportJobs) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t59 = false; });
  Start("DeckDetail", DeckDetailInitialData{.deckDataId = 1, .isPlaySupportJobMiniTutorial = true});
  SeePopup("MiniTutorialPopupParts");
  // The tab of the support jobs stays hidden until the guides have been read.
  SeeNo("tabs3");
  ReadGuides();
  Tap("tabs3/offButton");
  EXPECT_EQ(CountRows("grids6"), 2);
  // The flag lives in the initial data, which also serves a return to this screen, so it must be
  // cleared or the guides would play again.
  EXPECT_FALSE(BaseController::GetCurrentSceneInitialData().As<DeckDetailInitialData>()->isPlaySupportJobMiniTutorial);
}

// They once stayed away until the deck was left for good.
TEST_F(DeckDetailWalk, SupportSlotsThatCannotBeLearnedComeWithTheNextVisit) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t59 = false; });
  Start("DeckDetail", DeckDetailInitialData{.deckDataId = 1, .isPlaySupportJobMiniTutorial = true});
  OnServer([](Player& ann) { ann.One<UserDataRecord>().maxSupportJob = 3; });
  // The guides themselves go through, but loading the player after them fails, so the new maximum
  // of 3 is not known yet.
  server.faults.Add({.path = "/api/user/get_user_data", .errorCode = 10'001});
  ReadGuides();
  Tap("okBtn");
  SeeNoPopup();
  // A visit to a selection and back is enough to load what was missed, without leaving the deck
  // for good.
  Tap(Slot(MainWeapon, 0));
  SeeScreen("CardSelection");
  PressBack();
  SeeScreen("DeckDetail");
  Tap("tabs3/offButton");
  EXPECT_EQ(CountRows("grids6"), 3);
}

// Only a leave that goes ahead takes the selection out of the history.
TEST_F(DeckDetailWalk, ALeaveThatIsHeldUpKeepsTheHistory) {
  Open();
  ChooseFor(MainWeapon);
  const size_t history = BaseController::queueDatas().size();
  // An empty name holds up the leave. The history is counted around the attempt, and the back key
  // must still lead from the selection to the deck.
  work->SetDeckName("");
  BaseController::Instance()->PreTransitionSequence("ItemShopTop", {});
  SeeMessage("give the gear set a name");
  EXPECT_EQ(BaseController::queueDatas().size(), history);
  PressBack();
  SeeScreen("DeckDetail");
}

TEST_F(DeckDetailWalk, ABadNameHoldsNobodyOnAScreenThatCouldNotLoad) {
  Open();
  const std::string before = Stored(1).deckName;
  Type("titleInput", "ngword");
  ChooseFor(MainWeapon);
  // Without local records the return to the deck has to load them, and the fault added next makes
  // that load fail.
  DeckApi::DeleteRecordsAtGetDeckData();
  server.faults.Add({.path = "/api/deck/*", .errorCode = 10'001});
  PressBack();
  SeeScreen("DeckDetail");
  SeePopup("CommonOKPopup");
  // Cleared before the OK, so that the save which follows reaches the server and is refused for
  // the name alone.
  server.faults.Clear();
  Tap("okBtn");
  SeeMessage("can't be used");
  SeeScreen("Mypage");
  // The one request is the refused save. The player gets home all the same, and the stored name
  // has not changed.
  EXPECT_EQ(Saves(), 1u);
  EXPECT_EQ(Stored(1).deckName, before);
}

// The back key once closed these messages without what their OK does: on the one screen the player stayed for good, on
// the other each press saved the deck again.
TEST_F(DeckDetailWalk, TheBackKeyConfirmsWhatOnlyLeadsBack) {
  const auto refuse = [&](const char* calls) {
    // Lasts for every matching call, so pressing on can never succeed by a second try.
    server.faults.Add({.path = calls, .times = Fault::Always, .errorCode = 10'001});
  };
  // Presses back twice on the message and expects to end on the home screen with the game still
  // usable.
  const auto pressUntilHome = [&] {
    SeePopup("CommonOKPopup");
    PressBackTwice();
    Pass(1);
    SeeScreen("Mypage");
    SeeThatPlayerCanGoOn();
  };
  EarlierRun([&] {
    refuse("/api/deck/*");
    Open();
    pressUntilHome();
  });
  Open();
  Type("titleInput", "Refused");
  refuse("*update_deck_card_data");
  PressBack();
  pressUntilHome();
  // Two presses on the message must not send the save again. The second half leaves from a
  // selection through the footer and may add just one more.
  EXPECT_EQ(Saves(), 1u);

  BaseController::Instance()->OnTransitionSceneStart(
      "DeckDetail", DeckDetailInitialData{.deckDataId = 1, .characterDataId = 1, .Work = WorkOf(1)});
  Type("titleInput", "Refused");
  ChooseFor(MainWeapon);
  Tap("footerButtonViewList0");
  pressUntilHome();
  EXPECT_EQ(Saves(), 2u);
}

TEST_F(DeckDetailWalk, EveryCallMayFail) {
  // The walk opens a deck, asks for a recommendation and leaves with a save, so that calls of each
  // of these kinds get their turn to fail. It begins with Open, so it can be played again from the
  // start.
  FailEachCall([&] {
    Open();
    Tap("subDeckChangeButton");
    Tap("subRecommendButton");
    Tap("okBtn");
    Tap("backButton");
    SeeScreen("Mypage");
  });
}

}  // namespace
}  // namespace Play
