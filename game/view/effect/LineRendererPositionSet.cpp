/*
 * Sets the line's two points anew in each late update, while a tween started once waits, fades the
 * colour and then destroys the object.
 */
#include "game/view/effect/LineRendererPositionSet.h"

#include "engine/motion/Tween.h"
#include "game/config/ViewDefine.h"

namespace Varek::View::Effect {

void LineRendererPositionSet::OnStart() {
  const MaterialPtr& material = lineType == LineType::Default         ? defaultMaterial
                                : lineType == LineType::ReplayFromLhs ? fromLhsMaterial
                                                                      : fromRhsMaterial;
  // Without a material for its type, the line keeps the one it has.
  if (material) lineRenderer->SetMaterial(material);
  const auto paint = [this](Color color) { lineRenderer->SetColors(color, color); };
  Tween::Value(Color::White(), Config::ViewDefine::alphaWhite, clearTime, paint)
      .SetTarget(Ref(this))
      .SetDelay(lineType == LineType::Default ? waitTime : waitTimeInReplay)
      .OnComplete([this] { GetObject().Destroy(); });
}

void LineRendererPositionSet::OnLateUpdate() {
  if (setStart) start = setStart->GetTransform().StagePosition();
  if (setEnd) end = setEnd->GetTransform().StagePosition();
  if (lineType == LineType::Default) nowIndex = SplitNum;
  lineRenderer->SetPosition(0, start);
  // In a replay the second point moves on by a tenth per frame, from 0.1 of the way at index 1 to
  // the full way at 10. Default has its index set to 10 above and so spans the whole way at once.
  lineRenderer->SetPosition(1, start + (end - start) * (static_cast<float>(nowIndex) / SplitNum));
  nowIndex = std::min(nowIndex + 1, SplitNum);
}

}  // namespace Varek::View::Effect
