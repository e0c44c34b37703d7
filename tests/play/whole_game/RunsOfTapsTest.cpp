/*
 * Opens four screens directly, follows the way to where a paying button may come up, and taps that
 * place six times without looking. Afterwards the paying button must lie in that very place and
 * still be there to tap.
 */
#include "engine/ui/Input.h"
#include "engine/ui/Screen.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardBaseSelectionInitialData.h"
#include "game/event_handler/character_board/CharacterBoardInitialData.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "standin/player/PlayerRecords.h"
#include "standin/quest/Quests.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct RunsOfTaps : PlayFixture {};

// A button leads to a question or a page on which the one that pays lies in the same place.
TEST_F(RunsOfTaps, PayForNothingUnread) {
  constexpr int lostAndFound = 11, stairs = 6;
  const struct {
    std::string screen;
    BaseInitialData data;
    std::vector<std::string> way;
    Vector2 place;
    std::string pays;
  } runs[] = {
      {"GachaAnimation", GachaAnimationInitialData{lostAndFound}, {}, {460, 360}, "okButton"},
      {"CharacterBoard", CharacterBoardInitialData{1}, {}, {410, 490}, "okButton"},
      {"CardBaseSelection",
       CardBaseSelectionInitialData{},
       {"scroller#0/cardPartsTileList#0", "materialPartsViewList#1/cardView", "recommendButton"},
       {540, 175},
       "executeButton"},
      {"QuestStageMenu", QuestStageMenuInitialData{stairs, false, 0, 60}, {}, {570, 215}, "startOnButton"},
  };
  OnServer([](Player& ann) {
    for (int i = 0; i < 9; i++) Standin::GiveCard(ann, 101);
    Standin::UserDataOf(ann).level = 30;
    Standin::SetCleared(ann, {601, 602, 603, 604, 605}, true);
  });
  Start();
  for (const auto& [screen, data, way, place, pays] : runs) {
    SCOPED_TRACE(screen);
    BaseController::Instance()->OnTransitionSceneStart(screen, data);
    SeeScreen(screen);
    for (const auto& step : way) Tap(step);
    Pass(1);
    for (int taps = 0; taps < 6; taps++) {
      // The place is given as the objects' bounds count it, and is compared with them below.
      // Pointer events count y from the opposite edge, so it is turned over here.
      for (const auto phase : {PointerPhase::Down, PointerPhase::Up})
        Input::Handle(PointerEvent{phase, 0, place.x, Screen::Size().y - place.y});
      Pass(0.7);
    }
    // If the button moved elsewhere, the taps would miss it and the test would prove nothing. So
    // its place is checked, too.
    const auto& button = ObjectAt(pays)->GetTransform();
    EXPECT_TRUE(button.World().Bounds(button.LocalRect()).Contains(place));
    Pass(0.2);
    EXPECT_TRUE(CanTap(pays));
  }
}

}  // namespace Play
