/*
 * Turns the player's card records, or bare master ids, into card models by joining them with the
 * master tables. The loading calls await the records and pass them to GetCardModelItrByCardData,
 * which uses one CardMstContainer for the whole list. Join finds the master and SlotsOf gathers
 * its skills, arts and recipes, while JoinFor tells both whether to log gaps.
 * AddSpecialEffectInfoToCardModelList works on finished models and marks them by the areas that
 * are open at that moment.
 */
#include "game/model/card/CardModelRepository.h"

#include <unordered_set>

#include "common/core/ObjectExtension.h"
#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/model/card/CardMstContainer.h"
#include "game/net/storage/StorageApi.h"

namespace Varek::Model::Card {

namespace {

// A list of the player's cards tells the log what the masters lack, and keeps a group of effects that is empty.
enum class JoinFor { OneCard, List };

void DispReferenceError(int cardMstId, const std::string& mes) {
  Log::Error("cardMstId: {}", cardMstId);
  Log::Error("{}", mes);
}

// The master must not be empty, which Join makes sure of. With a player's record the front, auto,
// quest and limit break skills come from that record, otherwise from the master. Arts and the
// protector skill come from the master in both cases.
CardSlots SlotsOf(const CardDataModel& data, const CardMstModel& master, const CardMstContainer& masters,
                  JoinFor purpose) {
  const auto find = [&]<class Slot>(const Mst::MstSnapshot<Slot>& table, int id, const char* complaint) {
    // An id below 1 means that the card has no such skill or art, so the slot stays empty and
    // nothing is logged.
    if (id < 1) return Slot();
    Slot slot = table.Find(id);
    if (!slot && purpose == JoinFor::List) DispReferenceError(master->cardMstId, fmt::format("{}: {}", complaint, id));
    return slot;
  };
  const auto& skills = masters.SkillMstModelList();
  const auto& arts = masters.ArtMstModelList();
  // The values are matched by position. The first three share a type, and so do the two arts, so
  // swapping them would still compile but put a skill or art in the wrong slot.
  CardSlots slots{
      find(skills, data ? data->frontSkillMstId : master->frontSkillMstId, "skillMst not frontSkillMstId"),
      find(skills, data ? data->autoSkillMstId : master->autoSkillMstId, "skillst not autoSkillMstId"),
      find(skills, data ? data->questSkillMstId : master->questSkillMstId, "skillMst not questSkillMstId"),
      find(arts, master->artMstId, "artMst not artMstId"),
      find(arts, master->questArtMstId, "artMst not questArtMstId"),
      find(masters.ProtectorSkillMstModelList(), master->protectorSkillMstId,
           "protectorSkillMst not protectorSkillMstId"),
      find(masters.LimitBreakSkillMstModelList(), data ? data->limitBreakSkillMstId : master->limitBreakSkillMstId,
           "LimitBreakSkillMst not limitBreakSkillMstId"),
      masters.CardEvolutionMstModel().Find(master->cardMstId),
      masters.CardSkillCustomMstModelList().Find(master->cardMstId)};
  // The unique id leads to a skill row, and its uniqueEffectId to a whole group of effect rows.
  if (const auto skill = masters.LimitBreakNightmareSkillMstModelList().Find(master->cardUniqueId)) {
    auto effects = masters.LimitBreakNightmareEffectMstModelList().FindAll(skill->uniqueEffectId);
    if (!effects.empty() || purpose == JoinFor::List) slots.limitBreakNightmareEffectMstModelList = std::move(effects);
  }
  return slots;
}

// Makes a model with or without a master, so callers needn't test the pointer but may have to test
// its Master().
Ptr<CardModel> Join(const CardDataModel& data, int cardMstId, const CardMstContainer& masters, JoinFor purpose) {
  const CardMstModel master = masters.CardMstModelList().Find(cardMstId);
  if (master) return MakePtr<CardModel>(data, master, SlotsOf(data, master, masters, purpose));
  if (purpose == JoinFor::List)
    Log::Debug("{}", WithColor(fmt::format("CardMst not ContainsKey cardMstId {}", cardMstId), "orange"));
  return MakePtr<CardModel>(data, master);
}

// The schedules and the bonuses are compared as the server wrote them, in Japan's time.
std::unordered_set<int> CardLinesWithBonus() {
  const DateTime now = ServerTime::JstNow();
  // The end of what never ends is the calendar's, to which no time can be added.
  const auto hasCome = [now](DateTime day, DateTime time) {
    // Only the time of day is taken from the second value. For a start at 15:00, 14:00 minus 15
    // hours is 23:00 of the day before, so it hasn't come; at 15:00 the result is midnight of the
    // day itself, and it has.
    return day <= now - TimeSpan(time.Hour(), time.Minute(), time.Second());
  };
  std::unordered_set<int> openAreas, lines;
  // One open schedule is enough for an area. It is open from the second of its start and closed
  // from the second of its end.
  for (const auto& schedule : Rdb::Instance().GetDataSync<Data::Mst::QuestScheduleMstRecord>())
    if (hasCome(schedule.startDate, schedule.startTime) && !hasCome(schedule.endDate, schedule.endTime))
      openAreas.insert(schedule.questAreaMstId);
  for (const auto& bonus : Rdb::Instance().GetDataSync<Data::Mst::QuestCardBonusRewardDropRateMstRecord>())
    if (openAreas.contains(bonus.questAreaMstId) && bonus.startTime <= now) lines.insert(bonus.cardUniqueId);
  return lines;
}

}  // namespace

// An empty optional means that loading failed, which callers must tell apart from a list without
// cards.
RoutineOf<Loaded<Ptr<CardModel>>> CardModelRepository::GetCardModelList(ApiErrors onError) {
  const auto owned = co_await CardDataModelRepository::GetCardModelList(std::move(onError));
  if (!owned) co_return std::nullopt;
  co_return GetCardModelItrByCardData(*owned);
}

RoutineOf<Loaded<Ptr<CardModel>>> CardModelRepository::GetCardModelListByStorageData(ApiErrors onError) {
  const auto stored =
      co_await LoadModels<CardDataModel, CardStorageDataRecord>(StorageApi::GetCardStorageDataList, std::move(onError));
  if (!stored) co_return std::nullopt;
  co_return GetCardModelItrByCardData(*stored);
}

// Gives one card for each record in the same order, even if the master is missing, so positions
// match those of the input.
CardModels CardModelRepository::GetCardModelItrByCardData(const std::vector<CardDataModel>& cardDataModelItr) {
  const CardMstContainer masters;
  CardModels cards;
  cards.reserve(cardDataModelItr.size());
  for (const auto& data : cardDataModelItr)
    cards.push_back(Join(data, data.OrBlank().cardMstId, masters, JoinFor::List));
  return cards;
}

CardModels CardModelRepository::GetCardModelItrByCardDataIdList(const std::vector<int>& cardDataIdList) {
  return GetCardModelItrByCardData(CardDataModelRepository::GetByCardDataIdList(cardDataIdList));
}

CardModels CardModelRepository::GetCardModelList(const std::vector<CardDataModel>& cardDataModelList,
                                                 const std::vector<CardMstModel>& cardMstModelList) {
  std::unordered_map<int, CardMstModel> masters;
  // When an id comes twice, the first master is kept.
  for (const auto& master : cardMstModelList) masters.try_emplace(master->cardMstId, master);
  CardModels cards;
  // For an id that isn't in the map, operator[] adds an empty master, so the card is still made
  // from its record.
  for (const auto& data : cardDataModelList) cards.push_back(MakePtr<CardModel>(data, masters[data->cardMstId]));
  return cards;
}

// Goes to the overload with a container, which makes no preview. The one with only an id calls
// this method, so using it here would recurse without end.
Ptr<CardModel> CardModelRepository::GetCardModel(int cardMstId) { return MakeCardModel(cardMstId, CardMstContainer()); }

Ptr<CardModel> CardModelRepository::GetCardModel(const CardDataModel& cardDataModel) {
  return Join(cardDataModel, cardDataModel.OrBlank().cardMstId, CardMstContainer(), JoinFor::OneCard);
}

// There is no player's record, so the preview starts from the skills that the master names.
Ptr<CardModel> CardModelRepository::MakeCardModel(int cardMstId) {
  const auto card = GetCardModel(cardMstId);
  return CardModel::Preview(card->Master(), card->Slots());
}

Ptr<CardModel> CardModelRepository::MakeCardModel(int cardMstId, const CardMstContainer& cardMstContainer) {
  return Join({}, cardMstId, cardMstContainer, JoinFor::OneCard);
}

// Reads a single row and so needs no container with all the tables.
Ptr<CardModel> CardModelRepository::GetCardModelByCardMstId(int cardMstId) {
  return CardModelFactory::CreateByDataAndMst({}, CardMstModelRepository::GetByCardMstId(cardMstId));
}

Ptr<CardModel> CardModelRepository::GetCardModelByCardMstId(int cardMstId, const CardMstContainer& cardMstContainer) {
  return CardModelFactory::CreateByDataAndMst({}, cardMstContainer.CardMstModelList().Find(cardMstId));
}

// When a type is given, null pointers are dropped too; with None they stay in the list.
CardModels CardModelRepository::FilterModelByCardType(CardModels cardModelList, CardType cardType) {
  if (cardType != CardType::None)
    std::erase_if(cardModelList, [&](const auto& card) { return !card || card->CardType() != cardType; });
  return cardModelList;
}

// The mark is set or cleared on each card that isn't null, so a second call brings old marks up to
// date. The vector is taken by value, but its pointers lead to the caller's models, which change
// as well. A card without a master gets no mark.
CardModels CardModelRepository::AddSpecialEffectInfoToCardModelList(CardModels cardModelList) {
  const auto lines = CardLinesWithBonus();
  for (const auto& card : cardModelList)
    if (card) card->SetIsSpecialEffect(card->Master() && lines.contains(card->CardUniqueId()));
  return cardModelList;
}

}  // namespace Varek::Model::Card
