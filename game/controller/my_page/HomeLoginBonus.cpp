#include "game/controller/my_page/HomeLoginBonus.h"

#include "game/controller/my_page/MyPageController.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/view/common_canvas/mask/EventMaskCanvas.h"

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
  const char* name = joined.size() == 1 ? NormalLoginBonusPopup::PopupName : NormalAndEventLoginBonusPopup::PopupName;
  if (!joined.empty()) popups.insert(popups.begin(), {name, joined});
  return popups;
}

Routine HomeLoginBonus::ExecuteLoginBonusProcess() {
  popups = PopupsFor(std::exchange(Home().myPageDataModel->loginBonusDataList, {}));
  for (size_t i = 0; i < popups.size(); i++) {
    if (prepared == i) co_await SetLoginBonus();
    Home().OnShowPopup(popups[i].popupName, popups[i]);
    co_await Home().UntilUndisturbed();
  }
}

// Prepares the next popup.
Routine HomeLoginBonus::SetLoginBonus() {
  if (prepared == popups.size()) co_return;
  auto& popup = popups[prepared++];
  EventMaskCanvas::Instance()->HideLoadingCircle();
  LocalPushManager::Instance().AddGvgBattleStartTimeLocalNotifications();
  const LoginBonusMstModel master = popup.bonuses.back().master;
  if (!master->assetBundleName.empty() && !master->resourceName.empty())
    popup.assetSprite =
        co_await VarekAssetLoader::LoadSpriteFromAssetBundle(master->assetBundleName, master->resourceName);
}

void HomeLoginBonus::OnHideLoginBonusPopup(Ref<View::Common::PopupView> popupView, Callback<> action) {
  Home().OnHidePopup(std::move(popupView), {}, SetLoginBonus());
}

}  // namespace Varek::Controller::MyPage
