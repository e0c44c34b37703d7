#pragma once

namespace Varek::Controller::Profile {

// A player of the championship, whose ids are those of the championship.
struct VozProfileTopInitialData {
  int vozGuildDataId{}, vozUserId{};
};

}  // namespace Varek::Controller::Profile
