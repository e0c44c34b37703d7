#pragma once
#include "engine/core/scene/Wired.h"
#include "game/config/SceneKinds.h"
#include "game/config/SceneType.h"
#include "game/controller/common/screen/ScreenHistory.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/FirestoreInitialData.h"
#include "game/event_handler/common/FlagChoice.h"

namespace Engine {
class Animator;
struct AnimatorStateInfo;
}  // namespace Engine
namespace Korvo {
struct BriscResError;
}
namespace Varek::View::Common {
class PopupList;
}
namespace Varek::Controller::Chat {
class ChatControllerExtension;
}

namespace Varek::Controller::Common {

// The base of every screen: a scene whose root carries one controller.
//
//   class GuildTopController : public BaseController {
//     WIRED(GuildTopParts, guildTopParts);
//     void OnStart() override { … }
//   };
//   SCENE("GuildTop", GuildTopController);
//
// That is all a screen needs: its fields stand on the page layer, which the base moves in and out; header, footer,
// background and popups are there. An override of OnCreate or OnEnable calls the base's first. One that overrides one
// of several operations of a name takes the others along: using BaseController::OnTransitionSceneStart;
class BaseController : public Component,
                       public ScreenNames,
                       public ScreenHistory,
                       public SceneKinds,
                       public FlagChoice,
                       public ITransitionInitialize,
                       public EventHandler::Common::ITransitionSceneStartEventHandler,
                       public EventHandler::Common::ICommonEventHandler,
                       public EventHandler::Common::IBaseButtonEventHandler,
                       public EventHandler::Common::IBaseUiEventHandler,
                       public EventHandler::Common::IBasePlayEventHandler,
                       public EventHandler::Common::ICoroutineEventHandler,
                       public EventHandler::Common::IPopupShowEventHandler,
                       public EventHandler::Common::IPopupHideEventHandler,
                       public EventHandler::WebView::IWebViewEventHandler,
                       public EventHandler::Card::ICardViewPressEventHandler,
                       public EventHandler::Card::ICardViewClickEventHandler,
                       public EventHandler::Character::ICharacterPartsPressEventHandler,
                       public EventHandler::Header::IHeaderEventHandler,
                       public EventHandler::Common::IAndroidBackKeyEventHandler,
                       public EventHandler::Maintenance::IMaintenanceAnnounceEventHandler,
                       public EventHandler::Common::IUnloadAssetBundleEventHandler,
                       public EventHandler::Profile::IUserTitlePartsClickEventHandler,
                       public EventHandler::Profile::IUserTitlePartsPressEventHandler,
                       public EventHandler::Guild::IGuildTitlePartsClickEventHandler,
                       public EventHandler::Guild::IGuildTitlePartsPressEventHandler,
                       public EventHandler::Item::IItemPartsClickEventHandler,
                       public EventHandler::Item::IItemPartsPressEventHandler,
                       public EventHandler::BattleCharacterMultiple::IBattleCharacterMultiplePartsClickEventHandler,
                       public EventHandler::BattleCharacterMultiple::IBattleCharacterMultiplePartsPressEventHandler,
                       public EventHandler::Common::ISelectFlagEventHandler,
                       public EventHandler::Common::IOpenUrlEventHandler {
 public:
  using BackType = EventHandler::Common::BackType;
  using FirestoreInitialData = EventHandler::Common::FirestoreInitialData;
  using FooterButtonType = EventHandler::Common::FooterButtonType;
  using BaseInitialData = Varek::BaseInitialData;
  using CharacterModelPtr = Ptr<Model::Character::CharacterModel>;

  // --- The current screen

  // None before the first screen has appeared.
  static Ref<BaseController> Instance();
  static void SetInstance(Ref<BaseController> controller);
  static Ref<BaseController> GetActiveBaseController();
  // Sends an event to the current screen. False when there is none or it has no answer to that.
  template <class Interface, class F>
  static bool Send(F&& call) {
    return CurrentScreen::Send<Interface>(std::forward<F>(call));
  }
  // In the newest loaded scene of that name.
  template <class T = BaseController>
  static Ref<T> GetController(std::string_view sceneName);
  // Of several controllers on this object, the one that counts from now on.
  template <class T>
  void SwitchController();

  // The one switch of all buttons; what was switched off comes back by itself after 25 frames.
  static void SetButtonEnabled(bool value);

  const std::string& SceneName() const;
  // Without a name: this screen's own scene.
  bool IsCoreScene(std::string_view sceneName = {}) const;

  // --- What a screen looks like; override or set before the base's OnCreate

  virtual bool IsAutoTransition() const { return true; }  // false: calls StartTransitionInAnimation when it is ready
  virtual BackType ViewBackType() const { return viewBackType; }
  virtual void SetViewBackType(BackType value) { viewBackType = value; }
  virtual bool IsViewHeader() const { return isViewHeader; }
  virtual void SetIsViewHeader(bool value) { isViewHeader = value; }
  virtual bool IsViewFooter() const { return true; }
  virtual bool IsViewTransition() const { return true; }
  virtual bool IsShowTouchParticle() const { return true; }
  virtual bool IsNeverSleep() const { return true; }
  virtual bool IsPlayBgmCommon() const { return true; }

  // --- Moves between screens

  // What the screen was entered with; comes after OnCreate and before OnStart. Not called without data, nor for a
  // quest's result, which takes its data from the history as it is created.
  void Initialize(const BaseInitialData& data) override {}

  // Loads the next screen over this one, which goes once the next one is there. The callback runs then, or when the
  // move has been refused; in that case this screen is still the Instance().
  void OnTransitionSceneStart(const std::string& sceneName, LoadMode mode = LoadMode::Additive,
                              Callback<> callback = {}) override;
  void OnTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data, Callback<> callback = {},
                              float time = TransitionTime) override;
  virtual void OnTransitionSceneStart(SceneType sceneType, LoadMode mode = LoadMode::Additive);
  virtual void OnReloadSceneStart(const std::string& sceneName, const BaseInitialData& data, Callback<> callback = {},
                                  float time = TransitionTime);
  void DoNotAddQueueDataTransitionSceneStart(SceneType sceneType, const BaseInitialData& data,
                                             Callback<> callback = {}) override;
  void OnAliveTransitionSceneStart(const std::string& sceneName, const BaseInitialData& data,
                                   float time = TransitionTime, bool isAnimation = true) override;
  void OnTransitionSceneBackStart() override;
  // Loads a scene beside this one.
  virtual void OnAddSceneStart(const std::string& sceneName, Callback<> callback = {});

  struct Transition {
    std::string sceneName;
    BaseInitialData data;
    Callback<> callback;
    float time = TransitionTime;
    LoadMode mode = LoadMode::Additive;
    bool queue = true;  // adds an entry to the history
  };
  // Every move goes through these two; an override acts before leaving and hands the sequence to the base's, at once or
  // after its checks. Letting go of the sequence refuses the move, and so does a screen that is leaving already.
  virtual void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence);
  virtual Routine TransitionSequence(Transition transition);
  // The player stays and can go on: the masks of a move are lifted, the footer is as it was, and the callback runs. For
  // overrides that turn a move down before it has a sequence.
  void RefuseTransition(const Callback<>& callback = {});

  // The root of the screen that waits below the current one. Activating it brings that screen back.
  [[clang::no_destroy]] static inline Ref<SceneObject> aliveSceneObj;

  void StartTransitionInAnimation(Callback<> onfinish = {});
  // For screens whose mask is to stay until the animation has ended.
  void StartTransitionInAnimationWhenAnimationFinished();
  void StartTransitionOutAnimation();

  // --- Popups: the screen's own ones and the common ones, by name

  void OnShowPopup(const std::string& pagePopupName, const BaseInitialData& data = {}, Callback<> callback = {},
                   const std::string& path = {}) override;
  void OnHidePopup(Ref<View::Common::PopupView> popupView, Callback<> onComplete = {},
                   Routine parallelAsync = {}) override;
  void OnHidePopupImmediate(Ref<View::Common::PopupView> popupView) override;
  bool IsOpenPopup() const override { return static_cast<bool>(TopPopup()); }
  // The top popup when it is a T.
  template <class T = View::Common::PopupView>
  Ref<T> GetCurrentPopupView() const {
    return dynamic_cast<T*>(TopPopup().Get());
  }
  void AddAndroidBackKeyActionToLastPopup(Callback<> backKeyAction);
  // A screen may open every common popup but those that it has unset and not set again.
  void OnSetCommonPopup(const std::vector<std::string>& commonPopupViews);
  void OnUnsetCommonPopup(const std::vector<std::string>& commonPopupViews);
  // The prefabs of the screen's own popups that don't stand in its folder, by the names that they are opened with.
  std::map<std::string, std::string> popupMap;

  void OnShowErrorPopup(const std::vector<BriscResError>& errors, Callback<> okAction = {});
  void OnShowErrorPopup(const BriscResError& error, Callback<> okAction = {});
  // The same for a call that this screen makes: GuildApi::Join(id, onSuccess, ShowErrors()).
  std::function<void(const std::vector<BriscResError>&)> ShowErrors(Callback<> okAction = {});
  // Says, to developers who have asked for it, that a call has failed for good; once on each screen.
  void DebugErrorPopup();

  void OnShowWebView(const std::string& pageWebViewName, const EventHandler::WebView::WebPage& page,
                     Callback<> callback = {}) override;
  void OnShowAnnounce(int announceMstId) override;
  void OnHideWebView() override;
  void OnWebViewYesButtonClicked(Callback<> yesAction) override;
  void OnWebViewNoButtonClicked(Callback<> noAction) override;
  void OnMaintenanceAnnounceButtonClick() override;

  // --- Back key, header and footer

  void OnPressAndroidBackKey() override;
  void ShowPopupWithAndroidBackkeyDisabled(Callback<> action);
  virtual void HeaderCanvasAction() {}  // adjusts the header when the screen comes up
  void OnHeaderGuildButtonClicked() override;
  void OnHeaderGvgButtonClicked() override;
  void OnHeaderCoinButtonClicked() override;
  void OnTestGvgReplayButtonClicked(const TimeSpan& elapsedTime) override;
  void OnClickFooterButton(FooterButtonType footerButtonType) override;
  Routine AsyncUpdateHeader();  // the two below, when the screen has a header
  void UpdateCrystalAndGold();
  void UpdateGuildButtonAndGvgButton();
  // Opens the chat, with a partner when one is given.
  virtual void SetUpChatExtension(int targetUserId, const std::string& targetUserName);

  // --- Taps on pictures of things

  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnPressCardInternal(int cardMstId, int cardDataId, Ref<Component> view, bool isAdditive, bool isLimitStory,
                           bool isShowProtectIcon);
  void OnPressCharacter(CharacterModelPtr characterModel) override;
  virtual void OnClickCharacter(CharacterModelPtr characterModel);
  void OnClickBattleCharacterMultiple(CharacterModelPtr characterModel) override;
  void OnPressBattleCharacterMultiple(CharacterModelPtr characterModel) override;
  void OnClickItem(int itemMstId) override;
  void OnPressItem(int itemMstId) override;
  void OnClickUserTitle(int userTitleMstId) override;
  void OnPressUserTitle(int userTitleMstId) override;
  void OnClickGuildTitle(int guildTitleMstId) override;
  void OnPressGuildTitle(int guildTitleMstId) override;
  void OnClickAnyButton() override {}
  void OnPressAnyButton() override {}
  void OnOpenUrl(const std::string& url) override;

  // --- Flags of players and guilds. A screen answers the button with
  //   ShowSelectFlagPopup(player.countryCode, false, co_await GetFlagDictionary(), false);
  // and OK by taking SelectCountryCode.

  void OnClickSelectFlagButton() override {}
  void OnClickSelectFlagOKButton() override {}
  void OnClickSelectFlagCancelButton() override {}
  RoutineOf<FlagDictionary> GetFlagDictionary();
  void ShowSelectFlagPopup(int countryCode, bool isActiveResetButton, const FlagDictionary& flagDictionary,
                           bool isGuild);

  // --- Services

  // Calls back once the player may read the cloud documents that the data names, or at once when it names none.
  void CheckFirestore(const BaseInitialData& data, Callback<> callback);
  void CheckFirestoreForVoz(const BaseInitialData& data, Callback<> callback);
  // With an empty master table nothing works: the next login downloads them again.
  template <class T>
  void CheckMasterInfo(const std::vector<T>& masterInfoToTest) {
    if (masterInfoToTest.empty()) DownloadMastersAgain();
  }
  // Deletes everything on the device but what belongs to it rather than to the player.
  void OnClearCache(Callback<> preAct = {});
  // Once on each device; false when there was nothing to show.
  bool CheckAndPlayMiniTutorialWithoutUserMiniTutorialData(int miniTutorialType);
  static void ViewDebugTool();  // of the current screen, when it has one
  static bool orHigheriOSVersion(int majorVersion, int minorVersion, int bugfixVersion) { return false; }

  TaskHandle StartCoroutineFromController(Routine task) override;
  void StopCoroutineFromController(const TaskHandle& task) override;
  void OnCheckAliveScene(Callback<> reloadAsset) override;
  void OnSendInstance(Ref<Manager::Common::BaseUiManager> baseUiManager) override;
  void OnSendInstance(Ref<Manager::Common::BasePlayManager> basePlayManager) override;
  virtual void SetUiManagerInstance(Ref<Manager::Common::BaseUiManager> baseUiManager) {}
  virtual void SetPlayManagerInstance(Ref<Manager::Common::BasePlayManager> basePlayManager) {}
  // States of the animators of the page and the front layer, and of those that have a ControllerFsm beside them.
  virtual void OnEnterState(Animator& animator, const AnimatorStateInfo& state, int layer) {}
  virtual void OnEnterState(const std::string& previousStateName, const std::string& currentStateName) {}
  virtual void OnExitState(Animator& animator, const AnimatorStateInfo& state, int layer) {}
  // Each time the target's animator enters or leaves the state, for as long as the animator lives.
  static void SetAnimationEnterCallBack(SceneObject& target, const std::string& state, Callback<> callback);
  static void SetAnimationExitCallBack(SceneObject& target, const std::string& state, Callback<> callback);

  // --- The parts of the scene

  WIRED_AS(SceneObject, sceneCameraRoot, "SceneCameraRoot");
  WIRED_AS(SceneObject, sceneCanvasRoot, "SceneCanvasRoot");
  WIRED(SceneObject, frontSpriteParts);
  WIRED(SceneObject, popupParts);
  WIRED(SceneObject, pageParts);  // what a screen declares itself stands on this one

  Ref<Animator> pagePartsAnimator, frontSpritePartsAnimator;
  Ref<View::Common::PopupList> popupList;
  Ref<Chat::ChatControllerExtension> chatExtension;
  bool isAnimation = false;        // the back key is ignored meanwhile
  bool isAliveTransition = false;  // this screen has opened a detail screen
  bool isAliveScene = false;       // it waits below that

 protected:
  void OnCreate() override;
  void OnEnable() override;

  // Lets the page and the front layer move in, or wait out of sight.
  void SetPageShown(bool value);
  // The last step of a move to a detail screen, which has been loaded: it takes over, and this one waits below it.
  void WaitBelow(const Ref<Scene>& detailScene, const BaseInitialData& data);

 private:
  SceneObject& PartsObject() const override;
  static Ref<BaseController> ControllerOf(const Scene& scene);
  void SetUpLayers();
  Ref<Animator> AnimatorOf(SceneObject& layer);
  void SetAnimatorFlag(const char* name, bool value);
  Routine LoadCommonScene();
  void ShowCommonCanvases();
  void TakeOverMasks(bool movesInByItself);
  Routine MakeNextTransitionScene(Callback<> onfinish);
  Routine MakeNextTransitionSceneWhenAnimationFinished();
  Routine ResetAliveScene();
  void CheckScenes();
  void ResolveDuplicateScenesProblem(bool mustReturnToLoginScene);

  void StartTransition(Transition transition);
  Routine Refusable(Routine sequence, Callback<> callback = {});
  Routine BackSequence();
  Routine CleanUpChatForTransition(std::string sceneName, Routine transitionSequence);
  Routine AliveTransitionSequence(Transition transition, bool isAnimation);
  Routine ReturnToAliveScene();
  Routine AddSequence(std::string sceneName, Callback<> callback);
  void LiftMasksOfRefused();
  Ref<BaseController> ScreenBelow() const;
  static Ref<BaseController> Enter(const Ref<Scene>& scene);
  void UnloadWithScreensBelow();
  void UnloadCoreAdditionalScenes();

  Ref<View::Common::PopupView> TopPopup() const;
  Ref<View::Common::PopupView> CreatePopup(const std::string& name, const BaseInitialData& data,
                                           const std::string& path);
  void EndPopupAnimation(const Callback<>& callback);
  static Routine LoadFlag(int code, std::shared_ptr<FlagDictionary> flags);
  Routine EndHiding(TaskHandle parallel, Callback<> onComplete);
  void PressBackKeyOn(const Ref<View::Common::PopupView>& popup);
  void AskToQuit();
  void DownloadMastersAgain();

  static inline bool isSceneWithData = false;  // the current screen was entered with data

  TaskHandle move;  // to another screen
  std::vector<std::string> unsetCommonPopups;
  bool isStartDebugErrorPopup = false;
  BackType viewBackType = BackType::Default;
  bool isViewHeader = true;
};

template <class T>
Ref<T> BaseController::GetController(std::string_view sceneName) {
  const auto scenes = SceneManager::Loaded();
  for (auto scene = scenes.rbegin(); scene != scenes.rend(); ++scene) {
    if ((*scene)->Name() != sceneName) continue;
    for (const auto* root : (*scene)->Roots())
      if (auto found = root->GetComponent<T>()) return found;
  }
  return {};
}

template <class T>
void BaseController::SwitchController() {
  for (const auto& component : GetObject().Components())
    if (dynamic_cast<BaseController*>(component.get())) component->SetEnabled(false);
  const auto chosen = GetComponent<T>();
  chosen->SetEnabled(true);
  SetInstance(chosen);
}

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::BaseController;
}
