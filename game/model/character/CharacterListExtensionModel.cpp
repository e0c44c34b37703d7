/*
 * Turns the stored filter and order of a job list into families of switches and back. The
 * constructor reads a flat record and ToRecord writes one; both go through ForEachFamily, so a
 * switch and its column stay paired in both directions. Characters and collaborations have no
 * columns of their own and travel as parallel comma-separated strings instead. The repository
 * loads a page from the local database, and stores an unfiltered one when there is none yet or a
 * reset is asked for.
 */
#include "game/model/character/CharacterListExtensionModel.h"

#include <charconv>
#include <sstream>

#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/character/CharacterModelRepository.h"

namespace Varek::Model::Character {

namespace {

using Row = Data::Character::CharacterListExtensionRecord;
using Columns = std::initializer_list<bool Row::*>;

// Visits each family that has a column for each entry. The entries count from 1.
void ForEachFamily(auto& settings, const auto& visit) {
  visit(settings.isJobLevelTypeDic, Columns{&Row::isNotYetLevelMax});
  // A column's place in its list decides its entry: isSword stands fifth, so it belongs to the
  // entry with value 5. Changing the order here without the enum would tie switches to the wrong
  // columns.
  visit(settings.isWeaponTypeDic, Columns{&Row::isInstrument, &Row::isGrimoire, &Row::isTalisman, &Row::isStick,
                                          &Row::isSword, &Row::isHammer, &Row::isGun, &Row::isSpear});
  visit(settings.isMultipleTypeDic, Columns{&Row::isMultipleTypeJob, &Row::isMultipleTypePlayChara});
  visit(settings.isSupportSkillAcquiredTypeDic, Columns{&Row::isSupportSkillAcquired, &Row::isSupportSkillNotAcquired});
  visit(settings.isSupportSkillStatusTypeDic,
        Columns{&Row::isSupportSkillStatusHp, &Row::isSupportSkillStatusPhysicalAttack,
                &Row::isSupportSkillStatusPhysicalDefence, &Row::isSupportSkillStatusMagicAttack,
                &Row::isSupportSkillStatusMagicDefence});
}

// Pairs the first id with the first flag and so on, until the shorter list ends. "12,15" with
// "1,0" turns 12 on and 15 off. Ids that the family does not hold are ignored by Set, so stored
// ids that the masters no longer list drop out.
void ReadIds(RefineSwitches<int>& family, const std::string& ids, const std::string& flags) {
  std::istringstream idList(ids), flagList(flags);
  for (std::string word, flag; std::getline(idList, word, ',') && std::getline(flagList, flag, ',');) {
    int id = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), id);
    // The whole word must be a number: "12x" leaves end at the x and is skipped, and an empty word
    // is an error. At a full match end points to the string's closing null, which may be read.
    if (error == std::errc() && !*end) family.Set(id, flag != "0");
  }
}

void WriteIds(const RefineSwitches<int>& family, std::string& ids, std::string& flags) {
  for (const auto& [id, isOn] : family) {
    // Decided once before ids grows, so both strings get the same separator and the first pair
    // gets none. This needs both strings to be empty at the start.
    const std::string comma = ids.empty() ? "" : ",";
    ids += comma + std::to_string(id);
    flags += comma + (isOn ? "1" : "0");
  }
}

}  // namespace

CharacterListExtensionModel::CharacterListExtensionModel(const Row& record)
    : characterListExtensionMstId(static_cast<CharacterListExtensionMstId>(record.characterListExtensionMstId)),
      sortingType(static_cast<CharacterSortingType>(record.sortingType)),
      sortingOrderType(static_cast<CharacterOrderType>(record.sortingOrderType)),
      isAcquired(record.isAcquired) {
  ForEachFamily(*this, [&]<class Entry>(RefineSwitches<Entry>& family, Columns columns) {
    // The size is taken before the entry is added, so an empty family starts at 1. The value 0,
    // All, never gets a switch.
    for (const auto column : columns) family.emplace_back(static_cast<Entry>(family.size() + 1), record.*column);
  });
  // Without the support skill content its stored filters must not go on hiding jobs. Storing these
  // settings again also writes them as off.
  if (!ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsSupportSkill)) {
    for (auto& entry : isSupportSkillAcquiredTypeDic) entry.second = false;
    for (auto& entry : isSupportSkillStatusTypeDic) entry.second = false;
  }
  // Both families are filled before ReadIds runs, since Set changes only entries that exist. What
  // the record does not mention, such as a newly added character, stays off.
  for (const auto& job : CharacterModelRepository::GetListByCharacterUniqueId(true))
    isCharacterUniqueIdTypeDic.emplace_back(job->CharacterUniqueId(), false);
  for (const auto& job : CharacterModelRepository::GetCollaborationUniqueList())
    isCollaborationIdTypeDic.emplace_back(job->CollaborationId(), false);
  ReadIds(isCharacterUniqueIdTypeDic, record.characterUniqueId, record.isSelectCharacter);
  ReadIds(isCollaborationIdTypeDic, record.collaboIdStrList, record.isSelectCollaboStrList);
}

Row CharacterListExtensionModel::ToRecord() const {
  Row record;
  record.characterListExtensionMstId = static_cast<int>(characterListExtensionMstId);
  record.sortingType = static_cast<int>(sortingType);
  record.sortingOrderType = static_cast<int>(sortingOrderType);
  record.isAcquired = isAcquired;
  ForEachFamily(*this, [&](const auto& family, Columns columns) {
    // Relies on the constructor having made one entry per column in this same order; at throws if
    // a family is shorter than its columns.
    for (size_t i = 0; const auto column : columns) record.*column = family.at(i++).second;
  });
  WriteIds(isCharacterUniqueIdTypeDic, record.characterUniqueId, record.isSelectCharacter);
  WriteIds(isCollaborationIdTypeDic, record.collaboIdStrList, record.isSelectCollaboStrList);
  return record;
}

static std::string SortName(CharacterSortingType key) {
  static constexpr int names[] = {19306, 19829, 19782, 141,   140,   51899, 51900,
                                  51901, 51902, 51903, 51904, 51905, 51906, 51907};
  // The enum value is the index, so JobLevel, 1, takes 19829. A negative value becomes huge as
  // size_t, so the one comparison covers both ends.
  const auto index = static_cast<size_t>(key);
  return index < std::size(names) ? LocalizationManager::Localize(names[index]) : "";
}

std::string CharacterListExtensionModel::SortValueText() const {
  return SortName(sortingType) + "｜" + (sortingOrderType == CharacterOrderType::Ascending ? "▲" : "▼");
}

// Always returns settings for the page. A page without a row gets the defaults, and these are
// stored at once.
CharacterListExtensionModel CharacterListExtensionModelRepository::GetByCharacterListExtensionMstId(
    CharacterListExtensionMstId page, bool initRefine) {
  auto settings = GetOne(page);
  if (!settings || initRefine) {
    CharacterListExtensionModel unfiltered;
    unfiltered.characterListExtensionMstId = page;
    if (settings) unfiltered.sortingType = settings->sortingType;
    if (settings) unfiltered.sortingOrderType = settings->sortingOrderType;
    // Storing makes a reset last: the next call without initRefine finds the cleared filters
    // instead of the old ones.
    SetCharacterSorting(unfiltered);
    return unfiltered;
  }
  // Only the choice for a merge filters by level.
  if (page != CharacterListExtensionMstId::JobMarge)
    settings->isJobLevelTypeDic.Set(CharacterJobLevelType::NotYetLevelMax, false);
  // The dereferenced optional is no plain local, so without the move the families would be copied.
  return std::move(*settings);
}

std::optional<CharacterListExtensionModel> CharacterListExtensionModelRepository::GetOne(
    CharacterListExtensionMstId page) {
  const auto rows =
      Rdb::Instance().GetDataSync<Row>(Where(&Row::characterListExtensionMstId) == static_cast<int>(page));
  if (rows.empty()) return std::nullopt;
  return CharacterListExtensionModel(rows[0]);
}

void CharacterListExtensionModelRepository::SetCharacterSorting(const CharacterListExtensionModel& settings) {
  Rdb::Instance().RegistrationDataAtLocalDB(settings.ToRecord());
}

}  // namespace Varek::Model::Character
