#pragma once
#include <stdexcept>
#include <string>

namespace Standin {

// Ends a call with an error that the client is told of. Handlers throw it.
struct ApiError : std::runtime_error {
  explicit ApiError(int code, const std::string& reason = "") : std::runtime_error(reason), code(code) {}
  int code;
};

}  // namespace Standin
