#pragma once
#include <optional>

#include "engine/ui/Text.h"
#include "game/Varek.h"
#include "game/event_handler/mission/MissionTopInitialData.h"

namespace Varek::View::Mission {

// Above the daily missions: when new ones come. Above those of an event: how long it lasts.
class MissionItemHeaderView : public Component {
 public:
  void SetUI(MissionTabType tab, const std::string& title, std::optional<DateTime> eventEndTime);

 private:
  void ShowDailyTexts();

  WIRED(Text, missionTitleText);
  WIRED(Text, missionDateText);
  AUTHORED(int, updateTimeHour, 0);  // Japan's
  AUTHORED(int, updateTimeMinute, 0);
};

}  // namespace Varek::View::Mission

namespace Varek {
using View::Mission::MissionItemHeaderView;
}  // namespace Varek
