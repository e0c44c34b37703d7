#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

namespace Varek::Data::Tutorial {

// An explanation that comes once, the release of a feature, or a choice that is made once. The number is the server's
// id and that of the kind's flag. Kinds from 1000 on have no flag: the device remembers them.
ENUM(MiniTutorialType, None, GuildRelease, GuildReleaseTutorial, DeckEditTutorial, CharacterSelectTutorial,
     NightmareDetailTutorial, GachaTutorialTutorial, CardMergeTutorial, QuestEventRelease, QuestEventReleaseTutorial,
     QuestUnitRelease, QuestUnitReleaseTutorial, BeforeJoinGuildTutorial, AfterJoinGuildTutorial, MypageTutorial,
     SubEquipmentTutorial, GachaFirstGetSSRare, GvgTutorial, DeckEditTutorialSec, EnergeSavingTutorial,
     GvgConversationTutorial, BgmChangeTutorial, AfterHatredClear, AprilFoolMypage, AprilFoolMission, AprilFoolItem,
     AprilFoolBbsThread, AprilFoolMuseum, AprilFoolOption, AprilFoolTips, MirrowAnswerA, MirrowAnswerB, GvgDeckSubSet,
     NightmareSearch, ExtraMission, StorageRelease = 36, StorageReleaseTutorial, GuildUnionTutorialGuildTop,
     GuildUnionTutorialMyPage, BgmChangeFusion, LimitBreakSkill, CharacterBoard_01, CharacterBoard_02,
     TwoYearWeaponDeckUpdate, ApNewItem, Halloween2019_NoDedicate, Sugoroku, PavikEventUseArt = 49, MiniSugoroku,
     CardLimitBreakRefineTutorial = 52, MirrowSecondAnswerA, MirrowSecondAnswerB, MultipleCharacterEnable,
     RaidEncounterRelease, MultipleCharacterHave, GuildShipCustomize, SupportJobRelease, BgmChangeSelection = 61,
     PhotoEvent, PushNotificationSetup, IdfaSetup, ComebackActiveGuild, SubQuestOpenInQuestEventMap2D = 67,
     NewYearSugoroku, SoloHardRelease = 72, RiceEventFarmingRequest = 79, RiceEventCleanFinishTutorial,
     GvgTournamentPreTop = 1000, SurplusEquipmentRecycl, DrellShootingGacha, AttributeEvolution, SoloEventBranchDebut,
     SoloEventStandbyFirst, SoloEventBranchFirstClear, SoloEventGimmick, SoloEventRoute, SoloEventTotalResult,
     SoloEventFirstFailure, SunburnEvent, VozQualifierBookieTop, VozTournamentBookieTop, RevivalPhotoEvent,
     JobAwakening = 1020)

}  // namespace Varek::Data::Tutorial

namespace Varek {
using Data::Tutorial::MiniTutorialType;
}  // namespace Varek
