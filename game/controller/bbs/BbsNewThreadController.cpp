/*
 * Takes a new thread from the form to the board. The data handed over by the previous screen gives
 * category and tab, Open fills in what it leaves undefined, and a choice in the form writes back
 * into the same data, so that the request, the screen after it and the way back to the list agree.
 * Posting runs as one task: the texts are checked, the thread is sent, and the player is led to
 * its replies. The callback of that last move takes the form out of the queue of scenes.
 */
#include "game/config/bbs/BbsConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/WordCheck.h"
#include "game/event_handler/bbs/BbsInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/InputFilter.h"
#include "game/model/user/UserModel.h"
#include "game/net/bbs/BbsApi.h"
#include "game/view/bbs/BbsNewThreadMainViewFacade.h"
#include "game/view/bbs/BbsThreadListMainViewFacade.h"

namespace Varek::Controller::Common {

using namespace EventHandler::Bbs;
using Config::BbsConfig;

// Writes a thread, and leads to it.
class BbsNewThreadController : public BaseController,
                               public IBbsNewThreadEventHandler,
                               public IBbsNewThreadCategorySelectedEventHandler,
                               public IBbsLanguageSelectEventHandler {
 public:
  using InitialData = BbsNewThreadInitialData;

  bool IsAutoTransition() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    // Data of another type is ignored, and the default values stay.
    if (const auto* given = data.As<InitialData>()) initial = *given;
  }
  using BaseController::OnTransitionSceneStart;
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) override;

  void OnNewThread() override;
  void CategrySelected(BbsThreadCategoryType category) override;
  void OnClickLanguageSelectButton() override;
  void OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) override;
  int GetSelectedLanguage() const;

 protected:
  void OnStart() override { StartTask(Open()); }

 private:
  Routine Open();
  Routine Post();
  // Without tags, which nobody will see.
  static RoutineOf<bool> FilterString(std::string text) { return MayPublish(InputFilter::TextFilter(text, true)); }

  WIRED(TransitionSceneBackButton, backButton);
  WIRED(BbsNewThreadMainViewFacade, mainView);

  // What was handed over at first, later what is chosen in the form.
  InitialData initial;
  Data::Bbs::BbsLanguageSelectValue selectValue;
  // Tells OnNewThread whether a thread is still being sent.
  TaskHandle posting;
};
SCENE("BbsNewThread", BbsNewThreadController);

Routine BbsNewThreadController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  mainView->SetActiveMainView();
  const bool isBoardOfGuilds = BbsThreadListMainViewFacade::IsBoardOfGuilds();
  // Category and tab are filled in apart. Who comes from the favorites brings a tab but no
  // category, so the category becomes Recruitment while the tab stays Favorite, and the way back
  // leads there.
  if (initial.category == BbsThreadCategoryType::Undefined)
    initial.category = isBoardOfGuilds ? BbsThreadCategoryType::GuildRecruit : BbsThreadCategoryType::Recruitment;
  if (initial.focusTab == BbsTabViewType::Undefined)
    initial.focusTab = isBoardOfGuilds ? BbsTabViewType::GuildRecruit : BbsTabViewType::Recruitment;
  // Stays empty on the other board, and when the user can't be fetched.
  GuildUserConfigModel wishes;
  if (isBoardOfGuilds) {
    const auto user = co_await UserModelRepository::GetUserData(ShowErrors());
    if (user) wishes = {GuildUserConfigDataModelRepository::GetByUserId(user->userId)};
  } else {
    co_await NextFrame();
  }
  // Who comes from the marked threads sees in which category the new one will stand.
  mainView->Setup(BbsTabViewTypeExtension::ToTabViewType(initial.category), initial.guildModel, wishes);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

// The tab follows the category, so that the player later lands where the thread hangs and not on
// the tab he came from.
void BbsNewThreadController::CategrySelected(BbsThreadCategoryType category) {
  initial.category = category;
  initial.focusTab = BbsTabViewTypeExtension::ToTabViewType(category);
}

// --- The language

void BbsNewThreadController::OnClickLanguageSelectButton() {
  OnShowPopup(BbsConfig::LanguageSelectPopupName,
              BbsLanguageSelectPopupParts::InitData{.title = BbsConfig::NewThreadLanguageSelectTitle(),
                                                    .groupTitle = BbsConfig::NewThreadLanguageSelectGroupTitle(),
                                                    .selectValue = selectValue,
                                                    .isShowResetButton = false});
}

void BbsNewThreadController::OnClickLanguageSelectOKButton(const std::map<LanguageUserCode, bool>& filterTypeList) {
  // Kept whole, since the popup is opened with it the next time.
  selectValue.FiilterTypeList = filterTypeList;
  const auto language = static_cast<LanguageUserCode>(GetSelectedLanguage());
  mainView->SetLanguage(
      language == LanguageUserCode::UNKNOWN ? "" : LanguageUserCodeData::GetLanguageUserCodeName(language, true));
}

// The first ticked language in the order of the map's keys, or 0 if none is ticked.
int BbsNewThreadController::GetSelectedLanguage() const {
  for (const auto& [language, isChosen] : selectValue.FiilterTypeList)
    if (isChosen) return static_cast<int>(language);
  return 0;
}

// --- Posting

void BbsNewThreadController::OnNewThread() {
  // The guilds' board asks for no title, and Post sends none from there. On the other one both
  // texts must be filled.
  const bool hasTitle = BbsThreadListMainViewFacade::IsBoardOfGuilds() || !mainView->GetTitle().empty();
  // A second touch while the request is running does nothing, so that a thread isn't sent twice.
  if (mainView->GetDescription().empty() || !hasTitle || posting.IsRunning()) return;
  posting = StartTask(Post());
}

Routine BbsNewThreadController::Post() {
  // The texts are copied out of the form before the first wait, so what is checked is what is
  // sent. The filtered text serves the check alone.
  Net::Http::Bbs::BbsNewThreadReq thread{.category = static_cast<int>(initial.category),
                                         .description = mainView->GetDescription()};
  if (!BbsThreadListMainViewFacade::IsBoardOfGuilds()) {
    thread.icon = mainView->GetIconId();
    thread.title = mainView->GetTitle();
    thread.languageUserCode = GetSelectedLanguage();
    if (!co_await FilterString(thread.title)) co_return;
  }
  if (!co_await FilterString(thread.description)) co_return;
  const auto answer =
      co_await BbsApi::NewThread(thread, {}, Guarded(this, [this](const std::vector<BriscResError>& errors) {
                                   IEventMask::Instance()->Hide(MaskType::Transition);
                                   OnShowErrorPopup(errors);
                                   // The back key would leave the page, and what was written.
                                   if (const auto message = GetCurrentPopupView()) message->isAndroidBackEnable = true;
                                 }));
  // The form stays as it is, and the player can try again.
  if (!answer) co_return;
  // Nobody comes back to the form of a thread that hangs on the board, but to the tab on which it hangs.
  const auto forget = [list = BbsThreadListInitialData{initial.category, initial.focusTab, true}] {
    const std::string form(NameOf(SceneType::BbsNewThread));
    // The form is still the current scene, so the move did not take place and the queue must keep
    // its entry.
    if (CurrentScreen::SceneName() == form) return;
    // A queue of MainMenu, BbsThreadList and BbsNewThread becomes MainMenu and BbsThreadList, and
    // the list gets the form's category and tab in place of those it was left with.
    std::erase_if(queueDatas(), [&](const QueueData& entry) { return entry.scene == form; });
    for (QueueData& entry : queueDatas())
      if (entry.scene == NameOf(SceneType::BbsThreadList)) entry.initial = list;
  };
  // The callback may run when the form is gone. It therefore holds its data by value and doesn't
  // touch this screen.
  OnTransitionSceneStart(std::string(NameOf(SceneType::BbsReplyList)),
                         BbsReplyListInitialData{initial.category, initial.focusTab,
                                                 answer->bbsThreadData.bbsThreadDataId, SceneType::BbsNewThread},
                         forget);
}

void BbsNewThreadController::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  // The list has to be told which tab to open. Other scenes are left to the base class.
  if (sceneName == NameOf(SceneType::BbsThreadList))
    return OnTransitionSceneStart(sceneName, BbsThreadListInitialData{initial.category, initial.focusTab}, callback);
  BaseController::OnTransitionSceneStart(sceneName, mode, callback);
}

}  // namespace Varek::Controller::Common
