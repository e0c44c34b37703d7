/*
 * Fetches the master tables and resource files a new player needs while the guides talk. Run
 * drives it all: FetchAll gets the talk's own tables first, starts the talk, then fetches the
 * other changed tables and the files. Success waits for the talk to end, stores that the download
 * is finished and goes on to the first movie. Failure of a needed step returns to the title with a
 * message. Results pass partly through flags on MstApi and the download manager, so the order in
 * which they are cleared and read matters.
 */
#include "game/controller/tutorial/TutorialResourceDownloadController.h"

#include <algorithm>

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "engine/device/Preferences.h"
#include "game/controller/login/LoginProgress.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/event_handler/tutorial/TutorialMovieInitialData.h"
#include "game/global/LackOfRoom.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/manager/se/SeManager.h"
#include "game/net/mst/MstApi.h"
#include "game/net/mst_version/MstVersionApi.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"
#include "game/view/common_canvas/mask/GaugePartsView.h"

namespace Varek::Controller::Common {

using Net::Http::Mst::MstApi;
using Net::Http::Mst::MstTable;

SCENE("TutorialResourceDownload", TutorialResourceDownloadController);

namespace {

constexpr double transitionWait = 0.3;
constexpr float leavingTime = 0.3f;
constexpr int fileErrorText = 21087, downloadingText = 197;
constexpr const char* loadingTextColor = "#e0d8cb";
constexpr int stepsWithoutTables = 2, stepsWithTables = 3;  // of what the gauge counts

// The guides stand where the gauge usually is.
class LowGauge {
 public:
  // The move is relative, so constructor and destructor have to pair up: -550 on the way in and
  // +550 on the way out bring the gauge back to its place. A copy would move it back twice, hence
  // no copying.
  LowGauge() { Move(y); }
  ~LowGauge() { Move(-y); }
  LowGauge(const LowGauge&) = delete;

 private:
  static constexpr float y = -550;

  static void Move(float way) {
    const auto masks = EventMaskCanvas::Instance();
    if (!masks) return;  // the program ends
    auto& gauge = masks->GetComponentInChildren<View::CommonCanvas::GaugePartsView>(true)->GetObject().GetTransform();
    gauge.SetAnchoredPosition(gauge.AnchoredPosition() + Vector2{0, way});
  }
};

// Whoever gives up a lost connection is led to the title, from the next frame on. That move ends whatever waits here.
Routine UntilNoMove() {
  // Asking at once would find no transition mask yet, because the move to the title begins only
  // with the next frame.
  co_await NextFrame();
  co_await NextFrame();
  co_await Until([] { return !EventMaskCanvas::Instance()->CheckIsMask(MaskType::Transition); });
}

bool IsOfTalks(int table) {
  return table == static_cast<int>(MstTable::NavigatorTalkMst) ||
         table == static_cast<int>(MstTable::NavigatorTalkStoryMst);
}

}  // namespace

void TutorialResourceDownloadController::OnStart() {
  WiFiText->GetObject().SetActive(true);
  BgmManager::PlayTutorial();
  StartTask(Run());
}

Routine TutorialResourceDownloadController::Run() {
  // Lives as long as the routine, so the gauge is put back on the failure path too.
  const LowGauge gauge;
  bool isComplete = false;
  try {
    // An exception leaves the flag false and is handled below like any other failure. The handling
    // can't stand in the catch block, where the language forbids co_await.
    isComplete = co_await FetchAll();
  } catch (...) {
    LogCurrentException("TutorialResourceDownload");
  }
  if (!isComplete) {
    EventMaskCanvas::Instance()->TotalLoading(-1);  // or the login's gauge would show this screen's steps
    // Lack of room, met by the tables or by the files, gets its own words; other failures share
    // one text.
    const bool isFull = MstApi::WasOutOfRoom() ||
                        std::exchange(ResourceFileDownloadManager::Instance().isResourceFileCreateError, false);
    co_await UntilNoMove();
    co_await Login::LoginProgress::ReturnToFreshTitle(
        CommonOKPopupName, isFull ? LackOfRoom::Words() : LocalizationManager::Localize(fileErrorText));
    co_return;
  }
  WiFiText->GetObject().SetActive(false);  // the guides may talk on
  SoundManager::Instance()->LoadCueSheet("bgm_gvg");
  // Tells the talk that it needn't fill any more time; the next line then lets it come to its end.
  naviExtension->FinishLoading();
  co_await naviExtension->WaitEndNavigatorTalk();
  // Stored and saved only after the files are here and the talk is over. If the program is closed
  // before that, the download doesn't count as finished.
  StoredValueBase::SetValue(Data::Tutorial::TutorialDownloadStatusData{.isDownloadFinished = true});
  Preferences::Save();
  OnTransitionSceneStart(std::string(NameOf(SceneType::TutorialMovie)),
                         TutorialMovieInitialData{.moviePattern = MoviePattern::pattern1}, {}, leavingTime);
}

// The talk begins first. It fills the time, and decides nothing.
RoutineOf<bool> TutorialResourceDownloadController::FetchAll() {
  // Taken before the fetch so that the two overlap: a fetch of 0.2 seconds leaves 0.1 to wait, one
  // of a second leaves nothing.
  const double start = Time::Now() + transitionWait;
  if (!co_await FetchTalk()) co_return false;
  co_await Until([&] { return Time::Now() >= start; });
  try {
    // A talk that fails to start is logged, and the download goes on without it.
    co_await naviExtension->Initialize();
  } catch (...) {
    LogCurrentException("The talk during the download");
  }
  // The files are not started if the tables failed.
  co_return co_await FetchTables() && co_await FetchFiles();
}

RoutineOf<bool> TutorialResourceDownloadController::FetchTalk() {
  // Both tables must have rows for the request to be spared; if either is empty, the changed ones
  // of the two are fetched.
  if (!NavigatorTalkMstModelRepository::GetAll().empty() && !NavigatorTalkStoryMstModelRepository::GetAll().empty())
    co_return true;
  auto tables = co_await ChangedTables(false);
  // No value means that the server didn't answer, while an empty list means that nothing has
  // changed. Only the first is a failure.
  if (!tables) co_return false;
  std::erase_if(*tables, [](int table) { return !IsOfTalks(table); });
  co_return co_await Fetch(std::move(*tables), false);
}

RoutineOf<bool> TutorialResourceDownloadController::FetchTables() {
  const auto masks = EventMaskCanvas::Instance();
  masks->SetTotalLoadingCount(stepsWithoutTables);
  masks->TotalLoading(-1);
  masks->SetLoadingTextColor(loadingTextColor);
  masks->SetLoadingText(LocalizationManager::Localize(downloadingText));
  auto tables = co_await ChangedTables(true);
  if (!tables) co_return false;
  // Only when tables are due does the total rise from two steps to three, with the gauge advancing
  // once per table.
  if (!tables->empty()) {
    masks->ShowGauge(LoadingImageType::download);
    masks->InitializeGauge(std::ssize(*tables));
    masks->SetTotalLoadingCount(stepsWithTables);
    masks->TotalLoading(1);
  }
  // Set for this fetch alone and cleared after it, so that tables fetched elsewhere later don't
  // move the gauge.
  MstApi::onFinishGetEachMst = [] { EventMaskCanvas::Instance()->ProgressGauge(); };
  const bool isHere = co_await Fetch(std::move(*tables), true);
  MstApi::onFinishGetEachMst = {};
  co_return isHere;
}

RoutineOf<std::optional<TutorialResourceDownloadController::Tables>> TutorialResourceDownloadController::ChangedTables(
    bool isBackgroundConnection) {
  const auto changed =
      co_await Net::Http::MstVersion::MstVersionApi::CheckMstVersion({}, ShowErrors(), isBackgroundConnection);
  if (!changed) co_return std::nullopt;
  Tables tables;
  for (const auto& table : changed->mstVersionSummaryList) tables.push_back(table.mstTableId);
  co_return tables;
}

RoutineOf<bool> TutorialResourceDownloadController::Fetch(Tables tables, bool isBackgroundConnection) {
  // The verdict at the end reads the recorded failures, so old ones have to go first or they would
  // spoil this round.
  MstApi::ForgetFailures();
  for (const int table : tables) MstApi::GetMstList(table, isBackgroundConnection);
  // The requests above are all started without waiting for one another, and this waits for the
  // last. An empty list starts none and passes straight to the verdict.
  co_await Until([] { return !MstApi::IsConnection(); });
  co_return MstApi::MissingTables().empty() && !MstApi::WasAnyGivenUp() && !MstApi::WasOutOfRoom();
}

// What the server itself doesn't have is looked for again with each login.
RoutineOf<bool> TutorialResourceDownloadController::FetchFiles() {
  auto& files = ResourceFileDownloadManager::Instance();
  EventMaskCanvas::Instance()->ShowGauge(LoadingImageType::download);
  co_await files.DownloadResourceFile(true, false);
  SeManager::LoadBattleSeCueSheet();
  EventMaskCanvas::Instance()->HideGauge();
  // The first flag is cleared as it is read, but the second is left standing, because Run still
  // needs it to tell lack of room from other errors.
  co_return !std::exchange(files.isResourceFileError, false) && !files.isResourceFileCreateError;
}

void TutorialResourceDownloadController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->BlocksBackKey()) return;
  // The key is passed on to the talk, as a skip and as the way back from an answer; it never
  // leaves this screen.
  naviExtension->OnSkipBackkey();
  naviExtension->OnFaqAnswerABackkey();
}

}  // namespace Varek::Controller::Common
