#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/event_handler/gacha/IGachaEventHandler.h"
#include "game/model/gacha/GachaMstModel.h"
#include "game/view/common/button/BaseButton.h"
#include "game/view/common/button/ButtonAnimationTrigger.h"

namespace Varek::View::Gacha {

// Begins the draw of the view that it stands in.
class GachaButton : public BaseButton<IGachaEventHandler> {
 public:
  bool isEnabled = true;

 protected:
  void Execute(IGachaEventHandler& controller) override;

 private:
  Ref<GachaOneTimeButtonView> view;
};

// A way to draw, with what it costs and how many cards it brings. All draw buttons are such views: the screen and its
// popups read from them what the player is about to do.
class GachaOneTimeButtonView : public Component {
 public:
  static constexpr int notCounted = -1;

  void SetUI(const Varek::GachaMstModel& master);
  // "11 Draws". A count that no draw has is logged.
  static std::string GetCountText(int repeatCount);
  void SetCountText(const std::string& text) { countText->SetText(text); }
  // What a press tells the screen.
  virtual void Draw(IGachaEventHandler& screen) { screen.OnGachaButtonClick(this); }

  const Varek::GachaMstModel& GachaMstModel() const { return gachaMstModel; }
  int Price() const { return price; }
  int RepeatCount() const { return repeatCount; }  // cards
  int GachaSeriesMstId() const { return gachaSeriesMstId; }
  // As the popups show it; notCounted when the draws have no limit.
  int RemainingCount() const { return displayRemainingCount; }

 protected:
  void SetRemaining(int now, int displayed) {
    remainingCount = now;
    displayRemainingCount = displayed;
  }
  void SetPrice(int value);
  void SetPressable(bool value);
  bool IsPressable() const { return button->IsInteractable(); }

  WIRED(GachaButton, button);
  WIRED_AS(ButtonAnimationTrigger, buttonAnimationTrigger, "button");
  WIRED(Text, countText);
  WIRED_OPTIONAL(Text, priceText);

  int remainingCount = notCounted, displayRemainingCount = notCounted;
  int price = 0, repeatCount = 0;

 private:
  Varek::GachaMstModel gachaMstModel;
  int gachaSeriesMstId = 0;
};

// Says in words or in a picture how good the cards are at least. Without either it isn't there.
class GachaRateLabel : public Component {
 public:
  void Show(const std::string& rateText, bool isAnniversary);
  void Show(const SpritePtr& rateSprite, bool isAnniversary);
  void SetColors(const Color& background, const Color& content);

 private:
  void SetBackground(bool isAnniversary);

  WIRED_SELF(Image, rarityBackgroundImage);
  WIRED(Text, rarityText);
  WIRED(Image, rarityImage);
  AUTHORED(std::string, rarityBackgroundSprite, "gacha-rate");
  AUTHORED(std::string, anniversaryRarityBackgroundSprite, "gacha-rate-anniversary");
};

class GachaTenTimesButtonView : public GachaOneTimeButtonView {
 public:
  void SetText(const Varek::GachaMstModel& master, const std::string& rateText, bool isAnniversary);
  void SetUI(const Varek::GachaMstModel& master, const SpritePtr& rateSprite, bool isAnniversary);

 protected:
  WIRED_OPTIONAL(GachaRateLabel, rateParts);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaButton;
using View::Gacha::GachaOneTimeButtonView;
using View::Gacha::GachaRateLabel;
using View::Gacha::GachaTenTimesButtonView;
}  // namespace Varek
