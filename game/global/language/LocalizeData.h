#pragma once
#include "engine/data/RecordJson.h"
#include "game/Varek.h"

namespace Quarn {

// The texts of the program as their authors exchange them. Texts that can't be read as such a document give none.
//
//   {"LocalizeImage": [{"TLM": 20004, "GameKey": "", "JP": "武器", "EN": "Weapon"}], "LocalizePrefab": …}
struct LocalizeDataRow {
  int TLM{};
  std::string GameKey, JP, EN, KR, DE, FR, ES, TH, VN;

  RECORD(LocalizeDataRow, TLM, GameKey, JP, EN, KR, DE, FR, ES, TH, VN)
};

template <class Document>
std::optional<Document> ReadLocalizeDocument(std::string_view text) {
  const auto json = Json::Parse(text);
  Document document;
  std::string error;
  return json && FromJson(*json, document, error) ? std::optional(std::move(document)) : std::nullopt;
}

struct LocalizeData {
  std::vector<LocalizeDataRow> LocalizeImage, LocalizePrefab, LocalizeScene, LocalizeScript, LocalizeServer;

  static std::optional<LocalizeData> LoadFromJson(std::string_view text) {
    return ReadLocalizeDocument<LocalizeData>(text);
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
    return ReadLocalizeDocument<LocalizeReplaceData>(text);
  }

  RECORD(LocalizeReplaceData, LocalizeReplace)
};

}  // namespace Quarn
