#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"
#include "game/config/ObjectType.h"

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

// One item, or gold, or crystals.
class QuestStageRewardItemParts : public Component {
 public:
  void Initialize(int objectId);
  void Initialize(ObjectType objectType);  // the picture is the caller's to set
  void SetImage(const SpritePtr& sprite);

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
