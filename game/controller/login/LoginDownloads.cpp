/*
 * Compares the device's master tables and resource files with the server's and fetches what is
 * due. ClientResourceManagementSequence starts the count of changed tables afresh and, with the
 * warning on, works out the missing files; the later steps use both, for the gauge, the hints and
 * the final download. Table downloads run through ChangedTables and DownloadTables, which share
 * MstApi's static state, so one batch has to end before the next begins. The tutorial step must be
 * set beforehand, because it narrows what is fetched.
 */
#include "game/controller/login/LoginDownloads.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/config/AppConfig.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/login/LoginProgress.h"
#include "game/data/resource_file/ResourceFileConfigValue.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieCacheManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/config/ConfigApi.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/common_canvas/mask/TipsView.h"

namespace Varek::Controller::Login {

using Config::AppConfig;
using Model::Mst::TipsMstModel;
using Model::Mst::TipsMstModelRepository;
using Net::Http::Mst::MstApi;

namespace {

namespace TextNumber {
constexpr int Downloading = 197, FileError = 21087, ConnectionLost = 21182;
}
// The step at which FirstScreen::OpenTutorialStep offers the download; the two have to agree.
constexpr int tutorialDownloadStep = 4;
constexpr const char* colorOnTips = "#e0d8cb";

// A download that is over at once doesn't make the words flicker.
Routine ChangeLoadingNormalText() {
  co_await Seconds(1);
  EventMaskCanvas::Instance()->SetLoadingText(LocalizationManager::Localize(TextNumber::Downloading));
}

// Of maintenance, for instance, or that the tables have changed again. The popup may be on its way out.
bool IsPlayerBeingTold() {
  return BaseController::Instance()->IsOpenPopup() || EventMaskCanvas::Instance()->CheckIsMask(MaskType::Popup);
}

bool IsWarningEnabled() {
  return ConfigRepository::Get<Config::ClientResourceManagementConfigModel>().attentionResourceDownload.enable;
}

Routine LoadCharacterTip(TipsMstModel tip, int64_t index, int64_t count) {
  co_await View::CommonCanvas::TipsAssetLoader::LoadCharacterTipsSprite(std::move(tip));
  EventMaskCanvas::Instance()->SetGauge(index, count);
}

}  // namespace

// --- Master tables

RoutineOf<bool> LoginDownloads::LocalizeDataSequence() {
  using enum MstTable;
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::LocalizeDownload);
  // Each table gets its own version check and download, so the gauge can move on after each one.
  // The first failure ends the step and leaves the rest unfetched.
  for (const MstTable table :
       {LocalizeImageMst, LocalizePrefabMst, LocalizeSceneMst, LocalizeScriptMst, LocalizeServerMst, CountryCodeMst}) {
    if (!co_await DownLoadTargetMasterData({table})) co_return false;
    EventMaskCanvas::Instance()->ProgressGauge();
  }
  co_return true;
}

RoutineOf<bool> LoginDownloads::DownLoadTargetMasterData(Tables targets) {
  // Targets that haven't changed drop out in ChangedTables. If none is left, DownloadTables gets
  // an empty list and returns true at once.
  co_return co_await DownloadTables(co_await ChangedTables(std::move(targets)), false);
}

RoutineOf<bool> LoginDownloads::DownloadMstSequence() {
  // Set up before the check below, so its length comes from the checks of the earlier steps.
  InitializeDownloadSequenceGauge();
  const bool isTutorial = IsTutorialResourceDownloadRunning();
  if (isTutorial && IsWarningEnabled()) co_return true;  // its files' table has come already
  // In the tutorial only the table of the files is wanted. Otherwise the empty list lets all
  // changed tables through.
  auto tables = co_await ChangedTables(isTutorial ? Tables{MstTable::ResourceFileMst} : Tables(), true);
  if (tables.empty()) {
    Log::Debug("<color=red>no mst data download</color>");
    co_return true;
  }
  ShowCharacterTips();
  if (!co_await DownloadTables(std::move(tables), true)) co_return false;
  co_await LocalizationManager::LoadTranslateAllDB();  // there may be texts among them
  co_return true;
}

// Without any to choose among, all count.
RoutineOf<std::vector<int>> LoginDownloads::ChangedTables(Tables among, bool isBackgroundConnection) {
  const auto changed = co_await Net::Http::MstVersion::MstVersionApi::CheckMstVersion({}, LoginProgress::ShowErrors,
                                                                                      isBackgroundConnection);
  // Keeps the largest count seen, before the choice by among. If one check finds 12 changed tables
  // and the next, after two downloads, finds 10, the count stays 12 and the gauge keeps its full
  // length.
  masterRecordDiffNum = std::max(masterRecordDiffNum, std::ssize(changed->mstVersionSummaryList));
  if (isBackgroundConnection)
    AppConfig::AddApiRequestHeader(AppConfig::ApiRequestHeaderKeyForResuorceMst, changed->lastCreatedTime);
  LoginProgress::Show();
  std::vector<int> tables;
  for (const auto& table : changed->mstVersionSummaryList)
    if (among.empty() || std::ranges::count(among, static_cast<MstTable>(table.mstTableId)))
      tables.push_back(table.mstTableId);
  co_return tables;
}

// In the background, where all changed tables come, each moves the gauge on. Without a table that the device has never
// held the game can't go on.
RoutineOf<bool> LoginDownloads::DownloadTables(std::vector<int> tables, bool isBackgroundConnection) {
  // Each round requests the tables, waits for all connections to end and takes what MissingTables
  // returns as the next round's list. An empty list ends the loop with success; otherwise the
  // player is asked, and a refusal returns false.
  while (!tables.empty()) {
    // The handler is static and outlives this call, so it captures its flag by value. It is
    // cleared once the connections are done, or a later batch would still move this gauge.
    MstApi::onFinishGetEachMst = [isBackgroundConnection] {
      if (isBackgroundConnection) EventMaskCanvas::Instance()->ProgressGauge();
      LoginProgress::Show();  // a question about a lost connection has taken it away
    };
    for (const int table : tables) MstApi::GetMstList(table, isBackgroundConnection);
    co_await Until([] { return !MstApi::IsConnection(); });
    MstApi::onFinishGetEachMst = {};
    if (MstApi::WasAnyGivenUp()) {  // maybe for the title, whose move begins a frame later and ends this task
      co_await NextFrame();
      co_await NextFrame();
    }
    // A popup that is already open has given the reason, so the step ends without putting its own
    // question on top.
    if (MstApi::WasAnyGivenUp() && IsPlayerBeingTold()) co_return false;
    tables = MstApi::MissingTables();
    const std::string question =
        MstApi::WasOutOfRoom() ? LackOfRoom::Words() : LocalizationManager::Localize(TextNumber::ConnectionLost);
    if (!tables.empty() && !co_await LoginProgress::Ask(question)) co_return false;
  }
  co_return true;
}

void LoginDownloads::InitializeDownloadSequenceGauge() {
  // Without changed tables there is nothing to count, so neither the gauge nor the delayed text is
  // started.
  if (masterRecordDiffNum == 0) return;
  EventMaskCanvas::Instance()->ShowGauge(LoadingImageType::download);
  EventMaskCanvas::Instance()->InitializeGauge(masterRecordDiffNum);
  StartTask(ChangeLoadingNormalText());
}

// --- The warning before a large download

RoutineOf<bool> LoginDownloads::ClientResourceManagementSequence() {
  ResourceFileDownloadManager::CheckLengths();
  // ChangedTables only ever raises this count, so without the reset an earlier, larger number
  // would stay.
  masterRecordDiffNum = 0;
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::ClientResourceManagement);
  (co_await Net::Http::Config::ConfigApi::GetClientResourceManagementConfig({}, LoginProgress::ShowErrors))
      .EndTaskIfNone();
  // The setting is read only after the request above has been answered. With the warning off, the
  // tables aren't checked here and no list is made.
  co_return !IsWarningEnabled() || co_await InitAttentionResourceDownload();
}

RoutineOf<bool> LoginDownloads::InitAttentionResourceDownload() {
  auto& files = ResourceFileDownloadManager::Instance();
  // Only a table whose files have all arrived says what the device holds.
  if (!files.HasResourceFileUpdate())
    LocalResourceFileMstModelRepository::UpdateByResourceFileMstModelList(ResourceFileMstModelRepository::GetAll());
  // Has to follow the copy above, because it may replace the very table from which that copy is
  // taken.
  if (!co_await DownLoadTargetMasterData({MstTable::ResourceFileMst, MstTable::MovieResourceMst})) co_return false;
  ResourceFileMstModelList missing;
  // Asked a second time since the download may have brought a new table. If nothing is due, the
  // model is built from an empty list.
  if (files.HasResourceFileUpdate()) {
    EventMaskCanvas::Instance()->ShowGauge(LoadingImageType::check);
    missing = co_await (IsTutorialResourceDownloadRunning() ? files.GetTutorialResourceFileMstList()
                                                            : files.GetResourceFileMstList());
  }
  attentionResourceDownloadModel.emplace(std::move(missing));
  // Remembered together with the list, so that DownloadResourceFiles can tell whether the list
  // still fits the table.
  versionOfWarning = ResourceFileDownloadManager::GetResourceFileMstVersion();
  co_return true;
}

RoutineOf<bool> LoginDownloads::ShowAttentionResourceDownloadPopup() {
  // No list, or one that needs no popup, counts as consent. Only a refusal stops the login here.
  if (!attentionResourceDownloadModel || !attentionResourceDownloadModel->IsNecessaryOpenPopup()) co_return true;
  if (co_await LoginProgress::Ask(attentionResourceDownloadModel->PopupMessage())) co_return true;
  Log::Warning("InitializeAfterLogin errorMessage: {}", "Cancelled Resource Download");
  co_return false;
}

// --- Hints to read meanwhile

RoutineOf<bool> LoginDownloads::InitTipsSequence() {
  LoginProgress::SetConnectSequenceGauge(ConnectSequenceType::InitTips);
  if (!co_await DownLoadTargetMasterData({MstTable::TipsMst})) co_return false;
  EventMaskCanvas::Instance()->Init(TipsMstModelRepository::GetAll());
  // Comes after the table check, which has raised masterRecordDiffNum if anything changed;
  // IsShowCharacterTips depends on that number.
  if (IsShowCharacterTips()) co_await LoadCharcterTipsImages();
  co_return true;
}

Routine LoginDownloads::LoadCharcterTipsImages() {
  const auto tips = TipsMstModelRepository::GetCharacterTipsMstModel();
  if (tips.empty()) co_return;
  EventMaskCanvas::Instance()->ShowGauge(LoadingImageType::download);
  std::vector<TaskHandle> loads;
  // All loads are started before the first is awaited, so they overlap instead of queueing. The
  // size of loads serves as the index: three tips get 0, 1 and 2, each with a count of 3.
  for (const auto& tip : tips) loads.push_back(StartTask(LoadCharacterTip(tip, std::ssize(loads), std::ssize(tips))));
  for (const auto& load : loads) co_await load;
}

bool LoginDownloads::IsShowCharacterTips() const {
  // One reason is enough: with no file due, a single changed table still brings the hints. In the
  // tutorial neither does.
  return !IsTutorialResourceDownloadRunning() &&
         (ResourceFileDownloadManager::Instance().HasResourceFileUpdate() || masterRecordDiffNum > 0);
}

void LoginDownloads::ShowCharacterTips() const {
  const auto masks = EventMaskCanvas::Instance();
  // Both the table and the file download call this. If the first call has put the hints up, the
  // second leaves them and their colour as they are.
  if (!IsShowCharacterTips() || !LoadedConfig::Get<Data::ResourceFile::ResourceFileConfigValue>().isShowTips ||
      masks->CheckIsMask(MaskType::Tips))
    return;
  masks->SetLoadingTextColor(colorOnTips);
  masks->Show(MaskType::Tips, Model::Mst::TipsType::Character);
}

// --- Sounds and movies

RoutineOf<bool> LoginDownloads::DownloadResourceFileSequence() {
  Log::Debug("[LoginMenuContloller]:リソースファイルダウンロードチェック");
  auto& files = ResourceFileDownloadManager::Instance();
  files.isResourceFileError = files.isResourceFileCreateError = false;  // of a battle or story before this login
  if (files.HasResourceFileUpdate()) co_await DownloadResourceFiles();
  MovieCacheManager::ClearExpiredCache();  // they come back when they are played
  LoadCueSheet();
  const bool isNotCreated = std::exchange(files.isResourceFileCreateError, false);
  // The exchange stands on the left so that it always runs. With isNotCreated first, the short
  // circuit would skip it and leave isResourceFileError set.
  const bool hasFailed = std::exchange(files.isResourceFileError, false) || isNotCreated;
  // A file that couldn't be created takes precedence: with both flags set, the player hears only
  // about the lack of room.
  if (isNotCreated) {
    LackOfRoom::Tell();
  } else if (hasFailed) {
    LoginProgress::ShowFailure(TextNumber::FileError);
  }
  co_return !hasFailed;
}

// Not a coroutine itself: it chooses one of three downloads and hands its routine to the caller,
// who awaits it. The choice is made in order: the list from the warning if its version still
// matches, the tutorial's files, then the full check and download.
Routine LoginDownloads::DownloadResourceFiles() {
  auto& files = ResourceFileDownloadManager::Instance();
  ShowCharacterTips();
  // A newer table may have come since; its new files are missing from the list.
  if (attentionResourceDownloadModel && versionOfWarning == files.GetResourceFileMstVersion()) {
    if (!IsTutorialResourceDownloadRunning()) EventMaskCanvas::Instance()->SetLoadingImage(LoadingImageType::download);
    return files.DownloadWithList(attentionResourceDownloadModel->DownloadTargetResourceFileMstModelList(), true);
  }
  // Reached without a usable list, for instance when the warning is off. Steps 1 to 3 get by with
  // the tutorial's files.
  if (nextTutorialMstId && *nextTutorialMstId < tutorialDownloadStep) return files.DownloadTutorialResourceFile(true);
  constexpr int steps = 2;  // the check and the download
  EventMaskCanvas::Instance()->SetTotalLoadingCount(steps);
  return files.DownloadResourceFile(true, true);
}

void LoginDownloads::LoadCueSheet() const {
  BgmManager::LoadGacha();
  BgmManager::LoadMyPage();
  SeManager::LoadExtraMissionCueSheet();
  // Battle sounds and the gvg tutorial's music are left out while only the tutorial's files are
  // being fetched.
  if (!IsTutorialResourceDownloadRunning()) {
    SeManager::LoadBattleSeCueSheet();
    BgmManager::LoadGvgTutorial();
  }
  if (UserMiniTutorialDataModelRepository::GetMiniTutorialModel().HasGuildReleased())
    ResourceFileDownloadManager::LoadGvgBgmCueSheets();
}

bool LoginDownloads::IsTutorialResourceDownloadRunning() const {
  // No step, or 5 and above, gives false. Step 3 gives true, and step 4 gives true until the
  // stored status says that the download is finished.
  if (!nextTutorialMstId || *nextTutorialMstId > tutorialDownloadStep) return false;
  return *nextTutorialMstId < tutorialDownloadStep ||
         !StoredValueBase::GetValue<Data::Tutorial::TutorialDownloadStatusData>().isDownloadFinished;
}

}  // namespace Varek::Controller::Login
