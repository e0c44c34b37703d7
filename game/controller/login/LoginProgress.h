#pragma once
#include <string>
#include <vector>

#include "engine/core/Routine.h"
#include "game/Varek.h"

namespace Korvo {
struct BriscResError;
}

namespace Varek::Controller::Login {

// How far the title's gauge has come when a step begins. The player's settings move it on by one each.
enum class ConnectSequenceType {
  Login,
  DownloadUserData,
  InitializeAssetBundle,
  LocalizeDownload,
  UserSettings,
  ClientResourceManagement = 12,
  InitTips,
  Complete
};

// What the steps of the way in show of themselves: the gauge, and why the way ends.
struct LoginProgress {
  static void InitializeConnectSequenceGauge();
  static void SetConnectSequenceGauge(ConnectSequenceType step);
  static void SetGaugeComplete();
  // Popups take masks and gauge away; the way goes on behind them. While one waits for the player this does nothing.
  static void Show();

  static void ShowPopup(const char* name, int textKey, Callback<> okAct);
  // The OK of these two leads to a fresh title.
  static void ShowFailure(int textKey);
  static void ShowErrors(const std::vector<BriscResError>& errors);
  // What a way that has broken off ends in. Who has been told why already isn't told again.
  static Routine ReturnToFreshTitle(const char* popupName, std::string reason);
  // True for OK. Cancel leads to a fresh title.
  static RoutineOf<bool> Ask(std::string question, Callback<> onCancel = {});
};

}  // namespace Varek::Controller::Login
