#pragma once
#include "game/data/guild/GuildDataRecord.h"

namespace Varek::Model::Guild {

// A guild's columns, and what follows from them: GuildDataModel{record}. One made of nothing is no guild.
struct GuildDataModel : GuildDataRecord {
  int GuildDataId() const { return guildDataId; }
  bool Exists() const { return guildDataId > 0; }
  bool IsAutoJoinAccept() const { return isAutoAccept; }
  int TotalSiegeHp() const { return siegeHp + siegeHpBonus; }
  void SetTacticsDescription(std::string text) { tacticsDescription = std::move(text); }

  // As the player reads them; the fields may be empty, or keys of the server's texts.
  std::string GuildName() const;
  std::string GvgPushCallComment() const;
  std::string SubscriptionComment() const;
};

struct GuildOwnDataModel : GuildOwnDataRecord {
  bool IsApplying() const { return isJoinRequest; }
  DateTime JoinTime() const;  // on this device's clock
};

}  // namespace Varek::Model::Guild

namespace Varek {
using Model::Guild::GuildDataModel;
using Model::Guild::GuildOwnDataModel;
}  // namespace Varek
