#pragma once
#include "standin/World.h"

namespace Standin {

// A collection of the cloud's document database, for the handlers that publish there. Listeners hear of each change.
//
//   Documents history(world, Documents::BattleProject(world), "GvgHistory_1_5");
//   history.Set("17", Json::Object({{"actionType", 3}}));
class Documents {
 public:
  // The ids of the projects in data/config/firestore.json.
  static std::string BattleProject(World& world, int shard = 0);
  static std::string ChampionshipProject(World& world, int shard = 0);

  Documents(World& world, std::string project, std::string collection)
      : world(world), project(std::move(project)), collection(std::move(collection)) {}

  void Set(const std::string& id, const Engine::Json& contents);  // adds or changes
  void Remove(const std::string& id);

 private:
  void Change(const std::string& id, std::string contents);

  World& world;
  const std::string project, collection;
};

}  // namespace Standin
