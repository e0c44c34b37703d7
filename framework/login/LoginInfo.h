/*
 * Gives access to the static state of BriscUserInfo under the login's own names. Nothing is stored
 * here, so each call reads the current state, and only the uuid can be set.
 */
#pragma once
#include "framework/http/brisc/BriscUserInfo.h"

namespace Korvo::Login {

// Who is logged in.
struct LoginInfo {
  static const std::string& Uuid() { return BriscUserInfo::uuid; }
  static void SetUuid(std::string value) { BriscUserInfo::uuid = std::move(value); }
  static bool HasSessionId() { return BriscUserInfo::HasSessionId(); }
  static const std::string& SessionId() { return BriscUserInfo::sessionId; }
  static uint32_t UserId() { return BriscUserInfo::userId; }
  static EUserStatus UserStatus() { return BriscUserInfo::userStatus; }
  static bool IsNewUser() { return BriscUserInfo::IsNewUser(); }
  static bool IsLoggedInUser() { return BriscUserInfo::IsLoggedInUser(); }
  static bool IsBannedUser() { return BriscUserInfo::IsBannedUser(); }
  static bool IsMigratedByOtherGadget() { return BriscUserInfo::isMigratedToOtherGadget; }
  // Qualified because the method's own name hides the type within this struct.
  static Korvo::BanType BanType() { return BriscUserInfo::banType; }
};

}  // namespace Korvo::Login
