#pragma once
#include <exception>
#include <stdexcept>
#include <string>

#include "engine/net/WebRequest.h"
#include "framework/Korvo.h"

namespace Korvo {

class WWW;

// Why an exchange with a server failed. An answer of the server that names errors of the game is none of these.
class KorvoHttpException : public std::runtime_error {
 public:
  enum class Reason {
    Unknown,
    Offline,
    Timeout,
    NetworkError,
    EncodeError,
    DecodeError,
    ClientError,
    ServerError,
    CallbackException
  };

  KorvoHttpException(Reason reason, const std::string& message);
  // Takes over what the request knows; its error text is the exception's message, `message` the raw one.
  KorvoHttpException(Reason reason, const std::string& message, const WWW& www);
  KorvoHttpException(Reason reason, const std::string& url, std::exception_ptr inner);

  Reason ErrorReason() const { return reason; }
  const std::string& RawErrorMessage() const { return rawErrorMessage; }
  const std::string& Url() const { return url; }
  int StatusCode() const { return statusCode; }  // 0 below 400
  const WebHeaders& ResponseHeaders() const { return responseHeaders; }
  const std::string& Response() const { return response; }
  bool HasResponse() const { return !response.empty(); }
  std::exception_ptr Inner() const { return inner; }
  std::string ToString() const;

 private:
  Reason reason;
  std::string rawErrorMessage;
  std::string url;
  int statusCode = 0;
  WebHeaders responseHeaders;
  std::string response;
  std::exception_ptr inner;
};

const char* ToText(KorvoHttpException::Reason reason);

}  // namespace Korvo
