/*
 * Brings clicks in the events' list and on the maps to the screens, through small interfaces so
 * that a screen implements just those whose buttons it has. The list's calls pass an area's id, a
 * tab or the view that was clicked. The board passes an index, while the scroll map passes a
 * stage's id together with its state. The views are forward-declared, so a handler that uses one
 * has to include its header.
 */
#pragma once
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/model/quest_out_battle/area/QuestEventModels.h"

// What the buttons of the events' list and maps tell their screens.

namespace Varek::View::QuestEventMap {
class QuestEventParts;
class QuestEventLockItemPopupView;
}  // namespace Varek::View::QuestEventMap

namespace Varek::EventHandler::QuestEventMap {

using Model::QuestOutBattle::QuestEventTopModel;
using View::QuestEventMap::QuestEventLockItemPopupView;
using View::QuestEventMap::QuestEventParts;

// --- The list

class IQuestEventTopEventHandller {
 public:
  // Two overloads: this one for a bare area id, the next for an id with the description's stored
  // data. A class must override both to be instantiable, and overriding just one hides the other
  // in calls through that class.
  virtual void OnClickQuestEventSelectButton(int questAreaMstId) = 0;
  virtual void OnClickQuestEventSelectButton(int questAreaMstId, const EventTemporaryStoredData& data) = 0;
};

class IQuestEventLockQuestHandller {
 public:
  virtual void OnClickTabButton(QuestEventTopModel::TabType tabType) = 0;
  // The popup comes along as a Ref, so the handler can reach the very popup whose button was
  // pressed.
  virtual void OnClickLockItemUseButton(Ref<QuestEventLockItemPopupView> questEventLockItemPopupView) = 0;
  virtual void OnClickLockQuestButton(Ref<QuestEventParts> questEventParts) = 0;
};

// --- Every map, and the stage list

class IQuestEventPageWebViewEventHandler {
 public:
  virtual void OnQuestEventPageButtonClick() = 0;
};

// --- The board

class IQuestEventMap2DSelectStageEventHandler {
 public:
  // Gets an index, not a stage id, so the handler has to map it to a stage itself.
  virtual void OnClick(int index) = 0;
};

class IQuestEventMap2DChangeStageInfoEventHandler {
 public:
  // Differs from the OnClick above by its empty parameter list alone. A class that implements both
  // interfaces has two overloads, and a dropped argument would silently pick the other one.
  virtual void OnClick() = 0;
};

// --- The scroll map

class IQuestEventMapScrollSelectStageEventHandler {
 public:
  // The button sends the status, the open flag and the message along with the id, so the handler
  // can decide without looking the stage up again.
  virtual void OnQuestEventMapScrollSelectStageButtonClick(int questStageMstId, QuestStageStatueType stageStatus,
                                                           bool isOpen, const std::string& reasonMessage) = 0;
};

class IQuestEventMapScrollChangeInformationEventHandler {
 public:
  virtual void OnQuestEventMapScrollChangeInformationButtonClick() = 0;
};

}  // namespace Varek::EventHandler::QuestEventMap

namespace Varek {
using EventHandler::QuestEventMap::IQuestEventLockQuestHandller;
using EventHandler::QuestEventMap::IQuestEventMap2DChangeStageInfoEventHandler;
using EventHandler::QuestEventMap::IQuestEventMap2DSelectStageEventHandler;
using EventHandler::QuestEventMap::IQuestEventMapScrollChangeInformationEventHandler;
using EventHandler::QuestEventMap::IQuestEventMapScrollSelectStageEventHandler;
using EventHandler::QuestEventMap::IQuestEventPageWebViewEventHandler;
using EventHandler::QuestEventMap::IQuestEventTopEventHandller;
}  // namespace Varek
