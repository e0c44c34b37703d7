/*
 * Declares the collection screen, which turns the events of tabs, popups and list cells into calls
 * on one CollectionParts. The handlers for the five kinds meet in SwitchCollectionObjectTypeView,
 * and those for a confirmed filter or order in ShowList. The screen itself holds little: the
 * loaded entries and the kind now shown.
 */
#pragma once
#include "game/controller/collection/CollectionParts.h"
#include "game/controller/common/BaseController.h"
#include "game/event_handler/card/CardListEvents.h"
#include "game/event_handler/character/CharacterListEvents.h"
#include "game/view/common/button/TransitionButtons.h"

namespace Varek::Controller::Collection {

// The screen "Collection": all cards, jobs and units of the game, those that the player has had in colour. Details open
// above it.
class CollectionController : public BaseController,
                             public ICollectionEventHandler,
                             public ICardRefineEventHandler,
                             public ICardSortEventHandler,
                             public ICharacterRefineEventHandler,
                             public ICharacterSortEventHandler,
                             public EventHandler::Character::ICharacterPartsClickEventHandler {
 public:
  using Settings = Model::Card::CardListExtensionModel;

  // Open starts the transition itself once the data is there, so the base must not do it earlier.
  bool IsAutoTransition() const override { return false; }

  void OnWeaponButtonClicked() override { SwitchCollectionObjectTypeView(CollectionObjectType::Weapon); }
  void OnProtectorButtonClicked() override { SwitchCollectionObjectTypeView(CollectionObjectType::Protector); }
  void OnNightMareButtonClicked() override { SwitchCollectionObjectTypeView(CollectionObjectType::NightMare); }
  void OnCharacterButtonClicked() override { SwitchCollectionObjectTypeView(CollectionObjectType::Character); }
  void OnBattleCharacterMultipleButtonClicked() override {
    SwitchCollectionObjectTypeView(CollectionObjectType::BattleCharacterMultiple);
  }
  void SwitchCollectionObjectTypeView(CollectionObjectType type);

  void OnRefineButtonClicked();
  void OnSortButtonClicked();
  // The settings passed in are not used. ShowList makes the parts read them from their repository
  // again, so they have to be stored there before this is called.
  void OnRefineOkButtonClicked(const Settings&) override { ShowList(); }
  void OnCardSortOkButtonClicked(const Settings&) override { ShowList(); }
  void OnCharacterRefineOkButtonClicked() override { ShowList(); }
  void OnCharacterSortOkButtonClicked() override { ShowList(); }

  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> view) override;
  void OnClickCharacter(CharacterModelPtr characterModel) override;
  // A long or short touch makes no difference for jobs: both open the details.
  void OnPressCharacter(CharacterModelPtr characterModel) override { OnClickCharacter(std::move(characterModel)); }
  void OnClickBattleCharacterMultiple(CharacterModelPtr characterModel) override;

 private:
  void OnStart() override;
  Routine Open();
  // Gives false as soon as one request fails, and then nothing has been handed to the parts.
  RoutineOf<bool> SetCollectionView();
  ApiErrors OnCollectionError();
  void ShowList();
  void OpenPopup(const std::string& ofCards, const std::string& ofCharacters);
  void ShowCharacter(const CharacterModelPtr& character, CharacterModels pages);

  WIRED(Text, titleText);
  WIRED(TransitionSceneBackButton, backButton);
  WIRED(Button, refineButton);
  WIRED(Button, sortButton);
  WIRED(CollectionParts, collectionParts);  // has the names of filter and order on top of their buttons

  // Filled once by SetCollectionView; OnPressCard filters a copy of it.
  CollectionParts::Entries collectionDataModelList;
  // Decides what the first ShowList displays, so the screen opens on weapons.
  CollectionObjectType objectType = CollectionObjectType::Weapon;
};

}  // namespace Varek::Controller::Collection
