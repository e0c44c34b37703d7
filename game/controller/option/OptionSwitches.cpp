/*
 * Keeps a table that says for each switch where its value lives, and reads and writes through it.
 * Find copies out one entry, or a blank one whose null members turn each later step into nothing:
 * a type without an entry reads as none and is written nowhere.
 */
#include "game/controller/option/OptionSwitches.h"

#include <algorithm>

#include "game/config/battle/BattleConfig.h"
#include "game/data/option_setting/CameraZoomConfigValues.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/global/ContentsBlocker.h"

namespace Varek::Controller::Option::OptionSwitches {

namespace {

using namespace Data::OptionSetting;
using Config::Battle::BattleConfig;
using enum OptionType;

struct OnDevice {
  bool (*read)();
  void (*write)(bool);
};

template <class Value, bool Value::* field>
constexpr OnDevice stored{[] { return StoredValueBase::GetValue<Value>().*field; },
                          [](bool isOn) {
                            // Starts from a fresh Value instead of the stored one, so any other
                            // field would fall back to its default. It suits types that hold this
                            // one switch.
                            Value value;
                            value.*field = isOn;
                            StoredValueBase::SetValue(value);
                          }};

struct Switch {
  OptionType type;
  OnDevice device;
  bool Settings::* onServer;
  const char* content;
  // A copy that Write keeps in step with the stored value; Read doesn't look at it.
  bool* inBattles;
};

// Members left out at the end of an entry are null. AutoSale has both a device and a server field:
// it is written to both and read from the record. ChatHighRarityCard has no device part, so it
// lives in the record alone.
constexpr Switch switches[] = {
    {PoemSkip, stored<PoemSkipConfigValue, &PoemSkipConfigValue::isSkip>},
    {QuestCameraZoom,
     stored<QuestCameraZoomConfigValue, &QuestCameraZoomConfigValue::isZoom>,
     {},
     {},
     &BattleConfig::QuestCameraZoom},
    {GvgCameraZoom,
     stored<GvgCameraZoomConfigValue, &GvgCameraZoomConfigValue::isZoom>,
     {},
     {},
     &BattleConfig::GvgCameraZoom},
    {CleaningConfirm, stored<CleaningConfirmConfigValue, &CleaningConfirmConfigValue::isConfirm>},
    {AutoSale, stored<AutoSaleConfigValue, &AutoSaleConfigValue::isAutoSale>, &Settings::isGainPresentAutoSale},
    {AutoUseJobBook, stored<AutoUseJobBookConfigValue, &AutoUseJobBookConfigValue::isAutoUseJobBook>,
     &Settings::isGainPresentJobExpAutoUse, "AutoUseJobBook"},
    {AdMovie, stored<AdMovieConfigValue, &AdMovieConfigValue::adMovieEnabled>, {}, "AdMovieReward2"},
    {ChatHighRarityCard, {}, &Settings::isSubmitChatHighRarityCardGain, "GuildChatSubmitGachaGain"},
    {AutoCardProtect, {}, &Settings::isAutoCardProtect, "AutoCardProtect"},
};

Switch Find(OptionType type) {
  const auto found = std::ranges::find(switches, type, &Switch::type);
  return found == std::end(switches) ? Switch{} : *found;
}

}  // namespace

bool IsOffered(OptionType type) {
  // Null for an entry without content and for a type without an entry; both are offered, as no
  // content can block them.
  const char* content = Find(type).content;
  return type != AutoSaleRarityB && (!content || ContentsBlocker::Instance().IsContentAvailable(content));
}

std::optional<bool> Read(OptionType type, const Settings& record) {
  const Switch found = Find(type);
  if (found.onServer) return record.*found.onServer;
  return found.device.read ? std::optional(found.device.read()) : std::nullopt;
}

void Write(OptionType type, bool isOn, Settings& record) {
  const Switch found = Find(type);
  if (found.device.write) found.device.write(isOn);
  if (found.onServer) record.*found.onServer = isOn;
  if (found.inBattles) *found.inBattles = isOn;
}

}  // namespace Varek::Controller::Option::OptionSwitches
