#pragma once
#include "common/config/LanguageType.h"
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::Mst {

// The column that a player of this language reads, of any row that has one for each. It may be empty. Japanese is the
// language that texts are written in, not one that is shown.
template <class Row>
const auto& TextIn(LanguageType language, const Row& row) {
  switch (language) {
    case LanguageType::KR: return row.KR;
    case LanguageType::DE: return row.DE;
    case LanguageType::FR: return row.FR;
    case LanguageType::ES: return row.ES;
    case LanguageType::TH: return row.TH;
    case LanguageType::VN: return row.VN;
    case LanguageType::Unknown:
    case LanguageType::JP:
    case LanguageType::EN: break;
  }
  return row.EN;
}

// The program's own texts. Each place that they are used in has a table.
struct LocalizeMstRecordBase : CachedRecordBase {
  int id{};
  int TLM{};  // the number by which the program asks for the text
  int Type{};
  std::string GameKey;  // the name by which servers speak of it
  std::string JP;
  std::optional<std::string> EN, KR, DE, FR, ES, TH, VN;

  RECORD(LocalizeMstRecordBase, id, TLM, Type, GameKey, JP, EN, KR, DE, FR, ES, TH, VN)
  PRIMARY_KEY(id)
};

struct LocalizeReplaceDataMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizeReplaceDataMstRecord)
};
struct LocalizeImageMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizeImageMstRecord)
};
struct LocalizePrefabMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizePrefabMstRecord)
};
struct LocalizeSceneMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizeSceneMstRecord)
};
struct LocalizeScriptMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizeScriptMstRecord)
};
struct LocalizeServerMstRecord : LocalizeMstRecordBase {
  RECORD(LocalizeServerMstRecord)
};

// Texts of other master tables, such as the stories. The key names table, column and row, and the line where a row has
// several: "MST/VarekQuestStoryMst/storyText/12:3".
struct LocalizeServerMasterDataMstRecord : RecordBase {
  int id{};
  std::string Key;
  std::string JP, EN, KR, DE, FR, ES, TH, VN;

  std::string MstID() const;   // "12:3"
  int ScenarioPoemID() const;  // 12
  int PoemLineNumber() const;  // 3; the smallest int for the only text of a row

  RECORD(LocalizeServerMasterDataMstRecord, id, Key, JP, EN, KR, DE, FR, ES, TH, VN)
  PRIMARY_KEY(id)
};

}  // namespace Varek::Data::Mst
