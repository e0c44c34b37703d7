#pragma once
#include "game/event_handler/card/GrowthEvents.h"
#include "game/view/card/material/MaterialItemView.h"
#include "game/view/card_merge/BaseCardFrame.h"
#include "game/view/card_merge/GrowthPage.h"
#include "game/view/card_merge/GrowthPanels.h"

// An evolution makes another card of a card. Beside the old one, everything shows the new one.
namespace Varek::View::Evolution {

class EvolutionExecuteButton : public ClickButton<&IEvolutionEventHandler::OnEvolutionExecute> {};

class BaseCardFrame : public CardMerge::LargeCardFrame {
 public:
  void Initialize(const CardModel& baseCardModel, const CardModel* newCardModel);
  // It stands in front of what moves out.
  void OnTransitionSceneBackEvolutionIconStart();

 private:
  WIRED(BaseCardImage, evolvedCardImage);
  WIRED(EvolutionIcon, evolutionIcon);
  WIRED(Card::EvolutionCount, evolutionCount);  // of a card that evolves without end

  PictureLoad evolvedPictureLoad;
};

class EvolutionCardStatus : public CardMerge::CardStatusPanel {
 public:
  void Initialize(const CardModel& cardModel);

 private:
  WIRED(Card::CostValue, costValue);
};

class EvolutionSkillStatus : public CardMerge::SkillStatusPanel {
 public:
  // Without a resulting card it shows the base, with nothing marked.
  void Initialize(const CardModel& baseCardModel, const CardModel* newCardModel);
};

class EvolutionMaterial : public Component {
 public:
  void SetItems(const CardModel& baseCardModel, const CardModel::Items& itemModelList);
  void SetCost(int costMoney) { costMoneyValue->SetMoneyValueView(costMoney); }
  void StartEvolutionAnimation();

 private:
  // An item, which flies into the card.
  class Place : public ItemViewParts {
   public:
    WIRED_SELF(Animator, animator);
  };

  WIRED_LIST(Place, itemList, 5);
  WIRED(Card::CostMoneyValue, costMoneyValue);
};

class EvolutionParts : public CardMerge::SkillGrowthPage<BaseCardFrame, EvolutionCardStatus, EvolutionSkillStatus,
                                                         EvolutionMaterial, EvolutionExecuteButton> {
 public:
  void SetEvolutionButton(bool isSetEvolution) { executeButton->SetInteractable(isSetEvolution); }
  // The pictures alone, large, and back.
  void OnPressAfterEvolution() { Enlarge(true); }
  void OnPressBeforeEvolution() { Enlarge(false); }

 protected:
  void OnCreate() override;

 private:
  void Enlarge(bool isLarge);

  WIRED(Button, baseCardButton);
  AUTHORED(Vector2, AfterBaseCardButtonPosition, -2, 217);
  AUTHORED(Vector2, AfterBaseCardButtonSize, 1.6f, 1.6f);
  std::optional<Vector2> usualPosition;  // while it is large
};

// The moment itself, over the whole screen: the old card burns, and the new one comes out of the light.
class EvolutionEffectView : public Component {
 public:
  void Load(const CardModel& baseCardModel, const CardModel& newCardModel);
  void Play();

  WIRED_SELF(Animator, animator);

 private:
  WIRED(SceneObject, rays);
  WIRED(Image, evolutionCircleImage);
  WIRED(Particles, gatheringLight);
  WIRED(BaseCardImage, baseCardImage);
  WIRED(BaseCardImage, evolvedCardImage);
  WIRED(Particles, fountain);
  WIRED(Image, flash);
  WIRED(Text, titleText);
  WIRED(CardName, cardName);

  PictureLoad basePicture, evolvedPicture;
};

}  // namespace Varek::View::Evolution

namespace Varek {
using View::Evolution::EvolutionEffectView;
using View::Evolution::EvolutionParts;
}  // namespace Varek
