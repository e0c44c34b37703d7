/*
 * Plays the result of a search in two stages. SetData fills the bars and the boxes and disables
 * the buttons. Each bar then runs its own routine up to the new level, and the experience view
 * raises a flag when the last of them is done. The popup polls that flag in OnUpdate, has the
 * boxes opened one after the other, polls their flag in turn, and at last enables the buttons. The
 * flags only go from false to true, so each stage runs once for a popup.
 */
#include "game/view/nightmare_search/NightmareSearchResultPopupView.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/scene/SceneManager.h"
#include "engine/motion/Tween.h"
#include "framework/common/DefaultContainer.h"
#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/nightmare_search/NightmareSearchDefine.h"
#include "game/model/card/CardMstModel.h"

namespace Varek::View::NightmareSearch {

using Card::ShowPart;
using Config::NightmareSearchDefine;
using QuestResult::PlaySound;
using QuestResult::Sounds;

PREFAB("Popup/NightmareSearchTop/NightmareSearchResultPopupParts", NightmareSearchResultPopupView);

static constexpr float gaugeSoundSeconds = 0.3f;

void NightmareSearchResultPopupExpView::SetUI(int beforeExpPercent, int afterPercent, int beforeLevel, int levelAfter,
                                              int maxLevel, int next, int cardMstId) {
  // The bar starts from the old level; the routine later raises level until it meets afterLevel.
  level = beforeLevel;
  afterLevel = levelAfter;
  afterExpPercent = afterPercent;
  currentLevelText->SetText(NightmareSearchDefine::GetNightmareSearchResultBeforeLevel(level));
  maxLevelText->SetText(std::to_string(maxLevel));
  nextLevelText->SetText(NightmareSearchDefine::GetNumericString(next));
  LoadCardImage(cardMstId);
  expSlider->SetRange(expSliderMinValue, expSliderMaxValue);
  ShowPercent(static_cast<float>(beforeExpPercent));
  isSet = true;
  Continue();
}

void NightmareSearchResultPopupExpView::LoadCardImage(int cardMstId) {
  pictureLoad.Start(this, CardAssetLoader::LoadCardSSprite(CardMstModelRepository::GetByCardMstId(cardMstId)),
                    [this](const SpritePtr& picture) {
                      // A null picture leaves the sprite as it was, but the image is shown all the
                      // same.
                      if (picture) cardImage->SetSprite(picture);
                      ShowPart(cardImage, true);
                    });
}

// A popup is filled before it is switched on.
void NightmareSearchResultPopupExpView::Continue() {
  // Called from SetUI and from OnEnable, in whichever order they come. The animation needs both
  // the data and an active object, and one that runs or has finished isn't started again.
  if (!isSet || isClear || task.IsRunning() || !GetObject().IsActive()) return;
  // The first start plays the sound and waits a second. A later one goes straight on, since level
  // and the slider still hold the point where it stopped.
  task = StartTask(std::exchange(hasBegun, true) ? ExpBarProgress() : WaitBeforeExpBarProgress());
}

// The handle is emptied as well as stopped, so that the next OnEnable can start a new task.
void NightmareSearchResultPopupExpView::OnDisable() { std::exchange(task, {}).Stop(); }

void NightmareSearchResultPopupExpView::ShowPercent(float percent) {
  expSlider->SetValueSilently(percent);
  levelPercentText->SetText(NightmareSearchDefine::GetNightmareSearchResultLevelPercentText(static_cast<int>(percent)));
}

Routine NightmareSearchResultPopupExpView::WaitBeforeExpBarProgress() {
  PlaySound(&Sounds::SeQuestResultRankUpPopup);
  co_await Seconds(waitingTimeBeforeLevelUpAnimation);
  co_await ExpBarProgress();
}

// A level that has fallen is shown as it is.
Routine NightmareSearchResultPopupExpView::ExpBarProgress() {
  // The loop below only raises the level, so without this jump it would never meet a lower
  // afterLevel. After the jump the slider is already at its target and the loop ends at once.
  if (afterLevel < level) {
    level = afterLevel;
    currentLevelText->SetText(NightmareSearchDefine::GetNightmareSearchResultBeforeLevel(level));
    ShowPercent(static_cast<float>(afterExpPercent));
  }
  while (true) {
    // Going from level 4 at 95 to level 5 at 10, the bar shows 98 and 100, falls back to 0, and
    // then shows 3, 6, 9 and 10.
    const float target = level == afterLevel ? static_cast<float>(afterExpPercent) : expSliderMaxValue;
    if (expSlider->Value() >= target) {
      if (level == afterLevel) break;
      ResetExpSliderAfterLevelUp();
      // The target is worked out anew before the next step, so an afterExpPercent of 0 ends the
      // loop right after the level-up.
      continue;
    }
    // Capped at the target, so the bar never shows more than the level's full 100 or the final
    // percent.
    ShowPercent(std::min(expSlider->Value() + expSliderStepValue, target));
    SetQuestResultStatusExpGaugeNormalBarSound();
    co_await Seconds(waitingTimeBeforeStepAnimation);
  }
  isClear = true;
}

void NightmareSearchResultPopupExpView::ResetExpSliderAfterLevelUp() {
  ShowPercent(expSliderMinValue);
  // The level is raised before it is compared. From 4 to 6, reaching 5 triggers Open and reaching
  // 6 triggers Last.
  const bool isLast = ++level == afterLevel;
  effectLevelUp_move->GetObject().SetActive(false);
  // Switched off and on again, so that the flash starts afresh at each level.
  eff_GaugeFlash_move->SetActive(false);
  eff_GaugeFlash_move->SetActive(true);
  PlaySound(&Sounds::SeQuestResultRankUp);
  effectLevelUp_move->GetObject().SetActive(true);
  effectLevelUp_move->SetTrigger(isLast ? "Last" : "Open");
  currentLevelText->SetText(isLast ? NightmareSearchDefine::GetNightmareSearchResultAfterLevel(level)
                                   : NightmareSearchDefine::GetNightmareSearchResultBeforeLevel(level));
}

void NightmareSearchResultPopupExpView::SetQuestResultStatusExpGaugeNormalBarSound() {
  const SoundPlayData sound = DefaultContainer::Resolve<ICommonSeConfig>()->SeGuageAnimation();
  SoundManager::Instance()->Play(sound);
  // This runs after the method has returned, so the sound is captured by value. The view isn't
  // captured at all and may be gone by then.
  Tween::Delay(gaugeSoundSeconds).OnComplete([sound] { SoundManager::Instance()->Stop(sound); });
}

// Whoever has no bar isn't waited for.
void NightmareSearchResultPopupExpMainView::SetUI(const std::vector<NightmareSearchExpReward>& rewards,
                                                  int gainExpNum) {
  searchCompletedText_move->SetActive(true);
  gainedExpText->SetText(NightmareSearchDefine::GetNumericString(gainExpNum));
  for (size_t i = 0; i < nightmareExpView.size(); i++) {
    const auto& bar = nightmareExpView[i];
    ShowPart(bar, i < rewards.size());
    if (i >= rewards.size()) continue;
    const auto& reward = rewards[i];
    // Bars without a reward stay out of the list: they are never given data and so would never
    // become clear.
    viewList.push_back(bar);
    bar->SetUI(reward.beforeExpPercent, reward.afterExpPercent, reward.beforeLevel, reward.afterLevel, reward.maxLevel,
               reward.afterLevelUpExp, reward.cardMstId);
  }
}

bool NightmareSearchResultPopupExpMainView::isLevelUpAnimationAllOver() const {
  // An empty list counts as over, so a result without experience goes straight on to the boxes.
  // For the same reason SetUI has to fill the list before the first update.
  return std::ranges::all_of(viewList, [](const auto& bar) { return bar->IsClear(); });
}

void NightmareSearchResultPopupExpMainView::OnUpdate() {
  if (isLevelUpAnimation || !isLevelUpAnimationAllOver()) return;
  isLevelUpAnimation = true;
  Log::Debug("レベルアップアニメーション終了");
}

void NightmareSearchResultPopupItemMainView::SetUI(const std::vector<NightmareSearchReward>& rewards) {
  // Rewards beyond the number of wired boxes are not shown. The count is kept for the opening,
  // which must not touch the hidden boxes.
  boxes = std::min(rewards.size(), dropRewardPartsViewList.size());
  for (size_t i = 0; i < dropRewardPartsViewList.size(); i++) {
    const auto& box = dropRewardPartsViewList[i];
    ShowPart(box, i < boxes);
    if (i >= boxes) continue;
    box->SetContent(rewards[i].objectType, rewards[i].objectId, 0, rewards[i].num, false);
    box->SetUI(rewards[i].rarity);
  }
}

void NightmareSearchResultPopupItemMainView::SetOpenDropRewardPartsListAnimation() {
  // The delay grows by waitTime with each box, so three boxes get 0.1, 0.2 and 0.3 seconds.
  float time = 0;
  for (size_t i = 0; i < boxes; i++)
    timeline->After(time += waitTime, [box = dropRewardPartsViewList[i]] {
      PlaySound(&Sounds::SeQuestResultOpenDropReward);
      box->SetQuestResultDropRewardAnimationView();
    });
  // Has the same delay as the last box. Without boxes the delay is 0, and the flag is still
  // raised, so the popup's buttons don't stay disabled.
  timeline->After(time, [this] { isDropRewardAnimation = true; });
}

bool NightmareSearchResultPopupView::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return false;
  expMainView->SetUI(given->expRewardList, given->gainExpNum);
  itemMainView->SetUI(given->rewardList);
  // Both buttons stay disabled until OnUpdate has seen the flag of the opened boxes.
  commonButtonView->SetDisable();
  repeatButtonView->SetDisable();
  return true;
}

void NightmareSearchResultPopupView::OnUpdate() {
  // The popup's own flag keeps the boxes from being scheduled again on each later update.
  if (!isLevelUpAnimation && expMainView->IsLevelUpAnimation()) {
    isLevelUpAnimation = true;
    Log::Debug("レベルアップ終わり");
    SetNightmareSearchResultPopupItemMainView();
  }
  if (isDropRewardAnimation || !itemMainView->IsDropRewardAnimation()) return;
  isDropRewardAnimation = true;
  Log::Debug("宝箱開封終わり");
  commonButtonView->SetEnable();
  repeatButtonView->SetEnable();
}

}  // namespace Varek::View::NightmareSearch
