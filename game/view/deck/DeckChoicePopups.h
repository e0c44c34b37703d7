#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/DeckLabels.h"
#include "game/view/deck/DeckParts.h"
#include "game/view/deck/selection/NumberedSelection.h"

// The popups of the deck list. They only collect a choice: the screen sends it, and closes them when that has worked.
namespace Varek::View::Deck {

class DeckSelectDeleteButton : public BaseButton<IDeckDeleteEventHandler> {
  void Execute(IDeckDeleteEventHandler& controller) override;
};

class DeckSubSetSelectButton : public BaseButton<IDeckGvgSubSetEventHandler> {
  void Execute(IDeckGvgSubSetEventHandler& controller) override;
};

class DeckChoicePopup : public PopupView {
 public:
  using Decks = std::vector<Ptr<DeckModel>>;

  const std::vector<int>& SelectedDeckIdList() const { return selection.Ids(); }
  virtual void OnClickSelectDeck(int deckId) = 0;

 protected:
  // Those beyond the number that the player may have are not listed.
  static Decks Listed(Decks decks);
  DeckChoiceParts& AddRow(const DeckModel& deck, const JobParts::SpecialEffects& effects);
  void SetCountValueView(bool showsNumbers);

  WIRED(Text, popupTitleValueText);
  NumberedSelection selection;

 private:
  WIRED(ScrollView, deckList);
  WIRED_TEMPLATE(DeckChoiceParts, rowTemplate);
  WIRED(HidePagePopupButton, closeButton);
  std::vector<Ref<DeckChoiceParts>> rows;
};

// "DeckOptionPopupParts": several decks to delete, or one to copy.
class DeckOptionPopupView : public DeckChoicePopup {
 public:
  enum class DeckOptionMode { Delete, Copy };
  struct InitialData {
    Decks deckDeleteModelList;
    bool isGvgOpen{};
    DeckOptionMode deckOptionMode{};
    JobParts::SpecialEffects characterAbilitySpecialEffectMstList;
  };

  bool SetData(const BaseInitialData& data) override;
  void OnClickSelectDeck(int deckId) override;
  DeckOptionMode OptionMode() const { return mode; }

 private:
  void UpdateStatusView();

  WIRED(Text, optionConfirmText);
  WIRED(DeckSelectDeleteButton, okButton);
  WIRED(Image, okDisableButton);
  DeckOptionMode mode{};
};

// "DeckSubSetSelectPopupParts": the decks that the player can change to in a guild battle.
class DeckSubSetSelectPopupView : public DeckChoicePopup {
 public:
  struct InitialData {
    Decks deckSubSetModelList;
    JobParts::SpecialEffects characterAbilitySpecialEffectMstList;
  };

  bool SetData(const BaseInitialData& data) override;
  void OnClickSelectDeck(int deckId) override;

 private:
  void UpdateStatusView();

  WIRED(DeckSubSetCountView, deckCountParts);
  WIRED(DeckSubSetSelectButton, okButton);
  int subDeckMaxCount{};
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckOptionPopupView;
using View::Deck::DeckSubSetSelectPopupView;
}  // namespace Varek
