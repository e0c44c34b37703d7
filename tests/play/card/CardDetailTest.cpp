/*
 * Plays through the card detail screen in a running game. Tests hand Open() or Start() the initial
 * data, tap objects by name, and read the outcome from the screen, from the server's player in
 * OnServer(), or from the requests the server recorded. Open() puts the detail above the current
 * screen, so that Back has somewhere to return to. The data tells owned cards, stored cards and
 * mere previews apart, which decides whether there is a lock and whether the server hears of story
 * steps.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card/CardStory.h"
#include "game/view/card/CardViewList.h"
#include "standin/card/Growth.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

// Master ids, but for kindled: it is the offset to a card's evolved form, so minuteHand + kindled
// is 106 + 1000 = 1106.
constexpr int minuteHand = 106, kindled = 1000, helm = 205, wolf = 302, endlessBlade = 117;

struct CardDetailWalk : DeckFixture {
  // Above the home screen, with these cards to page through.
  void Open(CardDetailInitialData data, const std::vector<int>& pageMstIds = {}) {
    if (CurrentScreen().empty()) Start();
    // An id of 0 becomes a null entry, a gap in the list that paging has to step over.
    for (const int id : pageMstIds) data.cardModelList.push_back(id ? CardModelRepository::MakeCardModel(id) : nullptr);
    BaseController::Instance()->OnAliveTransitionSceneStart("CardDetail", std::move(data));
    SeeScreen("CardDetail");
  }
  size_t StoryCalls() { return server.requests.All("*update_card_story_step").size(); }
  static std::string Tile(int row, int column) { return fmt::format("scroller#{}/cardPartsTileList#{}", row, column); }
};

TEST_F(CardDetailWalk, ACardIsLockedAndTheListIsWhereItWas) {
  OnServer([](Player& ann) {
    for (int i = 0; i < 30; i++) Standin::GiveCard(ann, knife);
  });
  Start("CardBaseSelection", CardBaseSelectionInitialData{});
  const auto list = ObjectAt("cardViewList")->GetComponent<CardViewList>();
  Hold(Tile(9, 0));
  SeeScreen("CardDetail");
  const float place = list->scroller->Offset();
  const size_t rowsInSight = list->scroller->VisibleCells().size();
  // Pages on from the card of Tile(9, 0) to its neighbour, so the lock set below must turn up on
  // Tile(9, 1) and not on the held tile.
  Tap("rightButton");
  Tap("questSkill");
  SeePopup("CommonCardSkillPopUpParts");
  See("questSkillParts/gaugeSlider");
  PressBack();
  Tap("lockIconOpenButton");
  See("lockIconCloseButton");
  PressBack();
  SeeScreen("CardBaseSelection");
  // At offset 0 the next check would pass even if the list had been rebuilt from the top.
  EXPECT_GT(place, 0);
  EXPECT_EQ(list->scroller->Offset(), place);
  EXPECT_EQ(list->scroller->VisibleCells().size(), rowsInSight);
  See(Tile(9, 1) + "/cardProtectedIconImage");
  SeeNo(Tile(9, 0) + "/cardProtectedIconImage");
}

TEST_F(CardDetailWalk, ANewStepOfTheStoryOpensOnce) {
  Open({.cardDataId = Owned(minuteHand)});
  Tap("storyChangeButton");
  SeeWords("They are small.");
  SeeText("storyLockTitleText", "Story, part 3");
  Tap("statusChangeButton");
  See("cardSkillParts");
  Tap("storyChangeButton");
  EXPECT_TRUE(IsShown("storyValueText"));
  EXPECT_EQ(StoryCalls(), 1u);
  OnServer([&, id = Owned(minuteHand)](Player& ann) { EXPECT_EQ(Standin::CardOf(ann, id).openedStoryStep, 2); });
}

TEST_F(CardDetailWalk, TheStoryFollowsFormAndLevel) {
  Start();
  const auto base = CardModelRepository::MakeCardModel(minuteHand);
  const auto evolved = CardModelRepository::MakeCardModel(minuteHand + kindled);
  const auto entry = [](int id, int level) { return CollectionDataModel({.objectId = id, .objectMaxLv = level}); };
  // The base card opens steps 1 and 2, its evolved form 3 and 4, and the second of each pair needs
  // the level. An empty next means that nothing is left to unlock. The last case passes the base
  // model, yet the collection's entry for 1106 at level 1 is enough for step 3.
  const struct {
    CardStory story;
    int lastOpen;
    std::optional<int> next;
  } cases[] = {{CardStory::Of(*base, base->Level() - 1), 1, 2},
               {CardStory::Of(*base, base->Level()), 2, 3},
               {CardStory::Of(*evolved, 1), 3, 4},
               {CardStory::Of(*evolved, evolved->Level()), 4, {}},
               {CardStory::OfCollection(*base, {entry(minuteHand, 99), entry(minuteHand + kindled, 1)}), 3, 4}};
  for (const auto& each : cases) {
    EXPECT_EQ(each.story.LastOpenStep(), each.lastOpen);
    EXPECT_EQ(each.story.NextNumber(), each.next);
  }
  // The space before the number comes from the English text; it once read "Level60".
  EXPECT_EQ(cases[0].story.GetCondition(), "Level " + std::to_string(base->OriginalMaxLevel()) + " unlocks it");
}

TEST_F(CardDetailWalk, StoredCardsGoByTheirPlaceInTheWarehouse) {
  using Stored = Data::Storage::CardStorageDataRecord;
  OnServer([](Player& ann) {
    ann.All<Stored>().clear();
    for (const int id : {71, 72}) {
      Stored& stored = ann.All<Stored>().emplace_back();
      // The cast assigns just the base part of the record. Both records thus copy the same card,
      // and cardStorageDataId is what tells them apart.
      static_cast<Data::Card::CardDataRecord&>(stored) = Standin::CardsOf(ann).front();
      stored.cardStorageDataId = id;
      stored.isProtect = false;
    }
  });
  // Needed although Open() would start the game: its argument is evaluated first, and that already
  // fetches the stored cards.
  Start();
  std::pair<int, bool> told;
  Open({.cardStorageDataId = 71,
        .onProtectChanged = [&](int id, bool isProtect) { told = {id, isProtect}; },
        .cardModelList = *Await(CardModelRepository::GetCardModelListByStorageData()),
        .isStorage = true});
  Tap("rightButton");
  Tap("lockIconOpenButton");
  EXPECT_EQ(told, std::pair(72, true));
  Tap("storyChangeButton");
  See("storyValueText");
  OnServer([](Player& ann) { EXPECT_EQ(ann.All<Stored>().back().openedStoryStep, 1); });
}

// Paging used to keep the set and the story of the card before, and to lay a protector's skills over its story.
TEST_F(CardDetailWalk, PreviewsOfEveryKindArePagedThrough) {
  // Opens on helm, with nothing but a gap to its left, hence no leftButton. The taps on
  // rightButton then lead to hood, over the second gap to wolf, to crossbow and to endlessBlade,
  // the last page. The chosen tab stays while paging, so hood comes up with its story.
  Open({.cardMstId = helm, .isCardMstOnly = true}, {0, helm, hood, 0, wolf, crossbow, endlessBlade});
  SeeNo("leftButton");
  SeeNo("lockIconButtonParts");
  Tap("protecterSetChangeButton");
  SeeWords("Changing of the Guard");
  Tap("storyChangeButton");
  Tap("rightButton");
  SeeWords("The brim is singed");
  SeeNo("cardSkillParts");
  Tap("statusChangeButton");
  SeeNo("seriesParts");
  Tap("rightButton");
  SeeText("titleText", "Nightmare Details");
  Tap("artSkillButtonList#1");
  SeeWords("the whole guild's attack rises");
  Tap("closeButton");
  Tap("rightButton");
  Tap("limitBreakSkill");
  SeeText("limitBreakSkillParts/levelText", "Lv.4/4");
  SeeNo("questSkillParts/gaugeSlider");
  Tap("closeButton");
  Tap("rightButton");
  SeeText("evolutionCountMaxText", "/3");
  SeeNo("rightButton");
  EXPECT_EQ(StoryCalls(), 0u);
}

TEST_F(CardDetailWalk, TheOpenerHearsOfTheWayOut) {
  std::string heard;
  const CardDetailInitialData data{.cardMstId = fiddle,
                                   .onBackTransition = [&] { heard += "back at " + CurrentScreen(); },
                                   .onForwardTransition = [&] { heard += ", forward"; }};
  Open(data);
  // The callback runs when Mypage is already current, which is why heard begins with its name.
  Tap("backButton");
  SeeScreen("Mypage");
  Open(data);
  BaseController::Instance()->OnTransitionSceneStart(SceneType::MergeMenu);
  SeeScreen("MergeMenu");
  EXPECT_EQ(heard, "back at Mypage, forward");
}

TEST_F(CardDetailWalk, ACardThatIsGoneLeadsHome) {
  Start("CardDetail", CardDetailInitialData{.cardMstId = knife, .cardDataId = 99'999});
  SeeScreen("Mypage");
  SeeThatPlayerCanGoOn();
}

TEST_F(CardDetailWalk, AFailedLockOrStoryStepIsToldAndCanBeTriedAgain) {
  Open({.cardDataId = Owned(minuteHand)});
  for (const auto& [button, result] :
       {std::pair{"lockIconOpenButton", "lockIconCloseButton"}, {"storyChangeButton", "storyValueText"}}) {
    // The pattern covers both the lock and the story step. After an error code, OK just closes the
    // popup and the screen stays as it was.
    server.faults.Add({.path = "/api/card_info/*", .errorCode = 10'001});
    Tap(button);
    SeePopup("CommonOKPopup");
    Tap("okBtn");
    SeeNo(result);
    // After a broken answer the same button repeats the request, which succeeds because the fault
    // was spent on the first try.
    server.faults.Add({.path = "/api/card_info/*", .delivery = Delivery::CutInTheMiddle});
    Tap(button);
    Tap("okBtn");  // asks again
    See(result);
  }
}

TEST_F(CardDetailWalk, TheCardsMayFailToLoad) {
  FailEachCall([&] { Start("CardDetail", CardDetailInitialData{.cardMstId = knife}); }, "/api/card_info/*");
}

}  // namespace
}  // namespace Play
