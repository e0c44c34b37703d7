/*
 * Keeps the choice of who may join the player's battles and filters the battles the player may
 * join. The friend picker sorts and limits the candidates, then UpdateLocalData writes the chosen
 * ids, their records and the join status; SetViewType writes only the status. Both end in
 * StoreUnsent, which marks the settings as modified. The join list works apart from this, holding
 * its battles by tab.
 */
#include "game/model/quest_out_battle/party/QuestPartyModels.h"

#include <algorithm>

#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/model/common/Mapped.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"

namespace Varek::Model::QuestOutBattle {

using Define = QuestOutBattleDefine;

// By QuestSetUnitInfoViewType.
static constexpr QuestJoinStatus joinStatuses[] = {QuestJoinStatus::Anyone, QuestJoinStatus::Friend,
                                                   QuestJoinStatus::GuildMember, QuestJoinStatus::SpecificFriend,
                                                   QuestJoinStatus::GuildMemberAndFriend};

static void StoreUnsent(QuestJoinStatus status) {
  // The status goes first, so that Modify is set only once the new status is stored.
  UserQuestDataModelRepository::SetJoinStatus(status);
  QuestUserStoredDataModelRepository::SetJoinFriendSettingStatusType(
      QuestUserStoredDataModel::JoinFriendSettingStatusType::Modify);
}

QuestFriendModels QuestFriendSelectModel::QuestFriendModelList() const {
  QuestFriendModels shown = questFriendModelList;
  // Chosen friends stay even if the search does not match them; the rest must begin with the
  // searched text, case included.
  std::erase_if(shown, [this](const auto& each) {
    return !each->hasSetJoinFriend && !each->questFriendDataModel.name.starts_with(nameSearchCondition);
  });
  // False sorts before true, so chosen friends lead. Descending order negates the key: powers 500
  // and 900 become -500 and -900, which puts 900 first. Equal keys keep the list's order.
  std::ranges::stable_sort(shown, {}, [this](const auto& each) {
    const auto& data = each->questFriendDataModel;
    const int64_t key = sortParam == SortParamType::Rank ? data.level : data.totalPower;
    return std::pair(!each->hasSetJoinFriend, sortOrderBy == SortOrderByType::Asc ? key : -key);
  });
  return shown;
}

int QuestFriendSelectModel::SelectedFriendCount() const {
  return static_cast<int>(
      std::ranges::count_if(questFriendModelList, [](const auto& each) { return each->hasSetJoinFriend; }));
}

bool QuestFriendSelectModel::CanSelectFriend(const QuestFriendModel& candidate) const {
  // A chosen friend can still be dropped when the limit is reached. SelectJoinFriend does not
  // check the limit, so callers must ask here first.
  return candidate.hasSetJoinFriend || SelectedFriendCount() < Define::maxQuestFriendNum;
}

void QuestFriendSelectModel::UpdateLocalData() const {
  QuestFriendModels chosen = QuestFriendModelList();
  std::erase_if(chosen, [](const auto& each) { return !each->hasSetJoinFriend; });
  auto ids = Mapped(chosen, [](const auto& each) { return each->questFriendDataModel.userId; });
  // Fills empty slots with 0: with a limit of 4, friends 12 and 7 become 12, 7, 0, 0. The four
  // reads below need the limit to be at least 4.
  ids.resize(Define::maxQuestFriendNum);
  UserQuestDataModelRepository::SetJoinFriend(ids[0], ids[1], ids[2], ids[3]);
  QuestFriendDataModelRepository::UpdateByModelList(chosen);
  StoreUnsent(QuestJoinStatus::SpecificFriend);
}

void QuestSetUnitInfoModel::SetViewType(QuestSetUnitInfoViewType value) {
  viewType = value;
  StoreUnsent(CovnertViewTypeToJoinStatus(value));
}

QuestSetUnitInfoViewType QuestSetUnitInfoModel::CovnertJoinStatusToViewType(QuestJoinStatus status) {
  // A status without a button, such as Disable, shows as Anyone.
  const auto found = std::ranges::find(joinStatuses, status);
  return static_cast<QuestSetUnitInfoViewType>(found == std::end(joinStatuses) ? 0 : found - joinStatuses);
}

QuestJoinStatus QuestSetUnitInfoModel::CovnertViewTypeToJoinStatus(QuestSetUnitInfoViewType viewType) {
  const auto index = static_cast<size_t>(viewType);
  // A negative value turns into a huge index and so falls back to Anyone, like one past the end.
  return joinStatuses[index < std::size(joinStatuses) ? index : 0];
}

QuestJoinStatus QuestUnitTopModel::ConvertTabToJoinType(TabType tabType) {
  switch (tabType) {
    case TabType::Random: return QuestJoinStatus::Anyone;
    case TabType::Friend: return QuestJoinStatus::Friend;
    case TabType::GuildMember: return QuestJoinStatus::GuildMember;
  }
  return QuestJoinStatus::Disable;
}

QuestUnitTopModel::Battles QuestUnitTopModel::GetRefinedList(Battles battles) {
  if (!CombatRefinementConfigValue::IsRefine()) return battles;
  const auto filter = CombatRefinementConfigValue::GetConfigValue();
  std::erase_if(battles, [&](const auto& battle) {
    if (!battle->varekQuestMapMstModel) return true;
    const QuestMapType type = battle->varekQuestMapMstModel.MapType();
    // Apart from events, only Normal maps stay, and only if the filter includes quests.
    if (type != QuestMapType::Event) return type != QuestMapType::Normal || !filter.isIncludeQuest;
    // An event area missing from the filter stays; only an entry set to false removes it.
    const auto choice = filter.questAreaMstIdDic.find(battle->questJoinStageDataModel.questAreaMstId);
    return choice != filter.questAreaMstIdDic.end() && !choice->second;
  });
  return battles;
}

std::string QuestUnitTopModel::NotListJoinText() const {
  switch (tab) {
    case TabType::Random: return Define::notListJoinTextAsNotFoundPlayer();
    case TabType::Friend: return Define::notListJoinTextAsNotFoundFriend();
    case TabType::GuildMember: return Define::notListJoinTextAsNotFoundGuildMember();
  }
  return "";
}

Ptr<QuestJoinStageModel> QuestUnitTopModel::GetQuestJoinStageModelByQuestDataId(int questDataId) const {
  // Looks only in the shown tab, so a battle held under another tab gives null.
  for (const auto& battle : QuestJoinStageModelList())
    if (battle->questJoinStageDataModel.questDataId == questDataId) return battle;
  return nullptr;
}

}  // namespace Varek::Model::QuestOutBattle
