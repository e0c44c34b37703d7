#pragma once
#include <string>
#include <vector>

#include "game/Varek.h"

namespace Varek::View::Mission {

// What missions bring, in the order in which it is met: one line for each object, with the sum of its counts. Of a
// reward set each member is a reward of its own.
//
//   MissionRewards rewards;
//   for (const auto& mission : received) rewards.SetRewardObjectDic(mission->objectType, mission->objectId, …);
class MissionRewards {
 public:
  struct rewardObjStruct {
    int objectType{}, objectId{};
    std::string objectName;
    int num{};
  };

  void SetRewardObjectDic(int objectType, int objectId, int num);
  // With a name before each line's count; the sum of one thing needs no count where it is left out.
  std::string ToText(bool isOneCounted) const;

 private:
  void Add(int objectType, int objectId, int num);

  std::vector<rewardObjStruct> lines;
};

}  // namespace Varek::View::Mission
