#pragma once
#include "game/net/guild_box_gacha/GuildBoxGachaApi.h"

namespace Varek::Controller::GuildBoxGacha {

// What is in the box: "RewardItemList".
struct RewardItemListInitialData {
  int guildGachaMstId{};
};

// What a number of draws brings, as the page has last seen it: "GachaCountRewardList".
struct GachaCountRewardListInitialData {
  GetGuildBoxGachaRewardDataRes gachaRewardDataRes;
};

}  // namespace Varek::Controller::GuildBoxGacha

namespace Varek {
using Controller::GuildBoxGacha::GachaCountRewardListInitialData;
using Controller::GuildBoxGacha::RewardItemListInitialData;
}  // namespace Varek
