/*
 * Shows what it costs to extend the space for a kind of cards, first as an entry on the screen and
 * then in a popup where the player picks a number of steps. SetUI and SetData keep the kind, which
 * the buttons read back from their parent when pressed. In the popup, each change of the number
 * passes through Step to ShowResult, which reads the player's crystals and places afresh and
 * updates the amounts, the stepper and the OK button. After the purchase, SetConfirmation turns
 * the same popup into a short notice.
 */
#include "game/view/shop/ItemShopExtensionViews.h"

#include <algorithm>

#include "engine/core/scene/SceneManager.h"
#include "game/config/ViewDefine.h"
#include "game/config/item_shop/ItemShopConfig.h"
#include "game/config/shop/ShopDefine.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/LocalizeUtils.h"
#include "game/model/user/UserModel.h"

namespace Varek::View::Shop {

PREFAB("Popup/ItemShopExpand/ItemShopTopExtensionPopup", ItemShopTopExtensionPopupView);

using Controller::Shop::CardPlaces;
using Texts = ItemShopConfig;
using enum ItemShopTopButtonType;

namespace {

struct Kind {
  ItemShopTopButtonType type;
  TextKey name, slots;
};
// Each kind needs an entry here: TextOf logs a warning and returns empty text for a type it does
// not find.
constexpr Kind kinds[] = {{WeaponExtension, {20004}, {22801}},
                          {ProtectorExtension, {22455}, {22802}},
                          {ArtExtension, {20146}, {19663}},
                          {OtherExtension, {20147}, {22803}}};

// The member pointer picks which of the two texts is read, so one search serves both.
std::string TextOf(ItemShopTopButtonType type, TextKey Kind::* text) {
  const auto* kind = std::ranges::find(kinds, type, &Kind::type);
  if (kind != std::end(kinds)) return (kind->*text)();
  Log::Warning("不明の拡張：{}", NameOf(type));
  return "";
}

std::string Stressed(const std::string& text) { return ViewDefine::ColorText(text, ViewDefine::labelRedColor); }

}  // namespace

std::string CardKindText(ItemShopTopButtonType type) { return TextOf(type, &Kind::name); }

// --- A kind on the screen

void ItemShopExtentionPopupButton::Execute(IItemShopExtensionEventHandler& controller) {
  controller.OnShowItemShopTopExtentionPopup(GetComponentInParent<ItemShopExtensionPartsView>()->Type());
}

void ItemShopExtensionPartsView::SetUI(ItemShopTopButtonType kind, bool isStorage, int currentCount, int maxCount,
                                       const CardPlaceTerms& terms) {
  type = kind;
  // The maximum is settled first because clamp needs its lower bound not to exceed the upper one.
  // 120 of 100 shows as 100/100, and a maximum of -1 as 0/0.
  const int most = std::max(maxCount, 0), count = std::clamp(currentCount, 0, most);
  const std::string name = CardKindText(kind), box = Texts::cardListTypeTextDic(isStorage)();
  titleText->SetText(Texts::titleMessagePart(name, box));
  priceText->SetText(ToStringExtand::ToStringWithComma(std::max(terms.price, 0)));
  addExtensionText->SetText(LocalizeUtils::ReplacePostfixString(
      Texts::addExtensionStr1(name, box) + " " + Stressed(ToStringExtand::ToStringWithComma(terms.places)) +
      Texts::addExtensionStr2()));
  currentExtensionText->SetText(Texts::currentExtensionStr(name, Texts::possessTypeTextDic(isStorage)()) + " " +
                                Stressed(ToStringExtand::ToStringWithComma(count)) + "/" +
                                ToStringExtand::ToStringWithComma(most));
}

// --- The popup

void ItemShopExtentionButton::Execute(IItemShopExtensionEventHandler& controller) {
  const auto popup = GetComponentInParent<ItemShopTopExtensionPopupView>();
  // The popup does not change on the press itself; it hands over SetConfirmation for the
  // controller to call.
  controller.OnItemShopTopExtentionButtonClick(popup->Type(), popup->ExpandNum(),
                                               {popup.Get(), &ItemShopTopExtensionPopupView::SetConfirmation});
}

bool ItemShopTopExtensionPopupView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  // Stored before anything else, since Type, Places and ShowResult all read it.
  initialData = *initial;
  const std::string name = CardKindText(Type()), box = Texts::cardListTypeTextDic(initial->isStorage)();
  titleText->SetText(Texts::titleMessagePart(name, box));
  messageText->SetText(Texts::mainMessageParts(ToStringExtand::ToStringWithComma(initial->terms.price), name, box,
                                               ToStringExtand::ToStringWithComma(initial->terms.places)));
  extensionConfirmationText->SetText(LocalizeUtils::ReplacePostfixString(Texts::confirmationMessagePart(name, box)));
  crystalText->SetText(ShopDefine::LocalizeTextCrystal());
  extensionText->SetText(TextOf(Type(), &Kind::slots));
  for (const auto& amount : {crystalAmount.Get(), extensionAmount.Get()})
    amount->SetColors(ViewDefine::labelBlack2Color, ViewDefine::labelRedColor);
  extensionConfirmationText->GetObject().SetActive(false);
  returnButton->GetObject().SetActive(false);
  ShowResult();
  return true;
}

int ItemShopTopExtensionPopupView::Places() const {
  const auto* places = CardPlaces::Of(Type());
  // In picks the member of the user model that holds the number, for storage or not. It is read
  // anew on each call; a kind without places counts as 0.
  return places ? (*UserModelRepository::GetOwn()).*places->In(initialData.isStorage) : 0;
}

void ItemShopTopExtensionPopupView::Step(int step) {
  // Only the lower bound is kept here; the upper one comes from the flags that ShowResult gives
  // the stepper.
  expandNum = std::max(expandNum + step, 0);
  ShowResult();
}

void ItemShopTopExtensionPopupView::ShowResult() {
  // Bound by position: reordering the fields of CardPlaceTerms would swap their meaning here
  // without an error.
  const auto& [step, limit, price] = initialData.terms;
  const int crystals = UserModel::Coin(), places = Places();
  // The limit is tested against the steps already chosen, the crystals against one step more. With
  // 90 places, 5 a step and a limit of 100, the second step reaches the limit. With 120 crystals
  // at 50 a step, the third would need 150, so two is the most.
  const bool isAtLimit = places + step * expandNum >= limit, lacksCrystals = crystals < price * (expandNum + 1);
  stepper->Show(expandNum, expandNum > 0, !isAtLimit && !lacksCrystals);
  okButtonView->SetState(expandNum > 0, false);
  crystalAmount->Show(crystals, crystals - price * expandNum);
  extensionAmount->Show(places, places + step * expandNum);
  // Lacking crystals takes precedence when both reasons hold.
  noExtensionsText->SetText(lacksCrystals ? Texts::lackCoinText() : isAtLimit ? Texts::noExpansionStr() : "");
}

void ItemShopTopExtensionPopupView::SetConfirmation() {
  // The title stays, and the notice needs no text here because SetData has already written it.
  for (const Component* part : std::initializer_list<const Component*>{
           messageText.Get(), stepper.Get(), crystalText.Get(), crystalAmount.Get(), extensionText.Get(),
           extensionAmount.Get(), noExtensionsText.Get(), cancelButton.Get(), okButton.Get()})
    part->GetObject().SetActive(false);
  extensionConfirmationText->GetObject().SetActive(true);
  returnButton->GetObject().SetActive(true);
  Transform& frame = GetObject().GetTransform();
  // Only the height changes, to fit what is left.
  frame.SetSize({frame.Size().x, confirmationHeight});
}

}  // namespace Varek::View::Shop
