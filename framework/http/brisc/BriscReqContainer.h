#pragma once
#include <optional>
#include <string>

#include "engine/data/Record.h"
#include "framework/Korvo.h"

namespace Korvo {

template <class T = void>
struct BriscReqContainer;

// What every request to the game's server carries beside its payload. A container made without arguments is empty, for
// reading into; ForPlayer takes the identity and the action time of this moment.
template <>
struct BriscReqContainer<void> {
  std::optional<std::string> uuid;
  uint32_t userId = 0;
  std::optional<std::string> sessionId;
  std::optional<std::string> actionToken;
  std::optional<std::string> ctag;  // never set
  int64_t actionTime = 0;

  static BriscReqContainer ForPlayer();

  RECORD(BriscReqContainer, uuid, userId, sessionId, actionToken, ctag, actionTime)
};

template <class T>
struct BriscReqContainer : BriscReqContainer<> {
  std::optional<T> payload;

  BriscReqContainer() = default;
  explicit BriscReqContainer(std::optional<T> payload)
      : BriscReqContainer<>(ForPlayer()), payload(std::move(payload)) {}

  RECORD(BriscReqContainer, payload)
};

// For calls that send or expect nothing.
struct BriscEmptyReq {
  RECORD(BriscEmptyReq)
};
struct BriscEmptyRes {
  RECORD(BriscEmptyRes)
};

}  // namespace Korvo
