#pragma once
#include <algorithm>

#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

namespace Varek::Data::OptionSetting {

// Each from 0 to 1.
struct VolumeConfigValue : StoredValueBase {
  float bgmVolume = 1, seVolume = 1, voiceVolume = 1;

  static VolumeConfigValue GetVolumeConfigValue() { return GetValue<VolumeConfigValue>(); }
  static void SetVolumeConfigValue(const VolumeConfigValue& value) { SetValue(value); }
  // The loudest of the three, at which movies play.
  static float GetHigherVolumeConfigValue() {
    const auto volumes = GetVolumeConfigValue();
    return std::max({volumes.bgmVolume, volumes.seVolume, volumes.voiceVolume});
  }

  RECORD(VolumeConfigValue, bgmVolume, seVolume, voiceVolume)
};

enum class eBgmCommonIndex { bgm1, bgm2, bgm3, bgm4 };

// Which music plays on the screens that have none of their own.
struct BgmCommonConfigValue : StoredValueBase {
  int bgmCommonIndex{};                  // in the list of all common pieces
  int bgmSpecialCommonId{};              // 0: none
  List<int> lastBgmSpecialCommonIdList;  // what was on offer the last time

  static BgmCommonConfigValue GetBgmCommonConfigValue() { return GetValue<BgmCommonConfigValue>(); }
  static void SetBgmCommonConfigValue(const BgmCommonConfigValue& value) { SetValue(value); }
  // Drops a special piece that is no longer on offer, and chooses one that has come on offer. Stores nothing.
  void UpdateBgmSpecialCommon(const std::vector<int>& newBgmIdList) {
    if (!std::ranges::count(newBgmIdList, bgmSpecialCommonId)) bgmSpecialCommonId = 0;
    const auto fresh = std::ranges::find_if(
        newBgmIdList, [this](int id) { return !std::ranges::count(lastBgmSpecialCommonIdList, id); });
    if (fresh != newBgmIdList.end() && *fresh != 0) bgmSpecialCommonId = *fresh;
    lastBgmSpecialCommonIdList.assign(newBgmIdList.begin(), newBgmIdList.end());
  }

  RECORD(BgmCommonConfigValue, bgmCommonIndex, bgmSpecialCommonId, lastBgmSpecialCommonIdList)
};

}  // namespace Varek::Data::OptionSetting

namespace Varek {
using Data::OptionSetting::BgmCommonConfigValue;
using Data::OptionSetting::VolumeConfigValue;
}  // namespace Varek
