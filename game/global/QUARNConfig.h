#pragma once
#include <map>

#include "engine/data/RecordJson.h"
#include "game/Varek.h"

namespace Quarn {

// How the edition differs from server to server.
struct QUARNConfig {
  std::string ServerType, ABundleType;  // the second names the set of bundles
  bool isDevRemote{}, isAccept{};

  RECORD(QUARNConfig, ServerType, ABundleType, isDevRemote, isAccept)
};

struct QUARNConfigData {
  std::map<std::string, QUARNConfig> configs;  // by the servers' names

  // {"review": {"ServerType": "Review", "isDevRemote": true}}; none when the text can't be read.
  static std::optional<QUARNConfigData> LoadConfigJson(std::string_view text) {
    const auto json = Json::Parse(text);
    if (!json || !json->IsObject()) return std::nullopt;
    QUARNConfigData data;
    std::string error;
    for (const auto& [name, config] : json->Members())
      if (!FromJson(config, data.configs[name], error)) return std::nullopt;
    return data;
  }
};

}  // namespace Quarn
