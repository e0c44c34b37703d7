#pragma once
#include <vector>

#include "engine/core/Ref.h"
#include "engine/render/Sprite.h"
#include "game/Varek.h"

namespace Varek::Model::ChatStampSetting {
struct ChatStampModel;
}
namespace Varek::View::ChatStampSetting {
class ChatStampPartsView;
}

namespace Varek::EventHandler::ChatStampSetting {

// What the views of the stamp settings tell their screen.
class IChatStampSettingTopClickEventHandler {
 public:
  using ChatStampModel = Model::ChatStampSetting::ChatStampModel;
  using ChatStampPartsView = View::ChatStampSetting::ChatStampPartsView;

  // Of a stamp that the player doesn't hold. Without a picture it has not been loaded yet.
  virtual void OnClickGetStampDescriptionButton(const ChatStampModel& chatStampModel, const SpritePtr& stampSprite) = 0;
  virtual void OnClickChatStampSortingOkButton(int orderType, int sortingType) = 0;
  virtual void OnClickChatStampIcon(int chatStampMstId, Ref<ChatStampPartsView> view) = 0;  // 0: an empty place
  virtual void OnClickChatStampRefineOkButton(const std::vector<int>& filterTypeList) = 0;
  virtual void OnClickStampSettingResetButton() = 0;
  virtual void OnClickChatStampSortingButton() = 0;
  virtual void OnClickChatStampRefineButton() = 0;
  virtual void OnClickSaveStampListButton() = 0;

 protected:
  ~IChatStampSettingTopClickEventHandler() = default;
};

}  // namespace Varek::EventHandler::ChatStampSetting
