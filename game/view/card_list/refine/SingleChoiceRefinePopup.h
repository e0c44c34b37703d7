#pragma once
#include "game/event_handler/card/CardListEvents.h"
#include "game/model/card/CardListExtensionModel.h"
#include "game/view/card_list/ChoiceRow.h"
#include "game/view/common/popup/GeneralPopupView.h"

namespace Varek::View::CardList::RefinePopup {

struct CardRefineData {
  CardListExtensionModel cardListExtensionModel;
  std::vector<CardRefineType> refineType;  // by their numbers, the rows of the popup from 1 on
};

class CardRefineButton : public BaseButton<ICardRefineEventHandler> {
  void Execute(ICardRefineEventHandler&) override;
};

// A smaller filter, with at most one choice in each row. It stores nothing: who opens it reads the choices, of which 0
// is none.
class CardRefinePopupParts : public PopupView {
 public:
  bool SetData(const BaseInitialData& data) override;
  void SetButtonStatus();
  void OnSetAllResetButton();
  void OnSetAllCancelButton() { OnSetAllResetButton(); }

  int AttributeType{}, FavoriteRoleType{}, CardRarityType{}, FavoriteMemberType{}, ConsonantType{}, CardType{};

 protected:
  void OnCreate() override;

 private:
  struct Criterion {
    Ref<ChoiceRow> row;
    int* choice;
  };
  std::vector<Criterion> Criteria();
  void FitToShownRows();

  WIRED(Text, titleText);
  WIRED_LIST(ChoiceRow, rows, 6);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(CardRefineButton, okButton);
  AUTHORED(float, headHeight);
  AUTHORED(float, rowGap);
  AUTHORED(float, footHeight);
};

}  // namespace Varek::View::CardList::RefinePopup
