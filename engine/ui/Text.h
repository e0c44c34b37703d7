#pragma once
#include "engine/render/TextLayout.h"
#include "engine/ui/Graphic.h"

namespace Engine {

class Text : public Graphic {
 public:
  const std::string& GetText() const { return text; }
  // Costs a comparison when it is the same.
  void SetText(std::string_view value);

  const TextStyle& Style() const { return style; }
  void SetStyle(const TextStyle& value);
  float FontSize() const { return style.size; }
  void SetFontSize(float value);
  void SetAlign(AlignX x, AlignY y);

 protected:
  void OnCopied(const Component& original) override;

 private:
  std::string text;
  TextStyle style;
};

}  // namespace Engine
