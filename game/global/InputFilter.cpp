#include "game/global/InputFilter.h"

#include <array>

#include "engine/data/Json.h"
#include "engine/data/Regex.h"
#include "engine/data/Text.h"
#include "game/global/LocalizeUtils.h"
#include "game/global/QUARNAssetLoader.h"

namespace Quarn {

namespace {

// In this order their words are looked for.
constexpr const char* ListLanguages[] = {"KR", "EN", "DE",  "FR", "SP", "PR", "TH", "RU",
                                         "TR", "IT", "IDN", "VN", "CH", "TW", "JP"};

std::vector<std::string>& WordsOf(InputFilter::InputFilterType type) {
  static auto& words = *new std::array<std::vector<std::string>, 2>;
  return words[static_cast<int>(type)];
}

}  // namespace

std::string InputFilter::TextFilter(std::string_view inputName, bool useSpace) {
  static const auto& tags = *new Regex("<.*?>");
  static const auto& tagsAndSpaces = *new Regex("\\s|<.*?>");
  // What is taken out may join the halves of another tag.
  std::string text(inputName), before;
  do {
    before = std::move(text);
    text = (useSpace ? tags : tagsAndSpaces).Replace(before, "");
  } while (text != before);
  return text;
}

bool InputFilter::IsJapanese(std::string_view text) { return LocalizeUtils::IsJapanese(text); }

Routine InputFilter::LoadKeywordFilter() {
  SetKeywords(InputFilterType::NICK,
              co_await QUARNAssetLoader::LoadTranslateJson("quarn_keywordfilter_nick", "KeywordFilter_Nick"));
  SetKeywords(InputFilterType::CHAT,
              co_await QUARNAssetLoader::LoadTranslateJson("quarn_keywordfilter_chat", "KeywordFilter_Chat"));
}

void InputFilter::SetKeywords(InputFilterType type, std::string_view document) {
  const auto json = Json::Parse(document);
  if (!json || !json->IsObject()) return;
  auto& words = WordsOf(type);
  words.clear();
  for (const std::string language : ListLanguages)
    for (const Json& row : (*json)[language + (type == InputFilterType::NICK ? "NICKList" : "CHATList")].Items())
      if (const std::string& word = row["Keyword"].Text(); !word.empty()) words.push_back(word);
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
    text = Replace(text, word, std::string(Utf16Length(word), '*'));
  }
  return text;
}

}  // namespace Quarn
