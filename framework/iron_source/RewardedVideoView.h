#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/movie/MoviePlayer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "framework/Korvo.h"

namespace Korvo {

// An advertisement over the whole screen. Its button and the back key ask for its end.
class RewardedVideoView : public Component {
 public:
  bool IsCloseWanted() const { return isCloseWanted; }

  WIRED_SELF(Canvas, canvas);
  WIRED(Button, coverButton);  // behind the movie, which takes no touches
  WIRED(MoviePlayer, movie);
  WIRED(Text, failureText);  // hidden until the video can't be shown
  WIRED(Button, closeButton);

 private:
  void OnCreate() override {
    closeButton->onClick.Add([this] { isCloseWanted = true; });
  }
  void OnUpdate() override { isCloseWanted |= Input::IsBackKeyPressed(); }

  bool isCloseWanted = false;
};

}  // namespace Korvo
