/*
 * Declares the page on which a weapon's skills are drawn anew, and the view that shows the
 * outcome. The page is a GrowthPage made up of the material panel and the confirm button, with the
 * list of kept skills added to it. KeptSkills is what the caller passes in, both to show the state
 * and to start the animation, and the page has no field of its own for it. Clicks go to
 * ISkillCustomizeEventHandler through the template argument of each button.
 */
#pragma once
#include "game/view/card_customize/CardCustomizePanels.h"
#include "game/view/card_customize/KeepSkillSetView.h"
#include "game/view/card_merge/GrowthPage.h"
#include "game/view/item/ItemView.h"

namespace Varek::View::CardCustomize {

class TransitionCustomizeSkillListButton
    : public ClickButton<&ISkillCustomizeEventHandler::OnTransitionCustomizeSkillListStart> {};
class SkillCustomizeConfirmButton : public ClickButton<&ISkillCustomizeEventHandler::OnShowSkillCustomizeConfirmPopup> {
};
class OnShowKeepSkillSelectionPopupButton
    : public ClickButton<&ISkillCustomizeEventHandler::OnShowKeepSkillSelectionPopup> {};
class SkillCustomizeSkipButton : public ClickButton<&ISkillCustomizeEventHandler::OnEffectSkip> {};
class SkillCustomizeWebViewContractButton
    : public ClickButton<&ISkillCustomizeEventHandler::OnSkillCustomizeContractButtonClick> {};

// The weapon's three skills, which of them a draw leaves alone, and what that costs.
class KeepSkillSetListView : public KeepSkillRows {
 public:
  // Shows which skills are kept and what that costs, both from the same KeptSkills, so the two
  // can't disagree.
  void Show(const KeptSkills& keptSkills);
  void SetCrystalTicketCountView(int crystalCount, int ticketCount);
  // A coroutine that has to be started as a task. It owns its copy of the argument.
  Routine SetSkillAnimatorAnimation(KeptSkills keptSkills);

 private:
  WIRED(OnShowKeepSkillSelectionPopupButton, keepButton);
  WIRED(Text, ticketCountValueText);
  WIRED(Text, crystalCountValueText);
};

// An item that a draw uses up: how many, and how many there are.
class SkillCustomizeItemView : public View::Item::ItemIcon {
 public:
  // A null item or a requireCount of 0 hides the view, so a caller may pass either for a slot
  // without a need.
  void Initialize(const Ptr<ItemModel>& itemModel, int requireCount);
  void SetItemImage(const ItemMstModel& itemMstModel) override { Load(itemMstModel, false); }

  WIRED_SELF(Animator, animator);

 protected:
  // Passes on only the item's id; what a press opens is up to the handler.
  void ExecutePress(View::Item::IItemPartsPressEventHandler& controller) override {
    controller.OnPressItem(ItemMstId());
  }

 private:
  WIRED(Text, itemCountValueText);
  WIRED(Text, materialCountValueText);
};

class SkillCustomizeMaterial : public Component {
 public:
  // Works out from the card which of the given items a draw needs, and shows at most as many as
  // there are views.
  void SetMaterialItemList(const CardModel& baseCardModel, const CardModel::Items& itemModelList);
  void StartMaterialAnimation();

 private:
  // Three fixed views that are filled from the front and not created on demand.
  WIRED_LIST(SkillCustomizeItemView, skillCustomizeItemView, 3);
  WIRED(TransitionCustomizeSkillListButton, skillListButton);
  WIRED(SkillCustomizeWebViewContractButton, contractButton);
};

class SkillCustomizeView
    : public CardMerge::GrowthPage<BaseCardFrame, CardStatus, SkillCustomizeMaterial, SkillCustomizeConfirmButton> {
 public:
  void Show(const KeptSkills& keptSkills);
  // Takes the same choice that Show was given, so that the skills shown as kept are the ones that
  // stay still.
  void OnSetCustomizeAnimation(const KeptSkills& keptSkills);

  WIRED(KeepSkillSetListView, keepSkillSetListView);
};

class SkillResultRows : public Component {
 public:
  class Row : public Component {
   public:
    WIRED(Text, beforeNameText);
    WIRED(Text, afterNameText);
  };

  // The lines lie between the rows, so whether one is shown depends on the rows around it.
  // nothingText takes the place of them all when no skill has changed.
  WIRED(Row, questSkillStatus);
  WIRED(Image, punctuationLine1);
  WIRED(Row, gvgSkilStatus);
  WIRED(Image, punctuationLine2);
  WIRED(Row, gvgSupportSkillStatus);
  WIRED(Text, nothingText);
};

// What a draw has made of the weapon's skills. One that came out the same has no row.
class SkillCustomizeEffectView : public CardMerge::GrowthResult<SkillResultRows> {
 public:
  // Call it with the card as it was before the draw. A model already updated from the record would
  // equal it, and no change would be found.
  void InitializeSkillCustomize(const CardModel& baseCardModel, const Data::Card::CardDataRecord& record);
};

}  // namespace Varek::View::CardCustomize
