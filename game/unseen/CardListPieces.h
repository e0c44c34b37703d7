// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/card_list/CardListHeaders.h"

// Headers without buttons, for lists of cards.
namespace Varek::View::CardList {

// A header without buttons.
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

}  // namespace Varek::View::CardList
