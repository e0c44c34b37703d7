#pragma once
#include <set>

#include "partner/Payment.h"

// What the operations of Payment share. Nobody outside the library includes this.
namespace HolvetGameLib {

class PaymentService : public Component {
 public:
  static JeskReceiver& Receiver();
  static PaymentService& Instance();

  void Tell(Payment::MessageCode code, const std::string& message) const;
  // An order waits for its payment: from now on the store is asked for news, until none waits any more.
  void WatchPendingOrders();

  bool isInitialized = false;
  GamelibAPI::MessageHandlerDelegate messageHandler;
  std::map<std::string, Product> mProducts;  // all that were ever listed, by id
  std::string countryCode, currencyCode;
  std::multiset<std::string> ordersAtStore;  // purchase ids whose charge is under way
  std::set<std::string> loggedTitles;

 private:
  void OnCreate() override;
  void OnUpdate() override;
  void OnFocus();
  void AskForMessages();

  bool isWatching = false, isAsking = false;
  double nextAsking = 0;
};

// For answers of which the caller gets one member.
inline Payment::OnAnswer<PluginObjectBase> TextOf(const char* key, const Payment::OnAnswer<std::string>& onSuccess) {
  return [=](const PluginObjectBase& answer) {
    if (onSuccess) onSuccess(answer.getJson()[key].Text());
  };
}
// A service that has nothing to list may leave the object out.
struct ListAnswer : PluginObjectBase {
  explicit ListAnswer(const Json& data) : PluginObjectBase(data.IsObject() ? data : Json::Object()) {}
};
// An element that can't be read fails the whole answer.
template <class T, class Read>
Payment::OnAnswer<ListAnswer> ListBy(Read read, const Payment::OnAnswer<std::vector<T>>& onSuccess,
                                     const OnFailure& onFailure) {
  return [=](const ListAnswer& answer) {
    std::vector<T> list;
    try {
      list = read(answer);
    } catch (const std::invalid_argument& error) {
      return JeskReceiver::FailUnreadable(onFailure, std::string("[error] Json parse. ") + error.what());
    }
    if (onSuccess) onSuccess(list);
  };
}
template <class T>
Payment::OnAnswer<ListAnswer> ListOf(const char* key, const Payment::OnAnswer<std::vector<T>>& onSuccess,
                                     const OnFailure& onFailure) {
  return ListBy([key](const PluginObjectBase& answer) { return answer.readList<T>(key); }, onSuccess, onFailure);
}

}  // namespace HolvetGameLib
