/*
 * Brings the files of the resource table onto the device in two passes: one keeps those that need
 * a download, the other loads them and feeds the gauge. The public downloads differ in how they
 * choose their list and in what they show meanwhile. Remember turns each result into error flags,
 * and only while IsClean holds are the local rows updated and the checked version stored. A failed
 * run thus leaves the old version in place, and the next comparison can still find a difference.
 */
#include "game/manager/common/ResourceFileDownloadManager.h"

#include <algorithm>
#include <filesystem>

#include "common/data/Rdb.h"
#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/device/Preferences.h"
#include "framework/common/KorvoCoroutine.h"
#include "framework/crash_report/VarekAppCenter.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/data/login/ResourceFileCheckVersionValue.h"
#include "game/data/mst_version_summary/MstVersionSummaryRecord.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/common/Mapped.h"
#include "game/model/gvg_battle/GvgBgmModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/mst/MstTable.h"

namespace Varek::Manager::Common {

using Config::ResourceFileConfigModel;
using Model::GvgBattle::GvgBgmMstModelRepository;
using Nimbra::Data::Login::ResourceFileCheckVersionValue;

namespace {

// After a login that missed a file the next one looks again, whatever was downloaded in between.
constexpr const char* missingAtLogin = "LoginResourceFileNotFoundError";
// In seconds; keeps the full gauge in sight for a moment before the routine ends.
constexpr double timeToSeeTheEnd = 0.1;
// Nobody stands before a story for longer because a host keeps silent about its sounds.
constexpr double mostSilenceForSounds = 5;

// Ends the count behind the percentage, also when the download is given up.
struct StepCount {
  StepCount() = default;
  ~StepCount() { IEventMask::Instance()->TotalLoading(-1); }
  StepCount(const StepCount&) = delete;
};

// Movies go by bare names elsewhere, while the resource table has folder and extension: intro
// becomes vuz/intro.zid.
std::string MovieFile(const std::string& name) { return "vuz/" + name + ".zid"; }

// In the order of the names; those without a row are left out.
ResourceFileMstModelList RowsOf(const std::vector<std::string>& names) {
  const auto all = ResourceFileMstModelRepository::GetAll();
  ResourceFileMstModelList rows;
  // A name given twice yields its row twice.
  for (const std::string& name : names) {
    const auto file = std::find_if(all.begin(), all.end(), [&](const auto& one) { return one->resourceName == name; });
    if (file != all.end()) rows.push_back(*file);
  }
  return rows;
}

std::set<std::string> CueSheetsOf(const std::vector<std::string>& files) {
  std::set<std::string> sheets;
  // A cue sheet is a pair of files, and the set makes one name of them: vuz/bgm01.acb and
  // vuz/bgm01.awb both give bgm01.
  for (const std::filesystem::path name : files)
    if (name.extension() == ".acb" || name.extension() == ".awb") sheets.insert(name.stem());
  return sheets;
}

// A sheet that was loaded before its files were renewed would lack the new cues until the next start.
void ReloadCueSheets(const ResourceFileMstModelList& files) {
  for (const auto& sheet : CueSheetsOf(Mapped(files, [](const auto& file) { return file->resourceName; }))) {
    const auto sounds = SoundManager::Instance();
    // Only sheets already in memory are loaded again; a download doesn't bring in others by
    // itself.
    if (!sounds->IsCueSheetLoaded(sheet)) continue;
    sounds->RemoveCueSheet(sheet);
    sounds->LoadCueSheet(sheet);
  }
}

}  // namespace

// The hints with the gauge, as long as a block of code runs.
class ResourceFileDownloadManager::DownloadScreen {
 public:
  DownloadScreen() {
    constexpr int downloadingText = 197;  // in place of what the login has left there
    // A count and not a flag, since two screens may overlap; IsShown then stays true until both
    // are gone.
    Instance().screens++;
    IEventMask::Instance()->ShowGauge(LoadingImageType::download);
    IEventMask::Instance()->SetLoadingText(LocalizationManager::Localize(downloadingText));
  }
  ~DownloadScreen() {
    Instance().screens--;
    IEventMask::Instance()->HideGauge();
  }
  // A copy would lower the count a second time when it is destroyed.
  DownloadScreen(const DownloadScreen&) = delete;
  DownloadScreen& operator=(const DownloadScreen&) = delete;

 private:
  // As a member it is built before the constructor's body and destroyed after the destructor's, so
  // the gauge comes and goes while the hints are up.
  EventMaskCanvasScope hints{MaskType::Tips};
};

// --- Versions

bool ResourceFileDownloadManager::HasResourceFileUpdate() const {
  // Any difference counts, also a lower number than the one stored. A summary without a row for
  // the resource table counts as version 0.
  return GetResourceFileMstVersion() != GetResourceFileMstLastCheckVersion();
}

int ResourceFileDownloadManager::GetResourceFileMstVersion() {
  using Data::MstVersionSummary::MstVersionSummaryRecord;
  const auto summary = Rdb::Instance().GetDataSync<MstVersionSummaryRecord>();
  const auto row = std::find_if(summary.begin(), summary.end(), [](const MstVersionSummaryRecord& table) {
    return table.mstTableId == static_cast<int>(Net::Http::Mst::MstTable::ResourceFileMst);
  });
  return row == summary.end() ? 0 : row->version;
}

int ResourceFileDownloadManager::GetResourceFileMstLastCheckVersion() {
  return StoredValueBase::GetValue<ResourceFileCheckVersionValue>().version;
}
void ResourceFileDownloadManager::RegistResourceFileMstLastCheckVersion(int version) {
  ResourceFileCheckVersionValue value;
  value.version = version;
  StoredValueBase::SetValue(value);
  Preferences::Save();
}

void ResourceFileDownloadManager::CheckLengths() {
  // Judges by length alone, without reading the contents. A file that is missing is not damaged,
  // and neither is one whose row has no hash.
  const auto isDamaged = [](const ResourceFileMstModel& file) {
    std::error_code isMissing;
    // This overload reports a missing file through the error code instead of throwing. The length
    // means nothing then, which is why the code is asked first below.
    const auto length =
        std::filesystem::file_size(ResourceFileManager::GetLocalPathBaseWithFilePath(file->resourceName), isMissing);
    // The program puts its own files back at each start.
    return !isMissing && !file->androidHash.empty() && std::cmp_not_equal(length, file->androidFileSize) &&
           !ResourceFileManager::IsExistBuildIn(file->resourceName);
  };
  // One damaged file is enough to reset the checked version.
  if (std::ranges::any_of(ResourceFileMstModelRepository::GetAll(), isDamaged)) ResetResourceFileMstLastCheckVersion();
}

// --- Which files

// The movies of the guild battle's tutorial are fetched when they are played.
ResourceFileDownloadManager::ResourceFileDownloadManager() {
  for (const char* number : {"1", "2", "3", "4"})
    notPreLoadMovieResourceNames.insert(MovieFile(std::string("GvGTutorialMovie") + number));
}

// True for a movie that its row doesn't mark for preloading, for an animation, and for one that
// can't play now because of its time or because it has been seen.
static bool IsFetchedToBePlayed(const Model::Mst::MovieResourceMstModel& movie) {
  return !movie->isPreDownLoad || movie.IsAnimation() || !MovieResourceManager::IsCanPlay(movie);
}

bool ResourceFileDownloadManager::ComesWithLogin(const std::string& movieResourceName) {
  const auto file = RowsOf({MovieFile(movieResourceName)});
  // The file needs a row of its own that isn't downloaded every time. Of the movie rows with this
  // name, a single one fetched only for playing is enough for false, just as one is enough for
  // SelectFullList to leave the file out.
  return !file.empty() && !file.front()->isEveryTimeDownload &&
         std::ranges::none_of(Model::Mst::MovieResourceMstModelRepository::GetAll(), [&](const auto& movie) {
           return movie->resourceName == movieResourceName && IsFetchedToBePlayed(movie);
         });
}

// Guilds may open to the player, or another account come to this device, between two logins of one run.
ResourceFileDownloadManager::List ResourceFileDownloadManager::SelectFullList() {
  for (const auto& movie : Model::Mst::MovieResourceMstModelRepository::GetAll())
    if (IsFetchedToBePlayed(movie)) notPreLoadMovieResourceNames.insert(MovieFile(movie->resourceName));
  const bool hasGuilds = UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased();
  const auto& ofGuildBattles = ConfigRepository::Get<ResourceFileConfigModel>().gvgResourceNames;
  List list = ResourceFileMstModelRepository::GetListWithOutEveryTimeResource();
  // Takes out the movies fetched for playing and, until guilds are released to the player, the
  // files of guild battles.
  std::erase_if(list, [&](const auto& file) {
    return notPreLoadMovieResourceNames.contains(file->resourceName) ||
           (!hasGuilds && std::ranges::count(ofGuildBattles, file->resourceName) > 0);
  });
  return list;
}

RoutineOf<ResourceFileDownloadManager::List> ResourceFileDownloadManager::GetResourceFileMstList(bool noFileCheck) {
  List list = SelectFullList();
  // Without the check the caller gets all the wanted files, whether they are on the device or not.
  if (noFileCheck) co_return list;
  co_return co_await CheckResourceFileInternal(std::move(list));
}

RoutineOf<ResourceFileDownloadManager::List> ResourceFileDownloadManager::GetTutorialResourceFileMstList() {
  // The configuration alone names these files; the filters of SelectFullList don't apply to them.
  co_return co_await CheckResourceFileInternal(
      RowsOf(ConfigRepository::Get<ResourceFileConfigModel>().tutorialRequireResourceNames));
}

// --- Downloads

bool ResourceFileDownloadManager::IsShown() { return Instance().screens > 0; }

Routine ResourceFileDownloadManager::DownloadResourceFile(bool isShowProcess, bool isLogin) {
  // A named local lasts until the routine ends, so the count is closed after the download and not
  // before.
  const StepCount steps;
  const auto countStep = [&] {
    if (!isShowProcess) return;
    IEventMask::Instance()->TotalLoading(1);
    IEventMask::Instance()->SetLoadingImage(LoadingImageType::download);
  };
  // One step stands for the check and one for the download, each counted before its work begins.
  countStep();
  List list = co_await GetResourceFileMstList();
  countStep();
  co_await DownloadWithList(std::move(list), isLogin);
}

Routine ResourceFileDownloadManager::DownloadWithList(List list, bool isLogin) {
  std::reverse(list.begin(), list.end());
  co_await DownloadResourceFileInternal(std::move(list), isLogin);
  // Must follow the download, since IsClean judges by the flags that it has just set.
  RememberVersion();
}

Routine ResourceFileDownloadManager::DownloadTutorialResourceFile(bool isLogin) {
  co_await DownloadResourceFileInternal(co_await GetTutorialResourceFileMstList(), isLogin);
  RememberVersion();
}

Routine ResourceFileDownloadManager::DownloadResourceFileList(std::vector<std::string> resourceNames, bool isShowMask) {
  // Optional, so that it appears only on request and still stays up to the end of the routine,
  // through the last short wait.
  std::optional<DownloadScreen> screen;
  if (isShowMask) {
    screen.emplace();
    co_await Fetch(resourceNames);
  } else {
    // The silence is measured from here, and each report of the download starts it anew. With
    // bytes arriving at 3 and 7 seconds and none after, the wait ends just after 12. The check of
    // the files before the download makes no such report, so its time counts as silence.
    lastArrival = Time::UnscaledNow();
    const TaskHandle fetching = KorvoCoroutine::Process(Fetch(resourceNames));
    co_await Until([&] { return !fetching.IsRunning() || Time::UnscaledNow() - lastArrival > mostSilenceForSounds; });
    // Silence ends the wait but not the download. The caller goes on without these sounds, so
    // their sheets are loaded when the download has finished after all.
    if (fetching.IsRunning())
      KorvoCoroutine::Process(fetching, [sheets = CueSheetsOf(resourceNames)] {
        for (const auto& sheet : sheets) SoundManager::Instance()->LoadCueSheet(sheet);
      });
  }
  co_await UnscaledSeconds(timeToSeeTheEnd);
}

// Takes the names by value, as it may go on after the routine that started it has ended.
Routine ResourceFileDownloadManager::Fetch(std::vector<std::string> resourceNames) {
  List list = co_await CheckResourceFileInternal(ResourceFileMstModelRepository::GetByResourceNames(resourceNames));
  co_await DownloadResourceFileInternal(std::move(list), false);
}

Routine ResourceFileDownloadManager::DownloadRequireList(std::vector<std::string> resourceNames) {
  // The empty callback keeps this check off the gauge. The screen comes up only when something has
  // to be downloaded.
  List list = co_await ResourceFileManager::FilterByRequireDownload(
      ResourceFileMstModelRepository::GetByResourceNames(resourceNames), [](int) {});
  if (list.empty()) co_return;
  const DownloadScreen screen;
  co_await DownloadResourceFileInternal(std::move(list), false);
}

// --- Movies

std::string ResourceFileDownloadManager::MovieResourceName(const std::string& fileName) {
  // Accepts bare and full names: intro becomes vuz/intro.zid, while vuz/intro.zid comes back as it
  // is. A name with vuz anywhere in it counts as full.
  return fileName.find("vuz") == fileName.npos ? MovieFile(fileName) : fileName;
}

RoutineOf<std::string> ResourceFileDownloadManager::DownloadMovieResourceFileByResourceName(std::string fileName,
                                                                                            bool isShowMask) {
  const std::string resourceName = MovieResourceName(fileName);
  if (!isShowMask) IEventMask::Instance()->SetLoadingImage(LoadingImageType::movie);
  co_await DownloadMovie(resourceName, isShowMask);
  // The name is returned also when the table has no such row, so it doesn't prove that the file is
  // there.
  co_return resourceName;
}

Routine ResourceFileDownloadManager::DownloadMovieResourceFileByPattern(
    Controller::Tutorial::MoviePattern moviePattern) {
  IEventMask::Instance()->SetLoadingImage(LoadingImageType::movie);
  const EventMaskCanvasScope hints(MaskType::Tips);
  co_await DownloadMovie(MovieFile(std::string(NameOf(moviePattern))), false);
}

Routine ResourceFileDownloadManager::DownloadMovie(std::string resourceName, bool isShowGauge) {
  List list = RowsOf({resourceName});
  if (list.empty()) co_return Log::Warning("{}はありません", resourceName);
  list = co_await CheckResourceFileInternal(std::move(list));
  std::optional<DownloadScreen> screen;
  // A file that is already on the device brings up no screen, although one was asked for.
  if (isShowGauge && !list.empty()) screen.emplace();
  co_await DownloadResourceFileInternal(std::move(list), false);
  if (isShowGauge) co_await UnscaledSeconds(timeToSeeTheEnd);
}

void ResourceFileDownloadManager::DeleteMovieResourceFile(const std::string& resourceName) {
  DeleteResourceFileByName(MovieFile(resourceName));
}

// --- The sounds of guild battles

std::vector<std::string> ResourceFileDownloadManager::GetNotRequireGvgBgmResourceNames(DayOfWeek dayOfWeek) {
  const int uniqueId = ConfigRepository::Get<ResourceFileConfigModel>().GetGvgBgmUniqueIdByDayOfWeek(dayOfWeek);
  std::vector<std::string> names;
  // Each sheet stands for two files: bgm01 gives vuz/bgm01.acb and vuz/bgm01.awb, spelled as in
  // the configured list that they are compared with.
  for (const auto& sheet :
       GvgBgmMstModelRepository::QueueSheetNamesOf(GvgBgmMstModelRepository::GetNotRequireList(uniqueId)))
    for (const char* extension : {".acb", ".awb"}) names.push_back("vuz/" + sheet + extension);
  return names;
}

RoutineOf<ResourceFileDownloadManager::List> ResourceFileDownloadManager::GetDownloadGvgResources() {
  // The weekday comes from the server's time and not from the device's clock. The music that this
  // day doesn't need is then taken out of the configured names.
  const auto ofOtherDays = GetNotRequireGvgBgmResourceNames(ServerTime::Now().DayOfWeek());
  auto names = ConfigRepository::Get<ResourceFileConfigModel>().gvgResourceNames;
  std::erase_if(names, [&](const std::string& name) { return std::ranges::count(ofOtherDays, name) > 0; });
  co_return co_await CheckResourceFileInternal(RowsOf(names));
}

Routine ResourceFileDownloadManager::DownloadGvgResources() {
  std::vector<std::string> names;
  for (const auto& file : co_await GetDownloadGvgResources()) names.push_back(file->resourceName);
  co_await DownloadResourceFileList(std::move(names), true);
  // Comes after the download, so that the sheets are loaded from the files that have just arrived.
  LoadGvgBgmCueSheets();
}

void ResourceFileDownloadManager::LoadGvgBgmCueSheets() {
  for (const auto& sheet : GvgBgmMstModelRepository::QueueSheetNamesOf(GvgBgmMstModelRepository::GetAll()))
    SoundManager::Instance()->LoadCueSheet(sheet);
}

bool ResourceFileDownloadManager::IsExistSoundResourceFile(const std::string& queueSheetName) {
  // A sheet counts as present only with both of its files; one alone is not enough.
  return SoundManager::IsAcbFileExist(queueSheetName) && SoundManager::IsAwbFileExist(queueSheetName);
}

// --- The two passes

RoutineOf<ResourceFileDownloadManager::List> ResourceFileDownloadManager::CheckResourceFileInternal(
    List targetResourceList) {
  // Taken before the list is moved into the filter, as its size can't be relied on afterwards.
  const auto count = static_cast<int64_t>(targetResourceList.size());
  Log::Debug("{} resource files to check", count);
  List required = co_await ResourceFileManager::FilterByRequireDownload(
      std::move(targetResourceList), [count](int found) { IEventMask::Instance()->SetGauge(found, count); });
  // Ends the check with a full gauge, also for an empty list.
  IEventMask::Instance()->SetGauge(1, 1);
  co_return required;
}

Routine ResourceFileDownloadManager::DownloadResourceFileInternal(List requireDownloadResourceModelList, bool isLogin) {
  const List& list = requireDownloadResourceModelList;
  // In 64 bits, because the sizes of many files together can pass the 2,147,483,647 bytes that a
  // 32-bit int holds.
  int64_t totalDownloadResourceSize = 0, totalBytesReceived = 0, bytesDownloadingFile = 0;
  for (const auto& file : list) totalDownloadResourceSize += file->androidFileSize;
  std::string downloadNumText;
  const auto show = [&] {
    lastArrival = Time::UnscaledNow();
    IEventMask::Instance()->SetGauge(totalBytesReceived + bytesDownloadingFile, totalDownloadResourceSize, true,
                                     downloadNumText);
    IEventMask::Instance()->SetLoadingBytelText(bytesDownloadingFile);
  };
  isResourceFileError = false;
  show();
  // The callbacks refer to locals of this routine, which live on while it waits for the load to
  // end.
  const auto result =
      co_await ResourceFileManager::Load(list, {.onFinishedOneFile =
                                                    [&](const ResourceFileMstModel& file, int count, bool isError) {
                                                      // A finished file trades the bytes counted so far
                                                      // for its size in the table, so nothing counts
                                                      // twice. With files of 100 and 50 bytes the gauge
                                                      // stands at 100 of 150 after the first, and at 120
                                                      // once 20 bytes of the second are in. A failed file
                                                      // adds nothing, and the gauge falls back by what had
                                                      // arrived of it.
                                                      bytesDownloadingFile = 0;
                                                      if (!isError) totalBytesReceived += file->androidFileSize;
                                                      downloadNumText = fmt::format("({}/{})", count, list.size());
                                                      show();
                                                    },
                                                .onProgressChanged =
                                                    [&](int64_t bytes) {
                                                      bytesDownloadingFile += bytes;
                                                      show();
                                                    }});
  ReloadCueSheets(list);
  // Must come before IsClean is asked, which reads the flags set here.
  Remember(result, isLogin);
  if (IsClean()) LocalResourceFileMstModelRepository::UpdateByResourceFileMstModelList(list);
}

void ResourceFileDownloadManager::Remember(const ResourceFileManager::LoadResult& result, bool isLogin) {
  // This flag tells of the latest download alone. The two below are only ever added to here, so
  // one missing file keeps later downloads from counting as clean too.
  isResourceFileError = !result.errorMessages.empty();
  isResourceFileNotFoundError |= !result.notFoundNames.empty();
  isResourceFileCreateError |= result.isFailed;
  if (isResourceFileError) {
    const std::string report = "Fail to download resource :[" + Join(result.errorMessages, ",") + "]";
    Log::Error("{}", report);
    VarekAppCenter::TrackError(report);
  }
  if (!isLogin) return;
  // A login writes 0 as well as 1, and so can lift the mark that an earlier one left. Other
  // downloads return above and don't touch it.
  Preferences::SetInt(missingAtLogin, isResourceFileNotFoundError);
  Preferences::Save();
}

void ResourceFileDownloadManager::RememberVersion() const {
  // After an error the stored version stays as it was.
  if (IsClean()) RegistResourceFileMstLastCheckVersion(GetResourceFileMstVersion());
}

bool ResourceFileDownloadManager::IsClean() const {
  // The flags speak for downloads in this run, the stored mark for the last login, even one before
  // a restart. A single one of them is enough to hold back the version and the local rows.
  return !isResourceFileError && !isResourceFileCreateError && !isResourceFileNotFoundError &&
         Preferences::GetInt(missingAtLogin) == 0;
}

}  // namespace Varek::Manager::Common
