/*
 * Turns its object by speed times the frame's time, kept within one turn by fmod.
 */
#include "game/view/gvg_battle/BackTimerRotate.h"

namespace Varek::View::GvgBattle {

void BackTimerRotate::OnUpdate() {
  Transform& transform = GetObject().GetTransform();
  transform.SetRotation(std::fmod(transform.Rotation() + speed * static_cast<float>(Time::Delta()), 360.0f));
}

}  // namespace Varek::View::GvgBattle
