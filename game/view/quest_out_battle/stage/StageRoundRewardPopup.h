/*
 * Declares the popup for a stage's stamp card and its part for the next reward. SetData takes one
 * model and hands it to both the next reward's part and the list of stamps.
 */
#pragma once
#include "game/view/common/popup/HidePagePopupButton.h"
#include "game/view/quest_out_battle/stage/QuestStageRewardDetails.h"
#include "game/view/quest_out_battle/stage/QuestStageRewardParts.h"

namespace Varek::View::QuestOutBattle {

// The next stamp of a card, or that none is left.
class NextStageRewardParts : public Component {
 public:
  void Initialize(const std::optional<StampNextRewardModel>& next);

 private:
  // Initialize shows just one of these three: a card, another reward, or the text when nothing is
  // next.
  WIRED(QuestStageRewardCardParts, rewardCard);
  WIRED(QuestStageRewardItemParts, rewardItem);
  WIRED(Text, rewardText);
};

// A stage's stamp card.
class StageRoundRewardPopup : public PopupView {
 public:
  struct InitData {
    // Must not be null, as SetData reads through it unchecked.
    Ptr<QuestStageRewardModel> questStageRewardModel;
  };

  bool SetData(const BaseInitialData& data) override;

 private:
  WIRED(Text, titleText);
  WIRED(NextStageRewardParts, nextStageRewardParts);
  WIRED(StageRewardScrollView, stageRewardScrollView);
  WIRED(HidePagePopupButton, closeButton);
};

}  // namespace Varek::View::QuestOutBattle

namespace Varek {
using View::QuestOutBattle::StageRoundRewardPopup;
}  // namespace Varek
