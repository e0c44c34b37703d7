/*
 * Holds what the growth screens share: loading the player's data, finding the stored base card,
 * and leading back to the list where a base is chosen. A table maps each PageType to the place
 * where its base is stored, so the methods need no switch of their own. FindBase relies on the
 * card list that Load has filled. The stored card type outlives the card itself and decides which
 * tab the selection opens on.
 */
#include "game/controller/card/CardGrowthScreen.h"

#include <ranges>

#include "engine/core/Log.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/item/ItemModel.h"

namespace Varek::Controller::Card {

namespace {

using Bases = CardDataModelRepository;
using PageType = CardBaseSelectionInitialData::PageType;

// Where a kind of growth keeps its base. Only weapons are customised.
struct Storage {
  // Returns 0 while no base is stored.
  int (*id)();
  CardType (*type)();
  void (*store)(int cardDataId, CardType cardType);
};

CardType AlwaysWeapon() { return CardType::Weapon; }

// The rows are in the order of PageType and are indexed by its number without a check. A new or
// moved enumerator needs the same change here, or a screen would read and write the base of
// another kind of growth.
const Storage& StorageOf(PageType pageType) {
  static constexpr Storage storages[] = {
      {Bases::GetCardMergeBaseCardDataId, Bases::GetCardMergeBaseCardType, Bases::SetCardMergeBaseCardData},
      {Bases::GetLimitBreakBaseCardDataId, Bases::GetLimitBreakBaseCardType, Bases::SetLimitBreakBaseCardData},
      {Bases::GetEvolutionBaseCardDataId, Bases::GetEvolutionBaseCardType, Bases::SetEvolutionBaseCardData},
      {Bases::GetParameterCustomizeBaseCardDataId, AlwaysWeapon,
       [](int id, CardType) { Bases::SetParameterCustomizeBaseCardDataId(id); }},
      {Bases::GetSkillCustomizeBaseCardDataId, AlwaysWeapon,
       [](int id, CardType) { Bases::SetSkillCustomizeBaseCardDataId(id); }}};
  return storages[static_cast<size_t>(pageType)];
}

bool IsCustomising(PageType pageType) {
  return pageType == PageType::ParameterCustomize || pageType == PageType::SkillCustomize;
}

}  // namespace

int CardGrowthScreen::StoredBase() const { return StorageOf(pageType).id(); }
// For the two customising pages the type is dropped, since their row always answers Weapon.
void CardGrowthScreen::StoreBase(int cardDataId, CardType cardType) { StorageOf(pageType).store(cardDataId, cardType); }

SceneType CardGrowthScreen::Menu() const {
  return IsCustomising(pageType) ? SceneType::CustomizeMenu : SceneType::MergeMenu;
}

// The cards and items are put into the members only after all three requests have succeeded, so a
// failed load never leaves a new card list beside old items. userModel is set at once and may be
// new even if the rest fails.
RoutineOf<bool> CardGrowthScreen::Load() {
  userModel = co_await UserModelRepository::GetUserData(ShowErrorsAndLeave());
  if (!userModel) co_return false;
  auto cards = co_await CardModelRepository::GetCardModelList(ShowErrorsAndLeave());
  if (!cards) co_return false;
  auto items = co_await ItemModelRepository::GetAllFromCacheOrDownload(ShowErrorsAndLeave());
  if (!items) co_return false;
  cardModelList = std::move(*cards);
  itemModelList = std::move(*items);
  co_return true;
}

Ptr<CardModel> CardGrowthScreen::GetCardModel(int cardDataId) const {
  const auto card = std::ranges::find(cardModelList, cardDataId, [](const auto& card) { return card->CardDataId(); });
  return card == cardModelList.end() ? nullptr : *card;
}

// Fails if no id is stored, if the card is no longer in the list, or if the screen refuses it as a
// base; baseCardModel then keeps its old value.
bool CardGrowthScreen::FindBase() {
  const int stored = StoredBase();
  const auto card = stored == 0 ? nullptr : GetCardModel(stored);
  if (!card || !IsBase(*card)) return false;
  baseCardModel = card;
  // Stores the same id again with the type that the card really has, so that the selection later
  // opens on the right tab.
  StoreBase(stored, card->CardType());
  return true;
}

static const char* ChoiceOf(PageType pageType) {
  return IsCustomising(pageType) ? "CustomizeCardSelection" : "CardBaseSelection";
}

// The list is where the player left it, if he was on this tab.
static CardBaseSelectionInitialData ChoiceData(PageType pageType, CardType tab) {
  for (const auto& entry : std::views::reverse(BaseController::queueDatas()))
    if (const auto* left = entry.initial.As<CardBaseSelectionInitialData>())
      return {pageType, tab, left->pageType == pageType && left->cardType == tab ? left->offset : 0};
  return {pageType, tab};
}

// Steps in only for the selection screen of this kind of growth and passes other scenes on
// unchanged. The second call has initial data as its argument, so it picks another overload and
// doesn't come back here.
void CardGrowthScreen::OnTransitionSceneStart(const std::string& sceneName, LoadMode mode, Callback<> callback) {
  if (sceneName != ChoiceOf(pageType))
    return GrowthScreen::OnTransitionSceneStart(sceneName, mode, std::move(callback));
  // The loaded card knows its type best; the stored one serves while there is no base.
  const CardType type = baseCardModel ? baseCardModel->CardType() : StorageOf(pageType).type();
  OnTransitionSceneStart(sceneName, ChoiceData(pageType, type), std::move(callback));
}

void CardGrowthScreen::OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) {
  // The protect icon on the detail page is offered only from evolution and skill customising.
  const bool isShowProtectIcon = pageType == PageType::Evolution || pageType == PageType::SkillCustomize;
  OnPressCardInternal(cardMstId, cardDataId, std::move(view), true, false, isShowProtectIcon);
}

void CardGrowthScreen::OnPressAndroidBackKey() {
  // A popup that is open during the presentation still gets the key, since only the bare animation
  // swallows it.
  if (IsCustomising(pageType) && IsGrowing() && !IsOpenPopup()) return Log::Debug("アニメーション中は無効");
  GrowthScreen::OnPressAndroidBackKey();
}

// Its tab is that of the card that is gone. From the skills, the player comes to the list with all tabs.
void CardGrowthScreen::ChooseBase() {
  const char* choice = pageType == PageType::SkillCustomize ? "CardBaseSelection" : ChoiceOf(pageType);
  RemoveCurrentQueueData();
  // Goes straight to the overload with data, because the one by name would take the tab from
  // baseCardModel. The queue entry of this screen is removed first, so the search in ChoiceData no
  // longer meets it.
  OnTransitionSceneStart(choice, ChoiceData(pageType, StorageOf(pageType).type()));
  // Must come after ChoiceData, which still reads the old type for the tab. The id stays and only
  // the type goes back to Weapon, so a later visit without a base starts on the weapons.
  if (pageType == PageType::LimitBreak || pageType == PageType::Evolution) StoreBase(StoredBase(), CardType::Weapon);
}

}  // namespace Varek::Controller::Card
