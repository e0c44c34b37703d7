#pragma once
#include "engine/core/Log.h"
#include "engine/ui/Image.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/FlagChoice.h"
#include "game/event_handler/guild/GuildTopInitialData.h"

// What all screens of the championship do with its guilds, which may belong to the other region.
namespace Varek::View::VozTournament {

inline void OpenVozGuild(int guildDataId) {
  CurrentScreen::GoTo("VozGuildTop", Controller::Guild::GuildTopInitialData{.guildDataId = guildDataId});
}

// A flag that is missing is told in the log, and the image stays as it is.
inline void ShowGuildFlag(Image& image, int countryCode, const FlagDictionary& flags) {
  const auto flag = flags.find(countryCode);
  if (flag == flags.end() || !flag->second) return Log::Error("国旗がありません {}", countryCode);
  image.SetSprite(flag->second);
}

}  // namespace Varek::View::VozTournament
