// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/GvgBattlePieces.h"

#include "engine/core/Log.h"
#include "engine/ui/looks/SpriteSource.h"
#include "game/global/language/LocalizationManager.h"

namespace Varek::View::GvgBattle {

void GvgBattleRewardRankListPartsView::SetReward(Image& picture, Text& label, const std::string& image,
                                                 const std::string& text) {
  if (image.empty()) return Log::Error("画像が存在しない");
  if (text.empty()) return Log::Error("値が存在しない");
  picture.SetSprite(SpriteSource::Find("Image/Varek/Gvg/" + image));
  label.SetText(text + LocalizationManager::LocalizeScript("個"));
}

}  // namespace Varek::View::GvgBattle
