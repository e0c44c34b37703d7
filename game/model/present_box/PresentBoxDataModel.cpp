#include "game/model/present_box/PresentBoxDataModel.h"

#include <algorithm>
#include <cmath>

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "game/config/present/PresentConfig.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/common/Mapped.h"
#include "game/model/common/ObjectModel.h"

namespace Varek::Model::PresentBox {

std::string PresentBoxDataModel::LocalizedComment() const {
  if (LocalizationManager::Language() == LanguageType::JP) return Comment();
  const bool isKey = Comment().starts_with("Server");
  return LocalizeUtils::ReplacePostfixString(isKey ? LocalizationManager::LocalizeServer(Comment()) : Comment());
}

DateTime PresentBoxDataModel::ReceivedTime() const { return ServerTime::GetConvertTimeFromJst(record.receivedTime); }
DateTime PresentBoxDataModel::TruncateDate() const { return ServerTime::GetConvertTimeFromJst(record.truncateDate); }

bool PresentBoxDataModel::IsLimitedDatePresent(DateTime truncateDate) { return !DateUtil::IsEpochStart(truncateDate); }

bool PresentBoxDataModel::IsPresentDateInvalid(DateTime truncateDate) {
  return DateUtil::IsPastDate(truncateDate) || DateUtil::GetRemainingDaysLeft(truncateDate) > maxReceiveDateTimeDays;
}

bool PresentBoxDataModel::IsPresentValid(const std::vector<ItemMstModel>& items) const {
  if (ReceivedDataId() != 0 || (HasDeadline() && IsPresentDateInvalid(TruncateDate()))) return false;
  if (!ObjectModel::IsItemObject(ObjectType())) return true;
  const auto item = std::ranges::find(items, ObjectId(), [](const ItemMstModel& each) { return each->itemMstId; });
  return item != items.end() && item->IsValid();
}

bool PresentBoxDataModel::IsHistoryValid() const {
  return std::nearbyint(DateUtil::GetElapsedTimeSince(ReceivedTime()).TotalDays()) < maxHistoryDateTimeDays;
}

Presents PresentBoxDataModelRepository::GetByRecord(const std::vector<PresentBoxDataRecord>& record) {
  return Mapped(record, [](const PresentBoxDataRecord& row) { return MakePtr<PresentBoxDataModel>(row); });
}

void PresentBoxDataModelRepository::DebugDeletePresentBoxDataRecord() {
  Rdb::Instance().DeleteAll<PresentBoxDataRecord>();
}

void PresentPages::Set(Presents sorted) {
  presents = std::move(sorted);
  Open(currentPageIndex);
}

void PresentPages::Open(int page) {
  currentPageIndex = std::clamp(page, 1, GetLastPage(PresentConfig::scrollItemMaxNumberPerPage, Count()));
}

std::span<const Ptr<PresentBoxDataModel>> PresentPages::FromPageOn() const {
  return std::span(presents).subspan((currentPageIndex - 1) * PresentConfig::scrollItemMaxNumberPerPage);
}

Presents PresentPages::Page() const {
  const auto rest = FromPageOn();
  return {rest.begin(),
          rest.begin() + std::min<ptrdiff_t>(std::ssize(rest), PresentConfig::scrollItemMaxNumberPerPage)};
}

}  // namespace Varek::Model::PresentBox
