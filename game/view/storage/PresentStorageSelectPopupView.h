/*
 * Lets a player choose presents for storage while counting the places left for each kind of card.
 * InitialData brings the presents on offer, the user and the cards already stored. The picks
 * gather in selectedPresentDataList, which SelectedPresentDataList hands out, and IsFull compares
 * the places taken by a kind with its size.
 */
#pragma once
#include "engine/ui/control/ListView.h"
#include "game/model/card/CardModel.h"
#include "game/model/user/UserModel.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/PopupView.h"
#include "game/view/present_box/PresentBoxView.h"

namespace Varek::View::CardStorage {

// How full the warehouse is with one kind of cards.
class PresentStorageCountView : public Component {
 public:
  void SetPresentStorageCountValueTextView(int storageCountValueNum, int storageCountMaxValueNum);

 private:
  WIRED(Text, kindText);
  WIRED(Text, storageCountValueText);
};

// The player picks the presents that go straight into the warehouse. Each pick takes one place of its card's kind.
class PresentStorageSelectPopupView : public PopupView, public IPresentStorageSelection {
 public:
  struct InitialData {
    Presents presentBoxDataModelList;
    Ptr<UserModel> userModel;
    CardModels cardModelList;  // those in the warehouse
  };

  static bool IsForStorage(const PresentBoxDataModel& present);  // cards that aren't materials
  bool SetData(const BaseInitialData& data) override;
  Presents SelectedPresentDataList() const override { return selectedPresentDataList; }
  void OnPresentStorageSelectButtonClick(const PresentBox::PresentStorageView& row);
  void OnPresentStorageAllSelectButtonClick();
  bool GetStorageMax() const;
  bool GetStorageAllMax() const;
  static bool IsMaterialCard(CardType cardType);

 private:
  using Present = Ptr<PresentBoxDataModel>;
  // Both numbers start at zero, so until a kind gets its size there is no room in it.
  struct Places {
    int stored{}, size{};
  };
  // Sizes the count views as well as the places, so a kind is an index from 0 to 3 into either.
  static constexpr size_t kindCount = 4;

  void OnCreate() override;
  int Taken(size_t kind) const;
  // Tests for equality, so it relies on picking to stop at the limit: with a size of 50, 50 taken
  // is full, but 51 wouldn't be. A kind of 4 or more throws from at().
  bool IsFull(size_t kind) const { return Taken(kind) == places.at(kind).size; }
  void Pick(const Present& present);
  void ShowRow(PresentBox::PresentStorageView& row, const Present& present);
  void ShowPicks();

  WIRED(Text, titleText);
  WIRED_LIST(PresentStorageCountView, storageCountViews, kindCount);
  WIRED(ListView, scrollView);
  WIRED_TEMPLATE(PresentBox::PresentStorageView, rowTemplate);
  WIRED(Text, presentNothingText);
  WIRED(Text, alertText);
  WIRED(Button, allSelectButton);
  WIRED(Button, allSelectOffButton);
  WIRED(PresentBox::PresentBoxTransitionExpandButton, shopButton);
  WIRED(HidePagePopupButton, okButton);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(PresentBox::PresentStorageOKButton, storageButton);
  WIRED(Button, storageOffButton);
  std::array<Places, kindCount> places;
  Presents presentBoxDataModelList, selectedPresentDataList;
};

}  // namespace Varek::View::CardStorage
