#include "game/view/common/battle/BattleSkillViews.h"

#include <numbers>

#include "engine/motion/Tween.h"
#include "engine/ui/Input.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/skill/SkillMstModel.h"

namespace Varek::View::Common {

namespace {
constexpr Vector2 SheetAway{0, -170};
constexpr float SheetMoveTime = 0.5f, AppearTime = 0.4f, DisappearTime = 0.2f, FlashTime = 0.25f;
}  // namespace

void BattleSkillDetailView::Init(int skillMstId) {
  isCreate = true;
  SkillDataInput(skillMstId);
  detailView->GetObject().GetTransform().SetAnchoredPosition(SheetAway);
  Tween::Move(detailView, {}, SheetMoveTime).SetEase(Ease::OutQuart);
  canvasGroup->SetAlpha(0);
  Tween::Fade(canvasGroup, 1, AppearTime).SetEase(Ease::Linear);
}

void BattleSkillDetailView::SkillDataInput(int skillMstId) {
  const auto skill = Model::Skill::SkillMstModelRepository::GetBySkillId(skillMstId);
  const std::string sp = std::to_string(skill->sp);
  detailView->skillNameText->SetText(skill->name);
  detailView->skillTargetAndTime->SetText(
      LocalizationManager::Localize(21645, "<color=white> 効果対象：</color>") + skill->typeLabel +
      LocalizationManager::Localize(21646, "<color=white> 消費SP：</color>") + sp + "\n");
  detailView->skillNeedSp->SetText(sp);
  detailView->skillDescription->SetText(LocalizationManager::ReplaceLinebreaker(skill->description));
}

void BattleSkillDetailView::OnUpdate() {
  if (!isCreate || Input::FirstFinger().isDown) return;
  isCreate = false;
  Tween::Kill(detailView);
  Tween::Kill(canvasGroup);
  Tween::Move(detailView, SheetAway, SheetMoveTime).SetEase(Ease::OutQuart);
  Tween::Fade(canvasGroup, 0, DisappearTime).SetEase(Ease::Linear).OnComplete([this] { GetObject().Destroy(); });
}

void SkillCardCoolTimeEffectView::ResetSkillCardCoolTimeEffect() {
  colorFilterImage->GetObject().SetActive(false);
  lightLineImage->GetObject().SetActive(false);
  colorFilterImage->SetColor(filterBlackColor);
  Cover(1);
}

void SkillCardCoolTimeEffectView::ExecuteSkillCardCoolTimeEffect(float coolTime, Callback<> onFinish) {
  if (GetObject().IsActive()) StartTask(SkillCardCoolTimeEffect(coolTime, std::move(onFinish)));
}

Routine SkillCardCoolTimeEffectView::SkillCardCoolTimeEffect(float coolTime, Callback<> onFinish) {
  ResetSkillCardCoolTimeEffect();
  colorFilterImage->GetObject().SetActive(true);
  lightLineImage->GetObject().SetActive(true);
  co_await Tween::Value(1.0f, 0.0f, std::max(0.0f, coolTime - FlashTime), [this](float share) { Cover(share); })
      .SetEase(Ease::Linear)
      .SetTarget(this);
  lightLineImage->GetObject().SetActive(false);
  colorFilterImage->SetColor(filterWhiteColor->WithAlpha(0));
  Cover(1);
  const auto flash = [this](float angle) { colorFilterImage->SetAlpha(std::sin(angle)); };
  co_await Tween::Value(0.0f, std::numbers::pi_v<float>, FlashTime, flash).SetEase(Ease::Linear).SetTarget(this);
  ResetSkillCardCoolTimeEffect();
  if (onFinish) onFinish();
}

void SkillCardCoolTimeEffectView::Cover(float share) {
  colorFilterImage->GetObject().GetTransform().SetAnchors({0, 0}, {1, share});
  lightLineImage->GetObject().GetTransform().SetAnchors({0, share}, {1, share});
}

}  // namespace Varek::View::Common
