/*
 * Brings asset bundles into memory from the cache or over HTTP. Cached looks in the cache first
 * and falls back to Download, which repeats TryOnce while the failure looks passing. The opening,
 * with its checking and storing, is handed to Background while the routine waits frame by frame.
 * All running downloads share lastByte and lastFrame, from which IsHostSilent judges the host as a
 * whole.
 */
#include "common/asset_bundles/AssetBundleDownload.h"

#include <future>

#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "framework/http/SilenceWatch.h"
#include "framework/http/WWW.h"

namespace LuskoCommon {

namespace {

using Result = AssetBundleDownload::Result;

Result Failure(const std::string& name, const std::string& url, const std::string& reason, bool isLost) {
  return {.error = fmt::format("Failed downloading bundle {} from {}: {}", name, url, reason), .isLost = isLost};
}

// None also when the work throws.
RoutineOf<Ptr<AssetBundle>> OpenInBackground(std::function<Ptr<AssetBundle>()> open) {
  // A packaged_task can't be copied, so the lambda handed to Background holds it through a shared
  // pointer.
  const auto work = std::make_shared<std::packaged_task<Ptr<AssetBundle>()>>([open = std::move(open)] {
    Ptr<AssetBundle> bundle;
    Protect("opening an asset bundle", [&] { bundle = open(); });
    return bundle;
  });
  auto bundle = work->get_future();
  Background::Run([work] { (*work)(); });
  // A wait of zero seconds merely asks for the state, so the main thread is not blocked and get()
  // below returns at once.
  co_await Until([&] { return bundle.wait_for(std::chrono::seconds(0)) == std::future_status::ready; });
  co_return bundle.get();
}

double lastByte = 0;
int64_t lastFrame = 0;  // in which something was awaited
// One frame of tolerance, because the question may come before the downloads have had their turn
// in this frame.
bool IsAwaited() { return Time::FrameCount() - lastFrame <= 1; }

struct Attempt {
  Result result;
  bool isSilent = false;  // such a host isn't waited for again
};

RoutineOf<Attempt> TryOnce(std::string name, std::string url, std::string hash) {
  const WWW www(url, std::nullopt, {{"User-Agent", UserAgent::GetUserAgent()}});
  for (Korvo::SilenceWatch silence; !www.IsDone() && !silence.IsTooLong(www.BytesMoved());) {
    const int64_t before = www.BytesMoved();
    co_await NextFrame();
    // After a pause without downloads the clock starts afresh; otherwise the first download after
    // an idle minute would count as a minute of silence. The check must come before lastFrame is
    // set, or it would find something awaited each time.
    if (!IsAwaited() || www.BytesMoved() != before) lastByte = Time::UnscaledNow();
    lastFrame = Time::FrameCount();
  }
  if (!www.IsDone()) co_return Attempt{Failure(name, url, "The host does not answer", true), true};
  // An error status is an answer from the host, so it is not tried again, unlike a broken
  // connection.
  if (const auto error = www.Error()) co_return Attempt{Failure(name, url, *error, !www.HasErrorStatusCode())};
  const auto bundle = co_await OpenInBackground([url, hash, bytes = www.Bytes()] {
    const auto opened = AssetBundleCache::Matches(bytes, hash) ? AssetBundle::Open(bytes, url) : nullptr;
    if (opened && !hash.empty()) AssetBundleCache::Store(url, hash, bytes);
    return opened;
  });
  if (bundle) co_return Attempt{{bundle}};
  co_return Attempt{{.error = name + " is not a valid asset bundle.", .isLost = true}};
}

// Without a hash nothing is checked or cached.
RoutineOf<Result> Download(std::string name, std::string url, std::string hash) {
  constexpr int attempts = 3;
  constexpr double pause = 0.5;
  // left goes 2, 1, 0: at most three attempts with two pauses between them.
  for (int left = attempts - 1;; left--) {
    const auto [result, isSilent] = co_await TryOnce(name, url, hash);
    if (!result.isLost || isSilent || left == 0) co_return result;
    Log::Warning("{}; it is asked for again", result.error);
    co_await UnscaledSeconds(pause);
  }
}

}  // namespace

RoutineOf<Result> AssetBundleDownload::Fresh(std::string name, std::string url) { return Download(name, url, ""); }

RoutineOf<Result> AssetBundleDownload::Cached(std::string name, std::string url, std::string hash) {
  // Download takes an empty hash as leave to skip the check, so it is refused here.
  if (hash.empty()) co_return Failure(name, url, "The manifest does not list it", false);
  if (const auto cached = co_await OpenInBackground([url, hash] { return AssetBundleCache::Load(url, hash); }))
    co_return Result{cached};
  co_return co_await Download(name, url, hash);
}

bool AssetBundleDownload::IsHostSilent() {
  constexpr double longest = 5;
  // False during a retry's pause too, unless another download is waiting, since the pause doesn't
  // update lastFrame.
  return IsAwaited() && Time::UnscaledNow() - lastByte > longest;
}

}  // namespace LuskoCommon
