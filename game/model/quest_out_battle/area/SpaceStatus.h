#pragma once

namespace Varek::Model::QuestOutBattle {

// Of a space on an event's board.
enum class SpaceStatus { Closed, New, Cleared, Complete };

struct SpaceStatusExtension {
  static constexpr bool IsPlayable(SpaceStatus status) { return status != SpaceStatus::Closed; }
  static constexpr bool IsClearedOnce(SpaceStatus status) {
    return status == SpaceStatus::Cleared || status == SpaceStatus::Complete;
  }
};

}  // namespace Varek::Model::QuestOutBattle
