/*
 * Remembers which navigator talks were played, as one stored list with at most one entry for each
 * pair of type and value written through SetValue. Both reading and writing load the whole list
 * first, and writing stores it again as a whole.
 */
#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"
#include "game/data/navigator_talk/NavigatorTalkTypes.h"

namespace Varek::Data::NavigatorTalk {

// type and value form the key; isFinished is what is remembered about it.
struct NavigatorTalkUserData {
  NavigatorTalkType type = NavigatorTalkType::None;
  int value{};
  bool isFinished{};

  RECORD(NavigatorTalkUserData, type, value, isFinished)
};

// The talks that this device has played, each by its occasion and value.
struct NaviUserDataValue : StoredValueBase {
  List<NavigatorTalkUserData> naviTalkUserDataList;

  // Hides the base's template of the same name, hence the qualified call.
  static NaviUserDataValue GetValue() { return StoredValueBase::GetValue<NaviUserDataValue>(); }
  static std::optional<NavigatorTalkUserData> GetNavigatorTalkUserData(NavigatorTalkType type, int value) {
    const auto played = GetValue();
    for (const auto& talk : played.naviTalkUserDataList)
      if (talk.type == type && talk.value == value) return talk;
    // No entry at all, which differs from an entry whose isFinished is false.
    return std::nullopt;
  }
  static void SetValue(NavigatorTalkType type, int value, bool isFinished) {
    auto played = GetValue();
    // Removing the old entry first keeps the pair unique: setting (Mission, 3, false) and then
    // (Mission, 3, true) leaves one finished entry, now at the end of the list.
    std::erase_if(played.naviTalkUserDataList,
                  [&](const auto& talk) { return talk.type == type && talk.value == value; });
    played.naviTalkUserDataList.push_back({type, value, isFinished});
    StoredValueBase::SetValue(played);
  }

  RECORD(NaviUserDataValue, naviTalkUserDataList)
};

}  // namespace Varek::Data::NavigatorTalk

namespace Varek {
using Data::NavigatorTalk::NaviUserDataValue;
}  // namespace Varek
