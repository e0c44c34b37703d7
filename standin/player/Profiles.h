#pragma once
#include "game/net/profile/ProfileRecords.h"
#include "standin/World.h"

namespace Standin {

// How strong somebody is in their main set, and what they show of it. Those of sample players follow from their number.
struct Strength {
  int characterMstId{}, jobLevel{};
  int totalPower{}, attack{}, defence{}, magicAttack{}, magicDefence{}, maxHp{};
  int weaponCardMstId{}, nightmareCardMstId{};
};
Strength StrengthOf(World& world, int userId);
// Sample players have no more.
int MaxHpOfRank(MasterData& master, int level);

// Throws ApiError for an unknown id.
Varek::Net::Http::Profile::GetVarekProfileDataRes ProfileOf(Player& asker, int userId);
void ChooseFlag(Player& player, int numericCountryCode);

}  // namespace Standin
