#pragma once
#include <string>

#include "engine/core/Routine.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Model::Common {

// What is known of each kind of reward, by the id of the thing. All screens ask this for names and pictures, most of
// them through ObjectModel::GetObjectName and LoadRewardSpriteManager. A new kind is a member of ObjectType and a row
// in Of.
struct RewardKind {
  std::string (*name)(int objectId);
  RoutineOf<SpritePtr> (*icon)(int objectId);
  RoutineOf<SpritePtr> (*largePicture)(int objectId) = icon;

  // A kind that nobody knows has neither name nor picture.
  static RewardKind Of(int objectType);
};

}  // namespace Varek::Model::Common

namespace Varek {
using Model::Common::RewardKind;
}  // namespace Varek
