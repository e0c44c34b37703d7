#pragma once
#include "game/data/mst/MstColumnTypes.h"
#include "game/data/quest_out_battle/QuestEventType.h"
#include "game/data/quest_out_battle/QuestMapGroupType.h"
#include "game/data/quest_out_battle/QuestStoryTypes.h"

namespace Varek::Model::QuestOutBattle {

using Data::Mst::QuestAreaType;
using Data::Mst::QuestLevelType;
using Data::Mst::QuestMapCategory;
using Data::Mst::QuestMapType;
using Data::Mst::QuestScenarioType;

// None: open and begun.
enum class QuestAreaStatus { None, New, Clear, Complete, Disable = 9 };
enum class QuestStageStatueType { None, New, Clear, Complete, Disable = 9 };

// What keeps an area of the tournament arc under its noise.
enum class NoiseTermType { None, AllAreaClear, Date, AnyAreaClear = 4 };
// What ends an area that a key has opened.
enum class LockQuestOpenType { None, Time, PlayCount, TimeAndPlayCount, ClearCount };

ENUM(QuestStartType, None, CreateBattle, JoinBattle, RestartFromDisconnect)
// Who may join the player's battles.
enum class QuestJoinStatus { Disable, Anyone, GuildMemberAndFriend, GuildMember, Friend, SpecificFriend };
// How the player took part in one.
enum class QuestJoinType { Normal, Event, Join };
enum class QuestResultType { Lose, Win };

enum class QuestStoryEffectType { finish = 1, next, specialAction };

}  // namespace Varek::Model::QuestOutBattle

namespace Varek::Data::QuestOutBattle {}

namespace Varek {
// The quests' records and models are named without a prefix.
using namespace Data::QuestOutBattle;
using namespace Model::QuestOutBattle;
}  // namespace Varek
