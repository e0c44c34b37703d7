#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

// The requests and answers of /api/gvg/debug_….
namespace Varek::Net::Http::GvgBattle {

// Of all that take no argument.
struct GvgBattleDebugResetAllArtReq {
  RECORD(GvgBattleDebugResetAllArtReq)
};
struct GvgBattleDebugSetTinyHpReq {
  int isEnemy{};
  RECORD(GvgBattleDebugSetTinyHpReq, isEnemy)
};
struct GvgBattleDebugUltimateArtCountUpReq {
  bool isOwn{};
  int count{};
  RECORD(GvgBattleDebugUltimateArtCountUpReq, isOwn, count)
};
struct GvgBattleDebugChangeAiReq {
  int isAi{};
  RECORD(GvgBattleDebugChangeAiReq, isAi)
};

// Of all.
struct GvgBattleDebugResetAllArtRes {
  RECORD(GvgBattleDebugResetAllArtRes)
};

}  // namespace Varek::Net::Http::GvgBattle
