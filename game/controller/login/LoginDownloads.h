#pragma once
#include "engine/core/scene/SceneObject.h"
#include "game/model/client_resource_management/AttentionResourceDownloadModel.h"
#include "game/net/mst/MstTable.h"

namespace Varek::Controller::Login {

// Brings the device's master tables, sounds and movies up to the server's, in the steps that the login asks for. False
// from a step: the way in ends there, and the player has been told or has said so.
class LoginDownloads : public Component {
 public:
  // The opening tutorial's next step; none for a player who is past it. Until its own download only the tutorial's
  // files are fetched.
  void SetTutorialStep(std::optional<int> step) { nextTutorialMstId = step; }

  RoutineOf<bool> LocalizeDataSequence();
  // Works out what is to be fetched; the second asks the player when that is much.
  RoutineOf<bool> ClientResourceManagementSequence();
  RoutineOf<bool> ShowAttentionResourceDownloadPopup();
  RoutineOf<bool> InitTipsSequence();
  RoutineOf<bool> DownloadMstSequence();
  RoutineOf<bool> DownloadResourceFileSequence();

 private:
  using MstTable = Net::Http::Mst::MstTable;
  using Tables = std::vector<MstTable>;

  RoutineOf<bool> InitAttentionResourceDownload();
  RoutineOf<std::vector<int>> ChangedTables(Tables among, bool isBackgroundConnection = false);
  RoutineOf<bool> DownLoadTargetMasterData(Tables targets);
  RoutineOf<bool> DownloadTables(std::vector<int> tables, bool isBackgroundConnection);
  Routine LoadCharcterTipsImages();
  Routine DownloadResourceFiles();
  void InitializeDownloadSequenceGauge();
  void LoadCueSheet() const;

  bool IsTutorialResourceDownloadRunning() const;
  bool IsShowCharacterTips() const;
  void ShowCharacterTips() const;

  std::optional<int> nextTutorialMstId;
  std::optional<Model::ClientResourceManagement::AttentionResourceDownloadModel>
      attentionResourceDownloadModel;  // none while the warning is off
  int versionOfWarning = 0;            // of the files' table from which that was worked out
  int64_t masterRecordDiffNum = 0;     // tables that had changed when that was worked out
};

}  // namespace Varek::Controller::Login
