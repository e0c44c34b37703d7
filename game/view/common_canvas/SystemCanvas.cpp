/*
 * Runs the fade of the picture over the screen and keeps the developers' list of enemy skills.
 */
#include "game/view/common_canvas/SystemCanvas.h"

#include <algorithm>

#include "engine/motion/Tween.h"

namespace Varek::View::CommonCanvas {

Routine FadeImageParts::Fade() {
  constexpr float secondsFromOpaque = 2;
  Color color = image->Color();
  // Takes time in proportion to the alpha: from 0.5 it lasts one second.
  co_await Tween::Fade(image, 0, secondsFromOpaque * color.a).SetEase(Ease::Linear);
  GetObject().SetActive(false);
  // Made opaque again for the next run.
  color.a = 1;
  image->SetColor(color);
}

void SystemCanvas::ShowEnemySkill() {
  showEnemySkill = true;
  enemySkillCheckerText->GetObject().SetActive(true);
}

void SystemCanvas::SetEnemySkill(const std::string& enemySkillText) {
  constexpr int mostLines = 25;
  const std::string& lines = enemySkillCheckerText->GetText();
  // With 25 lines in the list, the next skill starts it anew.
  const bool isFull = std::ranges::count(lines, '\n') >= mostLines;
  enemySkillCheckerText->SetText((isFull ? "" : lines) + enemySkillText + "\n");
}

}  // namespace Varek::View::CommonCanvas
