#pragma once
#include "engine/core/scene/Wired.h"

// A wired field that scene data may leave out, for a view that acts differently without it: "subMark": false.
#define WIRED_OPTIONAL(Type, name) \
  ::Engine::WiredOptional<Type> name { this, #name }

namespace Engine {

template <class T>
class WiredOptional : public Wired<T> {
 public:
  using Wired<T>::Wired;

  void Build(Component& owner) override {
    if (isWanted) Wired<T>::Build(owner);
  }
  bool Read(Component& owner, const Json& data) override {
    if (!ReadAuthored(data, isWanted)) return false;
    if (auto* object = SceneField::ObjectOf<T>(*this); object && !isWanted) object->DestroyNow();
    Build(owner);
    return true;
  }
  void CopyFrom(const SceneField& original) override {
    isWanted = static_cast<const WiredOptional&>(original).isWanted;
  }

 private:
  bool isWanted = true;
};

}  // namespace Engine
