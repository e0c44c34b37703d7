/*
 * Loads and keeps the data behind the gacha's screen, and decides whether a series can still be
 * drawn from. InitMaster has to run before SetTop, which reads the master tables, and SetTop
 * before a series is looked up or its period checked. The fetching coroutines store what they get
 * in the shared fields and return only success or failure. Choosing a series and handing it its
 * cards or tickets are separate steps, and the second fetches nothing, so GetNeededData belongs
 * before it.
 */
#include "game/controller/gacha/GachaSceneModels.h"

#include <algorithm>

#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/BaseController.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/model/gacha/GachaModelRepository.h"

namespace Varek::Controller::Gacha {

using GachaGroup = GachaContext::GachaGroup;
using Model::User::UserModelRepository;

// Without one of these tables nothing works. Whether there are banners now is the server's affair.
void GachaSceneModels::InitMaster(bool isTutorial) {
  auto jobs = CharacterModelRepository::GetAllByCharacterMstAvailable();
  // Only the chosen branch runs, so jobs is moved from once. It must not be read after this.
  const auto masters = isTutorial ? MakePtr<GachaMstContainer>(GachaMstContainer::ForTutorial(std::move(jobs)))
                                  : MakePtr<GachaMstContainer>(std::move(jobs));
  // Stored ahead of the checks, so the container is in place whatever they report.
  gachaMstContainer = masters;
  const auto screen = GetComponent<BaseController>();
  const auto check = [&](const auto& table) { screen->CheckMasterInfo(table.All()); };
  screen->CheckMasterInfo(masters->CharacterModelList());
  check(masters->CardMstModelList());
  check(masters->GachaSpecialRewardMstModelList());
  check(masters->CardStoryMstModelList());
  check(masters->GachaSerifMstModelList());
  if (isTutorial) return;
  check(masters->GachaBonusMstModelList());
  check(masters->ItemMstModelList());
  check(masters->GachaStepupBonusMstModelList());
  // The tables of a blocked bonus go unchecked, so their absence doesn't count while the feature
  // is off.
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGachaLapBonusText)) {
    check(masters->GachaStepupLapBonusMstModelList());
    check(masters->GachaStepupLapBonusDetailMstModelList());
  }
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockGachaCountBonusText)) {
    check(masters->GachaCountBonusMstModelList());
    check(masters->GachaCountBonusDetailMstModelList());
  }
}

void GachaSceneModels::SetTop(const GetGachaTopRes& top) {
  userModel = UserModelRepository::GetOwn();
  gachaModel = GachaModelRepository::GetGachaModelList(top);
  // Needs gachaModel from the line above and the container from InitMaster, and dereferences both.
  gachaSeriesModelList = GachaModelRepository::InitialLoadGachaData(top, *gachaModel, *gachaMstContainer);
}

// --- What is fetched

ApiErrors GachaSceneModels::ShowErrors() { return GetComponent<BaseController>()->ShowErrors(afterError); }

RoutineOf<bool> GachaSceneModels::GetCardData() {
  // An empty list counts as fetched; only an unset optional leads to a call. If the second call
  // fails, the first list stays, so a retry asks for the storage alone.
  if (!possessionCardModelList) possessionCardModelList = co_await CardModelRepository::GetCardModelList(ShowErrors());
  if (!possessionCardModelList) co_return false;
  if (!storageCardModelList)
    storageCardModelList = co_await CardModelRepository::GetCardModelListByStorageData(ShowErrors());
  co_return storageCardModelList.has_value();
}

RoutineOf<bool> GachaSceneModels::GetItemData() {
  const auto items = co_await ItemDataModelRepository::GetItemModelList(ShowErrors());
  // After a failure the former items stay as they were.
  if (items) itemDataModelList = *items;
  co_return items.has_value();
}

void GachaSceneModels::UpdateItemData(const std::vector<Data::Item::ItemDataRecord>& changed) {
  for (const auto& item : ItemDataModelRepository::GetByRecord(changed)) {
    // A changed item replaces the held one of the same id and moves to the end: 1, 2, 3 with a
    // change to 2 becomes 1, 3, 2. Items that aren't in the change stay untouched.
    std::erase_if(itemDataModelList, [&](const auto& held) { return held->itemMstId == item->itemMstId; });
    itemDataModelList.push_back(item);
  }
}

RoutineOf<bool> GachaSceneModels::GetCharacterData() {
  const auto jobs = co_await CharacterModelRepository::GetCharacterModelList(ShowErrors());
  if (jobs) characterModelList = *jobs;
  co_return jobs.has_value();
}

RoutineOf<bool> GachaSceneModels::TakeCardForRecycling(CardDataModel chosen) {
  // With no card chosen there is nothing to ask, and recycleCardDataModel keeps its value.
  if (!chosen) co_return true;
  if (!co_await CardDataModelRepository::GetCardModelList(ShowErrors())) co_return false;
  const auto now = CardDataModelRepository::GetByCardDataId(chosen->cardDataId);
  // True tells only that the fetch worked. A card that is gone, locked or in a deck leaves the
  // field empty, so callers must look at it too.
  recycleCardDataModel = now && !now->isDeck && !now->isProtect ? now : CardDataModel();
  co_return true;
}

RoutineOf<bool> GachaSceneModels::UserDataInitialize() {
  // Unlike the items and jobs, the user is overwritten even by an empty answer.
  userModel = co_await UserModelRepository::GetUserData(ShowErrors());
  co_return static_cast<bool>(userModel);
}

bool GachaSceneModels::IsCardDataNeeded(const SeriesPtr& series) {
  // The same test picks the limit break branch when the models are handed over, so keep the two
  // alike.
  return series && series->IsLimitBreakGachaCardMstModelListSet();
}
// Also of draws that take an item in place of crystals: without the items nobody could pay with them.
bool GachaSceneModels::IsItemDataNeeded(const SeriesPtr& series) {
  return series && (series->IsTicketGacha() || series->IsBonusGacha() || series->IsOtherItemPayGacha());
}
bool GachaSceneModels::IsCharacterDataNeeded(const SeriesPtr& series) { return series && series->IsBonusGacha(); }

RoutineOf<bool> GachaSceneModels::GetNeededData(SeriesPtr series) {
  // Cards come first, and if they fail the items aren't asked for. Without a series both tests are
  // false and the result is true.
  if (IsCardDataNeeded(series) && !co_await GetCardData()) co_return false;
  if (IsItemDataNeeded(series) && !co_await GetItemData()) co_return false;
  co_return true;
}

// --- The series that is shown

GachaSceneModels::SeriesPtr GachaSceneModels::SetCurrentGachaSeriesModel(int gachaSeriesMstId) {
  const auto found = std::ranges::find(gachaSeriesModelList, gachaSeriesMstId,
                                       [](const auto& series) { return series->GachaSeriesMstId(); });
  // An unknown id also clears the current series, so the former one doesn't stay open by mistake.
  currentGachaSeriesModel = found == gachaSeriesModelList.end() ? SeriesPtr() : *found;
  if (!currentGachaSeriesModel) ShowInvalidPeriodPopup();
  return currentGachaSeriesModel;
}

void GachaSceneModels::SetCurrentGachaSeriesModelAndAssociatedModels(const SeriesPtr& series) {
  // The series must not be null here. The exchange empties recycleCardDataModel, so a chosen card
  // is handed over once, and a second call passes none unless another was chosen.
  if (series->IsRecycleGacha())
    series->SetRecycleAssociatedCardModels(std::exchange(recycleCardDataModel, {}));
  else if (series->IsLimitBreakGachaCardMstModelListSet())
    series->SetLimitBreakGachaCardData(possessionCardModelList.value_or(CardModels()),
                                       storageCardModelList.value_or(CardModels()));
  else if (series->IsTicketGacha())
    series->SetTicketNum(itemDataModelList);
}

// --- What is over

bool GachaSceneModels::ShowInvalidPeriodPopup() {
  CurrentScreen::ShowPopup(GachaDefine::GachaOverPopupName, {}, {}, GachaDefine::GachaPopupResourcesPath);
  return false;
}

bool GachaSceneModels::IsOpen(const GachaSeriesModel& series) const {
  const int gachaMstId = series.UniqueGachaDataModel()->Record().gachaMstId;
  const auto& masters = gachaModel->gachaMstModelList;
  const auto master = std::ranges::find(masters, gachaMstId, [](const auto& each) { return each->gachaMstId; });
  if (master == masters.end() || !master->IsValid()) return false;
  // A valid master row is enough for other banners. A loop banner also needs either the royal
  // period or the one for other users, measured against the row's start and end.
  return !GachaContext::IsLoopBanner(series.Group()) || gachaModel->IsRoyalUserValid() ||
         gachaModel->IsNotRoyalUserValid(series.gachaSeriesMstModel, master->StartTime(), master->EndTime());
}

bool GachaSceneModels::CheckIfGachaPeriodIsValid(const SeriesPtr& series) {
  // Beginner banners follow the period of their top page, and their own master row isn't
  // consulted.
  if (series && GachaContext::IsBeginnerBanner(series->Group())) return CheckIfBeginnerGachaPeriodIsValid();
  return (series && IsOpen(*series)) || ShowInvalidPeriodPopup();
}
bool GachaSceneModels::CheckIfBeginnerGachaPeriodIsValid() {
  return (gachaModel && gachaModel->IsBeginnerTopValid()) || ShowInvalidPeriodPopup();
}
bool GachaSceneModels::CheckIfRecycleGachaPeriodIsValid() {
  return (gachaModel && gachaModel->IsRecycleTopValid()) || ShowInvalidPeriodPopup();
}
bool GachaSceneModels::CheckIfReservedPeriodIsValid(GachaGroup group) {
  // Any group other than beginner is judged as recycling, so pass only these two.
  return GachaContext::IsBeginnerBanner(group) ? CheckIfBeginnerGachaPeriodIsValid()
                                               : CheckIfRecycleGachaPeriodIsValid();
}

}  // namespace Varek::Controller::Gacha
