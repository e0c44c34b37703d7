/*
 * Picks the music of a guild battle by the seconds left. The constructor sorts a set's rows into
 * tracks by role, and the queries compare the time left with the second at which each section
 * begins. As time counts down, a larger sectionSecond is heard earlier. The repository tells which
 * sheets a set and the required sets leave unused.
 */
#include "game/model/gvg_battle/GvgBgmModel.h"

#include <algorithm>

namespace Varek::Model::GvgBattle {
namespace {

using Section = GvgBgmModel::CueSectionPair;

Section SectionOf(const GvgBgmMstModel& row) { return {row->queueSheetName, row->queueName, row->sectionSecond}; }

// The first row of a role counts. A missing one gets the smallest int, because 0 would let an
// absent final track begin when the time runs out.
Section FirstOf(const std::vector<GvgBgmMstModel>& rows, GvgBgmModel::Role role) {
  const auto row = std::ranges::find_if(rows, [role](const auto& one) { return one->statusType == role; });
  return row == rows.end() ? Section{.sectionSecond = std::numeric_limits<int>::min()} : SectionOf(*row);
}

// The earlier look is excluded and the later one included, so successive looks report a start
// once: for a section at 300, 301 to 300 is true and 300 to 299 is false.
bool HasBegun(const Section& section, double beforeSeconds, double nowSeconds) {
  return beforeSeconds > section.sectionSecond && section.sectionSecond >= nowSeconds;
}

void AddOnce(std::vector<std::string>& names, const std::string& name) {
  if (!name.empty() && !std::ranges::count(names, name)) names.push_back(name);
}

}  // namespace

GvgBgmModel::GvgBgmModel(const std::vector<GvgBgmMstModel>& rows) : finalBgm(FirstOf(rows, finalNum)) {
  const auto take = [&](Role role, std::string& sheet, std::string& cue) {
    const Section track = FirstOf(rows, role);
    sheet = track.queueSheetName;
    cue = track.queueName;
  };
  take(eveNum, eveQueueSheetName, eveQueueName);
  take(siegeNum, siegeQueueSheetName, siegeQueueName);
  take(recoveryNum, recoveryQueueSheetName, recoveryQueueName);
  for (const auto& row : rows)
    if (row->statusType == normalNum) normalBgmList.push_back(SectionOf(row));
  // Most seconds first; rows with equal seconds keep their order. BeforeNormaList relies on this
  // to find the last section at the end.
  std::ranges::stable_sort(normalBgmList, std::greater(), &Section::sectionSecond);
}

bool GvgBgmModel::IsPlayEveBgm(double seconds) const { return !GetNowBgm(seconds) && !IsPlayFinalBgm(seconds); }

// Of the sections that have begun, the one with the fewest seconds is current. With sections at
// 600 and 300, 700 gives none, 450 gives the first and 300 the second. On a tie the earlier in the
// list wins.
std::optional<Section> GvgBgmModel::GetNowBgm(double seconds) const {
  std::optional<Section> now;
  for (const Section& section : normalBgmList)
    if (section.sectionSecond >= seconds && (!now || section.sectionSecond < now->sectionSecond)) now = section;
  return now;
}

bool GvgBgmModel::ChangeCheck(double beforeSeconds, double nowSeconds) const {
  return ChangeFinalCheck(beforeSeconds, nowSeconds) || std::ranges::any_of(normalBgmList, [&](const Section& one) {
           return HasBegun(one, beforeSeconds, nowSeconds);
         });
}

bool GvgBgmModel::ChangeFinalCheck(double beforeSeconds, double nowSeconds) const {
  return HasBegun(finalBgm, beforeSeconds, nowSeconds);
}

// With sections at 900, 600 and 300, the last is dropped first; then 700 seconds left gives 900
// alone, and 200 gives 900 and 600.
std::vector<Section> GvgBgmModel::BeforeNormaList(double seconds) const {
  std::vector<Section> begun = normalBgmList;
  if (!begun.empty()) begun.pop_back();
  std::erase_if(begun, [seconds](const Section& section) { return section.sectionSecond < seconds; });
  return begun;
}

std::vector<std::string> GvgBgmModel::GetAllQueueSheetNames() const {
  std::vector<std::string> names;
  for (const Section& section : normalBgmList) AddOnce(names, section.queueSheetName);
  for (const auto& name : {finalBgm.queueSheetName, eveQueueSheetName, recoveryQueueSheetName, siegeQueueSheetName})
    AddOnce(names, name);
  return names;
}

// Works by sheet name, not by set: a row of another set is left out too if it shares a sheet with
// a needed one.
std::vector<GvgBgmMstModel> GvgBgmMstModelRepository::GetNotRequireList(int uniqueId) {
  const auto needed = QueueSheetNamesOf(GetWhere([uniqueId](const Record& row) {
    return row.uniqueId == uniqueId || (row.uniqueId >= Default && row.uniqueId <= SpecialMainBattle);
  }));
  return GetWhere([&](const Record& row) { return !std::ranges::count(needed, row.queueSheetName); });
}

std::vector<std::string> GvgBgmMstModelRepository::QueueSheetNamesOf(const std::vector<GvgBgmMstModel>& rows) {
  std::vector<std::string> names;
  for (const auto& row : rows) AddOnce(names, row->queueSheetName);
  return names;
}

}  // namespace Varek::Model::GvgBattle
