/*
 * Names the numbers that int columns of the master tables hold. The values come with the data, so
 * the order of the names counts: a name put in the middle shifts those after it that have no
 * number of their own. As enum class does not convert from int by itself, a column has to be cast,
 * and the cast also lets through numbers that have no name.
 */
#pragma once
#include "engine/data/Record.h"

namespace Varek::Data::Mst {

// What the numbers in the columns of the master tables mean.

enum class QuestMapType { Normal, Event, Test = 9 };

enum class QuestLevelType { None, Normal, Hard };

// How a map is laid out.
enum class QuestMapCategory { Normal, MapScroll, TABUN_HOT_SPRING, Map2D, CharaTalkEvent, Sunburn, Mystery };

enum class QuestAreaType { None, Normal, CrossStory };

enum class QuestScenarioType { None, CharacterMatch, Scenario, Poem, PoemCharacterMatch };

// Void is 0, so an attribute column left at its default reads as Void, not as unset.
enum class AttributeType { Void, Fire, Water, Wind };

enum class CardShaderType { None, Light, RimLight, LightLL1, LightLL2 };

enum class EternalArtSkillType { None, ReplaceSummonWaitTime };

enum class RolePositionType { Front = 1, Back };

// Only the first value is written; the rest count up, which makes CharacterType6 equal to 6 and
// CharacterType12 to 12.
enum class MotionType {
  Female = 1,
  Male,
  Nutcracker,
  ThreeLittlePigs,
  Accord,
  CharacterType6,
  CharacterType7,
  CharacterType8,
  CharacterType9,
  CharacterType10,
  CharacterType11,
  CharacterType12
};

enum class ShaderType { None, Light, Metal };

enum class SpineAvatarType {
  None,
  Normal,
  Ponytail,
  OverTwintail,
  UnderTwintail,
  OverTwintailLeft,
  OverTwintailRight,
  UnderTwintailLeft,
  UnderTwintailRight
};

enum class CharacterWeaponType { All, Instrument, Grimoire, Talisman, Stick, Sword, Hammer, Gun, Spear };

ENUM(BannerType, Quest = 1, GvgEvent, Campaign, Mission, Gacha, Medal, Notice, Http, GuildBoxGacha, ShootingGacha,
     WallBanner, BeginnerGacha, RecycleGacha, LoopGacha, RoyalUserService, HomeReward, GveTop, GvgLoginBonus,
     GuildWebView, GvgTournamentTop, GvgTournamentMainTop, GvgSpecialEvent, SugorokuController,
     GvgColosseumSpecialEvent, RaidTop, PushNotificationSetup, IdfaSetup, SwitchableBackgroundTutorial,
     DrellShootingGacha, Solo, SoloTop, ShopTop)

enum class BannerOptionType {
  GrowthSupportPack = 1,
  RoyalUserServiceA,
  RoyalUserServiceB,
  RoyalUserServiceC,
  RoyalUserServiceGacha,
  RoyalUserServiceD,
  ComeBackUser,
  XmasPresent2018,
  // The numbers jump here: XmasPresent2018 is 8, and 9 to 14 have no name.
  PresentCampaign = 15,
  GuildEventEnd = 102,
  // Counts on from 102, so 2A to 2D are 103 to 106.
  RoyalUserService2A,
  RoyalUserService2B,
  RoyalUserService2C,
  RoyalUserService2D,
  ComeBackMission = 205
};

enum class GuildShipPartsType { Series, Roof, Body, Attached };

enum class GuildShipPartsGainType { All, Trade, Reward };

enum class JobAwakeningAbilityEffectType { Attack = 1, Defence, MagicAttack, MagicDefence };

enum class CleaningStoryType { Start = 1, WaveEnd, SkillEnd };

enum class TutorialStoryType { Tutorial = 1, MiniTutorial };

// Of an area that cards are sent to search, and of what a card needs to go there.
enum class AvailableStatus { NotAvailable, Available };
// Starts at 1, so 0, the default of an int column, is no term at all.
enum class TermsType { Level = 1, Rarity, Attribute, Kind, CardUniqueId };

}  // namespace Varek::Data::Mst
