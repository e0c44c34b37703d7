/*
 * Tests what the growth screens have in common, by means of a small screen derived from
 * CardGrowthScreen that counts its steps. The base class leads through Preview, Send and Present,
 * and the screen's static switches make a step be refused or throw. The tests check that a growth
 * is sent once, that the screen begins anew after it, and that a missing base card leads on to the
 * choice of another. They watch the scene history too, since a new beginning must not lengthen the
 * way back.
 */
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/control/Button.h"
#include "game/controller/card/CardGrowthScreen.h"
#include "game/model/card/CardDataModel.h"
#include "game/net/card/CardApi.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/PlayFixture.h"
#include "tests/support/ExpectCaught.h"

namespace Play {
namespace {

// Feeds a card with nothing, which the server does or refuses.
class FastingScreen : public CardGrowthScreen {
 public:
  FastingScreen() : CardGrowthScreen(PageType::Evolution) {}
  void Initialize(const BaseInitialData& data) override { wasGivenData = static_cast<bool>(data); }

  // Static, so that the tests can read them without holding the screen and the counts go on when
  // it begins anew.
  static inline int opened = 0, sent = 0, presented = 0;
  static inline bool isRefused = false, isClumsy = false, wasGivenData = false;

 private:
  // Counts each beginning of the screen and ties the buttons to the base class. Returning true
  // lets the screen go on.
  RoutineOf<bool> Preview() override {
    opened++;
    growButton->onClick.Add([this] { Grow(); });
    skipButton->onClick.Add([this] { Skip(); });
    ShowGrowing(false);
    co_return true;
  }
  void ShowGrowing(bool isGrowing) override {
    growButton->SetInteractable(!isGrowing);
    skipButton->GetObject().SetActive(isGrowing);
  }
  // Makes a harmless call to the card API, so that the server's faults can strike it. No answer
  // means Failed, and isRefused matters only when an answer has come.
  RoutineOf<Outcome> Send() override {
    sent++;
    const auto answer = co_await CardApi::GetCustomParameterMaterialList({}, ShowErrors());
    if (answer && isRefused) co_return {Outcome::Refused, "It isn't hungry."};
    co_return {answer ? Outcome::Done : Outcome::Failed};
  }
  // Counts first and then throws if asked to, so an effect that breaks still counts as presented.
  // Otherwise it lasts until the skip button is tapped.
  Routine Present() override {
    presented++;
    if (isClumsy) throw NullReference("the effect");
    co_await UntilSkipped();
  }

  WIRED(Button, growButton);
  WIRED(Button, skipButton);
};
SCENE("AttributeEvolution", FastingScreen);

struct GrowthScreenWalk : PlayFixture {
  static void StoreBase(int cardDataId) {
    CardDataModelRepository::SetEvolutionBaseCardData(cardDataId, CardType::Protector);
  }
  static bool IsOn(const char* scene) { return BaseController::Instance()->SceneName() == scene; }
  // Creates a card on the server and gives back its own id, not the 101 of its master.
  int AnyCard() {
    int id = 0;
    OnServer([&](Player& ann) { id = Standin::GiveCard(ann, 101, 1).cardDataId; });
    return id;
  }
};

TEST_F(GrowthScreenWalk, AGrowthIsSentOnceAndTheScreenBeginsAnew) {
  const int card = AnyCard();
  Start();
  StoreBase(card);
  // Taken before the transition: the screen may add one entry to the history, and beginning anew
  // none.
  const size_t history = BaseController::queueDatas().size();
  BaseController::Instance()->OnTransitionSceneStart("AttributeEvolution", CardBaseSelectionInitialData{});
  SeeScreen("AttributeEvolution");
  EXPECT_TRUE(FastingScreen::wasGivenData);
  WaitUntil("it is there", [] { return FastingScreen::opened == 1; });
  Pass(1);
  TapAndGoOn("growButton");
  // A hasty second tap, which must leave the number of growths sent at 1.
  if (CanTap("growButton")) Tap("growButton");
  WaitUntil("it is presented", [] { return FastingScreen::presented == 1; });
  EXPECT_EQ(FastingScreen::sent, 1);
  Tap("skipButton");
  WaitUntil("it begins anew", [] { return FastingScreen::opened == 2; });
  EXPECT_EQ(BaseController::queueDatas().size(), history + 1);
  // The data of the first opening isn't handed on when the screen begins anew.
  EXPECT_FALSE(BaseController::GetCurrentSceneInitialData());
  SeeThatPlayerCanGoOn();

  FastingScreen::isRefused = true;
  Tap("growButton");
  SeeWords("It isn't hungry.");
  Tap("okBtn");
  // Still 1 from the first growth: a refusal shows its words, skips the effect and frees the
  // button without a new beginning.
  EXPECT_EQ(FastingScreen::presented, 1);
  EXPECT_TRUE(CanTap("growButton"));

  FastingScreen::isRefused = false;
  FastingScreen::isClumsy = true;
  // Announced before the tap, because the exception comes out of Present while the growth runs.
  // The growth itself is done, so the screen must begin anew all the same.
  ExpectCaught("the effect");
  Tap("growButton");
  WaitUntil("it begins anew without its effect", [] { return FastingScreen::opened == 3; });
  SeeThatPlayerCanGoOn();
}

TEST_F(GrowthScreenWalk, ACardThatIsGoneLeadsToTheChoiceOfAnother) {
  Start();
  // An id that the player has no card for.
  StoreBase(987'654);
  BaseController::Instance()->OnTransitionSceneStart("AttributeEvolution", BaseInitialData());
  WaitUntil("the screen that leads on is there", [] { return IsOn("AttributeEvolution"); });
  float shown = 0;  // of its page, which nobody has filled
  WaitUntil("it has led on", [&] {
    if (!IsOn("AttributeEvolution")) return true;
    // Keeps the highest opacity seen while the screen is there. It must stay 0, so that the player
    // never sees the empty page flash up.
    shown = std::max(shown, BaseController::Instance()->pageParts->NeedComponent<CanvasGroup>()->Alpha());
    return false;
  });
  EXPECT_EQ(shown, 0);
  SeeScreen("CardBaseSelection");
  // The choice of a base takes the place of the growth screen in the history. Otherwise the back
  // button would lead to the missing card again.
  EXPECT_EQ(BaseController::queueDatas().back().scene, "CardBaseSelection");
  EXPECT_NE(BaseController::GetBackScene(), "AttributeEvolution");
  SeeThatPlayerCanGoOn();
}

TEST_F(GrowthScreenWalk, AfterAnyFailureThePlayerCanGoOn) {
  // Made once, outside the walk, and captured by value, so each pass stores the same card as its
  // base.
  const int card = AnyCard();
  FailEachCall(
      [=, this] {
        Start();
        StoreBase(card);
        BaseController::Instance()->OnTransitionSceneStart("AttributeEvolution", BaseInitialData());
        SeeScreen("AttributeEvolution");
        Tap("growButton");
        Tap("skipButton");
      },
      "/api/card*");
}

}  // namespace
}  // namespace Play
