/*
 * Passes tasks to the handler on a behaviour's object, so that a sender needs to know only some
 * component there.
 */
#include "common/core/TargetObjectTasks.h"

#include "engine/core/scene/SceneObject.h"

namespace LuskoCommon {

static Ref<ICoroutineFromTargetObjectEventHandler> HandlerBeside(const Ref<Component>& behaviour) {
  if (!behaviour) return {};
  return behaviour->GetComponent<ICoroutineFromTargetObjectEventHandler>();
}

// The handle comes from the handler. Without one the task is dropped and the handle is empty.
TaskHandle StartCoroutineFromTargetObject(const Ref<Component>& behaviour, Routine task) {
  const auto handler = HandlerBeside(behaviour);
  return handler ? handler->StartCoroutineFromTargetObject(std::move(task)) : TaskHandle();
}

void StopCoroutineFromTargetObject(const Ref<Component>& behaviour, const TaskHandle& task) {
  if (const auto handler = HandlerBeside(behaviour)) handler->StopCoroutineFromTargetObject(task);
}

}  // namespace LuskoCommon
