/*
 * Plays scripts in forked copies of the test process. RunApart waits for the copy and reads the
 * clock, the world and the calls from a report file. EarlierRun and EarlierRunOf pass that to
 * TakeOver, so the test goes on from there; FailEachCall uses just the calls and drops the rest.
 * It replays the script through FailCall with a fault at each matching call, on a fresh copy of
 * the device every time.
 */
#include <fmt/format.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "engine/device/DataFolders.h"
#include "engine/device/Files.h"
#include "engine/device/Preferences.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "tests/play/PlayFixture.h"
#include "tests/play/Shots.h"
#include "tests/play/Sight.h"
#include "tests/play/StockedDevice.h"

// Much of the client is process-wide state, so a run that begins anew is a process: a copy of the test's own, made
// while the client has not started yet and the server's thread rests.
namespace Play {

namespace fs = std::filesystem;

namespace {

constexpr int refusal = 10'001;  // an error that is left to the feature
// Ends the loop in FailCall even if a popup comes back after each OK.
constexpr int mostPopups = 5;

std::string FreshCopyOf(const std::string& device) {
  const std::string copy = device + "-copy";
  // The same folder serves run after run, so what the last one left has to go first. A device that
  // doesn't exist yet stays missing, which makes it a new one.
  fs::remove_all(copy);
  if (fs::exists(device)) fs::copy(device, copy, fs::copy_options::recursive);
  return copy;
}

int CountFailures() {
  const auto& result = *testing::UnitTest::GetInstance()->current_test_info()->result();
  int count = 0;
  // Failed EXPECTs throw nothing and are found just by counting. The forked copy inherits the
  // test's earlier results, hence the comparison with the count before.
  for (int i = 0; i < result.total_part_count(); i++) count += result.GetTestPartResult(i).failed();
  return count;
}

bool Succeeds(const std::function<void()>& script) {
  const int before = CountFailures();
  try {
    script();
  } catch (const testing::AssertionException&) {
    // Reported already by Fail. This type is a std::exception too, so the handler below would
    // report it twice.
    return false;
  } catch (const std::exception& error) {
    ADD_FAILURE() << error.what();
  }
  return CountFailures() == before;
}

bool EndsWell(pid_t child) {
  int status = 0;
  // Called on both sides of the fork. In the child the pid is 0 and it returns at once; -1 means
  // that the fork failed.
  return child > 0 && waitpid(child, &status, 0) == child && status == 0;
}

}  // namespace

// Gives the server's state, its clock and the calls that it got, as the run has left them.
Json PlayFixture::RunApart(const std::string& name, const std::string& device, const Script& script, Place place) {
  if (isStarted) Fail("Other runs come before the test's own Start.", place);
  const std::string reportFile = testing::TempDir() + "/run.json";
  pid_t child = 0;
  bool hasEndedWell = false;
  // Text still in the buffers would be copied by the fork and printed twice.
  std::fflush(nullptr);
  server.RestForFork([&] {
    child = fork();
    // Waiting in here keeps the server's thread at rest until the child has ended.
    hasEndedWell = EndsWell(child);
    return child == 0;
  });
  if (child != 0) {
    if (!hasEndedWell) Fail(fmt::format("The run \"{}\" has failed, as told above.", name), place);
    if (shots) shots->CountRun();
    return Json::Parse(ReadFile(reportFile).value()).value();
  }

  // The child must not outlive a test program that is killed.
  prctl(PR_SET_PDEATHSIG, SIGKILL);
  const bool isGood = Succeeds([&] {
    DataFolders::SetRoot(deviceFolder = device);
    // The settings in memory are those of the parent's device; the folder has just changed.
    Preferences::Reload();
    if (shots) shots->BeginRun(name);
    script();
    // Work still under way could change the world or the device after the report is written.
    FinishWork(place);
    Preferences::Save();
    Json report = Json::Object({{"now", DateTime::UtcNow().Ticks()}}), calls = Json::Array();
    for (const auto& request : server.requests.All()) calls.Add(request.path);
    report.Set("calls", calls);
    server.Run([&](World& world) { report.Set("world", world.Write()); });
    WriteFile(reportFile, report.Write());
  });
  if (shots) shots->Finish();
  std::fflush(nullptr);
  // Leaves without destructors and without the tests that follow, which belong to the parent. So
  // the pictures, the settings and the output had to be finished by hand above.
  std::_Exit(isGood ? 0 : 1);
}

void PlayFixture::TakeOver(const Json& run) {
  DeviceClock::Set(DateTime::FromTicks(run["now"].Int64()));
  server.Run([&](World& world) { world.Read(run["world"]); });
  // The run had its own copy of these faults; here they would strike a second time.
  server.faults.Clear();
  Preferences::Reload();
}

void PlayFixture::EarlierRun(const Script& script, Place place) {
  // The child reads the settings from the device, and so does TakeOver afterwards, so what is only
  // in memory would be lost.
  Preferences::Save();
  TakeOver(RunApart("earlier", deviceFolder, script, place));
}

void PlayFixture::EarlierRunOf(const std::string& who, const Script& script, Place place) {
  Preferences::Save();
  // Has to change before the fork, as the script logs in with it.
  const std::string own = std::exchange(uuid, who);
  TakeOver(RunApart(who, deviceFolder + "-" + who, script, place));
  uuid = own;
}

void PlayFixture::FailEachCall(const Script& script, const std::string& pattern, Place place) {
  Preferences::Save();
  const Json run = RunApart("without faults", FreshCopyOf(deviceFolder), script, place);
  std::map<std::string, int> made;
  for (const Json& call : run["calls"].Items()) {
    const std::string& path = call.Text();
    if (!Standin::Matches(path, pattern)) continue;
    // Counted for each path: calls to A, B and A again fail after 0, 0 and 1 earlier ones.
    const int before = made[path]++;
    FailCall(script, {.path = path, .after = before, .errorCode = refusal}, place);
    FailCall(script, {.path = path, .after = before, .delivery = Delivery::CutInTheMiddle}, place);
  }
  // A pattern that fits nothing would otherwise pass without having tested anything.
  if (made.empty()) Fail("The walk makes no call like " + pattern, place);
}

void PlayFixture::FailCall(const Script& script, const Fault& fault, Place place) {
  const std::string name = fmt::format("{} {} {}", fault.path, fault.after + 1, fault.errorCode ? "refused" : "cut");
  const auto playToTheFault = [&] {
    // Set in the child alone; the script's Start arms it behind the login.
    plannedFault = fault;
    try {
      script();
      Fail("This time the walk has not made that call.", place);
    } catch (const FaultHasStruck&) {
    }
    ComeToRest("fault", place);
    SeeThatPlayerCanGoOn(place);
    for (int i = 0; i < mostPopups && CanTap("okBtn") && CurrentPopup().starts_with("Common"); i++) {
      Tap("okBtn", place);
      SeeThatPlayerCanGoOn(place);
    }
  };
  RunApart(name, FreshCopyOf(deviceFolder), playToTheFault, place);
}

// The first test that finds the stock out of date logs in with it, and so fetches what has changed.
void PlayFixture::StockDevices() {
  StockedDevice::KeepCurrent(server, [this](const std::string& device) {
    const auto firstLogin = [this] {
      patience = 600;
      server.Enrol(uuid);
      LogIn({}, {}, Place::current());
      auto& files = Manager::Common::ResourceFileDownloadManager::Instance();
      if (!files.HasResourceFileUpdate()) return;
      const auto download = Korvo::KorvoCoroutine::Process(files.DownloadResourceFile(false, false));
      WaitUntil("the files are there", [&] { return !download.IsRunning(); });
    };
    // Nothing is taken over from this run, so clock and server are the same for a test whether or
    // not it had to stock.
    RunApart("stocking the device", device, firstLogin, Place::current());
  });
}

}  // namespace Play
