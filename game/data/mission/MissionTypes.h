/*
 * Names the numbers for what advances a mission, its option and its conditions. None of the three
 * enums has a name for 0, so a zeroed value matches nothing.
 */
#pragma once

namespace Varek::Model::Mission {

// What the player does to advance a mission.
enum class MissionTriggerType {
  // Only this number is written out; the rest count on by position, from questEnd at 2 to
  // characterBoardOpenJob at 57. A name put in between would shift those after it.
  tutorial = 1,
  questEnd,
  gacha,
  merge,
  useItem,
  jobChange,
  joinGuild,
  gvgParticipating,
  medalExchange,
  gainPresent,
  sendBbs,
  favoriteMember,
  avaterChange,
  deckSet,
  friendRegist,
  appealSet,
  limitBreak,
  sale,
  evolution,
  transfer,
  level,
  skillMerge,
  profileSetComment,
  chatSetFixedMessage,
  createGroupChat,
  getJob,
  jobLevel,
  jobLimitBreak,
  totalPower,
  cleaningCount,
  collectionCount,
  weaponMergeCount,
  protectorMergeCount,
  nightmareMergeCount,
  weaponEvolutionCount,
  protectorEvolutionCount,
  nightmareEvolutionCount,
  weaponLimitBreakCount,
  protectorLimitBreakCount,
  nightmareLimitBreakCount,
  jobLevelCount,
  missionClear,
  getCard,
  growthSupportPack,
  gachaSpeceficCount,
  nightmareSearchCount,
  gvgWinWhenMypageAccess,
  sendTextMessage,
  setMigration,
  twitter,
  twitterTweet,
  gainItem,
  nightmareSearchFinish,
  characterBoardOpenNode,
  login,
  urlTransition,
  characterBoardOpenJob
};

// On what else a mission shows.
enum class OptionType { growthSupportPack = 1, hasTargetJob, lessThanLevel, moreThanLevel, questClear };

// The conditions that lead to a screen of their own.
enum class ConditionsType {
  // Each number is set by itself, so the order here is free.
  WeaponMerge = 52,
  WeaponEvolution = 55,
  TwitterFollow = 79,
  TwitterTweet = 82,
  UrlTransition = 98,
  SpecificArea = 112
};

}  // namespace Varek::Model::Mission
