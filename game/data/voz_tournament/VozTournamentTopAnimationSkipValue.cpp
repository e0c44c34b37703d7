/*
 * Remembers which bracket animations have been watched, as one stored value with a tournament id
 * and a flag for each animation. The public calls turn a type into a pointer to the flag's member
 * and pass it to IsSet or Set, which load the value anew each time. Neither compares the stored id
 * with the one asked about, so CheckIfNewTournament has to run first when the tournament may have
 * changed; otherwise the former one's flags still answer.
 */
#include "game/data/voz_tournament/VozTournamentTopAnimationSkipValue.h"

#include <span>

namespace Varek::Data::VozTournament {

namespace {

using Value = VozTournamentTopAnimationSkipValue;
using Flag = bool Value::*;

// By the numbers of their types, where 0 is none.
constexpr Flag lines[] = {nullptr, &Value::best16AnimationSkipValue, &Value::best8AnimationSkipValue,
                          &Value::best4AnimationSkipValue};
// In the order of TournamentSwapAnimationType: FromBest16ToBest4 is 2 and picks the third entry.
constexpr Flag swaps[] = {nullptr, &Value::fromBest16ToBest8AnimationSkipValue,
                          &Value::fromBest16ToBest4AnimationSkipValue, &Value::fromBest8ToBest4AnimationSkipValue};

// The type comes from the server.
template <class Type>
Flag FlagOf(std::span<const Flag> flags, Type type) {
  // A negative number becomes a huge size_t, so the one comparison below rejects both ends: -1 and
  // 4 alike give no flag.
  const auto place = static_cast<size_t>(type);
  return place < flags.size() ? flags[place] : nullptr;
}

bool IsSet(int tournamentEventId, Flag flag) {
  return flag && Value::GetVozTournamentTopSwapAnimationSkipValue(tournamentEventId).*flag;
}

void Set(int tournamentEventId, Flag flag) {
  Value value = Value::GetVozTournamentTopSwapAnimationSkipValue(tournamentEventId);
  // Without a flag the value is still written back, with the tournament id filled in if it had
  // none.
  if (flag) value.*flag = true;
  Value::SetValue(value);
}

}  // namespace

Value VozTournamentTopAnimationSkipValue::GetVozTournamentTopSwapAnimationSkipValue(int tournamentEventId) {
  Value value = GetValue<Value>();
  // Only an id of 0 is replaced; a value of another tournament keeps its own id and flags.
  if (value.tournamentEventId == 0) value.tournamentEventId = tournamentEventId;
  return value;
}

bool VozTournamentTopAnimationSkipValue::IsTournamentSwapAnimationSkip(int tournamentEventId,
                                                                       TournamentSwapAnimationType type) {
  return IsSet(tournamentEventId, FlagOf(swaps, type));
}
bool VozTournamentTopAnimationSkipValue::IsTournamentLineAnimationSkip(int tournamentEventId, TournamentType type) {
  return IsSet(tournamentEventId, FlagOf(lines, type));
}
bool VozTournamentTopAnimationSkipValue::IsTournamentVictoryAnimationSkip(int tournamentEventId) {
  return IsSet(tournamentEventId, &Value::victoryAnimationSkipValue);
}

void VozTournamentTopAnimationSkipValue::SetVozTournamentTopSwapAnimationSkipValue(int tournamentEventId,
                                                                                   TournamentSwapAnimationType type) {
  Set(tournamentEventId, FlagOf(swaps, type));
}
void VozTournamentTopAnimationSkipValue::SetVozTournamentTopLineAnimationSkipValue(int tournamentEventId,
                                                                                   TournamentType type) {
  Set(tournamentEventId, FlagOf(lines, type));
}
void VozTournamentTopAnimationSkipValue::SetVozTournamentTopVictoryAnimationSkipValue(int tournamentEventId) {
  Set(tournamentEventId, &Value::victoryAnimationSkipValue);
}

void VozTournamentTopAnimationSkipValue::CheckIfNewTournament(int tournamentEventId) {
  // A different id drops the whole value, since one id covers all the flags.
  if (GetValue<Value>().tournamentEventId != tournamentEventId) DeleteVozTournamentTopSwapAnimationSkipValue();
}

void VozTournamentTopAnimationSkipValue::DeleteVozTournamentTopSwapAnimationSkipValue() {
  Kvs::Instance().Delete<Value>();
}

}  // namespace Varek::Data::VozTournament
