#pragma once
#include "tests/play/PlayFixture.h"

namespace Play {

// For walks through what lies behind the main menu.
struct MenuFixture : PlayFixture {
  // From the login over the home screen and the footer to that entry.
  void StartAtMenu(const std::string& entry, Place place = Place::current()) {
    Start({}, {}, place);
    OpenFromMenu(entry, place);
  }
  void OpenFromMenu(const std::string& entry, Place place = Place::current()) {
    Tap("footerButtonViewList#5", place);
    SeeScreen("MainMenu", place);
    Tap(entry, place);
  }
};

}  // namespace Play
