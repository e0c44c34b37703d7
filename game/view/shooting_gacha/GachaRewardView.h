#pragma once
#include "game/data/shooting_gacha/ShootingGachaRecords.h"
#include "game/view/common/button/InteractiveObjectButton.h"
#include "game/view/common/prize/PrizeImage.h"

namespace Varek::View::ShootingGacha {

// A prize on its stand: the stock behind the belt, and those that wait to come onto it.
class GachaStockView : public Component {
 public:
  virtual void Show(const ShootingGachaPickupDataRecord& prize);
  virtual void ShowNothing();

  void SetBoxColor(int boxColor);
  void SetTopBadgeImage(bool isLimitedRateObject);
  // The glow behind the prize and the badge of a special one rest while the belt moves.
  void SetEffReward(bool isActive);
  void SetTopBadge(bool isActive);
  void SetStockView();         // the picture alone
  void SetRarity(int rarity);  // the stand by a card's rarity
  PrizeImage& CardImage() const { return *cardImage; }

 protected:
  void SetStand(Image* stand, Image* flare);
  void ShowBadge();

  WIRED(Image, eff_Reward);
  WIRED(Image, eff_RewardObjectFrea01);
  WIRED(Image, eff_RewardObjectReraFrea02);
  WIRED(Image, bronzeBase);
  WIRED(Image, silverBase);
  WIRED(Image, goldBase);
  WIRED(PrizeImage, cardImage);
  WIRED(SceneObject, topBadge);
  bool isSpecial = false, isBadgeOn = true;
};

// A place on the belt, with what is written on it.
class GachaRewardParts : public GachaStockView {
 public:
  void Show(const ShootingGachaPickupDataRecord& prize) override;
  void ShowNothing() override;
  // What has stood at another place comes here.
  void Take(const GachaRewardParts& other, const ShootingGachaPickupDataRecord& prize);
  void SetCount(int num);
  void SetRemainingView(int remainNum);

 private:
  void SetLabels(const ShootingGachaPickupDataRecord& prize);

  WIRED(Text, countText);
  WIRED(SceneObject, remainingCount);
  WIRED(Text, remainingText);
};

// With the button that explains the prize, which the stock uses too.
class GachaRewardView : public Component {
 public:
  void SetDetail(int objectType, int objectId);
  void SetObjectPartsView(bool isActive) { objectParts->GetObject().SetActive(isActive); }

  WIRED(GachaRewardParts, objectParts);
  WIRED(InteractiveObjectButton, detailButton);
};

}  // namespace Varek::View::ShootingGacha
