/*
 * Runs the cards in the player's hand, the arts with their timers and badges, and the values,
 * bubbles and chat lines drawn over the stage. Card work goes through Hand(), whose cards carry
 * the useCheck and coolTime set here. Using a card also calls HoldActions, so the hand shares one
 * pause between actions with the siege and recovery actions. CheckArtStart reads the guild models,
 * drives both art timers and then puts an art's effect on the cards or clears it. The last value
 * shown is kept in uiTemporalObj, and a change to the field waits until that is gone.
 */
#include "common/manager/sound/SoundManager.h"
#include "engine/data/Text.h"
#include "framework/common/DefaultContainer.h"
#include "game/config/common/ICharacterSoundConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ContentsBlocker.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/card/CardMstModel.h"
#include "game/model/chat/ChatStampMstModel.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/util/PlayerText.h"
#include "game/util/Shortened.h"
#include "game/view/common/battle/BattleCardLooks.h"

// The display's share in the hand and the arts of a guild battle, and what is said and counted over its stage.
namespace Varek::Manager::GvgBattle {

using EventHandler::GvgBattle::IGvgBattleUiEventHandler;
using Model::GvgBattle::GvgBattleGuildModelRepository;
using View::GvgBattle::GvgBattleChatLine;
using View::GvgBattle::GvgBattleChatStrip;
using View::GvgBattle::GvgBattleHand;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {
// HoldActions keeps a constant of the same name and value in the modes' source. Change both
// together, or the cards' cool time and the pause on actions would end at different moments.
constexpr float actionDelayTime = 4, refreshWait = 0.01f, refreshDelay = 0.1f;
constexpr float liftByPlayer = 50, liftByComputer = 5;
constexpr TimeSpan noChangeBeforeStart{0, 0, 10};
constexpr int losingComboChanceFront = 4;  // an art's lasting effect

constexpr Color PinMessageColor{1, 0.71f, 0.1f, 1};
constexpr int GvgV2FontSize = 24, MessageMaxLength = 21, PinMessageMaxLength = 14;
// ViewChatTextInStage checks types against the range from Text to Pin, so a new type has to lie
// between them or the check must move.
enum ChatType { Text = 0, FixedText = 1, Stamp = 2, Pin = 3 };

bool IsColosseumV2() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
}

std::string Shortened(const std::string& text, int longest) {
  // The second limit is one below the first: 21 and 20 for a chat message, 14 and 13 for a pin.
  return Util::Shortened(text, longest, longest - 1, "..");
}

int ChatFont() { return IsColosseumV2() ? GvgV2FontSize : 0; }
}  // namespace

// --- The hand

Routine GvgBattleUiManager::DeckCardAssetLoad(std::vector<int> cardMstIds) {
  return deckCardAssets->Load(std::move(cardMstIds));
}

void GvgBattleUiManager::DeckAllRefresh() { Hand().DeckAllRefresh(refreshWait, refreshDelay); }
void GvgBattleUiManager::DeckRefreshWhenOutdated() {
  if (Hand().IsOutdated()) DeckAllRefresh();
}

// With isForce the refresh waits until the hand has stopped dealing; without it the refresh comes
// at once. The sound plays before that wait in either case.
Routine GvgBattleUiManager::DeckReloadFromServer(bool isForce) {
  SoundManager::Instance()->Play(DefaultContainer::Resolve<Config::Common::ICharacterSoundConfig>()->SeDeckReload());
  while (isForce && Hand().IsDealing()) co_await NextFrame();
  DeckAllRefresh();
}

// Returns true only when the card was really used. While the hand is being dealt nothing happens,
// and the caller gets false.
bool GvgBattleUiManager::OnMyActionSkill(int cardDataId, bool isAuto) {
  if (Hand().IsDealing()) return false;
  const auto used = Hand().FindCard(cardDataId);
  if (!used) {
    // The caller named a card that the hand doesn't hold, so the two are out of step; the hand is
    // dealt anew and no pause on actions begins.
    DeckAllRefresh();
    return false;
  }
  HoldActions();
  View::Common::Battle::PlayUseEffect(uiResourceManager->useCardEffect, *used);
  used->Leave(isAuto ? liftByComputer : liftByPlayer);
  // The used card is leaving the hand, so only the others get the cool time, which runs as long as
  // the pause begun by HoldActions.
  for (const auto& card : Hand().Cards())
    if (card != used) card->coolTime = actionDelayTime;
  Hand().DeckRefreshSkill();
  return true;
}

void GvgBattleUiManager::DeckRefreshDelayTimeCheck() { Hand().DeckRefreshDelayTimeCheck(); }

// Acts only when no card is active. A member played by the computer is supplied from its SP and
// returns before the button is touched; for a player the button is switched off while the deck is
// changing and otherwise brought up to date.
void GvgBattleUiManager::DeckNullCheck() {
  const auto own = Members::FindOwn();
  if (!own || GvgBattleHand::HasActiveCards()) return;
  if (own.IsAi()) return SupplyForComputer(own->gvgSp);
  if (IsDeckChanging)
    Hand().SetSupplyCardButtonActive(false);
  else
    Hand().UpdateSupply();
}

void GvgBattleUiManager::SetSupplyCardButtonActive(bool flag) { Hand().SetSupplyCardButtonActive(flag); }
bool GvgBattleUiManager::IsSupplyCardButtonActive() const { return Hand().IsSupplyCardButtonActive(); }

// Once the battle is on, only with an empty hand.
bool GvgBattleUiManager::CanChangeDeck() const {
  // Both lookups may come back empty, so they are tested first in the condition below, before
  // anything is read from them.
  const auto own = Members::FindOwn();
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  // Before the start, cards in hand are no obstacle as long as more than noChangeBeforeStart
  // remains. At exactly that span, and after the start, when the difference is negative, the hand
  // has to be empty. The member's own waiting time must also lie before the battle's current time.
  return own && guild && isDeckChangePossible && !SpModeCheck() && !isBattleEnded &&
         (gvgStartTime - gvgTime > noChangeBeforeStart || Hand().Cards().empty()) &&
         own.DeckChangeAvailableTime() < Model::GvgBattle::GvgBattleModelRepository::FindCurrent().Time() &&
         guild.SiegeMode() == GvgBattleSiegeMode::Field;
}

void GvgBattleUiManager::SetDeckChangeButton() {
  if (IsSpectate) return;
  if (!userModel) return Log::Debug("<color=#ffff00>GvgBattleUiManager.userModel is null.</color>");
  const auto& button = menu->sheet->deckChangeButton;
  // The two states differ: the button is shown whenever deck changes are possible in this battle,
  // but takes touches only while CanChangeDeck agrees at this moment. It must be set again when
  // one of those conditions changes.
  button->GetObject().SetActive(isDeckChangePossible);
  button->SetInteractable(CanChangeDeck());
}

void GvgBattleUiManager::SetDeckChangeBadge() {
  if (!IsSpectate) menu->menuButtonBadge->GetObject().SetActive(CanChangeDeck());
}

void GvgBattleUiManager::SkillBlock(bool enable) { Hand().SkillBlock(enable); }
void GvgBattleUiManager::AllDeckTouchBlock(bool enable) {
  footer->skillGroup->allTouchBlockMask->GetObject().SetActive(enable);
}
void GvgBattleUiManager::LockOtherSkillUse() { SkillActionButtonActivate(true); }
// True marks the cards as taken, which is how LockOtherSkillUse holds them; the changes to field
// and siege pass false to free them again.
void GvgBattleUiManager::SkillActionButtonActivate(bool active) {
  for (const auto& card : Hand().Cards()) card->useCheck = active;
}

void GvgBattleUiManager::SkillNameView(int rare, const std::string& skillName) {
  mainView->SkillNameView(rare, skillName);
}

void GvgBattleUiManager::SkillDetailInit(int skillMstId, int cardDataId) {
  // The card goes along only where the V2 content is available, and is null as well when the hand
  // has no card of that id.
  const auto card = IsColosseumV2() ? Hand().FindCard(cardDataId) : nullptr;
  const auto detail = Instantiate(uiResourceManager->battleSkillDetailView, &GetObject());
  detail->GetObject().SetSiblingIndex(mainView->GetObject().SiblingIndex() + 1);  // no values stand over it
  detail->Init(skillMstId, card);
}

// --- Arts

Routine GvgBattleUiManager::DeckArtAssetLoad(std::vector<int> cardMstIds) {
  return deckArtCardAssets->Load(std::move(cardMstIds));
}

SpritePtr GvgBattleUiManager::GetDeckArtAsset(int cardMstId) const { return deckArtCardAssets->Find(cardMstId); }

// Has to be called repeatedly, as it compares the guilds' present state with the timers and has no
// event of its own. An art that is only being prepared already runs the timer, but has no effect
// on the cards yet.
void GvgBattleUiManager::CheckArtStart() {
  const DateTime now = Model::GvgBattle::GvgBattleModelRepository::FindCurrent().Time();
  // True when the timer has begun anew.
  const auto follow = [now](const auto& guild, ArtTimer& timer) {
    // The guild is tested before its state is read; with no guild, or no art playing or in
    // preparation, the timer is switched off and the result is false.
    if (guild && (guild.IsPlayArt() || guild.IsPrepareArt()))
      return timer.ActivateTimer(guild.GetPlayingArtMstID(), guild.ArtCallUserId(), guild->guildDataId, now,
                                 guild.ArtStartTime(), guild.ArtEndTime());
    timer.DisableTimer();
    return false;
  };
  const auto own = GvgBattleGuildModelRepository::FindByGuildDataId(ownGuildId);
  // The tab closes only when the timer has begun anew and this player called the art, so later
  // calls during the same art leave a tab opened again alone.
  if (follow(own, *ownArtTimer) && userModel && own.ArtCallUserId() == userModel->userId) ArtTabClose();
  if (own && own.IsPlayArt())
    ArtAffectToSkill(own.ArtMstId(), true);
  else
    ArtAffectAllClear();
  // Only the timer matters for the enemy; the result is dropped, since the enemy's art neither
  // closes the tab nor marks cards here.
  follow(GvgBattleGuildModelRepository::FindByGuildDataId(enemyGuildId), *enemyArtTimer);
}

void GvgBattleUiManager::SetEternalArtBadge() {
  // The badge is given the timer's active state as it stands at the call, so update the timers
  // first. A guild that isn't found leaves its badge as it was.
  const auto show = [](bool isOwns, int guildId, EternalArts& badge, const ArtTimer& timer) {
    if (const auto guild = GvgBattleGuildModelRepository::FindByGuildDataId(guildId))
      badge.Init(isOwns, timer.GetObject().IsActive(), static_cast<int>(guild->gvgBattleEternalArtRecordList.size()),
                 guildId);
  };
  show(true, ownGuildId, *ownEternalArtView, *ownArtTimer);
  show(false, enemyGuildId, *enemyEternalArtView, *enemyArtTimer);
}

void GvgBattleUiManager::ArtAffectToSkill(int artMstID, bool onOff) {
  const auto art = Model::Art::ArtMstModelRepository::GetByArtId(artMstID);
  if (art->durationEffectType == losingComboChanceFront) {
    // Taken once before the loop, so that each card is judged by the same conditions.
    const auto now = View::GvgBattle::GvgBattleCardConditions::Now();
    for (const auto& card : Hand().Cards()) card->SkillBuffEffectLosingComboChanceFront(now, onOff);
  }
  // Runs for whatever effect type the art has, in addition to the special case above.
  for (const auto& card : Hand().Cards()) View::Common::Battle::ArtAffectToCard(*card, art, onOff);
}

void GvgBattleUiManager::ArtAffectAllClear() {
  for (const auto& card : Hand().Cards()) card->ClearBuffView();
}

void GvgBattleUiManager::ArtUsePopup(bool isNew, const Model::Art::ArtMstModel& artMstModel,
                                     const std::string& playerName,
                                     Ptr<Model::Character::CharacterModel> characterModel) {
  // Without a character there is nothing to present, and the use passes without a popup.
  if (characterModel)
    StartTask(mainView->ShowArtUse(uiResourceManager->nightmareUserName, isNew, artMstModel, playerName,
                                   std::move(characterModel)));
}

void GvgBattleUiManager::ArtTabClose() { footer->closeArtTab->Open(); }
// Despite the name, true opens the tab to touches and false locks it. Outside the field it stays
// locked even for true; having no guild counts as field.
void GvgBattleUiManager::ArtTabLock(bool enable) {
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  const bool isField = !guild || guild.SiegeMode() == GvgBattleSiegeMode::Field;  // a new deck may come during a siege
  footer->openArtTab->SetInteractable(enable && isField);
}
void GvgBattleUiManager::OnArtPopupClose() { footer->skillGroup->artListViewGroup->ClosePopup(); }
void GvgBattleUiManager::SummonSkillUseProcess() { footer->skillGroup->artListViewGroup->ArtListRefresh(); }

void GvgBattleUiManager::SummonCutinStart(bool isOwn, int artmstId) {
  const auto guild = GvgBattleGuildModelRepository::FindOwn();
  // The scene is left out during the hunt for SP, during a movie and outside the field. A call
  // dropped here is not made up for later.
  if (SpModeCheck() || IsPlayingUltiMovie || !guild || guild.SiegeMode() != GvgBattleSiegeMode::Field) return;
  // While a replay is seeking, scenes from the time passed over must not start.
  if (IsSpectate && replayBar->isSeekBufferTime) return;
  StartTask(cutinSummonContainer->Play(isOwn, artmstId, CardMstModelRepository::GetByArtMstId(artmstId), [] {
    CurrentScreen::Send<IGvgBattleUiEventHandler>([](auto& screen) { screen.OnScreenCameraShakeWithTime(1); });
  }));
}

void GvgBattleUiManager::SummonVisibleTimeEnd(bool isOwn) { cutinSummonContainer->SummonVisibleTimeEnd(isOwn); }

// --- Over the stage

// Healing and buffs belong to the field.
void GvgBattleUiManager::ShowActionValue(int damage, ActionFlag actionflag, float typeSize, Vector3 targetObjPos,
                                         bool isOwns, bool isMyCharacter) {
  // Damage and misses are shown in each mode; other flags have to pass the test for the field.
  if (actionflag != ActionFlag::Damage && actionflag != ActionFlag::Miss) {
    const auto guild = GvgBattleGuildModelRepository::FindOwn();
    const auto mode = guild ? guild.SiegeMode() : GvgBattleSiegeMode::Transition;
    // While isSetBattleMode is false a change is unfinished and the test turns round: Siege passes
    // and Field doesn't. A missing guild gives Transition, which passes in neither case.
    const bool isField = isSetBattleMode ? mode == GvgBattleSiegeMode::Field : mode == GvgBattleSiegeMode::Siege;
    if (!isField) return;
  }
  // ChangeToField waits while this is set, so the object has to go away by itself for that change
  // to get on.
  uiTemporalObj = mainView->ShowActionValue(damage, actionflag, typeSize, targetObjPos,
                                            uiSceneCameraGroup->statusUiRoot->getTargetPositionAtFrontCamera, isOwns,
                                            isMyCharacter);
}

void GvgBattleUiManager::ViewChatTextInStage(const std::string& val, const Model::Chat::ChatStampMstModel& stampModel,
                                             int type, Ref<SceneObject> target) {
  // An unknown type is dropped here, before the choice below would treat it as plain text.
  if (type < Text || type > Pin) return;
  const auto bubble = type == Stamp ? mainView->ShowChatStamp(target.Get(), stampModel)
                                    : mainView->ShowChatText(target.Get(), val, type == Pin);
  StartTask(FollowTarget(bubble, target));
}

// --- The chat's lines

void GvgBattleUiManager::ViewChatTextInTextLine(int userID, const std::string& val) {
  const auto speaker = Members::FindByUserId(userID);
  if (!speaker || !speaker.IsOurSide()) return;
  // Only the message is shortened, so a long name never eats into its 21 characters.
  const GvgBattleChatLine line{.text = WithoutEffect(speaker->name) + ":" + Shortened(val, MessageMaxLength),
                               .fontSize = ChatFont()};
  // Both strips get the line, so the one in the hunt's view is up to date whichever of them is on
  // show.
  for (GvgBattleChatStrip* strip : {chatStrip.Get(), spModeView->chatStrip.Get()})
    strip->ShowMessage(uiResourceManager->chatTextScroll, line);
}

void GvgBattleUiManager::ViewPinChatTextInPinTextLine(int userID, const std::string& val) {
  const auto speaker = Members::FindByUserId(userID);
  if (!speaker || !speaker.IsOurSide()) return;
  // Two pins are kept at most and the oldest goes first: with A and B standing, C leaves B and C.
  // Dropping before adding keeps the size at one or two, which the access to pins[0] and pins[1]
  // below relies on.
  if (pins.size() == 2) pins.erase(pins.begin());
  pins.push_back({Shortened(val, PinMessageMaxLength), ChatFont(), PinMessageColor});
  for (GvgBattleChatStrip* strip : {chatStrip.Get(), spModeView->chatStrip.Get()})
    strip->ShowPins(uiResourceManager->chatTextScroll, pins[0], pins.size() == 2 ? &pins[1] : nullptr);
}

}  // namespace Varek::Manager::GvgBattle
