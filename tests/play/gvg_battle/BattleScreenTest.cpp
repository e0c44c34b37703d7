#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

struct BattleScreen : GuildBattleFixture {};

TEST_F(BattleScreen, WhoHasNotSeenTheTutorialIsAskedFirst) {
  OnServer([](Player& ann) { Standin::MiniTutorialsOf(ann).t17 = false; });
  Start();
  GoTo(20);
  Tap("headerGvgButton");
  SeeWords("Colosseum tutorial");
}

}  // namespace Play
