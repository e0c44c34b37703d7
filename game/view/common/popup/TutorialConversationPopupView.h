#pragma once
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/control/Button.h"
#include "game/view/common/text/HyphenationTextComponent.h"

namespace Varek::View::Common {

// The talk of the two guides in the tutorial's battle. Who speaks steps forward; a tap anywhere brings the next line.
class TutorialConversationPopupView : public Component {
 public:
  enum class TalkCharacter { Null, Left, Right, Both };

  Callback<> onGuideOut;  // the last line has been read

  // There is a line for each speaker. Without any, nothing shows.
  void GuideTalkStart(std::vector<TalkCharacter> talkerSideList, std::vector<std::string> talkData);
  void CharacterTalk();
  void GuideTalkEnd();
  void TextView(const std::string& text) { guideGroup->commentText->SetText(text); }

 private:
  class Panel : public Component {
   public:
    WIRED(Image, leftCharacterImage);
    WIRED(Image, rightCharacterImage);
    WIRED(Image, frameImage);
    WIRED(HyphenationTextComponent, commentText);
    WIRED_SELF(CanvasGroup, group);
  };

  void OnCreate() override;
  void MovePanel(float y, float alpha, Callback<> arrived);
  void MovePortraits(TalkCharacter speaker);
  Routine ShowNextComment();

  WIRED(Panel, guideGroup);
  WIRED(Button, clickButton);
  AUTHORED(float, talkViewSpeed, 1);
  AUTHORED(float, popupStartPosY, -20);
  float leftBaseX{}, rightBaseX{};
  std::vector<TalkCharacter> talkerSide;
  std::vector<std::string> guideComment;
  size_t talkNum{};
  bool canClick = true;
};

}  // namespace Varek::View::Common
