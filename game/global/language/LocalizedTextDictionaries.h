#pragma once
#include <map>
#include <string>

#include "game/data/mst/LocalizeMstRecord.h"

namespace Quarn {

// Texts in one language, by their number and by the Japanese text that they stand for. Of rows with the same Japanese
// text the first one counts.
class LocalizedTextDictionaries {
 public:
  LocalizedTextDictionaries() = default;
  template <class Rows>
  LocalizedTextDictionaries(const Rows& rows, LanguageType language) {
    for (const auto& row : rows) Add(row.TLM, row.JP, Varek::Data::Mst::TextIn(language, row));
  }

  // None when there is no such text.
  const std::string* Find(int tlmKey) const;
  const std::string* Find(std::string_view japanese) const;
  // The smallest number that has this text; -1 when there is none above 0.
  int GetTlmKey(std::string_view localizedText) const;

  // Takes over what is missing here.
  void Join(LocalizedTextDictionaries other);

 private:
  void Add(int tlmKey, std::string_view japanese, const std::optional<std::string>& localized);

  std::map<int, std::string> byKey;
  std::map<std::string, std::string, std::less<>> byJapanese;
};

// Texts that servers name: "server/config.clientresourcemanagement.popupmessage".
class LocalizedServerTextDictionaries {
 public:
  LocalizedServerTextDictionaries() = default;
  template <class Rows>
  LocalizedServerTextDictionaries(const Rows& rows, LanguageType language) {
    for (const auto& row : rows) Set(row.GameKey, Varek::Data::Mst::TextIn(language, row));
  }

  // Names are compared like this: without white space around them, in small letters.
  static std::string NormalKey(std::string_view gameKey);
  // What the name stands for may have no text in this language.
  const std::optional<std::string>* Find(std::string_view normalKey) const;

 private:
  void Set(std::string_view gameKey, std::optional<std::string> localized);

  std::map<std::string, std::optional<std::string>, std::less<>> byGameKey;
};

}  // namespace Quarn
