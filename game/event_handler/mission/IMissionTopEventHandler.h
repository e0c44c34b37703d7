#pragma once
#include "engine/render/Sprite.h"
#include "game/event_handler/mission/MissionTopInitialData.h"
#include "game/model/mission/MissionMstModel.h"

namespace Varek::EventHandler::Mission {

// What the lists of missions tell the screen. A reward's picture is that of the row, and may be none.
class IMissionTopEventHandler {
 public:
  virtual void OnMissionTabClick(MissionTabType tab) = 0;
  virtual void OnMissionDetailPopupButtonClick(const Model::Mission::MissionMstModel& missionMstModel,
                                               const SpritePtr& rewardIcon) = 0;
  virtual void OnGuildMissionDetailPopupButtonClick(const Model::Mission::GuildMissionMstModel& guildMissionMstModel,
                                                    const SpritePtr& rewardIcon) = 0;
  virtual void OnMissionGetOneRewardClick(int missionMstId) = 0;
  virtual void OnReceiveMultMissionRewardButtonClicked() = 0;
};

}  // namespace Varek::EventHandler::Mission

namespace Varek {
using EventHandler::Mission::IMissionTopEventHandler;
}
