/*
 * Runs the chain of April Fool conversations, one for each of seven screens. A screen calls
 * SetupAprilFool when it opens, which shows the button if that screen's turn has come. A press
 * comes back to OnStartAprilFool, which first reports the conversation as finished and then opens
 * it in the guides' popup. The finished state in the user's tutorial record is what unlocks the
 * next screen.
 */
#include "game/controller/april_fool/AprilFoolControllerExtension.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/common/BaseController.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/net/tutorial/MiniTutorialApi.h"
#include "game/view/tutorial/MiniTutorialInitData.h"

namespace Varek::ControllerExtension::AprilFool {

using enum MiniTutorialType;

namespace {

// The position decides what unlocks what: AprilFoolItem, for example, waits for AprilFoolMission.
// Moving an entry changes the chain.
constexpr MiniTutorialType order[] = {AprilFoolMypage, AprilFoolMission, AprilFoolItem, AprilFoolBbsThread,
                                      AprilFoolMuseum, AprilFoolOption,  AprilFoolTips};

bool IsFinishPreviousOne(MiniTutorialType type, const MiniTutorialModel& progress) {
  const auto place = std::ranges::find(order, type);
  // A type outside the chain has no turn. Leaving here also keeps the end of the array from being
  // read as an entry.
  if (place == std::end(order)) return false;
  // The first entry has none before it, so it must be accepted before place[-1] is evaluated.
  return place == std::begin(order) || progress.IsMiniTutorialFinishedByType(place[-1]);
}

std::deque<TutorialStoryMstModel> LinesOf(MiniTutorialType type) {
  const auto lines = TutorialStoryMstModelRepository::GetWhere([type](const auto& row) {
    return row.type == static_cast<int>(Data::Mst::TutorialStoryType::MiniTutorial) &&
           row.objectId == static_cast<int>(type);
  });
  return {lines.begin(), lines.end()};
}

}  // namespace

Ref<AprilFoolControllerExtension> AprilFoolControllerExtension::Of(Component& screen) {
  return screen.GetObject().NeedComponent<AprilFoolControllerExtension>();
}

SceneObject& AprilFoolControllerExtension::PartsObject() const {
  // Parts are looked for on the page of the screen that shares this object; without a screen
  // there, the object itself serves.
  const Ref<BaseController> screen = GetObject().GetComponent<BaseController>();
  return screen ? static_cast<const Component&>(*screen).PartsObject() : GetObject();
}

bool AprilFoolControllerExtension::SetupAprilFool(MiniTutorialType type) {
  if (!ConfigRepository::Get<Config::AprilFoolConfigModel>().IsAprilFoolValid()) return false;
  const auto progress = UserMiniTutorialDataModelRepository::GetMiniTutorialModel();
  // Without a tutorial record nothing is offered. The lines are checked as well, so that the
  // button can't lead to an empty conversation.
  if (!progress.ExitsRecord() || progress.IsMiniTutorialFinishedByType(type) || !IsFinishPreviousOne(type, progress) ||
      LinesOf(type).empty())
    return false;
  // Comes after the other conditions, so the warning appears just when there was something to
  // show.
  if (!aprilFoolButton) {
    Log::Warning("エイプリルフール用のボタンの参照がありません");
    return false;
  }
  // The button gets its type before it becomes visible.
  aprilFoolButton->Init(type);
  aprilFoolButton->GetObject().SetActive(true);
  return true;
}

// After a failure the button is there again the next time the screen opens.
void AprilFoolControllerExtension::OnStartAprilFool(MiniTutorialType type) {
  Log::Debug("OnStartAprilFool");
  // Hidden before the request goes out, so a second press can't send it again while the answer is
  // pending.
  HideButton();
  // Runs once the server has accepted the finish, so the popup and its flag depend on that
  // success.
  const auto converse = [this, type](const auto&) {
    isOpenAprilFoolPopup = true;
    BaseController::Instance()->OnShowPopup(BaseController::MiniTutorialPopupName,
                                            MiniTutorialInitData{type, LinesOf(type)});
  };
  MiniTutorialApi::FinishMiniTutorial(type, Guarded(this, converse), BaseController::Instance()->ShowErrors());
}

}  // namespace Varek::ControllerExtension::AprilFool
