/*
 * Drives the screen on which players set the title of their own profile. Open loads the user's
 * data, moves on to a profile if the screen was started for another id, and otherwise builds
 * userTitleSelectModel from the title list. Choosing a title opens a confirm popup, its button
 * sends the choice, and the answer leads to Refresh. The click handlers and Refresh use the model,
 * so they belong after a completed Open.
 */
#include "game/controller/common/BaseController.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/profile/IProfileEventHandler.h"
#include "game/event_handler/profile/UserTitleSelectInitialData.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/user/UserModel.h"
#include "game/net/profile/ProfileApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/profile/UserTitleListParts.h"

namespace Varek::Controller::Profile {

using Model::User::UserTitleSelectModel;

// Players choose the title that their profile shows, or take it off.
class UserTitleSelectController : public BaseController,
                                  public IUserTitleSelectEventHandler,
                                  public IUserSetTitleEventHandler {
 public:
  using InitialData = UserTitleSelectInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    if (const auto* initial = data.As<InitialData>()) initialUserId = initial->userId;
  }

  void OnClickUserSelectTitleConfirmPopupButton(int userTitleMstId) override {
    const auto* title = userTitleSelectModel->GetUserTitleModelByUserTitleMstId(userTitleMstId);
    // Id 0 and ids that the model doesn't know open no popup.
    if (userTitleMstId != 0 && title)
      OnShowPopup("UserTitleSelectConfirmPopup", UserTitleSelectConfirmPopupView::InitialData{*title});
  }

  void OnClickUserSetTitleButton(int userTitleMstId, Ref<PopupView> popupView) override {
    OnHidePopup(popupView);
    ProfileApi::SetUserTitle(
        {userTitleMstId},
        Guarded(this,
                [this](const auto& answer) {
                  // The server's message is shown whatever it says, and the list is drawn again
                  // from the user's current data, so a refused choice isn't marked as chosen by
                  // this screen.
                  OnShowPopup(CommonOKPopupName,
                              GeneralPopupView::InitData{.description = answer.message, .isAndroidBackEnable = true});
                  Refresh();
                }),
        ShowErrors());
  }

 private:
  void OnStart() override { StartTask(Open()); }

  Routine Open() {
    IEventMask::Instance()->Show(MaskType::Transition);
    const auto own = co_await UserModelRepository::GetUserData(ErrorThenBack());
    if (!own) co_return;
    // With a start id of 12 and an own id of 57 the player is sent on. An id that never arrived
    // stays 0 and goes the same way, as 0 isn't replaced here.
    if (initialUserId != own->userId) {
      RemoveCurrentQueueData();  // the way back from there isn't through here
      co_return OnTransitionSceneStart("ProfileTop", LoadMode::Additive);
    }
    const auto answer = co_await ProfileApi::GetUserTitleDataList({}, ErrorThenBack());
    if (!answer) co_return;
    userTitleSelectModel.emplace(own->currentUserTitleMstId, answer->userTitleDataList);
    co_await EndOfFrame();
    StartTransitionInAnimation();
    ShowTitles();
  }

  void ShowTitles() {
    titleText->SetText(LocalizationManager::LocalizeScript("個人称号設定"));
    userTitleListParts->Initialize(*userTitleSelectModel);
  }

  void Refresh() {
    // Only the mark of the current title moves. The list itself stays as Open loaded it.
    userTitleSelectModel->SetCurrent(UserModelRepository::GetOwn()->currentUserTitleMstId);
    ShowTitles();
  }

  ApiErrors ErrorThenBack() {
    return ShowErrors([this] { OnTransitionSceneBackStart(); });
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(UserTitleListParts, userTitleListParts);
  // Empty until Open has both the user's data and the title list, which the constructor needs.
  std::optional<UserTitleSelectModel> userTitleSelectModel;
  int initialUserId{};
};
SCENE("UserTitleSelect", UserTitleSelectController);

}  // namespace Varek::Controller::Profile
