#pragma once
#include "engine/core/Wired.h"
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
  // The shader's value is made of the numbers of these fields. The graphic is a member, read anew each frame.
  void Drive(const Ref<Graphic>& graphic, const char* name, std::vector<SceneField*> fields);
  // The image gets a copy of its material, so that others that share it stay as they are.
  void WorkOnCopy() { isOnCopy = true; }
  void OnLateUpdate() override;

 private:
  struct Row {
    const Ref<Graphic>* graphic;
    std::string name;
    std::vector<SceneField*> fields;
  };

  std::vector<Row> rows;
  bool isOnCopy{};
  MaterialPtr copy;
};

}  // namespace Varek::View::Effect
