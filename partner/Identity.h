#pragma once
#include <string>

#include "engine/data/Record.h"
#include "partner/HolvetGameLib.h"

namespace HolvetGameLib {

// Who this installation is to the partner. It stands in a file of its own, for the device's owner only, which no wiping
// of the game's data reaches: who loses it has lost the account. Its copy takes the place of a damaged one. Where both
// are damaged, the file stays where it is until another identity is kept, and then beside that. Main thread only.
struct Identity {
  std::string uuid;
  std::string signingKey;  // signs the calls to the game's server, which knows it as well
  std::string device;      // on which the key was made

  RECORD(Identity, uuid, signingKey, device)

  // A new one becomes this installation's own when it is kept, once the partner knows it.
  static Identity Create();
  static const Identity& Current();  // empty until then
  static bool IsDamaged();
  // False when the device can't take the file; it is then who it was before.
  static bool Keep(Identity identity);
  // Whether it could be kept. Asked before anybody is told of a new one, who would then know it alone.
  static bool HasRoomFor(const Identity& identity);
  static void Forget() { Keep({}); }

  bool operator==(const Identity&) const = default;
  bool IsKnown() const { return !uuid.empty(); }
  bool IsOfOtherDevice() const;
  std::string Sign(std::string_view text) const;
};

}  // namespace HolvetGameLib
