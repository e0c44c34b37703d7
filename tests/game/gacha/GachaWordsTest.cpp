/*
 * Checks the small rules around the gacha screens: which banner a group id belongs to, how stories
 * are shortened, how swipe modes, chosen cards and seen marks are kept, and when pickups turn.
 * Most tests call one function with plain values and need no tables. The swipe test works on the
 * shared context, and the timer test moves time on by frames. The tests that use stored values or
 * master rows take the tables fixture instead.
 */
#include "engine/data/Text.h"
#include "game/config/gacha/GachaContext.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/data/gacha/GachaStoredValues.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/gacha/pickup/GachaPickupParts.h"
#include "game/view/gacha/pickup/GachaPickupTimerManager.h"
#include "tests/game/model/TablesFixture.h"
#include "tests/support/Frames.h"

namespace Varek {
namespace {

using Context = GachaContext;

TEST(GachaWords, EachGroupHasItsPlace) {
  // By group id, from 3: normal, ticket, steps, beginner's steps, beginner, recycling, its steps, loop.
  const std::tuple<const char*, bool (*)(Context::GroupId), const char*> questions[] = {
      {"top banner", Context::IsTopBanner, "xxx.xx.x"},    {"direct", Context::IsDirectGacha, "xx.....x"},
      {"indirect", Context::IsIndirectGacha, "....xx.."},  {"normal banner", Context::IsNormalBanner, "xxx....."},
      {"steps", Context::IsStepupGacha, "..xx...."},       {"step banner", Context::IsStepupBanner, "...x..x."},
      {"recycling", Context::IsRecycleBanner, ".....xx."}, {"beginner", Context::IsBeginnerBanner, "...xx..."},
      {"timer", Context::IsTimerTargetBanner, "xxx....x"},
  };
  // Each answer becomes one character, so a failure shows at a glance which groups differ. The
  // first character is group 3: "..xx...." means yes for 5 and 6 and no for the rest. Group 0 must
  // be refused by each question.
  for (const auto& [name, question, answers] : questions) {
    std::string given;
    for (int group = 3; group <= 10; group++) given += question(group) ? 'x' : '.';
    EXPECT_EQ(given, answers) << name;
    EXPECT_FALSE(question(0)) << name;
  }
  // The recycling banner leads to its steps; a group without a partner gives None.
  EXPECT_EQ(Context::GetAssociatedGachaGroup(Context::GachaGroup::RecycleTop), Context::GachaGroup::RecycleStepup);
  EXPECT_EQ(Context::GetAssociatedGachaGroup(Context::GachaGroup::NormalTop), Context::GachaGroup::None);
}

TEST(GachaWords, AStoryEndsWhereItsFourRowsDo) {
  // The character takes three bytes in UTF-8, so a limit counted in bytes would cut these stories
  // far too early.
  const auto words = [](int count) {
    std::string all;
    while (count-- > 0) all += "字";
    return all;
  };
  const auto lines = [&](std::vector<int> lengths) {
    std::vector<std::string> all;
    for (const int length : lengths) all.push_back(words(length));
    return Join(all, "\n");
  };
  // Four rows of 16 hold 64 characters, and at 65 the dots take the place of the last ones. A line
  // break begins a new row: 10 characters fill one row and 40 fill three, so the dots come after
  // those two lines. The lines that follow are kept behind the dots and not dropped.
  const std::pair<std::string, std::string> stories[] = {
      {words(64), words(64)},
      {words(65), words(63) + "..."},
      {lines({5, 5}), lines({5, 5})},
      {lines({5, 5, 5, 5, 5}), lines({5, 5, 5, 5}) + "...\n" + words(5)},
      {lines({10, 40, 5, 30}), lines({10, 40}) + "...\n" + lines({5, 30})},
      {"", ""},
  };
  using Description = View::Gacha::GachaPickupDescriptionView;
  for (const auto& [story, shown] : stories) EXPECT_EQ(Description::ShortenByLines(story), shown) << story;
}

// English was cut after half a row, in the middle of a word, and later before the end of the joke.
TEST(GachaWords, AStoryInLettersHasTheSameRoomAndEndsWithAWord) {
  using Description = View::Gacha::GachaPickupDescriptionView;
  const std::string receipt = "Casimir lent it to himself on a night that has not happened yet, and left a receipt.";
  // These 91 letters stay whole although 64 of the wide characters fill the room. The story told
  // twice, 169 letters, is cut before its last word instead of within it.
  EXPECT_EQ(Description::Shorten(receipt + " Twice."), receipt + " Twice.");
  EXPECT_EQ(Description::Shorten(receipt + " " + receipt),
            receipt + " " + receipt.substr(0, receipt.find(" receipt")) + "...");
  EXPECT_EQ(Description::ShortenByLines(receipt), receipt);
}

TEST(GachaWords, ASwipeDoesAfterTheDrawWhatItDidBefore) {
  Context& context = Context::Instance();
  // Both ways of opening go through the same steps. The mode is noted before the rope replaces it,
  // so the comparison fails if the result screen falls back to a fixed mode.
  for (const auto open : {&Context::SetNormalPickupMode, &Context::SetStepupPickupMode}) {
    (context.*open)();
    const auto before = context.CurrentSwipeMode();
    context.SetRopeSwipeMode();
    context.ResetSwipeMode();
    context.SetSwipeModeAfterResult();
    EXPECT_EQ(context.CurrentSwipeMode(), before);
  }
}

TEST(GachaWords, SavedBannersAreOnlyPassedWhenTheyExist) {
  EXPECT_TRUE(Context::IsSkipPickupBeginnerBanner(5, 7, 7));
  // An id of 0 means that there is no banner. Two zeros are equal, so comparing the ids alone
  // would skip a banner that was never saved.
  EXPECT_FALSE(Context::IsSkipPickupBeginnerBanner(0, 7, 7));
  EXPECT_FALSE(Context::IsSkipPickupBeginnerBanner(5, 0, 0));
  EXPECT_FALSE(Context::IsSkipTopReservedBanner(0, 0));
}

TEST(GachaWords, TextsTakeTheirValues) {
  // Even an empty text gets its tags.
  EXPECT_EQ(GachaDefine::GetRedString(""), "<color=#B42F00></color>");
  EXPECT_EQ(DateTime(2026, 3, 1, 9, 5, 0).ToString(GachaDefine::BannerTimeFormat), "03/01 09:05");
}

TEST(GachaWords, TheChosenCardComesBackWithTheScreensData) {
  const BaseInitialData saved = GachaAnimationInitialData{.gachaSeriesMstId = 4};
  // The reference is taken before the card is added and still sees it, so adding changes the held
  // data and makes no copy. A choice without a card clears the earlier one, while the series id
  // stays.
  const auto& gacha = *saved.As<GachaAnimationInitialData>();
  saved.AddInitialData(RecycleCardChoice{CardDataModel(Data::Card::CardDataRecord{.cardDataId = 12})});
  EXPECT_EQ(gacha.recycleCardDataModel->cardDataId, 12);
  saved.AddInitialData(RecycleCardChoice{});
  EXPECT_FALSE(gacha.recycleCardDataModel);
  EXPECT_EQ(gacha.gachaSeriesMstId, 4);
}

// A turn by hand gives the player the whole time again, and a frame that took long turns once.
TEST(GachaWords, PickupsTurnFiveSecondsAfterTheyWereLeftAlone) {
  const auto timer = SceneObject::Create("timer")->AddComponent<GachaPickupTimerManager>();
  int turns = 0;
  timer->Initialize([&] { turns++; });
  StepFor(6);
  EXPECT_EQ(turns, 0) << "before the page is open";
  timer->ResetTimer();
  StepFor(4.5);
  // Without this reset the two waits would add up to 9 seconds and turn once. Counted from here,
  // 4.5 is too short and the further second makes 5.5.
  timer->ResetTimer();
  StepFor(4.5);
  EXPECT_EQ(turns, 0);
  StepFor(1);
  EXPECT_EQ(turns, 1);
  // Fourteen seconds hold more than two periods of five, yet one turn is added.
  StepFor(14, 14);
  EXPECT_EQ(turns, 2);
  timer->StopTimer();
  StepFor(6);
  EXPECT_EQ(turns, 2);
}

struct GachaTables : TablesFixture {};

TEST_F(GachaTables, TheMarkOfANewTicketGachaIsShownOnce) {
  // The answer is true as long as the mark still has to be shown, and false once SetShowed has
  // been called for that id. Other ids keep their own state.
  EXPECT_TRUE(TicketGachaShowStateValue::IsShowed(4));
  TicketGachaShowStateValue::SetShowed(4);
  EXPECT_FALSE(TicketGachaShowStateValue::IsShowed(4));
  EXPECT_TRUE(TicketGachaShowStateValue::IsShowed(5));

  auto announced = GachaDetailValue::GetGachaDetailValue();
  // The second visit passes the same id again, which must not enter it twice.
  for (int visit = 0; visit < 2; visit++) GachaDetailValue::UpdateGachaDetailValue(announced, 4);
  EXPECT_THAT(GachaDetailValue::GetGachaDetailValue().gachaDetailElementList, testing::ElementsAre(4));
}

TEST_F(GachaTables, ABonusShowsTheJobThatThePlayerLacks) {
  using namespace Data::Mst;
  constexpr int weapon = 111, plainWeapon = 112, job = 5, card = 2, jobType = 19;
  // The first weapon has a job attached to it; the second has a row but no job, so a row alone is
  // not enough.
  Store<GachaSpecialRewardMstRecord>({{.gachaSpecialRewardMstId = 1, .targetId = weapon, .firstObjectId = job},
                                      {.gachaSpecialRewardMstId = 2, .targetId = plainWeapon}});
  const auto jobOf = [](int characterDataId) {
    return MakePtr<Model::Character::CharacterModel>(
        Data::Character::CharacterDataRecord{.characterDataId = characterDataId, .characterMstId = job},
        Model::Character::CharacterMstModel());
  };
  const auto container = GachaMstContainer::ForTutorial({});
  const auto shown = [&](int objectType, int objectId, const GachaMstContainer::Jobs& jobs) {
    const auto detail =
        ModelOf<GachaCountBonusDetailMstModel>({.objectType = objectType, .objectId = objectId, .num = 1});
    const auto object = container.CheckIfNoPossessionJobAttachedCard(jobs, detail);
    return std::pair(object.objectType, object.objectId);
  };
  EXPECT_EQ(shown(card, weapon, {}), std::pair(jobType, job));
  // A job whose data id is 0 is not one the player holds, so the job is still shown. With the data
  // id 81 it is held, and the card itself is shown.
  EXPECT_EQ(shown(card, weapon, {jobOf(0)}), std::pair(jobType, job));
  EXPECT_EQ(shown(card, weapon, {jobOf(81)}), std::pair(card, weapon));
  EXPECT_EQ(shown(card, plainWeapon, {}), std::pair(card, plainWeapon));
  EXPECT_EQ(shown(1, weapon, {}), std::pair(1, weapon)) << "an item of that number";
}

}  // namespace
}  // namespace Varek
