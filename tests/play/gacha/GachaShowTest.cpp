/*
 * Runs the show of opening books without a server's draw: Show() writes the answer itself and
 * launches the clips with the masters of the fixture. Checked are the place of the book that turns
 * rare, the order in which books open by themselves, and that the pace of the game is restored
 * however the show ends.
 */
#include "engine/core/Time.h"
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/gacha/animation/GachaAnimationPrefabFactory.h"
#include "tests/play/PlayFixture.h"

namespace Play {

// In these tests the watch counts as a common card, the other two as rare ones.
constexpr int watch = 105, longestNight = 305, staff = 108;

// The presentation alone.
struct GachaShow : PlayFixture {
  using Factory = View::Gacha::GachaAnimationPrefabFactory;
  using Order = GachaContext::BookEnumeration;

  void SetUp() override {
    Start("QuestMenu");
    masters = MakePtr<GachaMstContainer>(GachaMstContainer::Jobs());
  }
  // Makes an answer with one log entry per card, in the order given. There may be fewer cards than
  // repeatCount. chanceUp is an index into the cards and has to lie within them; -1 marks none.
  Factory::Root Show(int repeatCount, std::vector<int> cards, int chanceUp = -1) {
    GachaExecRes answer{.repeatCount = repeatCount};
    for (const int card : cards) answer.gachaDetailLog.push_back({.objectId = card});
    if (chanceUp >= 0) answer.gachaDetailLog[chanceUp].isChanceUp = 1;
    const auto show = Factory::CreateAnimationRootPrefab(repeatCount, Model::Gacha::GachaModel(GetGachaTopRes()));
    show->GetObject().SetActive(true);
    show->LaunchTenGachaAnimation(false, false, answer, *masters);
    return show;
  }
  Ptr<GachaMstContainer> masters;
};

TEST_F(GachaShow, TheBookThatTurnsRareStandsWhereTheClipsExpectIt) {
  // With eleven books the turning one must start at place 7, with five at place 2, wherever its
  // card came in the answer. The rows {11, 7, 7} and {5, 2, 2} are those where nothing has to
  // move.
  const struct {
    int books, chanceUp, place;
  } cases[] = {{11, 4, 7}, {11, 7, 7}, {5, 0, 2}, {5, 2, 2}};
  for (const auto& [books, chanceUp, place] : cases) {
    SCOPED_TRACE(fmt::format("{} of {}", chanceUp, books));
    std::vector<int> cards(books, watch);
    cards[chanceUp] = staff;
    const auto show = Show(books, cards, chanceUp);
    const auto card = show->ChanceUpBook()->GachaCardResultView();
    EXPECT_EQ(card->InitialBookOrder(), Order(place));
    // Until the swap the book stands in one place and counts as another: card 4 of 11 stands at 7
    // but is still 4.
    EXPECT_EQ(card->CurrentBookOrder(), Order(chanceUp));
    EXPECT_FALSE(card->IsRare()) << "too early";
    show->ChangeLastBookToRare();
    EXPECT_TRUE(card->IsRare());
    show->SwapForChanceUp(true);
    EXPECT_EQ(card->CurrentBookOrder(), Order(place));
    // Once swapped it is a book like the others, and none is left to turn.
    EXPECT_FALSE(show->ChanceUpBook());
    show->GetObject().Destroy();
  }
}

// One clip slows everything down for a moment.
TEST_F(GachaShow, LeavesTheGameAtItsUsualPace) {
  // These lambdas capture nothing, so they fit into plain function pointers.
  const std::pair<const char*, void (*)(Factory::Root)> ends[] = {
      {"the guides are skipped", [](Factory::Root show) { show->SkipConversation(); }},
      {"all is over", [](Factory::Root show) { show->ResetOneBookResult(); }},
      {"the screen is left", [](Factory::Root show) { show->GetObject().DestroyNow(); }}};
  for (const auto& [what, end] : ends) {
    const auto show = Show(11, std::vector<int>(11, watch), 4);
    show->SetTimeScale(0.4f);
    end(show);
    EXPECT_EQ(Time::Scale(), 1) << what;
    // The last ending has already destroyed the show, and the reference is empty then.
    if (show) show->GetObject().DestroyNow();
  }
}

TEST_F(GachaShow, OpensWhatThereIsAndRareBooksLast) {
  constexpr int unknown = 99'999;
  // Four cards for eleven books, one of them with an id that the masters do not know.
  const auto show = Show(11, {staff, watch, unknown, longestNight});  // of eleven
  std::vector<int> opened;
  while (const auto book = show->GetNextAutomaticOpenBook()) {
    opened.push_back(static_cast<int>(book->GachaCardResultView()->CurrentBookOrder()));
    // Opening the book is what moves the loop on, as the next call looks for one that is still
    // closed.
    book->GachaCardResultView()->Open();
  }
  // The watch and the unknown card come first, at 1 and 2, then the rare ones at 0 and 3. An
  // unknown card is neither skipped nor taken for rare.
  EXPECT_THAT(opened, testing::ElementsAre(1, 2, 0, 3));
  EXPECT_TRUE(show->AllBookOpen());
}

}  // namespace Play
