/*
 * Answers questions about the machine from Linux's files, the environment and the C library, and
 * passes requests on to SDL or to xdg-open. OpenUrl checks an address and has Start launch the
 * program; the process is remembered in a list, from which HasFoundNoBrowser later learns how it
 * ended. Clipboard and sleeping go through SDL once its video runs, while a static here keeps the
 * last wish in either case. Of the variables shared between calls only the offline switch is
 * atomic.
 */
#include "engine/device/Device.h"

#include <SDL.h>
#include <fcntl.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <spawn.h>
#include <strings.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <thread>
#include <vector>

#include "engine/core/Log.h"
#include "engine/data/Bytes.h"
#include "engine/device/BrowserSearch.h"
#include "engine/device/DataFolders.h"

namespace fs = std::filesystem;

namespace Engine {

// ---- What the device is

const Device::Application& Device::GetApplication() {
  static const Application application;
  return application;
}

// The first line that begins with this word, without it. Only what may stand in a request's header.
static std::string LineOf(const char* path, std::string_view start, const char* otherwise) {
  std::ifstream file(path);
  for (std::string line; std::getline(file, line);) {
    if (!line.starts_with(start)) continue;
    line.erase(0, start.size());
    std::erase_if(line, [](char c) { return c < ' ' || c > '~' || c == '(' || c == ')'; });
    // A line with nothing left after the filtering is passed over and the search goes on. A file
    // that can't be opened has no lines, which leads to the fallback.
    if (!line.empty()) return line;
  }
  return otherwise;
}

const std::string& Device::Model() {
  // The empty start fits any line, so this is the first one with something in it.
  static const std::string model = LineOf("/sys/class/dmi/id/product_name", "", "PC");
  return model;
}

const std::string& Device::OperatingSystem() {
  static const std::string name = "Android OS 12 / API-31";
  return name;
}

std::string Device::Identifier() {
  char host[256] = {};
  // The last byte stays zero, which ends the string even if a long name is cut.
  gethostname(host, sizeof host - 1);
  // The host's name stands in only where there is no machine-id. A change of packageName changes
  // the identifier.
  const std::string source = LineOf("/etc/machine-id", "", host) + GetApplication().packageName;
  return ToHexadecimal(Sha256(source).substr(0, 16));
}

// 0 when the system can't tell.
int Device::ProcessorCount() { return static_cast<int>(std::thread::hardware_concurrency()); }

const std::string& Device::ProcessorType() {
  static const std::string type = LineOf("/proc/cpuinfo", "model name\t: ", "unknown");
  return type;
}

// Dividing first keeps the product in KiB: 4194304 pages of 4096 bytes give 4096 * 4096 KiB, which
// is 16384 MiB.
int Device::SystemMemoryMb() { return static_cast<int>(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024); }

int64_t Device::FreeStorage() {
  return static_cast<int64_t>(fs::space(DataFolders::Path(DataFolder::Files)).available);
}

SystemLanguage Device::Language() {
  // In the order in which POSIX ranks them. An unset or empty variable passes the question on to
  // the next; "C.UTF-8" counts as English, as "C" does.
  for (const char* name : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* locale = std::getenv(name);
    if (locale && *locale == 'C') return SystemLanguage::English;
    if (locale && *locale) return LanguageOfLocale(locale);
  }
  return SystemLanguage::English;
}

// ---- The network

static std::atomic<bool> isOffline;
void Device::SetOffline(bool offline) { isOffline = offline; }

Reachability Device::GetReachability() {
  ifaddrs* first = nullptr;
  if (isOffline || getifaddrs(&first) != 0) return Reachability::NotReachable;
  auto reached = Reachability::NotReachable;
  bool isLocal = false;
  for (const ifaddrs* each = first; each; each = each->ifa_next) {
    // An interface is listed once for each address, and ifa_addr may be null.
    const bool isUp = (each->ifa_flags & IFF_UP) && each->ifa_addr &&
                      (each->ifa_addr->sa_family == AF_INET || each->ifa_addr->sa_family == AF_INET6);
    if (!isUp) continue;
    const std::string_view name = each->ifa_name;
    const bool isCarrier = name.starts_with("wwan") || name.starts_with("rmnet") || name.starts_with("ppp");
    if (isCarrier) reached = Reachability::CarrierDataNetwork;
    if (!isCarrier && !(each->ifa_flags & IFF_LOOPBACK)) isLocal = true;
    // Loopback alone thus counts as local, but a carrier found before or after it prevails. With
    // wwan0 and eth0 both up, isLocal decides for the local network.
    if (reached == Reachability::NotReachable) reached = Reachability::LocalAreaNetwork;
  }
  freeifaddrs(first);
  return isLocal ? Reachability::LocalAreaNetwork : reached;
}

// ---- The browser

static std::function<void(const std::string&)> urlOpener;
void Device::SetUrlOpener(std::function<void(const std::string&)> opener) { urlOpener = std::move(opener); }

static bool IsWebAddress(const std::string& url) {
  const bool isWeb = strncasecmp(url.c_str(), "http://", 7) == 0 || strncasecmp(url.c_str(), "https://", 8) == 0;
  // Taken as unsigned, since bytes of UTF-8 above 0x7f would be negative in a signed char and fail
  // the comparison with the space.
  return isWeb && std::none_of(url.begin(), url.end(), [](unsigned char c) { return c <= ' ' || c == 0x7f; });
}

// Processes that haven't been waited for yet, the newest last.
static std::vector<pid_t> started;

static bool Start(const char* program, const std::string& argument) {
  // waitpid gives 0 while a process runs. Any other answer means that it has ended or can't be
  // waited for, so it leaves the list; without this, ended ones would remain as zombies.
  std::erase_if(started, [](pid_t process) { return waitpid(process, nullptr, WNOHANG) != 0; });

  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_addopen(&actions, STDIN_FILENO, "/dev/null", O_RDONLY, 0);
  // Closes everything from descriptor 3 on, so the program inherits none of the client's files and
  // sockets. It shares only the output and the error stream.
  posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
  char* const arguments[] = {const_cast<char*>(program), const_cast<char*>(argument.c_str()), nullptr};
  pid_t process = 0;
  // Looks the program up in PATH and returns the error rather than setting errno. No shell is
  // involved: the address arrives as one argument, whatever characters it has.
  const int error = posix_spawnp(&process, program, &actions, nullptr, arguments, environ);
  posix_spawn_file_actions_destroy(&actions);
  if (error == 0) started.push_back(process);
  return error == 0;
}

bool Device::OpenUrl(const std::string& url) {
  if (!IsWebAddress(url)) {
    Log::Error("Refused to open \"{}\": not a web address", url);
    return false;
  }
  if (urlOpener) {
    urlOpener(url);
    return true;
  }
  // True says that xdg-open has started, not that a page is shown.
  const bool isOpen = Start("xdg-open", url);
  // What follows the question mark may belong to the player.
  if (!isOpen) Log::Error("Could not open {}: xdg-open does not start", url.substr(0, url.find('?')));
  return isOpen;
}

bool HasFoundNoBrowser() {
  int status = 0;
  // Asks about the newest process only, and without waiting. While it still runs the answer is
  // false and it stays in the list, so the question can be repeated.
  if (started.empty() || waitpid(started.back(), &status, WNOHANG) <= 0) return false;
  // Already waited for, so its number may be given to another process and must not be asked about
  // again.
  started.pop_back();
  return status != 0;
}

// ---- What the player feels and copies

static SDL_Haptic* Vibrator() {
  // Tried once, at the first question; the outcome, even a null, holds until the program ends.
  static SDL_Haptic* const vibrator = []() -> SDL_Haptic* {
    if (SDL_InitSubSystem(SDL_INIT_HAPTIC) != 0 || SDL_NumHaptics() == 0) return nullptr;
    SDL_Haptic* first = SDL_HapticOpen(0);
    return first && SDL_HapticRumbleInit(first) == 0 ? first : nullptr;
  }();
  return vibrator;
}

bool Device::CanVibrate() { return Vibrator(); }

void Device::Vibrate() {
  constexpr int length = 500;  // milliseconds
  if (Vibrator()) SDL_HapticRumblePlay(Vibrator(), 1, length);
}

static bool neverSleeps = false;
bool Device::IsNeverSleep() { return neverSleeps; }
void Device::SetNeverSleep(bool neverSleep) {
  neverSleeps = neverSleep;
  // Without SDL's video only the flag changes, and IsNeverSleep answers from it.
  if (SDL_WasInit(SDL_INIT_VIDEO)) {
    if (neverSleep)
      SDL_DisableScreenSaver();
    else
      SDL_EnableScreenSaver();
  }
}

// Kept here as well, for when there is no window to share it with.
static std::string copied;

void Device::SetClipboard(const std::string& text) {
  copied = text;
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}

std::string Device::Clipboard() {
  // With a window the system's clipboard counts, as another program may have written to it since.
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return copied;
  char* text = SDL_GetClipboardText();
  std::string result = text ? text : "";
  SDL_free(text);
  return result;
}

void Device::StartTextInput(int x, int y, int width, int height) {
  SDL_Rect area{x, y, width, height};
  if (SDL_Window* window = SDL_GetKeyboardFocus()) {
    int pixels = 1, units = 1;
    SDL_GetWindowSizeInPixels(window, &pixels, nullptr);
    SDL_GetWindowSize(window, &units, nullptr);
    // SDL wants window units, not pixels: where 1000 units are drawn with 2000 pixels, an x of 300
    // becomes 150. The ratio of the widths serves for the heights too.
    for (int* side : {&area.x, &area.y, &area.w, &area.h}) *side = *side * units / std::max(pixels, 1);
  }
  SDL_SetTextInputRect(&area);
  SDL_StartTextInput();
}

void Device::StopTextInput() { SDL_StopTextInput(); }

}  // namespace Engine
