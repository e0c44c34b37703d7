/*
 * Decides whether ConfigRepository::Get must read a section again: a cheap look at the settings'
 * change counter first, then a comparison of the stored text.
 */
#include "game/config/ConfigRepository.h"

#include "engine/core/Log.h"
#include "engine/device/Preferences.h"

namespace Varek::Config {

bool ConfigRepository::Source::HasChanged(const RecordType& section) {
  const uint64_t now = Preferences::Changes();
  if (changes == now) return false;
  changes = now;
  std::string stored = Preferences::GetText(section.FullName());
  // Before the first read text holds no value, which differs even from an empty string, so a
  // missing section is reported once and not on each change.
  if (text == stored) return false;
  if (stored.empty()) Log::Warning("{} Not Found", section.Name());
  text = std::move(stored);
  return true;
}

}  // namespace Varek::Config
