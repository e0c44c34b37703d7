#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::Scenario {

// A scripted sequence over a story's page, by the page's "action_id". Also known as ScenarioManager::SpecialAction.
ENUM(SpecialAction, None, Duskbell, Selection_1, Selection_2, Selection_3, Selection_4, Snow)

}  // namespace Varek::Model::Scenario

namespace Varek {
using Model::Scenario::SpecialAction;
}  // namespace Varek
