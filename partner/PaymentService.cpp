#include "partner/PaymentService.h"

#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/ui/Input.h"

namespace HolvetGameLib {

constexpr double secondsBetweenAskings = 10;

JeskReceiver& PaymentService::Receiver() {
  static auto& receiver = JeskReceiver::Create("JeskReceiver");
  return receiver;
}

PaymentService& PaymentService::Instance() {
  static auto& service = *Receiver().GetObject().AddComponent<PaymentService>();
  return service;
}

void PaymentService::OnCreate() {
  Input::OnEvent().Add(Guarded(this, [this](const InputEvent& event) {
    if (const auto* focus = std::get_if<FocusEvent>(&event); focus && focus->focused) OnFocus();
  }));
}

void PaymentService::OnFocus() {
  const bool isCanceling = Payment::_tryCancelingSubmit();
  Log::Debug("tryCancelingSubmit: {}", isCanceling);
  nextAsking = 0;
}

void PaymentService::Tell(Payment::MessageCode code, const std::string& message) const {
  if (const auto handler = messageHandler) Protect("messageHandler", [&] { handler(code, message); });
}

void PaymentService::WatchPendingOrders() {
  isWatching = true;
  nextAsking = Time::UnscaledNow() + secondsBetweenAskings;
}

void PaymentService::OnUpdate() {
  if (isWatching && !isAsking && Time::UnscaledNow() >= nextAsking) AskForMessages();
}

// The messages follow from the state of the orders, so an answer that is lost loses none.
void PaymentService::AskForMessages() {
  isWatching = false;
  isAsking = true;
  const auto hear = [this](const PluginObjectBase& answer) {
    isAsking = false;
    if (answer.getJson()["has_pending_order"].Bool()) WatchPendingOrders();
    for (const Json& message : answer.getJson()["messages"].Items())
      Tell(static_cast<Payment::MessageCode>(message["code"].Int()), message["message"].Text());
  };
  Receiver().Call<PluginObjectBase>("messageHandler", {}, hear, [this](int, const std::string&) {
    isAsking = false;
    WatchPendingOrders();
  });
}

}  // namespace HolvetGameLib
