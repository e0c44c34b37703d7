#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/Component.h"

namespace LuskoCommon {

// Keeps its object where another one is, whatever the two belong to.
class FollowSprite : public Component {
 public:
  Ref<SceneObject> followee;

 protected:
  void OnUpdate() override { GetObject().GetTransform().SetWorldPosition(followee->GetTransform().WorldPosition()); }
};

// The same in the middle of the other one's rectangle.
class FollowUI : public Component {
 public:
  Ref<SceneObject> followee;

 protected:
  void OnUpdate() override {
    const Transform& other = followee->GetTransform();
    GetObject().GetTransform().SetWorldPosition(other.World().Apply(other.LocalRect().Center()));
  }
};

}  // namespace LuskoCommon
