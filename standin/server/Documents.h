#pragma once
#include <functional>
#include <memory>

#include "standin/World.h"
#include "standin/server/ByPath.h"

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

  // For a collection of MadeDocuments: somebody listens to it, and hears of its new document.
  bool IsHeard() const;
  void Tell(int number, const Engine::Json& contents);  // from 1

 private:
  void Change(const std::string& id, std::string contents);

  World& world;
  const std::string project, collection;
};

// Collections that would fill the world, and follow from something else: they are made when somebody asks. By the
// beginning of their names, up to the first digit. Documents are only ever added to them.
//
//   static const MadeDocuments acts("GvgHistory_", [](World& world, const std::string& numbers) { … });
class MadeDocuments : public ByPath<MadeDocuments> {
 public:
  struct List {
    std::vector<std::pair<std::string, Engine::Json>> all;  // by id
    mutable std::shared_ptr<const std::string> text;  // once somebody has read all: to write some megabytes takes long
  };
  // Null when it knows of no such collection, which may then be one that is kept.
  using Shared = std::shared_ptr<const List>;
  using Make = std::function<Shared(World& world, const std::string& numbers)>;
  MadeDocuments(const std::string& prefix, Make make) : ByPath(prefix), make(std::move(make)) {}

  static Shared Of(World& world, const std::string& collection);

 private:
  const Make make;
};

}  // namespace Standin
