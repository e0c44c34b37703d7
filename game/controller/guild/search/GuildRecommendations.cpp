/*
 * Gathers the recommended guilds and, if the player may have asked one, that guild, and merges
 * both into the list that a guild search starts with.
 */
#include "game/controller/guild/search/GuildRecommendations.h"

#include "game/controller/guild/GuildControllerApiExtension.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/net/guild/GuildApi.h"

namespace Varek::Controller::Guild {

RoutineOf<GuildRecommendations> GuildRecommendations::Load(bool mayHaveAsked) {
  // Shared with the callback, so that it has somewhere to write even if this task has ended. The
  // optional tells an empty answer, which ends the wait, from none yet.
  const auto recommended = std::make_shared<std::optional<std::vector<GuildDataModel>>>();
  GuildControllerApiExtension::GetRecommendGuildDataList([recommended](const auto& guilds) { *recommended = guilds; });
  co_await Until([&] { return recommended->has_value(); });
  GuildRecommendations found;
  if (mayHaveAsked) {
    const auto requests = co_await GuildApi::UserJoinRequestList();
    // At most one request is expected, so the first guild is taken; a failed or empty answer
    // leaves applying null.
    if (requests && !requests->guildDataList.empty())
      found.applying = GuildModelFactory::Create(requests->guildDataList[0], ApplyingType::Join);
  }
  found.guilds = GuildControllerExtension::GetRecommendGuildModelList(**recommended, found.applying, nullptr);
  co_return found;
}

}  // namespace Varek::Controller::Guild
