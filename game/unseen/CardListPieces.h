// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/event_handler/card/CardSelectionEvents.h"
#include "game/view/card_list/CardListHeaders.h"
#include "game/view/card_list/refine/CardRefinePopupParts.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"

// For lists of cards.
namespace Varek::View::CardList {

// Two headers without buttons.
class MaterialSelectionHeaderParts : public Component {
 public:
  void SetMaterialSelectionView(int isViewType);  // the title: of a merge, an evolution or a limit break, from 0 on
  void HideMaterialCountParts() { Card::ShowPart(materialCountValueText, false); }
  void SetMaterialCountValueView(int materialCountValueNum);
  void SetMaterialSortingValueText(const std::string& sortingValue, const std::string& orderValue);

 private:
  WIRED(Text, titleText);
  WIRED(Text, materialCountValueText);
  WIRED(Text, materialSortingValueText);
};

class CardSortingHeaderParts : public Component {
 public:
  void SetSortingValueText(const std::string& sortingValue, const std::string& orderValue);
  void SetCardNameValueText(const std::string& cardNameValueString);

 private:
  WIRED(Text, sortingValueText);
  WIRED(Text, cardNameValueText);
};

// A filter for materials that starts empty each time, and has no settings behind it.
class MaterailRefinePopupParts : public PopupView {
 public:
  void OnSetAllResetButton();
  void OnSetAllCancelButton() { OnSetAllResetButton(); }
  void OnSetMaterialCardButton(bool isMaterialCardButton);

 protected:
  void OnCreate() override;
  void OnEnable() override { OnSetAllResetButton(); }

 private:
  WIRED(Text, titleText);
  WIRED(MaterialCardButtonParts, materialCardButton);
  WIRED(AttributeParts, attributeButtonGroup);
  WIRED(FavoriteWeponTypeParts, favoriteWeponTypeButtonGroup);
  WIRED(RarityParts, rarityButtonGroup);
  WIRED(Button, resetButton);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::CardList

namespace Varek::View::Card {

// Unlike a tile, it tells the id of the owned card in the first argument.
class CardSelectButton : public BaseButton<EventHandler::Card::ICardViewClickEventHandler> {
 public:
  void SetCardDataId(int value) { cardDataId = value; }

 protected:
  void Execute(EventHandler::Card::ICardViewClickEventHandler& controller) override {
    controller.OnClickCard(cardDataId, 0, {});
  }

 private:
  int cardDataId = 0;
};

}  // namespace Varek::View::Card

namespace Varek::View::NightmareSearch {

// A member as a row: the party's popup shows tiles.
class NightmareSearchTeamFormationItemView : public Component {
 public:
  void SetUI(int currentLevel, int maxLevel, int cardMstId);
  void LoadCardImage(int cardMstId);

 private:
  void OnDisable() override { pictureLoad.Stop(); }

  WIRED(Image, cardImage);
  WIRED(Text, levelText);
  PictureLoad pictureLoad;
};

}  // namespace Varek::View::NightmareSearch
