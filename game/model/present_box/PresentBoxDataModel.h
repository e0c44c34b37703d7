#pragma once
#include <span>

#include "game/data/present_box/PresentBoxDataRecord.h"
#include "game/model/item/ItemMstModel.h"

namespace Varek::Model::PresentBox {

using Data::PresentBox::PresentBoxDataRecord;

// A present, in the box or in its history, in a Ptr. Its times are on this device's clock.
class PresentBoxDataModel {
 public:
  static constexpr int maxReceiveDateTimeDays = 360;  // a deadline further away is taken for a mistake
  static constexpr int maxHistoryDateTimeDays = 14;

  explicit PresentBoxDataModel(PresentBoxDataRecord record) : record(std::move(record)) {}

  const PresentBoxDataRecord& Record() const { return record; }
  int PresentDataId() const { return record.presentDataId; }
  int ObjectType() const { return record.objectType; }
  int ObjectId() const { return record.objectId; }
  int ReceivedDataId() const { return record.receivedDataId; }
  int Num() const { return record.num; }
  const std::string& Comment() const { return record.comment; }
  std::string LocalizedComment() const;
  DateTime ReceivedTime() const;
  DateTime TruncateDate() const;

  // "No deadline" is a date on Japan's clocks: moved to another zone, it may look like a real one.
  bool HasDeadline() const { return IsLimitedDatePresent(record.truncateDate); }
  static bool IsLimitedDatePresent(DateTime truncateDate);
  static bool IsPresentDateInvalid(DateTime truncateDate);
  bool IsPresentValid(const std::vector<ItemMstModel>& itemMstModelList) const;  // whether the box lists it
  bool IsHistoryValid() const;

 private:
  PresentBoxDataRecord record;
};

using Presents = std::vector<Ptr<PresentBoxDataModel>>;

struct PresentBoxDataModelRepository {
  static Presents GetByRecord(const std::vector<PresentBoxDataRecord>& record);
  static void DebugDeletePresentBoxDataRecord();
};

// The presents of the box or the history in their order, and which page of them is open. Pages count from 1.
class PresentPages {
 public:
  // The page stays open, or else the last one.
  void Set(Presents sorted);
  void Open(int page);
  void Turn(bool isLeft) { Open(currentPageIndex + (isLeft ? -1 : 1)); }

  int CurrentPage() const { return currentPageIndex; }
  int Count() const { return static_cast<int>(presents.size()); }
  Presents Page() const;
  std::span<const Ptr<PresentBoxDataModel>> FromPageOn() const;
  static int GetLastPage(int maxPerPage, int listSize) { return listSize < 1 ? 1 : (listSize - 1) / maxPerPage + 1; }

 private:
  Presents presents;
  int currentPageIndex = 1;
};

}  // namespace Varek::Model::PresentBox

namespace Varek {
using Model::PresentBox::PresentBoxDataModel;
using Model::PresentBox::PresentBoxDataModelRepository;
using Model::PresentBox::PresentPages;
using Model::PresentBox::Presents;
}  // namespace Varek
