#pragma once
#include "game/view/common/scroll/RowListParts.h"

namespace Varek::Model::Guild {
class GuildModel;
}

namespace Varek::View::GuildTitle {

// A list of titles. The three lists differ only in their rows.
class TitleListParts : public Common::RowListParts {
 public:
  // The guild's members, of as many as it may have.
  void SetTitleNum(const Model::Guild::GuildModel& guildModel);
};

}  // namespace Varek::View::GuildTitle
