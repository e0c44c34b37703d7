#include "game/net/common/AppMsgPackDataApi.h"

#include "engine/core/Log.h"
#include "game/view/common_canvas/EventMaskCanvas.h"

namespace Varek::Net::Http::Common {

AnyCall AppMsgPackDataApi::PostAny(const std::string& url, RequestPayload request, const ValueType& answerType,
                                   const AnyAnswerCallback& onSuccess, const ApiErrors& onError,
                                   const ApiOptions& options) {
  const auto ticket = Begin(url, options);
  return BriscDataAPI::PostAny(
      Config::AppUrl::GetApiUrl(url, options.isCDNConnection), request, answerType,
      [ticket, onSuccess](BriscAPI& call) {
        End(ticket);
        onSuccess.Call(call.ResponsePayload());
      },
      [ticket, onError](BriscAPI& call) {
        Fail(ticket);
        // A copy, as the callback may start the call again.
        if (onError)
          onError(call.ResponseContainer() ? call.ResponseContainer()->errors : std::vector<BriscResError>());
      },
      [ticket, onCancel = options.onCancel] {
        End(ticket);
        if (onCancel) onCancel();
      },
      EndingWith(ticket, options.onConnectError));
}

AppMsgPackDataApi::TicketPtr AppMsgPackDataApi::Begin(const std::string& url, const ApiOptions& options) {
  constexpr int manyConnections = 4;
  Log::Debug("{}", Config::AppUrl::GetApiUrl(url, options.isCDNConnection));
  if (options.isBackgroundConnection) return std::make_shared<Ticket>();
  EventMaskCanvas::Instance()->Show(MaskType::Api);
  if (++frontConnectionCount > manyConnections) Log::Debug("{} calls at once with {}", frontConnectionCount, url);
  return std::make_shared<Ticket>(Ticket{.isFront = true, .generation = generation});
}

void AppMsgPackDataApi::End(const TicketPtr& ticket) {
  if (!std::exchange(ticket->isFront, false) || ticket->generation != generation) return;
  if (--frontConnectionCount == 0) EventMaskCanvas::Instance()->Hide(MaskType::Api);
}

void AppMsgPackDataApi::Fail(const TicketPtr& ticket) {
  if (!std::exchange(ticket->isFront, false)) return;
  ResetConnectionCount();
  EventMaskCanvas::Instance()->HideAllMasks();
}

ApiOptions::ConnectError AppMsgPackDataApi::EndingWith(const TicketPtr& ticket,
                                                       ApiOptions::ConnectError onConnectError) {
  if (!onConnectError) return {};
  return [ticket, onConnectError = std::move(onConnectError)](IBriscAPI& call, const KorvoHttpException& error) {
    End(ticket);
    onConnectError(call, error);
  };
}

void AppMsgPackDataApi::ResetConnectionCount() {
  frontConnectionCount = 0;
  generation++;
}

}  // namespace Varek::Net::Http::Common
