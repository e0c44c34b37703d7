/*
 * Shows the Api mask while front calls run and hides it when the last one ends. Begin hands out a
 * ticket that the same call gives back to End or Fail; background calls get an empty one, which
 * both ignore. The count and the generation are shared by all front calls.
 */
#include "game/net/http/common/AppMsgPackDataApi.h"

#include "engine/core/Log.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Net::Http::Common {

AppMsgPackDataApi::Ticket AppMsgPackDataApi::Begin(const std::string& url, const ApiOptions& options) {
  constexpr int manyConnections = 4;
  Log::Debug("{}", Config::AppUrl::GetApiUrl(url, options.isCDNConnection));
  if (options.isBackgroundConnection) return {};
  EventMaskCanvas::Instance()->Show(MaskType::Api);
  if (++frontConnectionCount > manyConnections) Log::Debug("{} calls at once with {}", frontConnectionCount, url);
  return {.isFront = true, .generation = generation};
}

void AppMsgPackDataApi::End(const Ticket& ticket) {
  // With calls A and B running the count is 2. If A fails, the count becomes 0 and the generation
  // moves on, so B's later End stops here instead of taking the count to -1.
  if (!ticket.isFront || ticket.generation != generation) return;
  if (--frontConnectionCount == 0) EventMaskCanvas::Instance()->Hide(MaskType::Api);
}

void AppMsgPackDataApi::Fail(const Ticket& ticket) {
  if (!ticket.isFront) return;
  // Comes with the hiding of all masks: the calls still running have lost theirs, so their tickets
  // must no longer count.
  ResetConnectionCount();
  EventMaskCanvas::Instance()->HideAllMasks();
}

void AppMsgPackDataApi::ResetConnectionCount() {
  frontConnectionCount = 0;
  generation++;
}

}  // namespace Varek::Net::Http::Common
