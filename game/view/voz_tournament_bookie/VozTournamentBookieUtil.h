#pragma once
#include "engine/data/DateTime.h"
#include "game/global/language/TextKey.h"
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

  // Empty when one of the dates is absent or could not be read.
  template <class... Dates>
  static std::string DatesText(const TextKey& text, const Dates&... dates) {
    return ((dates != DateTime()) && ...) ? text(dates...) : "";
  }
};

}  // namespace Varek::View::VozTournamentBookie

namespace Varek {
using View::VozTournamentBookie::VozTournamentBookieUtil;
}  // namespace Varek
