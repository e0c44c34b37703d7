/*
 * Puts rows into the local database, loads them through LocalizationManager and checks which text
 * comes out for a key, a Japanese original or a server key. Boot texts come with the program and
 * can be read before a login, while the others appear once LoadAll has run. The chosen language is
 * kept in the preferences, and changing it does not touch texts that are already loaded. Stories
 * are asked for without LoadAll, and the last test reads the packaged boot texts directly.
 */
#include <gtest/gtest.h>

#include <climits>
#include <set>

#include "common/config/ScriptText.h"
#include "common/data/Rdb.h"
#include "engine/core/Frame.h"
#include "engine/data/Format.h"
#include "engine/data/Json.h"
#include "engine/device/Preferences.h"
#include "engine/device/Resources.h"
#include "framework/common/DefaultContainer.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/TextKey.h"
#include "tests/support/Frames.h"

namespace Quarn {

using namespace Varek::Data::Mst;
using Texts = LocalizationManager;

namespace {

// Fills only Japanese, English and Korean, so the other languages of a row stay at their defaults.
template <class Record>
Record Row(int id, int key, const char* japanese, const char* english, const char* korean, const char* gameKey = "") {
  Record row;
  row.id = id;
  row.TLM = key;
  row.GameKey = gameKey;
  row.JP = japanese;
  row.EN = english;
  row.KR = korean;
  return row;
}

// The container must hold both configurations before a test stores or loads anything, so the
// constructor binds them.
struct LocalizationManagerTest : testing::Test {
  LocalizationManagerTest() {
    DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
    DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
  }
  template <class Record>
  void Store(std::vector<Record> rows) {
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
  }
  // Loading is a coroutine that needs frames to move on, so this steps frames until it has ended.
  // Rows stored after this call need another LoadAll to be seen.
  void LoadAll() {
    const auto loading = KorvoCoroutine::Process(Texts::LoadTranslateAllDB());
    EXPECT_TRUE(StepUntil([&] { return !loading.IsRunning(); }));
  }
};

}  // namespace

TEST_F(LocalizationManagerTest, TheLanguageChangesWhileTheClientRunsAndStaysForTheNextStart) {
  Store<LocalizeScriptMstRecord>({Row<LocalizeScriptMstRecord>(1, 20004, "武器", "Weapon", "무기")});
  EXPECT_EQ(Texts::Language(), LanguageType::EN);
  EXPECT_EQ(Texts::LocalizeBoot(50892), "Asia");
  EXPECT_EQ(Texts::Localize(20004), "");  // not before the login
  LoadAll();
  EXPECT_EQ(Texts::Localize(20004), "Weapon");

  int changes = 0;
  Texts::LocalizationChanged().Add([&] { ++changes; });
  // SetLanguage and the boot reload that follows it together raise the change event once.
  Texts::SetLanguage(LanguageType::KR);
  Texts::LoadTranslateBootDB();
  EXPECT_EQ(changes, 1);
  EXPECT_EQ(Texts::PrevLanguage(), LanguageType::EN);
  EXPECT_EQ(Texts::LocalizeBoot(50892), "아시아");
  EXPECT_EQ(Texts::Localize(20004), "Weapon");  // until the next login
  LoadAll();
  EXPECT_EQ(Texts::Localize(20004), "무기");
  EXPECT_EQ(Texts::GetCurrentLocale(), "ko_KR");

  // Reading the preferences anew and still finding Korean shows that the choice was stored and not
  // just held in memory.
  Preferences::Reload();  // as the next start does
  EXPECT_EQ(Texts::Language(), LanguageType::KR);
}

TEST_F(LocalizationManagerTest, NumbersInATextAreWrittenAsItsLanguageDoes) {
  Store<LocalizeScriptMstRecord>({Row<LocalizeScriptMstRecord>(1, 1, "×{0}", "×{0}", "×{0}")});
  LoadAll();
  EXPECT_EQ(TextKey{1}(1.5), "×1.5");
  // No load follows, so the text itself is still the one loaded in English. Only the number takes
  // the German comma, because its format follows the current language at the moment of the call.
  Texts::SetLanguage(LanguageType::DE);
  EXPECT_EQ(TextKey{1}(1.5), "×1,5");
}

TEST_F(LocalizationManagerTest, TheFirstTableWithATextCounts) {
  Store<LocalizeImageMstRecord>({Row<LocalizeImageMstRecord>(1, 1, "絵", "of the image", "")});
  // The doubled backslashes put a written \n or \r\n into the row. Loading turns either into one
  // line feed, in the Japanese original as well as in the translation, so the lookup below uses a
  // real line feed.
  Store<LocalizeScriptMstRecord>({Row<LocalizeScriptMstRecord>(1, 1, "文", "of the script", ""),
                                  Row<LocalizeScriptMstRecord>(2, 2, "行\\n行", "line\\r\\nline", ""),
                                  Row<LocalizeScriptMstRecord>(3, 3, "文", "later", ""),
                                  Row<LocalizeScriptMstRecord>(4, 50892, "", "hidden by the boot text", "")});
  // Server keys are trimmed and put in lower case, so these two rows share the key "server/a", and
  // here the later row wins.
  Store<LocalizeServerMstRecord>({Row<LocalizeServerMstRecord>(1, 5, "", "old", "", "Server/A"),
                                  Row<LocalizeServerMstRecord>(2, 6, "", "new", "", " server/a ")});
  LoadAll();
  EXPECT_EQ(Texts::Localize(1), "of the image");
  // Key 1 gives the image text, but a lookup by the Japanese original finds the script row. Of
  // rows 1 and 3, which share that original, the first one counts.
  EXPECT_EQ(Texts::LocalizeScript("文"), "of the script");
  EXPECT_EQ(Texts::LocalizeScript("行\n行"), "line\nline");
  EXPECT_EQ(Texts::Localize(50892), "Asia");
  // LocalizeScript passes a text that begins like a server key on to the server texts.
  EXPECT_EQ(Texts::LocalizeScript("Server/a"), "new");
}

TEST_F(LocalizationManagerTest, AMissingTextIsNeverMissed) {
  // Before anything is loaded, the caller's own text comes back unchanged.
  EXPECT_EQ(Texts::Localize(7, "七"), "七");
  EXPECT_EQ(LuskoCommon::LocalizeScript("PKを設定してね。"), "PKを設定してね。");
  // This row has a key but no text in any language, which must end like a missing text and not as
  // an empty one.
  Store<LocalizeServerMstRecord>({{{.id = 1, .GameKey = "Server/untranslated"}}});
  LoadAll();
  EXPECT_EQ(Texts::Localize(7), "Error : 7");
  EXPECT_EQ(Texts::Localize(7, "七"), "七");
  // A text made of digits is read as a key number, while "seven" below is simply given back.
  EXPECT_EQ(Texts::Localize("7"), "Error : 7");
  EXPECT_EQ(Texts::Localize("seven"), "seven");
  EXPECT_EQ(Texts::Localize(-1), "(エラー) tlmKeyの値が不正です");
  EXPECT_EQ(Texts::LocalizeScript("七"), "Error : 七");
  EXPECT_EQ(Texts::LocalizeServer("abc"), "(エラー) abc");
  EXPECT_EQ(Texts::LocalizeServer("Server/untranslated"), "(エラー) server/untranslated");
  // The missing key is named in its trimmed, lower-case form, and with another prefix than "abc"
  // gets above.
  EXPECT_EQ(Texts::LocalizeServer(" Server_Abc "), "Error : server_abc");
}

TEST_F(LocalizationManagerTest, StoriesThatAreNotTranslatedThroughoutAreInEnglish) {
  const auto line = [](int id, const char* place, const char* english, const char* german) {
    LocalizeServerMasterDataMstRecord row;
    row.id = id;
    row.Key = std::string("MST/VarekQuestStoryMst/storyText/") + place;
    row.JP = "日本語";
    row.EN = english;
    row.DE = german;
    return row;
  };
  Store<LocalizeServerMasterDataMstRecord>({line(1, "12:0", "one", "eins"), line(2, "12:1", "two", ""),
                                            line(3, "112:0", "other", "andere"), line(4, "12", "poem\\n", "Gedicht")});
  const auto second = line(2, "12:1", "", ""), poem = line(4, "12", "", "");
  EXPECT_EQ(std::tuple(second.MstID(), second.ScenarioPoemID(), second.PoemLineNumber()), std::tuple("12:1", 12, 1));
  EXPECT_EQ(std::tuple(poem.MstID(), poem.ScenarioPoemID(), poem.PoemLineNumber()), std::tuple("12", 12, INT_MIN));
  Texts::SetLanguage(LanguageType::DE);
  const auto scenario = Texts::LocalizeScenarioWithReplaceEN(12);
  // Two lines and not four: the poem "12" is not a line of the scenario, and "112:0" must not
  // match just because it ends in 12:0.
  ASSERT_EQ(scenario.lines.size(), 2);
  EXPECT_EQ(scenario.lines[0].Localized, "one");
  EXPECT_TRUE(scenario.isReplaceEnglish);
  EXPECT_FALSE(Texts::LocalizeScenarioWithReplaceEN(112).isReplaceEnglish);
  EXPECT_EQ(Texts::LocalizePoemWithReplaceEN(12).text, "Gedicht");
  EXPECT_EQ(Texts::LocalizePoem(-1), "(エラー) MST/VarekQuestStoryMst/storyText/-1");
  EXPECT_TRUE(Texts::LocalizeScenario(13).empty());
  // In German the answer is the path made of the table, field and numbers, not the Japanese
  // sentence.
  EXPECT_EQ(Texts::MstErrorReturnString("ItemMst", "name", 7, 2, "{0}がありません", {"JP"}), "ItemMst/name/7/2");
  Texts::SetLanguage(LanguageType::JP);
  // With Japanese chosen, the poem still comes from the English column and not from 日本語.
  EXPECT_EQ(Texts::LocalizePoem(12), "poem\n");
  EXPECT_EQ(Texts::LocalizeScript("MST/any"), "MST/any");
  // A marked part stays whole even with a space in it. A marker that is never closed, as below, is
  // left as plain text.
  EXPECT_EQ(Texts::SplitScenarioMarker("<word>a b</word>c"), (std::vector<std::string>{"a b", "c"}));
  EXPECT_EQ(Texts::SplitScenarioMarker("<word"), std::vector<std::string>{"<word"});
}

TEST_F(LocalizationManagerTest, LanguagesThatAreNoLongerOffered) {
  using enum LanguageType;
  // Asks for each of the eight language numbers in turn, so the lists below are in the order of
  // the enum.
  const auto ended = [] {
    std::vector<LanguageType> types;
    for (int type = 0; type < 8; ++type)
      if (Texts::IsEndOfSupportedLanguage(static_cast<LanguageType>(type)))
        types.push_back(static_cast<LanguageType>(type));
    return types;
  };
  EXPECT_EQ(ended(), (std::vector{DE, FR, ES, TH}));
  // Unset, the preference ends four languages; 3 ends Korean as well, and 0 ends none.
  Preferences::SetInt("PreLoginData#ReduceLanguages", 3);
  EXPECT_EQ(ended(), (std::vector{KR, DE, FR, ES, TH}));
  Preferences::SetInt("PreLoginData#ReduceLanguages", 0);
  EXPECT_TRUE(ended().empty());
}

TEST_F(LocalizationManagerTest, EveryPackagedTextIsThereInAllLanguages) {
  const auto rows = Json::Parse(LoadTextResource("LocalizeBootData").value());
  std::set<int> keys;
  // A key used twice fails at insert, and an empty text in any of the eight languages fails with
  // its key and language.
  for (const Json& row : rows->Items()) {
    EXPECT_TRUE(keys.insert(row["TLM"].Int()).second) << row["TLM"].Int();
    for (const char* language : {"JP", "EN", "KR", "DE", "FR", "ES", "TH", "VN"})
      EXPECT_FALSE(row[language].Text().empty()) << row["TLM"].Int() << language;
  }
  // Without this, an empty list would pass, as the loop would have nothing to check.
  EXPECT_GT(keys.size(), 200);
}

}  // namespace Quarn
