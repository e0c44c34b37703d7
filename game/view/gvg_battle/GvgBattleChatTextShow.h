#pragma once
#include "engine/core/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::GvgBattle {

// One line of the chat on a battle's display.
class GvgBattleChatTextShow : public Component {
 public:
  void SetText(const std::string& text) { messageText->SetText(text); }
  const std::string& GetText() const { return messageText->GetText(); }
  void SetColor(const Color& color) { messageText->SetColor(color); }
  void SetFontSize(int fontSize) { messageText->SetFontSize(static_cast<float>(fontSize)); }
  void AnimatorClear() { animator->SetTrigger("Clear"); }  // it fades away

 private:
  WIRED_SELF(Animator, animator);
  WIRED(Text, messageText);
};

}  // namespace Varek::View::GvgBattle
