#pragma once
#include <functional>
#include <string>

#include "engine/data/Json.h"
#include "engine/render/text/TextLayout.h"

namespace Engine {

class Component;
class SceneObject;
enum class Layer;

// Puts what scene data says onto objects. scenes/README.md describes the words.
class Looks {
 public:
  // The origin stands in the log when something in the look makes no sense.
  static void Apply(SceneObject& object, const Json& look, const std::string& origin);
  // The look of a component's class, which names its fields.
  static void Apply(Component& component, const Json& look, const std::string& origin);

  // "questListButton" gives "Quest list", the words of a field that scene data doesn't mention.
  static std::string NameInWords(std::string_view name);

  // Throws std::runtime_error with the reason when the value makes no sense.
  using Reader = std::function<void(SceneObject& object, const Json& value)>;
  // For parts of the engine that have looks of their own. They take effect in the order in which they are added; only
  // within one source file is that certain.
  static void AddWord(const std::string& word, Reader reader);

  static void ReadStyle(const Json& look, TextStyle& style);
  // Both throw as a reader does.
  static Color ReadColor(const Json& value);
  static Layer ReadLayer(const Json& value);
};

}  // namespace Engine
