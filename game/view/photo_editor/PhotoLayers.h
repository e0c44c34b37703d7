#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/control/Button.h"
#include "game/view/common/PictureLoad.h"

// What a photo consists of beside its stamps. Tasks end with a picture that is missing, too.
namespace Varek::View::PhotoEditor {

class PhotoEventBackgroundView : public Component {
 public:
  Routine SetupBackground(int id);

 private:
  void Show(const SpritePtr& sprite, int id);

  static constexpr Vector2 bigSize{1300, 1300}, normalSize{1000, 1006};
  WIRED(Image, bgImage);
  int wantedId = 0;  // the one that was asked for last
};

class PhotoEventFrameView : public Component {
 public:
  // The first one is no frame. isFrame: this is the window through which the photo shows, not what lies over it.
  void SetFrameImage(const std::string& resourceName, int id, bool isFrame);

 private:
  WIRED_SELF(Image, image);
  PictureLoad load;
};

class PhotoEventScenarioPartsView : public Component {
 public:
  Routine SetupScenarioImageParts(std::string resourceName);

 private:
  WIRED_SELF(Image, image);
};

// The layers that the frame's window cuts, from the back to the front.
class PhotoWindow : public PhotoEventFrameView {
 public:
  WIRED(PhotoEventBackgroundView, photoBackGround);
  WIRED(Button, photoBackGroundButton);
  WIRED(PhotoEventScenarioPartsView, scenario7thParts);
  WIRED(SceneObject, stampRootTransform);
  WIRED(PhotoEventScenarioPartsView, scenario5thParts);

 protected:
  void OnCreate() override;

 private:
  WIRED_SELF(Mask, mask);
};

class PhotoArea : public Component {
 public:
  WIRED(PhotoWindow, photoFrame);
  WIRED(PhotoEventFrameView, photoFrameMask);
};

// Its animator shuts and opens it: "Play" is 1 for the free photo, 2 after a battle.
class PhotoShutter : public Component {
 public:
  WIRED_SELF(Animator, animator);

 private:
  WIRED(Image, upperBlade);
  WIRED(Image, lowerBlade);
  WIRED(Image, flash);
};

}  // namespace Varek::View::PhotoEditor
