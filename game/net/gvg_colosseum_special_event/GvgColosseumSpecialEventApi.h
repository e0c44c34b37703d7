#pragma once
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::GvgColosseumSpecialEvent {

struct GetEventTopRes {
  bool enablePointCalculate{};  // the event counts points
  uint64_t point{};             // the player's
  int navigatorTalkMstValue{};

  RECORD(GetEventTopRes, enablePointCalculate, point, navigatorTalkMstValue)
};

struct GvgColosseumSpecialEventApi {
  static constexpr PlainCall<GetEventTopRes> GetEventTop{"/api/gvg_special_event_ver2/get_event_top"};
};

}  // namespace Varek::Net::Http::GvgColosseumSpecialEvent

namespace Varek {
using Net::Http::GvgColosseumSpecialEvent::GvgColosseumSpecialEventApi;
}  // namespace Varek
