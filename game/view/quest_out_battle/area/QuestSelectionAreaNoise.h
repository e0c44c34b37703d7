#pragma once
#include "engine/ui/Image.h"
#include "game/model/quest_out_battle/area/QuestAreaMenuModel.h"

namespace Varek::View::QuestOutBattle {

// Hides some areas of the tournament's map until their terms are met.
class QuestSelectionAreaNoiseParts : public Component {
 public:
  using Terms = std::vector<ImpossibleQuestAreaListModel>;

  void SetOwnImpossibleAreaData(const Terms& listData);
  void SetForceOpen() { isForceOpen = true; }
  bool IsNoisePartsVisible() const;
  bool IsNeedEffect() const { return isNeedEffect; }
  const Terms& GetNoiseConcealAreaModel() const { return areaTermsList; }
  Terms GetItrOfTermType(NoiseTermType termType) const;

 private:
  AUTHORED(std::vector<int>, questMstIdList);  // the areas below it
  AUTHORED(bool, isNeedEffect, true);
  Terms areaTermsList;
  bool isForceOpen = false;
};

// All the noise of that map. A panel's id is its place in the list.
class QuestSelectionAreaNoise : public Component {
 public:
  using Terms = QuestSelectionAreaNoiseParts::Terms;

  void SetImpossibleQuestAreaList(const Terms& list);
  void SetAreaNoise();
  void SetSpoilerOpenFlag();
  void SetSideNoise(const QuestAreaMenuModel& map);
  void ClearSideNoise();
  // The panels that are gone, and whose going is to be shown.
  const std::vector<int>& ClearedNeedEffectNoiseIdList() const { return clearedNeedEffectNoiseIdList; }
  const Terms& GetNoiseConcealAreaModel(int noiseId) const {
    return noiseParts.at(noiseId)->GetNoiseConcealAreaModel();
  }

 private:
  WIRED_LIST(QuestSelectionAreaNoiseParts, noiseParts, 0);
  WIRED_LIST(Image, sideNoises, 2);
  AUTHORED(std::vector<int>, noiseChapter4SpoilerParts);  // ids
  std::vector<int> clearedNeedEffectNoiseIdList;
};

}  // namespace Varek::View::QuestOutBattle
