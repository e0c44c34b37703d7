#pragma once
#include "game/event_handler/card/GrowthEvents.h"
#include "game/view/card_merge/BaseCardFrame.h"
#include "game/view/card_merge/CardMergeMaterial.h"
#include "game/view/card_merge/GrowthPage.h"
#include "game/view/card_merge/GrowthPanels.h"

// A limit break lets a card and its skills rise higher. Its panels show how high, as it is or as a preview promises it.
namespace Varek::View::LimitBreak {

using Preview = std::optional<CardPreLimitBreakLogDataModel>;

class LimitBreakExecuteButton : public ClickButton<&ILimitBreakExecuteEventHandler::OnLimitBreakExecute> {};
class LimitBreakSkipButton : public ClickButton<&ILimitBreakExecuteEventHandler::OnEffectSkip> {};

// As many places as the card has limits left to break.
class LimitBreakMaterial : public Component {
 public:
  void Initialize(int costGold, const MaterialModels& materialModelList, const CardModel& baseCardModel);
  void MaterialEffectAnimation();

 private:
  WIRED_LIST(Card::MaterialPartsView, materialPartsViewList, CardModel::MaxLimitBreakCount);
  WIRED(Card::MedalValue, medalValue);
  WIRED(Card::CostMoneyValue, costMoneyValue);
};

class LimitBreakCardStatus : public CardMerge::CardStatusPanel {
 public:
  void Initialize(const CardModel& cardModel, const Preview& cardPreLimitBreakLogDataModel);

 private:
  WIRED(Card::AfterLevelMaxValue, afterLevelMaxValue);
};

class LimitBreakSkillStatus : public CardMerge::SkillStatusPanel {
 public:
  void Initialize(const CardModel& cardModel, const Preview& cardPreLimitBreakLogDataModel);

 private:
  // Its level is the number of limit breaks. Before the first it is closed.
  class LimitBreakSkill : public Component {
   public:
    WIRED(Text, levelText);
  };

  WIRED(LimitBreakSkill, limitBreakSkillParts);
};

class LimitBreakConfirmView
    : public CardMerge::SkillGrowthPage<CardMerge::BaseCardFrame, LimitBreakCardStatus, LimitBreakSkillStatus,
                                        LimitBreakMaterial, LimitBreakExecuteButton> {
 public:
  void SetCardLimitBreakButton(bool isOn) { executeButton->SetInteractable(isOn); }
};

}  // namespace Varek::View::LimitBreak

namespace Varek {
using View::LimitBreak::LimitBreakConfirmView;
using View::LimitBreak::LimitBreakSkipButton;
}  // namespace Varek
