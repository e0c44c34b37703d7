/*
 * Declares the page on which a player customizes a card's parameters with materials, together with
 * its buttons and its material panel. The buttons hold no logic of their own: each names, as a
 * template argument, the handler method that its click goes to. The page is a GrowthPage filled in
 * with the panel and the execute button. Its Show and the panel's Initialize both take a
 * ParameterAllotment, so one value describes what the two display.
 */
#pragma once
#include "game/event_handler/card/GrowthEvents.h"
#include "game/event_handler/card_customize/CardCustomizeEvents.h"
#include "game/view/card_customize/CardCustomizePanels.h"
#include "game/view/card_merge/GrowthPage.h"
#include "game/view/item/ItemView.h"

namespace Varek::View::CardCustomize {

class ParameterCustomizeAddMaterialButton : public ClickButton<&ICardCustomizeEventHandler::OnClickAddMaterialButton> {
 public:
  WIRED(Text, caption);
  WIRED(Image, lockImage);
};
class ParameterCustomizeMaterialExcuteButton
    : public ClickButton<&ICardCustomizeEventHandler::OnClickParameterCustomizeExcuteButton> {};
class ParameterCustomizeSkipButton : public ClickButton<&ICardMergeExecuteEventHandler::OnEffectSkip> {};

// The materials that are chosen, each with its number in all stats, or why there are none.
class ParameterCustomizeMaterial : public Component {
 public:
  void Initialize(const ParameterAllotment& allotment);
  void StartMaterialAnimation() { StartTask(Animate()); }

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  // An item, which flies into the card.
  class Place : public ItemView {
   public:
    WIRED_SELF(Animator, animator);
  };

  void ShowMaterials(const ParameterAllotment& allotment);
  void Arrange();
  Routine Animate();
  // Strictly more than the limit: with the default of 8, eight places stay still and a ninth makes
  // the list scroll. std::ssize gives a signed size, so the comparison with the int doesn't mix
  // signs.
  bool IsScrolling() const { return std::ssize(places) > scrollEnableNum; }
  void ScrollTo(float position);

  WIRED_SELF(Animator, animator);
  WIRED(Image, panelEffect);
  WIRED(ScrollView, scrollView);
  WIRED_TEMPLATE(Place, itemViewPrefab);
  WIRED(Button, rightArrowButton);
  WIRED(Button, leftArrowButton);
  WIRED(Text, messageText);
  WIRED(ParameterCustomizeAddMaterialButton, addMaterialButton);
  AUTHORED(int, scrollEnableNum, 8);
  AUTHORED(Vector2, placeStep, 96, 96);

  std::vector<Ref<Place>> places;
};

class ParameterCustomizeView : public CardMerge::GrowthPage<BaseCardFrame, CardStatus, ParameterCustomizeMaterial,
                                                            ParameterCustomizeMaterialExcuteButton> {
 public:
  void Show(const ParameterAllotment& allotment);

 private:
  WIRED(Card::ParameterCustomizeStatusValue, parameterCustomizeStatusValue);
};

}  // namespace Varek::View::CardCustomize
