#pragma once
#include "game/controller/gacha/GachaSceneModels.h"
#include "game/view/gacha/GachaTopView.h"

namespace Varek::Controller::Gacha {

// Fills the gacha's two lists of banners: the first one, and the one behind the banner for beginners or for recycling.
// Pictures come later.
//
//   GachaBannerLists(*models, *topPage).LoadAllBanners(GachaGroup::None);
class GachaBannerLists {
 public:
  using GachaGroup = GachaContext::GachaGroup;

  GachaBannerLists(const GachaSceneModels& models, GachaTopView& topPage) : models(models), topPage(topPage) {}

  void LoadAllBanners(GachaGroup group);  // None: the first list

 private:
  using Banner = Ref<GachaBannerView>;
  using SeriesPtr = GachaSceneModels::SeriesPtr;
  using AddReserved = Banner (GachaTopBannerScrollView::*)(const BannerDataModel&, const GachaModel&, GachaGroup,
                                                           GachaBannerView::SeriesList);

  static bool CheckValidBanner(GachaGroup list, const GachaSeriesModel& series);
  bool IsLoopTopValid(const GachaSeriesModel& series) const;
  bool IsTopValid(const GachaSeriesModel& series, const GachaMstModel& draw, const BannerDataModel& banner) const;
  bool IsStepValid(const GachaSeriesModel& series, const BannerDataModel& banner) const;
  BannerDataModel FindBanner(int bannerMstId) const;  // or none
  BannerDataModel LoopTopBannerOf(const GachaSeriesModel& series) const;

  void AddSeries(GachaGroup list, const SeriesPtr& series);
  void LoadReservedBanner(int bannerMstId, BannerType type, GachaGroup group, AddReserved add);
  static void LoadBanner(const BannerDataModel& banner, const Banner& view);

  const GachaSceneModels& models;
  GachaTopView& topPage;
};

}  // namespace Varek::Controller::Gacha
