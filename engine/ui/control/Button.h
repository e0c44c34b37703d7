/*
 * A control that takes pointer clicks and offers onClick to listeners.
 */
#pragma once
#include "engine/ui/control/Selectable.h"

namespace Engine {

class Button : public Selectable, public IPointerClick {
 public:
  Event<> onClick;

  void OnPointerClick(const Pointer& pointer) override;
};

}  // namespace Engine
