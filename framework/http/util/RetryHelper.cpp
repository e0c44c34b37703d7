/*
 * Collects failed connections so that they can be sent again or cancelled together. Between
 * Install and Uninstall a newly reported error passes a default decision and the filter listeners,
 * and then its operation is either abandoned or put on the shared list. The first one on an empty
 * list raises OnFirstError; the list then waits for a call to resume or cancel them all. Beside
 * that, a keeper pings one address from a coroutine that runs while its URL is set.
 */
#include "framework/http/util/RetryHelper.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

using Reason = KorvoHttpException::Reason;

static std::vector<Ptr<WwwOperation>>& Suspended() {
  // Allocated and never deleted, so the list stays usable while other static objects are destroyed
  // at exit.
  static auto& operations = *new std::vector<Ptr<WwwOperation>>;
  return operations;
}

const std::vector<Ptr<WwwOperation>>& RetryHelper::SuspendedConnections() { return Suspended(); }

Signal<NetworkUnreachableArgs&>& RetryHelper::OnNetworkUnreachable() {
  static auto& signal = *new Signal<NetworkUnreachableArgs&>;
  return signal;
}
Signal<Reason, const std::string&>& RetryHelper::OnFirstError() {
  static auto& signal = *new Signal<Reason, const std::string&>;
  return signal;
}
Signal<FilterConnectionArg&>& RetryHelper::OnFilterConnection() {
  static auto& signal = *new Signal<FilterConnectionArg&>;
  return signal;
}
Signal<const AbandonConnectionArg&>& RetryHelper::OnAbandonConnection() {
  static auto& signal = *new Signal<const AbandonConnectionArg&>;
  return signal;
}

std::string AbandonConnectionArg::ToString() const {
  return std::string("[abandon] reason = ") + ToText(Reason) + "\n" + ConnectionOperation.ToString();
}

static bool NeedsSuspend(const KorvoHttpException& exception) {
  switch (exception.ErrorReason()) {
    case Reason::DecodeError:
    case Reason::ClientError:
    // A 404 is abandoned by default; the same reasons with another status code are kept for a new
    // attempt.
    case Reason::ServerError: return exception.StatusCode() != 404;
    case Reason::Offline:
    case Reason::Timeout:
    case Reason::NetworkError: return true;
    case Reason::Unknown:
    case Reason::EncodeError:
    case Reason::CallbackException: break;
  }
  return false;
}

static void HandleConnectionError(WwwOperation& operation, const KorvoHttpException& exception) {
  const auto shared = operation.Shared();
  // An operation that already waits isn't added again, or a resume would enqueue it twice.
  if (std::find(Suspended().begin(), Suspended().end(), shared) != Suspended().end()) return;
  const auto reason = exception.ErrorReason();
  // The switch above gives only a default: the listeners get this struct by reference, and the
  // flag is read after they have run.
  FilterConnectionArg filter{reason, operation, NeedsSuspend(exception)};
  RetryHelper::OnFilterConnection().Dispatch(filter);
  if (!filter.NeedsSuspend) {
    Log::Debug("[HTTP Retry] abandon error \"{}\"", ToText(reason));
    RetryHelper::OnAbandonConnection().Dispatch({reason, operation});
    operation.Reset();
    operation.Cancel();
    return;
  }
  Log::Debug("[HTTP Retry] an error arrived \"{}\"", ToText(reason));
  Suspended().push_back(shared);
  // Only the step from an empty list to one entry is announced. Later failures join silently until
  // the list has been emptied.
  if (Suspended().size() > 1) return;
  Log::Debug("[HTTP Retry] signal OnFirstError");
  RetryHelper::OnFirstError().Dispatch(
      reason, exception.RawErrorMessage().empty() ? std::string(exception.what()) : exception.RawErrorMessage());
}

static void ForwardNetworkUnreachable(NetworkUnreachableArgs& args) {
  RetryHelper::OnNetworkUnreachable().Dispatch(args);
}

void RetryHelper::Install() {
  ConnectionOperationScheduler::OnConnectionError().AddListener(&HandleConnectionError);
  ConnectionOperationScheduler::OnNetworkUnreachable().AddListener(&ForwardNetworkUnreachable);
}

void RetryHelper::Uninstall() {
  ConnectionOperationScheduler::OnConnectionError().RemoveListener(&HandleConnectionError);
  ConnectionOperationScheduler::OnNetworkUnreachable().RemoveListener(&ForwardNetworkUnreachable);
  // The listeners go first, so an error that arrives during the cancelling can't suspend anything
  // anew.
  CancelSuspendedConnections();
}

void RetryHelper::ResumeSuspendedConnections() {
  // The list is emptied before the loop, so an operation that fails again at once can join it anew
  // without disturbing the iteration.
  for (const auto& operation : std::exchange(Suspended(), {})) {
    operation->Reset();
    ConnectionOperationScheduler::Enqueue(operation);
  }
}

void RetryHelper::CancelSuspendedConnections() {
  for (const auto& operation : std::exchange(Suspended(), {})) {
    operation->Reset();
    operation->Cancel();
  }
}

namespace {
struct Keeper {
  int intervalSeconds = 20;
  std::string url;  // empty while it is off
  double nextPollTime = 0;
};
Keeper& GetKeeper() {
  static auto& keeper = *new Keeper;
  return keeper;
}

// Looks about once a second whether the ping is due, so a new URL, a moved timer or a switch-off
// is noticed without waking the coroutine from outside.
Routine Poll() {
  while (!GetKeeper().url.empty()) {
    if (Time::UnscaledNow() < GetKeeper().nextPollTime) {
      co_await UnscaledSeconds(1);
      continue;
    }
    Log::Debug("ConnectivityKeeper.Ping");
    const WWW request(GetKeeper().url);
    co_await request;
    constexpr double tooLong = 10;
    // Measured from the due time, not from the sending: due at 100 and finished at 111 gives 11,
    // which warns. A ResetTimer during the request moves the due time and so hides the delay.
    if (const double late = Time::UnscaledNow() - GetKeeper().nextPollTime; late >= tooLong)
      Log::Warning("ConnectivityKeeper.Ping took {} seconds; it seems not effective", late);
    ConnectivityKeeper::ResetTimer();
  }
}
}  // namespace

int ConnectivityKeeper::PollingIntervalSeconds() { return GetKeeper().intervalSeconds; }
// Counts from the next ResetTimer on; a ping that is already scheduled keeps its time.
void ConnectivityKeeper::SetPollingIntervalSeconds(int value) { GetKeeper().intervalSeconds = value; }
void ConnectivityKeeper::ResetTimer() { GetKeeper().nextPollTime = Time::UnscaledNow() + GetKeeper().intervalSeconds; }
void ConnectivityKeeper::Deactivate() { GetKeeper().url.clear(); }

void ConnectivityKeeper::Activate(const std::string& url) {
  static TaskHandle polling;
  if (GetKeeper().url == url) return;
  GetKeeper().url = url;
  ResetTimer();
  // After a quick Deactivate and Activate the old coroutine may still be running and goes on with
  // the new URL; starting another would leave two loops.
  if (!polling.IsRunning()) polling = KorvoCoroutine::Process(Poll());
}

}  // namespace Korvo
