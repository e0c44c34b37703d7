/*
 * Plays a shooting stage from the server's start call to the result. Init fetches the enemies'
 * mapping, and AppearEnemy sets them up and opens the play, which OnUpdate then advances frame by
 * frame. A hit with lives left, or a cleared wave on an infinite stage, runs through ChangeWave,
 * NextStage and ReInit back to AppearEnemy. Otherwise End starts EndStage, which reports the
 * score. The flags isPlayTime, isChangingTime, isPlayerDie, isPaused and isGameEnd are shared by
 * all of this and decide whether steering, shooting and pausing have an effect.
 */
#include "game/controller/space_starwisps/SpaceStarwispsController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Random.h"
#include "engine/device/HeldKeys.h"
#include "engine/device/InputEvents.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/controller/quest_out_battle/QuestOutBattleControllerExtension.h"
#include "game/data/space_starwisps/SpaceStarwispsResultValue.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/net/quest_out_battle/QuestOutBattleApi.h"
#include "game/net/user/UserApi.h"

namespace Varek::Controller::SpaceStarwisps {

using Model::SpaceStarwisps::StarwispsMappingFactory;
using Net::Http::User::UserApi;
using Views::StarwispsField;

SCENE("SpaceStarwisps", SpaceStarwispsController);
SCENE("SpaceStarwisps", StarwispsField);

void SpaceStarwispsController::PlaySe(const char* name) { SeManager::PlaySeBase(StarwispsField::soundSheet, name); }

void SpaceStarwispsController::Initialize(const BaseInitialData& data) {
  if (const auto* initial = data.As<InitialData>()) questStageMstId = initial->questStageMstId;
}

bool SpaceStarwispsController::IsInfiniteShootingStage() const {
  return ConfigRepository::Get<Config::SpaceStarwispsConfigModel>().IsInfiniteShootingStage(questStageMstId);
}

SpaceStarwispsController::Errors SpaceStarwispsController::LeadHome() {
  return Guarded(this, [this](const std::vector<BriscResError>& errors) {
    // A pause sets the time scale to 0, so it is lifted before the popup comes up.
    SetPause(false);
    OnShowErrorPopup(errors, [this] { OnTransitionSceneStart(SceneType::Mypage); });
  });
}

// --- The beginning

void SpaceStarwispsController::OnStart() {
  const auto& stages = ConfigRepository::Get<Config::SpaceStarwispsConfigModel>().targetQuestStageMstIdList;
  if (questStageMstId == 0 && !stages.empty()) questStageMstId = stages.front();  // opened by its name alone
  BgmManager::StopBgmAll();
  InputSource::SetMultiTouch(true);
  field = SceneObject::FindFirst<StarwispsField>();
  player = field->Player();
  formation = field->Formation();
  formation->onInvasion.Add([this] {
    // Set before the player dies, so that OnUpdate and the pause button stop at once; NextStage
    // clears it.
    underLineCheck = true;
    player->DiePlayer();
  });
  field->FitTallScreen();
  field->Show(false);
  fadeBlackAnim->Play("BlackFade_Blk");
  ShowMessage("");
  fadePause->SetActive(false);
  autoAttackButtonOn->SetActive(false);
  headerObject->creditView->InitCredit(haveLife);
  headerObject->pauseButton->onClick.Add({this, &SpaceStarwispsController::ClickPause});
  ShotButton->onTouch.Add({this, &SpaceStarwispsController::AttackButtonClick});
  autoAttackButton->onClick.Add({this, &SpaceStarwispsController::AutoAttack});
  ufoGenTime = Random::Range(ufoGenMinTime, ufoGenMaxTime);

  SoundManager::Instance()->LoadCueSheet(StarwispsField::soundSheet);
  SoundManager::Instance()->LoadCueSheet("cv_starwisp");
  PlaySe("EXTEND");
  StartTask(Init());
}

Routine SpaceStarwispsController::Init() {
  Log::Debug("[SpaceStarwisp]infinite: {}", IsInfiniteShootingStage());
  const auto start = co_await SpaceStarwispsApi::Start({questStageMstId}, {}, LeadHome());
  if (!start) co_return;
  UserApi::GetUserData();  // as it has cost stamina
  starwispsMappingModel = StarwispsMappingFactory::Instance().Create(start->enemyMapping, start->starwispsStatusList);
  playerType = start->player;
  backgroundType = start->background;
  Log::Warning("[SpaceStarwisp]Init End");
  if (!start->cueSheetName.empty() && !start->cueName.empty()) {
    SoundManager::Instance()->LoadCueSheet(start->cueSheetName);
    SoundManager::Instance()->Play(start->cueSheetName, start->cueName);
  }
  constexpr int dadiru = 1;
  // The size must exceed 1 for the index to exist. A playerType of 1 takes sprite 1, any other
  // takes sprite 0; with fewer sprites the player keeps the look he has.
  if (playerSprites->size() > dadiru) player->Show(playerSprites->at(playerType == dadiru ? dadiru : 0));
  isChangingTime = true;
  co_await Seconds(1);

  field->Show(true);
  player->GetObject().SetActive(false);
  fadeBlackAnim->SetBool("In", true);
  ShowMessage("BATTLE\nSTART", true);
  // A stage without a story gets an empty list. The last argument lets the talk ask at any time
  // whether play has begun.
  talkPos->Begin(start->storyInfo.value_or(std::vector<Net::Http::SpaceStarwisps::StoryInfo>()), talkStartDelayTime,
                 [this] { return isPlayTime; });
  field->CreateWall();
  co_await Seconds(2);
  ShowMessage("");
  co_await AppearEnemy();
}

// The flags change last, when the enemies are in place. Were isChangingTime to fall earlier,
// OnUpdate could find an empty formation in a later wave and take it for cleared.
Routine SpaceStarwispsController::AppearEnemy() {
  formation->CreateEnemy(*starwispsMappingModel);
  player->GetObject().SetActive(true);
  co_await formation->AppearEnemy(enemySpeedMagnification);
  isPlayTime = true;
  isChangingTime = false;
}

void SpaceStarwispsController::ShowMessage(const std::string& text, bool isBlinking) {
  centerMessage->SetText(text);
  messageAnimator->SetBool("isBlink", isBlinking);
}

// --- The play

void SpaceStarwispsController::OnUpdate() {
  if (!isPlayTime) return;
  // The player is stopped anew in each such frame, and the cool-down, the formation and the UFO's
  // timer stand still as well.
  if (underLineCheck || isPlayerDie || isPaused || isChangingTime) return player->SetVelocity(0);
  CoolDown();
  if (formation->Count() == 0) {
    Log::Warning("Clear Stage");
    // An infinite stage goes on with the next wave; any other one ends as won.
    return IsInfiniteShootingStage() ? ChangeWave() : End(false);
  }
  formation->Advance(Time::Delta());
  AdvanceUFO();
  SteerPlayer();
  if (HeldKeys::IsDown(HeldKey::Space)) CreateBullet();
  formation->MarkAttackers();
}

void SpaceStarwispsController::CoolDown() {
  // Clamped at zero, which makes the exact comparison below work: with 0.05 left and a frame of
  // 0.1 it becomes 0 and the next shot is free.
  attackCoolTimeCheck = std::max(attackCoolTimeCheck - static_cast<float>(Time::Delta()), 0.0f);
  if (attackCoolTimeCheck == 0) atackingCheck = false;
}

void SpaceStarwispsController::SteerPlayer() {
  constexpr float byJoystick = 2, byKeys = 5;
  // Just the side counts, not the distance: a checkDist of -35 gives -2. Zero is caught first,
  // since copysign would turn it into +2.
  float velocity = !isDraging || checkDist == 0 ? 0 : std::copysign(byJoystick, checkDist);
  // Keys override the joystick, and with both held the right one wins.
  if (HeldKeys::IsDown(HeldKey::Right)) {
    velocity = byKeys;
  } else if (HeldKeys::IsDown(HeldKey::Left)) {
    velocity = -byKeys;
  }
  player->SetVelocity(velocity);
  field->KeepPlayerInside();
}

// Counts down only in frames that OnUpdate plays through, so pauses and changes of wave don't
// bring a UFO nearer.
void SpaceStarwispsController::AdvanceUFO() {
  ufoGenTime -= static_cast<float>(Time::Delta());
  if (ufoGenTime > 0) return;
  ufoGenTime = Random::Range(ufoGenMinTime, ufoGenMaxTime);
  CreateUFO();
}

void SpaceStarwispsController::CreateUFO() {
  // UFO_POINT_300 stands here twice and so has twice the chance of each other value. The upper
  // bound of the draw below must match the number of entries.
  constexpr int points[] = {UFO_POINT_50, UFO_POINT_100, UFO_POINT_150, UFO_POINT_300, UFO_POINT_300};
  field->CreateUFO(points[Random::Range(0, 5)]);
  PlaySe("UFO_fly");
}

void SpaceStarwispsController::SoundStopUFO() {
  const std::string sheet = StarwispsField::soundSheet;
  // The sound is stopped under the sheet's name, an @ and the cue's name, not under the cue's name
  // alone.
  SoundManager::Instance()->Stop(sheet, sheet + "@UFO_fly");
}

// Adds to the score that ReInit and End send to the server. With the last enemy gone the bullets
// in flight are removed, so that they can't hit the player after he has won.
void SpaceStarwispsController::GetPoint(int point, const Vector3& place) {
  if (formation->IsLastEnemy()) field->DestroyEnemyBullets();
  const auto text = Instantiate(pointTextPrefab, uiBody.Get());
  text->GetObject().SetName("Gauge");
  text->GetObject().SetActive(true);
  text->Show(point, field->ToScreen(place));
  getScore += point;
  headerObject->scoreView->InitPoint(getScore);
}

// --- The controls

void SpaceStarwispsController::CreateBullet() {
  field->CreateBullet();
  PlaySe("player_shot");
}

void SpaceStarwispsController::AttackButtonClick() {
  if (!isAuto) AutoAttackFunction();
}

// The gate for both the button and the automatic fire. They share one cool-down, so switching
// between them doesn't give faster shots.
void SpaceStarwispsController::AutoAttackFunction() {
  if (atackingCheck || !isPlayTime || isChangingTime || isPaused) return;
  atackingCheck = true;
  attackCoolTimeCheck = std::max(attackCoolTimeCheck, attackCoolTime);
  CreateBullet();
}

Routine SpaceStarwispsController::FireByItself() {
  // Tries in each frame after the first 0.1 seconds; the actual rate comes from the cool-down in
  // AutoAttackFunction. The loop has no end of its own and runs until autoFire is stopped.
  for (co_await Seconds(0.1); true; co_await NextFrame()) AutoAttackFunction();
}

void SpaceStarwispsController::AutoAttack() {
  if (isPlayerDie) return;
  PlaySe("UFO_ButtonTap");
  isAuto = !isAuto;
  SwitchAuto(isAuto);
}

void SpaceStarwispsController::SwitchAuto(bool isOn) {
  // Stopped in either case, so that there is at most one firing task.
  autoFire.Stop();
  if (isOn) autoFire = StartTask(FireByItself());
  autoAttackButtonOn->SetActive(isOn);
  ShotButton->SetInteractable(!isOn);
}

void SpaceStarwispsController::OnPointerDrag(const Pointer& pointer) {
  isDraging = true;
  // Measured from where the finger went down, not from the last event, so a finger held to one
  // side keeps the player moving.
  const float distance = pointer.position.x - pointer.pressPosition.x;
  if (distance == 0) return;  // the way that it leans stays
  checkDist = distance;
  joystick->Lean(distance);
}

void SpaceStarwispsController::OnPointerDragUp(const Pointer&) {
  isDraging = false;
  checkDist = 0;
  joystick->Lean(0);
}

void SpaceStarwispsController::ClickPause() {
  // During a death or an invasion the play is halted already, and NextStage leads out of it.
  if (underLineCheck || isPlayerDie) return;
  if (isGameEnd || !field->GetObject().IsActive()) return;  // the black would cover the way on
  PlaySe("UFO_ButtonTap");
  SetPause(!isPaused);
}

void SpaceStarwispsController::SetPause(bool value) {
  isPaused = value;
  Time::SetScale(value ? 0 : 1);
  fadePause->SetActive(value);
  // Sprite 1 is for the paused state and sprite 0 for the running one; the button is left alone
  // unless both exist.
  if (buttonSprite->size() > 1)
    headerObject->pauseButton->GetComponent<Image>()->SetSprite(SpriteSource::Find(buttonSprite->at(value ? 1 : 0)));
}

// The order matters: a transition swallows the key, an open popup gets it next, and only then does
// it toggle the pause.
void SpaceStarwispsController::OnPressAndroidBackKey() {
  if (IEventMask::Instance()->CheckIsMask(MaskType::Transition)) return;  // the move takes time, too
  if (IsOpenPopup())
    BaseController::OnPressAndroidBackKey();
  else
    ClickPause();
}

// --- A hit, and the next wave

void SpaceStarwispsController::DiePlayer() {
  // A hit after the end must neither cost a life nor start a wave.
  if (isGameEnd) return;
  isPlayerDie = true;
  formation->StopAll();
  if (isAuto) SwitchAuto(false);  // isAuto stays, for the next wave
  PlaySe("player_dead");
  field->Shake();
  // Checked before the life is taken, so the last one can still be played: starting from 2, the
  // first two hits leave 1 and 0, and the third ends the game.
  if (haveLife < 1) return End(true);
  haveLife = haveLife - 1;
  headerObject->creditView->InitCredit(haveLife);
  isRestart = true;
  ChangeWave();
}

// While NextStage runs, a second call starts nothing new. As isRestart is read a second into it, a
// hit within that second still shows as a restart.
void SpaceStarwispsController::ChangeWave() {
  isChangingTime = true;
  if (!change.IsRunning()) change = StartTask(NextStage());
}

Routine SpaceStarwispsController::NextStage() {
  co_await Seconds(1);
  // The game may have ended during the wait, and then EndStage has the field to itself.
  if (isGameEnd) co_return;
  // The life is already taken by now, so going from 2 to 1 has to be shown as haveLife + 1 and
  // haveLife.
  ShowMessage(isRestart ? fmt::format("C R E D I T\n{} > {}\n( RESTART )", haveLife + 1, haveLife.Get())
                        : "NEXT\nSTAGE");
  player->SetSafe();
  underLineCheck = isRestart = false;
  field->DestroyEnemyBullets();
  co_await Seconds(2);

  ShowMessage("");
  isPlayerDie = false;
  player->AlivePlayer();
  player->GetObject().GetTransform().SetAnchoredPosition({});
  player->SetVelocity(0);
  joystick->Lean(0);
  if (isAuto) AutoAttack();
  ufoGenTime = Random::Range(ufoGenMinTime, ufoGenMaxTime);
  // The old wave goes before the server is asked; ReInit then builds wall and enemies on an empty
  // field.
  TidyUp();
  co_await ReInit();
}

void SpaceStarwispsController::TidyUp() {
  // Asked before DestroyUFO, while the field still knows whether there is one.
  if (field->HasUFO()) SoundStopUFO();
  field->DestroyUFO();
  field->DestroyWall();
  formation->Clear();
  field->DestroyEnemyBullets();
}

Routine SpaceStarwispsController::ReInit() {
  // Sends the number of the wave just played, which rises only after an answer. A restart after a
  // hit comes this way too and counts as a wave. On failure isChangingTime stays set, so nothing
  // moves while the popup is open.
  const auto next = co_await SpaceStarwispsApi::Next({wave, getScore}, {}, LeadHome());
  if (!next) co_return;
  starwispsMappingModel = StarwispsMappingFactory::Instance().Create(next->enemyMapping, next->starwispsStatusList);
  minusEnemyBasePosition = next->minusEnemyBasePosition;
  enemySpeedMagnification = next->enemySpeedMagnification;
  wave++;
  // The server's value is in thousandths: 250 lowers the formation by 0.25. Zero or less leaves it
  // where it is.
  if (minusEnemyBasePosition > 0) formation->Lower(static_cast<float>(minusEnemyBasePosition) / 1000);
  Log::Warning("[SpaceStarwisp]ReInit End");
  field->CreateWall();
  co_await AppearEnemy();
}

// --- The end

void SpaceStarwispsController::End(bool isGameOver) {
  // The first outcome counts: exchange sets the flag and returns its old value, so a later call,
  // won or lost, leaves here.
  if (std::exchange(isGameEnd, true)) return;
  isChangingTime = true;
  if (!isGameOver) player->SetSafe();
  StartTask(EndStage(isGameOver));
}

Routine SpaceStarwispsController::EndStage(bool isGameOver) {
  talkPos->GetObject().SetActive(false);
  co_await Seconds(1);
  ShowMessage(isGameOver ? "<color=#0000FF>\nGAME OVER\n</color>" : "GAME\nCLEAR");
  InputSource::SetMultiTouch(false);
  player->GetObject().SetActive(false);
  TidyUp();
  // Requested before the fade and awaited after it, so the two seconds of fading also serve as
  // time for the answer.
  const auto call = SpaceStarwispsApi::End({questStageMstId, getScore}, {}, LeadHome());
  co_await Seconds(1);
  fadeBlackAnim->Play("BlackFade_Out");
  co_await Seconds(1);
  field->Show(false);
  const auto end = co_await call;
  // Without an answer no result is stored, and the popup from LeadHome leads on.
  if (!end) co_return;
  co_await UserApi::GetUserData();
  co_await Net::Http::QuestOutBattle::QuestOutBattleApi::RefreshBalance();
  // Stored before the move, since the call below passes on just the stage and a 0, not the score.
  StoredValueBase::SetValue(SpaceStarwispsResultValue{
      .Score = end->score, .HighScore = end->highScore, .IsNewHighScore = end->isNewHighScore});
  co_await QuestOutBattleControllerExtension::ExecQuestResultFromQuestBattleSpaceStarwisps(questStageMstId, 0);
}

// Both settings outlive this screen, so they are put back here even when it is left in the middle
// of play or from a pause.
void SpaceStarwispsController::OnDestroy() {
  InputSource::SetMultiTouch(false);
  Time::SetScale(1);
}

}  // namespace Varek::Controller::SpaceStarwisps
