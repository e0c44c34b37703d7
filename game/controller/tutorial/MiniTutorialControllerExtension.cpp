/*
 * Decides whether a mini tutorial has to be shown now, and reports tutorials to the server as
 * finished. For most requests the feature must be released, and the tutorial neither finished nor
 * in the middle of being reported. The lines to show come from the master data, and without lines
 * there is nothing due. ReportsUnderWay is shared by all callers and bridges the time between a
 * report and its answer.
 */
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"

#include <set>

#include "game/controller/common/BaseController.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/tutorial/MiniTutorialApi.h"

namespace Varek::ControllerExtension::Tutorial {

using enum MiniTutorialType;

namespace {

// Kinds whose report has been sent and not yet answered. The set is never destroyed, so a callback
// that runs while the program exits still finds it alive.
std::set<MiniTutorialType>& ReportsUnderWay() {
  static auto& kinds = *new std::set<MiniTutorialType>;
  return kinds;
}

void TellAndGoHome(const std::vector<BriscResError>& errors) {
  BaseController::Instance()->OnShowErrorPopup(
      errors, [] { BaseController::Instance()->OnTransitionSceneStart(SceneType::Mypage); });
}

// Nothing is explained before it has been released.
bool IsReleased(MiniTutorialType type, const MiniTutorialModel& progress) {
  switch (type) {
    case MypageTutorial: return progress.HasGuildReleased();
    case QuestEventReleaseTutorial: return progress.HasQuestEventReleased();
    case QuestUnitReleaseTutorial: return progress.HasQuestUnitReleased();
    case BgmChangeTutorial: return progress.HasHatredCleared();
    case StorageReleaseTutorial: return progress.HasStorageReleased();
    // Kinds without a case of their own depend on ExitsRecord alone.
    default: return progress.ExitsRecord();
  }
}

std::optional<MiniTutorialInitData> LinesOf(MiniTutorialType type) {
  const auto lines = TutorialStoryMstModelRepository::GetWhere([type](const auto& row) {
    return row.type == static_cast<int>(Data::Mst::TutorialStoryType::MiniTutorial) &&
           row.objectId == static_cast<int>(type);
  });
  if (lines.empty()) return std::nullopt;
  return MiniTutorialInitData{type, {lines.begin(), lines.end()}};
}

}  // namespace

bool MiniTutorialControllerExtension::hasFinishMiniTutorial(MiniTutorialType type) {
  return UserMiniTutorialDataModelRepository::GetMiniTutorialModel().IsMiniTutorialFinishedByType(type);
}

void MiniTutorialControllerExtension::FinishMiniTutorialByType(MiniTutorialType type, Callback<> onFinish) {
  // Success, error and cancel all have to call this. A kind left in the set would be held back by
  // SetupMiniTutorial until the program restarts.
  const auto end = [type] { ReportsUnderWay().erase(type); };
  const auto onSuccess = [=](const auto&) {
    // Comes before onFinish, so that whatever onFinish starts already sees the report as ended.
    end();
    if (onFinish) onFinish();
  };
  const auto onError = [=](const std::vector<BriscResError>& errors) {
    end();
    TellAndGoHome(errors);
  };
  // Entered before the call: a callback that ran during it would otherwise find nothing to erase,
  // and the kind would stay in the set.
  ReportsUnderWay().insert(type);
  MiniTutorialApi::FinishMiniTutorial(type, onSuccess, onError, {.onCancel = end});
}

std::optional<MiniTutorialInitData> MiniTutorialControllerExtension::SetupMiniTutorial(MiniTutorialType type) {
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  if (!IsReleased(type, progress)) return std::nullopt;
  // Leaves before the finished check and without a report, so it can be due any number of times.
  if (type == EnergeSavingTutorial) return LinesOf(type);  // the server says when
  // While a report is on its way, progress may still call the tutorial unfinished; the set keeps
  // it from being shown and reported twice.
  if (progress.IsMiniTutorialFinishedByType(type) || ReportsUnderWay().contains(type)) return std::nullopt;
  auto due = LinesOf(type);
  // For these two, each call returns the lines again until their screen has sent the report.
  const bool isReportedByItsScreen = type == CardMergeTutorial || type == AfterJoinGuildTutorial;
  if (due && !isReportedByItsScreen) FinishMiniTutorialByType(type);
  return due;
}

std::optional<MiniTutorialInitData> MiniTutorialControllerExtension::SetupMiniTutorialWithOutUserMiniTutorialData(
    MiniTutorialType type) {
  if (MiniTutorialOnceValue::IsPlaied(type)) return std::nullopt;
  auto due = LinesOf(type);
  // Marked only when there are lines, so a kind without rows today can still be shown once it has
  // some.
  if (due) MiniTutorialOnceValue::SetToPlaied(type);
  return due;
}

void MiniTutorialControllerExtension::SetupMiniTutorialWithoutConversation(MiniTutorialType type, Callback<> callback) {
  if (!hasFinishMiniTutorial(type)) FinishMiniTutorialByType(type, std::move(callback));
}

}  // namespace Varek::ControllerExtension::Tutorial
