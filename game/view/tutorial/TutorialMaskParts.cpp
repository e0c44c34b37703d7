/*
 * Lifts chosen objects out of their parents into the mask's holder and later puts them back where
 * they were. originalParents is the stack that remembers each one's parent and place. Every change
 * of targets goes through SetTargetObjsParts, which empties that stack before it takes new
 * objects. Dismiss uses it with an empty list, so that nothing is left in the holder when the mask
 * is destroyed.
 */
#include "game/view/tutorial/TutorialMaskParts.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/ui/Canvas.h"

namespace Varek::View::Tutorial {

PREFAB(TutorialMaskParts::PrefabPath, TutorialMaskParts);

// What stretches with its parent keeps its size too.
static void Move(SceneObject& object, SceneObject& parent) {
  auto& transform = object.GetTransform();
  // Must be read before the parent changes, since a stretched object takes its size from its
  // parent.
  const Vector2 size = transform.Size();
  object.SetParent(&parent);
  transform.SetSize(size);
}

void TutorialMaskParts::OnCreate() {
  constexpr int aboveTheFooter = 100;
  GetComponent<Canvas>()->SetOrder(aboveTheFooter);
  buttonGroupParts->okButton->onClick.Add({this, &TutorialMaskParts::OnOkButtonClicked});
  buttonGroupParts->cancelButton->onClick.Add({this, &TutorialMaskParts::OnCancelButtonClicked});
}

void TutorialMaskParts::SetTransparent(bool isTransparent) {
  constexpr float darkness = 0.8f;
  maskImage->SetAlpha(isTransparent ? 0 : darkness);
}

void TutorialMaskParts::SetTargetObjsParts(const std::vector<Ref<SceneObject>>& targetObjs) {
  // The last one goes back first, so that each finds its siblings as it has left them.
  for (; !originalParents.empty(); originalParents.pop_back()) {
    const auto& [object, parent, siblingIndex] = originalParents.back();
    // An object or parent that has gone meanwhile is passed over, and the loop still drops its
    // entry.
    if (!object || !parent) continue;
    Move(*object, *parent);
    object->SetSiblingIndex(siblingIndex);
  }
  for (const auto& object : targetObjs) {
    if (!object) continue;
    // The index is read after earlier targets have left. Of the siblings A, B, C, holding A and
    // then B notes 0 for both; going back, B takes 0, then A takes 0, and the order is A, B, C
    // again.
    originalParents.push_back({object, object->Parent(), object->SiblingIndex()});
    Move(*object, *TargetObjesParts());
    object->SetActive(true);
  }
}

void TutorialMaskParts::SwitchOnButtonGroupParts(const std::string& questionText, const std::string& okButtonText,
                                                 const std::string& cancelButtonText) {
  buttonGroupParts->GetObject().SetActive(true);
  buttonGroupParts->questionText->SetText(questionText);
  buttonGroupParts->okButton->GetComponentInChildren<Text>(true)->SetText(okButtonText);
  buttonGroupParts->cancelButton->GetComponentInChildren<Text>(true)->SetText(cancelButtonText);
}

void TutorialMaskParts::Dismiss() {
  SetTargetObjsParts({});
  GetObject().Destroy();
}

}  // namespace Varek::View::Tutorial
