/*
 * Ties the three replay popups to their prefab paths and carries out the press that renames a kept
 * battle.
 */
#include "game/view/museum/MuseumReplayPopups.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Museum {

PREFAB("Popup/MuseumGvgReplay/MuseumReplayGoReplayScenePopup", MuseumGoReplayScenePopupParts);
PREFAB("Popup/MuseumGvgReplay/MuseumUnsetFavoriteRecodingDataPopup", MuseumFavoriteReplayDataReleasePopUpParts);
PREFAB("Popup/MuseumGvgReplay/MuseumFavoriteReplayPopupParts", MuseumFavoriteReplayPopupParts);

void MuseumFavoriteReplayRenameOkButton::Execute(IMuseumFavoriteReplayReNamePopupParts& controller) {
  // The popup is looked up at the press because the label is in it, while data has only the ids.
  const auto popup = GetComponentInParent<MuseumFavoriteReplayPopupParts>();
  controller.OnRenameOkButtonClicked(data.battleNum, data.gvgDataId, popup->GvgFavoriteRecodingDataLabelName(), popup);
}

}  // namespace Varek::View::Museum
