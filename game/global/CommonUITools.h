#pragma once
#include <string>
#include <vector>

#include "engine/core/Log.h"
#include "framework/http/BriscResContainer.h"
#include "game/Varek.h"

namespace Quarn {

// Popups that any part of the game may ask for. The masks of loading go first, so that none of them hides a popup.
struct CommonUITools {
  // With restart the player goes on to the title.
  static void ShowPopup(const std::string& message, bool restart) { PENDING("shows the common popup with a text"); }
  // One of the current screen's popups, with its data.
  template <class T>
  static void ShowPopup(const std::string& pagePopupName, const T& data) {
    PENDING("shows a popup of the screen by its name");
  }
  static void ShowErrorPopup(const std::vector<BriscResError>& errors) { PENDING("shows the server's errors"); }
};

}  // namespace Quarn
