#pragma once
#include "engine/data/Record.h"
#include "framework/http/Connection.h"

namespace Korvo {

// How a plain API writes its requests and reads its answers.
class IConnectionProtocol {
 public:
  virtual ~IConnectionProtocol() = default;
  virtual std::string SerializeRequest(const void* record, const RecordType& type) const = 0;
  virtual std::string SerializeRequest() const = 0;  // without a record
  // Throws when the text is no such record. Called beside the main thread. An answer that says "nothing" leaves the
  // record as it is and gives false.
  virtual bool DeserializeResponse(std::string_view response, void* record, const RecordType& type) const = 0;
  virtual WebHeaders GetRequestHeaders(const std::string& url) const = 0;
};

class DefaultJsonProtocol : public IConnectionProtocol {
 public:
  std::string SerializeRequest(const void* record, const RecordType& type) const override;
  std::string SerializeRequest() const override { return "null"; }
  bool DeserializeResponse(std::string_view response, void* record, const RecordType& type) const override;
  WebHeaders GetRequestHeaders(const std::string& url) const override;
};

// Calls of other services than the game's own API. The callback gets the answer's record, or none for an empty answer;
// what can't be read goes to OnDeserializeError. A request that the protocol can't write counts as cancelled, and what
// the protocol threw reaches the caller.
class BasicAPI {
 public:
  template <class Res>
  using Finish = std::function<void(std::shared_ptr<const Res>)>;
  using Error = Callback<const KorvoHttpException&>;

  explicit BasicAPI(Ptr<IConnectionProtocol> protocol) : Protocol(std::move(protocol)) {}

  template <class Res>
  Ptr<Connection> Get(const std::string& url, Finish<Res> onFinish, Error onError = {}, Callback<> onCancel = {}) {
    return Run(GetConnection::Create(url, Protocol->GetRequestHeaders(url)), RecordTypeOf<Res>(),
               Untyped(std::move(onFinish)), std::move(onError), std::move(onCancel));
  }
  template <class Res, class Req>
  Ptr<Connection> Post(const std::string& url, const Req& request, Finish<Res> onSuccess, Error onError = {},
                       Callback<> onCancel = {}) {
    const auto write = [&] { return Protocol->SerializeRequest(&request, RecordTypeOf<Req>()); };
    return RunPost(url, write, RecordTypeOf<Res>(), Untyped(std::move(onSuccess)), std::move(onError),
                   std::move(onCancel));
  }
  template <class Res>
  Ptr<Connection> Post(const std::string& url, Finish<Res> onSuccess, Error onError = {}, Callback<> onCancel = {}) {
    const auto write = [&] { return Protocol->SerializeRequest(); };
    return RunPost(url, write, RecordTypeOf<Res>(), Untyped(std::move(onSuccess)), std::move(onError),
                   std::move(onCancel));
  }

  Ptr<IConnectionProtocol> Protocol;
  Event<const KorvoHttpException&> OnDeserializeError;

 private:
  using UntypedFinish = std::function<void(std::shared_ptr<void>)>;
  template <class Res>
  static UntypedFinish Untyped(Finish<Res> onFinish) {
    return [onFinish = std::move(onFinish)](const std::shared_ptr<void>& record) {
      if (onFinish) onFinish(std::static_pointer_cast<const Res>(record));
    };
  }
  Ptr<Connection> RunPost(const std::string& url, const std::function<std::string()>& writeBody, const RecordType& type,
                          UntypedFinish onFinish, Error onError, Callback<> onCancel);
  Ptr<Connection> Run(Ptr<Connection> connection, const RecordType& type, UntypedFinish onFinish, Error onError,
                      Callback<> onCancel);
  void Decode(const std::string& url, const std::string& text, const RecordType& type, const UntypedFinish& onFinish);
};

// The client for services that speak JSON. It lives as long as the process.
BasicAPI& JsonDataAPI();

}  // namespace Korvo
