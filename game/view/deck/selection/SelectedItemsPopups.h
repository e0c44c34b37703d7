#pragma once
#include "engine/ui/control/ScrollView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/selection/NumberedSelection.h"
#include "game/view/deck/selection/SelectedContents.h"

namespace Varek::View::Deck {

// Shows at length what has been ticked in a multiple selection. The player unticks in a copy of the list, which the
// screen gets when the popup is confirmed; the popup then closes by itself.
class SelectedItemsPopup : public PopupView, public IItemPartsClickEventHandler {
 public:
  void OnClickItem(int id) override;

 protected:
  void OnCreate() override;
  // One of the contents' views; behind the last comes the first.
  void ShowView(int viewType);

  virtual int ViewCount() const = 0;
  virtual std::string NameOfView(int viewType) const = 0;
  virtual void HandOver(SceneObject& screen) = 0;

  WIRED(ScrollView, scrollView);
  NumberedSelection selection;
  std::vector<Ref<SelectedContent>> contents;

 private:
  WIRED(Text, titleText);
  WIRED(View::Common::ScreenButton, switchViewButton);
  WIRED(HidePagePopupButton, closeButton);
  WIRED(HidePagePopupButton, executeButton);
  int view = 0;
};

// "SelectedCardPopup", for a screen that is an IDeckEventHandler.
class SelectedCardPopup : public SelectedItemsPopup,
                          public Card::ICardViewClickEventHandler,
                          public Card::ICardViewPressEventHandler {
 public:
  struct InitData {
    std::vector<int> selectedCardDataIdList;
    std::vector<Ptr<CardModel>> cardModelList;
  };

  bool SetData(const BaseInitialData& data) override;
  void OnClickCard(int cardMstId, int cardDataId, Ref<Component> tile) override { OnClickItem(cardDataId); }
  void OnPressCard(int cardMstId, int cardDataId, Ref<Component> tile) override { OnClickItem(cardDataId); }

 private:
  int ViewCount() const override { return static_cast<int>(SelectedCardViewType::LimitBreak) + 1; }
  std::string NameOfView(int viewType) const override;
  void HandOver(SceneObject& screen) override;

  WIRED_TEMPLATE(SelectedCardContent, contentTemplate);
};

// "SelectedSupportJobPopup", for a screen that is an IMultiSupportJobSelectStatusEventHandler.
class SelectedSupportJobPopup : public SelectedItemsPopup,
                                public ISupportJobPartsClickEventHandler,
                                public ISupportJobPartsPressEventHandler {
 public:
  struct InitData {
    std::vector<int> selectedSupportCharacterMstIdList;
    CharacterModels characterModelList;
    int hpBonusByDeckEditSupportJob{};
  };

  bool SetData(const BaseInitialData& data) override;
  void OnClickSupportJob(int index, Ptr<CharacterModel> job) override { OnClickItem(job->CharacterMstId()); }
  void OnPressSupportJob(Ptr<CharacterModel> job) override { OnClickItem(job->CharacterMstId()); }

 private:
  int ViewCount() const override { return static_cast<int>(SelectedSupportJobViewType::Status) + 1; }
  std::string NameOfView(int viewType) const override;
  void HandOver(SceneObject& screen) override;

  WIRED_TEMPLATE(SelectedSupportJobContent, contentTemplate);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::SelectedCardPopup;
using View::Deck::SelectedSupportJobPopup;
}  // namespace Varek
