// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include "game/unseen/MeshEffects.h"

namespace Varek::View::Scenario {

// Turns the characters of the text on its object for vertical writing, and lets them fade in one after another.
class ScenarioTextEffect : public Effect::OutlineBlur {
 public:
  class OrderFadeIn {
   public:
    void Initialize(int characterLength, float delayDuration, float fadeDuration);
    bool Update(float deltaTime);  // whether anything has changed
    void Reset();                  // a delay that has passed doesn't come again
    void ImmidiateVisible() { characterIndex = characterLength; }

    bool isEnabled() const { return fadeDuration > 0; }
    int CharacterIndex() const { return characterIndex; }  // of the one that is fading in
    float CurrentAlpha() const { return isEnabled() ? std::min(fadeTimer / fadeDuration, 1.0f) : 1; }
    bool IsFadeEnd() const { return characterIndex >= characterLength; }

   private:
    int characterIndex{}, characterLength{};
    float fadeTimer{}, fadeDuration{}, delayDuration{};
  };

  // A font's name counts when it is one of `fonts`.
  void Initialize(const std::string& text, bool isVertical, const Color& fontColor, int fontSize,
                  const std::string& fontName, float delayAnimationDuration, float orderFadeDuration);
  void PlayAnimation() { isPlayAnimation = true; }
  void ImmidiateVisible() { orderFadeIn.ImmidiateVisible(); }
  float CurrentAlpha() const { return orderFadeIn.CurrentAlpha(); }
  bool IsFadeEnd() const { return orderFadeIn.IsFadeEnd(); }

  static bool IsNonRotateCharacter(char16_t character);
  Vector2 GetOffsetCharacter(char16_t character) const;
  void ModifyMesh(std::vector<UIVertex>& vertices) const override;

  AUTHORED(bool, isBlur, false);
  AUTHORED(std::vector<std::string>, fonts);
  AUTHORED(bool, isVertical, false);

 private:
  void OnEnable() override { orderFadeIn.Reset(); }
  void OnUpdate() override;
  void Modify(std::vector<UIVertex>& vertices) const;

  bool isPlayAnimation{};
  OrderFadeIn orderFadeIn;
};

}  // namespace Varek::View::Scenario
