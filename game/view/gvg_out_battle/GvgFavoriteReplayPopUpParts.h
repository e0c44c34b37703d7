/*
 * Lets the player type a label for a battle to be kept and hands it to the handler.
 * FavoriteLabelPopup owns the input field and its limit, the heir adds the confirming button, and
 * that button finds the popup again through its parents.
 */
#pragma once
#include "game/config/guild/GuildDefine.h"
#include "game/event_handler/gvg_out_battle/GvgOutBattleEvents.h"
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/common/text/InputFieldValidator.h"

namespace Varek::View::GvgOutBattle {

using EventHandler::GvgOutBattle::IGvgResultFavoriteEventHandler;

// Asks for the name under which a battle is kept. An heir has the button that confirms it.
class FavoriteLabelPopup : public PopupView {
 public:
  static constexpr int MAX_FAVORITE_LABEL_SIZE = 18;

  const std::string& GvgFavoriteRecodingDataLabelName() const { return gvgFavoriteRecodingDataLabel->GetText(); }

 protected:
  void OnCreate() override {
    gvgFavoriteRecodingDataLabel->SetCharacterLimit(MAX_FAVORITE_LABEL_SIZE);
    // Text and field limit come from the same constant, so the number shown can't drift from the
    // one enforced.
    gvgFavoriteRecodingDataLabelNameMaxCountText->SetText(GuildDefine::characterLimitText(MAX_FAVORITE_LABEL_SIZE));
  }

 private:
  WIRED(PublicInputField, gvgFavoriteRecodingDataLabel);
  WIRED(Text, gvgFavoriteRecodingDataLabelNameMaxCountText);
  WIRED(HidePagePopupButton, cancelButton);
};

class GvgFavoriteOKPopupPartsShowButton : public BaseButton<IGvgResultFavoriteEventHandler> {
  void Execute(IGvgResultFavoriteEventHandler& controller) override {
    // The button has to sit below a FavoriteLabelPopup in the scene. The label is read at the
    // click, as typed, and the popup goes along with it.
    const auto popup = GetComponentInParent<FavoriteLabelPopup>();
    controller.OnGvgFavoriteLabelOkButtonClicked(popup->GvgFavoriteRecodingDataLabelName(), popup);
  }
};

// On a battle's result.
class GvgFavoriteReplayPopUpParts : public FavoriteLabelPopup {
  WIRED(GvgFavoriteOKPopupPartsShowButton, okButton);
};

}  // namespace Varek::View::GvgOutBattle
