#include "game/controller/novel/NovelManagers.h"

namespace Varek::Controller::Novel {

RoutineOf<std::vector<std::string>> NovelSpriteManager::Load(std::vector<NovelImageMstModel> images,
                                                             std::vector<NovelStoryMstModel> pages, bool isRetry) {
  std::vector<std::string> failedKeyList;
  const auto load = [&](auto& table, std::string bundle, std::string name, std::string key) -> Routine {
    if (table.WasTried(key) && !isRetry) co_return;
    if (!co_await table.LoadSprite(bundle, name, key)) failedKeyList.push_back(key);
  };
  for (const auto& image : images)
    co_await load(stillSpriteDictionary, image->assetBundleName, image->resourceName, image.Key());
  for (const auto& page : pages)
    co_await load(nameSpriteDictionary, page->nameAssetBundleName, page->nameResourceName, page.NameKey());
  co_return failedKeyList;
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
