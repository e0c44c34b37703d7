#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/global/language/LocalizedViews.h"

namespace Varek::View::Login {

// The title's picture: an evening in layers that drift, burn and sway, below the game's name.
class LoginTopPartsView : public Component {
 public:
  const Ref<Image>& StartButtonImage() const { return startButtonImage; }
  void SetActiveTapToStartText(bool active) { tapToStartText->GetObject().SetActive(active); }

 private:
  WIRED(Image, skyImage);
  WIRED(Image, starsImage);
  WIRED(Image, sunImage);
  WIRED_LIST(Image, cloudImages, 3);
  WIRED(Image, mountainsImage);
  WIRED(Image, lakeImage);
  WIRED(Image, citadelImage);
  WIRED(Image, fireImage);
  WIRED_LIST(Image, glowImages, 2);  // of the great fire and the gate
  WIRED(Particles, sparks);
  WIRED(Image, shoreImage);
  WIRED(Image, cliffImage);
  WIRED(Image, scarfImage);
  WIRED(Image, wandererImage);
  WIRED(Image, lanternImage);
  WIRED(Particles, embers);
  WIRED(LocalizedTextImage, topLogoImage);
  WIRED(Image, startButtonImage);
  WIRED(Text, tapToStartText);
  WIRED_SELF(Animator, animator);
};

}  // namespace Varek::View::Login
