#include <algorithm>
#include <set>

#include "game/data/mst/QuestStageMstRecords.h"
#include "game/net/config/GetConfigRes.h"
#include "game/net/deck/DeckApi.h"
#include "standin/card/CharacterBoards.h"
#include "standin/card/DeckRules.h"
#include "standin/card/Growth.h"
#include "standin/guild/Guilds.h"
#include "standin/player/Deeds.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Net::Http::Deck;

namespace {

std::vector<DeckDataRecord> ListOf(Player& player) {
  std::vector<DeckDataRecord> list;
  for (const StoredDeck& deck : DecksOf(player)) list.push_back(ReadDeck(player, deck.deckDataId).totals);
  return list;
}

std::vector<DeckDetailDataRecord> DetailsOf(const EquippedDeck& deck) {
  constexpr int idsPerDeck = 1000;
  const int deckDataId = deck.totals.deckDataId;
  std::vector<DeckDetailDataRecord> details;
  for (const auto& slot : deck.slots)
    details.push_back({.deckDetailDataId = deckDataId * idsPerDeck + static_cast<int>(details.size()),
                       .deckDataId = deckDataId,
                       .cardDataId = slot.card.cardDataId,
                       .frontSkillMstId = slot.card.frontSkillMstId,
                       .backSkillMstId = slot.card.backSkillMstId,
                       .autoSkillMstId = slot.card.autoSkillMstId,
                       .questSkillMstId = slot.card.questSkillMstId,
                       .isSubDeck = DeckSlotKind::Of(slot.type).isSubDeck,
                       .position = slot.position,
                       .isActivatedLimitBreakSkill = slot.isActivatedLimitBreakSkill});
  return details;
}

void CheckRoom(Player& player) {
  Require(std::ssize(DecksOf(player)) < UserDataOf(player).maxDeckNum, "You have no room for another gear set.");
}

void CheckPeace(Player& player) {
  Require(!IsInGuildBattle(player), "The main set and the sub sets can't be changed during a Colosseum battle.");
}

// All of them the player's, and none named twice.
std::set<int> DecksNamed(Player& player, const std::vector<int>& deckDataIds) {
  std::set<int> ids;
  for (const int id : deckDataIds)
    Require(ids.insert(DeckOf(player, id).deckDataId).second, "A gear set is named twice.");
  return ids;
}

int Save(Player& player, const UpdateDeckCardDataReq& contents) {
  CheckDeck(player, contents);
  if (contents.deckDataId == 0) CheckRoom(player);
  StoredDeck& deck = contents.deckDataId ? DeckOf(player, contents.deckDataId) : AddDeck(player, contents);
  if (contents.deckDataId) static_cast<UpdateDeckCardDataReq&>(deck) = contents;
  deck.updatedTime = player.world.Now();
  if (DecksOf(player).size() == 1) deck.isGvg = deck.isQuest = true;
  const int jobBefore = UserDataOf(player).currentCharacterMstId;
  FollowDecks(player);
  const int job = UserDataOf(player).currentCharacterMstId;
  if (job != jobBefore) CountDeed(player, Deed::jobChange, job);
  return deck.deckDataId;
}

UpdateIsGvgDeckRes ChooseMainSet(const UpdateIsGvgDeckReq& request, Player& player) {
  StoredDeck& chosen = DeckOf(player, request.deckDataId);
  CheckPeace(player);
  for (StoredDeck& deck : DecksOf(player)) deck.isGvg = &deck == &chosen;
  chosen.isGvgSubSet = false;
  FollowDecks(player);
  return {.result = true, .message = "This is your main set now."};
}

UpdateIsGvgSubSetDeckRes ChooseSubSets(const UpdateIsGvgSubSetDeckReq& request, Player& player) {
  const auto ids = DecksNamed(player, request.deckDataIds);
  const auto& config = player.world.config.One<Net::Http::Config::GetConfigRes>().deckConfig.value();
  CheckPeace(player);
  Require(std::ssize(ids) <= config.defaultMaxSubSetNum, "These are too many sub sets.");
  Require(!ids.contains(MainDeckOf(player).deckDataId), "The main set can't be a sub set.");
  for (StoredDeck& deck : DecksOf(player)) deck.isGvgSubSet = ids.contains(deck.deckDataId);
  return {.result = true, .deckDataList = ListOf(player)};
}

DeckCopyRes Copy(const DeckCopyReq& request, Player& player) {
  const UpdateDeckCardDataReq contents = DeckOf(player, request.deckDataId);
  CheckRoom(player);
  return {.result = true, .deckName = ReadDeck(player, AddDeck(player, contents).deckDataId).totals.deckName};
}

DeckDeleteRes Delete(const DeckDeleteReq& request, Player& player) {
  const auto ids = DecksNamed(player, request.deckDataIds);
  Require(!ids.empty(), "No gear set is chosen.");
  Require(!ids.contains(MainDeckOf(player).deckDataId), "The main set can't be deleted.");
  if (std::ranges::any_of(ids, [&](int id) { return DeckOf(player, id).isGvgSubSet; })) CheckPeace(player);
  if (ids.contains(QuestDeckOf(player).deckDataId)) MainDeckOf(player).isQuest = true;
  std::erase_if(DecksOf(player), [&](const StoredDeck& deck) { return ids.contains(deck.deckDataId); });
  FollowDecks(player);
  return {.result = true, .deckDataList = ListOf(player)};
}

DeckRenameRes Rename(const DeckRenameReq& request, Player& player) {
  StoredDeck& deck = DeckOf(player, request.deckDataId);
  CheckDeckName(request.deckName);
  deck.deckName = request.deckName;
  return {.result = true};
}

// For the job of the main set, with each card in the next main slot that is made for it.
DeckCreateRes Create(const DeckCreateReq& request, Player& player) {
  UpdateDeckCardDataReq contents{.characterDataId = MainDeckOf(player).characterDataId, .deckName = request.deckName};
  contents.protectorCardDataIds.resize(Model::Deck::protectorIndexArray.size());
  for (const int id : request.cardDataIds) {
    const auto& master = MasterOf(player, CardOf(player, id));
    const auto type = DeckDetailModel::GetType(static_cast<CardType>(master.cardType), false);
    Require(type != DeckSlotType::None, "A material can't be equipped.");
    const auto part = Model::Deck::ProtectorIndexOf(static_cast<CardDetailType>(master.cardDetailType));
    auto& ids = SlotIdsOf(contents, type);
    int& slot = part ? ids.at(static_cast<size_t>(*part)) : ids.emplace_back();
    Require(std::exchange(slot, id) == 0, "Two protectors cover the same part.");
  }
  return {.result = true, .deckName = request.deckName, .deckDataId = Save(player, contents)};
}

// A handler whose answer tells of a refusal itself.
template <class Res, class Req>
auto Refusing(Res (*answer)(const Req&, Player&)) {
  return [answer](const Req& request, Player& player) {
    return OrRefusal(&Res::message, [&] { return answer(request, player); });
  };
}

}  // namespace

static const Handler list(DeckApi::GetDeckDataList.url, [](const BriscEmptyReq&, Player& player) {
  FollowDeckPower(player);
  return DeckDataListRes{ListOf(player), CharacterBonusOf(player), BoardBonusesOf(player)};
});

static const Handler detail(DeckApi::GetDeckDetailDataList.url,
                            [](const DeckDetailDataListReq& request, Player& player) {
                              const EquippedDeck deck = ReadDeck(player, request.deckDataId);
                              return DeckDetailDataListRes{DetailsOf(deck), deck.supportJobs};
                            });

static const Handler save(DeckApi::UpdateDeckCardData.url, [](const UpdateDeckCardDataReq& request, Player& player) {
  const EquippedDeck deck = ReadDeck(player, Save(player, request));
  CountDeed(player, Deed::deckSet, request.deckDataId);
  return UpdateDeckCardDataRes{true, deck.totals, DetailsOf(deck), UserDataOf(player)};
});

static const Handler mainSet(DeckApi::UpdateIsGvgDeck.url, Refusing(ChooseMainSet));
static const Handler subSets(DeckApi::UpdateIsGvgSubSetDeck.url, Refusing(ChooseSubSets));
static const Handler copy(DeckApi::CopyDeck.url, Refusing(Copy));
static const Handler erase(DeckApi::DeleteDeck.url, Refusing(Delete));
static const Handler rename(DeckApi::RenameDeck.url, Refusing(Rename));
static const Handler create(DeckApi::CreateDeck.url, Refusing(Create));
static const Handler recommend(DeckApi::GetRecommendDeckData.url, Refusing(RecommendDeck));

// Those with a weapon, main or sub, that makes the area's enemies drop more.
static const Handler bonusDecks(DeckApi::GetBonusDeck.url, [](const GetBonusDeckReq& request, Player& player) {
  std::set<int> cardUniqueIds;
  for (const auto& bonus : player.world.Master().All<Data::Mst::QuestCardBonusRewardDropRateMstRecord>())
    if (bonus.questAreaMstId == request.questAreaMstId && bonus.startTime <= player.world.Now())
      cardUniqueIds.insert(bonus.cardUniqueId);
  const auto earns = [&](const auto& slot) { return cardUniqueIds.contains(slot.master->cardUniqueId); };
  GetBonusDeckRes answer;
  for (const StoredDeck& deck : DecksOf(player))
    if (std::ranges::any_of(ReadDeck(player, deck.deckDataId).slots, earns))
      answer.deckDataIdList.push_back(deck.deckDataId);
  return answer;
});

static const Handler isGvgOpen(DeckApi::GetIsGvgOpenUrl, [](const BriscEmptyReq&, Player& player) {
  return GetIsGvgOpenRes{IsInGuildBattle(player)};
});

}  // namespace Standin
