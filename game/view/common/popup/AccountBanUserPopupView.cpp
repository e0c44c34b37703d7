/*
 * Fills one popup for two kinds of ban, on the chat and on the whole account. SetData writes
 * reason, name, id and end, then decides by isChatBan how the player may leave. The Korean texts
 * go through LocalizeScript before they are shown.
 */
#include "game/view/common/popup/AccountBanUserPopupView.h"

#include "engine/core/scene/SceneManager.h"
#include "game/config/AppUrl.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/event_handler/common/ScreenEvents.h"
#include "game/global/CommonUITools.h"
#include "game/global/language/LocalizationManager.h"
#include "game/util/PlayerText.h"

namespace Varek::View::Common {

PREFAB("Prefab/Varek/CommonPopup/LoginAccount", AccountBanUserPopupView);

// By the server's numbers, from 1 on.
static constexpr const char* reasons[] = {
    "현금거래 또는 시도",
    "오픈 마켓 스토어 제반 프로세스 악용",
    "게임 내 버그 악용 또는 유포",
    "불법프로그램 사용 또는 유포",
    "계정 도용/해킹/개인정보 유출",
    "게임 내 사행성 조장",
    "게임 운영 방해",
    "게임 내 비매너 행위",
    "운영자 사칭",
    "허위신고",
    "복구 또는 회수를 위한 임시 접속 제한",
    "기타",
};

// The server counts from 1 and the array from 0: reason 1 reads reasons[0], 12 reads reasons[11].
// With 0 or 13 the text is empty, and nothing outside the array is read.
static std::string TextOf(int reason) {
  const bool isKnown = reason >= 1 && reason <= static_cast<int>(std::size(reasons));
  return isKnown ? LocalizationManager::LocalizeScript(reasons[reason - 1]) : "";
}

bool AccountBanUserPopupView::SetData(const BaseInitialData& data) {
  const auto* ban = data.As<InitData>();
  if (!ban) return false;
  // Compares text and parses no date, so the year has to stand first in endDate.
  const bool isForGood = ban->endDate.starts_with("2038");
  // For an account ban the title of the prefab stays.
  if (ban->isChatBan) Title->SetText(LocalizationManager::LocalizeScript("채팅 제재 안내"));
  Reason->SetText(TextOf(ban->reason));
  NickName->SetText(WithoutEffect(ban->nickName));
  UserID->SetText(std::to_string(ban->playerId));
  EndDate->SetText(isForGood ? LocalizationManager::LocalizeScript("영구 제재") : ban->endDate);
  contactUsButton->onClick.Add([] {
    CurrentScreen::Send<EventHandler::Common::IOpenUrlEventHandler>(
        [](auto& screen) { screen.OnOpenUrl(Config::AppUrl::GetContactUsUrl()); });
  });
  // After a chat ban the game goes on, so the back key is allowed. After an account ban it is off,
  // and OK leads to the title.
  isAndroidBackEnable = ban->isChatBan;
  if (!ban->isChatBan) okBtn->SetAction(CommonUITools::GoToTitle);
  return true;
}

}  // namespace Varek::View::Common
