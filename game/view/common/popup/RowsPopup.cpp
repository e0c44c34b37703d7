#include "game/view/common/popup/RowsPopup.h"

namespace Varek::View::Common {

// The rows know their height only once their texts have been laid out.
void RowsPopup::OnLateUpdate() {
  const auto scrollView = GetObject().GetComponentInChildren<ScrollView>();
  const float rowsHeight = scrollView->Content()->GetTransform().Size().y;
  const float missing = std::min<float>(rowsHeight, mostRowsHeight) - scrollView->GetObject().GetTransform().Size().y;
  if (std::abs(missing) < 1) return;
  auto& frame = GetObject().GetTransform();
  frame.SetSize(frame.Size() + Vector2{0, missing});
  scrollView->SetDirections(false, rowsHeight > mostRowsHeight);
}

}  // namespace Varek::View::Common
