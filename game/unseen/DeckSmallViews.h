// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Deck {

// A row of dots, of which that of the current page is lit.
class PagerDotParts : public Component {
 public:
  // Pages count from 0. For one that has no dot nothing happens.
  void ChangePage(int pageId, const Callback<>& callback);

 private:
  WIRED_LIST(Image, pagerDotSelectedImageList, 3);
};

// A tile that stands in for a card, and fills itself with samples. It refuses numbers below 1 and empty names.
class DeckCardImageParts : public Component {
 public:
  void Initialize();
  void SetCardLevelValueNumText(int level);
  void SetSupportCardLevelValueNumText(int level);
  void SetCardCostValueNumText(int cost);
  void SetCardLimitBreakValueText(int count);
  void SetCardLevelBackground(bool isShown) { cardLevelBackground->SetActive(isShown); }
  void SetSupportCardLevelBackground(bool isShown) { supportCardLevelBackground->SetActive(isShown); }
  void SetUnSelectBackground(bool isShown) { unSelectBackground->SetActive(isShown); }
  void SetSelectedIcon(bool isShown) { selectedIcon->SetActive(isShown); }
  void SetCardImage(const std::string& name) { Show(*cardImage, name, "Image/Varek/Dummy/"); }
  void SetCardDetailTypeImage(const std::string& name) { Show(*cardDetailTypeImage, name); }
  void SetCardRarityImage(const std::string& name) { Show(*cardRarityImage, name); }
  void SetCardAttributeFrameImage(const std::string& name) { Show(*cardAttributeFrameImage, name); }
  void SetCardAttributeFrameBackgroundImage(const std::string& name) { Show(*cardAttributeFrameBackgroundImage, name); }

 protected:
  void OnStart() override { Initialize(); }

 private:
  static void Show(Image& image, const std::string& name, const char* folder = "Image/Varek/Common/Card/");

  WIRED(Image, cardAttributeFrameBackgroundImage);
  WIRED(Image, cardImage);
  WIRED(Image, cardAttributeFrameImage);
  WIRED(Image, cardRarityImage);
  WIRED(Image, cardDetailTypeImage);
  WIRED(Text, cardLimitBreakValueText);
  WIRED(SceneObject, selectedIcon);
  WIRED(SceneObject, unSelectBackground);
  WIRED(SceneObject, cardLevelBackground);
  WIRED(Text, cardLevelValueText);
  WIRED(Text, cardCostValueText);
  WIRED(SceneObject, supportCardLevelBackground);
  WIRED(Text, supportCardLevelValueText);
};

// Cost, filter and order above a list of weapons. Each refuses what is empty or below 1.
class WeponCardSelectionHeaderParts : public Component {
 public:
  void Initialize() { SetDeckSetCostValueText(10, 10); }
  void SetDeckSetCostValueText(int deckSetCostValueNum, int deckSetCostMaxValueNum);
  void SetDeckCardRefineSelectValueText(const std::string& label);
  void SetDeckCardSortingSelectValueText(const std::string& label);

 protected:
  void OnStart() override { Initialize(); }

 private:
  WIRED(Text, deckCardSetCostValueText);
  WIRED(Text, deckCardRefineSelectValueText);
  WIRED(Text, deckCardSortingSelectValueText);
};

}  // namespace Varek::View::Deck

namespace Varek {
using View::Deck::PagerDotParts;
}
