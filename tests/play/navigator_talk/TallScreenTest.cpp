#include "engine/core/SceneManager.h"
#include "engine/render/RenderDevice.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/novel/NovelInitialData.h"
#include "game/global/LocalizationManager.h"
#include "tests/play/PlayFixture.h"

namespace Play {

struct TalksOnATallScreen : PlayFixture {};

TEST_F(TalksOnATallScreen, AllTheirButtonsAreInReach) {
  frameLength = 0.1;
  SceneManager::SceneLoaded().Add([](const std::string& scene) {
    if (scene == "Login") RenderDevice::Open({.kind = RenderDevice::Current().GetKind(), .width = 750, .height = 1624});
  });
  Start("MainMenu");
  LocalizationManager::SetLanguage(LanguageType::TH);
  const auto navigator = NavigatorTalkControllerExtension::Of(*BaseController::Instance());
  navigator->Initialize(NavigatorTalkType::MainQuestClear, 9);
  See("answer2BalloonView");
  Tap("answer2BalloonView");
  Tap("navigatorTalkSkipButton");
  SeeNo("navigatorNextTalkButton");

  BaseController::Instance()->OnTransitionSceneStart("Novel", NovelInitialData{.storyIndex = 1});
  SeeWords("The letter is");
  for (const char* button : {"logButton", "logCloseButton", "configButton", "configCloseButton"}) Tap(button);

  BaseController::Instance()->OnTransitionSceneStart(SceneType::CharaTalkEventSelect);
  for (const char* button : {"closeButton", "levelButtons0", "enoughTicket"}) Tap(button);
  SeeWords("You queued?");
  Tap("logButtonObj");
  Tap("logCloseButton");
}

}  // namespace Play
