/*
 * Lists the master tables that can be fetched and works out, from a table's number, its request
 * path, its row class and whether it is switched on. Find turns a raw number into an entry of the
 * list; from there Path builds on Name, and IsSwitchedOn on SwitchOf. The list doesn't change once
 * it is built, so pointers and references to its entries stay valid. Language and switches are
 * looked up at each call instead, so the same entry can give another path or another state later.
 */
#include "game/net/mst/MstTable.h"

#include <algorithm>

#include "common/data/mst/ResourceFileMstRecord.h"
#include "common/util/StringUtil.h"
#include "game/config/LoadedConfig.h"
#include "game/data/character_board/CharacterBoardMstRecords.h"
#include "game/data/mst/BannerMstRecords.h"
#include "game/data/mst/CardMstRecords.h"
#include "game/data/mst/CharacterMstRecords.h"
#include "game/data/mst/GachaMstRecords.h"
#include "game/data/mst/GuildMstRecords.h"
#include "game/data/mst/GvgMstRecords.h"
#include "game/data/mst/HelpMstRecords.h"
#include "game/data/mst/ItemMstRecords.h"
#include "game/data/mst/JobMstRecords.h"
#include "game/data/mst/LocalizeMstRecord.h"
#include "game/data/mst/LoginBonusMstRecords.h"
#include "game/data/mst/MissionMstRecords.h"
#include "game/data/mst/NovelMstRecords.h"
#include "game/data/mst/QuestEnemyMstRecords.h"
#include "game/data/mst/QuestMapMstRecords.h"
#include "game/data/mst/QuestStageMstRecords.h"
#include "game/data/mst/RewardMstRecords.h"
#include "game/data/mst/SkillMstRecords.h"
#include "game/data/mst/TalkMstRecords.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::Net::Http::Mst {

using namespace Data::Mst;
using namespace Data::CharacterBoard;
using namespace LuskoCommon::Data::Mst;

// Built on the first call and shared from then on. A new table needs both a number in MstTable and
// an entry here: numbers such as VarekQuestStoryMst (40), SugorokuMst (100) and GuildMissionMst
// (105) have none, so Find returns null for them and GetMstList fetches nothing.
const std::vector<MstRoute>& MstRoute::All() {
  // Allocated once and never freed, so that entries can be used until the program ends. Each one
  // holds the address of a function, so building the list makes no rows yet. The order matters to
  // MstRecordTypeList, which keeps it, but not to Find. SkillCustomMst is the one entry whose
  // record class is named differently from its number.
  static const auto& routes = *new std::vector<MstRoute>{
      {MstTable::ItemMst, &AnyRows::Make<ItemMstRecord>},
      {MstTable::JobMst, &AnyRows::Make<JobMstRecord>},
      {MstTable::ArtMst, &AnyRows::Make<ArtMstRecord>},
      {MstTable::MedalTradeGroupMst, &AnyRows::Make<MedalTradeGroupMstRecord>},
      {MstTable::MedalTradeSeriesMst, &AnyRows::Make<MedalTradeSeriesMstRecord>},
      {MstTable::MedalTradeMst, &AnyRows::Make<MedalTradeMstRecord>},
      {MstTable::CardMst, &AnyRows::Make<CardMstRecord>},
      {MstTable::CostumeMst, &AnyRows::Make<CostumeMstRecord>},
      {MstTable::SkillMst, &AnyRows::Make<SkillMstRecord>},
      {MstTable::HelpMst, &AnyRows::Make<HelpMstRecord>},
      {MstTable::LoginBonusMst, &AnyRows::Make<LoginBonusMstRecord>},
      {MstTable::LoginBonusRewardMst, &AnyRows::Make<LoginBonusRewardMstRecord>},
      {MstTable::ItemShopMst, &AnyRows::Make<ItemShopMstRecord>},
      {MstTable::ItemShopDetailMst, &AnyRows::Make<ItemShopDetailMstRecord>},
      {MstTable::GachaMst, &AnyRows::Make<GachaMstRecord>},
      {MstTable::GachaPickupMst, &AnyRows::Make<GachaPickupMstRecord>},
      {MstTable::GachaSeriesMst, &AnyRows::Make<GachaSeriesMstRecord>},
      {MstTable::MissionMst, &AnyRows::Make<MissionMstRecord>},
      {MstTable::CardStoryMst, &AnyRows::Make<CardStoryMstRecord>},
      {MstTable::CharacterStoryMst, &AnyRows::Make<CharacterStoryMstRecord>},
      {MstTable::CharacterMst, &AnyRows::Make<CharacterMstRecord>},
      {MstTable::MedalTradePickupMst, &AnyRows::Make<MedalTradePickupMstRecord>},
      {MstTable::UltimateArtMethodMst, &AnyRows::Make<UltimateArtMethodMstRecord>},
      {MstTable::SetEffectSeriesMst, &AnyRows::Make<SetEffectSeriesMstRecord>},
      {MstTable::ProtectorSkillMst, &AnyRows::Make<ProtectorSkillMstRecord>},
      {MstTable::GuildRoleMst, &AnyRows::Make<GuildRoleMstRecord>},
      {MstTable::ResourceFileMst, &AnyRows::Make<ResourceFileMstRecord>},
      {MstTable::ChatStampMst, &AnyRows::Make<ChatStampMstRecord>},
      {MstTable::UserLevelupMst, &AnyRows::Make<UserLevelupMstRecord>},
      {MstTable::MissionTitleMst, &AnyRows::Make<MissionTitleMstRecord>},
      {MstTable::BannerMst, &AnyRows::Make<BannerMstRecord>},
      {MstTable::VarekQuestScenarioMst, &AnyRows::Make<VarekQuestScenarioMstRecord>},
      {MstTable::QuestBossStoryMst, &AnyRows::Make<QuestBossStoryMstRecord>},
      {MstTable::CharacterAbilityMst, &AnyRows::Make<CharacterAbilityMstRecord>},
      {MstTable::GachaSpecialRewardMst, &AnyRows::Make<GachaSpecialRewardMstRecord>},
      {MstTable::CharacterLevelUpExpMst, &AnyRows::Make<CharacterLevelUpExpMstRecord>},
      {MstTable::VarekQuestMapMst, &AnyRows::Make<VarekQuestMapMstRecord>},
      {MstTable::VarekQuestAreaMst, &AnyRows::Make<VarekQuestAreaMstRecord>},
      {MstTable::QuestStageMst, &AnyRows::Make<QuestStageMstRecord>},
      {MstTable::VarekQuestAreaGroupMst, &AnyRows::Make<VarekQuestAreaGroupMstRecord>},
      {MstTable::GachaSerifMst, &AnyRows::Make<GachaSerifMstRecord>},
      {MstTable::QuestMissionMst, &AnyRows::Make<QuestMissionMstRecord>},
      {MstTable::QuestMissionRewardMst, &AnyRows::Make<QuestMissionRewardMstRecord>},
      {MstTable::QuestStageRewardMst, &AnyRows::Make<QuestStageRewardMstRecord>},
      {MstTable::SetEffectSeriesGroupNameMst, &AnyRows::Make<SetEffectSeriesGroupNameMstRecord>},
      {MstTable::GvgRewardMst, &AnyRows::Make<GvgRewardMstRecord>},
      {MstTable::EffectResourceNameMst, &AnyRows::Make<EffectResourceNameMstRecord>},
      {MstTable::GachaBonusMst, &AnyRows::Make<GachaBonusMstRecord>},
      {MstTable::CleaningStoryMst, &AnyRows::Make<CleaningStoryMstRecord>},
      {MstTable::TipsMst, &AnyRows::Make<TipsMstRecord>},
      {MstTable::CardEvolutionMst, &AnyRows::Make<CardEvolutionMstRecord>},
      {MstTable::QuestEnemyMst, &AnyRows::Make<QuestEnemyMstRecord>},
      {MstTable::QuestScheduleMst, &AnyRows::Make<QuestScheduleMstRecord>},
      {MstTable::QuestCampaignMst, &AnyRows::Make<QuestCampaignMstRecord>},
      {MstTable::TutorialStoryMst, &AnyRows::Make<TutorialStoryMstRecord>},
      {MstTable::BattleEffectMst, &AnyRows::Make<BattleEffectMstRecord>},
      {MstTable::NavigatorTalkMst, &AnyRows::Make<NavigatorTalkMstRecord>},
      {MstTable::NavigatorTalkStoryMst, &AnyRows::Make<NavigatorTalkStoryMstRecord>},
      {MstTable::MovieResourceMst, &AnyRows::Make<MovieResourceMstRecord>},
      {MstTable::UserTitleMst, &AnyRows::Make<UserTitleMstRecord>},
      {MstTable::GuildTitleMst, &AnyRows::Make<GuildTitleMstRecord>},
      {MstTable::AssetBundleReplaceMst, &AnyRows::Make<AssetBundleReplaceMstRecord>},
      {MstTable::QuestAreaCharacterMst, &AnyRows::Make<QuestAreaCharacterMstRecord>},
      {MstTable::RewardSetMst, &AnyRows::Make<RewardSetMstRecord>},
      {MstTable::NightmareSearchMst, &AnyRows::Make<NightmareSearchMstRecord>},
      {MstTable::NightmareSearchTermsMst, &AnyRows::Make<NightmareSearchTermsMstRecord>},
      {MstTable::NightmareSearchRewardPickupMst, &AnyRows::Make<NightmareSearchRewardPickupMstRecord>},
      {MstTable::GachaStepupBonusMst, &AnyRows::Make<GachaStepupBonusMstRecord>},
      {MstTable::GvgBgmMst, &AnyRows::Make<GvgBgmMstRecord>},
      {MstTable::ExtraMissionMst, &AnyRows::Make<ExtraMissionMstRecord>},
      {MstTable::CardParameterCustomMst, &AnyRows::Make<CardParameterCustomMstRecord>},
      {MstTable::SkillCustomMst, &AnyRows::Make<CardSkillCustomMstRecord>},
      {MstTable::AssetBundleMst, &AnyRows::Make<AssetBundleMstRecord>},
      {MstTable::QuestCardBonusRewardDropRateMst, &AnyRows::Make<QuestCardBonusRewardDropRateMstRecord>},
      {MstTable::GvgLoginBonusMst, &AnyRows::Make<GvgLoginBonusMstRecord>},
      {MstTable::GvgLoginBonusRewardMst, &AnyRows::Make<GvgLoginBonusRewardMstRecord>},
      {MstTable::LimitBreakSkillMst, &AnyRows::Make<LimitBreakSkillMstRecord>},
      {MstTable::CharacterBoardMst, &AnyRows::Make<CharacterBoardMstRecord>},
      {MstTable::CharacterBoardTreeMst, &AnyRows::Make<CharacterBoardTreeMstRecord>},
      {MstTable::CharacterBoardNodeMst, &AnyRows::Make<CharacterBoardNodeMstRecord>},
      {MstTable::CharacterBoardAbilityMst, &AnyRows::Make<CharacterBoardAbilityMstRecord>},
      {MstTable::VarekQuestStoryEffectMst, &AnyRows::Make<VarekQuestStoryEffectMstRecord>},
      {MstTable::GachaStepUpLapBonusMst, &AnyRows::Make<GachaStepUpLapBonusMstRecord>},
      {MstTable::GachaStepUpLapBonusDetailMst, &AnyRows::Make<GachaStepUpLapBonusDetailMstRecord>},
      {MstTable::CountryCodeMst, &AnyRows::Make<CountryCodeMstRecord>},
      {MstTable::QuestAreaCharacterUniqueMst, &AnyRows::Make<QuestAreaCharacterUniqueMstRecord>},
      {MstTable::BattleCharacterMultipleMst, &AnyRows::Make<BattleCharacterMultipleMstRecord>},
      {MstTable::GuildShipPartsMst, &AnyRows::Make<GuildShipPartsMstRecord>},
      {MstTable::GuildShipSeriesMst, &AnyRows::Make<GuildShipSeriesMstRecord>},
      {MstTable::GachaCountBonusMst, &AnyRows::Make<GachaCountBonusMstRecord>},
      {MstTable::GachaCountBonusDetailMst, &AnyRows::Make<GachaCountBonusDetailMstRecord>},
      {MstTable::CharacterWeaponAnotherMotionMst, &AnyRows::Make<CharacterWeaponAnotherMotionMstRecord>},
      {MstTable::LimitBreakNightmareSkillMst, &AnyRows::Make<LimitBreakNightmareSkillMstRecord>},
      {MstTable::LimitBreakNightmareEffectMst, &AnyRows::Make<LimitBreakNightmareEffectMstRecord>},
      {MstTable::JobAwakeningAbilityMst, &AnyRows::Make<JobAwakeningAbilityMstRecord>},
      {MstTable::LocalizeImageMst, &AnyRows::Make<LocalizeImageMstRecord>},
      {MstTable::LocalizePrefabMst, &AnyRows::Make<LocalizePrefabMstRecord>},
      {MstTable::LocalizeSceneMst, &AnyRows::Make<LocalizeSceneMstRecord>},
      {MstTable::LocalizeScriptMst, &AnyRows::Make<LocalizeScriptMstRecord>},
      {MstTable::LocalizeServerMst, &AnyRows::Make<LocalizeServerMstRecord>},
      {MstTable::TalkEventStoryMst, &AnyRows::Make<TalkEventStoryMstRecord>},
  };
  return routes;
}

// Callers have to test for null, which is the answer for an unknown number as well as for one
// without a route. The entry belongs to the shared list and must not be deleted.
const MstRoute* MstRoute::Find(int mstTableId) {
  // Goes through the list entry by entry and compares the table field. The number isn't checked
  // before the cast, since one that is not in the list just matches nothing: 60 finds the entry of
  // TipsMst, 100 finds none.
  const auto found = std::ranges::find(All(), static_cast<MstTable>(mstTableId), &MstRoute::table);
  return found == All().end() ? nullptr : &*found;
}

// Cards come with their texts in the player's language.
static std::string CardSuffix() {
  // Asked anew for each path, so after a change of language the next request for cards already
  // goes to the other list.
  switch (LocalizationManager::Language()) {
    // The Japanese list is the one without a suffix.
    case LanguageType::JP: return "";
    case LanguageType::KR: return "_kr";
    case LanguageType::DE: return "_de";
    case LanguageType::FR: return "_fr";
    case LanguageType::ES: return "_es";
    case LanguageType::TH: return "_th";
    case LanguageType::VN: return "_vn";
    // Unknown is treated like English and leaves the switch for the return below. There is no
    // default label, so a compiler can warn when a new language is added to the enum but not here.
    case LanguageType::Unknown:
    case LanguageType::EN: break;
  }
  return "_en";
}

// Names the table as the server's paths do. In general that is the enum's own name in snake case;
// the tables whose path differs from it are picked out first.
std::string MstRoute::Name() const {
  // The enum writes Stepup with no capital inside, so the conversion has no place to put the
  // underscore between step and up. GachaStepUpLapBonusMst has that capital and needs no case of
  // its own.
  if (table == MstTable::GachaStepupBonusMst) return "gacha_step_up_bonus_mst";
  // The enum's name lacks the leading "card" that the path has.
  if (table == MstTable::SkillCustomMst) return "card_skill_custom_mst";
  // Renaming a value of MstTable therefore changes the path that is requested, even if its number
  // stays the same.
  return StringUtil::ToSnake(NameOf(table));
}

// TipsMst gives "/api/mst/get_tips_mst_list". CardMst gives "/api/mst/get_card_mst_list" in
// Japanese and "/api/mst/get_card_mst_list_de" in German.
std::string MstRoute::Path() const {
  // The brackets limit the choice to the suffix. The plus sign binds tighter than the comparison
  // and the question mark, so without them the whole text before it would slip into the condition.
  return "/api/mst/get_" + Name() + "_list" + (table == MstTable::CardMst ? CardSuffix() : "");
}

// Gives the name of the switch that a table hangs on, or null if it hangs on none. The names are
// literals, so the pointer stays valid.
static const char* SwitchOf(MstTable table) {
  using enum MstTable;
  // The names go to ContentsBlocker as they stand. They don't follow from the names of the tables,
  // so a new case needs its switch looked up, not derived.
  switch (table) {
    // Only this table hangs on the switch. LimitBreakNightmareSkillMst and
    // LimitBreakNightmareEffectMst have no case and end in the default.
    case LimitBreakSkillMst: return "LimitBreak";
    // These four share one switch and so are fetched or left out together.
    case CharacterBoardMst:
    case CharacterBoardTreeMst:
    case CharacterBoardNodeMst:
    case CharacterBoardAbilityMst: return "CharacterBoard";
    case VarekQuestStoryEffectMst: return "QuillonCollabo";
    case GachaStepUpLapBonusMst:
    case GachaStepUpLapBonusDetailMst: return "GachaLapBonus";
    case QuestAreaCharacterUniqueMst: return "QuestAreaCharacterUniqueMst";
    case BattleCharacterMultipleMst: return "NewCharacterVisualChange";
    // Parts and series, too, come and go as a pair.
    case GuildShipPartsMst:
    case GuildShipSeriesMst: return "GuildShipCustomize";
    case GachaCountBonusMst:
    case GachaCountBonusDetailMst: return "GachaCountBonus";
    case CharacterWeaponAnotherMotionMst: return "ZizozirStudio";
    // A table that is added to the list without a case here is fetched whatever the switches say.
    // JobAwakeningAbilityMst also ends here; its condition is tested in GetMstList.
    default: return nullptr;
  }
}

bool MstRoute::IsSwitchedOn() const {
  const char* contents = SwitchOf(table);
  // Null is tested first, so ContentsBlocker is asked only with a real name. TipsMst has no switch
  // and is on at once, while for CharacterBoardNodeMst the answer for "CharacterBoard" decides.
  return !contents || ContentsBlocker::Instance().IsContentAvailable(contents);
}

}  // namespace Varek::Net::Http::Mst
