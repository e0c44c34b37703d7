#pragma once
#include "game/net/common/PlainCall.h"

// An event of the guild battles over several days, of which each has a result.
namespace Varek::Net::Http::GvgSpecialEvent {

struct GetTopRes {
  struct EventPeriod {
    DateTime startTime, endTime;
    RECORD(EventPeriod, startTime, endTime)
  };
  // Places in the pictures of the stamps.
  struct EventData {
    int resultDay1{}, resultDay2{}, resultDay3{}, resultDay4{}, resultDay5{};
    RECORD(EventData, resultDay1, resultDay2, resultDay3, resultDay4, resultDay5)
  };
  struct RewardList {
    int winNum{};  // how many wins it takes
    int objectType{}, objectId{}, num{};
    int rank{};  // only for guilds of this one
    RECORD(RewardList, winNum, objectType, objectId, num, rank)
  };

  GetTopRes::EventPeriod eventPeriod;
  int eventId{}, dayNum{}, maxDayNum{}, winNum{};
  GetTopRes::EventData eventData;
  std::vector<RewardList> rewardList;
  int detailRulePageAnnounceMstId{};
  int rank{};  // of the guild

  RECORD(GetTopRes, eventPeriod, eventId, dayNum, maxDayNum, winNum, eventData, rewardList, detailRulePageAnnounceMstId,
         rank)
};

struct GvgSpecialEventApi {
  static constexpr PlainCall<GetTopRes> GetTopData{"/api/gvg_special_event/get_event_top"};
};

}  // namespace Varek::Net::Http::GvgSpecialEvent
