#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Text.h"
#include "game/Varek.h"

namespace Varek::View::Common {

// A piece of a story's text. Those who lay a page out place the pieces by the widths that they get back.
class TextBase : public Component {
 public:
  Vector2 textSize;  // as it was last measured

  virtual float SetBaseText(const std::string& msg, int fontSize) = 0;
  virtual float SetPlusBaseText(const std::string& msg, int fontSize) = 0;  // appends
  virtual float GetCurrntWidth() = 0;
  virtual float GetCurrntHeight() = 0;
};

// The words, and a blurred copy behind them. The animator is that of its object.
class BaseText : public TextBase {
 public:
  float SetBaseText(const std::string& msg, int fontSize) override;
  float SetPlusBaseText(const std::string& msg, int fontSize) override {
    return SetBaseText(m_BaseText->GetText() + msg, fontSize);
  }
  float GetCurrntWidth() override { return Measure().x; }
  float GetCurrntHeight() override { return Measure().y; }

  WIRED(Text, m_BlurText);
  WIRED(Text, m_BaseText);

 protected:
  void OnCreate() override;

 private:
  Vector2 Measure() { return textSize = {m_BaseText->PreferredWidth(), m_BaseText->PreferredHeight()}; }
};

// The same for a whole word; only its scene data differs.
class WordText : public BaseText {};

}  // namespace Varek::View::Common

namespace Varek {
using View::Common::BaseText;
using View::Common::TextBase;
using View::Common::WordText;
}  // namespace Varek
