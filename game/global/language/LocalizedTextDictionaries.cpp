/*
 * Holds the texts of one language in sorted maps and answers lookups by number, Japanese text or
 * server name. Line breaks are converted as a row goes in, so a lookup hands out the stored string
 * as it is. Find gives a pointer into the map, valid only while that entry lives.
 */
#include "game/global/language/LocalizedTextDictionaries.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "game/global/language/LocalizationManager.h"

namespace Quarn {

template <class Map, class Key>
static const typename Map::mapped_type* FindIn(const Map& texts, const Key& key) {
  const auto found = texts.find(key);
  return found == texts.end() ? nullptr : &found->second;
}

const std::string* LocalizedTextDictionaries::Find(int tlmKey) const { return FindIn(byKey, tlmKey); }
const std::string* LocalizedTextDictionaries::Find(std::string_view japanese) const {
  return FindIn(byJapanese, japanese);
}

// Searches by value, so it may walk the whole map; ascending keys make the first hit the smallest.
int LocalizedTextDictionaries::GetTlmKey(std::string_view localizedText) const {
  const auto found = std::ranges::find(byKey, localizedText, &std::pair<const int, std::string>::second);
  return found == byKey.end() || found->first < 1 ? -1 : found->first;
}

void LocalizedTextDictionaries::Join(LocalizedTextDictionaries other) {
  byKey.merge(other.byKey);
  byJapanese.merge(other.byJapanese);
}

void LocalizedTextDictionaries::Add(int tlmKey, std::string_view japanese,
                                    const std::optional<std::string>& localized) {
  // A row without a text is stored as "", so Find gives an empty string for it, not null.
  const std::string text = LocalizationManager::ReplaceLinebreaker(localized.value_or(""));
  byKey.emplace(tlmKey, text);
  byJapanese.emplace(LocalizationManager::ReplaceLinebreaker(japanese), text);
}

std::string LocalizedServerTextDictionaries::NormalKey(std::string_view gameKey) { return ToLower(Trim(gameKey)); }

const std::optional<std::string>* LocalizedServerTextDictionaries::Find(std::string_view normalKey) const {
  return FindIn(byGameKey, normalKey);
}

void LocalizedServerTextDictionaries::Set(std::string_view gameKey, std::optional<std::string> localized) {
  if (localized) localized = LocalizationManager::ReplaceLinebreaker(*localized);
  // Assignment lets the last row with a name win, unlike emplace in Add, which keeps the first.
  byGameKey[NormalKey(gameKey)] = std::move(localized);
}

}  // namespace Quarn
