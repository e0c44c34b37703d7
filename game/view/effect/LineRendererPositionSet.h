#pragma once
#include "engine/motion/AuthoredValues.h"
#include "engine/stage/SpriteRenderer.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Holds the line on its object between two others, fades it and destroys it. In a replay it grows towards its end.
//
//   const auto line = SceneObject::Instantiate(*lineToTarget)->NeedComponent<LineRendererPositionSet>();
//   line->setStart = attackerCentre;
//   line->setEnd = targetCentre;
class LineRendererPositionSet : public Component {
 public:
  enum class LineType { Default, ReplayFromLhs, ReplayFromRhs };
  static constexpr int SplitNum = 10;

  Ref<SceneObject> setStart, setEnd;
  LineType lineType{};

 private:
  void OnStart() override;
  void OnLateUpdate() override;

  WIRED_SELF(LineRenderer, lineRenderer);
  AUTHORED(MaterialPtr, defaultMaterial);
  AUTHORED(MaterialPtr, fromLhsMaterial);
  AUTHORED(MaterialPtr, fromRhsMaterial);
  AUTHORED(float, clearTime, 0.1f);
  AUTHORED(float, waitTime, 0.1f);
  AUTHORED(float, waitTimeInReplay, 0.7f);
  int nowIndex = 1;
  Vector3 start, end;  // where the two were last
};

}  // namespace Varek::View::Effect
