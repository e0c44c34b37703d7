#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/model/mission/MissionTypes.h"
#include "game/net/my_page/MyPageRecords.h"
#include "standin/World.h"

// What greets a player on the home screen: login bonuses, wall banners, solicitations and extra missions. All rewards
// go to the present box.
namespace Standin {

// Of world.config. Walks that are about something else do without greetings.
struct GreetingSettings {
  bool isOn{};
  RECORD(GreetingSettings, isOn)
};

// Grants what is due, and names it in this answer only.
void AddGreetings(Player& player, Varek::GetMyPageInfoRes& home);
// Achieves the player's present extra mission, when that asks for this.
void CountForExtraMission(Player& player, Varek::Model::Mission::MissionTriggerType deed);
std::vector<int> RunningBanners(World& world, std::initializer_list<Varek::Data::Mst::BannerType> types);

}  // namespace Standin
