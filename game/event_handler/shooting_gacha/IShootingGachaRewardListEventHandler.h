#pragma once
#include "game/Varek.h"

namespace Varek::EventHandler::ShootingGacha {

enum class GachaRewardTabType { RewardItem, GuildSharePts };

// The two tabs of a gacha's rewards: its prizes, and what a guild gets for its points.
class IShootingGachaRewardListEventHandler {
 public:
  virtual void OnShootingGachaRewardTabClick(GachaRewardTabType gachaRewardTabType) = 0;
};

}  // namespace Varek::EventHandler::ShootingGacha

namespace Varek {
using EventHandler::ShootingGacha::GachaRewardTabType;
using EventHandler::ShootingGacha::IShootingGachaRewardListEventHandler;
}  // namespace Varek
