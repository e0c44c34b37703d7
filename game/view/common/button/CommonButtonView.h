#pragma once
#include "engine/core/scene/AuthoredRecord.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// How a button looks in one of its two states: a sprite and colours by their names in scene data.
struct ButtonParam {
  std::string buttonImage, textColor = "#ffffff", textShadowColor = "#808080";

  RECORD(ButtonParam, buttonImage, textColor, textShadowColor)
};
struct OnOffButtonParam {
  ButtonParam onButtonParam, offButtonParam;

  RECORD(OnOffButtonParam, onButtonParam, offButtonParam)
};

// The looks of a button that can't be used now. It stands on the button's object and works on what it finds there: the
// picture, the label, a "buttonTextImage" in its place, the press animation.
//
//   WIRED(ItemUseButton, useButton);             the button itself comes first
//   WIRED_AS(CommonButtonView, useButtonView, "useButton");
class CommonButtonView : public Component {
 public:
  void SetState(bool enable, bool isOnlyColor);
  void SetEnable() { SetState(true, false); }
  void SetDisable() { SetState(false, false); }
  void SetDisableOnlyColor() { SetState(false, true); }  // grey, but it can still be touched
  void SetEnableColorOnlyTextVerDarkBrown();
  // Changes between the two designs that scene data may give it: {"onOffButtonParam": {"onButtonParam": …}}.
  void SetStateButtonParam(bool enable, bool isOnlyColor);
  void SetButtonText(const std::string& text);

 private:
  void SetAnimated(bool enable);
  void SetTextColors(const Color& color);
  Ref<Text> Label() const;

  WIRED_SELF(Button, button);
  AUTHORED(OnOffButtonParam, onOffButtonParam);
};

// The button that opens a list's sorting. It shows whether the list is sorted or filtered now.
class BaseSortingButtonView : public Component {
 public:
  void SetState(bool sorted);
  void EnableSort(bool enable);

 protected:
  void OnStart() override { SetState(state); }

 private:
  WIRED(Button, viewButton);
  WIRED(SceneObject, sortedView);
  WIRED(SceneObject, unsortedView);
  bool state = false;
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::CommonButtonView;
}  // namespace Varek
