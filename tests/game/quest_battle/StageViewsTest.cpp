/*
 * Runs two stage views through simulated frames and checks what they show: a word whose letters
 * appear in turn, and a background whose two parts overtake each other as it scrolls.
 */
#include <gtest/gtest.h>

#include "engine/core/Frame.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/Looks.h"
#include "game/unseen/QuestClearAlphabetController.h"
#include "game/unseen/StagePieces.h"

namespace Varek::View::QuestBattle {

// Half a frame is taken off the limit so that rounding in the sum can't add a frame: 0.96 seconds
// give 48 frames.
static void Pass(double seconds) {
  for (double passed = 0; passed < seconds - 0.01; passed += 0.02) Frame::Step(0.02);
}

TEST(StageViewsTest, AWordComesLetterByLetterAndFadesAfterTheLast) {
  Stage::Open();
  const auto object = SceneObject::Create("word");
  // Asleep until its looks are applied, so that the controller has its word before it starts.
  object->SetActive(false);
  Looks::Apply(*object->AddComponent<QuestClearAlphabetController>(),
               *Json::Parse(R"({"targetString": "Quest Clear", "isFadeOut": true})"), "a test");
  object->SetActive(true);
  const auto letters = object->GetComponentsInChildren<Text>();
  // The space counts as a letter, so "C" has index 6 and the smaller "L" index 7.
  ASSERT_EQ(letters.size(), 11);
  EXPECT_EQ(letters[6]->FontSize(), 70);
  EXPECT_EQ(letters[7]->FontSize(), 60);
  EXPECT_EQ(letters[7]->GetText(), "L");
  Pass(0.96);
  EXPECT_EQ(letters[0]->Alpha(), 1);
  EXPECT_EQ(letters[10]->Alpha(), 0);
  Pass(0.6);
  EXPECT_EQ(letters[10]->Alpha(), 1);
  EXPECT_EQ(object->GetComponent<CanvasGroup>()->Alpha(), 1);
  Pass(0.3);
  EXPECT_EQ(object->GetComponent<CanvasGroup>()->Alpha(), 0);
}

TEST(StageViewsTest, TheEndlessBackgroundPutsItsPartsAheadInTurns) {
  const auto view = SceneObject::Create("background")->AddComponent<QuestBattleBackgroundView>();
  view->backgroundPartsRight->GetTransform().SetAnchoredPosition({10, 0});
  // The parts lie 10 apart. At -11 the view has passed the right part, so the left one goes on to
  // 20; at -22 it has passed that too, and the right one goes to 30. -9 and -15 pass nothing.
  for (const float x : {0, -9, -11, -15, -22}) {
    view->GetObject().GetTransform().SetAnchoredPosition({x, 0});
    Frame::Step(0.1);
  }
  EXPECT_EQ(view->backgroundPartsLeft->GetTransform().AnchoredPosition().x, 20);
  EXPECT_EQ(view->backgroundPartsRight->GetTransform().AnchoredPosition().x, 30);
}

}  // namespace Varek::View::QuestBattle
