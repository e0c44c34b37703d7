#include "common/manager/resource_file/ResourceFileManager.h"

#include <atomic>
#include <filesystem>
#include <set>

#include "common/config/AssetConfigs.h"
#include "engine/core/Background.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Device.h"
#include "engine/device/Files.h"
#include "framework/common/DefaultContainer.h"
#include "framework/crash_report/VarekAppCenter.h"
#include "framework/file/FileManager.h"
#include "framework/http/FileDownloader.h"
#include "framework/http/KorvoHttpException.h"

namespace LuskoCommon {

namespace {

constexpr int Recreate = 30;  // attempts after the first one
// A phone that changes networks has none for some seconds, and an attempt without one fails at once.
constexpr double PauseBeforeRecreate = 0.3;
// So a host that takes connections and keeps silent is asked twice.
constexpr double MostSecondsWithoutAnswer = 30;

// None for a name that leads elsewhere.
std::optional<std::string> LocalPath(const std::string& resourceName) {
  return SafeJoin(DataFolders::Path(DataFolder::Files), resourceName);
}

void Report(const std::string& error) {
  Log::Error("{}", error);
  Korvo::VarekAppCenter::TrackError(error);
}

// One that is there already is left alone: writing is what takes time.
void Extract(const std::string& source, const std::string& destination) {
  const auto bytes = ReadFile(source);
  if (bytes && (ReadFile(destination) == bytes || WriteFile(destination, *bytes))) {
    Log::Debug("File successfully saved at: {}", destination);
  } else {
    Report("Failure!! - File does not exist at: " + destination);
  }
}

// True when the question can't be answered.
RoutineOf<bool> AskBesideMainThread(std::function<bool()> question) {
  const auto check = MakePtr<BasicOperationOf<bool>>();
  const auto answer = std::make_shared<bool>(true);
  Background::Run([question, check, answer] {
    Protect("the check of a file", [&] { *answer = question(); });
    check->SetResultStatus(OperationResultStatus::Succeeded);
  });
  co_await check;
  co_return *answer;
}

// What came of one file.
struct Arrival {
  enum class Outcome { Whole, Missing, Lost, Unwritable } outcome{};
  std::string message;
  const char* reason = "";  // for another attempt, in the log
  bool isAnswered = true;   // be it with an error or half of the file
};

Arrival ArrivalOf(const FileDownloadOperation& download, const std::string& url) {
  using enum Arrival::Outcome;
  if (download.IsSucceeded()) return {Whole};
  if (download.Status() == 403 || download.Status() == 404)
    return {Missing, fmt::format("{} {}", download.Status(), url)};
  if (download.WasTooLarge()) return {Missing, "A larger file than the table's came from " + url};
  try {
    std::rethrow_exception(download.Error());
  } catch (const KorvoHttpException& e) {
    return {Lost, std::string(e.what()) + " " + url, download.Status() >= 400 ? "HttpError " : "NetworkError "};
  } catch (const std::exception& e) {
    return {Unwritable, fmt::format("CreateError {}: {}", url, e.what())};
  }
}

// Another thread's answer costs a frame, and most files are hashed in a hundredth of that.
RoutineOf<bool> HasOtherHash(std::string path, std::string hash) {
  constexpr uintmax_t largestHashedAtOnce = 128 * 1024;
  const auto question = [=] { return FileManager::GetHash(path) != hash; };
  std::error_code error;
  if (std::filesystem::file_size(path, error) <= largestHashedAtOnce) co_return question();
  co_return co_await AskBesideMainThread(question);
}

// A server may be ahead of the master table or behind it. The file that was there then stays, and the next check asks
// for the new one again.
RoutineOf<Arrival> TakeOver(std::string fresh, std::string path, std::string hash) {
  const bool isAnother = !hash.empty() && co_await HasOtherHash(fresh, hash);
  std::error_code error;
  if (!isAnother) std::filesystem::rename(fresh, path, error);
  if (!isAnother && !error) co_return Arrival{Arrival::Outcome::Whole};
  if (error) co_return Arrival{Arrival::Outcome::Unwritable, error.message()};
  co_return Arrival{Arrival::Outcome::Missing, "Another file than the table's came for " + path};
}

// The right to write one file. Two downloads of it would spoil each other's, so the second waits, and none outlasts the
// task that wanted it.
class Turn {
 public:
  static bool IsTaken(const std::string& path) { return Taken().contains(path); }

  Turn(std::string file, const ResourceFileMstModel& model)
      : path(std::move(file)),
        url(ResourceFileManager::RemotePathBase() + model->resourceName),
        hash(model->androidHash),
        largestSize(!hash.empty() && model->androidFileSize > 0 ? model->androidFileSize
                                                                : FileDownloadOperation::LargestFile) {
    Taken().insert(path);
  }
  Turn(const Turn&) = delete;
  ~Turn() {
    if (download) download->Cancel();
    std::error_code ignored;
    std::filesystem::remove(FreshPath(), ignored);
    Taken().erase(path);
  }

  RoutineOf<Arrival> Attempt(std::function<void(int64_t)> onProgressChanged) {
    download = MakePtr<FileDownloadOperation>(url, FreshPath(), WebHeaders{}, largestSize);
    int64_t told = 0;
    for (Advance(); !download->IsDone(); Advance()) {
      co_await NextFrame();
      const int64_t received = download->BytesReceived();
      if (received > told) onProgressChanged(received - std::exchange(told, received));
    }
    if (!download->IsSucceeded()) onProgressChanged(-told);
    Arrival arrival = ArrivalOf(*download, url);
    arrival.isAnswered = told > 0 || download->Status() > 0;
    co_return arrival;
  }

  RoutineOf<Arrival> TakeOver() { return LuskoCommon::TakeOver(FreshPath(), path, hash); }

 private:
  static std::set<std::string>& Taken() {
    static auto& paths = *new std::set<std::string>;
    return paths;
  }
  // A scheduler would take a frame more for each file.
  void Advance() const {
    try {
      download->Update();
    } catch (...) {
      download->SetError(std::current_exception());
    }
  }
  // Beside the file that is there, which stays until the new one has been checked.
  std::string FreshPath() const { return path + ".new"; }

  std::string path, url, hash;
  int64_t largestSize;
  Ptr<FileDownloadOperation> download;
};

RoutineOf<Arrival> LoadSingle(ResourceFileMstModel model, std::function<void(int64_t)> onProgressChanged) {
  using enum Arrival::Outcome;
  const auto path = LocalPath(model->resourceName);
  if (!path) co_return Arrival{Missing, "No file may be named " + model->resourceName};
  while (Turn::IsTaken(*path)) co_await NextFrame();
  Turn turn(*path, model);
  double lastAnswer = Time::UnscaledNow();
  for (int attemptsLeft = Recreate;; attemptsLeft--) {
    const Arrival arrival = co_await turn.Attempt(onProgressChanged);
    if (arrival.outcome == Whole) co_return co_await turn.TakeOver();
    if (arrival.isAnswered) lastAnswer = Time::UnscaledNow();
    const bool isSilent = Time::UnscaledNow() - lastAnswer > MostSecondsWithoutAnswer;
    if (arrival.outcome != Lost || attemptsLeft == 0 || isSilent) co_return arrival;
    Log::Warning("ResourceFileManager :: LoadSingleExec : {}ReCreate {}", arrival.reason, arrival.message);
    co_await UnscaledSeconds(PauseBeforeRecreate);
  }
}

}  // namespace

std::string ResourceFileManager::RemotePathBase() {
  return DefaultContainer::Resolve<IResourceFileConfig>()->remoteUrl() + Device::Platform + "/";
}

std::string ResourceFileManager::DownloadPathBase() { return DataFolders::Path(DataFolder::Files) + "/"; }

std::string ResourceFileManager::GetLocalPathBaseWithFilePath(const std::string& resourceName) {
  return LocalPath(resourceName).value_or("");
}

std::string ResourceFileManager::GetHash(const std::string& resourceName) {
  return FileManager::GetHash(GetLocalPathBaseWithFilePath(resourceName)).value_or("");
}

void ResourceFileManager::DeleteAllResourceFiles() { DataFolders::Wipe(DataFolder::Files); }

std::string ResourceFileManager::GetBuildInPathBaseWithFilePath(const std::string& resourceName) {
  return SafeJoin(DataFolders::Package() + "/assets", resourceName).value_or("");
}

bool ResourceFileManager::IsExistBuildIn(const std::string& resourceName) {
  return FileManager::FileExists(GetBuildInPathBaseWithFilePath(resourceName));
}

Routine ResourceFileManager::ExtractBuiltInFiles(std::vector<std::string> resourceNames) {
  co_await AskBesideMainThread([resourceNames] {
    for (const auto& name : resourceNames)
      Extract(GetBuildInPathBaseWithFilePath(name), GetLocalPathBaseWithFilePath(name));
    return true;
  });
}

bool ResourceFileManager::IsExist(const std::string& resourceName) {
  const auto path = LocalPath(resourceName);
  return path && FileManager::FileExists(*path);
}

void ResourceFileManager::DeleteResourceFileByName(const std::string& resourceName) {
  if (const auto path = LocalPath(resourceName)) FileManager::DeleteFile(*path);
}

bool ResourceFileManager::IsRequireDownload(const ResourceFileMstModel& model) {
  if (model->androidHash.empty()) return false;
  const auto path = LocalPath(model->resourceName);
  return path && FileManager::GetHash(*path) != model->androidHash;
}

RoutineOf<ResourceFileMstModelList> ResourceFileManager::FilterByRequireDownload(ResourceFileMstModelList sources,
                                                                                 std::function<void(int)> onProgress) {
  // All in one go: a frame for each would take seconds.
  struct Search {
    ResourceFileMstModelList required;
    std::atomic<int> count;
    std::atomic<bool> isOver;
  };
  const auto search = std::make_shared<Search>();
  Background::Run([search, sources] {
    for (const auto& model : sources) {
      bool isRequired = true;
      Protect("the check of a file", [&] { isRequired = IsRequireDownload(model); });
      if (isRequired) search->required.push_back(model);
      search->count += isRequired;
    }
    search->isOver = true;
  });
  for (bool isOver = sources.empty(); !isOver; isOver = search->isOver) {
    onProgress(search->count);
    co_await NextFrame();
  }
  co_return search->required;
}

RoutineOf<ResourceFileManager::LoadResult> ResourceFileManager::Load(ResourceFileMstModelList list, LoadEvents events) {
  using enum Arrival::Outcome;
  LoadResult result;
  int count = 0;
  bool isAnswered = true;
  for (const auto& model : list) {
    const Arrival arrival = co_await LoadSingle(model, events.onProgressChanged);
    if (arrival.outcome == Unwritable) {
      Report("ResourceFileManager :: LoadSingleExec : " + arrival.message);
      result.isFailed = true;
      break;
    }
    if (arrival.outcome != Whole) Log::Error("ResourceFileManager :: LoadSingleExec : {}", arrival.message);
    if (arrival.outcome == Lost) result.errorMessages.push_back(arrival.message + " : " + model->resourceName);
    if (arrival.outcome == Missing) result.notFoundNames.push_back(model->resourceName);
    events.onFinishedOneFile(model, ++count, arrival.outcome == Lost);
    // After two files without an answer the others wouldn't arrive either.
    if (!std::exchange(isAnswered, arrival.isAnswered) && !isAnswered) break;
  }
  co_return result;
}

}  // namespace LuskoCommon
