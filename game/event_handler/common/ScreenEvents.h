#pragma once
#include <string>

#include "engine/core/Ptr.h"
#include "engine/core/scene/SceneManager.h"
#include "game/event_handler/common/BaseInitialData.h"
#include "game/event_handler/common/ScreenNames.h"

namespace Engine {
struct TimeSpan;
}
namespace Varek {
enum class SceneType : int;
}
namespace Varek::Model::Character {
class CharacterModel;
}
namespace Varek::View::Common {
class PopupView;
}
namespace Varek::Manager::Common {
class BaseUiManager;
class BasePlayManager;
}  // namespace Varek::Manager::Common

// What views can ask of whatever screen is open. Buttons name the interface (BaseButton<IPopupHideEventHandler>),
// others go through CurrentScreen. The base of all screens answers all of them, and screens override what they do
// differently.
namespace Varek::EventHandler::Common {

class ITransitionSceneStartEventHandler {
 public:
  static constexpr float TransitionTime = 0.3f;  // seconds that a screen has for moving out

  virtual void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                                      Callback<> callback = {}) = 0;
  virtual void OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data,
                                      Callback<> callback = {}, float time = TransitionTime) = 0;
  virtual void OnTransitionSceneBackStart() = 0;
  // Leaves no entry in the history: going back from there leads to where going back from here leads.
  virtual void DoNotAddQueueDataTransitionSceneStart(SceneType sceneType, const BaseInitialData& data,
                                                     Callback<> callback = {}) = 0;
  // Opens a detail screen; this one waits below it with everything it shows, and comes back when that one goes back.
  virtual void OnAliveTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data,
                                           float time = TransitionTime, bool isAnimation = true) = 0;
};

class IPopupShowEventHandler {
 public:
  // The callback runs when the popup has appeared, or at once when it can't be opened. With a path the popup comes from
  // that resource folder.
  virtual void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                           const std::string& path = {}) = 0;
  virtual bool IsOpenPopup() const = 0;
};

class IPopupHideEventHandler {
 public:
  // The callback runs when the popup has disappeared, and when the task that runs beside it is over, too.
  virtual void OnHidePopup(Ref<View::Common::PopupView> popupView, Callback<> onComplete = {},
                           Routine parallelAsync = {}) = 0;
  virtual void OnHidePopupImmediate(Ref<View::Common::PopupView> popupView) = 0;
};

// The footer's tabs.
class ICommonEventHandler {
 public:
  virtual void OnClickFooterButton(FooterButtonType footerButtonType) = 0;
};

// Raised by every button beside its own event.
class IBaseButtonEventHandler {
 public:
  virtual void OnClickAnyButton() = 0;
  virtual void OnPressAnyButton() = 0;
};

class IBaseUiEventHandler {
 public:
  virtual void OnSendInstance(Ref<Manager::Common::BaseUiManager> baseUiManager) = 0;
};

class IBasePlayEventHandler {
 public:
  virtual void OnSendInstance(Ref<Manager::Common::BasePlayManager> basePlayManager) = 0;
};

// Runs a task on the screen, so that it outlives the view that sent it.
class ICoroutineEventHandler {
 public:
  virtual TaskHandle StartCoroutineFromController(Routine task) = 0;
  virtual void StopCoroutineFromController(const TaskHandle& task) = 0;
  TaskHandle OnStartCoroutineFromController(Routine task) { return StartCoroutineFromController(std::move(task)); }
  void OnStopCoroutineFromController(const TaskHandle& task) { StopCoroutineFromController(task); }
};

class IAndroidBackKeyEventHandler {
 public:
  virtual void OnPressAndroidBackKey() = 0;
};

// Asset bundles are about to go; a screen that waits below another one loads its own again.
class IUnloadAssetBundleEventHandler {
 public:
  virtual void OnCheckAliveScene(Callback<> reloadAsset) = 0;
};

class ISelectFlagEventHandler {
 public:
  virtual void OnClickSelectFlagButton() = 0;
  virtual void OnClickSelectFlagOKButton() = 0;
  virtual void OnClickSelectFlagCancelButton() = 0;
};

class IOpenUrlEventHandler {
 public:
  virtual void OnOpenUrl(const std::string& url) = 0;
};

}  // namespace Varek::EventHandler::Common

namespace Varek::EventHandler::WebView {

enum class eWebViewFooterButtonType { hideButton, yesNoButton };

// A page of the game's web site in a popup.
struct WebPage {
  std::string url;  // its path
  Callback<> closeAction, yesAction, noAction;
  std::string yesButtonText, noButtonText;  // or the buttons' own
  eWebViewFooterButtonType buttonType = eWebViewFooterButtonType::hideButton;
};

class IWebViewEventHandler {
 public:
  virtual void OnShowWebView(const std::string& pageWebViewName, const WebPage& page, Callback<> callback = {}) = 0;
  virtual void OnShowAnnounce(int announceMstId) = 0;
  virtual void OnHideWebView() = 0;
  virtual void OnWebViewYesButtonClicked(Callback<> yesAction) = 0;
  virtual void OnWebViewNoButtonClicked(Callback<> noAction) = 0;
};

}  // namespace Varek::EventHandler::WebView

namespace Varek::EventHandler::Header {

class IHeaderEventHandler {
 public:
  virtual void OnHeaderGuildButtonClicked() = 0;
  virtual void OnHeaderGvgButtonClicked() = 0;
  virtual void OnHeaderCoinButtonClicked() = 0;
  virtual void OnTestGvgReplayButtonClicked(const TimeSpan& elapsedTime) = 0;
};

}  // namespace Varek::EventHandler::Header

namespace Varek::EventHandler::Maintenance {

class IMaintenanceAnnounceEventHandler {
 public:
  virtual void OnMaintenanceAnnounceButtonClick() = 0;
};

}  // namespace Varek::EventHandler::Maintenance

// Pictures of things that show their details: most do so on a tap and on a long press.
namespace Varek::EventHandler::Card {

class ICardViewPressEventHandler {
 public:
  virtual void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) = 0;
};
class ICardViewClickEventHandler {
 public:
  virtual void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) = 0;
};

}  // namespace Varek::EventHandler::Card

namespace Varek::EventHandler::Character {

class ICharacterPartsPressEventHandler {
 public:
  virtual void OnPressCharacter(Ptr<Model::Character::CharacterModel> characterModel) = 0;
};

}  // namespace Varek::EventHandler::Character

namespace Varek::EventHandler::BattleCharacterMultiple {

class IBattleCharacterMultiplePartsClickEventHandler {
 public:
  virtual void OnClickBattleCharacterMultiple(Ptr<Model::Character::CharacterModel> characterModel) = 0;
};
class IBattleCharacterMultiplePartsPressEventHandler {
 public:
  virtual void OnPressBattleCharacterMultiple(Ptr<Model::Character::CharacterModel> characterModel) = 0;
};

}  // namespace Varek::EventHandler::BattleCharacterMultiple

namespace Varek::EventHandler::Item {

class IItemPartsClickEventHandler {
 public:
  virtual void OnClickItem(int itemMstId) = 0;
};
class IItemPartsPressEventHandler {
 public:
  virtual void OnPressItem(int itemMstId) = 0;
};

}  // namespace Varek::EventHandler::Item

namespace Varek::EventHandler::Profile {

class IUserTitlePartsClickEventHandler {
 public:
  virtual void OnClickUserTitle(int userTitleMstId) = 0;
};
class IUserTitlePartsPressEventHandler {
 public:
  virtual void OnPressUserTitle(int userTitleMstId) = 0;
};

}  // namespace Varek::EventHandler::Profile

namespace Varek::EventHandler::Guild {

class IGuildTitlePartsClickEventHandler {
 public:
  virtual void OnClickGuildTitle(int guildTitleMstId) = 0;
};
class IGuildTitlePartsPressEventHandler {
 public:
  virtual void OnPressGuildTitle(int guildTitleMstId) = 0;
};

}  // namespace Varek::EventHandler::Guild

namespace Varek {
using namespace EventHandler::Common;
}
