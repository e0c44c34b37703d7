/*
 * Turns a ban record and the player's own data into a popup on the current screen, and does
 * nothing when there is no ban.
 */
#include "game/view/chat/ChatBanNotice.h"

#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/ScreenNames.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/popup/AccountBanUserPopupView.h"

namespace Varek::View::Chat {

void ShowChatBan(const std::optional<Data::ChatStampSetting::BanData>& ban) {
  constexpr int chatBan = 1;
  if (!ban) return;
  // The player's own model has to be loaded by now, as the popup shows its name and id.
  const auto own = UserModelRepository::GetOwn();
  // Ban type 1 sets isChatBan. Any other type opens the same popup with the flag off, and the
  // reason and end date are passed either way.
  CurrentScreen::ShowPopup(ScreenNames::LoginBanPopupName,
                           AccountBanUserPopupView::InitData{.isChatBan = ban->banType == chatBan,
                                                             .nickName = own->name,
                                                             .playerId = static_cast<uint32_t>(own->playerId),
                                                             .reason = ban->banReason,
                                                             .endDate = ban->banExpireTime});
}

}  // namespace Varek::View::Chat
