#pragma once
#include "game/event_handler/quest_event_map/QuestEventMapEvents.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::QuestEventMap {

// Opens the description of an event. Screens show it when the map has an announcement.
class QuestEventPageWebViewButton
    : public Common::ClickButton<&IQuestEventPageWebViewEventHandler::OnQuestEventPageButtonClick> {};

}  // namespace Varek::View::QuestEventMap
