#pragma once
#include <string>

namespace Varek::View::QuestOutBattle {

// Only a space parts an area's name from its stage's, so the area's is shown smaller and quieter.
inline std::string StageTitle(const std::string& bothNames, const std::string& areaName) {
  if (areaName.empty() || !bothNames.starts_with(areaName)) return bothNames;
  return "<size=21><color=#b9a283>" + areaName + "</color></size>" + bothNames.substr(areaName.size());
}

}  // namespace Varek::View::QuestOutBattle
