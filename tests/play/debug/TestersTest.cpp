/*
 * Uses the developers' tools the way a developer would: calls the API by hand, fights quest and
 * guild battles from test scenes, and works the debug console. Developer scenes must be opened
 * before such a scene is started. Most results are read from the requests that reached the test
 * server or from words on the screen. The last two tests need no scene and check a label and a
 * size calculation.
 */
#include "engine/core/scene/DeveloperScenes.h"
#include "engine/device/Preferences.h"
#include "engine/ui/Input.h"
#include "engine/web/PageView.h"
#include "standin/card/Decks.h"
#include "standin/player/PlayerRecords.h"
#include "tests/play/gvg_battle/GuildBattleFixture.h"
#include "tools/debug/ApiTester.h"
#include "tools/debug/DebugConsoleOptions.h"
#include "tools/debug/SceneWindowLabel.h"

namespace Play {

using DebugTools::DebugConsoleOptions;
using Test::Api::ApiTester;

struct ToolsWalk : PlayFixture {
  // Done in the constructor, so the scenes are known before a test body calls Start.
  ToolsWalk() { DeveloperScenes::Open(); }
};

TEST_F(ToolsWalk, ACallIsChosenFilledInAndSent) {
  Start("ApiTester");
  // Gives the path of a row in one of the scroll lists, such as "methodScrollView/content#8".
  const auto list = [](const char* name, int index) { return fmt::format("{}/content#{}", name, index); };
  EXPECT_EQ(ApiTester::Categories().size(), 11);
  Tap(list("categoryScrollView", 9));
  EXPECT_EQ(CountRows("methodScrollView/content"), 9);
  Tap(list("categoryScrollView", 0));
  Tap(list("methodScrollView", 8));
  Shot("arguments");
  Tap("executeButton");  // without arguments
  // Not a number, so the next tap on Execute must send nothing.
  Type(list("methodArgScrollView", 0) + "/methodArgInputField", "seven");
  Type(list("methodArgScrollView", 1) + "/methodArgInputField", "1");
  Tap("executeButton");
  // Covers both taps so far, the one with empty fields and the one with a word in place of a
  // number.
  EXPECT_EQ(server.requests.All("/api/card_info/set_card_protect").size(), 0);
  int card = 0;
  // The call needs a card the player owns, so one is given on the server and its id is typed in.
  OnServer([&](Player& ann) { card = Standin::GiveCard(ann, 101, 1).cardDataId; });
  Type(list("methodArgScrollView", 0) + "/methodArgInputField", std::to_string(card));
  Tap("executeButton");
  WaitUntil("it is sent", [&] { return server.requests.All("/api/card_info/set_card_protect").size() == 1; });
  // Another category drops the method chosen before: its argument rows go, and Execute has nothing
  // to fill in.
  Tap(list("categoryScrollView", 1));
  EXPECT_EQ(CountRows("methodArgScrollView/content"), 0);
  Tap("executeButton");
}

// Every method that can be called by hand reaches the server; the others send nothing.
TEST_F(ToolsWalk, AllCallsCanBeSent) {
  Start("ApiTester");
  for (const auto& method : ApiTester::Methods()) {
    if (method.name == "DebugInitData") continue;
    // "1" can be read as a number and as text, so the same argument is offered for each parameter.
    const std::vector<std::string> arguments(method.parameters.size(), "1");
    const bool isSent = method.invoke(arguments);
    EXPECT_EQ(isSent,
              method.name != "SetIsChatPushCall" && method.name != "AddRoomUser" && method.name != "DeleteDeck");
    Pass(0.2);
    if (!CurrentPopup().empty()) Tap("okBtn");
    for (const auto& request : server.requests.All())
      EXPECT_TRUE(request.status == 200) << method.name << ": " << request.path << " " << request.problem;
    // Emptied after each method, so that a bad request is reported under the name of the method
    // that sent it.
    server.requests.Clear();
    if (!CurrentPopup().empty()) return;
  }
}

TEST_F(ToolsWalk, AQuestBattleIsReadAndFoughtByHand) {
  Start("TestQuestApi");
  for (const char* button : {"buttons3", "buttons2"}) Tap(button);  // opens the stage, and reads it
  SeeWords("questStageMstId");
  Shot("battle");
  Tap("otherTesterButton");
  SeeScreen("TestQuestSocket");
  SeeWords("QuestBattleSystemScheduleInfoRes");
  Tap("buttons0");
  // The attack goes out some time after the tap, so the test waits for the request instead of
  // looking once.
  WaitUntil("the attack", [&] { return !server.requests.All("*/quest_battle/attack_player_multi").empty(); });
}

TEST_F(ToolsWalk, TheConsoleSwitchesReadsAndCommands) {
  Start("MainMenu");
  Prefabs::Instantiate("Prefab/Debug/DebugPanel");
  Tap("openButton");
  SeeWords("Lines in the log");
  Shot("console");
  // The first tap hides errors and stores 1; the second has to bring them back.
  Tap("optionList#2/switchToggle");  // errors
  EXPECT_EQ(Preferences::GetInt("IsHideError"), 1);
  Tap("optionList#2/switchToggle");
  EXPECT_TRUE(DebugConsoleOptions::ErrorEnabled());
  const int rows = static_cast<int>(DebugConsoleOptions::Current().Options().size());
  // 50 rows in all. The options are tapped by index, so one put in before #2 or #19 shifts those
  // as well.
  EXPECT_EQ(rows, 14 + 2 + 18 + 4 + 7 + 5);
  Tap("optionList#19/runButton");  // the scene's own tool, which hides the panel
  SeeNo("optionList");
  // The page comes later than its view, so both the view and its words are waited for.
  WaitUntil("the server's page", [] {
    const auto page = SceneObject::FindFirst<PageView>();
    return page && page->Words().find("Magic Crystals") != std::string::npos;
  });
  Shot("tool");
  Tap("closeButton");
  DebugConsoleOptions::Reload();
  Pass(1);
  SeeScreen("MainMenu");
  SeeThatPlayerCanGoOn();
  DebugConsoleOptions::DeleteUser();  // asks, and nobody says yes
  SeeScreen("MainMenu");
  DebugConsoleOptions::ResetUser(true);
  SeeScreen("Login");
  // Asks whether the key exists, not for its value: a stored 0 would fail as well, since a reset
  // has to remove it.
  EXPECT_FALSE(Preferences::Has("IsHideError"));
  WaitUntil("memory", [] { return IsShown("m_Text"); });
}

TEST_F(ToolsWalk, TheOtherTestScenesOpen) {
  Start("TestPopup");
  Tap("popupButton");
  SeeWords("Heyyyyy!!!!");
  Tap("okBtn");
  SceneManager::Load("EffectVisualTest", LoadMode::Replace);
  Tap("loopToggle");
  Tap("showButton");
  Pass(2.1);
  Shot("effects");
}

struct GuildTesterWalk : GuildBattleFixture {};

TEST_F(GuildTesterWalk, AGuildBattleIsReadAndFoughtByHand) {
  // This fixture is not a ToolsWalk, so it has to open the developer scenes itself, before it goes
  // to one.
  DeveloperScenes::Open();
  Start();
  GoTo(20);
  BaseController::Instance()->OnTransitionSceneStart("TestGvgApi");
  SeeScreen("TestGvgApi");
  // The first entry fixes the type as a pair of strings, and the plain braces after it are read as
  // the same pair.
  for (const auto& [button, words] : {std::pair{"buttons10", "GvgBattleGeneralValue"},
                                      {"buttons4", "SkillMstRecord"},
                                      {"buttons3", "GvgBattleGetArtListRes"},
                                      {"buttons0", "UserDataRecord"}}) {
    Tap(button);
    SeeWords(words);
  }
  Tap("otherTesterButton");
  SeeScreen("TestGvgBattleSocket");
  SeeWords("GvgBattleSystemScheduleInfoRes");
  Tap("buttons0");
  WaitUntil("the recovery", [&] { return !server.requests.All("*/gvg/recovery_player").empty(); });
}

TEST(SceneWindowLabel, ListsWhatMembersHoldNow) {
  struct Lamp : Component {
    int oil = 3;
    bool IsLit() const { return oil > 0; }
  };
  const auto lamp = SceneObject::Create("Lamp")->AddComponent<Lamp>();
  Zarozor::SceneWindowLabel label;
  // The label is given the member, not its value. `oil` drops from 3 to 0 after both lines are
  // added, and the text must show 0 and, as 0 > 0 is false, "false".
  label.Add(lamp, "oil", &Lamp::oil);
  label.Add(lamp, "IsLit", &Lamp::IsLit);
  lamp->oil = 0;
  EXPECT_EQ(label.GetLabel(),
            "<color=#00AFFFFF>oil:</color> <color=#CC6600FF>0</color>\n"
            "<color=#00AFFFFF>IsLit:</color> <color=#CC6600FF>false</color>");
  label.Clear();
  EXPECT_EQ(label.GetLabel(), "");
}

TEST(DebugConsole, PicturesKeepTheirProportionsWhenTheyShrink) {
  using Size = DebugConsoleOptions::Size;
  EXPECT_EQ(DebugConsoleOptions::Limited({1080, 1920}, 1280), (Size{720, 1280}));
  EXPECT_EQ(DebugConsoleOptions::Limited({1440, 2560}, 1334), (Size{750, 1334}));
  // A picture exactly at the limit keeps its size.
  EXPECT_EQ(DebugConsoleOptions::Limited({750, 1334}, 1334), (Size{750, 1334}));
}

}  // namespace Play
