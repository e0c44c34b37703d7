#include "engine/core/Time.h"
#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// The hand while the computer plays for the player. Where the two disagree, it is read anew from the server.
namespace Varek::Manager::GvgBattle {

using View::GvgBattle::GvgBattleHand;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {
constexpr float supplyDelay = 4;  // after the last card, as long as its action lasts
constexpr float patience = 10;    // for a card that the hand doesn't show yet
}  // namespace

void GvgBattleUiManager::AutoModeButtonActivate(bool active) {
  automodeMaskVisible = active;
  footer->autoModeMaskSkill->GetObject().SetActive(active);
  menu->sheet->autoModeMaskMenu->GetObject().SetActive(active);
  footer->autoPlayButtonBaseMenu->toggle(active);
  AutoModeRegetCurrentDeckData();
}

void GvgBattleUiManager::AutoModeRegetCurrentDeckData() {
  usedCards.clear();
  if (IsSpectate || isBattleEnded) return;
  const auto follow = [this](const auto&) {
    checkReloadDeck = false;
    const bool hasCards = GvgBattleHand::HasActiveCards();
    Log::Debug("AutoModeRegetCurrentDeckData {}", hasCards ? "DeckRefresh" : "Count() == 0");
    if (hasCards) {
      StartTask(DeckReloadFromServer(true));
    } else {
      DeckAllRefresh();
      DeckNullCheck();
    }
  };
  const auto giveUp = [this](const std::vector<BriscResError>& errors) {
    checkReloadDeck = false;  // the next situation tries again
    if (!isBattleEnded) QuestBattleApi::ShowErrors(errors);
  };
  GvgBattleApi::GetCurrentDeckData(Guarded(this, follow), Guarded(this, giveUp));
}

void GvgBattleUiManager::SupplyForComputer(int ownSp) {
  if (IsSpectate || isBattleEnded || ownSp < reloadDeckSp || std::exchange(checkReloadDeck, true)) return;
  Log::Debug("auto reload deck");
  StartTask(AutoModeReloadDeck(supplyDelay));
}

// The battle may have ended meanwhile, the player may have switched it off, and the computer may have bought cards by
// itself.
Routine GvgBattleUiManager::AutoModeReloadDeck(float waitTime) {
  co_await Seconds(waitTime);
  if (isBattleEnded || !Members::FindOwn().IsAi() || GvgBattleHand::HasActiveCards()) {
    checkReloadDeck = false;
    co_return;
  }
  const auto readAnew = [this](const auto&) {
    Log::Debug("AutoModeReloadDeck");
    AutoModeRegetCurrentDeckData();
  };
  if (!co_await GvgBattleApi::ReloadDeck({}, Guarded(this, readAnew))) co_return;
  usedCards.clear();
  checkReloadDeck = false;
  StartTask(DeckReloadFromServer(true));
}

// --- What the computer has played

void GvgBattleUiManager::SystemScheduleSkillCheck(int ownUserID, const GvgBattleUserActRes& data) {
  int notedId = 0;  // a skill counts once, however many it reaches
  for (const auto& influence : data.influence) {
    if (influence.actionUserId != ownUserID || std::exchange(notedId, influence.gvgHistoryId) == influence.gvgHistoryId)
      continue;
    Log::Debug("skillCard {}", influence.cardMstId);
    NoteUsedCard(influence.cardMstId, false);
  }
}

void GvgBattleUiManager::ReportSelfUsedCardMstId(int cardMstId) {
  Log::Debug("deckCard {}", cardMstId);
  NoteUsedCard(cardMstId, true);
}

void GvgBattleUiManager::NoteUsedCard(int cardMstId, bool isFromStage) {
  if (cardMstId == 0) return;  // a plain attack, or a revival
  const auto same = std::ranges::find_if(usedCards, [=](const UsedCard& used) {
    return used.cardMstId == cardMstId && used.isFromStage != isFromStage && !used.isConfirmed;
  });
  if (same != usedCards.end()) {
    same->isConfirmed = true;
  } else {
    usedCards.push_back({.cardMstId = cardMstId, .isFromStage = isFromStage, .timeLeft = patience});
  }
}

// In their order, one a frame. One that the hand doesn't show yet holds up nobody.
void GvgBattleUiManager::PlayUsedCards() {
  bool isLost = false;
  for (UsedCard& used : usedCards) {
    used.timeLeft -= static_cast<float>(Time::Delta());
    isLost |= used.timeLeft <= 0 && !used.isPlayed;
  }
  if (isLost) return AutoModeRegetCurrentDeckData();
  std::erase_if(usedCards, [](const UsedCard& used) { return used.timeLeft <= 0; });
  const auto next = std::ranges::find_if(
      usedCards, [this](const UsedCard& used) { return !used.isPlayed && PlayFromHand(used.cardMstId); });
  if (next != usedCards.end()) next->isPlayed = true;
}

bool GvgBattleUiManager::PlayFromHand(int cardMstId) const {
  const auto& cards = Hand().Cards();
  const auto card = std::ranges::find_if(cards, [cardMstId](const auto& each) {
    return each->cardMstId == cardMstId && !each->IsLeaving() && !each->IsPlayedByComputer();
  });
  if (card == cards.end()) return false;
  Ref(*card)->AutoExecute();
  return true;
}

// When the player takes over, nothing goes by itself any more. While the hand is read or dealt, it waits for a later
// situation.
void GvgBattleUiManager::ForgetUsedCards() {
  if (AppMsgPackDataApi::IsBusy() || Hand().IsDealing()) return;
  const bool isWaiting = std::ranges::any_of(usedCards, [](const UsedCard& used) { return !used.isPlayed; }) ||
                         std::ranges::any_of(Hand().Cards(), [](const auto& card) {
                           return card->IsPlayedByComputer() && !card->IsLeaving();
                         });
  usedCards.clear();
  if (isWaiting) AutoModeRegetCurrentDeckData();
}

// --- What the player could do next, and lacks SP for

void GvgBattleUiManager::CheckUseableCard(GvgBattleSiegeMode siegeMode) {
  const auto own = Members::FindOwn();
  if (!own) return;
  auto& button = *footer->spRecoveryButon;
  if (own.IsAi()) return button.ActiveNeedSpAlert(false, false);
  int needSp = reloadDeckSp;
  if (siegeMode == GvgBattleSiegeMode::Recovery) {
    needSp = recoverySp;
  } else if (siegeMode == GvgBattleSiegeMode::Siege) {
    needSp = normalAttackSp;
  } else if (siegeMode != GvgBattleSiegeMode::Field || !counterVisibleCheck) {
    return;
  } else if (GvgBattleHand::HasActiveCards() && !Hand().IsDeckReloading()) {
    const bool canPlay = std::ranges::any_of(Hand().Cards(), [](const auto& card) { return card->useableCheck; });
    return button.ActiveNeedSpAlert(!canPlay, true);
  }
  button.ActiveNeedSpAlert(own->gvgSp < needSp, false);
}

}  // namespace Varek::Manager::GvgBattle
