#pragma once
#include "game/config/SceneType.h"
#include "game/event_handler/common/BaseInitialData.h"

namespace Varek::Controller::Common {

// A screen with what it is to show, as pages, banners and missions name them by a number or two.
//
//   ScreenLink::EventStages(questAreaMstId).Open(BaseController::TransitionTime);
struct ScreenLink {
  static ScreenLink EventStages(int questAreaMstId, int lastTime = 0);
  static ScreenLink EventMapScroll(int questAreaMstId);
  static ScreenLink EventMap2D(int questAreaMstId);
  static ScreenLink EventTop(int tabTypeReserved);
  static ScreenLink GachaBanner(int bannerMstId);
  static ScreenLink GachaSeries(int gachaSeriesMstId);
  static ScreenLink ShootingGacha(int shootingGachaSeriesId);
  static ScreenLink Mission(int missionMstId);
  static ScreenLink ItemShop(int type);
  static ScreenLink CrystalShop(int crystalShopType);
  static ScreenLink GveTop(int fromScene);
  static ScreenLink TournamentBookie(int eventId);

  // The current screen has so many seconds to move out.
  void Open(float time) const;

  SceneType scene{};
  BaseInitialData data;
  std::optional<int> eventAreaMstId;  // becomes the player's selection of quests
};

}  // namespace Varek::Controller::Common

namespace Varek {
using Controller::Common::ScreenLink;
}  // namespace Varek
