/*
 * Runs the screen on which cards are chosen for a limit-break gacha. Open loads the player's cards
 * and the pickups of the series, InitView turns them into lists and restores the earlier choice,
 * and only then does the screen come into sight. From there each click passes through
 * UpdateSelectedCardDictionnary, which keeps the map from card to place in step with footer and
 * list. Confirming shows the cards in a popup, and its OK button stores their ids for the series
 * before going back to the gacha. Any other way out leaves the stored choice as it was.
 */
#include "game/controller/gacha/LimitBreakGachaMaterialSelectionController.h"

#include <algorithm>

#include "game/asset_bundle/card/CardAssetLoader.h"
#include "game/config/gacha/GachaDefine.h"
#include "game/controller/common/screen/ScreenActions.h"
#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/card/CardDetailPopupData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/card_merge/CalcCardMergeUtil.h"
#include "game/net/gacha/GachaApi.h"
#include "game/view/card_list/CardListPopup.h"
#include "game/view/gacha/card_choice/LimitBreakGachaSelectCardConfirmPopupView.h"

namespace Varek::Controller::Gacha {

using Kind = CollectionObjectType;

SCENE("LimitBreakGachaMaterialSelection", LimitBreakGachaMaterialSelectionController);

void LimitBreakGachaMaterialSelectionController::Initialize(const BaseInitialData& data) {
  // Data of another type is ignored, and the defaults of initData stay.
  if (const auto* given = data.As<InitialData>()) initData = *given;
}

void LimitBreakGachaMaterialSelectionController::OnStart() {
  // The mask goes up before the first request, since the lists and the footer are not filled until
  // Open has got through all three.
  IEventMask::Instance()->Show(MaskType::Transition);
  StartTask(Open());
}

// Without the cards there is nothing to choose: the player is back at the gacha once that has been said.
ApiErrors LimitBreakGachaMaterialSelectionController::ShowErrorsAndLeave() {
  return Guarded(this, [this](const auto& errors) {
    // The mask from OnStart has to go first, as the player must be able to answer the popup. Its
    // callback then leads back.
    IEventMask::Instance()->Hide(MaskType::Transition);
    OnShowErrorPopup(errors, Guarded(this, [this] { OnTransitionSceneBackStart(); }));
  });
}

// The requests run one after another, and each gets its own error callback. A missing result ends
// the routine at once, so InitView works with complete data or not at all; leaving the screen is
// then up to the callback.
Routine LimitBreakGachaMaterialSelectionController::Open() {
  const auto owned = co_await CardModelRepository::GetCardModelList(ShowErrorsAndLeave());
  if (!owned) co_return;
  const auto stored = co_await CardModelRepository::GetCardModelListByStorageData(ShowErrorsAndLeave());
  if (!stored) co_return;
  const auto pickups =
      co_await GachaApi::GetLimitBreakPickupCardList({initData.gachaSeriesMstId}, {}, ShowErrorsAndLeave());
  if (!pickups) co_return;
  InitView(pickups->limitBreakPickupCardList, *owned, *stored);
  // ReachDownToButtons reads the footer's position and size, so the frame in which the views were
  // filled is allowed to end first.
  co_await EndOfFrame();
  ReachDownToButtons();
  StartTransitionInAnimation();
}

// There are more of them below two lists.
void LimitBreakGachaMaterialSelectionController::ReachDownToButtons() {
  constexpr float gap = 8;
  const Transform& buttons = footerView->GetObject().GetTransform();
  // The last argument is the upper edge of the footer plus the gap. With the footer at y 20 and
  // 100 high, it is 20 + 100 + 8 = 128.
  mainView->GetObject().GetTransform().Stretch(0, 0, 0, buttons.AnchoredPosition().y + buttons.Size().y + gap);
}

// --- What is offered

void LimitBreakGachaMaterialSelectionController::InitView(const Pickups& pickups, const CardModels& owned,
                                                          const CardModels& stored) {
  const auto type = initData.pickupType;
  // The range test relies on WeaponOnly being the lowest and BothWeaponAndNightmare the highest
  // value of the enum. A type outside is logged and then treated like weapons.
  if (type < PickupType::WeaponOnly || type > PickupType::BothWeaponAndNightmare)
    Log::Warning(GachaDefine::LimitBreakGachaMaterialSelectionLimitBreakGachaPickupTypeNotSupportedWarningText,
                 static_cast<int>(type));
  // With both kinds on offer the weapons are shown first, and the tabs lead to the other list.
  collectionObjectType =
      type == PickupType::NightmareOnly ? Kind::LimitBreakGachaNightmare : Kind::LimitBreakGachaWeapon;
  // The lists must stand before the stored choice is loaded, because LoadSelectedCardList looks up
  // each id among the cards of the main view.
  SetCollectionView(pickups, owned, stored);
  LoadSelectedCardList();
}

// Sorts the pickups into candidates, which are all cards that may be listed, and targets, which
// are those flagged as pickups. A card is dropped when it has no model or master, is not released
// or has another rarity than the selectable one.
void LimitBreakGachaMaterialSelectionController::SetCollectionView(const Pickups& pickups, const CardModels& owned,
                                                                   const CardModels& stored) {
  constexpr int rarity = GachaContext::LimitBreakGachaSelectableCardRarity;
  Cards cards;
  Pickups flagged;
  std::set<int> known;
  for (const auto& pickup : pickups) {
    // The first record of a card counts. If a later one for the same card has a different flag,
    // that flag is not looked at.
    if (!known.insert(pickup.cardMstId).second) continue;
    const auto card = CardModelRepository::GetCardModelByCardMstId(pickup.cardMstId);
    if (!card || !card->Master() || !card->IsRelease() || card->Rarity() != rarity) continue;
    cards.candidates.push_back(card);
    if (!pickup.isPickup) continue;
    cards.targets.push_back(CardModelRepository::GetCardModel(pickup.cardMstId));
    // Grows together with the targets, so both lists have the same length and order when they are
    // turned into collection data below.
    flagged.push_back(pickup);
  }
  // Has to run before the two members are copied into the cards for the view; they would be empty
  // otherwise.
  SetLimitBreakCardData(cards.candidates, owned, stored);
  cards.collectionDataModelList =
      CollectionDataModelRepository::CardMstModelToCollectionDataModel(cards.targets, flagged);
  cards.cardMstContainer = MakePtr<Model::Card::CardMstContainer>();
  // Copied and not moved, since OnConfirm needs both members again for its popup.
  cards.limitBreakUniqueCardIdMaxCountMap = limitBreakUniqueCardIdMaxCountMap;
  cards.limitBreakCardUniqueIdInDeckList = limitBreakCardUniqueIdInDeckList;
  mainView->Init(initData.pickupType, std::move(cards), collectionObjectType, GetNoDataText());
  // Gets the pickups as they came, including duplicates and cards that were filtered out, while
  // CheckKinds looks at the candidates that the main view has just received.
  CheckPickups(pickups);
  CheckKinds();
  footerView->Init(initData.pickupType);
}

void LimitBreakGachaMaterialSelectionController::SetLimitBreakCardData(const CardModels& candidates,
                                                                       const CardModels& owned,
                                                                       const CardModels& stored) {
  for (const auto& card : candidates) {
    const int id = card->CardUniqueId();
    // Cards in storage count towards the highest number of limit breaks, but only the owned list
    // is searched for a card in a deck. Both results go by unique id, whereas the choice goes by
    // master id.
    limitBreakUniqueCardIdMaxCountMap[id] = CalcCardMergeUtil::GetMaxLimitBreakCount(owned, stored, id);
    const auto isInDeck = [id](const auto& own) { return own->CardUniqueId() == id && own->IsDeck(); };
    if (std::ranges::any_of(owned, isInDeck)) limitBreakCardUniqueIdInDeckList.push_back(id);
  }
}

// A pickup that the series doesn't know can't be drawn for: the player is told, and led back to the gacha.
void LimitBreakGachaMaterialSelectionController::CheckPickups(const Pickups& pickups) {
  std::vector<int> ids;
  std::string unknown;
  const auto& known = initData.gachaPickupMstModelList;
  for (const auto& pickup : pickups) {
    const int id = pickup.cardMstId;
    ids.push_back(id);
    // Cards without the pickup flag can't be chosen, so they need not be known to the series. The
    // ids of the others are joined into one text for the popup.
    if (pickup.isPickup && std::ranges::none_of(known, [id](const auto& each) { return each->objectId == id; }))
      unknown += (unknown.empty() ? "" : GachaDefine::LimitBreakGachaMaterialSelectionGachaPickupErrorCardText) +
                 std::to_string(id);
  }
  if (!unknown.empty())
    OnShowPopup(
        CommonOKPopupName,
        GeneralPopupData{.description = Format(GachaDefine::LimitBreakGachaMaterialSelectionGachaPickupErrorText,
                                               initData.gachaSeriesMstId, unknown),
                         .okAct = Guarded(this, [this] { OnTransitionSceneStart(SceneType::GachaAnimation); })});

  // A set keeps each id once, so the difference is the number of repeats. For the ids 5, 7, 5, 5
  // it is 4 - 2 = 2.
  const auto surplus = ids.size() - std::set<int>(ids.begin(), ids.end()).size();
  if (surplus > 0) Log::Warning("{}", GachaDefine::LimitBreakGachaMaterialSelectionDuplicateWarningFormatText(surplus));
}

// Compares the candidates with the pickup type and writes warnings. No card is removed and the
// screen goes on as before. Cards of type Art are the nightmares here.
void LimitBreakGachaMaterialSelectionController::CheckKinds() {
  const auto& cards = mainView->CardModelList();
  const auto weapons = std::ranges::count(cards, CardType::Weapon, &CardModel::CardType),
             nightmares = std::ranges::count(cards, CardType::Art, &CardModel::CardType);
  // Holds when some card is of neither kind. With five cards, three weapons and one nightmare, the
  // sum is 4, and the fifth card's id is logged.
  if (weapons + nightmares != std::ssize(cards)) {
    std::string others;
    for (const auto& card : cards)
      if (card->CardType() != CardType::Weapon && card->CardType() != CardType::Art)
        others += fmt::format(" {}", card->CardMstId());
    Log::Warning("{}", GachaDefine::LimitBreakGachaMaterialSelectionOtherThanWeaponNightmareWarningText());
    Log::Warning("{}", others);
  }
  const auto type = initData.pickupType;
  if (type == PickupType::BothWeaponAndNightmare && (weapons == 0 || nightmares == 0))
    Log::Warning("{}", GachaDefine::LimitBreakGachaMaterialSelectionNotBothWeaponNightmareWarningText());
  if (type == PickupType::NightmareOnly && weapons > 0)
    Log::Warning("{}", GachaDefine::LimitBreakGachaMaterialSelectionNotOnlyNightmareWarningText());
  if (type == PickupType::WeaponOnly && nightmares > 0)
    Log::Warning("{}", GachaDefine::LimitBreakGachaMaterialSelectionNotOnlyWeaponWarningText());
}

// What the player chose the last time, as far as it is still offered.
void LimitBreakGachaMaterialSelectionController::LoadSelectedCardList() {
  using Value = Data::Gacha::LimitBreakGachaSelectedCardValue;
  limitBreakGachaSelectedCardValue = Value::GetValue();
  // A series without an entry gives a null pointer, and the loop below then runs over an empty
  // list.
  const auto* ids = Value::GetAssociatedValue(limitBreakGachaSelectedCardValue, initData.gachaSeriesMstId);
  const auto& offered = mainView->CardModelList();
  // The stored order is kept and gaps close up. If 11, 12 and 13 were stored and 12 is no longer
  // offered, 11 gets place 1 and 13 gets place 2. The test for ids already in the map matters
  // because the update works as a toggle, and a repeated id would take its card out again.
  for (const int id : ids ? *ids : std::vector<int>())
    if (!selectedCardDictionnary.contains(id) && std::ranges::count(offered, id, &CardModel::CardMstId) > 0)
      UpdateSelectedCardDictionnary(id, nullptr);
  mainView->SetCountValueView(selectedCardDictionnary);
}

// --- The lists

void LimitBreakGachaMaterialSelectionController::SwitchView(CollectionObjectType objectType) {
  collectionObjectType = objectType;
  NotifyViewChange();
}

// Also runs after filters or sorting were confirmed. The numbers are set again after SetUI because
// the tiles may show other cards by then.
void LimitBreakGachaMaterialSelectionController::NotifyViewChange() {
  mainView->SetUI(collectionObjectType, GetNoDataText());
  mainView->SetCountValueView(selectedCardDictionnary);
}

std::string LimitBreakGachaMaterialSelectionController::GetNoDataText() const {
  const auto text = [](const auto& kind) {
    return GachaDefine::LimitBreakGachaMaterialSelectionNoDataText(kind, "\n");
  };
  if (collectionObjectType == Kind::LimitBreakGachaWeapon)
    return text(GachaDefine::LimitBreakGachaMaterialSelectionWeaponText());
  if (collectionObjectType == Kind::LimitBreakGachaNightmare)
    return text(GachaDefine::LimitBreakGachaMaterialSelectionNightmareText());
  // Reached for a kind other than the two of this screen; the text is then empty.
  Log::Warning(GachaDefine::LimitBreakGachaMaterialSelectionCollectionTypeNotSupportedWarningText,
               static_cast<int>(collectionObjectType));
  return {};
}

void LimitBreakGachaMaterialSelectionController::OnRefineButtonClick() {
  OnShowPopup(CardRefinePopupName, CardListPopup::InitData{CardPageType::LimitBreakGacha, collectionObjectType});
}
void LimitBreakGachaMaterialSelectionController::OnSortButtonClick() {
  OnShowPopup(CardSortingPopupName, CardListPopup::InitData{CardPageType::LimitBreakGacha, collectionObjectType});
}

// --- The choice

void LimitBreakGachaMaterialSelectionController::OnClickCard(int cardMstId, int, Ref<Component> view) {
  // While a popup is open a click leaves the choice alone and leads to the card's details.
  if (IsOpenPopup()) return ShowCardDetail(cardMstId);
  // Candidates that are not targets are listed too, so the click must be checked here before it
  // can change the choice.
  if (std::ranges::count(mainView->TargetCardModelList(), cardMstId, &CardModel::CardMstId) == 0)
    return OnShowPopup(GachaDefine::GachaCommonPopupName,
                       GeneralPopupData{.description = GachaDefine::LimitBreakGachaMaterialSelectionCannotSelectText()},
                       {}, GachaDefine::GachaPopupResourcesPath);
  // The picture already on the tile fills the footer at once. Without a view or a CardView on it
  // the sprite is null, and the footer gets its picture when ShowSelectedCard has loaded it.
  const auto tile = view ? view->GetComponent<CardView>() : nullptr;
  UpdateSelectedCardDictionnary(cardMstId, tile ? tile->GetImageSprite() : nullptr);
  mainView->SetCountValueView(selectedCardDictionnary);
}

// A press shows details and never changes the choice. Id 0 is turned away before any lookup.
void LimitBreakGachaMaterialSelectionController::OnPressCard(int cardMstId, int, Ref<Component>) {
  if (cardMstId == 0) return;
  if (IsOpenPopup()) return ShowCardDetail(cardMstId);
  OnShowPopup(cardDetailPopupName,
              CardDetailPopupData{CardModelRepository::GetCardModel(cardMstId), CardDetailPopupType::Gacha});
}

// Nothing is stored then.
void LimitBreakGachaMaterialSelectionController::OnPressAndroidBackKey() {
  // The key is tried in steps: a mask that blocks it wins, then CloseByBackKey may use it up, and
  // only if it doesn't does the screen go back.
  if (IEventMask::Instance()->BlocksBackKey()) return;
  if (!CloseByBackKey(*this)) OnTransitionSceneBackStart();
}

void LimitBreakGachaMaterialSelectionController::ShowCardDetail(int cardMstId) {
  OnAliveTransitionSceneStart(std::string(NameOf(SceneType::CardDetail)),
                              CardDetailInitialData{.cardMstId = cardMstId, .isLimitStory = true});
}

// Works as a toggle: a chosen card is taken out, another one is added. The footer buttons follow
// the resulting count, which stays the same when the choice was already full.
void LimitBreakGachaMaterialSelectionController::UpdateSelectedCardDictionnary(int cardMstId, const SpritePtr& sprite) {
  if (selectedCardDictionnary.contains(cardMstId))
    RemoveSelectedCard(cardMstId);
  else
    AddSelectedCard(cardMstId, sprite);
  footerView->SetFooterButtons(static_cast<int>(selectedCardDictionnary.size()));
}

void LimitBreakGachaMaterialSelectionController::AddSelectedCard(int cardMstId, const SpritePtr& sprite) {
  // Places run from 1, so the next one is the current count plus 1: with two cards chosen, the new
  // card gets place 3. Beyond the limit the method returns before map, footer or text are touched.
  const int order = static_cast<int>(selectedCardDictionnary.size()) + 1;
  if (order > GachaContext::LimitBreakGachaMaxSelectableCardCount) return;
  selectedCardDictionnary[cardMstId] = order;
  footerView->SelectCard(order, sprite);
  mainView->UpdateOnlyOneViewCardSelectText(order);
  StartTask(ShowSelectedCard(cardMstId));
}

// Takes the card out and closes the gap behind it. With A, B and C at 1, 2 and 3, removing B calls
// DeselectCard(2, 3), shows a count of 2 and moves C to place 2. Count and place are read before
// the erase, as the footer needs the old values. The card must be in the map, or at() throws.
void LimitBreakGachaMaterialSelectionController::RemoveSelectedCard(int cardMstId) {
  const int count = static_cast<int>(selectedCardDictionnary.size());
  const int removed = selectedCardDictionnary.at(cardMstId);
  footerView->DeselectCard(removed, count);
  mainView->UpdateOnlyOneViewCardSelectText(count - 1);
  selectedCardDictionnary.erase(cardMstId);
  for (auto& [id, order] : selectedCardDictionnary)
    if (order > removed) order--;
}

// By the time its picture is there, the card may have moved to another place.
Routine LimitBreakGachaMaterialSelectionController::ShowSelectedCard(int cardMstId) {
  const auto picture = co_await CardAssetLoader::LoadCardSSprite(CardMstModelRepository::GetByCardMstId(cardMstId));
  // The place is looked up after the load and not passed in. A card that was third and moved up
  // gets its picture at 2, and for one that was deselected meanwhile the picture is dropped.
  const auto chosen = selectedCardDictionnary.find(cardMstId);
  if (chosen != selectedCardDictionnary.end()) footerView->SetCardImage(chosen->second, picture);
}

// Empties the choice on the screen only. The stored one stays until OK is clicked, so leaving by
// the back key brings it back the next time.
void LimitBreakGachaMaterialSelectionController::OnReset() {
  footerView->OnReset();
  mainView->UpdateOnlyOneViewCardSelectText(0);
  selectedCardDictionnary.clear();
  mainView->SetCountValueView(selectedCardDictionnary);
}

std::vector<int> LimitBreakGachaMaterialSelectionController::SelectedCardMstIds() const {
  std::vector<int> ids(selectedCardDictionnary.size());
  // Turns the map around: place 1 goes to index 0, and so on. This works because the places are 1
  // to n without gaps or repeats; a place beyond n would make at() throw.
  for (const auto& [id, order] : selectedCardDictionnary) ids.at(static_cast<size_t>(order - 1)) = id;
  return ids;
}

void LimitBreakGachaMaterialSelectionController::OnConfirm() {
  CardModels cards;
  // The popup lists the cards in the order of their choice, not in the order of ids that the map
  // has.
  for (const int id : SelectedCardMstIds()) cards.push_back(CardModelRepository::GetCardModel(id));
  OnShowPopup(GachaDefine::LimitBreakGachaSelectCardConfirmPopupName,
              LimitBreakGachaSelectCardConfirmPopupView::InitialData{cards, limitBreakUniqueCardIdMaxCountMap,
                                                                     limitBreakCardUniqueIdInDeckList});
}

void LimitBreakGachaMaterialSelectionController::OnOkButtonClick(
    Ref<LimitBreakGachaSelectCardConfirmPopupView> popupView) {
  if (!popupView) return;
  // The mask goes up before the popup closes and so covers the time until the scene changes,
  // including the wait in ReturnToGacha. Otherwise the choice could still be changed after OK.
  IEventMask::Instance()->Show(MaskType::Transition);
  OnHidePopup(popupView, Guarded(this, [this] { StartTask(ReturnToGacha()); }));
}

Routine LimitBreakGachaMaterialSelectionController::ReturnToGacha() {
  // Stored before the wait, so the new choice is in place when the gacha screen returns. The entry
  // is updated in the value that LoadSelectedCardList read.
  Data::Gacha::LimitBreakGachaSelectedCardValue::AddOrUpdateValue(limitBreakGachaSelectedCardValue,
                                                                  initData.gachaSeriesMstId, SelectedCardMstIds());
  co_await Seconds(GachaDefine::TimeToWaitBeforeReturnToLimitBreakGacha);
  OnTransitionSceneBackStart();
}

}  // namespace Varek::Controller::Gacha
