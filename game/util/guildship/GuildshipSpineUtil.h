#pragma once
#include "engine/figures/Figure.h"
#include "game/data/guild/GuildDataRecord.h"
#include "game/model/guild/GuildShipMstModels.h"

namespace Varek::Model::GvgBattle {
class GvgBattleGuildModel;
}

namespace Varek::Util::Guildship {

// Shows the ornaments of a ship's parts. The rig has each ornament up to three times: floating (FLT), swinging (PDLM)
// and turning (RTT); a part's three masks say which of them show.
struct GuildshipSpineUtil {
  enum PartsType {
    None = 0,
    PartsA = 1,
    PartsB = 2,
    PartsC = 4,
    PartsD = 8,
    PartsE = 16,
    PartsF = 32,
    PartsG = 64,
    PartsH = 128,
    PartsI = 256,
    PartsJ = 512,
    PartsK = 1024,
    PartsL = 2048,
    PartsM = 4096
  };

  static void SetAllSpineSlot(Figure& skeleton, const GuildShipDataRecord& record);
  static void SetAllSpineSlot(Figure& skeleton, const Model::GvgBattle::GvgBattleGuildModel* model);
  // The parts of a guild in battle, as outside of battles; none of them without one.
  static GuildShipDataRecord ShipOf(const Model::GvgBattle::GvgBattleGuildModel* model);
  // Changes nothing without a master.
  static void SetSpineSlot(Figure& skeleton, const GuildShipPartsMstModel& model);
  // Without a master, the ornaments of the default part.
  static void SetPartSlots(Figure& skeleton, GuildShipPartsType type, const GuildShipPartsMstModel& model);
  static void SetAttachment(Figure& skeleton, int param, PartsType type, std::string_view slotName,
                            std::string_view attachmentName);
};

}  // namespace Varek::Util::Guildship

namespace Varek {
using Util::Guildship::GuildshipSpineUtil;
}
