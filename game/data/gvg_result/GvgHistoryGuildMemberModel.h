#pragma once
#include "engine/data/PlayersText.h"
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::GvgResult {

// Who took part in a past battle.
struct GvgHistoryGuildMemberModel {
  int userId{};
  PlayersText name;
  int characterMstId{}, level{}, totalPower{}, maxHp{};

  RECORD(GvgHistoryGuildMemberModel, userId, name, characterMstId, level, totalPower, maxHp)
};

}  // namespace Varek::Model::GvgResult

namespace Varek {
using Model::GvgResult::GvgHistoryGuildMemberModel;
}  // namespace Varek
