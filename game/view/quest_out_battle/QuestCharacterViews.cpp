/*
 * Switches a map character between its picture and the coming-soon text, and shows the badge of an
 * area with its effects. Setting a character's picture also ends its coming-soon state, while the
 * badge builds its effect copies on the first Show.
 */
#include "game/view/quest_out_battle/QuestCharacterViews.h"

#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::QuestOutBattle {

void QuestCharacter::ShowWithComingSoonFlag(bool isComingSoon) {
  questCharacterImage->GetObject().SetActive(!isComingSoon);
  SetQuestComingSoonTextView(isComingSoon);
  // The button and its animation are optional, so the same component also serves characters that
  // cannot be pressed.
  if (const auto button = GetComponent<Button>()) button->SetEnabled(!isComingSoon);
  if (const auto animation = GetComponent<ButtonAnimationTrigger>()) animation->SetEnabled(!isComingSoon);
}

void QuestCharacter::SetQuestCharacterImageView(const SpritePtr& sprite) {
  // Without a sprite the earlier picture stays, but the character still counts as available.
  if (sprite) questCharacterImage->SetSprite(sprite);
  ShowWithComingSoonFlag(false);
}

void QuestCharacterBatchView::Show(const Ref<SceneObject>& batchEffectImageBG,
                                   const Ref<SceneObject>& batchEffectImage) {
  GetObject().SetActive(true);
  // Later calls just make the badge visible again, even with other effects; without this the
  // copies would pile up.
  if (std::exchange(existsEffectInstance, true)) return;
  const auto addCopy = [this](const Ref<SceneObject>& effect) {
    if (!effect) return;
    const auto copy = SceneObject::Instantiate(*effect, &batchEffectBlock->GetObject());
    copy->GetTransform().SetAnchoredPosition({});
    copy->SetActive(true);
  };
  addCopy(batchEffectImageBG);
  // Siblings are drawn in order, so the badge has to be attached between the two copies to lie
  // over one and under the other.
  questCharacterBatch->GetObject().SetParent(&batchEffectBlock->GetObject(), false);
  addCopy(batchEffectImage);
}

}  // namespace Varek::View::QuestOutBattle
