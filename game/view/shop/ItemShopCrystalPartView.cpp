/*
 * Shows one store product as a row, either crystals or a pass, depending on whether Initialize was
 * given the passes. Initialize stores the data and puts the row in a neutral state;
 * SetCommonInformation, SetBadge and SetCampaignInformation then fill it from those stored fields.
 * The deadline and count labels are shared by several steps, so a later call can replace or hide
 * what an earlier one wrote. For passes, the state of the player's own passes also decides the
 * picture, the button's label and whether the button is blocked.
 */
#include "game/view/shop/ItemShopCrystalPartView.h"

#include "common/util/DateUtil.h"
#include "framework/http/util/ServerTime.h"
#include "framework/purchase/PurchaseGameLibManagers.h"
#include "game/asset_bundle/item/ItemAssetLoader.h"
#include "game/config/ViewDefine.h"
#include "game/global/language/TextKey.h"
#include "game/view/common/LocalImageAssetProvider.h"

namespace Varek::View::Shop {

using enum RoyalUserType;

namespace {

constexpr TextKey countLeftText{21245}, expiredText{21247}, buyText{19330}, heldText{22816};
// The two limits in days keep a distant deadline off the row; an end more than yearsWithoutEnd
// ahead counts as no end for the limited campaigns.
constexpr int daysAsNew = 3, mostDaysToLimit = 60, mostDaysOfFirstOffer = 365, yearsWithoutEnd = 10;

template <class... Numbers>
std::string Script(const char* words, const Numbers&... numbers) {
  // The words are localized before the numbers go in, so the lookup does not depend on the
  // numbers. A translation has to keep the numbered placeholders.
  return Format(LocalizationManager::LocalizeScript(words), numbers...);
}

// Whole days are compared: with a limit of 60, an end 60 days and 23 hours away still passes. A
// past end gives a negative number and passes too, so that it can be shown as expired.
bool IsWithin(DateTime end, int days) { return (-DateUtil::GetElapsedTimeSince(end)).Days() <= days; }

}  // namespace

void ItemShopBuyCrystalPopupButton::Execute(IItemShopCrystalEventHandler& controller) {
  controller.OnClickProduct(GetComponentInParent<ItemShopCrystalPartView>()->GetProduct());
}

ItemShopCrystalPartView::SaleType ItemShopCrystalPartView::SaleTypeOf(const Product& product) {
  return Purchase::PurchaseGameLibProductManager::GetProductSaleType(product.getCampaignMode(), product.getConsumable(),
                                                                     product.getLimitedCount());
}

std::optional<DateTime> ItemShopCrystalPartView::TimeOf(const std::string& text) {
  const auto time = DateTime::Parse(text);
  // Missing or unreadable text ends here; callers treat the empty result as having no deadline.
  if (!time) return {};
  return ServerTime::GetConvertTimeFromJst(*time);
}

std::string ItemShopCrystalPartView::CreateDaysLeftText(DateTime end) {
  const TimeSpan left = -DateUtil::GetElapsedTimeSince(end);
  // Takes the largest unit that is not zero and drops the smaller ones: 0 days, 5 hours and 30
  // minutes reads as 5 hours. Once the end has passed that first number is negative, and at the
  // very second all are zero; both read as expired.
  for (const auto& [number, words] : {std::pair{left.Days(), "あと{0}日"},
                                      {left.Hours(), "あと{0}時間"},
                                      {left.Minutes(), "あと{0}分"},
                                      {left.Seconds(), "あと{0}秒"}})
    if (number != 0)
      return number > 0 ? Script(words, ViewDefine::ColorText(std::to_string(number), ViewDefine::labelRedColor))
                        : expiredText();
  return expiredText();
}

void ItemShopCrystalPartView::Initialize(const Product& newProduct, PassesPtr passes, const std::string& description,
                                         const std::string& icon) {
  product = newProduct;
  royalUserServiceDataModel = std::move(passes);
  productDescription = description;
  productIconResourceString = icon;
  // SetCommonInformation relies on this type, so it is worked out here, after both the product and
  // the passes are stored.
  royalUserType =
      royalUserServiceDataModel ? royalUserServiceDataModel->GetRoyalUserType(product.getProductId()) : None;
  itemShopPriceText->SetText("-");
  for (const auto& text : {itemShopDayLimitText.Get(), itemShopNumberLimitText.Get()}) Show(*text, "");
  for (const auto& badge :
       {itemShopNewBadgeImage.Get(), itemShopSaleBadgeImage.Get(), itemShopIncreaseBadgeImage.Get()})
    badge->GetObject().SetActive(false);
  announceButton->SetData(0);
}

void ItemShopCrystalPartView::SetCommonInformation() {
  if (royalUserServiceDataModel) {
    SetInfomation(royalUserType);
    SetItemShopDayLimitText(false);
  } else {
    // Crystals load their icon asynchronously; when the load yields no sprite, the local crystal
    // picture takes its place.
    LoadIcon(iconLoad, productIconResourceString, ItemAssetLoader::LoadShopIconItemSprite(productIconResourceString),
             [this](const SpritePtr& icon) {
               if (icon)
                 itemShopIconImage->SetSprite(icon);
               else
                 SetCrystalImage();
             });
  }
  itemShopNameText->SetText(product.getName());
  // The server's description wins. An id without one arrives as empty text and falls back to the
  // store's own.
  itemShopDescriptionText->SetText(productDescription.empty() ? product.getDescription() : productDescription);
  itemShopPriceText->SetText(product.getFormattedPrice());
}

void ItemShopCrystalPartView::SetCrystalImage() {
  itemShopIconImage->SetSprite(LocalImageAssetProvider::GetCrystalLargeImage());
}

void ItemShopCrystalPartView::SetBadge(SaleType type) {
  const auto start = DateTime::Parse(product.getStartDatetime());  // in UTC, as it has its offset
  // A product that started two days ago is new, one that started exactly three days ago is not.
  // Without a readable start the badge stays off.
  itemShopNewBadgeImage->GetObject().SetActive(start && start->AddDays(daysAsNew) > ServerTime::UtcNow());
  itemShopSaleBadgeImage->GetObject().SetActive(type == SaleType::PriceDown);
  itemShopIncreaseBadgeImage->GetObject().SetActive(type == SaleType::Increase);
}

// --- Offers

void ItemShopCrystalPartView::SetCampaignInformation(SaleType type) {
  const std::string &limit = product.getLimitedDatetime(), &end = product.getEndDatetime();
  // This first deadline is provisional: the switch may replace it with the end of the campaign or
  // hide it. Exception keeps it as it is.
  ShowTimeLeft(limit, mostDaysToLimit);
  ShowCountLeft();
  switch (type) {
    using enum SaleType;
    case CampaignNone: return SetItemShopDayLimitText(false);
    case FirstLimited: return ShowTimeLeft(end, mostDaysOfFirstOffer);
    // Without the limit in days, so a deadline more than 60 days away appears here as well.
    case CountLimited: return ShowTimeLeft(limit);
    case Increase:
    case PriceDown: return ShowTimeLeft(end);
    case IncreaseLimited:
    case PriceDownLimited: {
      ShowTimeLeft(end);
      const auto last = TimeOf(end);
      // Has to follow ShowTimeLeft, which would turn the label on again.
      if (last && *last > ServerTime::Now().AddYears(yearsWithoutEnd)) SetItemShopDayLimitText(false);
      return;
    }
    case Exception: return;
  }
}

void ItemShopCrystalPartView::ShowTimeLeft(const std::string& text, int mostDays) {
  const auto end = TimeOf(text);
  if (end && IsWithin(*end, mostDays)) Show(*itemShopDayLimitText, CreateDaysLeftText(*end));
}

void ItemShopCrystalPartView::ShowCountLeft() {
  // A count of zero leaves the label alone, so a held pass keeps the text from
  // ShowWhenHeldPassCanBeBought.
  if (product.getLimitedCount() > 0) Show(*itemShopNumberLimitText, countLeftText(product.getLimitedCount()));
}

// --- Passes

// Whoever holds the gold pass sees its picture on each. With the first one, too, the others are for sale to him until
// the gold sale ends; without it none is.
void ItemShopCrystalPartView::SetInfomation(RoyalUserType type) {
  const auto& passes = *royalUserServiceDataModel;
  const bool holdsGold = passes.IsGoldRoyalUser(), isHeld = passes.EnabledRoyalUserService(type);
  const bool isHeldGold = holdsGold && passes.isGoldRoyalPurchase(product.getProductId());
  const RoyalUserType shown = holdsGold ? Gold : type;
  if (const auto picture = LocalImageAssetProvider::GetRoyalUserImage(static_cast<int>(shown)))
    itemShopIconImage->SetSprite(picture);
  buyButtonObj->SetLabel(isHeld || isHeldGold ? heldText() : buyText());
  // The order matters: a pass that is itself held shows its remaining time and is not blocked
  // here, even for a gold holder.
  if (isHeld)
    ShowWhenHeldPassCanBeBought(passes.GetValidTime(type));
  else if (holdsGold && passes.EnabledRoyalUserService(First))
    StartTask(WatchGoldSale());
  else if (holdsGold)
    Block();
  announceButton->SetData(passes.GetAnnounceMstId(shown));
}

void ItemShopCrystalPartView::ShowWhenHeldPassCanBeBought(DateTime end) {
  const TimeSpan left = -DateUtil::GetElapsedTimeSince(end);
  Show(*itemShopNumberLimitText,
       left.Days() >= 1 ? Script("※ 残り{0}日で再購入可能", left.Days())
                        : Script("※ 残り{0}時間{1}分{2}秒で再購入可能", left.Hours(), left.Minutes(), left.Seconds()));
}

void ItemShopCrystalPartView::Block() {
  buyButtonView->SetDisable();
  buyButtonView->SetEnableColorOnlyTextVerDarkBrown();
}

Routine ItemShopCrystalPartView::WatchGoldSale() {
  // If the sale is already over, the condition holds from the start and the row is blocked without
  // a wait.
  co_await Until([this] { return ServerTime::Now() >= royalUserServiceDataModel->GoldSaleEndTime(); });
  Block();
}

}  // namespace Varek::View::Shop
