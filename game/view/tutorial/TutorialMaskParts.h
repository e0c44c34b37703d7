#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Tutorial {

// Lies over page, header and footer and takes their touches. The objects that it holds stand above it.
class TutorialMaskParts : public Component {
 public:
  static constexpr const char* PrefabPath = "Prefab/Varek/Tutorial/TutorialMaskParts";

  void SetTransparent(bool isTransparent);
  // Holds these, and gives back all others. They all stay where they are to be seen.
  void SetTargetObjsParts(const std::vector<Ref<SceneObject>>& targetObjs);
  Ref<SceneObject> TargetObjesParts() const { return &targetObjsParts->GetObject(); }
  // Either answer dismisses the mask.
  void SwitchOnButtonGroupParts(const std::string& questionText, const std::string& okButtonText,
                                const std::string& cancelButtonText);
  void OnOkButtonClicked() { Dismiss(); }
  void OnCancelButtonClicked() { Dismiss(); }
  void Dismiss();  // gives back what it holds, and goes

 protected:
  void OnCreate() override;

 private:
  struct Question : Component {
    WIRED(Text, questionText);
    WIRED(Button, cancelButton);
    WIRED(Button, okButton);
  };
  struct Origin {
    Ref<SceneObject> object, parent;
    int siblingIndex;
  };

  WIRED_SELF(Image, maskImage);
  WIRED(CanvasGroup, targetObjsParts);
  WIRED(Question, buttonGroupParts);
  std::vector<Origin> originalParents;
};

}  // namespace Varek::View::Tutorial
