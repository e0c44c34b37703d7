#pragma once
#include "engine/ui/control/Button.h"
#include "game/model/deck/DeckDetailModel.h"
#include "game/model/deck/DeckModel.h"
#include "game/view/deck/status/StatusRows.h"

namespace Varek::View::Deck {

// The bar of a fold-out panel: the deck's power before and after a choice.
class FoldOutHeader : public Component {
 public:
  void Show(const DeckModel& deck);

  WIRED(Button, closeButton);
  WIRED(Button, openButton);  // lies over the other one

 private:
  WIRED(Text, totalValueBeforeText);
  WIRED(Text, totalValueAfterText);
  WIRED(DifferenceLabel, totalOffset);
};

// What the choice does to a deck, under the list that it is made from. The panel is 85 high while it is closed, and
// takes the room for its block of values from the lower end of that list:
//
//   statusView->SetList(&cardViewList->GetObject());
//   statusView->ShowStatus({.editType = editType, .deckModel = deckWithDifferences});
class FoldOutStatusView : public Component {
 public:
  void SetList(const Ref<SceneObject>& list) { scrollView = list; }
  void OnOpenButtonClick() { Fold(true); }
  void OnCloseButtonClick() { Fold(false); }
  void ShowUI(float animationValue);  // from 0, closed, to 1

 protected:
  void OnCreate() override;
  void ShowBlock(const DeckModel& deck, int height);
  virtual SceneObject& Block() const = 0;

 private:
  void Fold(bool opens);

  WIRED(FoldOutHeader, header);
  Ref<SceneObject> scrollView;
  int statusDefaultH = 0;
  float takenHeight = 0;
  bool isOpened = false;
};

class DeckMultiMainSupportJobStatusValue : public Component {
 public:
  static constexpr int Height = 145;

  WIRED(DeckStatRows, stats);
  WIRED(StatusRow, maxHp);
};

class DeckMultiSupportJobStatusView : public FoldOutStatusView {
 public:
  struct InitialData {
    DeckSlotType editType = DeckSlotType::MainSupport;
    Ptr<DeckModel> deckModel;
  };

  void ShowStatus(const InitialData& data);

 private:
  SceneObject& Block() const override { return mainSupportStatus->GetObject(); }

  WIRED(DeckMultiMainSupportJobStatusValue, mainSupportStatus);
};

// Weapons have all of it, protectors only their defences, and the rest the four stats.
class DeckMultiCardStatusValue : public Component {
 public:
  WIRED(DeckStatRows, stats);
  WIRED(DeckAttributeRows, attributes);
  WIRED(Text, cardCountText);
  WIRED(Text, equipEffectText);
};

class DeckMultiCardStatusView : public FoldOutStatusView {
 public:
  struct InitialData {
    DeckSlotType editType{};
    Ptr<DeckModel> deckModel;
    int selectCount{}, selectCountMax{};
    std::string equipEffectText;
  };
  static constexpr int Status1H = 145, Status2H = 50, Status3H = 100;

  void ShowStatus(const InitialData& data);

 private:
  SceneObject& Block() const override { return status->GetObject(); }

  WIRED(DeckMultiCardStatusValue, status);
  DeckSlotType layout = DeckSlotType::MainWeapon;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckMultiCardStatusView;
using View::Deck::DeckMultiSupportJobStatusView;
}  // namespace Varek
