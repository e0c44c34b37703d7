/*
 * Writes gacha models as text for the log and empties single master tables. Each ToString hands a
 * list of field names to Lines, which looks every name up in the record type's description and
 * lets TextOf write the value by its kind. The names are plain strings, so one that the record
 * lacks is noticed only when the text is made, by a std::logic_error. The text of a series is put
 * together from the texts of its parts.
 */
#include "game/model/gacha/GachaDebug.h"

#include <stdexcept>

#include "common/data/Rdb.h"
#include "engine/data/Format.h"

namespace Varek::Model::Gacha {

using namespace Data::Mst;
using Engine::FormatArgument;
using Engine::Kind;
using Names = std::initializer_list<std::string_view>;

// The casts are unchecked: value has to point to an object of exactly the type that is described
// by type.
static std::string TextOf(const Engine::ValueType& type, const void* value) {
  switch (type.kind) {
    case Kind::Bool: return FormatArgument(*static_cast<const bool*>(value)).ToString();
    case Kind::Int32: return FormatArgument(*static_cast<const int*>(value)).ToString();
    case Kind::DateTime: return static_cast<const DateTime*>(value)->ToString();
    case Kind::Text: return *static_cast<const std::string*>(value);
    case Kind::Array: {
      std::string text;
      const Engine::Elements items = type.Held(value);
      // Elements are written by TextOf itself with one space between them, so 3, 5 and 8 become "3
      // 5 8" and an empty array gives an empty text.
      for (size_t i = 0; i < items.count; i++) text += (i ? " " : "") + TextOf(*type.element, items[i]);
      return text;
    }
    // A field of another kind needs a case above before it can be listed, as this ends the whole
    // text and not just its line.
    default: throw std::logic_error("no text for this kind of field");
  }
}

// Fields come out in the order of names, not in that of the record. With the usual mark, a
// drawTotalCount of 3 becomes "drawTotalCount: 3".
template <class Record>
static std::string Lines(const Record& record, Names names, std::string_view mark = ": ") {
  std::string lines;
  for (const std::string_view name : names) {
    // Find gives null for an unknown name, which has to be caught before field->type is read
    // below.
    const Engine::Field* field = Engine::RecordTypeOf<Record>().Find(name);
    if (!field) throw std::logic_error("no such field: " + std::string(name));
    lines.append(name).append(mark).append(TextOf(*field->type, field->In(&record))) += '\n';
  }
  return lines;
}

std::string ToString(const GachaMstModel& model) {
  return Lines(*model, {"gachaMstId", "gachaSeriesMstId", "gachaType", "gachaName", "gachaRateId", "repeatCount",
                        "isStepUpLapBonus", "isGachaCountBonus"});
}
std::string ToString(const GachaSeriesMstModel& model) {
  return Lines(*model, {"gachaSeriesMstId", "gachaGroupId", "bannerMstId", "topBannerMstId", "name", "description",
                        "noticeMessage", "priority", "announceUrl", "seriesResourceName", "pickupFirstResourceName",
                        "pickupFirstResourceAssetBundleName", "createdTime"});
}
std::string ToString(const GachaDataModel& model) {
  return Lines(model.Record(), {"gachaMstId", "gachaGroupId", "gachaSeriesMstId", "drawTotalCount", "drawDailyCount",
                                "minCost", "recycleMinRarity", "gachaType"});
}
std::string ToString(const GachaPickupDataRecord& record) {
  return Lines(record, {"gachaPickupMstId", "gachaGroupId", "gachaSeriesMstId"});
}
std::string ToString(const GachaStepupDataRecord& record) {
  return Lines(record, {"gachaSeriesMstId", "step", "price", "minRarity", "minRarityCount", "repeatCount",
                        "catchPhrase", "isAppeal"});
}
std::string ToString(const GachaStepupTextDataRecord& record) {
  return Lines(record, {"gachaSeriesMstId", "step", "textOrder", "text", "isAppeal"});
}
std::string ToString(const LimitBreakGachaDataRecord& record) {
  return Lines(record, {"limitBreakGachaMstId", "gachaSeriesMstId", "signboardText", "underText", "pickupType"});
}
std::string ToString(const GachaModel& model) {
  // The record type is named because it would otherwise be deduced as GachaModel, while the listed
  // fields belong to its base. The times written are those that GachaModel's constructor has
  // already converted.
  return Lines<GetGachaTopRes>(
      model,
      {"gachaTopNoticeMessage", "beginnerGachaStartTime", "beginnerGachaEndTime", "beginnerGachaBannerMstId",
       "beginnerGachaBannerMstIdList", "recycleGachaStartTime", "recycleGachaEndTime", "recycleGachaBannerMstId",
       "recycleGachaTopBannerPriority", "recycleGachaBannerMstIdList", "loopGachaBannerMstId", "isRoyalUser",
       "royalUserValidTime"},
      ":");
}

std::string ToString(const GachaSeriesModel& series) {
  std::string text = "gachaSeriesMstModel:\n" + ToString(series.gachaSeriesMstModel);
  // Serves the lists whose items have a ToString of their own. An empty list still leaves its
  // heading.
  const auto add = [&](const char* name, const auto& items) {
    text.append(name) += ":\n";
    for (const auto& item : items) text += ToString(item);
  };
  add("gachaMstModelList", series.gachaMstModelList);
  // These items are pointers, so they are written by a loop that dereferences them and not by add.
  text += "gachaDataModelList:\n";
  for (const auto& model : series.gachaDataModelList) text += ToString(*model);
  add("gachaStepupDataModelList", series.gachaStepupDataModelList);
  add("gachaStepupTextDataModelList", series.gachaStepupTextDataModelList);
  add("gachaPickupMstModelList", series.gachaPickupMstModelList);
  return text + "maxStep: " + std::to_string(series.maxStep) + '\n' +
         Lines(series.gachaSeriesDataRecord, {"lapLimit", "definitionText"});
}

// Record appears in no parameter and can't be deduced, so each caller has to name its table.
template <class Record>
static void Delete() {
  Rdb::Instance().DeleteAll<Record>();
}
void DebugDeleteGachaMstRecord() { Delete<GachaMstRecord>(); }
void DebugDeleteGachaSeriesMstRecord() { Delete<GachaSeriesMstRecord>(); }
void DebugDeleteGachaPickupMstRecord() { Delete<GachaPickupMstRecord>(); }
void DebugDeleteGachaSerifMstRecord() { Delete<GachaSerifMstRecord>(); }
void DebugDeleteGachaSpecialRewardMstRecord() { Delete<GachaSpecialRewardMstRecord>(); }
void DebugDeleteGachaBonusMstRecord() { Delete<GachaBonusMstRecord>(); }
void DebugDeleteGachaCountBonusMstRecord() { Delete<GachaCountBonusMstRecord>(); }
void DebugDeleteGachaCountBonusDetailMstRecord() { Delete<GachaCountBonusDetailMstRecord>(); }
void DebugDeleteGachaStepupBonusMstRecord() { Delete<GachaStepupBonusMstRecord>(); }

}  // namespace Varek::Model::Gacha
