#pragma once
#include "game/data/mst/GachaMstRecords.h"
#include "game/model/mst/MstModel.h"

// What a draw brings beside its cards. A series has bonuses of one kind only.
namespace Varek::Model::Gacha {

// A bonus of whichever kind.
class IGachaBonusCommonMstModel {
 public:
  virtual ~IGachaBonusCommonMstModel() = default;
  virtual int BonusMstId() const = 0;
  virtual int BonusOrder() const = 0;  // by which they are grouped: a count of draws, a lap, or a draw's id
  virtual const std::string& Name() const = 0;
  virtual const std::string& Description() const = 0;
  virtual bool IsLimitRepeat() const = 0;  // given again and again once the others are through
};

// One thing in a bonus. With several of them it is a set, under the bonus's own name.
class IGachaBonusDetailCommonMstModel {
 public:
  virtual ~IGachaBonusDetailCommonMstModel() = default;
  virtual int ObjectType() const = 0;
  virtual int ObjectId() const = 0;
  virtual int Num() const = 0;
};

using GachaBonus = Ptr<const IGachaBonusCommonMstModel>;
using GachaBonuses = std::vector<GachaBonus>;
using GachaBonusDetails = std::vector<Ptr<const IGachaBonusDetailCommonMstModel>>;

template <class Record>
class GachaBonusDetailModel : public Mst::MstModel<Record>, public IGachaBonusDetailCommonMstModel {
 public:
  using Mst::MstModel<Record>::MstModel;

  int ObjectType() const override { return (*this)->objectType; }
  int ObjectId() const override { return (*this)->objectId; }
  int Num() const override { return (*this)->num; }
};

using GachaCountBonusDetailMstModel = GachaBonusDetailModel<Data::Mst::GachaCountBonusDetailMstRecord>;
using GachaStepupLapBonusDetailMstModel = GachaBonusDetailModel<Data::Mst::GachaStepUpLapBonusDetailMstRecord>;

// Comes with every draw, and is its own content.
class GachaBonusMstModel : public GachaBonusDetailModel<Data::Mst::GachaBonusMstRecord>,
                           public IGachaBonusCommonMstModel {
 public:
  using GachaBonusDetailModel::GachaBonusDetailModel;

  int BonusMstId() const override { return (*this)->gachaBonusMstId; }
  int BonusOrder() const override { return (*this)->gachaMstId; }
  const std::string& Name() const override { return NoText(); }
  const std::string& Description() const override { return NoText(); }
  bool IsLimitRepeat() const override { return false; }

 private:
  static const std::string& NoText() {
    static const std::string& none = *new std::string();
    return none;
  }
};

template <class Record, int Record::* Id, int Record::* Order>
class NamedGachaBonusModel : public Mst::MstModel<Record>, public IGachaBonusCommonMstModel {
 public:
  using Mst::MstModel<Record>::MstModel;

  int BonusMstId() const override { return (**this).*Id; }
  int BonusOrder() const override { return (**this).*Order; }
  const std::string& Name() const override { return (*this)->name; }
  const std::string& Description() const override { return (*this)->description; }
  bool IsLimitRepeat() const override { return (*this)->isLimitRepeat; }
};

// Comes with the draw of that number; with count 0, with each after the last of them.
using GachaCountBonusMstModel = NamedGachaBonusModel<Data::Mst::GachaCountBonusMstRecord,
                                                     &Data::Mst::GachaCountBonusMstRecord::gachaCountBonusMstId,
                                                     &Data::Mst::GachaCountBonusMstRecord::count>;
// Comes with a step of a lap; with lap 0, with each step after the last of those laps.
using GachaStepupLapBonusMstModel =
    NamedGachaBonusModel<Data::Mst::GachaStepUpLapBonusMstRecord,
                         &Data::Mst::GachaStepUpLapBonusMstRecord::gachaStepUpLapBonusMstId,
                         &Data::Mst::GachaStepUpLapBonusMstRecord::lapNum>;

}  // namespace Varek::Model::Gacha

namespace Varek {
using Model::Gacha::GachaBonusMstModel;
using Model::Gacha::GachaCountBonusDetailMstModel;
using Model::Gacha::GachaCountBonusMstModel;
using Model::Gacha::GachaStepupLapBonusDetailMstModel;
using Model::Gacha::GachaStepupLapBonusMstModel;
using Model::Gacha::IGachaBonusCommonMstModel;
using Model::Gacha::IGachaBonusDetailCommonMstModel;
}  // namespace Varek
