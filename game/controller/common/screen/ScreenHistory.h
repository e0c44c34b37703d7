#pragma once
#include <string>
#include <vector>

#include "game/event_handler/common/BaseInitialData.h"

namespace Varek::Controller::Common {

// The screens that the player has come through, oldest first; the last entry is the current one. Screens that are left
// by going back, and what they are entered with then. A part of BaseController.
class ScreenHistory {
 public:
  struct QueueData {
    std::string scene;
    BaseInitialData initial;
  };
  static constexpr size_t queueMaxNum = 10;
  static constexpr const char* defaultScene = "Mypage";

  static std::vector<QueueData>& queueDatas();

  static std::string GetBackScene();
  static BaseInitialData GetCurrentSceneInitialData();
  static BaseInitialData GetPreviousSceneInitialData();
  static void UpdateCurrentInitialData(const BaseInitialData& data);
  static bool UpdateBackSceneInitialData(const BaseInitialData& data);
  static void RemoveCurrentQueueData() { PopTransitionQueue(); }
  static void PopTransitionQueue();

 protected:
  static void AddQueueData(QueueData entry);
  // The history as it is after going back, which passes over battles, results and stories.
  static std::vector<QueueData> AfterGoingBack();
};

}  // namespace Varek::Controller::Common
