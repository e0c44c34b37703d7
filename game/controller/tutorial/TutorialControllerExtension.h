#pragma once
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/tutorial/TutorialConversationLogic.h"

namespace Varek::ControllerExtension::Tutorial {

// Darkens a screen but for a few of its objects, and lets the guides talk about them. A screen adds it to its object.
class TutorialControllerExtension : public Component {
 public:
  Ref<SceneObject> tutorialMaskPartsParent;  // the screen sets it before the first use

  Ref<SceneObject> GetTutorialMaskParts();  // made when there is none
  // These objects stand above the mask, and those that did before go back to their places.
  void SetTutorialMaskPartsWithTargetObjs(const std::vector<Ref<SceneObject>>& targetObjs, bool isTransparent = false);
  // Without a line, and at a line that stops, OnConversationFinished doesn't run.
  void SetTutorialConversation(const std::vector<TutorialConversationData>& tutorialConversationDataList,
                               Callback<> OnConversationFinished, float yPosion = 0,
                               bool destoryConversationParts = false);
  void DestoryTutorialMaskParts();
  void SwitchOnButtonGroupParts();

 private:
  Ref<SceneObject> tutorialMaskParts;
};

}  // namespace Varek::ControllerExtension::Tutorial

namespace Varek {
using ControllerExtension::Tutorial::TutorialControllerExtension;
}  // namespace Varek
