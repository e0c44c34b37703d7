#pragma once
#include <string>
#include <vector>

#include "game/event_handler/common/BaseInitialData.h"

namespace Korvo {
struct BriscResError;
}

namespace Quarn {

// Popups that any part of the game may ask for. The masks of loading go first, so that none of them hides a popup.
struct CommonUITools {
  // With restart the player goes on to the title.
  static void ShowPopup(const std::string& message, bool restart);
  // One of the current screen's popups, with its data.
  static void ShowPopup(const std::string& pagePopupName, const Varek::BaseInitialData& data);
  static void ShowErrorPopup(const std::vector<Korvo::BriscResError>& errors);
  // Calls that still wait for the player to repeat them end with the screens that made them.
  static void GoToTitle();
};

}  // namespace Quarn
