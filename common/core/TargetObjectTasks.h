#pragma once
#include "common/LuskoCommon.h"
#include "engine/core/scene/Component.h"

namespace LuskoCommon {

// Runs the tasks that are sent to its object as its own, so that they outlive the part that sent them.
class ICoroutineFromTargetObjectEventHandler {
 public:
  virtual TaskHandle StartCoroutineFromTargetObject(Routine task) = 0;
  virtual void StopCoroutineFromTargetObject(const TaskHandle& task) = 0;
};

// Both go to the handler on the behaviour's object. Without a behaviour or a handler they do nothing.
TaskHandle StartCoroutineFromTargetObject(const Ref<Component>& behaviour, Routine task);
void StopCoroutineFromTargetObject(const Ref<Component>& behaviour, const TaskHandle& task);

}  // namespace LuskoCommon
