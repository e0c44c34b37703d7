// What BaseController does on the back key, in the header and the footer, and on taps on pictures of things.
#include "game/controller/common/screen/ScreenActions.h"

#include <algorithm>

#include "common/core/ObjectExtension.h"
#include "engine/core/Log.h"
#include "engine/device/BrowserSearch.h"
#include "engine/device/Device.h"
#include "engine/ui/Input.h"
#include "game/config/AppUrl.h"
#include "game/controller/chat/ChatControllerExtension.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/GuildBattleEntry.h"
#include "game/controller/common/screen/BackKey.h"
#include "game/controller/guild/GuildControllerExtension.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/guild/GuildModel.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/gvg_out_battle/GvgOutBattleApi.h"
#include "game/view/card/CardView.h"
#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/common/object/CommonObjectDetailPopup.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/common_canvas/header/HeaderCanvas.h"

namespace Varek::Controller::Common {

// The first that has a claim on the key gets it: a blocking mask, a popup that accepts the key, a
// running animation, the navigator's talk, and last the screen itself with the route from BackKey.
void BaseController::OnPressAndroidBackKey() {
  Log::Debug("Base Androidバックキー");
  if (IEventMask::Instance()->BlocksBackKey()) return Log::Debug("ローディング、シーン遷移中は無効");
  const auto popup = TopPopup();
  if (popup) Log::Debug("Base Androidバックキー IsOpenPopup");
  // One that refuses the key leaves it to the screen.
  if (popup && (popup->androidBackKeyAction || popup->isAndroidBackEnable)) return PressBackKeyOn(popup);
  if (isAnimation) return Log::Debug("アニメーション中は無効");
  Log::Debug("{} {}", SceneName(), static_cast<int>(ValueOf<SceneType>(SceneName()).value_or(SceneType::None)));
  if (SceneObject::FindFirst<NavigatorTalkParts>()) return;
  // These two screens are the bottom, where the key offers to quit. A popup that is still open
  // here has refused the key, so the question isn't laid over it.
  if (SceneName() == "Login" || SceneName() == defaultScene) {
    if (!popup) AskToQuit();
    return;
  }
  const BackKey route = BackKey::From(SceneName());
  // Back ends at the next check as well, since its way isn't ToScene; Nowhere passes both lines
  // without any effect.
  if (route.way == BackKey::Way::Back) OnTransitionSceneBackStart();
  if (route.way != BackKey::Way::ToScene) return;
  // A page that the player came from is the same one again: that of another guild, too. And its own key, if it leads
  // back in the history, doesn't lead here again.
  const bool leadsOn = BackKey::From(NameOf(route.target)).way == BackKey::Way::Back;
  // With the history [GuildTop, GuildMemberList] the previous screen is the target already, so the
  // key goes back to it instead of opening a second one.
  if (leadsOn && route.LeadsTo(GetBackScene())) return OnTransitionSceneBackStart();
  // With [Mypage, GuildMemberList] the entry of the member list is removed first, so that it
  // doesn't lie behind the guild page. The comparison with the last entry keeps another screen's
  // entry from being removed when the current one isn't recorded.
  if (leadsOn && !queueDatas().empty() && queueDatas().back().scene == SceneName()) RemoveCurrentQueueData();
  OnTransitionSceneStart(route.target);
}

// The popup must be set and accept the key; both callers check that. An androidBackKeyAction
// replaces the closing, so it has to hide the popup itself if that is wanted. Otherwise the key
// acts as the cancel button, whose action runs after the hiding. Where there is no such button the
// popup just closes, and the action of its OK isn't run.
void BaseController::PressBackKeyOn(const Ref<PopupView>& popup) {
  if (popup->androidBackKeyAction) return popup->androidBackKeyAction();
  const auto question = dynamic_cast<GeneralPopupView*>(popup.Get());
  if (!question) Log::Debug("Base Androidバックキー isAndroidBackEnable");
  const auto cancelButton = question ? question->CancelBtn() : nullptr;
  OnHidePopup(popup, cancelButton ? cancelButton->Action() : nullptr);
}

// Serves as the OK action of the question below. It ends nothing directly but hands a quit event
// to the input handler.
static void Quit() {
  Log::Debug("アプリ終了");
  Input::Handle(QuitEvent());
}

// With isAndroidBackEnable a second press of the key reaches PressBackKeyOn, which closes the
// question and doesn't run Quit.
void BaseController::AskToQuit() {
  Log::Debug("アプリトップ");
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = LocalizationManager::LocalizeBoot(
                                                                      "アプリを閉じます。\nよろしいですか？"),
                                                                  .okAct = Quit,
                                                                  .isAndroidBackEnable = true});
}

// After an error its OK may be the only way on.
bool ConfirmMessage(BaseController& screen, const Ref<PopupView>& popup) {
  // A cancel button means that the player has a choice, and then the key mustn't make it by
  // pressing OK.
  const auto* message = dynamic_cast<GeneralPopupView*>(popup.Get());
  if (!message || message->CancelBtn()) return false;
  // The OK action goes along as onComplete, so it runs when the popup has been hidden and can open
  // the next one.
  screen.OnHidePopup(popup, message->OkBtn()->Action());
  return true;
}

// Meant to be called from a screen's own handling of the key. True says that there was a popup to
// take the key, so the screen should do nothing more; it doesn't promise that the popup has
// closed, as a mask can still block the key.
bool CloseByBackKey(BaseController& screen) {
  const auto popup = screen.GetCurrentPopupView();
  // Covers two cases in one return: without a popup the result is false, and after a message has
  // been confirmed it is true.
  if (!popup || ConfirmMessage(screen, popup)) return static_cast<bool>(popup);
  // Makes the popup accept the key, since the base handler would otherwise leave it to the screen
  // behind.
  popup->isAndroidBackEnable = true;
  // The qualified name goes past the screen's override. An override that calls this function would
  // otherwise be entered again without end.
  screen.BaseController::OnPressAndroidBackKey();
  return true;
}

// An open popup that can take the key gets it, and then the given action isn't run. In the
// remaining cases, even over a popup that refuses the key, a message comes up with that action on
// its OK.
void BaseController::ShowPopupWithAndroidBackkeyDisabled(Callback<> action) {
  constexpr int backKeyIsOffText = 51088;
  if (const auto popup = TopPopup()) {
    // Has to come before PressBackKeyOn, which would close a message that has only an OK without
    // running the action of that button.
    if (ConfirmMessage(*this, popup)) return;
    if (popup->androidBackKeyAction || popup->isAndroidBackEnable) return PressBackKeyOn(popup);
  }
  OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{
                                     .description = LocalizationManager::LocalizeBoot(backKeyIsOffText).value_or(""),
                                     .okAct = std::move(action)});
}

void OpenFromHeader(BaseController& screen, SceneType page) {
  if (screen.SceneName() != NameOf(page)) screen.OnTransitionSceneStart(page);
}

// The mask lives in the coroutine's frame, so it covers the wait for the data as well as the
// choice after it. Without data the task just ends, errors having gone to ShowErrors. A guild
// feature that isn't released yet gives a message, and after that members and players without a
// guild part ways.
static Routine OpenGuild(BaseController& screen) {
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto progress = co_await UserMiniTutorialDataModelRepository::GetData(screen.ShowErrors());
  if (!progress) co_return;
  if (!progress->HasGuildReleased())
    co_return screen.OnShowPopup(
        BaseController::CommonOKPopupName,
        GeneralPopupView::InitData{.description = progress->GuildDisableMessage(), .isAndroidBackEnable = true});
  if (GuildModelRepository::GetOwn()->IsAffiliation()) {
    GuildControllerExtension::TransitionToGuildTopSceneAsOwnGuild();
  } else {
    OpenFromHeader(screen, SceneType::NotAffiliationGuild);
  }
}

void BaseController::OnHeaderGuildButtonClicked() { StartTask(OpenGuild(*this)); }
void BaseController::OnHeaderGvgButtonClicked() { StartTask(OpenGuildBattle(*this)); }
void BaseController::OnHeaderCoinButtonClicked() { OpenFromHeader(*this, SceneType::ItemShopTop); }
void BaseController::OnTestGvgReplayButtonClicked(const TimeSpan& elapsedTime) {
  StartTask(TryReplay(*this, elapsedTime));
}
// Nothing is awaited here: the task is done as soon as the request for the guild battle button is
// out, and the answer reaches the header later.
Routine BaseController::AsyncUpdateHeader() {
  if (!IsViewHeader()) co_return;
  UpdateCrystalAndGold();
  UpdateGuildButtonAndGvgButton();
}
// Without a user of one's own the header keeps what it shows.
void BaseController::UpdateCrystalAndGold() {
  if (const auto user = UserModelRepository::GetOwn()) HeaderCanvas::Instance()->SetupCrystalAndGold(*user);
}

// Set by RefreshHeaderButton and used up by the next UpdateGuildButtonAndGvgButton. It belongs to
// no controller, so it also holds when another screen does that next update.
static bool isHeaderGvgButtonClicked = false;

void RefreshHeaderButton(const HeaderCanvas::GetGvgViewParamsRes& res) {
  isHeaderGvgButtonClicked = true;
  HeaderCanvas::Instance()->SetupHeaderButton(res);
}
void BaseController::UpdateGuildButtonAndGvgButton() {
  // The exchange reads and clears the flag in one step: after a tap one update is skipped, and the
  // one after it asks again. It stands first in the condition, so the flag is cleared even when
  // there is no user.
  if (std::exchange(isHeaderGvgButtonClicked, false) || !UserModelRepository::GetOwn()) return;
  // A null answer sets the button up from default parameters, so nothing from an earlier answer
  // stays on it.
  const auto show = [](const auto* params) {
    HeaderCanvas::Instance()->SetupHeaderButton(params ? *params : HeaderCanvas::GetGvgViewParamsRes());
  };
  GvgOutBattleApi::GetGvgViewParams(Guarded(this, show), ShowErrors());
}

// Chat is the one button handled here; other types pass without effect.
void BaseController::OnClickFooterButton(FooterButtonType footerButtonType) {
  if (footerButtonType == FooterButtonType::Chat) SetUpChatExtension(0, "");
}
static bool IsChatOff(std::string_view sceneName) {
  static constexpr std::string_view offSceneType[] = {
      "Login",           "BattleGvG",     "GvgBattlePlay",        "GvgBattleUI", "GvgBattleController",
      "QuestBattlePlay", "QuestBattleUI", "QuestBattleController"};
  return std::ranges::count(offSceneType, sceneName) > 0;
}
// The component is added on the first call and used again afterwards, while Initialize runs on
// each call. The popup's data is made only in its callback, when the extension is ready.
void BaseController::SetUpChatExtension(int targetUserId, const std::string& targetUserName) {
  if (IsChatOff(SceneName())) return;
  if (!chatExtension) chatExtension = GetObject().AddComponent<ChatControllerExtension>();
  // The capture copies the id and the name. The name comes in by reference, and the caller's
  // string may be gone when the callback runs.
  chatExtension->Initialize(Guarded(this, [=, this] {
    const auto data = chatExtension->PopupInitData(targetUserId, targetUserName);
    BaseController::OnShowPopup(NormalChatPopupData::PopupName, data);  // a profile's own means "chat with this player"
  }));
}

// The flags stand for isAdditive, isLimitStory and isShowProtectIcon, in this order, which isn't
// the order of the fields in CardDetailInitialData.
void BaseController::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, false, true);
}
// An id of zero means no card and does nothing.
void BaseController::OnPressCardInternal(int cardMstId, int cardDataId, Ref<Component> view, bool isAdditive,
                                         bool isLimitStory, bool isShowProtectIcon) {
  if (cardMstId == 0) return;
  using enum Model::Card::CardType;
  const auto card = CardModelRepository::GetCardModel(cardMstId);
  // Weapons, protectors and arts have a detail screen of their own; a card of another type gets
  // the common popup for objects.
  if (const auto type = card->CardType(); type != Weapon && type != Protector && type != Art)
    return OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitData{card});
  OnAliveTransitionSceneStart("CardDetail", CardDetailInitialData{.cardMstId = cardMstId,
                                                                  .cardDataId = cardDataId,
                                                                  .isAdditive = isAdditive,
                                                                  .isShowProtectIcon = isShowProtectIcon,
                                                                  .isLimitStory = isLimitStory});
}
// An empty tile tells its place instead of a card.
void BaseController::OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) {
  // Without a view, or with one that has no CardView, the tap counts as one on a card. Only a
  // CardView without a model stops it.
  const auto tile = view ? view->GetComponent<CardView>() : nullptr;
  if (!tile || tile->CardModel()) OnPressCard(cardMstId, cardDataId, std::move(view));
}
void BaseController::OnClickCharacter(CharacterModelPtr characterModel) {
  if (!characterModel) return;
  OnAliveTransitionSceneStart("CharacterDetail",
                              CharacterDetailInitialData{.characterMstId = characterModel->CharacterMstId(),
                                                         .characterDataId = characterModel->CharacterDataId()});
}
// The unqualified call follows a screen's override of OnClickCharacter, unlike the qualified one
// in the next method.
void BaseController::OnPressCharacter(CharacterModelPtr characterModel) { OnClickCharacter(std::move(characterModel)); }
void BaseController::OnClickBattleCharacterMultiple(CharacterModelPtr characterModel) {
  BaseController::OnClickCharacter(std::move(characterModel));  // not what a screen has made of that tap
}
void BaseController::OnPressBattleCharacterMultiple(CharacterModelPtr characterModel) {
  OnClickBattleCharacterMultiple(std::move(characterModel));
}
// Zero stands for no item and opens nothing; the handlers for titles below keep the same rule.
void BaseController::OnClickItem(int itemMstId) {
  if (itemMstId == 0) return;
  OnShowPopup(CommonObjectDetailPopupName,
              CommonObjectDetailPopup::InitItemData{ItemModelRepository::GetByItemMstId(itemMstId)});
}
void BaseController::OnPressItem(int itemMstId) { OnClickItem(itemMstId); }
void BaseController::OnClickUserTitle(int userTitleMstId) {
  if (userTitleMstId == 0) return;
  const auto title = Model::User::UserTitleMstModelRepository::GetByUserTitleMstId(userTitleMstId);
  OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitUserTitleMstData{title});
}
void BaseController::OnPressUserTitle(int userTitleMstId) { OnClickUserTitle(userTitleMstId); }
void BaseController::OnClickGuildTitle(int guildTitleMstId) {
  if (guildTitleMstId == 0) return;
  const auto title = GuildTitleMstModelRepository::GetByGuildTitleMstId(guildTitleMstId);
  OnShowPopup(CommonObjectDetailPopupName, CommonObjectDetailPopup::InitGuildTitleMstData{title});
}
void BaseController::OnPressGuildTitle(int guildTitleMstId) { OnClickGuildTitle(guildTitleMstId); }
void ShowOutsidePage(BaseController& screen, const std::string& url, Callback<> after) {
  // The closing slash takes part in the comparison, so a host whose name merely begins with the
  // same letters counts as foreign.
  const std::string site = Config::AppUrl::GetWebUrl("/");
  if (!url.starts_with(site))
    return screen.OnShowPopup(BaseController::CommonOKPopupName,
                              GeneralPopupView::InitData{.description = url, .okAct = std::move(after)});
  // The web view takes a path, not a full address. If the site has 20 characters, substr(19) keeps
  // its closing slash and yields something like "/web/help". Here the callback runs as the page's
  // closeAction, while in the message above it belongs to the OK.
  screen.OnShowWebView(BaseController::webViewPopupName,
                       {.url = url.substr(site.size() - 1), .closeAction = std::move(after)});
}

// The url is taken by value because the task goes on after OnOpenUrl has returned. When isMissing
// is true from the start the loop is skipped and the page shows at once. Otherwise it looks about
// fifty times, every 0.1 seconds for 5 seconds, and ends quietly if no sign of a missing browser
// turns up.
static Routine ShowPageWithoutBrowser(BaseController& screen, std::string url, bool isMissing) {
  constexpr double longestSearch = 5, interval = 0.1;
  for (double passed = 0; !isMissing && passed < longestSearch; passed += interval) {
    co_await UnscaledSeconds(interval);
    isMissing = HasFoundNoBrowser();
  }
  if (isMissing) ShowOutsidePage(screen, url);
}

// A failed call to the device counts as a missing browser right away. A successful one may still
// find none, which becomes known only later, hence the polling in the task.
void BaseController::OnOpenUrl(const std::string& url) {
  StartTask(ShowPageWithoutBrowser(*this, url, !Device::OpenUrl(url)));
}

TaskHandle BaseController::StartCoroutineFromController(Routine task) { return StartTask(std::move(task)); }
void BaseController::StopCoroutineFromController(const TaskHandle& task) { task.Stop(); }

// Assets are loaded again only for a screen marked as alive, and an empty callback is allowed.
void BaseController::OnCheckAliveScene(Callback<> reloadAsset) {
  Log::Debug("{}{}", WithColor("OnUnloadAssetBundle ", "magenta"), isAliveScene);
  if (isAliveScene && reloadAsset) reloadAsset();
}

}  // namespace Varek::Controller::Common
