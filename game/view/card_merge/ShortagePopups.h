/*
 * Declares the shortage popups and the parts that show need beside stock. ShortagePopup holds the
 * card, its stats and the reason; the two popups derived from it add their own panels and take
 * their own type of data. MaterialShortageParts shows the needs itself and leaves the amounts at
 * hand to its two value classes.
 */
#pragma once
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/CardView.h"
#include "game/view/card/material/MaterialItemView.h"
#include "game/view/card/material/MaterialTextParts.h"
#include "game/view/common/popup/HidePopupButtons.h"
#include "game/view/deck/DeckLimitBreakShortageInitData.h"

// Popups that say why a card can't be chosen.
namespace Varek::View::CardMerge {

// These two show what the player has, in the colour of a warning when it is less than is needed.
class MaterialShortageCardLevelValue : public Component {
 public:
  // Takes the level at hand first and the needed one second. With isMax, the heading, where there
  // is one, gets a word put before it.
  void SetLevelValueView(int levelValueNum, int materialShortageLevelValueNum, bool isMax);

 private:
  WIRED_SELF(Text, levelValueText);
  WIRED_OPTIONAL(Text, levelHeadingText);
};
// Is itself the text it writes to, so it needs no wired member.
struct MaterialShortageCostMoneyValue : Text {
  void SetMoneyValueView(int moneyValueNum, int materialShortageCostMoneyValueNum);
};

// What an evolution needs, beside what there is.
class MaterialShortageParts : public Component {
 public:
  void SetMaterialShortageValueView(int materialShortageLevelValueNum, int materialShortageCostMoneyValueNum,
                                    int levelValueNum, int moneyValueNum);
  void SetMaterialItemList(const CardModel& baseCardModel, const CardModel::Items& itemModelList);

 private:
  // Shared by both lists below, since an item and its name are filled by the same index.
  static constexpr int slotCount = 5;

  WIRED(Text, materialShortageLevelValueText);
  WIRED(MaterialShortageCardLevelValue, levelValue);
  WIRED(Text, materialShortageCostMoneyValueText);
  WIRED(MaterialShortageCostMoneyValue, costMoneyValue);
  WIRED_LIST(ItemViewParts, itemViewParts, slotCount);
  WIRED_LIST(MaterialItemName, materialItemName, slotCount);
};

// The card with its stats, and the reason.
class ShortagePopup : public PopupView {
 protected:
  void ShowCard(const Ptr<CardModel>& card, const std::string& reason);

  // Open to the derived popups because each sets up the card view in its own way, while ShowCard
  // fills the rest.
  WIRED(CardView, cardParts);

 private:
  WIRED(Text, titleText);
  WIRED(CardName, cardName);
  WIRED(Card::StatusValue, cardStatusParts);
  WIRED(Text, materialShortageConfirmText);
};

class MaterialShortageConfirmPopUpParts : public ShortagePopup {
 public:
  // Both pointers are followed without a check, so the sender has to fill them. The message is
  // shown as the reason, unchanged.
  struct InitData {
    Ptr<CardModel> baseCardModel;
    Ptr<UserModel> userModel;
    CardModel::Items itemModelList;
    std::string message;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(MaterialShortageParts, materialShortageParts);
  WIRED(HidePagePopupButton, closeButton);
};

class DeckLimitBreakShortageConfirmPopupParts : public ShortagePopup {
 public:
  using InitData = DeckLimitBreakShortageInitData;

  // Returns false for data of another type. The reason is chosen from the weapon, not taken from
  // the data.
  bool SetData(const BaseInitialData& data) override;

 private:
  class NotOpenParts : public Component {
   public:
    WIRED(Text, limitBreakSkillName);
  };

  // Exactly one of this and nothingParts is visible once SetData has succeeded.
  WIRED(NotOpenParts, notOpenParts);
  WIRED(Text, nothingParts);
  WIRED(HideDeckLimitBreakShortageConfirmPopupButton, closeButton);
};

}  // namespace Varek::View::CardMerge

namespace Varek {
using View::CardMerge::MaterialShortageConfirmPopUpParts;
}
