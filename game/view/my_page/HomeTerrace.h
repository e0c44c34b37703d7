#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "game/Varek.h"

namespace Varek::View::MyPage {

// The home screen's own background: a terrace over the lake. Backgrounds in bundles may lay other looks over it.
class HomeTerrace : public Component {
  WIRED_SELF(Animator, animator);
  WIRED(Image, skyImage);
  WIRED(Image, starsImage);
  WIRED(Image, sunImage);
  WIRED_LIST(Image, cloudImages, 2);
  WIRED(Image, mountainsImage);
  WIRED(Image, lakeImage);
  WIRED(Image, citadelImage);
  WIRED(Image, terraceImage);
  WIRED_LIST(Image, glowImages, 2);
  WIRED_LIST(Image, fireImages, 2);
  WIRED(Particles, embers);
};

}  // namespace Varek::View::MyPage
