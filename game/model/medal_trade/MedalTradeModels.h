#pragma once
#include <span>

#include "game/data/mst/MissionMstRecords.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::Card {
class CardMstContainer;
class CardMstModel;
}  // namespace Varek::Model::Card

// The masters of the medal exchange: series->name, entry->medalNum. Their columns' times are Japan's; GetStartTime and
// GetEndTime are on this device's clock. A model of no row isn't valid.
namespace Varek::Model::MedalTrade {

// One kind of medal with its offers. Some stand together behind a parent.
class MedalTradeSeriesMstModel : public Mst::MstModel<Data::Mst::MedalTradeSeriesMstRecord> {
 public:
  enum class DisplayType { AllwaysDisplay, CheckPossession };  // only while the player holds some of the medals
  static constexpr int royalMedalTradeSeriesMstId = 48;

  using MstModel::MstModel;

  bool IsValid() const;
  DateTime GetStartTime() const;
  DateTime GetEndTime() const;  // DateUtil::EpochEnd for one that never ends

  bool IsRoyalMedalTrade() const { return (*this)->medalTradeSeriesMstId == royalMedalTradeSeriesMstId; }
  bool IsParentGroupMedal() const { return (*this)->isGroupParent; }
  bool IsNoParentGroupTopMedal() const { return (*this)->medalTradeGroupMstId == 0 && !IsParentGroupMedal(); }
  bool IsTopMedal() const { return IsNoParentGroupTopMedal() || IsParentGroupMedal(); }
  bool IsSubMedal() const { return !IsTopMedal(); }
  bool IsCurrentlySelectedParentMedalAssociatedSubMedal(int parentMedalTradeGroupMstId) const {
    return IsSubMedal() && (*this)->medalTradeGroupMstId == parentMedalTradeGroupMstId;
  }
  DisplayType GetDisplayType() const { return static_cast<DisplayType>((*this)->displayType); }

  std::string Description() const;  // says when it ends
  std::string WayToGet() const;     // may say how many days are left
};

enum class MedalTradeValidCondition {
  none,
  lessThanUserLevel,  // validValue is the rank
  moreThanUserLevel,
  goldRoyalUser
};

// The kinds of goods by which the exchange is filtered.
enum class MedalExchangeCardSortingType { Weapon, Protector, MergeMaterial, EvolutionMaterial, Art, OtherItem };

// What one exchange gives and costs.
class MedalTradeMstModel : public Mst::MstModel<Data::Mst::MedalTradeMstRecord> {
 public:
  enum class MedalResetType { NoReset, DayReset, MonthReset };
  using SortingType = MedalExchangeCardSortingType;
  static constexpr int medalTradeMinNumber = 0;

  using MstModel::MstModel;

  bool IsValid() const;
  DateTime GetStartTime() const;
  DateTime GetEndTime() const;
  bool IsPermanent() const;
  MedalResetType ResetType() const { return static_cast<MedalResetType>((*this)->resetType); }
  bool DontReset() const { return ResetType() == MedalResetType::NoReset; }
  bool IsLastDate() const;  // it ends before its limit would begin anew
  MedalTradeValidCondition ValidCondition() const {
    return static_cast<MedalTradeValidCondition>((*this)->validCondition);
  }

  int ComputeRemaining(int exchangedNum) const;
  static bool StillExchangeable(int remaining) { return remaining > 0; }
  // Neither now nor later, though its time isn't over.
  bool ValidButCannotExchangeFurther(int remaining) const { return remaining == 0 && (DontReset() || IsLastDate()); }

  // The preference that holds the filter's switch; empty for a kind that doesn't exist.
  static const char* GetMatchKey(SortingType type);
  static SortingType GetCardMatchType(int cardType);
  static SortingType GeItemMatchType(int itemType, int cardType);
  // What has no master counts as other goods.
  static SortingType ObjectTypeMatching(int objectType, int objectId, const Card::CardMstContainer& cardMstContainer,
                                        std::span<const ItemMstModel> itemMstModelList);
  static Card::CardMstModel GetCardMst(int objectType, int objectId);  // none for what isn't a card
  static constexpr int GetMedalExchangeCardSortingTypeCount() { return static_cast<int>(SortingType::OtherItem) + 1; }
};

// A featured card of a series.
class MedalTradePickupMstModel : public Mst::MstModel<Data::Mst::MedalTradePickupMstRecord> {
 public:
  using MstModel::MstModel;
  bool IsValid() const;
  DateTime GetStartTime() const;
  DateTime GetEndTime() const;
};

using MedalTradeGroupMstModel = Mst::MstModel<Data::Mst::MedalTradeGroupMstRecord>;
struct MedalTradeGroupMstModelRepository : Mst::MstRepository<MedalTradeGroupMstModel> {
  static void DebugDeleteMedalTradeGroupMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

// A lookup gives the first row that fits, or none.
struct MedalTradeSeriesMstModelRepository : Mst::MstRepository<MedalTradeSeriesMstModel> {
  static std::vector<MedalTradeSeriesMstModel> GetMedalTradeSeriesMstModelList() { return GetAll(); }
  static MedalTradeSeriesMstModel GetById(int id) { return GetBy(&Record::medalTradeSeriesMstId, id); }
  static MedalTradeSeriesMstModel GetByItemMstId(int itemMstId) { return GetBy(&Record::itemMstId, itemMstId); }
  static void DebugDeleteMedalTradeSeriesMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};
struct MedalTradeMstModelRepository : Mst::MstRepository<MedalTradeMstModel> {
  static std::vector<MedalTradeMstModel> GetMedalTradeMstModelList() { return GetAll(); }
  static MedalTradeMstModel GetByCardId(int medalTradeMstId) {
    return GetBy(&Record::medalTradeMstId, medalTradeMstId);
  }
  static std::vector<MedalTradeMstModel> GetBysMedalTradeSeriesMstId(int id) {
    return GetListBy(&Record::medalTradeSeriesMstId, id);
  }
  static void DebugDeleteMedalTradeMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};
struct MedalTradePickupMstModelRepository : Mst::MstRepository<MedalTradePickupMstModel> {
  static std::vector<MedalTradePickupMstModel> GetMedalTradePickupMstModelList() { return GetAll(); }
  static MedalTradePickupMstModel GetByCardId(int medalTradePickupMstId) {
    return GetBy(&Record::medalTradePickupMstId, medalTradePickupMstId);
  }
  static std::vector<MedalTradePickupMstModel> GetBysMedalTradeSeriesMstId(int id) {
    return GetListBy(&Record::medalTradeSeriesMstId, id);
  }
  static void DebugDeleteMedalTradePickupMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

}  // namespace Varek::Model::MedalTrade

namespace Varek {
using Model::MedalTrade::MedalExchangeCardSortingType;
using Model::MedalTrade::MedalTradeGroupMstModelRepository;
using Model::MedalTrade::MedalTradeMstModel;
using Model::MedalTrade::MedalTradeMstModelRepository;
using Model::MedalTrade::MedalTradePickupMstModel;
using Model::MedalTrade::MedalTradePickupMstModelRepository;
using Model::MedalTrade::MedalTradeSeriesMstModel;
using Model::MedalTrade::MedalTradeSeriesMstModelRepository;
using Model::MedalTrade::MedalTradeValidCondition;
}  // namespace Varek
