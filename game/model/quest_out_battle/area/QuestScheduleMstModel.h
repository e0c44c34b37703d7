#pragma once
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/data/quest_out_battle/QuestOutBattleTypes.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::QuestOutBattle {

// When an event area is open. The functions give the device's clock readings; those of the record are Japan's.
class QuestScheduleMstModel : public Mst::MstModel<Data::Mst::QuestScheduleMstRecord> {
 public:
  using MstModel::MstModel;

  // A monthly schedule then has the dates of the round that begins in that month; any other stays as it is.
  QuestScheduleMstModel PlacedIn(int startYear, int startMonth) const;

  QuestEventType Type() const { return static_cast<QuestEventType>((*this)->type); }
  DateTime StartDate() const;
  DateTime EndDate() const;
  DateTime StartTime() const;
  DateTime EndTime() const;
  DateTime EverydayStartTime() const;
  DateTime EverydayEndTime() const;
  DateTime CreatedTime() const;

  // The first and the last day, each with its time of day.
  DateTime EventStartTime() const;
  DateTime EventEndTime() const;

  // For a schedule with daily hours, up to the end of today's: less than nothing once they are over.
  TimeSpan RemainTimeSpan() const;
  std::string RemainTimeText() const;
  bool IsEnd() const { return RemainTimeSpan().TotalSeconds() < 1; }

 private:
  friend struct QuestScheduleMstModelRepository;

  DateTime FirstDay() const;
  DateTime LastDay() const;

  std::optional<DateTime> month;  // its first day
};

struct QuestScheduleMstModelRepository : Mst::MstRepository<QuestScheduleMstModel> {
  static QuestScheduleMstModel GetByQuestScheduleMstId(int id) { return GetBy(&Record::questScheduleMstId, id); }
  static QuestScheduleMstModel GetByQuestAreaMstId(int id) { return GetBy(&Record::questAreaMstId, id); }
  // Those that lie wholly within these days.
  static std::vector<QuestScheduleMstModel> GetByQuestAreaMstIdAndPeriod(int questAreaMstId, DateTime startTime,
                                                                         DateTime endTime);
  // The first daily schedule of each starting time.
  static std::vector<QuestScheduleMstModel> GetGuerrillaQuestTimeSchedules();
};

}  // namespace Varek::Model::QuestOutBattle
