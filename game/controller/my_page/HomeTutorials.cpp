/*
 * Runs the guides' conversations, talks and mini tutorials on the home screen. The first run's
 * conversations end by narrowing what can be touched to the one thing the player should use next.
 * The mini tutorials open a popup only when one is due, then wait for the screen to be
 * undisturbed, which the handler of the finished conversation brings about by hiding that popup.
 */
#include "game/controller/my_page/HomeTutorials.h"

#include "game/config/LoadedConfig.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/my_page/MyPageController.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/controller/tutorial/TutorialControllerExtension.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/ResourceFileDownloadManager.h"
#include "game/model/user/UserModel.h"
#include "game/net/config/FeatureSections.h"
#include "game/util/Awaited.h"
#include "game/util/PlayerText.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"
#include "game/view/tutorial/MiniTutorialPopupParts.h"

namespace Varek::Controller::MyPage {

namespace {

std::string Words(int key) { return LocalizationManager::Localize(key); }

}  // namespace

void HomeTutorials::TutorialConversationClean() {
  // The name goes into the middle of spoken lines, so its effects are taken off first.
  const std::string name = WithoutEffect(UserModelRepository::GetOwn()->name);
  Converse({{2, Words(21061)},
            {1, Words(21062)},
            {2, Words(21063)},
            {1, name + Words(21064)},
            {1, Words(21065) + name + Words(21066)},
            {2, Words(21067)},
            {1, Words(21068)},
            {2, Words(21069)},
            {1, Words(21070)}},
           Guarded(this, [this] {
             LeaveOnly({&Home().Parts().cleaningButtonView->GetObject(), Home().tutorialCleanParts}, true);
           }));
}

void HomeTutorials::TutorialConversationQuest() {
  Converse({{2, Words(21071)}, {1, Words(21072)}, {2, Words(21073)}, {1, Words(21074)}},
           Guarded(this, [this] { LeaveOnly({&Home().Parts().gvgEntryButtons->GetObject()}, true); }));
}

// The flag is turned round on its way to the guide, which takes true for a mask that isn't dark.
// The parent must be set before the masks are made.
void HomeTutorials::LeaveOnly(const std::vector<Ref<SceneObject>>& objects, bool isDark) {
  const auto guide = GetObject().NeedComponent<TutorialControllerExtension>();
  guide->tutorialMaskPartsParent = Home().pageParts;
  guide->SetTutorialMaskPartsWithTargetObjs(objects, !isDark);
}

// While the lines run, only the conversation's container can be touched. It is destroyed at the
// end, so the page has it for one conversation.
void HomeTutorials::Converse(const std::vector<TutorialConversationData>& lines, Callback<> onFinished) {
  const Ref<SceneObject> container = &Home().tutorialConversationParts->GetObject();
  LeaveOnly({container}, false);
  conversation.SetConversation(lines, *container, [container, onFinished = std::move(onFinished)] {
    // The container may already have gone with the scene. It goes before onFinished runs, as that
    // sets the mask for the next target.
    if (container) container->Destroy();
    if (onFinished) onFinished();
  });
  // Lifted last, when the conversation is ready for the player's taps.
  IEventMask::Instance()->Hide(MaskType::Scene);
}

Routine HomeTutorials::Talk(int navigatorTalkMstId) {
  const auto talk = NavigatorTalkMstModelRepository::GetByMstId(navigatorTalkMstId);
  // An id below 1 or one without a master record means that there is nothing to say.
  if (navigatorTalkMstId < 1 || !talk) co_return;
  const auto navigator = NavigatorTalkControllerExtension::Of(Home());
  if (!navigator->Initialize(talk)) co_return;
  // The talk runs as a task of the arrival, and the wait watches whether it is still running. The
  // common music starts again only after a talk; the early returns leave the music alone.
  const TaskHandle talking = Home().Arrival().StartTask(navigator->WaitEndNavigatorTalk());
  co_await Home().LetPlayerWatch([&] { return !talking.IsRunning(); });
  BgmManager::PlayCommon();
}

// True means that a popup was opened, and the caller then has to wait for it.
bool HomeTutorials::OpenWhenDue(MiniTutorialType type) {
  const auto due = MiniTutorialControllerExtension::SetupMiniTutorial(type);
  if (due) Home().OnShowPopup(BaseController::MiniTutorialPopupName, *due);
  return due.has_value();
}

// Whoever waits for the tutorial goes on when its popup has gone. An error about it may lie on top.
void HomeTutorials::WhenMiniTutorialConversationFinished() {
  // Looked up by its type, so that this popup goes and not one lying above it.
  Home().OnHidePopup(Home().popupParts->GetComponentInChildren<View::Tutorial::MiniTutorialPopupParts>());
}

Routine HomeTutorials::ExeMinitutorialByType(MiniTutorialType miniTutorialType) {
  if (!OpenWhenDue(miniTutorialType)) co_return;
  // Who leaves the game before its sounds have come gets them with the next login.
  ResourceFileDownloadManager::ResetResourceFileMstLastCheckVersion();
  co_await Home().UntilUndisturbed();
  // Held until the routine ends, so the scene stays masked through the animations and the
  // download.
  const EventMaskCanvasScope mask(MaskType::Scene, true);
  // Not waited for, unlike the tap on the guild button that follows.
  HeaderCanvas::Instance()->ExecuteGvgUnblockAnime();
  co_await HeaderCanvas::Instance()->ExecuteGuildButtonTapAnime();
  co_await GvgResourceDownload();
}

Routine HomeTutorials::GvgResourceDownload() {
  co_await ResourceFileDownloadManager::Instance().DownloadGvgResources();
  ResourceFileDownloadManager::ResetResourceFileMstLastCheckVersion();
}

Routine HomeTutorials::ExplainExtraMissions() {
  if (OpenWhenDue(MiniTutorialType::ExtraMission)) co_await Home().UntilUndisturbed();
}

Routine HomeTutorials::ExplainMusic() {
  if (!OpenWhenDue(MiniTutorialType::BgmChangeTutorial)) co_return;
  // Set before the music starts and while the popup is still open, so the player hears the change
  // during the explanation. Nothing is changed when the tutorial isn't due.
  BgmCommonConfigValue::SetBgmCommonConfigValue({.bgmCommonIndex = 1});
  BgmManager::PlayCommon();
  co_await Home().UntilUndisturbed();
}

Routine HomeTutorials::CheckRiceEventBackgroundMinitutorial(TaskHandle backgroundLoad) {
  const RiceEventConfig event = LoadedConfig::Get<RiceEventConfig>();
  const auto type = static_cast<MiniTutorialType>(event.mypageMiniTutorialId);
  if (!event.IsEventTime() || MiniTutorialControllerExtension::hasFinishMiniTutorial(type)) co_return;
  // The tutorial is about the background, so it waits for the load, but not without limit. If the
  // background still isn't there, nothing is shown and the tutorial stays unfinished, so a later
  // visit can try again.
  co_await Util::AtMost(10, {backgroundLoad});
  if (Home().backgrounds->Has(event.mypageBackgroundDustEffectId)) co_await ExeMinitutorialByType(type);
}

}  // namespace Varek::Controller::MyPage
