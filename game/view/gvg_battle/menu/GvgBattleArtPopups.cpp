/*
 * Ties the popup that confirms an art to its prefab.
 */
#include "game/view/gvg_battle/menu/GvgBattleArtPopups.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::GvgBattle {

PREFAB("Popup/GvgBattleUIVer2/ConfirmArtPopup", GvgBattleConfirmArtPopupView);

}  // namespace Varek::View::GvgBattle
