/*
 * Finds a banner by its id in the two lists of the gacha's top page and gives the path by which a
 * test can tap it.
 */
#pragma once
#include "game/view/gacha/GachaTransitionView.h"

namespace Play {

// The path to a gacha's banner, wherever its list has put it.
inline std::string BannerButton(int bannerMstId) {
  const auto page = SceneObject::FindFirst<Varek::View::Gacha::GachaTransitionView>()->GachaTopPageView();
  const std::pair<const char*, Ref<View::Gacha::GachaTopBannerScrollView>> lists[] = {
      {"gachaTopBannerScrollView", page->GachaTopBannerScrollView()},
      {"gachaStepupBannerScrollView", page->GachaStepupBannerScrollView()}};
  for (const auto& [name, list] : lists) {
    int place = 0;
    for (const auto& row : list->SortByPriorityAndDrawability()) {
      if (row->GachaBannerView()->BannerDataModel()->bannerMstId == bannerMstId)
        return fmt::format("{}/scrollRect/content#{}/bannerButton", name, place);
      place++;
    }
  }
  // A banner in neither list yields a name such as "banner 45", which tells a failed tap what it
  // was looking for.
  return fmt::format("banner {}", bannerMstId);
}

}  // namespace Play
