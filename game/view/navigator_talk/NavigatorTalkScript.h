#pragma once
#include "game/view/common/NavigatorTalkParts.h"
#include "game/view/navigator_talk/NavigatorTalkPresentation.h"

namespace Varek::View::NavigatorTalk {

// The frame in which a line of a script shows. The words stand in its scene data, by their talkIndex.
class NavigatorScriptFrame : public Component {
 public:
  void Show(const NavigatorTalkData& talkData);

 private:
  WIRED(Image, rightTail);  // towards who speaks
  WIRED(Image, leftTail);
  WIRED_LIST(Text, conversationTextPartsList, 14);
};

// A talk whose lines a screen brings in its code: the first steps of a new player. It can wait for the screen.
class NavigatorTalkScript : public Common::NavigatorTalkParts {
 public:
  using ScriptLines = std::vector<NavigatorTalkData>;

  // The special entrance is that of the very first time.
  void Initialize(const ScriptLines& navigatorTalkDataList, bool isSpecialAppear);
  void Resume();

  static NavigatorMotions::AnimatorStateName GetAnimatorStateName(const NavigatorTalkData& talkData);

 private:
  Routine ScriptSequence(ScriptLines lines, bool isSpecialAppear);
  Routine Play(NavigatorTalkData talkData);
  Routine Move(const NavigatorTalkData& talkData);
  void Talk(const NavigatorTalkData& talkData);
  Routine WaitForTap();
  void ShowMask(bool isShown);

  WIRED(NavigatorScriptFrame, conversationBackgroundImage);
  bool isPause = false;
};

}  // namespace Varek::View::NavigatorTalk
