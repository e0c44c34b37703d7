/*
 * Serves the game's configuration and the player's notification settings. The first two handlers
 * answer from records in the world's config, which are the same for everybody. The last two share
 * one record of the player, so what the update stores is what the next read returns.
 */
#include "game/net/config/ConfigApi.h"
#include "standin/Handler.h"

namespace Standin {

using namespace Varek::Net::Http::Config;
using Engine::DateTime;
using Korvo::BriscEmptyReq;

static const Handler getConfig("/api/config/get_config", [](const BriscEmptyReq&, Player& player) {
  // A copy, so the dates set below stay out of the world's record.
  GetConfigRes answer = player.world.config.One<GetConfigRes>();
  if (!answer.gvgConfig) return answer;
  const DateTime today = player.world.Now().Date();
  // Of the stored times just the time of day counts: a start kept as 20:45 on some past date goes
  // out as 20:45 today.
  for (auto& slot : answer.gvgConfig->timetable)
    for (DateTime* time : {&slot.battleStartTime, &slot.battleEndTime}) *time = today + time->TimeOfDay();
  return answer;
});

static const Handler getResourceConfig("/api/config/get_client_resource_management_config",
                                       [](const BriscEmptyReq&, Player& player) {
                                         return player.world.config.One<GetClientResourceManagementConfigRes>();
                                       });

static const Handler getUserConfig("/api/user_config/get_user_config", [](const BriscEmptyReq&, Player& player) {
  return player.One<GetPushNotificationConfigRes>();
});

static const Handler updateUserConfig("/api/user_config/update_user_config",
                                      [](const UpdatePushNotificationConfigReq& request, Player& player) {
                                        // The reference reaches into the stored record, so the
                                        // assignment replaces the whole list of switches; nothing
                                        // is merged with the former values.
                                        ColumnNameList& held = player.One<GetPushNotificationConfigRes>();
                                        held = request.columnNameList;
                                        return Varek::CommonRes{.success = true};
                                      });

}  // namespace Standin
