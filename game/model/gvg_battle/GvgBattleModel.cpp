/*
 * Answers questions about the running battle and its two guilds from the records in
 * GvgBattleDataManager. The repositories gather the pointers that a model needs, and the model
 * then reads through them at each call, so a change inside a record shows at once while a replaced
 * record needs a new find. Phases are judged in Japan's time, record against record; the guild's
 * start and end times are converted to the device's clock only when handed out.
 */
#include "game/model/gvg_battle/GvgBattleModel.h"

#include "engine/core/Log.h"
#include "framework/http/util/ServerTime.h"
#include "game/data/gvg_battle/GvgBattleDataManager.h"
#include "game/global/ContentsBlocker.h"
#include "game/model/art/ArtMstModel.h"

namespace Varek::Model::GvgBattle {
namespace {

GvgBattleDataManager& Store() { return GvgBattleDataManager::Instance(); }

// The battle's clock, in Japan's time as all records have it.
DateTime Now() { return Store().gvgBattleGeneral ? Store().gvgBattleGeneral->time : DateTime(); }

// Both values mean that a siege is on. Which guild attacks is told by the siege record, not by
// this mode.
bool IsSiege(int mode) {
  return mode == static_cast<int>(GvgBattleSiegeMode::Siege) || mode == static_cast<int>(GvgBattleSiegeMode::Recovery);
}

// None without the record.
template <class Record>
DateTime Converted(const Ptr<const Record>& record, DateTime Record::* time) {
  // A missing record gives a plain DateTime(), which is not converted.
  return record ? ServerTime::GetConvertTimeFromJst((*record).*time) : DateTime();
}

template <class Record>
Ptr<Record> Of(int guildDataId, const std::vector<Ptr<Record>>& records) {
  // Null when the guild has no such record, which the guild model reads as having no art, counter
  // flag or ship.
  for (const auto& record : records)
    if (record->guildDataId == guildDataId) return record;
  return nullptr;
}

}  // namespace

bool GvgBattleModel::IsSiegeMode() const { return IsSiege(gvg->siegeMode); }

// The status and the time window must both fit, since the clock moves on with pushes while the
// status waits for a new situation. Both ends of the window count.
bool GvgBattleModel::IsPrepareUltimateArt() const {
  return HasUltimateArt(GvgBattleUltimateArtStatusType::PrePare) && ultimateArt->startPrepareTime <= general->time &&
         general->time <= ultimateArt->endPrepareTime;
}

bool GvgBattleModel::IsPlayUltimateArt() const {
  return HasUltimateArt(GvgBattleUltimateArtStatusType::InTime) && ultimateArt->startTime <= general->time &&
         general->time <= ultimateArt->endTime;
}

GvgBattleModel GvgBattleModelRepository::FindCurrent() {
  return {Store().gvgBattle, Store().gvgBattleGeneral, Store().gvgBattleUltimateArt};
}

// --- A guild

DateTime GvgBattleGuildModel::ArtStartTime() const { return Converted(around.art, &GvgBattleArtRecord::startTime); }
DateTime GvgBattleGuildModel::ArtEndTime() const { return Converted(around.art, &GvgBattleArtRecord::endTime); }
int GvgBattleGuildModel::ArtPrepareSecond() const {
  return Art::ArtMstModelRepository::GetByArtId(ArtMstId()).OrBlank().leadTime;
}
// Without an art the id is 0, and OrBlank stands in for the row that isn't found.
int GvgBattleGuildModel::ArtDurationSecond() const {
  return Art::ArtMstModelRepository::GetByArtId(ArtMstId()).OrBlank().duration;
}
// Preparing ends where playing begins: with a start at 12:00:10 and an end at 12:00:40, the art is
// prepared at :09, plays from :10 up to and including :40, and is neither at :41.
bool GvgBattleGuildModel::IsPrepareArt() const { return around.art && around.art->startTime > Now(); }
bool GvgBattleGuildModel::IsPlayArt() const {
  return around.art && around.art->startTime <= Now() && Now() <= around.art->endTime;
}

DateTime GvgBattleGuildModel::CounterStartTime() const {
  return Converted(around.counter, &GvgBattleCounterFlagRecord::startTime);
}
DateTime GvgBattleGuildModel::CounterEndTime() const {
  return Converted(around.counter, &GvgBattleCounterFlagRecord::endTime);
}
// Unlike an art's time, both ends are excluded here: at the very start or end the flag doesn't
// count.
bool GvgBattleGuildModel::IsCounterFlag() const {
  return around.counter && around.counter->startTime < Now() && Now() < around.counter->endTime;
}

// Turns the battle's mode into this guild's view of it. If the siege record names guild 7, guild 7
// gets Siege and guild 8 gets Recovery, whichever of the two modes the battle has. Without the
// records the answer is Field.
GvgBattleSiegeMode GvgBattleGuildModel::SiegeMode() const {
  using enum GvgBattleSiegeMode;
  if (!around.gvg || !around.siege) return Field;
  // Fully qualified because the member IsSiege() hides the free function.
  if (::Varek::Model::GvgBattle::IsSiege(around.gvg->siegeMode))
    return around.siege->guildDataId == (*this)->guildDataId ? Siege : Recovery;
  return around.gvg->siegeMode == static_cast<int>(Transition) ? Transition : Field;
}

// Missing records only bring a warning; SiegeMode() then says Field, so the answer is false.
bool GvgBattleGuildModel::IsSiege() const {
  if (!around.gvg || !around.siege) Log::Warning("data not found");
  return SiegeMode() == GvgBattleSiegeMode::Siege;
}

bool GvgBattleGuildModel::IsRecovery() const {
  if (!around.gvg || !around.siege) Log::Warning("data not found");
  return SiegeMode() == GvgBattleSiegeMode::Recovery;
}

// Writes into the siege record shared with the store, and does nothing unless this guild is the
// one recovering.
void GvgBattleGuildModel::SetSiegeHp(int hp) const {
  if (IsRecovery()) around.siege->hp = hp;
}

DateTime GvgBattleGuildModel::SiegeStartTime() const {
  return IsRecovery() ? Converted<GvgBattleSiegeValue>(around.siege, &GvgBattleSiegeValue::startTime) : DateTime();
}
DateTime GvgBattleGuildModel::SiegeEndTime() const {
  return IsRecovery() ? Converted<GvgBattleSiegeValue>(around.siege, &GvgBattleSiegeValue::endTime) : DateTime();
}

GvgBattleGuildModel GvgBattleGuildModelRepository::FindByGuildDataId(int id) {
  const auto record = Of(id, Store().gvgBattleGuild);
  if (!record) {
    Log::Error("guild data not found");
    return {};
  }
  // While this content is blocked the ship stays null, and its part ids read as 0.
  const bool hasShips = ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::ContentsBlockColosseumV2);
  return {record,
          {.art = Of(id, Store().gvgBattleArt),
           .counter = Of(id, Store().gvgBattleCounterFlag),
           .gvg = Store().gvgBattle,
           .siege = Store().gvgBattleSiege,
           .guildShip = hasShips ? Of(id, Store().gvgBattleGuildShip) : nullptr}};
}

// Checks the battle first, because reading the guild's id needs its record. Without a battle the
// result is none, and no error is logged.
GvgBattleGuildModel GvgBattleGuildModelRepository::FindOwn() {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  return battle ? FindByGuildDataId(battle.OwnGuildDataId()) : GvgBattleGuildModel();
}
GvgBattleGuildModel GvgBattleGuildModelRepository::FindEnemy() {
  const auto battle = GvgBattleModelRepository::FindCurrent();
  return battle ? FindByGuildDataId(battle.EnemyGuildDataId()) : GvgBattleGuildModel();
}

// The siege names the attacker, so only the other guild, whose ship it is, may write the HP. The
// value comes from the siege the model was built with and goes into the one the store holds now.
void GvgBattleGuildModelRepository::Save(const GvgBattleGuildModel& model) {
  if (const auto& siege = Store().gvgBattleSiege; siege && siege->guildDataId != model->guildDataId)
    siege->hp = model.SiegeHp();
}

}  // namespace Varek::Model::GvgBattle
