#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

// Keep an object in step with another one, every frame.
namespace Varek::View::Common {

class CopyCanvasGroupAlpha : public Component {
 public:
  Ref<CanvasGroup> copySource;

 protected:
  void OnUpdate() override {
    if (copySource) GetObject().NeedComponent<CanvasGroup>()->SetAlpha(copySource->Alpha());
  }
};

class CopyRectPosition : public Component {
 public:
  Ref<SceneObject> copySource;

 protected:
  void OnUpdate() override {
    if (copySource) GetObject().GetTransform().SetWorldPosition(copySource->GetTransform().WorldPosition());
  }
};

class CopySizeDelta : public Component {
 public:
  Ref<SceneObject> copySource;

 protected:
  void OnUpdate() override {
    if (copySource) GetObject().GetTransform().SetSize(copySource->GetTransform().Size());
  }
};

// A text whose words also stand in all texts below it, such as a shadow of its own drawing.
class CopyChildrenText : public Text {
 public:
  void Setup() {
    targets = GetObject().GetComponentsInChildren<Text>(true);
    std::erase(targets, this);
  }
  void SetText(std::string_view value) override {
    for (const auto& target : targets) target->SetText(value);
    Text::SetText(value);
  }

 private:
  std::vector<Ref<Text>> targets;
};

}  // namespace Varek::View::Common
