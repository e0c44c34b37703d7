/*
 * Shows a web page within a screen and carries out the commands that it sends. SetWebView creates
 * the page view on first use, gives it the session cookie and loads the address. The view's start,
 * finish and error events drive the loading mask, and its messages reach OnReceivedMessage, which
 * chooses the action by the command's name. Movies and outside links are passed to the current
 * screen through CurrentScreen.
 */
#include "game/view/web_view/WebViewParts.h"

#include "engine/core/Log.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "game/config/AppUrl.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/popup/GeneralPopupView.h"
#include "game/view/web_view/PageCommands.h"

namespace Varek::View::WebView {

namespace {

using Config::AppUrl;
using Korvo::BriscUserInfo;

constexpr const char* announceUrlFormat = "/web/announce/body?announceMstId={0}&isHideBackButton=1";
constexpr const char* termsPath = "/web/terms";
constexpr int ignoreErrorCode = PageView::Cancelled;

void ShowLoading(bool isLoading) {
  if (const auto masks = IEventMask::Instance()) {
    if (isLoading)
      masks->Show(MaskType::WebView);
    else
      masks->Hide(MaskType::WebView);
  }
}

void OpenOutside(const PageView::Message& message) {
  const std::string* web = message.arguments.Find("web");
  // Without "web" there is no place to go, and the command does nothing.
  if (!web) return;
  WebViewParts::Link(
      ExternalAddress((message.path.ends_with("Https") ? "https://" : "http://") + *web,
                      message.path.starts_with("moveParam") ? ParseRawMessage(message.rawMessage) : message.arguments));
}

void PlayAnnounceMovie(int movieResourceMstId, const Url::Query& arguments) {
  std::string afterMovieUrl;
  // An announcement goes before an address. If its id can't be read, the movie isn't played at
  // all; if neither is given, the address stays empty.
  if (const std::string* announcement = arguments.Find("afterMovieAnnounceMstId")) {
    const auto id = ParseInt(*announcement);
    if (!id) return;
    // Id 12 gives "/web/announce/body?announceMstId=12&isHideBackButton=1".
    afterMovieUrl = Format(announceUrlFormat, *id);
  } else if (const std::string* url = arguments.Find("afterMovieUrl")) {
    afterMovieUrl = *url;
  }
  CurrentScreen::Send<IWebViewMovieEventHandler>(
      [&](auto& screen) { screen.OnPlayMovieFromAnnounceWebViewButtonClick(movieResourceMstId, afterMovieUrl); });
}

}  // namespace

void WebViewParts::SetWebView(const std::string& url, bool isTransparent) {
  // Later calls load their page in the same view, so the event handlers are added only once.
  if (!webView) CreateWebView();
  webView->SetBackground(isTransparent ? Color::Clear() : Color::White());
  // Has to come before Load, so that the first request already carries the session.
  SyncSessionId();
  const std::string address = AppUrl::GetWebUrl(url);
  // The address may bring parameters of its own: "page?a=1" is continued with "&", "page" with
  // "?".
  webView->Load(fmt::format("{}{}countryCode={}&languageType={}", address,
                            address.find('?') == address.npos ? '?' : '&', LocalizationManager::CountryCode(),
                            static_cast<int>(LocalizationManager::Language())));
}

void WebViewParts::CreateWebView() {
  const auto object = SceneObject::Create("WebView", &GetObject());
  webView = object->AddComponent<PageView>();
  object->GetTransform().Stretch();
  // The mask stays until the page has finished or failed; both handlers take it away.
  webView->onStarted.Add([] { ShowLoading(true); });
  webView->onFinished.Add({this, &WebViewParts::OnPageFinished});
  webView->onError.Add({this, &WebViewParts::OnPageErrorReceived});
  webView->onMessage.Add({this, &WebViewParts::OnReceivedMessage});
}

void WebViewParts::SyncSessionId() {
  // Without a session no cookie is set, and the page is loaded all the same.
  if (BriscUserInfo::HasSessionId())
    webView->SetCookie(AppUrl::GetApiUrl("/", false), "PHPSESSID=" + BriscUserInfo::sessionId);
}

void WebViewParts::Stop() {
  if (webView) webView->Stop();
}

void WebViewParts::Link(const std::string& url) {
  CurrentScreen::Send<EventHandler::Common::IOpenUrlEventHandler>([&](auto& screen) { screen.OnOpenUrl(url); });
}
void WebViewParts::OnPressAndroidBackKey() {
  CurrentScreen::Send<IAndroidBackKeyEventHandler>([](auto& screen) { screen.OnPressAndroidBackKey(); });
}
// Looks at the scene that this object belongs to.
bool WebViewParts::IsOnTitle() const { return GetObject().GetScene()->Name() == NameOf(SceneType::Login); }

void WebViewParts::OnPageFinished() {
  ShowLoading(false);
  webView->SetShown(true);
}

void WebViewParts::OnPageErrorReceived(int errorCode, const std::string& errorMessage) {
  // Comes before the return below, or an ignored error would leave the mask on the screen.
  ShowLoading(false);
  Log::Debug("A page has failed with {}", errorCode);
  // A cancelled load is no failure, and a page can name one more code in its address, as in
  // "ignErr=404".
  if (errorCode == ignoreErrorCode || errorCode == IgnoredErrorOf(webView->Address())) return;
  Log::Warning("A page has failed: {}", errorMessage);
  ShowDisconnectPopup();
}

// On the title a move to the home screen would count as the tap that logs in.
void WebViewParts::ShowDisconnectPopup() {
  // The scene is checked now and kept by value, so the popup's button doesn't depend on this
  // object still existing.
  const auto leave = [isOnTitle = IsOnTitle()] {
    if (!isOnTitle) return CurrentScreen::GoTo(SceneType::Mypage);
    CurrentScreen::Send<EventHandler::WebView::IWebViewEventHandler>([](auto& screen) { screen.OnHideWebView(); });
  };
  const std::string text = LocalizationManager::Localize(21188, "通信に失敗しました。\nマイページに戻ります。");
  CurrentScreen::ShowPopup(ScreenNames::CommonOKPopupName,
                           GeneralPopupView::InitData{.description = text, .okAct = leave});
}

void WebViewParts::OnReceivedMessage(const PageView::Message& message) {
  const std::string& command = message.path;
  // Reads from the raw message, and only when a command asks for it. Missing and unreadable
  // numbers both give none, so such a command has no effect.
  const auto raw = [&](const char* name) { return IntegerOf(ParseRawMessage(message.rawMessage), name); };
  if (command == "transition") {
    Transition(message);
  } else if (command == "move" || command == "moveHttps" || command == "moveParam" || command == "moveParamHttps") {
    OpenOutside(message);
  } else if (command == "terms") {
    // 1 enables the button and any other number disables it.
    if (const auto isAgreeTerms = raw("isAgreeTerms")) SetYesButtonEnable(isAgreeTerms == 1);
  } else if (command == "movie") {
    if (const auto movie = raw("movieResourceMstId")) PlayMovie(*movie);
  } else if (command == "announceMovie") {
    if (const auto movie = raw("movieResourceMstId")) PlayAnnounceMovie(*movie, message.arguments);
  } else if (command == "clearWebViewCache") {
    PageView::ClearCache();
  }
}

void WebViewParts::Transition(const PageView::Message& message) {
  const auto destination = DestinationOf(message.arguments);
  // Checked before the page is stopped, so a refused move leaves it running. Without a session or
  // on the title no page can lead into the game.
  if (!destination || !BriscUserInfo::HasSessionId() || IsOnTitle()) return;
  Stop();
  destination->Open(0);
}

void WebViewParts::PlayMovie(int movieResourceMstId) {
  CurrentScreen::Send<IWebViewMovieEventHandler>([&](auto& screen) {
    // Hidden within the call, so the page disappears only when a screen receives the movie.
    SetHidden(true);
    screen.OnPlayMovieFromWebViewButtonClick(movieResourceMstId, this);
  });
}

void WebViewParts::SetHidden(bool isHidden) {
  if (webView) webView->SetShown(!isHidden);
  // The frame around the page belongs to the parent and is made transparent rather than inactive.
  // A parent without a CanvasGroup is left alone.
  if (const auto frame = GetObject().Parent()->GetComponent<CanvasGroup>()) frame->SetAlpha(isHidden ? 0 : 1);
}

void WebViewParts::SetYesButton(Ref<Selectable> button, const std::string& url) {
  webViewYesButton = std::move(button);
  // On a page of terms the button starts disabled until the page sends "terms" with
  // isAgreeTerms=1. Elsewhere it can be used at once.
  SetYesButtonEnable(url.find(termsPath) == url.npos);
}

void WebViewParts::SetYesButtonEnable(bool isEnable) {
  // Pages without such a button may send "terms" too; nothing happens then.
  if (webViewYesButton) webViewYesButton->SetInteractable(isEnable);
}

}  // namespace Varek::View::WebView
