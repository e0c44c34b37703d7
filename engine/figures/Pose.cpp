/*
 * Turns a motion at one moment into a transform for each bone. Take samples the tracks over a rig
 * at rest, MixWith may blend in another pose of the same rig, and Place must come last, since it
 * builds the bones from the joints.
 */
#include "engine/figures/Pose.h"

#include "engine/motion/TweenChange.h"

namespace Engine {

void Pose::Take(const Rig& rig, const Rig::Motion* motion, double time) {
  joints.assign(rig.bones.size(), {});
  slots.assign(rig.slots.size(), {});
  if (!motion) return;
  for (const auto& track : motion->tracks) {
    const AnimatedValue value = track.At(time);
    switch (track.property) {
      using enum Rig::Motion::Property;
      case Offset: joints[track.target].offset = {value[0], value[1]}; break;
      case Turn: joints[track.target].turn = value[0]; break;
      case Scale: joints[track.target].scale = {value[0], value[1]}; break;
      case Color: slots[track.target].color = {value[0], value[1], value[2], value[3]}; break;
      case Alpha: slots[track.target].alpha = value[0]; break;
      case Shows:
        // Before its first key the track leaves the slot unset, so the figure's own choice shows.
        if (time >= track.keys.front().time) slots[track.target].shows = static_cast<int>(value[0]);
    }
  }
}

void Pose::MixWith(const Pose& other, float ownShare) {
  for (size_t i = 0; i < joints.size(); i++) {
    // The turn takes the shorter way round: from 350 to 10 degrees at a share of 0.25 gives 10 -
    // 20 * 0.75 = -5.
    const Joint &from = other.joints[i], &to = joints[i];
    // After a somersault it must not turn all the way back.
    const float turn = to.turn + std::remainder(from.turn - to.turn, 360.0f) * (1 - ownShare);
    joints[i] = {Between(from.offset, to.offset, ownShare), Between(from.scale, to.scale, ownShare), turn};
  }
  for (size_t i = 0; i < slots.size(); i++) {
    slots[i].color = Between(other.slots[i].color, slots[i].color, ownShare);
    slots[i].alpha = Between(other.slots[i].alpha, slots[i].alpha, ownShare);
  }
}

void Pose::Place(const Rig& rig) {
  bones.resize(joints.size());
  for (size_t i = 0; i < joints.size(); i++) {
    const Rig::Bone& bone = rig.bones[i];
    // Turns and scales about the bone's resting point. Parents come earlier in the list, so theirs
    // is ready.
    const Affine2 own =
        Affine2::Of(bone.at + joints[i].offset, joints[i].turn, joints[i].scale) * Affine2::Translation(-bone.at);
    bones[i] = bone.parent < 0 ? own : bones[static_cast<size_t>(bone.parent)] * own;
  }
}

}  // namespace Engine
