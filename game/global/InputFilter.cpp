/*
 * Strips tags from typed text and checks it against lists of forbidden words, one list for names
 * and one for messages. LoadKeywordFilter fetches both documents and SetKeywords turns each into a
 * list; until then, and after UnLoadKeywordFilter, the lists are empty and KeywordFilter lets
 * everything pass.
 */
#include "game/global/InputFilter.h"

#include <array>

#include "engine/core/Log.h"
#include "engine/data/Json.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "framework/common/KorvoRootObject.h"
#include "game/global/QUARNAssetLoader.h"
#include "game/global/language/LocalizeUtils.h"

namespace Quarn {

namespace {

// In this order their words are looked for.
constexpr const char* ListLanguages[] = {"KR", "EN", "DE",  "FR", "SP", "PR", "TH", "RU",
                                         "TR", "IT", "IDN", "VN", "CH", "TW", "JP"};

// The enum's value is the index, NICK 0 and CHAT 1, so another type needs a larger array.
std::vector<std::string>& WordsOf(InputFilter::InputFilterType type) {
  static auto& words = *new std::array<std::vector<std::string>, 2>;
  return words[static_cast<int>(type)];
}

// False when a member is of another type than it should be.
bool AddWords(const Json& list, std::vector<std::string>& words) {
  if (!list.IsArray()) return false;
  for (const Json& row : list.Items()) {
    const Json &number = row["TID"], &word = row["Keyword"];
    if (!row.IsObject() || !(number.IsNull() || number.IsNumber()) || !(word.IsNull() || word.IsText())) return false;
    // An empty word would be found in every text, and every name would be refused.
    if (!word.Text().empty()) words.push_back(word.Text());
  }
  return true;
}

// The lists load one after the other. SetKeywords reports no failure, so onComplete also runs when
// a list could not be read.
Routine LoadBothLists(Callback<> onComplete) {
  using enum InputFilter::InputFilterType;
  InputFilter::SetKeywords(
      NICK, co_await QUARNAssetLoader::LoadTranslateJson("quarn_keywordfilter_nick", "KeywordFilter_Nick"));
  InputFilter::SetKeywords(
      CHAT, co_await QUARNAssetLoader::LoadTranslateJson("quarn_keywordfilter_chat", "KeywordFilter_Chat"));
  if (onComplete) onComplete();
}

}  // namespace

std::string InputFilter::TextFilter(std::string_view inputName, bool useSpace) {
  static const auto& tags = *new Regex("<.*?>");
  static const auto& tagsAndSpaces = *new Regex("\\s|<.*?>");
  // What is taken out may join the halves of another tag.
  std::string text(inputName), before;
  // The loop ends with a pass that changes nothing: "a<b>c" becomes "ac" in the first and stays
  // "ac" in the second.
  do {
    before = std::move(text);
    text = (useSpace ? tags : tagsAndSpaces).Replace(before, "");
  } while (text != before);
  return text;
}

bool InputFilter::IsJapanese(std::string_view text) { return LocalizeUtils::IsJapanese(text); }

void InputFilter::LoadKeywordFilter(Callback<> onComplete) {
  // The handle outlives the call, so that the next call finds the load that may still run.
  static auto& loading = *new TaskHandle;
  loading.Stop();
  loading = Korvo::KorvoRootObject::Instance().StartTask(LoadBothLists(std::move(onComplete)));
}

void InputFilter::SetKeywords(InputFilterType type, std::string_view document) {
  const auto json = Json::Parse(document);
  if (!json || !json->IsObject()) return;
  // Words gather here and replace the old list at the very end, so a bad row in a late language
  // leaves the old list whole. A language without a list is logged and skipped.
  std::vector<std::string> words;
  for (const std::string language : ListLanguages) {
    const std::string name = language + (type == InputFilterType::NICK ? "NICKList" : "CHATList");
    const Json& list = (*json)[name];
    if (list.IsNull()) {
      Log::Error("The forbidden words have no {}", name);
    } else if (!AddWords(list, words)) {
      return;
    }
  }
  WordsOf(type) = std::move(words);
}

void InputFilter::UnLoadKeywordFilter() {
  WordsOf(InputFilterType::NICK).clear();
  WordsOf(InputFilterType::CHAT).clear();
}

std::optional<std::string> InputFilter::KeywordFilter(InputFilterType type, std::string_view target) {
  std::string text(target);
  for (const std::string& word : WordsOf(type)) {
    if (text.find(word) == text.npos) continue;
    if (type == InputFilterType::NICK) return std::nullopt;
    // One asterisk stands for each UTF-16 unit, not each byte: "한국어" has nine bytes in UTF-8 but
    // becomes three asterisks. Later words are looked for in the text as already masked.
    text = Replace(text, word, std::string(Utf16Length(word), '*'));
  }
  return text;
}

}  // namespace Quarn
