/*
 * Lets the player choose how often to exchange an entry, and in a second popup tells what came of
 * it. The stepper, the button for all and the typed number all end in Choose, the only place that
 * sets the count; it clamps the count and refreshes buttons and amounts together. Limit and
 * MostPossible are computed anew from initData, so SetData has to store that first.
 */
#include "game/view/medal_trade/MedalTradeDetailPopupView.h"

#include <algorithm>
#include <charconv>

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/global/language/TextKey.h"
#include "game/model/common/ObjectModel.h"
#include "game/net/medal_trade/MedalTradeApi.h"
#include "game/view/medal_trade/MedalExchangeOffers.h"

namespace Varek::View::MedalTrade {

PREFAB("Popup/MedalTradeMain/MedalTradeDetailPopup", MedalTradeDetailPopupView);
PREFAB("Popup/MedalTradeMain/MedalTradeExchangeConfirmPopup", MedalTradeExchangeConfirmPopupView);

static constexpr TextKey limitText{22829}, confirmStr{20747}, equipmentSetFrameConfirmStr{51402};
static constexpr const char *cardCountStr = "X{0}", *itemCountTimesStr = " ({0}x{1})", *itemCountOneTimeStr = " (x{0})";

void MedalTradeExchangeValidationButton::Execute(IMedalTradeMainEventHandler& controller) {
  controller.OnMedalTradeExchangeValidationButtonClick(GetComponentInParent<MedalTradeDetailPopupView>());
}

void MedalTradeDetailPopupView::OnCreate() {
  // The step is added to the present count; Choose catches whatever leaves the range.
  stepper->SetAction([this](int step) { Choose(medalExchangeCurrentValue + step); });
  allButton->onClick.Add([this] { AllExchange(); });
  medalExchangeValueInputField->onStartEdit.Add([this] { SelectInputField(); });
  medalExchangeValueInputField->onEndEdit.Add([this](const std::string& typed) { InputFieldChatTextOnEndEdit(typed); });
}

bool MedalTradeDetailPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  initData = *initial;
  ShowGoods();
  medalLimitText->SetText(limitText(Limit()));
  // Starts at 0, which also keeps the OK button off until something is chosen.
  Choose(0);
  return true;
}

void MedalTradeDetailPopupView::ShowGoods() {
  const auto& entry = initData.medalTradeMstModel;
  itemNameText->SetText(MedalExchangeOffers::NameOf(entry));
  medalNumText->SetText(ToStringExtand::ToStringWithComma(entry->medalNum));
  countText->SetText(Format(cardCountStr, entry->num));
  countText->GetObject().SetActive(entry->num > 1);
  if (initData.objectSprite) objectImage->SetSprite(initData.objectSprite);
  if (initData.medalSprite)
    for (Image* image : {needMedalImage.Get(), useMedalImage.Get()}) image->SetSprite(initData.medalSprite);
  // The type is checked first, because objectId can be compared with a character's id only if the
  // entry gives a character.
  const bool hasEffect = ObjectModel::IsCharacterObject(entry->objectType) &&
                         std::ranges::any_of(initData.characterAbilitySpecialEffectMstList, [&](const auto& effect) {
                           return effect->characterMstId == entry->objectId;
                         });
  gvgSpecialEffectImage->GetObject().SetActive(hasEffect);
}

int MedalTradeDetailPopupView::Limit() const {
  // Never below 0, even if more was exchanged than the limit allows; Choose needs that for a valid
  // clamp range.
  return std::max(initData.medalTradeMstModel->maxTradeCount - initData.exchangedNum, 0);
}

int MedalTradeDetailPopupView::MostPossible() const {
  const int price = initData.medalTradeMstModel->medalNum;
  // With 100 medals, a price of 30 and 5 exchanges left, this is min(5, 3) = 3. A price of 0 gives
  // at most 1 and avoids the division.
  return std::min(Limit(), price > 0 ? initData.medalCurrentNum / price : 1);
}

void MedalTradeDetailPopupView::Choose(int count) {
  // Clamped to Limit, not to MostPossible: in the same example a typed 9 becomes 5, which costs
  // 150 and shows -50 left. The stepper and the button for all go by canAdd and stop at 3.
  medalExchangeCurrentValue = std::clamp(count, 0, Limit());
  const bool canAdd = medalExchangeCurrentValue < MostPossible(), hasSome = medalExchangeCurrentValue > 0;
  medalExchangeValueInputField->Placeholder()->SetText(ToStringExtand::ToStringWithComma(medalExchangeCurrentValue));
  stepper->Show(medalExchangeCurrentValue, hasSome, canAdd);
  allButtonView->SetState(canAdd, false);
  okButtonView->SetState(hasSome, false);
  // Multiplied in 64 bits, since a price of 100000 times 30000 is 3000000000, more than an int
  // holds. The lower bound on the next line makes the cast back to int fit.
  const int64_t cost = int64_t{initData.medalTradeMstModel->medalNum} * medalExchangeCurrentValue;
  const auto left = std::max<int64_t>(initData.medalCurrentNum - cost, std::numeric_limits<int>::min());
  medalAmount->Show(initData.medalCurrentNum, static_cast<int>(left));
}

void MedalTradeDetailPopupView::SelectInputField() {
  // The chosen number is otherwise just the placeholder, so it is put in as real text to be
  // edited.
  medalExchangeValueInputField->SetText(std::to_string(medalExchangeCurrentValue));
  medalExchangeValueInputField->SelectAll();
  // Off while typing, as the count isn't taken over yet; Choose sets the button again at the end
  // of the edit.
  okButtonView->SetState(false, false);
}

// What is no number leaves the one that was chosen.
void MedalTradeDetailPopupView::InputFieldChatTextOnEndEdit(const std::string& typed) {
  const auto digits = Trim(typed);
  int count = medalExchangeCurrentValue;
  // from_chars leaves count alone if there are no digits or the number is too large. "12abc" gives
  // 12, "abc" keeps the old count, and "-3" gives -3, which Choose raises to 0.
  std::from_chars(digits.data(), digits.data() + digits.size(), count);
  // Emptied so that the placeholder, which Choose updates, can be seen again.
  medalExchangeValueInputField->SetText("");
  Choose(count);
}

bool MedalTradeExchangeConfirmPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // Dereferenced unchecked: the caller must always pass the answer of the exchange.
  const auto& answer = *initial->exchangeItemRes;
  const int goods = initial->fixExchangeCount, times = initial->timesExchangedCount;
  // In these cases the text that came with the answer is shown, ahead of those made here.
  if (answer.releaseCharacterMstId != 0 || answer.isAllMaxLevelCardExchange) {
    confirmText->SetText(answer.message);
  } else if (ObjectModel::IsEquipmentSetFrameObject(initial->objectType)) {
    confirmText->SetText(equipmentSetFrameConfirmStr());
  } else {
    // Ten goods exchanged three times read " (10x3)"; a single one exchanged three times reads "
    // (x3)".
    const auto count = goods > 1 ? Format(itemCountTimesStr, goods, times) : Format(itemCountOneTimeStr, times);
    confirmText->SetText(LocalizeUtils::ReplacePostfixString(confirmStr(initial->itemName, count)));
  }
  return true;
}

}  // namespace Varek::View::MedalTrade
