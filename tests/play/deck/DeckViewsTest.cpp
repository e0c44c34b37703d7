/*
 * Shows single deck widgets and popups on a bare screen and reads the result from its objects.
 * SetUp starts DeckViewScreen, and the tests fill its wired parts by hand with models that are
 * built on the spot by Job or loaded from the server. The screen is also the deck event handler,
 * so the ids that a selection popup gives back end up in handedOver.
 */
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/unseen/SkillParts.h"
#include "game/view/deck/DeckSetConfirmPopUpParts.h"
#include "game/view/deck/detail/DeckDetailCharacterParts.h"
#include "game/view/deck/job/JobListPopups.h"
#include "game/view/deck/selection/SelectedItemsPopups.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

class DeckViewScreen : public BaseController, public IDeckEventHandler {
 public:
  WIRED(JobParts, tile);
  WIRED(View::Deck::CardQuestSkillParts, skill);
  WIRED(DeckDetailCharacterParts, characterParts);
  std::vector<int> handedOver;

  void OnDeckDetailButtonClick() override {}
  // Keeps the ids in the order they arrive, since the order is what the selection test checks.
  void OnExcuteSelectedCardButtonClick(const std::vector<int>& ids) override { handedOver = ids; }
};
SCENE("DeckViews", DeckViewScreen);

struct DeckViews : DeckFixture {
  void SetUp() override {
    Start("DeckViews");
    screen = BaseController::GetController<DeckViewScreen>("DeckViews");
    screen->skill->Initialize();
  }
  // Builds a job without the server. Level 3 of 9 is what the tile shows as JLv.3/9.
  static Ptr<CharacterModel> Job(int characterMstId, int limitBreakCount = 0) {
    return CharacterModelFactory::Create(
        {.characterMstId = characterMstId, .level = 3, .maxLevel = 9, .limitBreakCount = limitBreakCount});
  }

  Ref<DeckViewScreen> screen;
};

TEST_F(DeckViews, ALateIconNeverLandsOnATileThatShowsSomethingElse) {
  // The icons of this job may still be loading when the next call empties the tile. Pass gives
  // them time to arrive, and they must stay hidden then.
  screen->tile->Initialize(Job(4, 2), true);
  screen->tile->Initialize(nullptr, true);
  Pass(1);
  SeeNo("tile/jobImage");
  SeeNo("tile/limitBreakIconImage");

  // The same tile must still take a job after it was emptied.
  screen->tile->Initialize(Job(4, 2), true);
  SeeText("tile/limitBreakIconImage", "2");
  SeeText("tile/jobLevelValueText", "JLv.3/9");
}

TEST_F(DeckViews, AJobIsNewForThreeDays) {
  OnServer([](Player& ann) { Standin::GiveJob(ann, 4); });
  const auto job = Await(CharacterModelRepository::GetCharacterModelList())->back();
  // Each round moves the clock by two days, so the job is two days old and new at first, then four
  // days old and no longer new. The model stays the same, so the age is worked out when the tile
  // is filled.
  for (const bool isNew : {true, false}) {
    MoveClock(TimeSpan::FromDays(2));
    screen->tile->InitializeForGridLayout(job, {}, false);
    EXPECT_EQ(IsShown("tile/newIconImage"), isNew);
  }
}

// It loads on while the player looks at details, and once stood there without its shadow afterwards.
TEST_F(DeckViews, AFigureThatArrivesOutOfSightHasItsShadow) {
  screen->characterParts->GetObject().SetActive(false);
  screen->characterParts->ShowAvatar(Job(1), nullptr);
  Pass(1);
  screen->characterParts->GetObject().SetActive(true);
  // The same job is asked for again once the part is visible, and this call must bring the shadow
  // even if the figure was loaded before.
  screen->characterParts->ShowAvatar(Job(1), nullptr);
  See("characterParts/avatarShadeSprite");
}

TEST_F(DeckViews, ASkillsGaugeShowsItsShareAndNonsenseIsRefused) {
  screen->skill->SetLevelValueNumText(7);
  // Level 0 is refused, so the text keeps the 7 from the call before.
  screen->skill->SetLevelValueNumText(0);
  SeeText("skill/skillLevelValue", "7/");
  screen->skill->SetGaugeNormalBar(50, 100);
  SeeText("skill/percentageValueText", "50%");
  // Half of the gauge is 74.5 wide, which makes 149 for the whole.
  EXPECT_FLOAT_EQ(ObjectAt("skill/expGaugeNormalBar")->GetTransform().Size().x, 74.5f);
  // A full gauge is shown by a bar of its own.
  screen->skill->SetGaugeNormalBar(100, 100);
  See("skill/expGaugeMaxBar");
}

TEST_F(DeckViews, TheSetConfirmationShowsAllSlotsAndAMagicAttackOfZero) {
  const auto jobs = Await(CharacterModelRepository::GetCharacterModelList());
  auto record = Await(DeckModelRepository::GetDeckModel(1))->Record();
  // A zero is easily taken for a missing value, so the popup has to write it out as 0.
  record.magicAttackTotalPower = 0;
  screen->OnShowPopup(
      "DeckSetConfirmPopUpParts",
      DeckSetConfirmPopUpParts::InitData{DeckModelRepository::SetCharacterToDeck(MakePtr<DeckModel>(record), *jobs)});
  SeeText("characterMagicAttackPowerValueText", "0");
  EXPECT_EQ(CountRows("supportJobParts"), 2);
  // All 20 places get a row, although the main set fills just five of them.
  EXPECT_EQ(CountRows("weaponCardParts"), 20);
  // Taps are accepted a little later than the rows appear. The cards sit in rows 0 to 4, so row 5
  // is the first empty one and takes no tap.
  WaitUntil("the last weapon takes taps", [] { return CanTap("weaponCardParts#4"); });
  EXPECT_FALSE(CanTap("weaponCardParts#5"));
}

TEST_F(DeckViews, ACardThatIsTickedAgainComesLast) {
  const std::vector ids{Owned(crossbow), Owned(knife), Owned(hood)};
  const auto owned = Await(CardModelRepository::GetCardModelList());
  CardModels cards;
  // The cards must stand in the order of the ids, so each is looked up in turn. The result is used
  // unchecked, so every id has to belong to a card of the player.
  for (const int id : ids)
    cards.push_back(*std::ranges::find(*owned, id, [](auto& card) { return card->CardDataId(); }));
  // Registers the popup's path under a name that this screen can open.
  screen->popupMap["Review"] = "Popup/DeckMultiCardSelection/SelectedCardPopup";
  screen->OnShowPopup("Review", SelectedCardPopup::InitData{ids, cards});
  // All three start out ticked. The taps take out the crossbow and the knife and put the crossbow
  // back, which leaves the hood first and the crossbow last.
  for (const char* path : {"scrollView#0/cardView", "scrollView#1", "scrollView#0"}) Tap(path);
  SeeNo("scrollView#1/selectFrameImage");

  // Four taps bring the view with the skill details, where the hood in row 2 shows a caution
  // instead of a skill.
  for (int i = 0; i < 4; i++) Tap("switchViewButton");
  See("scrollView#0/skillDetail");
  SeeText("scrollView#2/cautionText", "This card has no Colosseum Aid Skill");
  Tap("executeButton");
  SeeNoPopup();
  EXPECT_THAT(screen->handedOver, testing::ElementsAre(ids[2], ids[0]));
}

TEST_F(DeckViews, EachListOfJobsOffersItsOwnKeysAndFilters) {
  using enum CharacterListExtensionMstId;
  // For each kind of list, the number of its sorting keys and the filter groups that it shows.
  const struct {
    CharacterListExtensionMstId list;
    int keys;
    std::vector<std::string> groups;
  } cases[] = {{CollectionCharacter, 3, {"acquired", "weaponType", "supportSkillStatus"}},
               {JobMarge, 5, {"levelType", "weaponType", "supportSkillStatus"}},
               {MypageJobSelection, 5, {"weaponType", "multiple"}},
               {MultipleSelection, 2, {"multiple"}},
               {SupportJobSelection, 14, {"weaponType", "supportSkillStatus"}}};
  for (const auto& [list, keys, groups] : cases) {
    screen->OnShowPopup("DeckCardSortingPopupParts", DeckCardSortingPopupParts::InitData(list));
    EXPECT_EQ(CountRows("sortingButtons"), keys);
    Tap("closeButton");
    screen->OnShowPopup("DeckCardRefinePopupParts", DeckCardRefinePopupParts::InitData(list));
    // The popup has to be up before its view is fetched below.
    SeePopup("DeckCardRefinePopupParts");
    const auto& parts = screen->GetCurrentPopupView<DeckCardRefinePopupParts>()->Groups().GetObject();
    // Goes through every group that the cases name and not just the expected ones, so a group that
    // shows without belonging to the list fails too.
    for (const std::string group : {"acquired", "levelType", "weaponType", "multiple", "supportSkillStatus"})
      EXPECT_EQ(parts.Child(group + "Parts")->IsActive(), std::ranges::count(groups, group) > 0)
          << group << static_cast<int>(list);
    Tap("closeButton");
  }
}

}  // namespace
}  // namespace Play
