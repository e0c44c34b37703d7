#pragma once
#include "game/data/mst/GvgMstRecords.h"
#include "game/model/mst/MstModel.h"

namespace Varek::Model::GvgBattle {

using GvgBgmMstModel = Mst::MstModel<Data::Mst::GvgBgmMstRecord>;

// The music of a guild battle, which follows the time that is left. All seconds here count down. What a set has no row
// for has empty names, and a missing final track never begins.
class GvgBgmModel {
 public:
  enum Role { eveNum, normalNum, finalNum, siegeNum, recoveryNum };
  struct CueSectionPair {
    std::string queueSheetName, queueName;
    int sectionSecond{};  // it begins when so many are left
  };

  explicit GvgBgmModel(const std::vector<GvgBgmMstModel>& rows);

  bool IsPlayEveBgm(double seconds) const;
  bool IsPlayFinalBgm(double seconds) const { return seconds <= finalBgm.sectionSecond; }
  std::optional<CueSectionPair> GetNowBgm(double seconds) const;  // of the normal sections
  // Whether a section has begun between two looks at the clock.
  bool ChangeCheck(double beforeSeconds, double nowSeconds) const;
  bool ChangeFinalCheck(double beforeSeconds, double nowSeconds) const;
  // The normal sections that have begun, but never the last one.
  std::vector<CueSectionPair> BeforeNormaList(double seconds) const;
  std::vector<std::string> GetAllQueueSheetNames() const;

  std::string eveQueueSheetName, eveQueueName;
  std::vector<CueSectionPair> normalBgmList;  // in the order in which they are heard
  CueSectionPair finalBgm;
  std::string siegeQueueSheetName, siegeQueueName;
  std::string recoveryQueueSheetName, recoveryQueueName;
};

struct GvgBgmMstModelRepository : Mst::MstRepository<GvgBgmMstModel> {
  // The sets that every device has.
  enum RequireUniqueIds { Default = 1, SpecialPreliminary, SpecialMainBattle };

  static GvgBgmModel GetByUniqueId(int uniqueId) { return GvgBgmModel(GetListBy(&Record::uniqueId, uniqueId)); }
  static GvgBgmModel GetDefaultModel() { return GetByUniqueId(Default); }
  // The rows whose sheet neither these sets nor that one use.
  static std::vector<GvgBgmMstModel> GetNotRequireList(int uniqueId);
  // Each once, in the order of the rows.
  static std::vector<std::string> QueueSheetNamesOf(const std::vector<GvgBgmMstModel>& rows);
};

}  // namespace Varek::Model::GvgBattle
