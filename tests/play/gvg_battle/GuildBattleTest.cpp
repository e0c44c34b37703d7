#include <gmock/gmock.h>

#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

using Controller::GvgBattle::GvgBattleFsmBase;

struct GuildBattleWalk : GuildBattleFixture {
  void Enter(double second, Place place = Place::current()) {
    Start();
    GoTo(second);
    Tap("headerGvgButton", place);
    SeeScreen("GvgBattleControllerVer2", place);
  }
};

TEST_F(GuildBattleWalk, TheEveLeadsToTheField) {
  Enter(-60);
  SeeState("Eve");
  Shot("eve");
  Pass(10);
  Shot("eve 10");
  patience = 70;
  SeeState("Field");
  Shot("field");
  Pass(6);
  Shot("fight");
  Pass(6);
  Shot("fight 2");
}

}  // namespace Play
