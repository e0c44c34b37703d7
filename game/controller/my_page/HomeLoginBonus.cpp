/*
 * Turns the login bonuses that came with the page's data into popups and shows them one after
 * another, going on each time the home screen is undisturbed again. The whole list is built before
 * the first popup opens.
 */
#include "game/controller/my_page/HomeLoginBonus.h"

#include "game/controller/my_page/MyPageController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/local_push/LocalPushManager.h"

namespace Varek::Controller::MyPage {

using namespace View::MyPage;

static std::vector<LoginBonusPopupBaseData> PopupsFor(const std::vector<LoginBonusDataModel>& granted) {
  std::vector<LoginBonusPopupBaseData> popups;
  std::vector<LoginBonus> joined;
  for (const auto& progress : granted) {
    const int id = progress.loginBonusMstId;
    const LoginBonus bonus{
        progress, LoginBonusMstModelRepository::GetByLoginBonusId(id),
        LoginBonusRewardMstModelRepository::GetListBy(&Data::Mst::LoginBonusRewardMstRecord::loginBonusMstId, id)};
    if (!bonus.master) continue;
    if (bonus.master.IsJoined()) joined.push_back(bonus);
    if (bonus.master.IsIndependent()) popups.push_back({SpecialLoginBonusPopup::PopupName, {bonus}});
  }
  // A single joined bonus gets the plain popup, two or more share the combined one. With A and C
  // joined and B independent, the result is the combined popup of A and C, then B's own.
  const char* name = joined.size() == 1 ? NormalLoginBonusPopup::PopupName : NormalAndEventLoginBonusPopup::PopupName;
  if (!joined.empty()) popups.insert(popups.begin(), {name, joined});
  return popups;
}

Routine HomeLoginBonus::ExecuteLoginBonusProcess() {
  // The list is taken out of the model, so a second run finds it empty and shows nothing.
  for (const auto& popup : PopupsFor(std::exchange(Home().myPageDataModel->loginBonusDataList, {}))) {
    IEventMask::Instance()->HideLoadingCircle();
    LocalPushManager::Instance().AddGvgBattleStartTimeLocalNotifications();
    Home().OnShowPopup(popup.popupName, popup);
    co_await Home().UntilUndisturbed();
  }
}

void HomeLoginBonus::OnHideLoginBonusPopup(Ref<View::Common::PopupView> popupView, Callback<> action) {
  Home().OnHidePopup(std::move(popupView));
}

}  // namespace Varek::Controller::MyPage
