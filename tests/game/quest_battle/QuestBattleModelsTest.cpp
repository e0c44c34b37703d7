/*
 * Checks the models of a quest battle against two stores: the running battle in
 * QuestBattleDataManager and the rows of the local database. Repositories wrap what the stores
 * hold, so a check fills them first and then asks for members, cards or the clock. A member or
 * battle fetched earlier still shows later changes. The remaining checks cover the rating of hits,
 * missing masters and the ranges that a character falls into.
 */
#include <gtest/gtest.h>

#include "framework/common/DefaultContainer.h"
#include "framework/http/brisc/BriscUserInfo.h"
#include "framework/sqlite/SQLiteConfig.h"
#include "game/config/AppResourceConfig.h"
#include "game/config/battle/BattleConfig.h"
#include "game/data/quest_battle/QuestBattleDataManager.h"
#include "game/data/user/UserDataRecord.h"
#include "game/model/art/ArtMstModel.h"
#include "game/model/battle_character_multiple/BattleCharacterMultipleModel.h"
#include "game/model/character/CharacterModel.h"
#include "game/model/quest_battle/QuestBattleCardModel.h"
#include "game/model/quest_battle/QuestBattleMemberModel.h"
#include "game/model/quest_battle/QuestBattleModel.h"
#include "game/model/quest_battle/QuestEnemyMstModel.h"

namespace Varek::Model::QuestBattle {

using namespace Data::Mst;
using Members = QuestBattleMemberModelRepository;

struct QuestBattleModelsTest : testing::Test {
  QuestBattleModelsTest() {
    DefaultContainer::Bind<ISQLiteConfig>(std::make_shared<SQLiteConfigDefault>());
    DefaultContainer::Bind<IAppResourceConfig>(std::make_shared<Varek::Config::AppResourceConfig>());
  }
  template <class Record>
  static void StoreRows(std::vector<Record> rows) {
    Rdb::Instance().RegistrationDataAtLocalDB(rows);
  }
  static QuestBattleMemberModel Add(QuestBattleMemberRecord member) {
    // The caller gets the registered member and not the record passed in, so a second call for the
    // same user shows what registration has merged.
    Members::Regist(Members::MakeByRecord(MakePtr<QuestBattleMemberRecord>(member)));
    return Members::FindByUserId(member.userId);
  }
  static void LogInAs(int userId) {
    BriscUserInfo::sessionId = "session of " + std::to_string(userId);
    Rdb::Instance().DeleteAll(RecordTypeOf<Data::User::UserDataRecord>());
    StoreRows<Data::User::UserDataRecord>({{.userId = userId}});
  }

  QuestBattleDataManager& store = QuestBattleDataManager::Instance();
};

TEST_F(QuestBattleModelsTest, OneWhoHasAnotherFormToTakeIsNotDead) {
  struct Case {
    int hp, modeType, maxModeChangeNum;
    bool isDead;
  };
  // Without hp a member is dead only when no form is left: mode 1 of 2 can still change, mode 2 of
  // 2 cannot.
  for (const auto& [hp, modeType, maxModeChangeNum, isDead] :
       {Case{1, 0, 0, false}, {0, 0, 0, true}, {0, 1, 2, false}, {0, 2, 2, true}}) {
    // Members of the round before would otherwise still be found on this side and spoil the check
    // for an empty list.
    store.Clear();
    const auto boss = Add({.guildDataId = 2, .modeType = modeType, .maxModeChangeNum = maxModeChangeNum, .hp = hp});
    EXPECT_EQ(boss.IsDead(), isDead);
    EXPECT_EQ(Members::FindBySideIsAlive(SideType::Rhs).empty(), isDead);
  }
}

TEST_F(QuestBattleModelsTest, AReplacedMemberGivesUpTheRankUntilRegisteredAgain) {
  const auto support = Add({.userId = 7, .guildDataId = 1, .memberRank = 2, .magicAttack = 30});
  const auto joiner = Add({.userId = 8, .guildDataId = 1, .memberRank = 2});
  // Both members hold rank 2 until this call; afterwards the rank leads to the joiner alone.
  support.JoinChangedMember();
  EXPECT_EQ(Members::FindBySideAndMemberRank(2, SideType::Lhs), joiner);
  EXPECT_EQ(Members::FindOwnByInBattle(), std::vector{joiner});

  // Registering user 7 again updates the same member. The new hp of 40 is taken, the magic attack
  // of 30 stays because the new record leaves it unset, and the member is no longer retired.
  EXPECT_EQ(Add({.userId = 7, .guildDataId = 1, .memberRank = 3, .hp = 40}), support);
  EXPECT_EQ(std::tuple(support->hp, support->magicAttack, support->isRetire), std::tuple(40, 30, false));
  EXPECT_EQ(Members::FindOwnByInBattle().size(), 2u);
}

TEST_F(QuestBattleModelsTest, OnlyAnEnemyCarriesItsChests) {
  store.QuestBattleEnemyReward = {{.enemyDataId = 9, .treasureType = 3},
                                  {.enemyDataId = 5, .treasureType = 2},
                                  {.enemyDataId = 9, .treasureType = 1}};
  // The two chests of 9 keep their stored order, 3 as gold and 1 as bronze. User 5 has a row as
  // well, but stands in guild 1 and so gets none.
  EXPECT_EQ(Add({.userId = 9, .guildDataId = 2}).RewardTypeList(),
            (std::vector{QuestRewardType::Gold, QuestRewardType::Bronze}));
  EXPECT_TRUE(Add({.userId = 5, .guildDataId = 1}).RewardTypeList().empty());
}

TEST_F(QuestBattleModelsTest, TheOwnMemberIsThatOfWhoeverHasLoggedInLast) {
  const auto first = Add({.userId = 5, .guildDataId = 1}), second = Add({.userId = 6, .guildDataId = 1});
  LogInAs(5);
  EXPECT_EQ(Members::FindOwn(), first);
  LogInAs(6);
  // The owner has to be looked up anew after a login; an answer kept from user 5 would fail here.
  EXPECT_EQ(Members::FindOwn(), second);
  EXPECT_FALSE(first.IsOwn());
}

TEST_F(QuestBattleModelsTest, TheCardThatHasWaitedLongestMovesIntoTheHand) {
  using Cards = QuestBattleCardModelRepository;
  StoreRows<SkillMstRecord>({{.skillMstId = 30, .sp = 12}});
  for (const auto& card :
       std::vector<QuestBattleCardRecord>{{.cardDataId = 1, .status = 1, .viewSequence = 1},
                                          {.cardDataId = 2, .status = 2, .viewSequence = 7},
                                          {.cardDataId = 3, .status = 2, .viewSequence = 6, .skillMstId = 30},
                                          {.cardDataId = 4, .status = 2, .viewSequence = 6}})
    store.QuestBattleCard.push_back(MakePtr<QuestBattleCardRecord>(card));
  // Using card 1 empties the hand. Cards 3 and 4 share the lowest waiting sequence, 6, and the one
  // stored first is drawn, ahead of card 2 with 7.
  Cards::FindById(1).Use();
  Cards::FindLeastViewSequenceByStatusType(StatusType::SubActive).PullFromDeck();
  const auto hand = Cards::FindByStatus(StatusType::Active);
  ASSERT_EQ(hand.size(), 1u);
  EXPECT_EQ(std::pair(hand[0]->cardDataId, hand[0].Sp()), std::pair(3, 12));
}

TEST_F(QuestBattleModelsTest, TheBattlesClockStaysWithinItsLimit) {
  EXPECT_FALSE(QuestBattleModelRepository::FindCurrent());
  const DateTime start(2026, 1, 1, 12, 0, 0);
  store.QuestBattle = MakePtr<QuestBattleValue>();
  store.QuestBattleGeneral =
      MakePtr<QuestBattleGeneralValue>(QuestBattleGeneralValue{.startTime = start, .endTime = start.AddSeconds(60)});
  const auto battle = QuestBattleModelRepository::FindCurrent();
  // Past time is held between 0 and 60 seconds, while the remaining time is only kept from going
  // below 0: five seconds before the start it is 65.
  for (const auto& [now, past, remain] : {std::array{-5, 0, 65}, {20, 20, 40}, {70, 60, 0}}) {
    // The battle was fetched once, so it has to read the store's time at each call.
    store.QuestBattleGeneral->time = start.AddSeconds(now);
    EXPECT_EQ(battle.PastTime(), TimeSpan(0, 0, past));
    EXPECT_EQ(battle.RemainTime(), TimeSpan(0, 0, remain));
  }
}

TEST_F(QuestBattleModelsTest, HitsAreRatedByAttributeOrByDefences) {
  using Varek::Config::Battle::BattleConfig;
  using enum Validness;
  // Attackers in rows, targets in columns: none, fire, water, wind.
  const Validness rating[4][4] = {{Normal, Normal, Normal, Normal},
                                  {Normal, Normal, Resist, Weak},
                                  {Normal, Weak, Normal, Resist},
                                  {Normal, Resist, Weak, Normal}};
  for (int offense = 0; offense < 4; offense++)
    for (int defense = 0; defense < 4; defense++)
      EXPECT_EQ(BattleConfig::CheckAttribute(Card::CardAttribute{offense}, Card::CardAttribute{defense}),
                rating[offense][defense]);
  // 110 against 10 just reaches the limit and 109 does not. The same pair that resists physics is
  // weak to magic.
  EXPECT_EQ(BattleConfig::CheckAttackMeansType(AttackMeansType::Physics, 110, 10), Resist);
  EXPECT_EQ(BattleConfig::CheckAttackMeansType(AttackMeansType::Physics, 109, 10), Normal);
  EXPECT_EQ(BattleConfig::CheckAttackMeansType(AttackMeansType::Magic, 110, 10), Weak);
}

TEST_F(QuestBattleModelsTest, MastersThatAreMissingOrOddCanBeRead) {
  using Skill::SkillEffectType, Skill::SkillMstModelRepository, Art::ArtMstModelRepository;
  // Effect type 7 is known and 9 is not, so 9 reads as None. Skill 3 has no row and still gives a
  // model that can be asked.
  StoreRows<SkillMstRecord>({{.skillMstId = 1, .skillEffectType = 7}, {.skillMstId = 2, .skillEffectType = 9}});
  StoreRows<ArtMstRecord>({{.artMstId = 1, .resourceName = "12"}, {.artMstId = 2, .resourceName = "1a"}});
  EXPECT_EQ(SkillMstModelRepository::GetBySkillId(1).SkillEffectType(), SkillEffectType::TargetTimeRecoverSp);
  EXPECT_EQ(SkillMstModelRepository::GetBySkillId(2).SkillEffectType(), SkillEffectType::None);
  EXPECT_FALSE(SkillMstModelRepository::GetBySkillId(3).IsMstExist());
  // The resource name must be a number as a whole: 1a gives 0 and not 1. An art without a row
  // gives 0 too.
  for (const auto& [art, god] : {std::pair{1, 12}, {2, 0}, {3, 0}})
    EXPECT_EQ(ArtMstModelRepository::GetGodTypeByArtId(art), god);
  EXPECT_EQ(QuestEnemyMstModelRepository::GetByQuestEnemyMstId(404)->hp, 0);
}

TEST_F(QuestBattleModelsTest, AJobAppearsAsTheCharactersWhoseRangeHoldsIt) {
  CharacterMstRecord master;
  master.characterMstId = 101;
  master.characterUniqueId = 10;
  master.rolePosition = 1;
  master.favoriteWeapon = 5;
  const auto job = MakePtr<CharacterModel>(Character::CharacterMstModel(MakePtr<const CharacterMstRecord>(master)));
  std::vector<BattleCharacterMultipleMstRecord> rows;
  // Ids run from 1 to 9 in this order. The first five fit the job: range 1 with value 0, 2 by
  // role, 3 by unique id, 4 by weapon, 5 by master id. Ranges 0 and 6 do not fit, and the last two
  // rows have known ranges with wrong values.
  for (const auto& [range, value] :
       {std::pair{1, 0}, {2, 1}, {3, 10}, {4, 5}, {5, 101}, {0, 0}, {6, 0}, {2, 2}, {4, 1}})
    rows.push_back(
        {.battleCharacterMultipleMstId = static_cast<int>(rows.size()) + 1, .range = range, .rangeValue = value});
  StoreRows(rows);
  StoreRows<BattleCharacterMultiple::BattleCharacterMultipleDataModel>(
      {{.userId = 5, .battleCharacterMultipleMstId = 3}});

  const auto all = BattleCharacterMultipleModelRepository::GetAll();
  ASSERT_EQ(all.size(), rows.size());
  for (const auto& each : all) {
    const int id = each->BattleCharacterMultipleMstId();
    EXPECT_EQ(each->CanMultiple(job), id <= 5) << id;
    EXPECT_EQ(each->IsUserDataExists(), id == 3) << id;
    EXPECT_FALSE(each->CanMultiple(nullptr));
  }
  // Only 7 has a row; 0 and 99 are skipped without leaving empty entries.
  EXPECT_EQ(BattleCharacterMultipleModelRepository::GetListByItemMstIds({0, 7, 99}).size(), 1u);
}

}  // namespace Varek::Model::QuestBattle
