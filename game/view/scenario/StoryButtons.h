/*
 * Declares the buttons around a story. The plain ones are nothing but a ClickButton tied by its
 * template argument to the IScenarioEventHandler method that answers the click. The button that
 * skips a scene adds a delayed entrance, and MuseumButtonPartsView prepares and fades a whole row
 * through the canvas group its buttons share.
 */
#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/event_handler/scenario/IScenarioEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Scenario {

class StorySkipButtonView : public ClickButton<&IScenarioEventHandler::OnSkipButtonClicked> {};
class MuseumBackScenarioButtonView : public ClickButton<&IScenarioEventHandler::OnMuseumBackScenarioButton> {};
class MuseumNextScenarioButtonView : public ClickButton<&IScenarioEventHandler::OnMuseumNextScenarioButton> {};
class MuseumSceneCloseButtonView : public ClickButton<&IScenarioEventHandler::OnMuseumSceneCloseButton> {};

// It lets the story begin before it appears.
class StorySkipSceneButtonView : public ClickButton<&IScenarioEventHandler::OnSkipSceneButtonClicked> {
 public:
  // Can be called at any point of the entrance: it ends the wait or the fade and leaves the button
  // visible and usable.
  void ShowAtOnce();

 private:
  void OnEnable() override;
  Routine Appear();

  WIRED_SELF(CanvasGroup, group);
  // The entrance under way, kept so that ShowAtOnce can stop it.
  TaskHandle appearing;
};

class MuseumButtonRow : public Component {
 public:
  WIRED_SELF(CanvasGroup, museumButtonCanvasGroup);
  WIRED(MuseumBackScenarioButtonView, museumBackScenarioButton);
  WIRED(MuseumSceneCloseButtonView, museumSceneCloseButton);
  WIRED(MuseumNextScenarioButtonView, museumNextScenarioButton);
};

// Around a story in the museum: its title, and at the end of each page the ways on.
class MuseumButtonPartsView : public Component {
 public:
  // Comes before SetFadeIn, as it hides the row again and decides whether back and next are there.
  // The close button is not switched here.
  void SetUI(bool isMuseumBackScenarioButton, bool isMuseumNextScenarioButton, const std::string& questStageName);
  void SetFadeIn();

 private:
  WIRED(Text, museumQuestStageTitleText);
  WIRED(MuseumButtonRow, buttons);
};

}  // namespace Varek::View::Scenario

namespace Varek {
using View::Scenario::MuseumButtonPartsView;
using View::Scenario::StorySkipButtonView;
using View::Scenario::StorySkipSceneButtonView;
}  // namespace Varek
