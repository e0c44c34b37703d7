/*
 * Gathers the opening state of a battle in the record types of GvgBattle, so that single values
 * and lists travel as one object.
 */
#pragma once
#include "game/data/gvg_battle/GvgBattleRecords.h"

namespace Varek::Data::GvgReplay {

// A recorded battle as it began.
struct GvgReplayBattleContext {
  // Optional parts hold nothing until they are filled, so check them before reading; the lists
  // simply start empty.
  std::optional<GvgBattle::GvgBattleValue> gvgData;
  std::optional<GvgBattle::GvgBattleGeneralValue> general;
  std::vector<GvgBattle::GvgBattleGuildRecord> guild;
  std::vector<GvgBattle::GvgBattleGuildShipRecord> guildShip;
  std::vector<GvgBattle::GvgBattleGuildMemberRecord> member;
  std::vector<GvgBattle::GvgBattleCardRecord> card;
  std::vector<GvgBattle::GvgBattleArtRecord> art;
  std::vector<GvgBattle::GvgBattleCounterFlagRecord> counterFlag;
  std::optional<GvgBattle::GvgBattleSiegeValue> siege;
  std::vector<GvgBattle::GvgBattleUltimateArtInfo> ultimateArtList;
  std::vector<GvgBattle::GvgBattleStreamingRecord> streaming;

  // Takes the fields by name, so a renamed one must be renamed here too.
  RECORD(GvgReplayBattleContext, gvgData, general, guild, guildShip, member, card, art, counterFlag, siege,
         ultimateArtList, streaming)
};

}  // namespace Varek::Data::GvgReplay
