#pragma once
#include "partner/JeskReceiver.h"
#include "partner/KeywordFilterResult.h"

namespace HolvetGameLib::KeywordFilter {

// The partner's moderation service. Main thread only.
class Service {
 public:
  static constexpr const char* RestrictionNameChat = "chat";

  static void InitializeService(const std::string& appid, const std::string& appsecret,
                                const std::map<std::string, std::string>& config);
  // Has the service make its words ready, and learns what this player may not do.
  static void UpdateKeywordList(const std::function<void()>& onSuccess, const OnFailure& onFailed);
  static bool isRestricted(const std::string& restrictionName);
  // What the service doesn't judge is an ERROR.
  static void Filter(const std::string& targetString, const std::function<void(Result)>& onCompleted);
};

}  // namespace HolvetGameLib::KeywordFilter
