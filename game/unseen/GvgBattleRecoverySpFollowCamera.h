// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "game/Varek.h"

// Keeps a camera of the hunt for SP in line with another one, at its own depth.
class GvgBattleRecoverySpFollowCamera : public Engine::Component {
 public:
  Engine::Ref<Engine::SceneObject> frontSpriteCameraPos;

 private:
  void OnUpdate() override {
    auto place = frontSpriteCameraPos->GetTransform().StagePosition();
    place.z = GetObject().GetTransform().StagePosition().z;
    GetObject().GetTransform().SetStagePosition(place);
  }
};
