#pragma once
#include <set>

#include "common/manager/resource_file/ResourceFileManager.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Varek::Controller::Tutorial {
enum class MoviePattern;
}

namespace Varek::Manager::Common {

// Which sounds and movies are fetched on which occasion, with the gauge that shows it:
//
//   auto& files = ResourceFileDownloadManager::Instance();
//   if (files.HasResourceFileUpdate()) co_await files.DownloadResourceFile(true, true);
//   if (files.isResourceFileError) …
//
// A download ends with the task that waits for it, but for that of sounds without a mask.
class ResourceFileDownloadManager : public KorvoSingleton<ResourceFileDownloadManager> {
 public:
  using List = ResourceFileMstModelList;

  // What went wrong. Who has told the player takes it back.
  bool isResourceFileError = false;          // in the last download: a file did not arrive
  bool isResourceFileCreateError = false;    // the device could not take a file
  bool isResourceFileNotFoundError = false;  // the server does not have a file

  // The table of files has changed since all of them were here.
  bool HasResourceFileUpdate() const;
  static int GetResourceFileMstVersion();
  static int GetResourceFileMstLastCheckVersion();
  static void RegistResourceFileMstLastCheckVersion(int version);
  static void ResetResourceFileMstLastCheckVersion() { RegistResourceFileMstLastCheckVersion(0); }
  // When a file on the device has another length than in its table, all of them are looked at again as after a change.
  static void CheckLengths();

  // Everything that a player has on the device: what is to be fetched of it, or all with noFileCheck.
  RoutineOf<List> GetResourceFileMstList(bool noFileCheck = false);
  Routine DownloadResourceFile(bool isShowProcess, bool isLogin);
  // What the tutorial needs.
  RoutineOf<List> GetTutorialResourceFileMstList();
  Routine DownloadTutorialResourceFile(bool isLogin);
  // What one of these lists has named, from the last file to the first.
  Routine DownloadWithList(List list, bool isLogin);
  // The mask comes with the gauge. Without it sounds are fetched, for which nobody waits while the host keeps silent:
  // they are loaded when they come.
  Routine DownloadResourceFileList(std::vector<std::string> resourceNames, bool isShowMask);
  Routine DownloadRequireList(std::vector<std::string> resourceNames);  // the mask comes when a file is missing
  static bool IsShown();                                                // the player waits behind such a gauge
  static void DeleteResourceFileByName(const std::string& resourceName) {
    ResourceFileManager::DeleteResourceFileByName(resourceName);
  }

  // "abc" is the movie "vuz/abc.zid"; a name with "vuz" in it is complete as it is.
  static std::string MovieResourceName(const std::string& fileName);
  // Gives the complete name, also when there is no such movie or it did not come. Mask and gauge show only while it is
  // fetched.
  RoutineOf<std::string> DownloadMovieResourceFileByResourceName(std::string fileName, bool isShowMask = true);
  // Behind the mask, without a gauge.
  Routine DownloadMovieResourceFileByPattern(Controller::Tutorial::MoviePattern moviePattern);
  static void DeleteMovieResourceFile(const std::string& resourceName);
  // The others are fetched when they are to be played.
  static bool ComesWithLogin(const std::string& movieResourceName);

  // The sounds of guild battles, whose music changes with the day.
  static std::vector<std::string> GetNotRequireGvgBgmResourceNames(DayOfWeek dayOfWeek);
  RoutineOf<List> GetDownloadGvgResources();
  Routine DownloadGvgResources();  // and loads their sheets
  static void LoadGvgBgmCueSheets();
  static bool IsExistSoundResourceFile(const std::string& queueSheetName);

 private:
  class DownloadScreen;
  friend class KorvoSingleton<ResourceFileDownloadManager>;
  ResourceFileDownloadManager();

  List SelectFullList();
  static RoutineOf<List> CheckResourceFileInternal(List targetResourceList);
  Routine DownloadResourceFileInternal(List requireDownloadResourceModelList, bool isLogin);
  Routine Fetch(std::vector<std::string> resourceNames);
  Routine DownloadMovie(std::string resourceName, bool isShowGauge);
  void Remember(const ResourceFileManager::LoadResult& result, bool isLogin);
  // After whole lists only: one movie that has come says nothing about the files that a login still has to fetch.
  void RememberVersion() const;
  bool IsClean() const;

  int screens = 0;                                     // that the player waits behind
  double lastArrival = 0;                              // of a part of any file
  std::set<std::string> notPreLoadMovieResourceNames;  // once excluded, for good
};

}  // namespace Varek::Manager::Common

namespace Varek {
using Manager::Common::ResourceFileDownloadManager;
}  // namespace Varek
