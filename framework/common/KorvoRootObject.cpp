/*
 * Finds or makes the one root component and registers it in an atomic pointer, from which any
 * thread then gets it without a search of the scene. The thread that runs the winning OnCreate is
 * the one for which IsInMainThread is true.
 */
#include "framework/common/KorvoRootObject.h"

#include <atomic>
#include <stdexcept>

#include "engine/core/Frame.h"

namespace Korvo {

namespace {
std::atomic<KorvoRootObject*> registered;
thread_local bool isMainThread = false;
}  // namespace

bool KorvoRootObject::IsInMainThread() { return isMainThread; }

KorvoRootObject& KorvoRootObject::Instance() {
  if (auto* root = registered.load()) return *root;
  if (!MainThread::IsCurrent()) throw std::logic_error("Do not touch KorvoRootObject from other than Main Thread");

  const auto placed = SceneObject::FindFirst<KorvoRootObject>();
  auto object = SceneObject::Find("KorvoRootObject");
  if (!object) object = SceneObject::Create("KorvoRootObject");
  KorvoRootObject& root = placed ? *placed : *object->AddComponent<KorvoRootObject>();
  root.OnCreate();
  root.GetObject().KeepAcrossScenes();
  return root;
}

void KorvoRootObject::OnCreate() {
  KorvoRootObject* none = nullptr;
  // A failed exchange puts the registered root into none. If that is this object, OnCreate has
  // merely run again, as Instance also calls it, so only another object is surplus.
  if (registered.compare_exchange_strong(none, this)) {
    isMainThread = true;
  } else if (none != this) {
    DestroyRootObject(*this);
  }
}

void KorvoRootObject::DestroyRootObject(KorvoRootObject& surplus) {
  SceneObject& object = surplus.GetObject();
  if (object.Children().empty() && object.Components().size() == 1) {
    object.Destroy();
  } else {
    SceneObject::Destroy(surplus);
  }
}

}  // namespace Korvo
