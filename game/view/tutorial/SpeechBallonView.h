#pragma once
#include "engine/core/scene/WiredOptional.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Tutorial {

// A line of a guide in a balloon, which is as high as the whole line needs.
class SpeechBallonView : public Component {
 public:
  void SetUI(const std::string& conversation);
  void ToMakeViewDark();  // it has been said
  // Types the line, and rests a moment behind it.
  Routine PlayTheConversation(std::string conversation, Callback<> onFinish = {});

 private:
  WIRED(Image, tailImage);
  WIRED(Image, backGroundImage);
  WIRED(Text, conversationText);
  WIRED_OPTIONAL(Text, arrow);
  AUTHORED(float, padding, 46);  // above and below the words together
};

}  // namespace Varek::View::Tutorial
