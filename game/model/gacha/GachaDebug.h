#pragma once
#include "game/model/gacha/GachaModel.h"
#include "game/model/gacha/GachaSeriesModel.h"

// For developers: what the gacha's models are, in words, and the deletion of its master tables.
namespace Varek::Model::Gacha {

// For the log, a line a field: Log::Debug("{}", ToString(*series)).
std::string ToString(const GachaMstModel& model);
std::string ToString(const GachaSeriesMstModel& model);
std::string ToString(const GachaDataModel& model);
std::string ToString(const GachaPickupDataRecord& record);
std::string ToString(const GachaStepupDataRecord& record);
std::string ToString(const GachaStepupTextDataRecord& record);
std::string ToString(const LimitBreakGachaDataRecord& record);
std::string ToString(const GachaModel& model);
std::string ToString(const GachaSeriesModel& series);

// Each table is gone until masters are fetched again.
void DebugDeleteGachaMstRecord();
void DebugDeleteGachaSeriesMstRecord();
void DebugDeleteGachaPickupMstRecord();
void DebugDeleteGachaSerifMstRecord();
void DebugDeleteGachaSpecialRewardMstRecord();
void DebugDeleteGachaBonusMstRecord();
void DebugDeleteGachaCountBonusMstRecord();
void DebugDeleteGachaCountBonusDetailMstRecord();
void DebugDeleteGachaStepupBonusMstRecord();

}  // namespace Varek::Model::Gacha
