/*
 * Fills three popups around buying crystals and passes: the question before a purchase, the
 * balances after it, and the notice that leads to the crystal shop. The first two take their
 * content through SetData, which returns false when the data is of another type. The confirm popup
 * first fills what both kinds of product share, then branches: crystals load an icon, while a pass
 * goes through ShowPass and, if the player already holds it, on to ShowAsHeld, which takes the
 * purchase away.
 */
#include "game/view/shop/ItemShopCrystalPopups.h"

#include "engine/core/scene/SceneManager.h"
#include "engine/data/Text.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/SceneType.h"
#include "game/config/ViewDefine.h"
#include "game/event_handler/common/CurrentScreen.h"
#include "game/global/ToStringExtand.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Shop {

PREFAB("Popup/ItemShopCrystal/ItemShopCrystalConfirm", ItemShopCrystalConfirmView);
PREFAB("Popup/ItemShopCrystal/ItemShopCrystalResult", ItemShopCrystalResultView);
PREFAB("Popup/ItemShopMain/CrystalBuyPopup", CrystalBuyPopupView);

namespace {

constexpr TextKey questionText{20981}, timesLeftText{19323}, isHeldText{22589}, validLabel{22828}, untilText{21240};

// All sizes of a product share their words, and differ in the last character.
std::string ServerText(const std::string& productId, const char* part) {
  // The ids "abc1" and "abc2" both read "Server/abc/title". The id must not be empty, which
  // SetData checks before it calls this.
  return LocalizationManager::LocalizeServer("Server/" + productId.substr(0, productId.size() - 1) + part);
}

}  // namespace

bool ItemShopCrystalConfirmView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitData>();
  if (!initial || initial->product.getProductId().empty()) return false;
  const auto& product = initial->product;
  validDateText->SetText(timesLeftText());
  confirmText->SetText(questionText(ViewDefine::ColorText(product.getFormattedPrice(), ViewDefine::labelRedColor)));
  nameText->SetText(ServerText(product.getProductId(), "/title"));
  descriptionText->SetText(ServerText(product.getProductId(), "/description"));
  // Both start hidden; ShowPass and ShowAsHeld turn them on when there is something to say, so
  // this has to run before them.
  for (const auto& text : {serviceListText.Get(), warningText.Get()}) text->GetObject().SetActive(false);

  // The presence of the passes, not the product's own type, decides which branch is taken.
  if (initial->royalUserServiceDataModel) {
    ShowPass(product, *initial->royalUserServiceDataModel);
    return true;
  }
  iconLoad.Start(this, ItemAssetLoader::LoadShopIconItemSprite(initial->productIconResourceString),
                 [this](const SpritePtr& icon) {
                   iconImage->SetSprite(icon ? icon : LocalImageAssetProvider::GetCrystalLargeImage());
                 });
  return true;
}

void ItemShopCrystalConfirmView::ShowPass(const Purchase::Product& product, const RoyalUserServiceDataModel& passes) {
  const RoyalUserType type = passes.GetRoyalUserType(product.getProductId());
  if (const auto picture = LocalImageAssetProvider::GetRoyalUserImage(static_cast<int>(type)))
    iconImage->SetSprite(picture);
  const auto* offer = passes.FindProductInfo(type, product.getProductId());
  // An unknown offer and a message of blanks both end as empty text, and the list then stays
  // hidden.
  const std::string services = offer ? Trim(LocalizationManager::LocalizeServer(offer->serviceMessage)) : "";
  serviceListText->SetText(services);
  serviceListText->GetObject().SetActive(!services.empty());
  // Comes last because it overrides parts of the general view that SetData has prepared.
  if (passes.EnabledRoyalUserService(type)) ShowAsHeld(passes.GetValidTimeStr(type));
}

void ItemShopCrystalConfirmView::ShowAsHeld(const std::string& validTime) {
  warningText->SetText(isHeldText());
  warningText->GetObject().SetActive(true);
  validDateText->SetText(validLabel() + untilText(validTime));
  validDateText->GetObject().SetActive(true);
  confirmText->GetObject().SetActive(false);
  legalMoneyButton->GetObject().SetActive(false);
  purchaseButton->GetObject().SetActive(false);
  // With the other two buttons gone, cancel moves to x 0 and keeps its height. Nothing in this
  // class moves it back or shows the hidden parts again.
  Transform& lone = cancelButton->GetObject().GetTransform();
  lone.SetAnchoredPosition({0, lone.AnchoredPosition().y});
}

bool ItemShopCrystalResultView::SetData(const BaseInitialData& data) {
  const auto* initial = data.As<InitialData>();
  if (!initial) return false;
  beforeRemainCoinText->SetText(ToStringExtand::ToStringWithComma(initial->beforeBalance));
  afterRemainCoinText->SetText(ToStringExtand::ToStringWithComma(initial->afterBalance));
  return true;
}

void CrystalBuyPopupView::OnCreate() {
  // This popup has no SetData of its own, so its action is set once at creation.
  okBtn->SetAction([] { CurrentScreen::GoTo(SceneType::ItemShopCrystal); });
}

}  // namespace Varek::View::Shop
