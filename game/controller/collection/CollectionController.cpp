/*
 * Loads what the collection shows, hands it to CollectionParts and opens details or popups for
 * what the player touches. OnStart wires the two buttons and starts Open, which waits for the data
 * before the screen comes in. After that each change of kind, filter or order ends in ShowList,
 * which has the parts build their list anew from the data already loaded. The controller keeps its
 * own copy of the entries for the card details.
 */
#include "game/controller/collection/CollectionController.h"

#include "game/event_handler/card/CardDetailInitialData.h"
#include "game/event_handler/character/CharacterDetailInitialData.h"
#include "game/event_handler/common/IEventMask.h"
#include "game/global/ContentsBlocker.h"
#include "game/global/language/LocalizationManager.h"
#include "game/model/card/CardMstContainer.h"
#include "game/model/character/CharacterModelRepository.h"
#include "game/view/card_list/CardListPopup.h"
#include "game/view/character/CharacterListPopup.h"

namespace Varek::Controller::Collection {

SCENE("Collection", CollectionController);

using Model::Tutorial::UserMiniTutorialDataModelRepository;
using View::Character::CharacterListPopup;

void CollectionController::OnStart() {
  refineButton->onClick.Add({this, &CollectionController::OnRefineButtonClicked});
  sortButton->onClick.Add({this, &CollectionController::OnSortButtonClicked});
  StartTask(Open());
}

// The mask goes up first, so it covers the wait for the server. If loading fails the routine stops
// before the animation, and the error callback is what leads away from the screen.
Routine CollectionController::Open() {
  IEventMask::Instance()->Show(MaskType::Transition);
  if (!co_await SetCollectionView()) co_return;
  co_await EndOfFrame();
  StartTransitionInAnimation();
}

RoutineOf<bool> CollectionController::SetCollectionView() {
  const auto entries = co_await CollectionDataModelRepository::GetAll(OnCollectionError());
  // Only success matters here, since SetData takes the jobs from the repository itself.
  if (!entries || !co_await CharacterModelRepository::GetCharacterModelList(OnCollectionError())) co_return false;
  // Units are requested only where their content is available; otherwise this step is skipped and
  // does not count as a failure.
  if (ContentsBlocker::Instance().IsContentAvailable(ContentsBlocker::NewCharacterVisualChange) &&
      !co_await BattleCharacterMultipleModelRepository::GetAllFromCacheOrDownload(OnCollectionError()))
    co_return false;
  collectionDataModelList = *entries;
  // Must come before ShowList, because SetUI filters and counts the lists that SetData stores.
  collectionParts->SetData(collectionDataModelList, MakePtr<Model::Card::CardMstContainer>(),
                           UserMiniTutorialDataModelRepository::GetMiniTutorialModel());
  ShowList();
  co_return true;
}

ApiErrors CollectionController::OnCollectionError() {
  return ShowErrors([this] { OnTransitionSceneStart(SceneType::Mypage); });
}

void CollectionController::SwitchCollectionObjectTypeView(CollectionObjectType type) {
  objectType = type;
  ShowList();
}

// The false leaves cards in the chosen order, without putting those the player has had in front.
void CollectionController::ShowList() {
  collectionParts->SetUI(objectType, LocalizationManager::LocalizeScript("表示できるものがありません。"), false);
}

// --- Filter and order

void CollectionController::OnRefineButtonClicked() { OpenPopup(CardRefinePopupName, "DeckCardRefinePopupParts"); }
void CollectionController::OnSortButtonClicked() { OpenPopup(CardSortingPopupName, "DeckCardSortingPopupParts"); }

// Three kinds of view share two popups: cards get one, jobs and units the other, where the id
// tells whose settings are edited.
void CollectionController::OpenPopup(const std::string& ofCards, const std::string& ofCharacters) {
  if (collectionParts->IsCardView())
    return OnShowPopup(ofCards, View::CardList::CardListPopup::InitData{CardPageType::Collection, objectType});
  OnShowPopup(ofCharacters,
              CharacterListPopup::InitData(collectionParts->IsCharacterView()
                                               ? CharacterListExtensionMstId::CollectionCharacter
                                               : CharacterListExtensionMstId::CollectionMultipleSelection));
}

// --- Details

void CollectionController::OnPressCard(int cardMstId, int, Ref<Component>) {
  if (cardMstId == 0) return;
  // The cast relies on card types and collection types having equal values for the same kind.
  const auto type = static_cast<CollectionObjectType>(CardMstModelRepository::GetByCardMstId(cardMstId)->cardType);
  auto entries = collectionDataModelList;
  // Works on a copy, so the full list stays whole for the next press. After a press on a weapon
  // only weapon entries go along.
  std::erase_if(entries, [type](const auto& entry) { return entry.ObjectType() != type; });
  OnAliveTransitionSceneStart("CardDetail",
                              CardDetailInitialData{.cardMstId = cardMstId,
                                                    .collectionDataItr = std::move(entries),
                                                    .cardModelList = collectionParts->AcquiredCardModelList()});
}

void CollectionController::OnClickCharacter(CharacterModelPtr character) {
  ShowCharacter(character, collectionParts->AcquiredCharacterModelList());
}

void CollectionController::OnClickBattleCharacterMultiple(CharacterModelPtr character) {
  ShowCharacter(character, collectionParts->CharacterModelListByAcquiredBattleCharacterMultiple());
}

void CollectionController::ShowCharacter(const CharacterModelPtr& character, CharacterModels pages) {
  if (!character) return;
  OnAliveTransitionSceneStart("CharacterDetail",
                              CharacterDetailInitialData{.characterMstId = character->CharacterMstId(),
                                                         .characterDataId = character->CharacterDataId(),
                                                         .characterModelList = std::move(pages)});
}

}  // namespace Varek::Controller::Collection
