#pragma once
#include "game/data/quest_out_battle/QuestAreaRecords.h"
#include "game/model/quest_battle/QuestCampaignMstModel.h"
#include "game/model/quest_out_battle/area/QuestMapMstModels.h"
#include "game/net/common/AppMsgPackDataApi.h"

namespace Varek::Model::QuestOutBattle {

// What the server has said of one place of a map. Of a place that isn't open it may say nothing: Closed().
struct QuestAreaDataModel : QuestAreaPercentRecord {
  static QuestAreaDataModel Closed() { return {{.areaStatus = static_cast<int>(QuestAreaStatus::Disable)}}; }

  QuestAreaStatus AreaStatus() const { return static_cast<QuestAreaStatus>(areaStatus); }
  bool IsClear() const { return AreaStatus() == QuestAreaStatus::Clear || AreaStatus() == QuestAreaStatus::Complete; }
  bool ExistsClearStage() const { return IsClear() || AreaStatus() == QuestAreaStatus::None; }
};

struct QuestAreaCharacterPercentModel : QuestAreaCharacterPercentRecord {
  int AreaTotal() const { return stageTotal; }
  bool AreaClear() const { return stageClear > 0; }
  int AreaPercent() const { return stagePercent; }
  bool MissionClear() const { return missionClear > 0; }
};

using QuestAreaMovieDataModel = QuestAreaMovieDataRecord;

struct ImpossibleQuestAreaListModel : ImpossibleQuestAreaListRecord {
  NoiseTermType TermsType() const { return static_cast<NoiseTermType>(termsType); }
};

// A map, as it was fetched.
struct QuestAreaMapInfo {
  bool canHardMode{}, enableForceAreaRelease{};
  std::vector<QuestAreaDataModel> questAreaDataModelList;
  QuestAreaMovieDataModel questAreaMovieDataModel;
};

// The three tables hold the map that was fetched last.
struct QuestAreaDataModelRepository {
  // Asks the server. None when that fails.
  static RoutineOf<Ptr<QuestAreaMapInfo>> GetModelListByQuestMapMstId(int questMapMstId, ApiErrors onError = {});
  static std::vector<QuestAreaDataModel> GetQuestMapMstId(int questMapMstId);
};
struct QuestAreaCharacterPercentModelRepository {
  static std::vector<QuestAreaCharacterPercentModel> GetAll();
};
struct ImpossibleQuestAreaListModelRepository {
  static std::vector<ImpossibleQuestAreaListModel> GetAll();
};

// One button of the area map.
struct QuestAreaModel {
  QuestAreaDataModel questAreaDataModel;
  VarekQuestMapMstModel varekQuestMapMstModel;
  VarekQuestAreaGroupMstModel varekQuestAreaGroupMstModel;
  VarekQuestAreaMstModel varekQuestAreaMstModel;  // none: announced only
  QuestBattle::QuestCampaignMstModel questCampaignMstModel;
  int lastPlayAreaMstId{};
  bool isNewRelese{};

  std::string ButtonText() const;
  bool IsCrossStory() const { return varekQuestAreaGroupMstModel.IsCrossStory(); }
  bool IsLastPlayArea() const {
    return lastPlayAreaMstId != 0 && questAreaDataModel.questAreaMstId == lastPlayAreaMstId;
  }
  bool IsComingSoon() const { return !varekQuestAreaMstModel || varekQuestAreaMstModel->isComingSoon; }
  bool IsCampaign() const { return questAreaDataModel.isCampaign && questCampaignMstModel.Exists(); }
  // The neighbours in its column; 0 at an end.
  int PrevAreaMstId() const { return AreaMstIdAt(-1); }
  int NextAreaMstId() const { return AreaMstIdAt(1); }
  void SetIsNewRelese(bool value) { isNewRelese = value; }

 private:
  int AreaMstIdAt(int offset) const;
};

struct QuestAreaModelFactory {
  static Ptr<QuestAreaModel> Create(const std::optional<QuestAreaDataModel>& data,
                                    const VarekQuestAreaGroupMstModel& place, int lastPlayAreaMstId);
  // One for each place, with the data of that column and number.
  static std::vector<Ptr<QuestAreaModel>> CreateList(int lastPlayAreaMstId,
                                                     const std::vector<VarekQuestAreaGroupMstModel>& places,
                                                     const std::vector<QuestAreaDataModel>& data);
};

}  // namespace Varek::Model::QuestOutBattle
