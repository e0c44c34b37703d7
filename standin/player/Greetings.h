#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/net/my_page/MyPageRecords.h"
#include "standin/player/Deeds.h"

// What greets a player on the home screen: login bonuses, wall banners, solicitations and extra missions. All rewards
// go to the present box.
namespace Standin {

// Of world.config. Walks that are about something else do without greetings.
struct GreetingSettings {
  bool isOn{};
  RECORD(GreetingSettings, isOn)
};

// For how long a player who was away for a week is welcomed back; over before it began for everybody else.
struct Welcome {
  Engine::DateTime start, end;
};
Welcome WelcomeOf(Player& player);

// Those that can be received, the newest last.
std::vector<const Varek::Data::PresentBox::PresentBoxDataRecord*> WaitingPresents(Player& player);

// Grants what is due, and names it in this answer only.
void AddGreetings(Player& player, Varek::GetMyPageInfoRes& home);
// Advances the player's present extra mission, when that asks for this. Handlers call CountDeed.
void CountForExtraMission(Player& player, Deed deed, int objectId, int count);
std::vector<int> RunningBanners(World& world, std::initializer_list<Varek::Data::Mst::BannerType> types);

}  // namespace Standin
