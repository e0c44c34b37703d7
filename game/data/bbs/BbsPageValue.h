#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::Bbs {

// The page of each tab, by the name of its BbsTabViewType, to which the player comes back from a thread.
struct BbsPageValue : StoredValueBase {
  std::map<std::string, int> pageDic;
  RECORD(BbsPageValue, pageDic)
};

// What the player has last searched for, up to the next visit of the list.
struct BbsSearchWordValue : StoredValueBase {
  std::string searchWordValue;
  RECORD(BbsSearchWordValue, searchWordValue)
};

}  // namespace Varek::Data::Bbs

namespace Varek {
using Data::Bbs::BbsPageValue;
using Data::Bbs::BbsSearchWordValue;
}  // namespace Varek
