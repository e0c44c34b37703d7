/*
 * Fills the common popups with OK, and with cancel where there is one. SetData picks the Fill for
 * the type of data, then fits the popup to its text. Both versions reach the cancel button through
 * the virtual CancelBtn, so the question popup needs no filling of its own.
 */
#include "game/view/common/popup/GeneralPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/global/language/LocalizeUtils.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/CommonOKPopup", GeneralPopupView);
PREFAB("Prefab/Varek/CommonPopup/CommonQuestionPopup", CommonQuestionPopupView);
PREFAB("Prefab/Varek/CommonPopup/GachaCommonPopup", GeneralPopupView);
PREFAB("Prefab/Varek/Gacha/GachaPopup/GachaCommonPopup", GeneralPopupView);

bool GeneralPopupView::SetData(const BaseInitialData& data) {
  if (!data.Visit<InitData, InitDataId>([this](const auto& each) { Fill(each); })) return false;
  GrowWith(*descriptionText);
  return true;
}

void GeneralPopupView::Fill(const InitData& data) {
  SetDescription(data.description);
  if (data.isAndroidBackEnable) isAndroidBackEnable = *data.isAndroidBackEnable;
  // An empty callback doesn't replace the back key's action.
  if (data.androidBackKeyAction) androidBackKeyAction = data.androidBackKeyAction;
  if (data.fontSize) descriptionText->SetFontSize(static_cast<float>(*data.fontSize));
  if (!data.title.empty()) titleText->SetText(data.title);
  okBtn->SetUp(data.okText, data.okAct);
  // CancelBtn is empty on a popup that only has OK; cancelText and cancelAct are then ignored.
  if (const auto cancel = CancelBtn()) cancel->SetUp(data.cancelText, data.cancelAct);
}

// Sets neither title nor labels, so those of the prefab stay.
void GeneralPopupView::Fill(const InitDataId& data) {
  SetDescription(data.description);
  okBtn->SetAction(data.objectId, data.okAct);
  if (const auto cancel = CancelBtn()) cancel->SetAction(data.objectId, data.cancelAct);
}

// Postfixes are replaced first, and line breaks are then handled in the finished text.
void GeneralPopupView::SetDescription(const std::string& description) {
  descriptionText->SetText(LocalizationManager::ReplaceLinebreaker(LocalizeUtils::ReplacePostfixString(description)));
}

}  // namespace Varek::View::Common
