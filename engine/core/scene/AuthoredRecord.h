#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/data/RecordJson.h"

namespace Engine {

// Scene data can fill records, too: AUTHORED(std::vector<SkillIcon>, icons) reads [{"number": 1, "sprite": "fire"}].
template <class T>
  requires requires { typename T::RecordSelf; }
bool ReadAuthored(const Json& data, T& value) {
  std::string error;
  return data.IsObject() && FromJson(data, value, error);
}

}  // namespace Engine
