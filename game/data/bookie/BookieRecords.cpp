/*
 * Answers questions about the stored status numbers by comparing them with their enums.
 */
#include "game/data/bookie/BookieRecords.h"

namespace Varek::Data::Bookie {

using Config::Bookie::BookieResultStatus;
using Config::Bookie::BookieStatus;

bool BookieInfoRecord::IsBookieNoResult() const {
  return bookieRewardStatus == static_cast<int>(BookieResultStatus::None);
}
// Either kind of win counts. A loss is false here and in IsBookieNoResult, so test both.
bool BookieInfoRecord::IsBookieWinResult() const {
  return bookieRewardStatus == static_cast<int>(BookieResultStatus::DefaultWin) ||
         bookieRewardStatus == static_cast<int>(BookieResultStatus::SpecialWin);
}
bool BookieInfoRecord::IsEarlyBonus() const { return bookieStatus == static_cast<int>(BookieStatus::Bonus); }

}  // namespace Varek::Data::Bookie
