#pragma once
#include "game/controller/quest_event_map/EventPage.h"
#include "game/controller/quest_out_battle/BaseQuestOutBattleController.h"
#include "game/event_handler/quest_event_map/QuestEventMapEvents.h"
#include "game/event_handler/quest_out_battle/QuestMenuEvents.h"

namespace Varek::Controller::QuestEventMap {

// What the screens of all event maps have in common: levels to choose from, the event's description, and a way to where
// its items are exchanged.
class EventMapScreen : public BaseQuestOutBattleController,
                       public IQuestChangeMapLevelButtonEventHandller,
                       public IQuestEventPageWebViewEventHandler,
                       public ITransitionCollectItemExchangesEventHandller {
 public:
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::Black; }
  bool IsPlayBgmCommon() const override { return false; }

  void OnQuestEventPageButtonClick() override { eventPage->Open(ShownMap()); }
  void OnClickTransitionCollectItemExchangesButton(int objectId, const std::string& sceneName) override {
    TransitionCollectItemExchanges(objectId, sceneName);
  }

 protected:
  virtual const QuestStageMenuModel& ShownMap() const = 0;

 private:
  WIRED_SELF(EventPage, eventPage);
};

}  // namespace Varek::Controller::QuestEventMap
