// No player reaches this: see "unseen" in ARCHITECTURE.md.
#pragma once
#include <functional>
#include <map>

#include "engine/core/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/control/ListView.h"
#include "framework/common/SceneSingleton.h"
#include "game/util/ViewUtil.h"

// Helpers that nothing has used so far.
namespace Varek::Util {

// --- Pools

// Copies of any template, kept across scenes and handed out again once they are inactive.
class ObjectPool : public Korvo::SceneSingleton<ObjectPool> {
 public:
  // Inactive, unless it had to be made from an active template.
  Ref<SceneObject> GetSceneObject(const Ref<SceneObject>& original, SceneObject& parent);
  void ReleaseSceneObject(SceneObject& item, SceneObject& parent);
  void ReleaseAll();

 private:
  struct Copies {
    Ref<SceneObject> original;
    std::vector<Ref<SceneObject>> objects;
  };
  std::vector<Copies> pooledSceneObjects;
};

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

// --- Views

// A list of messages, which grows at its end while the player reads.
class AdditionalEnhancedScroller : public ListView {
 public:
  // A message has been added: what is seen stays where it is.
  void RefreshAfterAdd() { Resize(); }
  // The last one that is seen.
  int MaxActiveCellIndex() const { return VisibleCells().empty() ? 0 : VisibleCells().back().index; }
  std::vector<Cell> SafeActiveCellViewList() const { return VisibleCells(); }
};

// The labels of a date display.
class DateCounter : public Component {
 public:
  static constexpr const char* format = "yyyy/MM/dd HH:mm:ss";

  WIRED(Text, dateText);
  WIRED(Text, serverBaseDateText);
  WIRED(Text, timeZone);
  WIRED(Text, serverUtcDateText);

 protected:
  void OnCreate() override {
    if (ViewUtil::IsIphoneX()) dateText->GetObject().GetTransform().SetAnchoredPosition({0, 40});
  }
};

// Holds the pictures of rooms. An id without a picture throws std::out_of_range.
class RoomAssetBundleTMP : public Component {
 public:
  SpritePtr GetRoomItemImage(int mstId) const { return roomItemImage.at(mstId - 1)->Sprite(); }
  SpritePtr GetRoomCardImage(int mstId) const { return roomcardImage.at(0)->Sprite(); }  // one for all of them

 private:
  WIRED_LIST(Image, roomItemImage, 0);
  WIRED_LIST(Image, roomcardImage, 1);
};

}  // namespace Varek::Util

namespace Quarn {

// Makes lookups from the lists of records that files and the server hold.
class JsonHelper {
 public:
  // From the key of each row (a member or a function) to the row, or to what `value` takes from it. A key that stands
  // there twice is logged, and the rows from there on are left out.
  template <class List, class KeyOf, class ValueOf = std::identity>
  static auto ToDictionary(const List& rows, KeyOf keyOf, ValueOf valueOf = {}) {
    using Row = typename List::value_type;
    std::map<std::decay_t<std::invoke_result_t<KeyOf, const Row&>>,
             std::decay_t<std::invoke_result_t<ValueOf, const Row&>>>
        dictionary;
    for (const Row& row : rows) {
      const auto& key = std::invoke(keyOf, row);
      if (dictionary.emplace(key, std::invoke(valueOf, row)).second) continue;
      Log::Error("An item with the same key has already been added. : {}", key);
      break;
    }
    return dictionary;
  }
};

}  // namespace Quarn
