/*
 * Celebrates the best player of a championship match until the award's end time. Start loads in a
 * fixed order: the award data, the Firestore sign-in, the contribution ranking and the chat, since
 * the later steps take their ids from the first answer. Failures reported through MvpAwardError
 * set hasFailed, which stops the loading and leads home. Present then starts the countdown and the
 * entrance effect, and when the time is up the countdown closes chat and popups and sends the
 * player home.
 */
#include "common/data/Kvs.h"
#include "common/manager/sound/SoundManager.h"
#include "framework/http/util/ServerTime.h"
#include "game/controller/chat/BattleChatExtension.h"
#include "game/controller/chat/VozChatControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/data/voz_mvp_award/VozMvpAwardStoredValue.h"
#include "game/event_handler/chat/BattleChatEvents.h"
#include "game/event_handler/chat/ChatContractInputData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/gvg_battle/IGvgWGCUIEventHandler.h"
#include "game/event_handler/profile/VozProfileTopInitialData.h"
#include "game/event_handler/voz_mvp_award/VozMvpAwardInitialData.h"
#include "game/global/language/TextKey.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/voz_mvp_award/VozMvpAwardApi.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/voz_mvp_award/VozGvgPlayerContributionRankingPopup.h"
#include "game/view/voz_mvp_award/VozMvpAwardView.h"

namespace Varek::Controller::VozMvpAward {

using namespace View::VozMvpAward;

// The best player of a championship's match is celebrated, for a limited time: whoever has watched chats with the
// winners, and sees what each of them has done.
class VozMvpAwardController : public BaseController,
                              public IVozMvpAwardEventHandler,
                              public EventHandler::Chat::IBattleChatEventHandler,
                              public EventHandler::GvgBattle::IGvgWGCUIEventHandler,
                              public ICharacterPartsClickEventHandler {
 public:
  // The transition is started by Present, once everything is loaded.
  bool IsAutoTransition() const override { return false; }
  BackType ViewBackType() const override { return BackType::VozTournament; }
  bool IsPlayBgmCommon() const override { return false; }
  void Initialize(const BaseInitialData& data) override {
    const auto* initial = data.As<VozMvpAwardInitialData>();
    // Data of another type is ignored, and both ids stay 0.
    if (!initial) return;
    initBattleNum = initial->battleNum;
    initGvgDataId = initial->gvgDataId;
  }

  void OnTransitionSceneBackStart() override {
    // Only a player who came from the schedule goes back there. From anywhere else, back means
    // home.
    if (GetBackScene() == NameOf(SceneType::VozTournamentSchedule)) return BaseController::OnTransitionSceneBackStart();
    GoHome();
  }
  void OnPressAndroidBackKey() override {
    Log::Debug("Androidバックキー");
    // The key is dropped while a mask blocks it or an animation runs, so that loading and
    // transitions aren't interrupted halfway.
    if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
    if (isAnimation) return Log::Debug("アニメーション中は無効");
    BaseController::OnPressAndroidBackKey();
  }

  void OnClickVozMvpAwardChatButton() override {
    mainView->OnShowChat();
    vozChatControllerExtension->Show();
  }
  void OnClickVozMvpAwardChatCloseButton() override { CloseChat(false); }
  void OnClickVozMvpAwardRankingButton() override {
    // value() relies on the order in Start: the screen is presented only after the contributions
    // have arrived, because a failure ends Start earlier.
    OnShowPopup(VozGvgPlayerContributionRankingPopup::PopupName,
                VozGvgPlayerContributionRankingPopup::InitData{vozGvgPlayerContributionRes.value()});
  }
  void OnClickCharacter(CharacterModelPtr characterModel) override {
    if (!characterModel) return;
    // The guild is the best player's, taken from the award data and not from the character, since
    // the profile is requested by guild and user together.
    OnTransitionSceneStart("VozProfileTop",
                           Profile::VozProfileTopInitialData{.vozGuildDataId = mvpDataRes.gvgData.mvpGuildDataId,
                                                             .vozUserId = characterModel->UserId()});
  }

  void OnSendMessage(const std::string& message, int messageType) override {
    // Adds whether the sender belongs to the winning guild, which the chat's event doesn't carry.
    vozChatControllerExtension->OnSendMessage(message, messageType, mvpDataRes.isMvpGuildUser);
  }
  void OnChangeTranslate(bool isTranslate) override { vozChatControllerExtension->OnChangeTranslate(isTranslate); }
  void OnGetChatList() override {}
  void OnOpenChatList(const std::vector<Message>&) override {}
  void OnPreCloseChatList() override {}

  void OnOpenReport(const GvgBattleSpectateChatRecord& record) override {
    OnShowPopup(VOZChatContractInputData::PopupName, VOZChatContractInputData{record});
  }
  void OnReportMessage(const GvgBattleSpectateChatRecord& record, const std::string& report,
                       Ref<View::Common::PopupView> popupView) override {
    // The name is copied because the answer comes after this method has returned, when the record
    // may no longer exist.
    const auto thank = [popupView, name = record.userName](const auto&) {
      BattleChatExtension::ThankForReport(popupView, name);
    };
    GvgBattleApi::ReportVOZChat(report, record.messageId, thank, ShowErrors());
  }

 private:
  void OnStart() override { StartTask(Start()); }

  Routine Start();
  Routine SignIn();
  Routine LoadContributions();
  Routine OpenChat();
  bool IsFirstTime() const;
  void Present();

  Routine CountDown();
  void OpenEndMvpAwardPopup();
  // isEnd is true only when the award is over; the close button and the loading pass false.
  void CloseChat(bool isEnd) {
    mainView->OnHideChat();
    vozChatControllerExtension->Hide(isEnd);
  }
  void GoHome() { OnTransitionSceneStart(SceneType::Mypage); }
  // What fails while the screen loads leads home.
  ApiErrors MvpAwardError() {
    return Guarded(this, [this](const std::vector<BriscResError>& errors) {
      // Set before the popup opens. LoadContributions waits on this flag, and Start checks it
      // before it goes on.
      hasFailed = true;
      OnShowErrorPopup(errors, [this] { GoHome(); });
    });
  }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(VozMvpAwardView, mainView);
  WIRED_SELF(VozChatControllerExtension, vozChatControllerExtension);

  // Used only for the first request. Everything later takes its ids from mvpDataRes.
  int initBattleNum{}, initGvgDataId{};
  GetGvgMvpDataRes mvpDataRes;
  // Empty until the ranking has arrived; LoadContributions waits for it.
  std::optional<VozGvgPlayerContributionRes> vozGvgPlayerContributionRes;
  bool isSignedIn{}, hasFailed{};
};
SCENE("VozMvpAward", VozMvpAwardController);

// --- Loading

Routine VozMvpAwardController::Start() {
  IEventMask::Instance()->Show(MaskType::Transition);
  BgmManager::LoadBgmVozMvpAward();
  BgmManager::PlayBgmVozMvpAward();
  const auto answer = co_await VozMvpAwardApi::GetGvgMvpData({initBattleNum, initGvgDataId}, {}, MvpAwardError());
  if (!answer) co_return;
  mvpDataRes = *answer;
  co_await SignIn();
  co_await LoadContributions();
  // The flag is checked twice: before the chat, because the ranking may have failed, and after it,
  // because opening the chat can fail as well.
  if (!hasFailed) co_await OpenChat();
  if (hasFailed) co_return;
  co_await mainView->Initialize(
      mvpDataRes, CharacterModelRepository::GetByCharacterMstId(mvpDataRes.mvpUserData.characterMstId), true);
  Present();
}

// When that fails, the player is led home.
Routine VozMvpAwardController::SignIn() {
  // The server's id is one higher than the number wanted here: 3 becomes 2.
  CheckFirestoreForVoz(FirestoreInitialData{mvpDataRes.gvgData.firestoreId - 1},
                       Guarded(this, [this] { isSignedIn = true; }));
  // Only a successful sign-in ends this wait, so nothing after it in Start runs without one.
  co_await Until([this] { return isSignedIn; });
}

Routine VozMvpAwardController::LoadContributions() {
  const auto& battle = mvpDataRes.gvgData;
  VozMvpAwardApi::GetVozGvgPlayerContributionRanking(
      battle.battleNum, battle.gvgDataId, battle.mvpGuildDataId,
      Guarded(this, [this](const VozGvgPlayerContributionRes& res) { vozGvgPlayerContributionRes = res; }),
      MvpAwardError());
  // Turns the callbacks into something that Start can await. Either outcome must end the wait;
  // without hasFailed a refused request would hold Start here.
  co_await Until([this] { return vozGvgPlayerContributionRes || hasFailed; });
}

Routine VozMvpAwardController::OpenChat() {
  const auto& battle = mvpDataRes.gvgData;
  // The extension gets its view before Initialize.
  vozChatControllerExtension->SetView(mainView->ChatTop());
  co_await vozChatControllerExtension->Initialize({.battleNum = battle.battleNum,
                                                   .gvgDataId = battle.gvgDataId,
                                                   .guildDataId = battle.mvpGuildDataId,
                                                   .guildName = mvpDataRes.MvpGuildName(),
                                                   .isTranslateEnabled = true,
                                                   .enableGlobalNgWord = true},
                                                  {}, MvpAwardError());
  // The chat is loaded in advance but stays closed until its button is pressed.
  vozChatControllerExtension->Hide(false);
}

bool VozMvpAwardController::IsFirstTime() const {
  // Without a stored value, as on the first visit, a blank one is used.
  auto stored = Kvs::Instance().GetDataSync<VozMvpAwardStoredValue>().value_or(VozMvpAwardStoredValue());
  const auto& battle = mvpDataRes.gvgData;
  const bool isFirst = stored.CheckPlayEffect(mvpDataRes.eventId, battle.battleNum, battle.gvgDataId);
  // The value is written back after the check, so what CheckPlayEffect has noted in it lasts
  // beyond this run. Asking has a side effect, therefore: call this once for each showing and keep
  // the answer, as Present does.
  Kvs::Instance().SetData(stored);
  return isFirst;
}

void VozMvpAwardController::Present() {
  constexpr const char *firstEffectSeCueSheetName = "se_voz_mvp", *firstEffectSeCueName = "se_voz_mvp@001";
  const bool isFirst = IsFirstTime();
  // The sound is loaded only when the first-time effect is due, and before the transition, so that
  // it is requested well ahead of its use.
  if (isFirst) SoundManager::Instance()->LoadCueSheet(firstEffectSeCueSheetName);
  StartTask(CountDown());
  // Both names are constexpr, so the lambda needs no capture and can still be called after Present
  // has returned.
  const auto playSound = [] { SoundManager::Instance()->Play(firstEffectSeCueSheetName, firstEffectSeCueName); };
  // The effect is handed over as the transition's callback, and runs as a task of the view, not of
  // this controller.
  StartTransitionInAnimation(
      Guarded(this, [=, this] { mainView->StartTask(mainView->EffectStart(isFirst, playSound)); }));
}

// --- The end

// By the server's clock, so that it is right, too, after the program has slept.
Routine VozMvpAwardController::CountDown() {
  // Each frame subtracts the current time anew instead of counting down a number. With the end at
  // 12:00:00 and the clock at 11:58:30 the view gets 90 seconds. If the end has already passed,
  // the loop is skipped and the popup comes at once.
  while (ServerTime::JstNow() < mvpDataRes.endTime) {
    mainView->SetRemainingText((mvpDataRes.endTime - ServerTime::JstNow()).TotalSeconds());
    co_await NextFrame();
  }
  // The last frame may have left a fraction of a second on display, so zero is set explicitly.
  mainView->SetRemainingText(0);
  OpenEndMvpAwardPopup();
}

void VozMvpAwardController::OpenEndMvpAwardPopup() {
  constexpr TextKey awardIsOver{52422};
  // Everything that could lie open is cleared first: the chat, then the current popup, which goes
  // immediately so that it doesn't overlap with the closing message.
  CloseChat(true);
  if (const auto popup = GetCurrentPopupView()) OnHidePopupImmediate(popup);
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = awardIsOver(),
                                                            .okAct = [this] { GoHome(); },
                                                            .androidBackKeyAction = [this] { CloseByBackKey(*this); }});
}

}  // namespace Varek::Controller::VozMvpAward
