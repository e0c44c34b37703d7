#pragma once
#include "framework/http/brisc/BriscDataAPI.h"
#include "game/config/AppUrl.h"
#include "game/net/common/AppRecords.h"

namespace Varek::Net::Http::Common {

using ApiErrors = std::function<void(const std::vector<BriscResError>&)>;

// What the functions of an API class give, for tasks that wait for the answer.
template <class Res, class Req = BriscEmptyReq>
using ApiCall = BriscMsgPackAPI<Req, Res>;

template <class Req>
concept WithoutFields = std::is_same_v<Req, BriscEmptyReq> || std::is_same_v<Req, FieldlessReq>;

template <WithoutFields Req>
auto RequestWithoutFields() {
  if constexpr (std::is_same_v<Req, BriscEmptyReq>) {
    return std::nullopt;
  } else {
    return Req();
  }
}

struct ApiOptions {
  using ConnectError = std::function<void(IBriscAPI&, const KorvoHttpException&)>;

  bool isBackgroundConnection = false;  // the player goes on meanwhile
  bool isCDNConnection = false;         // from the content server
  ConnectError onConnectError;          // hears of a lost connection in place of the player
  std::function<void()> onCancel;       // the call was given up: for who has to know that it ended, however

  // In the background, where the player doesn't hear of a lost connection either.
  static ApiOptions Quiet() {
    return {.isBackgroundConnection = true, .onConnectError = [](auto&, const auto&) {}};
  }
};

// The one door to the game's server. A feature's calls are functions of a class of its own:
//
//   struct GuildApi {
//     static auto Join(int guildId, AnswerCallback<JoinRes> onSuccess, ApiErrors onError = {}) {
//       return AppMsgPackDataApi::Post<JoinRes>("/api/guild/join", JoinReq{.guildId = guildId}, onSuccess, onError);
//     }
//   };
//
// While a call runs the player can't touch anything, and after half a second a circle turns. Each call ends once: in
// onSuccess, in onError when the server has named errors that this feature is to deal with, or in neither when it was
// given up. Lost connections, maintenance and the like are asked or told to the player by themselves; a callback that
// touches a scene object is wrapped in Guarded.
class AppMsgPackDataApi {
 public:
  // Without a request record: Post<TRes>(url, std::nullopt, …).
  template <class TRes, class TReq>
  static CallWith<TReq, TRes> Post(const std::string& url, const TReq& request,
                                   const std::type_identity_t<AnswerCallback<TRes>>& onSuccess = {},
                                   const ApiErrors& onError = {}, const ApiOptions& options = {}) {
    return CallWith<TReq, TRes>(PostAny(url, request, valueType<TRes>, onSuccess, onError, options));
  }
  // The same for an answer whose class is known at run time only.
  static AnyCall PostAny(const std::string& url, RequestPayload request, const ValueType& answerType,
                         const AnyAnswerCallback& onSuccess, const ApiErrors& onError, const ApiOptions& options);

  // Calls that are under way no longer count, and their ends change nothing.
  static void ResetConnectionCount();
  // A call that has failed no longer keeps the mask up, though it has not ended. False for one that didn't.
  static bool Release(const IBriscAPI& call);
  // The player waits for a call.
  static bool IsBusy() { return !FrontCalls().empty(); }

 private:
  // A call counts once, also when its caller repeats it.
  struct Ticket {
    bool isFront = false;
    const IBriscAPI* call = nullptr;  // which owns the ticket
  };
  using TicketPtr = std::shared_ptr<Ticket>;
  static TicketPtr Begin(const std::string& url, const ApiOptions& options);
  static void End(const TicketPtr& ticket);
  static void Fail(const TicketPtr& ticket);
  static ApiOptions::ConnectError EndingWith(const TicketPtr& ticket, ApiOptions::ConnectError onConnectError);

  static std::vector<TicketPtr>& FrontCalls();  // that keep the mask up
  static void Withdraw(TicketPtr ticket);
};

}  // namespace Varek::Net::Http::Common

namespace Varek {
using Net::Http::Common::ApiCall;
using Net::Http::Common::ApiErrors;
using Net::Http::Common::ApiOptions;
using Net::Http::Common::AppMsgPackDataApi;
}  // namespace Varek
