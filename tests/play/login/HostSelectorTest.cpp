/*
 * Opens the screen where a developer chooses a server and checks that the choice is stored in the
 * preferences and removed again on reset. Waiting goes through StepUntil, as the screen loads and
 * saves over several frames.
 */
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "game/controller/common/BaseController.h"
#include "game/view/login/LoginHostSelectorMainView.h"
#include "standin/server/DeveloperSettings.h"
#include "tests/standin/StandinFixture.h"

namespace Standin {

using namespace Varek;
using View::Login::HostItem;

struct HostSelectorTest : StandinFixture {
  HostSelectorTest() {
    server.Run([](World& world) { world.config.One<DeveloperSettings>().areCallsAnswered = true; });
    LogIn();
    Stage::Open();
    SceneManager::Load("LoginHostSelector", LoadMode::Replace);
  }

  // Gives an empty Ref while the screen's controller is not there yet or no entry has this text,
  // so a test can poll it.
  static Ref<HostItem> Find(const std::string& url) {
    if (!BaseController::Instance()) return {};
    for (const auto& item : BaseController::Instance()->GetObject().GetComponentsInChildren<HostItem>())
      if (item->urlText->GetText() == url) return item;
    return {};
  }
  static bool Tap(const char* button) {
    return StepUntil([&] { return Input::Tap(button); });
  }
};

TEST_F(HostSelectorTest, KeepsTheChosenServerUntilItIsForgotten) {
  const std::string first = "http://127.0.0.1:18231", second = "http://127.0.0.1:18232";
  ASSERT_TRUE(StepUntil([&] { return bool(Find(second)); }));
  // The second entry is flipped twice running: the chosen toggle has to stay on, and choosing it
  // has to switch the first one off.
  for (const auto& url : {first, second, second}) Find(url)->urlToggle->SetOn(!Find(url)->urlToggle->IsOn());
  EXPECT_TRUE(Find(second)->urlToggle->IsOn() && !Find(first)->urlToggle->IsOn());

  ASSERT_TRUE(Tap("saveButton"));
  EXPECT_TRUE(StepUntil([&] { return Preferences::GetText("debug_domain") == second; }));
  EXPECT_EQ(Preferences::GetText("debug_uuid"), "ann");
  ASSERT_TRUE(Tap("resetSelectionButton"));
  EXPECT_TRUE(StepUntil([&] { return !Preferences::Has("debug_domain") && !Preferences::Has("debug_uuid"); }));
}

}  // namespace Standin
