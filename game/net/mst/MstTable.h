/*
 * Gives each master table its number and describes how a numbered table is fetched and turned into
 * rows. Callers start with a raw number, get a route from Find, ask it whether the table is
 * switched on and take the request path from it; the answer is later unpacked into the rows that
 * the route makes. The names in the enum count as much as the numbers, because Name derives most
 * paths from them.
 */
#pragma once
#include <string>

#include "common/data/Rows.h"
#include "game/Varek.h"

namespace Varek::Net::Http::Mst {

// The server's numbers of the master tables.
// clang-format off
ENUM(MstTable,
     ItemMst = 1, JobMst = 4, ArtMst = 5, MedalTradeGroupMst = 6, MedalTradeSeriesMst = 7, MedalTradeMst = 8, CardMst = 9,
     CostumeMst = 11, SkillMst = 14, HelpMst = 15, LoginBonusMst = 16, LoginBonusRewardMst = 17, ItemShopMst = 18,
     ItemShopDetailMst = 19, GachaMst = 20, GachaPickupMst = 21, GachaSeriesMst = 22, MissionMst = 23, CardStoryMst = 25,
     CharacterStoryMst = 26, CharacterMst = 27, MedalTradePickupMst = 28, UltimateArtMethodMst = 29,
     SetEffectSeriesMst = 30, ProtectorSkillMst = 31, GuildRoleMst = 32, ResourceFileMst = 34, ChatStampMst = 35,
     UserLevelupMst = 36, MissionTitleMst = 37, BannerMst = 38, VarekQuestScenarioMst = 39, VarekQuestStoryMst = 40,
     QuestBossStoryMst = 41, CharacterAbilityMst = 42, GachaSpecialRewardMst = 43, CharacterLevelUpExpMst = 44,
     VarekQuestMapMst = 45, VarekQuestAreaMst = 46, QuestStageMst = 47, VarekQuestAreaGroupMst = 48, GachaSerifMst = 49,
     QuestMissionMst = 50, QuestMissionRewardMst = 51, QuestStageRewardMst = 54, SetEffectSeriesGroupNameMst = 55,
     GvgRewardMst = 56, EffectResourceNameMst = 57, GachaBonusMst = 58, CleaningStoryMst = 59, TipsMst = 60,
     CardEvolutionMst = 61, QuestEnemyMst = 62, QuestScheduleMst = 63, QuestCampaignMst = 64, TutorialStoryMst = 65,
     BattleEffectMst = 66, NavigatorTalkMst = 67, NavigatorTalkStoryMst = 68, MovieResourceMst = 69, UserTitleMst = 70,
     GuildTitleMst = 71, AssetBundleReplaceMst = 72, QuestAreaCharacterMst = 73, RewardSetMst = 74,
     NightmareSearchMst = 75, NightmareSearchTermsMst = 76, NightmareSearchRewardPickupMst = 77,
     GachaStepupBonusMst = 78, GvgBgmMst = 79, ExtraMissionMst = 82, CardParameterCustomMst = 83, SkillCustomMst = 84,
     AssetBundleMst = 88, QuestCardBonusRewardDropRateMst = 89, GvgLoginBonusMst = 90, GvgLoginBonusRewardMst = 91,
     CharacterAbilitySpecialEffectMst = 92, LimitBreakSkillMst = 93, CharacterBoardMst = 95, CharacterBoardTreeMst = 96,
     CharacterBoardNodeMst = 97, CharacterBoardAbilityMst = 98, VarekQuestStoryEffectMst = 99, SugorokuMst = 100,
     SugorokuStageMst = 101, SugorokuCellMst = 102, SugorokuRewardMst = 103, SugorokuCellPlaceMst = 104,
     GuildMissionMst = 105, GachaStepUpLapBonusMst = 106, GachaStepUpLapBonusDetailMst = 107, CountryCodeMst = 109,
     QuestAreaCharacterUniqueMst = 110, BattleCharacterMultipleMst = 111, GuildShipPartsMst = 112,
     GuildShipSeriesMst = 113, GachaCountBonusMst = 114, GachaCountBonusDetailMst = 115,
     CharacterWeaponAnotherMotionMst = 116, LimitBreakNightmareSkillMst = 118, LimitBreakNightmareEffectMst = 119,
     JobAwakeningAbilityMst = 133, LocalizeImageMst = 1004, LocalizePrefabMst = 1005, LocalizeSceneMst = 1006,
     LocalizeScriptMst = 1007, LocalizeServerMst = 1008, TalkEventStoryMst = 1160)
// clang-format on

// How a table comes to the device. Those without a route are numbers that nothing is fetched for.
struct MstRoute {
  // The key that Find looks for. It returns the first match, so a second entry with the same
  // number would never be found.
  MstTable table;
  // A plain function pointer, called anew for each answer that is stored, so that each has rows of
  // its own to unpack into. MstRecordTypeList calls it, too, just to learn the row class.
  AnyRows (*makeRows)();  // for the rows of its class

  // Null if the number has no route. Otherwise the entry lives until the program ends.
  static const MstRoute* Find(int mstTableId);
  static const std::vector<MstRoute>& All();

  std::string Name() const;  // "tips_mst"
  // Puts Name into the server's pattern, as in "/api/mst/get_tips_mst_list". For cards the result
  // also depends on the current language.
  std::string Path() const;
  // Switched off contents have no table. Job awakening hangs on the server's configuration instead of a switch.
  bool IsSwitchedOn() const;
};

}  // namespace Varek::Net::Http::Mst
