/*
 * Shows chat lines in a strip's places, one for the latest message and two for pins. Each goes
 * through Replace, which sends the old lines off and puts a copy of the original in their stead.
 */
#include "game/view/gvg_battle/GvgBattleChatTextShow.h"

#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::GvgBattle {

void GvgBattleChatStrip::ShowMessage(const Original& original, const GvgBattleChatLine& line) {
  Replace(chatTextScrollPos, original, line);
}

void GvgBattleChatStrip::ShowPins(const Original& original, const GvgBattleChatLine& left,
                                  const GvgBattleChatLine* right) {
  Replace(chatPinLeftTextScrollPos, original, left);
  // A single pin has no right line, so the blank picture fills that place.
  chatPinRightBlankPos->GetObject().SetActive(!right);
  if (right) Replace(chatPinRightTextScrollPos, original, *right);
}

void GvgBattleChatStrip::Replace(const Ref<CanvasGroup>& place, const Original& original,
                                 const GvgBattleChatLine& line) {
  constexpr float fadeTime = 0.3f;
  // This runs before the new line is made, so that one isn't sent off with the old.
  for (SceneObject* old : place->GetObject().Children()) {
    if (!old->IsActive()) {
      old->Destroy();  // nothing fades in a hidden strip: it would as that is shown again
      continue;
    }
    old->GetComponent<GvgBattleChatTextShow>()->AnimatorClear();
    Common::EffectDelFactory::AddEffectDelComponent(old, true, fadeTime);
  }
  const auto shown = Instantiate(original, &place->GetObject());
  shown->SetText(line.text);
  // A size of 0 and an empty colour leave what the original brings.
  if (line.fontSize) shown->SetFontSize(line.fontSize);
  if (line.colour) shown->SetColor(*line.colour);
}

}  // namespace Varek::View::GvgBattle
