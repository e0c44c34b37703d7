/*
 * Gives tests a stage that is drawn offscreen and read back as rows of letters. SetUp empties the
 * shared error text and has logged errors appended to it. A test that draws calls Open first, for
 * the device, the screen size and the camera; then Make builds things from Json looks, Pass lets
 * time go by and Picture paints the stage in the size of the screen.
 */
#pragma once
#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/stage/Camera.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Stage.h"
#include "engine/ui/looks/Looks.h"
#include "tests/engine/render/SmallPicture.h"

namespace Engine {

// A screen of a few pixels, each of them a unit of the stage; (0, 0) is its middle.
class SmallStage : public testing::Test {
 protected:
  static inline std::string errors;

  void SetUp() override {
    errors.clear();
    Log::SetListener([](LogLevel level, std::string_view line) { errors += level == LogLevel::Error ? line : ""; });
  }

  void Open(int width, int height) {
    RenderDevice::Open({.kind = RenderDevice::Kind::Offscreen, .width = width, .height = height});
    Screen::SetSize(Vector2(width, height));
    camera = Make(R"({"position": [0, 0, -10], "camera": {}})")->GetComponent<Camera>();
    // The orthographic size is half the visible height, so a screen 2 pixels high shows 2 units.
    camera->SetOrthographicSize(Screen::Size().y / 2);
  }
  static Ref<SceneObject> Make(std::string_view look, SceneObject* parent = nullptr) {
    const auto object = SceneObject::Create("thing", parent);
    Looks::Apply(*object, Json::Parse(look).value(), "a test");
    return object;
  }
  // Waits until it is decoded, as nothing is drawn before.
  static SpritePtr Ready(const std::string& rows) {
    const SpritePtr sprite = SpriteFrom(rows);
    sprite->texture->Size();
    return sprite;
  }
  static std::string Picture() {
    return Paint(static_cast<int>(Screen::Size().x), static_cast<int>(Screen::Size().y), Stage::Draw);
  }
  static void Pass(double seconds, int frames = 1) {
    for (int i = 0; i < frames; i++) Frame::Step(seconds / frames);
  }

  Ref<Camera> camera;
};

}  // namespace Engine
