/*
 * Declares the board that ties the pickup pages, backgrounds, dots, swipe surface and timer
 * together for the code that drives it. It doesn't turn pages by itself: the caller asks for an
 * index, fills the matching page through its accessor, names it with SetPage and lets ShowPage
 * activate it. Activation is what makes a page load its card, so the filling has to be finished by
 * then. Views that a board may lack are handed out as empty references.
 */
#pragma once
#include "game/manager/common/SwipeSurfaceManager.h"
#include "game/model/gacha/GachaSeriesModel.h"
#include "game/view/gacha/pickup/GachaPickupPages.h"
#include "game/view/gacha/pickup/GachaPickupTimerManager.h"

namespace Varek::View::Gacha {

// The board on which a series shows its pickups, one page at a time. The page that comes next is filled while it is
// hidden; the animator of the pages brings it in.
class GachaPickupView : public Component {
 public:
  using GachaPickupType = GachaContext::GachaPickupType;

  // startPickupIndex isn't limited here, so it has to lie within the pages.
  void Init(int pickupCount, int startPickupIndex);
  void InitLimitBreak(int pickupCount);
  void InitCollection(int pickupCount);  // after a page of words
  void InitPickupIndex(int pickupCount, int maxPickupIndex, int startPickupIndex);
  // Not a plain getter: it moves the current index, and two calls go two pages on.
  int GetNextPickupIndex() { return TurnTo(currentPickupIndex + 1); }
  int GetPreviousPickupIndex() { return TurnTo(currentPickupIndex - 1); }
  int CurrentPickupIndex() const { return currentPickupIndex; }

  void SetDetailButton(bool enable);
  void SetBoardText(const GachaMstModel& gachaMstModel);
  // Sets the background without a fade, for the first page; SwitchBackground handles the changes
  // after it.
  void InitBackground(GachaPickupType pickupType);
  void SwitchBackground(GachaPickupType currentPickupType, GachaPickupType nextPickupType);
  void AllViewReset();
  // The page that has been filled appears with the animator's clip.
  void SetPage(SceneObject& filled) { page = Ref<SceneObject>(&filled); }
  void ShowPage() {
    // Before the first SetPage and after AllViewReset there is no page, and the call does nothing.
    if (page) page->SetActive(true);
  }
  void SetCollectionPickupUI(const GachaModel& gachaModel, int gachaSeriesMstId, bool isPaidCollectionGacha);
  void InitUnsetLimitBreakPickupView(const GachaSeriesModel& gachaSeriesModel);
  void DisableRarityEffect();
  // Removes job and nightmare figures immediately; the art of the weapon stays.
  void DisableSpine();
  void FadeoutSpine();
  void ResetIconView() { gachaPickupTransitionIconsView->Reset(); }

  // The accessors bear the names of the types they return, which hides those types within the
  // class. That is why they are written with `Gacha::` here and in the fields below.
  Ref<Gacha::GachaPickupWeaponView> GachaPickupWeaponView() const { return gachaPickupWeaponView; }
  Ref<Gacha::GachaPickupSpecialWeaponView> GachaPickupSpecialWeaponView() const { return gachaPickupSpecialWeaponView; }
  Ref<Gacha::GachaPickupNightmareView> GachaPickupNightmareView() const { return gachaPickupNightmareView; }
  Ref<GachaPickupLimitBreakView> LimitBreakGachaView() const { return limitBreakGachaView; }  // or none
  Ref<GachaPickupCollectionView> CollectionGachaView() const { return collectionGachaView; }  // or none
  Ref<Gacha::GachaPickupTimerManager> GachaPickupTimerManager() const { return gachaPickupTimerManager; }
  Ref<Gacha::GachaPickupTransitionIconsView> GachaPickupTransitionIconsView() const {
    return gachaPickupTransitionIconsView;
  }
  Ref<SwipeSurfaceManager> BoardSwipeSurfaceManager() const { return boardSwipeSurfaceManager; }
  Ref<GachaDetailButton> DetailButton() const { return detailButton; }  // or none

 private:
  int TurnTo(int index);
  void InitSwipe();

  WIRED_OPTIONAL(Image, weaponNightmareBackgroundImage);
  WIRED_OPTIONAL(Image, jobBackgroundImage);
  WIRED(Text, boardTitleText);
  WIRED(Gacha::GachaPickupWeaponView, gachaPickupWeaponView);
  WIRED(Gacha::GachaPickupSpecialWeaponView, gachaPickupSpecialWeaponView);
  WIRED(Gacha::GachaPickupNightmareView, gachaPickupNightmareView);
  WIRED_OPTIONAL(GachaPickupLimitBreakView, limitBreakGachaView);
  WIRED_OPTIONAL(GachaPickupCollectionView, collectionGachaView);
  WIRED(SwipeSurfaceManager, boardSwipeSurfaceManager);  // over the pages
  WIRED(Gacha::GachaPickupTransitionIconsView, gachaPickupTransitionIconsView);
  WIRED_OPTIONAL(GachaDetailButton, detailButton);
  WIRED_SELF(Gacha::GachaPickupTimerManager, gachaPickupTimerManager);

  // The page waiting to be shown or shown last; set by SetPage, emptied by AllViewReset.
  Ref<SceneObject> page;
  // Both count from 0, and lastPickupIndex is inclusive: five pages give 4.
  int currentPickupIndex = 0, lastPickupIndex = 0;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaPickupView;
}  // namespace Varek
