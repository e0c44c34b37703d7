#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/config/gacha/GachaContext.h"
#include "game/event_handler/gacha/GachaPageEvents.h"
#include "game/view/common/button/BaseButton.h"

// Below and above the cards among which the player chooses the pickups of a limit-break gacha.
namespace Varek::View::Gacha {

class LimitBreakGachaRefineButton
    : public ClickButton<&ILimitBreakGachaMaterialSelectionEventHandler::OnRefineButtonClick> {};
class LimitBreakGachaSortButton
    : public ClickButton<&ILimitBreakGachaMaterialSelectionEventHandler::OnSortButtonClick> {};
class LimitBreakGachaResetButton : public ClickButton<&ILimitBreakGachaMaterialSelectionEventHandler::OnReset> {};
class LimitBreakGachaMaterialSelectionConfirmButton
    : public ClickButton<&ILimitBreakGachaMaterialSelectionEventHandler::OnConfirm> {};

// The buttons, and the chosen cards where they come from two lists. Orders and counts begin with 1.
class LimitBreakGachaMateriaSelectionFooterView : public Component {
 public:
  using PickupType = GachaContext::LimitBreakGachaPickupType;

  static std::string CountText(int count);  // "2/3"

  void Init(PickupType pickupType);
  void SetFooterButtons(int selectedCount);
  void SelectCard(int count, const SpritePtr& sprite);  // none: an empty place
  void DeselectCard(int value, int count);              // what follows moves up
  void DeselectAll();
  void SetCardImage(int count, const SpritePtr& sprite);
  void OnReset();

  const std::vector<Ref<Image>>& CardSelectImage() const { return footerSelectCardGroup->cardSelectImage; }

 private:
  class ChosenCards : public Component {
   public:
    WIRED(Text, cardSelectText);
    WIRED(Text, cardSelectNumberText);
    WIRED_LIST(Image, cardSelectImage, 3);
  };
  class Buttons : public Component {
   public:
    WIRED(LimitBreakGachaResetButton, cardResetButton);
    WIRED(LimitBreakGachaMaterialSelectionConfirmButton, confirmButton);
  };
  const Ref<Image>& PlaceOf(int order) const { return CardSelectImage().at(static_cast<size_t>(order - 1)); }
  void SetCount(int count) { footerSelectCardGroup->cardSelectNumberText->SetText(CountText(count)); }

  WIRED(ChosenCards, footerSelectCardGroup);
  WIRED(Buttons, buttons);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::LimitBreakGachaMateriaSelectionFooterView;
}  // namespace Varek
