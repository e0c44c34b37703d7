#pragma once
#include <span>

#include "game/model/card/CardModel.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/model/item/ItemModel.h"
#include "standin/player/Deeds.h"
#include "standin/player/PlayerRecords.h"
#include "standin/server/ApiError.h"

// What the calls share that sell cards and let cards and jobs grow. A check throws ApiError and changes nothing, so a
// call makes all its checks first.
namespace Standin {

Varek::Data::Card::CardDataRecord& CardOf(Player& player, int cardDataId);
const Varek::Data::Mst::CardMstRecord& MasterOf(Player& player, const Varek::Data::Card::CardDataRecord& card);
// Copies of the cards that are to be used up: each named once, and none locked, equipped or away on a search.
std::vector<Varek::Data::Card::CardDataRecord> SpareCards(Player& player, const std::vector<int>& cardDataIds);
// Removes them and gives their medals, whose number is the result.
int UseUp(Player& player, const std::vector<Varek::Data::Card::CardDataRecord>& cards);
// Uses them up for their gold too, unless one is not for sale. The result is the gold that the purse had room for.
int Sell(Player& player, const std::vector<Varek::Data::Card::CardDataRecord>& cards);

// Tells the missions that a card has grown. They count each kind of growth as a whole and by the kind of card: the
// first of the three deeds is that of weapons.
void CountGrowth(Player& player, Deed growth, Deed ofWeapons, const Varek::Data::Card::CardDataRecord& card);

// Gold and items that are paid together.
struct Price {
  int64_t gold{};
  std::map<int, int64_t> items;

  void Add(int itemMstId, int num);
  void Add(std::span<const Varek::Model::Card::ItemCost> costs);  // leaves out the unused ones
  void Check(Player& player) const;
  void Pay(Player& player) const;  // checks first
};

// What a growth would make of a card, and what it would take. The preview shows it, and the call carries it out.
struct GrowthPlan {
  Varek::Data::Card::CardDataRecord before, after;
  Price price;
  std::vector<Varek::Data::Card::CardDataRecord> materials;

  static GrowthPlan For(Player& player, int cardDataId);
  void CarryOut(Player& player) const;
};

// As the server has configured them.
Varek::MergeTables MergeTablesOf(Player& player);

// The client's models of them, for the rules that both share.
Varek::CardModel ModelOf(Player& player, const Varek::Data::Card::CardDataRecord& card);
inline Varek::Model::Item::ItemModel ModelOf(const Varek::Data::Mst::ItemMstRecord& item) {
  return Varek::Model::Item::ItemModel(
      Varek::Model::Item::ItemMstModel(Varek::MakePtr<Varek::Data::Mst::ItemMstRecord>(item)));
}

}  // namespace Standin
