#pragma once
#include "game/model/gacha/GachaMstContainer.h"
#include "game/view/gacha/button/GachaLimitedButtonView.h"
#include "game/view/gacha/card_choice/GachaChosenCardView.h"

// Draws for which the player first chooses cards.
namespace Varek::View::Gacha {

class GachaCardDrawButtonView : public GachaLimitedButtonView {
 public:
  // The player has touched a place for a card.
  virtual void SelectCard(IGachaEventHandler& screen) = 0;
  // After a draw. False: it is used up, and lets go of its cards.
  virtual bool UpdateUI(const GachaSeriesModel& series);

 protected:
  void ShowDraw(const GachaSeriesModel& series, const std::string& rateString, bool isAnniversary);

  WIRED_LIST(GachaCardSelectButtonView, cardSelectButtons, 1);
};

// Takes a weapon and gives cards for it.
class GachaRecycleButtonView : public GachaCardDrawButtonView {
 public:
  void SetUI(const GachaSeriesModel& series, const std::string& rateString, bool isAnniversary);
  void ClearCard();

  void Draw(IGachaEventHandler& screen) override { screen.OnGachaRecycleButtonClick(this); }
  void SelectCard(IGachaEventHandler& screen) override { screen.OnGachaRecycleCardSelectButtonClick(); }

 private:
  static SpritePtr GetRecycleRateSprite(int recycleMinRarity);

  AUTHORED(Vector2, SRarityRateImageSize, 200, 50);
  AUTHORED(Vector2, SSRarityRateImageSize, 300, 50);
};

// Draws for three cards that the player wants to break the limits of.
class GachaLimitBreakButtonView : public GachaCardDrawButtonView {
 public:
  void SetUI(const GachaSeriesModel& series, const std::string& rateString, bool isAnniversary);
  bool UpdateUI(const GachaSeriesModel& series) override;

  void Draw(IGachaEventHandler& screen) override { screen.OnGachaLimitBreakButtonClick(this); }
  void SelectCard(IGachaEventHandler& screen) override { screen.OnGachaLimitBreakCardSelectButtonClick(this); }

 private:
  WIRED(Text, cardSelectedText);
  WIRED(Text, cardSelectInfoText);
  WIRED(Text, bonusText);  // the label's second line
  AUTHORED(Vector2, noBonusRateBackgroundPosition, -3, -80);
  AUTHORED(Vector2, noBonusRateBackgroundSize, 310, 45);
  AUTHORED(Vector2, bonusRateBackgroundPosition, -3, -97.5f);
  AUTHORED(Vector2, bonusRateBackgroundSize, 310, 75);
};

}  // namespace Varek::View::Gacha

namespace Varek {
using View::Gacha::GachaLimitBreakButtonView;
using View::Gacha::GachaRecycleButtonView;
}  // namespace Varek
