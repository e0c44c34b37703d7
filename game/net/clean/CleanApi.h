#pragma once
#include "game/data/clean/CleanRecords.h"
#include "game/data/item/ItemDataRecord.h"
#include "game/data/user/UserDataRecord.h"
#include "game/net/common/EffectRateInfo.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::Clean {

using namespace Data::Clean;
using Data::Item::ItemDataRecord;
using Data::User::UserDataRecord;

struct CleanRoyalUserServiceInfo {
  bool isRoyalUser{};
  int cleaningTime{};

  RECORD(CleanRoyalUserServiceInfo, isRoyalUser, cleaningTime)
};

// The figure of the enemies.
struct CleanNightmareInfo {
  std::string assetBundleName, resourceName;
  RECORD(CleanNightmareInfo, assetBundleName, resourceName)
};

struct CleanSpecialBackgroundEffectInfo {
  std::string assetBundleName, resourceName;
  std::optional<EffectRateInfo> effectRateInfo;

  RECORD(CleanSpecialBackgroundEffectInfo, assetBundleName, resourceName, effectRateInfo)
};

struct CleanCheckRes {
  bool success{};
  std::string message;
  int cleaningType{};
  std::vector<ItemDataRecord> itemDataList;  // the first one is the ticket
  int remainingSecond{};
  std::optional<UserDataRecord> userData;
  bool isRoyalUser{};
  CleanRoyalUserServiceInfo royalUserService;
  int cleanItemMstId{}, cleanItemNum{};
  std::optional<CleanNightmareInfo> cleanNightmareInfo;
  std::optional<CleanSpecialBackgroundEffectInfo> cleanSpecialBackgroundEffectInfo;
  int navigatorTalkMstId{};           // before the run; 0 or less: none
  std::string cleanSpecialSceneName;  // empty: the usual one

  RECORD(CleanCheckRes, success, message, cleaningType, itemDataList, remainingSecond, userData, isRoyalUser,
         royalUserService, cleanItemMstId, cleanItemNum, cleanNightmareInfo, cleanSpecialBackgroundEffectInfo,
         navigatorTalkMstId, cleanSpecialSceneName)
};

struct CleanStartReq {
  int cleaningType{};
  RECORD(CleanStartReq, cleaningType)
};

struct CleanStartRes {
  CleaningWaveData cleaningWaveData;
  CleaningDeckData cleaningDeckData;
  std::vector<ItemDataRecord> itemDataList;
  std::optional<UserDataRecord> userData;

  RECORD(CleanStartRes, cleaningWaveData, cleaningDeckData, itemDataList, userData)
};

// The wave that is over, and what was gained in it.
struct CleanEndWaveReq {
  int remainTime{}, currentWave{}, getAp{}, getExp{}, getEnemyDown{};
  RECORD(CleanEndWaveReq, remainTime, currentWave, getAp, getExp, getEnemyDown)
};
using CleanEndReq = CleanEndWaveReq;

struct CleanEndWaveRes {
  CleaningWaveData cleaningWaveData;
  RECORD(CleanEndWaveRes, cleaningWaveData)
};

struct CleanEndRes {
  CleaningResultData cleaningResultData;
  int miniTutorialId{};  // 0 or less: none

  RECORD(CleanEndRes, cleaningResultData, miniTutorialId)
};

struct CleanRetireRes {
  bool success{};
  std::optional<UserDataRecord> userData;

  RECORD(CleanRetireRes, success, userData)
};

struct CleaningRematchInfo {
  bool isShowRematchButton{}, isNeedTicket{};
  int ticketNum{};

  bool IsCanRematch() const { return !isNeedTicket || ticketNum > 0; }
  bool IsShowTicketNum() const { return isShowRematchButton && isNeedTicket; }

  RECORD(CleaningRematchInfo, isShowRematchButton, isNeedTicket, ticketNum)
};

// A run is check, start, the end of each wave, and the end; retiring closes one without a result. Of the answers only
// the player's row is stored.
class CleanApi {
  static void AfterCheck(const CleanCheckRes& answer);
  static void AfterEnd(const CleanEndRes& answer);
  static void AfterRetire(const CleanRetireRes& answer);

 public:
  static constexpr const char* CleaningCheckUrl = "/api/cleaning/check";
  static constexpr const char* CleaningStartUrl = "/api/cleaning/start";
  static constexpr const char* CleaningEndWaveUrl = "/api/cleaning/end_wave";
  static constexpr const char* CleaningEndUrl = "/api/cleaning/end";
  static constexpr const char* CleaningRetireUrl = "/api/cleaning/retire";

  static constexpr PlainCall<CleanCheckRes, FieldlessReq> CleanCheck{CleaningCheckUrl, AfterCheck};
  // The callback also gets the special attack's points that the device has kept.
  static ApiCall<CleanStartRes, CleanStartReq> CleanStart(
      CleaningType cleaningType, std::function<void(const CleanStartRes&, int currentSpecialPoint)> callback = {},
      const ApiErrors& onError = {});
  // The points are not sent; the device keeps them once the server has answered.
  static ApiCall<CleanEndWaveRes, CleanEndWaveReq> CleanEndWave(const CleanEndWaveReq& request, int currentSpecialPoint,
                                                                AnswerCallback<CleanEndWaveRes> callback = {},
                                                                const ApiErrors& onError = {});
  static constexpr PlainCall<CleanEndRes, CleanEndReq> CleanEnd{CleaningEndUrl, AfterEnd};
  static constexpr PlainCall<CleanRetireRes> CleanRetire{CleaningRetireUrl, AfterRetire};
};

}  // namespace Varek::Net::Http::Clean

namespace Varek {
using Net::Http::Clean::CleanApi;
using Net::Http::Clean::CleanCheckRes;
}  // namespace Varek
