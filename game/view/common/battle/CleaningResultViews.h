/*
 * Holds the figures of one enemy as plain data, and a result frame whose height depends on whether
 * a rank-up is shown.
 */
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/clean/CleanButtons.h"

namespace Varek::View::Common {

// What an enemy of the cleaning mode is worth.
class BattleEnemyInfo : public Component {
 public:
  float typeSize{};
  int colorTypeNum{}, getStamina{}, getExp{}, specialPoint{}, connectCount{};

  // Everything but colorTypeNum goes back to zero.
  void ResetPoint() { typeSize = getStamina = getExp = specialPoint = connectCount = 0; }
};

// The frame with the figures of a cleaning; its screen fills the texts.
class ResultDetail : public Component {
 public:
  WIRED(Image, frameLeft);
  WIRED(Image, frameRight);
  WIRED(Text, killResult);
  WIRED(Text, apBefore);
  WIRED(Text, apAfter);
  WIRED(Text, apAdd);
  WIRED(Text, expResult);
  WIRED(SceneObject, expBonusGroupObject);
  WIRED(Text, expBonusValueText);
  WIRED(SceneObject, rankup);
  WIRED(Text, rankBefore);
  WIRED(Text, rankAfter);
  WIRED(Clean::ResultEndButton, endButton);

  // The rank parts and the height have to change together: 420 with them, 360 without. Both halves
  // take widthBase as their width, whereas the object around them keeps its own width and follows
  // only in height.
  void SetHeight(bool rankupCheck) {
    for (SceneObject* part : {rankup.Get(), &rankBefore->GetObject(), &rankAfter->GetObject()})
      part->SetActive(rankupCheck);
    const Vector2 size{widthBase, rankupCheck ? 420.0f : 360.0f};
    frameLeft->GetObject().GetTransform().SetSize(size);
    frameRight->GetObject().GetTransform().SetSize(size);
    GetObject().GetTransform().SetSize({GetObject().GetTransform().Size().x, size.y});
  }

 private:
  AUTHORED(float, widthBase, 374);
};

}  // namespace Varek::View::Common
