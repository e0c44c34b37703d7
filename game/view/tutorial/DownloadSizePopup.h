#pragma once
#include "engine/ui/Text.h"
#include "game/event_handler/tutorial/IDownloadSizePopupEventHandler.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::Tutorial {

using EventHandler::Tutorial::IDownloadSizePopupEventHandler;

class DownloadSizePopupOkButton
    : public ClickButton<&IDownloadSizePopupEventHandler::OnDownloadSizePopupOkButtonClicked> {};
class DownloadSizePopupCancelButton
    : public ClickButton<&IDownloadSizePopupEventHandler::OnDownloadSizePopupCancelButtonClicked> {};

// Asks a new player whether all that the game needs may be downloaded now, and says how much that is
// ("DownloadSizePopup").
class DownloadSizePopup : public PopupView {
 public:
  void DoShow(SceneObject& container, Callback<> action, float delay) override;

 private:
  Routine ShowSize();

  WIRED(Text, titleText);
  WIRED(Text, descriptionText);
  WIRED(Text, sizeText);
  WIRED(DownloadSizePopupCancelButton, cancelButton);
  WIRED(DownloadSizePopupOkButton, okButton);
};

}  // namespace Varek::View::Tutorial
