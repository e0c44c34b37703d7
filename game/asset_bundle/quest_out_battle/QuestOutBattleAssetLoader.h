/*
 * Loads the title picture of a quest area from the bundle that its master names.
 */
#pragma once
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"

namespace Varek::AssetBundle::QuestOutBattle {

struct QuestOutBattleAssetLoader {
  // The picture above an area's stages.
  static RoutineOf<SpritePtr> LoadAreaTitleSprite(const VarekQuestAreaMstModel& area) {
    // A bgResourceName of "01" asks for "QuestAreaBackground01". The area has to be present, as it
    // is read without a check.
    return VarekAssetLoader::LoadSpriteFromAssetBundle(area->assetBundleName,
                                                       "QuestAreaBackground" + area->bgResourceName);
  }
};

}  // namespace Varek::AssetBundle::QuestOutBattle

namespace Varek {
using AssetBundle::QuestOutBattle::QuestOutBattleAssetLoader;
}  // namespace Varek
