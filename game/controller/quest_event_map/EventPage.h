#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/event_handler/quest_out_battle/IEventSelectButtonEventHandller.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"

namespace Varek::Model::QuestOutBattle {
struct QuestStageMenuModel;
}

namespace Varek::Controller::QuestEventMap {

// Describes an event to the player. The stage list and both maps have one on their object, which also answers the
// buttons in the description:
//
//   WIRED_SELF(EventPage, eventPage);
//   void OnQuestEventPageButtonClick() override { eventPage->Open(*questStageMenuModel); }
class EventPage : public Component, public IEventSelectButtonEventHandller {
 public:
  // Nothing happens for a map without an announcement. What has to follow runs when the description has been closed,
  // and also when there is none to show. The last time tells the server which event is asked for: 0 is that of today.
  // Of an event's levels only the one that its list names may have a schedule: who knows that area hands it in.
  void Open(const Model::QuestOutBattle::QuestStageMenuModel& menu, int lastTime = 0, Callback<> onClosed = {},
            int scheduledAreaMstId = 0);
  // What the list of events has worked out already.
  void SetTemporaryStoredData(std::optional<EventTemporaryStoredData> data);

  void OnClickPlayButton(const std::string& url) override { ShowPage(url); }
  void OnClickGuildButton() override;

 private:
  static void ShowPage(const std::string& url, Callback<> onClosed = {});
  Routine Describe(int lastTime, Callback<> onClosed);

  std::optional<EventTemporaryStoredData> questEventTemporaryStoredData;
  TaskHandle opening;
};

}  // namespace Varek::Controller::QuestEventMap

namespace Varek {
using Controller::QuestEventMap::EventPage;
}
