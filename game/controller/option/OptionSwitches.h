#pragma once
#include "game/event_handler/option/IOptionEventHandler.h"
#include "game/net/config/ConfigApi.h"

// Where the switches of the settings are kept: on the device, in the server's record of the player, or in both.
namespace Varek::Controller::Option::OptionSwitches {

using Settings = Net::Http::Config::GetPushNotificationConfigRes;

// False when the switch's content is not part of the game.
bool IsOffered(OptionType type);
// None for a switch that is kept elsewhere. The record holds over the device's copy.
std::optional<bool> Read(OptionType type, const Settings& record);
void Write(OptionType type, bool isOn, Settings& record);

}  // namespace Varek::Controller::Option::OptionSwitches
