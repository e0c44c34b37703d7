/*
 * Keeps the names of all scenes in one macro, from which the enum here and its runtime names in
 * SceneType.cpp are both made. Members are numbered by their place: None is 0, BbsThreadList 1,
 * BbsNewThread 2. A name put in the middle shifts the number of each one after it, while one added
 * at the end leaves the others alone. Entries must be bare names without "= value" and without a
 * comma after the last, because the runtime side counts commas to number them. Renaming a member
 * also changes the name under which its scene is loaded.
 */
#pragma once
#include "engine/data/Record.h"
#include "game/Varek.h"

// Too many for ENUM, which would cost every screen its compile time.
#define SCENE_TYPES                                                                                                    \
  None, BbsThreadList, BbsNewThread, BbsSearchThread, BbsReplyList, CardDetail, CardBaseSelection,                     \
      CardMaterialSelection, CardMerge, CardSelection, CustomizeMenu, CustomizeCardSelection, CustomizeSkillList,      \
      CharacterDetail, CharacterMenu, SkillCustomize, ParameterCustomize, StorageMenu, StorageStoreCardSelection,      \
      StorageRestoreCardSelection, StorageSellCardSelection, CleanController, CleanPlay, CleanUi, Collection, Common,  \
      DeckJobSelection, DeckTop, DeckSetConfirm, DeckDetail, DeckMultiCardSelection, Evolution, FaceDivination,        \
      PelqQuestBattlePlay, PelqQuestBattleUI, PelqQuestBattleController, FriendAdd, FriendList, FriendSearchResult,    \
      FriendTop, GachaAnimation, GuildConfiguration, GuildContinuationReward, GuildMemberList, GuildRanking,           \
      GuildSearch, GuildTop, GuildTutorialMovie, GuildTopOld, GvgBattlePlay, GvgBattleUI, GvgBattleController,         \
      GvgBattlePlayVer2, GvgBattleUIVer2, GvgReplayUIVer2, GvgVOZSupporterUIVer2, GvgVOZPlayerUIVer2,                  \
      GvgBattleControllerVer2, GvgTop, GvgResult, GvgResultSelect, GvgRewardList, GvgUserResult, Help, HelpSub,        \
      ItemList, ItemShopTop, ItemShopMain, ItemShopCrystal, ItemShopCrystalHistory, JoinInformation, JobSelection,     \
      JobMerge, JobLimitBreakSelection, LimitBreak, Login, MainMenu, MedalTradeMain, MedalTradeTop, Mypage, MergeMenu, \
      NightmareSearchTop, NightmareSearchAreaSelect, NightmareSearchMemberSelect, NotAffiliationGuild, Option, Poem,   \
      PresentBox, PresentHistory, ProfileTop, QuestAreaMenu, QuestEventTop, QuestFriendSelect, QuestLibraryMenu,       \
      QuestMenu, QuestBattlePlay, QuestBattleUI, QuestBattleController, QuestResult, QuestSetUnitInfo, QuestStageMenu, \
      QuestTutorialController, QuestUnitStandBy, QuestUnitTop, RaidBattleController, RaidBattlePlay, RaidBattleUI,     \
      Sale, Scenario, TacticsDescription, Tips, TransferSetting, TutorialGacha, TutorialName, TutorialMovie,           \
      TutorialResourceDownload, TutorialCharacterSelection, GvgHistory, MissionTop, ItemShopExpand, ChatFixedMessage,  \
      GuildBoxGachaTop, RewardItemList, GuildBoxGachaOP, GachaCountRewardList, MuseumTop, MuseumLibraryMenu,           \
      MuseumMainStory, GuildTitleHistory, GuildTitleSelect, UserTitleSelect, GvgEventMainBattleList, GvgEventRanking,  \
      GvgEventReward, GvgEventTop, GvgEventTitle, RecycleGacha, ShootingGachaTop, ShootingGachaRewardList,             \
      ShootingGachaHistoryList, BookieTop, BookieBet, BookieDetail, BookieHistory, BookieHistoryDetail,                \
      ChatStampSetting, MuseumMovie, RecycleGachaMaterialSelection, MedalExpirationDate, SpaceStarwisps,               \
      SpaceStarwispsRanking, SpaceStarwispsResult, GveBattlePlay, GveBattleUI, GveBattleController, GveSummonTop,      \
      GveLevelSelection, GveStandBy, GveTop, GveSummonHistory, GveBattleHistory, GveReward, GveQuestStageMenu,         \
      GveResult, GveRanking, GveHowToPlay, ChatStampSettingTop, LimitBreakGachaMaterialSelection, CharacterBoard,      \
      CharacterSelect, GvgTournamentTop, GvgTournamentTitle, GvgTournamentReward, GvgTournamentRanking,                \
      GvgTournamentMainTop, GvgTournamentMainTable, GvgTournamentSubTable, GvgTournamentBookieTop,                     \
      GvgTournamentBookieBet, GvgTournamentBookieHistory, GvgTournamentBookieResult, SoundTest, GvgSpecialEventTop,    \
      GvgSpecialEventReward, SugorokuUI, SugorokuController, SugorokuPlay, SugorokuReward,                             \
      SurplusEquipmentRecyclSelection, SurplusEquipmentRecycl, QuestEventMapScroll, ScratchPlay, ScratchGacha,         \
      ScratchResult, Novel, QuestSubjugationScheduleMenu, MultipleJobSelection, GuildShipCustomize,                    \
      GuildShipPartsTrade, GvgColosseumSpecialEventTop, RaidTop, RaidStandBy, RaidEncountStageMenu,                    \
      RaidEncountStandBy, RaidBattleHistory, PigQuestBattleController, PigQuestBattleUI, ThanksLetterList,             \
      ThanksLetterRankingList, SupportJobSelection, InsectController, InsectPlay, InsectUI, QuestInsectEventTop,       \
      QuestInsectUnitStandBy, GuildShipTest, GachaBonusDetail, SerialCodeTop, SerialCodeInput, EffectPlayTest,         \
      DeckMultiSupportJobSelection, MypagePhotography, PhotoEditor, ThanksLetterMemberList, SpineCharacterTest,        \
      SpineAvatarTest, QuestBackgroundTest, EventHotSpringTop, EventHotSpringReward, QuestEventMap2D, CharaTalkEvent,  \
      CharaTalkEventSelect, ItemShopSubscription, WendrixQuestBattleController, WendrixQuestBattleUI,                  \
      DrellShootingGachaTop, DrellShootingGachaHistory, DrellShootingGachaReward, DrellShootingGachaAnimation,         \
      DrellShootingGachaResult, MuseumGvgMenu, MuseumGvgReplay, MuseumGvgHighlight, SoloTop, SoloBranch, SoloStandby,  \
      SoloTotalResult, SoloBranchDetail, AttributeEvolutionSelection, AttributeEvolution, CardChoice,                  \
      TestNavigatorTalk, Sunburn, RaidEventSelection, GuildRaidEncountStageMenu, VozQualifierBookieTop,                \
      VozQualifierBookieBet, VozQualifierBookieHistory, VozQualifierEventTop, VozQualifierSchedule,                    \
      VozQualifierLeagueTable, Mystery, VozGuildTop, VozGuildMemberList, VozTournamentBookieTop,                       \
      VozTournamentBookieBet, VozTournamentBookieHistory, VozTournamentTop, VozOneTimeToken, VozProfileTop,            \
      VozTournamentSchedule, VozMvpAward, InvitationRequest, JobAwakenedSelection

namespace Varek {

// Every screen of the game. A scene is loaded by its member's name: NameOf(SceneType::Mypage).
enum class SceneType : int { SCENE_TYPES };
// Stands in the enum's own namespace, so that argument-dependent lookup finds it when a SceneType
// is passed from code in any other namespace. The body is in SceneType.cpp, which spares the files
// that include this header from turning the long list into text and counting it again.
EnumType EnumTypeFor(SceneType);

}  // namespace Varek
