#pragma once

namespace Varek::Controller::Profile {

// What the screen "ProfileTop" is opened with.
struct ProfileTopInitialData {
  int userId{};
};

}  // namespace Varek::Controller::Profile
