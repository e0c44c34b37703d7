#pragma once
#include <map>

#include "common/data/StoredValueBase.h"
#include "game/data/user/LanguageUserCode.h"

namespace Varek::Data::Bbs {

// The languages that are ticked in a filter.
struct BbsLanguageSelectValue : StoredValueBase {
  std::map<LanguageUserCode, bool> FiilterTypeList;
  RECORD(BbsLanguageSelectValue, FiilterTypeList)
};

}  // namespace Varek::Data::Bbs
