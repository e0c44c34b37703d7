/*
 * Counts a summoned art down to its start and then to its end, on a clock that each activation
 * sets and each late update moves on. ActivateTimer takes in the times and, for another art,
 * begins anew; OnUpdate then drives Prepare and Play, which change the phase, tell the hud and
 * block the list of arts. DisableTimer slides the view back and hides it. Init has to come before
 * the first activation, because hud and userModel are used without a check.
 */
#include "game/view/common/battle/BattleArtTimerView.h"

#include "common/core/ObjectExtension.h"
#include "engine/core/Time.h"
#include "engine/data/Format.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/asset_bundle/art/ArtAssetLoader.h"
#include "game/event_handler/battle/IBattleEventHandler.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::View::Common {

namespace {
constexpr float SlideWay = 150, SlideTime = 0.5f, HideTime = 1, ClockTime = 1.6f;
}

void BattleArtTimerView::OnCreate() {
  beforePosition = GetObject().GetTransform().AnchoredPosition();
  GetObject().SetActive(false);
}

void BattleArtTimerView::Init(Ref<IArtTimerHud> value, Ptr<UserModel> user) {
  hud = std::move(value);
  userModel = std::move(user);
}

bool BattleArtTimerView::ActivateTimer(int art, int caller, int guild, DateTime now, DateTime start, DateTime end) {
  // Each push releases the hold; OnUpdate asks the hud again in the next frame of preparation.
  const bool wasHeld = std::exchange(isHeld, false);
  // Compared before artEndTime is overwritten: an end moved from 12:00:30 to 12:00:50 gives +20
  // seconds, one moved to 12:00:20 gives -10. A push that ends a hold shows no clock.
  if (GetObject().IsActive() && art == artMstID && end != artEndTime && !wasHeld) {
    // The older effect would otherwise hide the new clock when its own time is up.
    clockEffect.Stop();
    clockEffect = StartTask(PlayClockEffect(end - artEndTime));
  }
  nowTime = now;
  artStartTime = start;
  artEndTime = end;
  if (wasHeld) diffTime = start - now;  // it was not counted meanwhile
  // A repeated push for the art on show only corrects the times; sliding in, popups and icon are
  // not repeated.
  if (viewCheck && art == artMstID) {
    // Its end has been moved in the moment in which it was reached here.
    if (phase == Phase::None && now < end) phase = Phase::Acting;
    return false;
  }

  GetObject().SetActive(true);
  artMstID = art;
  usedPlayerID = caller;
  guildID = guild;
  if (now > start) Log::Debug("{}", WithColor("Own Nightmare Already Started", "yellow"));
  if (caller == userModel->userId)
    CurrentScreen::Send<EventHandler::Battle::IBattleEventHandler>([](auto& screen) { screen.OnPlayArtVoice(); });
  const auto master = Model::Art::ArtMstModelRepository::GetByArtId(art);
  if (!master.IsMstExist()) return false;
  artMstModel = master;

  iconLoad.Stop();
  iconLoad = StartTask(LoadIcon());
  // An art that is met after its start skips this popup; Prepare then tells that it has begun.
  if (isOwn && now <= start) TellWhoCalled(true);
  FillButton();
  // Has to be asked before BeginPreparing, which resets the flag that IsSeeking reads.
  if (IsSeeking()) {
    StartTask(SlideInForReplay());
  } else {
    SlideIn();
  }
  // The art before was still acting, so the list is released and refreshed before the new
  // preparation blocks it.
  if (phase == Phase::Acting) BlockArts(false, true);
  BeginPreparing();
  return true;
}

void BattleArtTimerView::DisableTimer() {
  if (!std::exchange(viewCheck, false)) return;
  isHeld = false;
  nowTime = artEndTime;  // what is being counted ends with the next frame
  // Delay and slide take 0.5 seconds each, so the view is switched off after 1 second, when it is
  // back in its place. An activation meanwhile sets viewCheck again and keeps it visible.
  Invoke("DisableTimerHide", HideTime, [this] {
    if (viewCheck) return;
    ShowClock(false);
    GetObject().SetActive(false);
  });
  slide.Kill();
  slide = Tween::Move(this, beforePosition, SlideTime).SetDelay(SlideTime).SetEase(Ease::InQuad).OnComplete([this] {
    if (!viewCheck) usedPlayerID = 0;
  });
}

void BattleArtTimerView::OnUpdate() {
  if (phase == Phase::Preparing) {
    // Once held, it stays so until the next push or DisableTimer, even if the hud no longer says
    // so. Prepare is not called meanwhile, so the time on show stands still.
    isHeld = isHeld || hud->HoldsArt();
    if (!isHeld) Prepare(false);
    return;
  }
  if (phase == Phase::Acting) Play();
}

void BattleArtTimerView::OnLateUpdate() {
  // A start that has already passed would give a negative time; it is shown as zero.
  const TimeSpan left = std::max(diffTime, TimeSpan());
  if (isOwn) timerText->SetText(Format("{0:D2}:{1:D2}", left.Minutes(), left.Seconds()));
  nowTime = nowTime.AddSeconds(Time::Delta());
}

void BattleArtTimerView::BeginPreparing() {
  phase = Phase::Preparing;
  viewCheck = true;
  isResetTimerForReplay = false;
  ResetChangeTimerMode();
  Prepare(true);
}

void BattleArtTimerView::Prepare(bool isFirstFrame) {
  if (nowTime >= artStartTime) {
    phase = Phase::Acting;
    SeManager::PlayNightmareSe("se_gvg", isOwn);
    Log::Debug("{} Nightmare Buff Start", isOwn ? "Own" : "Enemy");
    if (isOwn && usedPlayerID > 0) TellWhoCalled(false);
    hud->StartSummonCutin(isOwn, artMstID, usedPlayerID);
    ChangeTimerMode();
    // Goes on in the same frame, so that the time on show already counts to the end.
    return Play();
  }
  // Counting stops here without hiding the view; the last time stays on it.
  if (!artButtonGroup || isEnd) {
    phase = Phase::None;
  } else if (IsSeeking()) {
    phase = Phase::None;
    DisableTimer();
  } else {
    diffTime = artStartTime - nowTime;
    BlockArts(true, isFirstFrame);
  }
}

void BattleArtTimerView::Play() {
  if (nowTime >= artEndTime) {
    phase = Phase::None;
    Log::Debug("Nightmare Buff End");
    if (isOwn) hud->ArtAffectToSkill(artMstID, false);  // the enemy's has changed no card
    BlockArts(false, true);
  } else if (!artButtonGroup || isEnd) {
    phase = Phase::None;
  } else {
    diffTime = artEndTime - nowTime;
    BlockArts(true, false);
    // This can't go round in circles: Prepare calls Play only once artStartTime is reached.
    if (nowTime < artStartTime) BeginPreparing();  // the server has moved the start
  }
}

void BattleArtTimerView::ShowActing(bool isActing) {
  buffEffect->GetObject().SetActive(isActing);
  waitingMask->GetObject().SetActive(!isActing);
}

// The enemy's art leaves the player's list alone. A refresh makes BattleArtList fetch its arts
// again, so it is asked for when a phase begins or ends and not in every frame.
void BattleArtTimerView::BlockArts(bool artBlock, bool isRefresh) const {
  if (isOwn && artButtonGroup) artButtonGroup->UpdateArtCardStatus(artBlock, isRefresh);
}

void BattleArtTimerView::TellWhoCalled(bool isNew) const {
  const auto caller = hud->FindArtCaller(usedPlayerID);
  // An unknown caller still gets the popup, with an empty name and no character.
  if (!caller) return hud->ArtUsePopup(isNew, artMstModel, "", nullptr);
  hud->ArtUsePopup(isNew, artMstModel, caller->name,
                   Model::Character::CharacterModelRepository::GetByCharacterMstId(caller->baseCharacterMstId));
}

void BattleArtTimerView::FillButton() {
  if (button) {
    button->artMstId = artMstID;
    button->usedPlayerID = usedPlayerID;
    button->isOwn = isOwn;
  }
  if (guildButton) {
    guildButton->artMstId = artMstID;
    guildButton->artCallPlayerID = usedPlayerID;
    guildButton->isOwnSide = isOwn;
    guildButton->guildIDCheck = guildID;
  }
}

Routine BattleArtTimerView::LoadIcon() {
  // Taken once, before the first icon replaces it; later loads fall back on the same picture.
  if (!placeholder) placeholder = prepareImage->Sprite();
  prepareImage->SetSprite(placeholder);  // not that of the art before
  const auto card = battleType == CurrentBattleType::Quest ? CardMstModelRepository::GetByQuestArtMstId(artMstID)
                                                           : CardMstModelRepository::GetByArtMstId(artMstID);
  if (!card) co_return;
  const auto icon =
      co_await ArtAssetLoader::LoadArtIconSprite(card->kind, card->kindDetail, card->attribute, card->modeType);
  if (icon) prepareImage->SetSprite(icon);
}

void BattleArtTimerView::SlideIn() {
  slide.Kill();
  // The target is reckoned from the resting place, so repeated slides don't add up: from a resting
  // x of 20, the own side goes to 170 and the enemy's to -130.
  slide =
      Tween::Move(this, beforePosition + Vector2{isOwn ? SlideWay : -SlideWay, 0}, SlideTime).SetEase(Ease::OutSine);
}

Routine BattleArtTimerView::SlideInForReplay() {
  co_await Seconds(SlideTime);
  // A slide back from DisableTimer may still be running, and SlideIn would kill it halfway.
  co_await slide;
  SlideIn();
}

bool BattleArtTimerView::IsSeeking() const {
  return isResetTimerForReplay &&
         ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGvgRecord);
}

Routine BattleArtTimerView::PlayClockEffect(TimeSpan gained) {
  // The caller rules out zero. A gain of -10 seconds is a shortening: trigger 2, the second
  // sprite, and the number turned positive for the text.
  const bool isRewound = gained > TimeSpan();
  ShowClock(hud->ShowsArtClock());
  timeEffect->Trigger(isRewound ? 1 : 2);
  artClockBackImage->SetSprite(SpriteSource::Find(artClockBackSprites->at(isRewound ? 0 : 1)));
  artClockText->SetText(isRewound
                            ? LocalizationManager::Localize(22972, "巻き戻し成功")
                            : Format("{0}", -gained.TotalSeconds()) + LocalizationManager::Localize(22973, "秒短縮"));
  co_await Seconds(ClockTime);
  ShowClock(false);
}

void BattleArtTimerView::ShowClock(bool isShown) {
  artClockBackImage->GetObject().SetActive(isShown);
  artClockText->GetObject().SetActive(isShown);
  timeEffect->GetObject().SetActive(isShown);
}

}  // namespace Varek::View::Common
