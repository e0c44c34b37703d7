/*
 * Feeds cards and items into a card so that it and its skills gain levels. PlanMerge turns the
 * request into a checked MergePlan, PreviewOf computes the outcome from it, and the preview
 * request stops there. The real merge checks the price, rolls for a great success, lets Grow write
 * the outcome into merge.after and calls CarryOut; log and deeds follow, since they compare before
 * with after.
 */
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/model/card_merge/MaterialChoice.h"
#include "game/net/card/CardApi.h"
#include "game/net/config/GetConfigRes.h"
#include "standin/Dice.h"
#include "standin/card/Growth.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek;
using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Card;

// Decides which of a player's merges are great successes.
struct MergeLuck {
  int64_t state = 1;
  RECORD(MergeLuck, state)
};

namespace {

const auto& ConfigOf(Player& player) { return player.world.config.One<Net::Http::Config::GetConfigRes>(); }

// Adds the client's own choice model to the plan, so the base card is held twice: as a record in
// before and as a model in choice.
struct MergePlan : GrowthPlan {
  MaterialChoice choice;
};

// The rules and the price are those by which the client lets the player choose.
MergePlan PlanMerge(Player& player, const CardMergeReq& request) {
  const GrowthPlan plan = GrowthPlan::For(player, request.baseCardDataId);
  const auto base = MakePtr<CardModel>(ModelOf(player, plan.before));
  // The types 0, 1 and 2 places from Weapon can grow, and the same number serves as the page of
  // the choice. The cast below relies on PageType having the same order.
  const int kind = static_cast<int>(base->CardType()) - static_cast<int>(CardType::Weapon);
  Require(kind >= 0 && kind < 3, "This card doesn't grow.");
  MergePlan merge{plan, {base, static_cast<MaterialChoice::PageType>(kind)}};
  merge.materials = SpareCards(player, request.materialDataIds);
  // A material model wraps either a card or an item, with null for the other; the check further
  // down tells them apart by that.
  for (const CardDataRecord& card : merge.materials)
    merge.choice.Add(MakePtr<MaterialModel>(MakePtr<CardModel>(ModelOf(player, card)), nullptr));
  for (const MaterialData& line : request.materialItemMstIdList) {
    const auto* item = player.world.Master().Find(&ItemMstRecord::itemMstId, line.itemMstId);
    Require(item, "A material doesn't fit this card.");
    merge.price.Add(line.itemMstId, line.itemNum);
    const auto material = MakePtr<MaterialModel>(nullptr, MakePtr<ItemModel>(ModelOf(*item)));
    material->SetSelectedItemCount(line.itemNum);
    merge.choice.Add(material);
  }
  Require(!merge.choice.Entries().empty(), "No material was chosen.");
  // Cards and items go through one check here, whichever loop added them.
  for (const auto& material : merge.choice.Entries())
    Require(material->CardModel() ? merge.choice.Offers(*material->CardModel())
                                  : merge.choice.Offers(*material->ItemModel()),
            "A material doesn't fit this card.");
  // Has to follow the last Add, since the money is worked out from the entries.
  merge.price.gold = merge.choice.GetRequiredMoney();
  return merge;
}

// What was customised stays on top of the master's stats.
CardPreMergeDataModel PreviewOf(Player& player, const MergePlan& merge, float greatSuccessRate = 1) {
  auto preview = CardPreMergeDataModelRepository::CreateMaterialPreMergeDataModel(
      merge.choice.Base(), merge.choice.Entries(), MergeTablesOf(player), greatSuccessRate);
  preview.costMoney = static_cast<int>(merge.price.gold);
  // These four additions are for the preview; Grow doesn't read the stats in the result.
  preview.afterAttack += merge.before.plusAttack;
  preview.afterDefence += merge.before.plusDefence;
  preview.afterMagicAttack += merge.before.plusMagicAttack;
  preview.afterMagicDefence += merge.before.plusMagicDefence;
  return preview;
}

// Copies levels and experience, but neither the stats nor the cost of the result. RefreshCard
// comes last, so that it works on the new levels.
void Grow(Player& player, CardDataRecord& card, const CardPreMergeDataModel& result) {
  card.level = result.level;
  card.exp = result.afterExp;
  card.frontSkillLevel = result.frontSkillLevel;
  card.frontSkillExp = result.frontSkillExp;
  card.autoSkillLevel = result.autoSkillLevel;
  card.autoSkillExp = result.autoSkillExp;
  card.questSkillLevel = result.questSkillLevel;
  card.questSkillExp = result.questSkillExp;
  card.protectorSkillLevel = result.protectorSkillLevel;
  card.protectorSkillExp = result.protectorSkillExp;
  RefreshCard(player.world, card);
}

// To be called after Grow, or before and after would show no difference. The designated
// initializers have to keep the order in which the record declares its fields.
Data::CardMerge::CardMergeLogDataRecord LogOf(const MergePlan& merge, int medals, bool isGreat) {
  const CardDataRecord &before = merge.before, &after = merge.after;
  return {.beforeExpPercent = before.cardExpPercent,
          .afterExpPercent = after.cardExpPercent,
          .beforeExp = before.exp,
          .afterExp = after.exp,
          .beforeLevel = before.level,
          .afterLevel = after.level,
          .afterMaxLevel = after.maxLevel,
          .beforeFrontSkillExp = before.frontSkillExp,
          .afterFrontSkillExp = after.frontSkillExp,
          .beforeFrontSkillLevel = before.frontSkillLevel,
          .afterFrontSkillLevel = after.frontSkillLevel,
          .afterFrontSkillMaxLevel = after.frontSkillMaxLevel,
          .beforeAutoSkillExp = before.autoSkillExp,
          .afterAutoSkillExp = after.autoSkillExp,
          .beforeAutoSkillLevel = before.autoSkillLevel,
          .afterAutoSkillLevel = after.autoSkillLevel,
          .afterAutoSkillMaxLevel = after.autoSkillMaxLevel,
          .beforeQuestSkillExp = before.questSkillExp,
          .afterQuestSkillExp = after.questSkillExp,
          .beforeQuestSkillLevel = before.questSkillLevel,
          .afterQuestSkillLevel = after.questSkillLevel,
          .afterQuestSkillMaxLevel = after.questSkillMaxLevel,
          .beforeProtectorSkillExp = before.protectorSkillExp,
          .afterProtectorSkillExp = after.protectorSkillExp,
          .beforeProtectorSkillLevel = before.protectorSkillLevel,
          .afterProtectorSkillLevel = after.protectorSkillLevel,
          .afterProtectorSkillMaxLevel = after.protectorSkillMaxLevel,
          .costMoney = static_cast<int>(merge.price.gold),
          .medalCount = medals,
          .isMergeGreatSuccess = isGreat};
}

// Looks at levels, so skill experience that gives no new level doesn't count.
bool HasLearned(const CardDataRecord& before, const CardDataRecord& after) {
  return after.frontSkillLevel > before.frontSkillLevel || after.autoSkillLevel > before.autoSkillLevel ||
         after.questSkillLevel > before.questSkillLevel || after.protectorSkillLevel > before.protectorSkillLevel;
}

}  // namespace

// It also shows what the player can't pay for yet.
static const Handler preMerge(CardMergeApi::CardPreMergeUrl, [](const CardPreMergeReq& request, Player& player) {
  return OrRefusal(&CardPreMergeRes::errorMessage, [&] {
    const MergePlan merge = PlanMerge(player, request);
    return CardPreMergeRes{.baseCardData = merge.before, .canMerge = true, .preMergeData = PreviewOf(player, merge)};
  });
});

static const Handler merge(CardMergeApi::CardMergeUrl, [](const CardMergeReq& request, Player& player) {
  return OrRefusal(&CardMergeRes::message, [&] {
    MergePlan merge = PlanMerge(player, request);
    // Comes before the roll, so that a merge the player can't pay for doesn't use up any luck.
    merge.price.Check(player);
    const auto& odds = ConfigOf(player).cardMergeConfig.value();
    // The rate is out of a hundred: with 5, a roll below 5 is a great success.
    const bool isGreat = Roll(player.One<MergeLuck>().state, 100) < odds.greatSuccessBonusRate;
    // A bonus of 0.5 makes the rate 1.5. Otherwise this is the computation that the preview
    // request uses, so an ordinary merge of the same materials turns out as previewed.
    Grow(player, merge.after, PreviewOf(player, merge, isGreat ? 1 + odds.greatSuccessBonus : 1));
    merge.CarryOut(player);
    CountGrowth(player, Deed::merge, Deed::weaponMergeCount, merge.after);
    // Comes on top of the merge counted above, and once however many skills rose.
    if (HasLearned(merge.before, merge.after)) CountDeed(player, Deed::skillMerge, merge.after.cardMstId);
    return CardMergeRes{true,
                        "",
                        LogOf(merge, merge.choice.MedalCount(), isGreat),
                        request.materialDataIds,
                        merge.after,
                        ItemsOf(player),
                        UserDataOf(player)};
  });
});

}  // namespace Standin
