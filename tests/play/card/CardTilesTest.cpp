/*
 * Checks what card tiles show, alone and in a scrolling grid, on a screen made for it. Card()
 * turns a record into a model, an initializer or SetData() puts it on a tile, and MarksOn() or the
 * tile's texts tell what came of it. Taps and holds travel back to TileScreen, which keeps them as
 * card data ids and returns the chosen ones to the grid for numbering. SetUp() starts the scene
 * and fetches the screen before the test body runs.
 */
#include "game/controller/card/CardSelectModeController.h"
#include "game/controller/common/BaseController.h"
#include "game/model/card/CardModelRepository.h"
#include "game/unseen/CardValuePieces.h"
#include "game/unseen/RecycleGachaCardView.h"
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardViewList.h"
#include "game/view/card/LimitBreakIcon.h"
#include "tests/play/PlayFixture.h"

namespace Play {
namespace {

using Data::Card::CardDataRecord;
using View::Card::RarityIcon;
using View::Card::RecycleGachaCardView;
using Number = CardNumberViewType;

// A tap chooses a card, or lets go of it.
class TileScreen : public BaseController, public ICardSelectModeMultiEventHandler {
 public:
  WIRED(CardViewList, grid);
  WIRED(CardView, tile);
  WIRED(RecycleGachaCardView, plainTile);
  WIRED(CardSelectModeController, modeSwitch);
  WIRED(LimitBreakIcon, limitBreaks);
  WIRED(EvolutionIcon, evolutions);
  WIRED(RarityIcon, rarity);
  std::vector<int> chosen, held;
  int switches = 0;

  void OnClickCard(int, int cardDataId, Ref<Component>) override {
    // std::erase() returns how many entries it removed; 0 means that the card was not chosen yet,
    // so it goes to the end.
    if (!std::erase(chosen, cardDataId)) chosen.push_back(cardDataId);
    // The whole list is sent, since letting go of one card renumbers those after it: dropping 3
    // from {3, 1} turns the number on card 1 from 2 into 1.
    grid->SetCountValueView(chosen);
  }
  void OnPressCard(int, int cardDataId, Ref<Component>) override { held.push_back(cardDataId); }
  void OnCardSelectModeMultiButtonClick() override { switches++; }
};
SCENE("Tiles", TileScreen);

struct CardTiles : PlayFixture {
  static constexpr int fiddle = 102, knife = 109, hood = 201, nightmare = 302;

  void SetUp() override {
    Start("Tiles");
    screen = BaseController::GetController<TileScreen>("Tiles");
    // The size settles how many tiles fit, five to a row, and the row and column numbers in the
    // tests rely on that.
    screen->grid->GetObject().GetTransform().SetSize({720, 580});
  }
  static Ptr<CardModel> Card(int cardMstId, CardDataRecord data = {}) {
    data.cardMstId = cardMstId;
    data.level = std::max(data.level, 1);
    return CardModelRepository::GetCardModel(CardDataModel(data));
  }
  static std::vector<Ptr<CardModel>> Cards(int count) {
    std::vector<Ptr<CardModel>> cards;
    // Ids start at 1 and the level equals the id, so a level text names the card: Tile(399, 4) is
    // 399 * 5 + 4 + 1 = 2000. Master ids go round from 101 to 116.
    for (int id = 1; id <= count; id++)
      cards.push_back(Card(101 + id % 16, {.cardDataId = id, .level = id, .maxLevel = 2000}));
    return cards;
  }
  static std::string Tile(int row, int column) { return fmt::format("scroller#{}/cardPartsTileList#{}", row, column); }
  // The parts that show, but for those of the picture and the plate.
  static std::string MarksOn(const CardView& tile) {
    // Names follow the order of the tile's children, so the expected strings depend on that order
    // too.
    std::string marks;
    for (const auto* part : tile.GetObject().Children())
      if (part->IsActiveSelf() && !std::set<std::string>{"cardImage", "rarityImage", "emptyIconImage",
                                                         "cardStatusBackground", "limitBreakSkillIconParticle"}
                                       .contains(part->Name()))
        marks += (marks.empty() ? "" : " ") + part->Name();
    return marks;
  }

  Ref<TileScreen> screen;
};

TEST_F(CardTiles, ChoicesAreNumberedInTheirOrderAndOutlastScrolling) {
  screen->grid->SetData(Cards(2000), CardView::Type::CardMergeBaseSelect, Number::Level);
  Tap(Tile(0, 2));
  Tap(Tile(0, 0));
  SeeText(Tile(0, 0) + "/cardSelectFrame", "2");
  Tap(Tile(0, 2));
  Hold(Tile(0, 0));  // a chosen one can't be held
  Hold(Tile(0, 1));
  EXPECT_EQ(screen->held, std::vector{2});

  const auto tiles = [&] { return screen->grid->GetObject().GetComponentsInChildren<CardView>(true).size(); };
  // Steps of 7 end exactly on row 399, far from card 1, for which GetCardSelect() then finds no
  // tile. Tiles are reused for the rows in sight, so 2000 cards need 40 at most.
  for (int row = 0; row < 400; row += 7) screen->grid->scroller->JumpTo(row);
  EXPECT_LE(tiles(), 40u);
  EXPECT_FALSE(screen->grid->GetCardSelect(1));
  SeeText(Tile(399, 4) + "/cardStatusBackground", "Lv.2000/2000");
  screen->grid->SwitchCardViewStatus(Number::GvgSkillLevel);
  SeeText(Tile(0, 0) + "/cardSelectFrame", "1");
  SeeText(Tile(0, 1) + "/cardStatusBackground", "Lv.0");

  screen->grid->ClearCard();
  // Six cards fill one row and one tile of the next. Neither a second tile there nor card 7 may be
  // left over from the 2000.
  screen->grid->SetData(Cards(6), CardView::Type::CardSale, Number::None);
  See(Tile(1, 0));
  SeeNo(Tile(1, 1));
  EXPECT_FALSE(screen->grid->GetCardSelect(7));
}

TEST_F(CardTiles, EachPageShowsItsMarksAndNoneOfTheLastCard) {
  using Initializer = void (CardView::*)(const Ptr<CardModel>&);
  const auto inSlot = Card(knife, {.isDeck = true}), inOtherHalf = Card(knife);
  inSlot->SetIsBaseCard(true);
  for (const auto& card : {inSlot, inOtherHalf}) card->SetIsCurrentDeck(true);
  inOtherHalf->SetDeckType(CardModel::EquipDeckType::Sub);
  // These run in turn on one tile, so a mark that an initializer fails to clear shows up in the
  // next case. The same flag can count differently: isDeck veils a card on sale but leaves no mark
  // in the nightmare search.
  const std::tuple<Initializer, Ptr<CardModel>, const char*> cases[] = {
      {&CardView::InitializeCardSale, Card(knife, {.limitBreakCount = 4, .isDeck = true, .isNightmareSearch = true}),
       "cardLimitBreakMaxIcon cardGrayoutImage cardSetIcon"},
      {&CardView::InitializeDeckCardSelect, inSlot, "cardRemoveBackground"},
      {&CardView::InitializeDeckCardSelect, inOtherHalf, "cardGrayoutImage cardSetSubIcon"},
      {&CardView::InitializeMergeBase,
       Card(nightmare, {.limitBreakCount = 1, .isProtect = true, .isNightmareSearch = true}),
       "cardLimitBreakSimpleIcon cardLimitBreakSkillIcon nightmareSearchIcon cardProtectedIconImage"},
      {&CardView::InitializeStorageStoreCardSelection, Card(hood, {.isProtect = true}), ""},
      {&CardView::InitializeForSurplusEquipmentSelection, Card(knife), "cardCostText cardGrayoutImage"},
      {&CardView::InitializeNightmareSearch, Card(nightmare, {.isDeck = true}), ""},
      {&CardView::InitializeEvolutionBase, Card(hood), "cardGrayoutImage"}};
  for (const auto& [initialize, card, marks] : cases) {
    (*screen->tile.*initialize)(card);
    EXPECT_EQ(MarksOn(*screen->tile), marks);
  }
  screen->tile->InitializeDeckDetail({}, {}, true);
  EXPECT_EQ(MarksOn(*screen->tile), "addIconImage disableIconImage");
  Tap("tile");
  EXPECT_TRUE(screen->chosen.empty());

  // This one has no marks for the sub deck or for a skill, and neither has a copy of it.
  const auto copy = Instantiate(Ref<RecycleGachaCardView>(screen->plainTile));
  copy->InitializeDeckCardSelect(inOtherHalf);
  EXPECT_EQ(MarksOn(*copy), "cardGrayoutImage cardSetIcon");
}

TEST_F(CardTiles, AUselessMaterialIsVeiledUnlessItIsChosen) {
  const auto isVeiled = [&](CardDataRecord data, int cardMstId, GrowthCaps caps) {
    screen->tile->InitializeMergeMaterial(Card(cardMstId, data));
    screen->tile->SetSelfGrayout({7}, caps);
    // This works for cards without a limit break icon or a cost text; their names come before the
    // veil, as the cases of the test above show.
    return MarksOn(*screen->tile).starts_with("cardGrayoutImage");
  };
  // With the level at its cap this nightmare is veiled. Being chosen, as card 7 is, lifts the
  // veil, but not from a protected card.
  EXPECT_TRUE(isVeiled({}, nightmare, {.isMaxLevel = true}));
  EXPECT_FALSE(isVeiled({}, knife, {.isMaxLevel = true}));  // it still raises skills
  EXPECT_FALSE(isVeiled({.cardDataId = 7}, nightmare, {.isMaxLevel = true}));
  EXPECT_TRUE(isVeiled({.cardDataId = 7, .isProtect = true}, nightmare, {}));
}

TEST_F(CardTiles, OnlyTheLastCardsPictureArrives) {
  const Ref<CardView> tile = screen->tile;
  tile->Initialize(Card(knife), true);
  WaitUntil("the picture", [&] { return tile->GetImageSprite() != nullptr; });
  const auto knifePicture = tile->GetImageSprite();
  // The old picture goes at once, before the new one has come. Turning straight back to knife may
  // leave fiddle's picture on its way; Pass(1) gives it time to arrive, and it must not replace
  // knife's.
  tile->Initialize(Card(fiddle), true);
  EXPECT_FALSE(tile->GetImageSprite());
  tile->Initialize(Card(knife), true);
  Pass(1);
  EXPECT_EQ(tile->GetImageSprite()->name, knifePicture->name);

  tile->Initialize(Card(hood), true);
  tile->Reset();
  Pass(1);
  SeeNo("tile/cardImage");
  SeeText("tile/cardStatusBackground", "0");

  const CardMstModel undrawn(MakePtr<Data::Mst::CardMstRecord>(Data::Mst::CardMstRecord{.cardMstId = 1}));
  // A picture is set by hand first, so that the empty icon below proves it was taken away.
  tile->SetImageSprite(knifePicture);
  tile->SetCardImage(undrawn);
  Pass(1);
  See("tile/emptyIconImage");
  SeeNo("tile/cardImage");
}

TEST_F(CardTiles, AUsedMaterialBurnsAway) {
  screen->tile->InitializeMergeTopMaterial(Card(fiddle, {.limitBreakCount = 2}));
  Pass(1);
  const auto material = ObjectAt("tile/cardImage")->GetComponent<Image>()->Material();
  EXPECT_EQ(material->GetFloat("_Disp"), 0);
  screen->tile->StartMaterialAnimation();
  Pass(0.3);
  // _Disp runs from 0 to 1 as the card burns; after 0.3 seconds anything between 0.35 and 0.65
  // will do.
  EXPECT_NEAR(material->GetFloat("_Disp"), 0.5, 0.15);
  Shot("burning");
  Pass(1);
  EXPECT_EQ(material->GetFloat("_Disp"), 1);
  EXPECT_EQ(MarksOn(*screen->tile), "addIconImage mergeEffect");
}

TEST_F(CardTiles, TheSwitchStoresItsModeAndTellsTheScreenOnce) {
  EXPECT_EQ(CardSelectModeController::StoredMode(), CardSelectModeController::Mode::Single);
  Tap("multiButton");
  EXPECT_EQ(CardSelectModeController::StoredMode(), CardSelectModeController::Mode::Multi);
  Tap("multiOffButton");
  // Read after both taps, so just one of the two may reach OnCardSelectModeMultiButtonClick().
  EXPECT_EQ(screen->switches, 1);
}

TEST_F(CardTiles, EveryNumberAndBadgeShows) {
  std::vector<Ptr<CardModel>> cards;
  // Ids start at 0 here, unlike in Cards(), so the tile at row r and column c holds card 5 * r +
  // c.
  for (int id = 0; id < 20; id++)
    cards.push_back(Card(id == 18 ? hood : 101 + id % 16, {.cardDataId = id,
                                                           .level = 45,
                                                           .maxLevel = 120,
                                                           .frontSkillLevel = 12,
                                                           .limitBreakCount = id % 5,
                                                           .isDeck = id == 5,
                                                           .isProtect = id == 6,
                                                           .isNightmareSearch = id == 7,
                                                           .attack = 1200,
                                                           .defence = 30,
                                                           .magicAttack = 12000,
                                                           .magicDefence = 4}));
  screen->grid->isMainDeck = true;
  screen->grid->SetData(cards, CardView::Type::CardSale, Number::Level);
  screen->grid->SetCountValueView({17, 18});
  // The id doubles as the number type, which puts types 0 to 18 side by side; card 19 is left for
  // ShowSelectedCard(). The cards have to be in sight, as GetCardSelect() finds nothing for one
  // without a tile.
  for (int id = 0; id < 19; id++) screen->grid->GetCardSelect(id)->SwitchCardStatus(static_cast<Number>(id));
  screen->grid->GetCardSelect(19)->ShowSelectedCard();
  screen->grid->GetCardSelect(12)->SetCardRemoveBackground(true);
  screen->grid->GetCardSelect(1)->SetCardLimitBreakSkillIconParticleAfterSubmit({1});
  screen->grid->GetCardSelect(3)->SetCardCost(21);
  screen->grid->GetCardSelect(4)->SetNewIcon(true);
  screen->tile->Initialize(cards[1], true);
  screen->plainTile->InitializeDeckDetail(cards[2], false);
  screen->limitBreaks->SetLimitBreakIconTypeView(1, 3);
  screen->evolutions->SetEvolutionIconTypeView(1, 2);
  screen->rarity->SetRarityIconTypeView(5);
  Pass(1.5);
  Shot("all");
  // Card 2 * 5 + 1 = 11 shows the sum of its four values, 1200 + 30 + 12000 + 4 = 13234. Card 3 *
  // 5 + 1 = 16 below shows the magic pair, 12000 + 4 = 12004.
  SeeText(Tile(2, 1) + "/cardStatusBackground", "13234");
  SeeText(Tile(3, 1) + "/cardStatusBackground", "12004");
  SeeText("tile", "Cost:17 | 1");
  SeeText("plainTile/cardStatusBackground", "Lv.45/120");
  // Follows from the call with (1, 3) above: pip 0 is reached, 1 and 2 are coming, and 3 is open.
  for (int pip = 0; const char* state : {"Reached", "Coming", "Coming", "Open"})
    EXPECT_TRUE(ObjectAt(fmt::format("limitBreakIconPartsList#{}", pip++))
                    ->GetComponent<Animator>()
                    ->CurrentState()
                    .IsName(state));
  See("evolutionIconList#1/evolutionShiningIcon");
  SeeNo("evolutionIconList#2");
}

}  // namespace
}  // namespace Play
