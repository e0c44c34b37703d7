#pragma once

namespace Varek::Model::Ad {

// Where the game offers films that bring a reward.
enum class AdTypes { Mission = 1, Gacha, Num };

}  // namespace Varek::Model::Ad
