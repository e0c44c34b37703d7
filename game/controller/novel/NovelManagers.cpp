/*
 * Loads the stills and name pictures of a novel into one sprite table, and counts the time for
 * auto mode. Load asks the table for both kinds by key and returns the keys still missing; the
 * table gets LoadWhole as its loader for a single picture.
 */
#include "game/controller/novel/NovelManagers.h"

#include "framework/common/KorvoCoroutine.h"
#include "game/manager/asset_bundle/VarekAssetLoader.h"
#include "game/util/Awaited.h"

namespace Varek::Controller::Novel {

RoutineOf<std::vector<std::string>> NovelSpriteManager::Load(Component& owner,
                                                             const std::vector<NovelImageMstModel>& images,
                                                             const std::vector<NovelStoryMstModel>& pages) {
  for (const auto& image : images) sprites.Fetch(owner, image->assetBundleName, image->resourceName, image.Key());
  for (const auto& page : pages)
    sprites.Fetch(owner, page->nameAssetBundleName, page->nameResourceName, page.NameKey());
  return sprites.Missing();
}

RoutineOf<SpritePtr> NovelSpriteManager::LoadWhole(std::string assetBundleName, std::string resourceName) {
  constexpr double longestSilence = 5;  // also when the player tries again
  // The callback holds a share of this slot, so it still writes to live memory if it runs after
  // the wait has been given up.
  const auto texture = std::make_shared<TexturePtr>();
  const TaskHandle load =
      KorvoCoroutine::Process(VarekAssetLoader::LoadTexture2DFromAssetBundle(assetBundleName, resourceName),
                              [texture](const TexturePtr& loaded) { *texture = loaded; });
  co_await Util::WhileHostSpeaks({load}, longestSilence);
  if (!*texture) co_return nullptr;
  co_return std::make_shared<Sprite>(Sprite{.name = resourceName, .texture = *texture});
}

void NovelAutoFunction::SetEnabled(bool value) {
  isEnabled = value;
  // Time counted before a switch must not shorten the wait for the next page.
  timer = 0;
}

bool NovelAutoFunction::UpdateTimer(double deltaTime) {
  if (!isEnabled) return false;
  timer += deltaTime;
  // True for a single call, after which the count starts at zero. Time beyond the limit is
  // dropped, so one long frame turns one page, not several.
  if (timer <= NovelDefine::AutoWaitDuration) return false;
  timer = 0;
  return true;
}

}  // namespace Varek::Controller::Novel
