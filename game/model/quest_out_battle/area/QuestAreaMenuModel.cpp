/*
 * Builds the screen model of one story map and answers the screen's questions from it. The factory
 * takes the pending battle effects, joins the map's places with the fetched progress, and marks
 * newly opened areas last, since that needs the filled list. Most questions search
 * questAreaModelList, but those about the last area read the stored selection again, so their
 * answers change when it is written. One area may stand in several columns, which is why ids and
 * columns are gathered without repeats. SelectionSpoiler works on a stored value of its own.
 */
#include "game/model/quest_out_battle/area/QuestAreaMenuModel.h"

#include <numeric>

#include "game/config/ConfigModels.h"
#include "game/config/ConfigRepository.h"
#include "game/config/LoadedConfig.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/quest_out_battle/QuestStoredValues.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/common/Mapped.h"
#include "game/model/quest_out_battle/QuestOutBattleEffectModel.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"

namespace Varek::Model::QuestOutBattle {
namespace {

using Area = QuestAreaMenuModel::Area;
using Place = VarekQuestAreaGroupMstModel;

constexpr int lastAreaNo = QuestOutBattleDefine::lastAreaNo;
constexpr int columnsInView = QuestOutBattleDefine::areaScrollHorizontalFixedNo;

const Place& PlaceOf(const Area& area) { return area->varekQuestAreaGroupMstModel; }
// The id comes from the progress, while PlaceOf gives the master row. An area without progress
// still has its place, but not an id to rely on, so the known-area code drops ids of 0 or less.
int IdOf(const Area& area) { return area->questAreaDataModel.questAreaMstId; }
bool Has(const std::vector<int>& numbers, int number) { return std::ranges::count(numbers, number) > 0; }

bool AddOnce(std::vector<int>& numbers, int number) {
  if (Has(numbers, number)) return false;
  numbers.push_back(number);
  return true;
}

template <class Element, class Test>
Element First(const std::vector<Element>& elements, Test test) {
  const auto found = std::ranges::find_if(elements, test);
  // A miss gives a default Element, which for areas and characters is a null Ptr; callers must
  // test it before use.
  return found == elements.end() ? Element() : *found;
}

int LastAreaMstId() { return QuestUserStoredDataModelRepository::Get().lastAreaMstIdForDisplayAreaMenu; }
std::vector<Place> PlacesOfLastArea() {
  return VarekQuestAreaGroupMstModelRepository::GetListByQuestAreaMstId(LastAreaMstId());
}

// Gives each column once, in the order of the places, even if the area stands in it more than
// once.
template <class Test>
std::vector<int> ColumnsOfLastArea(Test test) {
  std::vector<int> columns;
  for (const Place& place : PlacesOfLastArea())
    if (test(place)) AddOnce(columns, place->characterOrderNo);
  return columns;
}

// What the last battles have left to be shown. Another arc's map leaves it to that of its own; but who has come to a
// later arc by himself needn't be told that it is open.
QuestOutBattleEffectModel TakeEffects(const VarekQuestMapMstModel& map) {
  using Effects = QuestOutBattleEffectModelRepository;
  // This copy is taken before the Done calls below, so the caller still sees the flags that are
  // being marked as shown.
  const auto effects = Effects::Get();
  const auto played = VarekQuestMapMstModelRepository::GetByQuestAreaMstId(LastAreaMstId());
  if (played && played.MapGroup() != map.MapGroup()) {
    // If arc 1 was played and arc 2 is opened, the new-map flag is used up unseen. If an earlier
    // arc is opened, it stays pending. Either way this map shows nothing, and the area and movie
    // flags wait.
    if (effects.doReleaseNewMap && played.MapGroup() < map.MapGroup()) Effects::DoneNewMapEffect();
    return {};
  }
  if (effects.doReleaseNewArea) Effects::DoneNewAreaEffect();
  if (effects.doNoticeMovie) Effects::DoneNoticeMovieEffect();
  return effects;
}

// Puts that column into the middle of the window.
float Centred(float orderNo, int totalOrderNo) {
  // 2.5 is the middle of columns 1 to 4. With four columns in view out of 10, an average of 5.5
  // gives 3 / 6 = 0.5. The total must differ from columnsInView, or this divides by zero; both
  // callers rule that out first.
  return (orderNo - 2.5f) / static_cast<float>(totalOrderNo - columnsInView);
}

}  // namespace

Ptr<QuestAreaMenuModel> QuestAreaMenuModelFactory::Create(int questMapMstId, const QuestAreaMapInfo& fetched,
                                                          Ptr<UserModel> userModel) {
  const auto map = VarekQuestMapMstModelRepository::GetByQuestMapMstId(questMapMstId);
  const auto effects = TakeEffects(map);
  const auto places = VarekQuestAreaGroupMstModelRepository::GetListByQuestMapMstId(questMapMstId);
  auto model = MakePtr<QuestAreaMenuModel>(QuestAreaMenuModel{
      .canHardMode = fetched.canHardMode,
      .enableForceAreaRelease = fetched.enableForceAreaRelease,
      .varekQuestMapMstModel = map,
      .questAreaModelList = QuestAreaModelFactory::CreateList(LastAreaMstId(), places, fetched.questAreaDataModelList),
      .questAreaMovieDataModel = fetched.questAreaMovieDataModel,
      .characterModelList = CharacterModelRepository::GetAllByCharacterMst(),
      .questAreaCharacterPercentModelList = QuestAreaCharacterPercentModelRepository::GetAll(),
      .userModel = std::move(userModel),
      .doMapReleseEffect = effects.doReleaseNewMap,
      .doAreaReleseEffect = effects.doReleaseNewArea,
      .doNoticeMovie = effects.doNoticeMovie,
      .doNoticeMovieMstId = effects.doNoticeMovieMstId,
      .impossibleQuestAreaListModelList = ImpossibleQuestAreaListModelRepository::GetAll()});
  model->SetIsNewReleseArea();
  return model;
}

int QuestAreaMenuModel::CountColumns() const {
  // Relies on the list running column by column and on columns counting from 1: the last area's
  // column number is then the count.
  return questAreaModelList.empty() ? 0 : PlaceOf(questAreaModelList.back())->characterOrderNo;
}

int QuestAreaMenuModel::GetCharacterUniqueIdByCharacterOrderNo(int num) const {
  const auto area = First(questAreaModelList, [&](const Area& each) { return PlaceOf(each)->characterOrderNo == num; });
  return area ? PlaceOf(area)->characterUniqueId : 0;
}

Ptr<CharacterModel> QuestAreaMenuModel::GetCharacterModelByCharacterUniqueId(int characterUniqueId) const {
  return First(characterModelList, [&](const auto& job) { return job->CharacterUniqueId() == characterUniqueId; });
}

Area QuestAreaMenuModel::GetAreaModelByOrderNoAndAreaNo(int orderNo, int areaNo) const {
  return First(questAreaModelList, [&](const Area& area) {
    return PlaceOf(area)->characterOrderNo == orderNo && PlaceOf(area)->questAreaNo == areaNo;
  });
}

Area QuestAreaMenuModel::GetAreaModelByAreaMstId(int areaMstId) const {
  return First(questAreaModelList, [&](const Area& area) { return IdOf(area) == areaMstId; });
}

QuestAreaMenuModel::Areas QuestAreaMenuModel::GetAreaModelListByCharacterUniqueId(int characterUniqueId) const {
  Areas areas;
  for (const Area& area : questAreaModelList)
    if (PlaceOf(area)->characterUniqueId == characterUniqueId) areas.push_back(area);
  std::ranges::stable_sort(areas, {}, [](const Area& area) { return PlaceOf(area)->questAreaNo; });
  return areas;
}

std::optional<QuestAreaCharacterPercentModel> QuestAreaMenuModel::GetQuestAreaCharacterPercentModelCharacterUniqueId(
    int characterUniqueId) const {
  return FirstWith(questAreaCharacterPercentModelList, &QuestAreaCharacterPercentRecord::characterUniqueId,
                   characterUniqueId);
}

void QuestAreaMenuModel::GetCheckOrderNoAreaNoFromAreaMstId(int areaMstId, int& orderNo, int& areaNo) const {
  const auto area = GetAreaModelByAreaMstId(areaMstId);
  // Both outputs are written in either case, so a caller's old values don't survive a miss.
  orderNo = area ? area->questAreaDataModel.characterOrderNo : 0;
  areaNo = area ? area->questAreaDataModel.questAreaNo : 0;
}

std::vector<ImpossibleQuestAreaListModel> QuestAreaMenuModel::GetTestAreaModelListByCharacterUniqueId(
    const Areas& areas) const {
  std::vector<ImpossibleQuestAreaListModel> terms;
  for (const Area& area : areas)
    std::ranges::copy(AllWith(impossibleQuestAreaListModelList, &ImpossibleQuestAreaListRecord::questAreaMstId,
                              area->NextAreaMstId()),
                      std::back_inserter(terms));
  return terms;
}

// Walks the character's areas in list order, which must rise by area number, and stops at the
// first one not cleared. With 1 and 2 cleared and 3 not, the result is 3. With all five cleared it
// is 5, set by area 4, because the last area ends the walk. A character without areas gets 1.
int QuestAreaMenuModel::GetNowAreaNoByCharacterUniqueId(int characterUniqueId) const {
  int reached = 1;
  for (const Area& area : questAreaModelList) {
    const auto& place = *PlaceOf(area);
    if (place.characterUniqueId != characterUniqueId) continue;
    if (place.questAreaNo >= lastAreaNo || !area->questAreaDataModel.IsClear()) break;
    reached = place.questAreaNo + 1;
  }
  return reached;
}

bool QuestAreaMenuModel::HasReached(const Place& place) const {
  return GetNowAreaNoByCharacterUniqueId(place->characterUniqueId) >= place->questAreaNo;
}

bool QuestAreaMenuModel::GetCheckAlreadyClearArea(int areaMstId) const {
  return std::ranges::any_of(questAreaModelList, [&](const Area& area) {
    return IdOf(area) == areaMstId && area->questAreaDataModel.IsClear();
  });
}

bool QuestAreaMenuModel::IsAnyCharacterAllAreaCleared() const {
  return std::ranges::count(questAreaCharacterPercentModelList, 100, &QuestAreaCharacterPercentModel::AreaPercent) > 0;
}

// One last area that is still to come is enough for true, and so is a map without any last area.
// The number is taken from the progress, not from the place.
bool QuestAreaMenuModel::IsComingSoonLastArea() const {
  bool hasAny = false;
  for (const Area& area : questAreaModelList) {
    if (area->questAreaDataModel.questAreaNo != lastAreaNo) continue;
    if (area->IsComingSoon()) return true;
    hasAny = true;
  }
  return !hasAny;
}

bool QuestAreaMenuModel::IsComingSoonByOrderNoAndAreaNo(int orderNo, int areaNo) const {
  const auto area = GetAreaModelByOrderNoAndAreaNo(orderNo, areaNo);
  return !area || area->IsComingSoon();
}

int QuestAreaMenuModel::GetLastCharacterOrderNo() const {
  return QuestUserStoredDataModelRepository::Get().lastCharacterOrderNo;
}

int QuestAreaMenuModel::GetLastAreaNo() const {
  const int column = GetLastCharacterOrderNo();
  // The last area may stand in several columns, so the stored column picks the place. Without a
  // match the blank place supplies the number, and GetNextAreaNo adds 1 to it.
  return First(PlacesOfLastArea(), [&](const Place& place) { return place->characterOrderNo == column; })
      .OrBlank()
      .questAreaNo;
}

// Takes the furthest of the characters who share the last area: if one has reached area 3 and
// another area 4, the result is 4.
int QuestAreaMenuModel::NewReachedAreaNo() const {
  int reached = 1;
  for (const Place& place : PlacesOfLastArea())
    reached = std::max(reached, GetNowAreaNoByCharacterUniqueId(place->characterUniqueId));
  return reached;
}

std::vector<int> QuestAreaMenuModel::GetAreaReleseEffectOrderNoList() const {
  return ColumnsOfLastArea([this](const Place& place) { return HasReached(place); });
}

std::vector<int> QuestAreaMenuModel::GetMapReleseEffectOrderNoList() const {
  return ColumnsOfLastArea([this](const Place& place) {
    // A column passes when none of its areas before the last one is uncleared; the last area
    // itself may still be open. With 1 to 4 cleared and 5 not, it passes. So does a column that
    // has no areas in this map.
    return std::ranges::none_of(questAreaModelList, [&](const Area& area) {
      return PlaceOf(area)->characterOrderNo == place->characterOrderNo && PlaceOf(area)->questAreaNo < lastAreaNo &&
             !area->questAreaDataModel.IsClear();
    });
  });
}

std::vector<int> QuestAreaMenuModel::GetSelectionAreaReleseEffectOrderNoList() const {
  return ColumnsOfLastArea([this](const Place& place) {
    return IsSelectionCharacterLoseAtArea(place->characterUniqueId, place->questAreaNo);
  });
}

// The different areas from which players have come to this one.
int QuestAreaMenuModel::CountWaysInto(int areaMstId) const {
  std::vector<int> before;
  for (const Area& area : questAreaModelList)
    if (IdOf(area) == areaMstId && HasReached(PlaceOf(area)) &&
        area->questAreaDataModel.AreaStatus() != QuestAreaStatus::Disable)
      AddOnce(before, area->PrevAreaMstId());
  return static_cast<int>(before.size());
}

// An area is new only the first time that one of its columns comes to it.
bool QuestAreaMenuModel::CanDisplayNewAreaReleasePopup(int newReachedAreaNo) const {
  const int lastArea = LastAreaMstId();
  int ways = 0;  // of all its places so far
  for (const Area& area : questAreaModelList) {
    if (IdOf(area) != lastArea || !HasReached(PlaceOf(area))) continue;
    // The sum runs over the reached places of the last area and is tested after each one. Ways of
    // 0 and then 1 give 1, so the area is new; once the sum is 2 or more it can't come back to 1,
    // and the check below decides.
    ways += CountWaysInto(area->NextAreaMstId());
    if (ways == 1) return true;
  }
  const auto reached = GetAreaModelByOrderNoAndAreaNo(GetLastCharacterOrderNo(), newReachedAreaNo);
  const auto isThere = [&](const Area& area) { return IdOf(area) == IdOf(reached) && HasReached(PlaceOf(area)); };
  // The null test has to stand first, because isThere reads the id of reached. The area counts as
  // new here if exactly one place with its id has been reached.
  return reached && std::ranges::count_if(questAreaModelList, isThere) == 1;
}

// Works only while the effect flag is set, and needs the complete list, as the checks before the
// marking search all columns.
void QuestAreaMenuModel::SetIsNewReleseArea() {
  if (!doAreaReleseEffect) return;
  const int areaNo = NewReachedAreaNo();
  if (!CanDisplayNewAreaReleasePopup(areaNo)) return;
  const auto columns = GetAreaReleseEffectOrderNoList();
  std::vector<int> opened;
  for (const Area& area : questAreaModelList)
    if (const auto& data = area->questAreaDataModel; Has(columns, data.characterOrderNo) && data.questAreaNo == areaNo)
      opened.push_back(IdOf(area));
  // The second pass goes by id, so an area opened through column 1 is also marked where it stands
  // in column 2, even if that column isn't among those of the effect.
  for (const Area& area : questAreaModelList)
    if (Has(opened, IdOf(area))) area->SetIsNewRelese(true);
}

// True right after UpdateNextQuestMapGroupType, which writes one number to both fields. It turns
// false when either is then set to something else, as a reset to None does while a real arc is
// selected.
bool QuestAreaMenuModel::DoneMapReleaseEffect() const {
  const auto selection = QuestUserStoredDataModelRepository::Get();
  return selection.NewReleaseMapGroupType() == selection.QuestMapGroupType();
}

std::vector<int> QuestAreaMenuModel::UnknownAreaMstIds() const {
  const auto known =
      Mapped(QuestUserKnownAreaDataModelRepository::GetAll(), [](const auto& area) { return area.questAreaMstId; });
  auto ids = Mapped(questAreaModelList, IdOf);
  std::erase_if(ids, [&](int id) { return id <= 0 || Has(known, id); });
  return ids;
}

// Ask this and GetLastNormalQuestOrderNo before UpdateKnownAreaData, which stores the map's ids as
// known and so leaves nothing unknown. The database is searched last, only if the two cheaper
// conditions hold.
bool QuestAreaMenuModel::DoForceAreaReleaseEffect() const {
  return enableForceAreaRelease &&
         QuestUserStoredDataModelRepository::Get().QuestMapGroupType() != QuestMapGroupType::Impulse &&
         !UnknownAreaMstIds().empty();
}

int QuestAreaMenuModel::GetLastNormalQuestOrderNo() const {
  if (std::ranges::none_of(questAreaModelList,
                           [](const Area& area) { return area->questAreaDataModel.ExistsClearStage(); }))
    return 1;
  const auto unknown = UnknownAreaMstIds();
  // The maximum of an empty range is undefined, hence the test. The highest unknown id stands for
  // the newest area; if several columns share it, the first in the list wins.
  const auto newest = GetAreaModelByAreaMstId(unknown.empty() ? 0 : std::ranges::max(unknown));
  return newest ? PlaceOf(newest)->characterOrderNo : 1;
}

void QuestAreaMenuModel::UpdateKnownAreaData() const {
  auto ids = Mapped(questAreaModelList, IdOf);
  std::erase_if(ids, [](int id) { return id <= 0; });
  QuestUserKnownAreaDataModelRepository::InsertOrReplace(ids);
}

float QuestAreaMenuModel::GetHorizontalValueByOrderNo(int orderNo, int totalOrderNo) {
  return GetHorizontalValueByAverageOrderNo(static_cast<float>(orderNo), totalOrderNo);
}

float QuestAreaMenuModel::GetHorizontalValueByOrderNoList(const std::vector<int>& orderNoList, int totalOrderNo) {
  if (orderNoList.empty() || totalOrderNo <= columnsInView) return 0;
  const auto [left, right] = std::ranges::minmax(orderNoList);
  // The ends are settled before averaging: columns that all fit the first window give 0, and
  // columns that all lie in the last one give 1. With four in view of 10, columns 3 and 7 do
  // neither, so their average 5 gives 2.5 / 6, about 0.42.
  if (right <= columnsInView) return 0;
  if (left > totalOrderNo - columnsInView) return 1;
  return Centred(std::reduce(orderNoList.begin(), orderNoList.end(), 0.0f) / static_cast<float>(orderNoList.size()),
                 totalOrderNo);
}

float QuestAreaMenuModel::GetHorizontalValueByAverageOrderNo(float averageOrderNo, int totalOrderNo) {
  if (averageOrderNo <= columnsInView) return 0;
  // Centred is reached only if the average is above columnsInView and not above the total less
  // columnsInView, so its divisor is positive here. With four in view of 10, column 4 gives 0,
  // column 5 about 0.42 and column 7 gives 1.
  return averageOrderNo > static_cast<float>(totalOrderNo - columnsInView) ? 1 : Centred(averageOrderNo, totalOrderNo);
}

std::string QuestAreaMenuModel::GetQuestAreaWindowText(int characterUniqueId) const {
  return ConfigRepository::Get<Config::QuestAreaWindowTextConfigModel>().GetText(characterUniqueId,
                                                                                 varekQuestMapMstModel.MapGroup());
}

QuestAreaIconAssetName QuestAreaMenuModel::GetIcon(int characterUniqueId) const {
  return ConfigRepository::Get<Config::QuestAreaWindowTextConfigModel>().GetIcon(characterUniqueId,
                                                                                 varekQuestMapMstModel.MapGroup());
}

std::string QuestAreaMenuModel::GetQuestAreaLoseCharacterName(int characterUniqueId) const {
  return GetIcon(characterUniqueId).loseCharacterName;
}

bool QuestAreaMenuModel::IsSelectionCharacterLoseAtArea(int characterUniqueId, int areaNo) const {
  const auto icon = GetIcon(characterUniqueId);
  // Despite their names, both fields are compared with an area number within the column, not with
  // an area id.
  return areaNo == icon.firstLoseAreaMstId || areaNo == icon.secondLoseAreaMstId;
}

bool SelectionSpoiler::IsAccepted() { return SelectionAreaNoiseValue::Get().isChapter4SpoilerOk; }

void SelectionSpoiler::Accept() {
  // Reads the whole value and changes one flag, so that the stored list of noise ids is written
  // back with it.
  auto value = SelectionAreaNoiseValue::Get();
  value.isChapter4SpoilerOk = true;
  SelectionAreaNoiseValue::SetValue(value);
}

int SelectionSpoiler::AreaNoBefore() {
  const auto area = LoadedConfig::TryGetSelectionPart1SpoilerAreaMstId();
  const auto places =
      area ? VarekQuestAreaGroupMstModelRepository::GetListByQuestAreaMstId(*area) : std::vector<Place>();
  // If the configured area is number 4, this gives 3, and IsSelectionAreaSpoilered then holds for
  // areas 1 to 3 once accepted. With 0, no area numbered from 1 up counts.
  return places.empty() ? 0 : places.front()->questAreaNo - 1;
}

bool SelectionSpoiler::NeedsQuestion(const QuestAreaMenuModel& map, int questAreaMstId) {
  // An id that isn't configured is an empty optional, which equals no number, so the answer is
  // then no.
  if (LoadedConfig::TryGetSelectionPart1SpoilerAreaMstId() != questAreaMstId || IsAccepted()) return false;
  return std::ranges::any_of(map.impossibleQuestAreaListModelList, [&](const auto& term) {
    return term.questAreaMstId == questAreaMstId && term.TermsType() == NoiseTermType::AnyAreaClear && !term.isClear;
  });
}

void SelectionSpoiler::UpdateSelectionSpoilerValue(const QuestAreaMenuModel& map) {
  const auto id = LoadedConfig::TryGetSelectionPart1SpoilerAreaMstId();
  // The test of id must come before it is read. Once accepted, NeedsQuestion is false, so later
  // calls write nothing.
  if (map.varekQuestMapMstModel.MapGroup() != QuestMapGroupType::Selection || !id || !NeedsQuestion(map, *id)) return;
  if (const auto area = map.GetAreaModelByAreaMstId(*id); area && area->questAreaDataModel.stageClear > 0) Accept();
}

std::vector<int> SelectionSpoiler::NoteGoneNoise(const std::vector<int>& noiseIds) {
  auto value = SelectionAreaNoiseValue::Get();
  std::vector<int> added;
  for (const int id : noiseIds)
    if (AddOnce(*value.selectAreaClearedEffectPlayedNoiseIdList, id)) added.push_back(id);
  if (!added.empty()) SelectionAreaNoiseValue::SetValue(value);
  return added;
}

}  // namespace Varek::Model::QuestOutBattle
