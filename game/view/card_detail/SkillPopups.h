/*
 * Declares two popups, one for a card's skills and one for its arts, on a shared base. The base
 * takes the initial data, refuses it without a card, and otherwise calls the Fill of the derived
 * class, which writes into rows held by its own scroll area. The skill popup uses rows with a
 * level and a gauge, while the art popup uses plainer ones.
 */
#pragma once
#include "game/model/card/CardModel.h"
#include "game/view/card/skill/SkillRow.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

namespace Varek::Model::CardMerge {
struct CardPreMergeDataModel;
}

namespace Varek::View::CardDetail {

// Two bars for one value: the normal one with its percentage below 100, and the full one from 100
// on.
class ExpSliderGauge : public Component {
 public:
  void SetExpValue(int expPercentValue);

 private:
  WIRED(Image, skillGaugeNormalBar);
  WIRED(Image, skillGaugeMaxBar);
  WIRED(Text, skillNextLevelExpPersentageValueText);
};

// A skill whose level has a gauge when the player has the card, and is marked as the highest when not.
class CardSkillPopUpRow : public Card::SkillRow {
 public:
  void Show(const Card::SkillRowValues& skill, bool isOwned);
  // Goes through Show first and then replaces its gauge and level display, so a change to Show
  // reaches this row too.
  void ShowLimitBreak(const CardModel& card, bool isOwned);

 private:
  class ProgressLine : public Component {
   public:
    WIRED(Text, levelText);
    WIRED(ExpSliderGauge, gaugeSlider);
    WIRED(Text, maxLevelTextObj);
    WIRED(Text, level0ValueObj);
  };

  WIRED(ProgressLine, progressLine);
};

// A popup with rows about one card.
class SkillListPopup : public RowsPopup {
 public:
  struct InitialData {
    Ptr<CardModel> cardModel;
  };

  // Returns false, with the rows untouched, if the data is of another type or its card is null.
  bool SetData(const BaseInitialData& data) override;

 protected:
  // Called from SetData once the card is known to exist, so an implementation needs no null check.
  virtual void Fill(const CardModel& card) = 0;

 private:
  WIRED(Text, titleText);
  WIRED(HidePagePopupButton, closeButton);
};

class CommonCardSkillPopUp : public SkillListPopup {
 public:
  // Must match the end of the prefab path given in the source file, so change both together.
  static constexpr const char* PopupName = "CommonCardSkillPopUpParts";

 private:
  class Rows : public Component {
   public:
    WIRED(CardSkillPopUpRow, questSkillParts);
    WIRED(CardSkillPopUpRow, gvgSkillParts);
    WIRED(CardSkillPopUpRow, gvgSupportSkillParts);
    WIRED(CardSkillPopUpRow, questSupportSkillParts);
    WIRED(CardSkillPopUpRow, limitBreakSkillParts);
  };

  void Fill(const CardModel& card) override;

  WIRED(ScrollingRows<Rows>, scrollRect);
};

class CommonArtSkillPopUpParts : public SkillListPopup {
 public:
  static constexpr const char* PopupName = "CommonArtSkillPopUpParts";

 private:
  class GvgArtRow : public Card::SkillRow {
   public:
    WIRED(Text, gvgSkillTypeValueText);
  };
  // Not a SkillRow like the other two, because the limit break art shows just a name and a mark
  // for a card with no limit break yet.
  class LimitBreakRow : public Component {
   public:
    WIRED(Text, limitbreakSkillNameValueText);
    WIRED_OPTIONAL(Text, limitbreakSkillLevel0Text);
  };
  class Rows : public Component {
   public:
    WIRED(Card::SkillRow, questSkillParts);
    WIRED(GvgArtRow, gvgSkillParts);
    WIRED(LimitBreakRow, limitbreakSkillParts);
  };

  void Fill(const CardModel& card) override;

  WIRED(ScrollingRows<Rows>, scrollRect);
};

}  // namespace Varek::View::CardDetail

namespace Varek {
using View::CardDetail::CommonArtSkillPopUpParts;
using View::CardDetail::CommonCardSkillPopUp;
}  // namespace Varek
