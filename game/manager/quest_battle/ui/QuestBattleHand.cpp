/*
 * Shows the deck's active cards as a row of buttons and keeps it in step with the card store.
 * DeckAllRefresh deals the whole row, DeckRefreshByUseSkill takes a card out and fills its gap,
 * and UpdateDeck switches between the cards and the button that supplies new ones. Dealing, refill
 * and automatic reload each have a task handle, by which they are stopped or kept from running
 * twice. isPaused and isEnded are remembered so that cards dealt later obey them too.
 */
#include "game/manager/quest_battle/ui/QuestBattleHand.h"

#include "engine/core/Log.h"
#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/BriscAPIErrorQueue.h"
#include "game/config/quest_battle/IQuestBattleConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/event_handler/quest_battle/QuestBattleEvents.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/Copies.h"

namespace Varek::Manager::QuestBattle {

using namespace Model::QuestBattle;

namespace {
constexpr float DealPause = 0.1f, MoveTime = 0.2f, LeaveTime = 1, AutoReloadWait = 2;
constexpr float LiftByPlayer = 50, LiftByComputer = 10;

std::vector<QuestBattleCardModel> ActiveCards() {
  return QuestBattleCardModelRepository::FindByStatus(StatusType::Active);
}

// Adds up the changes that target the card: 100 and -50 give 50, and no match gives 0.
int SpChangeOf(int cardDataId) {
  int permillage = 0;
  for (const auto& change : QuestBattleDataManager::Instance().needSpChangeDataArray)
    if (change.IsTarget(cardDataId)) permillage += change.permillage;
  return permillage;
}

void ShowCoolTimeOnStage(float seconds) {
  CurrentScreen::Send<EventHandler::QuestBattle::IQuestBattlePlayEventHandler>(
      [seconds](auto& screen) { screen.OnViewCharacterCoolTimeGauge(seconds); });
}
}  // namespace

void QuestBattleHand::Init(int reloadDeckSp, bool isTembrix) {
  ReloadDeckSp = reloadDeckSp;
  isTembrixStage = isTembrix;
  supplyCardButton->SupplyCardButtonText()->SetText(std::to_string(ReloadDeckSp) +
                                                    LocalizationManager::SetSpTextByLocalize());
}

QuestBattleHand::Card QuestBattleHand::FindCard(int cardDataId) const {
  const auto card = std::ranges::find(skillCardList, cardDataId, [](const Card& each) { return each->cardDataId; });
  return card == skillCardList.end() ? Card() : *card;
}

// --- Dealing

void QuestBattleHand::DeckAllRefresh() {
  // A refill that is still waiting would otherwise close up and draw into the row while it is
  // being dealt.
  deckRefreshAsync.Stop();
  if (IsDealing()) {
    Log::Debug("No continues DeckAllRefreshAsync");
    // The running deal works from the active cards read at its start, so this request isn't
    // dropped: FollowStore waits for the end and deals again if the row differs from the store.
    StartTask(FollowStore());
  } else {
    deckAllRefreshAsync = StartTask(DeckAllRefreshAsync());
  }
}

// More may be active than there are places.
bool QuestBattleHand::ShowsActiveCards() const {
  // The order of the cards doesn't matter, and leaving ones are passed over. If deckCardMax were 5
  // and 7 cards were active, any 5 of those would do, but 4 would not.
  std::vector<int> active;
  for (const auto& card : ActiveCards()) active.push_back(card->cardDataId);
  size_t shown = 0;
  for (const Card& card : skillCardList) {
    if (card->IsLeaving()) continue;
    if (!std::ranges::count(active, card->cardDataId)) return false;
    shown++;
  }
  return shown == std::min<size_t>(active.size(), deckCardMax);
}

Routine QuestBattleHand::FollowStore() {
  while (IsDealing()) co_await NextFrame();
  if (!ShowsActiveCards()) DeckAllRefresh();
}

Routine QuestBattleHand::DeckAllRefreshAsync() {
  const auto cards = ActiveCards();
  supplyCardButton->GetObject().SetActive(false);
  DestroyCopies(skillCardList);
  for (size_t slot = 0; slot < cards.size() && slot < deckCardMax; slot++) {
    AddDeckCard(cards[slot], slot);
    co_await Seconds(DealPause);
  }
}

void QuestBattleHand::AddDeckCard(const CardModel& cardModel, size_t slot) {
  if (!cardModel) return Log::Error("Error:cardModel == null");
  const Card card = skillCardList.emplace_back(AddCopy(Card(deckCardPrefab), &deckCardGroup->GetObject()));
  card->Init(cardModel, deckCardAssets->Find(cardModel->cardMstId), SpChangeOf(cardModel->cardDataId), isTembrixStage);
  if (isEnded) card->SetInteractable(false);
  card->useCheck = isPaused;

  // Read after Init, the covered share gives the cool time that is left: 0.5 of a 4-second action
  // is 2 seconds. The cover gets DealPause on top, the same time that RaiseInto is given.
  const float covered = card->whiteRect->FillAmount();
  card->coolTime =
      covered * DefaultContainer::Resolve<Config::QuestBattle::IQuestBattleConfig>()->SkillAttackActionDuration();
  card->DrainCover(covered, card->coolTime + DealPause);
  RaiseInto(slot, card, DealPause);
}

// --- After an action

void QuestBattleHand::CardCoolTimeEffect(float actionDelayTime) {
  if (artTapClicked) return;
  for (const Card& card : skillCardList) card->DrainCover(1, actionDelayTime);
}

Routine QuestBattleHand::DeckRefreshByUseNormalAttack(float actionDelayTime) {
  ShowCoolTimeOnStage(actionDelayTime);
  CardCoolTimeEffect(actionDelayTime);
  co_await Seconds(actionDelayTime);
}

bool QuestBattleHand::DeckRefreshByUseSkill(int cardDataId, float actionDelayTime, bool isAuto) {
  if (IsDealing()) return false;
  deckRefreshAsync.Stop();
  deckRefreshAsync = StartTask(DeckRefreshByUseSkillAsync(cardDataId, actionDelayTime, isAuto));
  return true;
}

Routine QuestBattleHand::DeckRefreshByUseSkillAsync(int cardDataId, float actionDelayTime, bool isAuto) {
  ShowCoolTimeOnStage(actionDelayTime);
  const Card used = FindCard(cardDataId);
  if (!used) co_return;
  used->Leave(isAuto ? LiftByComputer : LiftByPlayer);
  CardCoolTimeEffect(actionDelayTime);
  co_await Seconds(LeaveTime);
  // A refill that was stopped has left its card behind.
  const auto gaps = std::ranges::count_if(skillCardList, [](const Card& card) { return card->IsLeaving(); });
  // The gaps had to be counted first, since this destroys the leaving cards. When a second card is
  // used within LeaveTime, the first refill is stopped, and the second finds 2 gaps and tries to
  // draw 2 cards.
  CloseUp();
  for (int gap = 0; gap < gaps; gap++) DrawNextCard();
}

void QuestBattleHand::CloseUp() {
  // The list is emptied and refilled in order, so its size is the new slot of each card that is
  // kept. With the second of four leaving, the others get slots 0, 1 and 2.
  for (const Card& card : std::exchange(skillCardList, {})) {
    if (card->IsLeaving()) {
      card->GetObject().DestroyNow();
    } else {
      CloseUpTo(skillCardList.size(), card, MoveTime);
      skillCardList.push_back(card);
    }
  }
}

void QuestBattleHand::DrawNextCard() {
  const auto cards = ActiveCards();
  // Takes the first active card without a button. The store must have retired the used card by
  // now, or it would be drawn again.
  const auto next = std::ranges::find_if(cards, [this](const auto& card) { return !FindCard(card->cardDataId); });
  if (next == cards.end()) return Log::Debug("新しく引いたカードはない");
  if (skillCardList.size() < SlotCount()) return AddDeckCard(*next, skillCardList.size());
  // An active card is missing though no slot is free, so the row holds something else than it
  // should. The deck is fetched and dealt anew.
  TellOfWrongCards();
  QuestBattleApi::GetCurrentDeckData(Guarded(this, [this](const auto&) { DeckAllRefresh(); }),
                                     QuestBattleApi::ShowErrors);
}

// --- With each push

void QuestBattleHand::UpdateDeck(const QuestBattleMemberModel& ownModel, bool isAttacking) {
  if (isEnded) return;
  const bool isEmpty = ActiveCards().empty();
  supplyCardButton->GetObject().SetActive(isEmpty);
  if (!isEmpty) {
    if (!isAttacking && !ownModel.IsDead()) AllActionButtonActivate(true);
    return;
  }
  const bool isAffordable = ownModel->questSp >= ReloadDeckSp;
  supplyCardButton->SetInteractable(isAffordable && isInWave);
  // Each call with an empty deck comes by here, so a reload that is already running has to keep
  // another from starting.
  if (!ownModel.IsAi() || !isAffordable || autoReload.IsRunning()) return;
  Log::Debug("auto reload deck");
  autoReload = StartTask(AutoModeReloadDeck(AutoReloadWait));
}

Routine QuestBattleHand::AutoModeReloadDeck(float waitTime) {
  co_await Seconds(waitTime);
  // The player may just be reloading by hand, or switching AUTO off, and a call that lost its connection may go on.
  co_await Until([] {
    return !AppMsgPackDataApi::IsBusy() && BriscAPIErrorQueue::Instance().IsEmpty() &&
           !IEventMask::Instance()->CheckIsMask(MaskType::Retry);
  });
  if (!QuestBattleMemberModelRepository::FindOwn().IsAi() || !ActiveCards().empty()) co_return;
  Log::Warning("DeckReloadFromServer");
  const ApiErrors leaveToNextPush = [](const auto&) {};
  // A failure only ends the routine; as autoReload then no longer runs, the next UpdateDeck may
  // start another.
  if (!co_await QuestBattleApi::ReloadDeck({}, leaveToNextPush)) co_return;
  co_await QuestBattleApi::GetCurrentDeckData({}, leaveToNextPush);  // the computer may have played from it already
  DeckAllRefresh();
}

void QuestBattleHand::AllActionButtonActivate(bool active) {
  if (isEnded) return;
  // Kept for AddDeckCard, so that a card dealt during a pause is paused as well.
  isPaused = !active;
  for (const Card& card : skillCardList) {
    card->useCheck = isPaused;
    if (active) card->UpdateExecuteSkillCondition(QuestBattleMemberModelRepository::FindOwn()->questSp);
  }
}

void QuestBattleHand::SetInWave(bool value) {
  isInWave = value;
  if (!value) supplyCardButton->SetInteractable(false);  // the next push switches it on
}

// A card that would take no tap is always grey.
void QuestBattleHand::Grayout(bool val) {
  // With val set or no enemy alive the whole row is grey, otherwise just the resting cards.
  const bool isIdle = val || QuestBattleMemberModelRepository::FindBySideIsAlive(SideType::Rhs).empty();
  for (const Card& card : skillCardList) card->coolTimeMask->GetObject().SetActive(isIdle || card->IsResting());
}

void QuestBattleHand::End() {
  // From here on UpdateDeck and AllActionButtonActivate return early, and AddDeckCard switches off
  // the cards that a deal may still bring.
  isEnded = true;
  autoReload.Stop();
  supplyCardButton->SetInteractable(false);
  for (const Card& card : skillCardList) card->SetInteractable(false);
}

}  // namespace Varek::Manager::QuestBattle
