#pragma once
#include <algorithm>
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// What the player wishes to read of the logs of guild battles. Kept on the device, for all battles.
namespace Varek::Data::GvgResult {

// What a line of an entry tells of.
enum class GvgHistoryLogGroupType { Default, Combo, SupportEffect = 3, JobExp, AutoAssist, AutoSupport };

// Without any chosen group all lines are shown.
struct GvgHistoryLogFilterValue : StoredValueBase {
  std::map<int, bool> logGroupVisibilityDic;  // whether a group is chosen

  bool IsChosen(int group) const {
    const auto found = logGroupVisibilityDic.find(group);
    return found != logGroupVisibilityDic.end() && found->second;
  }
  bool HasChoice() const {
    return std::ranges::any_of(logGroupVisibilityDic, [](const auto& group) { return group.second; });
  }

  RECORD(GvgHistoryLogFilterValue, logGroupVisibilityDic)
};

// Without anybody chosen the deeds of all members are shown. The lists are in the order of choosing.
struct GvgHistoryVisibleGuildMemberValue : StoredValueBase {
  std::vector<int> selfGuildUserIdList, enemyGuildUserIdList;

  bool HasChoice() const { return !selfGuildUserIdList.empty() || !enemyGuildUserIdList.empty(); }
  bool Shows(bool isOwnGuild, int userId) const {
    return !HasChoice() || std::ranges::count(isOwnGuild ? selfGuildUserIdList : enemyGuildUserIdList, userId);
  }

  RECORD(GvgHistoryVisibleGuildMemberValue, selfGuildUserIdList, enemyGuildUserIdList)
};

}  // namespace Varek::Data::GvgResult

namespace Varek {
using Data::GvgResult::GvgHistoryLogFilterValue;
using Data::GvgResult::GvgHistoryLogGroupType;
using Data::GvgResult::GvgHistoryVisibleGuildMemberValue;
}  // namespace Varek
