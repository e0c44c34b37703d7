#pragma once
#include "game/config/gacha/GachaContext.h"
#include "game/data/mst/GachaMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::Gacha {

// One way of drawing from a series: a single draw, eleven at once, the free one of each day. A new player's draw, the
// tutorial's, is of no kind but its own.
class GachaMstModel : public Mst::MstModel<Data::Mst::GachaMstRecord> {
 public:
  using GachaType = GachaContext::GachaType;
  using GachaPayType = GachaContext::GachaPayType;
  using MstModel::MstModel;

  // The device's time.
  DateTime StartTime() const;
  DateTime EndTime() const;
  bool IsValid() const;  // between the two

  bool IsNormal() const { return Is(GachaType::Normal); }
  bool IsTicket() const { return Is(GachaType::Ticket); }
  bool IsBeginerGacha() const { return (*this)->gachaType == static_cast<int>(GachaType::Beginner); }
  bool IsRecycle() const { return Is(GachaType::Recycle); }
  bool IsLoop() const { return Is(GachaType::Loop); }
  bool IsLimitBreak() const { return Is(GachaType::LimitBreak); }
  bool IsCollection() const { return Is(GachaType::Collection); }
  bool IsPaidCollection() const { return Is(GachaType::PaidCollection); }

  bool IsPay() const { return IsPaidBy(GachaPayType::Normal); }
  bool IsOtherItemPay() const { return IsPay() && (*this)->payItemId != 0; }  // by an item in place of crystals
  bool IsFree() const { return IsPaidBy(GachaPayType::Free) && !IsLoop(); }
  bool IsDailyFree() const { return IsFree() && IsLimitedGacha() && IsDailyLimitedGacha(); }
  bool IsNonDailyFree() const { return IsFree() && IsLimitedGacha() && (*this)->dailyLimitedCount == 0; }

  bool IsLimitedGacha() const { return (*this)->limitedCount > 0; }
  bool IsDailyLimitedGacha() const { return (*this)->dailyLimitedCount > 0; }
  bool IsLimitedLimitBreak() const { return IsLimitBreak() && IsLimitedGacha(); }
  bool IsDailyOneTime() const { return IsLimitedGacha() && (*this)->dailyLimitedCount == 1 && !IsLoop(); }

  bool IsSSGacha() const { return IsPay() && (*this)->minRarity == 5; }
  bool IsUnlimitedSSGacha() const { return IsSSGacha() && !IsLimitedGacha(); }
  bool IsLimitedSGacha() const { return IsPay() && (*this)->minRarity == 4 && IsLimitedGacha(); }
  bool IsMinimumRaritySet() const { return (*this)->minRarity >= 1 && (*this)->minRarityCount > 0; }
  bool IsLimitedGachaGroup() const { return !IsLoop() && (IsSSGacha() || IsLimitedGacha()); }
  bool IsPickupGacha() const { return IsLimitBreak() || (*this)->isLimitedRateUp != 0; }
  bool IsLapBonusStepupGacha() const { return (*this)->isStepUpLapBonus; }

 private:
  bool Is(GachaType type) const { return !(*this)->isTutorial && (*this)->gachaType == static_cast<int>(type); }
  bool IsPaidBy(GachaPayType type) const { return !(*this)->isTutorial && (*this)->payType == static_cast<int>(type); }
};

// Models of the plain tables.
using GachaSeriesMstModel = Mst::MstModel<Data::Mst::GachaSeriesMstRecord>;
using GachaPickupMstModel = Mst::MstModel<Data::Mst::GachaPickupMstRecord>;
using GachaSerifMstModel = Mst::MstModel<Data::Mst::GachaSerifMstRecord>;              // a line of the navigators
using GachaStepupBonusMstModel = Mst::MstModel<Data::Mst::GachaStepupBonusMstRecord>;  // comes with each draw of a step

// What comes with a certain card. A special weapon brings a job.
class GachaSpecialRewardMstModel : public Mst::MstModel<Data::Mst::GachaSpecialRewardMstRecord> {
 public:
  using MstModel::MstModel;

  static bool IsSpecialWeapon(const GachaSpecialRewardMstModel& reward) { return reward.OrBlank().firstObjectId != 0; }
};

using GachaMstModelRepository = Mst::MstRepository<GachaMstModel>;

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaMstModel;
using Model::Gacha::GachaMstModelRepository;
using Model::Gacha::GachaPickupMstModel;
using Model::Gacha::GachaSeriesMstModel;
using Model::Gacha::GachaSerifMstModel;
using Model::Gacha::GachaSpecialRewardMstModel;
using Model::Gacha::GachaStepupBonusMstModel;
}  // namespace Varek
