#pragma once
#include "engine/core/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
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

}  // namespace Varek::View::Login
