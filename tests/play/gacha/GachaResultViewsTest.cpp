/*
 * Builds result books and result panels by hand and drives them through the calls that a draw
 * would make, without running one. The books stand on a bare stage, where one listener notes what
 * their buttons send. Their tile goes from reset to openable, to opened, to filled, and the same
 * button means something else before and after. The panels need a real screen as parent and are
 * checked by their rows, heights and texts.
 */
#include "game/controller/common/BaseController.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/gacha/animation/GachaBookResultView.h"
#include "game/view/gacha/result/GachaResultView.h"
#include "tests/play/gacha/GachaListener.h"
#include "tests/play/stage/Cast.h"

namespace Play {
namespace {

using namespace Varek::Data::Mst;

// Makes a model from a row written on the spot. Model cannot be deduced from a type nested in it,
// so callers name it, and a braced list with just the fields that matter is then enough for the
// row.
template <class Model>
Model ModelOf(typename Model::RecordClass row) {
  return Model(MakePtr<typename Model::RecordClass>(std::move(row)));
}

// Books on the stage, with cards of the sample game.
struct GachaBooks : Cast {
  static constexpr int weapon = 110;
  // One listener serves all books of a test. The first Put() adds it to the stage.
  Ref<GachaListener> listener;

  // Puts a book together from empty objects in place of the art. The scale of 0.02 brings it down
  // to the measure of the stage.
  Ref<GachaBookResultView> Put(const char* name, float x) {
    if (!listener) listener = stage->AddComponent<GachaListener>();
    const auto object = SceneObject::Create(name, stage.Get());
    object->GetTransform().SetScale({0.02f, 0.02f});
    object->GetTransform().SetStagePosition({x, 0, 0});
    const auto book = object->AddComponent<GachaBookResultView>();
    // Parts become children of the book, so that paths such as "book/S" find them.
    const auto part = [&](const char* part) { return SceneObject::Create(part, object.Get()); };
    book->SetCommonBook(part("common"), part("common root"));
    book->SetRareBook(part("rare"), part("rare root"), part("glow"));
    book->GachaCardResultView()->SetSRarityEffect(part("S"));
    book->GachaCardResultView()->SetSSRarityEffect(part("SS"));
    // Without this target the button's events would not reach the listener on the stage.
    object->GetComponentInChildren<GachaResultOpenBookButton>()->SetEventTarget(stage);
    return book;
  }
};

TEST_F(GachaBooks, ATouchOpensABookAndTheNextOneLooksAtItsCard) {
  const auto book = Put("book", -3);
  const auto tile = book->GachaCardResultView();
  book->Reset();
  Pass(0.1);
  EXPECT_FALSE(CanTap("book/detailButton")) << "before it has landed";
  tile->SetOpenable();
  // The first flag chooses the rare cover, and the common one must disappear with it.
  book->SetBook(true, false);
  EXPECT_TRUE(IsShown("book/rare") && !IsShown("book/common"));

  Tap("book/detailButton");
  EXPECT_EQ(listener->last, "OnGachaResultOpenBookButtonClick");
  // Opening and filling the tile leaves the button dead. SetBookButton() wakes it, and from then
  // on a touch asks for details instead of opening.
  tile->Open();
  tile->SetUI({{weapon, LocalImageAssetProvider::GetGachaRateUpImage()}},
              CardMstModelRepository::GetByCardMstId(weapon));
  EXPECT_TRUE(IsShown("book/attributeImage") && !CanTap("book/detailButton"));
  tile->SetBookButton(true);
  Tap("book/detailButton");
  EXPECT_EQ(listener->last, "OnGachaResultDetailButtonClick");
  Shot("an open book");
}

TEST_F(GachaBooks, OnlyItsOwnGlowShowsHowRareACardIs) {
  // Rarity 3 has no glow, 4 has S, and both 5 and 7 have SS. Card type 3 is the one without an
  // attribute image.
  const struct {
    int rarity, type;
    bool s, ss;
  } cases[] = {{3, 1, false, false}, {4, 1, true, false}, {5, 3, false, true}, {7, 1, false, true}};
  // The same book serves every row, so a glow left over from the row before would be noticed: S
  // must be gone when 5 follows 4.
  const auto book = Put("book", 0);
  for (const auto& [rarity, type, s, ss] : cases) {
    SCOPED_TRACE(rarity);
    // The attribute is 1 in each row, so a missing image can come only from the card type.
    book->GachaCardResultView()->SetUI({}, ModelOf<CardMstModel>({.cardType = type, .rarity = rarity, .attribute = 1}));
    EXPECT_EQ(IsShown("book/S"), s);
    EXPECT_EQ(IsShown("book/SS"), ss);
    EXPECT_EQ(IsShown("book/attributeImage"), type != 3) << "a nightmare has none";
  }
}

// Recycling shows 22 cards on 11 books, in two rounds.
TEST_F(GachaBooks, ASecondRoundGoesOnCounting) {
  const auto book = Put("book", 0);
  const auto tile = book->GachaCardResultView();
  tile->SetInitialBookOrder(GachaContext::BookEnumeration::Book3);
  tile->SetOpenable();
  // Orders are counted from zero, so Book3 gives 2. After the reset for the second round the same
  // book gives 2 + 11 = 13.
  EXPECT_EQ(tile->RecycleCurrentBookOrder(), 2);
  book->ResetRarity(true);
  EXPECT_EQ(tile->RecycleCurrentBookOrder(), 13);
  EXPECT_TRUE(tile->IsRare() && book->GetObject().IsActive());
}

struct GachaPanels : PlayFixture {};

TEST_F(GachaPanels, ListWhatADrawBrought) {
  // The panels hang below the current controller's object, so a screen has to be there first.
  Start("QuestMenu");
  const auto results =
      SceneObject::Create("results", &BaseController::Instance()->GetObject())->AddComponent<GachaResultView>();
  results->GetObject().GetTransform().Stretch();
  GachaOneBookResultView::Bonuses bonuses;
  GachaOneBookResultView::StepupBonuses steps;
  // Five bonuses are more than the single-book panel can hold, which the row count further down
  // relies on.
  for (const int item : {1, 101, 201, 301, 419}) {
    bonuses.push_back(MakePtr<const GachaBonusMstModel>(
        ModelOf<GachaBonusMstModel>({.objectType = 1, .objectId = item, .num = item * 10})));
    steps.push_back(ModelOf<GachaStepupBonusMstModel>({.objectType = 1, .objectId = item, .num = 2}));
  }

  const auto many = results->GachaAllBooksResultView();
  many->SetUIWithBorder(bonuses, "All the Doors");
  many->EnableOkButton();
  many->GetObject().SetActive(true);
  Pass(0.2);
  // Five of these rows are the bonuses. The others belong to the frame around them.
  EXPECT_EQ(CountRows("gachaAllBooksResultView/parent"), 2 + 5 + 1);
  SeeWords("You got All the Doors.");
  Shot("of many books");
  many->GetObject().SetActive(false);

  const auto one = results->GachaOneBookResultView();
  const auto heightOf = [this](const std::string& part) {
    return ObjectAt("gachaOneBookResultView/" + part)->GetTransform().AnchoredPosition().y;
  };
  // The round without bonuses comes second on purpose: the view is used again and must let go of
  // its old rows and of the raised name.
  for (const bool hasBonuses : {true, false}) {
    one->SetStepupUI(hasBonuses ? steps : GachaOneBookResultView::StepupBonuses(), "", nullptr, true);
    one->SetOneBookResultUI("Crossbow of the Long Way Round");
    one->EnableOkButton();
    one->GetObject().SetActive(true);
    Pass(0.2);
    EXPECT_EQ(heightOf("cardNameText"), hasBonuses ? 75 : 0);
    EXPECT_EQ(CountRows("gachaOneBookResultView/parent"), hasBonuses ? 4 : 0) << "there is no room for more";
    // Rows are 30 apart below 250, so the fourth, #3, lies at 250 - 90 = 160.
    if (hasBonuses) EXPECT_EQ(heightOf("parent#3"), 250 - 3 * 30);
    Shot(hasBonuses ? "of a single book" : "without bonuses");
    one->GetObject().SetActive(false);
  }
}

TEST_F(GachaPanels, BonusesAreNamedByWhatIsInThem) {
  Start("QuestMenu");
  const auto of = [](int item, int num) {
    return MakePtr<const GachaBonusMstModel>(
        ModelOf<GachaBonusMstModel>({.objectType = 1, .objectId = item, .num = num}));
  };
  // Each entry ends in a line break, the last one too, and an amount of 1 is written out.
  EXPECT_EQ(GachaItemResultView::TreasureBoxContents({of(1, 1500), of(2, 1)}),
            "Ember Cake x 1,500\nPot of Night Tea x 1\n");
  EXPECT_EQ(GachaItemResultView::TreasureBoxContents({}), "");
  // Here, unlike in a box, an amount of 1 is left out, and larger ones stand before the name.
  EXPECT_EQ(GachaItemResultView::ItemResultView(1, 1, 1, "Cake"), "You got Cake.");
  EXPECT_EQ(GachaItemResultView::ItemResultView(1500, 1, 1, "Cake"), "You got 1,500 × Cake.");
}

}  // namespace
}  // namespace Play
