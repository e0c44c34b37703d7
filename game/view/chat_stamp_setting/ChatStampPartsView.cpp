/*
 * Shows one stamp as an icon and answers a touch on it. Both initializers store the stamp and have
 * SetStampIconImage start loading its picture, which arrives later in ShowPicture. A touch then
 * takes one of two ways: with isShowStampDescription set, OnPointerClick opens the detail popup
 * itself, otherwise the base button handles it and Execute reports to the stamp setting handler.
 */
#include "game/view/chat_stamp_setting/ChatStampPartsView.h"

#include "game/asset_bundle/chat/ChatAssetLoader.h"
#include "game/config/chat/ChatStampSettingConfig.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/language/LocalizationManager.h"
#include "game/view/common/ShownPictures.h"
#include "game/view/common/popup/ChatStampDetailPopupView.h"

namespace Varek::View::ChatStampSetting {

void ChatStampPartsView::InitializeView(const std::optional<Stamp>& stamp) {
  if (!stamp) return;
  chatStampModel = stamp;
  SetStampIconImage(stamp);
  SetGrayout();
}

void ChatStampPartsView::InitializeByChatStampMst(const ChatStampMstModel& master, bool isDescription) {
  if (!master) return;
  chatStampModel = {master, {}};
  isShowStampDescription = isDescription;
  // SetGrayout is not called on this way, so the grey picture and the badge keep the state they
  // had.
  SetStampIconImage(chatStampModel);
  GetObject().SetActive(true);
}

// A row that is used again shows nothing of its last stamp.
void ChatStampPartsView::SetStampIconImage(const std::optional<Stamp>& stamp, const SpritePtr& emptyIconSprite) {
  // The language is part of the key, so one resource name gives different keys in two languages.
  if (stamp)
    return ShownPictures::Load(load, this,
                               fmt::format("stamp {} {}", static_cast<int>(LocalizationManager::Language()),
                                           stamp->chatStampMstModel->resourceName),
                               ChatAssetLoader::LoadStampSprite(stamp->chatStampMstModel),
                               [this](const SpritePtr& sprite) { ShowPicture(sprite); });
  // The load is stopped before the icon is emptied, or a picture still on its way could appear on
  // a place that has no stamp any more.
  load.Stop();
  ShowPicture({});
  if (emptyIconSprite) emptyIconImage->SetSprite(emptyIconSprite);
}

void ChatStampPartsView::ShowPicture(const SpritePtr& sprite) {
  // Kept because Execute hands the same sprite to the handler. Without a sprite the stamp image is
  // merely hidden, and the empty icon takes its place.
  stampSprite = sprite;
  if (sprite) stampIconImage->SetSprite(sprite);
  stampIconImage->GetObject().SetActive(static_cast<bool>(sprite));
  emptyIconImage->GetObject().SetActive(!sprite);
}

void ChatStampPartsView::SetGrayout() {
  // Base icons are never greyed here. The two images work as a pair: if either is missing, neither
  // is touched.
  if (isBaseIcon || !grayoutImage || !stampGetBatchImage || !chatStampModel) return;
  const bool isHeld = static_cast<bool>(chatStampModel->chatStampDataListModel);
  grayoutImage->GetObject().SetActive(!isHeld);
  // The badge asks for more than the grey does: a stamp that is not held and has no valid master
  // is grey without a badge.
  stampGetBatchImage->GetObject().SetActive(!isHeld && chatStampModel->chatStampMstModel.IsValid());
}

void ChatStampPartsView::SetIconSize(float size) {
  GetObject().GetTransform().SetSize({size, size});
  stampIconImage->GetObject().GetTransform().SetSize({size, size});
}

void ChatStampPartsView::Reset() {
  // With the model gone, a touch opens no detail popup, and Execute reports the id 0.
  chatStampModel.reset();
  SetStampIconImage({});
}

void ChatStampPartsView::OnPointerClick(const Pointer& pointer) {
  if (!isShowStampDescription) return BaseButton::OnPointerClick(pointer);
  // Only finger 0 counts, so a second finger cannot open another popup.
  if (pointer.finger == 0 && IsOn() && chatStampModel) CurrentScreen::Run(ShowDetail(*chatStampModel));
}

void ChatStampPartsView::Execute(IChatStampSettingTopClickEventHandler& controller) {
  // Whether the stamp is lacking is read from the grey picture itself, so SetGrayout must have run
  // for the current stamp. A grey one leads to its description, any other to OnClickChatStampIcon.
  if (chatStampModel && grayoutImage && grayoutImage->GetObject().IsActive())
    return controller.OnClickGetStampDescriptionButton(*chatStampModel, stampSprite);
  controller.OnClickChatStampIcon(chatStampModel ? chatStampModel->ChatStampMstId() : 0, this);
}

// The stamp is taken by value because the routine pauses while the picture loads, and the view may
// show another stamp by then. Being static, it needs no view at all.
Routine ChatStampPartsView::ShowDetail(Stamp stamp) {
  const auto item = ItemMstModelRepository::GetByItemMstId(stamp.chatStampMstModel->itemMstId);
  if (!item) co_return;
  SpritePtr picture;
  {
    // The mask covers just the wait for the picture. Its scope ends before the popup is shown.
    const EventMaskCanvasScope mask(MaskType::Transition);
    picture = co_await ChatAssetLoader::LoadStampItemSprite(item);
  }
  CurrentScreen::ShowPopup(ChatStampSettingConfig::ChatStampDetailPopupName,
                           Common::ChatStampDetailPopupView::InitialData{stamp, picture});
}

}  // namespace Varek::View::ChatStampSetting
