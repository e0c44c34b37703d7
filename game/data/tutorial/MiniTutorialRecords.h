/*
 * Keeps track of which explanations, releases and one-time choices are behind the player, in two
 * separate places. UserMiniTutorialDataRecord has one bool for each kind with a flag, and FlagOf
 * turns such a kind into a pointer to that member, which the caller applies to a record to reach
 * the bool. For other kinds FlagOf gives null, so the result has to be tested before it is
 * applied. MiniTutorialOnceValue instead loads and saves a map by kind on the device. The two
 * share no state: marking a kind in one leaves the other as it was.
 */
#pragma once
#include "common/data/RecordBase.h"
#include "common/data/StoredValueBase.h"
#include "game/data/tutorial/MiniTutorialType.h"

namespace Varek::Data::Tutorial {

// What has been released to the player, and what they have seen.
struct UserMiniTutorialDataRecord : RecordBase {
  int userId{};
  // The digits are the number of the kind in MiniTutorialType, so GuildRelease, 1, has t01 and
  // SoloHardRelease, 72, has t72. The gaps, such as t35, t48 and t69 to t71, are numbers without a
  // flag; closing them up by renaming would break that match. All start as false. The two answers
  // of a choice have a flag each, as MirrowAnswerA with t30 and MirrowAnswerB with t31, and
  // nothing in the record keeps both from being true.
  bool t01{}, t02{}, t03{}, t04{}, t05{}, t06{}, t07{}, t08{}, t09{}, t10{}, t11{}, t12{}, t13{}, t14{}, t15{}, t16{},
      t17{}, t18{}, t19{}, t20{}, t21{}, t22{}, t23{}, t24{}, t25{}, t26{}, t27{}, t28{}, t29{}, t30{}, t31{}, t32{},
      t33{}, t34{}, t36{}, t37{}, t38{}, t39{}, t40{}, t41{}, t42{}, t43{}, t44{}, t45{}, t46{}, t47{}, t49{}, t50{},
      t52{}, t53{}, t54{}, t55{}, t57{}, t58{}, t59{}, t61{}, t62{}, t63{}, t64{}, t65{}, t67{}, t68{}, t72{}, t79{},
      t80{};

  // Names the same flags as the declaration above, with the same gaps. A flag that is added or
  // removed has to change in both places and in the table of FlagOf.
  RECORD(UserMiniTutorialDataRecord, userId, t01, t02, t03, t04, t05, t06, t07, t08, t09, t10, t11, t12, t13, t14, t15,
         t16, t17, t18, t19, t20, t21, t22, t23, t24, t25, t26, t27, t28, t29, t30, t31, t32, t33, t34, t36, t37, t38,
         t39, t40, t41, t42, t43, t44, t45, t46, t47, t49, t50, t52, t53, t54, t55, t57, t58, t59, t61, t62, t63, t64,
         t65, t67, t68, t72, t79, t80)
};

using MiniTutorialFlag = bool UserMiniTutorialDataRecord::*;

// None for a kind without a flag.
constexpr MiniTutorialFlag FlagOf(MiniTutorialType type) {
  using enum MiniTutorialType;
  using R = UserMiniTutorialDataRecord;
  // Pairs each kind with its member by hand, because a member cannot be reached from a number:
  // StorageRelease is 36 and gets t36, while 35 has neither a kind nor a flag. All 65 flags of the
  // record have one row. The compiler checks only that a member exists and is a bool, so a row
  // with the wrong member would still build and would read or set the flag of another kind.
  constexpr std::pair<MiniTutorialType, MiniTutorialFlag> flags[] = {{GuildRelease, &R::t01},
                                                                     {GuildReleaseTutorial, &R::t02},
                                                                     {DeckEditTutorial, &R::t03},
                                                                     {CharacterSelectTutorial, &R::t04},
                                                                     {NightmareDetailTutorial, &R::t05},
                                                                     {GachaTutorialTutorial, &R::t06},
                                                                     {CardMergeTutorial, &R::t07},
                                                                     {QuestEventRelease, &R::t08},
                                                                     {QuestEventReleaseTutorial, &R::t09},
                                                                     {QuestUnitRelease, &R::t10},
                                                                     {QuestUnitReleaseTutorial, &R::t11},
                                                                     {BeforeJoinGuildTutorial, &R::t12},
                                                                     {AfterJoinGuildTutorial, &R::t13},
                                                                     {MypageTutorial, &R::t14},
                                                                     {SubEquipmentTutorial, &R::t15},
                                                                     {GachaFirstGetSSRare, &R::t16},
                                                                     {GvgTutorial, &R::t17},
                                                                     {DeckEditTutorialSec, &R::t18},
                                                                     {EnergeSavingTutorial, &R::t19},
                                                                     {GvgConversationTutorial, &R::t20},
                                                                     {BgmChangeTutorial, &R::t21},
                                                                     {AfterHatredClear, &R::t22},
                                                                     {AprilFoolMypage, &R::t23},
                                                                     {AprilFoolMission, &R::t24},
                                                                     {AprilFoolItem, &R::t25},
                                                                     {AprilFoolBbsThread, &R::t26},
                                                                     {AprilFoolMuseum, &R::t27},
                                                                     {AprilFoolOption, &R::t28},
                                                                     {AprilFoolTips, &R::t29},
                                                                     {MirrowAnswerA, &R::t30},
                                                                     {MirrowAnswerB, &R::t31},
                                                                     {GvgDeckSubSet, &R::t32},
                                                                     {NightmareSearch, &R::t33},
                                                                     {ExtraMission, &R::t34},
                                                                     {StorageRelease, &R::t36},
                                                                     {StorageReleaseTutorial, &R::t37},
                                                                     {GuildUnionTutorialGuildTop, &R::t38},
                                                                     {GuildUnionTutorialMyPage, &R::t39},
                                                                     {BgmChangeFusion, &R::t40},
                                                                     {LimitBreakSkill, &R::t41},
                                                                     {CharacterBoard_01, &R::t42},
                                                                     {CharacterBoard_02, &R::t43},
                                                                     {TwoYearWeaponDeckUpdate, &R::t44},
                                                                     {ApNewItem, &R::t45},
                                                                     {Halloween2019_NoDedicate, &R::t46},
                                                                     {Sugoroku, &R::t47},
                                                                     {PavikEventUseArt, &R::t49},
                                                                     {MiniSugoroku, &R::t50},
                                                                     {CardLimitBreakRefineTutorial, &R::t52},
                                                                     {MirrowSecondAnswerA, &R::t53},
                                                                     {MirrowSecondAnswerB, &R::t54},
                                                                     {MultipleCharacterEnable, &R::t55},
                                                                     {MultipleCharacterHave, &R::t57},
                                                                     {GuildShipCustomize, &R::t58},
                                                                     {SupportJobRelease, &R::t59},
                                                                     {BgmChangeSelection, &R::t61},
                                                                     {PhotoEvent, &R::t62},
                                                                     {PushNotificationSetup, &R::t63},
                                                                     {IdfaSetup, &R::t64},
                                                                     {ComebackActiveGuild, &R::t65},
                                                                     {SubQuestOpenInQuestEventMap2D, &R::t67},
                                                                     {NewYearSugoroku, &R::t68},
                                                                     {SoloHardRelease, &R::t72},
                                                                     {RiceEventFarmingRequest, &R::t79},
                                                                     {RiceEventCleanFinishTutorial, &R::t80}};
  // Goes through the rows from the top and stops at the first match, so a second row for the same
  // kind would never be reached. The order of the rows does not matter otherwise.
  for (const auto& [kind, flag] : flags)
    if (kind == type) return flag;
  // Reached by None, by the kinds from 1000 on, and by RaidEncounterRelease, which is 56 and has
  // no row. Applying a null member pointer to a record is undefined behaviour, so callers must
  // test for it. A new kind that is left out of the table also ends here, without an error from
  // the compiler.
  return nullptr;
}

// What the player is told while a feature is locked: a text, or the key of a server's.
struct UserMiniTutorialDisableMessageRecord : RecordBase {
  // There are twenty texts, far fewer than the flags, so the numbers from t21 on have no message
  // here. Each is empty until it is filled in.
  std::string t01, t02, t03, t04, t05, t06, t07, t08, t09, t10, t11, t12, t13, t14, t15, t16, t17, t18, t19, t20;
  RECORD(UserMiniTutorialDisableMessageRecord, t01, t02, t03, t04, t05, t06, t07, t08, t09, t10, t11, t12, t13, t14,
         t15, t16, t17, t18, t19, t20)
};

// The kinds that this device has shown.
struct MiniTutorialOnceValue : StoredValueBase {
  // Takes any kind, also one that has a flag in the player's record; nothing here compares the
  // two. SetToPlaied writes only true, so a kind not yet shown is normally just absent.
  std::map<MiniTutorialType, bool> playOnceDic;

  // For a kind that is not in the map, operator[] adds an entry with false and returns it, so a
  // kind never marked counts as not shown. Nothing is saved by this call.
  static bool IsPlaied(MiniTutorialType type) { return GetValue<MiniTutorialOnceValue>().playOnceDic[type]; }
  static void SetToPlaied(MiniTutorialType type) {
    // Starts from the stored map and not from an empty one, because the whole value is written
    // back and the kinds marked earlier would otherwise be lost.
    auto shown = GetValue<MiniTutorialOnceValue>();
    // Marking a kind again leaves the map as it was, so callers need not ask IsPlaied first.
    shown.playOnceDic[type] = true;
    // The change above is made to a local copy, so without this call the mark would be gone when
    // the function returns.
    SetValue(shown);
  }

  RECORD(MiniTutorialOnceValue, playOnceDic)
};

}  // namespace Varek::Data::Tutorial

namespace Varek {
using Data::Tutorial::MiniTutorialOnceValue;
using Data::Tutorial::UserMiniTutorialDataRecord;
using Data::Tutorial::UserMiniTutorialDisableMessageRecord;
}  // namespace Varek
