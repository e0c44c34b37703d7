/*
 * Answers requests about the cards a player owns: listing, protecting, story steps, selling, and
 * exchanging surplus copies. A sale and an exchange both get their cards from SpareCards before
 * anything is given up. For exchanges IsSurplus is the one rule, used for the list of targets, for
 * the check beforehand and for the exchange itself, so that the three agree.
 */
#include "game/model/card/CardModel.h"
#include "game/net/card/CardApi.h"
#include "standin/card/Growth.h"
#include "standin/player/Deeds.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Card;
using Korvo::BriscEmptyReq;

static const Handler cardList(CardApi::CardDataListUrl,
                              [](const BriscEmptyReq&, Player& player) { return CardDataListRes{CardsOf(player)}; });

static const Handler protect(CardApi::CardProtectUrl, [](const CardProtectReq& request, Player& player) {
  return OrRefusal(&CardProtectRes::message, [&] {
    CardDataRecord& card = CardOf(player, request.cardDataId);
    card.isProtect = request.isProtect;
    return CardProtectRes{.isSuccess = true, .cardData = card};
  });
});

static const Handler storyStep(CardApi::UpdateCardStoryStepUrl,
                               [](const UpdateCardStoryStepReq& request, Player& player) {
                                 CardDataRecord& card = CardOf(player, request.cardDataId);
                                 // The step never goes back: with 3 opened, a request for 2 leaves
                                 // 3.
                                 card.openedStoryStep = std::max(card.openedStoryStep, request.step);
                                 return UpdateCardStoryStepRes{true, card};
                               });

static const Handler sell(CardApi::CardSellUrl, [](const CardSellReq& request, Player& player) {
  return OrRefusal(&CardSellRes::message, [&] {
    const auto cards = SpareCards(player, request.cardDataIdList);
    Require(!cards.empty(), "No card was chosen.");
    const int price = Sell(player, cards);
    // Counts cards, not requests: one sale of three cards adds three.
    CountDeed(player, Deed::sale, 0, static_cast<int>(cards.size()));
    return CardSellRes{.success = true, .sellPrice = price, .sellCardDataIdList = request.cardDataIdList};
  });
});

// Further copies of a card that has broken all its limits are surplus, and are taken back for their medals.
static bool IsSurplus(Player& player, const CardDataRecord& card) {
  const auto isComplete = [](const CardDataRecord& copy) {
    return copy.limitBreakCount >= CardModel::MaxLimitBreakCount;
  };
  const auto* master = player.world.Master().Find(&Data::Mst::CardMstRecord::cardMstId, card.cardMstId);
  // A complete copy is itself no surplus. Since card is incomplete from here on, it can't match
  // itself in the search below.
  if (!master || master->medalCount < 1 || isComplete(card)) return false;
  return std::ranges::any_of(CardsOf(player), [&](const CardDataRecord& other) {
    // Compares cardUniqueId, not cardMstId, so a complete copy under another cardMstId counts too.
    return isComplete(other) && MasterOf(player, other).cardUniqueId == master->cardUniqueId;
  });
}

// Either each chosen card is surplus or the whole request is refused; no card is used up here.
static std::vector<CardDataRecord> SurplusCards(Player& player, const std::vector<int>& cardDataIds) {
  auto cards = SpareCards(player, cardDataIds);
  Require(!cards.empty(), "No card was chosen.");
  for (const CardDataRecord& card : cards) Require(IsSurplus(player, card), "This card can't be exchanged.");
  return cards;
}

static const Handler exchangeTargets(CardApi::GetCardExchangeTargetListUrl, [](const BriscEmptyReq&, Player& player) {
  std::vector<CardExchangeTarget> targets;
  for (const CardDataRecord& card : CardsOf(player)) {
    if (!IsSurplus(player, card)) continue;
    const auto& master = MasterOf(player, card);
    // One entry for each cardMstId: three surplus copies give a count of 3 and the createdTime of
    // the first one found.
    const auto known = std::ranges::find(targets, card.cardMstId, &CardExchangeTarget::objectId);
    if (known == targets.end()) {
      targets.push_back({master.cardType, card.cardMstId, card.createdTime, 1, master.giveItemMstId});
    } else {
      known->possibleExchangeCount++;
    }
  }
  return GetCardExchangeTargetListRes{targets};
});

static const Handler canExchange(CardApi::ExistsPossibleExchangeCardUrl,
                                 [](const ExistsPossibleExchangeCardReq& request, Player& player) {
                                   return OrRefusal(&ExistsPossibleExchangeCardRes::message, [&] {
                                     // The returned cards are dropped; what matters is that the
                                     // checks pass.
                                     SurplusCards(player, request.cardDataIdList);
                                     return ExistsPossibleExchangeCardRes{.success = true};
                                   });
                                 });

static const Handler exchange(CardApi::ExchangeCardUrl, [](const ExchangeCardReq& request, Player& player) {
  // SurplusCards runs to its end before UseUp gets the cards, so one unfit card stops the exchange
  // with nothing used up. There is no OrRefusal here, so a refusal isn't turned into a message of
  // the answer.
  return ExchangeCardRes{true, UseUp(player, SurplusCards(player, request.cardDataIdList)), request.cardDataIdList};
});

}  // namespace Standin
