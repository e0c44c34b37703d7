#pragma once
#include "standin/World.h"

// A player's crystals, which the partner keeps. Every change goes through ChangeGems and stands in the history:
//
//   ChangeGems(player, -price, "Stamina recovery");
//   ChangeGems(player, 50, "Login bonus");
namespace Standin {

struct Gems {
  int charge{};  // bought
  int free{};

  int Total() const { return charge + free; }
  RECORD(Gems, charge, free)
};

// A line of the history.
struct GemTransaction {
  Engine::DateTime date;
  std::string reason;
  int charge{}, free{};  // the changes
  double price{};        // of a purchase

  RECORD(GemTransaction, date, reason, charge, free, price)
};

constexpr int notEnoughGems = 11'701;

const Gems& GemsOf(Player& player);

// More than 0 is a gift of free crystals. Less is a cost, of which the free ones pay first. A cost that the player
// can't pay changes nothing and throws ApiError(notEnoughGems).
void ChangeGems(Player& player, int amount, const std::string& reason);
// For purchases, and for what only bought crystals may pay: ChangeGems(player, {.charge = -300}, "Paid draw").
void ChangeGems(Player& player, Gems change, const std::string& reason, double price = 0);

}  // namespace Standin
