#pragma once

namespace Varek::View::Character {

// What a hit in a raid does; it chooses the hit's sound.
enum class RaidHitTriggerType { None, Recovery, SpRecovery, Buff, Revival, Debuff, Damage };

}  // namespace Varek::View::Character
