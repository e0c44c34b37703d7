/*
 * Evolves cards, breaks their limits, raises their stats and draws their skills anew. Each of
 * these starts from GrowthPlan::For, changes plan.after and adds to plan.price while plan.before
 * stays as it was, then calls RefreshCard and finally CarryOut. The previews of evolution and
 * limit break build the same plan through PlanEvolution and PlanLimitBreak but leave CarryOut out,
 * so they show what the real request would do. Checks stand before CarryOut, so a refused request
 * changes no card.
 */
#include <random>

#include "game/model/card/LimitBreakRules.h"
#include "game/net/card/CardApi.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/card/Decks.h"
#include "standin/card/Growth.h"
#include "standin/server/Handler.h"
#include "standin/shop/Purse.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Card;
using Korvo::BriscEmptyReq;

// How often the player has had skills drawn anew, which makes each draw another one.
struct SkillDraws {
  int count{};
  RECORD(SkillDraws, count)
};

namespace {

// The id of the item that goes into the price in place of crystals for a kept skill.
constexpr int keepTicket = 811;

// Where a card keeps a skill, and what its form begins with there.
struct SkillPlace {
  // Pointers to members, so that one loop can handle the same skill on the card and on its master
  // row.
  int CardDataRecord::* own;
  int CardMstRecord::* ofForm;
};
constexpr SkillPlace questSkill{&CardDataRecord::questSkillMstId, &CardMstRecord::questSkillMstId},
    frontSkill{&CardDataRecord::frontSkillMstId, &CardMstRecord::frontSkillMstId},
    autoSkill{&CardDataRecord::autoSkillMstId, &CardMstRecord::autoSkillMstId},
    protectorSkill{&CardDataRecord::protectorSkillMstId, &CardMstRecord::protectorSkillMstId};

// Those of its new form, but for the ones that were drawn anew.
void LearnSkillsOf(const CardMstRecord& form, CardDataRecord& card, const CardMstRecord& before) {
  // A skill equal to the old form's own counts as not redrawn. If the old form has 203 and the new
  // one 204, a card with 203 gets 204, while one with 303 keeps 303.
  for (const auto [own, ofForm] : {questSkill, frontSkill, autoSkill, protectorSkill})
    if (card.*own == before.*ofForm) card.*own = form.*ofForm;
}

// The card keeps its id, and so its places in decks.
GrowthPlan PlanEvolution(Player& player, int cardDataId) {
  // Plans without checking level or price, so that a preview can show the evolved card to a player
  // who can't have it yet. CheckEvolution does that checking.
  GrowthPlan plan = GrowthPlan::For(player, cardDataId);
  const auto* step = player.world.Master().Find(&CardEvolutionMstRecord::cardMstId, plan.before.cardMstId);
  Require(step, "This card evolves no further.");
  plan.price.gold = step->money;
  plan.price.Add(CardEvolutionMstModel(MakePtr<CardEvolutionMstRecord>(*step)).ItemCosts());
  // Has to come before the next line, where MasterOf looks up the new form through this id.
  plan.after.cardMstId = step->evolvedCardMstId;
  LearnSkillsOf(MasterOf(player, plan.after), plan.after, MasterOf(player, plan.before));
  RefreshCard(player.world, plan.after);
  return plan;
}

void CheckEvolution(Player& player, const GrowthPlan& plan) {
  Require(ModelOf(player, plan.before).CanEvolutionLevel(), "The card's level is too low.");
  plan.price.Check(player);
}

// Beside copies there are cards that serve as the items of their type do, and those that fit any card of a kind.
bool IsMaterialFor(const CardModel& material, const CardModel& card) {
  if (material.CardType() == CardType::LimitBreakMaterial) {
    // Carries an offset from one enum to the other: a material two places after
    // WeaponLimitBreakMaterial fits cards two places after Weapon. This holds as long as both
    // enums list the kinds in the same order.
    const int kind =
        static_cast<int>(material.CardDetailType()) - static_cast<int>(CardDetailType::WeaponLimitBreakMaterial);
    return card.CardType() == static_cast<CardType>(static_cast<int>(CardType::Weapon) + kind);
  }
  const CardMstRecord& row = *material.Master();
  // An item record filled from the card's row lets the item rule judge a card as well. Fields that
  // aren't copied keep their defaults, so a further field that the rule comes to read must be
  // added here.
  ItemMstRecord asItem;
  asItem.cardType = row.cardType;
  asItem.cardDetailType = row.cardDetailType;
  asItem.attribute = row.attribute;
  asItem.setEffectSeriesId = row.setEffectSeriesId;
  asItem.limitBreakLevel = row.limitBreakLevel;
  return BreaksLimitOf(material, card) || BreaksLimitOf(ModelOf(asItem), card);
}

// A copy brings its own limit breaks along.
GrowthPlan PlanLimitBreak(Player& player, const CardLimitBreakReq& request) {
  GrowthPlan plan = GrowthPlan::For(player, request.baseCardDataId);
  const CardModel card = ModelOf(player, plan.before);
  Require(!card.IsMaxLimitBreakCount(), "This card has broken all its limits.");
  plan.materials = SpareCards(player, request.materialDataIds);
  // 64 bits wide, since the amounts come from the request and several lines add up; the sum is
  // capped at the end.
  int64_t breaks = 0;
  for (const CardDataRecord& material : plan.materials) {
    Require(IsMaterialFor(ModelOf(player, material), card), "A material doesn't fit this card.");
    plan.price.gold += material.baseLimitBreakCost;
    // A copy with 2 breaks counts for 3: itself and the two it has.
    breaks += 1 + material.limitBreakCount;
  }
  for (const MaterialData& line : request.materialItemMstIdList) {
    const auto* item = player.world.Master().Find(&ItemMstRecord::itemMstId, line.itemMstId);
    Require(item && BreaksLimitOf(ModelOf(*item), card), "A material doesn't fit this card.");
    plan.price.Add(line.itemMstId, line.itemNum);
    plan.price.gold += static_cast<int64_t>(item->limitBreakCost) * line.itemNum;
    breaks += line.itemNum;
  }
  Require(breaks > 0, "No material was chosen.");
  // Breaks beyond the maximum are lost, though paid for: with a maximum of 4, a card at 3 and
  // materials worth 3 end at 4.
  plan.after.limitBreakCount =
      static_cast<int>(std::min<int64_t>(card.LimitBreakCount() + breaks, CardModel::MaxLimitBreakCount));
  RefreshCard(player.world, plan.after);
  return plan;
}

// Works from the plan's own copies, so it serves after CarryOut as well as before. The braces fill
// the record by position: the skill caps from before come first, then those from after, and in
// both groups protector precedes auto.
Data::Card::CardPreLimitBreakLogDataRecord LogOf(Player& player, const GrowthPlan& plan) {
  int medals = 0;
  for (const CardDataRecord& material : plan.materials) medals += MasterOf(player, material).medalCount;
  const CardDataRecord &before = plan.before, &after = plan.after;  // a protector's cap has no column of its own
  const CardModel card = ModelOf(player, after);
  return {
      {static_cast<int>(std::min<int64_t>(plan.price.gold, INT_MAX)), medals, after.limitBreakCount, after.maxLevel,
       before.frontSkillMaxLevel, before.protectorSkillMaxLevel, before.autoSkillMaxLevel, before.questSkillMaxLevel,
       after.frontSkillMaxLevel, after.protectorSkillMaxLevel, after.autoSkillMaxLevel, after.questSkillMaxLevel},
      card.MaxAttack(),
      card.MaxDefence(),
      card.MaxMagicAttack(),
      card.MaxMagicDefence()};
}

const CardSkillCustomMstRecord& SkillCustomOf(Player& player, const CardDataRecord& card) {
  const auto* custom = player.world.Master().Find(&CardSkillCustomMstRecord::cardMstId, card.cardMstId);
  Require(custom, "This card's skills can't be customized.");
  return *custom;
}

// A skill may become any that is as strong as the one that the weapon came with, and belongs to a weapon of the same
// row. The ids of those differ in the hundreds, which are the weapon's kind.
std::vector<SkillListRecord> SkillsFor(Player& player, const CardDataRecord& card, SkillPlace place, int rateId = 0) {
  // Kinds up to 4 are back ones, and those above 8 are left out. For first = 203 the ids 103, 303
  // and 403 pass, 204 fails on its row and 603 because it is no back kind.
  constexpr int lastBackKind = 4, lastKind = 8;
  const int current = card.*place.own, first = MasterOf(player, card).*place.ofForm;
  const auto isBack = [](int skillMstId) { return skillMstId / 100 <= lastBackKind; };
  MasterData& master = player.world.Master();
  std::set<std::string> names;  // several kinds of weapons have the same one
  // The current name goes in first, so that another kind's skill of the same name isn't offered as
  // a change.
  if (const auto* skill = master.Find(&SkillMstRecord::skillMstId, current)) names.insert(skill->name);
  std::vector<SkillListRecord> skills;
  for (const auto& skill : master.All<SkillMstRecord>()) {
    const int id = skill.skillMstId;
    if (id / 100 > lastKind || id % 100 != first % 100 || isBack(id) != isBack(first)) continue;
    // The current skill's own name is in the set already, so it has to be let in by its id.
    if (id == current || names.insert(skill.name).second) skills.push_back({{}, id, rateId, id, id == current});
  }
  return skills;
}

}  // namespace

static const Handler preEvolution(CardApi::CardPreEvolutionUrl, [](const CardPreEvolutionReq& request, Player& player) {
  // Stands outside OrRefusal: a card with no next form fails the request, whereas a low level or a
  // short purse becomes a message beside the preview.
  const GrowthPlan plan = PlanEvolution(player, request.baseCardDataId);
  auto preview = OrRefusal(&CardPreEvolutionRes::canEvolutionMessage, [&] {
    CheckEvolution(player, plan);
    return CardPreEvolutionRes{.canEvolution = true};
  });
  preview.baseCardData = plan.before;
  preview.newCardData = plan.after;
  preview.evolutionCost = static_cast<int>(plan.price.gold);
  return preview;
});

static const Handler evolution(CardApi::CardEvolutionUrl, [](const CardEvolutionReq& request, Player& player) {
  return OrRefusal(&CardEvolutionRes::message, [&] {
    const GrowthPlan plan = PlanEvolution(player, request.baseCardDataId);
    CheckEvolution(player, plan);
    plan.CarryOut(player);
    CountGrowth(player, Deed::evolution, Deed::weaponEvolutionCount, plan.after);
    return CardEvolutionRes{true, "", plan.after, UserDataOf(player)};
  });
});

// It also shows what the player can't pay for yet.
static const Handler preLimitBreak(CardApi::CardPreLimitBreakUrl, [](const CardPreLimitBreakReq& request,
                                                                     Player& player) {
  return OrRefusal(&CardPreLimitBreakRes::errorMessage,
                   [&] { return CardPreLimitBreakRes{LogOf(player, PlanLimitBreak(player, request)), true}; });
});

static const Handler limitBreak(CardApi::CardLimitBreakUrl, [](const CardLimitBreakReq& request, Player& player) {
  return OrRefusal(&CardLimitBreakRes::message, [&] {
    const GrowthPlan plan = PlanLimitBreak(player, request);
    plan.CarryOut(player);
    CountGrowth(player, Deed::limitBreak, Deed::weaponLimitBreakCount, plan.after);
    return CardLimitBreakRes{
        true, "", LogOf(player, plan), UserDataOf(player), plan.after, ItemsOf(player), request.materialDataIds};
  });
});

static const Handler parameterMaterialList(CardApi::GetCustomParameterMaterialListUrl, [](const BriscEmptyReq&,
                                                                                          Player& player) {
  GetCustomParameterMaterialListRes answer;
  for (const ItemDataRecord& item : ItemsOf(player)) {
    const auto* master = player.world.Master().Find(&ItemMstRecord::itemMstId, item.itemMstId);
    if (item.num > 0 && master && master->plusParameterValue > 0)
      answer.itemDataList.push_back({item.itemDataId, player.account.userId, item.itemMstId, item.num});
  }
  return answer;
});

// What a last material would add beyond a stat's limit is lost.
static const Handler customParameter(CardApi::CustomParameterUrl, [](const ParameterCustomizeReq& request,
                                                                     Player& player) {
  using Limits = CardParameterCustomMstRecord;
  // The request counts stats from 1, so parameterType 3 means parameters[2], the magic attack.
  // Reordering the rows would change which stat a request raises.
  static constexpr std::pair<int CardDataRecord::*, int Limits::*> parameters[] = {
      {&CardDataRecord::plusAttack, &Limits::maxPlusAttack},
      {&CardDataRecord::plusDefence, &Limits::maxPlusDefence},
      {&CardDataRecord::plusMagicAttack, &Limits::maxPlusMagicAttack},
      {&CardDataRecord::plusMagicDefence, &Limits::maxPlusMagicDefence}};
  GrowthPlan plan = GrowthPlan::For(player, request.baseCardDataId);
  const auto* limits = player.world.Master().Find(&Limits::cardMstId, plan.before.cardMstId);
  Require(limits, "This card's stats can't be customized.");
  Require(!request.materialItemList.empty(), "No material was chosen.");
  for (const auto& line : request.materialItemList) {
    const auto* item = player.world.Master().Find(&ItemMstRecord::itemMstId, line.itemMstId);
    Require(item && item->plusParameterValue > 0, "A material doesn't fit this card.");
    Require(line.parameterType >= 1 && line.parameterType <= std::ssize(parameters), "There is no such stat.");
    const auto [plus, limit] = parameters[line.parameterType - 1];
    // Looks at the card as it was before the request, so several lines for one stat may pass
    // together, the later ones adding to plan.after.
    Require(plan.before.*plus < limits->*limit, "This stat can't be raised any further.");
    plan.price.Add(line.itemMstId, line.num);
    const int64_t raised = plan.after.*plus + static_cast<int64_t>(item->plusParameterValue) * line.num;
    // With a limit of 100, 95 before and a material worth 10, 105 becomes 100. The price still
    // counts the whole line.
    plan.after.*plus = static_cast<int>(std::min<int64_t>(raised, limits->*limit));
  }
  RefreshCard(player.world, plan.after);
  plan.CarryOut(player);
  return ParameterCustomizeRes{plan.after, UserDataOf(player), ItemsOf(player)};
});

static const Handler customSkillList(CardApi::GetCustomSkillListUrl, [](const GetCustomSkillListReq& request,
                                                                        Player& player) {
  const CardDataRecord& card = CardOf(player, request.baseCardDataId);
  const auto& custom = SkillCustomOf(player, card);
  return GetCustomSkillListRes{SkillsFor(player, card, questSkill, custom.questSkillCustomRateId),
                               SkillsFor(player, card, frontSkill, custom.frontSkillCustomRateId),
                               SkillsFor(player, card, autoSkill, custom.autoSkillCustomRateId)};
});

// Each skill that is kept costs a ticket or crystals.
static const Handler customSkill(CardApi::CustomSkillUrl, [](const CustomSkillReq& request, Player& player) {
  GrowthPlan plan = GrowthPlan::For(player, request.baseCardDataId);
  plan.price.Add(
      CardSkillCustomMstModel(MakePtr<CardSkillCustomMstRecord>(SkillCustomOf(player, plan.before))).ItemCosts());
  // The count goes up near the end, so a refused request that is repeated unchanged draws the same
  // skills, while a completed one moves the seed on.
  std::mt19937 random(player.One<SkillDraws>().count + request.baseCardDataId);
  int kept = 0;
  for (const SkillPlace place : {questSkill, frontSkill, autoSkill}) {
    auto choice = SkillsFor(player, plan.before, place);
    int& skill = plan.after.*place.own;
    if (std::ranges::count(request.keepSkillIdList, skill)) {
      kept++;
      continue;
    }
    std::erase_if(choice, [=](const auto& other) { return other.skillMstId == skill; });  // who pays gets a new one
    // With no other skill to choose from, the old one stays.
    if (!choice.empty()) skill = choice[random() % choice.size()].skillMstId;
  }
  // Each id to be kept has to match a place: two ids of which one fits give 1 against 2 and are
  // refused.
  Require(kept == std::ssize(request.keepSkillIdList), "The card has no such skill.");
  Require(request.useKeepItemNum >= 0 && request.useKeepItemNum <= kept, "So many tickets are not needed.");
  if (request.useKeepItemNum) plan.price.Add(keepTicket, request.useKeepItemNum);
  // Comes before gems are taken and the draw is counted, so that a player who is short of items
  // loses nothing.
  plan.price.Check(player);
  const int keepPrice =
      player.world.config.One<Net::Http::Config::GetConfigRes>().cardCustomConfig.value().keepCustomSkillPrice;
  // Tickets come off first: 2 kept skills with 1 ticket give (1 - 2) * keepPrice, a charge for one
  // skill. The amount is negative because ChangeGems is told the change, not the price.
  if (kept > request.useKeepItemNum) ChangeGems(player, (request.useKeepItemNum - kept) * keepPrice, "Skills kept");
  player.One<SkillDraws>().count++;
  RefreshCard(player.world, plan.after);
  plan.CarryOut(player);
  return CustomSkillRes{plan.after, ItemsOf(player), UserDataOf(player)};
});

}  // namespace Standin
