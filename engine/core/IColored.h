#pragma once
#include "engine/core/Geometry.h"

// What tweens and animators change about a component's looks. Images and texts have both; a canvas group only fades.
namespace Engine {

class IFadeable {
 public:
  virtual float Alpha() const = 0;
  virtual void SetAlpha(float value) = 0;

 protected:
  ~IFadeable() = default;
};

class IColored {
 public:
  virtual Engine::Color Color() const = 0;
  virtual void SetColor(const Engine::Color& value) = 0;

 protected:
  ~IColored() = default;
};

}  // namespace Engine
