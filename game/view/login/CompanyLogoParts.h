#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Login {

// The company's logo. Its animator leads on: to "SelectCountry" or to "CompanyLogoEnd", as soon as "IsDecided" is set
// and by what "IsInitialized" says then.
class CompanyLogoParts : public Component {
 public:
  WIRED_SELF(Animator, animator);

 private:
  WIRED(Image, companyLogoImage);
};

// What the law of some countries wants players to read before each start.
class GameRatingParts : public Component {
  WIRED(Text, noticeText);
};

}  // namespace Varek::View::Login
