/*
 * Decides how the player gets into the cleaning screen. Offer asks the server first: a run still
 * in play leads to the question whether to resume it, anything else to a confirmation or, if it is
 * free and the player's setting allows, straight in. Both of these direct ways meet in
 * StartAtOnce, which replaces the scene, while the OK button's handler makes a plain transition.
 */
#include "game/controller/my_page/HomeCleaning.h"

#include "game/controller/my_page/MyPageController.h"
#include "game/data/option_setting/SwitchConfigValues.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/my_page/popup/QuestConfirmPopupParts.h"

namespace Varek::Controller::MyPage {

namespace {

constexpr TextKey resumeText{21076};

}  // namespace

Routine HomeCleaning::Offer() {
  const auto terms = co_await CleanApi::CleanCheck({}, ShowErrors());
  if (static_cast<CleaningType>(terms->cleaningType) == CleaningType::playing) co_return ShowPlayingCleaningPopup();
  ShowCleaningConfirmPopup(*terms);
}

// A ticket is never spent without the question.
void HomeCleaning::ShowCleaningConfirmPopup(const CleanCheckRes& res) {
  // Both conditions are needed: the player's setting counts only for a free cleaning.
  if (QuestConfirmPopupParts::IsFree(res) && !StoredValueBase::GetValue<CleaningConfirmConfigValue>().isConfirm)
    return StartAtOnce();
  Home().OnShowPopup(QuestConfirmPopupParts::PopupName, QuestConfirmPopupParts::InitData{res});
}

void HomeCleaning::ShowPlayingCleaningPopup() {
  Home().OnShowPopup(BaseController::CommonQuestionPopupName,
                     GeneralPopupView::InitData{.description = resumeText(),
                                                .okAct = {this, &HomeCleaning::StartAtOnce},
                                                .cancelAct = {this, &HomeCleaning::Retire},
                                                .isAndroidBackEnable = true});
}

void HomeCleaning::OnCleaningOkButtonClicked() { Home().OnTransitionSceneStart(SceneType::CleanController); }
void HomeCleaning::StartAtOnce() {
  MyPageController::isShowAnnounce = true;  // who resumes a run leaves before the announcements
  Home().OnTransitionSceneStart(SceneType::CleanController, LoadMode::Replace);
}
// Nothing waits for the answer: the player stays on the home screen, and a failure goes to
// ShowErrors.
void HomeCleaning::Retire() { CleanApi::CleanRetire({}, ShowErrors()); }

}  // namespace Varek::Controller::MyPage
