/*
 * Fills the stand-by's heading, its rewards and its stage page from the stand-by model. Each
 * reward method first works out which case applies and then switches all the parts concerned, so
 * it can be called again with other data. ShowReward is the common last step that puts an object's
 * type, id and number into an icon.
 */
#include "game/view/quest_out_battle/party/QuestStandByInfoView.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "game/view/quest_out_battle/stage/StageTitle.h"

namespace Varek::View::QuestOutBattle {

using Card::ShowPart;

static void ShowReward(ObjectPartView& icon, int type, int id, int num) {
  icon.GetObject().SetActive(true);
  icon.SetData(type, id, num);
  icon.Instantiate(ObjectPartView::ObjectImageSize::S);
}

void QuestUnitStandByHeading::Initialize(const VarekQuestAreaMstModel& area, const QuestStageMstModel& stage) {
  // An area "Forest" and a stage "3" are joined to "Forest 3" before StageTitle gets them along
  // with the area's name.
  SetQuestMapNameValueView(StageTitle(Format("{0} {1}", area.OrBlank().name, stage->name), area.OrBlank().name));
}

void QuestUnitStandByHeading::SetQuestMapNameValueView(const std::string& text) {
  // An empty text is logged and the title shown before stays.
  if (text.empty()) return Log::Error(Card::noSuchValue);
  questStageNameValueText->SetText(text);
}

void QuestUnitReward::Initialize(const QuestUnitStandByModel& model) {
  CreateDropReward(model.stageData.questDropRewardModelList);
  // Both reward models are dereferenced, so the pointers must be set even if the stage has no such
  // reward. Its absence is told by Exists().
  SetQuestFirstClearRewardView(*model.stageData.questFirstClearRewardModel, model.questStartType);
  SetQuestJoinRewardView(*model.stageData.questJoinRewardModel);
  SetQuestJoinBattleCautionTextView(model.questStartType);
}

void QuestUnitReward::CreateDropReward(const std::vector<QuestDropRewardModel>& drops) {
  // Stops at the shorter of the two lists: seven drops fill the five icons, while two drops fill
  // two and leave the other three untouched.
  for (size_t i = 0; i < std::min(drops.size(), dropRewardItem.size()); i++)
    ShowReward(*dropRewardItem[i], drops[i].objectType, drops[i].objectId, 1);
}

void QuestUnitReward::SetQuestFirstClearRewardView(const QuestFirstClearRewardModel& reward,
                                                   QuestStartType questStartType) {
  // Whoever joins another's battle is shown no first reward, even if the stage has one. An object
  // type of 0 counts as none too.
  const bool isOffered = questStartType != QuestStartType::JoinBattle && reward.Exists() && reward.ObjectType() != 0;
  ShowPart(stageClearRewardItem, isOffered);
  ShowPart(stageClearNothingItem, !isOffered);
  ShowPart(questStandbyCompleteImage, isOffered && reward.HasGotReward());
  // The icon is already hidden here and must stay so, as ShowReward would make it active again.
  if (!isOffered) return;
  stageClearRewardItem->SetCharacterObjectBlackImage(reward.HasGotReward());
  ShowReward(*stageClearRewardItem, reward.ObjectType(), reward.ObjectId(), reward.Num());
}

void QuestUnitReward::SetQuestJoinRewardView(const QuestJoinRewardModel& stamp) {
  // Leads to one of three cases. A completed stamp shows the complete mark, a further reward shows
  // its icon, and otherwise the notice of nothing appears. The detail button is there in the first
  // two.
  const bool hasNext = !stamp.isComplete && stamp.Exists();
  ShowPart(stageRoundRewardItem, hasNext);
  ShowPart(stageRoundRewardNextItem, hasNext);
  ShowPart(stageRoundRoundCompleteImage, stamp.isComplete);
  ShowPart(stageRoundRewardDetailButton, hasNext || stamp.isComplete);
  ShowPart(stageRoundNothingItem, !hasNext && !stamp.isComplete);
  if (hasNext) ShowReward(*stageRoundRewardItem, stamp.objectType, stamp.objectId, stamp.num);
}

void QuestUnitReward::SetQuestJoinBattleCautionTextView(QuestStartType questStartType) {
  ShowPart(cautionStatementTextContents, questStartType == QuestStartType::JoinBattle);
}

void QuestStandByInfoView::Initialize(const QuestUnitStandByModel& model) {
  // Two pages, starting at page 0. The rewards are filled whether or not there is a stage.
  InitScrollSnapSelector(2, 1, 0, 0, true);
  pages->questUnitReward->Initialize(model);
  const auto& stage = model.questVarekStageModel;
  ShowPart(pages->stagePage->questStageInfoView, static_cast<bool>(stage));
  ShowPart(pages->stagePage->questMissionListView, static_cast<bool>(stage));
  // Without a stage both views have just been hidden, and the lines below would dereference an
  // empty pointer.
  if (!stage) return;
  pages->stagePage->questStageInfoView->SetQuestStageInfoView(*stage);
  pages->stagePage->questMissionListView->SetData(*stage);
}

}  // namespace Varek::View::QuestOutBattle
