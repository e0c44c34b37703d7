/*
 * Sends requests and turns their answers into records whose type is known only at run time. The
 * body is written on the calling thread, the answer is decoded in the background, and the outcome
 * returns to the main thread: the record to onFinish, an unreadable answer to OnDeserializeError.
 * Failures of the connection itself go to onError.
 */
#include "framework/http/BasicAPI.h"

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/data/RecordJson.h"
#include "framework/common/KorvoCoroutine.h"

namespace Korvo {

std::string DefaultJsonProtocol::SerializeRequest(const void* record, const RecordType& type) const {
  return ToJson(record, type).Write();
}

bool DefaultJsonProtocol::DeserializeResponse(std::string_view response, void* record, const RecordType& type) const {
  // An answer without content is no error: on false, Decode hands a null record to onFinish.
  if (response.empty() || response == "null") return false;
  std::string error;
  const auto json = Json::Parse(response, &error);
  if (!json || !FromJson(*json, record, type, error)) throw std::runtime_error(error);
  return true;
}

WebHeaders DefaultJsonProtocol::GetRequestHeaders(const std::string&) const {
  return {{"Content-Type", "application/json; charset=utf-8"}};
}

Ptr<Connection> BasicAPI::RunPost(const std::string& url, const std::function<std::string()>& writeBody,
                                  const RecordType& type, UntypedFinish onFinish, Error onError, Callback<> onCancel) {
  std::string body;
  try {
    body = writeBody();
  } catch (...) {
    LogCurrentException(("writing the request for " + url).c_str());
    // No connection exists yet that could report the end, so onCancel is called here before the
    // exception goes on to the caller.
    if (onCancel) onCancel();
    throw;
  }
  return Run(PostConnection::Create(url, std::move(body), Protocol->GetRequestHeaders(url)), type, std::move(onFinish),
             std::move(onError), std::move(onCancel));
}

Ptr<Connection> BasicAPI::Run(Ptr<Connection> connection, const RecordType& type, UntypedFinish onFinish, Error onError,
                              Callback<> onCancel) {
  connection->SetEventHandlers(
      [this, &type, onFinish = std::move(onFinish), url = connection->Url](WWW& www) {
        // The text is taken out of www now and travels by value. The type and this object are only
        // referred to, so both must outlive the decoding.
        Background::Run([=, this, &type, text = www.Text()] { Decode(url, text, type, onFinish); });
      },
      std::move(onError), std::move(onCancel));
  return connection->Start();
}

void BasicAPI::Decode(const std::string& url, const std::string& text, const RecordType& type,
                      const UntypedFinish& onFinish) {
  try {
    auto record = type.Create();
    if (!Protocol->DeserializeResponse(text, record.get(), type)) record = nullptr;
    KorvoCoroutine::RunInMainThread([=] { onFinish(record); });
  } catch (const std::exception& e) {
    Log::Error("The answer of {} can't be read: {}", url, e.what());
    // Keeps the current exception inside the error, so that the cause reaches the main thread with
    // it.
    const KorvoHttpException error(KorvoHttpException::Reason::DecodeError, url, std::current_exception());
    KorvoCoroutine::RunInMainThread([this, error] { OnDeserializeError(error); });
  }
}

BasicAPI& JsonDataAPI() {
  // Never deleted, so decoding that is still under way can go on using it.
  static auto& api = *new BasicAPI(MakePtr<DefaultJsonProtocol>());
  return api;
}

}  // namespace Korvo
