/*
 * Slides a sheet with a skill's data into view, fades it in, and takes it away once the finger is
 * up. Init fills the texts, starts both tweens and sets isCreate, without which OnUpdate does
 * nothing. The object destroys itself at the end.
 */
#include "game/view/common/battle/BattleSkillViews.h"

#include "engine/motion/Tween.h"
#include "engine/ui/Input.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/skill/SkillMstModel.h"

namespace Varek::View::Common {

namespace {
constexpr Vector2 SheetAway{0, -170};
constexpr float SheetMoveTime = 0.5f, AppearTime = 0.4f, DisappearTime = 0.2f;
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
  // Cleared first so that the closing starts once, though updates may go on until the object is
  // destroyed.
  isCreate = false;
  // The finger may go up while the opening tweens still run; they end here so that they don't work
  // against the closing ones.
  Tween::Kill(detailView);
  Tween::Kill(canvasGroup);
  Tween::Move(detailView, SheetAway, SheetMoveTime).SetEase(Ease::OutQuart);
  // The fade takes 0.2 s and the slide 0.5 s, so the object is gone before the sheet has reached
  // its end.
  Tween::Fade(canvasGroup, 0, DisappearTime).SetEase(Ease::Linear).OnComplete([this] { GetObject().Destroy(); });
}

}  // namespace Varek::View::Common
