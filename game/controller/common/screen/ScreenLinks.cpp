/*
 * Turns plain ids into a destination: a scene, the initial data that it expects and, for event
 * quests, an area. The factories only fill in a ScreenLink and change nothing else, so a link can
 * be built early and opened later. The effects come with Open, which stores the quest selection
 * and then has the current controller make the transition.
 */
#include "game/controller/common/screen/ScreenLinks.h"

#include "game/controller/common/BaseController.h"
#include "game/event_handler/gacha/GachaAnimationInitialData.h"
#include "game/event_handler/gve_out_battle/GveTopInitialData.h"
#include "game/event_handler/mission/MissionTopInitialData.h"
#include "game/event_handler/quest_event_map/QuestEventInitialData.h"
#include "game/event_handler/quest_out_battle/QuestEventTopInitialData.h"
#include "game/event_handler/quest_out_battle/QuestMenusInitialData.h"
#include "game/event_handler/shooting_gacha/ShootingGachaInitialData.h"
#include "game/event_handler/shop/ItemShopInitialData.h"
#include "game/event_handler/voz_tournament/VozTournamentBookieTopInitialData.h"
#include "game/model/quest_out_battle/QuestUserStoredDataModel.h"

namespace Varek::Controller::Common {

// The area goes in twice: in the initial data for the screen, and as eventAreaMstId for Open to
// store. The two map links below do the same; the other links leave it empty and so don't touch
// the player's selection.
ScreenLink ScreenLink::EventStages(int questAreaMstId, int lastTime) {
  return {SceneType::QuestStageMenu,
          QuestStageMenuInitialData{.questAreaMstId = questAreaMstId, .isEventQuest = true, .lastTime = lastTime},
          questAreaMstId};
}
ScreenLink ScreenLink::EventMapScroll(int questAreaMstId) {
  return {SceneType::QuestEventMapScroll, QuestEventMapScrollInitialData{questAreaMstId}, questAreaMstId};
}
ScreenLink ScreenLink::EventMap2D(int questAreaMstId) {
  return {SceneType::QuestEventMap2D, QuestEventMap2DInitialData{questAreaMstId}, questAreaMstId};
}
// The number is converted as it comes, so the caller must pass one that the type knows. ItemShop,
// CrystalShop and GveTop rely on this as well.
ScreenLink ScreenLink::EventTop(int tabTypeReserved) {
  return {SceneType::QuestEventTop, QuestEventTopInitialData{QuestEventTopInitialData::TabType(tabTypeReserved)}};
}
// Shares its scene and data type with GachaSeries; which of the two fields is set makes the
// difference.
ScreenLink ScreenLink::GachaBanner(int bannerMstId) {
  return {SceneType::GachaAnimation, GachaAnimationInitialData{.reservedBannerMstId = bannerMstId}};
}
ScreenLink ScreenLink::GachaSeries(int gachaSeriesMstId) {
  return {SceneType::GachaAnimation, GachaAnimationInitialData{.gachaSeriesMstId = gachaSeriesMstId}};
}
ScreenLink ScreenLink::ShootingGacha(int shootingGachaSeriesId) {
  return {SceneType::ShootingGachaTop, ShootingGachaInitialDataForNotice{shootingGachaSeriesId}};
}
ScreenLink ScreenLink::Mission(int missionMstId) {
  return {SceneType::MissionTop, MissionTopInitialData{missionMstId}};
}
ScreenLink ScreenLink::ItemShop(int type) {
  return {SceneType::ItemShopMain, ItemShopMainInitialData{.type = ItemShopTopButtonType(type)}};
}
ScreenLink ScreenLink::CrystalShop(int crystalShopType) {
  return {SceneType::ItemShopCrystal, ItemShopCrystalInitialData{CrystalShopType(crystalShopType)}};
}
ScreenLink ScreenLink::GveTop(int fromScene) {
  return {SceneType::GveTop, GveTopInitialData{GveTopInitialData::FromScene(fromScene)}};
}
ScreenLink ScreenLink::TournamentBookie(int eventId) {
  return {SceneType::VozTournamentBookieTop, VozTournamentBookieTopInitialData{eventId}};
}

void ScreenLink::Open(float time) const {
  using Selection = Model::QuestOutBattle::QuestUserStoredDataModelRepository;
  // Stored before the transition starts, so that the next screen finds the selection in place. The
  // test asks whether an area is present, not whether it is nonzero.
  if (eventAreaMstId) {
    Selection::SetQuestMapType(Data::Mst::QuestMapType::Event);
    Selection::SetQuestAreaMstId(*eventAreaMstId);
  }
  const std::string name(NameOf(scene));
  // The factories above all supply data, so this is for a link filled in by hand. The given time
  // isn't used then.
  if (!data) return BaseController::Instance()->OnTransitionSceneStart(name);
  BaseController::Instance()->OnTransitionSceneStart(name, data, {}, time);
}

}  // namespace Varek::Controller::Common
