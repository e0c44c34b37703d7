/*
 * Fills the rows of the medal list and the popup that explains one medal. Each button finds the
 * row it sits in through its parents and hands that row to the controller, so a button needs no
 * data of its own. The picture is set apart from the texts, through SetMedalImage.
 */
#include "game/view/medal_trade/MedalSeriesListScrollView.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/config/ViewDefine.h"
#include "game/config/medal_trade/MedalTradeDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/view/common/Copies.h"

namespace Varek::View::MedalTrade {

PREFAB("Popup/MedalTradeTop/MedalDetailPopup", MedalTradeSeriesDetailPopup);
PREFAB("Prefab/Varek/CommonPopup/MedalTradeOverPopup", MedalTradeOverPopupView);

void MedalTradeSeriesButton::Execute(IMedalTradeTopEventHandler& controller) {
  controller.OnMedalTradeSeriesButtonClick(GetComponentInParent<MedalPartView>());
}
void MedalTradeSeriesDetailPopupButton::Execute(IMedalTradeTopEventHandler& controller) {
  controller.OnMedalTradeSeriesDetailPopupButtonClick(GetComponentInParent<MedalPartView>());
}

void MedalPartView::SetUI(const ItemMstModel& medal, const MedalTradeSeriesMstModel& series, int count) {
  itemMstModel = medal;
  medalTradeSeriesMstModel = series;
  medalNameText->SetText(series->name);
  medalDescriptionText->SetText(series.Description());
  const bool isGroup = series.IsParentGroupMedal();
  selectButton->SetLabel(isGroup ? MedalTradeDefine::GroupMedalButtonText()
                                 : MedalTradeDefine::NoGroupMedalButtonText());
  medalNumberLabelText->SetText(isGroup ? MedalTradeDefine::GroupMedalNumberTypeText()
                                        : MedalTradeDefine::NoGroupMedalNumberTypeText());
  // A medal's maximum caps the number: 1200 with a maximum of 999 shows 999. The inner max keeps
  // the upper bound from falling below 0, for which clamp is undefined. Without a medal the count
  // is shown as it is.
  const int shown = medal ? std::clamp(count, 0, std::max(medal->maxNum, 0)) : count;
  medalNumberValueText->SetText(ToStringExtand::ToStringWithComma(shown));
  // The colour follows the number shown, not the count passed in.
  medalNumberValueText->SetColor(shown == 0 ? ViewDefine::labelRedColor : ViewDefine::labelDarkBrownColor);
}

void MedalPartView::SetMedalImage(const SpritePtr& sprite) {
  // A null sprite leaves the present picture in place.
  if (sprite) medalIconImage->SetSprite(sprite);
}

Ref<MedalPartView> MedalSeriesListScrollView::AddMedalPartView(const ItemMstModel& medal,
                                                               const MedalTradeSeriesMstModel& series, int count) {
  const auto row = AddCopy(Ref<MedalPartView>(rowTemplate), scrollView->Content().Get());
  row->SetUI(medal, series, count);
  return row;
}

bool MedalTradeSeriesDetailPopup::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  // Data of another type is turned down before any text is touched.
  if (!initial) return false;
  medalNameText->SetText(initial->medalNameStr);
  medalDescriptionText->SetText(initial->medalDescriptionStr);
  medalObtentionText->SetText(initial->medalObtentionStr);
  if (initial->medalImageSprite) medalImage->SetSprite(initial->medalImageSprite);
  return true;
}

}  // namespace Varek::View::MedalTrade
