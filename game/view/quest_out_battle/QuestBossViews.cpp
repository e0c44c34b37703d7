/*
 * Fills the boss picture button and the popup with a boss's details. Both take an enemy model and
 * load a sprite for it, the small one for the button and the large one for the popup. The popup
 * also turns the enemy's ranks into rows of stars.
 */
#include "game/view/quest_out_battle/QuestBossViews.h"

#include "game/asset_bundle/enemy/EnemyAssetLoader.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/view/common/LocalImageAssetProvider.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::QuestOutBattle {

using Model::QuestBattle::QuestEnemyMstModel;

PREFAB("Prefab/Varek/CommonPopup/QuestStageBossEnemyConfirmPopup", QuestStageBossEnemyConfirmPopup);

// The load goes on while a row is hidden: it has its picture when it shows again.
void QuestBossDetailPopupButton::Set(const QuestEnemyMstModel& enemy) {
  questEnemyMstModel = enemy;
  // The old load is stopped before the new one starts, or a late picture of the previous boss
  // could replace the current one.
  StopCurrentAssetBundleLoad();
  assetBundleLoad = ShowWhenLoaded(bossImage, EnemyAssetLoader::LoadEnemySSprite(enemy));
}

bool QuestStageBossEnemyConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* boss = data.As<InitialData>();
  // Data of another type and an empty enemy model are both refused here, before Initialize reads
  // through the model.
  if (!boss || !boss->questEnemyMstModel) return false;
  Initialize(boss->questEnemyMstModel);
  return true;
}

void QuestStageBossEnemyConfirmPopup::Initialize(const QuestEnemyMstModel& enemy) {
  attackValueText->SetText(GetRankString(enemy->infoAttack));
  defenceValueText->SetText(GetRankString(enemy->infoDefence));
  magicAttackValueText->SetText(GetRankString(enemy->infoMagicAttack));
  magicDefenceValueText->SetText(GetRankString(enemy->infoMagicDefence));
  attackSpeedValueText->SetText(GetRankString(enemy->infoAttackSpeed));
  attackRangeValueText->SetText(GetRankString(enemy->infoAttackArea));
  attributeIcon->SetSprite(LocalImageAssetProvider::GetAttributeImage(enemy->attribute));
  stageBossEnemyNameValueText->SetText(enemy->name);
  stageBossEnemyTypeValueText->SetText(
      ConfigRepository::Get<Config::QuestEnemyConfigModel>().GetKindNameByKindId(enemy->kind));
  bossDescription->SetText(enemy->infoDetail);
  ShowWhenLoaded(bossImage, EnemyAssetLoader::LoadEnemyLSprite(enemy));
}

std::string QuestStageBossEnemyConfirmPopup::GetRankString(int rank, int maxRank) {
  std::string stars;
  // The row has maxRank places whatever the rank: 3 of 5 gives ★★★☆☆. A rank of 0 or less gives
  // empty stars throughout, and one above maxRank gives a full row without growing longer.
  for (int place = 0; place < maxRank; ++place) stars += place < rank ? RankChar : EmptyRankChar;
  return stars;
}

}  // namespace Varek::View::QuestOutBattle
