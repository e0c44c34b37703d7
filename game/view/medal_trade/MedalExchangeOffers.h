#pragma once
#include <unordered_map>

#include "game/event_handler/medal_trade/MedalTradeMainInitialData.h"
#include "game/model/reward/RewardSetMstModel.h"

namespace Varek::View::MedalTrade {

// An entry of the exchange as its row shows it. A line that is empty takes no room there.
struct MedalExchangeOffer {
  MedalTradeMstModel entry;
  int remaining{};               // exchanges, before the limit begins anew
  int objectType{}, objectId{};  // of the icon
  std::string name, period, times, possession, limitBreak, warning;
  std::string lock;  // why the player's rank keeps him from it

  bool StillExchangeable() const { return MedalTradeMstModel::StillExchangeable(remaining); }
};

// Makes the offers of a screen's data, which has to outlive this.
class MedalExchangeOffers {
 public:
  enum class RewardSetType { UnknownSet, ArcanaSet, JobAndCardSet };

  explicit MedalExchangeOffers(const MedalTradeMainInitialData& data);

  // What the series has for this player, in the order of the rows: what is used up for now stands last.
  std::vector<MedalExchangeOffer> All() const;
  MedalExchangeOffer Of(const MedalTradeMstModel& entry) const;
  // Exchanges that are left over the whole series, also of what isn't listed.
  int TotalRemaining() const;

  static std::string NameOf(const MedalTradeMstModel& entry);

 private:
  struct CardHolding {
    int count = 0, limitBreakCount = 0;
  };

  int Remaining(const MedalTradeMstModel& entry) const;
  bool IsOffered(const MedalTradeMstModel& entry) const;
  bool IsArcanaOfUse(const ItemMstModel& item) const;
  Ptr<CharacterModel> OwnedJob(int characterMstId) const;

  static void TellPeriod(MedalExchangeOffer& offer);
  void TellPossession(MedalExchangeOffer& offer) const;
  void TellCard(MedalExchangeOffer& offer, int cardMstId) const;
  void TellJobAndCard(MedalExchangeOffer& offer, const std::vector<RewardSetMstModel>& members) const;
  std::string ItemText(int itemMstId) const;
  std::string ArcanaSetText(const std::vector<RewardSetMstModel>& members) const;
  std::string JobText(int characterMstId, bool withLevel) const;
  std::string LockText(const MedalTradeMstModel& entry) const;

  const MedalTradeMainInitialData& data;
  Model::Mst::MstSnapshot<ItemMstModel> itemMasters{&Data::Mst::ItemMstRecord::itemMstId};
  std::unordered_map<int, int> exchangedCounts, heldItems;  // by master
  std::unordered_map<int, CardHolding> heldCards;           // by cardUniqueId, at hand and in the warehouse
  std::unordered_map<int, Ptr<CharacterModel>> ownedJobs;
  int rank = 0;
};

}  // namespace Varek::View::MedalTrade
