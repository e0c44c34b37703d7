#pragma once
#include <optional>

#include "game/Varek.h"
#include "partner/PaymentObjects.h"
#include "partner/Product.h"

namespace Varek::Data::Coin {

// What the partner last said about crystals; none before its first answer. Only CoinApi writes it.
struct CoinData {
  static inline std::optional<HolvetGameLib::Balance> balance;
  static inline std::optional<HolvetGameLib::ProductList> productList;
  static inline std::vector<HolvetGameLib::Ticket> ticketStatusList;
};

}  // namespace Varek::Data::Coin
