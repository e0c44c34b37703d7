/*
 * Defines the static helpers of GachaContext that write to the log or choose a name from
 * GachaDefine, which lets its header do without GachaDefine.h. They leave the remembered swipe and
 * pickup modes alone.
 */
#include "game/config/gacha/GachaContext.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/config/gacha/GachaDefine.h"

namespace Varek::Config::Gacha {

namespace {

// A count outside the list is logged and only reported as false; stopping is up to the caller. So
// 22 passes for recycling but not for the usual draw.
bool Check(std::initializer_list<GachaContext::GachaRepeatCount> allowed, int repeatCount) {
  const auto isCount = [=](auto count) { return static_cast<int>(count) == repeatCount; };
  if (std::ranges::any_of(allowed, isCount)) return true;
  Log::Error(GachaDefine::InvalidRepeatCountWarningText, repeatCount);
  return false;
}

}  // namespace

// A group that already stands behind a banner gives itself: BeginnerTop and BeginnerStepup both
// lead to BeginnerStepup.
GachaContext::GachaGroup GachaContext::GetAssociatedGachaGroup(GachaGroup group) {
  if (IsBeginnerBanner(group)) return GachaGroup::BeginnerStepup;
  if (IsRecycleBanner(group)) return GachaGroup::RecycleStepup;
  Log::Warning(GachaDefine::InvalidGachaGroupWarningText, static_cast<int>(group));
  return GachaGroup::None;
}

bool GachaContext::CheckRepeatCount(int repeatCount) {
  return Check({GachaRepeatCount::One, GachaRepeatCount::Five, GachaRepeatCount::Eleven}, repeatCount);
}

bool GachaContext::CheckRecycleRepeatCount(int repeatCount) {
  return Check({GachaRepeatCount::Five, GachaRepeatCount::Eleven, GachaRepeatCount::TwentyTwo}, repeatCount);
}

const char* GachaContext::GetStartBackgroundPrefabName(bool isThirdAnniversary) {
  return isThirdAnniversary ? GachaDefine::GachaThirdAnniversaryBackgroundPrefabName
                            : GachaDefine::GachaBackgroundPrefabName;
}

const char* GachaContext::GetAnimationBackgroundPrefabName(bool isThirdAnniversary) {
  return isThirdAnniversary ? GachaDefine::ThirdAnniversaryRootPrefabName : GachaDefine::RootPrefabName;
}

}  // namespace Varek::Config::Gacha
