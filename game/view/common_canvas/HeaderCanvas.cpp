#include "game/view/common_canvas/HeaderCanvas.h"

#include "game/global/ToStringExtand.h"

namespace Varek::View::CommonCanvas {

void HeaderCanvas::SetCrystal(int count) { headerCoinValueText->SetText(ToStringExtand::ToStringWithComma(count)); }
void HeaderCanvas::SetMoney(int64_t count) { headerMoneyValueText->SetText(ToStringExtand::ToStringWithComma(count)); }

}  // namespace Varek::View::CommonCanvas
