#pragma once
#include "engine/motion/Animator.h"
#include "game/event_handler/character_board/ICharacterBoard.h"
#include "game/view/character_board/CharacterBoardButtons.h"
#include "game/view/common/PictureLoad.h"
#include "game/view/common/scroll/ScrollSnapSelector.h"

namespace Varek::View::CharacterBoard {

// One of the bonuses that a board gives. A rise shows beside it first.
class CharacterBoardStatusParts : public Component {
 public:
  void UpdateStatus(const std::string& valueText, const std::string& addValueText);
  void UpdateValueText(const std::string& value) { valueText->SetText(value); }
  void SetAlpha(float alpha);  // of one that scene data has given an alpha

 private:
  static constexpr double updateDelayTime = 0.5;

  Routine UpdateDelayStatus(std::string updateText, std::string addValue);

  WIRED(Text, headingText);
  WIRED(Text, valueText);
  WIRED(Text, addValueText);
  WIRED_SELF(Animator, animator);
};

// The upper part of a board: whose it is, what it gives, and how many more nodes may be opened.
class CharacterBoardCharacterDetailParts : public Component {
 public:
  void Initialize(const ICharacterBoard& controller, const Model::CharacterBoard::CharacterBoardMstModel& board);
  void UpdateView(const ICharacterBoard& controller);

 protected:
  void OnCreate() override;

 private:
  static constexpr int statusListHorizontalPages = 2, statusListVerticalPages = 1;
  static constexpr double spValuePartsAnimatorRestartWaitTime = 3;

  Routine ShowRisenSpValues(bool isQuest, bool isGvg);

  WIRED(Image, characterImage);
  WIRED(Text, characterNameValueText);
  WIRED(Text, nodeCountHeadingText);
  WIRED(Text, nodeCountValueText);
  WIRED(CharacterBoardAddOpenNodeLimitNumButton, addOpenNodeLimitNumButton);
  WIRED(CharacterBoardCharacterSelectButton, characterSelectButton);
  WIRED(ScrollSnapSelector, scrollSnapSelector);
  WIRED_LIST(SceneObject, statusPages, statusListHorizontalPages);
  WIRED(CharacterBoardStatusParts, totalPowerParts);
  WIRED(CharacterBoardStatusParts, maxHpParts);
  WIRED(CharacterBoardStatusParts, attackParts);
  WIRED(CharacterBoardStatusParts, defenceParts);
  WIRED(CharacterBoardStatusParts, magicAttackParts);
  WIRED(CharacterBoardStatusParts, magicDefenceParts);
  WIRED(Animator, spValuePartsAnimator);  // shows the two in turn
  WIRED(CharacterBoardStatusParts, questSpValueParts);
  WIRED(CharacterBoardStatusParts, gvgSpValueParts);
  AUTHORED(Color, nodeCountColor, Color::FromBytes(229, 225, 216));
  AUTHORED(Color, nodeCountRedColor, Color::FromBytes(165, 68, 16));
  PictureLoad portrait;
};

}  // namespace Varek::View::CharacterBoard
