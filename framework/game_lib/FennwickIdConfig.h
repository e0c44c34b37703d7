#pragma once
#include "engine/data/Text.h"
#include "framework/Korvo.h"
#include "framework/crypto/Hash.h"

namespace Korvo::GameLib {

// Where the device keeps the id by which all of our games know a player; bound in the container.
class IFennwickIdConfig {
 public:
  virtual ~IFennwickIdConfig() = default;
  virtual std::string GetAndroidPreferenceKey() const = 0;
};

class FennwickIdDefaultConfig : public IFennwickIdConfig {
 public:
  std::string GetAndroidPreferenceKey() const override {
    const std::string hash = Hash::HashString("player-id.prefer", 0);
    return Replace(Replace(Replace(hash, "/", "!"), "*", "@"), "?", "#");
  }
};

}  // namespace Korvo::GameLib
