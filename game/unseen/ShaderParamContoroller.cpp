// No player reaches this: see "unseen" in ARCHITECTURE.md.
#include "game/unseen/ShaderParamContoroller.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/render/device/ShaderFile.h"
#include "game/unseen/ParticleMesh.h"

namespace Varek::View::Effect {

using Repeat = ShaderParamColorAnimeType;

// Animates the texture placement, one colour and one number of a graphic's material. OnUpdate
// calls Begin while `run` is empty; that picks the graphic, gives it a copy of its material and
// notes the start time. Without such a copy only the colour is animated, on the graphic itself.
// Curves are evaluated at the total time, whereas the other changes add up from frame to frame.
static std::string Label(const auto& label) { return std::string(NameOf(label.Get())); }

// What a material leaves out has the value that its shader gives it.
static float NumberOf(const Material& material, const std::string& name) {
  if (material.Values().contains(name)) return material.GetFloat(name);
  auto file = ShaderFile::Read(material.Shader());
  // Only the first component of a default counts; without a file or a default the result is 0.
  return file && file->defaults.contains(name) ? file->defaults[name].front() : 0;
}

// Not before the first update, as a bundle's scene data comes after the hooks of creation.
void ShaderParamContoroller::Begin() {
  run = Run{.startTime = Time::Now()};
  int index = 0;
  // Only Graphics raise the index, as && stops before index++ for other components. With a
  // graphic, something else and a graphic, materialIndex 1 picks the last.
  for (const auto& component : GetObject().Components())
    if (auto* each = dynamic_cast<Graphic*>(component.get()); each && index++ == materialIndex) graphic = each;
  if (!graphic || sourceEdit == SourceEditType::MeshFilter || sourceEdit == SourceEditType::SkinnedMesh) return;
  if (sourceEdit == SourceEditType::TrailRender) UVLabel = ShaderUVLabelType::_MainTex;
  // Kept from the first time, so that a later Begin copies the untouched material and not the
  // animated copy.
  if (!original) original = graphic->Material() ? graphic->Material() : Material::Of("Effect");
  graphic->SetMaterial(run->mat = original->Copy());
  // The copy needs the number written into it, because OnUpdate reads it back from there;
  // NextNumber's Loop returns to the stored one.
  if (ParamLabel != ShaderParamLabelType::None)
    run->mat->SetFloat(Label(ParamLabel), run->defultParamNum = NumberOf(*original, Label(ParamLabel)));
  if (UVAnime != ShaderUVAnimeType::Atlus) return;
  if (randomAtlusStart && !atlusAnimation->keys.empty())
    run->atlusRandomTime = Random::Value() * atlusAnimation->keys.back().time;
  SetTextureTiling(*run->mat, "_MainTex", AtlasFrame(0, xTile, yTile).Size(), {});
}

void ShaderParamContoroller::OnUpdate() {
  if (!run) Begin();
  if (!graphic) return;
  const auto totalTime = static_cast<float>(Time::Now() - run->startTime), passed = static_cast<float>(Time::Delta());
  const MaterialPtr& mat = run->mat;
  if (mat && UVLabel != ShaderUVLabelType::None) MoveTexture(totalTime, passed);
  if (ColorLabel != ShaderColorLabelType::None) {
    if (mat)
      mat->SetColor(Label(ColorLabel), NextColor(passed));
    else
      graphic->SetColor(NextColor(passed));
  }
  if (!mat || ParamLabel == ShaderParamLabelType::None) return;
  const std::string name = Label(ParamLabel);
  mat->SetFloat(name, paramAdd == ShaderParamAddType::Curve ? animationCurve->Evaluate(totalTime)
                                                            : NextNumber(mat->GetFloat(name), passed));
}

void ShaderParamContoroller::MoveTexture(float totalTime, float passed) {
  Material& mat = *run->mat;
  if (UVAnime == ShaderUVAnimeType::Atlus) {
    // The curve gives a frame's number: 2.7 means frame 2.
    const float index = std::floor(atlusAnimation->Evaluate(totalTime + run->atlusRandomTime));
    const Rect frame = AtlasFrame(static_cast<int>(index), xTile, yTile);
    return SetTextureTiling(mat, "_MainTex", frame.Size(), frame.Min());
  }
  const std::string name = Label(UVLabel);
  if (UVLabelAdd == ShaderUVLabelAddType::Curve)
    return SetTextureTiling(mat, name, {scaleXAnimation->Evaluate(totalTime), scaleYAnimation->Evaluate(totalTime)},
                            {offsetXAnimation->Evaluate(totalTime), offsetYAnimation->Evaluate(totalTime)});
  // Continues from the last frame's placement, scale first and offset second, or from scale 1 and
  // offset 0.
  const auto found = mat.Values().find(name + "_ST");
  const auto now =
      found != mat.Values().end() && found->second.size() == 4 ? found->second : std::vector{1.f, 1.f, 0.f, 0.f};
  SetTextureTiling(mat, name, Vector2{now[0], now[1]} - scale.Get() * passed,
                   Vector2{now[2], now[3]} - offset.Get() * passed);
}

Color ShaderParamContoroller::NextColor(float passed) {
  // Also keeps the division at the end from dividing by zero.
  if (timeScale <= 0) return gradient->Evaluate(1);
  float& time = run->colorTime;
  time += run->isColorTimeReverse ? -passed : passed;
  if (colorAnimetype == Repeat::Loop && time > timeScale) time = 0;
  // With a timeScale of 2, 2.1 turns the direction to falling and is clamped to 2; below 0 it
  // turns to rising.
  if (colorAnimetype == Repeat::PingPong && (time > timeScale || time < 0)) run->isColorTimeReverse = time > 0;
  time = std::clamp(time, 0.0f, timeScale.Get());
  return gradient->Evaluate(time / timeScale);
}

float ShaderParamContoroller::NextNumber(float value, float passed) {
  const float step = addNum * passed;
  // Moves only strictly between the bounds, so a number that starts on one stays there.
  if (paramAnimetype == Repeat::Clamp) return addNumMin < value && value < addNumMax ? value + step : value;
  // Past a bound it restarts from the number noted in Begin, not from addNumMin: with a maximum of
  // 1, a start of 0.2 and a step of 0.1, 1.05 becomes 0.3.
  if (paramAnimetype == Repeat::Loop)
    return (value < addNumMin || value > addNumMax ? run->defultParamNum : value) + step;
  // Only a falling number swings; a rising one stays at its maximum.
  value += run->isParamTimeReverse ? -step : step;
  if (value >= addNumMin && value <= addNumMax) return value;
  // With a minimum of 0 and a step of -0.1, -0.05 sets the flag and returns 0; the next call
  // subtracts the step and gives 0.1.
  run->isParamTimeReverse = value < addNumMin;
  return run->isParamTimeReverse ? addNumMin.Get() : addNumMax.Get();
}

}  // namespace Varek::View::Effect
