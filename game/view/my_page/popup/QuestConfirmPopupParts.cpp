/*
 * Fills the popup that asks before a cleaning. SetData first writes the wording for a free
 * cleaning. Unless IsFree holds, SetUiForCleanTicket then replaces that wording and adds the
 * ticket's picture and count. Without a ticket, cancelling is the only button left.
 */
#include "game/view/my_page/popup/QuestConfirmPopupParts.h"

#include "common/core/ObjectExtension.h"
#include "engine/core/scene/SceneManager.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::MyPage {

PREFAB("Prefab/Varek/CommonPopup/QuestConfirmPopupParts", QuestConfirmPopupParts);

namespace {
constexpr TextKey playText{21060}, useTicketText{19309}, noTicketText{21514}, royalText{22508};
constexpr const char* textColor = "#B42F00";
}  // namespace

// Every other cleaning type costs a ticket.
bool QuestConfirmPopupParts::IsFree(const CleanCheckRes& res) {
  const auto type = static_cast<CleaningType>(res.cleaningType);
  return type == CleaningType::level || type == CleaningType::remainingTime;
}

bool QuestConfirmPopupParts::SetData(const BaseInitialData& data) {
  constexpr int oneHour = 3600;
  const auto* check = data.As<InitData>();
  if (!check) return false;
  const CleanCheckRes& res = check->res;
  ticketParts->GetObject().SetActive(!IsFree(res));
  questConfirmText->SetText(playText());
  // This has to come after the free wording is set, since it overwrites it. An empty item list is
  // passed on as a default record, so the first element isn't read when there is none.
  if (!IsFree(res)) SetUiForCleanTicket(res.itemDataList.empty() ? Data::Item::ItemDataRecord() : res.itemDataList[0]);
  royalTextParts->GetObject().SetActive(res.royalUserService.isRoyalUser);
  // The time comes in seconds and is shown in hours: 7200 gives 2.
  royalTextParts->SetText(royalText(res.royalUserService.cleaningTime / oneHour));
  return true;
}

void QuestConfirmPopupParts::SetUiForCleanTicket(const Data::Item::ItemDataRecord& tickets) {
  const bool hasOne = tickets.num > 0;
  const std::string count = ToStringExtand::ToStringWithComma(tickets.num);
  QuestOutBattle::ShowWhenLoaded(
      ticketParts->itemImage,
      ItemAssetLoader::LoadItemSprite(ItemMstModelRepository::GetByItemMstId(tickets.itemMstId)));
  questConfirmText->SetText(hasOne ? useTicketText() : noTicketText());
  ticketParts->itemCountNumValueText->SetText(hasOne ? count : WithColor(count, textColor));
  okButton->GetObject().SetActive(hasOne);
  auto& cancel = cancelButton->GetObject().GetTransform();
  // The cancel button moves to x 0 to stand alone and keeps its height.
  if (!hasOne) cancel.SetAnchoredPosition({0, cancel.AnchoredPosition().y});
}

}  // namespace Varek::View::MyPage
