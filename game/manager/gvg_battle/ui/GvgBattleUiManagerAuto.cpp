#include "game/manager/gvg_battle/ui/GvgBattleUiManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/model/gvg_battle/GvgBattleModel.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"

// The hand while the computer plays for the player. Where the two disagree, it is read anew from the server.
namespace Varek::Manager::GvgBattle {

using View::GvgBattle::GvgBattleHand;
using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

static constexpr float supplyDelay = 4;  // after the last card, as long as its action lasts

void GvgBattleUiManager::AutoModeButtonActivate(bool active) {
  automodeMaskVisible = active;
  Hand().AutoModeMask().GetObject().SetActive(active);
  menu->sheet->autoModeMaskMenu->GetObject().SetActive(active);
  footer->autoPlayButtonBaseMenu->toggle(active);
  AutoModeRegetCurrentDeckData();
}

void GvgBattleUiManager::AutoModeRegetCurrentDeckData() {
  Hand().ForgetUsedCards();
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
  Hand().ForgetUsedCards();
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
    Hand().NoteUsedCard(influence.cardMstId, false);
  }
}

void GvgBattleUiManager::ReportSelfUsedCardMstId(int cardMstId) {
  Log::Debug("deckCard {}", cardMstId);
  Hand().NoteUsedCard(cardMstId, true);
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
