/*
 * Plays out a result's missions and drops on timelines. Each list is first initialized from the
 * result and then started by a separate call. New mission clears are stamped one after another,
 * and then either the completion popup opens or the caller's callback runs at once. Drop boxes
 * open in turn, and their bonuses follow together.
 */
#include "game/view/quest_result/QuestResultLists.h"

#include "engine/core/Log.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"

namespace Varek::View::QuestResult {

using Card::ShowPart;

static constexpr float bonusSecondsPerBox = 0.15f, bonusDelay = 1;

// What this battle has cleared names what it has brought.
static std::string NameWithReward(const QuestResultMissionRewardModel& mission) {
  // Only a new clear goes on to read the reward record.
  if (!mission.IsNewClear()) return mission.Name();
  const auto& reward = *mission.questMissionRewardRecord;
  return fmt::format("{} ({})", mission.Name(),
                     NameWithNumber(ObjectModel::GetObjectName(reward.objectType, reward.objectId), reward.num));
}

static void PlayStampSound() { PlaySound(&Sounds::SeQuestResultMission); }

void QuestResultMission::Initialize(const std::string& name) {
  if (name.empty()) return Log::Error(Card::noSuchValue);
  missionListNameValueText->SetText(name);
}

void QuestResultMissionList::Initialize(Ptr<QuestResultModel> result, Ref<QuestResultEffectView> completePopup,
                                        Callback<> whenDone) {
  questResultModel = std::move(result);
  effectQuestResultItemMissionComplete = completePopup;
  onDone = std::move(whenDone);
  const auto& missions = questResultModel->missionRewardModelList;
  // The rows are fixed in number: rows without a mission are hidden, and missions beyond the last
  // row are left out.
  for (size_t i = 0; i < questResultMissionList.size(); i++) {
    const auto& row = questResultMissionList[i];
    ShowPart(row, i < missions.size());
    if (i >= missions.size()) continue;
    row->Initialize(NameWithReward(missions[i]));
    row->SetQuestResultMissionView(missions[i].IsAlreadyClear());
    // Old clears share one moment, unlike the new ones, which take turns.
    if (missions[i].IsAlreadyClear()) timeline->After(waitTime, [] { PlayStampSound(); });
  }
}

void QuestResultMissionList::SetStartOpenQuestResultMissionListAnimation() {
  const auto& missions = questResultModel->missionRewardModelList;
  // Each new clear takes one waitTime. With waits of 0.5 and 1, two of them start at 0 and 0.5,
  // sound at 0.5 and 1, and Finish comes at 2. With no new clear it comes at 1.
  float time = 0;
  for (size_t i = 0; i < std::min(missions.size(), questResultMissionList.size()); i++) {
    if (!missions[i].IsNewClear()) continue;
    timeline->After(time, [row = questResultMissionList[i]] { row->SetQuestResultMissionAnimationView(true); });
    // Moves the time on within the call, so this sound falls together with the start of the next
    // stamp.
    timeline->After(time += waitTime, [] { PlayStampSound(); });
  }
  timeline->After(time + waitOpenMissionCompleteItemEffectTime, {this, &QuestResultMissionList::Finish});
}

void QuestResultMissionList::Finish() {
  if (!questResultModel->questOutBattleEffectModel.doMissionComplete) return onDone();
  // Marks the effect as done before the popup opens, not when it closes.
  QuestOutBattleEffectModelRepository::DoneMissionCompleteEffect();
  const auto& complete = questResultModel->missionCompleteModel;
  const auto& text = complete.Type() == ObjectType::GuildItem ? QuestOutBattleDefine::getGuildItemText
                                                              : QuestOutBattleDefine::getRewardText;
  effectQuestResultItemMissionComplete->Initialize(
      text(NameWithNumber(complete.questRewardModel->Name(), complete.num)), complete.questRewardModel->Sprite());
  // The popup now carries onDone, so the caller goes on only after the player has closed it.
  effectQuestResultItemMissionComplete->OnSetQuestNewOpenEffect(onDone);
  PlaySound(&Sounds::SeQuestResultMissionComplete);
}

void QuestResultDropRewardParts::SetReward(const IQuestDropRewardModel& drop) {
  SetContent(static_cast<int>(drop.type), drop.objectId, drop.originalNum, drop.num, drop.EffectedCardBonusRate());
  Initialize(static_cast<int>(drop.treasureBoxType));
}

void QuestResultDropRewardParts::SetContent(int objectType, int objectId, int count, int resultCount, bool hasBonus) {
  // Kept for SetQuestResultTreasureBonusOpenAnimation, which runs much later.
  isBonus = hasBonus;
  commonObjectParts->SetData(objectType, objectId, count, resultCount, isBonus);
  commonObjectParts->Instantiate(DropRewardPartsView::ObjectImageSize::M);
}

void QuestResultDropRewardParts::Initialize(int rareNum) {
  // The number is the index of the box to show: 1 shows the second and hides the others. A number
  // outside the list shows none.
  for (int i = 0; const auto& box : treasureBoxList) ShowPart(box, i++ == rareNum);
}

void QuestResultDropRewardList::Initialize(const QuestResultModel& result) {
  for (const auto& drop : result.DropRewardModelList())
    stampPartsViewList.emplace_back(Instantiate(dropRewardParts, scrollView->Content().Get()))->SetReward(drop);
  ShowPart(noDropRewardText, stampPartsViewList.empty());
  noDropRewardText->SetText(LocalizationManager::Localize(51922, "獲得したドロップ報酬はありません。"));
}

void QuestResultDropRewardList::SetOpenDropRewardPartsList() {
  // The quick way: activates the boxes at once, without timeline or sound.
  for (const auto& box : stampPartsViewList) box->SetQuestResultDropRewardView();
}

void QuestResultDropRewardList::SetStartOpenDropRewardPartsListAnimation() {
  if (std::exchange(isSceneLoaded, true)) return;
  // One moment for all bonuses, growing with the number of boxes. Ten boxes give 10 * 0.15 + 1 =
  // 2.5 seconds, while at a waitTime of 0.1 the last box opens at 1. A waitTime above 0.15 could
  // let the boxes of a long list open after the bonuses.
  const float bonusTime = static_cast<float>(stampPartsViewList.size()) * bonusSecondsPerBox + bonusDelay;
  for (float time = 0; const auto& box : stampPartsViewList) {
    timeline->After(time += waitTime, [box] {
      PlaySound(&Sounds::SeQuestResultOpenDropReward);
      box->SetQuestResultDropRewardAnimationView();
    });
    // A box without a bonus gets false here.
    timeline->After(bonusTime, [box] { box->SetQuestResultTreasureBonusOpenAnimation(); });
  }
}

}  // namespace Varek::View::QuestResult
