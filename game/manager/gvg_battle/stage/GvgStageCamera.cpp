#include "game/manager/gvg_battle/stage/GvgStageCamera.h"

namespace Varek::Manager::GvgBattle {

void GvgStageCamera::OnCreate() {
  StageCamera::OnCreate();
  radialBlur->SetEnabled(false);
  radialBlur->strength = 0;  // a grey picture switches it on, too
}

}  // namespace Varek::Manager::GvgBattle
