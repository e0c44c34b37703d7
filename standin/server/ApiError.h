#pragma once
#include <stdexcept>
#include <string>

#include "engine/data/MessagePack.h"

namespace Standin {

// Ends a call with an error that the client is told of. Handlers throw it; some refusals bring an answer with them.
struct ApiError : std::runtime_error {
  explicit ApiError(int code, const std::string& reason = "") : std::runtime_error(reason), code(code) {}
  template <class Result>
  ApiError(int code, const std::string& reason, const Result& result)
      : std::runtime_error(reason), code(code), result(Engine::Pack(result, Engine::PackedBy::Server)) {}

  int code;
  std::string result;  // packed, or empty
};

}  // namespace Standin
