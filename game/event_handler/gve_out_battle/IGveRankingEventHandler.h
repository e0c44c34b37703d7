/*
 * Reports the tabs, the pager and the detail buttons of the raids' ranking. The arrows bring no
 * page number, so whoever answers has to keep the current page and its limits.
 */
#pragma once
#include "game/Varek.h"

namespace Varek::Net::Http::GveOutBattle {
struct GveBattleHistory;
enum class GveRankingTypeEnum;
}  // namespace Varek::Net::Http::GveOutBattle

namespace Varek::EventHandler::GveOutBattle {

class IGveRankingEventHandler {
 public:
  virtual void OnClickGveRankingTypeTab(Net::Http::GveOutBattle::GveRankingTypeEnum typeNum) = 0;
  virtual void OnPagerPrevArrowClicked() = 0;
  virtual void OnPagerNextArrowClicked() = 0;
  virtual void OnGveRankingDetailButton(const Net::Http::GveOutBattle::GveBattleHistory& battleResult) = 0;
};

}  // namespace Varek::EventHandler::GveOutBattle
