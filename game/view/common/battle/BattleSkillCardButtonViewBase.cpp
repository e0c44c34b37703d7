/*
 * Fills a card, works out its cost and shows the influence of arts on it. BaseInit stores the
 * values that the buff methods later compare and calculate with, so it has to come first. Each
 * cost is worked out anew from needSp, so changes from successive arts replace each other and
 * don't pile up. A hold runs from ExecutePress to EndPress, with longPressTriggered as the state
 * they share.
 */
#include "game/view/common/battle/BattleSkillCardButtonViewBase.h"

#include "engine/motion/Tween.h"
#include "engine/ui/Input.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/view/common/battle/status/BattleStatusParts.h"

namespace Varek::View::Common::Battle {

namespace {
constexpr float LiftTime = 0.2f;
}  // namespace

void BattleSkillCardButtonViewBase::BaseInit(SpritePtr picture, int rarity, int mstId, int dataId, int attribute,
                                             int detailType, int primaryIcon, int secondaryIcon, int rangeIcon, int sp,
                                             int permillage) {
  cardAttributeType = attribute;
  cardDetailType = detailType;
  cardDataId = dataId;
  cardRareCheck = rarity;
  cardMstId = mstId;
  if (picture) cardImage->SetSprite(std::move(picture));
  SetTargetGraphic(cardImage);
  ShowSkillIcon(*primaryIconImage, primaryIcon);
  ShowSkillIcon(*secondaryIconImage, secondaryIcon);
  // Range icons count from 1, so 1 takes the first sprite. A card with 0 or less hides the image
  // without reaching IsInList.
  if (rangeIcon > 0 && IsInList(rangeIcon - 1, rangeIconSprites->size(), "the range")) {
    rangeIconImage->SetSprite(SpriteSource::Find(rangeIconSprites->at(rangeIcon - 1)));
  } else {
    rangeIconImage->GetObject().SetActive(false);
  }
  // Both values must be in place before the calculation, which reads them.
  needSp = sp;
  spChangePermillage = permillage;
  CalcAndApplyActualNeedSp(0);
}

void BattleSkillCardButtonViewBase::ShowSkillIcon(Image& image, int number) const {
  const auto& icons = skillCardSpritesData->skillIconSpriteSetList.Get();
  const auto icon = std::ranges::find(icons, number, &DataAsset::SkillIconSpriteSet::skillIconSpriteNum);
  // The test against end comes before any access through icon; an unknown number hides the image.
  const bool isShown = number > 0 && icon != icons.end() && !icon->skillIconSprite.empty();
  image.GetObject().SetActive(isShown);
  if (isShown) image.SetSprite(SpriteSource::Find(icon->skillIconSprite));
}

void BattleSkillCardButtonViewBase::Lift(float height) {
  GetObject().SetAsLastSibling();
  // The height is added to where the card stands now, and the trigger waits until the move is
  // over.
  Tween::MoveY(this, GetObject().GetTransform().AnchoredPosition().y + height, LiftTime).OnComplete([this] {
    availableAnimator->SetTrigger("Use");
  });
}

void BattleSkillCardButtonViewBase::SetActualSp(int value) {
  actualSp = value;
  spText->SetText(std::to_string(value));
}

void BattleSkillCardButtonViewBase::CalcAndApplyActualNeedSp(int changeValue) {
  // Without a change the cost is needSp as it stands, and the minimum isn't applied.
  if (changeValue == 0 && spChangePermillage == 0) return SetActualSp(needSp);
  // Reductions add up and are capped at 1000. With needSp 25, a change of 200 and the card's own
  // 100, 700 thousandths are kept, and 17.5 is rounded up to 18. A negative sum raises the cost.
  const auto kept = static_cast<float>(1000 - std::min(1000, changeValue + spChangePermillage));
  SetActualSp(std::max(minimumUseSp, static_cast<int>(std::ceil(kept * static_cast<float>(needSp) / 1000))));
}

void BattleSkillCardButtonViewBase::ShowPowerUp(bool isOn) {
  PowerUpView(isOn);
  buffAura->GetObject().SetActive(isOn);
}

void BattleSkillCardButtonViewBase::SkillBuffEffectAttributeView(int effectAttribute, bool onOff, bool) {
  if (Matches(effectAttribute, cardAttributeType)) ShowPowerUp(onOff);
}

void BattleSkillCardButtonViewBase::SkillBuffSpChange(int effectAttribute, int changeValue, bool onOff) {
  if (!Matches(effectAttribute, cardAttributeType)) return;
  // Switching off passes 0, which leaves the card's own permillage in force.
  CalcAndApplyActualNeedSp(onOff ? changeValue : 0);
  buffAura->GetObject().SetActive(onOff);
}

void BattleSkillCardButtonViewBase::SkillBuffEffectDetailTypeView(int effectDetailType, bool onOff) {
  if (Matches(effectDetailType, cardDetailType)) ShowPowerUp(onOff);
}

void BattleSkillCardButtonViewBase::ClearBuffView() {
  ShowPowerUp(false);
  CalcAndApplyActualNeedSp(0);
}

void BattleSkillCardButtonViewBase::ExecutePress(IBattleEventHandler& controller) {
  // The last test keeps further calls during the same hold from opening the detail again.
  if (!pressCheck || !IsInteractable() || usedFlag || longPressTriggered) return;
  longPressTriggered = true;
  cardSelected->GetObject().SetActive(true);
  controller.OnShowSkillDetail(cardDataId);
}

void BattleSkillCardButtonViewBase::EndPress() {
  // Does nothing while the finger is down, so it can be called repeatedly during a hold.
  if (!longPressTriggered || Input::FirstFinger().isDown) return;
  longPressTriggered = false;
  cardSelected->GetObject().SetActive(false);
}

}  // namespace Varek::View::Common::Battle
