#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::ResourceFile {

// Sounds and movies to download.
struct ResourceFileConfigValue : StoredValueBase {
  std::vector<int> gvgBgmUniqueIdForDayOfWeek;  // Monday is 1, Sunday 7; 0 is unused
  std::vector<std::string> gvgResourceNames, tutorialMovieResourceNames, tutorialRequireResourceNames;
  bool isShowTips{};  // while downloading
  bool isBulkMstDownload{}, isIosResourceFileUseSelf{};

  RECORD(ResourceFileConfigValue, gvgBgmUniqueIdForDayOfWeek, gvgResourceNames, tutorialMovieResourceNames,
         tutorialRequireResourceNames, isShowTips, isBulkMstDownload, isIosResourceFileUseSelf)
};

}  // namespace Varek::Data::ResourceFile
