/*
 * Shows a scrolling column of explanatory pictures that may still be loading when the popup opens.
 * SetData makes one hidden copy of the template for each slot in the given list, and ShowNewPages,
 * called at once and again on updates, reveals a page when its sprite has come.
 */
#include "engine/ui/Image.h"
#include "engine/ui/control/ScrollView.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleInitialData.h"
#include "game/view/common/Copies.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::GvgOutBattle {

// The pages that explain guild battles, one below the other.
class HowToPlayGvgPopUpParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override {
    const auto* given = data.As<HowToPlayGvgInitialData>();
    if (!given) return false;
    // The list is shared, not copied: a sprite put into it later by its owner is seen here at the
    // next update.
    sprites = given->howToPlaySprites;
    for (size_t page = 0; page < sprites->size(); page++) {
      images.push_back(Common::AddCopy(howToPlayImagePrefab, pages->Content().Get()));
      images.back()->GetObject().SetActive(false);
    }
    ShowNewPages();
    return true;
  }

 private:
  void OnUpdate() override { ShowNewPages(); }

  void ShowNewPages() {
    for (size_t page = 0; page < images.size(); page++) {
      // Both lists go by the same page number. An empty slot is tried again at the next update,
      // and a page already showing is left alone.
      if (!sprites->at(page) || images[page]->GetObject().IsActiveSelf()) continue;
      images[page]->SetSprite(sprites->at(page));
      images[page]->GetObject().SetActive(true);
    }
  }

  WIRED(ScrollView, pages);
  WIRED_TEMPLATE(Image, howToPlayImagePrefab);
  WIRED(HidePagePopupButton, closeButton);
  std::shared_ptr<const std::vector<SpritePtr>> sprites;
  std::vector<Ref<Image>> images;  // of the pages
};
PREFAB("Popup/GvgTop/HowToPlayGvgPopUpParts", HowToPlayGvgPopUpParts);

}  // namespace Varek::View::GvgOutBattle
