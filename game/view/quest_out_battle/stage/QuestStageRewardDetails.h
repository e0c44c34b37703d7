#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::QuestOutBattle {

// One card that a stage gives. A nightmare shows nothing.
class QuestStageRewardCardParts : public Component {
 public:
  void Initialize(int objectId);

 private:
  WIRED(Image, rewardCardImage);
  WIRED(Image, rewardCardRarityImage);
  WIRED(Text, rewardCardNameValueText);
  WIRED(Text, statusText);  // at its highest level
  WIRED(Text, rewardCardDescriptionText);
};

// Any other reward.
class QuestStageRewardItemParts : public Component {
 public:
  void Initialize(int objectType, int objectId);

 private:
  WIRED(Image, rewardItemImage);
  WIRED(Text, rewardItemNameValueText);
  WIRED(Text, rewardItemDescriptionText);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::QuestStageRewardCardParts;
using View::QuestOutBattle::QuestStageRewardItemParts;
}  // namespace Varek
