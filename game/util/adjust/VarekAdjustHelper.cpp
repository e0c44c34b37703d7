/*
 * Boils what screens report down to the numbers that VarekAdjust is told. Logins and battles are
 * counted by day in stored values, received missions become the level or power they stand for, and
 * gacha draws pass only when they are paid for.
 */
#include "game/util/adjust/VarekAdjustHelper.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/util/adjust/VarekAdjust.h"

namespace Varek::Util {
namespace {

struct MissionGoal {
  int missionMstId, value;
};
constexpr MissionGoal levelupMissionMstIds[] = {{10, 50}, {20, 100}, {1904, 150}};
constexpr MissionGoal totalPowerMissionMstIds[] = {{43, 50'000},  {46, 80'000},  {48, 100'000}, {51, 130'000},
                                                   {53, 150'000}, {58, 200'000}, {63, 250'000}};

template <class Value>
void CountDay(int Value::* days, DateTime Value::* lastTime, void (*report)(int days)) {
  auto value = StoredValueBase::GetValue<Value>();
  // A second call on one day leaves before the count is touched. With 4 days stored and the last
  // one before today, the report is 5; a gap of days doesn't start the count again.
  if (DateUtil::IsToday(value.*lastTime)) return;
  report(++(value.*days));
  value.*lastTime = ServerTime::Now();
  StoredValueBase::SetValue(value);
}

}  // namespace

void VarekAdjustHelper::OnLogin() {
  CountDay(&LoginValue::loginTimes, &LoginValue::lastLoginTime, VarekAdjust::OnLogin);
}

void VarekAdjustHelper::OnJoinGvg() {
  CountDay(&JoinGvgValue::joinTimes, &JoinGvgValue::lastJoinTime, VarekAdjust::OnJoinGvg);
}

void VarekAdjustHelper::OnQuestFirstClear(int stageMstId) { VarekAdjust::OnQuestFirstClear(stageMstId); }

void VarekAdjustHelper::OnMissionGet(const std::vector<int>& missionMstIdList) {
  for (const int received : missionMstIdList) {
    // Mission 20 is reported as level 100; an id found in neither table reports nothing.
    for (const auto [missionMstId, level] : levelupMissionMstIds)
      if (missionMstId == received) VarekAdjust::OnLevelup(level);
    for (const auto [missionMstId, power] : totalPowerMissionMstIds)
      if (missionMstId == received) VarekAdjust::OnTotalPowerUp(power);
  }
}

void VarekAdjustHelper::OnExecGacha(const Model::Gacha::GachaMstModel& mst) {
  if (mst && mst.IsPay()) VarekAdjust::OnExecGacha();
}

}  // namespace Varek::Util
