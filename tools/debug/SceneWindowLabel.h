#pragma once
#include <fmt/format.h>

#include <functional>
#include <vector>

#include "engine/core/scene/Component.h"

namespace Zarozor {

using namespace Engine;

// Lists what members of components hold now, a coloured line each:
//
//   label.Add(arena, "hits", &Arena::hits);       a field
//   label.Add(arena, "IsOver", &Arena::IsOver);   or an operation without arguments
class SceneWindowLabel : public Component {
 public:
  struct SceneWindowLabelObject {
    std::string name;
    std::function<std::string()> value;
  };

  template <class T, class Member>
  void Add(const Ref<T>& component, const std::string& name, Member member) {
    list.push_back({name, [=] { return component ? fmt::format("{}", std::invoke(member, *component)) : "null"; }});
  }
  void Clear() { list.clear(); }

  std::string GetLabel() const {
    std::string text;
    for (const auto& [name, value] : list)
      text += fmt::format("{}<color=#00AFFFFF>{}:</color> <color=#CC6600FF>{}</color>", text.empty() ? "" : "\n", name,
                          value());
    return text;
  }

 private:
  std::vector<SceneWindowLabelObject> list;
};

}  // namespace Zarozor
