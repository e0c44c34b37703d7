/*
 * Adds up rewards by object and writes them as text, one line for each object.
 */
#include "game/view/mission/MissionRewards.h"

#include <algorithm>

#include "engine/data/Format.h"
#include "game/global/ToStringExtand.h"
#include "game/model/common/ObjectModel.h"
#include "game/model/reward/RewardSetMstModel.h"

namespace Varek::View::Mission {

static constexpr const char* rewardNameformat = "{0} x {1}";

void MissionRewards::SetRewardObjectDic(int objectType, int objectId, int num) {
  if (!ObjectModel::IsRewardSetObject(objectType)) return Add(objectType, objectId, num);
  // Members go straight to Add, so a set is opened one level deep and its own name never becomes a
  // line.
  for (const auto& member : RewardSetMstModelRepository::GetBySetMstId(objectId))
    Add(member->objectType, member->objectId, member->num);
}

void MissionRewards::Add(int objectType, int objectId, int num) {
  // Type and id must both match, since the same id may occur under two types.
  const auto line = std::ranges::find_if(
      lines, [=](const auto& each) { return each.objectType == objectType && each.objectId == objectId; });
  // Counts of 3 and then 5 for one object leave a single line with 8, at the place where it was
  // first met. The name is looked up just once, when the line is made.
  if (line != lines.end())
    line->num += num;
  else
    lines.push_back({objectType, objectId, ObjectModel::GetObjectName(objectType, objectId), num});
}

std::string MissionRewards::ToText(bool isOneCounted) const {
  std::string text;
  for (const auto& line : lines) {
    if (!text.empty()) text += '\n';
    // A sum of 1 is written as "name x 1" if isOneCounted is set, otherwise as the bare name.
    // Larger sums have their count either way.
    text += line.num > 1 || isOneCounted
                ? Format(rewardNameformat, line.objectName, ToStringExtand::ToStringWithComma(line.num))
                : line.objectName;
  }
  return text;
}

}  // namespace Varek::View::Mission
