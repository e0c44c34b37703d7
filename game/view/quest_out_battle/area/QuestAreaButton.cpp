/*
 * Draws one area's button on the map with an open face, a closed face or a coming-soon face, and
 * adds the marks that fit its status. SetQuestAreaButtonView fills it from the model and remembers
 * the status and the shared panel effect. The OnSet methods later turn a closed face into an open
 * one and end the effect, relying on those remembered values, so the view has to be set first.
 */
#include "game/view/quest_out_battle/area/QuestAreaButton.h"

namespace Varek::View::QuestOutBattle {

void QuestSelectAreaButton::SetData(int areaMstId, int orderNo, QuestAreaStatus status) {
  questAreaMstId = areaMstId;
  characterOrderNo = orderNo;
  areaStatus = status;
}

void QuestAreaButton::SetQuestAreaButtonView(const QuestAreaModel& area, const QuestAreaEffects& effects) {
  GetObject().SetActive(true);
  effectQuestNewChapter = effects.effectQuestNewChapter;
  // Set in either case, so a button filled again for an ordinary area returns to scale 1 from the
  // authored cross-story scale.
  effectQuestButtonOpen->GetObject().GetTransform().SetScale(Vector2{1, 1} *
                                                             (area.IsCrossStory() ? crossStoryEffectScale.Get() : 1));
  // Runs for ordinary areas too: it closes the face and hides the marks, and the steps below build
  // on that blank state.
  SetQuestAreaComingSoonView(area.IsComingSoon());
  if (area.IsComingSoon()) return;

  const auto& data = area.questAreaDataModel;
  areaStatus = data.AreaStatus();
  questAreaOpenButton->SetData(area.varekQuestAreaMstModel->questAreaMstId,
                               area.varekQuestAreaGroupMstModel->characterOrderNo, areaStatus);
  SetQuestStageName(area);
  // A newly released area starts with the closed face although its status is no longer Disable,
  // which leaves the opening to OnSetQuestButtonEffectOpen.
  SetButtonBg(areaStatus != QuestAreaStatus::Disable && !area.isNewRelese);
  questAreaCurrentButton->GetObject().SetActive(area.IsLastPlayArea());
  if (area.varekQuestMapMstModel.MapGroupLv() == QuestLevelType::Normal && !data.IsClear())
    questCharacterBatchView->Show(effects.batchEffectImageBG, effects.batchEffectImage);
  else
    questCharacterBatchView->Hide();
}

void QuestAreaButton::SetQuestAreaComingSoonView(bool isActive) {
  SetButtonBg(false);
  questAreaNotOpenValueText->GetObject().SetActive(!isActive);
  questLocksKeyImage->GetObject().SetActive(isActive);
  questComingSoonTextImage->GetObject().SetActive(isActive);
  questAreaCurrentButton->GetObject().SetActive(false);
  questCharacterBatchView->Hide();
}

void QuestAreaButton::SetQuestStageName(const QuestAreaModel& area) {
  questAreaNotOpenValueText->SetText(area.ButtonText());
  questAreaOpenButton->questAreaOpenValueText->SetText(area.ButtonText());
  questAreaOpenButton->questAreaNameText->SetText(area.varekQuestAreaMstModel->name);
}

// The marks come with the open face.
void QuestAreaButton::SetButtonBg(bool isShownOpen) {
  questAreaOpenButton->GetObject().SetActive(isShownOpen);
  questAreaNotOpenButton->GetObject().SetActive(!isShownOpen);
  // Disable matches none of the three marks, so a closed face hides them all.
  DisplayIcon(isShownOpen ? areaStatus : QuestAreaStatus::Disable);
}

void QuestAreaButton::DisplayIcon(QuestAreaStatus status) {
  questChapterNewIcon->GetObject().SetActive(status == QuestAreaStatus::New);
  questClearBatchTextImage->GetObject().SetActive(status == QuestAreaStatus::Clear);
  questCompleteBatchTextImage->GetObject().SetActive(status == QuestAreaStatus::Complete);
}

void QuestAreaButton::OnSetQuestButtonEffectOpen() {
  if (!questAreaOpenButton->GetObject().IsActiveSelf()) OnSetSelectionQuestButtonEffectOpen();
}

void QuestAreaButton::OnSetSelectionQuestButtonEffectOpen() {
  if (areaStatus == QuestAreaStatus::Disable) return;  // such a face would take no tap
  effectQuestButtonOpen->GetObject().SetActive(true);
  effectQuestButtonOpen->Play();
  // Uses the remembered status, so the New, Clear or Complete mark appears together with the open
  // face.
  SetButtonBg(true);
}

void QuestAreaButton::OnSetQuestButtonEffectClose() {
  effectQuestButtonOpen->GetObject().SetActive(false);
  // The exchange returns the old value and leaves true behind, so only the first call opens the
  // panel; later calls just switch the effect off.
  if (!std::exchange(isOpen, true))
    effectQuestNewChapter->OnSetQuestNewOpenEffect(QuestAreaMenuEffectViewType::Chapter);
}

}  // namespace Varek::View::QuestOutBattle
