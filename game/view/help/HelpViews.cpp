/*
 * Fills a line of the help's lists, and the popup that shows an entry's title and text and turns
 * down data without a model.
 */
#include "game/view/help/HelpViews.h"

#include "game/global/language/LocalizationManager.h"

namespace Varek::View::Help {

PREFAB("Popup/HelpSub/HelpItemPopup", HelpItemPopupView);

void HelpItem::Init(const HelpMstModel& model) {
  helpMstModel = model;
  helpItemTitle->SetText(model->title);
}

bool HelpItemPopupView::SetData(const BaseInitialData& data) {
  const auto* entry = data.As<HelpItemPopupData>();
  if (!entry || !entry->helpMstModel) return false;
  helpItemTitle->SetText(entry->helpMstModel->title);
  helpItemContent->SetText(LocalizationManager::ReplaceLinebreaker(entry->helpMstModel->content));
  // Comes after the text is set, as the popup grows with it.
  GrowWith(*helpItemContent);
  return true;
}

}  // namespace Varek::View::Help
