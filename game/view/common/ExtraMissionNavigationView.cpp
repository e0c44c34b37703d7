/*
 * Decides in each update whether its cursor shows, by comparing its own step with the mission in
 * ExtraMissionModel. The cursors share currentOrder there, which holds the step shown last.
 */
#include "game/view/common/ExtraMissionNavigationView.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/my_page/IMyPageEventHandler.h"
#include "game/model/extra_mission/ExtraMissionModel.h"

namespace Varek::View::Common {

void ExtraMissionNavigationView::Initialize(const InitialData& data) {
  extraMissionEventId = data.extraMissionEventId;
  navigationType = data.navigationType;
  isMypage = data.isMypage;
  order = data.order;
}

bool ExtraMissionNavigationView::IsOnTheWay() const {
  const auto& mission = ExtraMissionModel::progressingExtraMissionMstModel;
  if (!mission || mission->extraMissionEventId != extraMissionEventId || mission->navigationType != navigationType)
    return false;
  return !isMypage || CurrentScreen::SceneName() == NameOf(SceneType::Mypage);
}

void ExtraMissionNavigationView::OnUpdate() {
  // Only a cursor that hasn't shown yet can reset. With currentOrder 2, a new one of order 1 or 2
  // does, and one of order 3 carries on.
  if (IsOnTheWay() && !isShow && order <= ExtraMissionModel::currentOrder)
    ExtraMissionModel::ResetExtraMissionTriggerType();
  // Asked again, in case the reset has changed the answer.
  const bool isShown = IsOnTheWay();
  extraMissionNaviCursor->SetActive(isShown);
  if (!isShown) return;
  isShow = true;
  ExtraMissionModel::currentOrder = order;
  CurrentScreen::Send<IMyPageEventHandler>([](auto& screen) { screen.OnSetGachaConductCursor(false); });
}

}  // namespace Varek::View::Common
