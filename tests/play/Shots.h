#pragma once
#include <cstdint>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "game/global/language/LocalizationManager.h"

namespace Play {

// With SHOTS=folder: a picture of each step in folder/<test>/, a sheet with all of them as folder/<test>.png, and a
// line for each thing that a player would frown at. Without it each step is drawn into nothing.
class Shots {
 public:
  explicit Shots(const std::string& test);

  void OpenScreen();
  void Take(const std::string& step);
  void Finish();
  // SPEAK=DE, or one of the others.
  static std::optional<LuskoCommon::LanguageType> Language();
  // Of what is on the screen now.
  static std::vector<std::string> Frowns();

  // Another run of the program has a folder and a sheet of its own, within the test's.
  void BeginRun(const std::string& name);
  void CountRun() { runs++; }

 private:
  void KeepSmall();
  void WriteSheet() const;
  void Frown();

  std::string folder;  // empty: no pictures
  int runs = 0;
  std::vector<std::vector<uint8_t>> smallPictures;
  std::set<std::string> frowns;  // each is said once
};

}  // namespace Play
