/*
 * Keeps a list of the enabled drivers and lets each send its rows to their materials in the layout
 * phase. A row holds a way to find its material, a property name and a way to get the numbers.
 * Both ways are followed at the moment of writing, and a row without a material is skipped.
 */
#include "game/view/effect/material/ShaderValueDriver.h"

#include "engine/core/Frame.h"

namespace Varek::View::Effect {

// The lambda holds a reference to the caller's member, so a graphic set after registration is
// found too. That member must live as long as the row.
static auto MaterialOn(const Ref<Graphic>& graphic) {
  return [&graphic] { return graphic ? graphic->Material().get() : nullptr; };
}

static auto NumbersOf(std::vector<SceneField*> fields) {
  return [fields = std::move(fields)] {
    std::vector<float> numbers;
    // Numbers are joined in the order of the fields: {1, 2} and {3, 4} become 1, 2, 3, 4.
    for (SceneField* field : fields) std::ranges::copy(field->Floats(), std::back_inserter(numbers));
    return numbers;
  };
}

void ShaderValueDriver::Drive(const Ref<Graphic>& graphic, const char* name, std::vector<SceneField*> fields) {
  rows.push_back({MaterialOn(graphic), name, NumbersOf(std::move(fields))});
}

void ShaderValueDriver::Drive(const MaterialPtr& material, const char* name, std::vector<SceneField*> fields) {
  rows.push_back({[&material] { return material.get(); }, name, NumbersOf(std::move(fields))});
}

void ShaderValueDriver::Drive(const char* name, std::function<float()> number) {
  rows.push_back({MaterialOn(image), name, [number = std::move(number)] { return std::vector{number()}; }});
}

// Several drivers of one image share the copy that the first of them has made.
bool ShaderValueDriver::HasOwnMaterial() const {
  return std::ranges::any_of(Running(), [this](const auto& driver) {
    return driver && driver->image == image && driver->copy == image->Material();
  });
}

void ShaderValueDriver::WriteValues() {
  if (!image) image = GetComponent<Graphic>();
  // If the image is given another material later, it matches no driver's copy, so that one is
  // copied in turn.
  if (isOnCopy && image && image->Material() && !HasOwnMaterial()) image->SetMaterial(copy = image->Material()->Copy());
  for (const auto& [target, name, value] : rows)
    if (Material* material = target()) material->SetVector(name, value());
}

// Late updates come in the order of enabling, so an animator's may follow a driver's. The layout's phase follows all.
std::vector<Ref<ShaderValueDriver>>& ShaderValueDriver::Running() {
  // The first call subscribes to the phase and makes the list. The handler loops over a copy,
  // because a write may enable or disable drivers and so change the list.
  static auto& drivers = *[] {
    Frame::On(FramePhase::Layout, [] {
      for (const auto& driver : std::vector(Running()))
        if (driver) Protect("the values of a shader", [&] { driver->WriteValues(); });
    });
    return new std::vector<Ref<ShaderValueDriver>>;
  }();
  return drivers;
}

void ShaderValueDriver::OnEnable() { Running().emplace_back(this); }

void ShaderValueDriver::OnDisable() {
  std::erase_if(Running(), [this](const auto& driver) { return !driver || driver.Get() == this; });
}

}  // namespace Varek::View::Effect
