#pragma once
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::Guild {

// The emblem of a guild's rank; none for one that there isn't.
class GuildRankType : public Component {
 public:
  void SetGuildRankView(int guildRankNum) {
    for (int rank = 0; const auto& emblem : guildRankList) emblem->GetObject().SetActive(rank++ == guildRankNum);
  }

 private:
  WIRED_LIST(Image, guildRankList, 6);
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildRankType;
}
