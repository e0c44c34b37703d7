#pragma once
#include <deque>
#include <map>

#include "engine/core/scene/Component.h"
#include "engine/net/WebRequest.h"
#include "partner/PaymentError.h"

namespace HolvetGameLib {

using OnFailure = std::function<void(int code, const std::string& description)>;

// Carries calls to one of the partner's services and brings the callers their answers. Every call ends in one of its
// two callbacks, once and never before the next frame; either of them may be left out. Main thread only.
class JeskReceiver : public Component {
 public:
  // Each service has a receiver of its own, which lives as long as the process.
  static JeskReceiver& Create(const char* name);

  // "serverUrl" of the configuration says where the service is.
  void Connect(std::string appId, std::string appSecret, const std::map<std::string, std::string>& config);
  const std::string& AppId() const { return appId; }

  void Call(const std::string& operation, Json arguments, std::function<void()> onSuccess, OnFailure onFailure);
  // The answer is made of the JSON object that the service sends. One that can't be made is a failure.
  template <class Answer>
  void Call(const std::string& operation, Json arguments, std::function<void(const Answer&)> onSuccess,
            OnFailure onFailure);
  static void FailUnreadable(const OnFailure& onFailure, const std::string& reason);
  // For a call that is heard once: to the partner, or to the game's server before there is a session.
  static int64_t NextNumber();

 private:
  struct Pending {
    Json arguments;
    std::function<void(const Json& data)> onSuccess;
    OnFailure onFailure;
  };
  void Enqueue(const std::string& operation, Pending call);
  Routine AnswerCalls(std::string operation);
  WebRequest::Options RequestFor(const std::string& operation, Json arguments) const;
  static void Deliver(const Pending& call, const std::string& answer);

  std::string appId, appSecret, serverUrl;
  std::map<std::string, std::deque<Pending>> calls;  // by operation; the first of each is under way
};

template <class Answer>
void JeskReceiver::Call(const std::string& operation, Json arguments, std::function<void(const Answer&)> onSuccess,
                        OnFailure onFailure) {
  const auto read = [onSuccess = std::move(onSuccess), onFailure](const Json& data) {
    std::optional<Answer> answer;
    try {
      answer.emplace(data);
    } catch (const std::exception& error) {
      return FailUnreadable(onFailure, std::string("[error] Json parse. ") + error.what());
    }
    if (onSuccess) onSuccess(*answer);
  };
  Enqueue(operation, {std::move(arguments), read, onFailure});
}

}  // namespace HolvetGameLib
