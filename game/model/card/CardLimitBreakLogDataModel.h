#pragma once
#include "game/data/card/CardLimitBreakRecords.h"

namespace Varek::Model::Card {

// The logs are no more than their columns, so screens show them as they came.
using CardLimitBreakLogDataModel = Data::Card::CardLimitBreakLogDataRecord;
using CardPreLimitBreakLogDataModel = Data::Card::CardPreLimitBreakLogDataRecord;

}  // namespace Varek::Model::Card

namespace Varek {
using Model::Card::CardLimitBreakLogDataModel;
using Model::Card::CardPreLimitBreakLogDataModel;
}  // namespace Varek
