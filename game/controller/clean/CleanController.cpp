/*
 * Runs the cleaning game, whose display and stage are separate scenes added to this one. It asks
 * the server how the cleaning stands, loads stage, looks and voices, and then lets the stage play.
 * The two scenes each hand over a manager when they come up, and from then on talk to each other
 * through this class. Waves and the end are reported to the server, and the end waits for a wave
 * report that is still on its way. After the results, and a rank-up or mini tutorial if one is
 * due, the player goes back to Mypage.
 */
#include "game/controller/clean/CleanController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/assets/Assets.h"
#include "engine/core/Time.h"
#include "game/asset_bundle/boss_story/BossStoryAssetLoader.h"
#include "game/controller/common/NavigatorTalkControllerExtension.h"
#include "game/controller/tutorial/MiniTutorialControllerExtension.h"
#include "game/data/clean/CleanDataManager.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/manager/clean/CleanPlayManager.h"
#include "game/manager/local_push/LocalPushManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/login/LoginModel.h"
#include "game/model/navigator_talk/NavigatorTalkMstModel.h"
#include "game/model/user/UserModel.h"
#include "game/net/clean/CleanApi.h"
#include "game/net/tutorial/TutorialApi.h"
#include "game/net/user/UserApi.h"
#include "game/util/Awaited.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Clean {

using AssetBundle::BossStory::BossStoryAssetLoader;
using Manager::Clean::CleanTalk;
using Model::Clean::CleaningStoryMstModelRepository;
using Net::Http::Tutorial::TutorialApi;
using Net::Http::User::UserApi;

SCENE("CleanController", CleanController);

namespace {

// Added by AddDisplay and unloaded in OnDestroy.
constexpr const char* displayScene = "CleanUi";
constexpr const char* music = "bgm_osouji";
constexpr const char* connectionText =
    "ネットワークが不安定なため\n処理が完了できませんでした。\nトップページに戻ります。";
constexpr const char* userDataText = "データの取得に失敗しました。\nトップページに戻ります。";

}  // namespace

CleanController::CleanController() = default;
CleanController::~CleanController() = default;

void CleanController::OnCreate() {
  BaseController::OnCreate();
  StartTask(StartSequence());
}

void CleanController::OnStart() {
  SoundManager::Instance()->LoadCueSheet(music);
  // Plays the cue "bgm_osouji@001" from the sheet loaded just above.
  SoundManager::Instance()->Play(music, std::string(music) + "@001");
}

// Whatever way the player leaves.
void CleanController::OnDestroy() {
  for (const std::string& scene : {std::string(displayScene), playScene}) SceneManager::Unload(scene);
  // The data is shared through one instance, so it is emptied here for the next cleaning.
  CleanDataManager::Instance().Clear();
}

// --- The way to the first wave

Routine CleanController::StartSequence() {
  IEventMask::Instance()->Hide(MaskType::Popup);
  co_await AddDisplay();
  // Without a login only the display is up, and no request is made.
  if (!Model::Login::LoginModel().LoggedIn()) co_return;

  cleanCheckRes = std::make_unique<CleanCheckRes>(*co_await CleanApi::CleanCheck({}, LeadHome()));
  const auto type = static_cast<CleaningType>(cleanCheckRes->cleaningType);
  // Kept until the stage calls OnStartInit, which then marks the display as free.
  isFreeCleaning = type == CleaningType::level;
  if (type == CleaningType::remainingTime) ScheduleReminder();
  // The user as the cleaning begins. OnClickCleanEnd compares this level with the one in the
  // result.
  userModelSave = UserModelRepository::GetOwn();
  if (type != CleaningType::playing) co_await PlayNavigatorTalk();

  // Lies over the scene until this routine ends, after the stage has been told to play.
  const EventMaskCanvasScope mask(MaskType::Scene);
  const auto weapon = co_await CardModelFactory::CreateGvgAvatarWeaponCardModel();
  // Has to come before LoadSpecialLooks, which puts its enemy and effect into playManager.
  co_await AddStage();
  co_await Util::InTime({StartTask(LoadSpecialLooks())});
  SoundManager::Instance()->LoadCueSheet("se_special");
  // Read before the step is finished below, and passed to OnPlay at the end.
  const bool isTutorial = userModelSave->IsTutorial();
  if (isTutorial) co_await FinishTutorialStep();

  int currentSpecialPoint = 0;
  // Writes into a local of this routine, which stays alive while the routine waits for the answer.
  const auto keepPoints = [&](const auto&, int points) { currentSpecialPoint = points; };
  const auto start = co_await CleanApi::CleanStart(type, Guarded(this, keepPoints), LeadHome());
  // The wave data and the character must be in place before OnPlay, and LoadStoryLines needs the
  // character to choose its lines.
  CleanDataManager::Instance().Begin(start->cleaningWaveData, *UserModelRepository::GetOwn());
  characterModel = CharacterModelRepository::MakeByCharacterMstId(start->cleaningDeckData.characterMstId);
  co_await LoadStoryLines();
  playManager->OnPlay(currentSpecialPoint, weapon, characterModel, isTutorial);
}

Routine CleanController::AddDisplay() {
  OnAddSceneStart(displayScene);
  // The added scene hands over its manager through OnSendInstance; before that uiManager is null.
  co_await Until([this] { return !!uiManager; });
  popupList->AddPagePopupsOf(displayScene);
  // Both scenes share one popup list, so a check for an open popup covers the display's own too.
  uiManager->popupList = popupList;
}

void CleanController::ScheduleReminder() const {
  LocalPushManager::Instance().AddLocalNotification(cleanCheckRes->isRoyalUser
                                                        ? LocalNotificationId::CleanReadyNotificationForRoyalUserId
                                                        : LocalNotificationId::CleanReadyNotificationId);
}

Routine CleanController::PlayNavigatorTalk() {
  // An id below 1 means that there is no talk.
  if (cleanCheckRes->navigatorTalkMstId < 1) co_return;
  const auto talk = NavigatorTalkMstModelRepository::GetByMstId(cleanCheckRes->navigatorTalkMstId);
  const auto navigator = NavigatorTalkControllerExtension::Of(*this);
  // A talk that is unknown or doesn't initialize is skipped, and the start goes on.
  if (talk && navigator->Initialize(talk)) co_await navigator->WaitEndNavigatorTalk();
}

// One that the client doesn't have gives way to the usual one.
Routine CleanController::AddStage() {
  const std::string usual(NameOf(SceneType::CleanPlay)), &special = cleanCheckRes->cleanSpecialSceneName;
  // Kept in a member because OnDestroy has to unload the same scene.
  playScene = SceneManager::IsKnown(special) ? special : usual;
  OnAddSceneStart(playScene);
  co_await Until([this] { return !!playManager; });
}

// Without them the stage shows its own.
Routine CleanController::LoadSpecialLooks() {
  // The usual enemy. It is replaced only when the server gives both a bundle and a resource name;
  // one without the other changes nothing.
  std::string bundle = "enemy_spine_prefab/22/01", resource = "enemy_spine_prefab_22_01";
  if (const auto& enemy = cleanCheckRes->cleanNightmareInfo;
      enemy && !enemy->assetBundleName.empty() && !enemy->resourceName.empty()) {
    bundle = enemy->assetBundleName;
    resource = enemy->resourceName;
  }
  if (const auto prefab = co_await VarekAssetLoader::LoadPrefabFromAssetBundle(bundle, resource)) {
    const auto enemy = prefab->Instantiate<View::Clean::CleanEnemyView>(&playManager->GetObject());
    // Switched off right after it is made, so that it isn't seen before the stage needs it.
    if (enemy) enemy->GetObject().SetActive(false);
    playManager->SetSpRecoverSpine(enemy);
  }
  const auto& effect = cleanCheckRes->cleanSpecialBackgroundEffectInfo;
  if (!effect || effect->assetBundleName.empty() || effect->resourceName.empty()) co_return;
  // Without a rate from the server the defaults of EffectRateInfo apply.
  const auto rate = effect->effectRateInfo.value_or(Net::Http::Common::EffectRateInfo());
  if (const auto prefab =
          co_await VarekAssetLoader::LoadPrefabFromAssetBundle(effect->assetBundleName, effect->resourceName))
    playManager->SetSpecialBackgroundEffectPrefab(prefab, rate.numerator, rate.denominator);
}

Routine CleanController::FinishTutorialStep() {
  constexpr int cleaningStep = 5;
  (co_await TutorialApi::GetNextTutorialMstId(cleaningStep, {}, LeadHome())).EndTaskIfNone();
}

Routine CleanController::LoadStoryLines() {
  const auto lines =
      CleaningStoryMstModelRepository::GetById(characterModel->CharacterUniqueId(), characterModel->CharacterMstId());
  // Comes before the loop, so that the lines are checked before anything is loaded for them.
  CheckMasterInfo(lines);
  uiManager->SetCleaningStoryMstModelList(lines);
  std::map<std::string, SpritePtr> characterData;
  for (const auto& line : lines) {
    SoundManager::Instance()->LoadCueSheet(line->voiceQueueSheet);
    const std::string key = CleanTalk::PortraitKey(line);
    // Each portrait is loaded once: lines with the keys A, B, A load two pictures, while the voice
    // sheet is asked for on each line.
    if (!characterData.contains(key))
      characterData[key] =
          co_await BossStoryAssetLoader::LoadBossStorySprite(line->thumbResourceName, line->assetBundleName);
  }
  uiManager->SetCharacterSpriteData(std::move(characterData));
}

// For requests made before play begins: an error ends with the move to Mypage.
CleanController::Errors CleanController::LeadHome() {
  return ShowErrors([this] { TransitionSceneStart(SceneType::Mypage); });
}

// --- The reports

CleanController::Errors CleanController::LeadToTitle(const char* text) {
  // For requests made once play has begun, when both managers exist. Display and stage are stopped
  // first, so that the game doesn't run on behind the popup. The lambda keeps only the pointer to
  // the text, so pass a constant that lives as long as the program.
  return Guarded(this, [this, text](const auto&) {
    uiManager->PlayStop();
    playManager->PlayStop();
    OnShowPopup(CommonOKPopupName,
                GeneralPopupView::InitData{.description = LocalizationManager::LocalizeScript(text),
                                           .okAct = [this] { TransitionSceneStart(SceneType::Login); }});
  });
}

void CleanController::OnCleanWaveEnd(int currentWave, int getAp, int getExp, int getEnemyDown,
                                     int currentSpecialPoint) {
  // Once the end is being reported, a wave no longer is.
  if (isExecuteCleanEndApi) return;
  // Up until the answer arrives; OnCleanEnd waits for it to go down.
  isExecuteCleanWaveEndApi = true;
  // Replaced at once and not with the answer, since the gains of the finished wave travel as
  // arguments.
  CleanDataManager::Instance().CleanWaveGainData = MakePtr<CleanWaveGainDataValue>();
  const auto goOn = [this](const Net::Http::Clean::CleanEndWaveRes& answer) {
    // The answer brings the data for the wave to come, and it is stored before the flag goes down.
    CleanDataManager::Instance().CleanWaveData =
        MakePtr<CleanWaveDataValue>(CleanWaveDataValue::Of(answer.cleaningWaveData));
    isExecuteCleanWaveEndApi = false;
  };
  // The cast drops the fraction of the time: 12.9 is sent as 12.
  CleanApi::CleanEndWave({static_cast<int>(uiManager->PlayTimeLimit()), currentWave, getAp, getExp, getEnemyDown},
                         currentSpecialPoint, Guarded(this, goOn), LeadToTitle(connectionText));
}

Routine CleanController::OnCleanEnd(int currentWave, int getAp, int getExp, int getEnemyDown) {
  // Set before the wait, so that no new wave report can start while the last one is awaited.
  isExecuteCleanEndApi = true;
  co_await Until([this] { return !isExecuteCleanWaveEndApi; });
  // Where a wave report has the time, the end sends 0.
  const auto end =
      co_await CleanApi::CleanEnd({0, currentWave, getAp, getExp, getEnemyDown}, {}, LeadToTitle(connectionText));
  cleaningResultData = end->cleaningResultData;
  eventMiniTutorialId = end->miniTutorialId;
  // Fetches the user after the end is booked, so that the stamina read below includes what the
  // cleaning brought.
  const auto user = UserApi::GetUserData({}, LeadToTitle(userDataText));
  isExecuteCleanEndApi = false;
  (co_await user).EndTaskIfNone();
  // Runs as a task of the display, so the reminders below don't wait for the results to play out.
  uiManager->StartTask(uiManager->GameEndResult(1, userModelSave, cleaningResultData));
  auto& reminders = LocalPushManager::Instance();
  // Removed first, so that an old reminder doesn't stay beside the new one. With full stamina none
  // is set again.
  reminders.RemoveLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
  const auto own = UserModelRepository::GetOwn();
  if (own->Stamina() < own->staminaMax)
    reminders.AddLocalNotification(LocalNotificationId::ApFullRecoverNotificationId);
}

// --- The end

void CleanController::OnClickCleanEnd() {
  // From level 10 to 11 the rank-up comes first, and its own click ends the scene; from 11 to 11
  // the scene ends here. A click while the rank-up is already up does nothing.
  if (userModelSave->level < cleaningResultData.afterLevel) {
    if (!uiManager->ExistRankupObj())
      uiManager->StartTask(uiManager->GameEndRankupResult(0, userModelSave, cleaningResultData));
  } else {
    SceneEnd();
  }
}

void CleanController::OnClickCleanRankupEnd() { SceneEnd(); }

// However often it is asked for, it runs once.
void CleanController::SceneEnd() {
  // The first check holds while the popups run, the second once a move to another scene has begun.
  if (!closing.IsRunning() && !nowOnSceneEnd) closing = StartTask(ShowPopups());
}

Routine CleanController::ShowPopups() {
  if (eventMiniTutorialId > 0) {
    // Gives nothing when the tutorial isn't due, and then no popup opens.
    const auto due =
        MiniTutorialControllerExtension::SetupMiniTutorial(static_cast<MiniTutorialType>(eventMiniTutorialId));
    if (due) {
      // Lowered before the popup opens, so that the wait below holds until the conversation is
      // over.
      isFinishedMiniTutorial = false;
      OnShowPopup(MiniTutorialPopupName, *due, Guarded(this, [this] { uiManager->HideRankupResult(); }));
    }
  }
  co_await Until([this] { return isFinishedMiniTutorial; });
  TransitionSceneStart(SceneType::Mypage);
}

void CleanController::WhenMiniTutorialConversationFinished() {
  // Raised only when the popup has been hidden, so the move to Mypage doesn't start while it is
  // still closing.
  OnHidePopup(GetCurrentPopupView(), Guarded(this, [this] { isFinishedMiniTutorial = true; }));
}

void CleanController::TransitionSceneStart(SceneType sceneType) {
  // The first move wins: if an error already leads to the title, a later call for Mypage is
  // ignored, and the other way round.
  if (std::exchange(nowOnSceneEnd, true)) return;
  OnTransitionSceneStart(sceneType, LoadMode::Additive);
}

void CleanController::OnClickBanner(int announceMstId) {
  // An announcement that is already open isn't covered by a second one.
  if (!popupList->IsShowWebView()) OnShowAnnounce(announceMstId);
}

// --- Pause

void CleanController::SetPause(bool isPaused) {
  // A scale of 0 stops what runs on scaled time; the two managers are told as well for the rest.
  // OnPressAndroidBackKey reads the same scale to learn whether the game is paused.
  Time::SetScale(isPaused ? 0 : 1);
  uiManager->SetPause(isPaused);
  playManager->SetPause(isPaused);
}

void CleanController::OnClickPause() { SetPause(true); }
void CleanController::OnClickResetPause() { SetPause(false); }

void CleanController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->CheckIsMask(MaskType::Transition)) return;  // a pause would stop the move
  // An open popup gets the key before the game does.
  if (IsOpenPopup()) return BaseController::OnPressAndroidBackKey();
  // The key can come before the scenes have handed over their managers.
  if (!uiManager || !playManager || !playManager->IsPauseAvailable()) return;
  // Asked before the result, because with a rank-up on show OnClickCleanEnd would do nothing and
  // the key would have no effect.
  if (uiManager->ExistRankupObj()) return SceneEnd();
  if (uiManager->ExistResultObj()) return OnClickCleanEnd();
  if (Time::Scale() == 0)
    OnClickResetPause();
  else
    OnClickPause();
}

// --- What one side tells the other

void CleanController::OnSendInstance(Ref<CleanUiManager> manager) { uiManager = std::move(manager); }
// Ends the wait in AddStage, as the overload above ends the one in AddDisplay.
void CleanController::OnSendInstance(Ref<CleanPlayManager> manager) { playManager = std::move(manager); }

void CleanController::OnStartInit(const UserModel& ownModel, float limitTime, float elapsedTime, float startdelay) {
  uiManager->StartInit(ownModel, limitTime, elapsedTime, startdelay);
  // Follows StartInit, so that the free look is put on a display that is already set up.
  if (isFreeCleaning) uiManager->ShowAsFree();
}

void CleanController::OnRankUp(int exp, int level) {
  // The shared value is set before the effect starts, so the display finds the new level there.
  CleanDataManager::Instance().CleanGeneral->SetEnemyExp(exp, level);
  uiManager->RankUpEffect();
}
int CleanController::CalculateEnemyExp(int exp, int level, int expBonusRate) {
  return CleanGeneralValue::CalculateEnemyExp(exp, level, expBonusRate);
}

// From here to OnCharacterCommentInit the stage speaks to the display, without knowing its
// manager.
void CleanController::OnPauseSetting(bool flag) { uiManager->PauseSetting(flag); }
void CleanController::OnUiUpdate(int gainAp, int gainExp, Vector2 targetPos, float typeSize) {
  uiManager->UiUpdate(gainAp, gainExp, targetPos, typeSize);
}
void CleanController::OnTutorialPlayPosExchange(int num, const Places& targetPos) {
  uiManager->TutorialPlayPosExchange(num, targetPos);
}
void CleanController::OnTutorial01Prepare(const Places& targetPos) { uiManager->Tutorial01Prepare(targetPos); }
void CleanController::OnTutorial03End() { uiManager->Tutorial03End(); }
// The answer goes back through the reference.
void CleanController::OnGetIsComment(bool& isComment) { isComment = uiManager->IsComment(); }
// Needs characterModel, which StartSequence sets before it lets the stage play.
void CleanController::OnCharacterCommentInit(Data::Mst::CleaningStoryType type) {
  uiManager->CharacterCommentInit(type, *characterModel);
}

// From here on it goes the other way, from the display to the stage.
void CleanController::OnBattlePlayable(bool enable) { playManager->BattlePlayable(enable); }
void CleanController::OnCreateFirstEnemy(float waitTime) { playManager->CreateFirstEnemy(waitTime); }
void CleanController::OnCleanEnd() { playManager->CleanEnd(); }
void CleanController::OnEnemyAppearEffect(Vector3 createPos) { playManager->EnemyAppearEffect(createPos); }
void CleanController::OnScreenCameraShakeWithTime(float term) { playManager->ScreenCameraShakeWithTime(term); }

}  // namespace Varek::Controller::Clean
