/*
 * Sets up a battle in which the player is the one who acts: it enters five seconds after the start
 * and changes the server's battle directly through OnBattle, so that SP and hits depend on the
 * test alone.
 */
#pragma once
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "standin/guild_battle/Rooms.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"

namespace Play {

namespace Server = Standin::GuildBattle;

struct GuildFight : GuildBattleFixture {
  // Ann fights, and all others stand still.
  void Fight() {
    Start();
    GoTo(5);
    Tap("headerGvgButton");
    SeeState("Field");
    LetOthersStand();
    WaitUntil("a card that can be used", [] { return !Row().empty() && !Row().back()->useCheck; });
  }
  // What they have summoned ends, too: arts also give SP.
  void LetOthersStand() {
    // An hour lies beyond the battle's three minutes, so the others don't act again. The own
    // fighter is told apart by address, which works because FighterIn's result refers into the
    // battle.
    OnBattle([](Server::Battle& battle, Server::Fighter& own) {
      for (auto& side : battle.sides) {
        side.art = {.guildDataId = side.Id()};
        for (auto& member : side.members)
          if (&member != &own) member.nextAction = battle.now.AddHours(1);
      }
    });
  }
  void OnBattle(const std::function<void(Server::Battle&, Server::Fighter&)>& action) {
    OnServer([&](Player& ann) {
      auto& battle = Server::BattleOf(ann);
      action(battle, Server::FighterIn(battle, ann));
    });
  }
  void SetSp(int sp) {
    OnBattle([sp](auto&, Server::Fighter& own) { own.gvgSp = sp; });
    // The value is set on the server; the pause lets the client hear of it.
    Pass(2);
  }

  static const std::vector<View::GvgBattle::GvgBattleHand::Card>& Row() {
    return SceneObject::FindFirst<View::GvgBattle::GvgBattleHand>()->Cards();
  }
};

}  // namespace Play
