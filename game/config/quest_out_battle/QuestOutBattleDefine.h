/*
 * Collects the limits, popup names and wording for the screens around a quest, as static members
 * that need no object. Texts come in three forms: TextKey numbers for localized wording, literals
 * that are used as they stand or filled by Format, and two functions that do the filling
 * themselves. Nothing here checks a condition; the caller decides which reason, limit or remaining
 * time applies and then picks the text for it.
 */
#pragma once
#include "common/util/DateUtil.h"
#include "game/global/language/TextKey.h"

namespace Varek::Config {

// What the screens between the battles have in common: the choice of a quest, its party, boosts, stamina.
struct QuestOutBattleDefine {
  // Matches the five entries of areaShortNameList, where area 5 is found at index 4. A further
  // area needs a name there as well, or the lookup runs past the end.
  static constexpr int lastAreaNo = 5;
  static constexpr int noticeAreaNo = 4;
  static constexpr int frinedMedalItemMstId = 6;
  static constexpr int maxQuestFriendNum = 4;
  static constexpr int maxFriendListItemPerPage = 50;
  static constexpr int areaScrollHorizontalFixedNo = 4;
  static constexpr int lockQuestDisplayFixedNo = 3;
  // Minutes, whereas GetAPRecoverBySubscriptionRemainingTimeText takes seconds: 30 is 1800
  // seconds, and the 15 of the stronger boost is 900.
  static constexpr int x2boostItemRemainTimeMinutes = 30;
  static constexpr int x3boostItemRemainTimeMinutes = 15;

  static constexpr const char* popupNameAsQuestStageBossEnemyPopup = "QuestStageBossEnemyConfirmPopup";
  static constexpr const char* popupNameAsUnitQuestConfirmPopup = "UnitQuestConfirmPopupParts";
  static constexpr const char* popupNameAsStageRoundRewardPopup = "StageRoundRewardPopup";
  // The endings vary between Popup, PopupParts and, with a capital U, PopUpParts, so a popup's
  // name can't be put together from a common pattern.
  static constexpr const char* popupNameAsDeckSetConfirmPopUp = "DeckSetConfirmPopUpParts";
  static constexpr const char* popupNameAsItemConfirm = "ItemConfirmPopup";
  static constexpr const char* popupNameAsQuestFriendSortingPopup = "FriendSelectSortingPopupParts";
  static constexpr const char* popupNameAsUseCurrentCoinConfirmPopup = "UseCurrentCoinConfirmPopupParts";
  static constexpr const char* popupNameUseCleanTicketConfirmPopup = "UseCleanTicketConfirmPopup";
  static constexpr const char* popupNameApConfirmPopup = "ApConfirmPopup";
  static constexpr const char* popupNameQuestNoticePopup = "QuestNoticePopup";
  static constexpr const char* popupNameWeaponSpecialEffectPopup = "WeaponSpecialEffectListPopup";
  static constexpr const char* popupNameCombatRefinementPopup = "CombatRefinementPopup";
  static constexpr const char* popupNameQuestEventLockItemPopup = "QuestEventLockItemPopup";
  static constexpr const char* popupNameAsUseItemSelectListPopup = "UseItemSelectListPopup";
  static constexpr const char* islockQuestButtonOpen = "IsLockQuestButtonOpen";  // an animator's flag
  // A path that starts with a slash and has no host, so a base address has to go in front before
  // it can be opened.
  static constexpr const char* questEventDetailURL = "/web/announce";

  // Texts that have one wording for everybody.
  static constexpr const char* commingSoonText = "???";
  // Filled by Format: 2 and 5 give 2/5.
  static constexpr const char* deckNumTextFormat = "{0}/{1}";
  static constexpr const char* eventRemainTimeWhenOverOneYearText = "";
  // The leading space sets the expiry apart from the text it is appended to; {0} takes the date or
  // time already made into text.
  static constexpr const char* lockQuestEventKeyPeriodText = " 有効期限:{0}";
  static constexpr const char* cannotSkipMessageForJoinBattle = "共闘ではSKIPを利用できません。";
  // {0} is the number of medals that can be had in a day. Unlike friendMedalTextWhenNotGetMedal,
  // this is a literal and not a TextKey, so it has to be filled by Format and isn't localized
  // here.
  static constexpr const char* friendMedalTextWhenNotGetMedalFormat =
      "フレンドメダル入手上限に達しています(1日{0}枚まで)";
  // Speaks of experience gained, not of stamina; finishStaminaRecoverText is the separate text for
  // the plain refill.
  static constexpr const char* finishStaminaExceedRecoverText = "経験値を獲得しました。";
  // The 43.0 is part of the sentence and not a placeholder, so a change of the limit has to be
  // made in these words too.
  static constexpr const char* cleanTicketUseRefuseWarningText = "サーバが43.0以下ですので、使用できません。";
  // A question that covers the events under way as well as the coming ones: agreeing is meant to
  // reset the notices of both.
  static constexpr const char* questSubjugationScheduleAllResetText =
      "開催期間中と開催予定の\n通知予約を全てリセットしますか？";
  // The one play that unlocks the arena is written into the words, so another count needs a new
  // text.
  static constexpr const char* insectBattleJoinNotYet = "虫の闘技場を1回プレイで解放";
  // This one speaks of the event's period and the next of its hours, so a caller that tests both
  // has to keep the two failures apart.
  static constexpr const char* errorNotPeriodSubjugationText = "イベント開催期間外です。";
  static constexpr const char* errorNotTimeSubjugationText = "イベント開催時間外です。";
  // Only the remaining count is coloured. The pattern #,0 groups thousands and still shows a zero:
  // 3 gives 3, 1200 gives 1,200 and 0 gives 0.
  static std::string GetAPRecoverBySubscriptionConfirmText(int remainingCount) {
    return Format("APを即時回復する\n<color=#b42f00>本日のこり{0:#,0}回</color>", remainingCount);
  }
  // The counterpart for when the day's uses are spent: it says that the limit is reached and shows
  // in colour the time until the reset. It doesn't look at the count itself, so the caller has to
  // choose between the two texts.
  static std::string GetAPRecoverBySubscriptionRemainingTimeText(int remainingSeconds) {
    return Format("本日の利用回数上限に達しました\n回数制限リセットまで<color=#b42f00>{0}</color>",
                  DateUtil::ReturnRemainTimeString(remainingSeconds, true, true));
  }

  // The areas' short names, from number 1, and what stands in place of a map that is not open yet.
  static constexpr TextKey areaShortNameList[] = {{20352}, {20670}, {20671}, {20053}, {20672}};
  // Has six entries, one more than areaShortNameList, so index 5 is valid here but past the end
  // there.
  static constexpr TextKey NotReleasedTextNoList[] = {{19556}, {20319}, {20656}, {51951}, {51952}, {51953}};

  // Why a stage can't be played, or not like this.
  static constexpr TextKey joinNotTextAsNotReachedClear{21114}, joinNotTextNotReachedRank{21116},
      joinNotTextNotReachedTotalPower{21117}, joinNotTextNotStartTime{21118}, joinNotTextNotQuestMissionComplete{22913},
      joinNotTextNotReachedMedalNum{22914}, joinNotTextNotMission{52298}, joinNotTextNotMiniTutorial{52689},
      selectedDeckNotReachedTotalPower{21119}, validateErrorNotEnoughStamina{21150}, errorNotItemMstText{21147},
      errorNotItemText{21148}, notMatchCharacter{21115}, disableMultipleCharacter{52382},
      selectionSpoilerPopupText{52884};

  // The choice of companions.
  static constexpr TextKey sceneTitleQuestSetUnitInfo{21149}, sceneTitleQuestUnitTop{20299},
      notListJoinTextAsNotFoundPlayer{21120}, notListJoinTextAsNotFoundFriend{21121},
      notListJoinTextAsNotFoundGuildMember{21122}, friendMedalDescriptionAsFriendText{21123},
      friendMedalDescriptionAsGuildMemberText{21124}, friendMedalTextWhenGetMedal{21125},
      friendMedalTextWhenNotGetMedal{21126}, friendMedalTextWhenNotGetMedalRoyalUser{22915}, sortParamRankText{19597},
      sortParamTotalPowerText{20038}, sortOrderByAscText{22916}, sortOrderByAscPopupText{21166},
      sortOrderByDescText{22917}, sortOrderByDescPopupText{21167};

  // How long events last, and quests that are opened with a key.
  static constexpr TextKey eventRemainTimeWhenOverOneDayText{21128}, eventRemainTimeWhenOverOneHourText{21129},
      eventRemainTimeWhenOverOneMiniteText{21130}, eventRemainTimeWhenunderOneMiniteText{21131},
      lockQuestEventNotOpenText{21132}, lockQuestEventRemainText{21133}, lockQuestRemainTimeWhenOverOneDayText{19512},
      lockQuestRemainTimeWhenOverOneHourText{21134}, lockQuestRemainTimeWhenOverOneMiniteText{19820},
      lockQuestRemainTimeWhenunderOneMiniteText{21135}, lockQuestEventRemainNoText{21136},
      lockQuestEventClearRemainNoText{22918}, lockQuestEventRemainNoPrefixText{21137},
      lockQuestEventRemainNoSuffixText{21053};

  // Stamina, and what it is refilled with.
  static constexpr TextKey useCoinPopupContentText{21138}, useCoinCoinConfirmText{21139},
      useCoinCoinConfirmButtonText{19354}, notEnoughCoinCoinText{19582}, notEnoughCoinCoinButtonText{21140},
      haveNoCoinText{21141}, finishStaminaRecoverText{21142}, cleanTicketLimitLevelRefuseText{51407},
      cleanTicketUseDescriptionText{51408}, cleanTicketExperienceDescriptionText{51409},
      cleanTicketNoExperienceDescriptionText{51410}, cleanTicketNotRemainingText{51411}, cleanTicketUseText{51412};

  // Rewards and boosts.
  static constexpr TextKey getRewardText{21143}, getRewardAsItemText{21144}, getGuildItemText{22919},
      getRewardAsCardText{21145}, getRewardAsJobText{21146}, areaBoostCharacterText{21127},
      alreadyBoostDescriptionText{22920}, haveNoBoostItemText{22990}, canNotUseBoostItemInConbinationText{22921};
};

}  // namespace Varek::Config

namespace Varek {
using Config::QuestOutBattleDefine;
}  // namespace Varek
