// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "game/Varek.h"

namespace Varek::View::Gacha {

// Tells the animator of a book what kind of book this template is.
class GachaAnimationBookController : public Component {
 public:
  static constexpr const char *IsReleaseAnimatorVariableName = "IsRelease", *IsRareAnimatorVariableName = "IsRare";

 private:
  void OnStart() override {
    const auto animator = GetComponent<Animator>();
    animator->SetBool(IsReleaseAnimatorVariableName, isRelease);
    animator->SetBool(IsRareAnimatorVariableName, isRare);
  }

  AUTHORED(bool, isRelease, false);  // it brings a job
  AUTHORED(bool, isRare, false);
};

class GachaAnimationOneBookController : public GachaAnimationBookController {};
class GachaAnimationTenBooksController : public GachaAnimationBookController {};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaAnimationOneBookController;
using View::Gacha::GachaAnimationTenBooksController;
}  // namespace Varek
