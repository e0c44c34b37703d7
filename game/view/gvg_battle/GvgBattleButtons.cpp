/*
 * Holds the longer bodies of the guild battle's buttons. Clicks go on to the event handler of the
 * button's type, while a tab acts by itself: it refreshes the art list and sets the animator's
 * flag. Other methods only change a button's own look, such as its label, cooldown cover or SP
 * alerts.
 */
#include "game/view/gvg_battle/GvgBattleButtons.h"

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/view/common/battle/GvgReplayChapterPartsView.h"
#include "game/view/gvg_battle/replay/GvgReplayButtons.h"

namespace Varek::View::GvgBattle {

void GvgReplayClickChapterButton::ExecuteClick(IGvgBattleReplayEventHandler& controller) {
  controller.OnReplayClickChapter(view->Chapter().time);
}

void GvgBattleChangeAiModeButtonView::OnStart() {
  if (const auto own = Model::GvgBattle::GvgBattleGuildMemberModelRepository::FindOwn()) ShowFace(own.IsAi());
}

void GvgBattleResultButton::Arm(bool isOn) {
  SetInteractable(isOn);
  if (const auto label = GetObject().Child("label")) label->SetActive(isOn);
}

void GvgBattleArtListTab::OnPointerClick(const Pointer& pointer) {
  // A tab that is off ignores the tap altogether, though Open can still be called directly.
  if (!IsOn()) return;
  Button::OnPointerClick(pointer);
  Open();
}

void GvgBattleArtListTab::Open() {
  Log::Debug("Tab Clicked");
  // Only the tab that opens the arts refreshes them; the flag is written by both, true or false.
  if (isSkill && ArtListView) ArtListView->ArtListRefresh();
  if (artListWindow) artListWindow->SetBool("Art", isSkill);
}

void GvgBattleViewRecoverySP::OnCreate() { buttonAvailableText->SetText(LocalizationManager::SetSpTextByLocalize()); }

void GvgBattleViewRecoverySP::Execute(IGvgBattleUiEventHandler& controller) {
  controller.OnSpRecoveryModeStart(closeButton ? Ref(&closeButton->GetObject()) : nullptr);
}

void GvgBattleViewRecoverySP::CoolTime(float seconds) {
  // A cooldown still running is ended first, so that two tweens don't drive one fill.
  Tween::Kill(spCooltime);
  spCooltime->SetFillAmount(0);
  spCooltime->GetObject().SetActive(true);
  Tween::Property(spCooltime, &Image::FillAmount, &Image::SetFillAmount, 1.0f, seconds)
      .SetEase(Ease::Linear)
      .OnComplete([cover = spCooltime.Get()] { cover->GetObject().SetActive(false); });
}

void GvgBattleViewRecoverySP::ActiveNeedSpAlert(bool set, bool hasCard) {
  needSpAlert->GetObject().SetActive(set);
  // With set but no card, only needSpAlert shows.
  noSpUseSkill->GetObject().SetActive(set && hasCard);
}

}  // namespace Varek::View::GvgBattle
