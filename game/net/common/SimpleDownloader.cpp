/*
 * Downloads a zipped text across frames and hands it, unpacked, to a callback, or an error text to
 * another. Both ways in end in Fetch: GetQuarnConfig starts it as a task of the singleton, while
 * DownloadTextWithWebRequest returns the routine for its caller to run.
 */
#include "game/net/common/SimpleDownloader.h"

#include <filesystem>

#include "common/manager/resource_file/ResourceFileManager.h"
#include "framework/http/SilenceWatch.h"
#include "framework/http/WWW.h"
#include "game/config/EnvironmentDefine.h"
#include "game/global/language/LocalizeUtils.h"

namespace Varek {

// The parameters are taken by value because the routine outlives the call that made it.
static Routine Fetch(std::string url, SimpleDownloader::OnText onSuccess, SimpleDownloader::OnText onError) {
  const WWW www(url, std::nullopt, {{"Cache-Control", "no-cache"}});
  for (Korvo::SilenceWatch silence; !www.IsDone() && !silence.IsTooLong(www.BytesMoved());) co_await NextFrame();
  // If the wait ended by silence, the request is not done and has no result to ask for, so a
  // timeout text stands in as the error.
  if (const auto error = www.IsDone() ? www.Error() : "TimeOut " + url) {
    if (onError) onError(*error);
  } else if (onSuccess) {
    // The entry's name comes from the URL: "config/abc.zip" is searched for "abc".
    onSuccess(Quarn::LocalizeUtils::GetDecompressString(www.Bytes(), std::filesystem::path(url).stem()));
  }
}

std::string SimpleDownloader::ConfigUrl(std::string remoteUrl, const std::string& name) {
  constexpr std::string_view sibling = "streaming/";
  // "a/streaming/" and "a/" both lead to "a/config/" plus the name.
  if (remoteUrl.ends_with(sibling)) remoteUrl.resize(remoteUrl.size() - sibling.size());
  return remoteUrl + "config/" + name;
}

void SimpleDownloader::GetQuarnConfig(const std::string& name,
                                      std::function<void(const std::optional<std::string>&)> onSuccess) {
  const auto onError = [onSuccess](const std::string& error) {
    Log::Error("{}", error);
    if (onSuccess) onSuccess(std::nullopt);
  };
  Instance().StartTask(Fetch(ConfigUrl(Config::EnvironmentDefine::GetRemoteUrl(), name), onSuccess, onError));
}

Routine SimpleDownloader::DownloadTextWithWebRequest(std::string resourceName, OnText onSuccess, OnText onError) {
  return Fetch(ResourceFileManager::RemotePathBase() + resourceName, std::move(onSuccess), std::move(onError));
}

}  // namespace Varek
