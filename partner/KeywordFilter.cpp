/*
 * Asks the partner's moderation service for verdicts on texts and for the list of what the player
 * may not do, through one receiver that the functions share. InitializeService has to come before
 * the calls, as it tells the receiver its address and keys. isRestricted makes no call: it reads
 * the list that the last successful UpdateKeywordList left.
 */
#include "partner/KeywordFilter.h"

#include <algorithm>

#include "engine/core/Log.h"

namespace HolvetGameLib::KeywordFilter {
namespace {

JeskReceiver& Moderation() {
  static auto& receiver = JeskReceiver::Create("JeskKReceiver");
  return receiver;
}

Json& Restrictions() {
  static auto& names = *new Json;
  return names;
}

struct Verdict : PluginObjectBase {
  using PluginObjectBase::PluginObjectBase;
  // Statuses 0, 1 and 2 are BLACK, GRAY and OK; -1 or 3 is out of range and becomes ERROR.
  Result getResult() const {
    const int status = mJsonData["filter_status"].Int(-1);
    return status >= 0 && status < static_cast<int>(Result::ERROR) ? static_cast<Result>(status) : Result::ERROR;
  }
};

}  // namespace

void Service::InitializeService(const std::string& appid, const std::string& appsecret,
                                const std::map<std::string, std::string>& config) {
  Log::Debug(">>> InitializeService : {}", appid);
  Moderation().Connect(appid, appsecret, config);
}

void Service::UpdateKeywordList(const std::function<void()>& onSuccess, const OnFailure& onFailed) {
  Log::Debug(">>> UpdateKeywordList");
  Moderation().Call<PluginObjectBase>(
      "keywordfilter_updateKeywordList", {},
      [=](const PluginObjectBase& answer) {
        // Stored before onSuccess runs, so that the callback can already ask isRestricted. A
        // failed update leaves the earlier list.
        Restrictions() = answer.getJson()["restrictions"];
        if (onSuccess) onSuccess();
      },
      onFailed);
}

bool Service::isRestricted(const std::string& restrictionName) {
  Log::Debug(">>> isRestricted");
  // Compares whole names: "chat" doesn't match "chatroom".
  return std::ranges::count(Restrictions().Items(), Json(restrictionName)) > 0;
}

void Service::Filter(const std::string& targetString, const std::function<void(Result)>& onCompleted) {
  Log::Debug(">>> Filter : {}", targetString);
  Moderation().Call<Verdict>(
      "keywordfilter_filter", Json::Object({{"text", targetString}}),
      [=](const Verdict& verdict) {
        Log::Debug(">>>> Filter#onComplete : [{}]", verdict.getJson().Write());
        Log::Debug(">>> status : {}", static_cast<int>(verdict.getResult()));
        onCompleted(verdict.getResult());
      },
      [=](int, const std::string&) { onCompleted(Result::ERROR); });
}

}  // namespace HolvetGameLib::KeywordFilter
