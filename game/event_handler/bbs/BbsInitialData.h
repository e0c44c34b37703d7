#pragma once
#include "engine/core/Ptr.h"
#include "game/data/bbs/BbsThreadCategoryType.h"

namespace Varek {
enum class SceneType : int;
}
namespace Varek::Model::Guild {
class GuildModel;
}

// What the screens of the bulletin board are opened with. Each carries the list's category and tab, to which it leads
// back.
namespace Varek::Controller::Bbs {

// "BbsThreadList"
struct BbsThreadListInitialData {
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
  bool isReturning{};  // the tabs keep their pages
  float offset{};      // how far the reader had scrolled when he opened a thread
};

// "BbsSearchThread"
struct BbsSearchThreadInitialData {
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
};

// "BbsNewThread"
struct BbsNewThreadInitialData {
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
  Ptr<Model::Guild::GuildModel> guildModel;  // the player's
};

// "BbsReplyList"
struct BbsReplyListInitialData {
  BbsThreadCategoryType category{};
  BbsTabViewType focusTab{};
  int bbsThreadDataId{};
  SceneType previousSceneName{};  // BbsReplyList itself for one that comes from the list
  int guildDataId{};              // for which the thread speaks
  bool isApplying{};              // the player has asked a guild already
  int page = 1;                   // that the reader has left for somebody's profile
};

}  // namespace Varek::Controller::Bbs

namespace Varek {
using Controller::Bbs::BbsNewThreadInitialData;
using Controller::Bbs::BbsReplyListInitialData;
using Controller::Bbs::BbsSearchThreadInitialData;
using Controller::Bbs::BbsThreadListInitialData;
}  // namespace Varek
