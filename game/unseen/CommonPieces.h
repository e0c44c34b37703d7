// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "common/config/LanguageType.h"
#include "common/core/SceneSingleton.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/TextEffects.h"
#include "engine/ui/control/ListView.h"
#include "engine/ui/layout/LayoutGroup.h"
#include "game/Varek.h"

// Pieces for any layout.
namespace Varek::View::Common {

// --- In step with another object, every frame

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

// --- Lists and grids

// Stands beside a list that snaps. It lets the list run free under a finger, and snaps it at once when the finger
// leaves it nearly still.
class MyBar : public Component, public IBeginDrag, public IEndDrag, public IPointerUp {
 public:
  void OnBeginDrag(const Pointer&) override {
    list->SetSnapping(false);
    list->SetInertia(true);
  }
  void OnEndDrag(const Pointer&) override { list->SetSnapping(true); }
  void OnPointerUp(const Pointer&) override {
    if (list->Velocity().Length() <= StillSpeed) list->Snap();
  }

 private:
  static constexpr float StillSpeed = 1;

  WIRED_SELF(ListView, list);
};

// Spreads the cells of a grid over its whole width or height, once, when it appears.
class GridLayoutSpacingExpansion : public Component {
 protected:
  void OnStart() override {
    const Padding& padding = grid->GetPadding();
    const Vector2 size = GetObject().GetTransform().Size(), cell = grid->CellSize();
    Vector2 spacing = grid->Spacing();
    if (horizontalFit) spacing.x = Spread(size.x - padding.left - padding.right, cell.x, spacing.x);
    if (verticalFit) spacing.y = Spread(size.y - padding.top - padding.bottom, cell.y, spacing.y);
    grid->SetSpacing(spacing);
  }

 private:
  static float Spread(float room, float cell, float spacing) {
    const int step = static_cast<int>(cell + spacing), count = step > 0 ? static_cast<int>(room + spacing) / step : 0;
    return count > 1 ? (room - cell * static_cast<float>(count)) / static_cast<float>(count - 1) : spacing;
  }

  WIRED_SELF(GridLayout, grid);
  AUTHORED(bool, horizontalFit, false);
  AUTHORED(bool, verticalFit, false);
};

// --- Words and pictures

// Words that fade with a picture. With an activeLanguage they show in that language only.
class ImageGroup : public Component {
 public:
  WIRED(Image, targetImage);
  WIRED(Text, MyText);
  AUTHORED(LanguageType, activeLanguage, LanguageType::Unknown);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Color originColor;
  bool isActive = true;
};

// Falling letters, in the player's language where there are some.
class PullDownTextController : public Component {
 public:
  Ref<Particles> curTextParticle;

 protected:
  void OnCreate() override;

 private:
  WIRED(Particles, pullDown);
  WIRED(Particles, pullDown_de);
  WIRED(Particles, pullDown_es);
  WIRED(Particles, pullDown_fr);
};

// Numbers in digits that are pictures.
class AbstractUITextView : public Component {
 protected:
  using Images = std::vector<Ref<Image>>;
  // Right-aligned, with leading zeros. The digits' pictures are those of the sample, from 0 to 9.
  static void setUITexTData(const Images& dataToNotify, const Images& sampleImage, int value, int maxValue);
};

class UITextView : public AbstractUITextView {
 public:
  void Notify(int value, int maxValue) { setUITexTData(imageNumber, FontContainer, value, maxValue); }

 protected:
  void OnCreate() override;

 private:
  WIRED_LIST(Image, imageNumber, 3);
  WIRED_LIST(Image, FontContainer, 10);  // never seen
};

// The quiet look of a tab that is not chosen, whatever an animation has left of it.
class TabMenuOffButtonView : public Component {
 protected:
  void OnEnable() override;

 private:
  WIRED(Image, imageTab);
  WIRED(Shadow, textShadow);
};

// Makes the frame of a popup about an art or a skill as high as its description needs.
class DetailPopupFrameSize : public Component {
 public:
  enum class HeightSize { Line1 = 260, Line2 = 295, Line3 = 330, Line4 = 365, Line5 = 400 };
  enum class ButtonPos { Line1 = 142, Line2 = 135, Line3 = 100, Line4 = 65, Line5 = 30 };

  static int oneLineTextLength();
  // The count is in UTF-16 units. The type "Art" has a row of buttons.
  void SetHeight(int textCount, std::string_view type);

  WIRED(SceneObject, frameLeft);
  WIRED(SceneObject, frameRight);
  WIRED(SceneObject, ButtonList);

 private:
  AUTHORED(float, buttonHeight, 120);
  AUTHORED(float, widthBase, 374);
};

// A dark filter that shrinks while a card cools down, and a flash when it is ready.
class SkillCardCoolTimeEffectView : public Component {
 public:
  void InitializeSkillCardCoolTimeEffect() { ResetSkillCardCoolTimeEffect(); }
  void ResetSkillCardCoolTimeEffect();
  void ExecuteSkillCardCoolTimeEffect(float coolTime, Callback<> onFinish = {});

 private:
  WIRED(Image, colorFilterImage);
  WIRED(Image, lightLineImage);
  AUTHORED(Color, filterBlackColor, 0, 0, 0, 0.5f);
  AUTHORED(Color, filterWhiteColor, 1, 1, 1, 1);

  void OnStart() override { InitializeSkillCardCoolTimeEffect(); }
  Routine SkillCardCoolTimeEffect(float coolTime, Callback<> onFinish);
  void Cover(float share);
};

class ArtPopupButtonList : public Component {
 public:
  WIRED(SceneObject, artButtonGroup);
};

// Marks what is there for developers only; players never see it.
class DevelopmentObject : public Component {
 protected:
  void OnCreate() override { GetObject().SetActive(false); }
};

}  // namespace Varek::View::Common

namespace Varek::View::CommonCanvas {

enum class SceneCanvasType { Back, Main, Popup };

// For screens that change their views as a whole: one view on each of three layers.
class SceneCanvasRoot : public LuskoCommon::SceneSingleton<SceneCanvasRoot> {
 public:
  Ref<Canvas> GetCanvas(SceneCanvasType type) const;
  // Takes the place of the layer's last view.
  void AddView(SceneObject& childObject, SceneCanvasType type);
  void RemoveView(SceneCanvasType type);

 private:
  WIRED(Canvas, backCanvas);
  WIRED(Canvas, mainCanvas);
  WIRED(Canvas, popupCanvas);
};

}  // namespace Varek::View::CommonCanvas
