/*
 * Decides which scene follows the title and moves the player there. A player in the opening
 * tutorial is sent on by step number, to a scene, the download popup or a battle. Others pass
 * through Open, which plays the life time display unless its date is already today's, then follows
 * a waiting link or goes to Mypage. Plain scene changes end in TransitionScene, while the tutorial
 * battle and a dispatched link take their own way and so clear the tips and the gauge themselves.
 */
#include "game/controller/login/FirstScreen.h"

#include "common/config/ICommonSeConfig.h"
#include "common/manager/sound/SoundManager.h"
#include "common/util/DateUtil.h"
#include "engine/device/Device.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/FPSConfig.h"
#include "game/controller/common/BaseController.h"
#include "game/data/option_setting/EnergyModeConfigValue.h"
#include "game/data/tutorial/TutorialResumeValues.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/common/ResolutionManager.h"
#include "game/manager/quest_battle/tutorial/QuestTutorialInitData.h"
#include "game/util/PlayerPrefUtil.h"
#include "game/util/url_scheme/UrlSchemeManager.h"

namespace Varek::Controller::Login {

using namespace Data::Tutorial;
using Util::PlayerPrefUtil;

namespace {

constexpr double longestNoise = 4;  // seconds, whatever becomes of the effect

void ChooseFrameRate() {
  using Data::OptionSetting::EnergyModeConfigValue;
  constexpr int lastSlowApiLevel = 18;
  // Level 18 stores Low and sets the resolution again; level 19 leaves both alone and only gets
  // its frame rate set.
  if (Device::ApiLevel <= lastSlowApiLevel) {
    EnergyModeConfigValue::SetEnergyModeConfigValue({.currentEnergyMode = EnergyModeConfigValue::EnergyMode::Low});
    ResolutionManager::SetResolution();
  }
  Config::FPSConfig::SetFPS();
}

void OfferTutorialDownload() {
  if (StoredValueBase::GetValue<TutorialDownloadStatusData>().isDownloadFinished)
    return FirstScreen::TransitionScene(SceneType::TutorialCharacterSelection);
  IEventMask::Instance()->HideAll();
  BaseController::Instance()->OnShowPopup("DownloadSizePopup");
}

void HideDownload() {
  IEventMask::Instance()->Hide(MaskType::Tips);
  IEventMask::Instance()->HideGauge();
}

void ResumeTutorialBattle(const UserModel& player) {
  const std::string battle(NameOf(SceneType::QuestTutorialController));
  const int stage = StoredValueBase::GetValue<TutorialQuestData>().questStageMstId;
  // A stage of 0 means that there is no battle to resume. This return comes before HideDownload
  // because TransitionScene passes that on as its callback.
  if (stage == 0) return FirstScreen::TransitionScene(SceneType::Mypage);
  HideDownload();
  BaseController::Instance()->OnTransitionSceneStart(
      battle, Manager::QuestBattle::QuestTutorialInitData{player.gvgCharacterMstId, stage});
}

}  // namespace

void FirstScreen::OpenTutorialStep(int nextTutorialMstId, const UserModel& player) {
  // Steps 1 and 2 share the gacha, 5 and 6 the battle. Any other number, such as 0 or 8, falls
  // through to Mypage.
  switch (nextTutorialMstId) {
    case 1:
    case 2: return TransitionScene(SceneType::TutorialGacha);
    case 3: return TransitionScene(SceneType::TutorialName);
    case 4: return OfferTutorialDownload();
    case 5:
    case 6: return ResumeTutorialBattle(player);
    case 7: return TransitionScene(SceneType::QuestResult);
    default: return TransitionScene(SceneType::Mypage);
  }
}

void FirstScreen::Open(SceneObject& title, std::string lifeTime) {
  ChooseFrameRate();
  if (DateUtil::IsToday(PlayerPrefUtil::GetLifeTimeDate())) return ToNextSceneAfterLifeTime();
  IEventMask::Instance()->HideAll();
  IEventMask::Instance()->HideLoadingCircle();
  SoundManager::Instance()->StopBgmAll();
  title.SetActive(false);
  // The string goes by value, since the task runs on after Open has returned and a reference to
  // its parameter would dangle.
  StartTask(ShowLifeTime(std::move(lifeTime)));
}

Routine FirstScreen::ShowLifeTime(std::string lifeTime) {
  noiseTypographyBackgroundParts->SetActive(true);
  co_await PlayNoise();
  noiseTypographyBackgroundParts->SetActive(false);
  // Stored after the noise and before the counter: leaving during the noise brings the display
  // back at the next start, leaving at the counter doesn't until the date changes.
  PlayerPrefUtil::SetLifeTimeDate(ServerTime::Now());
  co_await lifeTimeView->SetUI(std::move(lifeTime));
  co_await Until([] { return !BaseController::Instance()->IsOpenPopup(); });  // the back key asks whether to quit
  ToNextSceneAfterLifeTime();
}

Routine FirstScreen::PlayNoise() {
  if (const auto sound = DefaultContainer::Resolve<ICommonSeConfig>()->GetSoundPlayData(CommonSeType::SeLifeTime))
    SoundManager::Instance()->Play(*sound);
  noiseTypographyParts->GetObject().SetActive(true);
  const double end = Time::Now() + longestNoise;
  // An effect of two seconds ends the wait after two; one that loops is cut off at four. The
  // captured end lives in the coroutine's frame, so it stays valid while this waits.
  co_await Until([&] { return !noiseTypographyParts->IsPlaying() || Time::Now() >= end; });
  noiseTypographyParts->GetObject().SetActive(false);
}

void FirstScreen::ToNextSceneAfterLifeTime() {
  UrlSchemeManager& links = UrlSchemeManager::Instance();
  if (!links.CanDispatch(UrlSchemeType::TransitionScene)) return TransitionScene(SceneType::Mypage);
  IEventMask::Instance()->Hide(MaskType::Tips);
  IEventMask::Instance()->HideGauge();
  links.Dispatch(UrlSchemeType::TransitionScene);
}

// To the title a move by name is the player's tap, so this one is the base's.
void FirstScreen::TransitionScene(SceneType sceneType) {
  // Called as a virtual function, this would reach the title's override, which answers the name of
  // another scene by starting the login again.
  BaseController::Instance()->BaseController::OnTransitionSceneStart(std::string(NameOf(sceneType)), LoadMode::Additive,
                                                                     HideDownload);
}

}  // namespace Varek::Controller::Login
