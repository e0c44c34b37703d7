#pragma once
#include "game/data/quest_battle/QuestBattleTypes.h"

// What the numbers in the records of a guild battle mean, and in which ways one can be played or watched.
namespace Varek::Data::GvgBattle {

// Of the battle as a whole, Siege and Recovery say no more than that there is a siege: GvgBattleGuildModel::SiegeMode
// says which guild attacks and which one recovers.
enum class GvgBattleSiegeMode { Field = 1, Siege, Recovery, Transition };

using GvgBattleGuildSide = SideType;  // where on the screen a guild stands

enum class PartySequenceType { Front = 1, Back };
enum class AiMode { Off, On };
using QuestBattle::ParticipatingMode;
using QuestBattle::StatusType;

using QuestBattle::ArtActionFlag;
enum class UltimateArtActionFlag { Prepare = 1, Execute };
// A god that is called: announced, called by both guilds, shown, striking, and in force for the guild that won it.
enum class GvgBattleUltimateArtStatusType { OutTime, PreEffect, PrePare, WaitExec, AttackEff, InTime };
enum class GvgBattleSystemBattleOuttimeStatus { Close, Open };

// What a page of the battle's log holds.
enum class HistoryType { All, Self, MyGuild, EnemyGuild, Art };

enum class GvgResultType { none, win, lose, draw };
enum class EndType { Win, Lose, Judge };  // the last: the server has yet to decide

// RealTime and DelayPlay are battles of the championship, which are watched while they are fought.
ENUM(GvgPlayType, Normal, OwnReplay, OtherReplay, SupportReplay, RealTime, DelayPlay)
enum class GvgType { Ver1, Ver2 };

// The marks on the bar of a replay, and which of them it shows.
enum class ChapterType {
  BattleStart,
  TimeRemaining15,
  TimeRemaining10,
  TimeRemaining5,
  TimeRemaining3,
  TimeRemaining1,
  UltimateArt,
  LhsArt,
  RhsArt,
  LhsSiege,
  RhsSiege
};
enum class DisplayChapterType { Times, Sieges, Arts };

}  // namespace Varek::Data::GvgBattle

namespace Varek {
using Data::GvgBattle::GvgBattleGuildSide;
using Data::GvgBattle::GvgBattleSiegeMode;
using Data::GvgBattle::GvgPlayType;
}  // namespace Varek
