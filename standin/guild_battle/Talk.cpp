/*
 * Two ways to find words for a battle. When one has ended, the listener is given the outcome and
 * lets each side with a participant known to the world speak up in its guild's room. While one
 * goes on, a Scene is taken first, and NewsSince later compares it with a fresh one to name a
 * single change.
 */
#include "standin/ChatRooms.h"
#include "standin/guild/Guilds.h"
#include "standin/guild_battle/Battle.h"

// What the members of a guild find worth a word while they fight, and after it.
namespace Standin::GuildBattle {
namespace {

// The lower score must reach nine tenths of the higher: 900 against 1000 is close, 899 is not.
bool IsClose(const Battle& battle) {
  const int64_t a = battle.PointsOf(battle.sides[0]), b = battle.PointsOf(battle.sides[1]);
  return std::min(a, b) * 10 >= std::max(a, b) * 9;
}

// The result is seen on the next screen, so it is talked of at home.
const AfterGuildBattle talk([](World& world, const GuildBattleOutcome& outcome) {
  constexpr int minutes = 5;  // later they have gone
  if (outcome.endTime.AddMinutes(minutes) < world.Now() || outcome.sideA.guildPoint == outcome.sideB.guildPoint) return;
  for (const GuildBattleSide* side : {&outcome.sideA, &outcome.sideB}) {
    const StoredGuild* guild = FindGuild(world, side->guildDataId);
    const bool hasPlayer = std::ranges::any_of(
        side->members, [&](const auto& member) { return member.hasTakenPart && world.Find(member.userId); });
    if (!guild || !hasPlayer) continue;
    const bool isWon = side->guildPoint > outcome.OpponentOf(side->guildDataId).guildPoint;
    SpeakUp(world, guild->chatRoomId, isWon ? "victory" : "defeat");
  }
});

}  // namespace

Scene::Scene(const Battle& battle)
    : isEve(battle.IsEve()),
      isLate(battle.start.endTime.AddMinutes(-1) <= battle.now),
      besieger(battle.siege.guildDataId),
      godsCalled(battle.godsCalled),
      shipsSunk{battle.sides[0].siegeWinCount, battle.sides[1].siegeWinCount} {}

// The first test that holds wins: if a ship falls and a god is called between two scenes, only the
// ship is told. own must be an element of battle.sides itself, as it is recognised by its address.
std::string NewsSince(const Scene& before, const Battle& battle, const Side& own) {
  const Scene now(battle);
  const bool isSecond = &own == &battle.sides[1];
  if (battle.IsOver()) return "";
  if (before.isEve && !now.isEve) return "battleBegins";
  if (!before.isLate && now.isLate && IsClose(battle)) return "scoresAreClose";
  if (now.shipsSunk[isSecond] > before.shipsSunk[isSecond]) return "theirShipFalls";
  if (now.shipsSunk[!isSecond] > before.shipsSunk[!isSecond]) return "ourShipFalls";
  if (now.godsCalled > before.godsCalled) return "godIsNear";
  if (now.besieger && now.besieger != before.besieger)
    return now.besieger == own.Id() ? "theirShipIsOpen" : "ourShipIsOpen";
  return "nothingNew";
}

}  // namespace Standin::GuildBattle
