#pragma once
#include "engine/motion/Tween.h"
#include "engine/ui/Image.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::Common {

// An arrow at the side of the screen. The screen slides the view that it belongs to.
class GvgBattleSlideArrowButtonView : public BaseButton<EventHandler::GvgBattle::IGvgBattleUiEventHandler> {
 public:
  Ref<SceneObject> touchScreenButtonObject;

 private:
  AUTHORED(bool, isRight, false);
  void Execute(EventHandler::GvgBattle::IGvgBattleUiEventHandler& controller) override {
    controller.OnDisplaySlide(isRight, touchScreenButtonObject);
  }
};

// A guild battle's stage is wider than the screen: with two arrows the player looks at the back row of one side or of
// the other. The panels over the figures slide along, and the screen is told each time.
class TouchScreenButtonView : public Component {
 public:
  void SlideButtonClicked(Direction dir);  // not while it slides
  void SlideToCenterPos();
  void PositionReset();  // at once
  void ArrowButtonVisibleChange(bool val);
  Direction ScreenDirection() const { return direction; }
  Ref<Image> TouchScreenButtonImage() const { return touchScreenButtonImage; }

 private:
  void OnCreate() override;

  void TurnTo(Direction value);
  Tween Slide();
  void ShowArrows() const;
  Ref<SceneObject> StageCameraRoot();

  WIRED_SELF(Image, touchScreenButtonImage);
  WIRED(Image, backLineIcon);
  WIRED(GvgBattleSlideArrowButtonView, leftButton);
  WIRED(GvgBattleSlideArrowButtonView, rightButton);
  WIRED_FOUND(SceneObject, statusUiView, "statusUiRoot");
  Ref<SceneObject> stageCameraRoot;
  Direction direction = Direction::Center;
  Tween sliding;
  bool ArrowButtonVisible = true;
};

}  // namespace Varek::View::Common
