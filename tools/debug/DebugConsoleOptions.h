#pragma once
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/Varek.h"

namespace Varek::DebugTools {

// What developers can switch, read and do while the game runs; the panel shows it. Switches last as long as the
// process, but for that of the errors, which is stored.
class DebugConsoleOptions {
 public:
  static DebugConsoleOptions& Current();

  // Where the commands stand among each other.
  enum class CommandSort {
    DebugTool = 1,
    DeleteUser,
    DeleteUserDara,
    DeletePlayerPrefs,
    DeleteAssetBundle,
    DeleteSQLite,
    DeleteResourceFiles,
    Reload,
    EditorReseMara = 10,
    UnloadUnusedAssets,
    GC,
    InitVozTournamentBookie = 15,
    InitVozTournamentAnimation,
    DeleteVozMvpAwardState,
    DeleteColosseumSolicitationValue,
    DeleteSelection4thFlag,
    DeleteEndingClearFlag,
    DeleteEndingSetFlag
  };

  // A switch, a value to read or a command: it has one of the three functions.
  struct Option {
    std::string category, label;
    int sort = 0;  // those without a number stand first
    std::function<bool()> isOn = {};
    std::function<void(bool)> set = {};
    std::function<std::string()> read = {};
    std::function<void()> run = {};
  };
  // By category, in their order there.
  const std::vector<Option>& Options() const { return options; }

  bool logEnabled = true;
  bool maskEnabled = false;
  bool isSkipCacheClearHostSelect = false;
  bool isSkipResourceDownload = false;
  bool enableDebugCanvas = true;
  bool isInvincibleForSpaceStarwisps = false;
  bool isNaviagtorTalkAlways = false;
  bool isQuestAgingMode = false;
  bool isPlayerNameInvisible = false;
  bool isCharacterBoardNodeIdVisible = false;
  bool isKeywordFilterRetry = false;
  bool isForceTutorialOPAd = false;

  // --- Switches that do something at once

  void SetLogEnabled(bool value);
  static bool ErrorEnabled();
  static void SetErrorEnabled(bool value);
  void SetFilterEnabled(bool value);
  void SetEnableDebugCanvas(bool value);
  void SetIsPlayerNameInvisible(bool value);
  static bool IsIgnoreError();
  static void SetIsIgnoreError(bool value);

  static std::optional<std::string> Uuid();
  static std::string Uid();

  // --- Commands

  static void ViewDebugTool();
  // These three ask, and the console's question counts as declined. What follows a yes is the pair below them.
  static void DeleteUser();
  static void DeleteUserData();
  static void DeleteAllPlayerPrefs();
  static void ResetUser(bool deletesFiles);
  static void ResetPlayerPrefs();
  static void DeleteAllAssetBundleCaches();
  static void DeleteAllLocalDBFiles();
  static void DeleteAllResourceFiles();
  static void Reload();  // the scene of the current screen, without the screens' own way
  static void RestartNewUser();
  static void UnloadUnusedAssets();
  static void GCCollect();
  static void SetEndingFlag(bool isCleared);
  static void RegisterFCM();
  static void DeleteFcmDeviceToken();
  static void SetEventNotificationTag(bool isSet);
  // The guild battle's music goes on to its next section ten seconds later. Without a battle nothing happens.
  static void Section(int number);
  static void GetCueSheet();  // the voices' cues, in the log
  static void SetResolution(int customMaxSize);

  struct Size {
    int width, height;
    bool operator==(const Size&) const = default;
  };
  static Size Limited(Size screen, int customMaxSize);

  // The panel, when there is one.
  static inline std::function<void()> hidePanel = [] {};

 private:
  DebugConsoleOptions();
  std::vector<Option> options;
};

}  // namespace Varek::DebugTools
