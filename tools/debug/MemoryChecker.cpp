/*
 * Writes the server's short name and the memory in use into one text, once a second. The name is
 * kept between ticks until the host selector reports a change, for which the component is
 * registered from OnCreate to OnDestroy.
 */
#include "tools/debug/MemoryChecker.h"

#include <unistd.h>

#include <fstream>

#include "framework/debug_utilities/HostSelectorConfig.h"
#include "game/config/AppUrl.h"
#include "game/util/ViewUtil.h"

namespace Varek::Utility {

void MemoryChecker::OnCreate() {
  constexpr Vector2 placeOnTallScreens{0, 80};
  HostSelectorConfigManager::OnChange().Add({this, &MemoryChecker::UpdateSubDomain});
  if (Util::ViewUtil::IsIphoneX()) m_Text->GetObject().GetTransform().SetAnchoredPosition(placeOnTallScreens);
}

void MemoryChecker::OnDestroy() {
  HostSelectorConfigManager::OnChange().Remove({this, &MemoryChecker::UpdateSubDomain});
}

Routine MemoryChecker::Watch() {
  while (true) {
    co_await Seconds(1);
    m_Text->SetText(fmt::format("{} {:.1f}MB", GetTestSubDomain(), getUsedMemory()));
  }
}

const std::string& MemoryChecker::GetTestSubDomain() {
  if (!testSubDomain.empty()) return testSubDomain;
  std::string host = Config::AppUrl::GetGameServerDomain();
  if (const size_t scheme = host.find("://"); scheme != host.npos) host.erase(0, scheme + 3);
  return testSubDomain = host.substr(0, host.find('.'));
}

double MemoryChecker::getUsedMemory() {
  constexpr double bytesInMegabyte = 1024 * 1024;
  int64_t pages = 0, pagesInMemory = 0;
  // The second number counts resident pages: 25600 pages of 4096 bytes show as 100.0MB.
  std::ifstream("/proc/self/statm") >> pages >> pagesInMemory;
  return static_cast<double>(pagesInMemory * sysconf(_SC_PAGESIZE)) / bytesInMegabyte;
}

}  // namespace Varek::Utility
