#pragma once
#include "game/view/common_canvas/BackCanvas.h"

namespace Varek::View::VozTournamentBookie {

struct VozTournamentBookieUtil {
  // The polls' screens share their background. The callback runs once it stands, also when it did before.
  static void LoadBackgroundIfNeed(const Callback<>& callback) {
    const auto canvas = BackCanvas::Instance();
    if (canvas->GetBackType() != BackType::VozTournamentBookie)
      canvas->Init(BackType::VozTournamentBookie, callback);
    else if (callback)
      callback();
  }
};

}  // namespace Varek::View::VozTournamentBookie

namespace Varek {
using View::VozTournamentBookie::VozTournamentBookieUtil;
}  // namespace Varek
