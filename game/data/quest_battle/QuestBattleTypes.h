#pragma once
#include "game/data/battle/BattleTypes.h"

// What the numbers in the records of a quest battle mean.
namespace Varek::Data::QuestBattle {

enum class QuestBattleStatus { Create, InBattle, WaveClear, StageFinished };
enum class QuestBattleResultType { InPlay, Win, Lose, Outtime };
enum class QuestBattleWaveType { Normal, Boss };
enum class QuestBattleWaveGimmickType { None, NoUseArt };
enum class QuestBattleShowBossStoryType { Enable = 1, Disable };
enum class CameraZoomType { None, Raid1 };

// Where a card of the deck is: in the hand, waiting, or used.
enum class StatusType { Active = 1, SubActive, Dead };

// The chest that an enemy drops.
enum class QuestRewardType { Bronze = 1, Silver, Gold };

enum class ArtActionFlag { Prepare = 1, Execute };
enum class LethalArtActionFlag { Prepare = 1, Execute };
enum class QuestBattleLethalArtStatusType { OutTime, PreEffect, PrePare, WaitExec, AttackEff, InTime, WaitLethalExec };

enum class ParticipatingMode { Off, On };
enum class PartySequenceMode { Front = 1, Back };

}  // namespace Varek::Data::QuestBattle
