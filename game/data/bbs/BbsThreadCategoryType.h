#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Model::Bbs {

ENUM(BbsThreadCategoryType, Undefined, Reserved, Strategy, Recruitment, Etc, GuildRecruit = 6, GuildJoin)

}  // namespace Varek::Model::Bbs

namespace Varek::View::Bbs::ThreadList {

// The tabs of the list: one for each category, and one for what the player has marked.
ENUM(BbsTabViewType, Undefined, Reserved, Strategy, Recruitment, Etc, Favorite, GuildRecruit, GuildJoin)

// A category has its tab's number. The favourites have no category.
struct BbsTabViewTypeExtension {
  static Model::Bbs::BbsThreadCategoryType ToCategoryType(BbsTabViewType type) {
    return static_cast<Model::Bbs::BbsThreadCategoryType>(type);
  }
  static BbsTabViewType ToTabViewType(Model::Bbs::BbsThreadCategoryType type) {
    return static_cast<BbsTabViewType>(type);
  }
};

}  // namespace Varek::View::Bbs::ThreadList

namespace Varek {
using Model::Bbs::BbsThreadCategoryType;
using View::Bbs::ThreadList::BbsTabViewType;
using View::Bbs::ThreadList::BbsTabViewTypeExtension;
}  // namespace Varek
