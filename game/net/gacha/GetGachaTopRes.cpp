/*
 * Widens the tutorial's answer into the full one, so that code written for GetGachaTopRes can take
 * either.
 */
#include "game/net/gacha/GetGachaTopRes.h"

namespace Varek::Net::Http::Gacha {

GetGachaTopRes GetGachaTopRes::Of(const GetTutorialGachaTopRes& tutorial) {
  // A window from never to forever contains every time, while a royal validity of never has
  // already run out.
  const DateTime never = DateTime::MinValue(), forever = DateTime::MaxValue();
  // Fields not named here keep their defaults: ids 0, optionals empty.
  return {.gachaSeriesList = tutorial.gachaSeriesList,
          .gachaList = tutorial.gachaList,
          .gachaPickupList = tutorial.gachaPickupList,
          .beginnerGachaStartTime = never,
          .beginnerGachaEndTime = forever,
          .recycleGachaStartTime = never,
          .recycleGachaEndTime = forever,
          .recycleGachaTopBannerPriority = -1,
          .royalUserValidTime = never,
          .comebackGachaStartTime = never,
          .comebackGachaEndTime = forever};
}

}  // namespace Varek::Net::Http::Gacha
