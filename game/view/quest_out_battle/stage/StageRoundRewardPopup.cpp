#include "game/view/quest_out_battle/stage/StageRoundRewardPopup.h"

#include "engine/core/scene/SceneManager.h"
#include "game/model/common/ObjectModel.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::QuestOutBattle {

PREFAB("Prefab/Varek/CommonPopup/StageRoundRewardPopup", StageRoundRewardPopup);

void NextStageRewardParts::Initialize(const std::optional<StampNextRewardModel>& next) {
  const int type = next ? next->objectType : 0;
  const bool isCard = ObjectModel::IsCardObject(type), isItem = ObjectModel::IsItemObject(type),
             isGold = ObjectModel::IsGold(type);
  const bool isCrystal = ObjectType(type) == ObjectType::CurrentCoin || ObjectType(type) == ObjectType::FreeCoin;
  rewardText->GetObject().SetActive(!next);
  rewardCard->GetObject().SetActive(isCard);
  rewardItem->GetObject().SetActive(isItem || isGold || isCrystal);
  if (isCard) rewardCard->Initialize(next->objectId);
  if (isItem) rewardItem->Initialize(next->objectId);
  if (!isGold && !isCrystal) return;
  rewardItem->Initialize(ObjectType(type));
  rewardItem->SetImage(isGold ? LocalImageAssetProvider::GetGoldImage() : LocalImageAssetProvider::GetCrystalImage());
}

bool StageRoundRewardPopup::SetData(const BaseInitialData& data) {
  const auto* card = data.As<InitData>();
  if (!card) return false;
  nextStageRewardParts->Initialize(card->questStageRewardModel->stampNextRewardModel);
  stageRewardScrollView->Initialize(card->questStageRewardModel);
  return true;
}

}  // namespace Varek::View::QuestOutBattle
