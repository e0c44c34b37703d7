/*
 * Fades dots in or out through a command buffer component and reports when a fade has ended.
 * SetupTransitionEffect chooses the pattern, SetParameter stores a time and a curve, and a play
 * that has a pattern hands both over and uses them up.
 */
#include "game/view/quest_event_map/board/QuestEventMap2DTransitionEffect.h"

namespace Varek::View::QuestEventMap {

namespace {

constexpr float hundredth = 0.01f, tenThousandth = 0.0001f;
constexpr int lastTime = 10'000;

AnimationCurve::Key Flat(float time, float value) { return {time, value, 0.0f, 0.0f}; }

}  // namespace

void QuestEventMap2DTransitionEffect::SetupTransitionEffect(const Ref<MapTransition>& transition) {
  const TexturePtr pattern = transition ? transition->filterTexture.Get() : nullptr;
  dotFadeCommandBuffer = {};
  if (!pattern) return;
  dotFadeCommandBuffer = GetObject().NeedComponent<Effect::DotFadeCommandBuffer>();
  dotFadeCommandBuffer->SetLayer(Layer::MainUI);
  dotFadeCommandBuffer->SetEnabled(false);
  dotFadeCommandBuffer->SetDetailTexture(pattern);
}

void QuestEventMap2DTransitionEffect::SetParameter(const std::vector<int>& args) {
  if (args.empty()) return;
  fadeTime = static_cast<float>(args[0]) * hundredth;
  AnimationCurve given{{Flat(0, 0)}};
  // A time outside 0 to 10,000, or one without a value after it, ends the reading. {50, 5000,
  // 2000} gives 0.5 seconds and the keys (0, 0), (0.5, 0.2) and (1, 1).
  for (size_t i = 1; i + 1 < args.size() && args[i] >= 0 && args[i] <= lastTime; i += 2)
    given.keys.push_back(
        Flat(static_cast<float>(args[i]) * tenThousandth, static_cast<float>(args[i + 1]) * tenThousandth));
  given.keys.push_back(Flat(1, 1));
  curve = std::move(given);
}

// A play that another one cuts short has ended.
void QuestEventMap2DTransitionEffect::Play(bool covers, Callback<> onEnd) {
  End();
  onPlayEnd = std::move(onEnd);
  if (!dotFadeCommandBuffer) return End();
  dotFadeCommandBuffer->PlayDotFade(covers, Guarded(this, [this] { End(); }), std::exchange(fadeTime, -1.0f),
                                    std::exchange(curve, std::nullopt));
}

void QuestEventMap2DTransitionEffect::End() {
  // The field is emptied before the call, so a callback that starts another play is not run again
  // by the End in there.
  if (const auto ended = std::exchange(onPlayEnd, {})) ended();
}

}  // namespace Varek::View::QuestEventMap
