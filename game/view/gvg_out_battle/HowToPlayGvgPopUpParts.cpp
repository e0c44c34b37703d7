#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/view/common/Copies.h"
#include "game/view/common/HidePagePopupButton.h"

namespace Varek::View::GvgOutBattle {

// The pages that explain guild battles, one below the other.
class HowToPlayGvgPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<HowToPlayGvgInitialData>();
    if (!given) return false;
    for (const auto& sprite : given->howToPlaySprites)
      if (sprite) Common::AddCopy(howToPlayImagePrefab, pages->Content().Get())->SetSprite(sprite);
    return true;
  }

 private:
  WIRED(ScrollView, pages);
  WIRED_TEMPLATE(Image, howToPlayImagePrefab);
  WIRED(HidePagePopupButton, closeButton);
};
PREFAB("Popup/GvgTop/HowToPlayGvgPopUpParts", HowToPlayGvgPopUpParts);

}  // namespace Varek::View::GvgOutBattle
