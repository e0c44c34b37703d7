/*
 * Hangs the subclass's pictures into a scroll view and swaps their sprites by index.
 */
#include "game/view/common/popup/PicturePagesPopup.h"

namespace Varek::View::Common {

void PicturePagesPopup::OnCreate() {
  for (const auto& picture : Pictures()) picture->GetObject().SetParent(pages->Content().Get(), false);
}

void PicturePagesPopup::ShowPictures(const std::vector<SpritePtr>& sprites) {
  // The shorter list ends the loop, so surplus pictures keep their sprites.
  for (size_t i = 0; i < std::min(Pictures().size(), sprites.size()); i++)
    if (sprites[i]) Pictures()[i]->SetSprite(sprites[i]);
}

}  // namespace Varek::View::Common
