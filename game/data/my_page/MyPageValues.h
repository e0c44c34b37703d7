#pragma once
#include <algorithm>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::MyPage {

// The job that the player has chosen to stand on the home screen; below 1: the one of guild battles.
struct MyPageCharacterValue : StoredValueBase {
  int mypageCharacterMstId{};

  RECORD(MyPageCharacterValue, mypageCharacterMstId)
};

struct MyPageBackgroundValue : StoredValueBase {
  bool isSwitchableBackgroundTutorialShowed{};
  std::vector<int> viewedBackgroundIdList;
  int currentBackgroundId{};

  bool HasViewed(int id) const { return std::ranges::count(viewedBackgroundIdList, id) > 0; }
  void AddViewedBackgroundId(int id) {
    if (!HasViewed(id)) viewedBackgroundIdList.push_back(id);
  }

  RECORD(MyPageBackgroundValue, isSwitchableBackgroundTutorialShowed, viewedBackgroundIdList, currentBackgroundId)
};

}  // namespace Varek::Data::MyPage
