#include "game/controller/tutorial/TutorialControllerExtension.h"

#include "engine/core/Log.h"

namespace Varek::ControllerExtension::Tutorial {

Ref<SceneObject> TutorialControllerExtension::GetTutorialMaskParts() {
  PENDING("darkens the screen (TutorialMaskParts)");
  if (!tutorialMaskParts) tutorialMaskParts = SceneObject::Create("TutorialMaskParts", tutorialMaskPartsParent.Get());
  return tutorialMaskParts;
}

void TutorialControllerExtension::SetTutorialMaskPartsWithTargetObjs(const std::vector<Ref<SceneObject>>& targetObjs,
                                                                     bool isTransparent) {
  PENDING("lifts objects above the mask (TutorialMaskParts)");
}

void TutorialControllerExtension::SetTutorialConversation(const std::vector<TutorialConversationData>& lines,
                                                          Callback<> OnConversationFinished, float yPosion,
                                                          bool destoryConversationParts) {
  const auto logic = MakePtr<TutorialConversationLogic>();
  const auto finish = [=] {
    if (destoryConversationParts) logic->DestoryConversationParts();
    if (OnConversationFinished) OnConversationFinished();
  };
  logic->SetConversation(lines, *GetTutorialMaskParts(), finish, {}, yPosion);
}

void TutorialControllerExtension::DestoryTutorialMaskParts() {
  if (const auto mask = std::exchange(tutorialMaskParts, {})) mask->Destroy();
}

void TutorialControllerExtension::SwitchOnButtonGroupParts() {
  PENDING("asks a question on the mask (TutorialMaskParts)");
}

}  // namespace Varek::ControllerExtension::Tutorial
