#pragma once
#include <map>
#include <memory>

#include "game/Varek.h"

namespace Engine {
struct Sprite;
}

namespace Varek::EventHandler::Common {

// Flags by the numbers of their countries.
using FlagDictionary = std::map<int, std::shared_ptr<const Engine::Sprite>>;

struct FlagChoice {
  static inline int SelectCountryCode = -1;  // the one that was chosen last; below 0: none
};

}  // namespace Varek::EventHandler::Common

namespace Varek {
using EventHandler::Common::FlagChoice;
using EventHandler::Common::FlagDictionary;
}  // namespace Varek
