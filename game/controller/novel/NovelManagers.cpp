#include "game/controller/novel/NovelManagers.h"

namespace Varek::Controller::Novel {

RoutineOf<std::vector<std::string>> NovelSpriteManager::Load(Component& owner,
                                                             const std::vector<NovelImageMstModel>& images,
                                                             const std::vector<NovelStoryMstModel>& pages) {
  for (const auto& image : images) sprites.Fetch(owner, image->assetBundleName, image->resourceName, image.Key());
  for (const auto& page : pages)
    sprites.Fetch(owner, page->nameAssetBundleName, page->nameResourceName, page.NameKey());
  return sprites.Missing();
}

void NovelAutoFunction::SetEnabled(bool value) {
  isEnabled = value;
  timer = 0;
}

bool NovelAutoFunction::UpdateTimer(double deltaTime) {
  if (!isEnabled) return false;
  timer += deltaTime;
  if (timer <= NovelDefine::AutoWaitDuration) return false;
  timer = 0;
  return true;
}

}  // namespace Varek::Controller::Novel
