/*
 * Checks how job lists are filtered and sorted and how stored list settings are read back, by
 * calling the list code directly with made-up jobs. Job builds a model with one ability, a test
 * fills in a settings object, and Ids turns the result into numbers to compare. The
 * ContentsBlocker is shared state: once it is initialised with an empty object, the same settings
 * give other results, so the checks made before that step cannot be moved behind it.
 */
#include "game/controller/character/CharacterListControllerExtension.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/character/CharacterModelRepository.h"
#include "tests/play/deck/DeckFixture.h"

namespace Play {
namespace {

using namespace Varek::Model::Character;
using testing::ElementsAre;
using List = CharacterListControllerExtension;
using Pages = CharacterListExtensionModelRepository;

struct JobList : PlayFixture {
  void SetUp() override { Start(); }

  // It has a support ability for attack from that level on, unless the level is 0.
  static Ptr<CharacterModel> Job(int id, int level, int supportFrom = 0) {
    Data::Mst::CharacterAbilityMstRecord ability;
    // Without a support level the ability gets other types, so the job has an ability but none
    // that the support filters know.
    ability.skillType = supportFrom > 0 ? 3 : 1;
    ability.effectType = supportFrom > 0 ? 9 : 1;
    ability.effectValue = 10;
    ability.releaseLevel = supportFrom;
    // With a maximum level of 20, a job made with level 20 counts as fully grown.
    return MakePtr<CharacterModel>(CharacterModel::CharacterDataRecord{.level = level, .maxLevel = 20},
                                   CharacterMstModelRepository::GetByCharacterMstId(id),
                                   CharacterModel::Abilities{Model::Mst::CharacterAbilityMstModel(
                                       MakePtr<Data::Mst::CharacterAbilityMstRecord>(ability))});
  }
  static std::vector<int> Ids(const auto& entries) {
    std::vector<int> ids;
    for (const auto& entry : entries) ids.push_back(entry->CharacterMstId());
    return ids;
  }
};

TEST_F(JobList, SupportSkillsFilterAndSortOnlyWhileTheyAreSwitchedOn) {
  // Job 3 has reached level 10 and owns the skill, job 2 at level 5 has yet to earn it, and job 1
  // has none to earn.
  const CharacterModels jobs{Job(3, 20, 10), Job(2, 5, 10), Job(1, 5)};
  CharacterListExtensionModel settings;
  settings.sortingType = CharacterSortingType::SupportSkillPhysicalAttack;
  settings.sortingOrderType = CharacterOrderType::Descending;
  // Falling order puts the owner first. The other two are equal and go by rising id in spite of
  // the falling order.
  EXPECT_THAT(Ids(List::SortCharacterList(jobs, settings)), ElementsAre(3, 1, 2));
  settings.isSupportSkillAcquiredTypeDic.Set(CharacterSupportSkillAcquiredType::NotAcquired, true);
  // Job 1 is left out too: not acquired means that a job has the skill ahead of it, not that it
  // lacks one.
  EXPECT_THAT(Ids(List::RefineCharacterList(jobs, settings)), ElementsAre(2));
  settings.isSupportSkillAcquiredTypeDic.Set(CharacterSupportSkillAcquiredType::Acquired, true);
  settings.isSupportSkillStatusTypeDic.Set(CharacterSupportSkillStatusType::PhysicalAttack, true);
  EXPECT_THAT(Ids(List::RefineCharacterList(jobs, settings)), ElementsAre(3, 2));
  settings.isJobLevelTypeDic.Set(CharacterJobLevelType::NotYetLevelMax, true);
  // Options of one group widen the result, while another group narrows it: job 3 passes the skill
  // filter but is at 20 of 20.
  EXPECT_THAT(Ids(List::RefineCharacterList(jobs, settings)), ElementsAre(2));

  ContentsBlocker::Instance().Initialize("{}");
  // With the skills switched off these settings hold nobody back, not even job 3, which the level
  // option dropped before. The order is that of the input.
  EXPECT_THAT(Ids(List::RefineCharacterList(jobs, settings)), ElementsAre(3, 2, 1));
  EXPECT_THAT(Ids(List::SortCharacterList(jobs, settings)), ElementsAre(1, 2, 3));
}

TEST_F(JobList, WhatIsNotCollectedComesLastAndAnEntryWithoutItsJobNotAtAll) {
  CharacterListExtensionModel settings;
  settings.sortingOrderType = CharacterOrderType::Descending;
  const auto collected = [](int type, int id, const char* time) {
    return CollectionDataModel({.objectType = type, .objectId = id, .createdTime = time});
  };
  // The last entry has the id of job 2 but type 11, so job 2 still counts as not collected. Jobs 3
  // and 1 lead, the later one first, and 4 and 2 follow.
  const List::Collection collection{collected(4, 1, "2026-01"), collected(4, 3, "2026-02"),
                                    collected(11, 2, "2026-03")};
  EXPECT_THAT(Ids(List::SortCharacterListForCollectionAvailableTime({Job(4, 1), Job(1, 1), Job(2, 1), Job(3, 1)},
                                                                    collection, settings)),
              ElementsAre(3, 1, 4, 2));
  settings.sortingType = CharacterSortingType::Job;
  // The whole master list goes in, but only outfit 8 has a job in the map, so it alone comes out.
  EXPECT_THAT(Ids(BattleCharacterMultipleListControllerExtension::SortBattleCharacterMultipleList(
                  BattleCharacterMultipleModelRepository::GetAll(), {{8, Job(8, 1)}}, settings)),
              ElementsAre(8));
}

TEST_F(JobList, StoredSettingsFollowTheMastersAndThePage) {
  Data::Character::CharacterListExtensionRecord record;
  record.sortingType = 3;
  record.isNotYetLevelMax = true;
  // Flags belong to ids by position: "x" is no number, 999 no known job, 2 is switched on and 1
  // has no flag left. Put in the order of the masters this reads 0,1,0.
  record.characterUniqueId = "x,999,2,1";
  record.isSelectCharacter = "1,1,1";
  using enum CharacterListExtensionMstId;
  for (const auto page : {JobMarge, JobAwakened}) {
    record.characterListExtensionMstId = static_cast<int>(page);
    Rdb::Instance().RegistrationDataAtLocalDB(record);
    const auto settings = Pages::GetByCharacterListExtensionMstId(page);
    // The level option was stored for both pages but takes effect only on JobMarge.
    EXPECT_EQ(settings.isJobLevelAllOff(), page != JobMarge);
    EXPECT_THAT(settings.ToRecord().isSelectCharacter, testing::StartsWith("0,1,0"));
  }
  // Passing true puts the page back to its defaults, which the two reads below find in the stored
  // settings.
  Pages::GetByCharacterListExtensionMstId(JobMarge, true);
  EXPECT_TRUE(Pages::GetOne(JobMarge)->isCharacterAllOff());
  EXPECT_EQ(Pages::GetOne(JobMarge)->SortValueText(), "Character｜▲");
}

}  // namespace
}  // namespace Play
