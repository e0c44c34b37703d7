#pragma once
#include <cstdint>
#include <string>

#include "engine/data/Record.h"
#include "framework/Korvo.h"

namespace Korvo {

ENUM(EUserStatus, None = 0, NewUserStatus = 100, NormalUserStatus = 200, ClearUserStatus = 201, BannedUserStatus = 300,
     UnknownUserStatus = 999)
ENUM(BanType, None = 0, CannotLogin = 1, All = 255)

// Who calls: every request carries a copy of this. The login fills it in; main thread only.
struct BriscUserInfo {
  static inline std::string uuid;  // of the player's account
  static inline uint32_t userId = 0;
  static inline std::string sessionId;
  static inline std::string actionToken;  // the last one that the server gave out
  static inline EUserStatus userStatus = EUserStatus::None;
  static inline BanType banType = BanType::None;
  static inline bool isMigratedToOtherGadget = false;  // the account was moved to another device

  static bool HasUUID() { return !uuid.empty(); }
  static bool HasSessionId() { return !sessionId.empty(); }
  static bool HasUserId() { return userId != 0; }
  static bool IsNewUser() { return userStatus == EUserStatus::NewUserStatus; }
  static bool IsLoggedInUser() { return userStatus == EUserStatus::NormalUserStatus; }
  static bool IsBannedUser() { return userStatus == EUserStatus::BannedUserStatus; }

  // The action token stays.
  static void Reset() {
    uuid.clear();
    userId = 0;
    sessionId.clear();
    userStatus = EUserStatus::None;
    banType = BanType::None;
    isMigratedToOtherGadget = false;
  }
};

}  // namespace Korvo
