/*
 * Drives the deck editing extension through a bare screen and checks when leaving that screen
 * sends a save and what is stored by it. DeckEditing::Open fills an EquipmentEditWork that the
 * fixture and the screen share, so a test changes the work directly and then leaves. Leaving runs
 * PreTransitionSequence, which hands the work and the pending transition to the extension. The
 * server's request list tells how many saves went out.
 */
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/deck/DeckEditingControllerExtension.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/user/UserModel.h"
#include "standin/card/CharacterBoards.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

class EditingScreen : public BaseController {
 public:
  WIRED_SELF(DeckEditingControllerExtension, deckEditing);
  WIRED(Button, leaveButton);
  Ptr<EquipmentEditWork> work;

  void OnStart() override {
    leaveButton->onClick.Add([this] { OnTransitionSceneStart("Elsewhere"); });
  }
  // The extension gets the rest of the transition along with the work, so it can ask, save or
  // refuse before the scene changes.
  void PreTransitionSequence(const std::string& sceneName, Routine sequence) override {
    deckEditing->PreTransitionSequence(work, sceneName, std::move(sequence));
  }
};
class OtherScreen : public BaseController {};
SCENE("Editing", EditingScreen);
SCENE("Elsewhere", OtherScreen);

struct DeckEditing : DeckFixture {
  // As the deck's screen does; the id 0 is a new deck.
  bool Open(int deckDataId = 1) {
    // The screen comes first, because the extension that loads the slots further down belongs to
    // it.
    Start("Editing");
    screen = BaseController::GetController<EditingScreen>("Editing");
    work = screen->work = MakePtr<EquipmentEditWork>();
    work->SetDeckDataId(deckDataId);
    work->SetCharacterDataId(1);
    work->SetDeckName(Await(DeckModelRepository::GetDeckModel(deckDataId))->DeckName());
    work->SetCardModelListCache(Await(CardModelRepository::GetCardModelList()).value());
    work->SetCharacterModelListCache(Await(CharacterModelRepository::GetCharacterModelList()).value());
    work->SetUserModelCache(UserModelRepository::GetOwn());
    work->SetDeckConfigModelCache(ConfigRepository::Get<Config::DeckConfigModel>());
    // A stored deck loads its slots from the server, and false means that this load failed. A new
    // deck has nothing to load, so only its capacity is set up.
    if (deckDataId != 0) return Await(screen->deckEditing->GenerateDeckCardWithWork(work));
    screen->deckEditing->InitializeEquipmentCapacity(*work);
    return true;
  }
  // The player tries to leave, is told something, and stays as if nothing had happened.
  void SeeHeldUp(const std::string& words, const std::string& button) {
    // A transition that was held up must not leave an entry in the scene history, or a later step
    // back would go wrong.
    const size_t history = BaseController::queueDatas().size();
    Tap("leaveButton");
    SeeWords(words);
    Tap(button);
    SeeNoPopup();
    SeeThatPlayerCanGoOn();
    EXPECT_EQ(CurrentScreen(), "Editing");
    EXPECT_EQ(BaseController::queueDatas().size(), history);
  }
  size_t Saves() { return server.requests.All("*update_deck_card_data").size(); }

  Ref<EditingScreen> screen;
  Ptr<EquipmentEditWork> work;
};

TEST_F(DeckEditing, ANewDeckIsSavedOnceAndHasThePowerThatWasShown) {
  constexpr int lessSpInQuests = 1110;  // on the board of its character
  OnServer([](Player& ann) { ann.All<Standin::OpenedNode>().push_back({lessSpInQuests}); });
  Open(0);
  work->SetDeckName("Two words");
  work->MainWeaponCardDataIds()[0] = Owned(knife);
  work->MainWeaponCardDataIds()[3] = Owned(crossbow);
  work->MainProtectorCardDataIds()[0] = Owned(hood);
  work->SubWeaponCardDataIds()[1] = Owned(fiddle);
  // Both limit-break lists name cards that were put into slots just above: the crossbow in main
  // slot 3 and the fiddle in sub slot 1.
  work->SetMainWeaponLimitBreakCardIds({Owned(crossbow)});
  work->SetSubWeaponLimitBreakCardIds({Owned(fiddle)});
  work->DeckSupportJobMstIds()[1] = 3;
  // The slots were written as bare ids, so the models kept beside them are refreshed before a deck
  // model is built from the work.
  work->RefreshAllModelsCaches();
  work->StartEditing();
  // Taken before the awakened skills are switched on, as the lower value that the shown power has
  // to exceed.
  const int unawakened = screen->deckEditing->CreateDeckModel(*work)->TotalPower();
  screen->deckEditing->SetActiveAwakenedSkillItr();
  const auto shown = screen->deckEditing->CreateDeckModel(*work);
  EXPECT_GT(shown->TotalPower(), unawakened);
  EXPECT_EQ(shown->QuestSpReductionLevel(), 1);

  // Two starts with no wait between them act like a double tap, and only one save may come of it.
  screen->OnTransitionSceneStart("Elsewhere");
  screen->OnTransitionSceneStart("Elsewhere");
  SeeScreen("Elsewhere");
  EXPECT_EQ(Saves(), 1u);
  // The work was opened with the id 0 and takes over the id that the server gave. The main set is
  // 1, so the new deck is 2.
  EXPECT_EQ(work->DeckDataId(), 2);
  EXPECT_FALSE(work->IsStartEditing());
  const auto decks = Await(DeckModelRepository::GetDeckModelList()).value();
  ASSERT_EQ(decks.size(), 2u);
  EXPECT_EQ(decks[1]->TotalPower(), shown->TotalPower());
  EXPECT_EQ(decks[1]->MaxHp(), shown->MaxHp());

  // A copy of the object and not of the pointer, so it keeps its ids when the work is cleared and
  // serves as the measure for the reload.
  EquipmentEditWork saved = *work;
  DeckEditingControllerExtension::ClearEquipmentIds(*work);
  // The editing screen has been left, so the current screen gets an extension of its own for the
  // reload.
  const auto editing = BaseController::Instance()->GetObject().AddComponent<DeckEditingControllerExtension>();
  ASSERT_TRUE(Await(editing->GenerateDeckCardWithWork(work)));
  for (const DeckSlotKind& kind : DeckSlotKind::OfCards())
    EXPECT_EQ(work->GetDeckCardDataIdsOf(kind.type), saved.GetDeckCardDataIdsOf(kind.type));
  EXPECT_EQ(work->SubWeaponLimitBreakCardIds(), saved.SubWeaponLimitBreakCardIds());
  EXPECT_EQ(work->DeckSupportJobMstIds(), saved.DeckSupportJobMstIds());
}

TEST_F(DeckEditing, WhatCantBeSavedHoldsThePlayerUp) {
  Open();
  for (const auto& [name, words] : {std::pair{"", "give the gear set a name"}, {"ng <b>wo</b>rd", "can't be used"}}) {
    work->SetDeckName(name);
    SeeHeldUp(words, "okBtn");
  }
  work->SetDeckName("Fine");
  work->StartEditing();
  // The set already has five weapons, and a further one in slot 5 takes it over the cost limit.
  work->MainWeaponCardDataIds()[5] = Owned(clapper);
  SeeHeldUp("cost limit", "cancelBtn");
  // Slot 5 is emptied as well, so the cost no longer matters and the empty first slot is what gets
  // reported.
  work->MainWeaponCardDataIds()[0] = work->MainWeaponCardDataIds()[5] = 0;
  SeeHeldUp("first slot", "cancelBtn");

  // Going back asks too, but okBtn here gives the changes up: the screen goes and no save is sent.
  screen->OnTransitionSceneBackStart();
  Tap("okBtn");
  WaitUntil("the screen to go", [&] { return !screen; });
  SeeNoPopup();
  EXPECT_EQ(Saves(), 0u);
}

TEST_F(DeckEditing, AMutedPlayerSavesUnderTheNameThatTheDeckHas) {
  OnServer([](Player& ann) { ann.account.isMuted = true; });
  Open();
  work->SetDeckName("Unheard");
  SeeHeldUp("can't be used", "okBtn");
  // This is the name the deck already has, so a muted player may save with it.
  work->SetDeckName("First Gear Set");
  work->StartEditing();
  Tap("leaveButton");
  SeeScreen("Elsewhere");
  EXPECT_EQ(Saves(), 1u);
}

TEST_F(DeckEditing, AFailedSaveLeavesAfterItsMessage) {
  Open();
  // The job 1 is already the main job of this deck, so naming it as a support job makes the save
  // fail.
  work->DeckSupportJobMstIds()[0] = 1;
  work->StartEditing();
  Tap("leaveButton");
  SeeWords("only once");
  Tap("okBtn");
  SeeScreen("Elsewhere");
  // Only a save that succeeds ends the editing state, so it is still set here although the screen
  // was left.
  EXPECT_TRUE(work->IsStartEditing());
  EXPECT_EQ(DeckModelRepository::GetAll().size(), 1u);
}

TEST_F(DeckEditing, ACutSaveIsRepeated) {
  Open();
  work->SetDeckName("Again");
  work->StartEditing();
  // Set after Open, so that just the save is cut. The okBtn below answers the message, and the
  // repeated save must store the new name.
  server.faults.Add({.path = "*update_deck_card_data", .delivery = Delivery::CutInTheMiddle});
  Tap("leaveButton");
  Tap("okBtn");
  SeeScreen("Elsewhere");
  EXPECT_EQ(Stored(1).deckName, "Again");
}

TEST_F(DeckEditing, ADeckWhoseSlotsDidNotComeIsNeverSaved) {
  // The fault has to be in place before Open, as the slots are loaded there.
  server.faults.Add({.path = "*get_deck_detail_data", .errorCode = 10'001});
  EXPECT_FALSE(Open());
  Tap("okBtn");
  // Marks the work as edited, so the missing save is due to the failed load and not to a lack of
  // changes.
  work->StartEditing();
  Tap("leaveButton");
  SeeScreen("Elsewhere");
  EXPECT_EQ(Saves(), 0u);
}

}  // namespace
}  // namespace Play
