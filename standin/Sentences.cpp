#include "standin/Sentences.h"

#include <algorithm>
#include <functional>

#include "engine/data/Json.h"
#include "engine/data/MessagePack.h"
#include "engine/data/Text.h"
#include "game/global/language/LocalizeUtils.h"
#include "standin/SampleTexts.h"
#include "standin/server/ApiError.h"
#include "standin/server/SentTexts.h"

namespace Standin {

using Engine::Json;

namespace {

// Unicode keeps some characters free for programs. Three of them mark a sentence within a text: where it begins, each
// of its values, and its end.
constexpr std::string_view beginning = "\uFDD0", valueMark = "\uFDD1", end = "\uFDD2";

class Interpreter {
 public:
  Interpreter(const Player* reader, std::string_view text)
      : reader(reader), locale(reader ? reader->account.locale : ""), rest(text) {}

  std::string All() {
    std::string words;
    while (!rest.empty()) words += Next(0);
    return words;
  }

 private:
  // Up to the next value or end, which is taken, too. A value can hold a sentence. So could what a player has written,
  // but it leads nowhere deep.
  std::string Next(int depth) {
    constexpr int deepest = 3;
    std::string words(TakeText());
    while (mark == beginning && depth < deepest) {
      std::vector<std::string> parts;
      do parts.push_back(Next(depth + 1));
      while (mark == valueMark);
      words += Say(parts);
      words += TakeText();
    }
    return words;
  }

  std::string_view TakeText() {
    const size_t place = std::min({rest.find(beginning), rest.find(valueMark), rest.find(end), rest.size()});
    const std::string_view text = rest.substr(0, place);
    mark = rest.substr(place, end.size());
    rest.remove_prefix(place + mark.size());
    return text;
  }

  // The first part is the sentence in English, the others are its values.
  std::string Say(const std::vector<std::string>& parts) const {
    const std::string words = Fill(reader ? Translated(*reader, parts[0]) : parts[0], parts);
    return locale.starts_with("ko") ? Quarn::LocalizeUtils::ReplacePostfixString(words) : words;
  }

  std::string Fill(std::string_view wording, const std::vector<std::string>& parts) const {
    constexpr size_t longest = 10'000;  // a sentence that a player has written could repeat a value without end
    std::string words;
    while (words.size() < longest) {
      const size_t place = wording.find('{'), close = wording.find('}', std::min(place, wording.size()));
      if (close == wording.npos) break;
      const auto forms = Engine::Split(wording.substr(place + 1, close - place - 1), "|");
      const auto number = static_cast<size_t>(Engine::ParseInt(forms[0]).value_or(-1)) + 1;  // among the parts
      if (number == 0 || number >= parts.size()) break;
      words += wording.substr(0, place);
      words += forms.size() == 3 ? forms[IsOne(parts[number]) ? 1 : 2] : parts[number];
      wording.remove_prefix(close + 1);
    }
    return words += wording;
  }

  // The French count nothing as one.
  bool IsOne(std::string_view value) const { return value == "1" || (value == "0" && locale.starts_with("fr")); }

  const Player* const reader;
  const std::string locale;
  std::string_view rest;
  std::string_view mark;  // the last one; none at the end
};

constexpr size_t anyLength = std::string::npos;

void Limit(size_t length, size_t longest) {
  constexpr int badRequest = 400;
  if (length > longest) throw ApiError(badRequest, "A list is too long");
}

// Gives the same with other texts.
Json WithTexts(const Json& json, const std::function<std::string(std::string_view)>& change,
               size_t longestList = anyLength) {
  Limit(json.Size(), longestList);
  if (json.IsText()) return change(json.Text());
  if (json.IsArray()) {
    Json items = Json::Array();
    for (const Json& item : json.Items()) items.Add(WithTexts(item, change, longestList));
    return items;
  }
  if (!json.IsObject()) return json;
  Json members = Json::Object();
  for (const auto& [key, member] : json.Members()) members.Set(change(key), WithTexts(member, change, longestList));
  return members;
}

std::string PackedWithTexts(std::string_view packed, const std::function<std::string(std::string_view)>& change,
                            size_t longestList = anyLength) {
  Engine::PackWriter writer;
  Engine::PackReader reading(packed);
  while (const size_t left = reading.BytesLeft()) {
    const Engine::PackToken token = reading.Next();
    Limit(token.count, longestList);
    if (token.Is(Engine::PackToken::Type::Text))
      writer.Text(change(token.text));
    else
      writer.bytes.append(packed, packed.size() - left, left - reading.BytesLeft());
  }
  return std::move(writer.bytes);
}

std::string Typed(std::string_view text, int longest) {
  std::u16string letters = Engine::ToUtf16(text);
  std::erase_if(letters, [](char16_t letter) { return letter >= u'\uFDD0' && letter <= u'\uFDD2'; });
  return Engine::Substring(Engine::FromUtf16(letters), 0, longest);
}

}  // namespace

bool HasSentences(std::string_view text) { return text.find(beginning) != text.npos; }

// What is a sentence already stays as it is.
std::string MakeSentence(std::string_view english, const std::vector<std::string>& values) {
  if (english.empty() || HasSentences(english)) return std::string(english);
  std::string text(beginning);
  text += english;
  for (const std::string& value : values) (text += valueMark) += value;
  return text += end;
}

std::string TextFor(Player* reader, std::string_view text) {
  if (!HasSentences(text)) return std::string(text);
  return Interpreter(reader, text).All();
}

Json JsonFor(Player* reader, const Json& json) {
  return WithTexts(json, [=](std::string_view text) { return TextFor(reader, text); });
}

std::string JsonFor(Player* reader, std::string json) {
  const auto parsed = HasSentences(json) ? Json::Parse(json) : std::nullopt;
  return parsed ? JsonFor(reader, *parsed).Write() : std::move(json);
}

std::string PackedFor(Player* reader, std::string packed) {
  if (!HasSentences(packed)) return packed;
  return PackedWithTexts(packed, [=](std::string_view text) { return TextFor(reader, text); });
}

Json JsonFrom(const Json& client, int longest) {
  return WithTexts(client, [=](std::string_view text) { return Typed(text, longest); }, longestList);
}
std::string PackedFrom(std::string_view client) {
  return PackedWithTexts(client, [](std::string_view text) { return Typed(text, longestTyped); }, longestList);
}

}  // namespace Standin
