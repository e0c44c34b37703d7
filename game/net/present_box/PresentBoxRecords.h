/*
 * Describes the requests and answers of the present box. One answer type serves both the waiting
 * presents and the history, each in its own list. The answer to a receipt is the richest: it tells
 * what was gained, sold or used up, and by flags why some presents were left behind, so one
 * receipt can succeed in part.
 */
#pragma once
#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/data/user/UserDataRecord.h"

namespace Varek::Net::Http::PresentBox {

using Data::PresentBox::PresentBoxDataRecord;

ENUM(LimitDateRefineType, None, Exists, NotExists)

struct GetPresentDataReq {
  // The history call sends a default request: this flag false and the refine type at its zero
  // value.
  bool isNewestFirst{};
  LimitDateRefineType limitDateRefineType{};
  RECORD(GetPresentDataReq, isNewestFirst, limitDateRefineType)
};

struct GetPresentDataRes {
  std::vector<PresentBoxDataRecord> presentData;
  std::vector<PresentBoxDataRecord> gainPresentData;  // the history
  RECORD(GetPresentDataRes, presentData, gainPresentData)
};

struct ReceivePresentReq {
  bool sendCardStorageFlag{};  // cards go to the warehouse
  // A list in spite of its singular name, so one request can take many presents. ReceivePresent
  // fills this struct by position, which makes the order of the two fields matter.
  std::vector<int> presentDataId;
  RECORD(ReceivePresentReq, sendCardStorageFlag, presentDataId)
};

struct GainPresentReq {
  std::vector<int> presentDataId;
  RECORD(GainPresentReq, presentDataId)
};

// One object may stand in a list several times.
struct ReceiveList {
  // For a total, add up the entries that share type and id: one with num 3 and another with num 2
  // make 5.
  int objectType{}, objectId{}, num{};
  RECORD(ReceiveList, objectType, objectId, num)
};
using SellList = ReceiveList;

struct ReceivePresentRes {
  int gainCount{};
  std::vector<ReceiveList> gainList;
  std::vector<SellList> sellList;
  int sumSellCardPrice{};
  std::vector<ReceiveList> useJobExpItemList;
  int sumJobExp{};
  bool isExpItemUseFailure{};
  // Empty when the answer brings no new player row.
  std::optional<Data::User::UserDataRecord> userData;
  std::vector<int> releaseCharacterMstIdList;
  // Why presents have stayed in the box.
  bool isItemReceivedFailure{}, isCardReceivedFailure{}, isMoneyReceivedFailure{}, isTruncateDateOverData{};
  // Crystals in place of what the player had already.
  int exchangeCharacterFreeCoin{}, exchangeLimitBreakItemFreeCoin{}, exchangeBattleCharacterMultipleFreeCoin{},
      exchangeJobAwakeningItemFreeCoin{};

  RECORD(ReceivePresentRes, gainCount, gainList, sellList, sumSellCardPrice, useJobExpItemList, sumJobExp,
         isExpItemUseFailure, userData, releaseCharacterMstIdList, isItemReceivedFailure, isCardReceivedFailure,
         isMoneyReceivedFailure, isTruncateDateOverData, exchangeCharacterFreeCoin, exchangeLimitBreakItemFreeCoin,
         exchangeBattleCharacterMultipleFreeCoin, exchangeJobAwakeningItemFreeCoin)
};

}  // namespace Varek::Net::Http::PresentBox

namespace Varek {
using Net::Http::PresentBox::GetPresentDataRes;
using Net::Http::PresentBox::ReceivePresentRes;
}  // namespace Varek
