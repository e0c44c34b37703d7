#pragma once
#include "common/config/LanguageType.h"
#include "engine/core/scene/Wired.h"
#include "engine/motion/Particles.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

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

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ImageGroup;
using View::Common::PullDownTextController;
}  // namespace Varek
