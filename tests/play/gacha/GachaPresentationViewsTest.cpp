/*
 * Shows the views around a draw one at a time, without the pages or a real draw: the navigators'
 * talk, the results, and the details of a drawn card. PutOver places a view under a name that the
 * checks then use as a path. Tests feed the views with answers and master data they have made up
 * or altered, step them by direct calls, and read the event a tap raised from the listener's last.
 * The views keep state between calls, so the order of steps within a test matters.
 */
#include "engine/ui/Stage.h"
#include "engine/ui/control/Button.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/gacha/GachaExecRes.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/common_canvas/FooterCanvas.h"
#include "game/view/gacha/animation/GachaConversationView.h"
#include "game/view/gacha/result/GachaResultCardDetailPopupView.h"
#include "game/view/gacha/result/GachaResultView.h"
#include "tests/play/Sight.h"
#include "tests/play/gacha/GachaDrawViews.h"

namespace Play {
namespace {

struct GachaPresentationViews : GachaDrawViews {
  // Puts a view up and stretches it over its parent. The name becomes the first part of the paths
  // used for taps and checks.
  template <class View>
  Ref<View> PutOver(const char* name) {
    const auto view = Put<View>(name, {});
    view->GetObject().GetTransform().Stretch();
    return view;
  }
};

TEST_F(GachaPresentationViews, TheNavigatorsTalkOverADraw) {
  const auto talk = PutOver<GachaConversationView>("talk");
  GachaExecRes answer{.repeatCount = 11};
  // The answer repeats eleven times but only the parameter for single draws is filled, so no
  // balloon may appear. Once the one for multiple draws names a kind, the lines come.
  answer.singleGachaAnimationParam.serifType = 1;
  talk->SetUI(answer, *masters);
  talk->Next();
  EXPECT_FALSE(IsShown("talk/view")) << "this kind of draw has no talk";

  answer.multiGachaAnimationParam.serifType = 3;
  talk->SetUI(answer, *masters);
  talk->SetConversationSkipSurface(true);
  const struct {
    const char* words;
    Vector2 place;
    bool isTurned;
  } lines[] = {{"It's glowing! Is it meant to glow?", {40, 430}, false},
               {"…I'll get the good candle.", {-40, -260}, true}};
  for (const auto& [words, place, isTurned] : lines) {
    talk->Next();
    SeeText("talk/view", words);
    const auto& balloon = ObjectAt("talk/view")->GetTransform();
    EXPECT_EQ(balloon.AnchoredPosition(), place);
    EXPECT_EQ(balloon.IsMirrored(), isTurned);
    Shot(words);
  }
  Tap("talk/conversationSkipSurface");
  EXPECT_EQ(screen->last, "OnGachaConversationSkipButtonClick");
  // Both lines have been spoken, so one more step hides the balloon instead of starting over.
  talk->Next();
  EXPECT_FALSE(IsShown("talk/view"));
}

TEST_F(GachaPresentationViews, BesideTheMachineTheyAskForMore) {
  const auto talk = PutOver<GachaConversationView>("talk")->RecycleGachaConversationView();
  talk->SetUI({.serifType = 4}, *masters);
  talk->Next();
  SeeText("upperBalloonView", "Say goodbye to it. It was a good one!");
  Shot("above");
  talk->Next();
  SeeText("downBalloonView", "It was not. That is why it's going in.");
  SeeNo("upperBalloonView");
  Shot("below");
  talk->PlayWaitingPullActionSerif();
  SeeWords("One quick pull, and off it goes!");
  // There are two such lines and they take turns, so the third call brings the first again.
  for (const char* words : {"Once more?", "You always say once.", "Once more?"}) {
    talk->NextOneMoreTimeSerif();
    SeeWords(words);
  }
  talk->End();
  EXPECT_FALSE(IsShown("upperBalloonView") || IsShown("downBalloonView"));
}

TEST_F(GachaPresentationViews, AResultListsWhatCameWithTheDraw) {
  // The field lines is the number of bonus lines expected. The first two cases differ only in
  // their step: step 2 brings something, step 6 doesn't.
  const struct {
    const char* name;
    int series, group, type, draw, step, lines;
  } cases[] = {{"a step", 3, 5, 5, 4, 2, 1},
               {"a step that brings nothing", 3, 5, 5, 4, 6, 0},
               {"each draw", 4, 4, 2, 5, 0, 1},
               {"nothing", 700, 3, 1, 700, 0, 0}};
  for (const auto& [name, series, group, type, drawId, step, lines] : cases) {
    SCOPED_TRACE(name);
    // These objects come from the base fixture and must be changed before Series() is called for
    // the view.
    master.gachaSeriesMstId = series;
    master.gachaGroupId = group;
    draw.gachaMstId = counts.gachaMstId = drawId;
    draw.gachaType = counts.gachaType = type;
    const auto result = PutOver<GachaResultView>("result");
    result->ShowAllBooksResult(drawId, *masters, step, *Series());
    Pass(0.3);
    // A list with content has two rows besides its lines, so one line makes 1 + 2 = 3 rows;
    // without lines there are no rows at all.
    EXPECT_EQ(CountRows("gachaAllBooksResultView/parent"), lines ? lines + 2 : 0);
    Shot(name);
    Tap("gachaAllBooksResultView/okButton");
    EXPECT_EQ(screen->last, "OnGachaAllBooksResultConfirmClick");
    // The next case puts up another view named result, and the paths must not find this one.
    result->GetObject().DestroyNow();
  }
}

TEST_F(GachaPresentationViews, ADrawIsShownStepByStep) {
  FooterCanvas::Instance()->SetActive(false);
  const auto result = PutOver<GachaResultView>("result");
  result->isTutorial = true;
  const auto card = CardMstModelRepository::GetByCardMstId(102);
  Data::Gacha::GachaDetailLogRecord record{.objectId = 102};
  // Collects the places where a player taps to get through the draw. At the end none of them may
  // lie on a button of the last result, since a player who goes on tapping would decide something
  // unseen.
  std::vector<Vector2> taps;
  const auto noteTap = [&](const char* button) { taps.push_back(Sight::MiddleOf(*ObjectAt(button))); };

  result->EnableOpenAllButton(true);
  Shot("the offer");
  noteTap("openAllView");
  Tap("openAllView");
  EXPECT_EQ(screen->last, "OnGachaAllBooksAutomaticOpenConfirmClick");
  result->OpenAll();
  // Offering the button again after OpenAll must have no effect.
  result->EnableOpenAllButton(true);
  EXPECT_FALSE(IsShown("openAllView")) << "they open by themselves now";

  result->ShowJobReleaseResult(card, CharacterModelRepository::GetByCharacterMstId(2), record);
  Pass(1.5);
  Shot("a job");
  noteTap("gachaResultJobReleaseView/okButton");
  result->HideJobReleaseResult();
  result->ShowSSRareCardResult(card, LocalImageAssetProvider::GetRarityImage(5), record);
  Pass(1.5);
  Shot("a rare card");
  noteTap("gachaResultSSRareCardGetView/okButton");
  Tap("gachaResultSSRareCardGetView/okButton");
  EXPECT_EQ(screen->last, "OnGachaRareCardGetConfirmClick");
  result->HideRareCardResult();
  EXPECT_FALSE(IsShown("gachaResultSSRareCardGetView"));
  // The card before this one had a picture. Without one of its own the view still has to appear,
  // but with the image hidden, so that the old picture isn't taken for this card.
  result->ShowSSRareCardResult(card, nullptr, record);
  EXPECT_TRUE(IsShown("gachaResultSSRareCardGetView"));
  EXPECT_FALSE(IsShown("gachaResultSSRareCardGetView/cardImage"))
      << "its art is missing, and the last one is another's";
  result->HideRareCardResult();

  result->ShowOneBookResult(700, card, *masters, 0, *Series());
  // The button appears only after EnableOkButton, so the result can't be confirmed too early.
  EXPECT_FALSE(IsShown("gachaOneBookResultView/okButton"));
  result->GachaOneBookResultView()->EnableOkButton();
  Pass(0.3);
  Shot("one book");
  Tap("gachaOneBookResultView/okButton");
  EXPECT_EQ(screen->last, "OnGachaOneBookResultConfirmClick");
  result->GachaOneBookResultView()->GetObject().SetActive(false);

  result->ShowAllBooksResult(700, *masters, 0, *Series());
  Pass(0.3);
  Shot("a new player's draw");
  for (const Vector2 place : taps) {
    const auto hit = Stage::ObjectAt(place);
    // A place that hits nothing is fine. The search goes up through the parents, because a tap may
    // land on a label or picture inside a button.
    EXPECT_FALSE(hit && hit->GetComponentInParent<Button>()) << "who taps on decides " << hit->Name();
  }
  Tap("rerollButton");
  EXPECT_EQ(screen->last, "OnQuarnGacheRerollButtonClick");
}

TEST_F(GachaPresentationViews, ADrawnCardIsReadSkillBySkill) {
  const struct {
    int card, job;
    bool isLevelMax;
    int tabs;
  } cases[] = {{102, 0, false, 4}, {111, 2, true, 3}, {304, 0, false, 2}};
  // The three cards cover different sets of tabs: 102 has four, 111 comes with a job and has
  // three, and 304 is a nightmare with two.
  for (const auto& [card, job, isLevelMax, tabs] : cases) {
    SCOPED_TRACE(card);
    const auto model = CardModelRepository::GetCardModel(card);
    GachaResultCardDetailPopupView::InitialData data{.cardModel = model,
                                                     .cardSprite = LocalImageAssetProvider::GetRarityImage(5),
                                                     .characterMstId = job,
                                                     .gachaMstContainer = masters,
                                                     .isLevelMax = isLevelMax};
    // Opened through the controller by name and path, as a popup, and not placed with PutOver.
    BaseController::Instance()->OnShowPopup(GachaDefine::GachaResultCardDetailPopupName, data, {},
                                            GachaDefine::GachaPopupResourcesPath);
    SeePopup(GachaDefine::GachaResultCardDetailPopupName);
    Pass(1);
    EXPECT_EQ(IsShown("gachaResultCardDetailJobStatusView"), job != 0);
    EXPECT_EQ(IsShown("cardStoryButton"), tabs > 2) << "a nightmare has none";
    Shot("opened");
    // Starts at 1 because the first tab is already open and was pictured above; with four tabs it
    // taps 1, 2 and 3.
    for (int i = 1; i < tabs; i++) {
      Tap("gachaResultDescriptionTabViews#" + std::to_string(i) + "/tabOff");
      Shot("tab " + std::to_string(i));
    }
    if (tabs < 4) EXPECT_FALSE(IsShown("gachaResultDescriptionTabViews" + std::to_string(tabs)));
    if (tabs == 4) {
      EXPECT_TRUE(IsShown("limitBreakText") && !IsShown("spAmountText"));
      // The button works as a switch: the first tap shows the story, the second hides it again.
      Tap("cardStoryButton");
      Shot("story");
      Tap("cardStoryButton");
      SeeNo("cardStoryText");
    }
    // The popup has to be gone before the next card opens one of the same name.
    Tap("okBtn");
    SeeNoPopup();
  }
}

}  // namespace
}  // namespace Play
