#pragma once
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string>

#include "engine/core/Routine.h"

namespace Engine {

// Header names are compared without regard to case.
struct HeaderLess {
  using is_transparent = void;
  bool operator()(std::string_view a, std::string_view b) const;
};
using WebHeaders = std::map<std::string, std::string, HeaderLess>;

// One HTTP exchange, sent the moment it is made and carried out beside the main thread. Only http and https are spoken,
// redirects included; certificates are verified. Dropping the request ends it.
class WebRequest {
 public:
  struct Options {
    std::string url;
    std::string method;  // empty: POST with a body, GET without one
    WebHeaders headers;
    std::string body;
    // Gets the answer's bytes in pieces, on the network's thread, in place of Body(); false ends the exchange with an
    // error. An answer with a status of 400 or more goes to Body() nevertheless.
    std::function<bool(std::string_view)> receive;
    long receiveBufferSize = 0;  // the largest piece; 0: the library's choice
    long stallSeconds = 0;       // ends the exchange with an error after so long without a byte; 0: never
  };

  explicit WebRequest(Options options);
  ~WebRequest();
  WebRequest(const WebRequest&) = delete;
  WebRequest& operator=(const WebRequest&) = delete;

  const std::string& Url() const;
  bool IsDone() const;
  void Abort();

  // While it runs. Bytes moved grow with every byte in either direction; the length is 0 until it is known.
  int64_t BytesMoved() const;
  int64_t BytesReceived() const;
  int64_t ContentLength() const;

  // Once it is done.
  int Status() const;                // 0 when no answer came
  const std::string& Error() const;  // empty unless the exchange itself failed; a status of 400 is an answer
  const WebHeaders& Headers() const;
  const std::string& Body() const;

  class Waiting;
  Waiting operator co_await() const;

 private:
  struct Transfer;
  class Worker;
  std::shared_ptr<Transfer> transfer;
};

class WebRequest::Waiting final : public WaitFor<Waiting> {
 public:
  explicit Waiting(const WebRequest& request) : request(request) {}
  bool IsOver() override { return request.IsDone(); }

 private:
  const WebRequest& request;
};
inline WebRequest::Waiting WebRequest::operator co_await() const { return Waiting(*this); }

}  // namespace Engine
