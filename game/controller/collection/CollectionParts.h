#pragma once
#include "engine/ui/control/ListView.h"
#include "game/controller/card/CardListControllerExtension.h"
#include "game/controller/character/CharacterListControllerExtension.h"
#include "game/event_handler/collection/ICollectionEventHandler.h"
#include "game/model/tutorial/MiniTutorialModel.h"
#include "game/view/card/CardPartsList.h"
#include "game/view/character/CharacterView.h"
#include "game/view/job/CharacterListParts.h"

namespace Varek::Controller::Collection {

// Leads to one kind of things in the collection, and says how many of them the player has had.
class CollectionTab : public Component {
 public:
  void SetChosen(bool isChosen);

  WIRED(Button, offButton);
  WIRED(Image, onImage);
  WIRED(Text, nameText);
  WIRED(Text, countValueText);
};

class CollectionTabs : public Component {
 public:
  WIRED_LIST(CollectionTab, tabs, 5);
};

// Everything that the game holds, kind by kind: what the player has ever had is in colour. Each kind keeps its own
// filter and order, which are read whenever it is shown.
//
//   collectionParts->SetData(entries, masters, UserMiniTutorialDataModelRepository::GetMiniTutorialModel());
//   collectionParts->SetUI(CollectionObjectType::Weapon, noDataMessage, false);
class CollectionParts : public Component, public IListSource {
 public:
  using Entries = std::vector<CollectionDataModel>;
  using Masters = Ptr<const Model::Card::CardMstContainer>;
  using Units = BattleCharacterMultipleModelRepository::Models;
  static constexpr int cardPartNumPerCell = 5, characterPartNumPerCell = 4, battleCharacterMultiplePartNumPerCell = 4;

  void SetData(Entries collectionDataModelList, Masters cardMstContainer,
               const Model::Tutorial::MiniTutorialModel& miniTutorialModel);
  void SetMultipleBattleCharacter(const Model::Tutorial::MiniTutorialModel& miniTutorialModel);
  // With sortByEnableFirst the cards that the player has had come first.
  void SetUI(CollectionObjectType objectType, const std::string& noDataMessage, bool sortByEnableFirst);

  bool IsCardView() const { return !IsCharacterView() && !IsBattleCharacterMultipleView(); }
  bool IsCharacterView() const { return objectType == CollectionObjectType::Character; }
  bool IsBattleCharacterMultipleView() const { return objectType == CollectionObjectType::BattleCharacterMultiple; }

  // What the player has of the list that is shown, for the pages of its details.
  CardModels AcquiredCardModelList() const;
  CharacterModels AcquiredCharacterModelList() const;
  CharacterModels CharacterModelListByAcquiredBattleCharacterMultiple() const;

  int CellCount(ListView&) override { return rowCount; }
  float CellSize(ListView&, int) override;
  Ref<SceneObject> CellAt(ListView&, int cellIndex) override;

 protected:
  void OnCreate() override;

  // For lists of their own making.
  void SetCardScrollData(Entries collectionDataModelList, Masters cardMstContainer);
  virtual Ref<SceneObject> GetCardListPartsCellView(int cellIndex);
  // The masters of one row.
  std::vector<CardMstModel> CardsOf(int cellIndex) const;

  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(View::Card::CardPartsList, cardPartsList);
  WIRED(CollectionTabs, tabView);
  WIRED(Image, refineButtonOnImage);  // a filter is on
  WIRED(Text, sortValueText);

  CardPageType currentPageType = CardPageType::Collection;
  CardModels cardModelList;  // all cards, as nobody has them
  Masters cardMstContainer;

 private:
  using Jobs = CharacterListControllerExtension;
  using UnitLists = BattleCharacterMultipleListControllerExtension;

  void RefreshCardScrollView(CardType cardType, bool sortByEnableFirst);
  void ShowCharacters();
  void ShowBattleCharacterMultiples();
  void ShowHeader(bool isRefined, const std::string& order);
  void SetCount(CollectionObjectType kind, const std::set<int>& shownIds, size_t total);
  bool IsCollected(CollectionObjectType kind, int objectId) const;
  void ShowRows(size_t count, int perRow) { rowCount = (static_cast<int>(count) + perRow - 1) / perRow; }

  WIRED_SELF(CardListControllerExtension, cardListControllerExtension);
  WIRED_TEMPLATE(View::Job::CharacterListParts, characterListParts);
  WIRED_TEMPLATE(BattleCharacterMultipleListParts, battleCharacterMultipleListParts);
  WIRED(Text, noDataText);

  Entries collectionDataModelList;
  std::set<std::pair<CollectionObjectType, int>> collectedIds;  // the same, to look up
  CharacterModels characterModelList;
  Units battleCharacterMultipleModelList;
  std::map<int, Ptr<CharacterModel>> characterModelDictionary;  // by the master's id

  CollectionObjectType objectType = CollectionObjectType::Weapon;
  CardModels cardModels;
  CharacterModels characterModels;
  Units battleCharacterMultipleModels;
  int rowCount = 0;
};

}  // namespace Varek::Controller::Collection

namespace Varek {
using Controller::Collection::CollectionParts;
}  // namespace Varek
