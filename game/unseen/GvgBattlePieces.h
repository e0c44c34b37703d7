// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/view/common/popup/PopupView.h"

namespace Varek::View::GvgBattle {

class GvgBattleMenuPopupView : public PopupView {
 public:
  void Setup(bool isEnableNotify) { notifyToGuildMemberButton->GetObject().SetActive(isEnableNotify); }

 private:
  WIRED(Button, notifyToGuildMemberButton);
};

// What guilds of one rank get for a victory and for a defeat.
class GvgBattleRewardRankListPartsView : public Component {
 public:
  // The picture is one of the folder "Image/Varek/Gvg/".
  void SetWinReward(const std::string& image, const std::string& text) {
    SetReward(*winRewardItemImage, *winRewardValueText, image, text);
  }
  void SetLoseReward(const std::string& image, const std::string& text) {
    SetReward(*loseRewardItemImage, *loseRewardValueText, image, text);
  }
  void SetCurrentRankingBadge(bool isCurrentRank) { currentRankBadgeImage->GetObject().SetActive(isCurrentRank); }

 private:
  static void SetReward(Image& picture, Text& label, const std::string& image, const std::string& text);

  WIRED(Image, winRewardItemImage);
  WIRED(Text, winRewardValueText);
  WIRED(Image, loseRewardItemImage);
  WIRED(Text, loseRewardValueText);
  WIRED(Image, currentRankBadgeImage);
};

}  // namespace Varek::View::GvgBattle
