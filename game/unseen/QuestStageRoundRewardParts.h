// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::QuestOutBattle {

class QuestStageRoundRewardCardParts : public Component {
 public:
  struct Values {
    SpritePtr image, rarity, attribute;
    std::string name;
    int defence{}, magicDefence{};
    std::string description;
  };
  // Values that are missing or negative change nothing.
  void SetQuestStageRoundRewardCardPartsView(const Values& card);

 private:
  WIRED(Image, rewardCardImage);
  WIRED(Image, rewardCardRarityImage);
  WIRED(Image, rewardCardAttributeImage);
  WIRED(Text, rewardCardNameValueText);
  WIRED(Text, defenceValueText);
  WIRED(Text, magicDefenceValueText);
  WIRED(Text, rewardCardDescriptionValueText);
};

class QuestStageRoundRewardItemParts : public Component {
 public:
  struct Values {
    SpritePtr image;
    std::string name, description;
  };
  void SetQuestStageRoundRewardItemPartsView(const Values& item);

 private:
  WIRED(Image, rewardItemImage);
  WIRED(Text, rewardItemNameValueText);
  WIRED(Text, rewardItemDescriptionValueText);
};

// A reward in detail. It begins with a sample, and no screen shows it.
class QuestStageRoundRewardParts : public Component {
 public:
  // Type 0 shows the card, 1 the item.
  void SetQuestStageRoundRewardPartsView(int rewardType, const QuestStageRoundRewardCardParts::Values& card,
                                         const QuestStageRoundRewardItemParts::Values& item);

 private:
  void OnStart() override;

  WIRED(QuestStageRoundRewardCardParts, questStageRoundRewardCardParts);
  WIRED(QuestStageRoundRewardItemParts, questStageRoundRewardItemParts);
};

class StageRoundRewardPopUpParts : public PopupView {
 public:
  WIRED(QuestStageRoundRewardParts, reward);
};

}  // namespace Varek::View::QuestOutBattle
