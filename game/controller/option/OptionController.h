#pragma once
#include "framework/purchase/PurchaseGameLibAlertSequence.h"
#include "game/controller/common/BaseController.h"
#include "game/controller/common/CacheClearing.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/tutorial/TutorialEvents.h"
#include "game/view/common/button/TransitionButtons.h"
#include "game/view/option/SettingList.h"
#include "game/view/option/UnregisterConfirmPopupView.h"

namespace Varek::Controller::Option {

// The screen "Option". Switches of the device are stored at once. When the screen or the game goes, volumes and energy
// mode are stored, too, and what the server keeps is sent.
class OptionController : public BaseController,
                         public IOptionEventHandler,
                         public IAccountOptionEventHandler,
                         public Quarn::IUnregisterServiceEventHandler,
                         public Korvo::Purchase::IPurchaseGameLibAlertEventHandler,
                         public IMiniTutorialConversationPopupEventHandler {
 public:
  static constexpr const char* unregisterPopupName = "UnregisterConfirmPopup";

  bool IsAutoTransition() const override { return false; }
  void PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) override;
  void OnUpdateSlider(OptionType optionType, bool isOn) override;
  void WhenMiniTutorialConversationFinished() override { OnHidePopup(GetCurrentPopupView()); }

  void OnShowCouponInputPopup() override { OnShowPopup("CouponInputPopup"); }
  void OnHideCouponInputPopup(Ref<PopupView> popupView) { OnHidePopup(std::move(popupView)); }
  void OnClickUnregisterService() override { OnShowPopup(unregisterPopupName); }
  // This edition has no accounts of the publisher.
  void OnClickLinkAccountButton() override {}
  void UnregisterService() override {}
  void ShowLogoutPopup() override {}

  void OnProcessStart() override {}
  void OnProcessFinished(const Korvo::Purchase::OnDone& action) override { action(); }
  void OnQueryPurchaseAlertSetting(const HolvetGameLib::PurchaseAlertSetting& setting) override;
  void OnQueryPurchaseAlertSettingFailure(const Korvo::GameLib::GameLibErrorModel& errorModel) override;
  void OnUpdatePurchaseAlertSetting() override;
  void OnUpdatePurchaseAlertSettingFailure(const Korvo::GameLib::GameLibErrorModel& errorModel) override;

 protected:
  void OnStart() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  using Settings = Net::Http::Config::GetPushNotificationConfigRes;

  Routine Open();
  void OnInput(const InputEvent& event);
  void SendInBackground();
  bool StoreVolumesAndEnergy();  // false when there is nothing to keep
  void ShowSwitches();
  void ShowBgmChoice();
  void OnBgmDropDownValueChanged(int position);
  void LoadOveruseData() { sequence.GetPurchaseAlertSetting(); }
  void SendOveruse(bool isOn);
  Routine UpdateUserConfig(std::string sceneName, Routine transitionSequence);
  View::Option::SettingRows& Rows() const { return *settingList->rows; }

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(View::Option::GotoTitleComponent, gotoTitle);
  WIRED(View::Option::SettingList, settingList);
  WIRED_SELF(Common::CacheClearing, cacheClearing);
  WIRED_SELF(Quarn::ChangeLanguageEventHandler, changeLanguageEventHandler);

  Ptr<Settings> getPushNotificationConfigRes;  // none until the screen has opened
  bool isConfigSent{};
  bool isOveruseChosen{};  // by a tap, which counts more than what was stored before
  std::optional<EventMaskCanvasScope> overuseMask;
  std::vector<int> bgmIndices;  // in the list of all common pieces, of those on offer
  Korvo::Purchase::PurchaseGameLibAlertSequence sequence{*this};
};

}  // namespace Varek::Controller::Option
