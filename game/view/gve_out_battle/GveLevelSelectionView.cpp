/*
 * Builds the list of raid stages a guild can summon and the popup that confirms a summon. SetUi
 * adds one row per stage and gives each the guild's shared item count, from which the row works
 * out whether the summon is blocked. The popup sets the cost against the same kind of count,
 * showing what is held before and after, and gives its OK button the stage number.
 */
#include "game/view/gve_out_battle/GveLevelSelectionView.h"

#include "engine/data/Format.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/item/ItemMstModel.h"
#include "game/model/quest_out_battle/stage/QuestStageMstModels.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GveOutBattle {

PREFAB("Popup/GveLevelSelection/GveSummonConfirmPopup", GveSummonConfirmPopup);

namespace {

std::string Words(const char* text) { return LocalizationManager::LocalizeScript(text); }
std::string Grouped(int number) { return ToStringExtand::ToStringWithComma(number); }

}  // namespace

void GveLevelSelectionList::SetLevelSelectionList(int stageNo, const SummonStageInfo& summonStageInfo,
                                                  int guildItemNum) {
  // With 50 required and 30 held, 20 are missing and the panel says so; with 50 or more held the
  // result is 0 or less and the panel is hidden.
  const int missing = summonStageInfo.requiredItemNum - guildItemNum;
  blockPanel->GetObject().SetActive(missing > 0);
  if (missing > 0) blockPanel->SetText(Words("必要召喚素材が") + Grouped(missing) + Words("不足しています。"));
  // Without a stage id there is nothing to look up, so only the panel above is set and the other
  // texts stay as they are.
  if (summonStageInfo.questStageMstId < 1) return;
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(summonStageInfo.questStageMstId);
  ShowBossOf(stage, *questBossDetailPopupButton);
  // Passes on the count held as well as the stage, the values the confirm popup needs for its
  // before and after.
  summonConfirmPopupButton->SetData(stageNo, summonStageInfo, guildItemNum);
  stageName->SetText(stage->name);
  level->SetText(Words("難易度：") + summonStageInfo.difficultyLevel);
  requiredItemNum->SetText(Words("必要召喚素材：") + Grouped(summonStageInfo.requiredItemNum));
  battleScore->SetText(Words("獲得バトルスコア：") + Grouped(summonStageInfo.clearScore));
}

void GveLevelSelectionView::SetUi(const GetSummonTopRes& summonTop) {
  SetStatus(summonTop);
  // The increment comes before the call, so stages are numbered from 1 in the order of the list.
  for (int stageNo = 0; const auto& stage : summonTop.questStageList)
    AddCopy(levelSelectionListPrefab, parent->Content().Get())
        ->SetLevelSelectionList(++stageNo, stage, summonTop.guildItemInfo.guildItemNum);
}

bool GveSummonConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* given = data.As<InitData>();
  if (!given) return false;
  const auto& [stageNo, boss, held] = *given;
  // The item may be missing: its texts below go through OrBlank, which then supplies a blank
  // model.
  const auto item = ItemMstModelRepository::GetByItemMstId(boss.useItemMstId);
  const auto stage = QuestStageMstModelRepository::GetByQuestStageMstId(boss.questStageMstId);
  iconLoad.Start(this, ItemAssetLoader::LoadItemSprite(item), itemImage);
  // Asks whether to spend {1} of item {0} to summon {2}. The amount goes in without separators,
  // unlike the counts below.
  question->SetText(Format(Words("{0}を<color=#B42F00>{1}個</color>消費して「{2}」を召喚します。よろしいですか？"),
                           item.OrBlank().name, boss.requiredItemNum, stage->name));
  itemName->SetText(item.OrBlank().name);
  itemDescription->SetText(item.OrBlank().description);
  guildItemNum->SetText(Grouped(held));
  // Never shown below zero: 120 held less 50 gives 70, but 30 held less 50 gives 0, not -20.
  guildItemNumAfter->SetText(Grouped(std::max(held - boss.requiredItemNum, 0)));
  // Warns that the material used is lost from the count the whole guild shares.
  warningWord->SetText(Words("※使用したレイド召喚素材はギルド全体の共有数から消失します。"));
  summonOkButton->SetData(stageNo);
  return true;
}

}  // namespace Varek::View::GveOutBattle
