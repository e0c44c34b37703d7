/*
 * Remembers the end of one battle and, once it has passed, clears the local character and deck
 * tables and fetches the user's data.
 */
#include "game/controller/gvg_out_battle/GvgGrowth.h"

#include <optional>

#include "common/data/Rdb.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/character/CharacterDataRecord.h"
#include "game/data/deck/DeckDataRecord.h"
#include "game/net/user/UserApi.h"

namespace Varek::Controller::GvgOutBattle {

static std::optional<DateTime> due;

void GvgGrowth::Follow() {
  // Cleared first, so one battle end leads to one refresh, also when Follow is called directly.
  due.reset();
  for (const auto* table : tablesOf<Data::Character::CharacterDataRecord, Data::Deck::DeckDataRecord>)
    Rdb::Instance().DeleteAll(*table);
  Net::Http::User::UserApi::GetUserData();
}

void GvgGrowth::FollowAfter(DateTime battleEnd) { due = battleEnd; }

void GvgGrowth::FollowIfDue() {
  // An end at 21:00:00 isn't due at that very moment, only after it.
  if (due && *due < ServerTime::Now()) Follow();
}

}  // namespace Varek::Controller::GvgOutBattle
