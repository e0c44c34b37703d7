#include "game/data/mst/ItemMstRecords.h"
#include "game/model/mst/CharacterAbilityMstModel.h"
#include "game/net/character/CharacterApi.h"
#include "standin/card/Decks.h"
#include "standin/player/Deeds.h"
#include "standin/server/Handler.h"

namespace Standin {

using namespace Varek::Data::Mst;
using namespace Varek::Net::Http::Character;
using Korvo::BriscEmptyReq;

namespace {

constexpr int jobLevelsPerBonusRate = 50;

CharacterDataRecord& JobOf(Player& player, int characterMstId) {
  auto* job = FindJob(player, characterMstId);
  Require(job, "You have no such job.");
  return *job;
}

GetCharacterDataRes AnswerOf(const CharacterDataRecord& job) { return {job, job.isWeaponTypeFront}; }

// The arcana of the job's next limit break, which is all that this costs; none after the last.
const ItemMstRecord* NextArcana(Player& player, const CharacterDataRecord& job) {
  for (const auto& item : player.world.Master().All<ItemMstRecord>())
    if (item.limitBreakCharacterMstId == job.characterMstId && item.limitBreakCount == job.limitBreakCount)
      return &item;
  return nullptr;
}

// What takes the job to its present cap.
int PointsToCap(Player& player, const CharacterDataRecord& job) {
  int points = 0;
  for (const auto& step : player.world.Master().All<CharacterLevelUpExpMstRecord>())
    if (step.level >= job.level && step.level < job.maxLevel) points += step.levelUpExp;
  return std::max(points - job.exp, 0);
}

bool CanWear(Player& player, const CharacterDataRecord& job, int avatarCharacterMstId) {
  const auto* own = player.world.Master().Find(&CharacterMstRecord::characterMstId, job.characterMstId);
  const auto* other = player.world.Master().Find(&CharacterMstRecord::characterMstId, avatarCharacterMstId);
  return own && other && (own == other || (own->avatarGroupId > 0 && own->avatarGroupId == other->avatarGroupId));
}

}  // namespace

static const Handler jobList(CharacterApi::GetCharacterDataList.url, [](const BriscEmptyReq&, Player& player) {
  return GetCharacterDataListRes{JobsOf(player)};
});

static const Handler unitList(CharacterApi::GetBattleCharacterMultipleDataList.url, [](const BriscEmptyReq&,
                                                                                       Player& player) {
  return GetCharacterMultpleCharacterDataListRes{player.All<BattleCharacterMultipleDataRecord>()};
});

static const Handler preLimitBreak(CharacterApi::PreCharacterLimitBreak.url, [](const CharacterCommonReq& request,
                                                                                Player& player) {
  const auto& job = JobOf(player, request.characterMstId);
  const auto* arcana = NextArcana(player, job);
  if (!arcana) return PreCharacterLimitBreakRes{.level = {false, job.maxLevel}};
  return PreCharacterLimitBreakRes{{job.level >= job.maxLevel, job.maxLevel + arcana->effectValue},
                                   {CountOf(player, arcana->itemMstId) > 0, arcana->itemMstId, 1},
                                   {true}};
});

static const Handler limitBreak(CharacterApi::CharacterLimitBreak.url,
                                [](const CharacterCommonReq& request, Player& player) {
                                  auto& job = JobOf(player, request.characterMstId);
                                  const auto* arcana = NextArcana(player, job);
                                  Require(arcana, "This job has broken all its limits.");
                                  Require(job.level >= job.maxLevel, "This job isn't at its highest level yet.");
                                  if (CountOf(player, arcana->itemMstId) < 1)
                                    return CharacterLimitBreakRes{false, 0, UserDataOf(player), AnswerOf(job), {}};
                                  const auto left = TakeItem(player, arcana->itemMstId, 1);
                                  job.limitBreakCount++;
                                  job.maxLevel += arcana->effectValue;
                                  CountDeed(player, Deed::jobLimitBreak, job.characterMstId);
                                  return CharacterLimitBreakRes{true, 0, UserDataOf(player), AnswerOf(job), {left}};
                                });

static const Handler awakening(CharacterApi::CharacterAwakening.url, [](const CharacterCommonReq& request,
                                                                        Player& player) {
  auto& job = JobOf(player, request.characterMstId);
  const auto* item = player.world.Master().Find(&ItemMstRecord::jobAwakeningCharacterMstId, job.characterMstId);
  Require(item && !job.isJobAwakening, "This job can't be awakened.");
  const auto left = TakeItem(player, item->itemMstId, 1);
  job.isJobAwakening = true;
  job.maxLevel += item->effectValue;
  FollowDeckPower(player);
  return CharacterAwakeningRes{job.maxLevel, {left}, AnswerOf(job), UserDataOf(player)};
});

// Points beyond the cap stay with the player.
static const Handler addPoint(CharacterApi::AddCharacterPoint.url, [](const AddCharacterPointReq& request,
                                                                      Player& player) {
  auto& job = JobOf(player, request.characterMstId);
  auto& user = UserDataOf(player);
  Require(request.addPoint > 0 && request.addPoint <= user.characterPoint, "You don't have so much job EXP.");
  Require(job.level < job.maxLevel, "This job is at its highest level.");
  const int spent = std::min(request.addPoint, PointsToCap(player, job));
  user.characterPoint -= spent;
  const int levelBefore = job.level;
  GiveJobExp(player.world, job, spent);
  CountDeed(player, Deed::jobLevelCount, job.characterMstId, job.level - levelBefore);
  FollowDeckPower(player);
  return AddCharacterPointRes{true, user, AnswerOf(job)};
});

static const Handler storyStep(CharacterApi::UpdateCharacterStoryStep.url,
                               [](const UpdateCharacterStoryStepReq& request, Player& player) {
                                 auto& job = JobOf(player, request.characterMstId);
                                 Require(request.step <= job.level, "The job's level is too low for this story.");
                                 job.openedStoryStep = std::max(job.openedStoryStep, request.step);
                                 return UpdateCharacterStoryStepRes{true, AnswerOf(job)};
                               });

static const Handler costume(CharacterApi::UpdateAvatarCharacterMstId.url,
                             [](const UpdateAvatarCharacterMstIdReq& request, Player& player) {
                               auto& job = JobOf(player, request.characterMstId);
                               Require(CanWear(player, job, request.avatarCharacterMstId), "This job can't wear that.");
                               job.avatarCharacterMstId = request.avatarCharacterMstId;
                               CountDeed(player, Deed::avaterChange, job.characterMstId);
                               return UpdateAvatarCharacterMstIdRes{true, UserDataOf(player), AnswerOf(job)};
                             });

static const Handler bonus(CharacterApi::GetCharacterBonusData.url, [](const BriscEmptyReq&, Player& player) {
  return GetCharacterBonusDataRes{CharacterBonusOf(player)};
});

static const Handler levelBonus(CharacterApi::GetJobLevelBonusDetail.url, [](const BriscEmptyReq&, Player& player) {
  int levels = 0, most = 0;
  for (const auto& job : JobsOf(player)) levels += job.level;
  for (const auto& master : player.world.Master().All<CharacterMstRecord>()) most += master.maxLevel;
  const int rate = levels / jobLevelsPerBonusRate;
  return GetJobLevelBonusDetailRes{levels, most, rate, rate, rate, rate, rate};
});

}  // namespace Standin
