#pragma once
#include <optional>
#include <string>

#include "engine/data/RecordJson.h"
#include "framework/Korvo.h"

namespace Korvo {

// An error that the game's server names in an answer which is sound otherwise.
struct BriscResError {
  std::string domain;
  int code = 0;
  std::string field;
  std::string reason;

  std::string Message() const;  // for the player: a reason such as "ServerText123" names a text of the server
  std::string ToString() const { return Message(); }

  // Whoever has the server's texts puts itself in here; until then the key stands for the text.
  static inline std::string (*localizeServer)(std::string_view key) = [](std::string_view key) {
    return std::string(key);
  };

  RECORD(BriscResError, domain, code, field, reason)
};

template <class T = void>
struct BriscResContainer;

template <>
struct BriscResContainer<void> {
  std::string ctag;
  int status = 0;  // not interpreted
  std::vector<BriscResError> errors;

  bool HasError() const { return !errors.empty(); }
  std::string ToString() const { return ToString({}); }  // for the log

  RECORD(BriscResContainer, ctag, status, errors)

 protected:
  std::string ToString(std::string_view payload) const;
};

template <class T>
struct BriscResContainer : BriscResContainer<> {
  std::optional<T> payload;

  std::string ToString() const { return BriscResContainer<>::ToString(payload ? ToLogText(*payload) : "(null)"); }

  RECORD(BriscResContainer, payload)
};

}  // namespace Korvo
