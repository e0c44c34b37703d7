/*
 * Loads, shows and removes the film of a called god. Loading fills a hidden film with its figure,
 * background and a tree of effects; playing reveals it, switches the other cameras off and starts
 * a timer. When the timer runs out, or somebody ends the film earlier, the cameras and the
 * battle's music come back and the object is destroyed.
 */
#include "game/view/gvg_battle/ultimate/GvgBattleUltimateArtMoviePartsView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/art/UltimateArtAssetLoader.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/gvg_battle/IGvgBattleUiEventHandler.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/se/SeManager.h"
#include "game/model/art/ArtMstModel.h"

namespace Varek::View::GvgBattle {

using EventHandler::GvgBattle::IGvgBattleUiEventHandler;

// Create looks the prefab up by this path, and the registration below repeats it, so both have to
// change together.
static constexpr const char* prefabPath = "Prefab/GvgBattle/UltimateArtMovie";
PREFAB("Prefab/GvgBattle/UltimateArtMovie", GvgBattleUltimateArtMoviePartsView);

namespace {
// Flat things know a half turn about the upright axis, and turns about the one into the depth.
void Turn(Transform& transform, const Vector3& degrees) {
  // Only exact half turns about x and y count; other angles there are ignored. Flipping top to
  // bottom equals mirroring left to right plus a half turn, so (180, 0, 30) becomes mirrored at
  // 210 degrees, while (180, 180, 0) needs no mirroring, just 180 degrees.
  constexpr float half = 180;
  const bool isUpsideDown = degrees.x == half;
  transform.SetMirrored((degrees.y == half) != isUpsideDown);
  transform.SetRotation(degrees.z + (isUpsideDown ? half : 0));
}
}  // namespace

Ref<GvgBattleUltimateArtMoviePartsView> GvgBattleUltimateArtMoviePartsView::Create() {
  return Prefab::BuiltIn(prefabPath)->Instantiate<GvgBattleUltimateArtMoviePartsView>();
}

Routine GvgBattleUltimateArtMoviePartsView::InitUltimateArtMovie(int godType) {
  const auto& movie = UltimateArtMovie::Of(godType);
  const auto& scenery = film->scenery;
  film->GetObject().SetActive(false);
  // A god without a figure has no film to load: background and effects are skipped too.
  if (!movie.SpineTextureName) co_return;
  // Started as its own task so that the effects load while the pictures are awaited; the wait at
  // the end joins it again.
  const TaskHandle effects = StartTask(EffectObjectLoad(godType, movie.EffectObjects, scenery->effectRoot.Get()));
  if (const auto figure = co_await UltimateArtAssetLoader::LoadUltimateArtMovieTexture(godType, movie.SpineTextureName))
    scenery->skeletonAnimation->SetPage(0, figure);
  if (movie.BackgroundTextureName) {
    const auto background =
        co_await UltimateArtAssetLoader::LoadUltimateArtMovieTexture(godType, movie.BackgroundTextureName);
    if (background) scenery->backgroundObject->SetSprite(Sprite::Of(background));
  }
  co_await effects;
}

// The list is taken by value because the routine is suspended between loads and must own what it
// walks through.
Routine GvgBattleUltimateArtMoviePartsView::EffectObjectLoad(int godType, std::vector<EffectObject> effectObjects,
                                                             Ref<SceneObject> parent) {
  for (const EffectObject& each : effectObjects) {
    const auto prefab = co_await UltimateArtAssetLoader::LoadUltimateArtMovieParts(godType, each.ResourceName());
    // An effect that can't be had takes its children with it, but its siblings still load.
    if (!prefab) continue;
    const auto effect = prefab->Instantiate(parent.Get());
    effect->SetName(each.objectName);
    Transform& transform = effect->GetTransform();
    transform.SetLocalStagePosition(each.position);
    transform.SetScale({each.scale.x, each.scale.y});
    Turn(transform, each.rotation);
    // Children hang on the effect just made, so their places are relative to it. The next sibling
    // waits until this whole branch is done.
    co_await StartTask(EffectObjectLoad(godType, each.childEffectObjects, effect));
  }
}

void GvgBattleUltimateArtMoviePartsView::PlayUltimateArtMovie(bool isOwn, int artId, int godType) {
  film->scenery->GetObject().GetTransform().SetMirrored(!isOwn);
  film->artNameText->SetText(Model::Art::ArtMstModelRepository::GetByArtId(artId)->name);
  BgmManager::PlayGvgUltimateArt();
  SeManager::PlayUltimateSe("se_gvg", godType, false);
  film->GetObject().SetActive(true);
  // The timer, not the animation's end, closes the film, so timerForDel has to cover its whole
  // length.
  StartTask(SelfDestroy(timerForDel, artId, isOwn));
  CurrentScreen::Send<IGvgBattleUiEventHandler>(
      [&](auto& screen) { screen.OnActivateOtherCameras(false, true, artId, isOwn); });
}

Routine GvgBattleUltimateArtMoviePartsView::SelfDestroy(float delay, int artId, bool isOwn) {
  co_await Seconds(delay);
  End(artId, isOwn);
}

void GvgBattleUltimateArtMoviePartsView::End(int artId, bool isOwn) {
  // Reverses the two flags that were sent when the film began, and passes on the art and side.
  CurrentScreen::Send<IGvgBattleUiEventHandler>(
      [&](auto& screen) { screen.OnActivateOtherCameras(true, false, artId, isOwn); });
  CurrentScreen::Send<EventHandler::GvgBattle::IGvgBattleStateEventHandler>([](auto& state) { state.OnPlayBaseBgm(); });
  GetObject().Destroy();
}

}  // namespace Varek::View::GvgBattle
