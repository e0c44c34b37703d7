#pragma once
#include "engine/core/scene/Component.h"
#include "framework/Korvo.h"

namespace Korvo {

// The scene object that carries the framework's components. It is made on first use and lives until the process ends.
class KorvoRootObject : public Component {
 public:
  // Throws on any thread but the main one, as long as there is no root object.
  static KorvoRootObject& Instance();
  // False on every thread until the root object exists.
  static bool IsInMainThread();

 protected:
  void OnCreate() override;

 private:
  static void DestroyRootObject(KorvoRootObject& surplus);
};

}  // namespace Korvo
