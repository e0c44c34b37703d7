/*
 * Finds translations of master data by key or by Japanese text, and takes the markers out of
 * scenario texts. A poem is one row under its story's key; a scenario is the group of rows whose
 * keys continue that key after a colon. Lookups by key go through Read, which logs when nothing
 * matches. The variants with ReplaceEN fall back to English where a translation is empty. Scenario
 * lines keep their raw line breaks until TranslateData::GetLocalized converts them.
 */
#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/global/language/LocalizationManager.h"

// The part of LocalizationManager that reads the texts of stories and other master tables.
namespace Quarn {

namespace {

using Row = Varek::Data::Mst::LocalizeServerMasterDataMstRecord;

const std::string& Localized(const Row& row) { return Varek::Data::Mst::TextIn(LocalizationManager::Language(), row); }

std::string StoryKey(int mstID) { return "MST/VarekQuestStoryMst/storyText/" + std::to_string(mstID); }

void LogMissing(std::string_view hint) {
  Log::Error("Localize Server Master Data Mst Recordにデータ({})がありません", hint);
}

Rows<Row> Read(const Predicate& predicate, std::string_view hint) {
  auto rows = Rdb::Instance().GetDataSync<Row>(predicate);
  if (rows.empty()) LogMissing(hint);
  return rows;
}
Rows<Row> ReadKey(std::string_view key) { return Read(Where(&Row::Key) == std::string(key), key); }

// Matches one or more "<", then small letters, "/" or "_", then ">": "<word>" and "</word>" match,
// "<word1>" does not. Built on first use and never destroyed, so it stays valid during program
// exit.
const Regex& ScenarioMarker() {
  static const auto& marker = *new Regex("<+[/_a-z]*>");
  return marker;
}

}  // namespace

std::string TranslateData::GetLocalized() const { return LocalizationManager::ReplaceLinebreaker(Localized); }

std::string LocalizationManager::LocalizeMst(std::string_view japanese, std::string_view mstKey) {
  // Tested before the language, so an empty key is reported for Japanese players too.
  if (mstKey.empty())
    return ErrorReturnString(":" + std::string(japanese), "0:Translate Mstデータにに関する情報がありません");
  if (Language() == LanguageType::JP) return std::string(japanese);
  const auto rows = ReadKey(mstKey);
  return rows.empty() ? "" : ReplaceLinebreaker(Localized(rows[0]));
}

std::string LocalizationManager::LocalizeMst(std::string_view japanese) {
  if (japanese.empty()) return ErrorReturnString(japanese, "Translate Mstデータにに関する情報がありません");
  if (Language() == LanguageType::JP) return std::string(japanese);
  // Goes through the table row by row until one matches, which costs far more than a lookup by
  // key. Only the row's side is converted before comparing, so the caller's text must already have
  // its line breaks converted.
  for (const Row& row : Rdb::Instance().GetDataSync<Row>())
    if (ReplaceLinebreaker(row.JP) == japanese) return ReplaceLinebreaker(Localized(row));
  LogMissing(japanese);
  return "";
}

std::string LocalizationManager::LocalizePoem(int mstID) {
  const std::string key = StoryKey(mstID);
  if (mstID < 0)
    return ErrorReturnString(key, fmt::format("Translate Poemデータに{} IDに関する情報がありません", mstID));
  const auto rows = ReadKey(key);
  return rows.empty() ? "" : ReplaceLinebreaker(Localized(rows[0]));
}

LocalizationManager::Poem LocalizationManager::LocalizePoemWithReplaceEN(int mstID) {
  if (mstID < 0) return {LocalizePoem(mstID)};
  const auto rows = ReadKey(StoryKey(mstID));
  if (rows.empty()) return {};
  // Only an empty translation leads to English; a row that is absent has already ended in an empty
  // Poem.
  const bool isReplaceEnglish = Localized(rows[0]).empty();
  return {ReplaceLinebreaker(isReplaceEnglish ? rows[0].EN : Localized(rows[0])), isReplaceEnglish};
}

bool LocalizationManager::HasTextsOfStory(int mstID) {
  const std::string key = StoryKey(mstID);
  // Queries directly instead of through Read, so a story without texts gives false and no error in
  // the log.
  return !Rdb::Instance().GetDataSync<Row>(Where(&Row::Key) == key || Where(&Row::Key).StartsWith(key + ":")).empty();
}

static Rows<Row> ReadScenario(int mstID) {
  // The colon closes the number: without it the prefix for story 1 would also take in the rows of
  // story 12.
  const std::string prefix = StoryKey(mstID) + ":";
  if (mstID >= 0) return Read(Where(&Row::Key).StartsWith(prefix), prefix);
  LocalizationManager::ErrorReturnString(prefix,
                                         fmt::format("Translate Scenarioデータに{} IDに関する情報がありません", mstID));
  return {};
}

std::vector<TranslateData> LocalizationManager::LocalizeScenario(int mstID) {
  std::vector<TranslateData> lines;
  for (const Row& row : ReadScenario(mstID)) lines.push_back({row.Key, Localized(row)});
  return lines;
}

LocalizationManager::Scenario LocalizationManager::LocalizeScenarioWithReplaceEN(int mstID) {
  const auto rows = ReadScenario(mstID);
  Scenario scenario;
  // One empty line turns the whole scenario to English, so that languages don't mix within it.
  // This needs a pass of its own, as the last line can still decide how the first is shown.
  for (const Row& row : rows) scenario.isReplaceEnglish |= Localized(row).empty();
  for (const Row& row : rows) scenario.lines.push_back({row.Key, scenario.isReplaceEnglish ? row.EN : Localized(row)});
  return scenario;
}

std::string LocalizationManager::MstErrorReturnString(std::string_view table, std::string_view field, int id, int line,
                                                      std::string_view message,
                                                      std::initializer_list<FormatArgument> arguments) {
  const std::string place = fmt::format("{}/{}/{}/{}", table, field, id, line);
  // The message only goes into the report; the caller gets the place, such as "Table/field/5/2".
  ErrorReturnString(place, FormatAll(Culture::Invariant(), message, arguments));
  return place;
}

std::string LocalizationManager::ReplaceScenarioMarker(std::string_view text, bool isReplaceEmpty) {
  const std::string plain = ScenarioMarker().Replace(text, "");
  return isReplaceEmpty ? Replace(plain, " ", "") : plain;
}

std::vector<std::string> LocalizationManager::SplitScenarioMarker(std::string_view text) {
  auto pieces = ScenarioMarker().Split(text);
  // A text that opens with a marker yields an empty first piece, which is dropped only after
  // "<word". Testing the text first also means that pieces[0] is read only when the text isn't
  // empty.
  if (text.starts_with("<word") && pieces[0].empty()) pieces.erase(pieces.begin());
  return pieces;
}

}  // namespace Quarn
