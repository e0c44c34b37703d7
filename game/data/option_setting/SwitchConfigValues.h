#pragma once
#include "common/data/StoredValueBase.h"
#include "game/Varek.h"

// The player's switches: StoredValueBase::GetValue<PoemSkipConfigValue>().isSkip.

namespace Varek::Data::OptionSetting {

// The pages of story around quests.
struct PoemSkipConfigValue : StoredValueBase {
  bool isSkip{};
  RECORD(PoemSkipConfigValue, isSkip)
};

// The question before a cleaning.
struct CleaningConfirmConfigValue : StoredValueBase {
  bool isConfirm = true;
  RECORD(CleaningConfirmConfigValue, isConfirm)
};

// This one and the next are copies of the server's switches.
struct AutoSaleConfigValue : StoredValueBase {
  bool isAutoSale{};
  RECORD(AutoSaleConfigValue, isAutoSale)
};

struct AutoUseJobBookConfigValue : StoredValueBase {
  bool isAutoUseJobBook{};
  RECORD(AutoUseJobBookConfigValue, isAutoUseJobBook)
};

// Whether the missions offer advertisements.
struct AdMovieConfigValue : StoredValueBase {
  bool adMovieEnabled = true;
  RECORD(AdMovieConfigValue, adMovieEnabled)
};

}  // namespace Varek::Data::OptionSetting

namespace Varek {
using Data::OptionSetting::AdMovieConfigValue;
using Data::OptionSetting::AutoSaleConfigValue;
using Data::OptionSetting::AutoUseJobBookConfigValue;
using Data::OptionSetting::CleaningConfirmConfigValue;
using Data::OptionSetting::PoemSkipConfigValue;
}  // namespace Varek
