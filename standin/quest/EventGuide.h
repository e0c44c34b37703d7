#pragma once
#include "standin/server/WebPage.h"

namespace Standin {

// The page about a quest event: what opens it, and what its quests cost and bring. Its schedule or lock names it as the
// announcement of this number and the area's. What else is worth knowing stands in data/pages/event/AREA.html.
constexpr int firstEventGuide = 1000;
std::string EventGuide(const PageRequest& request, int questAreaMstId);

}  // namespace Standin
