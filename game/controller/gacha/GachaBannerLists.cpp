/*
 * Decides which banners belong in a list and adds them, with their pictures following later.
 * GachaGroup::None stands for the top list, another group for the list behind a reserved banner.
 * LoadAllBanners filters the series by group, AddSeries finds and checks the banner of each one
 * that passes, and LoadBanner starts fetching its picture. All of it reads the shared models, so
 * gachaModel, the series and the banner masters have to be there first.
 */
#include "game/controller/gacha/GachaBannerLists.h"

#include <algorithm>

#include "game/asset_bundle/banner/BannerAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"

namespace Varek::Controller::Gacha {

void GachaBannerLists::LoadAllBanners(GachaGroup group) {
  for (const auto& series : models.gachaSeriesModelList)
    if (CheckValidBanner(group, *series)) AddSeries(group, series);
  // Reserved banners stand in the top list alone, after those of the series.
  if (group != GachaGroup::None) return;
  const GachaModel& gachas = *models.gachaModel;
  if (gachas.IsBeginnerTopValid())
    LoadReservedBanner(gachas.beginnerGachaBannerMstId, BannerType::BeginnerGacha, GachaGroup::BeginnerTop,
                       &GachaTopBannerScrollView::AddBegginerGachaTopBannerView);
  if (gachas.IsRecycleTopValid())
    LoadReservedBanner(gachas.recycleGachaBannerMstId, BannerType::RecycleGacha, GachaGroup::RecycleTop,
                       &GachaTopBannerScrollView::AddRecycleGachaTopBannerView);
}

// For BeginnerStepup, a series of RecycleStepup is turned down although it may be a step-up banner
// too, as the groups have to match.
bool GachaBannerLists::CheckValidBanner(GachaGroup list, const GachaSeriesModel& series) {
  const GachaGroup group = series.Group();
  return list == GachaGroup::None ? GachaContext::IsTopBanner(group)
                                  : GachaContext::IsStepupBanner(group) && group == list;
}

// --- Which banner a series has, if any

bool GachaBannerLists::IsLoopTopValid(const GachaSeriesModel& series) const {
  return GachaContext::IsLoopBanner(series.Group()) && models.gachaModel->IsLoopTopValid();
}

bool GachaBannerLists::IsTopValid(const GachaSeriesModel& series, const GachaMstModel& draw,
                                  const BannerDataModel& banner) const {
  // The checks below concern normal banners; other kinds pass here even without a draw.
  if (!GachaContext::IsNormalBanner(series.Group())) return true;
  return draw && draw.IsValid() && !series.MustHideWhenNoTicket() && banner.Type() == BannerType::Gacha;
}

// Whatever isn't a beginner's banner is judged as a recycling one, so other groups must be kept
// out beforehand.
bool GachaBannerLists::IsStepValid(const GachaSeriesModel& series, const BannerDataModel& banner) const {
  return GachaContext::IsBeginnerBanner(series.Group()) ? models.gachaModel->IsBeginnerStepValid(banner->bannerMstId)
                                                        : models.gachaModel->IsRecycleStepValid(banner->bannerMstId);
}

// An unknown id gives an empty model, which callers have to test. Of two with the same id, the
// first is taken.
BannerDataModel GachaBannerLists::FindBanner(int bannerMstId) const {
  const auto& all = models.gachaMstContainer->BannerMstList();
  const auto found = std::ranges::find(all, bannerMstId, [](const auto& banner) { return banner->bannerMstId; });
  return found == all.end() ? BannerDataModel() : *found;
}

// It isn't the series' own.
BannerDataModel GachaBannerLists::LoopTopBannerOf(const GachaSeriesModel& series) const {
  const GachaModel& gachas = *models.gachaModel;
  const BannerDataModel banner = FindBanner(gachas.loopGachaBannerMstId);
  // Royal users see it at any time, others depending on the series and the banner's start and end.
  const bool isShown = banner && banner.Type() == BannerType::LoopGacha &&
                       (gachas.IsRoyalUserValid() ||
                        gachas.IsNotRoyalUserValid(series.gachaSeriesMstModel, banner.StartTime(), banner.EndTime()));
  return isShown ? banner : BannerDataModel();
}

// --- What is added

void GachaBannerLists::AddSeries(GachaGroup list, const SeriesPtr& series) {
  const bool isTop = list == GachaGroup::None;
  const auto& draws = models.gachaModel->gachaMstModelList;
  const auto draw = std::ranges::find(draws, series->UniqueGachaDataModel()->Record().gachaMstId,
                                      [](const auto& each) { return each->gachaMstId; });
  // Stays empty when no draw matches; IsTopValid then refuses a normal banner.
  const GachaMstModel master = draw == draws.end() ? GachaMstModel() : *draw;
  const bool isLoop = isTop && IsLoopTopValid(*series);
  const BannerDataModel banner =
      isLoop ? LoopTopBannerOf(*series) : FindBanner(series->gachaSeriesMstModel->bannerMstId);
  if (!banner) return;
  // A loop banner has been checked by LoopTopBannerOf already.
  if (!isLoop && !(isTop ? IsTopValid(*series, master, banner) : IsStepValid(*series, banner))) return;
  const Banner view = topPage.GetBannerAction(isTop)({models.gachaModel, series, master, banner});
  if (isLoop) view->SetLoopUI(*models.gachaModel);
  LoadBanner(banner, view);
}

void GachaBannerLists::LoadReservedBanner(int bannerMstId, BannerType type, GachaGroup group, AddReserved add) {
  const BannerDataModel banner = FindBanner(bannerMstId);
  if (!banner || banner.Type() != type) return;
  // The banner is added even when no series is found behind it.
  GachaBannerView::SeriesList behind;
  for (const auto& series : models.gachaSeriesModelList)
    if (CheckValidBanner(GachaContext::GetAssociatedGachaGroup(group), *series)) behind.push_back(series);
  const auto list = topPage.GachaTopBannerScrollView();
  LoadBanner(banner, (*list.*add)(banner, *models.gachaModel, group, std::move(behind)));
}

// Takes its arguments by value, as it outlives the call that starts it. The view may be gone once
// the picture arrives.
static Routine ShowPicture(Ref<GachaBannerView> view, BannerDataModel banner) {
  const auto picture = co_await BannerAssetLoader::LoadBannerSprite(banner);
  if (view) view->SetBannerImage(picture, banner);
}
// Doesn't wait, so the list is complete before its pictures are.
void GachaBannerLists::LoadBanner(const BannerDataModel& banner, const Banner& view) {
  CurrentScreen::Run(ShowPicture(view, banner));
}

}  // namespace Varek::Controller::Gacha
