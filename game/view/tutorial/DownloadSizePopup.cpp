#include "game/view/tutorial/DownloadSizePopup.h"

#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/client_resource_management/AttentionResourceDownloadModel.h"

namespace Varek::View::Tutorial {

PREFAB("Prefab/Varek/CommonPopup/DownloadSizePopup", DownloadSizePopup);

// What the size follows from is on the device, so it stands there before anything of the popup can be seen.
void DownloadSizePopup::DoShow(SceneObject& container, Callback<> action, float delay) {
  PopupView::DoShow(container, std::move(action), delay);
  StartTask(ShowSize());
}

Routine DownloadSizePopup::ShowSize() {
  const Model::ClientResourceManagement::AttentionResourceDownloadModel download(
      co_await ResourceFileDownloadManager::Instance().GetResourceFileMstList(true));
  sizeText->SetText(download.PopupMessageWhenTutorial());
}

}  // namespace Varek::View::Tutorial
