/*
 * Builds lists of gacha banners, keeps them in order, and runs the page that holds two such lists.
 * Each banner is created in a group of its own under a parent for what isn't shown, and the group
 * is remembered in the order of adding. InitTopBannerList then gives the groups their time lines
 * and separators and moves them, sorted, into the scroll content; coming back to the page repeats
 * just the sorting part. The page lays a copy of the chosen banner over a dark fade and hides the
 * original until Reset.
 */
#include "game/view/gacha/GachaTopView.h"

#include "game/config/gacha/GachaDefine.h"

namespace Varek::View::Gacha {

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::AddGachaBannerView(
    const GachaBannerView::GachaBannerDataStruct& data) {
  const auto banner = CreateBanner();
  banner->SetUI(data);
  banner->SetGachaGroup(data.gachaSeriesModel->Group());
  // The group must have been set by the line before, as both the test and SetStepupUI read it back
  // from the banner.
  if (GachaContext::IsStepupBanner(banner->GachaGroup())) banner->SetStepupUI(*data.gachaModel, banner->GachaGroup());
  return banner;
}

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::AddBegginerGachaTopBannerView(
    const BannerDataModel& bannerDataModel, const GachaModel& gachaModel, GachaBannerView::Group group,
    GachaBannerView::SeriesList associatedValidGachaSeriesModelList) {
  const auto banner = CreateBanner();
  banner->SetBeginnerUI(bannerDataModel, gachaModel, std::move(associatedValidGachaSeriesModelList), group);
  return banner;
}

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::AddRecycleGachaTopBannerView(
    const BannerDataModel& bannerDataModel, const GachaModel& gachaModel, GachaBannerView::Group group,
    GachaBannerView::SeriesList associatedValidGachaSeriesModelList) {
  const auto banner = CreateBanner();
  banner->SetRecycleUI(bannerDataModel, gachaModel, std::move(associatedValidGachaSeriesModelList), group);
  return banner;
}

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::CreateBanner() {
  const auto group =
      Instantiate<GachaBannerGroupView>(gachaBannerGroupViewPrefab, gachaBannerScrollViewBeforeSortParent.Get());
  // The list holds the group from here on, and the loops over it use its banner unchecked, so the
  // banner has to be attached before this method returns.
  gachaBannerGroupViewList.push_back(group);
  const auto banner = Instantiate<GachaBannerView>(gachaBannerViewPrefab, &group->GetObject());
  group->AddBannerView(banner);
  return banner;
}

// Call this once after filling the list. CreateBannerList instantiates a time line for each group
// every time it runs, whereas OrganizeBannerList can be repeated.
void GachaTopBannerScrollView::InitTopBannerList() {
  CreateBannerList();
  OrganizeBannerList();
}

void GachaTopBannerScrollView::CreateBannerList() {
  for (const auto& group : gachaBannerGroupViewList) {
    group->GetObject().SetParent(scrollRect->Content().Get(), false);
    group->AddBannerTimeView(TimeViewOf(*group));
    // IsLast isn't decided until the sort, so this is a first guess; Show adds or removes
    // separators afterwards.
    group->AddLineSeparatorView(group->GachaBannerView()->IsLast ? nullptr : AddGachaBannerSeparatorLine());
    group->GetObject().SetActive(true);
  }
}

Ref<SceneObject> GachaTopBannerScrollView::TimeViewOf(const GachaBannerGroupView& group) {
  const GachaBannerView& banner = *group.GachaBannerView();
  // The order decides: a loop banner of a royal user gets the royal line even if its series is an
  // always-ticket one, which the next test would leave without a time.
  if (IsGachaBannerRoyalTimeView(group)) return AddRoyalGachaBannerTimeView(banner);
  if (IsGachaBannerNoTimeView(group)) return AddGachaBannerNoTimeView();
  return AddGachaBannerTimeView(banner);
}

bool GachaTopBannerScrollView::IsGachaBannerRoyalTimeView(const GachaBannerGroupView& group) {
  const GachaBannerView& banner = *group.GachaBannerView();
  return GachaContext::IsLoopBanner(banner.GachaGroup()) && banner.IsRoyalUser();
}

bool GachaTopBannerScrollView::IsGachaBannerNoTimeView(const GachaBannerGroupView& group) {
  const GachaBannerView& banner = *group.GachaBannerView();
  return (GachaContext::IsLoopBanner(banner.GachaGroup()) && !banner.IsRoyalUser()) ||
         (banner.GachaSeriesModel() && banner.GachaSeriesModel()->IsAlwaysTicketGacha());
}

bool GachaTopBannerScrollView::IsReservedBannerTimeView(const GachaBannerView& banner) {
  const auto& series = banner.GachaSeriesModel();
  // These banners carry their own start and end times; the others take them from their gacha
  // master. A banner may have no series, hence the check before it is read.
  return GachaContext::IsBeginnerBanner(banner.GachaGroup()) || GachaContext::IsRecycleBanner(banner.GachaGroup()) ||
         (series && series->isComebackGacha) || banner.IsEventBanner();
}

Ref<SceneObject> GachaTopBannerScrollView::AddGachaBannerTimeView(const GachaBannerView& banner) {
  const Ref<GachaBannerTimeView> original =
      banner.IsAnniversary() ? anniversaryGachaBannerTimeViewPrefab : gachaBannerTimeViewPrefab;
  const auto line = Instantiate(original, scrollRect->Content().Get());
  if (IsReservedBannerTimeView(banner)) {
    line->SetUI(banner.GachaStartTime(), banner.GachaEndTime());
  } else {
    line->SetUI(banner.GachaMstModel());
  }
  return Ref<SceneObject>(&line->GetObject());
}

Ref<SceneObject> GachaTopBannerScrollView::AddRoyalGachaBannerTimeView(const GachaBannerView& banner) {
  const auto line = Instantiate<GachaBannerTimeView>(gachaBannerRoyalTimeViewPrefab, scrollRect->Content().Get());
  line->SetRoyalUI(banner.RoyalUserValidTime());
  return Ref<SceneObject>(&line->GetObject());
}

Ref<SceneObject> GachaTopBannerScrollView::AddGachaBannerNoTimeView() {
  const auto line = Instantiate<GachaBannerNoTimeView>(gachaBannerNoTimeViewPrefab, scrollRect->Content().Get());
  return Ref<SceneObject>(&line->GetObject());
}

Ref<GachaBannerLineSeparatorView> GachaTopBannerScrollView::AddGachaBannerSeparatorLine() {
  return Instantiate<GachaBannerLineSeparatorView>(gachaBannerSeparatorLinePrefab, scrollRect->Content().Get());
}

GachaTopBannerScrollView::Groups GachaTopBannerScrollView::SortByPriorityAndDrawability() {
  // Ranks are compared in ascending order, so the priority is negated to put the higher one first.
  // Priority 1 drawable today gives (0, -1) and comes before priority 5 drawable tomorrow, (1,
  // -5). Widening to 64 bits first keeps the negation from overflowing for the smallest int.
  const auto rank = [](const Ref<GachaBannerGroupView>& group) {
    const GachaBannerView& banner = *group->GachaBannerView();
    const int day = banner.CanDrawToday() ? 0 : banner.CanDrawTomorrow() ? 1 : 2;
    return std::pair(day, -static_cast<int64_t>(banner.Priority()));
  };
  // A copy is sorted, so the member keeps the order of adding; the stable sort falls back on that
  // order when ranks are equal.
  Groups sorted = gachaBannerGroupViewList;
  std::ranges::stable_sort(sorted, {}, rank);
  if (!sorted.empty()) sorted.back()->GachaBannerView()->IsLast = true;
  return sorted;
}

void GachaTopBannerScrollView::OrganizeBannerList() {
  // Everything is taken out of the content first, so that putting the groups back one by one gives
  // the new order. Clearing IsLast leaves the sort to mark a single group.
  for (const auto& group : gachaBannerGroupViewList) {
    group->GetObject().SetParent(gachaBannerScrollViewBeforeSortParent.Get(), false);
    group->GetObject().SetActive(false);
    group->GachaBannerView()->IsLast = false;
  }
  // Has to come before the sort, or a group about to vanish could be marked as the last one.
  RemoveHiddenTicketBanner();
  for (const auto& group : SortByPriorityAndDrawability()) Show(*group);
}

void GachaTopBannerScrollView::RemoveHiddenTicketBanner() {
  const auto hidden = std::ranges::find_if(gachaBannerGroupViewList, [](const auto& group) {
    const auto& series = group->GachaBannerView()->GachaSeriesModel();
    return series && series->MustHideWhenNoTicket();
  });
  if (hidden == gachaBannerGroupViewList.end()) return;
  (*hidden)->GetObject().Destroy();
  // The object is destroyed through the iterator first, because erase makes it invalid. The scroll
  // position is reset only when a group was removed; otherwise the player finds the list where it
  // was.
  gachaBannerGroupViewList.erase(hidden);
  ResetScroll();
}

void GachaTopBannerScrollView::Show(GachaBannerGroupView& group) {
  group.GetObject().SetParent(scrollRect->Content().Get(), false);
  const auto separator = group.GachaBannerLineSeparatorView();
  const bool isLast = group.GachaBannerView()->IsLast;
  // The last group has no line below it. If A, B, C becomes B, C, A, then A loses its separator
  // here and C, which had none, gets a new one.
  if (isLast && separator) separator->GetObject().DestroyNow();
  if (!isLast && !separator) group.AddLineSeparatorView(AddGachaBannerSeparatorLine());
  group.GetObject().SetActive(true);
  group.GachaBannerView()->SetCanDrawView();
}

void GachaTopBannerScrollView::DestroyAll() {
  // The exchange empties the member before the first group is destroyed, so nothing can reach a
  // dying group through the list.
  for (const auto& group : std::exchange(gachaBannerGroupViewList, {})) group->GetObject().Destroy();
  ResetScroll();
}

void GachaTopBannerScrollView::ResetScroll() {
  // Stops a scroll still in motion, which would otherwise carry the list away from the position
  // set next.
  scrollRect->StopMovement();
  scrollRect->SetNormalizedPosition({0, GachaDefine::BannerScrollViewVerticalNormalizedPosition});
}

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::GetBannerView(int gachaSeriesMstId) const {
  for (const auto& group : gachaBannerGroupViewList) {
    const auto& series = group->GachaBannerView()->GachaSeriesModel();
    // Banners without a series are passed over. If several match, the one added first is returned,
    // whatever the order on screen.
    if (series && series->GachaSeriesMstId() == gachaSeriesMstId) return group->GachaBannerView();
  }
  return {};
}

GachaTopBannerScrollView::Banner GachaTopBannerScrollView::GetEventBannerView(const OtherEventGachaInfo& info) const {
  for (const auto& group : gachaBannerGroupViewList) {
    const auto& banner = group->GachaBannerView();
    // IsEventBanner is tested first because otherEventGachaInfo is read without a check of its
    // own.
    if (banner->IsEventBanner() && banner->otherEventGachaInfo->gachaSeriesMstId == info.gachaSeriesMstId)
      return banner;
  }
  return {};
}

void GachaTopView::Initialize(const GachaModel& gachaModel) {
  // Inside this class the name means the accessor, not the type, so these are the page's two lists
  // and no new objects. That is also why the type is written with Gacha:: in SetScrollView.
  for (const auto& list : {GachaTopBannerScrollView(), GachaStepupBannerScrollView()}) {
    const auto& back = list->ScrollViewBackgroundParts();
    back->scrollBackgroundImage->GetObject().SetActive(!gachaModel.isThirdAnniversary);
    back->thirdAnniversaryScrollBackgroundImage->GetObject().SetActive(gachaModel.isThirdAnniversary);
  }
}

GachaTopView::BannerAction GachaTopView::GetBannerAction(bool isTop) const {
  // The lambda holds the chosen list and not this view, so a later change of page doesn't redirect
  // it.
  return [list = isTop ? GachaTopBannerScrollView() : GachaStepupBannerScrollView()](
             const GachaBannerView::GachaBannerDataStruct& data) { return list->AddGachaBannerView(data); };
}

void GachaTopView::SetScrollView(bool isTopView) {
  // Switches the legal button, which a list may lack, and the background. The viewports are left
  // alone; Push switches those.
  const auto show = [](const Ref<Gacha::GachaTopBannerScrollView>& list, bool isShown) {
    if (const auto& legal = list->LegalParts()) legal->GetObject().SetActive(isShown);
    list->ScrollViewBackgroundParts()->GetObject().SetActive(isShown);
  };
  show(GachaTopBannerScrollView(), isTopView);
  show(GachaStepupBannerScrollView(), !isTopView);
}

void GachaTopView::EnableContent(bool enable) {
  topPageContent->GetObject().SetActive(enable);
  pushedBannerContent->GetObject().SetActive(enable);
}

void GachaTopView::PrepareTransitionTopPickup(const Ref<GachaBannerView>& banner) {
  Push(banner, true, selectedBannerChildObject);
}
void GachaTopView::PrepareTransitionStepupPickup(const Ref<GachaBannerView>& banner) {
  Push(banner, false, selectedStepupBannerChildObject);
}

// Without a banner nothing changes. Otherwise call the matching Reset before the next Push for the
// same list: selected is overwritten, and an earlier child would stay hidden.
void GachaTopView::Push(const Ref<GachaBannerView>& banner, bool isTop, Ref<SceneObject>& selected) {
  if (!banner) return;
  GachaTopBannerScrollView()->ViewPort().SetActive(isTop);
  GachaStepupBannerScrollView()->ViewPort().SetActive(!isTop);
  pushedBannerContent->blackFade->GetObject().SetActive(true);
  const auto& copy = pushedBannerContent->pushedBanner;
  // The copy hangs under another parent, so the world position is what makes it cover the original
  // exactly.
  copy->GetObject().GetTransform().SetWorldPosition(banner->GetObject().GetTransform().WorldPosition());
  copy->SetSprite(banner->BannerImageSprite());
  copy->GetObject().SetActive(true);
  // Only the child is hidden; the banner object itself stays active in its list.
  selected = Ref<SceneObject>(&banner->ChildObject());
  selected->SetActive(false);
}

void GachaTopView::Reset(const Ref<SceneObject>& selected) {
  pushedBannerContent->blackFade->GetObject().SetActive(false);
  pushedBannerContent->pushedBanner->GetObject().SetActive(false);
  // Empty if nothing was pushed from that list yet. The viewports stay as Push left them.
  if (selected) selected->SetActive(true);
}

void GachaTopView::OnDisable() {
  // Takes away just the copy; the fade and the hidden original wait for Reset.
  if (pushedBannerContent) pushedBannerContent->pushedBanner->GetObject().SetActive(false);
}

}  // namespace Varek::View::Gacha
