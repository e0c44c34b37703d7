#pragma once
#include "game/controller/my_page/HomeStep.h"
#include "game/model/banner/BannerDataModel.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::Controller::MyPage {

// Puts wall banners before the player, and follows any banner to where it leads.
class HomeBanners : public HomeStep {
 public:
  // Those that are due, the most important first, each until the player has closed it.
  Routine ShowWallBanner(std::vector<BannerDataModel> banners);
  void CloseWallBanner();
  void CancelWallBanner();

  void OnBanner(const BannerDataModel& banner);

 private:
  Routine Show(BannerDataModel banner);
  void FollowByName(const BannerDataModel& banner);
  void ShowAnnouncement(const BannerDataModel& banner);
  void OpenSettings(BannerType type);
  // False when no screen has that name.
  bool OpenScene(const std::string& sceneName);

  Ref<PopupView> wallBanner;  // while it is up
};

}  // namespace Varek::Controller::MyPage
