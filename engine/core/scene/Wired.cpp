/*
 * Finds or creates the child objects that wired fields name, and turns scene data into the values
 * of authored fields. The readers write to the value they are given and answer whether the data
 * was of the right kind, an answer that a field's Read passes on.
 */
#include "engine/core/scene/Wired.h"

#include "engine/data/Json.h"

namespace Engine {

SceneObject& SceneField::ChildNamed(Component& owner, const std::string& name, bool isActive) {
  SceneObject& object = owner.PartsObject();
  // An existing child is taken as it is, so isActive matters just for a new one.
  for (auto* child : object.Children())
    if (child->Name() == name) return *child;
  SceneObject& made = *SceneObject::Create(name, &object);
  if (!isActive) made.SetActive(false);
  return made;
}

// An empty array counts as success, so an empty list in the data replaces the old values.
bool ForEachItem(const Json& array, const std::function<bool(const Json&)>& visit) {
  if (!array.IsArray()) return false;
  for (const Json& item : array.Items())
    if (!visit(item)) return false;
  return true;
}

bool ReadAuthored(const Json& data, bool& value) {
  value = data.Bool(value);
  return data.GetType() == Json::Type::Bool;
}
bool ReadAuthored(const Json& data, int& value) {
  value = data.Int(value);
  return data.GetType() == Json::Type::Integer;
}
bool ReadAuthored(const Json& data, float& value) {
  value = data.Float(value);
  return data.IsNumber();
}
bool ReadAuthored(const Json& data, double& value) {
  value = data.Double(value);
  return data.IsNumber();
}
bool ReadAuthored(const Json& data, std::string& value) {
  value = data.Text(value);
  return data.IsText();
}
bool ReadAuthored(const Json& data, Vector2& value) {
  if (!data.IsArray() || data.Size() != 2) return false;
  return ReadAuthored(data[size_t{0}], value.x) && ReadAuthored(data[size_t{1}], value.y);
}
bool ReadAuthored(const Json& data, Color& value) {
  const auto read = Color::FromHtml(data.Text());
  if (read) value = *read;
  return read.has_value();
}

}  // namespace Engine
