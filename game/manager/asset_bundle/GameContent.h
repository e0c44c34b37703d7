#pragma once
#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Varek::Manager::AssetBundle {

// Makes what the content host has ready for use.
struct GameContent {
  // Fetches the manifest and the table of the languages' own bundles. False when there is no manifest.
  static RoutineOf<bool> SetUpBundles();
  // The player's volumes and the sounds that come with the program. Whatever plays is stopped.
  static Routine SetUpSound();
  // Bundles and sound, for screens and tests that begin without title and login.
  static Routine SetUp();
};

}  // namespace Varek::Manager::AssetBundle

namespace Varek {
using Manager::AssetBundle::GameContent;
}
