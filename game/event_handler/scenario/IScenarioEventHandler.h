#pragma once
#include <functional>

namespace Varek::Net::Http::Scenario {
struct GetScenarioStoryMstRes;
}

namespace Varek::EventHandler::Scenario {

// What the players of stories and poems, and their buttons, tell the screen.
class IScenarioEventHandler {
 public:
  virtual void OnSkipButtonClicked() = 0;       // the page
  virtual void OnSkipSceneButtonClicked() = 0;  // the whole story
  virtual void OnNextScene(bool isAllSkip) = 0;
  virtual void OnMuseumBackScenarioButton() = 0;
  virtual void OnMuseumNextScenarioButton() = 0;
  virtual void OnMuseumSceneCloseButton() = 0;
  virtual void OnGetQuestStoryMstList(
      int storyIndex, int storyNo,
      std::function<void(const Net::Http::Scenario::GetScenarioStoryMstRes&)> onFinish) = 0;
};

}  // namespace Varek::EventHandler::Scenario

namespace Varek {
using EventHandler::Scenario::IScenarioEventHandler;
}  // namespace Varek
