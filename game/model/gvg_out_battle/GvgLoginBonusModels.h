#pragma once
#include "game/data/guild/GuildDataRecord.h"
#include "game/data/mst/GvgMstRecords.h"
#include "game/model/mst/LenientMstModel.h"

// The bonus for every day of a month on which a player has fought for the guild.
namespace Varek::Model::GvgOutBattle {

using GvgLoginBonusMstModel = Mst::LenientMstModel<Data::Mst::GvgLoginBonusMstRecord>;
using GvgLoginBonusRewardMstModel = Mst::MstModel<Data::Mst::GvgLoginBonusRewardMstRecord>;

struct GvgLoginBonusMstModelRepository : Mst::MstRepository<GvgLoginBonusMstModel> {
  static GvgLoginBonusMstModel GetByGvgLoginBonusId(int id) { return GetBy(&Record::gvgLoginBonusMstId, id); }
  static bool IsOpened();  // one is running
  static void DebugDeleteGvgLoginBonusMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

struct GvgLoginBonusRewardMstModelRepository : Mst::MstRepository<GvgLoginBonusRewardMstModel> {
  static GvgLoginBonusRewardMstModel GetByGvgLoginBonusRewardId(int id) {
    return GetBy(&Record::gvgLoginBonusRewardMstId, id);
  }
  static std::vector<GvgLoginBonusRewardMstModel> GetByGvgLoginBonusId(int gvgLoginBonusMstId) {
    return GetListBy(&Record::gvgLoginBonusMstId, gvgLoginBonusMstId);
  }
  static void DebugDeleteGvgLoginBonusRewardMstRecord() { Rdb::Instance().DeleteAll<Record>(); }
};

// How far the player has come, and what the popup "GvgLoginBonusPopup" is opened with.
struct GvgLoginBonusPopupJoinedData {
  static constexpr const char* popupName = "GvgLoginBonusPopup";

  GvgLoginBonusPopupJoinedData(const GvgLoginBonusDataRecord& progress, int64_t nextReward, bool isShowCurrentReward);
  // It counts a day that the popup hasn't shown yet, also before a restart.
  static bool IsNew(const std::optional<GvgLoginBonusDataRecord>& progress);

  GvgLoginBonusMstModel gvgLoginBonusMstModel;
  std::vector<GvgLoginBonusRewardMstModel> gvgLoginBonusRewardMstModelItr;
  GvgLoginBonusDataRecord gvgLoginBonusDataRecord;
  int64_t nextGvgLoginBonusRewardMstId{};
  bool isShowCurrentReward{};  // the day that has just been counted is stamped first
};

}  // namespace Varek::Model::GvgOutBattle

namespace Varek {
using Model::GvgOutBattle::GvgLoginBonusMstModelRepository;
using Model::GvgOutBattle::GvgLoginBonusPopupJoinedData;
using Model::GvgOutBattle::GvgLoginBonusRewardMstModelRepository;
}  // namespace Varek
