#pragma once
#include "game/global/JsonDocument.h"

namespace Quarn {

// The texts of the program as their authors exchange them. Texts that can't be read as such a document give none.
//
//   {"LocalizeImage": [{"TLM": 20004, "GameKey": "", "JP": "武器", "EN": "Weapon"}], "LocalizePrefab": …}
struct LocalizeDataRow {
  int TLM{};
  std::string GameKey, JP, EN, KR, DE, FR, ES, TH, VN;

  RECORD(LocalizeDataRow, TLM, GameKey, JP, EN, KR, DE, FR, ES, TH, VN)
};

struct LocalizeData {
  std::vector<LocalizeDataRow> LocalizeImage, LocalizePrefab, LocalizeScene, LocalizeScript, LocalizeServer;

  static std::optional<LocalizeData> LoadFromJson(std::string_view text) {
    return ReadJsonDocument<LocalizeData>(text);
  }

  RECORD(LocalizeData, LocalizeImage, LocalizePrefab, LocalizeScene, LocalizeScript, LocalizeServer)
};

// Those that count before all others.
struct LocalizeReplaceRow : LocalizeDataRow {
  int Type{};

  RECORD(LocalizeReplaceRow, Type)
};

struct LocalizeReplaceData {
  std::vector<LocalizeReplaceRow> LocalizeReplace;

  static std::optional<LocalizeReplaceData> LoadFromJson(std::string_view text) {
    return ReadJsonDocument<LocalizeReplaceData>(text);
  }

  RECORD(LocalizeReplaceData, LocalizeReplace)
};

}  // namespace Quarn
