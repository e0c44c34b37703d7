#include "tests/play/StockedDevice.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <filesystem>

#include "common/data/StoredValueBase.h"
#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "game/net/mst/MstApi.h"
#include "standin/server/Server.h"

namespace Play {

namespace fs = std::filesystem;
using namespace Engine;

namespace {

// Each language has its own (see Shots::Language), as the device remembers it.
std::string Folder() {
  const char* language = std::getenv("SPEAK");
  return fs::read_symlink("/proc/self/exe").parent_path() /
         ("stocked-device-" + std::string(language ? language : "EN"));
}

constexpr const char* settingsFile = "/settings/preferences.json";

Json SettingsOf(const std::string& device) {
  return Json::Parse(ReadFile(device + settingsFile).value_or("")).value_or(Json::Object());
}

class Lock {
 public:
  explicit Lock(int kind) : file(open((Folder() + ".lock").c_str(), O_CREAT | O_RDWR | O_CLOEXEC, 0644)) {
    flock(file, kind);
  }
  ~Lock() { close(file); }

 private:
  int file;
};

// What makes a device useless when it changes. A table's version doesn't change with its columns as long as it has no
// rows. The encoding of settings counts too.
std::string Columns() {
  std::string all = LuskoCommon::SerializeUtil::SerializeObject(LuskoCommon::StoredValueBase());
  for (const RecordType* type : Varek::Net::Http::Mst::MstApi::MstRecordTypeList())
    for (uint32_t i = 0; i < type->fieldCount; i++) all.append(type->fields[i].Name()).push_back(' ');
  return std::to_string(std::hash<std::string>()(all));
}

std::string Contents(Standin::Server& server) {
  size_t files = 0;
  for (const auto& entry : fs::recursive_directory_iterator(DataFolders::Package() + "/standin/data/content"))
    if (entry.is_regular_file())
      files += fs::hash_value(entry.path()) ^ entry.last_write_time().time_since_epoch().count();
  std::string tables;
  server.Run([&](Standin::World& world) { tables = world.Master().Mark(); });
  return tables + " " + std::to_string(files);
}

}  // namespace

void StockedDevice::KeepCurrent(Standin::Server& server, const std::function<void(const std::string&)>& logIn) {
  const std::string markFile = Folder() + "/mark", columns = Columns(), mark = columns + " " + Contents(server);
  if (ReadFile(markFile) == mark) return;
  const Lock lock(LOCK_EX);
  const std::string old = ReadFile(markFile).value_or("");
  if (old == mark) return;
  fs::remove_all(old.starts_with(columns) ? markFile : Folder());
  // In memory, as the store would wait for the disk most of its time.
  const std::string device = std::string(std::getenv("TEST_TMPDIR")) + "/stock";
  if (fs::exists(Folder())) fs::copy(Folder(), device, fs::copy_options::recursive);
  logIn(device);
  for (const char* file : {"/partner_identity", "/partner_identity.copy"}) fs::remove(device + file);
  // Bundles are kept by their address, so only a walk that happens to get the same port would find them.
  fs::remove_all(device + "/bundles");
  fs::remove_all(Folder());
  fs::copy(device, Folder(), fs::copy_options::recursive);
  fs::remove_all(device);
  WriteFile(markFile, mark);
}

void StockedDevice::CopyTo(const std::string& device) {
  if (fs::exists(device + "/mark")) return;
  const Lock lock(LOCK_SH);
  Preferences::Save();
  Json settings = SettingsOf(Folder());
  settings.Remove("PlayerId");  // or the login takes the test's player for another one, and checks all files again
  const Json own = SettingsOf(device);
  for (const auto& [key, value] : own.Members()) settings.Set(key, value);
  fs::copy(Folder(), device, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
  WriteFile(device + settingsFile, settings.Write());
  Preferences::Reload();
}

}  // namespace Play
