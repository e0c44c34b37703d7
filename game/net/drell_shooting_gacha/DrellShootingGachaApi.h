/*
 * Holds the calls and answers of a draw whose prizes first land in a box. The top answer lists the
 * ways to draw and says whether a box is still waiting; a draw sends the probabilityId of one of
 * them and brings back the box. A waiting box is fetched again through
 * GetDrellShootingGachaContent, which has the same answer type, so one result screen can serve
 * both. The box is then emptied by exchanging or by receiving everything.
 */
#pragma once
#include "game/data/drell_shooting_gacha/DrellShootingGachaRecords.h"
#include "game/net/common/PlainCall.h"

namespace Varek::Net::Http::DrellShootingGacha {

using namespace Data::DrellShootingGacha;

struct GetDrellShootingGachaTopRes {
  // When true, go on with GetDrellShootingGachaContent before offering another draw.
  bool isTransitionToResult{};  // prizes wait in the box: they come first
  DrellShootingGachaTopInfoDataRecord boxShootingGachaInfo;
  std::vector<DrellShootingGachaTopPickupDataRecord> boxShootingGachaPickupList;
  std::vector<DrellShootingGachaTopButtonDataRecord> boxShootingGachaButtonList;
  std::vector<DrellShootingGachaHistoryDataRecord> boxShootingGachaGetHistoryList;
  std::vector<DrellShootingGachaContentDataRecord> boxShootingGachaContentList;
  std::vector<DrellShootingGachaRewardDataRecord> boxShootingGachaSpecialRewardList;

  // The way to draw of that id; an unknown one is the first. None without any.
  const DrellShootingGachaTopButtonDataRecord* ButtonOf(int probabilityId) const;

  RECORD(GetDrellShootingGachaTopRes, isTransitionToResult, boxShootingGachaInfo, boxShootingGachaPickupList,
         boxShootingGachaButtonList, boxShootingGachaGetHistoryList, boxShootingGachaContentList,
         boxShootingGachaSpecialRewardList)
};

struct GetDrellShootingGachaExecReq {
  int probabilityId{};
  RECORD(GetDrellShootingGachaExecReq, probabilityId)
};

// The box with all that waits in it.
struct GetDrellShootingGachaExecRes {
  std::string headerText;
  std::string animationMoviePath;  // a resource file
  std::vector<DrellShootingGachaExecGainObjectTypeDataRecord> gainObjectList;
  // Look at this before offering to receive anything.
  bool isAutoExchange{};  // the whole box is converted, not received
  int firstViewTypeId{};
  std::vector<std::string> receiveResultTextList;

  // One receivable entry is enough. An empty box gives false here and in IsStillCanExchangeItem,
  // since any_of over nothing is false.
  bool IsStillCanReceiveItem() const {
    return std::ranges::any_of(gainObjectList, &DrellShootingGachaExecGainObjectTypeDataRecord::IsCanReceive);
  }
  // Asked separately from receiving, because the two depend on different tests of an entry and
  // both may hold for the same box.
  bool IsStillCanExchangeItem() const {
    return std::ranges::any_of(gainObjectList, &DrellShootingGachaExecGainObjectTypeDataRecord::IsCanExchange);
  }

  RECORD(GetDrellShootingGachaExecRes, headerText, animationMoviePath, gainObjectList, isAutoExchange, firstViewTypeId,
         receiveResultTextList)
};

struct GetDrellShootingGachaResultExchangeExecReq {
  // The default is the widest choice: a request built without an id exchanges everything, so set
  // it when one type is meant.
  int typeId{};  // 0: the whole box
  RECORD(GetDrellShootingGachaResultExchangeExecReq, typeId)
};

struct GetDrellShootingGachaResultExchangeExecRes {
  std::vector<std::string> resultList;
  // The texts held from GetDrellShootingGachaExecRes are out of date after an exchange and must be
  // replaced, not added to.
  std::vector<std::string> receiveResultTextList;  // in place of those that came with the box

  RECORD(GetDrellShootingGachaResultExchangeExecRes, resultList, receiveResultTextList)
};

struct GetDrellShootingGachaResultReceiveAllExecRes {
  std::vector<std::string> resultList;
  RECORD(GetDrellShootingGachaResultReceiveAllExecRes, resultList)
};

struct DrellShootingGachaApi {
  // Has to be declared above DrellShootingGachaExec, whose initializer names it: a static member's
  // initializer sees just what the class has declared so far.
  static void AfterExec(const GetDrellShootingGachaExecRes&);

  static constexpr PlainCall<GetDrellShootingGachaTopRes> GetDrellShootingGachaTop{
      "/api/gacha/get_box_shooting_gacha_top"};
  // Carries AfterExec because a draw spends tickets, which makes the stored items stale.
  static constexpr PlainCall<GetDrellShootingGachaExecRes, GetDrellShootingGachaExecReq> DrellShootingGachaExec{
      "/api/gacha/box_shooting_gacha_exec", AfterExec};
  // Reads the waiting box without drawing. No ticket is spent, so it has no AfterExec.
  static constexpr PlainCall<GetDrellShootingGachaExecRes> GetDrellShootingGachaContent{
      "/api/gacha/get_box_shooting_gacha_content"};
  // These two empty the box into the present box.
  static constexpr PlainCall<GetDrellShootingGachaResultExchangeExecRes, GetDrellShootingGachaResultExchangeExecReq>
      DrellShootingGachaResultExchangeExec{"/api/gacha/box_shooting_gacha_exchange_exec"};
  // Needs no request fields, as it applies to the whole box.
  static constexpr PlainCall<GetDrellShootingGachaResultReceiveAllExecRes> DrellShootingGachaResultReceiveAllExec{
      "/api/gacha/box_shooting_gacha_receive_exec"};
};

}  // namespace Varek::Net::Http::DrellShootingGacha

namespace Varek {
using Net::Http::DrellShootingGacha::DrellShootingGachaApi;
using Net::Http::DrellShootingGacha::GetDrellShootingGachaExecRes;
using Net::Http::DrellShootingGacha::GetDrellShootingGachaTopRes;
}  // namespace Varek
