#pragma once
#include <functional>

#include "game/data/mst/CardMstRecords.h"
#include "game/net/gacha/GachaRateRecords.h"
#include "standin/World.h"

namespace Standin {

// A row of the table GachaOdds: what one rarity has in a draw's odds. A pickup comes up three times as often as its
// neighbours.
struct GachaOddsRecord {
  int gachaRateId{}, rarity{}, rate{};  // in hundredths of a percent
  std::vector<int> cardMstIds, pickupCardMstIds;

  RECORD(GachaOddsRecord, gachaRateId, rarity, rate, cardMstIds, pickupCardMstIds)
};

// The odds of a draw. What comes out of it and what players are told of it are the same numbers:
//
//   GachaOdds odds(world, draw.gachaRateId);
//   odds.Remove([](const CardMstRecord& card) { return card.cardDetailType == staff; });
//   const int cardMstId = odds.AtLeast(4).Draw(dice);
class GachaOdds {
 public:
  using CardMstRecord = Varek::Data::Mst::CardMstRecord;

  GachaOdds(World& world, int gachaRateId);

  // The cards that are left share the rate of their rarity.
  void Remove(const std::function<bool(const CardMstRecord& card)>& condition);
  // These come up far more often than others of their rarity.
  void Choose(const std::vector<int>& cardMstIds);
  GachaOdds AtLeast(int rarity) const;

  std::vector<const CardMstRecord*> Cards() const;
  int Draw(int64_t& dice) const;  // throws ApiError when there is no card
  // As a page for players, the rarest first.
  Varek::GachaRateDetailDataRecord Page(const std::string& title,
                                        const Engine::Culture& culture = Engine::Culture::Invariant()) const;

 private:
  struct Chance {
    const CardMstRecord* card;
    int gachaRateId, rarityRate, shares;
    bool isPickup, isChosen;
    double percent;
  };

  void Weigh();

  World& world;
  std::vector<Chance> chances;
};

}  // namespace Standin
