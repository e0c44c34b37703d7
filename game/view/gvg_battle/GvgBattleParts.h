#pragma once
#include "engine/motion/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/Button.h"
#include "game/view/common/popup/PopupView.h"

// Small views of a guild battle.
namespace Varek::View::GvgBattle {

std::string NameOfWeaponKind(int kind);  // from 1; empty for any other

// What a guild has to do for a god to come.
class GvgBattleConditionView : public Component {
 public:
  Ref<Image> ConditionIcon() const { return conditionIcon; }
  Ref<Text> ConditionText() const { return conditionText; }

 private:
  WIRED(Image, conditionIcon);
  WIRED(Text, conditionText);
};

class GvgBattleMenuPopupView : public PopupView {
 public:
  void Setup(bool isEnableNotify) { notifyToGuildMemberButton->GetObject().SetActive(isEnableNotify); }

 private:
  WIRED(Button, notifyToGuildMemberButton);
};

// Tells that the enemy's ship has been sunk, and how many there were.
class GuildShipDestroyedCutin : public Component {
 public:
  void SetLocalPosition();
  void SetWinCount(int winCount);

 private:
  WIRED(Image, image1Rect);
  WIRED(Text, image2Rect);
  WIRED(Text, countText);
  WIRED_SELF(Animator, animator);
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
