#include "game/data/bookie/BookieRecords.h"

#include "game/global/ToStringExtand.h"

namespace Varek::Data::Bookie {

using Config::Bookie::BookieResultStatus;
using Config::Bookie::BookieStatus;

std::string BookieInfoRecord::EarlyBookieRateText() const {
  return FormatNumber(earlyBookieRate, "0.##", ToStringExtand::PlayersCulture());
}

bool BookieInfoRecord::IsBookieNoResult() const {
  return bookieRewardStatus == static_cast<int>(BookieResultStatus::None);
}
bool BookieInfoRecord::IsBookieWinResult() const {
  return bookieRewardStatus == static_cast<int>(BookieResultStatus::DefaultWin) ||
         bookieRewardStatus == static_cast<int>(BookieResultStatus::SpecialWin);
}
bool BookieInfoRecord::IsEarlyBonus() const { return bookieStatus == static_cast<int>(BookieStatus::Bonus); }

}  // namespace Varek::Data::Bookie
