#pragma once
#include "engine/core/scene/Wired.h"
#include "engine/ui/Graphic.h"
#include "game/Varek.h"

namespace Varek::View::Effect {

// Hands authored values, which clips can animate, to the material that a graphic has at that moment. It writes after
// the animators, so that no frame shows old values.
//
//   AUTHORED(float, disp);
//   void OnCreate() override { Drive(image, "_Disp", {&disp}); }
class ShaderValueDriver : public Component {
 public:
  Ref<Graphic> image;  // the graphic on its own object, unless another is set

 protected:
  // The shader's value is made of the numbers of these fields. Graphic and material are members, read anew each frame.
  void Drive(const Ref<Graphic>& graphic, const char* name, std::vector<SceneField*> fields);
  void Drive(const MaterialPtr& material, const char* name, std::vector<SceneField*> fields);
  // For a value of the image that is worked out.
  void Drive(const char* name, std::function<float()> number);
  // The image gets a copy of its material, so that others that share it stay as they are.
  void WorkOnCopy() { isOnCopy = true; }
  virtual void WriteValues();

  void OnEnable() override;
  void OnDisable() override;

 private:
  struct Row {
    std::function<Material*()> target;
    std::string name;
    std::function<std::vector<float>()> value;
  };

  static std::vector<Ref<ShaderValueDriver>>& Running();
  bool HasOwnMaterial() const;

  std::vector<Row> rows;
  bool isOnCopy{};
  MaterialPtr copy;
};

}  // namespace Varek::View::Effect
