/*
 * Keeps the words and their blurred copy alike in text and size, then measures, so the returned
 * width is that of the new text.
 */
#include "game/view/common/text/TextBase.h"

namespace Varek::View::Common {

void BaseText::OnCreate() {
  GetObject().GetTransform().SetScale({1, 1});
  m_BaseText->SetText("");
  m_BlurText->SetText("");
}

float BaseText::SetBaseText(const std::string& msg, int fontSize) {
  for (Text* text : {m_BaseText.Get(), m_BlurText.Get()}) {
    text->SetFontSize(static_cast<float>(fontSize));
    text->SetText(msg);
  }
  return GetCurrntWidth();
}

}  // namespace Varek::View::Common
