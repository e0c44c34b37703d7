#pragma once
#include <string>

#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::Utility {

// Shows, once a second, the first word of the game server's name and the memory that the client uses.
class MemoryChecker : public Component {
 public:
  // The next tick looks the server up again.
  void UpdateSubDomain() { testSubDomain.clear(); }

  static double getUsedMemory();  // in megabytes

 protected:
  void OnCreate() override;
  void OnStart() override { StartTask(Watch()); }
  void OnDestroy() override;

 private:
  Routine Watch();
  const std::string& GetTestSubDomain();

  WIRED(Text, m_Text);
  std::string testSubDomain;
};

}  // namespace Varek::Utility
