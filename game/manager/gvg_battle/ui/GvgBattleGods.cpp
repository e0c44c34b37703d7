/*
 * Follows a called god from one situation to the next and turns each change into window states,
 * marks on the cards, sounds and dimming. FollowUltimateArt first ends what is over through
 * EndUltimateArt, then passes a live god to CheckUltimateArt, which on the field calls
 * EnterUltimateStatus when the status has changed. ultimateStatusType and shownGodArtMstId
 * remember what was last shown, and new data is compared with them. Init must come before all
 * this, as it supplies the grey image and the names of the pictures.
 */
#include "game/manager/gvg_battle/ui/GvgBattleGods.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/ui/looks/SpriteSource.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/data/option_setting/SoundConfigValues.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/model/ultimate_art/UltimateArtMethodMstModel.h"
#include "game/net/gvg_battle/GvgBattlePushes.h"

namespace Varek::Manager::GvgBattle {

using Data::GvgBattle::GvgBattleUltimateArtStatusType;
using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Model::GvgBattle::GvgBattleGuildModelRepository;
using Model::GvgBattle::GvgBattleModelRepository;
using Model::UltimateArt::UltimateArtMethodMstModelRepository;

namespace {
constexpr TimeSpan earlyLook{0, 0, 4};
constexpr float attackEffectDelay = 0.1f, grayTime = 1, GrayOutImageAlpha = 0.2f, volumeStepTime = 0.1f;
constexpr int fullVolume = 10, duckedVolume = 5;  // tenths of the stored ones

Ptr<Config::Common::ICharacterSoundConfig> Sounds() {
  return DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>();
}

int UltimateArtCountOf(int guildId) {
  const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildId);
  return guild ? guild->ultimateArtCount : 0;
}

// Works from the stored volumes, read anew on each call, so repeated steps do not pile up: 5
// tenths of a stored 0.8 give 0.4.
void SetVolumes(int tenths) {
  const auto stored = Data::OptionSetting::VolumeConfigValue::GetVolumeConfigValue();
  const float share = static_cast<float>(tenths) / fullVolume;
  const auto sound = SoundManager::Instance();
  sound->SetVolume(SoundType::Bgm, stored.bgmVolume * share);
  sound->SetVolume(SoundType::Se, stored.seVolume * share);
  sound->SetVolume(SoundType::Voice, stored.voiceVolume * share);
}
}  // namespace

GvgBattleUiManager& GvgBattleGods::Hud() const { return *GetComponent<GvgBattleUiManager>(); }

void GvgBattleGods::Init(Ref<Image> gray, Ref<Image> cover, Ref<GvgBattleUiResourceManager> resources) {
  grayOutImage = std::move(gray);
  replayPopupCoverImage = std::move(cover);
  uiResourceManager = std::move(resources);
  ultimateArtStatusView->hidesFilm = [this] { return Hud().SpModeCheck() || Hud().gvgTime >= Hud().gvgTimeLimit; };
}

// A status below the one before means that nobody has called the god, or that its power has ended. Whose line was away
// until the next god came may find that one at the same status, or further on.
void GvgBattleGods::FollowUltimateArt(const GvgBattleUltimateArtValue* art, GvgBattleSiegeMode siegeMode) {
  using enum GvgBattleUltimateArtStatusType;
  // Nobody calling counts as OutTime, so art is set wherever type is something else; the
  // dereference below relies on that.
  const auto type = art ? art->Status() : OutTime;
  const int status = static_cast<int>(type);
  // While shownGodArtMstId is still 0, a first god does not count as another one.
  const bool isAnother = type != OutTime && shownGodArtMstId && art->artMstId != shownGodArtMstId;
  if (status < ultimateStatusType || isAnother) EndUltimateArt(status);
  // Puts the window away in both states. Asking the animator first keeps this from being repeated
  // once it is hidden.
  if ((type == OutTime || type == InTime) && !ultimateArtStatusView->CheckAnimatorStatus("GvgBattleUltimateHide")) {
    if (ultimateArtStatusView->AnimatorGetStatus() > 0) ultimateArtStatusView->AnimatorSetStatus(0);
    ultimateArtStatusView->AnimatorReset();
    ultimateArtStatusView->CheckSiegeModeRes(true, 0);
  }
  if (type != OutTime) {
    CheckUltimateArt(*art, siegeMode);
  } else {
    checkUltimateStayView = false;
    shownGodArtMstId = 0;
  }
  // EnterUltimateStatus can raise the cover at WaitExec. This lowers it when the wait is over, or
  // when the guild has left the field and that method is not reached.
  if (replayPopupCoverImage && (type != WaitExec || siegeMode != GvgBattleSiegeMode::Field))
    replayPopupCoverImage->GetObject().SetActive(false);
}

void GvgBattleGods::EndUltimateArt(int status) {
  Log::Warning("End Ultimate Summon (Fail or Buff-time End)");
  // EnterUltimateStatus slides an icon in at InTime, so a call that ends during PrePare has none
  // to take away.
  if (ultimateStatusType != static_cast<int>(GvgBattleUltimateArtStatusType::PrePare)) {
    ultimateArtStatusView->AnimatorReset();
    ultimateArtBuffIconOwn->SlideOut();
    ultimateArtBuffIconEnemy->SlideOut();
  }
  UltimateCountUpSkillView(false, nullptr);
  UltimateArtAffectToCard(false, 0);
  // Not set to the given status: CheckUltimateArt must find a difference to enter the new god's
  // state, even if both gods are at the same one.
  ultimateStatusType = static_cast<int>(GvgBattleUltimateArtStatusType::OutTime);  // another god may be there already
  shownGodArtMstId = 0;
  checkUltimateStayView = false;
  ultimateArtStatusView->AnimatorSetStatus(status);
  ultimateArtStatusView->CheckSiegeModeRes(true, status);
}

void GvgBattleGods::CheckUltimateArt(const GvgBattleUltimateArtValue& art, GvgBattleSiegeMode siegeModeCheck) {
  using enum GvgBattleUltimateArtStatusType;
  const auto& window = ultimateArtStatusView;
  if (siegeModeCheck != GvgBattleSiegeMode::Field) {
    // The exchange is reached only up to AttackEff. It sets the flag, so later situations in the
    // same siege skip the drawing.
    if (art.status <= static_cast<int>(AttackEff) && !std::exchange(checkUltimateStayView, true)) {
      ShowGod(art);  // it may have come only now
      window->CheckSiegeModeRes(false, art.status);
    }
    // Leaves ultimateStatusType as it was, so back on the field a status that has moved on
    // meanwhile is still noticed and entered.
    return;
  }
  checkUltimateStayView = false;
  window->CheckSiegeModeRes(true, art.status);
  if (art.status != ultimateStatusType) EnterUltimateStatus(art);

  const DateTime start = ServerTime::GetConvertTimeFromJst(art.startPrepareTime);
  const DateTime end = ServerTime::GetConvertTimeFromJst(art.endPrepareTime);
  // Opens the contest up to earlyLook before its start, while the status is still PreEffect. The
  // flag lets this happen once per god; EnterUltimateStatus clears it.
  if (art.Status() == PreEffect && !prepareConditionViewCheck && start - Hud().gvgTime <= earlyLook) {
    prepareConditionViewCheck = true;
    window->AnimatorSetStatus(static_cast<int>(PrePare));
  }
  const auto battle = GvgBattleModelRepository::FindCurrent();
  if (battle.IsPrepareUltimateArt()) {
    const auto method = UltimateArtMethodMstModelRepository::GetByUltimateArtMethodMstId(art.ultimateArtMethodMstId);
    window->UpdateCount(UltimateArtCountOf(Hud().ownGuildId), UltimateArtCountOf(Hud().enemyGuildId));
    // The share of time left: for a contest from 0 to 60 s, a clock at 15 s gives 45 / 60 = 0.75.
    // An empty span would divide by zero.
    if (end > start)
      window->SetTimeLeft(static_cast<float>((end - Hud().gvgTime).TotalSeconds() / (end - start).TotalSeconds()));
    UltimateCountUpSkillView(true, &method);
  } else {
    UltimateCountUpSkillView(false, nullptr);
  }
  // Repeated with each situation, so cards that join the hand meanwhile get the effect too.
  // EndUltimateArt takes it off.
  if (battle.IsPlayUltimateArt() && art.winGuildDataId == Hud().ownGuildId)
    UltimateArtAffectToCard(true, art.ultimateArtMethodMstId);
}

void GvgBattleGods::EnterUltimateStatus(const GvgBattleUltimateArtValue& art) {
  using enum GvgBattleUltimateArtStatusType;
  const auto status = art.Status();
  // Must be read before ultimateStatusType is overwritten. Coming from OutTime straight to PrePare
  // or beyond means that PreEffect, and its ShowGod, was missed.
  const bool isLate = ultimateStatusType == static_cast<int>(OutTime) && status >= PrePare;
  if (isLate) Log::Debug("Reset Data");
  ultimateStatusType = art.status;
  ultimateArtStatusView->AnimatorSetStatus(art.status);
  if (isLate || status == PreEffect) ShowGod(art);
  if (!Hud().SpModeCheck()) AnnounceUltimateStatus(status);
  if (status == PreEffect) prepareConditionViewCheck = false;
  if (status == WaitExec)
    ultimateArtStatusView->PrepareUltimateArtMovie(art.artMstId, art.winGuildDataId == Hud().ownGuildId);
  if (replayPopupCoverImage && status >= WaitExec) replayPopupCoverImage->GetObject().SetActive(status == WaitExec);
  if (status == InTime)
    (art.winGuildDataId == Hud().ownGuildId ? ultimateArtBuffIconOwn : ultimateArtBuffIconEnemy)->SlideIn();
}

void GvgBattleGods::AnnounceUltimateStatus(GvgBattleUltimateArtStatusType status) {
  using enum GvgBattleUltimateArtStatusType;
  if (status == PreEffect || status == PrePare)
    CurrentScreen::Send<IGvgBattleUiEventHandler>([](auto& screen) { screen.OnScreenCameraShakeWithTime(1); });
  if (status == PreEffect) SoundManager::Instance()->Play(Sounds()->SeUltimateArtReady());
  if (status == PrePare) SetUltimateArtEffectV2(true);
  if (status == WaitExec) SoundManager::Instance()->Play(Sounds()->SeUltimateArtSuccess());
}

void GvgBattleGods::ShowGod(const GvgBattleUltimateArtValue& art) {
  shownGodArtMstId = art.artMstId;
  // God types count from 1: type 3 takes names[2], while 0 or a type beyond the list gives no
  // picture.
  const auto pictureIn = [&art](const std::vector<std::string>& names) -> SpritePtr {
    const int godType = Model::Art::ArtMstModelRepository::GetGodTypeByArtId(art.artMstId);
    return godType > 0 && godType <= std::ssize(names) ? SpriteSource::Find(names[static_cast<size_t>(godType - 1)])
                                                       : nullptr;
  };
  const SpritePtr face = pictureIn(uiResourceManager->ultimateSummonFace);
  const bool hasCircles = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
  if (face)
    ultimateArtStatusView->UltimateSummonChangeFace(
        face, hasCircles ? pictureIn(uiResourceManager->ultimateArtIconCircle) : nullptr);
  ultimateArtStatusView->CircleFrontButton()->SetId(art.ultimateArtMethodMstId);
  for (BuffIcon* icon : {ultimateArtBuffIconOwn.Get(), ultimateArtBuffIconEnemy.Get()})
    icon->ShowGod(art.ultimateArtMethodMstId, face);
  ultimateArtStatusView->InitCondition(art.artMstId, art.ultimateArtMethodMstId);
}

void GvgBattleGods::OnUpdate() {
  const auto& art = GvgBattleDataManager::Instance().gvgBattleUltimateArt;
  if (art && art->winGuildDataId == Hud().ownGuildId && GvgBattleModelRepository::FindCurrent().IsPlayUltimateArt())
    ultimateArtBuffIconOwn->ShowTime(ServerTime::GetConvertTimeFromJst(art->endTime) - Hud().gvgTime);
}

// --- On the cards

void GvgBattleGods::UltimateCountUpSkillView(bool enable,
                                             const Model::UltimateArt::UltimateArtMethodMstModel* recordData) {
  // An empty list matches no card, so switching off clears each mark. With elements 1 and 3, a
  // card of type 2 loses its mark in the same pass that marks the others.
  const auto elements = enable && recordData ? recordData->GetValidElementList() : std::vector<int>();
  for (const auto& card : Hud().Hand().Cards())
    card->UltimateCountUpSkillView(std::ranges::count(elements, card->cardDetailType) > 0);
}

// Switching on touches only the fitting cards and leaves the others as they are. Switching off
// reaches the whole hand whatever its elements, so EndUltimateArt can pass 0 as the id.
void GvgBattleGods::UltimateArtAffectToCard(bool onOff, int ultimateArtMstId) {
  const auto elements =
      UltimateArtMethodMstModelRepository::GetByUltimateArtMethodMstId(ultimateArtMstId).GetValidElementList();
  for (const auto& card : Hud().Hand().Cards())
    if (!onOff || std::ranges::count(elements, card->cardDetailType) > 0)
      card->SkillBuffEffectAttributeView(0, onOff, true);
}

// --- The film

void GvgBattleGods::UltimateArtMovieEnd(int artMstId, bool isOwn) {
  StartTask(ultimateArtStatusView->StartAffect());
  StartTask(ultimateArtStatusView->UltimateAttackEffect(attackEffectDelay, artMstId, isOwn));
}

void GvgBattleGods::TestSinmaMovie(int sinmaNum) { ultimateArtStatusView->UltimateArtMoviePlay(sinmaNum, true); }

// --- The hunt for SP

void GvgBattleGods::HideForHunt() {
  // ultimateStatusType is left alone, because ShowAfterHunt restores the window from it.
  ultimateArtStatusView->AnimatorReset();
  ultimateArtStatusView->UltimateSuccessEffectView(false);
  ultimateArtStatusView->ParticleViewSet(false);
}

void GvgBattleGods::ShowAfterHunt(bool isField) {
  // The siege look applies only before WaitExec. Otherwise the animator returns to the last status
  // entered, which may have changed during the hunt.
  if (checkUltimateStayView && ultimateStatusType < static_cast<int>(GvgBattleUltimateArtStatusType::WaitExec)) {
    ultimateArtStatusView->CheckSiegeModeRes(isField, ultimateStatusType);
  } else {
    Log::Warning("~~~~ Affect reset ~~~~~~");
    ultimateArtStatusView->AnimatorSetStatus(ultimateStatusType);
    StartTask(ultimateArtStatusView->StartAffect());
  }
  ultimateArtStatusView->UltimateSuccessEffectView(true);
  ultimateArtStatusView->ParticleViewSet(true);
}

// --- While the guilds call

void GvgBattleGods::SetUltimateArtEffectV2(bool isSet) {
  // SetUltimateArtEffectV2Volume does not touch this flag: after true here and false there,
  // another true here ends at once and the sounds stay full.
  if (std::exchange(nowSetUltimateArtEffectV2, isSet) == isSet) return;
  SetUltimateArtEffectV2Volume(isSet);
  SetGrayOutImage(isSet);
  ultimateArtStatusView->SetArrowVectorEffect(isSet);
  ultimateArtStatusView->SetHeartBeatEffectObject(isSet);
}

void GvgBattleGods::SetGrayOutImage(bool isSet) {
  if (std::exchange(isGray, isSet) == isSet) return;
  // An old fade to 0 would otherwise go on and switch off an image that is wanted again.
  Tween::Kill(grayOutImage);
  grayOutImage->GetObject().SetActive(true);
  auto fade = Tween::Fade(grayOutImage, isSet ? GrayOutImageAlpha : 0, grayTime);
  if (!isSet) fade.OnComplete([this] { grayOutImage->GetObject().SetActive(false); });
}

// Whatever is asked last holds, also while it still moves.
void GvgBattleGods::SetUltimateArtEffectV2Volume(bool isSet) {
  // One running task is enough, as it reads this flag at each step; two would move volumeTenths at
  // double speed.
  isSetUltimateArtEffectV2Volume = isSet;
  if (!volumeAsync.IsRunning()) volumeAsync = StartTask(MoveVolume());
}

Routine GvgBattleGods::MoveVolume() {
  // Asked again at each step, so the sound can turn around midway. From 10 it goes 9, 8, 7, 6, 5;
  // if the wish changes at 7, it goes on with 8, 9, 10.
  const auto wanted = [this] { return isSetUltimateArtEffectV2Volume ? duckedVolume : fullVolume; };
  while (volumeTenths != wanted()) {
    volumeTenths += volumeTenths < wanted() ? 1 : -1;
    SetVolumes(volumeTenths);
    co_await Seconds(volumeStepTime);
  }
}

void GvgBattleGods::OnDestroy() {
  // The volumes are set on the shared SoundManager and would stay low after this component is
  // gone, so they jump back without steps.
  if (volumeTenths != fullVolume) SetVolumes(fullVolume);
}

}  // namespace Varek::Manager::GvgBattle
