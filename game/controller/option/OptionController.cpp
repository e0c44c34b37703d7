/*
 * Fills the settings screen from stored values and the server's notification record, and puts the
 * player's changes back. Open fetches the record into getPushNotificationConfigRes; until then
 * volumes, energy mode and record are neither stored nor sent. Switches edit that record in place.
 * Leaving the scene goes through PreTransitionSequence, which sends the record before the move,
 * while a pause or quit event sends it in the background. The purchase alert switch takes a path
 * of its own through sequence, whose answers come back as the OnQuery and OnUpdate events.
 */
#include "game/controller/option/OptionController.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/ui/Input.h"
#include "game/config/AppConfig.h"
#include "game/config/FPSConfig.h"
#include "game/controller/april_fool/AprilFoolControllerExtension.h"
#include "game/controller/option/OptionSwitches.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/ResolutionManager.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/character/CharacterMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/util/Awaited.h"
#include "game/util/notification/NotificationHelper.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Option {

SCENE("Option", OptionController);

namespace {

using Config::AppConfig;
using Data::OptionSetting::EnergyModeConfigValue;
using Korvo::GameLib::GameLibErrorModel;
using Net::Http::Config::ConfigApi;
using View::Option::CommonSettingOnOffSlider;

// Two pieces are held back until the player has finished the tutorial that belongs to each; the
// other indices are on offer from the start.
bool IsBgmOffered(int index) {
  using enum Data::OptionSetting::eBgmCommonIndex;
  const auto hasSeen = MiniTutorialControllerExtension::hasFinishMiniTutorial;
  if (index == static_cast<int>(bgm3)) return hasSeen(MiniTutorialType::BgmChangeFusion);
  return index != static_cast<int>(bgm4) || hasSeen(MiniTutorialType::BgmChangeSelection);
}

void ApplyNotifications(const OptionSwitches::Settings& record) {
  using enum AppConfig::NotificationTag;
  NotificationHelper::GetPushNotificationConfigRes = record;
  LocalPushManager::Instance().CheckNotificationSettings();
  AppConfig::SetNotificationTag(isEventNotification, record.isEventNotification);
  AppConfig::SetNotificationTag(isGuerrillaNotification, record.isGuerrillaNotification);
}

void LogFailure(const char* operation, const GameLibErrorModel& error) {
  Log::Warning("{} Code:{} Reason:{}", operation, error.paymentError.ErrorCode(), error.reason);
}

}  // namespace

Routine OptionController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  // Shared by both requests below: whichever fails, the error leads back to the main menu, and the
  // early return leaves the record unset, so that nothing is stored or sent on the way out.
  const ApiErrors giveUp = ShowErrors([this] { OnTransitionSceneStart(SceneType::MainMenu); });
  const auto user = co_await UserModelRepository::GetUserData(giveUp);
  if (!user) co_return;
  const auto character = CharacterMstModelRepository::GetByCharacterMstId(user->gvgCharacterMstId);
  Rows().soundSettingView->SetSoundValue(character.OrBlank().characterUniqueId,
                                         VolumeConfigValue::GetVolumeConfigValue());
  const auto record = co_await ConfigApi::GetPushNotificationConfig({}, giveUp);
  if (!record) co_return;
  // Setting this pointer is what allows storing and sending. The sound row is filled before it,
  // and no wait stands between here and the energy row, so a pause event can't store a slider that
  // doesn't hold its value yet.
  getPushNotificationConfigRes = MakePtr<Settings>(*record);
  Rows().notificationSettingView->Initialize(getPushNotificationConfigRes);
  Rows().energySettingView->SetEnergyValue(EnergyModeConfigValue::GetEnergyModeConfigValue());
  ShowSwitches();
  ShowBgmChoice();
  LoadOveruseData();
  Rows().couponInputButton->GetObject().SetActive(false);
  Rows().accountOptionView->GetObject().SetActive(false);
  AprilFoolControllerExtension::Of(*this)->SetupAprilFool(MiniTutorialType::AprilFoolOption);
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

void OptionController::ShowSwitches() {
  for (SceneObject* row : Rows().GetObject().Children()) {
    // Children without this slider are passed over and keep their state. Read may give none for a
    // type that is kept elsewhere, and the view gets that as it is.
    const auto view = row->GetComponent<CommonSettingOnOffSlider>();
    if (!view) continue;
    row->SetActive(OptionSwitches::IsOffered(view->Type()));
    view->UpdateSliderSettingView(OptionSwitches::Read(view->Type(), *getPushNotificationConfigRes));
  }
}

void OptionController::OnUpdateSlider(OptionType optionType, bool isOn) {
  // This type and the next have no entry in the table of OptionSwitches, so Write would do nothing
  // for them.
  if (optionType == OptionType::Notification)
    return Rows().notificationSettingView->SetNotificationSettingAllView(isOn);
  if (optionType == OptionType::Overuse) return SendOveruse(isOn);
  // Before the record has come, a tap is dropped altogether, even for a switch that is kept on the
  // device.
  if (getPushNotificationConfigRes) OptionSwitches::Write(optionType, isOn, *getPushNotificationConfigRes);
}

void OptionController::ShowBgmChoice() {
  const auto& row = Rows().soundSettingView->BgmParts;
  row->GetObject().SetActive(
      MiniTutorialControllerExtension::hasFinishMiniTutorial(MiniTutorialType::BgmChangeTutorial));
  std::vector<std::string> labels;
  // Positions in the dropdown differ from indices as soon as a piece is held back. If index 2 of
  // four is not on offer, bgmIndices becomes 0, 1, 3 with the labels BGM1, BGM2, BGM4, and
  // position 2 means index 3. The member is appended to, so this method is to run once.
  for (int index = 0; index < std::ssize(BgmManager::GetBgmCommonList()); index++) {
    if (!IsBgmOffered(index)) continue;
    bgmIndices.push_back(index);
    labels.push_back(fmt::format("BGM{}", index + 1));
  }
  row->dropdown->SetOptions(std::move(labels));
  const auto chosen = std::ranges::find(bgmIndices, BgmCommonConfigValue::GetBgmCommonConfigValue().bgmCommonIndex);
  // A stored piece that is not on offer shows as the first entry. The value is set silently and
  // before the handler is added, so what is stored stays until the player picks something.
  row->dropdown->SetValueSilently(chosen == bgmIndices.end() ? 0 : static_cast<int>(chosen - bgmIndices.begin()));
  row->dropdown->onValueChanged.Add({this, &OptionController::OnBgmDropDownValueChanged});
}

void OptionController::OnBgmDropDownValueChanged(int position) {
  BgmCommonConfigValue choice;
  // Turns the position back into an index of the full list; at() throws if the position is outside
  // the pieces on offer.
  choice.bgmCommonIndex = bgmIndices.at(position);
  BgmCommonConfigValue::SetBgmCommonConfigValue(choice);
  BgmManager::PlayCommon();
}

void OptionController::OnStart() {
  Input::OnEvent().Add({this, &OptionController::OnInput});
  StartTask(Open());
}
// Takes the same pair of object and method as in OnStart, so that no input event reaches a
// controller that is gone.
void OptionController::OnDestroy() { Input::OnEvent().Remove({this, &OptionController::OnInput}); }

// The player may close the game here, and a program in the background may be ended without a word.
void OptionController::OnInput(const InputEvent& event) {
  const auto* pause = std::get_if<PauseEvent>(&event);
  // A pause event also tells of the return, with paused false; that one has nothing to save.
  const bool mayEnd = (pause && pause->paused) || std::holds_alternative<QuitEvent>(event);
  if (mayEnd && StoreVolumesAndEnergy()) SendInBackground();
}

// The player isn't there to hear of a failure. Who comes back sends the record again when leaving the screen.
void OptionController::SendInBackground() {
  Rows().notificationSettingView->SetCurrentPushNotificationSwitch();
  // Here the local side is applied from this check's callback and does not wait for the server's
  // answer, unlike in UpdateUserConfig.
  AppConfig::CheckPushNotificationStatus([this] { ApplyNotifications(*getPushNotificationConfigRes); }, {}, {});
  ConfigApi::UpdatePushNotificationConfig(*getPushNotificationConfigRes, {}, {}, ApiOptions::Quiet());
}

void OptionController::OnDisable() {
  if (!StoreVolumesAndEnergy()) return;
  // Frame rate and resolution are set after the energy mode has been stored, and left alone when
  // nothing was.
  Config::FPSConfig::SetFPS();
  ResolutionManager::SetResolution();
}

bool OptionController::StoreVolumesAndEnergy() {
  // After the cache has been cleared, the sliders still show the old values, and storing them
  // would write back what was just removed.
  if (!getPushNotificationConfigRes || cacheClearing->IsCleared()) return false;
  VolumeConfigValue volumes;
  Rows().soundSettingView->GetSoundValue(volumes);
  VolumeConfigValue::SetVolumeConfigValue(volumes);
  EnergyModeConfigValue energy;
  Rows().energySettingView->GetEnergyValue(energy);
  EnergyModeConfigValue::SetEnergyModeConfigValue(energy);
  return true;
}

// The record is sent once. A call that ends in a lost session leads to the title by a move of its own, which must not
// wait for the same call again.
void OptionController::PreTransitionSequence(const std::string& sceneName, Routine transitionSequence) {
  Rows().soundSettingView->StopAllVoice();
  // The exchange asks and sets in one step: the first move finds false and sends the record, a
  // second finds true and goes straight on. Without a record the test ends before it, and the flag
  // stays false.
  if (!getPushNotificationConfigRes || std::exchange(isConfigSent, true))
    return BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
  StartTask(UpdateUserConfig(sceneName, std::move(transitionSequence)));
}

// Both parameters are taken by value because the coroutine outlives its caller; a reference to the
// scene name could dangle after the first wait.
Routine OptionController::UpdateUserConfig(std::string sceneName, Routine transitionSequence) {
  const auto permission = co_await Util::AskNotificationPermission();
  Rows().notificationSettingView->SetCurrentPushNotificationSwitch();
  // Comes after the line above so that the defaults win over what the switches show.
  if (cacheClearing->IsCleared()) Rows().notificationSettingView->SetCurrentPushNotificationConfigResToDefault();
  // Either answer has to call onEnd, or this wait, and the transition behind it, would not end.
  co_await Util::Finishes([&](Util::OnEnd onEnd) {
    const auto onAnswer = [this, permission, onEnd](const CommonRes& answer) {
      if (!answer.success) OnShowPopup(CommonOKPopupName, GeneralPopupView::InitData{.description = answer.message});
      // The record is sent whatever the permission, but it is applied on this device only if the
      // server took it and the player permits notifications.
      if (answer.success && permission == Util::NotificationPermission::Permitted)
        ApplyNotifications(*getPushNotificationConfigRes);
      onEnd();
    };
    const auto onError = [this, onEnd](const std::vector<BriscResError>& errors) {
      OnShowErrorPopup(errors);
      onEnd();
    };
    ConfigApi::UpdatePushNotificationConfig(*getPushNotificationConfigRes, Guarded(this, onAnswer),
                                            Guarded(this, onError));
  });
  while (GetCurrentPopupView<GeneralPopupView>()) co_await NextFrame();
  // By now the popup with a failure has been closed, so the player could read it before the scene
  // goes. A failure doesn't keep the player here.
  BaseController::PreTransitionSequence(sceneName, std::move(transitionSequence));
}

void OptionController::SendOveruse(bool isOn) {
  isOveruseChosen = true;
  // Holds off input until the update is answered; success and failure both release it.
  overuseMask.emplace(MaskType::Scene);
  sequence.UpdatePurchaseAlertSetting(isOn, 0.0);
}

void OptionController::OnQueryPurchaseAlertSetting(const HolvetGameLib::PurchaseAlertSetting& setting) {
  // An answer to the query may arrive after a tap. If the player has switched on and the stored
  // off comes in late, the tap stands.
  if (!isOveruseChosen) Rows().overuseSetting->UpdateSliderSettingView(setting.AlertPurchase());
}
void OptionController::OnQueryPurchaseAlertSettingFailure(const GameLibErrorModel& errorModel) {
  LogFailure("OnQueryPurchaseAlertSettingFailure", errorModel);
}
void OptionController::OnUpdatePurchaseAlertSetting() {
  Log::Debug("OnUpdatePurchaseAlertSetting");
  overuseMask.reset();
}
// Nobody is to rely on a warning that may not come, so the switch is off until it is known what is stored.
void OptionController::OnUpdatePurchaseAlertSettingFailure(const GameLibErrorModel& errorModel) {
  LogFailure("OnUpdatePurchaseAlertSettingFailure", errorModel);
  overuseMask.reset();
  // Must be lowered before the query below, or its answer would be ignored as older than a tap.
  isOveruseChosen = false;
  Rows().overuseSetting->UpdateSliderSettingView(false);
  LoadOveruseData();
}

}  // namespace Varek::Controller::Option
