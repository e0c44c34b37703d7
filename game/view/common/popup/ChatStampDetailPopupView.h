#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/model/chat_stamp_setting/ChatStampModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"

namespace Varek::View::Common {

// A stamp, and how it is to be had ("ChatStampDetailPopup").
class ChatStampDetailPopupView : public PopupView {
 public:
  struct InitialData {
    ChatStampModel chatStampModel;
    SpritePtr stampSprite;  // may be none
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, nameValueText);
  WIRED(Image, stampImage);
  WIRED(Text, detailValueText);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::ChatStampDetailPopupView;
}  // namespace Varek
