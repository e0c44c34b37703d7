#pragma once
#include "engine/figures/Rig.h"

namespace Engine {

// How a motion has changed a rig at one moment.
struct Pose {
  struct Joint {
    Vector2 offset, scale{1, 1};
    float turn{};
  };
  struct Slot {
    Color color;
    float alpha = 1;
    std::optional<int> shows;  // none: the motion leaves that to others
  };
  std::vector<Joint> joints;
  std::vector<Slot> slots;
  std::vector<Affine2> bones;  // after Place: from the figure at rest to where each bone has taken it

  // Without a motion: at rest.
  void Take(const Rig& rig, const Rig::Motion* motion, double time);
  // Keeps a share of itself and takes the rest from the other. What slots show stays its own.
  void MixWith(const Pose& other, float ownShare);
  void Place(const Rig& rig);
};

}  // namespace Engine
