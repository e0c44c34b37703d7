// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/controller/common/BaseController.h"
#include "game/unseen/CardListPieces.h"
#include "game/view/card/CardViewList.h"
#include "game/view/card_merge/MaterialSelectionFooterParts.h"

// Screens that only keep the ids of the cards they are told of. No scene has one yet.
namespace Varek::Controller::Card {

class CardIdSelectionController : public BaseController, public ICardMergeSelectMaterialEventHandler {
 public:
  void OnSelect(int cardDataId) override;  // also a second time
  void OnUnSelect(int cardDataId) override;
  const std::vector<int>& SelectCardIdList() const { return selectCardIdList; }

 protected:
  virtual void ShowCount() {}

 private:
  WIRED(View::CardList::MaterialSelectionHeaderParts, materialSelectionHeaderParts);
  WIRED(CardViewList, materialCardGroupParts);
  std::vector<int> selectCardIdList;
};

class MaterialIdSelectionController : public CardIdSelectionController {
 protected:
  void OnStart() override;
  void ShowCount() override;

 private:
  static constexpr int materiailCountMaxValue = 20;  // only shown
  WIRED(MaterialSelectionFooterParts, materialSelectionFooterParts);
};

class EvolutionBaseSelectionController : public CardIdSelectionController {};
class LimitBreakBaseSelectionController : public CardIdSelectionController {};
class EvolutionMaterialSelectionController : public MaterialIdSelectionController {};
class LimitBreakMaterialSelectionController : public MaterialIdSelectionController {};

}  // namespace Varek::Controller::Card
