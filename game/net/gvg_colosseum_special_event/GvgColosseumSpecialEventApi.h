/*
 * Declares the call that fetches the player's state in the special event, as a constant made of
 * its path and a function that logs the answer. The request has no fields, so a caller passes no
 * choice of event or player.
 */
#pragma once
#include "engine/core/Log.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::GvgColosseumSpecialEvent {

struct GetEventTopRes {
  bool enablePointCalculate{};  // the event counts points
  uint64_t point{};             // the player's
  int navigatorTalkMstValue{};

  RECORD(GetEventTopRes, enablePointCalculate, point, navigatorTalkMstValue)
};

struct GvgColosseumSpecialEventApi {
  static constexpr PlainCall<GetEventTopRes, FieldlessReq> GetEventTop{
      "/api/gvg_special_event_ver2/get_event_top", [](const GetEventTopRes& res) {
        // Written field by field, so a new field needs its own line here to show up in the log.
        Log::Debug("res.enablePointCalculate:{}", res.enablePointCalculate);
        Log::Debug("res.point:{}", res.point);
        Log::Debug("res.navigatorTalkMstValue:{}", res.navigatorTalkMstValue);
      }};
};

}  // namespace Varek::Net::Http::GvgColosseumSpecialEvent

namespace Varek {
using Net::Http::GvgColosseumSpecialEvent::GvgColosseumSpecialEventApi;
}  // namespace Varek
