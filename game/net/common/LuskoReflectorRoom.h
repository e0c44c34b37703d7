#pragma once
#include "framework/reflector/ReflectorRoom.h"
#include "game/Varek.h"

namespace Varek::Net::Common {

// The relay room of a battle. The game's server hears of joining and leaving under the feature's own paths, and nobody
// joins a battle that is over.
class LuskoReflectorRoom : public ReflectorRoom {
 public:
  // `ns` is the feature's word in those paths: "quest_battle", "gvg".
  LuskoReflectorRoom(std::string ns, std::string id, Ptr<ReflectorConnection> connection)
      : ReflectorRoom(std::move(id), std::move(connection)), Namespae(std::move(ns)) {}

  void Join() override;
  void Leave(std::function<void()> ackCallback) override;

  const std::string Namespae;

 private:
  std::string UrlOf(const char* command) const;
};

}  // namespace Varek::Net::Common
