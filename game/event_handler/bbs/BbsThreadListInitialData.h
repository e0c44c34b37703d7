#pragma once

namespace Varek::Controller::Bbs {

enum class BbsThreadCategoryType { Undefined, Reserved, Strategy, Recruitment, Etc, GuildRecruit = 6, GuildJoin };
enum class BbsTabViewType { Undefined, Reserved, Strategy, Recruitment, Etc, Favorite, GuildRecruit, GuildJoin };

// What the screen "BbsThreadList" is opened with.
struct BbsThreadListInitialData {
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
};

}  // namespace Varek::Controller::Bbs
