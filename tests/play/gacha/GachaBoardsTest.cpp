#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/gacha/GachaPeriodView.h"
#include "game/view/gacha/button/GachaButtonView.h"
#include "game/view/gacha/recycle/RecycleGachaViews.h"
#include "game/view/gacha/step_up/GachaStepupPickupView.h"
#include "tests/play/gacha/GachaDrawViews.h"

namespace Play {
namespace {

using namespace Varek::View::Gacha;
using Steps = GachaPickupStepupToggleMainView;

struct GachaBoards : GachaDrawViews {
  static constexpr int sword = 110, scythe = 111, longNight = 305;

  static CardMstModel Card(int cardMstId) { return CardMstModelRepository::GetByCardMstId(cardMstId); }
  // As the animator of the pages does it: a page is filled while it is hidden.
  template <class View, class... Data>
  Ref<View> PutPage(const std::string& name, Vector2 place, Data&&... data) {
    const auto view = Put<View>(name, place);
    view->GetObject().SetActive(false);
    view->SetUI(std::forward<Data>(data)...);
    view->GetObject().SetActive(true);
    return view;
  }
  Ref<GachaStepupPickupView> PutSteps(int maxStep, int drawn) {
    master.gachaGroupId = 5;
    draw.gachaType = 5;
    // The step is the remainder plus one and the lap the quotient plus one: 11 draws with 5 steps
    // give step 2 of lap 3.
    counts.drawTotalCount = drawn;
    rest.maxStep = maxStep;
    rest.gachaSeriesDataRecord.lapLimit = 3;
    rest.gachaSeriesDataRecord.definitionText = "an SS weapon is certain";
    rest.gachaPickupMstModelList.resize(8);
    // The two lines of step 2 stand in the wrong order on purpose, so the board has to sort them
    // by textOrder. Steps without an entry show the definition text instead.
    rest.gachaStepupTextDataModelList = {
        {.step = 2, .textOrder = 2, .text = "An SS weapon in one draw of ten, which is more than the cellar ever gave"},
        {.step = 2, .textOrder = 1, .text = "5 cards", .isAppeal = true},
        {.step = 1, .textOrder = 1, .text = "3 cards", .isAppeal = true}};
    const auto board = Put<GachaStepupPickupView>("board", {0, 150});
    board->Init(Series(), Card(sword), nullptr, {}, {});
    return board;
  }
};

TEST_F(GachaBoards, EachPageShowsItsCard) {
  const auto icon = CardModelRepository::GetCardModel(sword)->GetPickupSkillImage(1);
  // The data holds a backslash and an n, not a line break. The page has to turn them into one, as
  // the check below expects.
  const CardStoryMstModel story = ModelOf<CardStoryMstModel>(
      {.story = "It was found in the well.\\nNobody had thrown it there, and the well was never deep."});
  PutPage<GachaPickupWeaponView>("weapon", {0, 250}, Card(sword), story, "The Third Knock", icon);
  SeeText("weapon/descriptionText",
          "It was found in the well.\nNobody had thrown it there, and the well was never deep.");
  const auto job = CharacterModelRepository::MakeByCharacterMstId(5);
  PutPage<GachaPickupSpecialWeaponView>("special", {0, -400}, job, Card(scythe), "A Moment Longer", icon, true,
                                        Vector2());
  Pass(3);
  EXPECT_TRUE(IsShown("weapon/cardImage"));
  Shot("weapon and job");
  // The nightmare page is put at the same place, so the weapon has to go first.
  ObjectAt("weapon")->Destroy();
  PutPage<GachaPickupNightmareView>("nightmare", {0, 250}, Card(longNight), "No Morning", icon, Vector2());
  const auto signboard = Put<GachaPickupLimitBreakView>("signboard", {0, -310});
  signboard->SetUI(LimitBreakGachaDataRecord{.signboardText = "Three names,\\nthree doors", .underText = "Choose."});
  ObjectAt("special")->Destroy();
  Pass(3);
  SeeWords("Three names,\nthree doors");
  Shot("nightmare and signboard");
}

// Also a loop gacha, which keeps nothing of the page before it.
TEST_F(GachaBoards, OnlyAPageWithAnAnnouncementHasAButtonForIt) {
  const GachaModel gachaModel{GetGachaTopRes()};
  const auto period = Put<GachaPeriodView>("period", {});
  // One view goes through all eight rounds, and each url with text is followed by an empty one, so
  // a button left over from the round before would be noticed.
  for (const bool isLoop : {false, true, false, true})
    for (const char* url : {"/web/hall", ""}) {
      master.announceUrl = url;
      if (isLoop)
        period->SetLoopUI(gachaModel, Series());
      else
        period->SetUI(gachaModel, Draw(), {}, Series());
      EXPECT_EQ(IsShown("period/gachaDetailParts"), *url != 0) << (isLoop ? "a loop" : "any other");
    }
}

TEST_F(GachaBoards, DotsFollowThePagesAround) {
  const auto dots = Put<GachaPickupTransitionIconsView>("dots", {});
  // Writes one digit for each active dot, 1 for the lit one. Hidden dots are left out, so the
  // length is the number of pages.
  const auto lit = [&] {
    std::string all;
    for (const auto& dot : dots->GetObject().Children())
      if (dot->IsActiveSelf()) all += dot->GetComponent<GachaPickupTransitionIconView>()->IsOn() ? '1' : '0';
    return all;
  };
  dots->Init(3);
  dots->SetUI(true);
  // Three other pages make four dots. True steps back, here from the first round to the last, and
  // false steps on, back to the first.
  EXPECT_EQ(lit(), "0001");
  dots->SetUI(false);
  EXPECT_EQ(lit(), "1000");
  dots->Reset();
  // Without other pages a single dot remains, and a step leads back to it.
  dots->Init(0);
  dots->SetUI(false);
  EXPECT_EQ(lit(), "1");
}

TEST_F(GachaBoards, TheStepThatIsChosenSaysWhatItBrings) {
  const auto board = PutSteps(5, 11);  // the second step of the third lap
  Pass(3);
  SeeText("board/stepupText", "STEP 2");
  SeeWords("3 / 3");
  EXPECT_EQ(CountRows("bonusLines"), 2);
  SeeText("bonusLines#0/bonusText", "5 cards");
  Shot("a board of steps");

  Tap("stepupToggleView#3");
  // The tap is only reported to the screen. The board itself stays at step 2, which is why the
  // first flick back lands on step 1.
  EXPECT_EQ(screen->last, "OnGachaStepupButtonClick");
  EXPECT_FALSE(CanTap("stepupToggleView#0")) << "that step is done";
  EXPECT_FALSE(CanTap("stepupToggleView#1")) << "that step is chosen";
  board->Flick(true);
  SeeText("bonusLines#0/bonusText", "3 cards");
  board->Flick(true);
  // Another flick back goes round from step 1 to step 5, which has no lines of its own and falls
  // back on the definition text.
  SeeText("board/stepupText", "STEP 5");
  SeeText("board/mainText", "an SS weapon is certain");
  EXPECT_EQ(CountRows("bonusLines"), 0);
  board->Flick(false);
  SeeText("board/stepupText", "STEP 1");

  board->Refresh(5, 4, true, false);
  SeeWords("3 / 3");
  for (int step = 0; step < 5; step++)
    EXPECT_TRUE(IsShown("stepupToggleView#" + std::to_string(step) + "/competeIconImage"));
}

// A number of steps that no selector knows once left the board without any.
TEST_F(GachaBoards, StepsWithoutASelectorAndWithoutCardsCanBeRead) {
  const auto board = PutSteps(4, 0);
  board->Init(Series(), {}, nullptr, {}, {});
  // With no toggles to move between, a flick must leave the board at step 1.
  board->Flick(false);
  SeeText("board/stepupText", "STEP 1");
  EXPECT_FALSE(IsShown("stepupToggleView#0"));
  EXPECT_FALSE(IsShown("board/detailButton"));
}

// The last one once lay under the words below.
TEST_F(GachaBoards, TheLastStepHasRoomForTenLines) {
  // Four draws of five put the board on its last step, the one that gets the ten lines.
  const auto board = PutSteps(5, 4);
  auto& lines = rest.gachaStepupTextDataModelList;
  lines.assign(10, {.step = 5, .text = "Another card for the drawer", .isAppeal = true});
  // Two long texts, near the top and near the bottom, take more room than the short ones between
  // them.
  lines[1].text = lines[8].text = "An SS weapon in one draw of ten, which is more than the cellar ever gave";
  // The board was built with the earlier texts, so it has to be set up again to take the new ones.
  board->Init(Series(), Card(sword), nullptr, {}, {});
  Pass(1);
  Shot("ten lines");
  const auto height = [&](const char* path) { return ObjectAt(path)->GetTransform().WorldPosition().y; };
  // World y grows upwards, so the last line must lie higher than the words about laps.
  EXPECT_GT(height("bonusLines#9"), height("board/stepupCycleText"));
}

TEST_F(GachaBoards, OfSeveralQuickSwipesTheLastOneCounts) {
  const auto board = PutSteps(3, 0);
  Pass(1);
  const auto job = CharacterModelRepository::MakeByCharacterMstId(5);
  board->StartTask(board->RefreshPickup({}, job, {}, {}));
  Pass(0.1);
  board->StartTask(board->RefreshPickup({}, nullptr, Card(longNight), {}));
  Pass(0.1);
  // The three refreshes start a tenth of a second apart and overlap. The enemy of the second must
  // not appear over the figure of the third, though its loading may end later.
  board->StartTask(board->RefreshPickup({}, job, {}, {}));
  Pass(2);
  EXPECT_TRUE(IsShown("board/characterSpineShaderView"));
  EXPECT_FALSE(IsShown("board/enemySpineShaderView"));
  EXPECT_FALSE(IsShown("board/cardImage"));
  Shot("a job on the board of steps");
}

// The first figure waits a moment, and once came back over the one that a quick swipe had brought.
TEST_F(GachaBoards, ASwipeTakesThePlaceOfTheFirstFigure) {
  const auto board = PutSteps(3, 0);
  // The swipe has to come while the first figure is still waiting for its turn.
  Pass(0.4);
  board->StartTask(board->RefreshPickup({}, CharacterModelRepository::MakeByCharacterMstId(5), {}, {}));
  // Looks twenty times within one second, because a card that came back for a moment would be
  // missed by one look at the end.
  for (int i = 0; i < 20; i++) {
    Pass(0.05);
    EXPECT_FALSE(IsShown("board/cardImage"));
  }
  EXPECT_TRUE(IsShown("board/characterSpineShaderView"));
}

TEST_F(GachaBoards, ADrawSaysHowGoodItIsAtLeast) {
  // repeatCount is 11 unless a case says otherwise. Five S of 11 give no words, but five of 5 are
  // all of them. Rarity 1 is worth a line only with a minimum cost, here 18.
  const struct {
    int rarity, count, cost;
    const char* words;
    int repeatCount = 11;
  } cases[] = {{4, 1, 0, "1 S or better"},
               {4, 11, 0, "All S or better"},
               {4, 5, 0, "All S or better", 5},
               {4, 5, 0, ""},
               {5, 2, 0, "2 SS"},
               {1, 1, 18, "1 SS of cost 18"},
               {1, 1, 0, ""},
               {5, 3, 0, ""}};
  for (const auto& [rarity, count, cost, words, repeatCount] : cases) {
    SCOPED_TRACE(testing::Message() << rarity << " " << count << " of " << repeatCount << " " << cost);
    draw.repeatCount = repeatCount;
    draw.minRarity = rarity;
    draw.minRarityCount = count;
    counts.minCost = cost;
    const std::string text = GachaButtonView::GetRateText(*Series(), Draw(), Counts());
    // Compares just the beginning, so the text may go on after it. An empty beginning would match
    // everything, hence the second check that both are empty or neither is.
    EXPECT_EQ(text.substr(0, std::string(words).size()), words);
    EXPECT_EQ(text.empty(), std::string(words).empty());
  }
}

TEST_F(GachaBoards, OfTwoWaysToDrawTheSmallerStandsFirst) {
  const auto buttons = Put<GachaButtonView>("buttons", {0, 0});
  // Made while repeatCount is still 11. The model keeps that number when the record changes to 1
  // on the next line.
  const auto eleven = Draw();
  draw.repeatCount = 1;
  buttons->SetUI(eleven, Draw(), *Series(), false);
  SeeText("gachaOneTimeButtonView/countText", "1 Draw");
  SeeText("gachaTenTimesButtonView/countText", "11 Draws");
  Shot("two draws");
  buttons->SetUI({}, eleven, *Series(), false);
  EXPECT_FALSE(IsShown("gachaOneTimeButtonView"));
  // Alone, the larger draw moves to the middle, where x is 0.
  EXPECT_FLOAT_EQ(ObjectAt("gachaTenTimesButtonView")->GetTransform().AnchoredPosition().x, 0);
  draw.isTutorial = true;
  buttons->SetUI({}, Draw(), *Series(), false);
  EXPECT_FALSE(IsShown("gachaTenTimesButtonView"));
}

// Draws for which cards are chosen: one that has them, one that hasn't, and one that is used up.
TEST_F(GachaBoards, ADrawThatIsUsedUpLetsGoOfItsCards) {
  draw.limitedCount = 3;
  draw.minRarity = 5;
  draw.minRarityCount = 1;
  counts.recycleMinRarity = 4;
  float y = 560;
  for (const char* state : {"chosen", "asking", "used"}) {
    SCOPED_TRACE(state);
    const std::string name = state;
    // A used-up draw still gets its cards here, since the point is that the button drops them and
    // shows the state from before a choice.
    const bool isUsed = name == "used", hasCards = name != "asking";
    // The limit is three draws, so 3 uses it up and 1 leaves two.
    counts.drawTotalCount = isUsed ? 3 : 1;

    // The type must be set in both records before Series builds the model. It changes again below
    // for the second kind of draw.
    draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::LimitBreak);
    const auto limitBreak = Series();
    if (hasCards) {
      Data::Gacha::LimitBreakGachaSelectedCardValue cards;
      cards.selectedCardDictionary[700] = {sword, scythe, longNight};
      limitBreak->SetLimitBreakAssociatedCardModels(cards);
    }
    Put<GachaButtonView>(name + "Breaks", {0, y})->SetLimitBreakUI(*limitBreak, false);
    EXPECT_EQ(IsShown(name + "Breaks/cardSelectAfterSelectParts"), hasCards && !isUsed);

    draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::Recycle);
    const auto recycle = Series();
    if (hasCards)
      recycle->SetRecycleAssociatedCardModels(
          CardDataModel(Data::Card::CardDataRecord{.cardDataId = 1, .cardMstId = sword, .limitBreakCount = 4}));
    Put<GachaButtonView>(name + "Recycle", {0, y - 200})->SetRecycleUI(*recycle, false);
    // Each state takes 400 downwards, with its two buttons 200 apart, so all six fit into one
    // picture.
    y -= 400;
    Pass(1);
    for (const std::string kind : {"Breaks", "Recycle"}) {
      EXPECT_EQ(CanTap(name + kind + "/cardSelectButton"), !isUsed);
      EXPECT_EQ(CanTap(name + kind + "/button"), !isUsed);
      EXPECT_EQ(IsShown(name + kind + "/cardSelectBeforeSelectParts"), !hasCards || isUsed);
    }
    // The buttons of a used-up draw can't be tapped, so there is no click to look for.
    if (isUsed) continue;
    Tap(name + "Breaks/cardSelectButton");
    EXPECT_EQ(screen->last, "OnGachaLimitBreakCardSelectButtonClick");
    Tap(name + "Recycle/cardSelectButton");
    EXPECT_EQ(screen->last, "OnGachaRecycleCardSelectButtonClick");
    Tap(name + "Recycle/button");
    EXPECT_EQ(screen->last, "OnGachaRecycleButtonClick");
  }
  Shot("draws with cards");
}

TEST_F(GachaBoards, RecyclingShowsWhatItTakes) {
  draw.gachaType = counts.gachaType = static_cast<int>(GachaContext::GachaType::Recycle);
  draw.gachaName = "Five for One";
  const CardDataModel owned(Data::Card::CardDataRecord{.cardDataId = 1, .cardMstId = scythe, .limitBreakCount = 2});
  Put<RecycleGachaSelectView>("rates", {0, -400})->SetUI(owned);
  // The card that is called scythe here carries the title "Carpenter's Hammer" and counts as a
  // hammer.
  SeeText("rates/recycleGachaSelectCardTypeTitleText", "Weapon type: Hammer");

  RecycleGachaConfirmPopupView::InitialData data;
  data.gachaSeriesModel = Series();
  // The card is attached to the model inside the popup's data, because that is where the popup
  // gets the material card it shows.
  data.gachaSeriesModel->SetRecycleAssociatedCardModels(owned);
  data.gachaMstModel = Draw();
  data.price = draw.price;
  data.currentAmount = 5000;
  data.gachaMstContainer = masters;
  BaseController::Instance()->OnShowPopup(GachaDefine::RecycleGachaConfirmOKPopupName, data, {},
                                          GachaDefine::GachaPopupResourcesPath);
  SeePopup("RecycleGachaConfirmOKPopup");
  Pass(1);
  SeeWords("Five for One");
  SeeText("materialCard/cardTitleText", "Carpenter's Hammer");
  SeeText("materialCard/cardLimitBreakText", "2");
  Shot("a question before recycling");
  Tap("okButton");
  EXPECT_EQ(screen->last, "OnRecycleGachaButtonConfirmClick");
}

}  // namespace
}  // namespace Play
