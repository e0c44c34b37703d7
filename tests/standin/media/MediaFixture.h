/*
 * Gives media tests a game whose sound set-up has run to its end before their own constructors
 * begin, with helpers that drive routines, let time pass and copy files from the served folder to
 * the device.
 */
#pragma once
#include <filesystem>

#include "common/manager/sound/SoundManager.h"
#include "game/manager/asset_bundle/GameContent.h"
#include "tests/standin/StandinFixture.h"

namespace Varek {

// The game with its sound set up, on a device that has only what comes with the program.
class MediaFixture : public Standin::StandinFixture {
 protected:
  MediaFixture() { Finish(GameContent::SetUpSound()); }

  static void Finish(Routine routine) {
    const auto task = SoundManager::Instance()->StartTask(std::move(routine));
    EXPECT_TRUE(StepUntil([&] { return !task.IsRunning(); }));
  }
  static void Pass(double seconds) { StepFor(seconds, 0.05); }

  static std::string Served(const std::string& file) {
    return "standin/data/content/resource-files/Android/vuz/" + file;
  }
  static std::string OnDevice(const std::string& file) { return DataFolders::Path(DataFolder::Files) + "/vuz/" + file; }
  // A sheet without an .awb brings its .acb alone; copying onto a file that is already there
  // throws.
  static void PutOnDevice(std::initializer_list<std::string> sheets) {
    for (const auto& sheet : sheets)
      for (const char* extension : {".acb", ".awb"})
        if (std::filesystem::exists(Served(sheet + extension)))
          std::filesystem::copy(Served(sheet + extension), OnDevice(sheet + extension));
  }
};

}  // namespace Varek
