#pragma once
#include "game/view/card/CardBadges.h"
#include "game/view/card/CardValues.h"
#include "game/view/card/CardView.h"
#include "game/view/card_customize/KeepSkillSetView.h"
#include "game/view/common/AmountChange.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/popup/RowsPopup.h"

// The popups of the screen on which a weapon's skills are drawn anew.
namespace Varek::View::CardCustomize {

// Tickets and crystals, before and after the kept skills are paid.
class KeepCostParts : public Component {
 public:
  void Show(const KeptSkills& keptSkills);

 private:
  WIRED(AmountChange, ticketCount);
  WIRED(AmountChange, crystalCount);
};

class SkillCustomizeKeepOkButton : public BaseButton<ISkillCustomizeEventHandler> {
 protected:
  void Execute(ISkillCustomizeEventHandler& controller) override;
};

// Chooses the skills that the draw leaves alone. The screen learns of the choice only by OK.
class KeepSkillSelectionPopup : public PopupView {
 public:
  struct InitData {
    Ptr<CardModel> baseCardModel;
    KeptSkills keptSkills;
  };

  bool SetData(const BaseInitialData& data) override;
  const KeptSkills& Kept() const { return initData.keptSkills; }
  void OnSetKeepSkillButtonlist(SkillCustomType place);

 protected:
  void OnCreate() override;

 private:
  class SkillButton : public Button {
   public:
    WIRED(KeepSkillSetView, skillSetView);
  };

  void Refresh();

  WIRED(Text, titleText);
  WIRED(Text, keepSkillText);
  WIRED_LIST(SkillButton, skillButtonList, 3);
  WIRED(KeepCostParts, ticketCrystalParts);
  WIRED(Text, crystalNothingCountText);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(SkillCustomizeKeepOkButton, okButton);

  InitData initData;
};

// In its place for a player who can't keep any.
class KeepSkillSelectionErrorPopupView : public PopupView {
 public:
  struct InitData {
    int crystalCount{};
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(Text, keepSkillText);
  WIRED(Text, afterCrystalCountText);
  WIRED(HidePagePopupButton, closeButton);
};

class SkillCustomizeExecuteButton : public ClickButton<&ISkillCustomizeEventHandler::OnExecute> {};

// Asks before the draw.
class SkillCustomizeConfirmPopupView : public PopupView {
 public:
  using InitData = KeepSkillSelectionPopup::InitData;

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(KeepSkillRows, keepSkillRows);
  WIRED(KeepCostParts, ticketCrystalParts);
  WIRED(HidePagePopupButton, cancelButton);
  WIRED(SkillCustomizeExecuteButton, executeButton);
};

class SkillCustomizeStatusParts : public Component {
 public:
  void Show(const Ptr<CardModel>& card);

 private:
  static constexpr int tileSize = 150;

  WIRED(CardView, baseCardParts);
  WIRED(CardName, cardName);
  WIRED(Card::LevelValue, levelValue);
  WIRED(Card::LevelMaxValue, levelMaxValue);
  WIRED(Card::StatusValue, statusValue);
};

class SkillCustomizeCardSkillDetailParts : public Component {
 public:
  void SetWeaponSkillDetailView(const Card::WeaponSkills& skills);

 private:
  WIRED(Card::SkillRow, questSkillParts);
  WIRED(Image, punctuationLine001);
  WIRED(Card::SkillRow, gvgSkillParts);
  WIRED(Image, punctuationLine002);
  WIRED(Card::SkillRow, gvgSupportSkillParts);
};

// The weapon, and what its skills do. Those that a draw will change have red names.
class SkillCustomizePopup : public RowsPopup {
 public:
  using InitData = KeepSkillSelectionPopup::InitData;

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(SkillCustomizeStatusParts, skillCustomizeStatusParts);
  WIRED(ScrollingRows<SkillCustomizeCardSkillDetailParts>, scrollRect);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::CardCustomize

namespace Varek {
using View::CardCustomize::KeepSkillSelectionErrorPopupView;
using View::CardCustomize::KeepSkillSelectionPopup;
using View::CardCustomize::SkillCustomizeConfirmPopupView;
using View::CardCustomize::SkillCustomizePopup;
}  // namespace Varek
