/*
 * Looks after the one mask that darkens a screen, and starts the guides' talk on it. The methods
 * that show something get the mask from GetTutorialMaskParts, which makes it on demand under
 * tutorialMaskPartsParent. DestoryTutorialMaskParts lets go of it, and the next use makes another.
 */
#include "game/controller/tutorial/TutorialControllerExtension.h"

#include "engine/core/scene/SceneManager.h"
#include "game/view/tutorial/TutorialMaskParts.h"

namespace Varek::ControllerExtension::Tutorial {

using View::Tutorial::TutorialMaskParts;

Ref<SceneObject> TutorialControllerExtension::GetTutorialMaskParts() {
  // A mask that is already going counts as none, since whatever was set on it would vanish with
  // it.
  if (tutorialMaskParts && !tutorialMaskParts->IsDying()) return tutorialMaskParts;
  tutorialMaskParts = Prefabs::Instantiate(TutorialMaskParts::PrefabPath, tutorialMaskPartsParent.Get());
  tutorialMaskParts->SetAsFirstSibling();
  return tutorialMaskParts;
}

void TutorialControllerExtension::SetTutorialMaskPartsWithTargetObjs(const std::vector<Ref<SceneObject>>& targetObjs,
                                                                     bool isTransparent) {
  const auto mask = GetTutorialMaskParts()->GetComponent<TutorialMaskParts>();
  // An empty list keeps the earlier targets and changes only the transparency.
  if (!targetObjs.empty()) mask->SetTargetObjsParts(targetObjs);
  mask->SetTransparent(isTransparent);
}

void TutorialControllerExtension::SetTutorialConversation(const std::vector<TutorialConversationData>& lines,
                                                          Callback<> OnConversationFinished, float yPosion,
                                                          bool destoryConversationParts) {
  const auto logic = MakePtr<TutorialConversationLogic>();
  Callback<> finish;  // none when the last line stays
  if (destoryConversationParts || OnConversationFinished)
    finish = [=] {
      // The old talk goes first, so OnConversationFinished can begin another one without it.
      if (destoryConversationParts) logic->DestoryConversationParts();
      if (OnConversationFinished) OnConversationFinished();
    };
  logic->SetConversation(lines, *GetTutorialMaskParts(), finish, {}, yPosion);
}

void TutorialControllerExtension::DestoryTutorialMaskParts() {
  // The member is emptied before Dismiss, so a request made meanwhile gets a new mask, and a
  // second call here does nothing.
  if (const auto mask = std::exchange(tutorialMaskParts, {})) mask->GetComponent<TutorialMaskParts>()->Dismiss();
}

void TutorialControllerExtension::SwitchOnButtonGroupParts() {
  GetTutorialMaskParts()->GetComponent<TutorialMaskParts>()->SwitchOnButtonGroupParts("", "OK", "Cancal");
}

}  // namespace Varek::ControllerExtension::Tutorial
