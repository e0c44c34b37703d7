/*
 * Keeps the current region's servers in one place and builds relay addresses from them. Bind
 * replaces the whole set, and GetReflectorConnectionUrl reads it through Instance, so Bind must
 * have run first.
 */
#include "game/config/EnvironmentDefine.h"

#include <stdexcept>

#include "engine/data/Text.h"

namespace Varek::Config {

static std::optional<RegionServers>& Bound() {
  static auto& bound = *new std::optional<RegionServers>;
  return bound;
}

void EnvironmentDefine::Bind(RegionServers servers) { Bound() = std::move(servers); }

const RegionServers& EnvironmentDefine::Instance() {
  if (!Bound()) throw std::logic_error("The servers are asked for before the client has a region");
  return *Bound();
}

std::string EnvironmentDefine::GetReflectorConnectionUrl(ReflectorType type, std::string_view reflectorServerId) {
  switch (type) {
    // With an id of "7", a "{0}" in the stored address becomes "7".
    case ReflectorType::Gvg: return Replace(Instance().gvgRelay, "{0}", reflectorServerId);
    case ReflectorType::Chat: return Instance().chatRelay;
    case ReflectorType::Quest: return Replace(Instance().questRelay, "{0}", reflectorServerId);
  }
  return {};
}

}  // namespace Varek::Config
