#pragma once
#include "game/data/gve_out_battle/GveOutBattleValues.h"

namespace Varek::Controller::GveOutBattle {

struct GveTopInitialData {
  using FromScene = Data::GveOutBattle::GveTopConfigValue::FromScene;
  FromScene fromScene{};  // none: as it was
};

}  // namespace Varek::Controller::GveOutBattle

namespace Varek {
using Controller::GveOutBattle::GveTopInitialData;
}  // namespace Varek
