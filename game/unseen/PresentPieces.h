// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/view/present_box/PresentAllReceivePopupParts.h"
#include "game/view/present_box/PresentBoxParts.h"

// Early parts of the present box. A value that one of them refuses is logged, and changes nothing.
namespace Varek::View::PresentBox {

class PresentHistoryLogList : public Component {
 public:
  // Type 0 has a date, 1 has none.
  void SetPresentNameTextView(const std::string& name, const std::string& detail, int truncateDateType,
                              DateTime truncateDateTime);

 private:
  WIRED(Text, presentNameValueText);
  WIRED(Text, presentDetailValueText);
  WIRED(Text, truncateDateValueText);
  WIRED(Text, notTruncateDateText);
};

class PresentImageParts : public Component {
 public:
  // Type 0 is a card, 1 an item.
  void SetPresentImage(int imageType, const std::string& cardImageString, const std::string& itemImageNameString);
  void SetCountValueText(int countValueNum);
  void SetPresentImageItemView();  // a sample

 private:
  WIRED(Image, itemBackGround);
  WIRED(Image, itemImage);
  WIRED(Image, card);
  WIRED(Text, countValueText);
};

class PresentlistPager : public Component {
 public:
  void Initialize() { SetPager(5, 5); }
  void SetPager(int setPagerNum, int setPagerMaxNum);
  void OnSetPagerPrevArrowButton() { SetPager(pagerNum - (pagerNum > 1), pagerMaxNum); }
  void OnSetPagerNextArrowButton() { SetPager(pagerNum + (pagerNum < pagerMaxNum), pagerMaxNum); }

 protected:
  void OnCreate() override;

 private:
  WIRED(Button, pagerPrevArrowButton);
  WIRED(Text, pagerCountValueText);
  WIRED(Button, pagerNextArrowButton);
  int pagerNum{}, pagerMaxNum{};
};

class StorageMaxWarningPopupView : public ExpandQuestionPopupView {
 public:
  struct InitialData {};

  static std::string maxfailureMessageStr();
  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, strageMaxWarningText);
};

}  // namespace Varek::View::PresentBox
