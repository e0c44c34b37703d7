#pragma once
#include "engine/core/Callback.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/tutorial/MiniTutorialInitData.h"

namespace Varek::ControllerExtension::Tutorial {

// Says whether a mini tutorial is due. The screen shows it, and goes on in WhenMiniTutorialConversationFinished:
//
//   if (const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType::DeckEditTutorial))
//     OnShowPopup(MiniTutorialPopupName, *due);
struct MiniTutorialControllerExtension {
  static bool hasFinishMiniTutorial(MiniTutorialType type);
  // Reports it to the server. After a failure the player is told and goes home, and onFinish doesn't run.
  static void FinishMiniTutorialByType(MiniTutorialType type, Callback<> onFinish = {});

  // None when it isn't due. One that is due has been reported with this, but for those that their screens report.
  static std::optional<MiniTutorialInitData> SetupMiniTutorial(MiniTutorialType type);
  // For kinds without a flag, which are due once on each device.
  static std::optional<MiniTutorialInitData> SetupMiniTutorialWithOutUserMiniTutorialData(MiniTutorialType type);
  // Reports a kind that has nothing to show. The callback doesn't run for one that is finished.
  static void SetupMiniTutorialWithoutConversation(MiniTutorialType type, Callback<> callback = {});
};

}  // namespace Varek::ControllerExtension::Tutorial

namespace Varek {
using ControllerExtension::Tutorial::MiniTutorialControllerExtension;
}  // namespace Varek
