/*
 * Lets the player pick cards to put into the storage, take out of it or sell from it. AcceptPick
 * decides whether a card may join the picks, Request sends the ids to the server, and the answer
 * becomes an outcome. The two moving screens share a check of the slots on the side the cards go
 * to, and offer an expansion when those are full. Selling needs no room and turns away protected
 * cards instead.
 */
#include "game/controller/storage/StorageControllers.h"

#include "game/config/storage/StorageConfig.h"
#include "game/controller/shop/ShopTransitions.h"
#include "game/net/storage/StorageApi.h"
#include "game/view/card_sale/CardConfirmPopups.h"

namespace Varek::Controller::Common {

SCENE("StorageStoreCardSelection", StorageStoreCardSelectionController);
SCENE("StorageRestoreCardSelection", StorageRestoreCardSelectionController);
SCENE("StorageSellCardSelection", StorageSellCardSelectionController);

// Names the slots of a tab for the texts about a lack of room at hand. The Japanese text is itself
// the key of the localization.
static std::string TabTitleText(CollectionObjectType tab) {
  switch (tab) {
    case CollectionObjectType::Weapon: return LocalizationManager::LocalizeScript("武器所持枠");
    case CollectionObjectType::Protector: return LocalizationManager::LocalizeScript("防具所持枠");
    case CollectionObjectType::NightMare: return LocalizationManager::LocalizeScript("ナイトメア所持枠");
    case CollectionObjectType::Material: return LocalizationManager::LocalizeScript("その他所持枠");
    case CollectionObjectType::Character:
    case CollectionObjectType::NightmareSearch:
    case CollectionObjectType::RoyalUserService:
    case CollectionObjectType::RecycleGacha:
    case CollectionObjectType::LimitBreakGachaWeapon:
    case CollectionObjectType::LimitBreakGachaNightmare:
    case CollectionObjectType::BattleCharacterMultiple: break;  // no tabs of the storage
  }
  // Reached by the types listed without a tab, which get an empty title.
  return "";
}

// The list shows where the cards are now. If it lists stored cards, the move takes them out, so
// the restore popup is the one to confirm.
void StorageMoveScreen::OnClickStorageConfirmPopupButton() {
  OnShowPopup(mainView->ListsStored() ? StorageConfig::StorageRestoreConfirmPopupName
                                      : StorageConfig::StorageStoreConfirmPopupName,
              View::CardSale::CardConfirmPopup::InitData{picks});
}

// Tells whether one more card may be picked; on false the player has already been told why. With
// three cards picked it asks the destination for HasRoomAfter(3). Without room, slots that can't
// grow lead to a plain refusal and the others to an offer to expand. The pick is refused even if
// the player takes the offer, because accepting leaves for the expansion.
bool StorageMoveScreen::CheckRoom(std::string atLimit, std::string offerToExpand) {
  const Slots slots = Destination();
  if (slots.HasRoomAfter(picks.size())) return true;
  if (!slots.CanExpand()) return Refuse(std::move(atLimit));
  OnShowPopup(CommonQuestionPopupName, GeneralPopupView::InitData{.description = std::move(offerToExpand),
                                                                  .okAct = {this, &StorageMoveScreen::MoveToExpansion},
                                                                  .isAndroidBackEnable = true});
  return false;
}

// The argument is true when the cards go into the storage and false when they come out, so the
// slots that get expanded are those that were full.
void StorageMoveScreen::MoveToExpansion() { StartTask(ShopTransitions::ToCardSlots(!mainView->ListsStored())); }

// The card's own obstacles come before the room. Otherwise a player with full slots would be
// offered an expansion for a card that can't be stored anyway.
bool StorageStoreCardSelectionController::AcceptPick(const CardModel& card) {
  if (card.IsDeck()) return Refuse(StorageConfig::CardInUseDeckCannotSelectText());
  if (card.IsNightmareSearch()) return Refuse(StorageConfig::CardNightmareSearchCannotSelectText());
  return CheckRoom(StorageConfig::StorageStoreMaxText(), StorageConfig::StorageStoreMaxExpansionText());
}

// Errors go to ShowErrorsAndRestart, and OutcomeOf turns the answer into what Message puts into
// words.
RoutineOf<CardPickScreen::Outcome> StorageStoreCardSelectionController::Request(std::vector<int> ids) {
  co_return OutcomeOf(co_await StorageApi::StoreCard({ids}, {}, ShowErrorsAndRestart()));
}

// Outcomes other than Done share the text of a move that wasn't completed.
std::string StorageStoreCardSelectionController::Message(Outcome outcome) const {
  return outcome == Outcome::Done ? StorageConfig::StorageStoreComplateText()
                                  : StorageConfig::StorageStoreNoComplateText();
}

// The card itself doesn't matter here, just the room at hand. The texts name the slots of the tab
// that is open.
bool StorageRestoreCardSelectionController::AcceptPick(const CardModel&) {
  const auto title = TabTitleText(objectType);
  return CheckRoom(StorageConfig::StorageRestoreMaxText(title), StorageConfig::StorageRestoreMaxExpansionText(title));
}

RoutineOf<CardPickScreen::Outcome> StorageRestoreCardSelectionController::Request(std::vector<int> ids) {
  co_return OutcomeOf(co_await StorageApi::RestoreCard({ids}, {}, ShowErrorsAndRestart()));
}

std::string StorageRestoreCardSelectionController::Message(Outcome outcome) const {
  return outcome == Outcome::Done ? StorageConfig::StorageRestoreComplateText()
                                  : StorageConfig::StorageRestoreNoComplateText();
}

// Given by position: first the popup for picks that include high rarity, then the usual
// confirmation.
CardSellingScreen::PopupNames StorageSellCardSelectionController::Popups() const {
  return {StorageConfig::StorageHighRarityIncludedPopupName, StorageConfig::StorageSellConfirmPopupName};
}

bool StorageSellCardSelectionController::AcceptPick(const CardModel& card) {
  // Refuse runs for protected cards alone, and its result is then the answer.
  return !card.IsProtect() || Refuse(StorageConfig::CardLockCannotSelectSellText());
}

RoutineOf<CardPickScreen::Outcome> StorageSellCardSelectionController::Request(std::vector<int> ids) {
  co_return OutcomeOf(co_await StorageApi::SellCard({ids}, {}, ShowErrorsAndRestart()));
}

}  // namespace Varek::Controller::Common
