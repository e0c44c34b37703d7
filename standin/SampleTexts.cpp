#include "standin/SampleTexts.h"

#include <algorithm>
#include <unordered_map>

#include "engine/data/Culture.h"
#include "engine/data/MessagePack.h"
#include "engine/data/PlayersText.h"
#include "engine/data/Regex.h"
#include "standin/server/Handler.h"

namespace Standin {
namespace {

using namespace Engine;

// A text in all languages. Each "#" stands for a number.
struct SampleTextRecord {
  std::string EN, KR, DE, FR, ES, TH, VN;
  RECORD(SampleTextRecord, EN, KR, DE, FR, ES, TH, VN)
};

struct SampleTexts {
  std::unordered_map<std::string, SampleTextRecord> byEnglish;
};

struct Language {
  std::string_view locale;
  std::string SampleTextRecord::* text;
};

const Language* LanguageOf(std::string_view locale) {
  static constexpr Language languages[] = {{"ko-KR", &SampleTextRecord::KR}, {"de-DE", &SampleTextRecord::DE},
                                           {"fr-FR", &SampleTextRecord::FR}, {"es-ES", &SampleTextRecord::ES},
                                           {"th-TH", &SampleTextRecord::TH}, {"vi-VN", &SampleTextRecord::VN}};
  const auto found = std::ranges::find(languages, locale.substr(0, 2),
                                       [](const Language& language) { return language.locale.substr(0, 2); });
  return found == std::end(languages) ? nullptr : found;
}

const SampleTexts& TextsOf(World& world) {
  SampleTexts& texts = world.Derived<SampleTexts>();
  if (texts.byEnglish.empty())
    for (const auto& text : world.Master().All<SampleTextRecord>()) texts.byEnglish.emplace(text.EN, text);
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

std::string WithNumbers(std::string_view text, const std::vector<std::string_view>& numbers, const Culture& culture) {
  std::string whole;
  auto number = numbers.begin();
  for (const char character : text) {
    if (character != '#' || number == numbers.end()) {
      whole += character;
      continue;
    }
    for (const char digit : *number++) {
      if (IsDigit(digit))
        whole += digit;
      else
        whole += digit == ',' ? culture.groupSeparator : culture.decimalPoint;
    }
  }
  return whole;
}

std::optional<std::string> Translation(const SampleTexts& texts, const Language& language, std::string_view text) {
  std::vector<std::string_view> numbers;
  auto found = texts.byEnglish.find(std::string(text));  // with its numbers: "Round of 16" has names of its own
  if (found == texts.byEnglish.end()) found = texts.byEnglish.find(TakeNumbers(text, numbers));
  if (found == texts.byEnglish.end()) return std::nullopt;
  return WithNumbers(found->second.*language.text, numbers, Culture::Named(language.locale));
}

// The client finds something by it: a scene, a file, or the stamp that somebody has sent, in whatever language.
bool IsKey(std::string_view field) {
  return field.ends_with("SceneName") || field.ends_with("esourceName") || field.ends_with("undleName") ||
         field == "replaceMessage";
}

// Goes through a packed answer beside the type of its records, which knows the fields that players write. A text may
// stand in an answer as a field's name, too: "Key" is one, and a word of the game as well.
class Fields {
 public:
  explicit Fields(const ValueType* answer) : type(answer) {}

  // True for the name of a field, else the token is a value.
  bool Take(const PackToken& token) {
    if (!open.empty()) {
      Container& container = open.back();
      const bool isName = container.isMap && container.left % 2 == 0;
      container.left--;
      if (isName) name = token.text;
      if (isName) return true;
      type = TypeIn(container.type);
    }
    while (type && type->kind == Kind::Optional) type = type->element;
    const bool isMap = token.Is(PackToken::Type::Map);
    if (isMap || token.Is(PackToken::Type::Array)) open.push_back({type, isMap, token.count * (isMap ? size_t{2} : 1)});
    while (!open.empty() && open.back().left == 0) open.pop_back();
    return false;
  }

  // Whether the last value is a text that goes out as it is.
  bool IsKept() const { return IsKey(name) || type == &valueType<PlayersText>; }

 private:
  struct Container {
    const ValueType* type;  // null: nothing is known of what it holds
    bool isMap;
    size_t left;  // names and values that are still to come
  };

  const ValueType* TypeIn(const ValueType* container) const {
    if (!container || container->kind != Kind::Record) return container ? container->element : nullptr;
    const Field* field = container->record->Find(name);
    return field ? field->type : nullptr;
  }

  std::vector<Container> open;
  const ValueType* type;  // of the last value
  std::string_view name;
};

}  // namespace

std::string Translated(const Player& player, std::string_view text) {
  const Language* language = LanguageOf(player.account.locale);
  return language ? Translation(TextsOf(player.world), *language, text).value_or(std::string(text)) : std::string(text);
}

const Engine::Culture& CultureOf(const Player& player) {
  const Language* language = LanguageOf(player.account.locale);
  return Engine::Culture::Named(language ? language->locale : "");
}

std::string TranslatedPage(std::string_view locale, World& world, std::string_view page) {
  static const auto& block = *new Regex(R"(<(h1|h2|p|li|th|td)\b[^>]*>(.+?)</\1>|<a class="button[^>]*>(.+?)</a>)");
  const Language* language = LanguageOf(locale);
  if (!language) return std::string(page);
  std::string translated;
  size_t copied = 0;
  for (const auto& match : block.Matches(page)) {
    const std::string_view words = match.groups[1].data() ? match.groups[1] : match.groups[2];
    const auto text = Translation(TextsOf(world), *language, words);
    if (!text) continue;
    const size_t start = words.data() - page.data();
    translated.append(page, copied, start - copied) += *text;
    copied = start + words.size();
  }
  return translated.append(page.substr(copied));
}

std::string TranslatedAnswer(std::string_view locale, World& world, std::string_view path, std::string packed) {
  const Language* language = LanguageOf(locale);
  if (!language || path.starts_with("/api/mst/get_localize_") || path.starts_with("/api/scenario/"))
    return packed;  // those have all languages
  const SampleTexts& texts = TextsOf(world);
  PackReader reader(packed);
  PackWriter translated;
  const Handler* handler = Handler::Find(std::string(path));
  Fields fields(handler ? &handler->answerType : nullptr);  // tables hold nothing but the game's own words
  size_t copied = 0;
  for (size_t start = 0;; start = packed.size() - reader.BytesLeft()) {
    const PackToken token = reader.Next();
    if (token.Is(PackToken::Type::End)) break;
    if (fields.Take(token) || !token.Is(PackToken::Type::Text) || fields.IsKept()) continue;
    const auto text = Translation(texts, *language, token.text);
    if (!text) continue;
    translated.bytes.append(packed, copied, start - copied);
    translated.Text(*text);
    copied = packed.size() - reader.BytesLeft();
  }
  if (copied == 0) return packed;
  return std::move(translated.bytes) + packed.substr(copied);
}

}  // namespace Standin
