/*
 * Keeps a label over a place of the stage. Init stores the place, the function that converts it
 * and an offset, then fills the text and the icon. Follow repeats the conversion with each update,
 * while the offset is drawn just once, so the label doesn't jitter.
 */
#include "game/view/common/battle/status/ActionValueFallowTarget.h"

#include "engine/core/Random.h"
#include "engine/ui/looks/SpriteSource.h"

namespace Varek::View::Common {

namespace {
constexpr float Scatter = 40, Below = 100;
}

void ActionValueFallowTarget::Init(bool isOwns, Vector3 place, ToScreen getTargetPositionAtFrontCamera,
                                   const std::string& textValue, Validness attackTypeValidness,
                                   AttackMeansType attackMeansType, QuestType questType, int fontSize) {
  target = place;
  toScreen = std::move(getTargetPositionAtFrontCamera);
  offsetPos = {};
  // x falls between -40 and 40, y between -140 and -60.
  if (!isOwns && questType != QuestType::Pelq)
    offsetPos = {Random::Range(-Scatter, Scatter), Random::Range(-Scatter, Scatter) - Below};
  if (actionValueText) {
    actionValueText->SetText(textValue);
    if (fontSize != 0) actionValueText->SetFontSize(static_cast<float>(fontSize));
  }
  const bool isRated = attackMeansType != AttackMeansType::None && attackTypeValidness != Validness::Normal;
  if (isRated && attackTypeImage && attackTypeSprite->size() >= 2) {
    // The comparison serves as the index: Magic gives 1, any other type 0. Hence the test for two
    // sprites above.
    attackTypeImage->SetSprite(SpriteSource::Find(attackTypeSprite->at(attackMeansType == AttackMeansType::Magic)));
    attackTypeImage->GetObject().SetActive(true);
  }
  Follow();
}

void ActionValueFallowTarget::Follow() {
  if (!toScreen) return;
  auto& transform = ActionValueRectTransform();
  // The position is set anew before the offset is added; otherwise the offset would add up from
  // frame to frame.
  transform.SetWorldPosition(toScreen(target));
  transform.SetAnchoredPosition(transform.AnchoredPosition() + offsetPos);
}

void BattleBuffView::Show(const std::string& sprite) { BuffImage()->SetSprite(SpriteSource::Find(sprite)); }

}  // namespace Varek::View::Common
