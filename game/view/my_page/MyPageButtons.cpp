#include "game/view/my_page/MyPageButtons.h"

namespace Varek::View::MyPage {

void CountBadge::Show(int count) {
  constexpr int most = 99;
  ShowText(count > most ? "99+" : std::to_string(count));
  GetObject().SetActive(count > 0);
}

void CountBadge::ShowText(const std::string& text) {
  valueText->SetText(text);
  GetObject().SetActive(true);
}

void MyPageBadgeButton::SetBadgeButtonImage(const SpritePtr& sprite) {
  if (!sprite) return;
  badgeButtonImage->SetSprite(sprite);
  GetObject().SetActive(true);
}

}  // namespace Varek::View::MyPage
