#pragma once
#include "standin/guild/GuildBattles.h"

// What spectators of a battle write to each other, for each of its guilds in a room of their own.
namespace Standin {

struct SupporterMessage {
  int userId{}, type{};
  std::string userName;
  int language{};                    // a VozChatDefine::LanguageType
  std::map<int, std::string> texts;  // in each of the four
  bool isGvgPlayer{};                // fights in that battle
};
// False when there is no such battle.
bool TellSupporters(World& world, GuildBattleId id, int guildDataId, const SupporterMessage& message);
int LastSupporterMessage(World& world);  // its id

}  // namespace Standin
