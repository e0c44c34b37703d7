/*
 * Fills a popup with two choices from one of two kinds of data. SetData lets Visit pick the Fill
 * that matches the type, and fails if neither does. Values left out keep what the popup already
 * has.
 */
#include "game/view/common/popup/CommonSelectPopupView.h"

#include "engine/core/scene/SceneManager.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/CommonSelectPopup", CommonSelectPopupView);

bool CommonSelectPopupView::SetData(const BaseInitialData& data) {
  if (!data.Visit<InitData, InitDataId>([this](const auto& each) { Fill(each); })) return false;
  // Comes after Fill, because text and font size must be set before the popup is fitted to them.
  GrowWith(*descriptionText);
  return true;
}

void CommonSelectPopupView::Fill(const InitData& data) {
  SetTexts(data.description, data.title);
  firstSelectItemBtn->SetUp(data.firstSelectItemText, data.firstSelectAct);
  secondSelectItemBtn->SetUp(data.secondSelectItemText, data.secondSelectAct);
  if (data.isAndroidBackEnable) isAndroidBackEnable = *data.isAndroidBackEnable;
  if (data.fontSize) descriptionText->SetFontSize(static_cast<float>(*data.fontSize));
}

// Both actions get the same objectId, so the owner tells the choices apart by the callback. This
// data has no labels, and the buttons keep theirs.
void CommonSelectPopupView::Fill(const InitDataId& data) {
  SetTexts(data.description, data.title);
  firstSelectItemBtn->SetAction(data.objectId, data.firstSelectAct);
  secondSelectItemBtn->SetAction(data.objectId, data.secondSelectAct);
}

void CommonSelectPopupView::SetTexts(const std::string& description, const std::string& title) {
  descriptionText->SetText(description);
  if (!title.empty()) titleText->SetText(title);
}

}  // namespace Varek::View::Common
