#pragma once
#include <limits>

#include "engine/data/Record.h"
#include "framework/common/KorvoSingleton.h"
#include "game/Varek.h"

namespace Varek::Config::Gacha {

// The words of the gacha, and the little that its scene remembers between its pages. Main thread only.
//
//   if (GachaContext::IsStepupGacha(series->gachaGroupId)) …
//   GachaContext::Instance().SetRopeSwipeMode();
class GachaContext : public KorvoSingleton<GachaContext> {
 public:
  // The page that a series lives on.
  NESTED_ENUM(GachaGroup, None, NormalTop = 3, TicketTop, StepupTop, BeginnerStepup, BeginnerTop, RecycleTop,
              RecycleStepup, LoopTop)
  // The kind of one draw.
  enum class GachaType {
    None,
    Normal,
    Ticket,
    Stepup = 5,
    Beginner,
    Recycle,
    Loop,
    LimitBreak,
    Collection,
    PaidCollection,
    JobChange
  };
  enum class GachaRepeatCount { None, One = 1, Five = 5, Eleven = 11, TwentyTwo = 22 };
  enum class GachaPayType { Tutorial, Normal, Free, Ticket };
  enum class GachaStep { None, ThreeSteps = 3, FiveSteps = 5 };
  enum class GachaMode { TopBanner, StepupBanner, NormalPickup, StepupPickup };
  enum class GachaGroupTabState { TopGacha, TicketGacha };
  // Direct: from the banners or from another screen; indirect: over a list of steps.
  enum class GachaPickupTransitionMode { DirectTransition, IndirectTransition };
  enum class GachaTransitionState {
    BannerToPickup,
    PickupToBanner,
    PickupToResult,
    BannerToStepup,
    StepupToBanner,
    PickupToStepup
  };
  enum class RateCategory {
    SRarityOneCard,
    SRarityTwoCards,
    SSRarityOneCard,
    SSRarityTwoCards,
    SRarityTenCards,
    SSRarity18CostOneCard,
    SSRarity18CostTwoCards,
    DailyFreeGacha,
    DailyFreeChristmasGacha,
    DailyOneTimeSSRarityOneCard,
    DailyFreeCollectionGacha
  };
  enum class BookEnumeration { Book1, Book2, Book3, Book4, Book5, Book6, Book7, Book8, Book9, Book10, Book11 };
  enum class GachaRecycleAnimationType { Matsu = 1, Take, Ume };  // from the best to the least
  enum class LimitBreakGachaPickupType { WeaponOnly = 1, NightmareOnly, BothWeaponAndNightmare };
  enum class GachaPickupObjectType { Weapon = 1, Nightmare };
  // What a page of pickups shows.
  NESTED_ENUM(GachaPickupType, Weapon, SpecialWeapon, Nightmare, LimitBreak, Stepup, Collection, None)
  enum class BoardSetItemPickupPositionType { None, First, Last };
  enum class GachaSetItemType { None, Weapon, Character, Nightmare, SimpleItem, MultipleItem };

  // What a swipe does now.
  enum class SwipeMode {
    None,
    Rope,            // down: the draw is shown
    NormalPickup,    // to the sides: the next pickup
    StepupPickup,    // the same on the page of steps
    RecyclePull,     // down: the machine is wound up
    RecycleRelease,  // letting go: it runs
  };
  enum class PickupMode { None, NormalPickup, StepupPickup };

  static constexpr int freeBaseGachaMstId = 9001;  // for its last draw of the day the player watches a video

  // Limits.
  static constexpr int MaxBooksPerScreen = 11, MaxPickupCount = 7, MaxStepupPickupCount = 6,
                       CollectionGachaMaxPickupCount = 5, ResultMaxBonusCount = 4;
  static constexpr int RecycleGachaMaxSelectableCardCount = 1, RecycleGachaMaxLimitBreakCount = 4,
                       RecycleGachaMinCost = 18;
  static constexpr int LimitBreakGachaMaxSelectableCardCount = 3,
                       LimitBreakGachaSelectableCardRarity = 5;  // a CardRarity
  static constexpr int BeginnerBannerPriority = std::numeric_limits<int>::max(), TICKET_CLASS_BORDER_PRIORITY = 1000;
  static constexpr float BannerTimerRefreshFrequence = 1;  // seconds

  // Where things are found.
  static constexpr int ChanceUpTenBooksIndex = 7, ChanceUpFiveBooksIndex = 2;  // the book that turns into a rare one
  static constexpr int DuzaviSkeletonAnimationListIndex = 2, RezeSkeletonAnimationListIndex = 3,
                       RezeHeadSkeletonAnimationListIndex = 4;
  static constexpr int BoardPickupDefaultIndex = 0, BoardPickupFirstAccessDefaultIndex = 1;
  static constexpr int MultiLoopMissMaxPossibleCount = 2;
  static constexpr int CardDefaultLevel = 1, JobDetailPopupCharacterAbilityReleaseLevel = 1;

  // Bonuses.
  static constexpr int GachaBonusRepeatLimitCountValue = 0;  // the count of a bonus that repeats for ever
  static constexpr int GachaCountBonusMinimumCountToSelectionValue = 2;
  static constexpr int GachaBonusMaximumDetailCountBeforeBecomingATreasureChest = 1, GachaBonusTreasureChestNum = 1;
  static constexpr const char* GachaBonusTreasureChestDefaultName = "";
  static constexpr int GachaStepupBoardBonusListMaxCount = 5, GachaStepupBoardBonusListLastStepMaxCount = 10,
                       GachaStepupBoardBonusListConstraintMinCount = 4, GachaStepupBoardBonusListConstraintMaxCount = 5,
                       GachaStepupBoardBonusListLargeSizeMaxCount = 8;

  // How the figure of a job is cut off by the frame that it stands in.
  static constexpr const char* jobSpineShaderMaskComparisonFunctionName = "_ComparisonFunction";
  static constexpr const char* jobSpineShaderMaskReferenceValueName = "_ReferenceValue";
  static constexpr int jobSpineShaderMaskComparisonFunctionOnValue = 4,
                       jobSpineShaderMaskComparisonFunctionOffValue = 7,
                       jobSpineShaderMaskShowWithinFrameReferenceValue = 1;

  // A group as the code names it, or as records have it.
  struct GroupId {
    constexpr GroupId(GachaGroup group) : group(group) {}
    constexpr GroupId(int gachaGroupId) : group(static_cast<GachaGroup>(gachaGroupId)) {}

    template <class... Groups>
    constexpr bool IsAnyOf(Groups... groups) const {
      return ((group == groups) || ...);
    }

    GachaGroup group;
  };

  static constexpr bool IsTopBanner(GroupId id) {
    return IsNormalBanner(id) || IsIndirectGacha(id) || IsLoopBanner(id);
  }
  static constexpr bool IsNormalGacha(GroupId id) { return id.IsAnyOf(GachaGroup::NormalTop); }
  static constexpr bool IsTicketGacha(GroupId id) { return id.IsAnyOf(GachaGroup::TicketTop); }
  static constexpr bool IsLoopBanner(GroupId id) { return id.IsAnyOf(GachaGroup::LoopTop); }
  static constexpr bool IsDirectGacha(GroupId id) {
    return id.IsAnyOf(GachaGroup::NormalTop, GachaGroup::TicketTop, GachaGroup::LoopTop);
  }
  // Behind its banner stands a list of further banners.
  static constexpr bool IsIndirectGacha(GroupId id) {
    return id.IsAnyOf(GachaGroup::BeginnerTop, GachaGroup::RecycleTop);
  }
  static constexpr bool IsNormalBanner(GroupId id) {
    return id.IsAnyOf(GachaGroup::NormalTop, GachaGroup::TicketTop, GachaGroup::StepupTop);
  }
  // Is drawn in steps.
  static constexpr bool IsStepupGacha(GroupId id) {
    return id.IsAnyOf(GachaGroup::StepupTop, GachaGroup::BeginnerStepup);
  }
  // Stands in the list behind another banner.
  static constexpr bool IsStepupBanner(GroupId id) {
    return id.IsAnyOf(GachaGroup::BeginnerStepup, GachaGroup::RecycleStepup);
  }
  static constexpr bool IsBeginnerStepupBanner(GroupId id) { return id.IsAnyOf(GachaGroup::BeginnerStepup); }
  static constexpr bool IsDirectStepupGacha(GroupId id) { return id.IsAnyOf(GachaGroup::StepupTop); }
  static constexpr bool IsRecycleBanner(GroupId id) {
    return id.IsAnyOf(GachaGroup::RecycleTop, GachaGroup::RecycleStepup);
  }
  static constexpr bool IsBeginnerBanner(GroupId id) {
    return id.IsAnyOf(GachaGroup::BeginnerStepup, GachaGroup::BeginnerTop);
  }
  static constexpr bool IsTimerTargetBanner(GroupId id) { return IsNormalBanner(id) || IsLoopBanner(id); }
  // The group of the banners behind that one. None, with a line in the log, when it has none.
  static GachaGroup GetAssociatedGachaGroup(GachaGroup group);

  static constexpr bool HasLimitBreakData(int gachaType) {
    return gachaType == static_cast<int>(GachaType::LimitBreak);
  }
  // How many books there can be. Any other number is logged.
  static bool CheckRepeatCount(int repeatCount);
  static bool CheckRecycleRepeatCount(int repeatCount);

  // Whether what the scene is opened with leads past the first banners.
  static constexpr bool IsSkipTopBanner(int gachaSeriesMstId) { return gachaSeriesMstId > 0; }
  static constexpr bool IsSkipTopReservedBanner(int bannerMstId, int reservedGachaBannerMstId) {
    return bannerMstId > 0 && bannerMstId == reservedGachaBannerMstId;
  }
  static constexpr bool IsSkipPickupBeginnerBanner(int savedBannerMstId, int savedBeginnerGachaBannerMstId,
                                                   int receivedBeginnerGachaBannerMstId) {
    return savedBannerMstId > 0 && savedBeginnerGachaBannerMstId > 0 &&
           savedBeginnerGachaBannerMstId == receivedBeginnerGachaBannerMstId;
  }

  // What stands behind a draw before it begins, and while it is shown.
  static const char* GetStartBackgroundPrefabName(bool isThirdAnniversary);
  static const char* GetAnimationBackgroundPrefabName(bool isThirdAnniversary);

  SwipeMode CurrentSwipeMode() const { return currentSwipeMode; }
  PickupMode CurrentPickupMode() const { return currentPickupMode; }
  bool IsDirectPickupTransitionMode() const {
    return gachaPickupTransitionMode == GachaPickupTransitionMode::DirectTransition;
  }

  // How the player came to the pickups is remembered until the next move.
  void InitContext() { ResetMode(); }
  void ResetMode() { SetMode(SwipeMode::None, PickupMode::None); }
  void SetNormalPickupMode() { SetMode(SwipeMode::NormalPickup, PickupMode::NormalPickup); }
  void SetStepupPickupMode() { SetMode(SwipeMode::StepupPickup, PickupMode::StepupPickup); }

  void ResetSwipeMode() { currentSwipeMode = SwipeMode::None; }
  void SetRopeSwipeMode() { currentSwipeMode = SwipeMode::Rope; }
  void SetNormalPickupSwipeMode() { currentSwipeMode = SwipeMode::NormalPickup; }
  void SetRecyclePullSwipeMode() { currentSwipeMode = SwipeMode::RecyclePull; }
  void SetRecycleReleaseSwipeMode() { currentSwipeMode = SwipeMode::RecycleRelease; }
  // Back to what the open page of pickups does with a swipe.
  void SetSwipeModeAfterResult() {
    currentSwipeMode =
        currentPickupMode == PickupMode::NormalPickup ? SwipeMode::NormalPickup : SwipeMode::StepupPickup;
  }
  void SetGachaPickupTransitionMode(bool isDirect) {
    gachaPickupTransitionMode =
        isDirect ? GachaPickupTransitionMode::DirectTransition : GachaPickupTransitionMode::IndirectTransition;
  }

  GachaPickupTransitionMode gachaPickupTransitionMode{};

 private:
  friend KorvoSingleton;
  GachaContext() = default;

  void SetMode(SwipeMode swipe, PickupMode pickup) {
    currentSwipeMode = swipe;
    currentPickupMode = pickup;
  }

  SwipeMode currentSwipeMode{};
  PickupMode currentPickupMode{};
};

}  // namespace Varek::Config::Gacha

namespace Varek {
using Config::Gacha::GachaContext;
}  // namespace Varek
