/*
 * Fetches an event's areas from the server, joins each with its rows from the master tables, and
 * words what is left of an area that is opened with a key. Data comes in through the repositories
 * as plain records; the factories then look up map, area and schedule by the ids in them and
 * bundle the results into models for the event's top screen. QuestEventAreaDataModelRepository
 * reads the local table that the request fills, so its GetAll is only as fresh as the last fetch.
 * Later changes to a key-opened area are written into its existing model.
 */
#include "game/model/quest_out_battle/area/QuestEventModels.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/model/common/Mapped.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"

namespace Varek::Model::QuestOutBattle {

namespace {

using Texts = QuestOutBattleDefine;

// Names only the largest unit that is at least one, so 1 day and 5 hours reads as 1 day. The tests
// must run from days downwards for that. Time that has run out passes all three and gets the text
// for less than a minute.
std::string InWords(TimeSpan left) {
  if (left.Days() >= 1) return std::to_string(left.Days()) + Texts::lockQuestRemainTimeWhenOverOneDayText();
  if (left.Hours() >= 1) return std::to_string(left.Hours()) + Texts::lockQuestRemainTimeWhenOverOneHourText();
  if (left.Minutes() >= 1) return std::to_string(left.Minutes()) + Texts::lockQuestRemainTimeWhenOverOneMiniteText();
  return Texts::lockQuestRemainTimeWhenunderOneMiniteText();
}

}  // namespace

DateTime QuestEventLockQuestAreaDataModel::StartTime() const { return ServerTime::GetConvertTimeFromJst(startTime); }
DateTime QuestEventLockQuestAreaDataModel::EndTime() const { return ServerTime::GetConvertTimeFromJst(endTime); }
// The elapsed time is negative while the end lies ahead, so it is negated: an end two hours away
// gives plus two hours, and one that has passed gives less than nothing.
TimeSpan QuestEventLockQuestAreaDataModel::RemainTimeSpan() const { return -DateUtil::GetElapsedTimeSince(EndTime()); }

std::string QuestEventLockQuestAreaDataModel::RemainTimeText() const {
  // A closed area gets the "not open" text only when it has no way of opening set; with one set,
  // the text is empty.
  if (!isOpen) return OpenType() == LockQuestOpenType::None ? Texts::lockQuestEventNotOpenText() : "";
  const std::string prefix = Texts::lockQuestEventRemainText(), count = std::to_string(limitPlayCount);
  const TimeSpan left = RemainTimeSpan();
  // An end 365 days or more away counts as no end, and the two kinds that depend on time then show
  // nothing. With 364 days left the time is still shown.
  const bool hasEnd = left.Days() < 365;
  switch (OpenType()) {
    case LockQuestOpenType::Time: return hasEnd ? prefix + InWords(left) : "";
    case LockQuestOpenType::TimeAndPlayCount:
      if (!hasEnd) return "";
      return prefix + InWords(left) + Texts::lockQuestEventRemainNoPrefixText() + count +
             Texts::lockQuestEventRemainNoSuffixText();
    case LockQuestOpenType::PlayCount: return prefix + count + Texts::lockQuestEventRemainNoText();
    case LockQuestOpenType::ClearCount: return prefix + Texts::lockQuestEventClearRemainNoText(limitPlayCount);
    case LockQuestOpenType::None: break;
  }
  // Reached for an open area of type None, and for a number from the server that the enum doesn't
  // name.
  return "";
}

// Takes over only the state of opening. The area's id stays, so the map and area models that were
// looked up by it still belong to this record.
void QuestEventLockQuestAreaDataModel::UpdateQuestEventLockQuestAreaDataModel(
    const QuestEventLockQuestInfoModel& unlocked) {
  isOpen = unlocked.isOpen;
  openType = unlocked.openType;
  startTime = unlocked.startTime;
  endTime = unlocked.endTime;
  limitPlayCount = unlocked.limitPlayCount;
}

RoutineOf<Ptr<QuestEventDataModel>> QuestEventDataModelRepository::GetModel(ApiErrors onError) {
  const auto answer = co_await QuestOutBattleApi::GetVarekEventAreaList({}, onError);
  if (!answer) co_return nullptr;
  // One answer carries both lists, so the two tabs show the same moment.
  co_return MakePtr<QuestEventDataModel>(answer->eventAreaList,
                                         Wrapped<QuestEventLockQuestAreaDataModel>(answer->lockQuestAreaList));
}

RoutineOf<Loaded<QuestEventAreaDataModel>> QuestEventAreaDataModelRepository::GetModelList(ApiErrors onError) {
  // The answer is tested only for success; the list itself is then read from the local table.
  if (!co_await QuestOutBattleApi::GetVarekEventAreaList({}, onError)) co_return std::nullopt;
  co_return GetAll();
}

std::vector<QuestEventAreaDataModel> QuestEventAreaDataModelRepository::GetAll() {
  return Rdb::Instance().GetDataSync<EventAreaListRecord>().Copy();
}

Ptr<QuestEventAreaModel> QuestEventAreaModelFactory::Create(const QuestEventAreaDataModel& area) {
  // A master that isn't found leaves an empty model in its place and the area is still created, so
  // readers must test each master before using it.
  return MakePtr<QuestEventAreaModel>(area,
                                      QuestScheduleMstModelRepository::GetByQuestScheduleMstId(area.questScheduleMstId),
                                      VarekQuestMapMstModelRepository::GetByQuestAreaMstId(area.questAreaMstId),
                                      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(area.questAreaMstId));
}

std::vector<Ptr<QuestEventAreaModel>> QuestEventAreaModelFactory::CreateList(
    const std::vector<QuestEventAreaDataModel>& areas) {
  return Mapped(areas, Create);
}

Ptr<QuestEventLockQuestAreaModel> QuestEventLockQuestAreaModelFactory::Create(
    const QuestEventLockQuestAreaDataModel& area) {
  return MakePtr<QuestEventLockQuestAreaModel>(
      area, VarekQuestMapMstModelRepository::GetByQuestAreaMstId(area.questAreaMstId),
      VarekQuestAreaMstModelRepository::GetByQuestAreaMstId(area.questAreaMstId));
}

std::vector<Ptr<QuestEventLockQuestAreaModel>> QuestEventLockQuestAreaModelFactory::CreateList(
    const std::vector<QuestEventLockQuestAreaDataModel>& areas) {
  return Mapped(areas, Create);
}

std::vector<Ptr<QuestEventAreaModel>> QuestEventTopModel::DisplayQuestEventAreaModelList() const {
  // Works on a copy of the list, so hidden areas stay in the member. The pointers in both lists
  // lead to the same models.
  auto shown = questEventAreaModelList;
  // OrBlank lets an area without a schedule be tested too, against a blank row.
  std::erase_if(shown, [](const auto& area) { return area->questScheduleMstModel.OrBlank().isNotDisplay; });
  return shown;
}

// Goes from a map to the hard map of the same event group, and takes the first area there. The
// result is empty when the map is missing, the group has no hard level, or the hard map has no
// areas.
static VarekQuestAreaMstModel HardPartnerOf(const VarekQuestMapMstModel& map) {
  if (!map) return {};
  const auto hard = VarekQuestMapMstModelRepository::GetByMapTypeAndGroupAndLevel(QuestMapType::Event, map.MapGroup(),
                                                                                  QuestLevelType::Hard);
  if (!hard) return {};
  const auto areas = VarekQuestAreaMstModelRepository::GetListByQuestMapMstId(hard->questMapMstId);
  return areas.empty() ? VarekQuestAreaMstModel() : areas.front();
}

std::vector<int> QuestEventAreaModel::JoinableAreaMstIds() const {
  std::vector<int> ids;
  // The area's own id comes first and the hard one second. Either is left out when it has no
  // master or its unCombatFlag is set, so the list may be empty.
  for (const auto& area : {varekQuestAreaMstModel, HardPartnerOf(varekQuestMapMstModel)})
    if (area && !area->unCombatFlag) ids.push_back(area->questAreaMstId);
  return ids;
}

}  // namespace Varek::Model::QuestOutBattle
