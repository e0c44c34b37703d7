#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/event_handler/my_page/IWorldChatEvents.h"

namespace Varek::Controller::MyPage {

// Keeps the world chat's panel filled for as long as the home screen is up, and sends what the player writes.
class HomeWorldChat : public HomeStep, public IWorldChatEvents {
 public:
  void InitWorldChat();

  void WriteMessage(const std::string& message) override { StartTask(Post(message)); }
  void StartWriteMessage() override;
  void CancelWriteMessage() override;
  void SwitchTranslate(bool enabled) override;
  void SelectRoom() override;
  void ChangeRoom(int roomId) override;
  void ChangeState(bool isOpened) override;
  void OpenSelectPopup(const WorldChatDataRecord& worldChatData) override;
  void OnTransitionProfileTop(int userId) override;
  void OnOpenWorldChatContract(const WorldChatDataRecord& worldChatData) override;
  void ReportMessage(const WorldChatDataRecord& worldChatData, const std::string& report,
                     Ref<View::Common::PopupView> popupView) override;

 private:
  void OnEnable() override;
  Routine UpdateWorldChat();
  void Poll();
  void Take(std::vector<WorldChatDataRecord> news);
  void Redraw(bool viewLastCell);
  Routine Post(std::string message);
  Routine Report(WorldChatDataRecord message, std::string report, Ref<View::Common::PopupView> popupView);

  std::vector<WorldChatDataRecord> worldChatDataRecordList;  // the oldest first
  TaskHandle worldChatUpdate;
  int roomNumber = 0, chatLastId = 0;
  int roomChanges = 0;  // an answer to a question from before the last one is dropped
  double worldChatCoolTime = 0;
  bool isInitialized = false, isTranslate = false, isPolling = false;
  bool isPollWanted = false;  // at once, whatever the server has said
};

}  // namespace Varek::Controller::MyPage
