/*
 * Appends the running test's name with each loaded scene, and with the popup now on screen, to
 * opened.txt in the program's own folder. The set in Note stops one process from writing the same
 * thing twice.
 */
#include "tests/play/Opened.h"

#include <fmt/format.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <set>

#include "engine/core/scene/SceneManager.h"
#include "game/view/common/popup/PopupList.h"
#include "tests/play/Sight.h"

namespace Play {
namespace {

using Engine::SceneManager;
using Varek::View::Common::PopupList;

void Note(const std::string& what) {
  static std::set<std::string> noted;
  if (!noted.insert(what).second) return;
  static const auto file = std::filesystem::read_symlink("/proc/self/exe").parent_path() / "opened.txt";
  const auto& test = *testing::UnitTest::GetInstance()->current_test_info();
  // In one piece, as other tests write there too.
  std::ofstream(file, std::ios::app) << fmt::format("{}.{} {}\n", test.test_suite_name(), test.name(), what);
}

}  // namespace

void NoteWhatIsOpen() {
  const std::string popup = Sight::CurrentPopup();
  bool isOfScreen = false;
  for (const auto& scene : SceneManager::Loaded()) {
    Note(scene->Name());
    // A popup counts for a loaded scene if a prefab is known under that scene's name, so one popup
    // may be noted for several scenes.
    const std::string path = PopupList::pagePopupPath + scene->Name() + "/" + popup;
    if (popup.empty() || !Engine::Prefabs::IsKnown(path)) continue;
    isOfScreen = true;
    Note(path);
  }
  // The bare leading slash marks a popup that none of the loaded scenes has a prefab for.
  if (!popup.empty() && !isOfScreen) Note("/" + popup);
}

}  // namespace Play
