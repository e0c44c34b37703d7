#pragma once
#include "game/config/novel/NovelDefine.h"
#include "game/manager/novel/DialogueAssets.h"
#include "game/model/novel/NovelMstModels.h"

namespace Varek::Controller::Novel {

// The stills and the speakers' names of a novel, by bundle and name.
class NovelSpriteManager {
 public:
  // Gives the keys of those that did not come. Another call fetches only these. A slow host is awaited; one that is
  // silent for five seconds has failed.
  RoutineOf<std::vector<std::string>> Load(Component& owner, const std::vector<NovelImageMstModel>& images,
                                           const std::vector<NovelStoryMstModel>& pages);
  SpritePtr GetStillSprite(const std::string& key) const { return sprites.Get(key); }
  SpritePtr GetNameSprite(const std::string& key) const { return sprites.Get(key); }

 private:
  static RoutineOf<SpritePtr> LoadWhole(std::string assetBundleName, std::string resourceName);

  Manager::Novel::SpriteTable sprites{LoadWhole};
};

class NovelSoundManager : public Manager::Novel::DialogueSounds {
 public:
  NovelSoundManager() : DialogueSounds("se_gal_game", {"se_gal_game@001", "se_gal_game@002", "se_gal_game@003"}) {}
  void PlaySe(SECueName cue) const { PlayButtonSound(static_cast<size_t>(cue)); }
};

// Says when a page that has been read is turned.
class NovelAutoFunction {
 public:
  bool IsEnabled() const { return isEnabled; }
  void SetEnabled(bool value);
  bool UpdateTimer(double deltaTime);

 private:
  bool isEnabled = false;
  double timer = 0;
};

}  // namespace Varek::Controller::Novel
