/*
 * Shows the message about missing space, at most once in a row for the same screen.
 */
#include "game/global/LackOfRoom.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/TextKey.h"

namespace Quarn {

constexpr TextKey noSpace{90630};

std::string LackOfRoom::Words() { return noSpace(); }

// One answer may have rows for many tables.
void LackOfRoom::Tell() {
  static auto& toldAt = *new Ref<SceneObject>;
  const auto screen = Varek::CurrentScreen::Get();
  // Without a remembered screen the message is shown, even when there is no current screen either.
  if (toldAt && toldAt == screen) return;
  toldAt = screen;
  CommonUITools::ShowPopup(Words(), true);
}

}  // namespace Quarn
