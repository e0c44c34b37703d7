#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::ClientResourceManagementConfigValue {

// The warning before a large download.
struct AttentionResourceDownloadValue {
  bool enable{};
  int lowerLimitSize{};                      // megabytes
  std::string popupMessage;                  // the key of a server's text
  std::string popupMessageWhenReleaseGuild;  // likewise

  RECORD(AttentionResourceDownloadValue, enable, lowerLimitSize, popupMessage, popupMessageWhenReleaseGuild)
};

struct ClientResourceManagementConfigValue : StoredValueBase {
  AttentionResourceDownloadValue attentionResourceDownload;

  RECORD(ClientResourceManagementConfigValue, attentionResourceDownload)
};

}  // namespace Varek::Data::ClientResourceManagementConfigValue
