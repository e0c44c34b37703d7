#pragma once
#include <array>

#include "game/model/quest_out_battle/party/QuestFriendModel.h"
#include "game/model/quest_out_battle/party/UserQuestDataModel.h"
#include "game/model/quest_out_battle/stage/QuestJoinStageModel.h"

// Who may join the player's battles, and whose battles the player may join.
namespace Varek::Model::QuestOutBattle {

using QuestFriendModels = std::vector<Ptr<QuestFriendModel>>;

// The friends from whom up to four are chosen.
class QuestFriendSelectModel {
 public:
  enum class SortParamType { Rank, TotalPower };
  enum class SortOrderByType { Asc, Desc };

  explicit QuestFriendSelectModel(QuestFriendModels friends) : questFriendModelList(std::move(friends)) {}

  // The chosen ones first, whatever is searched for.
  QuestFriendModels QuestFriendModelList() const;
  SortParamType SortParam() const { return sortParam; }
  SortOrderByType SortOrderBy() const { return sortOrderBy; }
  void SetSortParam(SortOrderByType order, SortParamType param) {
    sortOrderBy = order;
    sortParam = param;
  }
  void SetNameSearchCondition(std::string beginning) { nameSearchCondition = std::move(beginning); }

  int SelectedFriendCount() const;
  bool CanSelectFriend(const QuestFriendModel& candidate) const;
  void SelectJoinFriend(QuestFriendModel& candidate) { candidate.ToggleJoinFriend(); }
  void UpdateLocalData() const;  // for SetUnitInfo to send

 private:
  QuestFriendModels questFriendModelList;
  SortParamType sortParam = SortParamType::TotalPower;
  SortOrderByType sortOrderBy = SortOrderByType::Desc;
  std::string nameSearchCondition;
};

// In the order of the screen's buttons.
enum class QuestSetUnitInfoViewType { Anyone, Friend, GuildMember, SpecificFriend, GuildMemberAndFriend };

struct QuestSetUnitInfoModel {
  QuestFriendModels questFriendModelList;  // the chosen ones
  QuestSetUnitInfoViewType viewType =
      CovnertJoinStatusToViewType(UserQuestDataModelRepository::GetOwnData().JoinStatus());

  bool ExitsJoinFriend() const { return !questFriendModelList.empty(); }
  void SetViewType(QuestSetUnitInfoViewType value);  // and stores it

  static QuestSetUnitInfoViewType CovnertJoinStatusToViewType(QuestJoinStatus status);
  static QuestJoinStatus CovnertViewTypeToJoinStatus(QuestSetUnitInfoViewType viewType);
};

// The battles of the join list's three tabs.
class QuestUnitTopModel {
 public:
  enum class TabType { Random, Friend, GuildMember };
  using Battles = std::vector<Ptr<QuestJoinStageModel>>;

  static QuestJoinStatus ConvertTabToJoinType(TabType tabType);
  // Those that the player's filter lets through.
  static Battles GetRefinedList(Battles battles);

  TabType Tab() const { return tab; }
  void SetTab(TabType value) { tab = value; }
  bool ExistsStageByTabType(TabType tabType) const { return !byTab.at(static_cast<size_t>(tabType)).empty(); }
  void SetQuestJoinStageModelList(TabType tabType, Battles battles) {
    byTab.at(static_cast<size_t>(tabType)) = std::move(battles);
  }

  // Of the tab that is shown.
  const Battles& QuestJoinStageModelList() const { return byTab.at(static_cast<size_t>(tab)); }
  QuestJoinStatus JoinStatus() const { return ConvertTabToJoinType(tab); }
  bool ExistsStage() const { return ExistsStageByTabType(tab); }
  std::string NotListJoinText() const;
  Ptr<QuestJoinStageModel> GetQuestJoinStageModelByQuestDataId(int questDataId) const;

 private:
  TabType tab = TabType::Random;
  std::array<Battles, 3> byTab;
};

}  // namespace Varek::Model::QuestOutBattle
