#pragma once

namespace Varek::Model::Shop {

// The passes: memberships for a time, which the crystal shop sells.
enum class RoyalUserType { None = -1, First, Second, Gold, Fourth };

// Why the server is asked about them.
enum class RoyalCheckType { none, beforePurchase, afterPurchase };

}  // namespace Varek::Model::Shop
