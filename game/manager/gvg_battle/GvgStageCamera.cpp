/*
 * Extends the base stage camera's creation by switching its radial blur off.
 */
#include "game/manager/gvg_battle/GvgStageCamera.h"

namespace Varek::Manager::GvgBattle {

void GvgStageCamera::OnCreate() {
  StageCamera::OnCreate();
  radialBlur->SetEnabled(false);
}

}  // namespace Varek::Manager::GvgBattle
