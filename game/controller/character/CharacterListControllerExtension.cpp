/*
 * Narrows and orders lists of jobs and of battle characters by the settings of a page. The Refine
 * methods for jobs hand a list of small predicates to Refined, which keeps a job only when all of
 * them agree. The Sort methods pick a key and end in Sorted, directly or through
 * SortedAsCollected. Nothing is kept between calls. The support skill settings count only while
 * ContentsBlocker makes that content available.
 */
#include "game/controller/character/CharacterListControllerExtension.h"

#include "game/global/ContentsBlocker.h"
#include "game/util/SortedBy.h"

namespace Varek::ControllerExtension::Character {

namespace {

using namespace Model::Character;
using Settings = CharacterListExtensionModel;
using Filter = bool (*)(const CharacterModel&, const Settings&);

bool HasSupportSkills() {
  return ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill);
}

// Unless the setting is all off, only jobs that can still rise pass: level 49 of 50 stays, 50 of
// 50 goes.
bool IsRefineByJobLevel(const CharacterModel& job, const Settings& settings) {
  return settings.isJobLevelAllOff() || job.Level() < job.MaxLevel();
}

bool IsRefineByWeaponType(const CharacterModel& job, const Settings& settings) {
  return settings.isWeaponTypeDic.Passes([&](auto weapon) { return static_cast<int>(weapon) == job.FavoriteWeapon(); });
}

bool IsRefineByCharacterUniqueId(const CharacterModel& job, const Settings& settings) {
  // Character and collaboration are joined by "or", so a job needs only one of its two ids to be
  // switched on.
  return settings.isCharacterAllOff() || settings.isCharacterUniqueIdTypeDic.IsOn(job.CharacterUniqueId()) ||
         settings.isCollaborationIdTypeDic.IsOn(job.CollaborationId());
}

// A job without support skills has neither acquired one nor is it still to.
bool IsRefineBySupportSkillAcquiredType(const CharacterModel& job, const Settings& settings) {
  return settings.isSupportSkillAcquiredTypeDic.Passes([&](auto wanted) {
    bool hasAny = false, isAcquired = false;
    for (const auto& ability : job.CharacterAbilityMstModelList()) {
      hasAny |= ability.IsSupportJobSkill();
      // One skill within reach is enough: at level 30, skills released at 20 and 50 make the job
      // count as acquired, though the second is still to come.
      isAcquired |= ability.IsSupportJobSkill() && ability->releaseLevel <= job.Level();
    }
    // Without hasAny, a job with no support skill would match a wanted value other than Acquired.
    return hasAny && isAcquired == (wanted == CharacterSupportSkillAcquiredType::Acquired);
  });
}

bool IsRefineBySupportSkillStatusType(const CharacterModel& job, const Settings& settings) {
  using enum CharacterModel::AbilityEffectType;
  // The order must follow the status enum, which counts from 1: status 1 picks SupportJobHpUp at
  // index 0, status 5 SupportJobMagicDefenceUp at index 4. With 0 the subtraction wraps round to a
  // huge index, and at() throws for it as it does for 6.
  static constexpr std::array effects = {SupportJobHpUp, SupportJobAttackUp, SupportJobDefenceUp,
                                         SupportJobMagicAttackUp, SupportJobMagicDefenceUp};
  return settings.isSupportSkillStatusTypeDic.Passes(
      [&](auto status) { return job.IsAbilityEffectType(effects.at(static_cast<size_t>(status) - 1)); });
}

bool IsRefineByMultipleType(const CharacterModel& job, const Settings& settings) {
  // Job asks for the available jobs, another type for those that are not available.
  return settings.isMultipleTypeDic.Passes(
      [&](auto type) { return job.IsAvailable() == (type == CharacterMultipleType::Job); });
}

// Works on its own copy and keeps the order of what remains. The filters stop at the first one
// that refuses, so their order changes the cost but not the result. Entries are dereferenced
// unchecked, so the list must hold no null.
CharacterModels Refined(CharacterModels jobs, const Settings& settings, std::initializer_list<Filter> filters) {
  std::erase_if(jobs, [&](const auto& job) {
    return !std::ranges::all_of(filters, [&](Filter passes) { return passes(*job, settings); });
  });
  return jobs;
}

template <class Entry>
using Number = int (Entry::*)() const;

// std::invoke lets keyOf be a member function or a lambda. idOf gives the id that settles equal
// keys.
template <class Entry>
std::vector<Ptr<Entry>> Sorted(const std::vector<Ptr<Entry>>& entries, const Settings& settings, const auto& keyOf,
                               Number<Entry> idOf) {
  const auto key = [&](const Ptr<Entry>& entry) { return std::invoke(keyOf, *entry); };
  const auto ties = [&](const Ptr<Entry>& entry) { return std::invoke(idOf, *entry); };
  // An order type other than Ascending counts as descending.
  return SortedBy(entries, settings.sortingOrderType != CharacterOrderType::Ascending, key, ties);
}

template <class Entry>
std::vector<Ptr<Entry>> SortedAsCollected(const std::vector<Ptr<Entry>>& entries,
                                          const CharacterListControllerExtension::Collection& collection,
                                          const Settings& settings, CollectionObjectType type, Number<Entry> idOf) {
  // emplace keeps the first time for an id, so a later record with the same id changes nothing.
  std::map<int, std::string> times;
  for (const auto& each : collection)
    if (each.ObjectType() == type) times.emplace(each.ObjectId(), each.AvailableTime());
  std::vector<Ptr<Entry>> collected, others;
  for (const auto& entry : entries) {
    if (times.contains(std::invoke(idOf, *entry))) {
      collected.push_back(entry);
    } else if (std::ranges::count(others, entry) == 0) {
      // A repeated entry goes in once here, while a collected one is kept as often as it comes.
      others.push_back(entry);
    }
  }
  // at() finds a time for each of these, since only entries whose id is in times went into
  // collected.
  const auto timeOf = [&](const Entry& entry) { return times.at(std::invoke(idOf, entry)); };
  // Only the collected ones are sorted, so the direction can't bring the others to the front. From
  // ids 7, 5, 9, with 9 collected before 5 and 7 not at all, ascending gives 9, 5, 7.
  auto sorted = Sorted(collected, settings, timeOf, idOf);
  sorted.insert(sorted.end(), others.begin(), others.end());
  return sorted;
}

// An entry goes both when its id is not in the map and when the pointer under it is empty. The
// callers rely on this when they use jobs.at() and dereference the result without a check.
void LeaveOutThoseWithoutJob(BattleCharacterMultipleListControllerExtension::Entries& entries,
                             const BattleCharacterMultipleListControllerExtension::JobsByMstId& jobs) {
  std::erase_if(entries, [&](const auto& entry) {
    const auto job = jobs.find(entry->CharacterMstId());
    return job == jobs.end() || !job->second;
  });
}

}  // namespace

CharacterModels CharacterListControllerExtension::RefineCharacterList(CharacterModels jobs, const Settings& settings) {
  jobs = Refined(std::move(jobs), settings, {IsRefineByWeaponType, IsRefineByCharacterUniqueId});
  // Without that content the job level setting is passed over too, not just the two for support
  // skills.
  if (!HasSupportSkills()) return jobs;
  return Refined(std::move(jobs), settings,
                 {IsRefineByJobLevel, IsRefineBySupportSkillAcquiredType, IsRefineBySupportSkillStatusType});
}

CharacterModels CharacterListControllerExtension::RefineCharacterListMultipleJob(CharacterModels jobs,
                                                                                 const Settings& settings) {
  return Refined(std::move(jobs), settings, {IsRefineByCharacterUniqueId, IsRefineByMultipleType});
}

CharacterModels CharacterListControllerExtension::RefineCharacterListMyPageCharacter(CharacterModels jobs,
                                                                                     const Settings& settings) {
  return Refined(std::move(jobs), settings,
                 {IsRefineByWeaponType, IsRefineByCharacterUniqueId, IsRefineByMultipleType});
}

CharacterModels CharacterListControllerExtension::SortCharacterList(CharacterModels jobs, const Settings& settings) {
  using Job = CharacterModel;
  // By CharacterSortingType, from JobLevel on.
  static constexpr Number<Job> keys[] = {&Job::Level,
                                         &Job::LimitBreakCount,
                                         &Job::CharacterUniqueId,
                                         &Job::FavoriteWeapon,
                                         &Job::SupportSkillTotalPower,
                                         &Job::SupportSkillHp,
                                         &Job::SupportSkillTotalAttackPower,
                                         &Job::SupportSkillPhysicalAttackPower,
                                         &Job::SupportSkillMagicalAttackPower,
                                         &Job::SupportSkillTotalDefencePower,
                                         &Job::SupportSkillPhysicalDefencePower,
                                         &Job::SupportSkillMagicalDefencePower,
                                         &Job::SupportSkillReleaseNum};
  const auto key = settings.sortingType;
  // The keys after FavoriteWeapon are about support skills, so the allowed range ends there when
  // that content is unavailable. A setting of SupportSkillHp then falls back to the time of
  // creation.
  const auto last =
      HasSupportSkills() ? CharacterSortingType::SupportSkillReleaseNum : CharacterSortingType::FavoriteWeapon;
  if (key < CharacterSortingType::JobLevel || key > last)
    return Sorted(jobs, settings, &Job::CreatedTime, &Job::CharacterMstId);
  // Relies on JobLevel being 1, which picks keys[0]. A new sorting type needs its key at the
  // matching place, and the range check above keeps the index inside the table.
  return Sorted(jobs, settings, keys[static_cast<int>(key) - 1], &Job::CharacterMstId);
}

CharacterModels CharacterListControllerExtension::SortCharacterListForCollectionAvailableTime(
    const CharacterModels& jobs, const Collection& collection, const Settings& settings) {
  return SortedAsCollected(jobs, collection, settings, CollectionObjectType::Character,
                           &CharacterModel::CharacterMstId);
}

BattleCharacterMultipleListControllerExtension::Entries
BattleCharacterMultipleListControllerExtension::RefineBattleCharacterMultipleList(Entries entries,
                                                                                  const JobsByMstId& jobs,
                                                                                  const Settings& settings) {
  LeaveOutThoseWithoutJob(entries, jobs);
  std::erase_if(entries,
                [&](auto& entry) { return !IsRefineByCharacterUniqueId(*jobs.at(entry->CharacterMstId()), settings); });
  return entries;
}

BattleCharacterMultipleListControllerExtension::Entries
BattleCharacterMultipleListControllerExtension::SortBattleCharacterMultipleList(Entries entries,
                                                                                const JobsByMstId& jobs,
                                                                                const Settings& settings) {
  using Entry = BattleCharacterMultipleModel;
  LeaveOutThoseWithoutJob(entries, jobs);
  // Job is the one sorting type that looks at the job behind the entry; the others give the order
  // of creation.
  if (settings.sortingType != CharacterSortingType::Job)
    return Sorted(entries, settings, &Entry::CreatedTime, &Entry::CharacterMstId);
  const auto characterOf = [&](const Entry& entry) { return jobs.at(entry.CharacterMstId())->CharacterUniqueId(); };
  return Sorted(entries, settings, characterOf, &Entry::CharacterMstId);
}

BattleCharacterMultipleListControllerExtension::Entries
BattleCharacterMultipleListControllerExtension::SortBattleCharacterMultipleListForCollectionAvailableTime(
    const Entries& entries, const Collection& collection, const Settings& settings) {
  // The records are matched by BattleCharacterMultipleMstId here, not by the CharacterMstId that
  // settles ties in the other sort.
  return SortedAsCollected(entries, collection, settings, CollectionObjectType::BattleCharacterMultiple,
                           &BattleCharacterMultipleModel::BattleCharacterMultipleMstId);
}

}  // namespace Varek::ControllerExtension::Character
