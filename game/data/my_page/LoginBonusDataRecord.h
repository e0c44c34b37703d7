#pragma once
#include "common/data/RecordBase.h"
#include "game/Varek.h"

namespace Varek::Data::MyPage {

// How far the player has come in a bonus. It is never stored.
struct LoginBonusDataRecord : RecordBase {
  int loginBonusMstId{}, loginBonusRewardMstId{};
  int dayCount{};  // the stamp that was reached, from 1
  int dayTotalCount{}, lastRewardDate{};

  RECORD(LoginBonusDataRecord, loginBonusMstId, loginBonusRewardMstId, dayCount, dayTotalCount, lastRewardDate)
};

}  // namespace Varek::Data::MyPage

namespace Varek {
using Data::MyPage::LoginBonusDataRecord;
}  // namespace Varek
