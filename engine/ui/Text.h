#pragma once
#include "engine/render/text/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace Engine {

// Words on the screen. Fingers reach through them unless SetTouchable says otherwise.
class Text : public Graphic {
 public:
  Text() { SetTouchable(false); }

  const std::string& GetText() const { return text; }
  // Costs a comparison when it is the same.
  virtual void SetText(std::string_view value);

  const TextStyle& Style() const { return style; }
  void SetStyle(const TextStyle& value);
  float FontSize() const { return style.size; }
  void SetFontSize(float value);
  void SetAlign(AlignX x, AlignY y);

  // Of the words as they stand, in one line or in the width of the object.
  float PreferredWidth() const { return PreferredSize(TextLayout::Unlimited).x; }
  float PreferredHeight() const;
  Vector2 PreferredSize(float width) const override;
  // The words in their places within the object.
  const TextLayout& GetLayout() const;

  void Draw(Painter& painter, const Paint& paint) const override;
  Rect PaintedArea() const override;

 protected:
  void OnCopied(const Component& original) override;

 private:
  void Changed();

  std::string text;
  TextStyle style;
  mutable TextLayoutPtr layout;  // of the object's last size; made when first needed
  mutable Vector2 measured;      // at this width:
  mutable float measuredWidth = -1;
};

}  // namespace Engine
