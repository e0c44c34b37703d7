/*
 * Posts calls to the game's server and keeps the touch mask up while the player has to wait for
 * one. Begin gives each call a ticket and lists those of front calls; the callbacks hold the
 * ticket and take it off the list when the call ends. The mask goes when the last listed ticket
 * does, while a failed front call clears the whole list at once. Tickets of background calls are
 * never listed, so their ends leave the mask alone.
 */
#include "game/net/common/AppMsgPackDataApi.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/event_handler/common/IEventMask.h"

namespace Varek::Net::Http::Common {

AnyCall AppMsgPackDataApi::PostAny(const std::string& url, RequestPayload request, const ValueType& answerType,
                                   const AnyAnswerCallback& onSuccess, const ApiErrors& onError,
                                   const ApiOptions& options) {
  const auto ticket = Begin(url, options);
  AnyCall started = BriscDataAPI::PostAny(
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
  // Release finds a ticket by this address, which is known only once the call has been made.
  ticket->call = started.Get();
  return started;
}

AppMsgPackDataApi::TicketPtr AppMsgPackDataApi::Begin(const std::string& url, const ApiOptions& options) {
  constexpr size_t manyConnections = 4;
  Log::Debug("{}", Config::AppUrl::GetApiUrl(url, options.isCDNConnection));
  if (options.isBackgroundConnection) return std::make_shared<Ticket>();
  IEventMask::Instance()->Show(MaskType::Api);
  auto& calls = FrontCalls();
  calls.push_back(std::make_shared<Ticket>(Ticket{.isFront = true}));
  if (calls.size() > manyConnections) {
    Log::Debug("<size=15>url: {}</size>", url);
    Log::Debug("<size=15>FrontConnectionCount: {}</size>", calls.size());
  }
  return calls.back();
}

std::vector<AppMsgPackDataApi::TicketPtr>& AppMsgPackDataApi::FrontCalls() {
  // Never destroyed, so a call that ends while the program shuts down still finds the list.
  static auto& calls = *new std::vector<TicketPtr>;
  return calls;
}

// The ticket is taken by value because Release passes an element of this very list, which erasing
// would change under a reference. A ticket no longer listed hides nothing, so an end after a reset
// can't take down the mask of a newer call.
void AppMsgPackDataApi::Withdraw(TicketPtr ticket) {
  if (std::erase(FrontCalls(), ticket) > 0 && !IsBusy()) IEventMask::Instance()->Hide(MaskType::Api);
}

void AppMsgPackDataApi::End(const TicketPtr& ticket) {
  ticket->isFront = false;
  Withdraw(ticket);
}

bool AppMsgPackDataApi::Release(const IBriscAPI& call) {
  auto found = std::ranges::find(FrontCalls(), &call, &Ticket::call);
  // A call can fail while it is still being posted, before its ticket knows it.
  if (found == FrontCalls().end()) found = std::ranges::find(FrontCalls(), nullptr, &Ticket::call);
  if (found == FrontCalls().end()) return false;
  Withdraw(*found);
  return true;
}

// Acts once for a front call, and not after End has cleared the flag. The other calls under way
// lose their place in the list too, so their later ends withdraw nothing.
void AppMsgPackDataApi::Fail(const TicketPtr& ticket) {
  if (!std::exchange(ticket->isFront, false)) return;
  ResetConnectionCount();
  IEventMask::Instance()->HideAllMasks();
}

ApiOptions::ConnectError AppMsgPackDataApi::EndingWith(const TicketPtr& ticket,
                                                       ApiOptions::ConnectError onConnectError) {
  // Without a handler the result stays empty, as a wrapper would look like a handler that had been
  // set.
  if (!onConnectError) return {};
  return [ticket, onConnectError = std::move(onConnectError)](IBriscAPI& call, const KorvoHttpException& error) {
    End(ticket);
    onConnectError(call, error);
  };
}

void AppMsgPackDataApi::ResetConnectionCount() { FrontCalls().clear(); }

}  // namespace Varek::Net::Http::Common
