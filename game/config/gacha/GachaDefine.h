/*
 * Supplies the gacha's scene with its fixed names, numbers and texts, all known at compile time.
 * The struct inherits two others, so their texts and warnings are reached through GachaDefine as
 * well, as GachaContext does for its log lines. Names are matched by spelling while the game runs,
 * so the compiler notices neither a typing error nor a renamed template. Some numbers go with
 * limits in GachaContext and must change with them: the highest pickup indices, 6 and 5, are one
 * below its counts of 7 and 6.
 */
#pragma once
#include "game/config/gacha/GachaTexts.h"
#include "game/config/gacha/GachaWarnings.h"

namespace Varek::Config::Gacha {

// The names, numbers and texts of the gacha's scene. What animators and templates are called here must be called so in
// the scene's data, too.
struct GachaDefine : GachaTexts, GachaWarnings {
  // Has no year, so times a year apart look the same. MM is the month and mm the minutes.
  static constexpr const char* BannerTimeFormat = "MM/dd HH:mm";

  // Folders.
  static constexpr const char* GachaResourcesPath = "Prefab/Varek/Gacha/GachaAnimation/";
  // Each folder ends in a slash, so that a template's name can follow it directly.
  static constexpr const char* GachaBeforeResultResourcesPath = "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/";
  // The paths are written out in full instead of being built on the one above, so moving
  // BeforeResult means changing every line that contains it.
  static constexpr const char* OneGachaBeforeResultEffectResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/OneGachaEffect/";
  static constexpr const char* TenGachaBeforeResultEffectResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/TenGachaEffect/";
  static constexpr const char* GachaBeforeResultDummyResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/Dummy/";
  static constexpr const char* GachaBeforeResultTenBooksResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/TenBooks/";
  static constexpr const char* GachaBeforeResultTenBooksContentResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/TenBooksContent/";
  static constexpr const char* GachaBeforeResultTenBooksEffectResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/TenBooksEffect/";
  // Recycling has folders of its own for ten and for five books, so a book must be looked for by
  // the kind of draw as well as by the count.
  static constexpr const char* RecycleGachaBeforeResultTenBooksResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/RecycleTenBooks/";
  static constexpr const char* RecycleGachaBeforeResultFiveBooksResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/RecycleFiveBooks/";
  static constexpr const char* RecycleGachaBeforeResultTenBooksEffectResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/RecycleTenBooksEffect/";
  static constexpr const char* GachaSpineCharacterResourcesPath =
      "Prefab/Varek/Gacha/GachaAnimation/BeforeResult/GachaSpineCharacter/";
  // Lies beside GachaAnimation and not in it. With GachaOverPopupName it gives
  // Prefab/Varek/Gacha/GachaPopup/GachaOverPopup.
  static constexpr const char* GachaPopupResourcesPath = "Prefab/Varek/Gacha/GachaPopup/";

  // Templates, and objects in them. A book is the prefix with its own ending.
  static constexpr const char* GachaPageContentName = "GachaPageContent";
  // GachaContext::GetStartBackgroundPrefabName chooses between this one and the anniversary's.
  // Both are the name of the matching root with _start at the end.
  static constexpr const char* GachaBackgroundPrefabName = "BeforeResultRoot_start";
  static constexpr const char* GachaThirdAnniversaryBackgroundPrefabName = "BeforeResultRootThirdAnniversary_start";
  // The counterpart for the time when the draw is shown, chosen by
  // GachaContext::GetAnimationBackgroundPrefabName.
  static constexpr const char* RootPrefabName = "BeforeResultRoot";
  static constexpr const char* ThirdAnniversaryRootPrefabName = "BeforeResultRootThirdAnniversary";
  static constexpr const char* RecyclePrefabName = "RecycleGachaAnimationParentObject";
  // The spelling counts, so change it only together with the template.
  static constexpr const char* CommonBookPrefabName = "gch_book_Comon";
  static constexpr const char* RareBookrefabName = "gch_book_Rare";
  static constexpr const char* OneGachaPrefabName = "gch_book_K";
  // With the ending K this gives gch_book_K, the same as OneGachaPrefabName. The first state of a
  // book begins with it too, so the prefix alone doesn't tell a template from a state.
  static constexpr const char* GachaPrefabNamePrefax = "gch_book_";
  static constexpr const char* BookSEffectName = "eff_BookResultGlow_S";
  static constexpr const char* BookSSEffectName = "eff_BookResultGlow_SS";
  static constexpr const char* GachaButtonViewName = "GachaButtonParts";
  static constexpr const char* TutorialGachaPageName = "TutorialGachaPageContent";
  static constexpr const char* TutorialGachaButtonName = "TenButtonsBackgroundImage";
  static constexpr const char* MiniTutorialPopupNameText = "MiniTutorialPopupParts";
  // Unity adds this to the name of an object made from a template: GachaButtonParts becomes
  // GachaButtonParts(Clone). Add it or cut it off before comparing such a name with those above.
  static constexpr const char* PrefabNameSuffix = "(Clone)";

  // Popups, all under GachaPopupResourcesPath.
  static constexpr const char* GachaCommonPopupName = "GachaCommonPopup";
  static constexpr const char* GachaConfirmOKPopupName = "GachaConfirmOKPopup";
  static constexpr const char* GachaResultCardDetailPopupName = "GachaResultCardDetailPopup";
  static constexpr const char* GachaRateDetailPopupName = "GachaRateDetailPopup";
  static constexpr const char* GachaAnniversaryRateDetailPopupName = "GachaAnniversaryRateDetailPopup";
  static constexpr const char* GachaCardDetailPopupName = "GachaCardDetailPopup";
  static constexpr const char* GachaArtDetailPopupName = "GachaArtDetailPopup";
  // The value has Popup only once, so look for GachaRefusePopup when searching the resources.
  static constexpr const char* GachaRefusePopupPopupName = "GachaRefusePopup";
  // Ends in Parts, unlike the other popups here.
  static constexpr const char* GachaWebViewPopupName = "GachaWebViewPopupParts";
  static constexpr const char* GachaPromotionPopupName = "GachaPromotionPopup";
  static constexpr const char* GachaOverPopupName = "GachaOverPopup";
  static constexpr const char* RecycleGachaConfirmOKPopupName = "RecycleGachaConfirmOKPopup";
  static constexpr const char* RecycleGachaSelectCardConfirmPopup = "RecycleGachaSelectCardConfirmPopup";
  static constexpr const char* LimitBreakGachaSelectCardConfirmPopupName = "LimitBreakGachaSelectCardConfirmPopup";
  static constexpr const char* LimitBreakGachaConfirmOKPopupName = "LimitBreakGachaConfirmOKPopup";
  static constexpr const char* LimitBreakGachaWarningPopupName = "LimitBreakGachaWarningPopup";
  static constexpr const char* GachaStepupLapBonusSelectPopup = "GachaStepupLapBonusSelectPopup";

  // What the animation of a draw is told.
  static constexpr const char* IsHeadFallAnimatorVariableName = "HeadFall";
  // Begins with a small letter, unlike the others of this group. Unity's animators tell case
  // apart, so RepeatCount would not be found.
  static constexpr const char* RepeatCountAnimatorVariableName = "repeatCount";
  static constexpr const char* IsChanceUpAnimatorVariableName = "ChanceUp";
  static constexpr const char* IsCanStartAnimatorVariableName = "CanStart";
  static constexpr const char* IsGachaEndAnimatorVariableName = "GachaEnd";
  static constexpr const char* IsAnimationStartAnimatorVariableName = "AnimationStart";
  static constexpr const char* IsSkipConversation = "SkipConversation";

  // Its states.
  static constexpr const char* GachaStartState = "GachaBackGround";
  // The value differs from the constant's name: in the animator, look for GachaBackGround.
  static constexpr const char* GachaOneEndState = "GachaOneEnd";
  static constexpr const char* GachaAllEndState = "GachaAllEnd";
  // One, five and ten books each have three waiting states: plain, with the falling head, and at
  // the result. A further count would need all three. GachaRepeatCount has Eleven and no ten, so
  // these names can't be built from its numbers.
  static constexpr const char* GachaTenBooksResultWaiting = "TenBooksResultWaiting";
  static constexpr const char* GachaFiveBooksResultWaiting = "FiveBooksResultWaiting";
  static constexpr const char* GachaAnimationWaitingState = "GachaAnimationWaiting";
  static constexpr const char* OneBookResultWaiting = "OneBookResultWaiting";
  static constexpr const char* OneBookWaiting = "OneBookWaiting";
  static constexpr const char* FiveBookWaiting = "FiveBooksWaiting";
  static constexpr const char* TenBooksWaiting = "TenBooksWaiting";
  static constexpr const char* TenBooksHeadFallWaiting = "TenBooksHeadFallWaiting";
  static constexpr const char* FiveBookHeadFallWaiting = "FiveBooksHeadFallWaiting";
  static constexpr const char* OneBookHeadFallWaiting = "OneBookHeadFallWaiting";
  // A book that has finished opening stands in one of two states, by its kind, so a wait for the
  // end of the opening has to know both.
  static constexpr const char* GachaCommonBookOpenedState = "gch_book_open_finish_comom";
  static constexpr const char* GachaRareBookOpenedState = "gch_book_open_finish_rare";

  // A book: its first state, and what opens and closes it.
  static constexpr const char* InitialStateName = "gch_book_wait";
  // In Unity a trigger stays set until a transition uses it up. One that is set while no
  // transition waits for it can therefore act later, unless it is reset.
  static constexpr const char* OpenCommonBookTriggerParameterName = "OpenCommonBook";
  static constexpr const char* OpenRareBookTriggerParameterName = "OpenRareBook";
  static constexpr const char* CloseCommonBookTriggerParameterName = "CloseCommonBook";
  static constexpr const char* CloseRareBookTriggerParameterName = "CloseRareBook";

  // The two who present a draw, and the pictures that they wear.
  static constexpr const char* DuzaviCharacterObjectName = "gch_obs01_dzv";
  static constexpr const char* RezeCharacterObjectName = "gch_obs02_rez";
  // The head is an object apart from the body, so what is done to one doesn't reach the other by
  // name. GachaContext likewise has separate skeleton indices for them, 3 and 4.
  static constexpr const char* RezeHeadCharacterObjectName = "gch_obs02_rez_head";
  // Unity's usual name for a material's main texture. Set through a property block, it changes the
  // picture of one renderer and leaves the shared material as it is.
  static constexpr const char* GachaSpineCharacterMaterialPropertyBlockTexturePropertyName = "_MainTex";
  // Only the beginning of a name; an ending has to be added.
  static constexpr const char* GachaCharacterAtlasPrefixName = "GachaCharacterSpineAtlas";

  // What the recycling machine is told.
  static constexpr const char* IsRecycleAnimationStartAnimatorVariableName = "RecycleAnimationStart";
  // Pulling and letting go are two separate signals, as they are two swipe modes in GachaContext,
  // where RecyclePull winds the machine up and RecycleRelease runs it.
  static constexpr const char* IsRecyclePullActionAnimatorVariableName = "RecyclePullStart";
  static constexpr const char* IsRecycleReleaseActionAnimatorVariableName = "RecycleReleaseStart";
  static constexpr const char* RecycleAnimationTypeAnimatorVariableName = "RecycleAnimationType";
  static constexpr const char* IsRecycleAnimatorEndVariableName = "RecycleAnimationEnd";
  static constexpr const char* IsRecycleAnimatorMultiLoopOverVariableName = "RecycleMultiLoopOver";
  static constexpr const char* RecyclePullReleaseCommonAnimatorVariableName = "RecyclePullReleaseCommon";
  static constexpr const char* IsRecycle20AnimationContinueAnimatorVariableName = "Recycle20AnimationContinue";

  // Its states.
  static constexpr const char* RecycleGachaStartState = "RecycleActionStartOpen";
  static constexpr const char* RecycleActionWaiting = "RecycleActionWait";
  static constexpr const char* RecyclePullActionWaiting = "RecyclePullActionWait";
  // The values begin with 5, 10 and 20, while GachaContext::CheckRecycleRepeatCount accepts 5, 11
  // and 22. Choose the state by case and don't put the count in front.
  static constexpr const char* RecycleGachaFiveBooksResultWaiting = "5RcygchAlignmentActionWait";
  static constexpr const char* RecycleGachaTenBooksResultWaiting = "10RcygchAlignmentActionWait";
  // Twenty books have this state besides their waiting one, so code that waits for the result must
  // not take it for the end.
  static constexpr const char* RecycleGachaTwentyBooksContinue = "20RcygchAlignmentAction02";
  static constexpr const char* RecycleGachaTwentyBooksResultWaiting = "20RcygchAlignmentActionWait";
  static constexpr const char* RecycleGachaAllEndState = "RecycleGachaEnd";

  // The ways between the pages: what starts them, and two states.
  static constexpr const char* BannerToPickupParameter = "BannerToPickup";
  // Each value of GachaContext::GachaTransitionState has a parameter of the same name in this
  // group. A new way between pages needs both.
  static constexpr const char* BannerToStepupParameter = "BannerToStepup";
  static constexpr const char* StepupToBannerParameter = "StepupToBanner";
  static constexpr const char* PickupToStepupParameter = "PickupToStepup";
  static constexpr const char* PickupToBannerParameter = "PickupToBanner";
  static constexpr const char* PickupToResultParameter = "PickupToResult";
  // This and the next are names of states, so they are for asking where the animator is and not
  // for starting a move. The way back from the result has no parameter here.
  static constexpr const char* PickupToResultTransition = "PickupToResultTransition";
  static constexpr const char* ResultToPickupTransition = "ResultToPickupTransition";
  // These two change between the tabs, which GachaContext keeps in GachaGroupTabState and not
  // among the transitions.
  static constexpr const char* SwitchTopToTicketParameter = "SwitchTopToTicket";
  static constexpr const char* SwitchTicketToTopParameter = "SwitchTicketToTop";

  // The description of a pickup: what brings it in, for the first one and for the next, and its states.
  static constexpr const char* PickupResetParameter = "NextPickup";
  // Without First in its name, a parameter is for a pickup that follows another one.
  static constexpr const char* PickupWeaponParameter = "PickupWeaponAppears";
  static constexpr const char* PickupSpecialWeaponParameter = "PickupSpecialWeaponAppears";
  static constexpr const char* PickupNightmareParameter = "PickupNightmareAppears";
  static constexpr const char* PickupStepupParameter = "PickupStepupAppears";
  static constexpr const char* PickupSetItemParameter = "PickupSetItemAppears";
  static constexpr const char* PickupCollectionParameter = "PickupCollectionAppears";
  // Only weapons, special weapons, nightmares and set items have a version for the first pickup.
  // Steps, collections and limit breaks have a single parameter, so a choice by "is it the first"
  // must leave them out.
  static constexpr const char* PickupWeaponFirstParameter = "PickupWeaponFirstAppears";
  static constexpr const char* PickupSpecialWeaponFirstParameter = "PickupSpecialWeaponFirstAppears";
  static constexpr const char* PickupNightmareFirstParameter = "PickupNightmareFirstAppears";
  static constexpr const char* PickupSetItemFirstParameter = "PickupSetItemFirstAppears";
  // No state in the list below carries the name of this kind.
  static constexpr const char* PickupLimitBreakParameter = "PickupLimitBreakAppears";
  static constexpr const char* PickupWeaponTransition = "GachaBoardWeaponDescription";
  static constexpr const char* PickupWeaponFirstTransition = "GachaBoardWeaponFirstDescription";
  // The weapon's state with _spine added. The shorter name is the beginning of this one, so
  // compare whole names; a test of the beginning would take a special weapon for a usual one.
  static constexpr const char* PickupSpecialWeaponTransition = "GachaBoardWeaponDescription_spine";
  static constexpr const char* PickupSpecialWeaponFirstTransition = "GachaBoardWeaponFirstDescription_spine";
  static constexpr const char* PickupNightmareTransition = "GachaBoardNightmareDescription";
  static constexpr const char* PickupNightmareFirstTransition = "GachaBoardNightmareFirstDescription";
  static constexpr const char* PickupStepupTransition = "GachaBoardStepupDescription";
  static constexpr const char* PickupSetItemTransition = "GachaBoardSetItemDescription";
  static constexpr const char* PickupSetItemFirstTransition = "GachaBoardSetItemFirstDescription";
  static constexpr const char* PickupCollectionTransition = "GachaBoardCollectionDescription";

  // Further names.
  static constexpr const char* TutorialGearLoopFastName = "isFast";
  static constexpr const char* LapBonusOnSetNewOpenEffectTagText = "isOpen";
  static constexpr const char* StepupGachaSpineLayer = "MainUI";
  // Unity compares orders only within one layer, so this number has a meaning just beside other
  // things on the same layer.
  static constexpr int StepupGachaSpineOrder = 14;
  static constexpr const char* PickupNightmareSpineLayer = "MainUI";
  static constexpr const char* LapBonusSetImageResourceAssetBundleName = "itemex";
  // Text and not a number: turned into an int and back, it would lose its zeros and become 1.
  static constexpr const char* LapBonusSetImageResourceName = "0001";

  // Seconds.
  static constexpr float SpineDisappearDelay = 0, SpineDisappearDuration = 0.175f, SpineAppearDuration = 0.5f,
                         SpineAppearDelayIfFirstPickup = 0.5f, SpineAppearDelayIfNotFirstPickup = 0.25f,
                         PickupRefreshDuration = 0.3f, StepupGachaSpineAppearDelay = 0.5f,
                         StepupGachaDisappearDuration = 0.25f, StepupGachaFirstPickupSpineAppearDelay = 0.5f,
                         StepupGachaMainTextDisappearDelay = 0.5f, StepupGachaMainTextAppearDelay = 1.5f,
                         LimitBreakGachaMainTextDisappearDelay = 0.5f, LimitBreakGachaMainTextAppearDelay = 1.5f,
                         IndirectBeginnerGachaBannerWaitingTime = 0.5f, IndirectBeginnerGachaPickupWaitingTime = 0.25f,
                         RatePopupCloseWaitingTime = 0.4f, TimeToWaitBeforeReturnToRecycleGacha = 0.3f,
                         TimeToWaitBeforeReturnToLimitBreakGacha = 0.3f, PickupSurfaceInactiveTimeBetweenSwipe = 0.75f;

  // Bounds of the pickups, swipes, and places in lists.
  static constexpr int MinPickupIndex = 0, MaxPickupIndex = 6, StepupGachaMinPickupIndex = 0,
                       StepupGachaMaxPickupIndex = 5;
  // The rope asks for twice the distance of a pickup, 50 against 25, at the same speed of 150. For
  // a scroll view in Unity, a vertical position of 1 is the top and 0 the bottom, so the banners
  // start at the top. An alpha of 0.5 leaves the greyed part half visible.
  static constexpr float PickupSurfaceMinSwipeDistance = 25, PickupSurfaceMinSwipeSpeed = 150,
                         RopeSurfaceMinSwipeDistance = 50, RopeSurfaceMinSwipeSpeed = 150,
                         BannerScrollViewVerticalNormalizedPosition = 1, StepupDisableGreyoutCanvasGroupEnableAlpha = 1,
                         StepupDisableGreyoutCanvasGroupDisableAlpha = 0.5f;

  // The confirmation: how many bonuses it has room for, and how far its texts move up for each one more.
  static constexpr int MaxBonusCountCanShowWithDefaultGachaConfirmPopupView = 4,
                       GachaConfirmPopupViewOverflowBonusMaxCount = 6;
  // Four bonuses fit without moving anything. Six are two more than that, so the texts go up by 2
  // x 40 = 80.
  static constexpr float DefaultGachaConfirmPopupViewArrangeHeightPositionPerOverflowBonus = 40;
  // The places are numbered: Sword and 3 give "Sword x 3".
  static constexpr const char* GachaConfirmBonusItemText = "{0} x {1}";
  // A heading for the contents of a set item. The two line breaks in front set it apart from the
  // text it is added to. The bullet stands only before the first entry, so further entries must
  // bring their own line break and bullet.
  static constexpr const char* LapBonusConfirmDescriptionText = "\n\n※セットアイテム内容\n・{0}";

  // The results.
  static constexpr int ResultMaxBonusCount = 4;
  // With a bonus the card's name stands at 75, without one at 0, so the position has to be set in
  // both cases when a view is used again.
  static constexpr float ResultOneBookStartYPosition = 250, ResultBonusStartYPosition = 300,
                         ResultCardNameTextWithBonusYPosition = 75, ResultCardNameTextWithoutBonusYPosition = 0;
  // A single UTF-16 unit. In UTF-8 the same character takes three bytes, so it can't be compared
  // with one char of a std::string. As a Japanese particle it can only be counted on in Japanese
  // texts.
  static constexpr char16_t GachaResultTextSeparatorCharacter = u'を';

  // The list of bonuses, and those on the boards.
  static constexpr float GachaBonusDetailScrollViewElementDefaultHeight = 180;
  // With two cells to a line, five bonuses take three lines. Three elements of the default height
  // then need 10 + 3 x 180 + 2 x 20 + 20 = 610. The normal font has room for 7 characters on each
  // of 3 lines, 21 in all, and a name of 22 is over that. The page index -1 lies below the first
  // page, 0, so it can't be mistaken for a real page.
  static constexpr int GachaBonusDetailScrollViewVerticalLayoutGroupPaddingTop = 10,
                       GachaBonusDetailScrollViewVerticalLayoutGroupPaddingBottom = 20,
                       GachaBonusDetailScrollViewVerticalLayoutGroupSpacing = 20, GachaBonusDetailCellCountPerLine = 2,
                       GachaBonusDetailNameTextNormalFontSize = 26,
                       GachaBonusDetailNameTextNormalFontOnLineCharacterCount = 7,
                       GachaBonusDetailNameTextNormalFontOnLineCount = 3, GachaBonusDetailNameTextSmallFontSize = 20,
                       GachaBonusDetailContentViewObjectPoolingMaxCount = 20,
                       GachaStepupLapBonusDetailPageFirstIndex = 0,
                       GachaStepupBonusEntireLapRepeatLastPageHeaderIndex = -1,
                       GachaBonusDetailListRecommandedMaxCount = 10, GachaPickupBonusViewObjectPoolingMaxCount = 12;
  // Between the smallest and the largest count the list moves 10 to the left and its text changes
  // by 7.5 in height. Change a pair together to keep that difference.
  static constexpr float GachaBoardBonusListViewMinCountXPos = -214, GachaBoardBonusListViewMaxCountXPos = -224,
                         GachaBoardDetailBonusListTextViewMinCountYPos = 77.5f,
                         GachaBoardDetailBonusListTextViewMaxCountYPos = 85;
  // Unity's rich text: the step and what follows it have a colour each. A 5 in the first place
  // gives STEP5. Where rich text is switched off, the tags would be shown as letters.
  static constexpr const char* GachaBoardDetailBonusLastStepPreviewText =
      "<color=#a54410>STEP{0}</color><color=#382F28>{1}</color>";

  // The choice of pickups.
  static constexpr const char* LimitBreakGachaMaterialSelectionCardSelectOnlyNumberText =
      "<color=#a54410>{0}</color>/{1}";
  // Joins three parts with nothing between them, so spaces or line breaks must come with the
  // parts.
  static constexpr const char* LimitBreakGachaRatePopupCardNotSelectedSwitchText = "{0}{1}{2}";
  // Brings its own space, so the parts that it separates need none: A and B become "A, B".
  static constexpr const char* LimitBreakGachaMaterialSelectionGachaPickupErrorCardText = ", ";
};

}  // namespace Varek::Config::Gacha

namespace Varek {
using Config::Gacha::GachaDefine;
}  // namespace Varek
