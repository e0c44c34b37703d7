#pragma once
#include <optional>
#include <vector>

#include "common/config/LanguageType.h"
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Engine {
class FormatArgument;
}

namespace Quarn {

// A line of a story. The number at the end of its key gives its place: "MST/VarekQuestStoryMst/storyText/12:3".
struct TranslateData {
  std::string KEY;
  std::string Localized;
  std::string GetLocalized() const;  // with its line breaks
};

// The language that the player reads, and every text of the client in it:
//
//   LocalizationManager::Localize(21387, "不適切な文字が含まれている為入力できません。")
//
// The texts of assets/LocalizeBootData.json are there from the start and count first; the others come with the login.
// Looking up never throws: a missing text shows as "Error : 21387" and is logged, and before the login as nothing.
// Belongs to the main thread.
class LocalizationManager {
 public:
  static constexpr int NAME_INPUT_LIMIT = 10;
  static constexpr int GUILD_NAME_INPUT_LIMIT = 8;
  static constexpr const char* PLAYER_PREFS_KEY_ACCESS_SERVER_TYPE = "AccessServerType";

  // English until the player has one of their own.
  static LanguageType Language();
  static LanguageType PrevLanguage();  // before the last change
  // Kept for the next start. The texts follow with LoadTranslateBootDB and, after the next login, LoadTranslateAllDB.
  static void SetLanguage(LanguageType value);
  static void FixLanguageType();  // the language of the first start becomes the player's own
  static Event<>& LocalizationChanged();
  static bool IsEndOfSupportedLanguage(LanguageType type);
  static int CountryCode();  // ISO 3166-1; -1 until the player has chosen a country

  static std::string GetLanguageFolderName() { return GetLanguageFolderName(Language()); }
  static std::string GetLanguageFolderName(LanguageType type);  // "kr", in the names of bundles and files
  static std::string GetShortLanguageName();                    // "KR"
  static std::string GetCurrentLocale();                        // "ko_KR"
  static LanguageType GetLanguageTypeFromLocale(std::string_view locale);
  static std::string GetLanguageText(LanguageType type);  // in that language: "Deutsch"
  static std::string GetLanguageName(LanguageType type);  // in the player's language: "German"
  static std::string SetApTextByLocalize();               // the short names of the two gauges
  static std::string SetSpTextByLocalize();

  static void LoadTranslateBootDB();
  // From the tables that the login has stored. Ends whatever becomes of them; a table that can't be read is empty.
  static Routine LoadTranslateAllDB();

  static std::string Localize(int tlmKey);
  // Shows the Japanese text where the key has none.
  static std::string Localize(int tlmKey, std::string_view japanese);
  // For keys that come as a text; one that is no number is shown as it is.
  static std::string Localize(std::string_view tlmString);
  // Of a Japanese text that stands in the program, of a server's ("Server/…") or of another table's ("MST/…").
  static std::string LocalizeScript(std::string_view japanese);
  static std::string LocalizeServer(std::string_view serverKey);
  // Only what is there from the start.
  static std::optional<std::string> LocalizeBoot(int tlmKey);
  static std::string LocalizeBoot(std::string_view japanese);

  // Texts of other master tables, by their key; empty, with a line in the log, when there is none.
  static std::string LocalizeMst(std::string_view japanese, std::string_view mstKey);
  static std::string LocalizeMst(std::string_view japanese);
  static std::string LocalizePoem(int mstID);
  static bool HasTextsOfStory(int mstID);  // of its page, or poem, with that id
  static std::vector<TranslateData> LocalizeScenario(int mstID);

  // A story that is not translated throughout is shown in English as a whole.
  struct Poem {
    std::string text;
    bool isReplaceEnglish = false;
  };
  struct Scenario {
    std::vector<TranslateData> lines;
    bool isReplaceEnglish = false;
  };
  static Poem LocalizePoemWithReplaceEN(int mstID);
  static Scenario LocalizeScenarioWithReplaceEN(int mstID);

  // Marks in story lines: "<word>", "</word>".
  static std::string ReplaceScenarioMarker(std::string_view text, bool isReplaceEmpty);  // with the spaces
  static std::vector<std::string> SplitScenarioMarker(std::string_view text);

  // How stories bring in their largest words: by letters or by words, and up to how many.
  enum class SuperBigAniType { EachOne, EachWord };
  static inline SuperBigAniType superBigAniType = SuperBigAniType::EachWord;
  static inline int superBigAniMaxCount = 10;

  // Turns the line breaks that are written out in tables into real ones.
  static std::string ReplaceLinebreaker(std::string_view text);
  // Logs the message, and gives what the player sees in the text's place.
  static std::string ErrorReturnString(std::string_view text, std::string_view message);
  // The same for a text of another master table. What the player sees is only the text's place there; the message is a
  // format.
  static std::string MstErrorReturnString(std::string_view table, std::string_view field, int id, int line,
                                          std::string_view message,
                                          std::initializer_list<FormatArgument> arguments = {});
};

}  // namespace Quarn
