/*
 * Checks how a job's support skills, display time, name and special effects are worked out from
 * master rows. Each test stores its own rows, or builds a model from a single one, and then asks
 * the model or its repository. Time rules are tried around the fixture's noon.
 */
#include "game/model/character/CharacterModel.h"
#include "tests/game/model/TablesFixture.h"

namespace Varek::Model::Character {

using namespace Data::Mst;
using testing::ElementsAre;
using testing::Pair;

struct CharacterModelTest : TablesFixture {};

TEST_F(CharacterModelTest, SupportCountsWhatTheLevelHasReleased) {
  const auto ability = [](int job, int level, int skillType, int effectType, int value) {
    return CharacterAbilityMstRecord{.characterMstId = job,
                                     .releaseLevel = level,
                                     .skillType = skillType,
                                     .effectType = effectType,
                                     .effectValue = value};
  };
  Store(std::vector{ability(1, 1, 3, 8, 500), ability(1, 5, 3, 9, 1), ability(1, 10, 3, 11, 20),
                    ability(1, 10, 3, 12, 300), ability(1, 1, 1, 2, 4000), ability(1, 11, 4, 13, 7),
                    ability(2, 1, 3, 9, 9000)});
  CharacterModel job({.characterMstId = 1, .level = 10}, {});
  // Only job 1's rows of skill type 3 count: attack is 1 + 20 = 21, and total power 1 + 20 + 300 =
  // 321 leaves out the 500 HP.
  EXPECT_THAT((std::vector{job.SupportSkillHp(), job.SupportSkillTotalAttackPower(), job.SupportSkillTotalPower(),
                           job.SupportSkillReleaseNum()}),
              ElementsAre(500, 21, 321, 4));
  EXPECT_TRUE(job.IsAbilityEffectType(CharacterModel::AbilityEffectType::SupportJobSkill));
  // The 20 and the 300 are released at level 10, so at 9 only the 1 is left. The sums have to
  // follow SetLevel().
  job.SetLevel(9);
  EXPECT_EQ(job.SupportSkillTotalPower(), 1);
}

TEST_F(CharacterModelTest, AJobIsShownFromItsStartInJapan) {
  EXPECT_TRUE(CharacterModel(ModelOf<CharacterMstModel>({.displayStartTime = noon})).IsCanDisplay());
  EXPECT_FALSE(CharacterModel(ModelOf<CharacterMstModel>({.displayStartTime = noon + hour})).IsCanDisplay());
}

TEST_F(CharacterModelTest, ACharacterIsNamedByItsFirstJob) {
  Store<CharacterMstRecord>({{.characterMstId = 1, .characterUniqueId = 9, .characterUniqueName = "Maren"},
                             {.characterMstId = 2, .characterUniqueId = 3, .characterUniqueName = "Tibb"},
                             {.characterMstId = 3, .characterUniqueId = 9, .characterUniqueName = "Other"}});
  // Jobs 1 and 3 share the unique id 9, and the first name stays. Entries keep the order of first
  // appearance, not that of the ids.
  EXPECT_THAT(CharacterMstModelRepository::GetCharacterNameDictionary(),
              ElementsAre(Pair(9, "Maren"), Pair(3, "Tibb")));
  EXPECT_FALSE(CharacterMstModelRepository::GetListByAvatarGroupId(0));
}

TEST_F(CharacterModelTest, ARaiseHoldsByJapansClock) {
  const DateTime onDevice = ServerTime::Now();
  const auto raise = [](int id, int job, DateTime start, DateTime end, bool isDeleted = false) {
    return CharacterAbilitySpecialEffectMstRecord{{}, id, job, 0, 0, 0, start, end, isDeleted};
  };
  // Only raise 1 holds: 2 ends exactly at noon, 3 is deleted, 4 runs by ServerTime::Now() and 5 is
  // for another job.
  Store(std::vector{raise(1, 1, noon, noon + hour), raise(2, 1, noon - hour, noon),
                    raise(3, 1, noon, noon + hour, true), raise(4, 1, onDevice, onDevice + hour),
                    raise(5, 2, noon, noon + hour)});
  const auto valid = CharacterAbilitySpecialEffectMstModelRepository::GetValidByCharacterMstId(1);
  ASSERT_EQ(valid.size(), 1u);
  EXPECT_EQ(valid[0]->characterAbilitySpecialEffectMstId, 1);
}

}  // namespace Varek::Model::Character
