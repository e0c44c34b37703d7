#pragma once

namespace Varek::Controller::Common {

// Whoever played on this device until his account was deleted, or another one took its place.
struct FormerPlayer {
  // His settings, lists and reminders go. The device keeps its own: language, region, sound and what it has fetched.
  static void Forget();
};

}  // namespace Varek::Controller::Common
