#include "standin/SampleTexts.h"

#include <unordered_map>

#include "engine/data/MessagePack.h"

namespace Standin {
namespace {

using namespace Engine;

// A text in all languages. Each "#" stands for a number.
struct SampleTextRecord {
  std::string EN, KR, DE, FR, ES, TH, VN;
  RECORD(SampleTextRecord, EN, KR, DE, FR, ES, TH, VN)
};

struct SampleTexts {
  std::unordered_map<std::string, const SampleTextRecord*> byEnglish;
};

using Language = std::string SampleTextRecord::*;

Language LanguageOf(std::string_view locale) {
  static constexpr std::pair<std::string_view, Language> languages[] = {
      {"ko", &SampleTextRecord::KR}, {"de", &SampleTextRecord::DE}, {"fr", &SampleTextRecord::FR},
      {"es", &SampleTextRecord::ES}, {"th", &SampleTextRecord::TH}, {"vi", &SampleTextRecord::VN}};
  for (const auto& [prefix, language] : languages)
    if (locale.starts_with(prefix)) return language;
  return nullptr;
}

const SampleTexts& TextsOf(World& world) {
  SampleTexts& texts = world.Derived<SampleTexts>();
  if (texts.byEnglish.empty())
    for (const auto& text : world.Master().All<SampleTextRecord>()) texts.byEnglish.emplace(text.EN, &text);
  return texts;
}

bool IsDigit(char character) { return character >= '0' && character <= '9'; }

// "1,000" and "2.5" are one number each.
std::string TakeNumbers(std::string_view text, std::vector<std::string_view>& numbers) {
  std::string rest;
  for (size_t at = 0; at < text.size();) {
    size_t end = at;
    while (end < text.size() && IsDigit(text[end])) {
      end++;
      if (end + 1 < text.size() && (text[end] == ',' || text[end] == '.') && IsDigit(text[end + 1])) end++;
    }
    if (end == at) {
      rest += text[at++];
      continue;
    }
    numbers.push_back(text.substr(at, end - at));
    rest += '#';
    at = end;
  }
  return rest;
}

std::string WithNumbers(std::string_view text, const std::vector<std::string_view>& numbers) {
  std::string whole;
  auto number = numbers.begin();
  for (const char character : text) {
    if (character == '#' && number != numbers.end())
      whole += *number++;
    else
      whole += character;
  }
  return whole;
}

bool NamesFileOrScene(std::string_view field) {
  return field.ends_with("SceneName") || field.ends_with("esourceName") || field.ends_with("undleName");
}

bool IsWrittenByPlayers(std::string_view path, std::string_view field) {
  if (path.starts_with("/api/mst/")) return false;
  if (path.find("chat") != path.npos || path.starts_with("/api/bbs/")) return !field.ends_with("essage");
  return field == "name" || field == "userName" || field == "guildName";
}

}  // namespace

std::string InLanguageOf(std::string_view locale, World& world, std::string_view path, std::string packed) {
  const Language language = LanguageOf(locale);
  if (!language) return packed;
  const SampleTexts& texts = TextsOf(world);
  PackReader reader(packed);
  PackWriter translated;
  std::vector<std::string_view> numbers;
  std::string_view field;
  size_t copied = 0;
  for (size_t start = 0;; start = packed.size() - reader.BytesLeft()) {
    const PackToken token = reader.Next();
    if (token.Is(PackToken::Type::End)) break;
    if (!token.Is(PackToken::Type::Text)) continue;
    const std::string_view before = std::exchange(field, token.text);
    if (NamesFileOrScene(before) || IsWrittenByPlayers(path, before)) continue;
    numbers.clear();
    const auto text = texts.byEnglish.find(TakeNumbers(token.text, numbers));
    if (text == texts.byEnglish.end()) continue;
    translated.bytes.append(packed, copied, start - copied);
    translated.Text(WithNumbers(text->second->*language, numbers));
    copied = packed.size() - reader.BytesLeft();
  }
  if (copied == 0) return packed;
  return std::move(translated.bytes) + packed.substr(copied);
}

}  // namespace Standin
