#include "game/view/gvg_battle/GvgBattleChatTextShow.h"

#include "game/view/common/stage/EffectDel.h"

namespace Varek::View::GvgBattle {

constexpr float fadeTime = 0.3f;

void GvgBattleChatStrip::ShowMessage(const Original& original, const GvgBattleChatLine& line) {
  constexpr float readingTime = 8;
  const auto shown = Replace(chatTextScrollPos, original, line);
  shown->Invoke("Clear", readingTime, [shown] { shown->AnimatorClear(); });
  // Else it would be back when the next one comes, or when the display is shown again.
  Common::EffectDelFactory::AddEffectDelComponent(&shown->GetObject(), true, readingTime + fadeTime);
}

void GvgBattleChatStrip::ShowPins(const Original& original, const GvgBattleChatLine& left,
                                  const GvgBattleChatLine* right) {
  Replace(chatPinLeftTextScrollPos, original, left);
  chatPinRightBlankPos->GetObject().SetActive(!right);
  if (right) Replace(chatPinRightTextScrollPos, original, *right);
}

GvgBattleChatStrip::Original GvgBattleChatStrip::Replace(const Ref<CanvasGroup>& place, const Original& original,
                                                         const GvgBattleChatLine& line) {
  for (SceneObject* old : place->GetObject().Children()) {
    old->GetComponent<GvgBattleChatTextShow>()->AnimatorClear();
    Common::EffectDelFactory::AddEffectDelComponent(old, true, fadeTime);
  }
  const auto shown = Instantiate(original, &place->GetObject());
  shown->SetText(line.text);
  if (line.fontSize) shown->SetFontSize(line.fontSize);
  if (line.colour) shown->SetColor(*line.colour);
  return shown;
}

}  // namespace Varek::View::GvgBattle
