#include "common/asset_bundles/AssetBundleDownload.h"

#include <future>

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "framework/http/SilenceWatch.h"
#include "framework/http/WWW.h"

namespace LuskoCommon {

namespace {

using Result = AssetBundleDownload::Result;

Result Failure(const std::string& name, const std::string& url, const std::string& reason) {
  return {.error = fmt::format("Failed downloading bundle {} from {}: {}", name, url, reason)};
}

// None also when the work throws.
RoutineOf<Ptr<AssetBundle>> OpenInBackground(std::function<Ptr<AssetBundle>()> open) {
  const auto work = std::make_shared<std::packaged_task<Ptr<AssetBundle>()>>([open = std::move(open)] {
    Ptr<AssetBundle> bundle;
    Protect("opening an asset bundle", [&] { bundle = open(); });
    return bundle;
  });
  auto bundle = work->get_future();
  Background::Run([work] { (*work)(); });
  co_await Until([&] { return bundle.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
  co_return bundle.get();
}

// Without a hash nothing is checked or cached.
RoutineOf<Result> Download(std::string name, std::string url, std::string hash) {
  const WWW www(url, std::nullopt, {{"User-Agent", UserAgent::GetUserAgent()}});
  for (Korvo::SilenceWatch silence; !www.IsDone() && !silence.IsTooLong(www.BytesMoved());) co_await NextFrame();
  if (!www.IsDone()) co_return Failure(name, url, "The host does not answer");
  if (const auto error = www.Error()) co_return Failure(name, url, *error);
  const auto bundle = co_await OpenInBackground([url, hash, bytes = www.Bytes()] {
    const auto opened = AssetBundleCache::Matches(bytes, hash) ? AssetBundle::Open(bytes, url) : nullptr;
    if (opened && !hash.empty()) AssetBundleCache::Store(url, hash, bytes);
    return opened;
  });
  co_return bundle ? Result{bundle} : Result{.error = name + " is not a valid asset bundle."};
}

}  // namespace

RoutineOf<Result> AssetBundleDownload::Fresh(std::string name, std::string url) { return Download(name, url, ""); }

RoutineOf<Result> AssetBundleDownload::Cached(std::string name, std::string url, std::string hash) {
  if (hash.empty()) co_return Failure(name, url, "The manifest does not list it");
  if (const auto cached = co_await OpenInBackground([url, hash] { return AssetBundleCache::Load(url, hash); }))
    co_return Result{cached};
  co_return co_await Download(name, url, hash);
}

}  // namespace LuskoCommon
