/*
 * Reads the quest campaigns from their master table and turns the record's times from Japan's time
 * into readings of the device's clock. The finders go by id or by map type and do not look at the
 * dates.
 */
#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/model/mst/MstModel.h"
#include "game/model/mst/TimeWindow.h"

namespace Varek::Model::QuestBattle {

// The numbers are those of the campaignType column: 1 is StaminaLow and 6 is EnemyRateUp.
enum class QuestCampaign { StaminaLow = 1, DropRateUp, DropNumUp, ExpNumUp, GoldNumUp, EnemyRateUp };

// Times are the device's clock readings; those of the record are Japan's.
class QuestCampaignMstModel : public Mst::MstModel<Data::Mst::QuestCampaignMstRecord> {
 public:
  using MstModel::MstModel;

  bool Exists() const { return static_cast<bool>(*this); }
  QuestCampaign CampaignType() const { return static_cast<QuestCampaign>((*this)->campaignType); }
  float Rate() const { return (*this)->campaignValue; }
  DateTime StartDate() const { return ServerTime::GetConvertTimeFromJst((*this)->startDate); }
  // Goes through a helper for end times, unlike the other four, so don't swap it for the plain
  // conversion.
  DateTime EndDate() const { return Mst::EndOnDevicesClock((*this)->endDate); }
  DateTime EverydayStartTime() const { return ServerTime::GetConvertTimeFromJst((*this)->everydayStartTime); }
  DateTime EverydayEndTime() const { return ServerTime::GetConvertTimeFromJst((*this)->everydayEndTime); }
  DateTime CreatedTime() const { return ServerTime::GetConvertTimeFromJst((*this)->createdTime); }
};

struct QuestCampaignMstModelRepository : Mst::MstRepository<QuestCampaignMstModel> {
  static QuestCampaignMstModel GetByQuestCampaignMstId(int questCampaignMstId) {
    return GetBy(&Record::questCampaignMstId, questCampaignMstId);
  }
  // Campaigns that are over or yet to begin come too; the caller compares StartDate and EndDate
  // with the device's clock.
  static std::vector<QuestCampaignMstModel> GetByMapType(Data::Mst::QuestMapType mapType) {
    return GetListBy(&Record::mapType, static_cast<int>(mapType));
  }
};

}  // namespace Varek::Model::QuestBattle
