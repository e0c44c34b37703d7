#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/card/CardMstModel.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Gacha {

// A card that the player has chosen for a gacha: its small picture, its limit breaks, and whether a deck holds it.
class GachaChosenCardView : public Component {
 public:
  static constexpr int mostLimitBreaks = 4;

  void SetUI(const CardMstModel& card, int limitBreakCount, bool isDeck);  // none: nothing is shown

 protected:
  void OnEnable() override { LoadPicture(); }

 private:
  void LoadPicture();

  WIRED(Image, cardImage);
  WIRED(Text, cardLimitBreakText);
  WIRED(Text, cardLimitBreakMaxText);
  WIRED(Image, cardLimitBreakSkillImage);
  WIRED(Image, cardDeckSetImage);
  WIRED_OPTIONAL(Text, cardTitleText);

  CardMstModel cardMstModel;
  PictureLoad pictureLoad;
};

// Leads to the cards that can be chosen for the draw around it.
class GachaCardSelectButton : public BaseButton<IGachaEventHandler> {
  void Execute(IGachaEventHandler& controller) override;
};

// A place for a chosen card on a draw button.
class GachaCardSelectButtonView : public Component {
 public:
  void SetUI(const CardMstModel& selectCardMstModel, int maxLimitBreak, bool isDeck);  // none: it asks for a card
  // What is used up takes no cards, and lets go of those it has.
  void SetCardSelectButton(bool isEnable);
  // What kind of card it takes, as a picture.
  void SetRequest(const SpritePtr& rarityPicture);

 private:
  WIRED(GachaCardSelectButton, cardSelectButton);
  WIRED_AS(ButtonAnimationTrigger, cardSelectButtonAnimationTrigger, "cardSelectButton");
  WIRED(Image, cardSelectFrameImage);
  WIRED(SceneObject, cardSelectBeforeSelectParts);
  WIRED(GachaChosenCardView, cardSelectAfterSelectParts);
  WIRED(Image, cardSelectRateImage);
  WIRED(SceneObject, cardSelectTapEffectParts);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaCardSelectButtonView;
using View::Gacha::GachaChosenCardView;
}  // namespace Varek
