#pragma once
#include "engine/ui/Image.h"
#include "game/data/guild/GuildDataRecord.h"
#include "game/model/banner/BannerDataModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"

// The strips of banners on a guild's page and in the lobby of guild battles.
namespace Varek::View::Guild {

// Leads to a popup, a screen or a page of news, as its row says.
class GuildTopBanner : public Common::ScreenButton {
 public:
  void SetBanner(const BannerDataModel& model, int userId);
  void OnPointerClick(const Pointer& pointer) override;

 private:
  std::string destination;

  WIRED(Image, banner);
  PictureLoad bannerLoad;
};

// Is always there, in the player's language.
class GuildTopMedalBanner : public Component {
 public:
  void SetMedalBanner();

 private:
  WIRED(Image, banner);
  AUTHORED(std::string, bannerJp);
  PictureLoad bannerLoad;
};

class GuildGvgBannerParts : public Component {
 public:
  // Those of a guild's page, in their order.
  static std::vector<BannerDataModel> BannersOfNow();

  // The last one comes first.
  void SetBannerView(const std::vector<BannerDataModel>& bannerModelList, int userId);

 private:
  WIRED(ScrollSnapSelector, bannerScrollSnapSelector);
  WIRED_TEMPLATE(GuildTopBanner, guildTopBannerPrefab);
  WIRED(GuildTopMedalBanner, medalBanner);
  std::vector<Ref<GuildTopBanner>> banners;
};

// --- Featured ships

class GuildShipPickUpBanner : public InteractiveObjectButton {
 public:
  void SetBanner(const Data::Guild::GuildShipPickupRecord& record);

 private:
  WIRED(Image, banner);
  WIRED(SceneObject, badge);
  PictureLoad bannerLoad;
};

// Those that the server has named last; hidden when there are none.
class GuildPickupShipBannerParts : public Component {
 public:
  void SetBannerView();

 private:
  WIRED(ScrollSnapSelector, bannerScrollSnapSelector);
  WIRED_TEMPLATE(GuildShipPickUpBanner, guildShipPickupNanner);
  std::vector<Ref<GuildShipPickUpBanner>> banners;
};

}  // namespace Varek::View::Guild

namespace Varek {
using View::Guild::GuildGvgBannerParts;
using View::Guild::GuildPickupShipBannerParts;
}  // namespace Varek
