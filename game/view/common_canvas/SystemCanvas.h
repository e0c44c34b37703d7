#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common_canvas/BaseCanvas.h"

namespace Varek::View::CommonCanvas {

// A picture over the whole screen that fades whenever its object is switched on, and then switches itself off again.
class FadeImageParts : public Component {
 protected:
  void OnEnable() override { StartTask(Fade()); }

 private:
  WIRED_SELF(Image, image);
  Routine Fade();
};

// In front of everything else.
class SystemCanvas : public BaseCanvas<SystemCanvas> {
 public:
  // From the last picture of a movie to the screen behind it.
  void ExecuteFadeEffect() { fadeImage->GetObject().SetActive(true); }

  // For developers: the skills that the enemies of a quest have used, a line each.
  void ShowEnemySkill();
  void SetEnemySkill(const std::string& enemySkillText);
  bool showEnemySkill = false;

 private:
  WIRED_TEMPLATE(FadeImageParts, fadeImage);
  WIRED(Text, enemySkillCheckerText);
};

}  // namespace Varek::View::CommonCanvas

namespace Varek {
using View::CommonCanvas::SystemCanvas;
}
