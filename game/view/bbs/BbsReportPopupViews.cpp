/*
 * Popups that report a reply or a thread. SetData keeps the id of what is reported, and Send later
 * passes it with the written report to the current screen; the template argument decides which
 * handler method receives them.
 */
#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/bbs/BbsEvents.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/view/chat/ReportPopupView.h"

// Opened on the list of threads and on a thread's page.
namespace Varek::View::Bbs {

template <auto Operation>
class BbsReportPopupView : public Chat::ReportPopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* reported = data.As<BbsReportInputData>();
    // Data of another kind is refused before the id or the popup changes.
    if (!reported) return false;
    id = reported->id;
    SetChatContractInputPopupView(reported->userName);
    return true;
  }

 private:
  void Send(const std::string& report) override {
    // The popup passes itself along, so the handler can reach it.
    CurrentScreen::Send<IBbsReportEventHandler>([&](auto& screen) { (screen.*Operation)(id, report, this); });
  }
  int id{};
};

class BbsReportReplyPopupView : public BbsReportPopupView<&IBbsReportEventHandler::OnReportReply> {};
class BbsReportThreadPopupView : public BbsReportPopupView<&IBbsReportEventHandler::OnReportThread> {};
PREFAB("Prefab/Varek/CommonPopup/BbsReportReplyPopup", BbsReportReplyPopupView);
PREFAB("Prefab/Varek/CommonPopup/BbsReportThreadPopup", BbsReportThreadPopupView);

}  // namespace Varek::View::Bbs
