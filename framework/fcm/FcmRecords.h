/*
 * Describes the bodies of the notification calls that KorvoFcm posts, one record for each kind of
 * setting, and the answer they share.
 */
#pragma once
#include "engine/data/Record.h"
#include "framework/Korvo.h"

// The calls by which the game's server learns whom to notify.
namespace Korvo::Fcm {

struct RegisterReq {
  std::string deviceToken;
  RECORD(RegisterReq, deviceToken)
};
struct SetOsReq {
  std::string os;
  RECORD(SetOsReq, os)
};
struct SetCountryReq {
  std::string country;
  RECORD(SetCountryReq, country)
};
struct SetLanguageReq {
  std::string language;
  RECORD(SetLanguageReq, language)
};
struct SetTimezoneReq {
  int timezone{};
  RECORD(SetTimezoneReq, timezone)
};
struct SetTagReq {
  std::string tag;
  RECORD(SetTagReq, tag)
};
struct UnsetTagReq {
  std::string tag;
  RECORD(UnsetTagReq, tag)
};
// Has no fields: operating system, country, language and time zone are all unset with it, and the
// URL tells which. Only a tag has to be named.
struct UnsetReq {
  RECORD(UnsetReq)
};

struct KorvoFcmRes {
  bool result{};
  RECORD(KorvoFcmRes, result)
};

}  // namespace Korvo::Fcm
