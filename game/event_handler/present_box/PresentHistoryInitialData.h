#pragma once
#include "game/model/present_box/PresentBoxDataModel.h"

namespace Varek::Controller::PresentBox {

// What the screen "PresentHistory" is opened with.
struct PresentHistoryInitialData {
  Presents historyPresentBoxDataList;
};

}  // namespace Varek::Controller::PresentBox
