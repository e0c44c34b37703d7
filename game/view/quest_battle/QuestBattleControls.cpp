/*
 * Runs the controls around the hand: the tabs for cards and arts, the auto mode button, the mask
 * over the hand and the SP gauge. A tab refreshes the list, tells the screen which side is chosen
 * and then sets the window's flag, which later taps read back. The mask keeps a set of reasons and
 * derives its visibility and its words from that set after each change.
 */
#include "game/view/quest_battle/QuestBattleControls.h"

#include "engine/core/Log.h"
#include "engine/motion/Tween.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"

namespace Varek::View::QuestBattle {

using namespace Model::QuestBattle;

namespace {
constexpr float MaskCloseTime = 1, SpMoveTime = 0.25f;
}

void QuestBattleTapControllButtonView::Execute(IQuestBattleUiEventHandler&) {
  Log::Debug("Tab Clicked");
  // The arts tab acts on each tap, the hand's tab only while the arts are open.
  if (isSkill || IsArtListWindowOpened()) toggle();  // a hand that is dealt anew has to rest
}

void QuestBattleTapControllButtonView::toggle(std::optional<bool> toggleSwitch) {
  if (toggleSwitch == true) return;
  // After false the hand is refreshed, then the tab's own side is selected, so the arts tab still
  // ends on the arts.
  if (toggleSwitch == false) Select(false);
  Select(isSkill);
  if (artListWindow) artListWindow->SetBool("Art", isSkill);
}

void QuestBattleTapControllButtonView::Select(bool isArt) const {
  if (artListView) {
    if (isArt)
      artListView->ArtListRefresh();
    else
      artListView->SkillListRefresh();
  }
  // Sent even when no list is attached, so the screen learns of the choice in any case.
  CurrentScreen::Send<IQuestBattleUiEventHandler>([isArt](auto& screen) { screen.OnSkillArtChangeCheck(isArt); });
}

void QuestBattleTapControllButtonView::SetChainImage(bool enable, bool isStageClear) {
  // Without a chain image the tab's interactable state is left alone, too.
  if (!ObjChainImage) return;
  ObjChainImage->GetObject().SetActive(enable);
  if (enable || !isStageClear) SetInteractable(!enable);
}

void QuestBattleTapControllButtonView::ShowAsBits() { icon->SetSprite(SpriteSource::Find(closeSkillImageBit)); }

void QuestBattleAiModeChangeButtonView::OnStart() {
  const auto own = QuestBattleMemberModelRepository::FindOwn();
  ShowFace(own && own.IsAi());
}

void QuestBattleAiModeChangeButtonView::Execute(IBattleEventHandler& controller) {
  // Reads and clears the flag in one step, so that further taps are dropped until the timer sets
  // it again.
  if (!std::exchange(buttonEnable, false)) return;
  Invoke("CoolTime", coolTime, [this] { buttonEnable = true; });
  controller.OnChangeAiMode();
}

// A reason is held once however often it is set, so a single clearing removes it. The mask goes
// only when the last reason has gone.
void QuestBattleAiModeMaskView::SetFlag(Reason reason, bool flag) {
  if (reason == Reason::None) return;
  if (flag) {
    reasons.insert(reason);
  } else {
    reasons.erase(reason);
  }
  Refresh();
}

void QuestBattleAiModeMaskView::Refresh() {
  // While the mask closes, changes are only stored; the callback below looks at them again. A
  // reason that comes halfway through therefore shows the mask anew after the closing time has
  // passed.
  if (IsInvoking("Close")) return;
  if (!reasons.empty()) {
    GetObject().SetActive(true);
    // Waiting goes before AutoLap, and that before Ai. With Ai and AutoLap set the lap's words are
    // shown; when AutoLap is cleared, those of Ai follow.
    if (HasFlag(Reason::Waiting)) return SetMaskTextToWaiting();
    return HasFlag(Reason::AutoLap) ? SetMaskTextToAutoLap() : SetMaskTextToAiMode();
  }
  if (!GetObject().IsActiveSelf()) return;
  animator->SetBool("End", true);
  Invoke("Close", MaskCloseTime, [this] {
    // Cancelled first, so that the check at the top of Refresh can't take this closing for one
    // still under way.
    CancelInvoke("Close");
    GetObject().SetActive(false);
    Refresh();
  });
}

void QuestBattleAiModeMaskView::SetMaskText(const std::string& maskText) {
  if (maskTextComponent) maskTextComponent->SetText(maskText);
}

void QuestBattleAiModeMaskView::SetMaskTextToAiMode() {
  SetMaskText(LocalizationManager::Localize(50536, "AUTO MODE..."));
}

void QuestBattleAiModeMaskView::SetMaskTextToAutoLap() {
  SetMaskText(LocalizationManager::Localize(52455, "AUTO周回中..."));
}

void QuestBattleAiModeMaskView::SetMaskTextToWaiting() { SetMaskText(LocalizationManager::Localize(275, "待機中...")); }

void QuestBattleSpGauge::OnStart() { spTitleText->SetText(LocalizationManager::SetSpTextByLocalize()); }

void QuestBattleSpGauge::Show(int currentSp, int maxSp) {
  mySpAmountText->SetText(fmt::format("{}/{}", currentSp, maxSp));
  Tween::Kill(mySpGauge);
  // A maximum of 0 gives an empty gauge instead of a division by zero. With 30 of 120 SP the gauge
  // moves to 0.25, while the text changes at once.
  const float share = maxSp > 0 ? static_cast<float>(currentSp) / static_cast<float>(maxSp) : 0;
  Tween::Property(mySpGauge, &Image::FillAmount, &Image::SetFillAmount, share, SpMoveTime);
}

}  // namespace Varek::View::QuestBattle
