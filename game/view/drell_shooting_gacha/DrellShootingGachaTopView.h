/*
 * Declares the top page and the view of one featured prize, which the page copies into its scroll
 * list. SetUI takes the whole response, while SetExecButtonUI can be called again on its own when
 * another draw is chosen. The skip state is kept in skipValue, which has its default until OnStart
 * has loaded the stored one.
 */
#pragma once
#include "engine/ui/control/ScrollView.h"
#include "engine/ui/control/Toggle.h"
#include "game/data/drell_shooting_gacha/DrellShootingGachaExecAnimationSkipValue.h"
#include "game/view/common/prize/PrizeImage.h"
#include "game/view/drell_shooting_gacha/DrellShootingGachaTopButtons.h"
#include "game/view/shooting_gacha/GuildSharePtView.h"

namespace Varek::View::DrellShootingGacha {

// A featured prize.
class DrellShootingGachaTopPickupView : public Component {
 public:
  // The bundle name comes from the page's info record, is the same for all its prizes and goes on
  // to cardImage.
  void SetUI(const Data::DrellShootingGacha::DrellShootingGachaTopPickupDataRecord& prize,
             const std::string& pickupItemAssetBundleName);

 private:
  WIRED(BoxColorImage, baseImage);
  WIRED(SceneObject, highlightEffect);
  WIRED(PrizeImage, cardImage);
  WIRED(SceneObject, highlightImage);
  WIRED(Text, numText);
  // Carries the remaining count and stays visible for a prize that is sold out.
  WIRED(Text, infoText);
  WIRED(SceneObject, soldOutImage);
};

// The page of the back alley: its prizes, the player's tickets, and what a draw costs.
class DrellShootingGachaTopView : public Component {
 public:
  void SetUI(const GetDrellShootingGachaTopRes& res);
  // The draw that is chosen; without one there is no button.
  void SetExecButtonUI(const Data::DrellShootingGacha::DrellShootingGachaTopButtonDataRecord* draw);
  // Draws lead to the box without a movie.
  bool ExecAnimationSkipState() const { return skipValue.isOn; }
  // Listens to the toggle; updates the member and the stored value together.
  void OnExecAnimationSkipStateValueChanged(bool isOn);

 protected:
  void OnStart() override;

 private:
  void SetGuildPoints(const Data::DrellShootingGacha::DrellShootingGachaTopInfoDataRecord& info);

  WIRED(Text, titleText);
  WIRED(Text, dateText);
  WIRED(ShootingGacha::GuildSharePtView, guildSharePointView);
  WIRED(Text, guildNotJoinText);
  WIRED(DrellShootingGachaTopHistoryTransitionButton, historyButton);
  WIRED(DrellShootingGachaTopRewardTransitionButton, rewardButton);
  WIRED(ScrollView, pickupViewParent);
  // Copied once for each featured prize into the content of pickupViewParent.
  WIRED_TEMPLATE(DrellShootingGachaTopPickupView, pickupView);
  WIRED(Text, ticketText);
  WIRED(Text, ticketNumText);
  WIRED(Toggle, execAnimationSkipStateToggle);
  // Appears and disappears together with probabilityChoiceButton.
  WIRED(DrellShootingGachaTopExecButton, execButton);
  WIRED(DrellShootingGachaProbabilityChoiceButton, probabilityChoiceButton);
  DrellShootingGachaExecAnimationSkipValue skipValue;
};

}  // namespace Varek::View::DrellShootingGacha
