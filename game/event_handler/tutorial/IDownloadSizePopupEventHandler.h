#pragma once

namespace Varek::EventHandler::Tutorial {

// The answers to the first run's question whether its files may be downloaded now.
class IDownloadSizePopupEventHandler {
 public:
  virtual void OnDownloadSizePopupOkButtonClicked() = 0;
  virtual void OnDownloadSizePopupCancelButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Tutorial
