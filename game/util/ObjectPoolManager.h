#pragma once
#include <vector>

#include "engine/core/scene/SceneObject.h"
#include "game/Varek.h"

namespace Varek::Util {

class IObjectPoolItem {
 public:
  virtual void Recycle() = 0;  // forget what was shown, before the item goes back to its pool

 protected:
  ~IObjectPoolItem() = default;
};

// Keeps views that are out of use, such as the rows of a list, and hands them out again in place of new copies of their
// template. T is a component and an IObjectPoolItem.
template <class T>
class ObjectPoolManager {
 public:
  static constexpr int defaultMaxCount = 50;

  explicit ObjectPoolManager(Ref<T> templateToInstantiate, int maxCount = defaultMaxCount)
      : templateToInstantiate(std::move(templateToInstantiate)), maxCount(maxCount) {}

  Ref<T> GetItem(SceneObject& parent, bool mustActivate = false) {
    std::erase(pooledItems, nullptr);  // those that went with their scene
    Ref<T> item = IsPoolEmpty() ? MakeItem(parent) : PopItem(parent);
    if (mustActivate) item->GetObject().SetActive(true);
    return item;
  }

  // One more than the pool may hold is destroyed.
  void PoolItem(const Ref<T>& item, bool mustDeactivate = false, SceneObject* poolParent = nullptr) {
    if (IsPoolFull()) {
      item->GetObject().Destroy();
      return;
    }
    item->Recycle();
    if (mustDeactivate) item->GetObject().SetActive(false);
    if (poolParent) item->GetObject().SetParent(poolParent, false);
    pooledItems.push_back(item);
  }

  bool IsPoolFull() const { return std::ssize(pooledItems) >= maxCount; }
  bool IsPoolEmpty() const { return pooledItems.empty(); }

 private:
  Ref<T> MakeItem(SceneObject& parent) {
    return SceneObject::Instantiate(templateToInstantiate->GetObject(), &parent)->template GetComponent<T>();
  }
  Ref<T> PopItem(SceneObject& parent) {
    Ref<T> item = pooledItems.back();
    pooledItems.pop_back();
    if (item->GetObject().Parent() != &parent) item->GetObject().SetParent(&parent, false);
    return item;
  }

  Ref<T> templateToInstantiate;
  int maxCount;
  std::vector<Ref<T>> pooledItems;
};

}  // namespace Varek::Util
