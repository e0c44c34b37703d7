#pragma once
#include "game/data/shooting_gacha/ShootingGachaRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::ShootingApi {

using namespace Data::ShootingGacha;

struct GetShootingGachaTopReq {
  int shootingGachaSeriesId{};  // 0: the one that is on
  RECORD(GetShootingGachaTopReq, shootingGachaSeriesId)
};

struct GetShootingGachaTopRes {
  ShootingGachaInfoDataRecord shootingGachaInfo;
  std::vector<ShootingGachaButtonDataRecord> shootingGachaButtonList;  // by ShootingGachaType
  std::vector<ShootingGachaPickupDataRecord> shootingGachaPickupList;
  std::vector<ShootingGachaProbabilityDataRecord> shootingGachaProbabilityList;
  std::vector<ShootingGachaGetHistoryDataRecord> shootingGachaGetHistoryList;
  std::vector<ShootingGachaItemContentDataRecord> shootingGachaItemContentList;
  std::vector<ShootingGachaSpecialRewardDataRecord> shootingGachaSpecialRewardList;
  std::vector<ShootingGachaBoxColorNameDataRecord> shootingGachaBoxColorNameList;
  std::vector<ShootingGachaLimitedRateMstRecord> shootingGachaLimitedRateMstList;

  // Whatever the server's order: the belt and the chances of a hit as they count, the history with the latest first.
  void SortTopData();
  // The place of the chance that the player chose last: the first without a choice, one too far for one that has gone.
  size_t GetLastProbabilityIndice() const;

  RECORD(GetShootingGachaTopRes, shootingGachaInfo, shootingGachaButtonList, shootingGachaPickupList,
         shootingGachaProbabilityList, shootingGachaGetHistoryList, shootingGachaItemContentList,
         shootingGachaSpecialRewardList, shootingGachaBoxColorNameList, shootingGachaLimitedRateMstList)
};

struct GetShootingGachaExecReq {
  int shootingGachaMstId{};
  int probabilityId = 1;
  RECORD(GetShootingGachaExecReq, shootingGachaMstId, probabilityId)
};

struct GetShootingGachaExecRes {
  std::vector<ShootingGachaResultDataRecord> gainObjectList;  // one for each shot

  // A special prize was taken that there is no more of.
  bool IsAnyGone() const {
    return std::ranges::any_of(gainObjectList, &ShootingGachaResultDataRecord::IsLastOfItsKind);
  }

  RECORD(GetShootingGachaExecRes, gainObjectList)
};

struct ShootingGachaApi {
  static void AfterExec(const GetShootingGachaExecRes&);

  // Asked for again after each draw.
  static constexpr PlainCall<GetShootingGachaTopRes, GetShootingGachaTopReq> GetShootingGachaTop{
      "/api/gacha/get_shooting_gacha_top"};
  static constexpr PlainCall<GetShootingGachaExecRes, GetShootingGachaExecReq> ShootingGachaExec{
      "/api/gacha/shooting_gacha_exec", AfterExec};
};

}  // namespace Varek::Net::Http::ShootingApi

namespace Varek {
using Net::Http::ShootingApi::GetShootingGachaExecRes;
using Net::Http::ShootingApi::GetShootingGachaTopRes;
using Net::Http::ShootingApi::ShootingGachaApi;
}  // namespace Varek
