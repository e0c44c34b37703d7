#pragma once
#include "engine/data/Json.h"
#include "standin/guild_battle/Battle.h"

namespace Standin::GuildBattle {

constexpr const char* actCollection = "GvgHistory_";
constexpr const char* situationCollection = "GvgSituationHistory_";
constexpr const char* gearCollection = "GvgUserDataHistory_";

// Makes the documents of who watches while a battle is played. What the computer does stands in the situations; its own
// documents are for the log alone.
class Recorder {
 public:
  struct Document {
    const char* collection;
    int number;  // within its collection, from 1
    int id;
    std::function<Engine::Json()> make;
  };
  Recorder(const Battle& battle, std::function<void(const Document&)> write)
      : battle(battle), write(std::move(write)) {}

  Hearers Hear();

 private:
  void OnSituation(const GvgBattleSystemScheduleInfoRes& situation);
  void OnDeckChange(const Fighter& member);
  bool HasBegun() const;

  const Battle& battle;
  const std::function<void(const Document&)> write;
  GvgBattleUserActRes lastAct;
  size_t linesSeen = 0;
  int acts = 0, situations = 0, changes = 0;
};

}  // namespace Standin::GuildBattle
