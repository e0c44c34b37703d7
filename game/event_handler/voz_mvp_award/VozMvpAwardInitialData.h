#pragma once

namespace Varek::Controller::VozMvpAward {

// The battle whose awards the screen "VozMvpAward" shows.
struct VozMvpAwardInitialData {
  int eventId{}, battleNum{}, gvgDataId{};
};

}  // namespace Varek::Controller::VozMvpAward
