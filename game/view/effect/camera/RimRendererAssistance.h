#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/stage/Camera.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Lights the edges of the large figures. Its camera draws their shapes into a small texture, which all shaders get
// together with its values and a keyword. These are withdrawn while its object is off.
class RimRendererAssistance : public Component {
 public:
  AUTHORED(Color, color);
  AUTHORED(Color, unitColor);  // tints the whole figure
  AUTHORED(float, alpha, 1.5f);
  AUTHORED(float, baseBlend, 0.6f);  // how much of the figure's own colour the light takes on
  AUTHORED(float, power, 0.9f);
  AUTHORED(float, rimMipCount, 2.0f);
  AUTHORED(int, renderTextureSize, 256);
  AUTHORED(bool, playOnAwake, true);

  void Play();
  void Play(const Color& value);
  void Stop();
  void SetResolution(int size);
  void SetRimRange(float scale);  // of the figure

  void Init();
  void SetShaderProperty();
  void Dispose();
  void ActiveCamera(bool active);

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnEnable() override { Publish(); }
  void OnDisable() override { Withdraw(); }
  void OnDestroy() override { Stop(); }
  void DrawInside();
  void Publish();
  void Withdraw();

  WIRED_SELF(Camera, cam);
  AUTHORED(std::string, SHADER_KEYWORD_RIM, "CUSTOM_AVATAE_RIM");
  AUTHORED(std::string, shader, "Spine/RimShape");
  TexturePtr renderTexture, insideTexture;
};

}  // namespace Varek::View::Effect
