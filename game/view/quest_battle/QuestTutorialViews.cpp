/*
 * Fills the SP gauge and runs the skill cards and the art button of the tutorial battle. A card
 * goes through BaseInit, then counts its cool time down each frame and opens again at zero. Taps
 * on a card go to the tutorial controller, and taps on the art button to the event handler.
 */
#include "game/view/quest_battle/QuestTutorialViews.h"

#include "engine/core/Time.h"
#include "game/global/ToStringExtand.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialController.h"

namespace Varek::View::QuestBattle {

void QuestTutorialSpGauge::Show(int currentSp, int maxSp) {
  spTitleText->SetText(LocalizationManager::SetSpTextByLocalize());
  mySpAmountText->SetText(Quarn::ToStringExtand::ToStringWithComma(currentSp));
  // The fill is a fraction: 30 of 120 SP gives 0.25. Without the casts the integer division would
  // give 0 until the gauge is full.
  mySpGauge->SetFillAmount(static_cast<float>(currentSp) / static_cast<float>(maxSp));
}

void QuestTutorialSkillCardButtonView::Init(int dataId, int mstID, int rarity, int cardAttribute,
                                            const Model::Skill::SkillMstModel& model, SpritePtr picture) {
  BaseInit(std::move(picture), rarity, mstID, dataId, cardAttribute, cardDetailType, model->primaryIcon,
           model->secondaryIcon, model->rangeIcon, model->sp, 0);
}

void QuestTutorialSkillCardButtonView::OnStart() { onClick.Add({this, &QuestTutorialSkillCardButtonView::UseCard}); }

void QuestTutorialSkillCardButtonView::UseCard() {
  if (useCheck) controller->SkillCardTouched(cardDataId, cardMstId);
}

// There is no detail to open here, and no tap follows a hold.
void QuestTutorialSkillCardButtonView::OnLongPress(const Pointer& pointer) {
  // A hold is passed on as a tap, but only when the pressed object is this card itself.
  if (pointer.pressed == &GetObject()) OnPointerClick(pointer);
}

void QuestTutorialSkillCardButtonView::OnUpdate() {
  if (coolTime <= 0) return;
  // Clamped at zero: with 0.01 left and a frame of 0.016, the time ends at 0 and the card opens in
  // that same frame.
  coolTime = std::max(0.0f, coolTime - static_cast<float>(Time::Delta()));
  useCheck = coolTime <= 0;
}

void QuestTutorialShowConfirmArtButton::Execute(IQuestTutorialEventHandler& controller) {
  artButtonSelected->GetObject().SetActive(true);
  SetInteractable(false);
  controller.OnClickShowArtDetail(artMstId, cardMstId);
}

}  // namespace Varek::View::QuestBattle
