#pragma once
#include "engine/core/Ptr.h"

namespace Varek::Model::Card {
class CardDataModel;
}

namespace Varek::Controller::Gacha {

// What the gacha is opened with. The screen keeps it up to date in the history, to come back to the same page.
struct GachaAnimationInitialData {
  int gachaSeriesMstId{}, bannerMstId{}, reservedBannerMstId{}, itemMstId{};
  Engine::Ptr<Model::Card::CardDataModel> recycleCardDataModel;
  bool transitionFromAdMovie{};
};

}  // namespace Varek::Controller::Gacha

namespace Varek {
using Controller::Gacha::GachaAnimationInitialData;
}  // namespace Varek
