#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "game/event_handler/chat_stamp_setting/IChatStampSettingTopClickEventHandler.h"
#include "game/model/chat_stamp_setting/ChatStampModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

namespace Varek::View::ChatStampSetting {

using EventHandler::ChatStampSetting::IChatStampSettingTopClickEventHandler;

// The icon of a stamp: in the list of all, where those that the player lacks are grey, on a place of the player's own
// sequence (a base icon), or among rewards, where a touch explains the stamp on any screen.
class ChatStampPartsView : public BaseButton<IChatStampSettingTopClickEventHandler> {
 public:
  using Stamp = Model::ChatStampSetting::ChatStampModel;

  void InitializeView(const std::optional<Stamp>& chatStampModel);  // without one nothing changes
  void InitializeByChatStampMst(const ChatStampMstModel& chatStampMstModel, bool isShowStampDescription);
  void SetStampIconImage(const std::optional<Stamp>& chatStampModel, const SpritePtr& emptyIconSprite = {});
  void SetGrayout();
  void SetIconSize(float size);
  void SetSize(int size) { SetIconSize(static_cast<float>(size)); }
  void Reset();

  const std::optional<Stamp>& ChatStampModel() const { return chatStampModel; }
  void SetChatStampModel(const std::optional<Stamp>& value) { chatStampModel = value; }
  bool IsBaseIcon() const { return isBaseIcon; }
  void SetIsBaseIcon(bool value) { isBaseIcon = value; }
  int BaseStampIconNum() const { return baseStampIconNum; }
  void SetBaseStampIconNum(int value) { baseStampIconNum = value; }

  void OnPointerClick(const Pointer& pointer) override;

  // Shows the stamp's large picture and how it is to be had.
  static Routine ShowDetail(Stamp stamp);

 private:
  void Execute(IChatStampSettingTopClickEventHandler& controller) override;
  void ShowPicture(const SpritePtr& sprite);

  WIRED(Image, emptyIconImage);
  WIRED(Image, stampIconImage);
  WIRED_OPTIONAL(Image, grayoutImage);
  WIRED_OPTIONAL(Image, stampGetBatchImage);  // it can be obtained now
  AUTHORED(bool, isBaseIcon, false);

  PictureLoad load;
  SpritePtr stampSprite;
  std::optional<Stamp> chatStampModel;
  int baseStampIconNum{};
  bool isShowStampDescription{};
};

}  // namespace Varek::View::ChatStampSetting

namespace Varek {
using View::ChatStampSetting::ChatStampPartsView;
}
