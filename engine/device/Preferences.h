#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {

// Small values that the client keeps between runs, by key. A key holds one value; asked for as another type, or absent,
// it gives the fallback. Changes count at once and are kept by the next Save. Safe from any thread.
class Preferences {
 public:
  static int GetInt(std::string_view key, int fallback = 0);
  static std::string GetText(std::string_view key, std::string_view fallback = "");
  static void SetInt(std::string_view key, int value);
  static void SetText(std::string_view key, std::string_view value);

  static bool Has(std::string_view key);
  // Grows with every change of any value: who keeps something that was made of one sees by this when to look again.
  static uint64_t Changes();
  static void Delete(std::string_view key);
  static void DeleteAll();

  // Replaces the file at once; killed in between, the next run finds the old values or the new ones. Costs nothing when
  // nothing changed. False, with a line in the log, when the file could not be written.
  static bool Save();
  // Reads the file again, as a new run would.
  static void Reload();
};

}  // namespace Engine
