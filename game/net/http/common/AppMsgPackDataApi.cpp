#include "game/net/http/common/AppMsgPackDataApi.h"

#include "engine/core/Log.h"

namespace Varek::Net::Http::Common {

AppMsgPackDataApi::Ticket AppMsgPackDataApi::Begin(const std::string& url, const ApiOptions& options) {
  constexpr int manyConnections = 4;
  Log::Debug("{}", Config::AppUrl::GetApiUrl(url, options.isCDNConnection));
  if (options.isBackgroundConnection) return {};
  PENDING("blocks touches while a call runs");
  if (++frontConnectionCount > manyConnections) Log::Debug("{} calls at once with {}", frontConnectionCount, url);
  return {.isFront = true, .generation = generation};
}

void AppMsgPackDataApi::End(const Ticket& ticket) {
  if (!ticket.isFront || ticket.generation != generation) return;
  if (--frontConnectionCount == 0) PENDING("allows touches again when the last call has ended");
}

void AppMsgPackDataApi::Fail(const Ticket& ticket) {
  if (!ticket.isFront) return;
  ResetConnectionCount();
  PENDING("hides all masks");
}

void AppMsgPackDataApi::ResetConnectionCount() {
  frontConnectionCount = 0;
  generation++;
}

}  // namespace Varek::Net::Http::Common
