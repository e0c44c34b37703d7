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

// The code of a refusal that has none of its own, as for an id that no master has.
constexpr int refusedRequest = 10'001;

inline void Require(bool holds, const char* reason) {
  if (!holds) throw ApiError(refusedRequest, reason);
}

// For the answers that tell of a refusal themselves: all else in them is empty, and their `success` false.
template <class Res>
Res OrRefusal(std::string Res::* message, auto answer) {
  try {
    return answer();
  } catch (const ApiError& refusal) {
    Res refused;
    refused.*message = refusal.what();
    return refused;
  }
}

}  // namespace Standin
