#pragma once
#include "engine/core/scene/SceneObject.h"

namespace Engine {

// For components that want to know what the contact box of their object meets: once, as it begins to touch another.
class IContact {
 public:
  virtual void OnContact(SceneObject& other) = 0;
};

// An upright area of an object on the stage that meets others, at whatever depth. Contacts are found along the way of a
// frame, so that nothing is skipped however long that was, and told in the order in which they happen. One that has
// been destroyed or switched off by then meets nobody any more.
//
//   void OnContact(SceneObject& other) override {
//     if (other.Tag() == "Wall") other.Destroy();
//   }
class ContactBox : public Component {
 public:
  void SetArea(const Rect& value);

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnCopied(const Component& original) override { area = static_cast<const ContactBox&>(original).area; }

 private:
  friend struct ContactSearch;

  Rect area{-0.5f, -0.5f, 1, 1};
  Rect before, now;  // on the stage, at the beginning and at the end of the frame
  uint32_t seenVersion = 0;
  bool isNew = true;  // nobody has seen yet whom it touches
  bool hears = false;
};

// Moves its object on at an even pace.
class Drift : public Component {
 public:
  Vector2 Velocity() const { return velocity; }  // units a second, within the parent
  void SetVelocity(Vector2 value) { velocity = value; }

 protected:
  void OnUpdate() override;
  void OnCopied(const Component& original) override { velocity = static_cast<const Drift&>(original).velocity; }

 private:
  Vector2 velocity;
};

}  // namespace Engine
