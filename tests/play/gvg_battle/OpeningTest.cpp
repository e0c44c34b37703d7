#include "engine/render/RenderDevice.h"
#include "game/manager/gvg_battle/GvgBattleSiegeEnemyManager.h"
#include "standin/GuildEvents.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

using Ship = Manager::GvgBattle::GvgBattleSiegeEnemyManager;

struct GuildOpening : GuildBattleFixture {
  // Pictures of each ship, from the eve to the first blows.
  void SeeBothArrive() {
    Start();
    GoTo(-75);
    Tap("headerGvgButton");
    SeeScreen("GvgBattleControllerVer2");
    SeeState("Eve");
    patience = 60;
    for (const char* ship : {"gvgRivivalShip", "gvgSiegeEnemyManager"}) {
      const auto isSeen = [ship] { return SceneObject::Find(ship)->GetComponent<Ship>()->IsDisplayed(); };
      for (const char* place : {" in the sky", " over the field"}) {
        WaitUntil(ship, isSeen);
        Pass(2.4);
        Shot(std::string(ship) + place);
        WaitUntil("it has passed", [&] { return !isSeen(); });
      }
    }
    Pass(4);
    Shot("both guilds");
    SeeState("Field");
    Pass(5);
    Shot("first blows");
  }
};

TEST_F(GuildOpening, BothGuildsArriveInTheirShips) { SeeBothArrive(); }

TEST_F(GuildOpening, BothGuildsArriveOnATallScreenToo) {
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  SeeBothArrive();
}

// Behind the book of the tournament's last stage is the real field.
TEST_F(GuildOpening, TheLastRoundOfTheTournamentBeginsAsABookThatBursts) {
  server.Run([this](World& world) {
    auto& matches = Standin::MatchesIn(world);
    auto& own = *std::ranges::find(matches, match.gvgDataId, &Standin::GuildMatch::gvgDataId);
    own.type = static_cast<int>(Standin::gvgType::TournamentGvg);
    own.round = 3;
  });
  Start();
  GoTo(-75);
  Tap("headerGvgButton");
  SeeState("Eve");
  Shot("book");
  const auto isBook = [] { return SceneObject::Find("bookField") != nullptr; };
  EXPECT_TRUE(isBook());
  patience = 75;
  for (int i = 0; isBook() && i < 15; i++) {
    Pass(4);
    Shot(fmt::format("opening {}", i));
  }
  SeeState("Field");
  EXPECT_FALSE(isBook());
  Pass(4);
  Shot("field");
}

}  // namespace Play
