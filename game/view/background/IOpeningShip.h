#pragma once
#include "engine/core/Callback.h"
#include "game/Varek.h"

namespace Varek::View::Background {

// What an opening asks of a guild's ship. Both call back when it has passed; displayCharacter runs when its guild may
// step out.
class IOpeningShip {
 public:
  virtual void ActionGuildshipOpeningBySky(bool isOwn, Callback<> callback) = 0;
  virtual void ActionGuildshipOpeningByField(bool isOwn, Callback<> displayCharacter, Callback<> callback) = 0;

 protected:
  ~IOpeningShip() = default;
};

}  // namespace Varek::View::Background
