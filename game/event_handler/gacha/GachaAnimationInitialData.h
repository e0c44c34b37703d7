#pragma once
#include "game/event_handler/card/RecycleGachaMaterialSelectionData.h"
#include "game/event_handler/common/BaseInitialData.h"

namespace Varek::Controller::Gacha {

// What the gacha is opened with. The screen keeps it up to date in the history, to come back to the same page.
struct GachaAnimationInitialData {
  int gachaSeriesMstId{}, bannerMstId{}, reservedBannerMstId{}, itemMstId{};
  CardDataModel recycleCardDataModel;  // that a recycle gacha takes, or none
  bool transitionFromAdMovie{};

  // The screen on which that card is chosen hands it over in this way.
  void AddInitialData(const BaseInitialData& added) {
    const auto* choice = added.As<RecycleCardChoice>();
    recycleCardDataModel = choice ? choice->recycleCardDataModel : CardDataModel();
  }
  void RemoveInitialData() { recycleCardDataModel = {}; }
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::GachaAnimationInitialData;
}  // namespace Varek
