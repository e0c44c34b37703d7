#pragma once
#include "game/view/my_page/MyPageBannerParts.h"

namespace Play {

inline const std::string bannerStrip = "bannerScrollSnapSelector/content";

// The path of the home screen's banner with this picture, on whichever page of the strip it stands.
inline std::string BannerPath(const Engine::SceneObject& strip, const std::string& picture) {
  for (int page = 0; const auto& item : strip.GetComponentsInChildren<Varek::View::MyPage::MyPageBannerDetailParts>()) {
    if (item->Banner()->resourceName == picture) return bannerStrip + "#" + std::to_string(page);
    page++;
  }
  throw std::runtime_error("The strip has no banner " + picture);
}

}  // namespace Play
