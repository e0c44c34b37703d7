/*
 * Looks up what the player sees by number, Japanese text or server key, in the language kept in
 * Preferences. One shared Texts object holds the dictionaries: boot is built from a packaged
 * resource on first need, while all and server stay unset until LoadTranslateAllDB has filled
 * them. An unset dictionary tells the lookups that the login texts are still to come, so such a
 * miss isn't logged. SetLanguage only stores the choice and raises the event; loaded texts keep
 * their old language until both load methods run again.
 */
#include "game/global/language/LocalizationManager.h"

#include <chrono>

#include "common/config/ScriptText.h"
#include "common/data/Rdb.h"
#include "engine/core/Background.h"
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "engine/data/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Preferences.h"
#include "engine/device/Resources.h"
#include "game/global/language/LanguageUserCodeData.h"
#include "game/global/language/LocalizedTextDictionaries.h"

namespace Quarn {

namespace {

using namespace Varek::Data::Mst;

constexpr const char* LanguageKey = "QUARNLanguageType";
constexpr const char* CountryKey = "CountryCode";
constexpr const char* ReducedLanguagesKey = "PreLoginData#ReduceLanguages";
constexpr const char* BootResource = "LocalizeBootData";

struct LanguageFacts {
  const char *folder, *locale, *ap, *sp;
  LanguageUserCode name;
  const char* japaneseName;
};
// The value of LanguageType is the index, so rows must keep the enum's order: FactsOf reads by it,
// and GetLanguageTypeFromLocale turns a row's place back into a type. "de-DE" in row 3 gives type
// 3.
constexpr LanguageFacts Facts[] = {
    {"", "en-US", "AP", "SP", LanguageUserCode::ENGLISH, "日本語"},
    {"kr", "ko-KR", "AP", "SP", LanguageUserCode::KOREAN, "韓国語"},
    {"en", "en-US", "AP", "SP", LanguageUserCode::ENGLISH, "英語"},
    {"de", "de-DE", "AP", "SP", LanguageUserCode::GERMAN, "ドイツ語"},
    {"fr", "fr-FR", "PA", "PC", LanguageUserCode::FRENCH, "フランス語"},
    {"es", "es-ES", "PA", "PH", LanguageUserCode::SPANISH, "スペイン語"},
    {"th", "th-TH", "AP", "SP", LanguageUserCode::THAI, "タイ語"},
    {"vn", "vi-VN", "AP", "SP", LanguageUserCode::ENGLISH, "ベトナム語"},
};

const LanguageFacts* FactsOf(LanguageType type) {
  const auto index = static_cast<size_t>(type);
  return index < std::size(Facts) ? &Facts[index] : nullptr;
}

struct LocalizeBootRow {
  int TLM{};
  std::string JP, EN, KR, DE, FR, ES, TH, VN;
  RECORD(LocalizeBootRow, TLM, JP, EN, KR, DE, FR, ES, TH, VN)
};

// A new player begins in English, whatever the device speaks.
void LogFirstLanguage() {
  if (Device::Language() == SystemLanguage::English) return Log::Debug("言語設定 = 英語");
  Log::Debug("{}: システム言語が、[韓国語、英語]以外のため、言語設定を英語にします",
             static_cast<int>(Device::Language()));
}

struct Texts {
  Texts() {
    if (Preferences::GetInt(LanguageKey, -1) == -1) LogFirstLanguage();
  }

  LanguageType previousLanguage = LocalizationManager::Language();
  Event<> localizationChanged;
  std::optional<LocalizedTextDictionaries> boot;
  std::optional<LocalizedTextDictionaries> all;
  std::optional<LocalizedServerTextDictionaries> server;
};
Texts& GetTexts() {
  // Made on first use and never destroyed, so references to it hold until the process ends.
  static auto& texts = *new Texts;
  return texts;
}

// The reference lasts only until the next load replaces the dictionary, so texts found through it
// must be copied.
const LocalizedTextDictionaries& Boot() {
  if (!GetTexts().boot) LocalizationManager::LoadTranslateBootDB();
  return *GetTexts().boot;
}

// By number or Japanese text.
template <class Key>
const std::string* Find(const Key& key) {
  // An entry with an empty text counts as found here, whereas LocalizeScript passes over it.
  if (const std::string* text = Boot().Find(key)) return text;
  return GetTexts().all ? GetTexts().all->Find(key) : nullptr;
}

std::string MissingText(std::string_view kind, std::string_view key) {
  const std::string shown = "Error : " + std::string(key);
  Log::Warning("指定された{}が見つかりません。'\n{}", kind, shown);
  return shown;
}

}  // namespace

// ---- the language ----

LanguageType LocalizationManager::Language() {
  const auto stored = static_cast<LanguageType>(Preferences::GetInt(LanguageKey, -1));
  return stored == LanguageType::Unknown ? LanguageType::EN : stored;
}

LanguageType LocalizationManager::PrevLanguage() { return GetTexts().previousLanguage; }

void LocalizationManager::SetLanguage(LanguageType value) {
  // The old language must be read before the new one is stored. The event comes last, so that
  // listeners who call Language() get the new value.
  GetTexts().previousLanguage = Language();
  Preferences::SetInt(LanguageKey, static_cast<int>(value));
  Preferences::Save();
  LocalizationChanged()();
}

void LocalizationManager::FixLanguageType() {
  if (Preferences::GetInt(LanguageKey, -1) == -1) SetLanguage(Language());
}

Event<>& LocalizationManager::LocalizationChanged() { return GetTexts().localizationChanged; }

bool LocalizationManager::IsEndOfSupportedLanguage(LanguageType type) {
  // A missing entry reads as -1 and counts like any other number but 0: the types from DE to TH
  // have ended, KR only at 3.
  const int reduced = Preferences::GetInt(ReducedLanguagesKey, -1);
  if (reduced == 0) return false;
  return (type >= LanguageType::DE && type <= LanguageType::TH) || (type == LanguageType::KR && reduced == 3);
}

int LocalizationManager::CountryCode() { return Preferences::GetInt(CountryKey, -1); }

std::string LocalizationManager::GetLanguageFolderName(LanguageType type) {
  if (const auto* facts = FactsOf(type)) return facts->folder;
  Log::Error("LanguageType = {}: FolderNameが取得できません", static_cast<int>(type));
  return "";
}

std::string LocalizationManager::GetShortLanguageName() { return ToUpper(GetLanguageFolderName()); }

std::string LocalizationManager::GetCurrentLocale() {
  const auto* facts = FactsOf(Language());
  return facts ? Replace(facts->locale, "-", "_") : "";
}

LanguageType LocalizationManager::GetLanguageTypeFromLocale(std::string_view locale) {
  const std::string name = Replace(locale, "_", "-");
  // Must come before the search: "en-US" also stands in the first row, where the loop would stop.
  // Vietnamese gives English here although it has a row of its own.
  if (name == "ja-JP" || name == "en-US" || name == "vi-VN") return LanguageType::EN;
  for (const auto& facts : Facts)
    if (name == facts.locale) return static_cast<LanguageType>(&facts - Facts);
  Log::Error("locale = {}: 設定されている言語を確認して下さい", locale);
  return LanguageType::EN;
}

std::string LocalizationManager::GetLanguageText(LanguageType type) {
  const auto* facts = FactsOf(type);
  if (!facts) Log::Error("LanguageType = {}: 言語テキストが取得できません", static_cast<int>(type));
  return LanguageUserCodeData::GetLanguageUserCodeName(facts ? facts->name : LanguageUserCode::ENGLISH, true);
}

std::string LocalizationManager::GetLanguageName(LanguageType type) {
  const auto* facts = FactsOf(type);
  // Goes through LocalizeScript, so before the login the name is empty when the boot texts lack
  // it.
  return facts ? LocalizeScript(facts->japaneseName) : "";
}

std::string LocalizationManager::SetApTextByLocalize() {
  const auto* facts = FactsOf(Language());
  return facts ? facts->ap : "AP";
}
std::string LocalizationManager::SetSpTextByLocalize() {
  const auto* facts = FactsOf(Language());
  return facts ? facts->sp : "SP";
}

// ---- the dictionaries ----

void LocalizationManager::LoadTranslateBootDB() {
  const auto start = std::chrono::steady_clock::now();
  std::vector<LocalizeBootRow> rows;
  std::string error;
  if (const auto text = LoadTextResource(BootResource)) {
    const Json json = Json::Parse(*text, &error).value_or(Json());
    // Each row is appended before it is read, and the first that fails ends the loop; the rows
    // ahead of it still reach the dictionary.
    for (const Json& row : json.Items())
      if (!FromJson(row, rows.emplace_back(), error)) break;
  }
  if (rows.empty() || !error.empty()) Log::Error("LoadTranslateBootDB Failed! : {} {}", BootResource, error);
  // Done after a failure as well, because Boot dereferences the value without another check.
  GetTexts().boot.emplace(rows, Language());
  Log::Debug("[LocalizationManager] LoadTranslateBootDB done : {}sec",
             std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
}

namespace {

struct LoadedTexts {
  LocalizedTextDictionaries all;
  LocalizedServerTextDictionaries server;
  bool isDone = false;

  // Where two tables have the same text, the first one counts.
  void Load(LanguageType language) {
    // Must stay ahead of the other tables, so that its text wins where they hold the same key.
    Join<LocalizeReplaceDataMstRecord>(language);
    Join<LocalizeImageMstRecord>(language);
    Join<LocalizePrefabMstRecord>(language);
    Join<LocalizeSceneMstRecord>(language);
    Join<LocalizeScriptMstRecord>(language);
    // These texts go into both dictionaries. Join hands back the rows it has fetched, which spares
    // a second read of the table.
    server = {Join<LocalizeServerMstRecord>(language), language};
  }
  template <class Record>
  Rows<Record> Join(LanguageType language) {
    const auto rows = Rdb::Instance().GetDataSync<Record>();
    all.Join({rows, language});
    return rows;
  }
};

}  // namespace

Routine LocalizationManager::LoadTranslateAllDB() {
  // Shared by the worker, the posted step and this routine, so the data lives until the last of
  // them lets go. The language is read before the worker starts; a later change doesn't touch this
  // load.
  const auto loaded = std::make_shared<LoadedTexts>();
  Background::Run([loaded, language = Language()] {
    Protect("the texts of the client", [&] { loaded->Load(language); });
    // The flag is set on the main thread once the worker has finished writing, so the routine can
    // poll it and take the texts without a lock.
    MainThread::Post([loaded] { loaded->isDone = true; });
  });
  co_await Until([&] { return loaded->isDone; });
  // Until here lookups use the earlier texts, if there are any; both sets then change without a
  // suspension between them.
  GetTexts().all = std::move(loaded->all);
  GetTexts().server = std::move(loaded->server);
}

// ---- the texts ----

std::string LocalizationManager::Localize(int tlmKey) { return Localize(tlmKey, {}); }

// Before the login a miss gives the Japanese text and no log line. Afterwards it is logged, and
// without a Japanese text the error is shown: 21387 gives first an empty text, later "Error :
// 21387".
std::string LocalizationManager::Localize(int tlmKey, std::string_view japanese) {
  if (tlmKey < 0) return ErrorReturnString("tlmKeyの値が不正です", "tlmKeyに負の値を指定しています");
  if (const std::string* text = Find(tlmKey)) return *text;
  if (!GetTexts().all) return std::string(japanese);
  const std::string shown = MissingText("TLMキー", std::to_string(tlmKey));
  return japanese.empty() ? shown : std::string(japanese);
}

std::string LocalizationManager::Localize(std::string_view tlmString) {
  if (const auto tlmKey = ParseInt(tlmString)) return Localize(*tlmKey);
  Log::Warning("<color=#ffff00>TLM string can't parse. TLM string => {}</color>", tlmString);
  return std::string(tlmString);
}

std::string LocalizationManager::LocalizeScript(std::string_view japanese) {
  if (japanese.empty()) return ErrorReturnString(japanese, "キー値で入力された日本語がEmptyです");
  if (japanese.starts_with("Server")) return LocalizeServer(japanese);
  if (japanese.starts_with("MST")) return LocalizeMst(japanese, japanese);
  // An empty boot text counts as missing, so that the login texts get their turn.
  if (const std::string* text = Boot().Find(japanese); text && !text->empty()) return *text;
  if (!GetTexts().all) return "";
  const std::string* text = GetTexts().all->Find(japanese);
  return text ? *text : MissingText("日本語キー", japanese);
}

std::string LocalizationManager::LocalizeServer(std::string_view serverKey) {
  if (serverKey.empty()) return ErrorReturnString(serverKey, "キー値で入力されたServer KeyがEmptyです");
  // Both the prefix test and the lookup need the normal form, whose prefix is in lower case.
  const std::string key = LocalizedServerTextDictionaries::NormalKey(serverKey);
  if (!key.starts_with("server"))
    return ErrorReturnString(key, fmt::format("Translate Serverデータに{}キーに関する情報がありません", key));
  if (!GetTexts().server) return "";
  const auto* text = GetTexts().server->Find(key);
  // A null pointer means an unknown key and shows "Error : " with the key; an empty optional means
  // a known key without a text and shows "(エラー) " with it.
  if (!text) return MissingText("GameKey", key);
  return *text ? **text : ErrorReturnString(key, "Translate Serverに入力されたキー値がありません");
}

std::optional<std::string> LocalizationManager::LocalizeBoot(int tlmKey) {
  const std::string* text = Boot().Find(tlmKey);
  return text ? std::optional(*text) : std::nullopt;
}

std::string LocalizationManager::LocalizeBoot(std::string_view japanese) {
  const std::string* text = Boot().Find(japanese);
  return text ? *text : "";
}

std::string LocalizationManager::ReplaceLinebreaker(std::string_view text) {
  std::string result(text);
  if (text.find_first_of("\\\r") == text.npos) return result;
  // Longer forms must go first: in a written-out "a\r\nb", replacing "\n" early would leave "\r"
  // in the text. A lone carriage return stays.
  for (const char* written : {"\\r\\n", "\r\n", "\\\n", "\\\\n", "\\n"}) result = Replace(result, written, "\n");
  return result;
}

std::string LocalizationManager::ErrorReturnString(std::string_view text, std::string_view message) {
  const std::string shown = "(エラー) " + std::string(text);
  Log::Error("{} : {}", message, shown);
  return shown;
}

// The layers below show texts, too. Errors there may be made on any thread; those keep their Japanese texts.
[[maybe_unused]] static const bool isConnected = [] {
  LuskoCommon::Localize = [](int tlmKey, std::string_view japanese) {
    return MainThread::IsCurrent() ? LocalizationManager::Localize(tlmKey, japanese) : std::string(japanese);
  };
  LuskoCommon::LocalizeScript = [](std::string_view japanese) {
    // Uses Find, not LocalizeScript, so key prefixes have no meaning here and a miss gives back
    // the input without a log line.
    const std::string* text = MainThread::IsCurrent() ? Find(japanese) : nullptr;
    return text ? *text : std::string(japanese);
  };
  return true;
}();

}  // namespace Quarn
