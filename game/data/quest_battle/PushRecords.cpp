/*
 * Works out the values that a push doesn't hold ready: the time left to block a lethal art, and a
 * card's attribute and rarity.
 */
#include "game/data/quest_battle/PushRecords.h"

#include <algorithm>

#include "common/data/Rdb.h"
#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/mst/CardMstRecords.h"

namespace Varek::Data::QuestBattle {

int QuestBattleLethalArtValue::RemainSecond() const {
  // The division drops fractions toward zero: 2.9 seconds left give 2, and 0.9 seconds late still
  // give 0.
  const int64_t seconds = (endPrepareTime - ServerTime::JstNow()).ticks / TimeSpan::PerSecond;
  // Keeps a far-off endPrepareTime from overflowing int.
  return static_cast<int>(std::clamp<int64_t>(seconds, INT32_MIN, INT32_MAX));
}

void QuestBattleUserActInfluenceData::SetupOptional() {
  const auto cards = Rdb::Instance().GetDataSync<Mst::CardMstRecord>();
  const auto card = std::ranges::find(cards, cardMstId, &Mst::CardMstRecord::cardMstId);
  // For an unknown card, attribute and rarity stay as they are.
  if (card == cards.end()) return;
  Log::Warning("cardMstId: {}", cardMstId);
  Log::Warning("card: {}", card->name);
  Log::Warning("attribute: {}", card->attribute);
  attribute = card->attribute;
  rarity = card->rarity;
}

}  // namespace Varek::Data::QuestBattle
