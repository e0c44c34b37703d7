#pragma once
#include "game/model/mst/ExtraMissionMstModel.h"

namespace Varek::Model::ExtraMission {

using Mst::ExtraMissionMstModel;

// The missions that lead a new player from feature to feature, and how far the player has come with them.
class ExtraMissionModel {
 public:
  enum class NavigationType {
    QuestNormal = 1,
    QuestUnit,
    CardMerge,
    NightmareSearch,
    MedalTrade,
    Guild,
    ChangeDeck,
    TicketGacha,
    DuzaviTeacher,
    LockQuest,
    JobMerge,
    CardEvolution
  };

  ExtraMissionModel(int extraMissionEventId, int progressingExtraMissionMstId, std::vector<int> achievedIds);

  ExtraMissionMstModel GetProcessingExtraMissionMstModel() const { return Find(progressingExtraMissionMstId); }
  std::vector<ExtraMissionMstModel> GetAchievedExtraMissionList() const;  // since the last visit
  int GetValidExtraMissionCount() const;
  int GetRestExtraMissionCount() const;  // with the present one

  // Cursors begin to show the way to the present mission, and end that.
  void SetProgressingExtraMissionMstModel() const {
    progressingExtraMissionMstModel = GetProcessingExtraMissionMstModel();
  }
  static void ResetExtraMissionTriggerType();

  [[clang::no_destroy]] static inline ExtraMissionMstModel progressingExtraMissionMstModel;  // none: no way is shown
  static inline int currentOrder = 0;  // of the last cursor that was shown

 private:
  ExtraMissionMstModel Find(int extraMissionMstId) const;

  std::vector<ExtraMissionMstModel> missions;  // of the event, by their priority
  int progressingExtraMissionMstId;
  std::vector<int> achievedExtraMissionMstIdList;
};

}  // namespace Varek::Model::ExtraMission

namespace Varek {
using Model::ExtraMission::ExtraMissionModel;
}  // namespace Varek
