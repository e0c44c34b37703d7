/*
 * Shows a stamp's name and picture, and a text on how to get it that depends on its period.
 * SetData refuses data of another type before it touches the view.
 */
#include "game/view/common/popup/ChatStampDetailPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/chat/ChatStampSettingConfig.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/ChatStampDetailPopup", ChatStampDetailPopupView);

static std::string HowToGet(const ChatStampMstModel& stamp) {
  constexpr const char* day = "yyyy/MM/dd";
  // Checked first, so that the dates of a stamp that is always on offer play no part.
  if (stamp->isAnytime == 1) return stamp->howToGet;
  // Replaces the way to get it altogether; the period is added only while the stamp is valid.
  if (!stamp.IsValid()) return ChatStampSettingConfig::NotAvailableStampText();
  return stamp->howToGet +
         ChatStampSettingConfig::AvailabilityPeriodText(stamp.StartTime().ToString(day), stamp.EndTime().ToString(day));
}

bool ChatStampDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* stamp = data.As<InitialData>();
  if (!stamp) return false;
  // Without a sprite the image keeps what it had.
  if (stamp->stampSprite) stampImage->SetSprite(stamp->stampSprite);
  nameValueText->SetText(stamp->chatStampModel.chatStampMstModel->name);
  detailValueText->SetText(HowToGet(stamp->chatStampModel.chatStampMstModel));
  return true;
}

}  // namespace Varek::View::Common
