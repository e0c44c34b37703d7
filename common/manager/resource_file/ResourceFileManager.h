#pragma once
#include "common/model/resource_file/ResourceFileMstModel.h"
#include "engine/core/Routine.h"

namespace LuskoCommon {

// The sounds and movies that lie as plain files on the device: which of them are missing or old, and their download.
class ResourceFileManager {
 public:
  static std::string RemotePathBase();    // with a slash at the end
  static std::string DownloadPathBase();  // likewise; names are joined to it by the next operation only
  // Empty for a name that leads out of the folder.
  static std::string GetLocalPathBaseWithFilePath(const std::string& resourceName);
  static bool IsExist(const std::string& resourceName);
  static std::string GetHash(const std::string& resourceName);  // MD5 in lower-case digits
  static void DeleteResourceFileByName(const std::string& resourceName);
  static void DeleteAllResourceFiles();

  // The files that come with the program.
  static std::string GetBuildInPathBaseWithFilePath(const std::string& resourceName);
  static bool IsExistBuildIn(const std::string& resourceName);
  // Puts them among the downloaded ones. One that can't be copied is a line in the log.
  static Routine ExtractBuiltInFiles(std::vector<std::string> resourceNames);

  // Missing, or not the file that the master table describes. Reads the whole file, on any thread.
  static bool IsRequireDownload(const ResourceFileMstModel& model);
  // Those of the list that are to be downloaded, looked at beside the main thread one after the other. Each frame the
  // callback gets the number found so far.
  static RoutineOf<ResourceFileMstModelList> FilterByRequireDownload(ResourceFileMstModelList sources,
                                                                     std::function<void(int)> onProgress);

  struct LoadEvents {
    std::function<void(const ResourceFileMstModel& model, int count, bool isError)> onFinishedOneFile;
    std::function<void(int64_t bytes)> onProgressChanged;  // more of the file on its way; negative: it begins anew
  };
  struct LoadResult {
    std::vector<std::string> errorMessages;  // of files that did not arrive, however often they were asked for
    std::vector<std::string> notFoundNames;  // the server has no such file, or another one
    bool isFailed = false;                   // the device could not take a file; those after it were left out
  };
  // One after the other. It ends early while nothing answers.
  static RoutineOf<LoadResult> Load(ResourceFileMstModelList list, LoadEvents events);
};

}  // namespace LuskoCommon
