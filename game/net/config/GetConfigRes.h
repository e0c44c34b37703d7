/*
 * Gathers the server's settings into one answer, a section for each part of the game, and lists
 * them in RECORD so that the generic record code can reach them. A section with a single set of
 * values is an optional, while settings that come as several entries are vectors. The sections
 * stand side by side: no method here combines them or fills in a default, so the code that reads
 * one has to decide what its absence means.
 */
#pragma once
#include "game/data/april_fool/AprilFoolConfigValue.h"
#include "game/data/card/CardExpandConfigValue.h"
#include "game/data/card_customize/CardCustomConfigValue.h"
#include "game/data/card_merge/CardMergeConfigValues.h"
#include "game/data/chat/ChatConfigValue.h"
#include "game/data/deck/DeckConfigValue.h"
#include "game/data/guild/GuildConfigValue.h"
#include "game/data/gvg/GvgConfigValue.h"
#include "game/data/mirrow/MirrowConfigValue.h"
#include "game/data/navigator_talk/NavigatorTalkConfigValue.h"
#include "game/data/nightmare_search/NightmareSearchConfigValue.h"
#include "game/data/quest_out_battle/QuestConfigValues.h"
#include "game/data/resource_file/ResourceFileConfigValue.h"
#include "game/data/space_starwisps/SpaceStarwispsConfigValue.h"
#include "game/data/store_url/StoreUrlConfigValue.h"
#include "game/data/story/StoryConfigValue.h"
#include "game/data/user/UserConfigValue.h"
#include "game/net/config/FeatureSections.h"
#include "game/net/config/QuestSections.h"

namespace Varek::Net::Http::Config {

// All that the server decides about the game. A field that it leaves out of a section is zero or empty.
struct GetConfigRes {
  // An empty optional is a section that was not set, which differs from one that is there with
  // zeros in it. Test it before use, since dereferencing an empty optional is undefined.
  std::optional<Data::Gvg::GvgConfigValue> gvgConfig;
  std::optional<Data::Gvg::GvgUltimateConfig> gvgUltimateConfig;
  std::optional<GvgVersionConfig> gvgVersion;
  std::optional<Data::User::UserConfigValue> userConfig;
  std::optional<Data::Chat::ChatConfigValue> chatConfig;
  std::optional<Data::Guild::GuildConfigValue> guildConfig;
  std::optional<Data::QuestOutBattle::QuestEnemyConfigValue> questEnemyConfig;
  std::optional<Data::QuestOutBattle::QuestAreaWindowTextConfigValue> questAreaWindowTextConfig;
  // Absence has two levels here. digHotSpring and selectionPart1 are optionals again inside this
  // section and need a test of their own, while dieDelay and tembrix exist as soon as the section
  // does.
  std::optional<QuestConfigValue> questConfig;
  std::optional<Data::CardMerge::CardMergeConfigValue> cardMergeConfig;
  std::optional<Data::CardMerge::CardRarityConfigValue> cardRarityConfig;
  std::optional<Data::CardMerge::CardLevelupExpConfigValue> cardLevelupExpConfig;
  std::optional<Data::CardMerge::SkillLevelupExpConfigValue> skillLevelupExpConfig;
  std::optional<Data::CardMerge::SkillMergeConfigValue> skillMergConfig;
  std::optional<Data::StoreUrl::StoreUrlConfigValue> storeUrlConfig;
  std::optional<Data::AprilFool::AprilFoolConfigValue> aprilFoolConfig;
  std::optional<Data::Mirrow::MirrowConfigValue> mirrowConfig;
  std::optional<Data::Deck::DeckConfigValue> deckConfig;
  std::optional<Data::NightmareSearch::NightmareSearchConfigValue> nightmareSearchConfig;
  std::optional<Data::ResourceFile::ResourceFileConfigValue> resourceFileConfig;
  std::optional<Data::SpaceStarwisps::SpaceStarwispsConfigValue> spaceStarwispsConfig;
  std::optional<Data::CardCustomize::CardCustomConfigValue> cardCustomConfig;
  std::optional<Data::Card::CardExpandConfigValue> cardExpandConfig;
  std::optional<GeneralMessageConfigValue> generalMessageConfig;
  // Each entry pairs one stage with its continuation, hence a vector. Unlike the optionals, it
  // can't tell a section left out from one sent without entries: both are an empty list.
  std::vector<ContinueQuestStageConfig> continueQuestStageConfig;
  std::optional<ConnectionConfigRes> connectionConfig;
  std::optional<Data::QuestOutBattle::QuestStageConfigValue> questStageConfig;
  std::optional<Data::NavigatorTalk::NavigatorTalkConfigValue> navigatorTalkConfig;
  std::optional<Data::Story::StoryConfigValue> storyConfig;
  // One wait and one duration hold for all the stages in its list, so this section can't give two
  // stages different timings.
  std::optional<WhiteFadeoutQuestStageConfig> whiteFadeoutQuestStageConfig;
  // A vector, because each stage brings its own target area. The sections for the home screen and
  // the quest map have one fixed destination each and need no more than a list of stages. The
  // types don't stop a stage from being named in more than one of the three, so the order in which
  // a reader asks them matters.
  std::vector<FirstClearTransitonStageConfig> firstClearTransitionStageConfig;
  std::optional<FirstClearTransitionToMypageConfig> firstClearTransitionToMypageConfig;
  std::optional<PelqConfig> pelqConfig;
  std::optional<BossDestroyEffectPosMyCharacterQuestStageConfig> bossDestroyEffectPosMyCharacterQuestStageConfig;
  // An entry applies to a wave and not to a stage, and the art has to be in its list as well, so a
  // lookup by wave id alone isn't enough.
  std::vector<NightmareMiniTutorialQuestStageConfig> nightmareMiniTutorialQuestStageConfig;
  std::optional<TournamentConfig> tournamentConfig;
  std::vector<MissionAdditionalColumnConfig> missionAdditionalColumnList;
  std::optional<HideRestartButtonQuestStageConfig> hideRestartButtonQuestStageConfig;
  std::optional<MstCdnConfig> mstCdnConfig;
  std::optional<SqlCipherConfig> sqlCipherConfig;
  std::optional<GvgColosseumSpecialEventConfig> gvgColosseumSpecialEventConfig;
  std::optional<RaidConfig> raidConfig;
  std::optional<SystemConfig> systemConfig;
  // The level is a threshold, not an exact match: a stage whose bitLevel equals Lv2 passes IsBit
  // for Lv1 and Lv2 but not for Lv3.
  std::vector<PigStageConfig> pigStageConfig;
  std::optional<SerialCodeConfig> serialCodeConfig;
  std::optional<PlatformSpecificNgWordConfig> platformSpecificNgWordConfig;
  // PhotoEventConfig::Missing() has -1 in its four ids, whereas a default-built value has 0. The
  // two are not interchangeable for code that compares ids.
  std::optional<PhotoEventConfig> photoEventConfig;
  std::optional<TavrelConfig> tavrelConfig;
  std::vector<FirestoreConfig> firestoreConfig;
  std::vector<FirestoreConfig> vozFirestoreConfig;
  std::optional<FirstClearTransitionToQuestMapConfig> firstClearTransitionToQuestMapConfig;
  std::optional<ReleaseGvgReplayConfig> releaseGvgReplayConfig;
  std::optional<VOZQualifierConfig> vozQualifierConfig;
  // While this is empty, QuestSkipConfigValue::Missing() offers a limit of 10. A section that is
  // there but lacks the field has a limit of 0 instead.
  std::optional<QuestSkipConfigValue> questSkip;
  std::optional<AdConfigValue> ad;
  std::optional<WorldChatConfigValue> worldChat;
  std::optional<CommemorativeMaterialItemMstConfig> commemorativeMaterialItemMstConfig;
  std::optional<VozAppConfig> vozAppConfig;
  std::optional<GlobalNgWordConfig> globalNgWordConfig;
  std::optional<RiceEventConfig> riceEventConfig;
  std::vector<SelectStoryPlayModeConfig> selectStoryPlayModeConfig;
  // Looked up by wave id, while selectStoryPlayModeConfig goes by stage id. Both are plain ints,
  // so the compiler won't notice when they are mixed up.
  std::vector<FailureToResultConfig> failureToResultConfig;
  std::optional<VantorCollaborationConfig> vantorCollaborationConfig;
  std::optional<JobConfig> jobConfig;

  // A new section needs both its member above and its name in this list. C++ doesn't find members
  // by itself, so one that is forgotten here still compiles and just keeps its default. The names
  // count too: DocumentDecoder, for one, finds the fields of a record by name, so renaming a
  // member changes which key it answers to.
  RECORD(GetConfigRes, gvgConfig, gvgUltimateConfig, gvgVersion, userConfig, chatConfig, guildConfig, questEnemyConfig,
         questAreaWindowTextConfig, questConfig, cardMergeConfig, cardRarityConfig, cardLevelupExpConfig,
         skillLevelupExpConfig, skillMergConfig, storeUrlConfig, aprilFoolConfig, mirrowConfig, deckConfig,
         nightmareSearchConfig, resourceFileConfig, spaceStarwispsConfig, cardCustomConfig, cardExpandConfig,
         generalMessageConfig, continueQuestStageConfig, connectionConfig, questStageConfig, navigatorTalkConfig,
         storyConfig, whiteFadeoutQuestStageConfig, firstClearTransitionStageConfig, firstClearTransitionToMypageConfig,
         pelqConfig, bossDestroyEffectPosMyCharacterQuestStageConfig, nightmareMiniTutorialQuestStageConfig,
         tournamentConfig, missionAdditionalColumnList, hideRestartButtonQuestStageConfig, mstCdnConfig,
         sqlCipherConfig, gvgColosseumSpecialEventConfig, raidConfig, systemConfig, pigStageConfig, serialCodeConfig,
         platformSpecificNgWordConfig, photoEventConfig, tavrelConfig, firestoreConfig, vozFirestoreConfig,
         firstClearTransitionToQuestMapConfig, releaseGvgReplayConfig, vozQualifierConfig, questSkip, ad, worldChat,
         commemorativeMaterialItemMstConfig, vozAppConfig, globalNgWordConfig, riceEventConfig,
         selectStoryPlayModeConfig, failureToResultConfig, vantorCollaborationConfig, jobConfig)
};

}  // namespace Varek::Net::Http::Config
