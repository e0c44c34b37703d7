#pragma once

namespace Varek::Controller::Profile {

// What the screen "UserTitleSelect" is opened with. Only the player's own titles can be chosen: for another user's id
// it leads back to the profile.
struct UserTitleSelectInitialData {
  int userId{};
};

}  // namespace Varek::Controller::Profile
