#pragma once
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// What players are told about recordings of guild battles.
struct GvgReplayDefine {
  static constexpr TextKey GvgReplayLoadingErrorText{52229}, GvgRealTimeLoadingErrorText{52346},
      NoRecordingDataWarningText{52210}, DefaultFavoriteLabelText{52230}, FavoriteErrorText{52231},
      NoRecordingDataFavoriteErrorText{52228};
};

}  // namespace Varek::Config

namespace Varek {
using Config::GvgReplayDefine;
}
