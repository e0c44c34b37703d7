#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/gacha/GachaBannerGroupView.h"
#include "game/view/gacha/GachaTransitionButtons.h"

namespace Varek::View::Gacha {

struct GachaBannerListBackground : Component {
  WIRED(Image, scrollBackgroundImage);
  WIRED(Image, thirdAnniversaryScrollBackgroundImage);
};

// A list of banners: those that can be drawn from today, then those of tomorrow, then the rest, each by priority. Who
// fills it adds the banners and then completes the list; it is put in order again whenever the player comes back to it.
//
//   list->AddGachaBannerView({gachaModel, series, master, banner});
//   list->InitTopBannerList();
class GachaTopBannerScrollView : public Component {
 public:
  using Banner = Ref<GachaBannerView>;
  using Groups = std::vector<Ref<GachaBannerGroupView>>;

  Banner AddGachaBannerView(const GachaBannerView::GachaBannerDataStruct& gachaBannerDataStruct);
  Banner AddBegginerGachaTopBannerView(const BannerDataModel& bannerDataModel, const GachaModel& gachaModel,
                                       GachaBannerView::Group group,
                                       GachaBannerView::SeriesList associatedValidGachaSeriesModelList);
  Banner AddRecycleGachaTopBannerView(const BannerDataModel& bannerDataModel, const GachaModel& gachaModel,
                                      GachaBannerView::Group group,
                                      GachaBannerView::SeriesList associatedValidGachaSeriesModelList);
  Banner CreateBanner();

  void InitTopBannerList();
  void CreateBannerList();
  void OrganizeBannerList();
  Groups SortByPriorityAndDrawability();
  void DestroyAll();
  void ResetScroll();

  static bool IsGachaBannerRoyalTimeView(const GachaBannerGroupView& group);
  static bool IsGachaBannerNoTimeView(const GachaBannerGroupView& group);
  static bool IsReservedBannerTimeView(const GachaBannerView& banner);

  Banner GetBannerView(int gachaSeriesMstId) const;  // or none
  Banner GetEventBannerView(const OtherEventGachaInfo& otherEventGachaInfo) const;

  const Ref<GachaWebViewContractButton>& LegalParts() const { return legalParts; }  // or none
  const Ref<GachaBannerListBackground>& ScrollViewBackgroundParts() const { return scrollViewBackgroundParts; }
  SceneObject& ViewPort() const { return scrollRect->GetObject(); }

 private:
  Ref<SceneObject> AddGachaBannerTimeView(const GachaBannerView& banner);
  Ref<SceneObject> AddRoyalGachaBannerTimeView(const GachaBannerView& banner);
  Ref<SceneObject> AddGachaBannerNoTimeView();
  Ref<GachaBannerLineSeparatorView> AddGachaBannerSeparatorLine();
  Ref<SceneObject> TimeViewOf(const GachaBannerGroupView& group);
  void RemoveHiddenTicketBanner();
  void Show(GachaBannerGroupView& group);

  WIRED(GachaBannerListBackground, scrollViewBackgroundParts);
  WIRED(ScrollView, scrollRect);
  WIRED(SceneObject, gachaBannerScrollViewBeforeSortParent);  // for what isn't shown
  WIRED_OPTIONAL(GachaWebViewContractButton, legalParts);
  WIRED_TEMPLATE(GachaBannerGroupView, gachaBannerGroupViewPrefab);
  WIRED_TEMPLATE(GachaBannerView, gachaBannerViewPrefab);
  WIRED_TEMPLATE(GachaBannerTimeView, gachaBannerTimeViewPrefab);
  WIRED_TEMPLATE(GachaBannerTimeView, anniversaryGachaBannerTimeViewPrefab);
  WIRED_TEMPLATE(GachaBannerTimeView, gachaBannerRoyalTimeViewPrefab);
  WIRED_TEMPLATE(GachaBannerNoTimeView, gachaBannerNoTimeViewPrefab);
  WIRED_TEMPLATE(GachaBannerLineSeparatorView, gachaBannerSeparatorLinePrefab);

  Groups gachaBannerGroupViewList;  // as they were added
};

struct GachaTopPageContent : Component {
  WIRED(GachaTopBannerScrollView, gachaTopBannerScrollView);
  WIRED(GachaTopBannerScrollView, gachaStepupBannerScrollView);
};
struct GachaPushedBannerContent : Component {
  WIRED(Image, blackFade);
  WIRED(Image, pushedBanner);
};

// The page of banners: the first list, and the one behind the banners for beginners and recycling. The banner that was
// chosen stands over the darkened page until the next one has come.
class GachaTopView : public Component {
 public:
  using BannerAction = std::function<Ref<GachaBannerView>(const GachaBannerView::GachaBannerDataStruct&)>;

  void Initialize(const GachaModel& gachaModel);
  BannerAction GetBannerAction(bool isTop) const;  // adds a banner to that list
  void EnableTopBannerScrollView(bool enable) { GachaTopBannerScrollView()->ViewPort().SetActive(enable); }
  void SetScrollView(bool isTopView);
  void EnableContent(bool enable);
  void PrepareTransitionTopPickup(const Ref<GachaBannerView>& gachaBannerView);
  void PrepareTransitionStepupPickup(const Ref<GachaBannerView>& gachaBannerView);
  void Reset() { Reset(selectedBannerChildObject); }
  void ResetStepup() { Reset(selectedStepupBannerChildObject); }
  void OrganizeTopBannerScrollView() { GachaTopBannerScrollView()->OrganizeBannerList(); }
  void OrganizeStepupBannerScrollView() { GachaStepupBannerScrollView()->OrganizeBannerList(); }

  Ref<Gacha::GachaTopBannerScrollView> GachaTopBannerScrollView() const {
    return topPageContent->gachaTopBannerScrollView;
  }
  Ref<Gacha::GachaTopBannerScrollView> GachaStepupBannerScrollView() const {
    return topPageContent->gachaStepupBannerScrollView;
  }

 protected:
  void OnDisable() override;

 private:
  void Push(const Ref<GachaBannerView>& banner, bool isTop, Ref<SceneObject>& selected);
  void Reset(const Ref<SceneObject>& selected);

  WIRED(GachaTopPageContent, topPageContent);
  WIRED(GachaPushedBannerContent, pushedBannerContent);

  Ref<SceneObject> selectedBannerChildObject, selectedStepupBannerChildObject;
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaTopBannerScrollView;
using View::Gacha::GachaTopView;
}  // namespace Varek
