/*
 * Fills the popups about the player's age and spending, and hands their input to the crystal
 * shop's event handler. The OK buttons here find their popup among their parents, read its state
 * and pass the popup along with it. The alert popup also sends its setting to the server whenever
 * its toggle changes.
 */
#include "game/view/shop/ItemShopAgePopups.h"

#include "engine/core/scene/SceneManager.h"
#include "game/global/language/LocalizationManager.h"
#include "game/net/coin/CoinApi.h"

namespace Varek::View::Shop {

PREFAB("Popup/ItemShopCrystal/ItemShopAgeInputPopUpParts", ItemShopAgeInputPopUpPartsView);
PREFAB("Popup/ItemShopCrystal/ItemShopAgeConfirmationPopUpParts", ItemShopAgeConfirmationPopUpPartsView);
PREFAB("Popup/ItemShopCrystal/ItemShopAgeLimitAlertPopUpParts", ItemShopAgeLimitAlertPopUpPartsView);
PREFAB("Popup/ItemShopCrystal/ItemShopAgeLimitNotificationPopUpParts", ItemShopAgeLimitNotificationPopUpPartsView);
PREFAB("Popup/ItemShopCrystal/ItemShopAgeNoRegistrationPopUpParts", ItemShopAgeNoRegistrationPopUpPartsView);

// A group that nobody knows leaves the text as it is.
static void ShowAgeGroup(Text& label, int ageGroup, std::initializer_list<const char*> words) {
  // Four words serve the groups 0 to 3; for -1 or 4 nothing is set. cmp_less compares the signed
  // group with the unsigned size correctly.
  if (ageGroup >= 0 && std::cmp_less(ageGroup, words.size()))
    label.SetText(LocalizationManager::LocalizeScript(words.begin()[ageGroup]));
}

void ItemShopAgeInputOkButton::Execute(IItemShopCrystalEventHandler& controller) {
  const auto popup = GetComponentInParent<ItemShopAgeInputPopUpPartsView>();
  controller.OnBirthdayInputOk(popup->yearInputField->GetText(), popup->monthInputField->GetText(),
                               popup->dateInputField->GetText(), popup);
}

bool ItemShopAgeConfirmationPopUpPartsView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // The button gets its own copy of the values, since it reports them without asking this popup.
  okButton->SetData(initial->birthday, initial->isMinor);
  yearText->SetText(std::to_string(initial->birthday.Year()));
  monthText->SetText(std::to_string(initial->birthday.Month()));
  dayText->SetText(std::to_string(initial->birthday.Day()));
  return true;
}

void ItemShopOverPurchaseAlertOkButton::Execute(IItemShopCrystalEventHandler& controller) {
  const auto popup = GetComponentInParent<ItemShopAgeLimitAlertPopUpPartsView>();
  // The handler gets the toggle's own state, the opposite of what OnAlertOffClick sends to the
  // server.
  controller.OnOverPurchaseAlertOkButton(popup->IsSetAlert(), popup);
}

void ItemShopAgeLimitAlertPopUpPartsView::OnCreate() {
  alertToggle->onValueChanged.Add([this](bool) { OnAlertOffClick(); });
}

// What was tapped while an update was under way is sent after it, also when the popup has gone by then.
static void SendAlert(const std::shared_ptr<const bool>& isAlerted) {
  // The callback shares ownership of the flag and remembers what this request carried. If true was
  // sent and the flag has become false since, a second request carries false; if they agree, the
  // chain ends.
  CoinApi::UpdatePurchaseAlertSetting(*isAlerted, [isAlerted, sent = *isAlerted] {
    if (*isAlerted != sent) SendAlert(isAlerted);
  });
}
void ItemShopAgeLimitAlertPopUpPartsView::OnAlertOffClick() {
  *isAlerted = !IsSetAlert();
  SendAlert(isAlerted);
}

bool ItemShopAgeLimitNotificationPopUpPartsView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (initial) SetAgeGroup(initial->ageGroup);
  return initial;
}
void ItemShopAgeLimitNotificationPopUpPartsView::SetAgeGroup(int ageGroup) {
  // The order of the texts is the group's number: 0 not registered, 1 under 16, 2 from 16 to under
  // 20, 3 from 20 on.
  ShowAgeGroup(*ageRangeText, ageGroup,
               {"年齢が登録されていません", "あなたは\n<color=#b42f00>【16歳未満】</color>で登録されています。",
                "あなたは\n<color=#b42f00>【16歳以上〜20歳未満】</color>で登録されています。",
                "あなたは\n<color=#b42f00>【20歳以上】</color>で登録されています。"});
}

void ItemShopAgeNoRegistrationPopUpPartsView::OnVerifyAgeFinished(const Purchase::AgeVerification& ageVerification) {
  // The groups stand in the same order as in SetAgeGroup.
  ShowAgeGroup(*ageRangeText, ageVerification.getGroup(),
               {"年齢が登録されていません", "あなたは\n【16歳未満】に登録されています。",
                "あなたは\n【16歳以上〜20歳未満】に登録されています。", "あなたは\n【20歳以上】に登録されています。"});
}

}  // namespace Varek::View::Shop
