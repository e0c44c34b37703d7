/*
 * Builds the runtime description of SceneType from the very list that declares the enum, so that
 * names and numbers can't drift apart.
 */
#include "game/config/SceneType.h"

#include <algorithm>

namespace Varek {

#define TEXT_OF(...) #__VA_ARGS__
// The extra step lets SCENE_TYPES expand before # turns it into text. TEXT_OF(SCENE_TYPES) alone
// would give just the word "SCENE_TYPES".
#define TEXT_OF_LIST(...) TEXT_OF(__VA_ARGS__)

// The argument only picks this overload by its type; its value isn't read.
EnumType EnumTypeFor(SceneType) {
  static constexpr std::string_view names = TEXT_OF_LIST(SCENE_TYPES);
  std::vector<EnumValue> values;
  // Commas stand between names, so there is one name more than commas: "None, BbsThreadList,
  // BbsNewThread" has two commas, and i runs over 0, 1 and 2. The numbers agree with the enum only
  // while no member sets a value of its own.
  for (int i = 0; i <= std::ranges::count(names, ','); ++i) values.emplace_back(i);
  return MakeEnumType(names, values.data());
}

}  // namespace Varek
