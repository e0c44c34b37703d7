/*
 * Builds jobs from the player's own rows, from the masters, or from both joined. Lists of owned
 * rows go through JobsOf and the factory's Create, lists of masters through MastersWhere.
 * GetCharacterModelList waits for the API, while the others answer directly from the data at hand.
 * Jobs are made anew on each call, so changing a returned one does not change the stored row;
 * UpdateGetAll is the way to do that.
 */
#include "game/model/character/CharacterModelRepository.h"

#include <set>

#include "game/net/character/CharacterApi.h"

namespace Varek::Model::Character {

using Data::Character::CharacterDataRecord;
using Data::Mst::CharacterMstRecord;
using OwnedRow = Mst::MstModel<CharacterDataRecord>;

static CharacterModels JobsOf(const std::vector<OwnedRow>& rows) {
  CharacterModels jobs;
  for (const auto& row : rows) jobs.push_back(CharacterModelFactory::Create(*row));
  return jobs;
}

// These jobs have a blank player record, so their data id and level are not those of an owned job;
// only the master's values mean something.
static CharacterModels MastersWhere(const std::function<bool(const CharacterMstRecord&)>& isWanted) {
  CharacterModels jobs;
  for (const auto& master : CharacterMstModelRepository::GetWhere(isWanted))
    jobs.push_back(MakePtr<CharacterModel>(master));
  return jobs;
}

// Has no check for a missing master, unlike the other makers: an owned job stays in the lists even
// then, with its id taken from the record.
Ptr<CharacterModel> CharacterModelFactory::Create(const CharacterDataRecord& characterDataRecord) {
  return MakePtr<CharacterModel>(characterDataRecord,
                                 CharacterMstModelRepository::GetByCharacterMstId(characterDataRecord.characterMstId));
}

// The record holds just the user and the level. The job's master id is still right, because
// CharacterMstId prefers the master.
Ptr<CharacterModel> CharacterModelFactory::CreateByData(int userId, int characterMstId, int characterLevel) {
  const auto master = CharacterMstModelRepository::GetByCharacterMstId(characterMstId);
  if (!master) return nullptr;
  return MakePtr<CharacterModel>(CharacterDataRecord{.userId = userId, .level = characterLevel}, master);
}

Ptr<CharacterModel> CharacterModelFactory::CreateByCharacterMstRecord(const CharacterMstModel& master) {
  if (!master) return nullptr;
  return MakePtr<CharacterModel>(master);
}

// Makes a job as if raised to the top: with a master maxLevel of 80, both Level and MaxLevel are
// 80, so abilities released up to 80 count. CreateByCharacterMstRecord leaves the record blank
// instead.
Ptr<CharacterModel> CharacterModelFactory::MakeByCharacterMstRecord(const CharacterMstModel& master) {
  if (!master) return nullptr;
  const CharacterDataRecord job{.characterMstId = master->characterMstId,
                                .level = master->maxLevel,
                                .maxLevel = master->maxLevel,
                                .openedStoryStep = 1};
  return MakePtr<CharacterModel>(job, master);
}

RoutineOf<Loaded<Ptr<CharacterModel>>> CharacterModelRepository::GetCharacterModelList(ApiErrors onError) {
  const auto rows = co_await LoadModels<OwnedRow>(CharacterApi::GetCharacterDataList, std::move(onError));
  // A failed load gives nullopt, which callers can tell from the empty list of a player without
  // jobs.
  if (!rows) co_return std::nullopt;
  co_return JobsOf(*rows);
}

CharacterModels CharacterModelRepository::GetAll() { return JobsOf(ReadModels<OwnedRow>()); }

CharacterModels CharacterModelRepository::GetAwakenedAllCharacterModelItr() {
  return JobsOf(ReadModels<OwnedRow>(Where(&CharacterDataRecord::isJobAwakening) == true));
}

Ptr<CharacterModel> CharacterModelRepository::GetByCharacterDataId(int characterDataId) {
  const auto row = ReadModelBy<OwnedRow>(&CharacterDataRecord::characterDataId, characterDataId);
  return row ? CharacterModelFactory::Create(*row) : nullptr;
}

// The player's own job goes first, with its real level. Otherwise the bare master job is returned,
// and null only when the masters lack the id too.
Ptr<CharacterModel> CharacterModelRepository::GetDataOrMstByCharacterMstId(int characterMstId) {
  const auto row = ReadModelBy<OwnedRow>(&CharacterDataRecord::characterMstId, characterMstId);
  return row ? CharacterModelFactory::Create(*row) : GetByCharacterMstId(characterMstId);
}

CharacterModels CharacterModelRepository::UpdateGetAll(int characterDataId, int level, int maxLevel,
                                                       int limitBreakCount, int exp, bool isJobAwakening) {
  if (const auto row = ReadModelBy<OwnedRow>(&CharacterDataRecord::characterDataId, characterDataId)) {
    // Starts from a copy of the stored row, so that fields not passed in, such as the story step,
    // keep their values. An unknown id changes nothing, and the list is still returned.
    CharacterDataRecord job = *row;
    job.level = level;
    job.maxLevel = maxLevel;
    job.limitBreakCount = limitBreakCount;
    job.exp = exp;
    job.isJobAwakening = isJobAwakening;
    StoreAnswer(job);
  }
  // Read after the store, so the list already has the new values.
  return GetAll();
}

CharacterModels CharacterModelRepository::GetAllByCharacterMst() {
  return MastersWhere([](const auto&) { return true; });
}

CharacterModels CharacterModelRepository::GetAllByCharacterMstAvailable() {
  return MastersWhere(&CharacterMstRecord::isAvailable);
}

CharacterModels CharacterModelRepository::GetAllByCharacterMstForCollection() {
  auto jobs = GetAllByCharacterMstAvailable();
  // Compares with the server time at the moment of the call, so a later call can return more jobs.
  std::erase_if(jobs, [](const auto& job) { return !job->IsCanDisplay(); });
  return jobs;
}

// Gives one job per character, the first that fits in the order of the masters.
CharacterModels CharacterModelRepository::GetListByCharacterUniqueId(bool excludeCollabo) {
  std::set<int> seen;
  return MastersWhere([&](const auto& job) {
    // The insert must come last: it runs only for a job that passed the other tests. If a
    // character's first job is unavailable, it does not use up the id, and the next available one
    // is taken.
    return job.isAvailable && (!excludeCollabo || job.collaborationId < 1) && seen.insert(job.characterUniqueId).second;
  });
}

CharacterModels CharacterModelRepository::GetCollaborationUniqueList() {
  std::set<int> seen;
  return MastersWhere([&](const auto& job) {
    // An id of 0 or less means no collaboration, the exact opposite of the test for excludeCollabo
    // above.
    return job.isAvailable && job.collaborationId > 0 && seen.insert(job.collaborationId).second;
  });
}

Ptr<CharacterModel> CharacterModelRepository::GetByCharacterMstId(int characterMstId) {
  return CharacterModelFactory::CreateByCharacterMstRecord(
      CharacterMstModelRepository::GetByCharacterMstId(characterMstId));
}

// The job comes at its maximum level, where GetByCharacterMstId gives one with a blank record;
// both are null for an unknown id.
Ptr<CharacterModel> CharacterModelRepository::MakeByCharacterMstId(int characterMstId) {
  return CharacterModelFactory::MakeByCharacterMstRecord(
      CharacterMstModelRepository::GetByCharacterMstId(characterMstId));
}

Ptr<CharacterModel> CharacterModelRepository::GetByCharacterMstId(int userId, int characterMstId, int characterLevel) {
  return CharacterModelFactory::CreateByData(userId, characterMstId, characterLevel);
}

}  // namespace Varek::Model::Character
