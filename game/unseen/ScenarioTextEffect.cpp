// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ScenarioTextEffect.h"

#include "engine/core/Time.h"
#include "engine/data/Text.h"
#include "engine/ui/Text.h"

namespace Varek::View::Scenario {

// Reshapes the mesh of a text: for vertical writing it turns glyphs about their centres, and
// during a fade it drops the characters whose turn hasn't come. Initialize sets style, words and
// timing, OnUpdate advances the fade once PlayAnimation has been called, and ModifyMesh reads the
// index and alpha that result. The fade's length and the index into the text both count UTF-16
// units.
static constexpr std::u16string_view nonRotateCharacters = u"―ー「」";
static constexpr Vector2 fullStopOffset{0, 24};
static constexpr size_t glyphVertices = 6;

void ScenarioTextEffect::OrderFadeIn::Initialize(int length, float delay, float duration) {
  characterLength = length;
  delayDuration = delay;
  fadeDuration = duration;
  Reset();
}

void ScenarioTextEffect::OrderFadeIn::Reset() {
  // Without a fade duration the index starts at the end, so IsFadeEnd holds at once.
  characterIndex = isEnabled() ? 0 : characterLength;
  fadeTimer = 0;
}

bool ScenarioTextEffect::OrderFadeIn::Update(float deltaTime) {
  if (!isEnabled() || IsFadeEnd()) return false;
  // What a frame has beyond the delay isn't credited to the fade: 0.1 left and a frame of 0.25
  // give -0.15, and fading begins with the next update.
  if (delayDuration > 0) {
    delayDuration -= deltaTime;
    return false;
  }
  fadeTimer += deltaTime;
  // At most one character is finished per update, and the timer restarts at 0 without the excess.
  if (fadeTimer > fadeDuration) {
    fadeTimer = 0;
    characterIndex++;
  }
  return true;
}

void ScenarioTextEffect::Initialize(const std::string& words, bool vertical, const Color& fontColor, int fontSize,
                                    const std::string& fontName, float delayAnimationDuration,
                                    float orderFadeDuration) {
  const auto text = GetComponent<Text>();
  TextStyle style = text->Style();
  style.size = static_cast<float>(fontSize);
  if (std::ranges::count(fonts.Get(), fontName)) style.font = fontName;
  text->SetStyle(style);
  text->SetText(words);
  text->SetColor(fontColor);
  effectColor = Color{fontColor.r, fontColor.g, fontColor.b, effectColor->a};
  isVertical = vertical;
  orderFadeIn.Initialize(Utf16Length(words), delayAnimationDuration, orderFadeDuration);
  // PlayAnimation therefore has to be called after Initialize, not before.
  isPlayAnimation = false;
}

void ScenarioTextEffect::OnUpdate() {
  if (isPlayAnimation) orderFadeIn.Update(static_cast<float>(Time::Delta()));
}

bool ScenarioTextEffect::IsNonRotateCharacter(char16_t character) {
  return nonRotateCharacters.find(character) != nonRotateCharacters.npos;
}

Vector2 ScenarioTextEffect::GetOffsetCharacter(char16_t character) const {
  return isVertical && character == u'。' ? fullStopOffset : Vector2{};
}

void ScenarioTextEffect::ModifyMesh(std::vector<UIVertex>& vertices) const {
  Modify(vertices);
  if (isBlur) Blur(vertices);
}

void ScenarioTextEffect::Modify(std::vector<UIVertex>& vertices) const {
  const std::u16string text = ToUtf16(GetComponent<Text>()->GetText());
  const int fading = orderFadeIn.isEnabled() ? orderFadeIn.CharacterIndex() : static_cast<int>(text.size());
  // Keeps the character at `fading`, which is still appearing. Without a fade the limit is the
  // text's length, so none of its characters are dropped.
  std::erase_if(vertices, [=](const UIVertex& vertex) { return vertex.character > fading; });
  for (size_t first = 0; first + glyphVertices <= vertices.size(); first += glyphVertices) {
    const auto glyph = std::span(vertices).subspan(first, glyphVertices);
    const int index = glyph.front().character;
    if (index < 0 || index >= std::ssize(text) || IsNonRotateCharacter(text[index])) continue;
    // Of the six, the two corners that count twice lie opposite each other.
    Vector2 centre;
    for (const UIVertex& vertex : glyph) centre = centre + vertex.position * (1.0f / glyphVertices);
    for (UIVertex& vertex : glyph) {
      const Vector2 way = vertex.position - centre;
      // A quarter turn: a corner at (10, 5) from the centre moves to (-5, 10).
      if (isVertical) vertex.position = centre + GetOffsetCharacter(text[index]) + Vector2{-way.y, way.x};
      if (index == fading) vertex.color.a *= CurrentAlpha();
    }
  }
}

}  // namespace Varek::View::Scenario
