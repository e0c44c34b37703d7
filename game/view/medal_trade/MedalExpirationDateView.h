/*
 * Pairs a scrolling list with the row that it copies for each batch of medals that expire.
 */
#pragma once
#include "engine/ui/Text.h"
#include "engine/ui/control/ScrollView.h"
#include "game/model/item/TimeLimitedItemDataModel.h"

namespace Varek::View::MedalTrade {

// A batch of medals, and how long it is good for.
class MedalExpirationDateList : public Component {
 public:
  void SetUi(const TimeLimitedItemDataModel& model);

 private:
  WIRED(Text, title);
  WIRED(Text, detailedDescription);
  WIRED(Text, validDate);
};

// SetData keeps the batches and switches the notice; the rows don't appear until SetUi. The
// batches are taken by value, so the caller's list may go away.
class MedalExpirationDateView : public Component {
 public:
  void SetData(std::vector<TimeLimitedItemDataModel> batches);
  void SetUi();

 private:
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(MedalExpirationDateList, rowTemplate);
  WIRED(Text, nothingText);
  std::vector<TimeLimitedItemDataModel> timeLimitedItemDataModelList;
};

}  // namespace Varek::View::MedalTrade
