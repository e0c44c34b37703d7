#pragma once
#include "game/view/card/CardView.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/deck/DeckButtons.h"
#include "game/view/deck/detail/DeckCardSkillDetailParts.h"
#include "game/view/deck/status/DeckStatusConfirmInitialData.h"
#include "game/view/deck/status/DeckStatusConfirmView.h"

namespace Varek::View::Deck {

class DeckStatusConfirmPages : public Component {
 public:
  WIRED(DeckStatusConfirmView, deckStatusConfirmView);
  WIRED(DeckCardSkillDetailParts, deckCardSkillDetailParts);
};

class DeckStatusConfirmScrollView : public ScrollView {
 public:
  WIRED_AS(DeckStatusConfirmPages, pages, "content");
};

// Shows what a change of cards does to a deck before it is made: a page of numbers, and for one card a page of skills.
class DeckStatusConfirmPopUpParts : public PopupView {
 public:
  using InitialData = DeckStatusConfirmInitialData;
  static constexpr int maxDispSkillNumWithoutScroll = 3;

  bool SetData(const BaseInitialData& data) override;
  void Initialize(const InitialData& data);
  void OnSetDeckStatusConfirmPopUpView(bool isStatus);
  void OnClickDeckCardSkillChangeButton(bool isAfter);
  void SetScrollRectOnOff(int skillCount);

 protected:
  void OnStart() override;

 private:
  void ShowSingleCard();
  void SetMultiSelectDeckStatusConfirmView(const DeckModel& deck, DeckSlotType editType);
  DeckStatusConfirmView& StatusPage() const { return *scrollRect->pages->deckStatusConfirmView; }
  DeckCardSkillDetailParts& SkillPage() const { return *scrollRect->pages->deckCardSkillDetailParts; }
  float Resize(float pageHeight);  // gives by how much the popup has grown

  WIRED(Text, headingText);
  WIRED(CardView, cardParts);
  WIRED(Text, cardNameValueText);
  WIRED(TwoWayTabs, pageTabs);
  WIRED(DeckStatusConfirmScrollView, scrollRect);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(DeckCardSelectCompleteButton, deckCardSelectCompleteButton);
  AUTHORED(float, fixedPageHeight, 600);
  AUTHORED(float, changeButtonsHeight, 60);
  AUTHORED(float, cardHeight, 84);  // what the card and its tabs need beyond a line for the deck's name

  Ptr<CardModel> baseCardModel, newCardModel;
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::DeckStatusConfirmPopUpParts;
}
