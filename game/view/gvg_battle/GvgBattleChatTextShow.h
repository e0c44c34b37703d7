#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/motion/Animator.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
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

struct GvgBattleChatLine {
  std::string text;
  int fontSize{};  // 0: the line's own
  std::optional<Color> colour;
};

// The guild's latest message and its two latest pinned ones: one on the battle's display, one for the hunt for SP.
class GvgBattleChatStrip : public Component {
 public:
  using Original = Ref<GvgBattleChatTextShow>;

  void ShowMessage(const Original& original, const GvgBattleChatLine& line);
  // The older one is on the left, and alone at first.
  void ShowPins(const Original& original, const GvgBattleChatLine& left, const GvgBattleChatLine* right);

 private:
  WIRED(CanvasGroup, chatTextScrollPos);
  WIRED(CanvasGroup, chatPinLeftTextScrollPos);
  WIRED(CanvasGroup, chatPinRightTextScrollPos);
  WIRED(Image, chatPinRightBlankPos);

  static void Replace(const Ref<CanvasGroup>& place, const Original& original, const GvgBattleChatLine& line);
};

}  // namespace Varek::View::GvgBattle
