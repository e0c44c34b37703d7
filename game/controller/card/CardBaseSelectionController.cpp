/*
 * Lets the player pick the card that a merge, limit break, evolution or customization starts from.
 * A table holds what differs between these pages. Open loads user, cards and items, has CheckCards
 * note on the offered cards whether they can grow, then fills the list of one card type. A tap
 * reads that note and either explains the refusal or stores the card and moves on. initialData
 * carries page, card type and scroll offset, and is updated before leaving so that a return finds
 * the same place.
 */
#include "game/controller/card/CardBaseSelectionController.h"

#include "common/manager/sound/SoundManager.h"
#include "engine/core/Log.h"
#include "game/config/card_customize/CardCustomizeDefine.h"
#include "game/global/language/TextKey.h"
#include "game/manager/bgm/BgmManager.h"
#include "game/manager/common/MovieResourceManager.h"
#include "game/model/card/CardModelRepository.h"
#include "game/model/item/ItemModel.h"
#include "game/view/card_customize/CustomizeMaterialErrorPopUp.h"
#include "game/view/card_merge/ShortagePopups.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::Controller::Card {

SCENE("CardBaseSelection", CardBaseSelectionController);
SCENE("CustomizeCardSelection", CustomizeCardSelectionController);

namespace {

using PageType = CardBaseSelectionInitialData::PageType;
using Bases = CardDataModelRepository;
using Tile = CardView::Type;

constexpr TextKey betterCopyText{51387};

// What differs between the kinds of growth.
struct Page {
  CardPageType listPage;
  Tile tile;
  TextKey noDataText;
  SceneType nextScene;
  // Whether the card is listed at all; canGrow then decides what a tap on it does and, on two
  // pages, its place in the list.
  bool (*isOffered)(const CardModel&);
  bool (CardModel::*canGrow)() const;  // none: every card that is offered
  // The move to nextScene carries no card, so the choice is left here beforehand.
  void (*store)(int cardDataId);
  // 0 means no movie, which is also what the entries get that leave it out.
  int movieMstId;
};

// PageOf uses the PageType value as the index, so the entries must stand in the order of that
// enum, and a new page type needs its entry here.
constexpr Page pages[] = {
    {CardPageType::MergeBase, Tile::CardMergeBaseSelect, TextKey{20732}, SceneType::CardMerge,
     [](const CardModel& card) { return !card.IsMaxStatus(); }, nullptr,
     [](int id) { Bases::SetCardMergeBaseCardData(id, CardType::Weapon); }},
    {CardPageType::LimitBreakBase, Tile::LimitBreakBaseSelect, TextKey{20733}, SceneType::LimitBreak,
     [](const CardModel&) { return true; }, &CardModel::CanLimitBreakCache,
     [](int id) { Bases::SetLimitBreakBaseCardData(id, CardType::Weapon); }},
    {CardPageType::EvolutionBase, Tile::EvolutionBaseSelect, TextKey{20734}, SceneType::Evolution,
     [](const CardModel& card) { return static_cast<bool>(card.Slots().cardEvolutionMstModel); },
     &CardModel::CanEvolutionCache, [](int id) { Bases::SetEvolutionBaseCardData(id, CardType::Weapon); }},
    {CardPageType::ParameterCustomizeBase, Tile::CustomizeParameterBaseSelect, TextKey{22784},
     SceneType::ParameterCustomize, [](const CardModel& card) { return card.IsParameterCustomEnabled(); },
     &CardModel::CanParameterCustomizeCache, Bases::SetParameterCustomizeBaseCardDataId, 71},
    {CardPageType::SkillCustomizeBase, Tile::CustomizeSkillBaseSelect, TextKey{22784}, SceneType::SkillCustomize,
     [](const CardModel& card) { return card.IsSkillCustomEnabled(); }, &CardModel::CanSkillCustomizeCache,
     Bases::SetSkillCustomizeBaseCardDataId, 72}};

const Page& PageOf(const CardBaseSelectionInitialData& data) { return pages[static_cast<size_t>(data.pageType)]; }

CollectionObjectType ObjectTypeOf(CardType cardType) {
  if (cardType == CardType::Art) return CollectionObjectType::NightMare;
  return cardType == CardType::Protector ? CollectionObjectType::Protector : CollectionObjectType::Weapon;
}

}  // namespace

// Whoever comes through a merge screen, which banners open, before he has ever merged brings no tab.
void CardBaseSelectionController::Initialize(const BaseInitialData& data) {
  const auto* given = data.As<InitialData>();
  if (!given) return;
  // Keeps PageOf inside the table: with five entries 4 is the highest value that passes, and a
  // negative one becomes huge in the cast and is refused too.
  if (static_cast<size_t>(given->pageType) >= std::size(pages)) return Log::Error("不正なページタイプです");
  initialData = *given;
  if (initialData.cardType == CardType::None) initialData.cardType = CardType::Weapon;
}

Routine CardBaseSelectionController::Open() {
  headerParts->Initialize(initialData.pageType);
  if (initialData.pageType == PageType::Merge) ShowMiniTutorial(MiniTutorialType::CardMergeTutorial);
  if (initialData.pageType == PageType::LimitBreak) ShowMiniTutorial(MiniTutorialType::CardLimitBreakRefineTutorial);
  const bool isLoaded = co_await Load();
  if (isLoaded) CheckCards();
  // Read before OnSelectCardType, which sets it to 0. A player who left at 350 gets the list built
  // first and is then moved to 350.
  const float offset = initialData.offset;
  OnSelectCardType(static_cast<int>(initialData.cardType));
  cardViewList->scroller->SetOffset(offset);
  if (isLoaded && PlayFeatureMovie()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimationWhenAnimationFinished();
}

// The members are set only when all three fetches have succeeded. A failure leaves userModel
// empty, by which UpdateCardModelList knows that the cards are unknown; the screen still opens,
// without cards.
RoutineOf<bool> CardBaseSelectionController::Load() {
  const auto user = co_await UserModelRepository::GetUserData(ShowErrors());
  if (!user) co_return false;
  auto cards = co_await CardModelRepository::GetCardModelList(ShowErrors());
  if (!cards) co_return false;
  auto items = co_await ItemModelRepository::GetAllFromCacheOrDownload(ShowErrors());
  if (!items) co_return false;
  cardModelList = CardModelRepository::AddSpecialEffectInfoToCardModelList(std::move(*cards));
  itemModelList = std::move(*items);
  userModel = user;
  co_return true;
}

// Once for all cards; order and taps only read what the cards have noted.
void CardBaseSelectionController::CheckCards() {
  CardModel::Items materials = ItemModelRepository::GetHoldAll();
  std::erase_if(materials, [](const auto& item) { return !item->IsMergeMaterial(); });
  for (const auto& card : cardModelList) {
    if (!PageOf(initialData).isOffered(*card)) continue;
    switch (initialData.pageType) {
      // Nothing to note: the merge page has no canGrow that would read it.
      case PageType::Merge: break;
      case PageType::LimitBreak: card->CheckCanLimitBreak(materials, cardModelList); break;
      case PageType::Evolution: card->CheckCanEvolution(itemModelList, userModel->money); break;
      case PageType::ParameterCustomize: card->CheckCanParameterCustomize(itemModelList); break;
      case PageType::SkillCustomize: card->CheckCanSkillCustomize(itemModelList); break;
    }
  }
}

// The screen waits below the movie, and moves in when that has ended.
bool CardBaseSelectionController::PlayFeatureMovie() {
  const int movieMstId = PageOf(initialData).movieMstId;
  if (movieMstId == 0) return false;
  const auto movie = Model::Mst::MovieResourceMstModelRepository::GetByMstId(movieMstId);
  if (!movie || !MovieResourceManager::IsCanPlay(movie)) return false;
  SoundManager::Instance()->StopAll();
  MovieResourceManager::OnAliveTransitionPlayMovie(movie, [] { BgmManager::PlayCommon(); }, true);
  return true;
}

// Open comes through here for the first tab as well, so it takes the same steps as a later change.
// The offset goes back to 0 because a position in one type's list means nothing in another's.
void CardBaseSelectionController::OnSelectCardType(int cardType) {
  initialData.cardType = static_cast<CardType>(cardType);
  initialData.offset = 0;
  listSettings->Load(PageOf(initialData).listPage, ObjectTypeOf(initialData.cardType));
  UpdateCardModelList();
  toggleButtonList->SetButton(cardType);
  UpdateCurrentInitialData(initialData);
}

// Leaves out the player's own refinement, so that an empty result means that he has no such card,
// not that his filter hides them.
CardModels CardBaseSelectionController::OfferedCards() const {
  CardModels cards = CardListControllerExtension::RefineByWhiteCardTypeList(cardModelList, {initialData.cardType});
  std::erase_if(cards, [&](const auto& card) { return !PageOf(initialData).isOffered(*card); });
  return cards;
}

CardModels CardBaseSelectionController::GetRefinedAndSortedList() {
  const Page& page = PageOf(initialData);
  CardModels cards = RefineAndSort(OfferedCards());
  // Cards that can grow come first, and both halves keep their order: A no, B yes, C no, D yes
  // becomes B, D, A, C. Merge must stay out of this, as its canGrow is null.
  if (initialData.pageType == PageType::LimitBreak || initialData.pageType == PageType::Evolution)
    std::ranges::stable_partition(cards, [&](const auto& card) { return (*card.*page.canGrow)(); });
  return cards;
}

// Only once the cards are known can the player be told that he has none.
void CardBaseSelectionController::UpdateCardModelList() {
  const Page& page = PageOf(initialData);
  // With three offered cards that are all filtered out the player reads NothingPasses; with none
  // offered, the page's own text. After a failed load it is NothingPasses again.
  const bool hasNone = userModel && OfferedCards().empty();
  ShowTiles(GetRefinedAndSortedList(), page.tile,
            hasNone ? page.noDataText() : CardListControllerExtension::NothingPasses());
}

void CardBaseSelectionController::OnListSettingsChanged(CardListSettings::Change change) {
  if (change != CardListSettings::Change::NumberValue) return UpdateCardModelList();
  cardViewList->SwitchCardViewStatus(listSettings->Current().cardNumberViewType);
}

void CardBaseSelectionController::OnClickCard(int, int cardDataId, Ref<Component>) {
  if (IsOpenPopup()) return;
  const auto card = FindCard(cardDataId);
  if (!card) return Log::Error("装備idが存在いない");
  // A null canGrow lets each card pass, as on the merge page.
  if (const auto canGrow = PageOf(initialData).canGrow; canGrow && !(*card.*canGrow)()) return ExplainRefusal(card);
  if (initialData.pageType != PageType::LimitBreak || !HasBetterCopy(*card)) return Choose(cardDataId);
  OnShowPopup(CommonQuestionPopupName,
              GeneralPopupView::InitData{.description = betterCopyText(), .okAct = [=, this] { Choose(cardDataId); }});
}

void CardBaseSelectionController::ExplainRefusal(const Ptr<CardModel>& card) {
  switch (initialData.pageType) {
    case PageType::Merge: return;
    case PageType::LimitBreak: return Tell(card->DisableLimitBreakReason());
    case PageType::Evolution:
      return OnShowPopup(
          "MaterialShortageConfirmPopUpParts",
          MaterialShortageConfirmPopUpParts::InitData{card, userModel, itemModelList, card->DisableEvolutionReason()});
    case PageType::ParameterCustomize: return Tell(card->DisableParameterCustomizeReason());
    case PageType::SkillCustomize:
      if (card->skillCustomizeErrorTypeNum() == CardModel::skillCustomizeErrorType::OnlyText)
        return Tell(card->DisableSkillCustomizeReason());
      return OnShowPopup(CardCustomizeDefine::CustomizeMaterialErrorPopupName,
                         CustomizeMaterialErrorPopUp::InitData{card, itemModelList});
  }
}

// Tapping a level 10 card asks first if another with the same CardMstId stands at level 30 and can
// limit break too. Equal levels don't count, so the card never finds itself. The cached answers
// are there for all cards, because the limit break page offers every one to CheckCards.
bool CardBaseSelectionController::HasBetterCopy(const CardModel& card) const {
  return std::ranges::any_of(cardModelList, [&](const auto& other) {
    return other->CardMstId() == card.CardMstId() && other->CanLimitBreakCache() && other->Level() > card.Level();
  });
}

void CardBaseSelectionController::Choose(int cardDataId) {
  const Page& page = PageOf(initialData);
  page.store(cardDataId);
  // OnSelectCardType left 0 here; the current position is what Open restores on a return.
  initialData.offset = cardViewList->scroller->Offset();
  UpdateCurrentInitialData(initialData);
  OnTransitionSceneStart(page.nextScene);
}

// Back goes to the scene before only if that is one of the table's growth screens. The customize
// menu is opened as a new move, and all else, also a name that is no SceneType, ends in the merge
// menu.
void CardBaseSelectionController::OnTransitionSceneBackStart() {
  const SceneType before = ValueOf<SceneType>(GetBackScene()).value_or(SceneType::None);
  if (std::ranges::count(pages, before, &Page::nextScene)) return BaseController::OnTransitionSceneBackStart();
  OnTransitionSceneStart(before == SceneType::CustomizeMenu ? before : SceneType::MergeMenu);
}

}  // namespace Varek::Controller::Card
