/*
 * Fills three confirmation popups: for a cleaning, for paying with coins and for using a clean
 * ticket. Each SetData refuses data of another type with false and otherwise sets up texts and
 * buttons for whether the player can go ahead. The first popup also waits for the remaining time
 * and then fills itself again.
 */
#include "game/view/quest_out_battle/StaminaRecoveryPopups.h"

#include "engine/core/Time.h"
#include "framework/common/KorvoCoroutine.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ConfigRepository.h"
#include "game/config/quest_out_battle/QuestOutBattleDefine.h"
#include "game/data/user/UserConfigValue.h"
#include "game/global/ToStringExtand.h"
#include "game/model/user/UserModel.h"
#include "game/view/my_page/popup/QuestConfirmPopupParts.h"
#include "game/view/quest_out_battle/ShowWhenLoaded.h"

namespace Varek::View::QuestOutBattle {

using Define = QuestOutBattleDefine;

PREFAB("Prefab/Varek/CommonPopup/ApConfirmPopup", ApConfirmPopupView);
PREFAB("Prefab/Varek/CommonPopup/UseCurrentCoinConfirmPopupParts", UseCurrentCoinConfirmPopupParts);
PREFAB("Prefab/Varek/CommonPopup/UseCleanTicketConfirmPopup", UseCleanTicketConfirmPopup);

bool ApConfirmPopupView::InitData::canPlayCleaning() const {
  // Either it is free or the first item of the list is held. The test for an empty list has to
  // come before front().
  return QuestConfirmPopupParts::IsFree(res) || (!res.itemDataList.empty() && res.itemDataList.front().num > 0);
}

bool ApConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* check = data.As<InitData>();
  if (!check) return false;
  cleanOnButton->SetData(check->res);
  cleanOnButton->GetObject().SetActive(check->canPlayCleaning());
  cleanOffButton->GetObject().SetActive(!check->canPlayCleaning());
  cleaningButtonView->GetObject().SetActive(!check->canPlayCleaning());
  // A cleaning that can be played needs no countdown, so no task is started for it.
  if (check->canPlayCleaning()) return true;
  cleaningButtonView->SetCleaningTime(check->res.remainingSecond, 0, 0);
  const double ready = Time::RealNow() + check->res.remainingSecond;
  // The task outlives this call, so it holds a copy of res instead of the pointer into data. When
  // the time is up, it runs SetData again with the type set to remainingTime, and the buttons are
  // chosen anew.
  KorvoCoroutine::Process(GetObject(), Until([ready] { return Time::RealNow() >= ready; }), [this, res = check->res] {
    InitData free{res};
    free.res.cleaningType = static_cast<int>(CleaningType::remainingTime);
    SetData(free);
  });
  return true;
}

bool UseCurrentCoinConfirmPopupParts::SetData(const BaseInitialData& data) {
  const auto* price = data.As<InitData>();
  if (!price) return false;
  // isEnough comes from the caller and is not worked out from owned and cost here, so the three
  // have to agree.
  const auto [isEnough, owned, cost] = *price;
  okButton->SetData(isEnough);
  okButton->SetLabel(isEnough ? Define::useCoinCoinConfirmButtonText() : Define::notEnoughCoinCoinButtonText());
  currentCoinDescriptionValueText->SetText(Define::useCoinPopupContentText(cost));
  useCurrentCoinConfirmValueText->SetText(Define::useCoinCoinConfirmText(cost));
  useCurrentCoinConfirmValueText->GetObject().SetActive(isEnough);
  countParts->beforeCountValueText->SetText(ToStringExtand::ToStringWithComma(owned));
  // Goes below 0 when coins are short, as 50 owned and a cost of 80 give -30; countParts is hidden
  // in that case.
  countParts->afterCountValueText->SetText(ToStringExtand::ToStringWithComma(owned - cost));
  countParts->GetObject().SetActive(isEnough);
  notEnoughCurrentCoinText->SetText(Define::notEnoughCoinCoinText());
  notEnoughCurrentCoinText->GetObject().SetActive(!isEnough);
  return true;
}

bool UseCleanTicketConfirmPopup::SetData(const BaseInitialData& data) {
  const auto* tickets = data.As<InitData>();
  if (!tickets) return false;
  const auto& [item, held] = *tickets;
  const auto& config = ConfigRepository::Get<Data::User::UserConfigValue>();
  ShowWhenLoaded(cleanTicketImage, ItemAssetLoader::LoadItemSprite(item));
  descriptionValueText->SetText(Define::cleanTicketUseDescriptionText(item->name));
  currentNumText->SetText(ToStringExtand::ToStringWithComma(held));
  // The floor keeps the number from going negative when fewer tickets are held than one use takes.
  afterNumText->SetText(ToStringExtand::ToStringWithComma(std::max(held - config.cleanTicketNum, 0)));
  // The first case that fits wins: no ticket, then a user at the highest level, who gains no
  // experience. Without user data the experience text is shown.
  if (held < 1) {
    expText->SetText(Define::cleanTicketNotRemainingText(item->name));
  } else if (const auto user = UserModelRepository::GetOwn(); user && user->IsMaxLevel(config)) {
    expText->SetText(Define::cleanTicketNoExperienceDescriptionText());
  } else {
    expText->SetText(Define::cleanTicketExperienceDescriptionText(config.cleanTicketExp));
  }
  // Without a ticket the popup just informs, and there is nothing to confirm.
  okButton->GetObject().SetActive(held > 0);
  return true;
}

}  // namespace Varek::View::QuestOutBattle
