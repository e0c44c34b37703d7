/*
 * Keeps the row of cards in step with the active cards of the repository. A full deal clears the
 * row and adds card after card; a refill removes the cards that are leaving, slides the others
 * together and fills the free slots. An empty hand gives way to the supply button, which opens
 * after a short lock if the SP suffice. Cards that the computer has played are noted first and
 * then played from the row, one in a frame.
 */
#include "game/view/gvg_battle/hand/GvgBattleHand.h"

#include "common/util/CollectionUtil.h"
#include "engine/core/Log.h"
#include "engine/core/Time.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/gvg_battle/GvgBattleGuildMemberModel.h"
#include "game/net/common/AppMsgPackDataApi.h"
#include "game/net/gvg_battle/GvgBattleApi.h"
#include "game/net/quest_battle/QuestBattleApi.h"
#include "game/view/common/Copies.h"

namespace Varek::View::GvgBattle {

using Members = Model::GvgBattle::GvgBattleGuildMemberModelRepository;

namespace {
constexpr float slideTime = 0.5f, supplyLockTime = 1;
constexpr float patience = 10;  // for a card that the computer has played, and the hand doesn't show yet

std::vector<Model::GvgBattle::GvgBattleCardModel> ActiveCards() {
  return Model::GvgBattle::GvgBattleCardModelRepository::FindByStatus(Data::GvgBattle::StatusType::Active);
}
}  // namespace

void GvgBattleHand::Init(int supplySp, Pictures pictures) {
  reloadDeckSp = supplySp;
  findPicture = std::move(pictures);
  supplyCardButton->SupplyCardButtonText()->SetText(std::to_string(reloadDeckSp) +
                                                    LocalizationManager::SetSpTextByLocalize());
}

// A leaving card doesn't count as found. So if it is still active in the repository, NextCard
// offers it again and it returns to the row.
GvgBattleHand::Card GvgBattleHand::FindCard(int cardDataId) const {
  const auto card = std::ranges::find_if(
      skillCardList, [cardDataId](const Card& each) { return each->cardDataId == cardDataId && !each->IsLeaving(); });
  return card == skillCardList.end() ? Card() : *card;
}

bool GvgBattleHand::HasActiveCards() { return !ActiveCards().empty(); }

void GvgBattleHand::OnUpdate() {
  if (skillCardList.empty()) return;
  if (const auto own = Members::FindOwn())
    for (const Card& card : skillCardList) card->UpdateSp(own->gvgSp);
}

// --- Dealing

void GvgBattleHand::DeckAllRefresh(float waitTime, float delay) {
  // Stopped even if a deal is already running, since a refill would add cards to the list that the
  // deal is rebuilding.
  deckRefreshAsync.Stop();
  if (IsDealing()) return Log::Debug("No continues DeckAllRefreshAsync");
  deckAllRefreshAsync = StartTask(DeckAllRefreshAsync(waitTime, delay));
}

// Again, when the hand has changed meanwhile.
Routine GvgBattleHand::DeckAllRefreshAsync(float waitTime, float delay) {
  co_await Seconds(waitTime);
  // Cleared only after the wait, so that SwitchSupply keeps the button locked until the bought
  // cards are dealt.
  isDeckReloading = false;
  do {
    DestroyCopies(skillCardList);
    const auto cards = ActiveCards();
    if (cards.empty()) {
      ShowSupply();
      onEmpty();
    } else {
      SetSupplyCardButtonActive(false);
    }
    for (size_t slot = 0; slot < cards.size() && slot < SlotCount(); slot++) {
      RaiseInto(slot, AddCard(cards[slot]));
      co_await Seconds(delay);
    }
  } while (!ShowsActiveCards());
}

bool GvgBattleHand::ShowsActiveCards() const {
  const auto cards = ActiveCards();
  // The order counts too: a row of 1, 2, 3 is dealt again if the active cards are now 1, 3, 2.
  // Active cards beyond the slots are left out of the comparison.
  return std::ranges::equal(
      skillCardList, cards | std::views::take(SlotCount()), {}, [](const Card& card) { return card->cardDataId; },
      [](const CardModel& model) { return model->cardDataId; });
}

bool GvgBattleHand::IsOutdated() const {
  const auto cards = ActiveCards();
  const auto isGone = [&](const Card& card) {
    return !card->IsLeaving() &&
           std::ranges::none_of(cards, [&](const auto& each) { return each->cardDataId == card->cardDataId; });
  };
  // A gap is normal while a refill runs, so it counts only when none does and a card is there to
  // fill it.
  const bool isLacking = !deckRefreshAsync.IsRunning() && skillCardList.size() < SlotCount() && NextCard();
  return isLacking || std::ranges::any_of(skillCardList, isGone);
}

// The reference points into skillCardList and is good only until the list grows or is emptied.
const GvgBattleHand::Card& GvgBattleHand::AddCard(const CardModel& model) {
  const Card& card = skillCardList.emplace_back(AddCopy(Card(deckCardPrefab), &deckCardGroup->GetObject()));
  card->Init(model, findPicture(model->cardMstId));
  return card;
}

// --- After a card has been used

void GvgBattleHand::DeckRefreshSkill() {
  // Each use starts the wait afresh: with cards used at 0 and 0.3 seconds, the row closes up once,
  // at 0.8.
  deckRefreshAsync.Stop();
  deckRefreshAsync = StartTask(DeckRefreshSkillAsync());
}

// A refill that was stopped has left its gap behind.
Routine GvgBattleHand::DeckRefreshSkillAsync() {
  // The first wait leaves the used card time to go before CloseUp destroys it, the second lets the
  // others slide into place.
  co_await Seconds(slideTime);
  CloseUp();
  co_await Seconds(slideTime);
  const auto cards = ActiveCards();
  if (cards.empty()) co_return;
  if (Distinct(cards, [](const CardModel& card) { return card->cardDataId; }).size() < cards.size())
    Log::Debug("おんなしカード混ざっとる");
  auto next = NextCard();
  if (!next) co_return Log::Debug("新しく引いたカードはない");
  // A full row that still lacks an active card has no slot for it, so the hand is fetched from the
  // server and dealt anew.
  if (skillCardList.size() >= SlotCount()) {
    TellOfWrongCards();
    co_return ReadAnew();
  }
  SetSupplyCardButtonActive(false);  // a refused last card has come back
  for (; next && skillCardList.size() < SlotCount(); next = NextCard()) {
    const Card card = AddCard(next);
    // If the row was empty, the front is this very card and nothing changes.
    card->coolTime = skillCardList.front()->coolTime;  // all rest together
    RaiseInto(skillCardList.size() - 1, card);
  }
}

void GvgBattleHand::CloseUp() {
  // The list is emptied first and built up again, so its size is the next free slot: if the card
  // in slot 1 leaves, the one in slot 2 moves to 1.
  for (const Card& card : std::exchange(skillCardList, {})) {
    if (card->IsLeaving()) {
      card->GetObject().DestroyNow();
    } else {
      CloseUpTo(skillCardList.size(), card, slideTime);
      skillCardList.push_back(card);
    }
  }
}

GvgBattleHand::CardModel GvgBattleHand::NextCard() const {
  const auto cards = ActiveCards();
  const auto next = std::ranges::find_if(cards, [this](const auto& card) { return !FindCard(card->cardDataId); });
  return next == cards.end() ? CardModel() : *next;
}

void GvgBattleHand::ReadAnew() {
  GvgBattleApi::GetCurrentDeckData(Guarded(this, [this](const auto&) { DeckAllRefresh(0, slideTime / 5); }),
                                   QuestBattleApi::ShowErrors);
}

// --- What the computer has played

void GvgBattleHand::NoteUsedCard(int cardMstId, bool isFromStage) {
  if (cardMstId == 0) return;  // a plain attack, or a revival
  // A report from the other source confirms an open entry; one from the same source is a further
  // use of the card. Push, push, stage for one card make two entries, the first of them confirmed.
  const auto same = std::ranges::find_if(usedCards, [=](const UsedCard& used) {
    return used.cardMstId == cardMstId && used.isFromStage != isFromStage && !used.isConfirmed;
  });
  if (same != usedCards.end())
    same->isConfirmed = true;
  else
    usedCards.push_back({.cardMstId = cardMstId, .isFromStage = isFromStage, .timeLeft = patience});
}

void GvgBattleHand::PlayUsedCards() {
  bool isMissed = false;
  for (UsedCard& used : usedCards) {
    used.timeLeft -= static_cast<float>(Time::Delta());
    isMissed |= used.timeLeft <= 0 && !used.isPlayed;
  }
  // Nothing is removed on this path, so the event comes again each frame until ForgetUsedCards
  // empties the list.
  if (isMissed) return onCardMissed();
  // Played entries stay until their time is up, so that a late report from the other source finds
  // its partner and doesn't play the card twice.
  std::erase_if(usedCards, [](const UsedCard& used) { return used.timeLeft <= 0; });
  // The search itself plays the card: it passes over those that aren't in the row and stops at the
  // first that is.
  const auto next = std::ranges::find_if(
      usedCards, [this](const UsedCard& used) { return !used.isPlayed && PlayFromHand(used.cardMstId); });
  if (next != usedCards.end()) next->isPlayed = true;
}

bool GvgBattleHand::PlayFromHand(int cardMstId) const {
  const auto card = std::ranges::find_if(skillCardList, [cardMstId](const Card& each) {
    return each->cardMstId == cardMstId && !each->IsLeaving() && !each->IsPlayedByComputer();
  });
  if (card == skillCardList.end()) return false;
  Ref(*card)->AutoExecute();
  return true;
}

bool GvgBattleHand::ForgetUsedCards() {
  // The notes are dropped whatever the answer is. A card that was started but hasn't left the row
  // also counts as still to go.
  return std::ranges::any_of(std::exchange(usedCards, {}), [](const UsedCard& used) { return !used.isPlayed; }) ||
         std::ranges::any_of(skillCardList,
                             [](const Card& card) { return card->IsPlayedByComputer() && !card->IsLeaving(); });
}

// --- Without cards

void GvgBattleHand::ShowSupply() {
  SetSupplyCardButtonActive(true);
  supplyCardButton->SetInteractable(false);
  isSupplyCoolTime = true;
  // A timer left from an earlier call would end the new lock too soon.
  CancelInvoke("Supply");
  Invoke("Supply", supplyLockTime, [this] {
    isSupplyCoolTime = false;
    SwitchSupply();
  });
}

void GvgBattleHand::UpdateSupply() {
  if (!skillCardList.empty()) return SetSupplyCardButtonActive(false);
  // ShowSupply sets isSupplyCoolTime, so a button that has just appeared isn't opened in the same
  // call.
  if (!IsSupplyCardButtonActive()) ShowSupply();
  if (!isSupplyCoolTime) SwitchSupply();
}

// Not while the server is still dealing.
void GvgBattleHand::SwitchSupply() {
  const auto own = Members::FindOwn();
  supplyCardButton->SetInteractable(own && own->gvgSp >= reloadDeckSp && !isDeckReloading &&
                                    !AppMsgPackDataApi::IsBusy());
}

}  // namespace Varek::View::GvgBattle
